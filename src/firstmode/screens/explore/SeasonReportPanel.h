// The first mode's paper of the season: its most notable deed, and the player's pay. What the ports return
// that he has invested in stands on a sheet of its own. Both only show; the sea's screen pays.
#pragma once

#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class SeasonReportPanel : public PanelBase {
 public:
  void Init_(SimpleCallback onReward, SimpleCallback onExit);
  void OnExitClick();

 private:
  void ShowDeed_();

  Child<Button> btn_Reward{this, "Area (2)/ViewBtn"}, btn_Exit{this, "OKBtn"};
  Child<Image> img_HeadSailorIcon{this, "Area (1)/CharacterIcon"};
  Child<Text> txt_HeadInfo{this, "Area (1)/InfoData"}, txt_HeadTalk{this, "Area (1)/TalkData"};
  Child<Text> txt_SeasonSummary{this, "Area (2)/Massage"}, txt_Date{this, "Date"};
  SimpleCallback ExitCb;
};

class SeasonRewardPanel : public PanelBase {
 public:
  static constexpr int MatCap = 28;
  void Init_(const Dic<std::string, int>& mat);

 private:
  Child<Object> NoInfo{this, "Info"}, MatsFather{this, "MaterialList"};
  Child<Button> btn_Exit{this, "Button (2)"};
};
