/*
 * Furnishes the cut-open body of a ship: people and cannon in the cabins, buttons and equipment
 * pictures on the slots. BodyPath_ names the prefab and Furnish_ fills it, both from shipData, as
 * overrides for ShipBodyBase. A change of ship swaps shipData and leaves the movement to the base
 * class.
 */
#include "ui/fleet/interior/KeldFleetShipBody.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/SpriteButton.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"

namespace KeldSea {

std::string KeldFleetShipBody::BodyPath_() const {
  return ShipBodyPath + shipData->ShipCfg->Str("logoid");
}

void KeldFleetShipBody::Furnish_() {
  for (Object* spot : ShipBodyObj->Find("body/Cabins")->Children()) InitCabin_(spot);
  InitEquipment_();
}

// A spot is named "CargoCabin", "CargoCabin_2" or "EngCabin_B1".
void KeldFleetShipBody::InitCabin_(Object* spot) {
  auto name = Split(spot->Name(), '_');
  // "EngCabin_B1" becomes "EngCabinB1", while "CargoCabin_2" becomes plain "CargoCabin", so
  // numbered spots share one cabin id.
  std::string cabinId = name[0] == "EngCabin" ? name[0] + name.back() : name[0];
  bool hasCaptains = FleetSceneMod == KeldFleetSceneMod::ExploreFleetMod ||
                     FleetSceneMod == KeldFleetSceneMod::BattleFleetMod;
  // Only exploring and war fleets show the ship's own captain, and only in "CapCabin"; elsewhere a
  // plain sailor stands in.
  std::string crew = hasCaptains && cabinId == "CapCabin" ? shipData->Cap : CabinCrew::PlainSailor;
  CabinBase* cabin = AddCabin_(spot, cabinId, CabinCrew::OfSecondMode(crew));
  if (auto cannon = shipData->GetMainCannonData(); cannon && cabin)
    cabin->ShowCannon(KeldConfig::EquipCfg[cannon->Id].Str("icon"));
}

// Ships that share a body differ in their slots: the spots that this one has no use for are hidden.
void KeldFleetShipBody::InitEquipment_() {
  for (const auto& [type, typeName] : KeldConfig::SlotName) {
    std::vector<Slot> slots = shipData->SlotDic.Get(type);
    // The loop runs over the body's spots, not the slots, and ends at the first missing number, so
    // spots must be numbered from 0 without gaps. With three spots and two slots, 0 and 1 get
    // buttons and 2 is hidden.
    for (size_t i = 0; Object* spot = ShipBodyObj->FindOptional(Format("body/{0}{1}", type, i)); ++i) {
      spot->SetActive(i < slots.size());
      if (i >= slots.size()) continue;
      // A slot without equipment gets its button too, so that a piece can be fitted there.
      spot->GetOrAdd<SpriteButton>()->onClick = {this, &KeldFleetShipBody::OnSlotClick, slots[i]};
      if (auto piece = slots[i]->Equip)
        AddEquip_(spot, EquipmentPath, Icons::Equip + piece->Cfg->Str("icon"));
    }
  }
}

void KeldFleetShipBody::ChangeShipBody(const Shared<KeldShipData>& ship, bool isLeft,
                                       SimpleCallback onChangeComplete) {
  tLog::Log("展示" + ship->ID + "舰船");
  if (isFreeze) return;
  // Set before the slide starts, since BodyPath_ and Furnish_ read the new ship from it.
  shipData = ship;
  Slide_(isLeft, std::move(onChangeComplete));
}

void KeldFleetShipBody::OnSlotClick(const Slot& slot) {
  tLog::Log("OnSlotClick");
  SlotClickCb(slot);
}

}  // namespace KeldSea
