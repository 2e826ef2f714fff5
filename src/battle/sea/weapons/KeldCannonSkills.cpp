#include "battle/sea/weapons/KeldCannonSkills.h"

#include <algorithm>
#include <utility>

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/units/KeldBattleShipViewObj.h"
#include "battle/sea/units/KeldBuffData.h"
#include "battle/sea/weapons/KeldBullets.h"
#include "battle/sea/weapons/KeldDmgObj.h"
#include "config/GameConfig.h"
#include "core/SoundMgr.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldCannonData.h"

namespace KeldSea {

static constexpr Vector2 Up = GameConfig::dirUp;

KeldCannonSkillBase::KeldCannonSkillBase(KeldBattleShip* host, Cannon cData)
    : KeldSkillBase(host), myShip(host), weaponData(std::move(cData)) {
  SkillCD = weaponData->CannonFsp;
  SKillRange = KeldBattleCalculator::GetFireRange(*host->myData, *weaponData);
}

Shared<KeldSkillBase> KeldCannonSkillBase::GetCannonSkill(KeldBattleShip* ship, Cannon cannon) {
  const std::string& effect = cannon->CannonEffect;
  if (effect == "Cannon") return MakeHeld<KeldAutoCannon>(ship, cannon);
  if (effect == "Boom") return MakeHeld<KeldCarronade>(ship, cannon);
  if (effect == "ChainCannon") return MakeHeld<KeldChainCannon>(ship, cannon);
  if (effect == "ShotCannon") return MakeHeld<KeldShotCannon>(ship, cannon);
  if (effect == "FireCannon") return MakeHeld<KeldFireCannon>(ship, cannon);
  if (effect == "HighCannon") return MakeHeld<KeldHighCannon>(ship, cannon);
  return nullptr;
}

Shared<KeldDmgData> KeldCannonSkillBase::NewPacket_() const {
  auto packet = std::make_shared<KeldDmgData>(
      KeldBattleCalculator::GetBulletFireAtk(*myShip->myData, *weaponData), weaponData->CannonKsrat, 0, 0.3f);
  packet->SetBuildingAtkRat(myShip->myData->BuildingAtkRat);
  return packet;
}

void KeldCannonSkillBase::AutoSkill() {
  if (CanSkillStart()) StartSkill();
}

void KeldCannonSkillBase::StartSkill(SimpleCallback) {
  State = SkillState::On;
  KeldBattleMain::PlaySound(SoundKey::KXCannonFire);
  SkillEnd();
}

bool KeldCannonSkillBase::CanSkillStart() {
  const KeldBattleNpcBase* target = myShip->myTarget;
  return State == SkillState::Ready && myShip->State != BattleNPCState::Occupy && target && target->IsAlive &&
         Distance(target->GetPos(), myShip->GetPos()) <= SKillRange;
}

// --- Broadside

KeldAutoCannon::KeldAutoCannon(KeldBattleShip* host, Cannon cData)
    : KeldCannonSkillBase(host, std::move(cData)) {
  for (int i = 0; i < host->myData->CannonCount; ++i) bulletDataList.push_back(NewPacket_());
  orignSp = SkillCD;
}

bool KeldAutoCannon::CanSkillStart() {
  return KeldCannonSkillBase::CanSkillStart() && CanFireSideCannon_(myShip->myTarget->GetPos());
}

bool KeldAutoCannon::CanFireSideCannon_(Vector2 targetPos) const {
  Vector2 way = targetPos - myShip->GetPos(), heading = myShip->myView->CurDir;
  float angle = Utils::AngleBetween(way, heading);
  return angle > 30 && angle < 150;
}

void KeldAutoCannon::StartSkill(SimpleCallback cb) {
  KeldCannonSkillBase::StartSkill(cb);
  UpdateDmgValue();
  myShip->FireAutoCannons(myShip->myTarget->GetPos(), bulletDataList);
}

void KeldAutoCannon::ChangeSp(float sprat) {
  hurried_ += sprat == 1 ? -1 : 1;
  if (sprat == 1 && hurried_ > 0) return;
  if (hurried_ > 1) sprat = std::min(sprat, SkillCD / orignSp);
  const float before = std::exchange(SkillCD, orignSp * sprat);
  tLog::Log(Format("射速：pre:{0} - now:{1}", before, SkillCD), "", 3);
}

void KeldAutoCannon::AddBuff(KeldBuffName buffName, float buffTime, float dmgRat) {
  ++burning_;
  UpdateDmgValue();
  for (auto& packet : bulletDataList)
    packet->SetBuff(std::make_shared<KeldBuffData>(buffName, buffTime, CutToInt(packet->Atk * dmgRat)));
}

void KeldAutoCannon::RemoveBuff() {
  if (--burning_ > 0) return;
  for (auto& packet : bulletDataList) packet->SetBuff(nullptr);
}

void KeldAutoCannon::UpdateDmgValue() {
  float atk = KeldBattleCalculator::GetBulletFireAtk(*myShip->myData, *weaponData);
  for (auto& packet : bulletDataList) packet->SetAtk(atk);
}

// --- Guns that throw their shells up

static Object* Ship(const KeldBattleShip* ship) {
  return ship->myView->object();
}

// Fire and smoke over the deck.
static void LobSmoke(const KeldBattleShip* ship, const char* fire, const char* smoke) {
  auto attach = [ship](SFXObject* effect) { effect->object()->SetParent(Ship(ship)); };
  attach(SfxManager::PlaySFX(fire, ship->GetPos(), Up, true));
  auto* cloud = SfxManager::PlaySFX(smoke, ship->GetPos() + Vector2{0, 0.8f}, Up, true);
  cloud->SetScale(0.6f);
  attach(cloud);
}

KeldCarronade::KeldCarronade(KeldBattleShip* host, Cannon cData)
    : KeldCannonSkillBase(host, std::move(cData)), bulletData(NewPacket_()) {}

void KeldCarronade::StartSkill(SimpleCallback cb) {
  KeldCannonSkillBase::StartSkill(cb);
  LobSmoke(myShip, "CarrondFire", "CarrondFireSmoke");
  SFXObject* mark = SfxManager::PlaySFX("CarrondRange", myShip->myTarget->GetPos(), false);
  mark->DelayDo({this, &KeldCarronade::Drop_, mark}, 1);
}

void KeldCarronade::Drop_(SFXObject* mark) {
  Vector2 place = mark->GetPos();
  auto* shell = KeldBulletManager::CreatePBullet<KeldCarronadeBullet>(
      "CarronadeBullet", bulletData, place + Vector2{0, DownDis}, place, myShip->Faction);
  if (shell) shell->DropDownCb = {mark, &SFXObject::Kill};
}

KeldHighCannon::KeldHighCannon(KeldBattleShip* host, Cannon cData)
    : KeldCannonSkillBase(host, std::move(cData)), bulletData(NewPacket_()) {}

void KeldHighCannon::StartSkill(SimpleCallback cb) {
  KeldCannonSkillBase::StartSkill(cb);
  LobSmoke(myShip, "HighCannonFire", "HighCannonFireSmoke");
  KeldBattleMain::DelayDo({this,
                           [this] {
                             KeldBattleNpcBase* target = myShip->myTarget;
                             if (!target || !target->IsAlive) return;
                             KeldBulletManager::CreateGBullet<KeldHighCannonBullet>(
                                 "HighCannonBullet", bulletData, target->GetPos() + Vector2{0, DownDis},
                                 target, myShip->Faction);
                           }},
                          0.8f);
}

// --- Guns that aim straight

static Vector2 Aim(const KeldBattleShip* ship) {
  return (ship->myTarget->GetPos() - ship->GetPos()).Unit();
}

KeldChainCannon::KeldChainCannon(KeldBattleShip* host, Cannon cData)
    : KeldCannonSkillBase(host, std::move(cData)), bulletData(NewPacket_()) {
  bulletData->SetBuff(std::make_shared<KeldBuffData>(KeldBuffName::Slow, 5.0f, 0));
}

void KeldChainCannon::StartSkill(SimpleCallback cb) {
  KeldCannonSkillBase::StartSkill(cb);
  KeldBulletManager::CreatePBullet<KeldChainBullet>("ChainBullet", bulletData, myShip->GetPos(),
                                                    myShip->myTarget->GetPos(), myShip->Faction);
  SfxManager::PlaySFX("ChainCannonFire", myShip->GetPos(), Aim(myShip), true);
}

KeldFireCannon::KeldFireCannon(KeldBattleShip* host, Cannon cData)
    : KeldCannonSkillBase(host, std::move(cData)), bulletData(NewPacket_()) {
  bulletData->SetBuff(
      std::make_shared<KeldBuffData>(KeldBuffName::Fire, 5.0f, CutToInt(bulletData->Atk) / 10));
}

void KeldFireCannon::StartSkill(SimpleCallback cb) {
  KeldCannonSkillBase::StartSkill(cb);
  KeldBulletManager::CreatePBullet<KeldFireBullet>("FireBullet", bulletData, myShip->GetPos(),
                                                   myShip->myTarget->GetPos(), myShip->Faction);
  SfxManager::PlaySFX("FireCannonFire", myShip->GetPos(), Aim(myShip), true);
}

KeldShotCannon::KeldShotCannon(KeldBattleShip* host, Cannon cData)
    : KeldCannonSkillBase(host, std::move(cData)), bulletData(NewPacket_()) {}

void KeldShotCannon::StartSkill(SimpleCallback cb) {
  KeldCannonSkillBase::StartSkill(cb);
  auto* shot = SfxManager::PlaySFX("ShotCannon", myShip->GetPos(), Aim(myShip), Up, true);
  if (Object* cut = shot->object()->FindOptional("cut"))
    KeldDmgObj::BlindSfx(cut, myShip->Faction, bulletData)->HitCb = [](Object* hit) {
      SfxManager::PlaySFX("WoodChip", hit->Pos(), true);
    };
}

}  // namespace KeldSea
