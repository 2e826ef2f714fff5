#include "battle/land/ui/LandBattleMap.h"

#include <algorithm>

#include "battle/land/LandBattleMain.h"
#include "battle/land/fighters/LandNpcBase.h"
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

void LandBattleMapRect::InitCamera(Camera* camera) {
  mainCamera = camera;
  RectWidth = Canvas::Width / Canvas::ScreenSize().y * Width / ViewRat;
}

// From afar more is seen; and while the armies are apart, each is seen nearer to the other than it is.
void LandBattleMapRect::UpdatePos(const Rect& Map, const Rect& MapUI) {
  const float nearer = LandBattleMain::me ? std::max(0.0f, LandBattleMain::me->Crowd.Nearer) : 0;
  RectTs->SetWidth(RectWidth * mainCamera->Size() / LandBattleMain::FightingSize +
                   2 * nearer * MapUI.width / Map.width);
  Vector2 at = mainCamera->object()->Pos();
  SetLocalPos(OnMap(at, Map, MapUI).x, at.y);
}

void LandBattleMap::Init(const Rect& map, const std::vector<LandNpcBase*>& npcs) {
  Map = map;
  MapRectView = frame_->Add<LandBattleMapRect>();
  MapRectView->InitCamera(Camera::Main());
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
