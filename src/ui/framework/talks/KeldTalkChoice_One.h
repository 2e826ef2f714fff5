// One answer, such as "好的". It stays after a press and goes with its talk.
#pragma once

#include "ui/framework/talks/TalkChoiceBase.h"

namespace KeldSea {

class KeldTalkChoice_One : public TalkChoiceBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Common/TalkChoice_1";
  static KeldTalkChoice_One* CreateMe(Object* parent, SimpleCallback cb, const std::string& BtnStr,
                                      bool autoKill = false);
  void OnClick() { Answer(callback); }
  void SetBtnInteractable(bool interactable) { mainBtn->SetInteractable(interactable); }
  Object* GetMainBtn() const { return mainBtn->object(); }

 private:
  Child<Button> mainBtn{this, "YesBtn"};
  SimpleCallback callback;
};

}  // namespace KeldSea
