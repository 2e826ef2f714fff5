/*
 * Builds one side of a battle from two kinds of source. Fleets with a table row are parsed by
 * InitData_, while the player's fleets name owned ships by key, which TakeShips_ looks up. Both
 * skip empty places, so Ships is keyed by place and can have gaps.
 */
#include "battle/sea/SeaBattleFleetData.h"

#include "battle/sea/KeldBattleShipData.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

// The captain's id serves as the icon as well; id is declared before icon, so it is ready to be
// copied.
KeldNpcCap::KeldNpcCap(const Row& fleet, int level)
    : id(fleet.Str("captain")),
      icon(id),
      name(fleet.Str("captainname")),
      lv(level),
      skill(fleet.Str("capskill")) {}

SeaBattleFleetData::SeaBattleFleetData(int lv, const Row& cfg) : Cfg(&cfg), Nation(KeldConfig::NationNon) {
  InitData_(lv);
}

SeaBattleFleetData::SeaBattleFleetData(const AttackNpcWarFleetData& warFleet)
    : NpcFleetId(warFleet.ID), Cfg(warFleet.GetCfg()), Nation(warFleet.FactionID) {
  // Without a row the fleet keeps its id and nation but has no ships.
  if (Cfg) InitData_(warFleet.NPCFleetLv);
}

void SeaBattleFleetData::InitData_(int lv) {
  Lv = lv;
  Name = Cfg->Str("name");
  tLog::Log("敌方舰队等级为：" + ToText(lv), "", 3);
  Cap = KeldNpcCap(*Cfg, lv);
  for (int pos = 1; pos <= KeldConfig::MaxFleetShipNum; ++pos) {
    // The cell holds a ship id, with a comma and more for the flagship: "12" is a plain ship,
    // "12,1" the flagship 12, and "0" an empty place.
    auto column = Split(Cfg->Str("ship" + ToText(pos)), ',');
    if (column[0] == "0") continue;
    bool isFlag = column.size() > 1;  // whatever stands behind the comma
    auto ship = std::make_shared<KeldBattleShipData>(column[0], lv, isFlag);
    // Only the flagship carries the captain's skill, so Cap must be filled before this loop.
    if (isFlag) ship->SetNpcCapSkill(Cap.id, Cap.skill);
    Ships.Set(pos, ship);
  }
}

SeaBattleFleetData::SeaBattleFleetData(const KeldBattleTeamData& team)
    : Name(KeldBattleFleetTools::GetBattleTeamName(team)),
      Cap(team.GetFleetCap()),
      FlagShipIdx(team.FlagShipIdx) {
  TakeShips_(team.ShipDataDic, team.Morale);
}

SeaBattleFleetData::SeaBattleFleetData(const ExploreFleetData& fleet)
    : Name(fleet.GetFleetName()), Cap(fleet.GetFleetCap()), FlagShipIdx(fleet.FlagShipIdx) {
  TakeShips_(fleet.ShipDataDic, *fleet.MoraleAmount);
}

void SeaBattleFleetData::TakeShips_(const Dic<int, int>& shipKeys, const PairDataInt& morale) {
  Nation = KeldForceData::Me->Nation;
  tLog::Log(Name, "Name", 3);
  for (auto& [pos, key] : shipKeys) {
    // Key 0 is an empty place; a key whose ship is no longer found is skipped in the same way.
    auto record = key == 0 ? nullptr : KeldPlayerGameData::Me->GetShip(key);
    if (!record) continue;
    auto ship = std::make_shared<KeldBattleShipData>(record, pos == FlagShipIdx);
    ship->ChangeFAtkByMoral(morale);
    Ships.Set(pos, ship);
  }
}

}  // namespace KeldSea
