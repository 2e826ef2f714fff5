// The sign of a nation or another power.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class FactionIcon : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/FleetBattle/ForceTeamWidget";
  static FactionIcon* CreatMe(Object* parent);
  static std::string PathOf(const std::string& factionId);  // of its sprite
  void SetFaction(const std::string& factionId);

 private:
  Child<Image> img_{this, ""};
};

}  // namespace KeldSea
