// Rules and texts of discoveries: taking one from a port, what its research takes and gives, and the order of
// lists.
#pragma once

#include <string>

namespace KeldSea {

class KeldDiscoveryData;

class KeldDiscoveryTools {
 public:
  static constexpr const char* RankInfo = "{0}级发现物";

  static bool CheckReportDiscovery();
  static void TakePortDiscovery(const std::string& portId);
  static std::string GetDiscoveryRankName(const std::string& rank);
  static std::string GetResearchInfo(bool used);
  static int GetResearchTime(const std::string& rank);  // seconds
  static int GetResearchDot(const std::string& rank);   // points
  static int GetDiscoverySortValue(const KeldDiscoveryData& discovery);
  static bool DiscoverSort(const KeldDiscoveryData& a, const KeldDiscoveryData& b);  // for std::sort
};

}  // namespace KeldSea
