#include "ui/trade/KeldTradeWidget.h"

#include <algorithm>

#include "core/LongExtend.h"
#include "core/StagioUtils.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "engine/scene/Tween.h"
#include "engine/service/Settings.h"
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

static const char *const ResPath = "Prefab/KeldSeaMod/UI/Trade/TradeWidget", *const DeepthKey = "TradeUIDeepth",
                  *const TradeIcon = "Sprite/KeldSea/UI/Common/Icon_Trade", *const NoTradeIcon = "Sprite/KeldSea/UI/Common/Icon_NoTrade";
static const MadeFrom<KeldTradeWidget> made{ResPath, {"Trade_On", "Trade_Finish", "Trade_Stop"}};
[[maybe_unused]] static const bool hooked =
    HudScreens::Caravans.Set([](Object* parent) -> FoldOutWidget* { return KeldTradeWidget::CreatMe(parent); });

using Team = std::shared_ptr<TradeTeamData>;
static const std::vector<Team>& Teams() { return KeldPlayerGameData::Me->TradeFleet->TradeTeams; }

KeldTradeWidget* KeldTradeWidget::CreatMe(Object* parent) { return StagioUtils::CreateObjBinding<KeldTradeWidget>(ResPath, parent); }

void KeldTradeWidget::Init() {
  UIDeepth = Settings::GetInt(DeepthKey) == 1 ? 1 : 0;  // never over the whole scene at once
  btn_Click->OnClick({this, &KeldTradeWidget::OnIconClick_});
  btn_Return->OnClick({this, [this] { SwitchUIShow(1); }});
  ShowUIDeepth_();
}

void KeldTradeWidget::RefreshInfo() {
  if (!object()->Visible()) return;
  RefreshTradeInfo_();
  RefreshTradeDetailInfo_();
}

void KeldTradeWidget::RefreshTradeInfo_() {
  const TradeTeamDispatchData* first = nullptr;
  for (auto& team : Teams()) {
    if (!team || team->TeamState == TradeTeamState::Stay || !team->DispatchData) continue;
    if (!first || team->DispatchData->GetRemainTime() < first->GetRemainTime()) first = team->DispatchData.get();
  }
  img_Trade->SetSprite(first ? TradeIcon : NoTradeIcon);
  progress_->SetActive(first != nullptr);
  if (!first) return void(Anim->Keep("Trade_Stop"));
  sld_Progress->SetFill(first->GetProcess());
  txt_Days->SetText(first->CheckComplete() ? "已完成" : LongExtend::ToHMS(first->GetRemainTime()));
  Anim->Keep(first->CheckComplete() ? "Trade_Finish" : "Trade_On");
}

// The lines stay while their number does, so that no refresh takes one from under a finger.
void KeldTradeWidget::RefreshTradeDetailInfo_() {
  auto& teams = Teams();
  while (TradeList.size() > teams.size()) {
    TradeList.back()->KillSelf();
    TradeList.pop_back();
  }
  while (TradeList.size() < teams.size()) {
    auto* line = KeldTradeInfoWidget::CreatMe(ts_TeamRoot.Get(), UIDeepth == 2);
    line->IconCallback = {this, &KeldTradeWidget::OnTradeIconClick_};
    line->DetailCallback = {this, &KeldTradeWidget::OnDetailClick};
    TradeList.emplace_back(line);
  }
  for (size_t i = 0; i < teams.size(); ++i) TradeList[i]->SetData(teams[i]);
  if (teams.empty()) SwitchUIShow(0);
}

// --- Folding

void KeldTradeWidget::ShowUIDeepth_() {
  if (UIDeepth < 0 || UIDeepth > 2) return tLog::LogError("UI层级出错:" + ToText(UIDeepth));
  btn_Return->object()->SetActive(UIDeepth == 2);
  ts_TeamRoot->SetActive(UIDeepth > 0);
  ts_Arrow->SetLocalScale(Vector2{UIDeepth > 0 ? -1.f : 1.f, 1});
  for (auto& line : TradeList) line->SetDetailShow(UIDeepth == 2);
}

void KeldTradeWidget::SwitchUIShow(int newDeepth) {
  if (newDeepth == UIDeepth) return;
  UIDeepth = newDeepth;
  if (newDeepth == 2) UnFoldCb();
  else Settings::SetInt(DeepthKey, newDeepth);
  ShowUIDeepth_();
}

void KeldTradeWidget::SetUIDeepth(int count) {
  SetTeamShow_(false, {this, [this, count] {
                 SwitchUIShow(count);
                 if (count > 0) SetTeamShow_(true);
               }});
}

void KeldTradeWidget::SetTeamShow_(bool isShow, SimpleCallback endCb) {
  float to = isShow ? 1 : 0;
  list_->SetLocalScale(Vector2{1, 1 - to});
  Tween::Alpha(list_.Get(), to, 0.3f);
  Tween::Scale(list_.Get(), Vector2{1, to}, 0.3f).OnEnd(std::move(endCb));
}

// --- Taps

void KeldTradeWidget::OnIconClick_() {
  if (UIDeepth > 0) return SetTeamShow_(false, {this, [this] { SwitchUIShow(0); }});
  if (TradeList.empty()) return KeldUIManager::FloatingHint("当前无正在贸易的商船队");
  SwitchUIShow(1);
  SetTeamShow_(true);
}

void KeldTradeWidget::OnTradeIconClick_(KeldTradeInfoWidget* line) {
  if (!line->TradeTeam) return OnDetailClick(line);
  SwitchUIShow(UIDeepth == 2 ? 1 : 2);
}

void KeldTradeWidget::OnDetailClick(KeldTradeInfoWidget* line) {
  Team team = line->TradeTeam;
  SwitchUIShow(std::min(UIDeepth, 1));  // room for the talk
  if (!team || !TradeTools::CheckTradeTeamWorkable(*team)) return EditorTradeTeam();
  SimpleCallback refresh{this, &KeldTradeWidget::RefreshInfo};
  bool isOver = team->DispatchData && team->DispatchData->CheckComplete();
  switch (team->TeamState) {
    case TradeTeamState::Stay: return void(TradeSetDialog::CreatMe(team, refresh));
    case TradeTeamState::Back: return void(TradeBackDialog::CreatMe(team, refresh));
    case TradeTeamState::DispatchStaty:
      if (isOver) TradeDispatchOverDialog::CreatMe(team, refresh);
      else TradeDispatchDialog::CreatMe(team, refresh);
      return;
    case TradeTeamState::DispatchTrade:
      if (isOver) CompleteTrade_(team);
      else TradeCancelDialog::CreatMe(team, refresh);
      return;
  }
  tLog::Log("没有处理该状态：" + ToText(team->TeamState));
}

void KeldTradeWidget::CompleteTrade_(const Team& team) {
  tLog::Log("贸易完成");
  SimpleCallback refresh{this, &KeldTradeWidget::RefreshInfo};
  TradeTools::CompleteTradeTeam(team->TradeLine->BuyPort, [team, refresh] { TradeCompleteSetDialog::CreatMe(team, refresh); });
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

Object* KeldTradeWidget::GetTradeLinePos() const { return TradeList.empty() ? nullptr : TradeList[0]->GetIconPos(); }

}  // namespace KeldSea
