/*
 * Gives a port cannon its weapons: GetCannonSkill picks the numbers by pos and the class by
 * effect, and the base constructor turns them into cooldown, range and one damage packet, which is
 * handed to every shot. AutoSkill stays empty here, so a weapon fires only when something calls
 * StartSkill. That call begins the next cooldown first and then sends out the shot.
 */
#include "battle/sea/weapons/KeldPortCannonSkills.h"

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/units/KeldBuffData.h"
#include "battle/sea/weapons/KeldBattlePort.h"
#include "battle/sea/weapons/KeldBullets.h"
#include "config/GameConfig.h"
#include "config/KeldConfig.h"
#include "core/SoundMgr.h"
#include "core/views/SfxManager.h"
#include "engine/base/Log.h"

namespace KeldSea {

KeldPortCannonSkillBase::KeldPortCannonSkillBase(KeldBattleCannon* host, const PortCannonValue& cannonValue)
    : KeldSkillBase(host),
      Host(host),
      dmgData(
          std::make_shared<KeldDmgData>(static_cast<float>(cannonValue.atk), cannonValue.ksrat, 0, 0.3f)) {
  SkillCD = static_cast<float>(cannonValue.fsp);
  SKillRange = cannonValue.range;
  dmgData->SetHostType(KeldBattleNpcType::BattleType_PortCannon);
}

void KeldPortCannonSkillBase::StartSkill(SimpleCallback cb) {
  KeldSkillBase::StartSkill(cb);
  // The base has just set On; this puts the skill back to NotReady at once, so reloading starts
  // with the shot and does not wait for the shell to land.
  SkillEnd();
}

bool KeldPortCannonSkillBase::CanSkillStart() {
  // The target is tested for null before it is read, so the order matters. A target exactly at the
  // range still counts.
  return State == SkillState::Ready && Host->State != BattleNPCState::Occupy && Host->Target &&
         Host->Target->IsAlive && Distance(Host->Target->GetPos(), Host->GetPos()) <= SKillRange;
}

static Vector2 Muzzle(const KeldBattleCannon* host) {
  return host->cannonView->GetFirePos();
}

void KeldPortCannonSkill::StartSkill(SimpleCallback cb) {
  KeldPortCannonSkillBase::StartSkill(cb);
  KeldBattleMain::PlaySound(SoundKey::KXCannonFire);
  // The target is read unchecked, so CanSkillStart must have held just before the call.
  const Vector2 from = Muzzle(Host), to = Host->Target->GetPos();
  KeldBulletManager::CreatePBullet<KeldCannonBullet>("CannonBullet", dmgData, from, to, Host->Faction);
  SfxManager::PlaySFX("CannonFire", from, (to - from).Unit(), true);
}

void KeldPortCarronade::StartSkill(SimpleCallback cb) {
  KeldPortCannonSkillBase::StartSkill(cb);
  auto smoke = [this](const char* key, Vector2 above, float scale) {
    auto* effect = SfxManager::PlaySFX(key, Muzzle(Host) + above, GameConfig::dirUp, true);
    effect->SetScale(scale);
    effect->object()->SetParent(Host->cannonView->object());
  };
  smoke("CarrondFire", {}, 1);
  smoke("CarrondFireSmoke", {0, 0.8f}, 0.6f);
  SFXObject* mark = SfxManager::PlaySFX("CarrondRange", Host->Target->GetPos(), false);
  mark->DelayDo({this,
                 [this, mark] {
                   // The shell aims at the mark, not at the target: with the mark at (4, 1) it
                   // starts at (4, 4) and comes down to (4, 1).
                   const Vector2 place = mark->GetPos();
                   auto* shell = KeldBulletManager::CreatePBullet<KeldCarronadeBullet>(
                       "CarronadeBullet", dmgData, place + Vector2{0, DownDis}, place, Host->Faction);
                   // Creation can yield no shell, and then there is nothing to hang the callback
                   // on.
                   if (shell) shell->DropDownCb = {mark, &SFXObject::Kill};
                 }},
                1);
}

KeldPortFireCannon::KeldPortFireCannon(KeldBattleCannon* host, const PortCannonValue& cannonValue)
    : KeldPortCannonSkillBase(host, cannonValue) {
  // The base constructor has already made dmgData. The division is in whole numbers: an Atk of 57
  // gives 5, and one below 10 gives 0.
  dmgData->SetBuff(std::make_shared<KeldBuffData>(KeldBuffName::Fire, 5.0f, CutToInt(dmgData->Atk) / 10));
}

void KeldPortFireCannon::StartSkill(SimpleCallback cb) {
  KeldPortCannonSkillBase::StartSkill(cb);
  const Vector2 from = Muzzle(Host), to = Host->Target->GetPos();
  KeldBulletManager::CreatePBullet<KeldFireBullet>("FireBullet", dmgData, from, to, Host->Faction);
  SfxManager::PlaySFX("FireCannonFire", from, (to - from).Unit(), true);
}

Shared<KeldSkillBase> KeldPortCannonSkillMgr::GetCannonSkill(KeldBattleCannon* host, int pos,
                                                             const std::string& effect) {
  const KeldBattleShipData& data = *host->myData;
  // Filled by position below, so the values must follow the struct's field order: range, fsp, atk,
  // ksrat.
  PortCannonValue value;
  if (pos == KeldConfig::NearPortCannon)
    value = {data.fpRange2, data.fpSp2, data.fAtk2, data.kper2};
  else if (pos == KeldConfig::FarPortCannon)
    value = {data.fpRange, data.fpSp, data.fAtk, data.kper};
  else
    LogFault("未处理该Pos:" + ToText(pos));
  if (effect == "Cannon") return MakeHeld<KeldPortCannonSkill>(host, value);
  if (effect == "Boom") return MakeHeld<KeldPortCarronade>(host, value);
  if (effect == "FireCannon") return MakeHeld<KeldPortFireCannon>(host, value);
  tLog::LogError("未处理该类型：" + effect);
  return nullptr;
}

}  // namespace KeldSea
