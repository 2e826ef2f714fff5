// Somebody speaks to the player: face, name, a typed line, and room for answers.
//
// Whoever opened it either lets it offer "好的" and close, or is told when the line has been read, puts
// answers or widgets of its own at the widget spot, and then reloads the box with the next line or kills it.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/UIObjBase.h"
#include "ui/framework/talks/AutoText.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"

namespace KeldSea {

class KeldNpcChat : public UIObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Common/NpcChat";
  static KeldNpcChat* CreateMe(const KeldNpcTalkStruct& talk, SimpleCallback killCb,
                               SimpleCallback talkEndCb);
  // A small box at that place of a panel. Its line types itself, and all touches are left to the panel.
  static constexpr const char* AsideRes = "Prefab/KeldSeaMod/UI/Common/NpcChatAside";
  static KeldNpcChat* CreateAside(const std::string& talkId, Object* place);

  void Reload(const KeldNpcTalkStruct& talk, SimpleCallback action);
  void Reload(const std::string& tid, SimpleCallback action);
  void SetTalkPosition(Vector2 pos);  // in the world
  Object* GetWidgetSpot() const { return spot_.Get(); }
  void SetAutoClose(bool bo) { isAutoClose = bo; }  // offers "好的" at the end
  void Kill();
  void ForceTalkEnd() { TalkEnd(); }
  void ForceClose() { Kill(); }
  Object* GetClosBtn() const;  // "好的"; nullptr while there is none
  void OnClick();

  static inline Ref<KeldNpcChat> Me;  // made last

 protected:
  void Init() override;

 private:
  void Show(const KeldNpcTalkStruct& talk, bool leadsOn);  // or the answers are there already
  void TalkEnd();
  Child<Object> TalkPart{this, "talk"};
  Child<Object> text_{this, "talk/TalkTextObj"};
  Child<Object> spot_{this, "talk/TalkChoiceSpot"};
  Child<Image> IconLeft{this, "talk/icon"};
  Child<Text> NameLeft{this, "talk/name"};
  Child<Button> ClickButton{this, "background_btn"};
  Ref<AutoText> TextLeft;
  SimpleCallback KillCb, TalkEndCb;
  bool Stop = false, isAutoClose = false;
};

}  // namespace KeldSea
