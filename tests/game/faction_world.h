// A new game whose world each test arranges for itself: who owns which port, who likes whom, what day it is.
#pragma once

#include <algorithm>

#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/FactionAIBase.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldShipData.h"
#include "game/sea/KeldMapData.h"
#include "new_game.h"

namespace KeldSea {

class FactionWorld : public NewGame {
 protected:
  using Faction = std::shared_ptr<FactionBase>;
  using Port = std::shared_ptr<KeldPortData>;
  using Ids = std::vector<std::string>;

  static constexpr const char* Player = "f101";

  // Turns only the calendar; PassDays() lets the world live through each day.
  static void Day(int day) {
    auto& date = *KeldSeaDate::Me;
    date.GameLastDays = day;
    KeldSeaDate::GetHMD(day, date.HMD);
  }
  static int Today() { return KeldSeaDate::Me->GameLastDays; }
  static void ToDate(int month, int day) {
    do Day(Today() + 1);
    while (KeldSeaDate::Me->HMD.Month != month || KeldSeaDate::Me->HMD.Day != day);
  }

  // --- The world
  static Faction Of(const std::string& id) { return FactionManager::me->GetFactionObj(id); }
  static Port At(const std::string& id) { return KeldWorldData::me->GetPortData(id); }
  static std::shared_ptr<KeldMapData> SeaOf(const std::string& port) {
    return KeldWorldData::me->GetSeaById(KeldConfig::KXPortCfg[port].Str("map"));
  }
  // Makes a port somebody's, without a war.
  static void Give(const std::string& port, const std::string& nation) {
    auto& factions = FactionManager::me->WorldNpcFactions;
    std::string before = At(port)->Nation;
    if (auto old = factions.Get(before)) std::erase(old->OwnPorts, port);
    if (auto now = factions.Get(nation)) now->OwnPorts.push_back(port);
    At(port)->Nation = nation;
    SeaOf(port)->UpdateMapNation();
  }
  static void GiveAll(const std::string& region, const std::string& nation) {
    for (auto& port : KeldWorldData::me->AreaPortsDic.Get(region)) Give(port->PortId, nation);
  }
  static Ids Targets(const Faction& faction) { return faction->AI->GetCurTargetPortList(); }
  static Ids PortsOf(const std::string& nation) {
    Ids ids;
    for (auto& port : KeldWorldData::me->GetNationPorts(nation, true)) ids.push_back(port->PortId);
    return ids;
  }
  // A fleet of that nation before the port.
  static std::shared_ptr<AttackNpcWarFleetData> Besiege(const std::string& port, const std::string& nation) {
    auto faction = Of(nation);
    auto fleet = std::make_shared<AttackNpcWarFleetData>(nation, faction->WarFleetCfg().Keys().at(0), 5);
    fleet->SetDispatchBattle(
        std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, "0", port, Today() - 1, 1));
    faction->SendWarFleet(fleet);
    fleet->NpcFleetDataUpdate();
    return fleet;
  }

  // --- The player's war fleets: a new one in slot 0, each ship with so many of so many sailors
  static std::shared_ptr<KeldBattleTeamData> Team(std::vector<PairDataInt> crews = {{10, 10}}) {
    auto team = std::make_shared<KeldBattleTeamData>();
    for (auto& crew : crews) {
      auto ship = std::make_shared<KeldShipData>(WarShip());
      ship->SailorAmount = crew;
      ship->Cap = "8020";
      team->AddShip(KeldPlayerGameData::Me->AddShip(ship));
    }
    team->CheckFlagShip();
    KeldPlayerGameData::Me->BattleFleet->SetBattleTeam(0, team);
    return team;
  }
  static std::string WarShip() {
    for (auto& [id, row] : KeldConfig::KXShipCfg)
      if (row.Str("type") == KeldConfig::BattleShipType) return id;
    return "";
  }
};

}  // namespace KeldSea
