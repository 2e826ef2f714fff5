// A new rank: the old title and the new one, and what it allows.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldAchRewardPanel : public KeldPanelBase {
 public:
  SimpleCallback ReturnCallback;
  void OnReturnClick() { Kill(ReturnCallback); }

 protected:
  void Init() override;

 private:
  Child<Text> txt_Title{this, "root/Badge/Describe/Title/LName"},
      txt_NextTitle{this, "root/Badge/Describe/Title/RName"},
      txt_Ports{this, "root/Badge/Describe/port/RName"}, txt_Office{this, "root/Badge/Describe/govern/RName"};
  Child<Image> img_Badge{this, "root/Badge/Badge"};
  Child<Button> btn_Main{this, "root/MainBG"};
};

}  // namespace KeldSea
