// An event of the first mode's calendar, in three presses: how it began, its picture, how it ended.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class SailEventPanel : public PanelBase {
 public:
  void Init_(const std::string& eventId, SimpleCallback onExit);
  void OnExit();

 private:
  Child<Button> btn_Main{this, "Button (1)"};
  Child<Text> txt_Title{this, "Title"}, txt_UpInfo{this, "Area (1)/TextData"},
      txt_Bottom{this, "Area (3)/TextData"};
  Child<Image> img_Main{this, "Area (2)/Image"};
  Child<Object> Mid{this, "Area (2)"}, Bottom{this, "Area (3)"};
  SimpleCallback ExitCb;
  int Step = 0;
};
