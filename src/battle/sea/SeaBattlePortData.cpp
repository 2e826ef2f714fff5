/*
 * Ties a battle to its target: a port's defence record, or a monster's data built from a table row
 * and a level.
 */
#include "battle/sea/SeaBattlePortData.h"

#include "battle/sea/KeldBattleShipData.h"
#include "config/Table.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

SeaBattlePortData::SeaBattlePortData(const std::string& portId) : PortId(portId) {
  // For an unknown port PortDefData stays null, though both port battles need it.
  if (auto port = KeldWorldData::me->GetPortData(portId)) PortDefData = port->PortDefence;
}

Shared<SeaBattlePortData> SeaBattlePortData::CreatMyBattlePort(const std::string& portId) {
  return std::make_shared<SeaBattlePortData>(portId);
}

// The address of cfg is kept, so the row must outlive this object.
SeaBattleMonsterData::SeaBattleMonsterData(int lv, const Row& cfg)
    : Data(std::make_shared<KeldBattleShipData>(lv, cfg)),
      Cfg(&cfg),
      MId(cfg.Str("mid")),
      Name(cfg.Str("name")) {}

}  // namespace KeldSea
