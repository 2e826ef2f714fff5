// The button of the story's current task. It glows until the player has read it.
#pragma once

#include "ui/task/HudTaskButton.h"

namespace KeldSea {

class KeldMainTaskPanel;

class KeldTaskWidget : public HudTaskButton {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Task/MainTaskBtn";
  static KeldTaskWidget* CreatMe(Object* parent, SimpleCallback begin = {}, SimpleCallback exit = {});

  Ref<KeldMainTaskPanel> MainTaskpanel;

  void OnStateChange();
  void ShowTaskUI(SimpleCallback cb);  // cb: the panel has closed
  void OnTaskExit(SimpleCallback cb);
  void ForceTaskExit(SimpleCallback cb) { OnTaskExit(std::move(cb)); }
  void SetRewardCallback(SimpleCallback cb);
  void OpenUIState();

 protected:
  void Init() override;

 private:
  void OnExitEnd_(SimpleCallback cb);
};

}  // namespace KeldSea
