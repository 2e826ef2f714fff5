// Counts deeds, and answers whether they are enough for a task or for the next rank.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldChildAchData;

class KeldAchieveTools {
 public:
  using Child = Shared<KeldChildAchData>;
  // Deeds at sea events, which count by the hardest one that was recorded.
  static const Dic<std::string, std::string> EventOfKind;

  static void AchieveCount(const std::string& kind, int value);
  static int GetAchieveCount(const std::string& kind, const std::string& pid);
  static int GetCopyLvConunt(const std::string& kind, int lv);
  static bool CheckAchieveComplete();
  static bool CheckAchieveDone();
  static bool CheckAchieveUpgrade();
  static void SetAchieveDone();
  static void GetChildAchReward(KeldChildAchData& child);
  static void GetAchieveReward();
  static std::vector<Child> GetSortedAchieveData();
};

}  // namespace KeldSea
