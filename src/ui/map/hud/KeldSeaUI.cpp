#include "ui/map/hud/KeldSeaUI.h"

#include "config/KeldConfig.h"
#include "engine/base/Log.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldWeatherData.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldWorldData.h"
#include "ui/fleet/KeldFleetMgrUI.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/map/charts/KeldMapManager.h"
#include "ui/map/hud/KeldBotInfo.h"
#include "ui/map/hud/KeldHeadInfo.h"
#include "ui/map/hud/KeldSailPanel.h"
#include "ui/map/hud/NavInfoWidget.h"
#include "ui/map/hud/SeaWeatherPanel.h"
#include "ui/map/notices/KeldGameLogsPanel.h"
#include "ui/port/merchants/KeldNpcTradeDialog.h"
#include "ui/sailor/KeldSailorGeneralPanel.h"
#include "ui/task/TempleIndi.h"

namespace KeldSea {

void KeldSeaUI::Open() {
  Object* root = UIRoot.Get();
  sailingPanel = KeldUIManager::CreateMainUIObj<KeldSailPanel>(root);
  sailingPanel->ObserveCb = {this, &KeldSeaUI::Observe_};
  HeadInfo = KeldHeadInfo::CreatMe(sailingPanel->HeadInfoSpot());
  HeadInfo->InitPage("Sail");
  HeadInfo->SetAutoRefresh(true);
  BotInfo = KeldBotInfo::CreatMe(sailingPanel->BotInfoSpot());
  BotInfo->SetUIMsgHandler(this);
  BotInfo->LogTipsCb = {this, &KeldSeaUI::GameLogTipsClick_};
  BotInfo->SetWarTipClick({this, &KeldSeaUI::ShowWorldMap_});
  NavInfo = NavInfoWidget::CreatMe(sailingPanel->NavInfoSpot());
  NavInfo->CancelCb = {this, &KeldSeaUI::CancelNav_};
  TraceArrow = TempleIndi::CreateMe(nullptr);
  TraceArrow->object()->SetParent(root, false);
  TraceArrow->SetTraceTran(nullptr);
  ShowNavInfo();
  RefreshUI_();
  KeldSeaDate::Me->RegisterRefreshCb({this, &KeldSeaUI::OnDayRefresh});
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &KeldSeaUI::OnSecondRefresh});
}

void KeldSeaUI::Kill() {
  KeldSceneUIBase::Kill();
  KeldSeaDate::Me->UnRegisterRefreshCb({this, &KeldSeaUI::OnDayRefresh});
  KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &KeldSeaUI::OnSecondRefresh});
}

void KeldSeaUI::SetHelpCallback(SimpleCallback cb) {
  sailingPanel->HelpCb = std::move(cb);
}

// --- Refreshing

void KeldSeaUI::SeaUI_Update() {
  if (++RefreshCount < RefreshRat) return;
  RefreshUI_();
  RefreshCount = 0;
}

void KeldSeaUI::RefreshUI_() {
  auto& weather = *KeldWorldData::me->WeatherData;
  sailingPanel->SetWindInfo(weather.WindPow, KeldConfig::WindDirDic.Get(weather.WindDir));
  sailingPanel->SetWeatherInfo(weather.SeaWeather);
  sailingPanel->SetSailInfo(KeldFleetCaculator::CalculateMaxShippingDay(*KeldPlayerGameData::Me->FleetData),
                            KeldPlayerGameData::Me->CurPos);
  sailingPanel->SetSeaInfo(KeldConfig::KXMapCfg[KeldWorldData::me->CurSeaId].Str("name"));
}

void KeldSeaUI::RefreshInfo() {
  BotInfo->RefreshInfo();
  if (CheckDeepthEmpty()) BotInfo->CheckShowTips();
}

void KeldSeaUI::ShowNavInfo() {
  auto target = KeldPlayerGameData::Me->FleetData->NavigationData;
  NavInfo->object()->SetActive(target != nullptr);
  if (!target) return;
  NavInfo->Show(*target);
  if (KeldSeaMain::me && KeldSeaMain::me->myFleet) KeldSeaMain::me->myFleet->SetNavigation();
}

void KeldSeaUI::CancelNav_() {
  if (KeldSeaMain::me) KeldSeaMain::me->myFleet->CancelNavigation();
}

// --- Alerts

void KeldSeaUI::ShowWarning() {
  sailingPanel->SetWarningTag(true);
}
void KeldSeaUI::HideWarning() {
  sailingPanel->SetWarningTag(false);
}

