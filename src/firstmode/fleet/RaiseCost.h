// The gold and the materials that a cabin's next level or a sailor's next star costs. It is paid like
// something made in a workshop.
#pragma once

#include <string>

#include "firstmode/port/workshop/Cost.h"

class Button;
class CabinData;
class SailorData;

struct RaiseCost : WorkshopCost {
  using WorkshopCost::WorkshopCost;
  static RaiseCost Of(const CabinData& cabin);  // at the highest level: without materials
  static RaiseCost Of(const SailorData& sailor);

  // The price goes into the button's "CostData". Without the gold it cannot be pressed and its "Text" is red.
  void ShowOn(Button& button, const std::string& label) const;
};
