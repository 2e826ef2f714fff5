// A task that the fame officer offers, with its progress and rewards; or an empty place, which cannot be
// pressed.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldChildAchData;

// One of those rewards.
class ForceTasRewardItem : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Task/ForceTaskReward";
  static ForceTasRewardItem* CreatMe(Object* parent, const std::string& matId, int amount);

 private:
  Child<Image> img_Icon{this, "Icon"};
  Child<Text> txt_Num{this, "Num"};
};

class ForceTasItemWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Task/ForceTaskItem";
  static ForceTasItemWidget* CreatMe(Object* parent);

  Shared<KeldChildAchData> ChildAchData;
  SimpleCallback_String ClickCb;

  using ViewObjBase::Init;
  void Init(Shared<KeldChildAchData> task, SimpleCallback_String clickCb);
  void OnClick();

 private:
  void ShowEmpty();
  void ShowInfo();

  Child<Button> btn_Main{this, ""}, btn_Accept{this, "Info/Button_Invest"};
  Child<Object> go_Empty{this, "Empty"}, go_Info{this, "Info"}, ts_Rewards{this, "Info/Rewards"};
  Child<Image> img_Icon{this, "Info/Icon"}, img_Sketch{this, "Empty/sketch"};
  Child<Text> txt_Info{this, "Info/Text"}, txt_Progress{this, "Info/Progress"};
};

}  // namespace KeldSea
