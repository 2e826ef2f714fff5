// Two answers; the right one is usually what the player came for.
#pragma once

#include "ui/framework/talks/TalkChoiceBase.h"

namespace KeldSea {

class KeldTalkChoice_Two : public TalkChoiceBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Common/TalkChoice_2";
  static KeldTalkChoice_Two* CreateMe(Object* parent, SimpleCallback cb_l, SimpleCallback cb_r,
                                      const std::string& BtnStrLeft, const std::string& BtnStrRight,
                                      bool autoKill);
  void Reload(SimpleCallback cb_l, SimpleCallback cb_r, const std::string& BtnStrLeft,
              const std::string& BtnStrRight, bool autoKill);
  void OnClickLeft() { Answer(cb_left); }
  void OnClickRight() { Answer(cb_right); }
  void ForceClickRight() { OnClickRight(); }
  void SetLeftInteractable(bool interactable) { btnLeft->SetInteractable(interactable); }
  void SetRightInteractable(bool interactable) { btnRight->SetInteractable(interactable); }
  Object* RightRedDotSpot() const { return object()->Find("YesBtn/RedDotPos"); }
  Object* GetRightBtnPos() const { return btnRight->object(); }

 private:
  Child<Button> btnLeft{this, "NoBtn"};
  Child<Button> btnRight{this, "YesBtn"};
  SimpleCallback cb_left, cb_right;
};

}  // namespace KeldSea
