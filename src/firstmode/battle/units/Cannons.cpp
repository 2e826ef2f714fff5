/*
 * Makes the skill that fires a cannon and carries out its shots. GetCannonSkill picks the class,
 * and the constructor fixes range and damage from the ship and the cannon. StartSkill hands the
 * positions of ship and target to Fire_. From there a ball leaves through the ship's gun ports,
 * flies straight from the ship's position or falls from above after a delay; grape shot is a cone
 * of damage without a bullet.
 */
#include "firstmode/battle/units/Cannons.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "firstmode/battle/records/BattleCalculator.h"
#include "firstmode/battle/shells/Bullets.h"
#include "firstmode/battle/units/BattleShip.h"
#include "firstmode/records/ShipSlotData.h"

// The default cannon in a deck slot is the plain deck gun whatever its effect says, so that test
// stands first. An unknown effect gives null, which the caller must expect.
Shared<SkillBase> CannonData::GetCannonSkill(BattleShip& ship) const {
  if (Id == GameConfig::DefaultCannon && SlotType == GameConfig::DeckSlot)
    return MakeHeld<DeckNormalShot>(ship, *this);
  if (CannonEffect == "Cannon") return MakeHeld<AutoCannon>(ship, *this);
  if (CannonEffect == "Boom") return MakeHeld<Carronade>(ship, *this);
  if (CannonEffect == "ChainCannon") return MakeHeld<ChainCannon>(ship, *this);
  if (CannonEffect == "ShotCannon") return MakeHeld<ShotCannon>(ship, *this);
  if (CannonEffect == "FireCannon") return MakeHeld<FireCannon>(ship, *this);
  if (CannonEffect == "HighCannon") return MakeHeld<HighCannon>(ship, *this);
  return nullptr;
}

// Range and damage are read once here, so later changes to the ship's data don't alter them.
CannonSkillBase::CannonSkillBase(BattleShip& host, const CannonData& cData)
    : SkillBase(cData.CannonFsp),
      SKillRange(BattleCalculator::GetFireRange(*host.myData, cData)),
      myShip(host),
      bulletData(std::make_shared<DmgData>(BattleCalculator::GetBulletFireAtk(*host.myData, cData),
                                           cData.CannonKsrat, DmgData::Cannon)) {}

bool CannonSkillBase::CanSkillStart() const {
  return State == SkillState::Ready && myShip.State != BattleNPCState::Occupy &&
         myShip.HasTargetWithin(SKillRange);
}

bool CannonSkillBase::CanFireSideCannon_() const {
  // If the arc were 120 degrees, blind would be 30, and the gun could fire between 30 and 150
  // degrees off the heading.
  const float blind = (180 - GameConfig::CannonFireAngle) / 2;  // off bow and stern
  float angle = Utils::AngleBetween(myShip.ToTarget(), myShip.myView->CurDir);
  return angle > blind && angle < 180 - blind;
}

// Call it only after CanSkillStart has said yes, since myTarget is read here without a check.
void CannonSkillBase::StartSkill() {
  Global::Main->soundMgr->PlaySound(SoundKey::Fire);
  SkillEnd();
  Fire_(myShip.GetPos(), myShip.myTarget->GetPos());
}

void CannonSkillBase::FireUpwards_(const char* flash, const char* smoke) const {
  myShip.PlayAboard(flash, GameConfig::dirUp);
  myShip.PlayAboard(smoke, GameConfig::dirUp, {0, 0.8f})->SetScale(0.6f);
}

// --- To the side

AutoCannon::AutoCannon(BattleShip& host, const CannonData& cData)
    : CannonSkillBase(host, cData), orignSp(cData.CannonFsp) {
  const BattleShipData& ship = *host.myData;
  // RoomCannonAtks gives a damage for each ball; without it, CannonCount balls take the damage in
  // bulletData.
  for (float atk : ship.RoomCannonAtks.value_or(std::vector<float>(ship.CannonCount, bulletData->Atk))) {
    if (ship.RoomCannonAtks) tLog::Log("装了炮弹！");
    bulletDataList.push_back(std::make_shared<DmgData>(atk, cData.CannonKsrat, DmgData::Cannon));
  }
}

