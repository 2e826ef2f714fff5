#include "firstmode/battle/FlagshipGaze.h"

#include "core/views/SeenApart.h"
#include "firstmode/battle/BattleMain.h"

FlagshipGaze* FlagshipGaze::CreateMe(BattleMain& battle) {
  auto* gaze = Object::Make("gaze")->Add<FlagshipGaze>();
  gaze->battle_ = &battle;
  gaze->rig_ = battle.BattleCamera;
  gaze->SetPos(battle.myShip->GetPos());
  return gaze;
}

void FlagshipGaze::Look_() {
  if (battle_->IsOver()) return;
  // Whoever steers sees farther and is followed more closely.
  constexpr float Near = 5.5f, InSight = 11, Calm = 1.2f, Close = 0.4f;
  const bool steers = battle_->AIOn == BattleMain::Manual;
  const BattleShip& ship = *battle_->myShip;
  const BattleNpcBase* foe = ship.myTarget;
  if (!foe || !foe->IsAlive)
    foe = battle_->SelectClosetNpc(ship.GetPos(), battle_->Opponents(ShipFaction::MyShip));
  std::vector<Seen> others;
  if (battle_->monster) {
    const Vector2 at = battle_->monster->GetPos();
    others.push_back({0, at - Vector2{1.9f, 0.9f}, at + Vector2{1.9f, 2.2f}});
  }
  for (auto& unit : battle_->AllBattleNpc()) {
    if (!unit->IsAlive) continue;
    const Vector2 at = SeenApart::Place(*unit->GetMainViewObj()->object());
    const bool isFoe = unit.get() == foe;
    const float distance = Distance(at, ship.GetPos());
    if (distance < (isFoe ? InSight : Near)) others.push_back({isFoe ? 0 : distance, at, at});
  }
  Frame_(SeenApart::Place(*ship.GetMainViewObj()->object()), std::move(others),
         (steers ? 4.6f : 3.0f) * Tall_(), 8 * Tall_(), steers ? Close : Calm);
}
