// The fame officer's table: the rank and its progress above, and below either the three tasks on offer or the
// one that has been taken. It only shows, and tells the dialog what was pressed.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class ForceTasItemWidget;
class KeldChildAchData;
class KeldRewardItem;
class KeldTalkChoice_One;
class KeldTalkChoice_Two;

class ForceTaskWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Task/FameTaskUI";
  static constexpr size_t TaskMaxCount = 3;
  static ForceTaskWidget* CreatMe(Object* parent);

  SimpleCallback_String SelectTaskCb;
  SimpleCallback ExitCb, StopTaskCb, InvestCb;
  std::vector<Ref<ForceTasItemWidget>> ForceTaskItems;

  void Show();
  Object* GetChoiceSpot() const { return choiceSpot_.Get(); }
  void OnSelectTask(const std::string& id) { SelectTaskCb(id); }
  void OnExit() { ExitCb(); }
  void OnStopTask() { StopTaskCb(); }
  void OnInvest() { InvestCb(); }

 protected:
  void Init() override;

 private:
  void ShowHeadInfo();
  void ShowSelectTaskInfo();
  void ShowCurTask(const KeldChildAchData& task);

  Ref<KeldTalkChoice_One> Choice_One;
  Ref<KeldTalkChoice_Two> Choice_Two;
  std::vector<Ref<KeldRewardItem>> taskRewards;
  Child<Object> choiceSpot_{this, "root/BotInfoSpot"}, go_Offers{this, "root/Board/Get"},
      go_Taken{this, "root/Board/HaveGet"}, ts_Rewards{this, "root/Board/HaveGet/Rewards"};
  Child<Image> img_Icon{this, "root/Board/HaveGet/Icon"};
  Child<Text> txt_Title{this, "root/Board/Head/Title"}, txt_Done{this, "root/Board/Head/Done/Value"},
      txt_Days{this, "root/Board/Head/Days/Value"}, txt_Info{this, "root/Board/HaveGet/Info"},
      txt_Progress{this, "root/Board/HaveGet/Progress"};
};

}  // namespace KeldSea
