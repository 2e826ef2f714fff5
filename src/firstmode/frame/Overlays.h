// The end of a game, and the name over a building's room.
#pragma once

#include "engine/ui/Widgets.h"
#include "firstmode/frame/SmallWidgets.h"
#include "ui/framework/PanelBase.h"

class GameOverPanel : public PanelBase {
 public:
  void Init_(SimpleCallback onExit);
  void OnExit();

 private:
  Child<Button> btn_Close{this, "button"};
  SimpleCallback OnExitCb;
};

// It also puts the room's quit button on the bar below.
class IndoorTitlePanel : public PanelBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/IndoorTitlePanel";
  using PanelBase::Init;
  void Init(const std::string& titleStr, SimpleCallback exitCallback);
  void OnExit();

 private:
  Child<Text> Title{this, "root/Text"};
  SimpleCallback exit_cb;
  Ref<ExitWidget> exitWidget;
};
