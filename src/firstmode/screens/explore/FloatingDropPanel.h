// Shows the story of something adrift in two steps, and what was found. Floating fills it and closes it; the
// panel itself only knows whether the find can be plundered.
#pragma once

#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class FloatingDropPanel : public PanelBase {
 public:
  static constexpr int maxMatCap = 5;
  void Init_();

  void ShowThing(const std::string& type);  // its picture
  void ShowInfo0(const std::string& Info0);
  void ShowInfo1(const std::string& Info1);
  void ShowMats(const std::string& MatInfos);  // decides on the left button, too
  void SetLeftButton(const std::string& Name, SimpleCallback onClick, bool interactable);
  void SetRightButton(const std::string& Name, SimpleCallback onClick, bool interactable);

 private:
  void ShowPlunder(bool isAnything);

  Child<Animator> sea_{this, "Sea"};
  Child<Object> things_{this, "Sea/Thing"}, onceInHalfAYear_{this, "Button (1)/Once"};
  Child<Text> txt_Info0{this, "Area (1)/TextData"}, txt_Info1{this, "Area (2)/TextData"};
  Child<Object> ts_Info0{this, "Area (1)"}, ts_Info1{this, "Area (2)"}, ts_Mats{this, "Area (3)"};
  Child<Object> MatsFather{this, "Area (3)/MaterialList"}, nothing_{this, "Area (3)/Nothing"};
  Child<Text> txt_PlunderHint{this, "ButtonInfo (1)"};
  Child<Button> btn_left{this, "Button (1)"}, btn_right{this, "Button (2)"};
};
