/*
 * Reads a gun's values from its table row; the range is kept there times 100, so 450 becomes 4.5.
 */
#include "game/fleet/KeldCannonData.h"

#include "config/Table.h"

namespace KeldSea {

KeldCannonData::KeldCannonData(const std::string& type, const Row& cfg)
    : Id(cfg.Str("id")),
      SlotType(type),
      CannonAtk(cfg.Int("atk")),
      CannonFsp(cfg.Float("fsp")),
      CannonRange(cfg.Float("rang") / 100),
      CannonKsrat(cfg.Float("ksrat")),
      CannonEffect(cfg.Str("effect")) {}

}  // namespace KeldSea
