#include "firstmode/battle/records/DropManager.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "firstmode/records/WorldData.h"

std::vector<DropManager::Entry> DropManager::Entries_(const std::string& fleetId, const std::string& type) {
  static const Dic<std::string, std::string> FleetTypeDropDic{
      {"1", "pfleet"}, {"2", "mfleet"}, {"3", "warShip"}, {"5", "monster"}, {"8", "rfleet"}};
  const Row& fleet = GameConfig::NpcFleetCfg[type][fleetId];
  std::vector<Entry> entries;
  for (auto& text : GameConfig::DropCfg.Get(fleet.Str("drop"))) entries.push_back(Split(text, ','));
  if (auto* prefix = FleetTypeDropDic.Find(type)) {
    const Row& sea = GameConfig::ProlootCfg[Global::GameWorldData->CurSeaId];
    if (std::string extra = sea.Str(*prefix + "_" + fleet.Str("rank"), "null"); extra != "null")
      for (auto& text : Split(extra, ';')) entries.push_back(Split(text, ','));
  }
  std::stable_sort(entries.begin(), entries.end(), MulDropsSort);
  return entries;
}

bool DropManager::MulDropsSort(const Entry& mat0, const Entry& mat1) {
  return ParseFloat(mat0.at(2)) > ParseFloat(mat1.at(2));
}

DropManager::Mats DropManager::GetFleetDrop(const std::string& fleetId, const std::string& type) {
  constexpr int MostForTheBag = 3;
  Mats loot;
  int forTheBag = 0;
  for (const Entry& entry : Entries_(fleetId, type)) {
    const std::string &id = entry.at(0), &chance = entry.at(2);
    if (!Utils::RandomRealBool(ParseFloat(chance) / 10000)) continue;
    if (GameConfig::MateCfg[id].Str("type") == "1") {
      if (chance != "10000" && forTheBag >= MostForTheBag) continue;
      ++forTheBag;
    }
    loot[id] += ParseInt(entry[1]);
  }
  return loot;
}

void DropManager::SetFriend_(Mats& mats, const std::string& nation, int change) {
  if (auto* material = GameConfig::NatinoFriendMatDic.Find(nation)) mats.Set(*material, change);
}

DropManager::Mats DropManager::GetFriendDrop(const std::string& fleetId, const std::string& type) {
  static const Dic<std::string, int> lossByRank{
      {"SS", 2800}, {"S", 1400}, {"A", 700}, {"B", 560}, {"C", 420}};
  if (type != GameConfig::Merchantfleet && type != GameConfig::Warfleet) return {};
  const Row& fleet = GameConfig::NpcFleetCfg[type][fleetId];
  int loss = lossByRank.Get(fleet.Str("rank"));
  Mats mats;
  SetFriend_(mats, fleet.Str("nation"), -loss);
  SetFriend_(mats, MyFleetData().Nation, type == GameConfig::Warfleet ? loss : loss / 5);
  return mats;
}

DropManager::Mats DropManager::GetAttackPortFriend(const PortData& port) {
  int honor = GameConfig::PortCfg[port.PortID].Int("capturehonor");
  const std::string& mine = MyFleetData().Nation;
  Mats mats;
  if (mine == port.nation)
    tLog::LogError("势力相同，不能侵占港口");
  else
    SetFriend_(mats, port.nation, -honor);
  if (mine == GameConfig::NationNon) tLog::LogError("势力为空，不能侵占港口");
  SetFriend_(mats, mine, honor);
  return mats;
}

DropManager::Mats DropManager::GetInvestPortFriend(const PortData& port) {
  const std::string& mine = MyFleetData().Nation;
  if (mine == GameConfig::NationNon)
    tLog::LogError("势力为空，不能投资港口");
  else if (mine != port.nation)
    tLog::LogError("势力不同，不能投资港口");
  Mats mats;
  SetFriend_(mats, mine, GameConfig::PortCfg[port.PortID].Int("investmenthonor"));
  return mats;
}
