#include "firstmode/battle/FlagshipGaze.h"

#include <algorithm>

#include "core/views/SeaCamera.h"
#include "firstmode/battle/BattleMain.h"

FlagshipGaze* FlagshipGaze::CreateMe(BattleMain& battle) {
  auto* gaze = Object::Make("gaze")->Add<FlagshipGaze>();
  gaze->battle_ = &battle;
  gaze->camera_ = battle.BattleCamera->Me;
  gaze->SetPos(battle.myShip->GetPos());
  return gaze;
}

void FlagshipGaze::LateUpdate() {
  const SeaCamera& rig = *battle_->BattleCamera;
  if (battle_->IsOver() || !rig.IsFollowing) return;
  const bool steers =
      battle_->AIOn == BattleMain::Manual;  // then the ship keeps to the middle, also at speed
  const float calm = steers ? 0.3f : 1.2f;
  const Vector2 ship = battle_->myShip->GetPos();
  std::vector<Seen> others;
  for (auto& unit : battle_->AllBattleNpc()) {
    if (!unit->IsAlive) continue;
    const Vector2 at = unit->GetPos(), across = steers ? ship * 2 - at : at;
    others.push_back({Distance(at, ship),
                      {std::min(at.x, across.x), std::min(at.y, across.y)},
                      {std::max(at.x, across.x), std::max(at.y, across.y)}});
  }
  constexpr Rect Sea = BattleMain::BattleRect;
  constexpr float Helm = 0.5f;  // stands out above the bar
  const Rect reached{Sea.x + rig.widthHalf, Sea.y + rig.hightHalf + Helm, Sea.width - 2 * rig.widthHalf,
                     Sea.height - 2 * rig.hightHalf - Helm};
  Frame_(ship, std::move(others), 5.2f * Tall_(), 8 * Tall_(), reached, calm);
}
