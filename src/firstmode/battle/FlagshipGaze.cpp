#include "firstmode/battle/FlagshipGaze.h"

#include "firstmode/battle/BattleMain.h"

FlagshipGaze* FlagshipGaze::CreateMe(BattleMain& battle) {
  auto* gaze = Object::Make("gaze")->Add<FlagshipGaze>();
  gaze->battle_ = &battle;
  gaze->rig_ = battle.BattleCamera;
  Camera& camera = *gaze->rig_->Me;
  camera.SetSize(camera.Size() * Tall_());
  gaze->SetPos(battle.myShip->GetPos());
  return gaze;
}

void FlagshipGaze::Look_() {
  if (battle_->IsOver()) return;
  const BattleShip& ship = *battle_->myShip;
  const float size = rig_->Me->Size();  // stays as it is
  if (battle_->AIOn == BattleMain::Manual) return Frame_(ship.GetPos(), {}, size, size, 0.4f);
  std::vector<Seen> others;
  for (auto& unit : battle_->AllBattleNpc()) {
    const Vector2 at = unit->GetPos();
    if (unit->IsAlive)
      others.push_back({unit.get() == ship.myTarget ? 0 : Distance(at, ship.GetPos()), at, at});
  }
  Frame_(ship.GetPos(), std::move(others), size, size);
}
