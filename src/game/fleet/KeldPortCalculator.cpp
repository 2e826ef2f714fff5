/*
 * Computes prices, supplies and upgrade needs from the config tables, with technology effects
 * worked into the supplies. Needs are stored as text and become a dictionary of materials through
 * KeldGameUtils. Apart from UsePortInvestNeed, which spends the materials, the functions only
 * compute.
 */
#include "game/fleet/KeldPortCalculator.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/port/KeldTechCalculator.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"

namespace KeldSea {

int KeldPortCalculator::CalculateSailorPrice(const KeldPortData&, int count) {
  return count * KeldConfig::SailorGoldCost;
}
int KeldPortCalculator::CalculateFoodPrice(const KeldPortData&, int count) {
  return count * KeldConfig::FoodGoldCost;
}

KeldPortCalculator::Mats KeldPortCalculator::CalculateConsumPrice(const KeldPortData&, int count) {
  // An effect of 0.1 makes 10 supplies cost as much as 9. Gold and wood are each rounded once, on
  // the whole count, so two small purchases may differ in price from one large one.
  float rest = (1 - KeldTechCalculator::GetTechEffect_Acon()) * static_cast<float>(count);
  return {{KeldConfig::GoldID, RoundToInt(rest * KeldConfig::SupGoldCost)},
          {KeldConfig::WoodId, RoundToInt(rest * KeldConfig::SupWoodCost)}};
}

int KeldPortCalculator::CalculatePortSailorSupply(const std::string& portClass) {
  auto* supply = KeldConfig::PortSailorGetDic.Find(portClass);
  // An unknown class stops here instead of passing as a port without sailors.
  if (!supply) throw ParseError("no port class \"" + portClass + '"');
  return *supply + KeldTechCalculator::GetTechEffect_Mores();
}

std::string KeldPortCalculator::GetPortInvestNeed(const KeldPortData& port) {
  return KeldConfig::KXInvestCfg[port.PortMap].AsString();
}

void KeldPortCalculator::UsePortInvestNeed(const KeldPortData& port) {
  KeldGameUtils::UseMats(KeldGameUtils::ChangeUseMat(KeldGameUtils::GetMatsDic(GetPortInvestNeed(port))),
                         true);
}

// The market's row of a level, or nothing and a log line beyond the highest.
static const Row* MarketRow(int tradeLv) {
  if (tradeLv <= KeldConfig::MaxTradeLv) return &KeldConfig::KXMarketRankCfg[ToText(tradeLv)];
  tLog::LogError("商业等级已达最大，不升级");
  return nullptr;
}

KeldPortCalculator::Mats KeldPortCalculator::GetTradeUpgradeNeed(int tradeLv) {
  auto* row = MarketRow(tradeLv);
  // Empty beyond the highest level, which means no upgrade and not a free one, so callers must
  // check the level first.
  return row ? KeldGameUtils::ChangeUseMat(KeldGameUtils::GetMatsDic(row->Str("cost"))) : Mats();
}

int KeldPortCalculator::GetTradeUpgradeCmdNeed(int tradeLv) {
  auto* row = MarketRow(tradeLv);
  return row ? row->Int("lock") : 1;
}

}  // namespace KeldSea
