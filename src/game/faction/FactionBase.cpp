/*
 * Holds a nation's state and moves it through the day: the AI decides if action is open, the
 * month's start clears records, merchants may return and the fleets at sea advance. Construction
 * only reads the tables; the AI exists after Open() or Load(), and both go through the virtual
 * SetAIMod so that each kind gets its own. Relation, ports and fleets are changed through virtual
 * methods, on which derived nations hang further effects. Saving writes the same keys that
 * InitFromJson reads.
 */
#include "game/faction/FactionBase.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Number.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/FactionAIBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionCalculator.h"
#include "game/faction/KeldFactionTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/SavedId.h"
#include "game/task/KeldGameLogsTools.h"

namespace KeldSea {

// Rows of fleets are handed to battles that may outlive their nation, so a table stays once it was read.
static const Table& FleetTable(const std::string& name) {
  static Dic<std::string, Table> tables;
  // The name "0" stands for no table and is cached as an empty one without loading anything.
  if (!tables.Has(name)) tables.Set(name, name == "0" ? Table() : KeldConfig::LoadJsonDictionary_(name));
  return *tables.Find(name);
}

// These are the values of a new nation. Load() overwrites them later, and a key that is absent
// from the save keeps the table's value where InitFromJson passes the field as default.
FactionBase::FactionBase(const std::string& factionId) : FactionId(factionId) {
  auto& row = FactionCfg();
  FactionType = row.Str("ftype");
  DecisionCycle = row.Int("dcycle");
  DevelopLv = row.Float("devlv");
  IsOpenAction = row.Int("action");
  RelationNum = row.Int("friend");
}

FactionBase::~FactionBase() = default;

const Row& FactionBase::FactionCfg() const {
  return KeldConfig::KXFactionCfg[FactionId];
}
const Table& FactionBase::WarFleetCfg() const {
  return FleetTable(FactionCfg().Str("wrepo"));
}
// Static and keyed by id, so that merchants can look up their rows when the nation object is gone.
const Table& FactionBase::TradeFleetCfgOf(const std::string& factionId) {
  return FleetTable(KeldConfig::KXFactionCfg[factionId].Str("mrepo"));
}

void FactionBase::Load(const Json& save) {
  // The save must be read before the AI is made, because the AI copies RoundActionLimit in its
  // constructor. The other way round it would keep the default of 1.
  InitFromJson(save);
  SetAIMod();
}

void FactionBase::InitFromJson(const Json& save) {
  RoundActionLimit = save.Int("rlimit", 1);
  DevelopLv = save.Float("devlv", DevelopLv);
  DecisionDay = save.Int("decday");
  WarState = static_cast<FactionWarState>(save.Int("warstate"));
  RelationNum = save.Int("rel", RelationNum);
  State = static_cast<FactionState>(save.Int("state"));
  DecisionCycle = save.Int("dcycle", DecisionCycle);
  BeAttacked = save.Int("attacked");
  TradeBeAttacked = save.Int("tattacked");
  TradeBeAttackedMonth = save.Int("tamonth");
  IsOpenAction = save.Int("openaction", IsOpenAction);
  for (auto& saved : save["wfleet"].Items()) {
    // A fleet recorded under another faction's id is passed over, so it can't end up in this
    // nation's list.
    if (LeftOut(saved["fac"].AsString() != FactionId, saved)) continue;
    if (!WarFleetCfg().Keys().empty()) SavedId(saved["fid"], WarFleetCfg());
    AddWarFleet_(std::make_shared<AttackNpcWarFleetData>(saved));
  }
  // Ports go straight into the list instead of through OccupyPort, so loading triggers none of the
  // effects that derived nations add there. Empty pieces are dropped: "a,,b" gives a and b.
  for (auto& port : Split(save.Str("ports"), ','))
    if (!port.empty() && !LeftOut(!KeldConfig::KXPortCfg.Has(port), port)) OwnPorts.push_back(port);
}

Json FactionBase::SaveToJson() {
  // Without fleets an empty string is saved in place of an array; InitFromJson calls Items() on
  // either.
  Json fleets = "";
  if (!LiveWarFleet.Empty()) fleets = Json::Array();
  for (auto& [id, fleet] : LiveWarFleet) fleets.Add(fleet->SaveToJson());
  // The id isn't read back by InitFromJson. FactionManager::LoadFaction needs it earlier, to
  // choose which class to make.
  return Json::Object({{"id", FactionId},
                       {"devlv", DevelopLv},
                       {"rlimit", RoundActionLimit},
                       {"decday", DecisionDay},
                       {"rel", RelationNum},
                       {"dcycle", DecisionCycle},
                       {"openaction", IsOpenAction},
                       {"wfleet", fleets},
                       {"ports", Join(OwnPorts, ",")},
                       {"state", static_cast<int>(State)},
                       {"warstate", static_cast<int>(WarState)},
                       {"attacked", BeAttacked},
                       {"tattacked", TradeBeAttacked},
                       {"tamonth", TradeBeAttackedMonth}});
}

void FactionBase::SetAIMod() {
  // The AI holds a plain reference to this nation, so it must not be used after the nation is
  // gone.
  AI = std::make_shared<FactionAIBase>(*this);
}

Shared<NpcTradeFleetData> FactionBase::SelectSettleTradeFleetData() {
  return AI->SelectSettleTradeFleetData();
}

// --- Strength of its fleets

int FactionBase::GetAttkDiffLv(const std::string&) {
  // The base ignores the port and goes by development alone; ForceFaction overrides this to count
  // its home region.
  return KeldFactionTools::GetDiffLvByDev(GetDevelopLv());
}
int FactionBase::GetDefDiffLv(const std::string&) {
  return KeldFactionTools::GetDiffLvByDev(GetDevelopLv());
}
int FactionBase::GetTradeDiffLv(const std::string&) {
  return KeldFactionTools::GetDiffLvByDev(GetDevelopLv());
}
int FactionBase::GetDevelopLv() {
  // Only whole levels count: 3.9 still gives 3.
  return FloorToInt(DevelopLv);
}

// --- The player

int FactionBase::SetRelationNum(int num) {
  // CheckRelationNum may alter the number, so callers should use the returned value and not the
  // one they passed.
  return RelationNum = KeldFactionCalculator::CheckRelationNum(num);
}

int FactionBase::AddRelationNum(int add) {
  if (!CanDiplomacy()) return RelationNum;
  // Goes through the virtual setter, so a ForceFaction can enter or leave war here. The news of a
  // loss is given on each drop, that of a new enemy only on crossing zero: from 5, adding -10
  // gives -5 and both; from -5, another drop gives just the first.
  int before = RelationNum, now = SetRelationNum(before + add);
  if (add < 0) KeldGameLogsTools::AddLog_FactionFriendLoss(FactionId, -add, now);
  if (add < 0 && before >= 0 && now < 0) KeldGameLogsTools::AddLog_FactionFriendDown(FactionId);
  tLog::Log(Format("{0}友好度发生了变化：{1}，当前：{2}", FactionId, add, now), "", 3);
  return now;
}

bool FactionBase::CanDiplomacy() {
  return FactionCfg().Str("diplomacy") == "1";
}

// A second robbery doesn't make its merchants stay away longer.
void FactionBase::BeAttackedTrade() {
  if (CheckTradeBeAttacked()) return;
  TradeBeAttacked = 1;
  TradeBeAttackedMonth = TimeTagTools::GetGameMonth();
}

void FactionBase::CheckRefreshTrade() {
  // Robbed in month 5, the nation returns early here in months 5 and 6 and recovers from month 7
  // on.
  if (!CheckTradeBeAttacked() || TimeTagTools::GetGameMonth() < TradeBeAttackedMonth + 2) return;
  tLog::Log("恢复了发展度", "", 3);
  RecoverTrade();
}

// --- Decisions

bool FactionBase::CanMakeDecision() {
  // With a last decision on day 40 and a cycle of 10, day 50 is the first that passes. Day 0 means
  // none was made yet, so the first check passes at once.
  return DecisionDay == 0 || TimeTagTools::GetGameDay() >= DecisionDay + DecisionCycle;
}

void FactionBase::UpdateDecDay() {
  DecisionDay = TimeTagTools::GetGameDay();
}

void FactionBase::ChangeRoundActionLimit(int limit) {
  if (limit < 1 || limit > 3) return tLog::LogError("单回合行动限制超过允许范围" + ToText(limit));
  RoundActionLimit = limit;
  // The limit lives twice: the nation's copy is saved, the AI's copy is the one that counts tries.
  // Both must change together, and the AI must already exist, so call this after SetAIMod.
  AI->ChangeRoundActionLimit(limit);
}

void FactionBase::FactionUpdate() {
  // The AI runs first, so on the first of a month it still sees last month's attack record. A
  // fleet that it sends today is already in LiveWarFleet for the loop below and gets its update
  // the same day.
  if (CheckOpenAction()) AI->AIDailyUpdate();
  if (TimeTagTools::GetDTime() == 1) OnMonthStart();
  CheckRefreshTrade();
  for (auto& fleet : LiveWarFleet.Values()) fleet->NpcFleetDataUpdate();
}

// --- Fleets

void FactionBase::AddWarFleet_(const Fleet& fleet) {
  if (!LiveWarFleet.Add(fleet->ID, fleet)) tLog::LogError("舰队唯一ID冲突:" + fleet->ID);
}

bool FactionBase::SendWarFleet(const Fleet& warFleet) {
  AddWarFleet_(warFleet);
  // Only a fleet with dispatch orders makes news. A target port of the player's comes first, so
  // pirates bound for one are reported as an enemy fleet and not as pirates.
  if (warFleet->State != BattleTeamAction::DispatchBattle) return true;
  if (KeldGameUtils::IsMyForcePort(warFleet->DispatchData->EPort))
    KeldGameLogsTools::AddLog_EnemyFleetCome(*warFleet);
  else if (FactionId == KeldConfig::NationPirate)
    KeldGameLogsTools::AddLog_PirateFleetCome(*warFleet);
  return true;
}

void FactionBase::DestoryFleet(const std::string& fleetId) {
  // This copy keeps the fleet alive until Kill() has run and it is out of the list.
  auto fleet = LiveWarFleet.Get(fleetId);
  if (!fleet) return tLog::LogError("销毁舰队ID不存在：" + fleetId);
  fleet->Kill();
  LiveWarFleet.Remove(fleetId);
}

void FactionBase::Kill() {
  // Cleared directly and not through LosePort, because an override may destroy a nation that loses
  // its last port, and this is already called from DestoryFaction.
  OwnPorts.clear();
  for (auto& fleet : LiveWarFleet.Values()) fleet->Kill();
  LiveWarFleet.Clear();
}

// --- Ports

bool FactionBase::OwnsPort_(const std::string& portid) const {
  return std::find(OwnPorts.begin(), OwnPorts.end(), portid) != OwnPorts.end();
}

void FactionBase::OccupyPort(const std::string& portid) {
  tLog::Log(FactionId + "占领港口：" + portid, "", 3);
  // A port is listed at most once by this route; a second claim is logged and changes nothing
  // here.
  if (OwnsPort_(portid)) return tLog::LogError("已经占领了这个港口：" + portid);
  OwnPorts.push_back(portid);
}

void FactionBase::LosePort(const std::string& portid) {
  if (std::erase(OwnPorts, portid) == 0) tLog::LogError("失去一个没有占领的港口：" + portid);
}

void FactionBase::OccupyTablePorts_() {
  // Ports already held are skipped, so a base port taken earlier in Open() doesn't raise the error
  // for a double claim.
  for (auto& [id, row] : KeldConfig::KXPortCfg)
    if (row.Str("faction") == FactionId && !OwnsPort_(id)) OccupyPort(id);
}

void FactionBase::LoseFactionWithoutPort_() {
  // The manager may drop the last reference to this nation here, so callers must not touch its
  // members afterwards.
  if (OwnPorts.empty()) FactionManager::me->DestoryFaction(FactionId, true);
}

}  // namespace KeldSea
