// The button of the fame task that the player has taken on. It glows until he has looked at what is new.
#pragma once

#include "ui/task/HudTaskButton.h"

namespace KeldSea {

class KeldAchieveWidget : public HudAchieveButton {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Task/AchieveBtn";
  static KeldAchieveWidget* CreatMe(Object* parent, SimpleCallback begin = {}, SimpleCallback exit = {});

 protected:
  bool HasNews_() const override;
  TaskPanel* OpenPanel_() override;
};

}  // namespace KeldSea
