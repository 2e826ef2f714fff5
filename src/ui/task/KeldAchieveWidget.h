// The button of the fame task that the player has taken on. It glows until he has looked at what is new.
#pragma once

#include "ui/task/HudTaskButton.h"

namespace KeldSea {

class KeldFameTaskPanel;

class KeldAchieveWidget : public HudTaskButton {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Task/AchieveBtn";
  static KeldAchieveWidget* CreatMe(Object* parent, SimpleCallback begin = {}, SimpleCallback exit = {});

  Ref<KeldFameTaskPanel> FameTaskPanel;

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
