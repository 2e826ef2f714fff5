#include "firstmode/battle/ui/BattleMap.h"

#include "core/views/SeeThrough.h"
#include "firstmode/battle/BattleMain.h"

static const MadeFrom<BattleMap> madeBattleMap{"Prefab/UI/Panel/Battle/BattleMap"};

static bool IsChief(const Shared<BattleNpcBase>& unit) {
  return unit == Global::battleMain->enemyFlagShip || unit == Global::battleMain->monster;
}

NpcMapWidget* NpcMapWidget::CreatMe(Shared<BattleNpcBase> battleNpc, Object* parent) {
  static const Dic<ShipFaction, Color> FactionColorDic{{ShipFaction::MyShip, {0, 1, 0, 1}},
                                                       {ShipFaction::Friend, {0.3f, 0.6f, 1, 1}},
                                                       {ShipFaction::Enemy, {1, 0, 0, 1}}};
  constexpr Color Leader{1, 0.92156863f, 0.015686275f, 1};
  auto* point = CreateObjBinding<NpcMapWidget>(ResPath, parent);
  point->img->SetColor(IsChief(battleNpc) ? Leader : FactionColorDic.Get(battleNpc->Faction));
  point->BattleNpc = std::move(battleNpc);
  return point;
}

void NpcMapWidget::UpdatePos(const Rect& Map, Vector2 MapUI) {
  if (!BattleNpc->IsAlive) return object()->SetActive(false);
  Vector2 fromCentre = BattleNpc->GetPos() - Map.Center();
  SetLocalPos(MapUI.x * fromCentre.x / Map.width, MapUI.y * fromCentre.y / Map.height);
}

void BattleMap::Init(const Rect& map, const BattleNpcBase::Units& npcs) {
  Map = map;
  btn_Map->OnClick({this, &BattleMap::OnMapClick});
  auto* seeThrough = MapRect->object()->Add<SeeThrough>();
  for (auto& unit : npcs) {
    MapWidgets.push_back(NpcMapWidget::CreatMe(unit, MapRect->object()));
    if (IsChief(unit)) seeThrough->WatchFor(unit->GetMainViewObj()->object());
  }
  MapWidgets.front()->object()->MoveToLast();  // the player's flagship lies over the others
  UpdateMap();
}

void BattleMap::UpdateMap() {
  Vector2 size = MapRect->Size();
  for (auto& point : MapWidgets) point->UpdatePos(Map, size);
}

void BattleMap::OnMapClick() {
  if (MoveTween.Running()) return;
  IsHide = !IsHide;
  arrow_->SetLocalScale({IsHide ? -1.0f : 1.0f, 1});
  MoveTween = Tween::MoveBy(MapRect->object(), {IsHide ? 200.0f : -200.0f, 0}, 1);
}
