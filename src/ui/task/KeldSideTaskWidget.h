// The button of the side stories. It glows when one was accepted or ended, until the list has been opened.
#pragma once

#include "ui/task/HudTaskButton.h"

namespace KeldSea {

class KeldSideTaskPanel;

class KeldSideTaskWidget : public HudTaskButton {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Task/SideTaskBtn";
  static KeldSideTaskWidget* CreatMe(Object* parent, SimpleCallback begin = {}, SimpleCallback exit = {});

  Ref<KeldSideTaskPanel> FameTaskPanel;

  void UpdateTips();
  void OnOpen();  // its panel
  void OnExit();
  void OpenUIState();

 protected:
  void Init() override;

 private:
  void OnExitEnd_();
};

}  // namespace KeldSea
