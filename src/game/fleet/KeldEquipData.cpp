/*
 * Builds a piece from its id: guns get cannonData, other kinds read the effect table, where only
 * armour sets a value.
 */
#include "game/fleet/KeldEquipData.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"

namespace KeldSea {

static bool IsGun(const std::string& type) {
  return type == KeldConfig::CannonSlot || type == KeldConfig::DeckSlot;
}

KeldEquipData::KeldEquipData(const std::string& eId) : Id(eId), Cfg(&KeldConfig::EquipCfg[eId]) {
  Type = Cfg->Str("e_type");
  if (IsGun(Type))
    cannonData = std::make_shared<KeldCannonData>(Type, KeldConfig::EquipCannon[eId]);
  else
    InitNormalEquip_();
}

void KeldEquipData::InitNormalEquip_() {
  auto& effect = KeldConfig::EquipEffecCfg[Id];
  // The fraction is dropped, so 12.9 adds 12.
  if (effect.Str("atype") == "amr") Amr = CutToInt(effect.Float("attr"));
}

void KeldEquipData::SetType(const std::string& type) {
  Type = type;
  // A gun keeps its slot in two places, which must agree.
  if (IsGun(type) && cannonData) cannonData->SlotType = type;
}

}  // namespace KeldSea
