// The gold and the materials that a cabin's next level or a sailor's next star costs.
#pragma once

#include <string>
#include <vector>

class Button;
class CabinData;
class SailorData;

struct RaiseCost {
  struct Material {
    std::string id;
    int count;
  };

  static RaiseCost Of(const CabinData& cabin);  // at the highest level: without materials
  static RaiseCost Of(const SailorData& sailor);

  bool Pay() const;  // or tells the player what is lacking, and takes nothing
  // The price goes into the button's "CostData". Without the gold it cannot be pressed and its "Text" is red.
  void ShowOn(Button& button, const std::string& label) const;

  int gold = 0;
  std::vector<Material> materials;
};
