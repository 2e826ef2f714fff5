/*
 * Drives three skills: a sprite that strikes enemies in turn, a ramming charge and a shielded run.
 * The sprite has no update of its own; the skill's SkillUpdate moves it, and its callback after a
 * strike leads back to Next_ until Close_ sends it home. The charge is a component added to the
 * ship itself, which moves the ship in its own FixedUpdate and reports its end through OnKill.
 * Each StartSkill changes the ship's state or protection, and the matching SkillEnd undoes it.
 */
#include "battle/sea/captainskills/KeldRushSkills.h"

#include <algorithm>

#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/units/KeldBattleShipViewObj.h"
#include "battle/sea/units/KeldBuffData.h"
#include "battle/sea/weapons/KeldChainLighting.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Time.h"

namespace KeldSea {

// --- The fire sprite

KeldBerserkerRole* KeldBerserkerRole::CreatMe(Vector2 pos, Shared<KeldDmgData> dmg) {
  auto* self = StagioUtils::CreateObjBinding<KeldBerserkerRole>(Res);
  self->SetPos(pos);
  self->Dmg = std::move(dmg);
  self->animator_ = self->object()->GetBelow<Animator>();
  SfxManager::PlaySFX("Zuse", self->object(), true);
  return self;
}

void KeldBerserkerRole::Rush(KeldBattleNpcBase* target, SimpleCallback afterAtk) {
  Target = target;
  AtkCb = std::move(afterAtk);
  Vector2 way = Target->GetPos() - GetPos();
  if ((way.x < 0) != IsFlip) Flip();
  animator_->Play(Rushing);
  // Zero means that no distance has been measured yet, so the first step after this cannot count
  // as an arrival.
  lastDis_ = 0;
  IsMoving = true;
}

// It has arrived when it no longer comes nearer.
void KeldBerserkerRole::MovingUpdate() {
  if (!IsMoving) return;
  Vector2 way = Target->GetPos() - GetPos();
  // A still target 0.23 away is seen at 0.23, 0.13 and 0.03; the next step of 0.1 overshoots to
  // 0.07, which is no longer nearer, and the strike follows.
  if (lastDis_ != 0 && way.Length() >= lastDis_) return Attack_();
  lastDis_ = way.Length();
  SetPos(GetPos() + way.Unit() * Speed);
}

void KeldBerserkerRole::Attack_() {
  IsMoving = false;
  animator_->Play(Utils::RandomRange(0, 2) == 0 ? "atk_1" : "atk_2");
  SfxManager::PlaySFX("RoleHit", GetPos(), true);
  DelayDo(AtkCb, StrikeTime);
  Target->OnHit(*Dmg);
}

void KeldBerserkerRole::PlayEnd() {
  IsMoving = false;
  // Drops the callback of a strike still waiting out StrikeTime, which would otherwise call Next_
  // while the sprite is closing.
  object()->StopAllDelays();
  if (IsFlip) Flip();
  animator_->Play(Closing);
}

KeldCapSkill_Berserker::KeldCapSkill_Berserker(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldCapSkillBase(sid, host) {
  Range = 5;
  Dmg = NewPacket_(atkRat);
  // Cuts the fraction off, so an attack of 37.8 becomes 37.
  Dmg->SetAtk(std::trunc(Dmg->Atk));
  tLog::Log(Dmg->Atk, "船长技能水手伤害");
  Dmg->SetElement(KeldConfig::Element_Fire);
}

bool KeldCapSkill_Berserker::CanSkillStart() {
  return KeldCapSkillBase::CanSkillStart() && IsTargetInRange_();
}

void KeldCapSkill_Berserker::StartSkill(SimpleCallback cb) {
  tLog::Log("狂战士之怒");
  KeldCapSkillBase::StartSkill(cb);
  if (!Host->IsAlive) return SkillEnd();
  Host->ChangeState(BattleNPCState::Occupy);
  VisitedList.clear();
  Role = KeldBerserkerRole::CreatMe(Host->GetPos(), Dmg);
  RoleFollow = true;
  SFXObject* power = SfxManager::PlaySFX("Power", Host->myView->object(), false);
  power->AfterAnimDone({this, [this, power] {
                          power->Kill();
                          RoleFollow = false;
                          // The skill may have ended while the effect played, and then no target
                          // is to be sought.
                          if (State == SkillState::On) Next_();
                        }});
}

// The enemy nearest to the ship is next, if the sprite can reach him.
void KeldCapSkill_Berserker::Next_() {
  auto enemies = KeldTargets::Living(Host->Faction);
  std::erase_if(enemies, [this](auto* unit) {
    return std::find(VisitedList.begin(), VisitedList.end(), unit) != VisitedList.end();
  });
  auto* target = KeldTargets::Nearest(enemies, Host->GetPos());
  // Just the one nearest candidate is tried, and its distance is measured from the sprite, not the
  // ship. At exactly 5 it is out of reach, and after five visits the run closes in any case.
  if (!target || VisitedList.size() >= MaxTargetsNum || Distance(target->GetPos(), Role->GetPos()) >= Range)
    return Close_();
  VisitedList.push_back(target);
  Role->Rush(target, {this, &KeldCapSkill_Berserker::Next_});
}

void KeldCapSkill_Berserker::SkillUpdate() {
  KeldCapSkillBase::SkillUpdate();
  if (State != SkillState::On || !Role) return;
  // While it rides, nothing below runs; so Close_, which sets RoleFollow again, is not called a
  // second time for a dead target.
  if (RoleFollow) return Role->SetPos(Host->GetPos());
  if (Role->Target && !Role->Target->IsAlive) return Close_();
  Role->MovingUpdate();
}

void KeldCapSkill_Berserker::Close_() {
  static constexpr float ClosingTime = 0.9f;
  RoleFollow = true;
  Role->PlayEnd();
  Host->myView->DelayDo({this, &KeldCapSkill_Berserker::SkillEnd}, ClosingTime);
}

void KeldCapSkill_Berserker::SkillEnd() {
  KeldCapSkillBase::SkillEnd();
  if (Role) Role->KillSelf();
  RoleFollow = false;
  Host->ChangeState(BattleNPCState::Move);
}

// --- Ramming

KeldCapSkill_FearlessRush::KeldCapSkill_FearlessRush(const std::string& sid, float atkRat,
                                                     KeldBattleShip* host)
    : KeldCapSkillBase(sid, host) {
  Range = 5;
  Dmg = NewPacket_(atkRat);
  Dmg->SetElement(KeldConfig::Element_Wind);
  // Distance per fixed step, since RushShip adds Dir * Speed in each FixedUpdate.
  Dmg->Speed = 0.1f;
  Dmg->LifeTime = 1.5f;
  Dmg->SetBuff(std::make_shared<KeldBuffData>(KeldBuffName::Dizz, 5.0f, 0));
}

bool KeldCapSkill_FearlessRush::CanSkillStart() {
  return KeldCapSkillBase::CanSkillStart() && IsTargetInRange_();
}

void KeldCapSkill_FearlessRush::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  if (!Host->IsAlive || !KeldTargets::HasLiving(*Host)) return KeldCapSkillBase::SkillEnd();
  TargetDir = Host->myTarget->GetPos() - Host->GetPos();
  Host->ChangeState(BattleNPCState::Occupy);
  Host->SetInvinvible(true);
  Charge = RushShip::Begin(Host, TargetDir, Dmg);
  Charge->OnKill = {this, &KeldCapSkill_FearlessRush::SkillEnd};
}

void KeldCapSkill_FearlessRush::SkillEnd() {
  KeldCapSkillBase::SkillEnd();
  Host->SetInvinvible(false);
  Host->ChangeState(BattleNPCState::Move);
  if (Charge) {
    // Cleared before Kill, because Kill calls OnKill and would come back into this method.
    Charge->OnKill = {};
    Charge->Kill();
  }
}

static void SwitchHull(Object* ship, bool on) {
  if (auto* hull = ship->Get<Collider>()) hull->SetEnabled(on);
}

// Blind at first, so that whoever lies alongside is met as well.
RushShip* RushShip::Begin(KeldBattleShip* host, Vector2 dir, Shared<KeldDmgData> dmg) {
  Object* ship = host->myView->object();
  auto* self = ship->Add<RushShip>();
  self->Host = host;
  self->Dir = dir.Unit();
  self->Speed = dmg->Speed;
  self->dmg = std::move(dmg);
  host->myView->SetSailDir(self->Dir);
  host->CleanHelmDegree();
  SwitchHull(ship, false);
  self->DelayDo({self, [ship] { SwitchHull(ship, true); }}, BlindTime);
  self->rushFire = SfxManager::PlaySFX("RushFire", host->GetPos(), self->Dir, false);
  self->rushFire->SetParent(ship);
  self->rushFire->SetPos(host->GetPos() + self->Dir * 0.5f);
  SfxManager::PlaySFX("RushSmoke", host->GetPos(), self->Dir, true)->SetParent(ship);
  return self;
}

void RushShip::FixedUpdate() {
  Host->SetPos(Host->GetPos() + Dir * Speed);
  Timer += Time::Step;
  // The small margin absorbs rounding, so steps that add up to just under 0.1 still count as a
  // full gap.
  if (Timer > WaveTimeGap - 1e-4f) {
    Timer = 0;
    SfxManager::PlaySFX("Wave", GetPos(), true)->SetScale(Vector2{0.5f, 0.5f});
  }
  Life += Time::Step;
  if (Life > dmg->LifeTime) return Kill();
  // Brakes evenly over the last half second: with a start speed of 0.1 it loses 0.2 a second and
  // is near zero at LifeTime.
  if (Life > dmg->LifeTime - EndTime) Speed = std::max(0.0f, Speed - dmg->Speed / EndTime * Time::Step);
}

void RushShip::OnCollisionEnter(Collider& other, Vector2) {
  Ram_(other.object());
}
void RushShip::OnTriggerEnter(Collider& other) {
  Ram_(other.object());
}

void RushShip::Ram_(Object* other) {
  tLog::Log(other->Name(), "无畏冲锋撞击");
  auto* hit = other->Get<KeldHitView>();
  if (!hit || !KeldSeaBattleTools::CheckEnemyTag(Host->Faction, other->Tag())) return;
  SfxManager::PlaySFX("RushExplosion", other, true)->SetScale(Vector2{0.8f, 0.8f});
  if (other->Get<KleddBattleViewObj>())
    tLog::Log("击中海怪");
  else
    SfxManager::PlaySFX("WoodChip", other, true)->SetScale(Vector2{0.8f, 0.8f});
  hit->OnHit(*dmg);
}

void RushShip::Kill() {
  if (rushFire) rushFire->Kill();
  // The hull is set here as well, since the charge may end within BlindTime, before the delay in
  // Begin has switched it on; a sunk ship's hull stays off.
  SwitchHull(object(), Host->IsAlive);
  // Taken out into a local because the member must not be used once the component is removed; it
  // also leaves OnKill empty, so the end is reported once.
  SimpleCallback end = std::exchange(OnKill, {});
  object()->Remove(this);
  end();
}

// --- In a hurry

KeldCapSkill_Rush::KeldCapSkill_Rush(const std::string& sid, float value, KeldBattleShip* host)
    : KeldCapSkillBase(sid, host), DmgRat(value - 1) {}

void KeldCapSkill_Rush::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  if (!Host->IsAlive) return SkillEnd();
  Host->SetInvinvible(true, 2);
  sfx_Shield = SfxManager::PlaySFX("Shield0", Host->myView->object(), false);
  sfx_Shield->SetScale(0.8f);
  Tail = KeldFastMoveTail::CreatMe(Host, Host->myView->object());
  Host->myView->DelayDo({this, &KeldCapSkill_Rush::SkillEnd}, SkillTime);
}

// Also reached from StartSkill with a dead ship, before a shield or tail has been made, hence the
// checks.
void KeldCapSkill_Rush::SkillEnd() {
  KeldCapSkillBase::SkillEnd();
  Host->SetInvinvible(false, 2);
  if (sfx_Shield) sfx_Shield->Kill();
  if (Tail) Tail->KillSelf();
}

}  // namespace KeldSea
