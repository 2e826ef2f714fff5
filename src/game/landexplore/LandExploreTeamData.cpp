/*
 * Keeps the teams in numbered slots and converts their heads into fleet sailors at each troop's
 * exchange rate. Changes made through SetBattleTeam, DownTeam, InitBattleTeams and AddSoldiersAll
 * end in RefreshData, which rebuilds TotalSailorCount; code that writes to BattleTeams or a team's
 * HeadCount directly must call it itself. A save holds only slots and captain ids, so loaded teams
 * start with no soldiers.
 */
#include "game/landexplore/LandExploreTeamData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "game/fleet/KeldSailorData.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

// constinit binds the reference before any dynamic initialization, so other static initializers
// can read it.
constinit const int& LandExploreTeamData::MaxTeamCount = KeldConfig::MaxLandExploreBattleTeamNum;

// --- A team

LandExploreBattleTeam::LandExploreBattleTeam(const std::string& capId, const std::string& solId, int lv,
                                             int count)
    : CapId(capId),
      SoliderId(solId),
      SoliderLv(lv),
      TeamType(KeldConfig::LandSoldier),
      HeadCount(count, count) {}

// The team starts at 0 heads of its maximum, and soldiers have to be filled in afterwards. An
// unknown captain gets troop "0" at level 1.
void LandExploreBattleTeam::SetCapId(const std::string& capId) {
  CapId = capId;
  TeamType = KeldConfig::LandSoldier;
  auto captain = KeldPlayerGameData::Me->GetMySailorData(capId);
  SoliderId = captain ? captain->LandTroop() : "0";
  SoliderLv = captain ? captain->lv : 1;
  // A captain without troops of his own leads nobody.
  auto* soldier = KeldConfig::KXLandSoldierCfg.Find(SoliderId);
  HeadCount = {0, soldier ? soldier->Int("count") : 0};
}

static bool HasSoldiers(const LandExploreBattleTeam& team) {
  return team.TeamType == KeldConfig::LandSoldier;
}

// How many sailors of the fleet one soldier costs.
static int Exchange(const LandExploreBattleTeam& team) {
  auto& table = HasSoldiers(team) ? KeldConfig::KXLandSoldierCfg : KeldConfig::KXLandMonsterCfg;
  auto* row = table.Find(team.SoliderId);
  // Troops without a table row cost nothing, so they add no sailors to the sums.
  return row ? row->Int("exchange") : 0;
}

// --- The landing party

static Dic<int, LandExploreTeamData::Team> EmptySlots() {
  // Every slot exists from the start, holding null when free. IsSlot relies on this to use the
  // keys as its range check.
  Dic<int, LandExploreTeamData::Team> slots;
  for (int slot = 1; slot <= LandExploreTeamData::MaxTeamCount; ++slot) slots.Set(slot, nullptr);
  return slots;
}

LandExploreTeamData::LandExploreTeamData(Morale morale)
    : TeamMorale(std::move(morale)), BattleTeams(EmptySlots()) {}

LandExploreTeamData::LandExploreTeamData(const Json& data, Morale morale)
    : LandExploreTeamData(std::move(morale)) {
  // Runs after the delegated constructor has made the slots. The call is qualified because
  // overrides of a derived class do not apply during construction.
  LandExploreTeamData::InitFromJson(data);
}

void LandExploreTeamData::InitFromJson(const Json& data) {
  for (auto& [slot, capId] : data["teams"].Entries()) {
    std::string captain = capId.AsString();
    // A captain who has left the fleet is skipped with an error line, and his slot stays as it
    // was.
    if (KeldPlayerGameData::Me->GetMySailorData(captain))
      BattleTeams.Set(ParseInt(slot), std::make_shared<LandExploreBattleTeam>(captain));
    else
      tLog::LogError("队伍船长不存在：" + captain);
  }
}

Json LandExploreTeamData::SaveToJson() {
  Json teams = Json::Object();
  for (auto& [slot, team] : BattleTeams)
    if (team) teams[ToText(slot)] = team->CapId;
  return Json::Object({{"teams", teams.Count() > 0 ? teams : Json("null")}});
}

// The pointers are shared with the slots, so a change to a team in this list changes the party.
// Empty slots are left out.
std::vector<LandExploreTeamData::Team> LandExploreTeamData::GetTeamLs() const {
  auto teams = BattleTeams.Values();
  std::erase(teams, nullptr);
  return teams;
}

int LandExploreTeamData::GetTeamOnCount() const {
  return static_cast<int>(GetTeamLs().size());
}

