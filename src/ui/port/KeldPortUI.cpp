#include "ui/port/KeldPortUI.h"

#include "config/KeldConfig.h"
#include "engine/base/Log.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/port/scene/KeldPortView.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldScene.h"
#include "game/state/KeldSeaDate.h"
#include "ui/fleet/KeldFleetMgrUI.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/map/charts/KeldMapManager.h"
#include "ui/map/hud/KeldBotInfo.h"
#include "ui/map/hud/KeldHeadInfo.h"
#include "ui/map/notices/KeldGameLogsPanel.h"
#include "ui/map/notices/KeldMailPanel.h"
#include "ui/port/KeldPortPanel.h"
#include "ui/sailor/KeldDrawSailorMgr.h"
#include "ui/sailor/KeldSailorGeneralPanel.h"

namespace KeldSea {

void KeldPortUI::InitNormalMod() {
  Open_(KeldPortMain::me->portData, 1);
  BindScale_(PortPanel->object());
}

void KeldPortUI::Open_(Shared<KeldPortData> port, int isPort) {
  KeldSeaDate::Me->RegisterRefreshCb({this, &KeldPortUI::OnDayRefresh});
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &KeldPortUI::OnSecondRefresh});
  PortData = std::move(port);
  PortPanel = KeldUIManager::CreateMainUIObj<KeldPortPanel>(UIRoot.Get());
  PortPanel->Init(isPort, PortData);
  HeadInfo = KeldHeadInfo::CreatMe(PortPanel->HeadInfoSpot());
  HeadInfo->InitPage("Port");
  HeadInfo->SetAutoRefresh(true);
  HeadInfo->SetMail(true, KeldMailPanel::Open);
  BotInfo = KeldBotInfo::CreatMe(PortPanel->BotInfoSpot());
  BotInfo->SetUIMsgHandler(this);
  BotInfo->LogTipsCb = {this, &KeldPortUI::GameLogTipsClick_};
  BotInfo->SetWarTipClick({this, &KeldPortUI::ShowWorldMap_});
  HeadInfo->PopUI();
}

void KeldPortUI::InitPreviewMod(SimpleCallback quitCb) {
  PortData = KeldPortMain::me->portData;
  PortPreviewPanel = KeldUIManager::CreateMainUIObj<KeldPortPreviewPanel>(UIRoot.Get());
  PortPreviewPanel->Init(PortData);
  PortPreviewPanel->QuitCb = std::move(quitCb);
  HeadInfo = KeldHeadInfo::CreatMe(PortPreviewPanel->HeadInfoSpot());
  HeadInfo->InitPage("Port");
  HeadInfo->SetAutoRefresh(true);
  HeadInfo->HideBottom();
  HeadInfo->PopUI();
  BindScale_(PortPreviewPanel->object());
}

void KeldPortUI::Kill() {
  KeldSceneUIBase::Kill();
  if (IsPreview_()) return;
  KeldSeaDate::Me->UnRegisterRefreshCb({this, &KeldPortUI::OnDayRefresh});
  KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &KeldPortUI::OnSecondRefresh});
  if (PortPanel) PortPanel->Kill();
}

// --- Buildings

void KeldPortUI::EnterBuilding() {
  if (IsPreview_()) return PortPreviewPanel->SetPortPanelActive(false);
  PortPanel->SetPortPanelActive(false);
  HeadInfo->HideBottom();
}

void KeldPortUI::ExitBuilding() {
  if (IsPreview_()) return PortPreviewPanel->SetPortPanelActive(true);
  PortPanel->SetPortPanelActive(true);
  HeadInfo->ShowBottom();
  RefreshInfo();
  HeadInfo->SetHelpType(ShowHelpType::DefaultHelp);
}

void KeldPortUI::SetBotActive(bool isActive) {
  PortPanel->BotInfoSpot()->SetActive(isActive);
}

void KeldPortUI::SetTradeActive(bool isActive) {
  PortPanel->TradeInfoSpot()->SetActive(isActive);
}

// --- Refreshing

void KeldPortUI::RefreshBotInfo() {
  if (BotInfo) BotInfo->RefreshInfo();
}

