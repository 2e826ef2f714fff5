// The button of the side stories. It glows when one was accepted or ended, until the list has been opened.
#pragma once

#include "ui/task/HudTaskButton.h"

namespace KeldSea {

class KeldSideTaskWidget : public HudAchieveButton {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Task/SideTaskBtn";
  static KeldSideTaskWidget* CreatMe(Object* parent, SimpleCallback begin = {}, SimpleCallback exit = {});

 protected:
  bool HasNews_() const override;
  TaskPanel* OpenPanel_() override;
};

}  // namespace KeldSea