int LandExploreTeamData::GetSoliderCount() const {
  int sum = 0;
  for (auto& team : GetTeamLs()) sum += team->HeadCount.Cur;
  return sum;
}

// Counts captains' soldiers only; monsters are left out, unlike in TotalSailorCount. A team with
// 10 of 15 heads at an exchange of 2 stands for 20 of 30 sailors.
PairDataInt LandExploreTeamData::GetSailorAmount() const {
  PairDataInt sum;
  for (auto& team : GetTeamLs())
    if (HasSoldiers(*team)) sum = sum + team->HeadCount * Exchange(*team);
  return sum;
}

int LandExploreTeamData::GetSoliderLoss() const {
  return GetSailorAmount().GetGap();
}

std::string LandExploreTeamData::GetTeamCap() const {
  for (auto& team : GetTeamLs())
    if (HasSoldiers(*team)) return team->CapId;
  return "null";
}

static bool IsSlot(const LandExploreTeamData& party, int idx) {
  if (party.BattleTeams.Has(idx)) return true;
  LogFault("战斗队位置错误：" + ToText(idx));
  return false;
}

void LandExploreTeamData::SetBattleTeam(int idx, Team team) {
  if (!IsSlot(*this, idx)) return;
  BattleTeams.Set(idx, std::move(team));
  RefreshData();
}

LandExploreTeamData::Team LandExploreTeamData::DownTeam(int idx) {
  if (!IsSlot(*this, idx)) return nullptr;
  // The team is held here before the slot is cleared, so the caller still receives it.
  Team team = BattleTeams.Get(idx);
  SetBattleTeam(idx, nullptr);
  return team;
}

// A captain who stays keeps the slot; newcomers take the lowest free ones.
void LandExploreTeamData::InitBattleTeams(std::vector<Team> teams) {
  std::erase(teams, nullptr);
  // First pass: a slot whose captain is in the new list takes the new object, otherwise it is
  // freed. With A and B in slots 1 and 2 and a list of C and B, slot 1 is freed, B stays, and C
  // then takes slot 1.
  for (auto& [slot, team] : BattleTeams) {
    if (!team) continue;
    auto same =
        std::find_if(teams.begin(), teams.end(), [&cap = team->CapId](auto& t) { return t->CapId == cap; });
    // Copied before the erase below, which invalidates same. What remains in teams is the
    // newcomers.
    team = same == teams.end() ? nullptr : *same;
    if (same != teams.end()) teams.erase(same);
  }
  for (auto& newcomer : teams) {
    Team* place = nullptr;
    for (auto& [slot, team] : BattleTeams)
      if (!team && !place) place = &team;
    // With no slot free, the newcomer is logged and left out.
    if (place)
      *place = newcomer;
    else
      tLog::LogError("队伍配置错误，超出队伍上限");
  }
  RefreshData();
}

void LandExploreTeamData::RefreshData() {
  TotalSailorCount = {};
  // Monsters without heads leave before the sum is taken. A captain's team stays at zero, so he
  // keeps his slot.
  for (auto& [slot, team] : BattleTeams)
    if (team && !HasSoldiers(*team) && team->HeadCount.Cur == 0) team = nullptr;
  for (auto& team : GetTeamLs()) TotalSailorCount = TotalSailorCount + team->HeadCount * Exchange(*team);
}

// Empties the party but keeps captains in their slots with no heads, while monsters leave.
// ClearAll removes the captains too. Morale is untouched by either.
void LandExploreTeamData::ClearData() {
  TotalSailorCount = {};
  for (auto& [slot, team] : BattleTeams) {
    if (team && !HasSoldiers(*team)) team = nullptr;
    if (team) team->ClearData();
  }
  Mats.Clear();
}

void LandExploreTeamData::ClearAll() {
  TotalSailorCount = {};
  BattleTeams = EmptySlots();
  Mats.Clear();
}

// Refills every team to its maximum and drops what was gathered.
void LandExploreTeamData::ResetData() {
  Mats.Clear();
  TotalSailorCount.SetCurMax();
  for (auto& team : GetTeamLs()) team->Reset();
}

// Each team gets the full count, so 3 for four teams asks for 12 heads. A negative count can empty
// a monster team, which the refresh then removes.
void LandExploreTeamData::AddSoldiersAll(int count) {
  for (auto& team : GetTeamLs()) team->HeadCount.AddCur(count);
  RefreshData();
}

}  // namespace KeldSea
