#include "battle/land/ui/LandBattleMap.h"

#include "battle/land/fighters/LandNpcBase.h"
#include "core/Global.h"
#include "core/views/SeaCamera.h"
#include "engine/ui/Canvas.h"

namespace KeldSea {

static const char* const MapMarkRes = "Prefab/KeldSeaMod/UI/LandExplore/LandBattleMapNpcWidget";
static const MadeFrom<LandNpcMapWidget> mapMarkMade{MapMarkRes};

// From the middle of the map.
static Vector2 OnMap(Vector2 world, const Rect& field, const Rect& map) {
  Vector2 off = world - field.Center();
  return {map.width * off.x / field.width, map.height * off.y / field.height};
}

LandNpcMapWidget* LandNpcMapWidget::CreateMe(const LandNpcBase* npc, Object* parent) {
  auto* me = CreateObjBinding<LandNpcMapWidget>(MapMarkRes, parent);
  me->LandBattleNpc = npc;
  bool isFriend = npc->Faction == NpcFaction::Friend;
  if (npc->NpcClass == LandNpcClass::leader) {
    me->icon->SetColor(isFriend ? Color{0, 0, 1, 1} : Color{1, 0, 0, 1});
    me->SetLocalScale(1.7f, 1.7f);
  } else {
    me->icon->SetColor(isFriend ? Color{0, 1, 0, 1} : Color{1, 0.92156863f, 0.015686275f, 1});
  }
  return me;
}

void LandNpcMapWidget::UpdatePos(const Rect& Map, const Rect& MapUI) {
  SetLocalPos(OnMap(LandBattleNpc->GetPos(), Map, MapUI));
}

void LandBattleMapRect::InitCamera(SeaCamera* camera) {
  mainCamera = camera;
  RectTs->SetWidth(Canvas::Width / Canvas::ScreenSize().y * Width / ViewRat);
}

void LandBattleMapRect::UpdatePos(const Rect& Map, const Rect& MapUI) {
  Vector2 at = mainCamera->GetPos();
  SetLocalPos(OnMap(at, Map, MapUI).x, at.y);
}

void LandBattleMap::Init(const Rect& map, const std::vector<LandNpcBase*>& npcs) {
  Map = map;
  MapRectView = frame_->Add<LandBattleMapRect>();
  MapRectView->InitCamera(&*Global::SeaCam);
  for (const LandNpcBase* npc : npcs) MapWidgets.emplace_back(LandNpcMapWidget::CreateMe(npc, object()));
  UpdateMap();
}

void LandBattleMap::UpdateMap() {
  Rect area = MapRect->OwnRect();
  for (auto& mark : MapWidgets) {
    if (mark->LandBattleNpc->IsAlive)
      mark->UpdatePos(Map, area);
    else
      mark->object()->SetActive(false);
  }
  MapRectView->UpdatePos(Map, area);
}

}  // namespace KeldSea
