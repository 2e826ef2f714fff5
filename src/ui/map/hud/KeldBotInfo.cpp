#include "ui/map/hud/KeldBotInfo.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/fleet/GachaMgr.h"
#include "game/fleet/KeldSailorProgressMgr.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldGameLogsData.h"
#include "game/task/KeldGameLogsTools.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "ui/framework/UIMsgHandler.h"
#include "ui/framework/widgets/RedDot.h"
#include "ui/map/hud/KeldLogTipsWidget.h"
#include "ui/map/hud/WarTipsWidget.h"
#include "ui/task/KeldAchieveWidget.h"
#include "ui/task/KeldSideTaskWidget.h"
#include "ui/task/KeldTaskWidget.h"
#include "ui/trade/KeldTradeWidget.h"
#include "ui/trade/KeldWarshipWidget.h"

namespace KeldSea {

static const MadeFrom<KeldBotInfo> madeKeldBotInfo{KeldBotInfo::ResPath};
static constexpr float CollectShare = 0.1f;  // stored yields worth a visit

void TaskScreens::RefreshBotInfo() {
  KeldBotInfo::me->RefreshInfo();
}

static bool IsOpen(UIOpenState part) {
  return NewFTUEMgr::me->CheckUIOpenState(part);
}
static void Remember(UIOpenState part) {
  NewFTUEMgr::me->OpenUIState(part);
}

KeldBotInfo* KeldBotInfo::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldBotInfo>(ResPath, parent);
}

void KeldBotInfo::Init() {
  me = this;
  btn_Port->OnClick({this, &KeldBotInfo::Send_, "BotBtn_Port"});
  btn_Fleet->OnClick({this, &KeldBotInfo::Send_, "BotBtn_Fleet"});
  btn_Map->OnClick({this, &KeldBotInfo::OnMap_});
  btn_BMap->OnClick({this, &KeldBotInfo::Send_, "BotBtn_BMap"});
  btn_Log->OnClick({this, &KeldBotInfo::OnLog_});
  btn_Sailor->OnClick({this, &KeldBotInfo::Send_, "BotBtn_Sailor"});
  btn_Recruit->OnClick({this, &KeldBotInfo::Send_, "BotBtn_Recruit"});
  btn_Office->OnClick({this, &KeldBotInfo::OnOffice_});

  SideTaskBtn = KeldSideTaskWidget::CreatMe(object()->Find("SideTaskSpot"));
  MainTaskBtn = KeldTaskWidget::CreatMe(object()->Find("MainTaskSpot"));
  AchieveBtn = KeldAchieveWidget::CreatMe(object()->Find("ForceTaskSpot"));
  TradeWidget = KeldTradeWidget::CreatMe(object()->Find("TradeInfoSpot"));
  WarshipWidget = KeldWarshipWidget::CreatMe(object()->Find("WarshipInfoSpot"));
  LogTipsWidget = KeldLogTipsWidget::CreatMe(object()->Find("LogInfoSpot"));
  LogTipsWidget->SetCb({this, [this](Shared<KeldLogData> log) { LogTipsCb(log); }});
  warTipsWidget = WarTipsWidget::CreatMe(object()->Find("WarTipsSpot"));
  HideLogTips();
  warTipsWidget->object()->SetActive(false);

  TradeWidget->object()->SetActive(IsOpen(UIOpenState::TradeOpen));
  WarshipWidget->object()->SetActive(IsOpen(UIOpenState::WarshipOpen));
  // When one list unfolds, the other folds.
  TradeWidget->UnFoldCb = {this, [this] { WarshipWidget->SwitchUIShow(0); }};
  WarshipWidget->UnFoldCb = {this, [this] { TradeWidget->SwitchUIShow(0); }};

  auto dot = [](const Button& button, bool (*check)()) {
    return RedDotControl::CreatMe(button.object()->Find("RedDotPos"), BoolSimpleCallback(check), true);
  };
  SailorDot = dot(*btn_Sailor, KeldSailorProgressMgr::CheckAllSailorLvlUp);
  PortDot = dot(*btn_Port, [] {  // at sea neither this button nor the tavern's leads anywhere
    return !KeldGameUtils::IsInSeaScene() && KeldForceData::Me->CheckCollect(CollectShare);
  });
  FleetDot = dot(*btn_Fleet, [] {
    return KeldGameUtils::CheckExploreNeedRepair() || KeldGameUtils::CheckAllBattleTeamNeedRepair();
  });
  LogDot = dot(*btn_Log, [] { return KeldPlayerGameData::Me->GameLogs->CheckHasUnReadLog(); });
  OfficeDot = dot(*btn_Office, [] { return KeldWorldData::me->UnLockNewCopy; });
  PubDot = dot(*btn_Recruit, [] {
    auto& draws = *KeldPlayerGameData::Me->Gacha;
    return !KeldGameUtils::IsInSeaScene() && (draws.CheckFree() || draws.CheckHaskGoldDraw());
  });
  RefreshInfo();
}

