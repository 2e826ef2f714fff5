// How many units a caravan loads: every figure of the route, a slider, and what the whole will cost and
// bring. The slider spans the caravan's hold, and stops at what the port has in stock.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"

namespace KeldSea {

class KeldNpcChat;
class KeldTalkChoice_Cost;
class TradeTeamData;

class TradeSettingWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Trade/TradeRepeatConfirm";
  using Team = Shared<TradeTeamData>;
  static TradeSettingWidget* CreatMe(Object* parent);
  using ViewObjBase::Init;
  void Init(const std::string& sport, const std::string& eport, const Team& team);

  int MinVal = 1, MaxVal = 0, RMaxVal = 0, StartVal = 0, CurVal = 0;
  bool IsLackGolds = false;
  std::string Sport, Eport;
  Team TradeTeam;
  SimpleCallback CancelCb;
  SimpleCallback_Int OkCb;
  Ref<KeldTalkChoice_Cost> Answers;

  Object* GetConfirmBtn() const;
  void ForceChangeHalf() { sld_Count->SetValue(static_cast<float>(StartVal / 2)); }
  void ForceClickConfirm() { OnConfirm_(); }

 private:
  void ShowProfit_();
  void OnSlide_(float value);
  void Step_(int by);
  void OnConfirm_();
  int buyUnit_ = 0, profitUnit_ = 0;

  Child<Object> lines_{this, "root/Facts"}, totals_{this, "root/Totals"}, warning_{this, "root/Warning"};
  Child<Slider> sld_Count{this, "root/Choose/Slider"};
  Child<Text> txt_Count{this, "root/Choose/Num"};
  Child<Button> btn_Add{this, "root/Choose/add"}, btn_Minus{this, "root/Choose/minus"};
  Child<Object> answerSpot_{this, "root/BotInfoSpot"};
};

// What a captain says to a route, before it is set and before it is sailed.
class TradeSettingTool {
 public:
  using Team = TradeSettingWidget::Team;
  static KeldNpcTalkStruct GetTradeOpenTalk(const std::string& sport, const std::string& eport,
                                            const Team& team);
  // A route that loses money asks once more.
  static void SetTrade(KeldNpcChat* npcChat, const std::string& sport, const std::string& eport,
                       const Team& team, SimpleCallback cancelCb, SimpleCallback okCb);
};

}  // namespace KeldSea
