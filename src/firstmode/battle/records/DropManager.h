// What a beaten enemy leaves behind, and what the nations think of it. Both are materials with their counts,
// to be handed to GameUtils::GetMaterials.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Dic.h"

class PortData;

class DropManager {
 public:
  using Mats = Dic<std::string, int>;

  // The enemy's own list and the sea's extras, the likeliest first. Beyond three materials for the bag only
  // certain ones are added.
  static Mats GetFleetDrop(const std::string& fleetId, const std::string& type);

  static Mats GetFriendDrop(const std::string& fleetId, const std::string& type);  // merchants, war fleets
  static Mats GetAttackPortFriend(const PortData& port);
  static Mats GetInvestPortFriend(const PortData& port);

 private:
  using Entry = std::vector<std::string>;  // material, count, chance in ten thousand
  static std::vector<Entry> Entries_(const std::string& fleetId, const std::string& type);
  static bool MulDropsSort(const Entry& mat0, const Entry& mat1);
  static void SetFriend_(Mats& mats, const std::string& nation, int change);
};