void KeldPortUI::RefreshInfo() {
  if (PortPanel) PortPanel->RefreshShow();
  RefreshBotInfo();
}

void KeldPortUI::OnSecondRefresh() {
  RefreshBotInfo();
  PortPanel->SecondRefreshShow();
  if (CheckDeepthEmpty()) BotInfo->CheckShowTips();
}

// --- The whole town, or closer

void KeldPortUI::BindScale_(Object* panel) {
  PortScaleButton = panel->Find<Button>("Other/ViewScaleSpot/Button");
  PortScaleButton->SetClick({this, &KeldPortUI::SwitchPortScale});
  ShowPortScale();
}

void KeldPortUI::SwitchPortScale() {
  KeldPortMain::me->portView->SwitchPortScale();
  ShowPortScale();
}

void KeldPortUI::ShowPortScale() {
  PortScaleButton->object()->Find<Image>("Image")->SetSprite(
      KeldPortMain::me->portView->PortScale == 1 ? "Sprite/UI/common/plus" : "Sprite/UI/common/reduce");
}

// --- What the buttons open

void KeldPortUI::HandleUIMsg(const std::string& msg) {
  if (msg == "BotBtn_Map" || msg == "BotBtn_BMap" || msg == "BotBtn_Office") return OpenMap_(msg);
  if (msg == "BotBtn_Log") return ShowLogs_();
  if (msg == "BotBtn_Port")
    return KeldGameEvent::EnterPort_Preview(KeldGameUtils::GetMainPortData(),
                                            [] { KeldSceneTools::LoadingLastScene({}); });
  if (msg == "BotBtn_Fleet") {
    PortPanel->SetPortPanelActive(false);
    return void(
        KeldFleetMgrUI::CreatMe(UIRoot.Get(), {this, [this] { PortPanel->SetPortPanelActive(true); }}));
  }
  if (msg == "BotBtn_Sailor") {
    PortPanel->object()->SetActive(false);
    if (auto* list = KeldUIManager::CreatePanel<KeldSailorGeneralPanel>())
      list->Init({this, &KeldPortUI::ShowPanel_});
    return;
  }
  if (msg == "BotBtn_Recruit") {
    CurPage = HeadInfo->GetCurPage();
    SetAround_(false);
    HeadInfo->ReInit("Research");
    return KeldDrawSailorMgr::CreatMe(UIRoot.Get())->SetQuitCb({this, &KeldPortUI::RecruitEnd_});
  }
  LogFault("未处理该情况:" + msg);
}

void KeldPortUI::RecruitEnd_() {
  HeadInfo->ReInit(CurPage);
  SetAround_(true);
}

void KeldPortUI::ShowPanel_() {
  PortPanel->object()->SetActive(true);
}

void KeldPortUI::OpenMap_(const std::string& msg) {
  auto map = msg == "BotBtn_Map"    ? KeldMapManager::CreateExploreMap
             : msg == "BotBtn_BMap" ? KeldMapManager::CreateStrategyMap
                                    : KeldMapManager::CreatOfficeMap;
  PortPanel->object()->SetActive(false);
  map(UIRoot.Get(), {this, &KeldPortUI::ShowPanel_});
}

void KeldPortUI::ShowWorldMap_() {
  OpenMap_("BotBtn_Map");
  KeldMapManager::EnterWorldMap();
}

void KeldPortUI::SetAround_(bool shown) {
  if (shown)
    HeadInfo->ShowBottom();
  else
    HeadInfo->HideBottom();
  PortPanel->SetPortPanelActive(shown);
}

void KeldPortUI::ShowLogs_() {
  GameLogsPanel = KeldUIManager::CreatePanel<KeldGameLogsPanel>(UIRoot.Get());
  if (!GameLogsPanel) return;
  GameLogsPanel->QuitCb = {this, &KeldPortUI::CloseLogs_};
  SetAround_(false);
}

void KeldPortUI::CloseLogs_() {
  GameLogsPanel = nullptr;
  SetAround_(true);
}

void KeldPortUI::GameLogTipsClick_(Shared<KeldLogData> log) {
  ShowLogs_();
  if (GameLogsPanel) GameLogsPanel->ShowLogDetial(log);
  BotInfo->HideLogTips();
}

}  // namespace KeldSea