// --- Buttons

void KeldBotInfo::Send_(const char* message) {
  if (msgHandler) msgHandler->HandleUIMsg(message);
}

void KeldBotInfo::OnMap_() {
  Send_("BotBtn_Map");
  mapDot_->SetActive(false);
}

void KeldBotInfo::OnLog_() {
  HideLogTips();
  Send_("BotBtn_Log");
}

void KeldBotInfo::OnOffice_() {
  Send_("BotBtn_Office");
  KeldWorldData::me->ResetUnlockNewCopy();
  OfficeDot->RefreshShow();
}

void KeldBotInfo::ShowMapDot() {
  mapDot_->SetActive(true);
}

void KeldBotInfo::ShowButtons_() {
  bool isFleet = IsOpen(UIOpenState::FleetBtnOpen), isMap = IsOpen(UIOpenState::MapBtnOpen);
  btn_Port->object()->SetActive(IsOpen(UIOpenState::PortBtnOpen));
  btn_Fleet->object()->SetActive(isFleet);
  btn_Map->object()->SetActive(isMap);
  btn_BMap->object()->SetActive(isMap);
  btn_Office->object()->SetActive(isMap);
  btn_Log->object()->SetActive(IsOpen(UIOpenState::LogOpen));
  btn_Sailor->object()->SetActive(IsOpen(UIOpenState::SailorBtnOpen));
  btn_Recruit->object()->SetActive(IsOpen(UIOpenState::SailorBtnOpen));
}

// --- Refreshing

void KeldBotInfo::RefreshInfo() {
  if (!object()->Visible()) return;
  ShowButtons_();
  ShowFullStorage_();
  for (auto& dot : {SailorDot, PortDot, FleetDot, LogDot, OfficeDot, PubDot})
    if (dot) dot->RefreshShow();
  MainTaskBtn->OnStateChange();
  AchieveBtn->UpdateTips();
  SideTaskBtn->UpdateTips();
  TradeWidget->RefreshInfo();
  WarshipWidget->RefreshInfo();
}

void KeldBotInfo::ShowFullStorage_() {
  std::string material = KeldForceData::Me->CheckCollectFullStr();
  ts_PortMark->SetActive(!material.empty());
  if (!material.empty())
    ts_PortMark->Find<Image>("Icon")->SetSprite(Icons::Mates + KeldConfig::KXMatesCfg[material].Str("icon"));
}

// --- Tips. Fresh news waits while a port is under attack.

void KeldBotInfo::CheckShowTips() {
  bool isWar = warTipsWidget->CheckRefreshShow();
  warTipsWidget->object()->SetActive(isWar);
  if (isWar) return HideLogTips();
  if (auto log = KeldGameLogsTools::PopTipsData()) ShowLogTips(log);
}

// The cards of an unfolded list lie where tips do.
void KeldBotInfo::Update() {
  const bool isUnfolded = TradeWidget->UIDeepth == 2 || WarshipWidget->UIDeepth == 2;
  logSpot_->SetActive(!isUnfolded);
  warSpot_->SetActive(!isUnfolded);
}

void KeldBotInfo::HideLogTips() {
  LogTipsWidget->object()->SetActive(false);
}

void KeldBotInfo::ShowLogTips(const Shared<KeldLogData>& logData) {
  LogTipsWidget->object()->SetActive(true);
  LogTipsWidget->SetData(logData);
}

void KeldBotInfo::SetWarTipClick(SimpleCallback cb) {
  warTipsWidget->ClickCb = std::move(cb);
}

// --- The tutorial

void KeldBotInfo::OpenButton_(UIOpenState part) {
  Remember(part);
  ShowButtons_();
}

void KeldBotInfo::OpenTaskBtns() {
  for (Object* button : {MainTaskBtn->object(), SideTaskBtn->object(), AchieveBtn->object()})
    button->SetActive(true);
  Remember(UIOpenState::MainTaskOpen);
  Remember(UIOpenState::AchieveOpen);
}

void KeldBotInfo::OpenTradeWidget() {
  Remember(UIOpenState::TradeOpen);
  TradeWidget->object()->SetActive(true);
  TradeWidget->RefreshInfo();
  TradeWidget->SetUIDeepth(0);
}

void KeldBotInfo::OpenWarshipState() {
  Remember(UIOpenState::WarshipOpen);
  WarshipWidget->object()->SetActive(true);
  WarshipWidget->RefreshInfo();
}

}  // namespace KeldSea
