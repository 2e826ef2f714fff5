// Presents a sailor who has just joined the fleet: face, name and a happy line.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class GetMarinerPanel : public PanelBase {
 public:
  using PanelBase::Init;
  void Init(Object* parent, const std::string& id, SimpleCallback onOK);
  void OnOKClick();

 private:
  Child<Text> txt_Name{this, "Ribbon/SeaManName"}, txt_Talk{this, "TidBacKGround/TalkMSG"};
  Child<Image> img_Icon{this, "SeaMan"};
  Child<Button> btn_OK{this, "Button"};
  SimpleCallback OKCallback;
};
