/*
 * Casts area skills from the captain's ship. The constructors prepare a damage packet, and
 * StartSkill puts the host into Occupy and then leaves the work to a figure on deck, to a chain of
 * delayed calls or to SkillUpdate. The host must come back to Move, or it could start no further
 * skill: three of them do this in SkillEnd, the chain lightning by a timer of its own.
 */
#include "battle/sea/captainskills/KeldCasterSkills.h"

#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/units/KeldBattleShipViewObj.h"
#include "battle/sea/units/KeldBuffData.h"
#include "battle/sea/weapons/KeldBullets.h"
#include "battle/sea/weapons/KeldChainLighting.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "engine/base/Number.h"
#include "engine/scene/Time.h"

namespace KeldSea {

static constexpr Vector2 Deck{0, 0.25f};

// --- The roar

KeldCapSkill_ManHowl::KeldCapSkill_ManHowl(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldCapSkillBase(sid, host) {
  Range = 3;
  Dmg = NewPacket_(atkRat);
  Dmg->SetElement(KeldConfig::Element_Wind);
  Dmg->SetBuff(std::make_shared<KeldBuffData>(KeldBuffName::Dizz, 8.0f, 0));
}

bool KeldCapSkill_ManHowl::CanSkillStart() {
  return KeldCapSkillBase::CanSkillStart() && IsTargetInRange_();
}

void KeldCapSkill_ManHowl::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  // Ends through the base, because the own SkillEnd would set the ship to Move, even a sunk one
  // that was never occupied.
  if (!Host->IsAlive || !KeldTargets::HasLiving(*Host)) return KeldCapSkillBase::SkillEnd();
  Host->ChangeState(BattleNPCState::Occupy);
  auto* man = KeldManRole::CreatMe(Host->myView->object(), Host, Dmg, Range);
  man->SetLocalPos(Deck);
  // The roar has already begun inside CreatMe, but he leaves only in a later callback, so this is
  // in place in time.
  man->EndCb = {this, &KeldCapSkill_ManHowl::SkillEnd};
}

void KeldCapSkill_ManHowl::SkillEnd() {
  KeldCapSkillBase::SkillEnd();
  Host->ChangeState(BattleNPCState::Move);
}

// --- Falling stones

KeldCapSkill_Sundering::KeldCapSkill_Sundering(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldCapSkillBase(sid, host) {
  Range = 5;
  Dmg = NewPacket_(atkRat);
  Dmg->SetElement(KeldConfig::Element_Fire);
}

bool KeldCapSkill_Sundering::CanSkillStart() {
  return KeldCapSkillBase::CanSkillStart() && IsTargetInRange_();
}

void KeldCapSkill_Sundering::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  if (!Host->IsAlive || !KeldTargets::HasLiving(*Host)) return KeldCapSkillBase::SkillEnd();
  Host->ChangeState(BattleNPCState::Occupy);
  // Read once: the stones fall round the place where the target was at the start, even if it sails
  // on.
  Vector2 target = Host->myTarget->GetPos();
  Dir = target - Host->GetPos();
  auto* caster = KeldMagicRole::CreatMe(Host->myView->object());
  caster->SetLocalPos(Deck);
  caster->EndCb = {this, &KeldCapSkill_Sundering::SkillEnd};
  StonePos.clear();
  for (int i = 0; i < StoneCount; ++i) StonePos.push_back(Utils::GetRandomPosCircle(target, 0, ScatterRange));
  Host->myView->DelayDo({this, &KeldCapSkill_Sundering::CreatStones}, FirstStoneAfter);
}

// Drops one stone and orders the next, 0.2 to 0.4 seconds later. With twelve places the last falls
// 2.2 to 4.4 seconds after the first, and the call with index 12 ends the chain.
void KeldCapSkill_Sundering::CreatStone_(size_t stoneIdx) {
  if (stoneIdx >= StonePos.size()) return;
  // Stones fly the way the ship shoots: for a target to the right they start 7 to the left of
  // their place and 10 above it, otherwise 7 to the right.
  Vector2 from{Dir.x > 0 ? Offset.x : -Offset.x, Offset.y}, place = StonePos[stoneIdx];
  KeldBulletManager::CreatePBullet<KeldFallingStone>("FallingStone", Dmg, place + from, place, Host->Faction);
  Host->myView->DelayDo({this, &KeldCapSkill_Sundering::CreatStone_, stoneIdx + 1},
                        Random::Game().Range(0.2f, 0.4f));
}

void KeldCapSkill_Sundering::SkillEnd() {
  KeldCapSkillBase::SkillEnd();
  Host->ChangeState(BattleNPCState::Move);
}

// --- Chain lightning

KeldCapSkill_ChainLight::KeldCapSkill_ChainLight(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldCapSkillBase(sid, host) {
  Range = 4;
  Dmg = NewPacket_(atkRat);
  // Drops the fraction of the attack, so 444.4 becomes 444.
  Dmg->SetAtk(std::trunc(Dmg->Atk));
  Dmg->SetElement(KeldConfig::Element_Fire);
}

bool KeldCapSkill_ChainLight::CanSkillStart() {
  return KeldCapSkillBase::CanSkillStart() && IsTargetInRange_();
}

static void Flash(const KeldBattleNpcBase& unit, float seconds) {
  SFXObject* flash = SfxManager::PlaySFX("LightingHitRed", unit.GetMainViewObj()->object(), false);
  flash->DelayDo({flash, &SFXObject::Kill}, seconds);
}

void KeldCapSkill_ChainLight::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  if (!Host->IsAlive) return SkillEnd();
  Host->ChangeState(BattleNPCState::Occupy);
  Targets = KeldTargets::Living(Host->Faction);
  Flash(*Host, LightLife);
  // The ship is free after 0.5 seconds, while the lightning may go on: five jumps with gaps of 0.2
  // take until 0.8.
  Host->myView->DelayDo({Host, &KeldBattleShip::ChangeState, BattleNPCState::Move}, LightLife);
  CreatLights_(0, Host, Host->GetPos());
}

// One jump for each call: count is the number already struck, startNpc and from are where the bolt
// begins. It ends after five, when the host sinks, or when nobody left is nearer than
// EffectDistance.
void KeldCapSkill_ChainLight::CreatLights_(int count, KeldBattleNpcBase* startNpc, Vector2 from) {
  if (!Host->IsAlive || count >= MaxTargetsNum) return SkillEnd();
  // Units may have sunk since the last jump, and the nearest must be a living one.
  std::erase_if(Targets, [](auto* unit) { return !unit->IsAlive; });
  auto* next = KeldTargets::Nearest(Targets, from);
  if (!next || Distance(next->GetPos(), from) >= EffectDistance) return SkillEnd();
  auto* light =
      KeldChainLighting::CreatMe(startNpc->GetMainViewObj()->object(), next->GetMainViewObj()->object());
  light->PlayRed();
  light->DelayDo({light, [light] { light->KillSelf(); }}, LightLife);
  Flash(*next, LightLife);
  std::erase(Targets, next);
  // The next jump gets the position now, before the hit that may sink this unit.
  Host->myView->DelayDo({this, &KeldCapSkill_ChainLight::CreatLights_, count + 1, next, next->GetPos()},
                        CreatLightGap);
  next->OnHit(*Dmg);
}

// --- The ice whirlwind

KeldCapSkill_IceCloud::KeldCapSkill_IceCloud(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldCapSkillBase(sid, host) {
  Range = 3;
  Dmg = NewPacket_(atkRat);
}

void KeldCapSkill_IceCloud::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  if (!Host->IsAlive) return KeldCapSkillBase::SkillEnd();
  // Half a gap is already over, so the hits come after about 0.5, 1.5, 2.5 and 3.5 of the 4
  // seconds.
  Timer = 0.5f;
  Host->ChangeState(BattleNPCState::Occupy);
  WindView = IceWindView::CreatMe(Host->GetMainViewObj()->object());
  WindView->SetLocalScale(3, 3);
  StartPos = Host->GetPos();
  Host->myView->DelayDo({this, &KeldCapSkill_IceCloud::SkillEnd}, SkillTime);
}

void KeldCapSkill_IceCloud::SkillUpdate() {
  KeldCapSkillBase::SkillUpdate();
  if (State != SkillState::On) return;
  // Put back on every update, so that nothing moves the ship while the wind blows.
  Host->SetPos(StartPos);
  Timer += Time::Step;
  // Added steps may come out a hair below 1; without the small allowance the hit would slip to the
  // next update.
  if (Timer > AtkGap - 1e-4f) {
    Timer = 0;
    MakeAtk_();
  }
  // Pulls by 0.02 on each update, not each second. Units of other types are hit but stay where
  // they are.
  for (auto* unit : KeldTargets::Within(Host->Faction, Host->GetPos(), Range))
    if (unit->NpcType == KeldBattleNpcType::BattleType_Ship)
      unit->SetPos(unit->GetPos() + (Host->GetPos() - unit->GetPos()).Unit() * AttractSpeed);
}

void KeldCapSkill_IceCloud::MakeAtk_() {
  for (auto* unit : KeldTargets::Within(Host->Faction, Host->GetPos(), Range)) {
    SfxManager::PlaySFX("WoodChip", unit->GetMainViewObj()->object(), true)->SetScale(Vector2{1.2f, 1.2f});
    unit->OnHit(*Dmg);
  }
}

void KeldCapSkill_IceCloud::SkillEnd() {
  KeldCapSkillBase::SkillEnd();
  Host->ChangeState(BattleNPCState::Move);
  if (WindView) WindView->Kill();
}

}  // namespace KeldSea
