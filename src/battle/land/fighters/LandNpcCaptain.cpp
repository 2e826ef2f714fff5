#include "battle/land/fighters/LandNpcCaptain.h"

#include "battle/land/troopskills/LandCapNpcSkillBase.h"
#include "battle/land/views/LandRoleView.h"
#include "config/KeldConfig.h"
#include "game/fleet/KeldSailorData.h"
#include "game/landexplore/KeldLandCalculator.h"

namespace KeldSea {

LandNpcCaptain::LandNpcCaptain(Shared<LandNpcData> data, const std::string& CapId, Vector2 pos, bool faceLeft,
                               const Rect& battleRect)
    : LandLeader(std::move(data), LandRoleType::Avartar, CapId, pos, faceLeft, battleRect), Id(CapId) {
  InitCapSkills_(CapId);
}

void LandNpcCaptain::InitCapSkills_(const std::string& CapId) {
  const std::string skillId = KeldLandCalculator::GetMySailorData(CapId)->LandBattleSkill();
  LearnCapSkill(skillId);
  if (!CapSkill) return;
  const Row& row = KeldConfig::KXLandCapSkillCfg[skillId];
  CapSkill->SkillType = LandSkillType::capSkill;
  CapSkill->Pow = row.Int("power");
  CapSkill->SetSkillState(SkillState::Ready);
  SkillName = row.Str("name");
  SkillId = skillId;
}

bool LandNpcCaptain::CastCapSkill(float Pow) {
  if (!CapSkill || Pow < static_cast<float>(CapSkill->Pow) || !CapSkill->CanSkillStart()) return false;
  CapSkill->StartSkill();
  return true;
}

}  // namespace KeldSea
