// The first mode's arithmetic outside of battles. "The fleet" is the player's.
#pragma once

#include <string>

#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"

class CabinData;
class FleetData;
class GoodsData;
class ShipData;
class ShipViewObj;

class FleetCalculator {
 public:
  static int CalculateFoodDayLoss();
  static int CalculateWaterDayLoss() { return CalculateFoodDayLoss(); }
  static int CalculateMaxShippingDay();
  static int CalculateMaxShippingDay(int water, int food);  // 0 without a crew
  static float CalculateLossRate(const ShipData& ship);
  static Vector2 CalculateFleetSpeed(const ShipViewObj& view);  // with the wind; units a step

  static int GetMaxSta();
  static int GetCurSta();
  static int GetCabinNecessarySailorC(const CabinData& cabin);
  static int GetShipNecessarySailorC(const ShipData& ship);
  static int GetNecessarySailorCount();
  static int GetCabinMaxSailorC(const CabinData& cabin);
  static int GetShipMaxSailorC(const ShipData& ship);
  static int GetMaxSailorCount();

  static int GetShipFirePow(const ShipData& ship);
  static float GetShipTotalPow(const ShipData& ship);
  static int GetFleetTotalPow(const FleetData& fleet);
  static int NationMakeFriendCost(const std::string& nation);
};

class SailorCalculator {
 public:
  static float CalculateSailorLead(const std::string& cid, int lv, int star) {
    return Attribute_(cid, "lp", lv, star);
  }
  static float CalculateSailorCannon(const std::string& cid, int lv, int star) {
    return Attribute_(cid, "fp", lv, star);
  }
  static float CalculateSailorKnow(const std::string& cid, int lv, int star) {
    return Attribute_(cid, "kl", lv, star);
  }
  static float CalculateSailorSail(const std::string& cid, int lv, int star) {
    return Attribute_(cid, "sa", lv, star);
  }

 private:
  static float Attribute_(const std::string& cid, const std::string& column, int lv, int star);
};

class ShipCalculator {
 public:
  // What a manned cabin gives of its table's ratio.
  static float SailorCabinDefRat(float rat, int lead, float bonus) {
    return Manned_(rat, lead, bonus, 0.4f, 0.6f);
  }
  static float EngineSpRat(float rat, int sail, float bonus) { return Manned_(rat, sail, bonus, 0.4f, 0.6f); }
  static float EngineSteRat(float rat, int sail, float bonus) {
    return Manned_(rat, sail, bonus, 0.4f, 0.6f);
  }
  static float KitchenFoodRat(float rat, int know, float bonus) {
    return Manned_(rat, know, bonus, 0.5f, 0.5f);
  }
  static float CannonCabinAtkRat(float rat, int cannon, float bonus) {
    return Manned_(rat, cannon, bonus, 0.4f, 0.6f);
  }

  static float CannonAtk(int atk, const CabinData& cabin, const ShipData& ship);
  static int BaseSta(const std::string& shipId, int level);

 private:
  static float Manned_(float rat, int attribute, float bonus, float bySkill, float anyway);
};

// Trade in the port whose town is open.
class TradeCaculator {
 public:
  // --- A deal moves the parcel, the gold, the port's stock and its prices.
  static bool Buy(const Shared<GoodsData>& parcel, bool isBlack = false);  // at the total that it names
  static bool Sell(const Shared<GoodsData>& parcel);

  // --- Prices of one unit
  static int CalculateBuyPrice(const std::string& goodsId);
  static int CalculateBlackBuyPrice(const std::string& goodsId) { return CalculateBuyPrice(goodsId); }
  static int CalculateSellPrice(const std::string& goodsId);
  static int GetTotalBuyPrice(const GoodsData& goods);
  static int GetTotalBlackBuyPrice(const GoodsData& goods);
};
