// The end of an exploration: what was gathered, the sailors lost, and after a defeat the food that they leave
// and another try. It grants nothing itself, answers once, and stays until the scene goes.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class LandExploreEndUI : public ViewObjBase {
 public:
  static LandExploreEndUI* CreateMe(bool win, SimpleCallback_Bool endCb, SimpleCallback againCb);
  void ShowLand(const std::string& exploreType);  // behind it

 private:
  void ShowOutcome_();
  void ShowRewards_();
  void Answer_(SimpleCallback answer);

  bool IsWin = false;
  Child<Object> scenery_{this, "Scenery"}, gloom_{this, "gloom"};
  Child<Object> ts_Reward{this, "Rewards/RewardItems"}, noReward_{this, "Rewards/Empty"};
  Child<Object> ts_Complete{this, "TitleWin"}, ts_Lose{this, "TitleLose"}, go_Food{this, "LoseSailor/Food"};
  Child<Image> scene_{this, "Rewards/Scene"};
  Child<Object> txt_Win{this, "Rewards/VictoryInfo"}, txt_Lose{this, "Rewards/LoseInfo"};
  Child<Text> txt_Sailor{this, "LoseSailor/Sailor/Solider/text"}, txt_Food{this, "LoseSailor/Food/Food/text"};
  Child<Object> sailorLoss_{this, "LoseSailor/Sailor"}, unhurt_{this, "LoseSailor/Unhurt"};
  Child<Text> txt_Result{this, "TitleLose/Lose"};
  Child<Button> ConfirmBtn{this, "MaskBtn"}, AgainBtn{this, "AgainBtn"}, LossBtn{this, "ExitBtn"};
};

}  // namespace KeldSea
