#include "game/trade/KeldTradeCalculator.h"

#include <algorithm>
#include <cmath>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldAbilityCalculator.h"
#include "game/port/KeldTechCalculator.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"

namespace KeldSea {

const Dic<std::string, float> KeldTradeCalculator::MapRiskDic = {
    {EnemyPortRisk, 0.5f}, {NeutralPortRisk, 0.1f}, {PirateFleetRisk, 0.1f}};

// What the caravan's captain adds, 0 without a caravan or a captain.
static float Captain(const TradeTeamData* team, float (*bonus)(const std::string&)) {
  return team && !team->CapId.empty() ? bonus(team->CapId) : 0;
}

static KeldMapData& Sea(const std::string& mapId) {
  auto sea = KeldWorldData::me->GetSeaById(mapId);
  if (!sea) throw ParseError("no sea \"" + mapId + '"');
  return *sea;
}

// --- Prices

int KeldTradeCalculator::CalculatorGoodPrice(const KeldPortData& port, const std::string& good) {
  auto& row = KeldConfig::KXGoodsCfg[good];
  float sea = Sea(port.PortMap).GoodPrices.Get(row.Str("goodtype")), base = row.Float("goodprice");
  float speciality = good == port.Speciality ? KeldConfig::SpecialePriceRat : 1;
  float price = sea * (port.GoodsPriceOffset * (base * speciality));
  tLog::Log(Format("{0} = {1} * {2} * {3} * {4}", price, base, speciality, port.GoodsPriceOffset, sea),
            "商品价格", 3);
  return RoundToInt(price);
}

int KeldTradeCalculator::GetSpeciatyBuyUnitPricel(const KeldPortData& port) {
  return CalculatorGoodPrice(port, port.Speciality);
}

float KeldTradeCalculator::GetTradeTaxRat(const KeldPortData& port, const TradeTeamData*) {
  return port.CheckBuildComplete() && KeldGameUtils::IsMyForcePort(port) ? 0 : KeldConfig::TradeTaxRat;
}

int KeldTradeCalculator::GetBuyUnitPrice(const KeldPortData& port, const TradeTeamData* team) {
  float rat =
      1 - Captain(team, KeldAbilityCalculator::GetTradeGoodCheapRat) - KeldTechCalculator::GetTechEffect_Gb();
  auto price = static_cast<float>(GetSpeciatyBuyUnitPricel(port));
  float taxed = 1 + GetTradeTaxRat(port, team);
  float unit = rat * price * taxed;
  tLog::Log(Format("买入单价: {0} = {1} * {2} * {3}", unit, rat, price, taxed), "", 3);
  return RoundToInt(unit);
}

// Unlike the price, without the discount of technologies.
int KeldTradeCalculator::GetTradeTax(const KeldPortData& port, const TradeTeamData* team) {
  float rat = 1 - Captain(team, KeldAbilityCalculator::GetTradeGoodCheapRat);
  return RoundToInt(rat * static_cast<float>(GetSpeciatyBuyUnitPricel(port)) * GetTradeTaxRat(port, team));
}

int KeldTradeCalculator::GetSellUnitPrice(const KeldPortData& sport, const KeldPortData& eport,
                                          const TradeTeamData* team) {
  int price = CalculatorGoodPrice(eport, sport.Speciality);
  float bonus = Captain(team, KeldAbilityCalculator::GetTradeGoodSellRat);
  int unit = RoundToInt((1 + bonus) * static_cast<float>(price));
  tLog::Log(Format("{0} = (1 + {1})*{2}", unit, bonus, price), "卖出单价", 3);
  return unit;
}

int KeldTradeCalculator::CalculatorGrossUnitProfit(const KeldPortData& sport, const KeldPortData& eport,
                                                   const TradeTeamData* team) {
  int sell = GetSellUnitPrice(sport, eport, team), buy = GetBuyUnitPrice(sport, team);
  tLog::Log(Format("{0} = ({1} - {2})", sell - buy, sell, buy), "跑商利润", 3);
  return sell - buy;
}

int KeldTradeCalculator::CalculatorTradeUnitProfit(const KeldPortData& sport, const KeldPortData& eport,
                                                   const TradeTeamData* team) {
  return CalculatorGrossUnitProfit(sport, eport, team);
}

int KeldTradeCalculator::GetShowSellUnitPrice(const KeldPortData& sport, const KeldPortData& eport,
                                              const TradeTeamData* team) {
  return GetBuyUnitPrice(sport, team) + CalculatorGrossUnitProfit(sport, eport, team);
}

float KeldTradeCalculator::GetTradeDiffRat(const KeldPortData& sport, const KeldPortData& eport,
                                           const TradeTeamData* team) {
  return static_cast<float>(CalculatorTradeUnitProfit(sport, eport, team)) /
         static_cast<float>(GetSpeciatyBuyUnitPricel(sport));
}

// --- Distance and time

float KeldTradeCalculator::GetPortTradeDis(const std::string& sport, const std::string& eport) {
  GridPos offset = KeldGameUtils::GetPortCoordDis(sport, eport);
  return std::sqrt(static_cast<float>(offset.x * offset.x + offset.y * offset.y));
}

float KeldTradeCalculator::CalculatorTradeDisDay(const std::string& sport, const std::string& eport) {
  return 2 * GetPortTradeDis(sport, eport) + 1;
}

long long KeldTradeCalculator::CalculatorSailTime(const std::string& sport, const std::string& eport,
                                                  const TradeTeamData*) {
  return RoundToInt(CalculatorTradeDisDay(sport, eport) * KeldConfig::TradeTimeUnit);
}

long long KeldTradeCalculator::CalculatorTradeTimes(const std::string& sport, const std::string& eport,
                                                    const TradeTeamData& team, bool isTrade) {
  long long time = CalculatorSailTime(sport, eport, &team);
  // The caravan first sails from its home to where it buys.
  if (isTrade && sport != team.HomePort) time += CalculatorSailTime(team.HomePort, sport, &team);
  time -= CutToInt(Captain(&team, KeldAbilityCalculator::GetTradeTimeRat));  // no ratio: seconds
  return std::max<long long>(time, MinTradeDispatchTime);
}

// --- Risk

Dic<std::string, float> KeldTradeCalculator::GetMapRiskDic(const std::string& mapId) {
  auto& sea = Sea(mapId);
  Dic<std::string, float> risks;
  auto add = [&](const char* key) { risks.Set(key, MapRiskDic.Get(key)); };
  auto& pirates = sea.PirateFleets;
  if (std::any_of(pirates.begin(), pirates.end(), [](auto& fleet) { return !fleet->CheckDead(); }))
    add(PirateFleetRisk);

  int enemies = 0, neutrals = 0;
  for (auto& port : sea.AreaPorts) {
    if (port->Nation == KeldConfig::NationNon)
      ++neutrals;
    else if (!KeldGameUtils::IsMyForcePort(*port) && KeldFactionTools::CheckPlayerEnemyPort(*port))
      ++enemies;
  }
  if (enemies > 0) add(EnemyPortRisk);
  if (neutrals > 0) add(NeutralPortRisk);
  return risks;
}

float KeldTradeCalculator::GetMapTradeRisk(const std::string& mapId) {
  float sum = 0;
  for (auto& [key, risk] : GetMapRiskDic(mapId)) sum += risk;
  return sum;
}

float KeldTradeCalculator::GetMapsTradeRisk(const std::vector<std::string>& maps) {
  float highest = 0;
  for (auto& map : maps) highest = std::max(highest, GetMapTradeRisk(map));
  return highest;
}

float KeldTradeCalculator::CalculatorTradeRisk(const std::string& sport, const std::string& eport,
                                               const TradeTeamData*) {
  return GetMapsTradeRisk(KeldGameUtils::GetPortCrossMap(sport, eport));
}

// --- Amounts

int KeldTradeCalculator::CalculatorTeamCapacity(const TradeTeamData& team) {
  float rat = 1 + Captain(&team, KeldAbilityCalculator::GetTradeCapacityAddRat);
  return RoundToInt(static_cast<float>(team.GetCapacity()) * rat);
}

int KeldTradeCalculator::CalculatorPortGoodsCount(const KeldPortData& port) {
  return port.Support.Cur;
}

int KeldTradeCalculator::CalculatorTradeCount(const KeldPortData& port, const TradeTeamData& team) {
  return std::min(CalculatorTeamCapacity(team), CalculatorPortGoodsCount(port));
}

int KeldTradeCalculator::CalculatorMaxBuyCount(const KeldPortData& port, int gold,
                                               const TradeTeamData* team) {
  int price = GetBuyUnitPrice(port, team);
  return price == 0 ? 0 : gold / price;
}

int KeldTradeCalculator::PortGoodsMaxSupport_Cfg(const std::string& goodsType) {
  return KeldConfig::KXGoodsTypeCfg[goodsType].Int("sup");
}

// The shares of market and technologies are added up: base * (1 + up + technology).
static int MaxSupport(const KeldPortData& port, int marketLv) {
  int base =
      KeldTradeCalculator::PortGoodsMaxSupport_Cfg(KeldConfig::KXGoodsCfg[port.Speciality].Str("goodtype"));
  float up = KeldConfig::KXMarketRankCfg[ToText(marketLv)].Float("up");
  float own = KeldGameUtils::IsMyForcePort(port) ? 1 + KeldTechCalculator::GetTechEffect_Gs() : 1;
  return RoundToInt((up + own) * static_cast<float>(base));
}
int KeldTradeCalculator::PortGoodsMaxSupport(const KeldPortData& port) {
  return MaxSupport(port, port.TradeLv);
}
int KeldTradeCalculator::PortGoodsMaxSupport_Next(const KeldPortData& port) {
  return MaxSupport(port, port.TradeLv + 1);
}

// --- A trade line

int KeldTradeCalculator::GetTradeLinePreEarn(const TradeLineData& line) {
  return line.BuyPrice + line.Profit;
}
int KeldTradeCalculator::GetTradeLineEarn(const TradeLineData& line) {
  return std::max(0, line.Profit + line.BuyPrice - line.LineLoss.Loss);
}
int KeldTradeCalculator::GetTradeLineRealProfit(const TradeLineData& line) {
  return line.Profit - line.LineLoss.Loss;
}
float KeldTradeCalculator::GetTradeLineRealProfitRat(const TradeLineData& line) {
  return static_cast<float>(GetTradeLineRealProfit(line)) / static_cast<float>(line.BuyPrice);
}
int KeldTradeCalculator::GetTradeSellCount(const TradeLineData& line) {
  return line.Count - line.LineLoss.GoodsLossCount;
}

}  // namespace KeldSea
