// One trade run of a caravan: what it bought where, where it will sell, and what came of it. The short
// summary of the last run stays with the caravan, so that the player can send it again.
#pragma once

#include <memory>
#include <string>

#include "core/values/DataSaveBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class TradeTeamData;

enum class TradeLineRiskType { None = 0, LowRisk = 1, MidRisk = 2, MidHighRisk = 3, HighRisk = 4 };

struct TradeLineLoss {  // found when the run is settled, and saved only from then on
  TradeLineRiskType RiskType = TradeLineRiskType::None;
  int Loss = 0;  // gold
  int GoodsLossCount = 0;

  void SetLoss(int loss, int goodsLoss);
  void SetRiskType(TradeLineRiskType type) { RiskType = type; }
};

class TradeLineData : public DataSaveBase {
 public:
  TradeLineData(int teamIdx, const std::string& buyPort, const std::string& sellPort, int unitBuyPrice,
                int unitSellPrice, int buyPrice, int sellPrice, float risk, int tax, int profit,
                const std::string& goods, int count, long long tradeTime);
  explicit TradeLineData(const Json& data) { TradeLineData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  int TradeTeamIdx = 0;  // the caravan's slot
  int UnitBuyPrice = 0, UnitSellPrice = 0;
  std::string BuyPort, SellPort;
  int BuyPrice = 0, SellPrice = 0;  // of all units
  int Tax = 0;                      // on one unit
  std::string Goods;
  int Count = 0;
  float Risk = 0;
  int Profit = 0;
  long long TradeTime = 0;  // seconds
  TradeLineLoss LineLoss;
  int IsSettled = 0;  // paid out, while the caravan still waits for the player's answer

  int GetProfit() const { return Profit; }
  float GetProfitRat() const { return static_cast<float>(Profit) / static_cast<float>(BuyPrice); }
  Shared<TradeTeamData> TradeTeam() const;
  std::string GetRiskStr() const;  // "12.5%"
  void SetTeam(int idx) { TradeTeamIdx = idx; }
  void BuildData() {}
};

class TradeLineInfoData : public DataSaveBase {
 public:
  explicit TradeLineInfoData(const TradeLineData& line);
  explicit TradeLineInfoData(const Json& data) { TradeLineInfoData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string BuyPort, SellPort;
  int BuyPrice = 0, SellPrice = 0;
  std::string Goods;
  int Count = 0;
  float Risk = 0;
  long long TradeDays = 0;  // the whole run in seconds, not days
  int Profit = 0;           // after losses
  int TradeTeamIdx = 0;

  int GetProfit() const { return Profit; }
  Shared<TradeTeamData> TradeTeam() const;
};

}  // namespace KeldSea
