// How the player raises a sailor: level, star, abilities and skills, each with a question that changes
// nothing and an action that pays and raises. Callers ask first. A sailor can also be turned back into what
// was invested.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldSailorData;
class SailorAbilityData;

class KeldSailorProgressMgr {
 public:
  using Sailor = Shared<KeldSailorData>;
  using Ability = Shared<SailorAbilityData>;
  using Mats = Dic<std::string, int>;

  // --- Level
  static Mats GetSailorLvUpNeed(int level);  // to leave that level; amounts are negative
  static bool CheckSialorLvUp(const Sailor& sailor);
  static void SailorLevelUp(const Sailor& sailor);

  // --- Star; `star` is the one to be reached. Needs are a material and its amount; "2015" is word of the
  // sailor.
  static int GetSailorStarUpGoldNeeds(int star);
  static std::vector<std::string> GetSailorStarUpNeeds(int star);
  static Mats GetSailorStarUpNeedsDic(int star);  // all of it, positive
  static bool CheckSailorStarUp(const Sailor& sailor);
  static void SailorStarUp(const Sailor& sailor);

  // --- The abilities of the three slots
  static int GetSailorPerkUpGoldNeeds(const Ability& ability);
  static std::vector<std::string> GetSailorPerkUpNeeds(const Ability& ability);
  static bool CheckSailorPerkUp(const Sailor& sailor, const Ability& ability);
  static void SailorPerkUp(const Sailor& sailor, int slot);

  // --- Sea skill, land skill and troop
  static int GetSailorSkillUpGoldNeeds(const Ability& skill);
  static std::vector<std::string> GetSailorSkillUpNeeds(const Ability& skill);
  static bool CheckSailorSkillUp(const Sailor& sailor, const Ability& skill);
  static void SailorSkillUp(const Sailor& sailor, const Ability& skill);

  // --- Red dots: something can be raised, and paid
  static bool CheckSailorAbiUp(const Sailor& sailor);
  static bool CheckSailorShowRedDot(const Sailor& sailor);
  static bool CheckAllSailorLvlUp();

  // --- Back into materials. A main role stays, at level 1.
  static void ConvertSailor(const Sailor& sailor);
  static void ConvertMainRoler(const Sailor& sailor);
};

}  // namespace KeldSea
