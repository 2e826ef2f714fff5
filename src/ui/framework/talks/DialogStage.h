// The two halves of a story dialog, above and below, in which the speakers take turns. A half keeps its last
// line until its speaker talks again. Shared by the dialogs of both modes, which decide what comes next.
#pragma once

#include "core/values/NpcTalkStruct.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/talks/AutoText.h"

class DialogStage : public ViewObjBase {
 public:
  void Prepare(const std::vector<std::string>& lines);  // all that will be said
  void Show(const NpcTalkStruct& line,
            const std::string& iconPath);  // part "1" speaks above, everybody else below
  bool Flush();  // completes a line that is still being typed; false when there was none
  void Clean();
  void LeaveSights();  // before it closes
  void HideBoth();
  void HideTags();  // a touch leads nowhere now
  Object* BottomSpot() const { return spot_.Get(); }
  Button* ClickButton() const { return background_.Get(); }  // covers the screen

 protected:
  void Init() override;

 private:
  struct Half {
    Half(Component* owner, const char* root, const char* text, const char* icon, const char* name)
        : object(owner, root), text(owner, text), icon(owner, icon), name(owner, name) {}
    Child<Object> object, text;
    Child<Image> icon;
    Child<Text> name;
    Ref<AutoText> typed;
  };
  static void Light_(Half& half, bool speaks);
  Half up_{this, "body/t_up", "body/t_up/TalkTextObj", "body/t_up/icon", "body/t_up/name"};
  Half down_{this, "body/t_down", "body/t_down/TalkTextObj", "body/t_down/icon", "body/t_down/name"};
  Child<Object> sights_{this, "Sights"}, spot_{this, "BottomSpot"};
  Child<Button> background_{this, "background_btn"};
};
