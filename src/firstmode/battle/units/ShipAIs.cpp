/*
 * Steers ships and starts their captains' skills, one AIUpdate a step. SteeringAI picks a target,
 * tries the skills, renews AimDir from time to time and gathers rudder until a turn is due, which
 * reaches the view through SetSailDir. FlagShipAI leaves out the skills and the gathered rudder,
 * and PirateAI gives up its target once the player's flagship is down.
 */
#include "firstmode/battle/units/ShipAIs.h"

#include "core/values/Utils.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/skills/CapSkillBase.h"
#include "firstmode/battle/units/BattleShip.h"

// Heading (1, 0) and way (0, 1) give a cross product of 1, so port. Dead astern also counts as
// port, dead ahead doesn't.
static bool LiesToPort(Vector2 heading, Vector2 way) {
  return heading.x * way.y - heading.y * way.x >= 0 && Utils::AngleBetween(heading, way) > 0;
}

void BattleShipAIBase::SelectTarget() {
  BattleMain& battle = *Global::battleMain;
  BattleNpcBase* target = BattleMain::SelectClosetNpc(Host.GetPos(), battle.Opponents(Host.Faction));
  if (Host.Faction == ShipFaction::MyShip && target != Host.myTarget) {
    if (Host.myTarget) Host.myTarget->DisplayTargetTag(false);
    if (target) target->DisplayTargetTag(true);
  }
  Host.myTarget = target;
}

SteeringAI::SteeringAI(BattleShip& host, AIModType type)
    : BattleShipAIBase(host, type), SailDir(host.myView->CurDir) {}

void SteeringAI::AIUpdate() {
  SelectTarget();
  AutoCapSkill_();
  RenewsAim_();
  AutoRound_();
}

bool SteeringAI::RenewsAim_() {
  TimeCounter += Time::Step;
  if (TimeCounter <= CheckAimDeltaTime) return false;
  TimeCounter = 0;
  CheckAimDir_();
  return true;
}

void SteeringAI::CheckAimDir_() {
  if (!Host.HasTarget()) return;
  Vector2 away = -Host.ToTarget();
  // AimDir is what the ship turns from. Far off it points away from the target, so the ship closes
  // in; nearer than 1.2 it is square to that, so the ship circles.
  if (away.Length() >= CircleRange)
    AimDir = away;
  else
    AimDir = LiesToPort(SailDir, away) ? Utils::VerticalClockWise(away) : Utils::VerticalUnClockwise(away);
}

void SteeringAI::AutoRound_() {
  // A rudder of 80 gathers 2 degrees a step; the twelfth step reaches 24, past 23, so 24 degrees
  // are turned at once and the sum starts again from 0.
  SteerDegree += Host.myData->ste / BattleShip::RudderPerDegree;
  if (std::abs(SteerDegree) >= BattleShip::TurnDegree) Turn_(std::exchange(SteerDegree, 0.0f));
}

void SteeringAI::Turn_(float degrees) {
  bool toStarboard = LiesToPort(Host.myView->CurDir, AimDir);
  SailDir = Utils::RotateByAngle(SailDir, toStarboard ? -degrees : degrees, 1);
  Host.myView->SetSailDir(SailDir, true);
}

void SteeringAI::AutoCapSkill_() {
  for (auto& skill : Host.CapSkillList) {
    if (!skill->CanSkillStart()) continue;
    if (WantsSkill_(*skill)) {
      SkillRelease = true;
      Global::battleMain->SpeakCapSkill(*skill);
    } else {
      skill->Reset();
    }
  }
}

bool SteeringAI::WantsSkill_(const CapSkillBase& skill) {
  // SkillRelease is never cleared, so after the first skill the later ones are refused and reset.
  bool wants = Utils::RandomRealBool(skill.rat) && !SkillRelease;
  tLog::Log(wants ? "npc船长技能Ready" + skill.id : "npc船长技能概率非触发，重置");
  return wants;
}

void AllianceAI::AutoCapSkill_() {
  if (!Global::battleMain->IsScripted()) SteeringAI::AutoCapSkill_();
}

bool AllianceAI::WantsSkill_(const CapSkillBase& skill) {
  if (!Host.myData->IsFlag) return SteeringAI::WantsSkill_(skill);
  tLog::Log("旗舰船长技能Ready" + skill.id);
  return true;
}

void FlagShipAI::AIUpdate() {
  SelectTarget();
  if (RenewsAim_() && AutoAI) Turn_(25);
}

PirateAI::PirateAI(BattleShip& host) : SteeringAI(host, AIModType::Enemy) {
  host.myTarget = Global::battleMain->myShip.get();
}

void PirateAI::SelectTarget() {
  if (Global::battleMain->myShip->IsAlive) return SteeringAI::SelectTarget();
  // Without a target HasTarget is false, so the guns stay silent and AimDir keeps its last value.
  Host.myTarget = nullptr;
}
