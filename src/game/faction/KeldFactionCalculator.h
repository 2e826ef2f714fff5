// Three small formulas of the computer nations.
#pragma once

#include <string>

namespace KeldSea {

enum class FactionFriend;

class KeldFactionCalculator {
 public:
  static int CheckRelationNum(int num);
  static FactionFriend GetFriendByNum(int relation);
  static float GetMapForceValue(const std::string& mapId,
                                const std::string& faction);  // its share of the ports
};

}  // namespace KeldSea
