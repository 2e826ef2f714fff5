// One of the player's ships, cut open: its cabins with their crews, marks on those that are empty or can be
// raised, and its equipment. Taps on cabins and slots go to the fleet's screen.
#pragma once

#include "core/views/cabins/ShipBodyBase.h"
#include "firstmode/records/ShipData.h"

namespace KeldSea {
class KeldShipData;
}

class CabinManager {
 public:
  // The view of a cabin's record, at the spot. Only a gun room needs its ship.
  static CabinBase* CreatCabin(const ShipData* ship, const CabinData& cabin, Object* spot,
                               SimpleCallback onClick = {});
  // The same for a ship of the second mode, where all but the captain are nameless.
  static CabinBase* KeldCreatCabin(const KeldSea::KeldShipData& ship, const std::string& cabinType,
                                   Object* spot, SimpleCallback onClick);
  static CabinBase* KeldEnginCabin(const KeldSea::KeldShipData& ship, const std::string& engineType,
                                   Object* spot, SimpleCallback onClick);
};

class ShipBodyView : public ShipBodyBase {
 public:
  static constexpr const char *ShipBodyPath = "Prefab/FleetView/ShipBody",
                              *SailorEmptyIcon = "Prefab/UI/Widget/SailorIcon",
                              *equipmentPath = "Prefab/FleetView/Equip/Equipment";

  explicit ShipBodyView(Shared<ShipData> ship) : shipData(std::move(ship)) {}
  void Open() { Open_(nullptr); }
  void ChangeShipBody(const Shared<ShipData>& ship, bool isLeft, SimpleCallback onComplete);
  void OnCabinClick(const Shared<CabinData>& cabin);
  void OnSlotClick(const Shared<ShipSlotData>& slot);

  Shared<ShipData> shipData;
  Shared<CabinData> curCabin;  // tapped last

 protected:
  std::string BodyPath_() const override { return ShipBodyPath + shipData->ID; }
  void Furnish_() override;

 private:
  Object* SpotOf_(const std::string& kind, size_t index) const;  // nullptr when the body has none
  void InitCabin_(Object& spot, const Shared<CabinData>& cabin);
  void InitSlot_(Object& spot, const Shared<ShipSlotData>& slot);
  static void ShowLvUpHint_(Object& spot, bool isShown);
  static void ShowEmptyMark_(Object& spot, bool isShown);
};
