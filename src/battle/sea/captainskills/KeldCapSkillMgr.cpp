// The skills by their ids: each class owns four that follow one another, one a level.
#include <array>

#include "battle/sea/captainskills/KeldAuraSkills.h"
#include "battle/sea/captainskills/KeldCasterSkills.h"
#include "battle/sea/captainskills/KeldFireSkills.h"
#include "battle/sea/captainskills/KeldLightSkills.h"
#include "battle/sea/captainskills/KeldRushSkills.h"
#include "battle/sea/captainskills/KeldShotSkills.h"
#include "battle/sea/captainskills/KeldSummonSkills.h"
#include "core/tLog.h"
#include "engine/base/Number.h"

namespace KeldSea {

using Skill = Shared<KeldCapSkillBase>;
// One row serves the ids from firstId to firstId + 3, and the last step of the id picks the value.
// What the value means is up to the class: seconds for the two guard skills, a bonus or a multiple
// of the attack for others.
struct SkillKind {
  int firstId;
  // All four must be given. A row with fewer still compiles, and the missing levels would be 0.
  std::array<float, 4> values;  // by level
  Skill (*make)(const std::string& id, float value, KeldBattleShip* ship);
};

// Gives every class a maker of the same signature, so that plain function pointers fit into the
// table. A class needs a constructor that takes the id, one float and the ship.
template <class T>
static Skill Make(const std::string& id, float value, KeldBattleShip* ship) {
  return MakeHeld<T>(id, value, ship);
}

// Searched from the top, and the first row that fits wins, so the ranges must not overlap; their
// order is free. Ids between two ranges, such as 3897 to 3900, belong to no skill and end in the
// error line.
static const std::vector<SkillKind> kinds{
    {3801, {2, 2.2f, 2.4f, 2.6f}, Make<KeldCapSkill_ShockCannon>},
    {3805, {2, 2.2f, 2.4f, 2.6f}, Make<KeldCapSkill_SheepBomb>},
    {3809, {1.2f, 1.4f, 1.6f, 1.8f}, Make<KeldCapSkill_Laser>},
    {3813, {0.6f, 0.7f, 0.8f, 0.9f}, Make<KeldCapSkill_FireShot>},
    {3817, {0.5f, 0.6f, 0.7f, 0.8f}, Make<KeldCapSkill_FastShot>},
    {3821, {10, 13, 16, 20}, Make<KeldCapSkill_GuardLight>},
    {3825, {2.2f, 2.4f, 2.6f, 2.8f}, Make<KeldCapSkill_BallLighting>},
    {3829, {0.7f, 0.8f, 0.9f, 1}, Make<KeldCapSkill_PointShots>},
    {3833, {3.2f, 3.6f, 4, 4.4f}, Make<KeldCapSkill_ManHowl>},
    {3837, {0.7f, 0.8f, 0.9f, 1}, Make<KeldCapSkill_ThunderCloud>},
    {3841, {6, 8, 10, 12}, Make<KeldCapSkill_GodGuard>},
    {3845, {0.2f, 0.3f, 0.4f, 0.5f}, Make<KeldCapSkill_MiracleLight>},
    {3849, {5.4f, 6, 6.6f, 7.2f}, Make<KeldCapSkill_Sundering>},
    {3853, {3.6f, 4.2f, 4.8f, 5.4f}, Make<KeldCapSkill_FireSea>},
    {3857, {4.4f, 4.8f, 5.2f, 5.6f}, Make<KeldCapSkill_ChainLight>},
    {3861, {3.6f, 4.2f, 4.8f, 5.4f}, Make<KeldCapSkill_IceHell>},
    {3865, {3.6f, 4, 4.4f, 4.8f}, Make<KeldCapSkill_Kraken>},
    {3869, {0.5f, 0.6f, 0.7f, 0.8f}, Make<KeldCapSkill_SummonGhost>},
    {3873, {2.2f, 2.4f, 2.6f, 2.8f}, Make<KeldCapSkill_IceCloud>},
    {3877, {3.5f, 4, 4.5f, 5}, Make<KeldCapSkill_BigCannon>},
    {3881, {5.4f, 6.4f, 7.4f, 8.4f}, Make<KeldCapSkill_SuperCannon>},
    {3885, {2.5f, 3, 3.5f, 4}, Make<KeldCapSkill_EggCannon>},
    {3889, {4.2f, 4.6f, 5, 5.6f}, Make<KeldCapSkill_ExploreCannon>},
    {3893, {5.2f, 6.4f, 7.6f, 8.6f}, Make<KeldCapSkill_RandomCannon>},
    {3901, {3.6f, 4, 4.4f, 4.8f}, Make<KeldCapSkill_Berserker>},
    {3905, {4.2f, 4.8f, 5.4f, 6}, Make<KeldCapSkill_FearlessRush>},
};

// "3823" lies between 3821 and 3824, so its index is 2 and it becomes a KeldCapSkill_GuardLight of
// 16 seconds.
Skill KeldCapSkillMgr::CapSkill(const std::string& skillId, KeldBattleShip* ship) {
  int id = 0;
  // The length is asked first, so that a number written otherwise, such as "03801", is not taken
  // for 3801.
  if (skillId.size() == 4 && TryInt(skillId, id))
    for (auto& kind : kinds)
      if (id >= kind.firstId && id < kind.firstId + 4)
        return kind.make(skillId, kind.values[id - kind.firstId], ship);
  tLog::LogError("此技能ID错误:" + skillId);
  return nullptr;
}

}  // namespace KeldSea
