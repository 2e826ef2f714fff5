// How a sea event ended: what happened, then the rewards or the losses.
#pragma once

#include <string>

#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class SeaEventResultPanel : public KeldPanelBase {
 public:
  void Init(const std::string& eid, bool isWin, const Dic<std::string, int>& rewardInfo,
            SimpleCallback exitCb);
  // Pirates that gave way: everything at once.
  void InitPirateMod(const std::string& title, const std::string& s0, const std::string& s1,
                     const Dic<std::string, int>& rewardInfo, SimpleCallback exitCb);

  Dic<std::string, int> RewardInfo;
  SimpleCallback ExitCallback;
  bool IsWin = false;

 protected:
  void Init() override;

 private:
  void OnConfirmClick();
  void Quit_();
  void ShowResult();
  void ShowRewards();
  void ShowLosses();
  Child<Text> Title{this, "root/TitleBG/text"};
  Child<Text> Info1{this, "root/Area1/TextData"};
  Child<Text> Info2{this, "root/Area2/TextData"};
  Child<Object> Area2{this, "root/Area2"};
  Child<Object> Area3{this, "root/Area3"};
  Child<Object> Victory{this, "root/Area3/Victory"};
  Child<Object> Lose{this, "root/Area3/Lose"};
  Child<Image> scene_{this, "root/Area3/Victory/Scene/scene"};
  Child<Object> flotsam_{this, "root/Area3/Victory/Scene/flotsam"};  // only pirates leave it
  Child<Object> rewards_{this, "root/Area3/Victory/MaterialList"};
  Child<Text> lostSailors_{this, "root/Area3/Lose/MaterialList/Sailor/text"};
  Child<Object> food_{this, "root/Area3/Lose/MaterialList/Food"};
  Child<Text> savedFood_{this, "root/Area3/Lose/MaterialList/Food/text"};
  Child<Button> ConfirmBtn{this, "root/ConfirmBtn"};
  Child<Text> ConfirmBtnText{this, "root/ConfirmBtn/Text"};
};

}  // namespace KeldSea
