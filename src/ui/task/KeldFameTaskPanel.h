// The fame task that the player has taken on, how far it is and what it brings, under a strip with the way to
// the next rank.
#pragma once

#include <vector>

#include "engine/ui/Widgets.h"
#include "ui/task/TaskPanel.h"

namespace KeldSea {

class KeldChildAchData;
class KeldRewardItem;

class KeldFameTaskPanel : public TaskPanel {
 public:
  SimpleCallback ExitCb;

  void Show();
  void OnStopTask();

 protected:
  void Init() override;

 private:
  void ShowFameTaskInfo_(const KeldChildAchData& task);
  void ShowEmpty_(const char* const (&texts)[3]);
  void OnStopTaskConfirm_();

  Child<Object> go_Task{this, "root/Frametask/TaskArea"};
  Child<Object> go_Empty{this, "root/Frametask/Empty"};
  Child<Object> go_Title{this, "root/Frametask/TaskArea/Task/Text"};
  Child<Object> go_Finished{this, "root/Frametask/TaskArea/Task/FinishTxt"};
  Child<Object> go_Mark{this, "root/Frametask/TaskArea/Task/MainTaskBG/TaskIcon/num/Finish"};
  Child<Text> txt_Empty{this, "root/Frametask/Empty/Dialog/BG/Text"};
  Child<Button> btn_Stop{this, "root/Frametask/TaskArea/Task/MainTaskBG/Button_Cancel"};
  Child<Image> img_Icon{this, "root/Frametask/TaskArea/Task/MainTaskBG/TaskIcon"};
  Child<Text> txt_Task{this, "root/Frametask/TaskArea/Task/MainTaskBG/TaskIcon/StoryTipsData"};
  Child<Text> txt_Count{this, "root/Frametask/TaskArea/Task/MainTaskBG/TaskIcon/num"};
  Child<Object> ts_Rewards{this, "root/Frametask/TaskArea/Rewards/List/RewardItems"};
  Child<Object> strip_{this, "root/Frametask/FameTitleInfo"};
  Child<Object> go_RankUp{this, "root/Frametask/FameTitleInfo/Done"};
  Child<Button> btn_Close{this, "btn_Close"};
  std::vector<Ref<KeldRewardItem>> RewardLs;
  bool closing_ = false;
};

}  // namespace KeldSea
