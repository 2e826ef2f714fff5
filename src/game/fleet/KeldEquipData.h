// One piece of equipment, in a ship's slot or in the player's bag. Its id is all that a save keeps of it.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"
#include "game/fleet/KeldCannonData.h"

namespace KeldSea {

class KeldEquipData {
 public:
  explicit KeldEquipData(const std::string& eId);

  std::string Id;
  std::string Type;  // its own, later that of the slot it was put into
  const Row* Cfg = nullptr;

  // What it adds to its ship. Only armour has values so far.
  float StaRat = 0, rspRat = 0, rste = 0, fAtkRat = 0, AmrRat = 0;
  int Amr = 0;
  Shared<KeldCannonData> cannonData;  // guns only

  void SetType(const std::string& type);

 private:
  void InitNormalEquip_();
};

}  // namespace KeldSea
