// What an idle caravan does next: its last route again, a new one from the chart, a new home, or nothing.
#pragma once

#include "engine/base/Shared.h"
#include "ui/trade/TradeTripDialogs.h"

namespace KeldSea {

class TradeLineData;
class TradeSettingWidget;

class TradeSetDialog : public TradeTeamDialog {
 public:
  static constexpr const char *NewFleetTalk = "fnchat248", *SetFleetTalk = "fnchat238",
                              *TakenTalk = "fnchat292", *UnsafeTalk = "fnchat341",
                              *LackPolicyTalk = "fnchat273", *LackGoldTalk = "fnchat268",
                              *LackGoodsTalk = "fnchat269";
  // The one made last. After it has set a route it stays until the words that follow have been read, though
  // closed.
  inline static TradeSetDialog* Me = nullptr;
  static TradeSetDialog* CreatMe(const Team& team, SimpleCallback quitCb) {
    return Open_<TradeSetDialog>("TradeSetDialog", team, std::move(quitCb));
  }
  void InitTalk();

  SimpleCallback SetTradeCompleteCb;  // the words that follow a new route have been read
  std::string Sport, Eport;
  int TradeCount = 0;
  Ref<TradeSettingWidget> TradeSetting;
  KeldNpcTalkStruct OpenTalk;
  Ref<Object> InfoWidget;  // the answers

  void TradeAgain();
  void ChangeTrade();
  void Dispatch();

 protected:
  ~TradeSetDialog() override { Leave_(); }
  void OnDestroyed() override;

 private:
  void Leave_();
  void OnTradeSetComplete_();
  void ShowChoice_();
  void ShowInfo_() { InfoWidget->SetActive(true); }
  bool CheckTradeWorkabel_();
  bool CheckPolicyBook_();
  void Refuse_(const KeldNpcTalkStruct& talk);  // and the answers come again
  void TradeAginTalkEnd_();
  void OnRepeatComplete_(int count);
  void OnRepeatCancel_();
  void RepetComfirm_();
  void SetFleetSuccess_(const Shared<TradeLineData>& line);
  void OpenMap_();
  void OnMapQuit_();

  bool isTelling_ = false;
};

}  // namespace KeldSea
