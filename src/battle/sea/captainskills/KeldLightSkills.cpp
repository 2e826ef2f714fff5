/*
 * Holds two captain skills on the same base: a beam that keeps the ship occupied while it burns,
 * and an instant heal for ships of the host's side. The beam stays on until a delay calls
 * SkillEnd, whereas the heal ends the skill at once and then does its work.
 */
#include "battle/sea/captainskills/KeldLightSkills.h"

#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/units/KeldBattleShipViewObj.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "core/tLog.h"
#include "core/views/SfxManager.h"
#include "engine/base/Number.h"

namespace KeldSea {

// --- The beam

KeldCapSkill_Laser::KeldCapSkill_Laser(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldCapSkillBase(sid, host) {
  if (!HasCannons_()) return;
  Range = 5;
  Dmg = NewPacket_(atkRat);
}

bool KeldCapSkill_Laser::CanSkillStart() {
  return KeldCapSkillBase::CanSkillStart() && IsTargetInRange_();
}

void KeldCapSkill_Laser::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  // The base version is called because the ship is not yet occupied and no new beam exists; the
  // skill's own SkillEnd would set the state to Move.
  if (!Host->IsAlive || !KeldTargets::HasLiving(*Host)) return KeldCapSkillBase::SkillEnd();
  TargetDir = Host->myTarget->GetPos() - Host->GetPos();
  Host->ChangeState(BattleNPCState::Occupy);
  Laser = LaserView::CreatBlueLaser(Host->myView->object(), TargetDir, Dmg, Host->Faction);
  Host->myView->DelayDo({this, &KeldCapSkill_Laser::SkillEnd}, Laser->LifeTime);
}

void KeldCapSkill_Laser::SkillEnd() {
  KeldCapSkillBase::SkillEnd();
  Host->ChangeState(BattleNPCState::Move);
  if (Laser) Laser->Kill();
}

// --- The healing light

KeldCapSkill_MiracleLight::KeldCapSkill_MiracleLight(const std::string& sid, float rat, KeldBattleShip* host)
    : KeldCapSkillBase(sid, host), recoverRat(rat) {}

void KeldCapSkill_MiracleLight::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  SkillEnd();
  if (!Host->IsAlive) return;
  // Filled once and kept for later uses; ships that have sunk since are skipped in the loop.
  if (EffectShips.empty())
    EffectShips = KeldSeaBattleTools::SelectBattleShip(KeldSeaBattleTools::SelectFrientNpcs(Host->Faction));
  // Rounds up, so a rate of 0.25 on 30 gives 7.5 and thus 8.
  auto share = [this](int most) { return CeilToInt(recoverRat * static_cast<float>(most)); };
  for (auto* ship : EffectShips) {
    if (!ship->IsAlive) continue;
    SfxManager::PlaySFX("MiracleLight", ship->myView->object(), true);
    tLog::Log(Format("恢复水手 :{0}*{1}", ship->myData->MaxSn, recoverRat));
    tLog::Log(Format("恢复耐久 :{0}*{1}", ship->myData->MaxSta, recoverRat));
    ship->AddSailor(share(ship->myData->MaxSn));
    ship->AddSta(share(ship->myData->MaxSta));
  }
}

}  // namespace KeldSea
