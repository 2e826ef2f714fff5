/*
 * Moves a ghost that drifts round its host ship and dives at enemies near that ship. FixedUpdate
 * drives it: it checks the host, runs the strike timer, then hands over to one step function
 * according to State. Wandering and chasing both travel on curves laid out by SetOut_, whose
 * points count from the ship while wandering and from the world while chasing. A strike leads back
 * to wandering, and ReadyDead switches to the flight home, which ends in Kill.
 */
#include "battle/sea/captainskills/KeldGhost.h"

#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "engine/scene/Time.h"

namespace KeldSea {

static const MadeFrom<KeldGhost> madeKeldGhost{KeldGhost::ResPath};

// State starts as Chase with no Target, so the first step fails CheckTarget_ and turns to
// wandering.
KeldGhost* KeldGhost::CreatMe(KeldBattleShip* host, Shared<KeldDmgData> data, Vector2 pos) {
  auto* self = StagioUtils::CreateObjBinding<KeldGhost>(ResPath);
  self->SetPos(pos);
  self->Host = host;
  self->Dmg = std::move(data);
  return self;
}

bool KeldGhost::CheckHost() const {
  return Host && Host->IsAlive;
}

void KeldGhost::FixedUpdate() {
  if (!CheckHost()) {
    tLog::Log("Host死亡");
    return Kill();
  }
  if (!isCoolDown) {
    cdTimer += Time::Step;
    if (cdTimer > AtkCd) {
      isCoolDown = true;
      cdTimer = 0;
    }
  }
  Vector2 before = GetPos();
  if (State == GhostState::Wandering)
    Wander_();
  else if (State == GhostState::Chase)
    Chase_();
  else
    GoHome_();
  // Gone is asked first because the step above may have killed the ghost.
  if (!Gone() && (GetPos().x < before.x) != IsFlip) Flip();  // it looks where it goes
}

// --- Ways

Vector2 KeldGhost::GetOffsetPos(Vector2 start, Vector2 end) {
  Vector2 way = end - start;
  float along = Random::Game().Range(0.3f, 0.6f), aside = Random::Game().Range(0.4f, 0.8f);
  return start + way * along + Utils::VerticalClockWise(way) * (way.Length() * aside);
}

void KeldGhost::SetOut_(GhostState state, Vector2 from, Vector2 to) {
  State = state;
  StartPos = from;
  EndPos = to;
  OffsetPos = GetOffsetPos(from, to);
  // The floor of one step keeps the later division by MoveTime away from zero; a curve 5 long
  // takes 5 / 2.5 = 2 seconds.
  MoveTime = std::max(Utils::GetBezierLength(StartPos, OffsetPos, EndPos) / Speed, Time::Step);
  Timer = 0;
}

void KeldGhost::ChangeToWandering_() {
  SetOut_(GhostState::Wandering, GetPos() - Host->GetPos(), Utils::GetRandomPosCircle({}, 0, Range));
}

void KeldGhost::ChangeToChasing_() {
  SetOut_(GhostState::Chase, GetPos(), Target->GetMainViewObj()->GetPos());
}

void KeldGhost::Wander_() {
  if (isCoolDown && (Target = GetTarget_())) return ChangeToChasing_();
  Timer += Time::Step;
  SetPos(Host->GetPos() + Utils::GetBezier(StartPos, OffsetPos, EndPos, Timer / MoveTime));
  if (Timer > MoveTime) ChangeToWandering_();
}

// --- Whom it hunts

KeldBattleNpcBase* KeldGhost::GetTarget_() const {
  return KeldTargets::Nearest(KeldTargets::Near(Host->Faction, Host->GetPos(), Range), GetPos());
}

bool KeldGhost::CheckTarget_() const {
  return Target && Target->IsAlive && Distance(Target->GetPos(), Host->GetPos()) <= Range;
}

void KeldGhost::Chase_() {
  if (!CheckTarget_()) return ChangeToWandering_();
  Timer += Time::Step;
  // EndPos only served to set MoveTime; the curve is bent at each step to where the target is now.
  SetPos(Utils::GetBezier(StartPos, OffsetPos, Target->GetPos(), Timer / MoveTime));
  if (Distance(GetPos(), Target->GetPos()) < AtkRange) CatchTarget_();
}

void KeldGhost::CatchTarget_() {
  SfxManager::PlaySFX("GhostHit", Target->GetMainViewObj()->object(), true);
  Target->OnHit(*Dmg);
  isCoolDown = false;
  cdTimer = 0;
  ChangeToWandering_();
}

// --- Home

void KeldGhost::ReadyDead() {
  State = GhostState::Dead;
  StartPos = GetPos();
  EndPos = Host->GetPos();
  Timer = 0;
  MoveTime = Distance(StartPos, EndPos) / Speed;
}

void KeldGhost::GoHome_() {
  if (Distance(GetPos(), Host->GetPos()) < TriggerRange) return Kill();
  Timer += Time::Step;
  // The line is drawn anew to the moving ship, and the capped share holds a late ghost on it
  // instead of beyond.
  SetPos(StartPos + (Host->GetPos() - StartPos) * std::min(1.0f, Timer / MoveTime));
}

void KeldGhost::Kill() {
  SfxManager::PlaySFX("GhostHit", GetPos(), true);
  KillSelf();
}

}  // namespace KeldSea
