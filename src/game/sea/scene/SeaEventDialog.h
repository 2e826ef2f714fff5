// What the player is asked when the fleet meets a sea event, or picks one from the port office's list: who is
// there, how strong, what it costs to go, and whether to.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KXEventData;
class KeldNpcChat;
class MapEventControlWidget;

class SeaEventDialog : public ViewObjBase {
 public:
  static constexpr const char *LackWalletTalk = "fnchat272", *LackPoliceTalk = "fnchat355",
                              *BattleTeamLockTalk = "fnchat328", *LackBattleTeamTalk = "fnchat327";
  static SeaEventDialog* CreatMe(Object* parent, const Shared<KXEventData>& eventData,
                                 SimpleCallback exitCb = {});
  static SeaEventDialog* CreatOfficeDialog(Object* parent, const Shared<KXEventData>& eventData,
                                           SimpleCallback enterEventCb = {});

  Shared<KXEventData> EventData;
  Ref<KeldNpcChat> NpcChat;
  Ref<MapEventControlWidget> MapEventControl;
  SimpleCallback ExitCallback, EnterEventCallback;

  void Kill();

 private:
  bool office_ = false;
  void Talk_();
  void Choice_();
  void Refuse_();
  void Confirm_();
  void ConfirmOffice_();
  void Shortage_(const std::string& talkId);
};

}  // namespace KeldSea
