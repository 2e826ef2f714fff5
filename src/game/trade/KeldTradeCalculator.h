// Prices, profit, time and risk of trade: what a port's goods cost and what they bring elsewhere, how long a
// caravan is on its way, and what it can carry. A caravan may be missing where only a price is asked.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Dic.h"

namespace KeldSea {

class KeldPortData;
class TradeLineData;
class TradeTeamData;

class KeldTradeCalculator {
 public:
  static constexpr int MinTradeDispatchTime = 180;
  static constexpr const char *EnemyPortRisk = "EnemyPort", *NeutralPortRisk = "NeutralPort",
                              *PirateFleetRisk = "PirateFleet", *PiratePortRisk = "PiratePort";
  static const Dic<std::string, float> MapRiskDic;

  // --- Prices
  static int CalculatorGoodPrice(const KeldPortData& port, const std::string& good);
  static int GetSpeciatyBuyUnitPricel(const KeldPortData& port);
  static float GetTradeTaxRat(const KeldPortData& SPort, const TradeTeamData* tradeTeam);
  static int GetBuyUnitPrice(const KeldPortData& port, const TradeTeamData* tradeTeam);
  static int GetTradeTax(const KeldPortData& port, const TradeTeamData* tradeTeam);
  static int GetSellUnitPrice(const KeldPortData& sport, const KeldPortData& eport,
                              const TradeTeamData* tradeTeam);
  static int CalculatorGrossUnitProfit(const KeldPortData& SPort, const KeldPortData& EPort,
                                       const TradeTeamData* tradeTeam);
  static int CalculatorTradeUnitProfit(const KeldPortData& SPort, const KeldPortData& EPort,
                                       const TradeTeamData* tradeTeam);
  static int GetShowSellUnitPrice(const KeldPortData& sport, const KeldPortData& eport,
                                  const TradeTeamData* tradeTeam);
  static float GetTradeDiffRat(const KeldPortData& SPort, const KeldPortData& EPort,
                               const TradeTeamData* tradeTeam);

  // --- Distance and time, in seconds
  static float GetPortTradeDis(const std::string& sport, const std::string& eport);
  static float CalculatorTradeDisDay(const std::string& SPort, const std::string& EPort);
  static long long CalculatorSailTime(const std::string& SPort, const std::string& EPort,
                                      const TradeTeamData* tradeTeam);
  static long long CalculatorTradeTimes(const std::string& SPort, const std::string& EPort,
                                        const TradeTeamData& tradeTeam, bool isTrade);

  // --- Risk, 0 to 0.7
  static Dic<std::string, float> GetMapRiskDic(const std::string& mapId);
  static float GetMapTradeRisk(const std::string& mapId);
  static float GetMapsTradeRisk(const std::vector<std::string>& Maps);
  static float CalculatorTradeRisk(const std::string& SPort, const std::string& EPort,
                                   const TradeTeamData* tradeTeam);

  // --- Amounts
  static int CalculatorTeamCapacity(const TradeTeamData& teamData);
  static int CalculatorPortGoodsCount(const KeldPortData& sport);
  static int CalculatorTradeCount(const KeldPortData& sport, const TradeTeamData& teamData);
  static int CalculatorMaxBuyCount(const KeldPortData& sport, int gold, const TradeTeamData* teamData);
  static int PortGoodsMaxSupport_Cfg(const std::string& goodsType);
  static int PortGoodsMaxSupport(const KeldPortData& portData);
  static int PortGoodsMaxSupport_Next(const KeldPortData& portData);

  // --- A trade line
  static int GetTradeLinePreEarn(const TradeLineData& lineData);
  static int GetTradeLineEarn(const TradeLineData& lineData);
  static int GetTradeLineRealProfit(const TradeLineData& lineData);
  static float GetTradeLineRealProfitRat(const TradeLineData& lineData);
  static int GetTradeSellCount(const TradeLineData& lineData);

  static int GetTraderPower(const TradeTeamData&) { return 100; }
  static int GetTraderShipPower(const TradeTeamData&) { return 100; }
};

}  // namespace KeldSea
