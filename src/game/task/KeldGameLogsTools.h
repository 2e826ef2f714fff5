// Writes the lines of the player's diary. Each kind of event has its own, dated today.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleTeamData;
class KeldLogData;
class KeldPortData;
class KeldWeatherData;
class AttackNpcWarFleetData;
class TradeLineData;
class TradeTeamData;

// Every member is static and the class holds no data, so a caller reports an event with one call
// and needs no object. Callers pass ids or the record concerned. Many of the methods share a
// parameter list, so the compiler can't notice when the wrong event is reported.
class KeldGameLogsTools {
 public:
  // The entry is handed over as a shared handle, where the AddLog_ methods take plain facts
  // instead.
  static void AddGameLog(const Shared<KeldLogData>& entry);
  // The handle shares ownership, so the caller may hold the entry for as long as its tip is on
  // screen.
  static Shared<KeldLogData> PopTipsData();  // what the player should be told now, once
  static void ReadAllLog();
  static void ClearAllGameLog();

  // --- Ports and buildings
  static void AddLog_PortBuildOver(const std::string& mapId, const std::string& portId);
  // Map first, then port. Both are plain strings, so swapped arguments still compile.
  static void AddLog_PortInvestOver(const std::string& mapId, const std::string& portId);
  static void AddLog_BuildingLvUp(const std::string& buildingId, int level);
  static void AddLog_BuildShipOver(const std::string& shipId);
  static void AddLog_BuildEquipOver(const std::string& eid);
  static void AddLog_Research(const std::string& discoveryId, long long time, int points);

  // --- The world
  static void AddLog_PortPriceChange();
  static void AddLog_PortSupportChange();
  static void AddLog_TreasureRefresh();
  static void AddLog_SeasonReport(int stage);
  static void AddLog_ExtremeWeather(const KeldWeatherData& weather);
  static void AddLog_RecordOfficeEvent();

  // --- Caravans
  static void AddLog_TradeOverPerfect(const TradeLineData& line, const TradeTeamData& team);
  // Takes the same two records as AddLog_TradeOverPerfect; the choice between them is the
  // caller's.
  static void AddLog_TradeOver(const TradeLineData& line, const TradeTeamData& team);
  static void AddLog_TradeDispatch(const TradeTeamData& team);
  static void AddLog_TradeBack(const TradeTeamData& team);
  static void AddLog_TradeBackOver(const TradeTeamData& team);
  static void AddLog_TradeFleetAttacked(const std::string& portId, const std::string& goodsId, int loss);
  static void AddLog_TFleetReturnMainPort(const std::string& portId, int count);

  // --- War fleets of the player
  static void AddLog_BFleetDispatchReady(const KeldBattleTeamData& team);
  static void AddLog_BFleetAtkReady(const KeldBattleTeamData& team);
  static void AddLog_BFleetBack(const KeldBattleTeamData& team);
  static void AddLog_BFleetBackOver(const KeldBattleTeamData& team);
  static void AddLog_BFleetReturnMainPort(const std::string& portId, int count);
  // Here the nation comes before the port, as in the lines on occupied ports and lost investments
  // below.
  static void AddLog_DefendSuccess(const std::string& enemyNation, const std::string& portId);

  // --- Other powers
  static void AddLog_EnemyFleetCome(const AttackNpcWarFleetData& fleet);
  // Takes the port under siege, while the pirate siege below takes the fleet.
  static void AddLog_EnemyFleetSiege(const KeldPortData& port);
  static void AddLog_EnemyOccupyMyPort(const std::string& nation, const std::string& portId);
  static void AddLog_EnemyOccupyPort(const std::string& nation, const std::string& portId);
  static void AddLog_InvestLost(const std::string& nation, const std::string& portId);
  // First what was lost, then what remains; two ints that are easily swapped.
  static void AddLog_SiegeAttack(const std::string& portId, int loss, int left);
  static void AddLog_PirateFleetCome(const AttackNpcWarFleetData& fleet);
  static void AddLog_PirateFleetSiege(const AttackNpcWarFleetData& fleet);
  // The change comes before the resulting value, in the same order as in AddLog_SiegeAttack.
  static void AddLog_FactionFriendLoss(const std::string& faction, int loss, int current);
  static void AddLog_FactionFriendDown(const std::string& faction);
};

}  // namespace KeldSea
