#include "ui/trade/TradeFacts.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "engine/ui/Graphic.h"
#include "game/fleet/KeldAbilityCalculator.h"
#include "game/fleet/KeldSailorData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeTeamData.h"
#include "ui/framework/KeldStrUtils.h"

namespace KeldSea {

using Calc = KeldTradeCalculator;

static std::string SkillsStr(const std::string& capId) {
  std::vector<std::string> names;
  for (auto& ability : KeldAbilityCalculator::GetTradeCapAbils(capId)) names.push_back(ability->AbilName());
  return names.empty() ? "无" : Join(names, " ");
}

void TradeFacts::Set(const std::string& name, const std::string& text) const {
  if (const Object* line = lines_->FindOptional(name)) line->Find<Text>("num")->SetText(text);
}

std::string TradeFacts::PortStr(const KeldPortData& port) {
  return port.Name + "(" + Utils::GetPercentStr(port.GoodsPriceOffset, 0) + ")";
}

void TradeFacts::ShowGoods(const Object* card, const std::string& goodsId) {
  if (const Object* load = card->FindOptional("Load"))
    load->Find<Image>("Goods")->SetSprite(Icons::Goods + KeldConfig::KXGoodsCfg[goodsId].Str("goodtype"));
}

void TradeFacts::ShowStart(const KeldPortData& port, const TradeTeamData& team) const {
  float tax = Calc::GetTradeTaxRat(port, &team);
  Set("Start", PortStr(port));
  Set("Goods", KeldStrUtils::GetPortGoodsInfoStr(port));
  ShowGoods(lines_->Parent(), port.Speciality);
  Set("Stock", KeldStrUtils::GetPortGoodsSupplyStr(port));
  Set("Buy", KeldGameUtils::GetSimpleNumStr(Calc::GetBuyUnitPrice(port, &team)));
  Set("Tax", TaxStr(Utils::GetPercentStr(tax, 0), tax == 0));
  Set("Ships", Format("{0}/{1}", team.GetShipCount(), team.MaxShipCount));
  Set("Cargo", KeldGameUtils::GetSimpleNumStr(Calc::CalculatorTeamCapacity(team)));
  Set("Skills", SkillsStr(team.CapId));
}

void TradeFacts::ShowEnd(const KeldPortData& sport, const KeldPortData& eport,
                         const TradeTeamData& team) const {
  Set("End", PortStr(eport));
  Set("Sell", KeldGameUtils::GetSimpleNumStr(Calc::GetShowSellUnitPrice(sport, eport, &team)));
  Set("Profit", KeldGameUtils::GetColorNumber(Calc::CalculatorTradeUnitProfit(sport, eport, &team), false));
  Set("Time", LongExtend::ToHM_CN(Calc::CalculatorTradeTimes(sport.PortId, eport.PortId, team, true)));
  Set("Risk", Utils::GetPercentStr(Calc::CalculatorTradeRisk(sport.PortId, eport.PortId, &team), 0));
}

void TradeFacts::ShowNoEnd(const std::string& text) const {
  for (auto* name : {"End", "Sell", "Profit", "Time", "Risk"}) Set(name, text);
}

}  // namespace KeldSea
