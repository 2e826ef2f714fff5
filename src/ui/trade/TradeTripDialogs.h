// The talks with the captain of a caravan on its way, one for each way it can be on. They open from the
// fold-out list.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class TradeTeamData;

class TradeTeamDialog : public TownDialog {
 public:
  using Team = Shared<TradeTeamData>;
  Team TradeTeam;

 protected:
  template <class T>
  static T* Open_(const char* name, const Team& team, SimpleCallback quitCb) {
    T* dialog = Make_<T>(name, KeldUIManager::GetSceneUIRoot(), std::move(quitCb));
    dialog->TradeTeam = team;
    dialog->InitTalk();
    return dialog;
  }
  KeldNpcTalkStruct Talk_(const char* id, const std::vector<std::string>& values = {}) const;
  void Ask_(const char* left, SimpleCallback onLeft, const char* right, SimpleCallback onRight);
  bool HasArrived_() const;          // the trip goes on under the talk
  std::string BackTimeStr_() const;  // if it turned round now
};

// On the way to a new home.
class TradeDispatchDialog : public TradeTeamDialog {
 public:
  static TradeDispatchDialog* CreatMe(const Team& team, SimpleCallback quitCb) {
    return Open_<TradeDispatchDialog>("TradeDispatchDialog", team, std::move(quitCb));
  }
  void InitTalk();

 private:
  void Warn_();
  void Stop_();
};

// At the new home, if that still takes it in.
class TradeDispatchOverDialog : public TradeTeamDialog {
 public:
  static TradeDispatchOverDialog* CreatMe(const Team& team, SimpleCallback quitCb) {
    return Open_<TradeDispatchOverDialog>("TradeDispatchOverDialog", team, std::move(quitCb));
  }
  void InitTalk();

 private:
  void DispatchOver_();
  void OnEnemyPort_();
};

// Trading.
class TradeCancelDialog : public TradeTeamDialog {
 public:
  static TradeCancelDialog* CreatMe(const Team& team, SimpleCallback quitCb) {
    return Open_<TradeCancelDialog>("TradeCancelDialog", team, std::move(quitCb));
  }
  void InitTalk();

 private:
  void Warn_();
  void Stop_();
};

// The goods are sold and the money is paid: the caravan's account, and where it goes next.
class TradeCompleteSetDialog : public TradeTeamDialog {
 public:
  static TradeCompleteSetDialog* CreatMe(const Team& team, SimpleCallback quitCb) {
    return Open_<TradeCompleteSetDialog>("TradeCompleteSetDialog", team, std::move(quitCb));
  }
  void InitTalk();
  void SetFaild();  // the caravan is dissolved
  void OnEditorShip();

 private:
  void ShowChoice_();
  void SetStay_();
  void SetBack_();
};

// On the way home.
class TradeBackDialog : public TradeTeamDialog {
 public:
  static TradeBackDialog* CreatMe(const Team& team, SimpleCallback quitCb) {
    return Open_<TradeBackDialog>("TradeBackDialog", team, std::move(quitCb));
  }
  void InitTalk() { SayAndQuit_(Talk_("fnchat320")); }
};

}  // namespace KeldSea
