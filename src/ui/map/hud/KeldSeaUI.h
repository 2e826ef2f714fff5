// The sailing scene's screens: the panel with sea, wind and food, the head bar, the bottom bar, and what
// their buttons open at sea.
#pragma once

#include <memory>

#include "engine/base/Held.h"
#include "engine/base/Shared.h"
#include "engine/scene/Object.h"
#include "ui/framework/KeldSceneUIBase.h"
#include "ui/framework/UIMsgHandler.h"

class TempleIndi;

namespace KeldSea {

class KeldBotInfo;
class KeldGameLogsPanel;
class KeldHeadInfo;
class KeldLogData;
class KeldSailPanel;
class NavInfoWidget;
class SeaWeatherPanel;

class KeldSeaUI : public KeldSceneUIBase, public UIMsgHandler {
 public:
  static constexpr int RefreshRat = 30;  // steps between refreshes of the sail panel
  static constexpr const char* CannotCommunicateTalk = "30112";

  void Open();  // builds the bars; once, right after the constructor

  Ref<KeldSailPanel> sailingPanel;
  Ref<KeldHeadInfo> HeadInfo;
  Ref<KeldBotInfo> BotInfo;
  Ref<NavInfoWidget> NavInfo;
  Ref<SeaWeatherPanel> monsterWeather;
  bool IsShowWeather = false;
  Ref<TempleIndi> TraceArrow;
  Ref<KeldGameLogsPanel> GameLogsPanel;
  int RefreshCount = 0;

  void SetHelpCallback(SimpleCallback cb);
  void SeaUI_Update();  // each step
  void RefreshInfo();
  void ShowNavInfo();
  void ShowWarning();
  void HideWarning();
  void ShowPortFoundTag(Object* target);
  void HidePortFoundTag();
  void PlaySeaWeather(SimpleCallback cb = {});
  void FadeOutSeaWeather(SimpleCallback cb = {});
  void Kill() override;

  virtual void OnDayRefresh() { RefreshInfo(); }
  virtual void OnSecondRefresh() { RefreshInfo(); }
  void HandleUIMsg(const std::string& msg) override;
  void RegistUIHandler() override {}

 private:
  void RefreshUI_();
  void OpenMap_(const std::string& msg);
  void OnMapQuit_();
  void ShowWorldMap_();
  void SetAround_(bool shown);  // everything but the values at the head
  void ShowLogs_();
  void CloseLogs_();
  void Observe_();
  void CancelNav_();
  void GameLogTipsClick_(Shared<KeldLogData> log);
  SeaWeatherPanel* Weather_();
  void WeatherGone_(SimpleCallback cb);
};

}  // namespace KeldSea
