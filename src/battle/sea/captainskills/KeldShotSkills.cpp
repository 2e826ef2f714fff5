/*
 * Fires shells, volleys or a sheep at the ship's current target. StartSkill in the shared base
 * checks that there is someone to shoot, stores the direction in TargetDir and calls ShootBullets,
 * which each skill fills in with its own effects and bullet. The single shots end the skill as
 * soon as the shell is away, while the volley keeps the ship occupied and calls itself through
 * delays. The constructors prepare the damage packet, Dmg, that the bullets are given.
 */
#include "battle/sea/captainskills/KeldShotSkills.h"

#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/units/KeldBattleShipViewObj.h"
#include "battle/sea/units/KeldBuffData.h"
#include "battle/sea/weapons/KeldBullets.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "config/GameConfig.h"
#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "game/fleet/KeldCannonData.h"

namespace KeldSea {

// Returns false for a ship without cannons and then leaves Range and Dmg untouched, so a
// constructor that goes on to change Dmg has to test the result first.
bool KeldShotSkillBase::Load_(float atkRat, float range, float speed, float lifeTime) {
  if (!HasCannons_()) return false;
  Range = range;
  Dmg = NewPacket_(atkRat);
  Dmg->Speed = speed;
  Dmg->LifeTime = lifeTime;
  return true;
}

void KeldShotSkillBase::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  // SkillEnd is virtual, so a skill that overrides it must cope with being ended before it has
  // shot anything.
  if (!Host->IsAlive || !KeldTargets::HasLiving(*Host)) return SkillEnd();
  // Points from ship to target with the full distance as its length; taken once, so later volleys
  // keep this direction even if the target moves.
  TargetDir = Host->myTarget->GetPos() - Host->GetPos();
  ShootBullets();
}

bool KeldShotSkillBase::CanSkillStart() {
  return KeldCapSkillBase::CanSkillStart() && IsTargetInRange_();
}

void KeldShotSkillBase::Flash_(const char* effect, float scale) const {
  SfxManager::PlaySFX(effect, Host->GetPos(), TargetDir, true)->SetScale(Vector2{scale, scale});
}

// For bullets that get a direction and no target; FireAfter hands over the target itself.
template <class T>
static void FireAhead(const char* key, const KeldShotSkillBase& skill, Vector2 dir) {
  KeldBulletManager::CreateDirBullet<T>(key, skill.Dmg, skill.Host->GetPos(), dir, skill.Host->Faction, dir);
}

template <class T>
static void FireAfter(const char* key, const KeldShotSkillBase& skill) {
  KeldBulletManager::CreateGBullet<T>(key, skill.Dmg, skill.Host->GetPos(), skill.Host->myTarget,
                                      skill.Host->Faction);
}

// --- One shell

