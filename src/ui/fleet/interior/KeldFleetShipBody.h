// A ship of the second mode, cut open: a cabin on every spot of its body, and a place to tap for each slot of
// equipment. It reads the ship's record and changes nothing in it.
#pragma once

#include "core/views/cabins/ShipBodyBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldShipData;
class KeldShipSlotData;

enum class KeldFleetSceneMod { ExploreFleetMod = 0, TradeFleetMod = 1, BattleFleetMod = 2, SingleMod = 3 };

class KeldFleetShipBody : public ShipBodyBase {
 public:
  using Slot = Shared<KeldShipSlotData>;
  static constexpr const char *ShipBodyPath = "Prefab/KeldSeaMod/FleetView/ShipBody",
                              *EquipmentPath = "Prefab/KeldSeaMod/FleetView/Equip/Equipment";

  KeldFleetShipBody(KeldFleetSceneMod mode, Shared<KeldShipData> ship)
      : FleetSceneMod(mode), shipData(std::move(ship)) {}
  void Open(Object* parent) { Open_(parent); }

  void ChangeShipBody(const Shared<KeldShipData>& ship, bool isLeft, SimpleCallback onChangeComplete);
  void OnSlotClick(const Slot& slot);

  KeldFleetSceneMod FleetSceneMod;
  Shared<KeldShipData> shipData;
  SimpleCallbackOf<const Slot&> SlotClickCb;

 protected:
  std::string BodyPath_() const override;
  void Furnish_() override;

 private:
  void InitCabin_(Object* spot);
  void InitEquipment_();
};

}  // namespace KeldSea
