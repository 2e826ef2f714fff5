#include "battle/sea/ui/KeldBattleMap.h"

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/units/KeldBattleNpcBase.h"
#include "core/values/Utils.h"
#include "core/views/SeeThrough.h"

namespace KeldSea {

static const MadeFrom<KeldBattleMap> map{"Prefab/KeldSeaMod/UI/Panel/Battle/BattleMap"};
static const MadeFrom<KeldNpcMapWidget> point{KeldNpcMapWidget::ResPath};

static bool IsChief(const KeldBattleNpcBase& unit) {
  return unit.NpcType == KeldBattleNpcType::BattleType_Monster || &unit == KeldBattleMain::Me->enemyFlagShip;
}

static Color DotColor(const KeldBattleNpcBase& unit) {
  if (unit.NpcType == KeldBattleNpcType::BattleType_PortCannon) return {1, 0x90 / 255.0f, 0, 1};
  if (IsChief(unit)) return {1, 0.92156863f, 0.015686275f, 1};
  if (unit.Faction == ShipFaction::MyShip) return {0, 1, 0, 1};
  return unit.Faction == ShipFaction::Friend ? Color{0.35f, 0.65f, 1, 1} : Color{1, 0, 0, 1};
}

KeldNpcMapWidget* KeldNpcMapWidget::CreatMe(KeldBattleNpcBase* unit, Object* parent) {
  auto* self = StagioUtils::CreateObjBinding<KeldNpcMapWidget>(ResPath, parent);
  self->BattleNpc = unit;
  self->img_->SetColor(DotColor(*unit));
  return self;
}

void KeldNpcMapWidget::UpdatePos(const Rect& battle, Vector2 mapSize) {
  Vector2 way =
      Utils::SetPosInRect(BattleNpc->GetPos(), battle) - battle.Center();  // ports stand beyond the edge
  SetLocalPos(mapSize.x * way.x / battle.width, mapSize.y * way.y / battle.height);
}

void KeldBattleMap::Init(const Rect& map, const std::vector<Shared<KeldBattleNpcBase>>& npcs) {
  Map = map;
  btn_Map_->OnClick({this, &KeldBattleMap::OnMapClick});
  auto* seeThrough = MapRect_->object()->Add<SeeThrough>();
  for (auto& unit : npcs) {
    MapWidgets.push_back(KeldNpcMapWidget::CreatMe(unit.get(), MapRect_->object()));
    if (IsChief(*unit)) seeThrough->WatchFor(unit->GetMainViewObj()->object());
  }
  UpdateMap();
}

void KeldBattleMap::UpdateMap() {
  for (auto& dot : MapWidgets) {
    if (dot->BattleNpc->IsAlive)
      dot->UpdatePos(Map, MapRect_->Size());
    else
      dot->object()->SetActive(false);
  }
}

void KeldBattleMap::OnMapClick() {
  static constexpr float Way = 200;
  if (IsMoving) return;
  IsMoving = true;
  IsHide = !IsHide;
  Vector2 scale = Img_Arrow_->LocalScale();
  Img_Arrow_->SetLocalScale({-scale.x, scale.y});
  Object* map = MapRect_->object();
  MoveTween_ =
      Tween::LocalMoveX(map, map->LocalPos().x + (IsHide ? Way : -Way), 1).RealTime().OnEnd({this, [this] {
                                                                                               IsMoving =
                                                                                                   false;
                                                                                             }});
}

}  // namespace KeldSea
