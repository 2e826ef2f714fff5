/*
 * Holds the figures of a trade run and turns them to and from saved form, in two shapes. The full
 * run is a JSON object, with its losses added once it is settled. The summary is made from a full
 * run and saved as one line of ten comma-separated values; its profit is asked from
 * KeldTradeCalculator instead of being copied. Both refer to their caravan by slot index and look
 * it up when asked.
 */
#include "game/trade/TradeLineData.h"

#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/state/SavedId.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeTools.h"

namespace KeldSea {

// RiskType is left alone here; SetRiskType sets it separately.
void TradeLineLoss::SetLoss(int loss, int goodsLoss) {
  tLog::Log(loss, "跑商损失", 3);
  Loss = loss;
  GoodsLossCount = goodsLoss;
}

// --- The run under way

TradeLineData::TradeLineData(int teamIdx, const std::string& buyPort, const std::string& sellPort,
                             int unitBuyPrice, int unitSellPrice, int buyPrice, int sellPrice, float risk,
                             int tax, int profit, const std::string& goods, int count, long long tradeTime)
    : TradeTeamIdx(teamIdx),
      UnitBuyPrice(unitBuyPrice),
      UnitSellPrice(unitSellPrice),
      BuyPort(buyPort),
      SellPort(sellPort),
      BuyPrice(buyPrice),
      SellPrice(sellPrice),
      Tax(tax),
      Goods(goods),
      Count(count),
      Risk(risk),
      Profit(profit),
      TradeTime(tradeTime) {}

void TradeLineData::InitFromJson(const Json& data) {
  // The ids are read against the port and goods tables, unlike those in the summary, which are
  // taken as they stand and checked by TradeTeamData.
  BuyPort = SavedId(data["bport"], KeldConfig::KXPortCfg);
  SellPort = SavedId(data["sport"], KeldConfig::KXPortCfg);
  BuyPrice = data["bprice"].AsInt();
  SellPrice = data["sprice"].AsInt();
  Goods = SavedId(data["goods"], KeldConfig::KXGoodsCfg);
  Count = data["c"].AsInt();
  Risk = data["risk"].AsFloat();
  TradeTeamIdx = data["team"].AsInt();
  Profit = data["profit"].AsInt();
  Tax = data["tax"].AsInt();
  UnitBuyPrice = data["ubprice"].AsInt();
  UnitSellPrice = data["usprice"].AsInt();
  TradeTime = data["time"].AsLong();
  IsSettled = data.Int("settled");
  // The braces fill TradeLineLoss in the order of its fields: risk type, gold, goods. Reordering
  // the struct would mix them up without an error wherever the types still fit.
  LineLoss = {static_cast<TradeLineRiskType>(data.Int("band")), data.Int("loss"), data.Int("lossc")};
}

// Both saved shapes use this, so a risk of 0.1234 is written as 0.12 and is 0.12 after loading.
static std::string RiskText(float risk) {
  return ToText(Round(risk, 2));
}

Json TradeLineData::SaveToJson() {
  Json data = Json::Object({{"bport", BuyPort},
                            {"sport", SellPort},
                            {"bprice", BuyPrice},
                            {"sprice", SellPrice},
                            {"goods", Goods},
                            {"c", Count},
                            {"risk", RiskText(Risk)},
                            {"team", TradeTeamIdx},
                            {"profit", Profit},
                            {"tax", Tax},
                            {"ubprice", UnitBuyPrice},
                            {"usprice", UnitSellPrice},
                            {"time", TradeTime}});
  // An unsettled run has no loss to keep. The four keys are read by Int on loading, which must
  // cope with their absence.
  if (IsSettled) {
    data["settled"] = IsSettled;
    data["band"] = static_cast<int>(LineLoss.RiskType);
    data["loss"] = LineLoss.Loss;
    data["lossc"] = LineLoss.GoodsLossCount;
  }
  return data;
}

// Risk is a fraction: 0.125 times 100 gives 12.5, shown with a percent sign.
std::string TradeLineData::GetRiskStr() const {
  return ToText(Round(Risk * 100, 3)) + "%";
}

// The caravan holds its run by shared pointer, and the run holds only an index back, so the two
// don't keep each other alive. The index must therefore match the slot in TradeFleetData.
Shared<TradeTeamData> TradeLineData::TradeTeam() const {
  return TradeTools::GetTradeTeam(TradeTeamIdx);
}

// --- The summary of a finished one

TradeLineInfoData::TradeLineInfoData(const TradeLineData& line)
    : BuyPort(line.BuyPort),
      SellPort(line.SellPort),
      BuyPrice(line.BuyPrice),
      SellPrice(line.SellPrice),
      Goods(line.Goods),
      Count(line.Count),
      Risk(line.Risk),
      TradeDays(line.TradeTime),
      Profit(KeldTradeCalculator::GetTradeLineRealProfit(line)),
      TradeTeamIdx(line.TradeTeamIdx) {}

void TradeLineInfoData::InitFromJson(const Json& data) {
  // The order here must match SaveToJson below exactly, with the slot index before the profit. No
  // id may contain a comma, since that would shift each later value.
  auto pieces = Split(data.AsString(), ',');
  // A shorter record is padded with empty pieces, so the indexes up to 9 stay in range.
  pieces.resize(10);
  BuyPort = pieces[0];
  SellPort = pieces[1];
  BuyPrice = ParseInt(pieces[2]);
  SellPrice = ParseInt(pieces[3]);
  Goods = pieces[4];
  Count = ParseInt(pieces[5]);
  Risk = ParseFloat(pieces[6]);
  TradeDays = ParseLong(pieces[7]);
  TradeTeamIdx = ParseInt(pieces[8]);
  Profit = ParseInt(pieces[9]);
}

Json TradeLineInfoData::SaveToJson() {
  return Format("{0},{1},{2},{3},{4},{5},{6},{7},{8},{9}", BuyPort, SellPort, BuyPrice, SellPrice, Goods,
                Count, RiskText(Risk), TradeDays, TradeTeamIdx, Profit);
}

Shared<TradeTeamData> TradeLineInfoData::TradeTeam() const {
  return TradeTools::GetTradeTeam(TradeTeamIdx);
}

}  // namespace KeldSea
