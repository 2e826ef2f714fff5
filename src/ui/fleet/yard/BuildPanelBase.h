// What ordering a ship and ordering equipment have in common: the shipwright beside the panel, the price or
// the reason for a lock, and the test that the player can pay. Paying and starting the job is left to whoever
// opened it.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class BuildingData_Shipyard;
class KeldNpcChat;

class BuildPanelBase : public KeldPanelBase {
 public:
  static constexpr const char* UnlockStr = "造船厂{0}级解锁";
  static constexpr int PageCap = 8;

  void Kill(SimpleCallback cb = {}) override;
  void OnBack_() { Kill(BackCb); }

  Shared<BuildingData_Shipyard> BuildingData;
  Ref<KeldNpcChat> chatObj;
  SimpleCallback BackCb;

 protected:
  void Open_(const char* greeting, const char* lackMatTalk);
  void ShowCosts_(const KeldGameUtils::Mats& costs, int minutes);
  void ShowLock_(const std::string& reason);
  virtual void Order_() = 0;  // what is shown

  Child<Object> select_{this, "root/Select"}, sheet_{this, "root/Detail/Sheet"};

 private:
  void OnBuild_();

  KeldGameUtils::Mats costs_;
  const char* lackMatTalk_ = "";
  Child<Button> BackBtn{this, "root/BackBtn"}, BuildBtn{this, "root/Detail/BuildBtn"};
  Child<Object> chatPos_{this, "ChatPos"}, price_{this, "root/Detail/Costs/Price"},
      costRoot{this, "root/Detail/Costs/Price/Items"};
  Child<Text> GoldText{this, "root/Detail/Costs/Price/Gold/num"},
      timeText{this, "root/Detail/Costs/Price/Time/num"}, unlockText{this, "root/Detail/Costs/Unlock"};
};

}  // namespace KeldSea
