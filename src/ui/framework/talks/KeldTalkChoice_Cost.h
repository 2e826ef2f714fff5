// Two answers, the right one with what it costs; before both stands what the player has.
#pragma once

#include "ui/framework/talks/TalkChoiceBase.h"

namespace KeldSea {

class KeldTalkChoice_Cost : public TalkChoiceBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Common/TalkChoice_Cost";
  static KeldTalkChoice_Cost* CreateMe(Object* parent, SimpleCallback cb_l, SimpleCallback cb_r,
                                       const std::string& str_l, const std::string& str_r, bool autoKill);
  void SetCost(const std::string& matId, int cost);  // negative: it is taken; red when that cannot be paid
  void OnClickLeft() { Answer(cb_left); }
  void OnClickRight() { Answer(cb_right); }
  void SetRightBtnInteractable(bool interactable) { btnRight->SetInteractable(interactable); }
  Object* GetLeftBtn() const { return btnLeft->object(); }
  Object* GetRightBtn() const { return btnRight->object(); }

 private:
  Child<Text> txt_Left{this, "NoBtn/Text"};
  Child<Text> txt_Right{this, "YesBtn/Text"};
  Child<Text> txt_Cost{this, "YesBtn/cost/num"};
  Child<Text> txt_Have{this, "Hold/icon/num"};
  Child<Image> img_Icon{this, "YesBtn/cost/num/icon"};
  Child<Image> img_UpIcon{this, "Hold/icon"};
  Child<Button> btnLeft{this, "NoBtn"};
  Child<Button> btnRight{this, "YesBtn"};
  SimpleCallback cb_left, cb_right;
};

}  // namespace KeldSea