void KeldSeaUI::ShowPortFoundTag(Object* target) {
  sailingPanel->SetFoundPortTag(true);
  TraceArrow->SetTraceTran(target);
}

void KeldSeaUI::HidePortFoundTag() {
  TraceArrow->SetTraceTran(nullptr);
  sailingPanel->SetFoundPortTag(false);
}

// --- A monster's gloom

SeaWeatherPanel* KeldSeaUI::Weather_() {
  if (!monsterWeather) monsterWeather = KeldUIManager::CreateMainUIObj<SeaWeatherPanel>();
  monsterWeather->object()->SetActive(true);
  return monsterWeather.Get();
}

void KeldSeaUI::PlaySeaWeather(SimpleCallback cb) {
  IsShowWeather = true;
  if (auto* gloom = Weather_()) gloom->FadeIn(cb);
}

void KeldSeaUI::FadeOutSeaWeather(SimpleCallback cb) {
  IsShowWeather = false;
  if (auto* gloom = Weather_()) gloom->FadeOut({this, &KeldSeaUI::WeatherGone_, cb});
}

// It may have come back while it faded.
void KeldSeaUI::WeatherGone_(SimpleCallback cb) {
  if (!IsShowWeather) monsterWeather->Kill();
  cb();
}

// --- What the buttons open

void KeldSeaUI::HandleUIMsg(const std::string& msg) {
  if (msg == "BotBtn_Map" || msg == "BotBtn_BMap" || msg == "BotBtn_Office") return OpenMap_(msg);
  if (msg == "BotBtn_Log") return ShowLogs_();
  if (msg == "BotBtn_Recruit" || msg == "BotBtn_Port")
    return KeldUIManager::CreatKeldDialog(CannotCommunicateTalk);
  if (msg == "BotBtn_Fleet") {
    sailingPanel->SetSeaActive(false);
    return void(KeldFleetMgrUI::CreatMe(UIRoot.Get(), {this, [this] { sailingPanel->SetSeaActive(true); }}));
  }
  if (msg == "BotBtn_Sailor") {
    sailingPanel->object()->SetActive(false);
    if (auto* list = KeldUIManager::CreatePanel<KeldSailorGeneralPanel>())
      list->Init({this, [this] { sailingPanel->object()->SetActive(true); }});
    return;
  }
  LogFault("未处理该情况:" + msg);
}

void KeldSeaUI::OpenMap_(const std::string& msg) {
  auto map = msg == "BotBtn_Map"    ? KeldMapManager::CreateExploreMap
             : msg == "BotBtn_BMap" ? KeldMapManager::CreateStrategyMap
                                    : KeldMapManager::CreatOfficeMap;
  sailingPanel->object()->SetActive(false);
  monsterWeather->object()->SetActive(false);
  TraceArrow->object()->SetActive(false);
  map(UIRoot.Get(), {this, &KeldSeaUI::OnMapQuit_});
}

void KeldSeaUI::ShowWorldMap_() {
  OpenMap_("BotBtn_Map");
  KeldMapManager::EnterWorldMap();
}

void KeldSeaUI::OnMapQuit_() {
  sailingPanel->object()->SetActive(true);
  if (IsShowWeather && monsterWeather) monsterWeather->object()->SetActive(true);
  TraceArrow->object()->SetActive(true);
  ShowNavInfo();
}

void KeldSeaUI::Observe_() {
  KeldNpcTradeDialog::CreatMe(UIRoot.Get());
}

// --- The diary

void KeldSeaUI::SetAround_(bool shown) {
  if (shown)
    HeadInfo->ShowBottom();
  else
    HeadInfo->HideBottom();
  TraceArrow->object()->SetActive(shown);
  sailingPanel->SetBotActive(shown);
  sailingPanel->SetTopExceptHead(shown);
}

void KeldSeaUI::ShowLogs_() {
  GameLogsPanel = KeldUIManager::CreatePanel<KeldGameLogsPanel>(UIRoot.Get());
  if (!GameLogsPanel) return;
  GameLogsPanel->QuitCb = {this, &KeldSeaUI::CloseLogs_};
  SetAround_(false);
}

void KeldSeaUI::CloseLogs_() {
  GameLogsPanel = nullptr;
  SetAround_(true);
}

void KeldSeaUI::GameLogTipsClick_(Shared<KeldLogData> log) {
  ShowLogs_();
  if (GameLogsPanel) GameLogsPanel->ShowLogDetial(log);
  BotInfo->HideLogTips();
}

}  // namespace KeldSea
