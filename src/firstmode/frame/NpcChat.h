// Somebody speaks to the player of the first mode: face, name, typed lines, and room for answers. One at a
// time.
//
// Made without an action it offers "好的" after the last line and closes. With one, its owner is told when
// the lines have been read, puts widgets at the widget spot, reloads it, and ends it with KillSelf.
#pragma once

#include <vector>

#include "config/IconPaths.h"
#include "core/values/NpcTalkStruct.h"
#include "ui/framework/talks/AutoText.h"
#include "ui/framework/talks/TalkChoiceBase.h"

class NpcChat : public ViewObjBase {
 public:
  using Talks = std::vector<NpcTalkStruct>;
  static constexpr const char* ResPath = "Prefab/UI/Panel/NpcChat";
  static constexpr const char* RoleIconPath = Icons::Role;
  static inline Ref<NpcChat> Me;

  // EndCallback runs once the box has gone. A second box is refused: it is gone at once and calls nobody.
  static NpcChat* CreateMe(const Talks& talks, SimpleCallback EndCallback, SimpleCallback Action);
  void Reload(const Talks& talks, SimpleCallback action);
  Object* GetWidgetSpot() const { return spot_.Get(); }
  void OnClick();

 protected:
  void OnDestroyed() override { callback(); }

 private:
  void NextTalk();
  void RefreshTalkPart(const NpcTalkStruct& talk);
  void TalkEnd();

  Child<Object> text_{this, "talk/TalkTextObj"}, spot_{this, "TalkChoiceSpot"};
  Child<Image> IconLeft{this, "talk/icon"};
  Child<Text> NameLeft{this, "talk/name"};
  Child<Button> ClickButton{this, "background_btn"};
  Ref<AutoText> TextLeft;
  SimpleCallback callback, ActionCb;
  bool Stop = false, OneChoice = true;
  Talks TalkList;
  size_t TalkCurIdx = 0;
};

// One answer; it goes after the press.
class TalkChoice_One : public TalkChoiceBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/TalkChoice_1";
  static TalkChoice_One* CreateMe(Object* parent, SimpleCallback cb, const std::string& BtnStr);
  void OnClick() { Answer(callback); }

 private:
  Child<Button> yes_{this, "YesBtn"};
  SimpleCallback callback;
};
