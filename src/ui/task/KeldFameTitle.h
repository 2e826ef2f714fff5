// The way to the next rank: its title, how much fame it asks for, and how many of its tasks are handed in.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldFameTitle : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Task/FameTask/FameTitleInfo";
  static KeldFameTitle* CreatMe(Object* parent);
  void Show();

 protected:
  void Init() override { Show(); }

 private:
  Child<Object> go_Next{this, "FameInfo"};
  Child<Object> go_Max{this, "MaxInfo"};
  Child<Text> txt_Title{this, "FameInfo/NameTitle/Name"};
  Child<Text> txt_Tasks{this, "FameInfo/Reward/Title/num"};
  Child<Image> img_Next{this, "FameInfo/Reward/Reward"};
  Child<Text> txt_Fame{this, "Progress/Slider/Text"};
  Child<Text> txt_Hint{this, "Progress/Text"};
  Child<Slider> slider_{this, "Progress/Slider/BG"};
  Child<Text> txt_Max{this, "MaxInfo/Name"};
  Child<Image> img_Max{this, "MaxInfo/RewardMax"};
};

}  // namespace KeldSea
