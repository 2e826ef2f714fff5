#include "ui/trade/KeldTradeWidget.h"

#include <algorithm>

#include "core/tLog.h"
#include "core/values/LongExtend.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"
#include "ui/fleet/TradeFleetMgrUI.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/trade/KeldTradeInfoWidget.h"
#include "ui/trade/TradeSetDialog.h"
#include "ui/trade/TradeTripDialogs.h"

namespace KeldSea {

static const char *const TradeResPath = "Prefab/KeldSeaMod/UI/Trade/TradeWidget",
                         *const TradeIcon = "Sprite/KeldSea/UI/Common/Icon_Trade",
                         *const NoTradeIcon = "Sprite/KeldSea/UI/Common/Icon_NoTrade";
static const MadeFrom<KeldTradeWidget> madeKeldTradeWidget{TradeResPath,
                                                           {"Trade_On", "Trade_Finish", "Trade_Stop"}};

using Team = Shared<TradeTeamData>;
static const std::vector<Team>& Teams() {
  return KeldPlayerGameData::Me->TradeFleet->TradeTeams;
}

KeldTradeWidget* KeldTradeWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldTradeWidget>(TradeResPath, parent);
}

void KeldTradeWidget::RefreshSum_() {
  const TradeTeamDispatchData* first = nullptr;
  for (auto& team : Teams()) {
    if (!team || team->TeamState == TradeTeamState::Stay || !team->DispatchData) continue;
    if (!first || team->DispatchData->GetRemainTime() < first->GetRemainTime())
      first = team->DispatchData.get();
  }
  img_Icon->SetSprite(first ? TradeIcon : NoTradeIcon);
  Anim->Keep(!first ? "Trade_Stop" : first->CheckComplete() ? "Trade_Finish" : "Trade_On");
  if (first)
    ShowSum_(first->CheckComplete() ? "已完成" : LongExtend::ToHMS(first->GetRemainTime()),
             first->GetProcess());
  else
    HideSum_();
}

void KeldTradeWidget::RefreshLines_() {
  FillLines_(TradeList, Teams());
  for (auto& line : TradeList) {
    line->IconCallback = {this, &KeldTradeWidget::OnTradeIconClick_, line.Get()};
    line->DetailCallback = {this, &KeldTradeWidget::OnDetailClick, line.Get()};
  }
}

// --- Taps

void KeldTradeWidget::OnTradeIconClick_(KeldTradeInfoWidget* line) {
  if (!line->TradeTeam) return OnDetailClick(line);
  Unfold_();
}

void KeldTradeWidget::OnDetailClick(KeldTradeInfoWidget* line) {
  Team team = line->TradeTeam;
  if (!team || !TradeTools::CheckTradeTeamWorkable(*team)) return EditorTradeTeam();
  SimpleCallback refresh{this, &KeldTradeWidget::RefreshInfo};
  bool isOver = team->DispatchData && team->DispatchData->CheckComplete();
  switch (team->TeamState) {
    case TradeTeamState::Stay:
      return void(TradeSetDialog::CreatMe(team, refresh));
    case TradeTeamState::Back:
      return void(TradeBackDialog::CreatMe(team, refresh));
    case TradeTeamState::DispatchStaty:
      if (isOver)
        TradeDispatchOverDialog::CreatMe(team, refresh);
      else
        TradeDispatchDialog::CreatMe(team, refresh);
      return;
    case TradeTeamState::DispatchTrade:
      if (isOver)
        CompleteTrade_(team);
      else
        TradeCancelDialog::CreatMe(team, refresh);
      return;
  }
  tLog::Log("没有处理该状态：" + ToText(team->TeamState));
}

void KeldTradeWidget::CompleteTrade_(const Team& team) {
  tLog::Log("贸易完成");
  SimpleCallback refresh{this, &KeldTradeWidget::RefreshInfo};
  TradeTools::CompleteTradeTeam(team->TradeLine->BuyPort,
                                [team, refresh] { TradeCompleteSetDialog::CreatMe(team, refresh); });
  RefreshInfo();
}

void KeldTradeWidget::EditorTradeTeam() {
  auto* screen = TradeFleetMgrUI::CreatMe(KeldUIManager::GetSceneUIRoot());
  screen->QuitCb = {this, &KeldTradeWidget::RefreshInfo};
  screen->InitEditMod();
}

// --- The tutorial

void KeldTradeWidget::ForceClickTradeLine() {
  auto* screen = TradeFleetMgrUI::CreatMe(KeldUIManager::GetSceneUIRoot());
  screen->QuitCb = {this, &KeldTradeWidget::RefreshInfo};
  screen->InitEditMod();
  screen->OnEditTeam(0);
}

Object* KeldTradeWidget::GetTradeLinePos() const {
  return TradeList.empty() ? nullptr : TradeList[0]->GetIconPos();
}

}  // namespace KeldSea
