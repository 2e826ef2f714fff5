#include "ui/port/merchants/KeldNpcTradeDialog.h"

#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "config/KeldConfig.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/talks/KeldTalkChoice_Cost.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/port/merchants/NpcTradeWidgets.h"

namespace KeldSea {

KeldNpcTradeDialog* KeldNpcTradeDialog::CreatMe(Object* parent) {
  return Make_<KeldNpcTradeDialog>("KeldNpcTradeDialog", parent, {});
}

void KeldNpcTradeDialog::Init() {
  TradeFleets = KeldSeaMain::me->GetRobTradeFleetLs();
  if (TradeFleets.empty())
    Say_(NoFleetTalk, {this, &KeldNpcTradeDialog::Kill});
  else
    Say_(OpentFleetTalk, {this, &KeldNpcTradeDialog::ShowTradeFleetInfos});
}

void KeldNpcTradeDialog::ShowTradeFleetInfos() {
  TradeLsWidget = NpcTradeLsWidget::CreatMe(Spot_());
  TradeLsWidget->SetData(TradeFleets);
  KeldTalkChoice_Two::CreateMe(TradeLsWidget->GetTalkSpot(), {this, &KeldNpcTradeDialog::Kill},
                               {this, &KeldNpcTradeDialog::ShowRobTradeFleet}, "不需要", "就是你了", true);
}

void KeldNpcTradeDialog::ShowRobTradeFleet() {
  SelectFleet = TradeLsWidget->curFleetData;
  TradeLsWidget->KillSelf();
  std::string odds = KeldSeaBattleTools::GetBattlePowerHint(
      KeldFleetCaculator::CalculateFleetPower(*KeldPlayerGameData::Me->FleetData),
      MerchantFace::PowerOf(*SelectFleet));
  Say_(KeldGameUtils::GetKXNpcTalk(RobFleetTalk)
           .GetMessageFormat({KeldStrUtils::GetNationName(SelectFleet->Nation), odds}),
       {});
  RobWidget = NpcTradeRobWidget::CreatMe(Spot_());
  RobWidget->SetData(SelectFleet);
  auto* choice =
      KeldTalkChoice_Cost::CreateMe(RobWidget->GetWidgetSpot(), {this, &KeldNpcTradeDialog::Kill},
                                    {this, &KeldNpcTradeDialog::RobTradeFleet}, "没事", "一声吼", true);
  choice->SetCost(KeldConfig::WalletId, -KeldConfig::NpcTradeRobCost);
  choice->SetRightBtnInteractable(
      KeldGameUtils::CheckMat(KeldConfig::WalletId, -KeldConfig::NpcTradeRobCost));
}

void KeldNpcTradeDialog::RobTradeFleet() {
  KeldGameUtils::UseMat(KeldConfig::WalletId, -KeldConfig::NpcTradeRobCost, true);
  // A nation may have lost its last port while its merchants were still at sea.
  if (auto faction = FactionManager::me->WorldNpcFactions.Get(SelectFleet->Nation))
    faction->AddRelationNum(-KeldConfig::TradeBeAttackedLossFriend);
  auto enemy = std::make_shared<SeaBattleFleetData>(SelectFleet->Lv, SelectFleet->Cfg());
  enemy->Nation = SelectFleet->Nation;
  KeldGameEvent::EnterFleetBattle(
      KeldConfig::AITradeFleet, enemy, false, [enemy] { KeldGameEvent::NpcTradeRobWinPre(enemy); }, {},
      [enemy] { KeldGameEvent::NpcTradeRobWinAfter(enemy); });
  Kill();
}

}  // namespace KeldSea
