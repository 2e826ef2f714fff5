/*
 * Builds pool entries from table rows and finds the row that tells how much a draw gives, by draw
 * type first and then by rarity.
 */
#include "game/fleet/GachaSailorData.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"

namespace KeldSea {

GachaSailorData::GachaSailorData(std::string id, std::string rare, std::string sailorClass, GachaType type)
    : ID(std::move(id)), Rare(std::move(rare)), SailorClass(std::move(sailorClass)), gachaType(type) {}

GachaSailorData::GachaSailorData(const Row& row)
    : GachaSailorData(row.Str("id"), row.Str("rare"), row.Str("class"), GachaType::NormalGacha) {}

const Row& GachaSailorData::GetCfg() const {
  auto* pool = KeldConfig::CardPoolDic.Find(gachaType);
  if (!pool) throw ParseError("no draw pool");
  return (*pool)[Rare];
}

int GachaSailorData::GetCount() const {
  // A whole sailor is one and needs no row; fragments take the row's count.
  return UltraMax ? 1 : GetCfg().Int("count");
}

}  // namespace KeldSea
