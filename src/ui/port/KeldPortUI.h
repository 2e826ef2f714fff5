// The screens over a port town: the panel with the port's facts, head bar, bottom bar, and what their buttons
// open there. A preview has no bottom bar.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Held.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldSceneUIBase.h"
#include "ui/framework/UIMsgHandler.h"

namespace KeldSea {

class KeldBotInfo;
class KeldGameLogsPanel;
class KeldHeadInfo;
class KeldLogData;
class KeldPortData;
class KeldPortPanel;
class KeldPortPreviewPanel;

class KeldPortUI : public KeldSceneUIBase, public UIMsgHandler {
 public:
  void InitNormalMod();
  void InitPreviewMod(SimpleCallback quitCb);

  Shared<KeldPortData> PortData;
  Ref<KeldPortPanel> PortPanel;
  Ref<KeldPortPreviewPanel> PortPreviewPanel;
  Ref<KeldHeadInfo> HeadInfo;
  Ref<KeldBotInfo> BotInfo;
  Ref<KeldGameLogsPanel> GameLogsPanel;
  Ref<Button> PortScaleButton;
  std::string CurPage;

  void EnterBuilding();
  void ExitBuilding();
  virtual void SetBotActive(bool isActive);
  void SetTradeActive(bool isActive);
  void RefreshBotInfo();
  virtual void RefreshInfo();
  void OnDayRefresh() { RefreshInfo(); }
  virtual void OnSecondRefresh();
  void SwitchPortScale();
  void ShowPortScale();
  void HandleUIMsg(const std::string& msg) override;
  void RegistUIHandler() override {}
  void Kill() override;

 protected:
  void Open_(Shared<KeldPortData> port, int isPort);  // panel and bars

 private:
  bool IsPreview_() const { return static_cast<bool>(PortPreviewPanel); }
  void BindScale_(Object* panel);
  void OpenMap_(const std::string& msg);
  void ShowWorldMap_();
  void ShowPanel_();
  void SetAround_(bool shown);  // everything but the values at the head
  void ShowLogs_();
  void CloseLogs_();
  void GameLogTipsClick_(Shared<KeldLogData> log);
  void RecruitEnd_();
};

}  // namespace KeldSea
