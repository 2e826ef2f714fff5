#include "firstmode/battle/skills/BoostSkills.h"
#include "firstmode/battle/skills/ChargeSkills.h"
#include "firstmode/battle/skills/ShotSkills.h"
#include "firstmode/battle/skills/SpiritSkills.h"
#include "firstmode/battle/skills/SummonSkills.h"

template <class Skill>
static Shared<CapSkillBase> MakeCapSkill(const std::string& id, BattleShip& ship) {
  return MakeHeld<Skill>(id, ship);
}

Shared<CapSkillBase> CapSkillMgr::CapSkill(const std::string& skillId, BattleShip& ship) {
  static const Dic<std::string, Shared<CapSkillBase> (*)(const std::string&, BattleShip&)> makers{
      {"3801", MakeCapSkill<CapSkill_ShockCannon>},  {"3802", MakeCapSkill<CapSkill_SheepBomb>},
      {"3803", MakeCapSkill<CapSkill_Rush>},         {"3805", MakeCapSkill<CapSkill_FireShot>},
      {"3806", MakeCapSkill<CapSkill_FastShot>},     {"3807", MakeCapSkill<CapSkill_GuardLight>},
      {"3808", MakeCapSkill<CapSkill_BallLighting>}, {"3809", MakeCapSkill<CapSkill_PointShots>},
      {"3810", MakeCapSkill<CapSkill_ManHowl>},      {"3812", MakeCapSkill<CapSkill_FearlessRush>},
      {"3813", MakeCapSkill<CapSkill_GodGuard>},     {"3814", MakeCapSkill<CapSkill_MiracleLight>},
      {"3815", MakeCapSkill<CapSkill_Sundering>},    {"3816", MakeCapSkill<CapSkill_FireSea>},
      {"3817", MakeCapSkill<CapSkill_Berserker>},    {"3818", MakeCapSkill<CapSkill_IceHell>},
      {"3819", MakeCapSkill<CapSkill_Kraken>},       {"3820", MakeCapSkill<CapSkill_SummonGhost>},
  };
  if (auto make = makers.Get(skillId)) return make(skillId, ship);
  tLog::LogError("此技能ID错误:" + skillId);
  return nullptr;
}
