// The same bar over a port under siege.
#pragma once

#include "core/views/StagioUtils.h"
#include "game/port/BuildingBuildSFX.h"

namespace KeldSea {

class PortBesiegedSFX : public BuildingBuildSFX {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Warship/BuildingAttack";
  static PortBesiegedSFX* CreatMe(Object* parent) {
    return StagioUtils::CreateObjBinding<PortBesiegedSFX>(Res, parent);
  }
};

}  // namespace KeldSea
