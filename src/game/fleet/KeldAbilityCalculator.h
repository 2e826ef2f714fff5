// What a sailor's normal abilities are worth: for the ship the sailor commands, the exploring fleet, trade,
// war fleets and land battles. A bonus is the sum of the abilities whose effect names it. Skills never count
// here. By id, the sailor must be the player's own; some bonuses then need the type of the ship and are 0 on
// others.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"

namespace KeldSea {

class KeldSailorData;
class SailorAbilityData;

class KeldAbilityCalculator {
 public:
  using Abilities = std::vector<Shared<SailorAbilityData>>;

  // Effects, as the ability table names them.
  static constexpr const char *ES = "es", *EFR = "efr", *EC = "ec", *EG = "eg", *ESR = "esr", *BA = "ba",
                              *BWR = "bwr", *BTR = "btr", *BRR = "brr", *FA = "fa", *MM = "mm", *STA = "sta",
                              *SC = "sc", *ME = "me", *MS = "ms", *LSA = "lsa", *LSH = "lsh", *LTA = "lta",
                              *LTH = "lth", *LE = "le", *TC = "tc", *TBP = "tbp", *TSP = "tsp", *TL = "tl",
                              *TTR = "ttr";

  static float GetAbilityValue(const std::string& id, int alv, int lv);
  static std::string GetAbilityValueStr(float value, const std::string& abiId);
  static Abilities GetTradeCapAbils(const std::string& sailorId);
  static Abilities GetTradeCapAbils(const KeldSailorData& sailor);

  // --- Exploring ships and their fleet
  static float GetSailSpeedRat(const KeldSailorData& sailor);
  static float GetSailSpeedRat(const std::string& id, const std::string& shipType);
  static float GetFoodSaveRat(const KeldSailorData& sailor);
  static float GetFoodSaveRat(const std::string& id, const std::string& shipType);
  static float GetCargoRat(const KeldSailorData& sailor);
  static float GetCargoRat(const std::string& id, const std::string& shipType);
  static float GetFloatingAddRat(const KeldSailorData& sailor);
  static float GetFloatingAddRat(const std::string& id);
  // Days until morale rises by one. The first such ability alone counts.
  static int GetMoralAddDay(const KeldSailorData& sailor);
  static int GetMoralAddDay(const std::string& id);

  // --- War ships and fleets
  static float GetBuildAtkRat(const KeldSailorData& sailor);
  static float GetBuildAtkRat(const std::string& id, const std::string& shipType);
  static float GetBuildDmgReduce(const KeldSailorData& sailor);
  static float GetBuildDmgReduce(const std::string& id, const std::string& shipType);
  static int GetBattleTimeReduce(const KeldSailorData& sailor);
  static int GetBattleTimeReduce(const std::string& id);
  static int GetBattleHostTimeReduce(const KeldSailorData& sailor);
  static int GetBattleHostTimeReduce(const std::string& id);

  // --- Exploring and war ships
  static float GetFAtkRat(const KeldSailorData& sailor);
  static float GetFAtkRat(const std::string& id, const std::string& shipType);
  static float GetAmmorRat(const KeldSailorData& sailor);
  static float GetAmmorRat(const std::string& id, const std::string& shipType);
  static float GetStaRat(const KeldSailorData& sailor);
  static float GetStaRat(const std::string& id, const std::string& shipType);
  static float GetSailAmountRat(const KeldSailorData& sailor);
  static float GetSailAmountRat(const std::string& id, const std::string& shipType);
  static int GetSeaBattleEnergy(const KeldSailorData& sailor);
  static int GetSeaBattleEnergy(const std::string& id, const std::string& shipType);
  static float GetCannonRangeAdd(const KeldSailorData& sailor);
  static float GetCannonRangeAdd(const std::string& id, const std::string& shipType);

  // --- Land battles: the sailor, then the troops
  static float GetLandFighterRat(const KeldSailorData& sailor);
  static float GetLandFighterRat(const std::string& id);
  static float GetLandStrongRat(const KeldSailorData& sailor);
  static float GetLandStrongRat(const std::string& id);
  static float GetLandAtkRat(const KeldSailorData& sailor);
  static float GetLandAtkRat(const std::string& id);
  static float GetLandLifeRat(const KeldSailorData& sailor);
  static float GetLandLifeRat(const std::string& id);
  static int GetLandBattleEnergy(const KeldSailorData& sailor);
  static int GetLandBattleEnergy(const std::string& id);

  // --- Trade
  static float GetTradeCapacityAddRat(const KeldSailorData& sailor);
  static float GetTradeCapacityAddRat(const std::string& id);
  static float GetTradeGoodCheapRat(const KeldSailorData& sailor);
  static float GetTradeGoodCheapRat(const std::string& id);
  static float GetTradeGoodSellRat(const KeldSailorData& sailor);
  static float GetTradeGoodSellRat(const std::string& id);
  static float GetTradeLuckyRat(const KeldSailorData& sailor);
  static float GetTradeLuckyRat(const std::string& id);
  static float GetTradeTimeRat(const KeldSailorData& sailor);
  static float GetTradeTimeRat(const std::string& id);
};

}  // namespace KeldSea
