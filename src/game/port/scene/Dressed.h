// Clothes for a figure of a town: `behaviours: {Dressed: {look: girl_bun-gray_robe-blue}}`,
// body_hair-colour_clothes-colour as everywhere. Of several looks, with blanks between them, each figure
// takes any.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"

namespace KeldSea {

class Dressed : public ViewObjBase {
 public:
  void Wear(const std::string& looks);

 private:
  void WearOne_(const std::string& look);
  Vector2 build_{1, 1};  // of the look it wears, part of its scale
};

}  // namespace KeldSea
