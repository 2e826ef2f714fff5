#include "game/faction/KeldBattleFleetData.h"

#include <algorithm>

#include "core/tLog.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

KeldBattleFleetData::KeldBattleFleetData(const Json& data) {
  KeldBattleFleetData::InitFromJson(data);
  InitDefault();
}

void KeldBattleFleetData::InitDefault() {
  MaxBattleCount = KeldGameUtils::BattleFleetMaxCount();
  SetBattleTeamCount(MaxBattleCount);
}

void KeldBattleFleetData::InitFromJson(const Json& data) {
  for (auto& team : data["teams"].Items())
    if (team.AsString() != "null") BattleTeams.push_back(std::make_shared<KeldBattleTeamData>(team));
}

Json KeldBattleFleetData::SaveToJson() {
  Json teams = Json::Array();
  for (auto& team : BattleTeams) teams.Add(team ? team->SaveToJson() : Json("null"));
  return Json::Object({{"teams", teams}});
}

void KeldBattleFleetData::SetBattleTeamCount(int count) {
  if (count < MaxBattleCount) return tLog::LogError("不可减少数量");
  MaxBattleCount = count;
  BattleTeams.resize(static_cast<size_t>(count));
}

void KeldBattleFleetData::SetBattleTeam(int pos, Team team) {
  BattleTeams.at(static_cast<size_t>(pos)) = std::move(team);
}

void KeldBattleFleetData::ReomveTeam(const KeldBattleTeamData& team) {
  auto slot = std::find_if(BattleTeams.begin(), BattleTeams.end(), [&](auto& t) { return t.get() == &team; });
  if (slot == BattleTeams.end()) return tLog::LogError("该战舰的不存在");
  *slot = nullptr;
}

std::vector<KeldBattleFleetData::Team> KeldBattleFleetData::AliveBattleTeams() const {
  auto teams = BattleTeams;
  std::erase(teams, nullptr);
  return teams;
}

PairDataInt KeldBattleFleetData::GetFleetScale() const {
  return {static_cast<int>(AliveBattleTeams().size()), MaxBattleCount};
}

void KeldBattleFleetData::SetMaxShipCount(int count) {
  for (auto& team : AliveBattleTeams()) team->SetMaxShipCount(count);
}

void KeldBattleFleetData::ChangeMaxMorale(int max) {
  for (auto& team : AliveBattleTeams()) team->ChangeMoraleMax(max);
}

void KeldBattleFleetData::RefreshTimeData(int gameday) {
  for (auto& team : AliveBattleTeams()) team->RefreshTimeData(gameday);
}

void KeldBattleFleetData::RefreshData() {
  for (auto& team : AliveBattleTeams()) team->RefreshData();
}

}  // namespace KeldSea
