// The gun values of a piece of equipment: of the cannon below deck or of a deck gun. Which skill a gun
// becomes in a sea battle is the battle's business; CannonEffect names it.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"

class Row;

namespace KeldSea {

class KeldCannonData {
 public:
  KeldCannonData() = default;  // of a computer ship, filled by the battle
  KeldCannonData(const std::string& type, const Row& cfg);

  std::string Id, SlotType;
  int CannonAtk = 0;
  float CannonFsp = 0;  // seconds between shots
  float CannonRange = 0;
  float CannonKsrat = 0;  // sailors killed
  std::string CannonEffect;

  Shared<KeldCannonData> DeepCopy() const { return std::make_shared<KeldCannonData>(*this); }
};

}  // namespace KeldSea
