// A row or grid of the first mode's materials: the children "Material0", "Material1" … of a list, each with
// picture, amount and name. Slots that are left over are hidden.
#pragma once

#include <string>
#include <vector>

class Object;

struct MaterialSlots {
  using Mats = std::vector<std::pair<std::string, int>>;
  static void Show(const Object& list, int slots, const Mats& mats);
};
