/*
 * Turns game events into diary entries. An AddLog function gathers the names, numbers and dates
 * for one diary row, Write joins them and adds the date, and AddGameLog puts the entry into the
 * running game's diary and offers it as a tip. Arguments go by position, so their order and number
 * must match the placeholders of that row's intro and detail texts. Names are resolved when the
 * entry is written, so a saved entry keeps the name it got then.
 */
#include "game/task/KeldGameLogsTools.h"

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Number.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/port/KeldDiscoveryData.h"
#include "game/sea/KeldWeatherData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/task/KeldGameLogsData.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"

namespace KeldSea {

// Needs a running game that has its diary; AddGameLog tests for both itself and does not come
// through here.
static KeldGameLogsData& Logs() {
  return *KeldPlayerGameData::Me->GameLogs;
}

// What happens while a game is being made comes before its diary, and is not told.
void KeldGameLogsTools::AddGameLog(const Shared<KeldLogData>& entry) {
  // Tests the pointer from Get, because dereferencing Me throws while no game is running.
  auto* game = KeldPlayerGameData::Me.Get();
  if (!game || !game->GameLogs) return;
  game->GameLogs->AddLog(entry);
  // The diary and the tip slot share one entry, so reading the diary first also cancels the tip.
  game->GameLogs->SetPopLogData(entry);
}
Shared<KeldLogData> KeldGameLogsTools::PopTipsData() {
  return Logs().PopTipsData();
}
void KeldGameLogsTools::ReadAllLog() {
  Logs().ReadAllLogs();
}
void KeldGameLogsTools::ClearAllGameLog() {
  Logs().ClearAllLog();
}

// --- What fills the texts

using Args = std::vector<std::string>;

// {"A", "3"} is stored as "A,3" and split at the commas again when shown, so no argument may
// contain one. An empty list leaves that text's pattern unformatted.
static void Write(const char* id, const Args& intro, const Args& detail) {
  KeldGameLogsTools::AddGameLog(
      std::make_shared<KeldLogData>(id, TimeTagTools::GetYMDTime(), Join(intro, ","), Join(detail, ",")));
}
// For rows whose intro and detail take the same arguments, or none.
static void Write(const char* id, const Args& both = {}) {
  Write(id, both, both);
}

static constexpr auto PortName = KeldGameUtils::GetPortName;
static std::string SeaName(const std::string& port) {
  return KeldGameUtils::GetPortMapName(port);
}
// The value is narrowed to int, so amounts must stay within its range.
static std::string Number(long long n) {
  return KeldGameUtils::GetSimpleNumStr(static_cast<int>(n));
}
static std::string Red(int n) {
  return KeldGameUtils::GetColorStr(Number(n), KeldConfig::NegativeCol);
}
// Find instead of [], which throws on an unknown id: a missing row gives an empty name and does
// not interrupt the event being logged.
static std::string NameOf(const Table& table, const std::string& id, const char* column) {
  auto* row = table.Find(id);
  return row ? row->Str(column) : "";
}
// NationNon is handled before the faction table is asked, and gets a text of its own.
static std::string Nation(const std::string& id) {
  return id == KeldConfig::NationNon ? KeldStrConfig::None : NameOf(KeldConfig::KXFactionCfg, id, "fname");
}
// A team without a captain gets a fixed text instead of a table lookup.
static std::string Fleet(const KeldBattleTeamData& team) {
  std::string captain = team.GetFleetCap();
  return captain.empty() ? "无指挥官" : NameOf(KeldConfig::KXSailorCfg, captain, "name");
}

// --- Ports and buildings

void KeldGameLogsTools::AddLog_PortBuildOver(const std::string& mapId, const std::string& portId) {
  Write("d1001", {NameOf(KeldConfig::KXMapCfg, mapId, "name"), PortName(portId)});
}
void KeldGameLogsTools::AddLog_PortInvestOver(const std::string& mapId, const std::string& portId) {
  Write("d1002", {NameOf(KeldConfig::KXMapCfg, mapId, "name"), PortName(portId)});
}
void KeldGameLogsTools::AddLog_BuildingLvUp(const std::string& buildingId, int level) {
  Write("d1003", {NameOf(KeldConfig::KXBuildingCfg, buildingId, "name"), ToText(level)});
}
void KeldGameLogsTools::AddLog_BuildShipOver(const std::string& shipId) {
  Write("d1004", {NameOf(KeldConfig::KXShipCfg, shipId, "name")});
}
void KeldGameLogsTools::AddLog_BuildEquipOver(const std::string& eid) {
  Write("d1005", {NameOf(KeldConfig::EquipCfg, eid, "e_name")});
}
// The intro takes no arguments; the discovery, time and points fill the detail alone.
void KeldGameLogsTools::AddLog_Research(const std::string& discoveryId, long long time, int points) {
  Write("d1030", {},
        {NameOf(KeldConfig::KXDiscoveryCfg, discoveryId, "name"), LongExtend::ToHM_CN(time), ToText(points)});
}

// --- The world

void KeldGameLogsTools::AddLog_PortPriceChange() {
  Write("d1006");
}
void KeldGameLogsTools::AddLog_PortSupportChange() {
  Write("d1007");
}
void KeldGameLogsTools::AddLog_TreasureRefresh() {
  Write("d1008");
}
// The reverse of the research entry: the stage fills the intro and the detail takes nothing.
void KeldGameLogsTools::AddLog_SeasonReport(int stage) {
  Write(KeldConfig::GameLogID_SeasonReport, {ToText(stage)}, {});
}
// WeatherDays appears twice in the detail, as a number of days and as the date worked out from it.
void KeldGameLogsTools::AddLog_ExtremeWeather(const KeldWeatherData& weather) {
  Write("d1029", {NameOf(KeldConfig::KXWeatherCfg, weather.SeaWeather, "name")},
        {ToText(weather.WeatherDays), TimeTagTools::GetTargetDate(weather.WeatherDays)});
}
void KeldGameLogsTools::AddLog_RecordOfficeEvent() {
  Write("d1043");
}

// --- Caravans

// Caravan, where it bought what, where it sold it, and the profit; the last run is the team's own record of
// it.
static Args Run(const TradeTeamData& team) {
  // Needs LastTradeLine to be set. Callers take front() as the caravan and back() as the profit,
  // so those two must keep their places.
  auto& run = *team.LastTradeLine;
  return {team.GetTeamName(),
          PortName(run.BuyPort),
          Number(run.BuyPrice),
          ToText(run.Count),
          NameOf(KeldConfig::KXGoodsCfg, run.Goods, "good"),
          PortName(run.SellPort),
          Number(run.SellPrice),
          KeldGameUtils::GetColorNumber(run.Profit, false)};
}

void KeldGameLogsTools::AddLog_TradeOverPerfect(const TradeLineData&, const TradeTeamData& team) {
  Args run = Run(team);
  Write("d1010", {run.front(), run.back()}, run);
}
// The intro copies the profit from back() before the loss is appended; the other way round it
// would show the loss twice. The detail then has nine arguments, the eight of Run and the loss,
// which comes from the line and not from the team.
void KeldGameLogsTools::AddLog_TradeOver(const TradeLineData& line, const TradeTeamData& team) {
  Args run = Run(team), intro{run.front(), run.back(), Red(line.LineLoss.Loss)};
  run.push_back(Red(line.LineLoss.Loss));
  Write("d1011", intro, run);
}
void KeldGameLogsTools::AddLog_TradeDispatch(const TradeTeamData& team) {
  auto& trip = *team.DispatchData;
  // detail starts as a copy of the finished intro, so the three shared arguments stay first and
  // the duration and the two seas follow as the fourth to sixth.
  Args intro{team.GetTeamName(), PortName(trip.SPort), PortName(trip.EPort)}, detail = intro;
  detail.insert(detail.end(),
                {LongExtend::ToHM_CN(trip.DispatchTime), SeaName(trip.SPort), SeaName(trip.EPort)});
  Write("d1014", intro, detail);
}
// Reads the trip from DispatchData, so the entry must be written while the team still has it.
static void WriteReturn(const char* id, const TradeTeamData& team) {
  auto& trip = *team.DispatchData;
  Write(id, {team.GetTeamName(), PortName(trip.EPort)},
        {team.GetTeamName(), PortName(trip.EPort), LongExtend::ToHM_CN(trip.DispatchTime)});
}
void KeldGameLogsTools::AddLog_TradeBack(const TradeTeamData& team) {
  WriteReturn("d1015", team);
}
void KeldGameLogsTools::AddLog_TradeBackOver(const TradeTeamData& team) {
  WriteReturn("d1016", team);
}
// The goods stand between port and loss in the detail, so the loss is the second argument of the
// intro but the third of the detail.
void KeldGameLogsTools::AddLog_TradeFleetAttacked(const std::string& portId, const std::string& goodsId,
                                                  int loss) {
  Write("d1034", {PortName(portId), Number(loss)},
        {PortName(portId), NameOf(KeldConfig::KXGoodsCfg, goodsId, "good"), Number(loss)});
}
void KeldGameLogsTools::AddLog_TFleetReturnMainPort(const std::string& portId, int count) {
  Write("d1033", {PortName(portId), ToText(count)});
}

// --- War fleets of the player

// An end may also be a sea event, "8005-2": then its sea is named.
static std::string PlaceName(const std::string& place) {
  // Ports are tried first. "8005-2" is not found there, so its part before the dash, "8005", is
  // looked up among the maps.
  if (KeldConfig::KXPortCfg.Has(place)) return PortName(place);
  return NameOf(KeldConfig::KXMapCfg, Split(place, '-')[0], "name");
}
// The flags set the number of arguments and must suit the row. With both, the intro has captain,
// start and end, and the detail adds the days as a fourth; without the start, the end moves up to
// second place. The team's DispatchData must still be there.
static void WriteFleetTrip(const char* id, const KeldBattleTeamData& team, bool withStart, bool withDays) {
  auto& trip = *team.DispatchData;
  Args intro{Fleet(team)};
  if (withStart) intro.push_back(PlaceName(trip.SPort));
  intro.push_back(PlaceName(trip.EPort));
  Args detail = intro;
  if (withDays) detail.push_back(ToText(trip.DispatchDays));
  Write(id, intro, detail);
}
void KeldGameLogsTools::AddLog_BFleetDispatchReady(const KeldBattleTeamData& team) {
  WriteFleetTrip("d1017", team, true, true);
}
void KeldGameLogsTools::AddLog_BFleetAtkReady(const KeldBattleTeamData& team) {
  WriteFleetTrip("d1018", team, true, false);
}
void KeldGameLogsTools::AddLog_BFleetBack(const KeldBattleTeamData& team) {
  WriteFleetTrip("d1019", team, false, true);
}
void KeldGameLogsTools::AddLog_BFleetBackOver(const KeldBattleTeamData& team) {
  WriteFleetTrip("d1020", team, false, true);
}
void KeldGameLogsTools::AddLog_BFleetReturnMainPort(const std::string& portId, int count) {
  Write("d1032", {PortName(portId), ToText(count)});
}
// The enemy's nation is told in the detail alone, where it comes before the port.
void KeldGameLogsTools::AddLog_DefendSuccess(const std::string& enemyNation, const std::string& portId) {
  Write("d1037", {PortName(portId)}, {Nation(enemyNation), PortName(portId)});
}

// --- Other powers

static std::string Arrival(const AttackNpcWarFleetData& fleet) {
  // Turns the days the fleet still has to go into a calendar date, so the entry stays true when it
  // is read later.
  return TimeTagTools::GetTargetDate(fleet.DispatchData->GetRemainDays());
}
// Both texts have three arguments, but the second is the port in the intro and its sea in the
// detail.
void KeldGameLogsTools::AddLog_EnemyFleetCome(const AttackNpcWarFleetData& fleet) {
  auto& target = fleet.DispatchData->EPort;
  Write("d1021", {Nation(fleet.FactionID), PortName(target), Arrival(fleet)},
        {Nation(fleet.FactionID), SeaName(target), Arrival(fleet)});
}
// Unlike the entry for an enemy fleet, the arrival date is kept for the detail, and both texts
// name sea and port.
void KeldGameLogsTools::AddLog_PirateFleetCome(const AttackNpcWarFleetData& fleet) {
  auto& target = fleet.DispatchData->EPort;
  Args intro{Nation(fleet.FactionID), SeaName(target), PortName(target)}, detail = intro;
  detail.push_back(Arrival(fleet));
  Write("d1035", intro, detail);
}
// Names the place from SiegePort, where the two arrival entries above use the trip's EPort.
void KeldGameLogsTools::AddLog_PirateFleetSiege(const AttackNpcWarFleetData& fleet) {
  Write("d1036", {Nation(fleet.FactionID), SeaName(fleet.SiegePort), PortName(fleet.SiegePort)});
}
void KeldGameLogsTools::AddLog_EnemyFleetSiege(const KeldPortData& port) {
  // A port without siege data is reported with 0 days left.
  std::string days = ToText(port.BesiegeData ? port.BesiegeData->GetRemainDays() : 0);
  Write("d1022", {port.Name, days}, {port.Name, days, SeaName(port.PortId)});
}
// The port comes before the nation here, but after it in d1040 below, which also names the sea;
// the argument lists cannot be swapped.
void KeldGameLogsTools::AddLog_EnemyOccupyMyPort(const std::string& nation, const std::string& portId) {
  Write("d1023", {PortName(portId), Nation(nation)});
}
void KeldGameLogsTools::AddLog_EnemyOccupyPort(const std::string& nation, const std::string& portId) {
  Write("d1040", {Nation(nation), SeaName(portId), PortName(portId)});
}
void KeldGameLogsTools::AddLog_InvestLost(const std::string& nation, const std::string& portId) {
  Write("d1044", {PortName(portId), Nation(nation)});
}
// What is left after the loss is told in the detail alone.
void KeldGameLogsTools::AddLog_SiegeAttack(const std::string& portId, int loss, int left) {
  Write("d1031", {PortName(portId), Number(loss)}, {PortName(portId), Number(loss), Number(left)});
}
void KeldGameLogsTools::AddLog_FactionFriendLoss(const std::string& faction, int loss, int current) {
  // The bool is cast to the enum, so the word is looked up under 1 for an enemy and 0 otherwise. A
  // current of -5 gives the word of 1 in FF0038; a current of 0 does not count as an enemy and
  // gives the word of 0 in the positive colour.
  bool isEnemy = current < 0;
  std::string word = KeldGameUtils::GetColorStr(KeldConfig::FactionFriendinessDic.Get(FactionFriend(isEnemy)),
                                                isEnemy ? "FF0038" : KeldConfig::PositiveCol);
  Write("d1038", {Nation(faction)},
        {Nation(faction), ToText(loss), KeldGameUtils::GetColorNumber(current, false), word});
}
void KeldGameLogsTools::AddLog_FactionFriendDown(const std::string& faction) {
  Write("d1039", {Nation(faction)});
}

}  // namespace KeldSea
