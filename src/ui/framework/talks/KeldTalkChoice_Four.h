// Four answers. As callers write them, the right one comes first.
#pragma once

#include "ui/framework/talks/TalkChoiceBase.h"

namespace KeldSea {

class KeldTalkChoice_Four : public TalkChoiceBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Common/TalkChoice_4";
  static KeldTalkChoice_Four* CreateMe(Object* parent, SimpleCallback cb_r, const std::string& str_r,
                                       SimpleCallback cb_m1, const std::string& str_m1, SimpleCallback cb_m2,
                                       const std::string& str_m2, SimpleCallback cb_l,
                                       const std::string& str_l, bool autoKill);
  void SetRightInteractable(bool interactable) { btnRight->SetInteractable(interactable); }
  void SetLeftInteractable(bool interactable) { btnLeft->SetInteractable(interactable); }
  void SetMid1Interactable(bool interactable) { btnMid1->SetInteractable(interactable); }
  void SetMid2Interactable(bool interactable) { btnMid2->SetInteractable(interactable); }
  Object* RightRedDotSpot() const { return object()->Find("RightBtn/RedDotPos"); }
  Object* Mid1RedDotSpot() const { return object()->Find("MidBtn1/RedDotPos"); }
  Object* Mid2RedDotSpot() const { return object()->Find("MidBtn2/RedDotPos"); }
  void SetMid1ExtraInfo(const std::string& info);  // a line over the first of the middle buttons

 private:
  void OnClickLeft_() { Answer(leftCb); }
  void OnClickMid1_() { Answer(mid1Cb); }
  void OnClickMid2_() { Answer(mid2Cb); }
  void OnClickRight_() { Answer(rightCb); }
  Child<Button> btnRight{this, "RightBtn"};
  Child<Button> btnMid1{this, "MidBtn1"};
  Child<Button> btnMid2{this, "MidBtn2"};
  Child<Button> btnLeft{this, "LeftBtn"};
  Child<Text> extraInfo_{this, "MidBtn1/ExtraInfo"};
  SimpleCallback leftCb, mid1Cb, mid2Cb, rightCb;
};

}  // namespace KeldSea
