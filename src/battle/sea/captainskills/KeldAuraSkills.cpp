/*
 * Lends ships of the captain's side a bonus for a while and takes it back afterwards. In the three
 * aura skills, StartSkill goes through Begin_, then Reach_ calls Give_ for each ship in range and
 * keeps the returned effect in EffectShips. SkillUpdate calls Take_ for ships that sink, SkillEnd
 * for those still listed, so each Give_ is answered by one Take_. The fleet-wide skill at the end
 * keeps its own lists of ships, shields and tails. Timers and clip ends drive the later steps, so
 * these look at State or IsAlive again before they act.
 */
#include "battle/sea/captainskills/KeldAuraSkills.h"

#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/units/KeldBattleShipViewObj.h"
#include "battle/sea/weapons/KeldCannonSkills.h"
#include "battle/sea/weapons/KeldChainLighting.h"
#include "core/views/SfxManager.h"

namespace KeldSea {

static constexpr const char *ShieldUp = "Shield_Staet2", *ShieldOn = "Shield", *ShieldDown = "Shield_end";

static SFXObject* Attach(const char* key, const KeldBattleShip& ship) {
  return SfxManager::PlaySFX(key, ship.myView->object(), false);
}

// Plays a last clip and goes.
static void Fade(const Ref<SFXObject>& effect, const char* clip) {
  if (!effect) return;
  effect->object()->StopAllDelays();  // it may still be growing
  effect->Anim->Play(clip);
  // If the end of the clip cannot be waited for, the effect goes at once; otherwise it would stay
  // on the ship.
  if (!effect->ActionOnAnimEnd(effect->Anim.Get(), clip, {effect.Get(), &SFXObject::Kill})) effect->Kill();
}

// A shield that grows and then stands; `onUp` runs in between.
static SFXObject* Shield(const KeldBattleShip& ship, SimpleCallback onUp = {}) {
  SFXObject* shield = Attach("Shield", ship);
  shield->Anim->Play(ShieldUp);
  shield->ActionOnAnimEnd(shield->Anim.Get(), ShieldUp, {shield, [shield, onUp] {
                                                           shield->Anim->Play(ShieldOn);
                                                           onUp();
                                                         }});
  return shield;
}

// SkillList also holds skills that are no KeldAutoCannon; the cast passes over them, and a ship
// without such guns is simply left as it is.
template <class F>
static void ForBroadsides(KeldBattleShip& ship, F change) {
  for (auto& skill : ship.SkillList)
    if (auto* guns = dynamic_cast<KeldAutoCannon*>(skill.get())) change(*guns);
}

// --- What lies on ships near the captain

bool KeldAuraSkillBase::Begin_(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  if (Host->IsAlive) return true;
  // The base's end, not the virtual one: nothing has been given yet, so there is nothing to take
  // back.
  KeldCapSkillBase::SkillEnd();
  return false;
}

// Clears the map without Take_, so it counts on SkillEnd having emptied it before. The edge of the
// range belongs to it: at 5, a ship exactly 5 away is helped.
void KeldAuraSkillBase::Reach_() {
  EffectShips.Clear();
  for (auto* ship : KeldSeaBattleTools::SelectBattleShip(KeldSeaBattleTools::SelectFrientNpcs(Host->Faction)))
    if (ship->IsAlive && Distance(ship->GetPos(), Host->GetPos()) <= SkillEffectRange)
      EffectShips.Set(ship, Give_(*ship));
}

// A sunk ship leaves the map together with its bonus, so SkillEnd does not take from it a second
// time.
void KeldAuraSkillBase::SkillUpdate() {
  KeldCapSkillBase::SkillUpdate();
  for (auto& [ship, effect] : EffectShips)
    if (!ship->IsAlive) {
      Take_(*ship, effect);
      EffectShips.Remove(ship);
    }
}

// Emptying the map makes a second call harmless to the ships' values. Without it, the skills that
// subtract their bonus would subtract it twice.
void KeldAuraSkillBase::SkillEnd() {
  KeldCapSkillBase::SkillEnd();
  for (auto& [ship, effect] : EffectShips) Take_(*ship, effect);
  EffectShips.Clear();
}

KeldCapSkill_FastShot::KeldCapSkill_FastShot(const std::string& sid, float bonus, KeldBattleShip* host)
    : KeldAuraSkillBase(sid, host), ShootRat(bonus + 1) {}

void KeldCapSkill_FastShot::StartSkill(SimpleCallback cb) {
  if (!Begin_(cb)) return;
  Reach_();
  Host->myView->DelayDo({this, &KeldCapSkill_FastShot::SkillEnd}, SkillTime);
}

SFXObject* KeldCapSkill_FastShot::Give_(KeldBattleShip& ship) {
  // A bonus of 0.5 makes ShootRat 1.5, and the guns get 1 / 1.5, about 0.67.
  ForBroadsides(ship, [this](KeldAutoCannon& guns) { guns.ChangeSp(1 / ShootRat); });
  return Attach("Fast", ship);
}

void KeldCapSkill_FastShot::Take_(KeldBattleShip& ship, const Ref<SFXObject>& effect) {
  ForBroadsides(ship, [](KeldAutoCannon& guns) { guns.ChangeSp(1); });
  if (effect) effect->Kill();
}

KeldCapSkill_FireShot::KeldCapSkill_FireShot(const std::string& sid, float fatkRat, KeldBattleShip* host)
    : KeldAuraSkillBase(sid, host), FatkRat(fatkRat) {}

void KeldCapSkill_FireShot::StartSkill(SimpleCallback cb) {
  if (!Begin_(cb)) return;
  Reach_();
  Host->myView->DelayDo({this, &KeldCapSkill_FireShot::SkillEnd}, SkillTime);
}

SFXObject* KeldCapSkill_FireShot::Give_(KeldBattleShip& ship) {
  // Added here and subtracted in Take_, so FatkRat must stay the same while the skill runs: 0.6
  // given, 0.6 taken.
  ship.myData->ChangeFAtkRat(FatkRat);
  ForBroadsides(ship, [](KeldAutoCannon& guns) { guns.AddBuff(KeldBuffName::Fire, 5, BuffRat); });
  return Attach("FireShot", ship);
}

void KeldCapSkill_FireShot::Take_(KeldBattleShip& ship, const Ref<SFXObject>& effect) {
  ship.myData->ChangeFAtkRat(-FatkRat);
  ForBroadsides(ship, [](KeldAutoCannon& guns) { guns.RemoveBuff(); });
  Fade(effect, "fireshotend");
}

KeldCapSkill_GuardLight::KeldCapSkill_GuardLight(const std::string& sid, float seconds, KeldBattleShip* host)
    : KeldAuraSkillBase(sid, host), SkillTime(seconds) {}

void KeldCapSkill_GuardLight::StartSkill(SimpleCallback cb) {
  if (!Begin_(cb)) return;
  // The time runs from the start of the light and not from the raising of the shields, so they
  // stand for SkillTime less the length of the light's clip.
  Host->myView->DelayDo({this, &KeldCapSkill_GuardLight::SkillEnd}, SkillTime);
  SFXObject* light = Attach("GuardLight", *Host);
  light->AfterAnimDone({this, [this, light] {
                          light->Kill();
                          RaiseShields_();
                        }});
}

// Runs when the light's clip is over. If the skill has ended by then nobody gets a shield, as no
// SkillEnd would follow to take it away.
void KeldCapSkill_GuardLight::RaiseShields_() {
  if (!Host->IsAlive) return SkillEnd();
  if (State == SkillState::On) Reach_();
}

SFXObject* KeldCapSkill_GuardLight::Give_(KeldBattleShip& ship) {
  ship.myData->ChangeImmune(DerateRate);
  return Shield(ship);
}

void KeldCapSkill_GuardLight::Take_(KeldBattleShip& ship, const Ref<SFXObject>& effect) {
  ship.myData->ChangeImmune(-DerateRate);
  Fade(effect, ShieldDown);
}

// --- The whole fleet

KeldCapSkill_GodGuard::KeldCapSkill_GodGuard(const std::string& sid, float seconds, KeldBattleShip* host)
    : KeldCapSkillBase(sid, host), SkillTime(seconds) {}

void KeldCapSkill_GodGuard::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  if (!Host->IsAlive) return KeldCapSkillBase::SkillEnd();
  // Filled only while empty and kept after the end, so a later use works on the same ships. That
  // is why each loop over it asks IsAlive.
  if (EffectShips.empty())
    EffectShips = KeldSeaBattleTools::SelectBattleShip(KeldSeaBattleTools::SelectFrientNpcs(Host->Faction));
  // Protection and speed come at once; the shields that show them wait for the guardian's clip.
  for (auto* ship : EffectShips)
    if (ship->IsAlive) ship->SetInvinvible(true, Speed);
  SFXObject* guardian = Attach("GodGuard", *Host);
  guardian->SetLocalPos(0, 1);
  guardian->AfterAnimDone({this, [this, guardian] {
                             guardian->Kill();
                             RaiseShields_();
                           }});
  Host->myView->DelayDo({this, &KeldCapSkill_GodGuard::SkillEnd}, SkillTime);
}

void KeldCapSkill_GodGuard::RaiseShields_() {
  if (State != SkillState::On) return;  // its ship has sunk meanwhile
  for (auto* ship : EffectShips) {
    if (!ship->IsAlive) continue;
    // Growing takes time, so the tail asks again whether the skill still runs. One made after
    // SkillEnd would be in no list that is still to be cleared, and would stay.
    shields.push_back(Shield(*ship, {this, [this, ship] {
                                       if (State == SkillState::On && ship->IsAlive)
                                         tails.push_back(
                                             KeldFastMoveTail::CreatMe(ship, ship->myView->object()));
                                     }}));
  }
}

// Both lists are emptied before their effects are ended, so another call finds none of them again.
// Ships get the same Speed back that they were given, and sunk ones are passed over.
void KeldCapSkill_GodGuard::SkillEnd() {
  KeldCapSkillBase::SkillEnd();
  for (auto& shield : std::exchange(shields, {})) Fade(shield, ShieldDown);
  for (auto& tail : std::exchange(tails, {}))
    if (tail) tail->KillSelf();
  for (auto* ship : EffectShips)
    if (ship->IsAlive) ship->SetInvinvible(false, Speed);
}

}  // namespace KeldSea
