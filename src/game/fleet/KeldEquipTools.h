// Rules of equipment: what the shipyard unlocks and what it costs, what fits a slot, selling, the lines that
// describe a piece, and the order of the bag.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class BuildingDataBase;
class KeldEquipData;

class KeldEquipTools {
 public:
  using Equip = Shared<KeldEquipData>;

  static bool CheckEquipUnlock(const std::string& eid, const BuildingDataBase& shipyard);
  static std::vector<Equip> GetEquipDataByType(
      const std::string& etype);  // of the bag, for a slot of this type
  static std::vector<Equip> GetCanBuildEquips();
  static std::vector<std::string> GetNewEquips(int lv);
  static bool CheckEquipBagEmpty();
  static int GetEquipRecycleGold(const std::string& equipId);
  static void DestoryEquip(const Equip& piece);
  static Dic<std::string, int> GetEquipBuildMats(const std::string& equipId);
  static std::vector<std::string> GetEuipInfos(const KeldEquipData& piece);  // "label,number"

  static bool EquipSort(const Equip& e1, const Equip& e2);  // for std::sort: heavier first
  static int GetEquipSortWeight(const KeldEquipData& piece);
};

}  // namespace KeldSea
