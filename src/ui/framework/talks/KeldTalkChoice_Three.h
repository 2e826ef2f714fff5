// Three answers. As callers write them, the right one comes first.
#pragma once

#include "ui/framework/talks/TalkChoiceBase.h"

namespace KeldSea {

class KeldTalkChoice_Three : public TalkChoiceBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Common/TalkChoice_3";
  static KeldTalkChoice_Three* CreateMe(Object* parent, SimpleCallback cb_r, const std::string& str_r,
                                        SimpleCallback cb_m, const std::string& str_m, SimpleCallback cb_l,
                                        const std::string& str_l, bool autoKill);
  void SetLeftInteractable(bool interactable) { btnLeft->SetInteractable(interactable); }
  void SetMidInteractable(bool interactable) { btnMid->SetInteractable(interactable); }
  void SetRightInteractable(bool interactable) { btnRight->SetInteractable(interactable); }
  Object* MidRedDotSpot() const { return object()->Find("MidBtn/RedDotPos"); }
  Object* RightRedDotSpot() const { return object()->Find("RightBtn/RedDotPos"); }
  Object* GetRightBtnPos() const { return btnRight->object(); }
  void ForceClickRight() { OnClickRight_(); }

 private:
  void OnClickLeft_() { Answer(leftCb); }
  void OnClickMid_() { Answer(midCb); }
  void OnClickRight_() { Answer(rightCb); }
  Child<Button> btnLeft{this, "LeftBtn"};
  Child<Button> btnMid{this, "MidBtn"};
  Child<Button> btnRight{this, "RightBtn"};
  SimpleCallback leftCb, midCb, rightCb;
};

}  // namespace KeldSea
