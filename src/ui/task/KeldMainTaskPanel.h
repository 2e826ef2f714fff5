// What the story asks for now: its title, what it is about, and what to do.
#pragma once

#include <string>
#include <vector>

#include "engine/ui/Widgets.h"
#include "ui/task/TaskPanel.h"

namespace KeldSea {

class KeldRewardItem;

class KeldMainTaskPanel : public TaskPanel {
 public:
  SimpleCallback ExitCallback, RewardCallback;
  std::string curTaskId;
  std::vector<Ref<KeldRewardItem>> RewardLs;
  bool isAnim = false;  // it is closing

  void RefreshInfo();
  void OnExit();

 protected:
  void Init() override;

 private:
  Child<Text> txt_Title{this, "root/TitleBG/Title"};
  Child<Text> txt_Discus{this, "root/Task/MainTaskBG/StoryIntreduceData"};
  Child<Text> txt_Target{this, "root/Task/MainTaskBG/StoryTipsData"};
  Child<Object> ts_RewardRoot{this, "root/Rewards/List/RewardItems"};
  Child<Button> btn_Close{this, "root/CloseButton"};
};

}  // namespace KeldSea
