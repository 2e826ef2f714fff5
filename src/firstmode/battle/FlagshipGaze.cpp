#include "firstmode/battle/FlagshipGaze.h"

#include "firstmode/battle/BattleMain.h"

FlagshipGaze* FlagshipGaze::CreateMe(BattleMain& battle) {
  auto* gaze = Object::Make("gaze")->Add<FlagshipGaze>();
  gaze->battle_ = &battle;
  gaze->rig_ = battle.BattleCamera;
  Camera& camera = *gaze->rig_->Me;
  gaze->usual_ = camera.Size() * Tall_();
  camera.SetSize(gaze->usual_);
  gaze->SetPos(battle.myShip->GetPos());
  return gaze;
}

void FlagshipGaze::Look_() {
  if (battle_->IsOver()) return;
  // Whoever steers sees farther, always as far, and is followed more closely.
  constexpr float FromAloft = 1.2f, Calm = 1.2f, Close = 0.4f;
  const bool steers = battle_->AIOn == BattleMain::Manual;
  const BattleShip& ship = *battle_->myShip;
  const float size = steers ? usual_ * FromAloft : usual_;
  std::vector<Seen> others;
  for (auto& unit : battle_->AllBattleNpc()) {
    const Vector2 at = unit->GetPos();
    if (unit->IsAlive)
      others.push_back({unit.get() == ship.myTarget ? 0 : Distance(at, ship.GetPos()), at, at});
  }
  Frame_(ship.GetPos(), std::move(others), size, size, steers ? Close : Calm);
}
