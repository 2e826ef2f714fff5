/*
 * Adds a home region, a reach measured in threat levels and a war state to the common nation. The
 * constructor derives home and threat map from the tables; Open() then makes the AI and takes the
 * base port, while a load restores only the list of open threat levels. Relation changes drive the
 * war state, and the monthly update slowly raises the relation again. Fishmen reuse all this but
 * take further ports at the start and are destroyed with their last one.
 */
#include "game/faction/ForceFaction.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/faction/FactionManager.h"
#include "game/faction/ForceFactionAI.h"
#include "game/faction/KeldFactionTools.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

ForceFaction::ForceFaction(const std::string& factionId) : FactionBase(factionId) {
  State = FactionState::Force;
  LoadCfg_();
  InitRegionThreat_();
}

void ForceFaction::LoadCfg_() {
  BasePort = FactionCfg().Str("base");
  // BasePort must be read first, since region and sea come from that port's row.
  auto& port = KeldConfig::KXPortCfg[BasePort];
  BaseRegion = port.Str("area");
  BaseSea = port.Str("map");
}

void ForceFaction::InitRegionThreat_() {
  // Rebuilt from the table for every nation, new or loaded; only the list of open levels is saved.
  for (auto& [id, region] : KeldConfig::KXRegionCfg) RegionThreatMap.Set(id, RegionThreat(region.Int("tlv")));
}

void ForceFaction::Open() {
  // The base class calls the virtual SetAIMod, so the AI is there before the first port is taken.
  FactionBase::Open();
  InitBasePort_();
}

void ForceFaction::InitFromJson(const Json& save) {
  FactionBase::InitFromJson(save);
  // Without this key the list stays empty and CanRegionAccess admits only the base region.
  if (!save.Has("threats")) return;
  for (auto& lv : Json::Parse(save["threats"].AsString(), "threats").Items())
    CanAccessThreatsList.push_back(lv.AsInt());
}

Json ForceFaction::SaveToJson() {
  Json threats = Json::Array(), save = FactionBase::SaveToJson();
  for (int lv : CanAccessThreatsList) threats.Add(lv);
  save["threats"] = threats.Write();
  return save;
}

void ForceFaction::SetAIMod() {
  AI = std::make_shared<ForceFactionAI>(*this);
}

int ForceFaction::GetAttkDiffLv(const std::string& port) {
  return KeldFactionTools::GetDiffLvByDev(GetDevByPort(port));
}
int ForceFaction::GetDefDiffLv(const std::string& port) {
  return KeldFactionTools::GetDiffLvByDev(GetDevByPort(port));
}

// Round its base it is never weak.
int ForceFaction::GetDevByPort(const std::string& portId) {
  // The empty check comes before the table look-up, as callers may have no port to name. At home a
  // level of 3 is raised to 5 and 7 stays 7; elsewhere 3 stays 3. Fishmen have another type, so
  // they get no such floor.
  bool atHome = FactionType == FactionManager::FactionType_AI && !portId.empty() &&
                KeldConfig::KXPortCfg[portId].Str("area") == BaseRegion;
  return atHome ? std::max(GetDevelopLv(), BaseRegionMinDev) : GetDevelopLv();
}

int ForceFaction::SetRelationNum(int num) {
  FactionBase::SetRelationNum(num);
  // The two thresholds lie apart so that the state doesn't flip back and forth. War starts at -50
  // or below, still holds at -20 and ends only at 0 or above.
  if (WarState == FactionWarState::War && RelationNum >= NormalStateRelation) {
    WarState = FactionWarState::Normal;
    tLog::Log(FactionId + "恢复了正常状态", "", 3);
  } else if (WarState == FactionWarState::Normal && RelationNum <= WarStateRelation) {
    WarState = FactionWarState::War;
    tLog::Log(FactionId + "变成了战争状态", "", 3);
  }
  return RelationNum;
}

// A war that the player leaves alone for a month cools down.
void ForceFaction::OnMonthStart() {
  // Must run before the base class, which clears the attack record tested here. From -50, six
  // quiet months give -2 and the seventh gives 6, which ends the war through SetRelationNum.
  if (WarState == FactionWarState::War && !CheckAttacked()) AddRelationNum(WarStateRelAdd);
  FactionBase::OnMonthStart();
}

void ForceFaction::OccupyPort(const std::string& portid) {
  FactionBase::OccupyPort(portid);
  auto port = KeldWorldData::me->GetPortData(portid);
  if (port && !port->CheckBuildComplete()) port->SetBuild();
}

std::vector<int> ForceFaction::AddAccessThreats(int lv) {
  auto& list = CanAccessThreatsList;
  // Each level is added once, so that a single RemoveAccessThreats is enough to close it. The
  // caller gets a copy of the list.
  if (std::find(list.begin(), list.end(), lv) == list.end()) list.push_back(lv);
  return list;
}

std::vector<int> ForceFaction::RemoveAccessThreats(int lv) {
  std::erase(CanAccessThreatsList, lv);
  return CanAccessThreatsList;
}

bool ForceFaction::CanRegionAccess(const std::string& rid) const {
  auto& list = CanAccessThreatsList;
  auto* region = RegionThreatMap.Find(rid);
  // With levels 1 and 2 open, a region of level 2 passes and one of level 3 doesn't. The base
  // region passes whatever its level, and an unknown region fails.
  return rid == BaseRegion || (region && std::find(list.begin(), list.end(), region->ThreatLv) != list.end());
}

// --- Fishmen

void FishmanFaction::Open() {
  // The order matters: this makes the AI and takes the base port, which OccupyTablePorts_ then
  // skips, and ChangeRoundActionLimit needs the AI.
  ForceFaction::Open();
  OccupyTablePorts_();
  ChangeRoundActionLimit(FishRoundLimt);
}

void FishmanFaction::SetAIMod() {
  AI = std::make_shared<FishmanFactionAi>(*this);
}

void FishmanFaction::LosePort(const std::string& portid) {
  ForceFaction::LosePort(portid);
  // Has to stay last, because losing the final port may destroy this object.
  CheckFactionLoss();
}

}  // namespace KeldSea
