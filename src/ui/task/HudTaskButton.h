// What the three task buttons above the bottom bar share: a badge that glows while there is news, and a panel
// that opens over the button. While it is open the button stands above it and takes no touches.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class TaskPanel;

class HudTaskButton : public ViewObjBase {
 public:
  SimpleCallback BeginCallback, ExitCallback;

 protected:
  void Raise_(const char* clip);  // its panel opens
  void Lower_();                  // and has gone

  Child<Button> btn_Widget{this, "BtnArea"};
  Child<Object> Flash{this, "Fx_SuperPassive"};
  Child<Animator> Anim{this, ""};
  Child<Canvas> canvas{this, ""};
};

// The two beside the story's: of the fame task and of the side stories. They come into play together.
class HudAchieveButton : public HudTaskButton {
 public:
  Ref<TaskPanel> FameTaskPanel;

  void UpdateTips() { Flash->SetActive(HasNews_()); }
  void OnOpen();  // its panel
  void OnExit();
  void OpenUIState();

 protected:
  void Init() override;
  virtual bool HasNews_() const = 0;
  virtual TaskPanel* OpenPanel_() = 0;  // its news count as read; none without a screen

 private:
  void OnExitEnd_();
};

}  // namespace KeldSea