// The buff's damage comes from each ball's own: 25 at a rate of 0.1 is 2.5, cut to 2. It stays on
// for later broadsides until RemoveBuff.
void AutoCannon::AddBuff(BuffName name, float buffTime, float dmgRat) {
  for (auto& ball : bulletDataList) ball->SetBuff({name, buffTime, CutToInt(ball->Atk * dmgRat)});
}

void AutoCannon::RemoveBuff() {
  for (auto& ball : bulletDataList) ball->Buff.reset();
}

void AutoCannon::Fire_(Vector2, Vector2 target) {
  myShip.FireAutoCannons(target, bulletDataList);
}

DeckNormalShot::DeckNormalShot(BattleShip& host, const CannonData& cData) : CannonSkillBase(host, cData) {
  tLog::Log("技能cd:" + ToText(SkillCD));
}

void DeckNormalShot::Fire_(Vector2, Vector2 target) {
  myShip.FireOneCannon(target, bulletData);
}

// --- From above. What is in the air still falls when its ship has sunk.

void Carronade::Fire_(Vector2, Vector2 target) {
  FireUpwards_("CarrondFire", "CarrondFireSmoke");
  SimpleCallback unmark{SfxManager::PlaySFX("CarrondRange", target, false), &SFXObject::Kill};
  // Captures copies and not the cannon itself, so the drop doesn't need the ship a second later.
  // The shell starts 3 above the spot, and the range mark goes once it has come down.
  auto drop = [=, shell = bulletData, side = myShip.Faction] {
    BulletManager::CreatePBullet<CarronadeBullet>("CarronadeBullet", shell, target + Vector2{0, DownDis},
                                                  target, side)
        ->DropDownCb = unmark;
  };
  Global::Main->DelayDo(drop, 1);
}

void HighCannon::Fire_(Vector2, Vector2) {
  FireUpwards_("HighCannonFire", "HighCannonFireSmoke");
  Global::Main->DelayDo({this, &HighCannon::Drop_}, 0.8f);
}

void HighCannon::Drop_() {
  // The target is looked up again after 0.8 seconds; if there is none alive by then, nothing
  // falls.
  if (!myShip.HasTarget()) return;
  BulletManager::CreateGBullet<HighCannonBullet>("HighCannonBullet", bulletData,
                                                 myShip.myTarget->GetPos() + Vector2{0, DownDis},
                                                 BattleNpcBase::Keep(myShip.myTarget), myShip.Faction);
}

// --- Straight at the target

ChainCannon::ChainCannon(BattleShip& host, const CannonData& cData) : CannonSkillBase(host, cData) {
  bulletData->SetBuff({BuffName::Slow, 5});
}

void ChainCannon::Fire_(Vector2 from, Vector2 target) {
  tLog::Log("链弹炮", "开炮");
  BulletManager::CreatePBullet<ChainBullet>("ChainBullet", bulletData, from, target, myShip.Faction);
  SfxManager::PlaySFX("ChainCannonFire", from, target - from, true);
}

FireCannon::FireCannon(BattleShip& host, const CannonData& cData) : CannonSkillBase(host, cData) {
  // The cut comes before the division, which then drops the remainder: 47.9 becomes 47 and burns
  // for 4, and an attack under 10 burns for 0.
  bulletData->SetBuff({BuffName::Fire, 5, CutToInt(bulletData->Atk) / 10});
}

void FireCannon::Fire_(Vector2 from, Vector2 target) {
  BulletManager::CreatePBullet<FireBullet>("FireBullet", bulletData, from, target, myShip.Faction);
  SfxManager::PlaySFX("FireCannonFire", from, target - from, true);
}

void ShotCannon::Fire_(Vector2 from, Vector2 target) {
  SFXObject* cone = SfxManager::PlaySFX("ShotCannon", from, target - from, GameConfig::dirUp, true);
  // The damage sits on the cone's child "cut", and HitCb throws chips where something is hit.
  DmgObj::BlindSfx(cone->object()->Find("cut"), myShip.Faction, bulletData)->HitCb = [](Object* hit) {
    SfxManager::PlaySFX("WoodChip", hit->Pos(), true);
  };
  tLog::Log("开火", "开火");
}
