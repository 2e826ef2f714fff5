#include "battle/land/captainskills/LandNpcSkillMgr.h"

#include "battle/land/captainskills/LandFieldSkills.h"
#include "battle/land/captainskills/LandStrikeSkills.h"
#include "battle/land/captainskills/LandSupportSkills.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"

namespace KeldSea {

namespace {
template <class Skill>
Shared<LandCapNpcSkillBase> NewSkill(LandNpcBase* host, float cd, float value) {
  return MakeHeld<Skill>(host, cd, value);
}

constexpr int GradesOfSkill = 4;
constexpr decltype(&NewSkill<LandCapSkill_Meteor>) SkillsInOrder[] = {
    NewSkill<LandCapSkill_AngelShield>,      // ls1
    NewSkill<LandCapSkill_MassInvincible>,   // ls5
    NewSkill<LandCapSkill_AddHP_Pro>,        // ls9
    NewSkill<LandCapSkill_AddArmor>,         // ls13
    NewSkill<LandCapSkill_AddDmg>,           // ls17
    NewSkill<LandCapSkill_DownAtk>,          // ls21
    NewSkill<LandCapSkill_SpikeAtk>,         // ls25
    NewSkill<LandCapSkill_Meteor>,           // ls29
    NewSkill<LandCapSkill_SharkAttack>,      // ls33
    NewSkill<LandCapSkill_ThunderBall>,      // ls37
    NewSkill<LandCapSkill_SpikeWeed>,        // ls41
    NewSkill<LandCapSkill_JumpAttack>,       // ls45
    NewSkill<LandCapSkill_Bombardment>,      // ls49
    NewSkill<LandCapSkill_SimapleSpikeAtk>,  // ls53
    NewSkill<LandCapSkill_WindBreath>,       // ls57
    NewSkill<LandCapSkill_IceShield>,        // ls61
    NewSkill<LandCapSkill_WindHowled>,       // ls65
    NewSkill<LandCapSkill_ThrowBomb>,        // ls69
    NewSkill<LandCapSkill_LightningBlast>,   // ls73
    NewSkill<LandCapSkill_AngelSpear>,       // ls77
    NewSkill<LandCapSkill_DownArmor>,        // ls81
    NewSkill<LandCapSkill_MortalAtk>,        // ls85
};
}  // namespace

Shared<LandCapNpcSkillBase> LandNpcSkillMgr::GenarateSkill(const std::string& skillId, float skillCd,
                                                           LandNpcBase* host) {
  const Row* row = KeldConfig::KXLandCapSkillCfg.Find(skillId);
  int number = 0;
  if (!row || !skillId.starts_with("ls") || !TryInt(skillId.substr(2), number) || number < 1 ||
      number > GradesOfSkill * std::ssize(SkillsInOrder)) {
    tLog::LogError("没有处理这个技能id：" + skillId);
    return nullptr;
  }
  return SkillsInOrder[(number - 1) / GradesOfSkill](host, skillCd, row->Float("value"));
}

}  // namespace KeldSea
