// One equipment slot of a ship. A cannon slot is never empty: when its piece is taken out, the default cannon
// takes its place, and that one never leaves the ship.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Json.h"
#include "engine/base/Shared.h"
#include "game/fleet/KeldEquipData.h"

namespace KeldSea {

class KeldShipSlotData {
 public:
  static const std::vector<std::string> SlotKeys;  // those whose number the ship table gives

  explicit KeldShipSlotData(const std::string& type);
  explicit KeldShipSlotData(const char* type) : KeldShipSlotData(std::string(type)) {}
  explicit KeldShipSlotData(const Json& save);
  Json SaveToJson() const;

  std::string Type;  // DeckSlot, ArmSlot or Cannon
  Shared<KeldEquipData> Equip;

  bool IsEmpty() const { return !Equip; }
  bool IsEquipFit(const std::string& eid) const;
  // The piece that came out, if any. One that doesn't fit changes nothing.
  Shared<KeldEquipData> SetEquip(const Shared<KeldEquipData>& piece);
  Shared<KeldEquipData> SetEquip(const std::string& eid);
  Shared<KeldEquipData> RemoveEquip();
};

}  // namespace KeldSea
