/*
 * Fills a card with a caravan's captain, ship count, hold and ship icons, then puts one answer
 * under it. CreatMe stores the team first, since both private steps read it. The answer is picked
 * once, from the team's state at that moment.
 */
#include "ui/trade/TradeSinkWidget.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"

namespace KeldSea {

static const MadeFrom<TradeSinkWidget> madeSink{TradeSinkWidget::Res};

TradeSinkWidget* TradeSinkWidget::CreatMe(Object* parent, Shared<TradeTeamData> tradeTeam) {
  auto* card = StagioUtils::CreateObjBinding<TradeSinkWidget>(Res, parent);
  card->TradeTeam = std::move(tradeTeam);
  card->Show_();
  card->CreatBtns_();
  return card;
}

void TradeSinkWidget::Show_() {
  txt_Title->SetText(KeldConfig::KXSailorCfg[TradeTeam->CapId].Str("name") + "舰队");
  txt_Ships->SetText(Format("({0}/{1})", TradeTeam->GetShipCount(), TradeTeam->MaxShipCount));
  txt_Cargo->SetText(Format("0/{0}", KeldTradeCalculator::CalculatorTeamCapacity(*TradeTeam)));
  // Key 0 marks a slot without a ship. SinkShips is searched by slot, not by ship key.
  for (auto& [slot, key] : TradeTeam->TradeShipsDic) {
    if (key == 0) continue;
    auto* icon = KeldSelectableShipIcon::CreatMe(ShipsFather.Get());
    icon->SetShipData(KeldPlayerGameData::Me->GetShip(key));
    if (std::ranges::count(TradeTeam->SinkShips, slot) > 0) icon->ShowSink();
  }
}

void TradeSinkWidget::CreatBtns_() {
  // Each answer runs a member function that reads its callback only when called, so the host can
  // set the callbacks after CreatMe has returned.
  auto offer = [this](void (TradeSinkWidget::*answer)(), const char* label) {
    KeldTalkChoice_One::CreateMe(answerSpot_.Get(), {this, answer}, label, false);
  };
  // This check comes first: a caravan that fails it can only leave, even at a port where it could
  // stay.
  if (!TradeTools::CheckTradeTeamWorkable(*TradeTeam))
    offer(&TradeSinkWidget::OnFaild, "离开");
  else if (TradeTools::CanTradeTeamStayPort(TradeTeam->DispatchData->EPort))
    offer(&TradeSinkWidget::OnStay, "停靠");
  else
    offer(&TradeSinkWidget::OnBack, "返航");
}

}  // namespace KeldSea
