// The cycle of elements: a unit in one element's state takes half as much again from a hit of the next
// element.
#pragma once

#include <string>

#include "engine/base/Dic.h"

namespace KeldSea {

class KeldElementCalculator {
 public:
  static const Dic<std::string, std::string> ElementRelation;  // state -> element that hits harder

  static float CalDmgRat(const std::string& e1,
                         const std::string& e2);  // state of the unit, element of the hit
};

}  // namespace KeldSea
