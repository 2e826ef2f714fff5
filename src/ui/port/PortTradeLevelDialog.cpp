#include "ui/port/PortTradeLevelDialog.h"

#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/ui/Graphic.h"
#include "game/fleet/KeldPortCalculator.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/KeldTradeCalculator.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/framework/widgets/KeldCostItem.h"

namespace KeldSea {

static const MadeFrom<MarketUpWidget> madeMarketUpWidget{MarketUpWidget::ResPath};

MarketUpWidget* MarketUpWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<MarketUpWidget>(ResPath, parent);
}

void MarketUpWidget::SetData(const KeldPortData& port) {
  int next = port.TradeLv + 1;
  auto set = [this](const std::string& path, const std::string& text) {
    object()->Find<Text>("root/" + path)->SetText(text);
  };
  auto bonus = [](int lv) {
    return Utils::GetPercentStr(KeldConfig::KXMarketRankCfg[ToText(lv)].Float("up"), 0);
  };
  auto row = [&](const std::string& name, const std::string& now, const std::string& then) {
    set("Rows/" + name + "/now", now), set("Rows/" + name + "/next", then);
  };
  row("Level", ToText(port.TradeLv) + "级", ToText(next) + "级");
  row("Price", bonus(port.TradeLv), bonus(next));
  row("Goods", ToText(port.Support.Max), ToText(KeldTradeCalculator::PortGoodsMaxSupport_Next(port)));
  int need = KeldPortCalculator::GetTradeUpgradeCmdNeed(next);
  std::string level =
      KeldForceData::Me->Level < need ? KeldGameUtils::GetColorStr(ToText(need), "FF0000") : ToText(need);
  set("Need", Format("需要总督府{0}级", level));
  for (auto& [mat, count] : KeldPortCalculator::GetTradeUpgradeNeed(next))
    KeldCostItem::CreatMe(object()->Find("root/Costs"), mat, -count)->ShowEnough();
}

PortTradeLevelDialog* PortTradeLevelDialog::CreatMe(Object* parent, Shared<KeldPortData> portData,
                                                    SimpleCallback quitCb) {
  auto* dialog = Make_<PortTradeLevelDialog>("PortTradeLevelDialog", parent, std::move(quitCb));
  dialog->PortData = std::move(portData);
  dialog->InitOpenTalk();
  return dialog;
}

void PortTradeLevelDialog::InitOpenTalk() {
  if (!PortData->CanUpgradeTrade()) return SayAndQuit_(InvestFullTalk);
  CostDic = KeldPortCalculator::GetTradeUpgradeNeed(PortData->TradeLv + 1);
  KeldNpcTalkStruct talk =
      PortData->TradeLv == 1
          ? KeldGameUtils::GetKXNpcTalk(OpenTalk)
          : KeldNpcTalkStruct(
                KeldGameUtils::GetKXNpcTalk(HasInvestTalk).GetMessageFormat({ToText(PortData->TradeLv)}));
  Say_(talk, {this, &PortTradeLevelDialog::CreatBtns});
}

void PortTradeLevelDialog::CreatBtns() {
  if (!Spot_()) return;
  marketUpWidget = MarketUpWidget::CreatMe(Spot_());
  marketUpWidget->SetData(*PortData);
  KeldTalkChoice_Two::CreateMe(marketUpWidget->GetWidgetSpot(), {this, &PortTradeLevelDialog::Quit},
                               {this, &PortTradeLevelDialog::InvestClick}, "没钱", "投资赞助", true);
}

void PortTradeLevelDialog::InvestClick() {
  marketUpWidget->object()->SetActive(false);
  if (!KeldGameUtils::IsFrientPort(*PortData)) return SayAndQuit_(FactionInvestTalk);
  if (KeldForceData::Me->Level < KeldPortCalculator::GetTradeUpgradeCmdNeed(PortData->TradeLv + 1))
    return SayAndQuit_(CommandLvLimitTalk);
  if (!KeldGameUtils::CheckMats(CostDic)) return SayAndQuit_(NoMoneyTalk);
  KeldGameUtils::UseMats(CostDic, true);
  PortData->UpgradeTrade();
  SayAndQuit_(InvestTalk);
}

}  // namespace KeldSea
