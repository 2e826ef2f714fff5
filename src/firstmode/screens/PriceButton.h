// A button that buys something for gold.
#pragma once

#include "config/GameConfig.h"
#include "engine/ui/Widgets.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameUtils.h"

// While the fleet cannot pay, the button is off and its label red.
inline void ShowPrice(Button& button, const std::string& label, int price) {
  const bool enough = MyFleetData().Gold >= price;
  button.SetInteractable(enough);
  button.SetLabel(enough ? label : GameUtils::GetColorStr(label, GameConfig::LackGoldCol));
}
