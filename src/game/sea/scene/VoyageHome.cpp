#include "game/sea/scene/VoyageHome.h"

#include "core/views/CloudManager.h"
#include "core/views/SeaTerrianManager.h"
#include "core/views/WarFogManager.h"
#include "engine/base/Random.h"
#include "engine/draw/Picture.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/sea/scene/KeldSeaView.h"
#include "game/task/KeldTaskMgr.h"

namespace KeldSea {

bool VoyageHome::IsTonight() {
  return KeldTaskMgr::me->GetCurMainTaskId() == "20110";
}

// In the very frame in which the talk before it ends, or daylight would flash up.
void VoyageHome::Update() {
  if (lanterns_.empty() && IsTonight()) Light_();
}

void VoyageHome::Light_() {
  constexpr Color Moonlit{0.5f, 0.56f, 0.74f, 1};
  constexpr int Columns = 7, Rows = 6;  // on each piece of sea
  Random& luck = Random::Decor();
  auto place = [&luck](int at, int count) {
    return ((static_cast<float>(at) + luck.Range(0.0f, 1.0f)) / static_cast<float>(count) - 0.5f) *
           SeaTerrian::SeaBGSize;
  };
  const KeldSeaView& view = *KeldSeaMain::me->viewMgr;
  view.SeaTerrianMgr->Tint(Dark);
  for (auto& tile : view.SeaTerrianMgr->SeaBGs)
    for (int i = 0; i < Columns * Rows; ++i) {
      Object* lantern = Resources::Create("Prefab/KeldSeaMod/Environment/Lantern", tile->object());
      lantern->SetLocalPos({place(i % Columns, Columns), place(i / Columns, Rows)});
      lantern->SetLocalScale(luck.Range(0.32f, 0.46f));
      lanterns_.push_back(lantern);
    }
  for (auto* land : view.IslandRoot->GetAllBelow<Picture>()) land->SetColor(Moonlit);
  for (auto* bank : view.CloudBorderRoot->GetAllBelow<Picture>()) bank->SetColor(Moonlit);
  view.warFogMgr->SetTint(Moonlit);
  view.CloudMgr->ShowOnlyShadows();
}

void VoyageHome::FixedUpdate() {
  constexpr float Berth = 1.3f, Haste = 0.05f;
  for (auto& lantern : lanterns_) {
    const Vector2 off = lantern->Pos() - KeldSeaMain::me->myFleet->GetPos();
    const float away = off.Length();
    if (away < Berth && away > 0) lantern->SetPos(lantern->Pos() + off * ((Berth - away) * Haste / away));
  }
}

}  // namespace KeldSea
