#include "firstmode/records/ShipSlotData.h"

#include <utility>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "firstmode/records/SaveTexts.h"

static bool HoldsCannons(const std::string& slotType) {
  return slotType == GameConfig::CannonSlot || slotType == GameConfig::DeckSlot;
}

CannonData::CannonData(const std::string& slotType, const Row& row)
    : Id(row.Str("id")),
      SlotType(slotType),
      CannonAtk(row.Int("atk")),
      CannonFsp(row.Float("fsp")),
      CannonRange(row.Float("rang") / 100),
      CannonKsrat(row.Float("ksrat")),
      CannonEffect(row.Str("effect")) {}

// --- Pieces

EquipData::EquipData(const std::string& id) : Id(id), Cfg(GameConfig::EquipCfg[id]), Type(Cfg.Str("e_type")) {
  if (HoldsCannons(Type))
    InitCannon_();
  else
    InitNormalEquip_();
}

void EquipData::InitCannon_() {
  cannonData = std::make_shared<CannonData>(Type, GameConfig::EquipCannon[Id]);
}

void EquipData::InitNormalEquip_() {
  const Row& row = GameConfig::EquipEffecCfg[Id];
  const std::string& kind = row.Str("atype");
  const float a = row.Float("attr");
  if (kind == "edc") StaRat = a;
  if (kind == "sp" || kind == "spste") rspRat = a;
  if (kind == "ste" || kind == "spste") rste = row.Float("attr2");
  if (kind == "fp" || kind == "fpmp") fAtkRat = a;
  if (kind == "mp" || kind == "fpmp") mAtkRat = a;
  if (kind == "famr") fAmr = CutToInt(a);
  if (kind == "mamr") mAmr = CutToInt(a);
}

void EquipData::SetType(const std::string& slotType) {
  Type = slotType;
  if (HoldsCannons(slotType)) cannonData->SlotType = slotType;
}

// --- Slots

ShipSlotData::ShipSlotData(const std::string& type, const std::string& eid)
    : Type(type), Equip(std::make_shared<EquipData>(eid)) {}

ShipSlotData::ShipSlotData(const Json& save) : Type(SaveTexts::Str(save, "type")) {
  if (std::string eid = SaveTexts::Str(save, "equip"); !eid.empty()) SetEquip(eid);
}

Json ShipSlotData::SaveToJson() const {
  return Json::Object({{"type", Type}, {"equip", Equip ? Equip->Id : ""}});
}

bool ShipSlotData::IsEquipFit(const std::string& eid) const {
  return eid == GameConfig::DefaultCannon ? HoldsCannons(Type)
                                          : GameConfig::EquipCfg[eid].Str("e_type") == Type;
}

std::string ShipSlotData::SetEquip(const std::string& eid) {
  auto before = SetEquip(Shared<EquipData>(std::make_shared<EquipData>(eid)));
  return before ? before->Id : "";
}

Shared<EquipData> ShipSlotData::SetEquip(const Shared<EquipData>& equip) {
  if (!IsEquipFit(equip->Id)) return tLog::LogError("装备类型不适合，eid" + equip->Id + ":" + Type), nullptr;
  equip->SetType(Type);
  if (!Equip) tLog::Log("增加装备" + equip->Id);
  return std::exchange(Equip, equip);
}

std::string ShipSlotData::RemoveEquip() {
  auto before = std::exchange(Equip, nullptr);
  return before ? before->Id : "";
}
