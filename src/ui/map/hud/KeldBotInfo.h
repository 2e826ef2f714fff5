// The button bar at the bottom. A press only sends a message to the scene's UI, which knows what it opens
// there. Around the buttons: red dots, tasks, the fold-out lists of caravans and war fleets, tips about
// attacks and fresh news.
//
// A button shows when the tutorial has opened it.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldAchieveWidget;
class KeldLogData;
class KeldLogTipsWidget;
class KeldSideTaskWidget;
class KeldTaskWidget;
class KeldTradeWidget;
class KeldWarshipWidget;
class RedDotControl;
class UIMsgHandler;
class WarTipsWidget;
enum class UIOpenState;

class KeldBotInfo : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/UIWeighet/SailBotInfo";
  static KeldBotInfo* CreatMe(Object* parent);
  inline static Ref<KeldBotInfo> me;  // the newest

  Child<Button> btn_Port{this, "PortBtn"};
  Child<Button> btn_Fleet{this, "FleetBtn"};
  Child<Button> btn_Map{this, "MapBtn"};
  Child<Button> btn_BMap{this, "StrategyBtn"};
  Child<Button> btn_Log{this, "LogBtn"};
  Child<Button> btn_Sailor{this, "SailorBtn"};
  Child<Button> btn_Recruit{this, "Recruit"};
  Child<Button> btn_Office{this, "Event"};
  UIMsgHandler* msgHandler = nullptr;  // owns the bar
  SimpleCallbackOf<Shared<KeldLogData>> LogTipsCb;
  Ref<KeldTaskWidget> MainTaskBtn;
  Ref<KeldSideTaskWidget> SideTaskBtn;
  Ref<KeldAchieveWidget> AchieveBtn;
  Ref<KeldTradeWidget> TradeWidget;
  Ref<KeldWarshipWidget> WarshipWidget;
  Ref<KeldLogTipsWidget> LogTipsWidget;
  Ref<WarTipsWidget> warTipsWidget;

  virtual void SetUIMsgHandler(UIMsgHandler* handler) { msgHandler = handler; }
  void RefreshInfo();
  void CheckShowTips();
  void HideLogTips();
  void ShowLogTips(const Shared<KeldLogData>& logData);
  void SetWarTipClick(SimpleCallback cb);
  void ShowMapDot();

  // What the tutorial opens one by one; each is remembered for later bars.
  void OpenTaskBtns();
  void OpenTradeWidget();
  void OpenMapState() { OpenButton_(UIOpenState{1}); }
  void OpenFleetState() { OpenButton_(UIOpenState{5}); }
  void OpenSailorState() { OpenButton_(UIOpenState{4}); }
  void OpenPortState() { OpenButton_(UIOpenState{2}); }
  void OpenLogState() { OpenButton_(UIOpenState{8}); }
  void OpenWarshipState();
  void ForceClickMap() { btn_Map->Press(); }
  void ForceClickFleet() { btn_Fleet->Press(); }
  void ForceClickPort() { btn_Port->Press(); }

 protected:
  void Init() override;
  void Update() override;

 private:
  void Send_(const char* message);
  void OnMap_();
  void OnLog_();
  void OnOffice_();
  void OpenButton_(UIOpenState state);
  void ShowButtons_();
  void ShowFullStorage_();

  Child<Object> logSpot_{this, "LogInfoSpot"}, warSpot_{this, "WarTipsSpot"};
  Child<Object> ts_PortMark{this, "PortBtn/PortMark"};
  Child<Object> mapDot_{this, "MapBtn/RedDotPos/RedDot"};
  Ref<RedDotControl> SailorDot, PortDot, FleetDot, LogDot, OfficeDot, PubDot;
};

}  // namespace KeldSea
