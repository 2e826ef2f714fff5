/*
 * Fills, swaps and empties one equipment slot and turns it into JSON and back. Both constructors,
 * the id overload and the refill in RemoveEquip put pieces in through SetEquip, so the fit check
 * covers them all. A piece that comes out goes to the caller, except the default cannon, which is
 * dropped.
 */
#include "game/fleet/KeldShipSlotData.h"

#include <utility>

#include "config/KeldConfig.h"
#include "core/tLog.h"

namespace KeldSea {

const std::vector<std::string> KeldShipSlotData::SlotKeys = {KeldConfig::DeckSlot, KeldConfig::ArmSlot};

KeldShipSlotData::KeldShipSlotData(const std::string& type) : Type(type) {
  if (Type == KeldConfig::CannonSlot) SetEquip(KeldConfig::DefaultCannon);
}

KeldShipSlotData::KeldShipSlotData(const Json& save) : Type(save["type"].AsString()) {
  std::string equip = save["equip"].AsString();
  if (!equip.empty()) SetEquip(equip);
}

Json KeldShipSlotData::SaveToJson() const {
  return Json::Object({{"type", Type}, {"equip", Equip ? Equip->Id : ""}});
}

// The default cannon is matched by its id before the table is asked. Any other id without a row
// fits nowhere.
bool KeldShipSlotData::IsEquipFit(const std::string& eid) const {
  if (eid == KeldConfig::DefaultCannon) return Type == KeldConfig::CannonSlot;
  auto* row = KeldConfig::EquipCfg.Find(eid);
  return row && row->Str("e_type") == Type;
}

Shared<KeldEquipData> KeldShipSlotData::SetEquip(const Shared<KeldEquipData>& piece) {
  if (!IsEquipFit(piece->Id)) {
    tLog::LogError("装备类型不适合，eid" + piece->Id + ":" + Type);
    return nullptr;
  }
  piece->SetType(Type);
  auto former = std::exchange(Equip, piece);
  if (!former) tLog::Log("增加装备" + piece->Id, "", 3);
  // Null can mean a refusal, an empty slot or a displaced default cannon, so ask IsEquipFit first
  // where the difference matters.
  return former && former->Id != KeldConfig::DefaultCannon ? former : nullptr;
}

Shared<KeldEquipData> KeldShipSlotData::SetEquip(const std::string& eid) {
  if (!IsEquipFit(eid)) {
    tLog::LogError("装备类型不适合，eid" + eid + ":" + Type);
    return nullptr;
  }
  return SetEquip(std::make_shared<KeldEquipData>(eid));
}

Shared<KeldEquipData> KeldShipSlotData::RemoveEquip() {
  if (!Equip || Equip->Id == KeldConfig::DefaultCannon) return nullptr;
  auto former = std::exchange(Equip, nullptr);
  if (Type == KeldConfig::CannonSlot) SetEquip(KeldConfig::DefaultCannon);
  return former;
}

}  // namespace KeldSea
