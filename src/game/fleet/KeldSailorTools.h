// What has been invested in a sailor, and how much of it comes back when the sailor is converted, when a main
// role is reset, and when the account starts anew. All results are materials by id.
#pragma once

#include <string>

#include "engine/base/Dic.h"

namespace KeldSea {

class KeldSailorData;

class KeldSailorTools {
 public:
  using Mats = Dic<std::string, int>;
  static constexpr int ConvertSailorLvCost = 20000;

  static Mats GetSailorConvertCost(const KeldSailorData& sailor);
  static Mats GetSailorLvUpCul(int lv, int star);
  static Mats GetSailorAbiCul(int lv);
  static Mats GetSailorSkillCul(const std::string& sid, int lv);
  static bool IsRestMat(const std::string& matId);
  static Mats GetSailorCulMats(const KeldSailorData& sailor);    // a conversion
  static Mats GetMainRoleCulMats(const KeldSailorData& sailor);  // a main role's reset
  static Mats GetSailorRestMats(const KeldSailorData& sailor);   // a new start: fragments and essences only
};

}  // namespace KeldSea
