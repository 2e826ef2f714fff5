#include "firstmode/battle/records/BattleFleetData.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/battle/records/BattleCalculator.h"
#include "firstmode/records/WorldData.h"

NpcCap::NpcCap(const Row& cfg, int Lv)
    : id(cfg.Str("captain")),
      icon(id),
      name(cfg.Str("captainname")),
      skill(cfg.Str("capskill")),
      lv(Lv),
      lp(BattleCalculator::NpcCapLp(cfg.Int("caplp"), Lv)),
      atk(BattleCalculator::CapAtk(lp)),
      hp(BattleCalculator::CapHp(Lv)) {}

BattleFleetData::BattleFleetData(const std::string& fleetId, const std::string& type)
    : BattleFleetData(fleetId, LevelOf_(fleetId, type), type) {}

BattleFleetData::BattleFleetData(const std::string& fleetId, int fLv, const std::string& type) {
  const Row& row = GameConfig::NpcFleetCfg[type][fleetId];
  Name = row.Str("name");
  Cap = NpcCap(row, fLv);
  for (int slot = 1; slot <= GameConfig::MaxShipNum; ++slot) {
    auto parts = Split(row.Str("ship" + ToText(slot)), ',');
    if (parts[0] == "0") continue;
    auto ship = std::make_shared<BattleShipData>(parts[0], fLv, parts.size() > 1);
    if (ship->IsFlag) ship->SetNpcCapSkill(Cap.skill);
    Ships.Set(slot, ship);
  }
}

BattleFleetData::BattleFleetData(const FleetData& myFleetData)
    : Name(GameConfig::MyFleetName), FlagShipIdx(myFleetData.FlagShipIdx) {}

int BattleFleetData::SeaLevel() {
  return GameConfig::MapCfg[Global::GameWorldData->CurSeaId].Int("battlelv");
}

int BattleFleetData::LevelOf_(const std::string& fleetId, const std::string& type) {
  int level = GameConfig::NpcFleetCfg[type][fleetId].Int("minlevel");
  if (type != GameConfig::Taskfleet && type != GameConfig::Royalfleet) level = std::max(level, SeaLevel());
  tLog::Log("敌方舰队等级为：" + ToText(level));
  return level;
}
