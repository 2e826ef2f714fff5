// What nobody has seen yet, over the map of a sea: engraved paper.
#pragma once

#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldUIFog : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Map/MapFog";
  static constexpr int FogWidth = 100, FogHeight = 100;
  // The fog as the sea's record keeps it, and places on the sea whose surroundings are known besides.
  static KeldUIFog* CreatMe(Object* parent, const std::vector<int>& fog,
                            const std::vector<Vector2>& known = {});
  float Covered(const Rect& part) const;  // how much of that part of the sea nobody knows: 0 to 1

 private:
  Child<Image> fogImage{this, ""};
  std::vector<bool> covered_;
};

}  // namespace KeldSea
