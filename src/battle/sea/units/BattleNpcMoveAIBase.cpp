#include "battle/sea/units/BattleNpcMoveAIBase.h"

#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/units/KeldBattleShipViewObj.h"
#include "core/values/Utils.h"
#include "engine/scene/Time.h"

namespace KeldSea {

// Whether the shorter way from one direction to the other is counter-clockwise.
static bool TurnsLeft(Vector2 from, Vector2 to) {
  if (from.Length() * to.Length() < 1e-15f) return false;
  float cross = from.x * to.y - from.y * to.x;
  return cross > 0 || (cross == 0 && Dot(from, to) < 0);
}

BattleShipMoveAIBase::BattleShipMoveAIBase(KeldBattleShip* host)
    : BattleNpcMoveAIBase(host), SailDir(host->myView->CurDir), ShipHost(host) {}

static Vector2 AcrossTo(Vector2 sailDir, Vector2 r) {
  return TurnsLeft(sailDir, r) ? Utils::VerticalClockWise(r) : Utils::VerticalUnClockwise(r);
}

void BattleShipMoveAIBase::MoveUpdate() {
  TimeCounter += Time::Step;
  if (CheckAimDeltaTime < TimeCounter) {
    CheckAimDir();
    TimeCounter = 0;
  }
  if (!CheckNeedStand_()) AutoRound();
}

// Before a port that its guns reach it lies still, broadside on.
bool BattleShipMoveAIBase::CheckNeedStand_() {
  const KeldBattleNpcBase* target = ShipHost->myTarget;
  if (!target || !target->IsAlive) return false;
  bool isPort = target->NpcType == KeldBattleNpcType::BattleType_Port ||
                target->NpcType == KeldBattleNpcType::BattleType_PortCannon;
  Vector2 r = ShipHost->GetPos() - target->GetPos();
  if (!isPort || r.Length() >= ShipHost->MinCannonRange) {
    ShipHost->myView->SetMove();
    return false;
  }
  ShipHost->myView->StopMoving();
  ShipHost->myView->SetSailDir(AcrossTo(SailDir, r));
  return true;
}

bool BattleShipMoveAIBase::CheckInCircleRange() const {
  return Distance(ShipHost->GetPos(), ShipHost->myTarget->GetPos()) < CircleRange;
}

void BattleShipMoveAIBase::CheckAimDir() {
  const KeldBattleNpcBase* target = ShipHost->myTarget;
  if (!target || !target->IsAlive) return;
  Vector2 r = ShipHost->GetPos() - target->GetPos();
  AimDir = CheckInCircleRange() ? AcrossTo(SailDir, r) : r;
}

void BattleShipMoveAIBase::AutoRound() {
  static constexpr float RudderPerDegree = 40, LeastTurn = 23;
  SteerDegree += ShipHost->myData->ste / RudderPerDegree;
  if (std::fabs(SteerDegree) < LeastTurn) return;
  SailDir = Utils::RotateByAngle(SailDir, SteerDegree, TurnsLeft(ShipHost->myView->CurDir, AimDir) ? -1 : 1);
  ShipHost->myView->SetSailDir(SailDir, true);
  SteerDegree = 0;
}

}  // namespace KeldSea
