#include "game/faction/CityFaction.h"

#include "config/KeldConfig.h"
#include "game/faction/CityFactionAI.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static int SeaFleetLv(const std::string& map) {
  return KeldConfig::KXDiffCfg[map].Int("pflv");
}

CityFaction::CityFaction(const std::string& factionId) : FactionBase(factionId) {
  State = FactionState::City;
}

void CityFaction::Open() {
  FactionBase::Open();
  OccupyTablePorts_();
}

void CityFaction::InitFromJson(const Json& save) {
  FactionBase::InitFromJson(save);
  State = FactionState::City;
}

void CityFaction::SetAIMod() {
  AI = std::make_shared<CityFactionAI>(*this);
}

int CityFaction::GetAttkDiffLv(const std::string& port) {
  return GetMapDiff(KeldGameUtils::GetPortMapId(port));
}
int CityFaction::GetDefDiffLv(const std::string& port) {
  return GetMapDiff(KeldGameUtils::GetPortMapId(port));
}
int CityFaction::GetMapDiff(const std::string& mapId) const {
  return SeaFleetLv(mapId) + DiffAdd;
}

int CityFaction::SetRelationNum(int num) {
  FactionBase::SetRelationNum(num);
  DecisionCycle = RelationNum >= 0 ? LongDecCycle : RelationNum >= -50 ? MidDecCycle : ShortDecCycle;
  return RelationNum;
}

void HoldFaction::SetAIMod() {
  AI = std::make_shared<HoldFactionAI>(*this);
}
int HoldFaction::GetDefDiffLv(const std::string& port) {
  return SeaFleetLv(KeldGameUtils::GetPortMapId(port));
}

}  // namespace KeldSea
