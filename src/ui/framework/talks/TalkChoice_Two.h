// Two answers at the end of a dialog; the row goes after a press.
#pragma once

#include "ui/framework/talks/TalkChoiceBase.h"

class TalkChoice_Two : public TalkChoiceBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/TalkChoice_2";
  static TalkChoice_Two* CreateMe(Object* parent, SimpleCallback cb_l, SimpleCallback cb_r,
                                  const std::string& BtnStrLeft, const std::string& BtnStrRight);
  void OnClickLeft() { Answer(cb_left); }
  void OnClickRight() { Answer(cb_right); }

 private:
  Child<Button> left_{this, "NoBtn"};
  Child<Button> right_{this, "YesBtn"};
  SimpleCallback cb_left, cb_right;
};
