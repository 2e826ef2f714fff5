#include "battle/sea/units/KeldBattleNpcAIBase.h"

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "core/tLog.h"
#include "core/values/Utils.h"

namespace KeldSea {

void KeldBattleNpcAIBase::SelectTarget() {
  Host->myTarget = GetClostTarget();
}

KeldBattleNpcBase* KeldBattleNpcAIBase::GetClostTarget() {
  return KeldSeaBattleTools::SelectClosetNpc(Host->GetPos(), GetEnemyLs());
}

std::vector<Shared<KeldBattleNpcBase>> KeldBattleNpcAIBase::GetEnemyLs() {
  auto& all = KeldSeaBattleTools::SelectEnemyNpcs(Host->Faction);
  return TargetType == KeldBattleNpcType::All ? all
                                              : KeldSeaBattleTools::SelectBattleNpcType(TargetType, all);
}

KeldBattleShipAIBase::KeldBattleShipAIBase(KeldBattleShip* hostShip)
    : KeldBattleNpcAIBase(hostShip), HostShip(hostShip) {
  AIType = KeldAIModType::Player;
}

KeldPirateAI::KeldPirateAI(KeldBattleShip* hostShip) : KeldBattleShipAIBase(hostShip) {
  AIType = KeldAIModType::Enemy;
  hostShip->myTarget = nullptr;
  for (auto& skill : hostShip->CapSkillList) skill->ResetCDTimer();
}

void KeldPirateAI::AIUpdate() {
  SelectTarget();
  AutoCapSkill_();
}

void KeldPirateAI::AutoCapSkill_() {
  for (auto& skill : HostShip->CapSkillList) {
    if (!skill->CanSkillStart()) continue;
    if (!Utils::RandomRealBool(skill->rat) || SkillRelease) {
      tLog::Log("npc船长技能概率非触发，重置", "", 3);
      skill->Reset();
      continue;
    }
    tLog::Log("npc船长技能Ready" + skill->id);
    SkillRelease = true;
    KeldBattleMain::Me->StarEnemyCapSkill(*skill);
  }
}

}  // namespace KeldSea