KeldCapSkill_ShockCannon::KeldCapSkill_ShockCannon(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldShotSkillBase(sid, host) {
  Load_(atkRat, 5, 0.1f, 1);
}

void KeldCapSkill_ShockCannon::ShootBullets() {
  Flash_("FireSmokeA");
  Flash_("CarrondFireSmoke", 0.8f);
  FireAhead<KeldSkillShockBullet>("SkillShockBullet", *this, TargetDir);
  SkillEnd();
}

KeldCapSkill_IceHell::KeldCapSkill_IceHell(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldShotSkillBase(sid, host) {
  // Built without Load_ and its cannon test, so this skill has its packet on a ship without
  // cannons too.
  Range = 5;
  Dmg = NewPacket_(atkRat);
  Dmg->SetElement(KeldConfig::Element_Water);
  Dmg->Speed = 0.1f;
  Dmg->LifeTime = 1;
  Dmg->SetBuff(std::make_shared<KeldBuffData>(KeldBuffName::Freeze, 6.0f, 0));
}

void KeldCapSkill_IceHell::ShootBullets() {
  Flash_("MagicFire");
  FireAhead<KeldSkillIceBullet>("SkillIceBullet", *this, TargetDir);
  SkillEnd();
}

KeldCapSkill_BigCannon::KeldCapSkill_BigCannon(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldShotSkillBase(sid, host) {
  Load_(atkRat, 5, 0.1f);
}

void KeldCapSkill_BigCannon::ShootBullets() {
  Flash_("FireSmokeA", 0.8f);
  Flash_("BigCannonSmoke");
  FireAfter<KeldBigCannonBullet>("BigCannonBullet", *this);
  SkillEnd();
}

KeldCapSkill_SuperCannon::KeldCapSkill_SuperCannon(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldShotSkillBase(sid, host) {
  Load_(atkRat, 5, 0.1f);
}

void KeldCapSkill_SuperCannon::ShootBullets() {
  Flash_("SheepSmoke", 0.8f);
  Flash_("BigCannonSmoke");
  FireAfter<KeldBigCannonBullet>("SuperCannonBullet", *this);
  SkillEnd();
}

KeldCapSkill_EggCannon::KeldCapSkill_EggCannon(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldShotSkillBase(sid, host) {
  if (Load_(atkRat, 5, 0.05f)) Dmg->SetBuff(std::make_shared<KeldBuffData>(KeldBuffName::Dizz, 5.0f, 0));
}

void KeldCapSkill_EggCannon::ShootBullets() {
  Flash_("FireSmokeA", 0.8f);
  Flash_("BigCannonSmoke");
  FireAfter<KeldEggCannonBullet>("EggCannonBullet", *this);
  SkillEnd();
}

KeldCapSkill_ExploreCannon::KeldCapSkill_ExploreCannon(const std::string& sid, float atkRat,
                                                       KeldBattleShip* host)
    : KeldShotSkillBase(sid, host) {
  Load_(atkRat, 5, 0.06f);
}

void KeldCapSkill_ExploreCannon::ShootBullets() {
  Flash_("FireSmokeA", 0.8f);
  Flash_("BigCannonSmoke");
  FireAfter<KeldExploreCannonBullet>("ExploreCannonBullet", *this);
  SkillEnd();
}

KeldCapSkill_RandomCannon::KeldCapSkill_RandomCannon(const std::string& sid, float atkRat,
                                                     KeldBattleShip* host)
    : KeldShotSkillBase(sid, host) {
  // The plain attack is kept apart because ShootBullets replaces Dmg at each use.
  if (Load_(atkRat, 5, 0.06f)) OneShotDmg = Dmg->Atk;
}

// Each shot has a packet of its own, so that a shell under way keeps its strength.
void KeldCapSkill_RandomCannon::ShootBullets() {
  bool isDouble = Utils::RandomRealBool(DoubleRat);
  Dmg = std::make_shared<KeldDmgData>(*Dmg);
  // Starts from OneShotDmg, not from the last packet: two doubles in a row on 40 both give 80, not
  // 80 and then 160.
  Dmg->SetAtk(isDouble ? OneShotDmg * 2 : OneShotDmg);
  if (isDouble) {
    Flash_("FireSmokeA", 0.8f);
    Flash_("CarrondFireSmoke", 0.8f);
    FireAfter<KeldDoubleCannonBullet>("DoubleCannonBullet", *this);
  } else {
    Flash_("SheepSmoke", 0.8f);
    Flash_("BigCannonSmoke");
    FireAfter<KeldRandomCannonBullet>("RandomCannonBullet", *this);
  }
  SkillEnd();
}

// --- Volleys

KeldCapSkill_PointShots::KeldCapSkill_PointShots(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldShotSkillBase(sid, host) {
  // The room may hold no cannon; then KsRat stays as the packet was made.
  if (Load_(atkRat, 4, 0.15f, 0.6f) && host->myData->CannonAtRoom)
    Dmg->KsRat = host->myData->CannonAtRoom->CannonKsrat;
}

void KeldCapSkill_PointShots::ShootBullets() {
  Host->ChangeState(BattleNPCState::Occupy);
  ShootCount = 0;
  Volley_();
}

void KeldCapSkill_PointShots::Volley_() {
  // Counts from 0 and stops above ShootTime, so a ShootTime of 2 would give three volleys, at
  // counts 0, 1 and 2.
  if (ShootCount > ShootTime) {
    ShootCount = 0;
    // The ship stays occupied for ShakeAfter more before it may sail.
    Host->myView->DelayDo({this, &KeldCapSkill_PointShots::SkillEnd}, ShakeAfter);
    return;
  }
  Flash_("FireSmokeA");
  for (float angle : {0.0f, BulletAngle, -BulletAngle})
    FireAhead<KeldSkillCannonBullet>("SkillCannonBullet", *this, Utils::RotateByAngle(TargetDir, angle, 1));
  ++ShootCount;
  Host->myView->DelayDo({this, &KeldCapSkill_PointShots::Volley_}, VolleyGap);
}

void KeldCapSkill_PointShots::SkillEnd() {
  KeldShotSkillBase::SkillEnd();
  Host->ChangeState(BattleNPCState::Move);
}

// --- The sheep

KeldCapSkill_SheepBomb::KeldCapSkill_SheepBomb(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldShotSkillBase(sid, host) {
  // The sheep takes no speed from the packet, as it follows its curve by time; the last argument,
  // 1, becomes the length of its flight.
  Load_(atkRat, 4, 0, 1);
}

void KeldCapSkill_SheepBomb::ShootBullets() {
  SfxManager::PlaySFX("SheepSmoke", Host->GetPos(), GameConfig::dirUp, true);
  sheepBomb = KeldSheepBomb::CreatMe(Host->GetMainViewObj()->object(), Host->myTarget, Host->Faction, Dmg);
  // The sheep jumps, flies and bursts by itself, so the skill need not wait for it.
  SkillEnd();
}

}  // namespace KeldSea
