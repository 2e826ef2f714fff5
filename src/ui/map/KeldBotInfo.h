// The button bar at the bottom. A press only sends a message to the scene's UI, which knows what it opens there. Around
// the buttons: red dots, tasks, the fold-out lists of caravans and war fleets, tips about attacks and fresh news.
#pragma once

#include <memory>

#include "core/ViewObjBase.h"
#include "engine/base/Single.h"

class Button;

namespace KeldSea {

class KeldLogData;
class UIMsgHandler;

class KeldBotInfo : public ViewObjBase {
 public:
  static KeldBotInfo* CreatMe(Object* parent);
  inline static Ref<KeldBotInfo> me;  // the newest

  Ref<Button> btn_Port, btn_Fleet, btn_Map, btn_BMap, btn_Log, btn_Sailor, btn_Recruit, btn_Office;
  UIMsgHandler* msgHandler = nullptr;  // owns the bar
  SimpleCallbackOf<std::shared_ptr<KeldLogData>> LogTipsCb;

  virtual void SetUIMsgHandler(UIMsgHandler* handler) { msgHandler = handler; }
  void RefreshInfo();
  void CheckShowTips();
  void HideLogTips();
  void ShowLogTips(const std::shared_ptr<KeldLogData>& logData);
  void SetWarTipClick(SimpleCallback cb);
  void ShowMapDot();

  // What the tutorial opens one by one; each is remembered for later bars.
  void OpenTaskBtns();
  void OpenTradeWidget();
  void OpenMapState();
  void OpenFleetState();
  void OpenSailorState();
  void OpenPortState();
  void OpenLogState();
  void OpenWarshipState();
  void ForceClickMap();
  void ForceClickFleet();
  void ForceClickPort();
};

}  // namespace KeldSea
