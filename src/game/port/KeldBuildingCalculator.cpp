#include "game/port/KeldBuildingCalculator.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/state/KeldForceData.h"
#include "game/task/KeldPlayerAchieveData.h"

namespace KeldSea {

PortBuildingCfg::PortBuildingCfg(const std::string& id)
    : ID(id), Repair(KeldConfig::KXBuildingCfg[id].Str("repair")) {}

static bool IsOneOf(const std::string& id, std::initializer_list<const char*> ids) {
  return std::any_of(ids.begin(), ids.end(), [&](auto* one) { return id == one; });
}

std::string KeldBuildingCalculator::CommandUnlcokBuildingLv(const std::string& bid) {
  for (auto& [level, row] : KeldConfig::KXBuildingInfoCfg[PortBuildingCfg::BuildingCommand]) {
    auto ids = Split(row.Str("unlock"), ',');
    if (std::find(ids.begin(), ids.end(), bid) != ids.end()) return level;
  }
  return {};
}

bool KeldBuildingCalculator::CheckBuildingUnlock(const std::string&, const std::string& buildID) {
  using Cfg = PortBuildingCfg;
  return IsOneOf(buildID,
                 {Cfg::BuildingCommand, Cfg::BuildingCollege, Cfg::BuildingShipyard, Cfg::BuildingPub,
                  Cfg::BuildingGovernment, Cfg::BuildingWharf, Cfg::BuildingMarket, Cfg::BuildingMine});
}

bool KeldBuildingCalculator::CheckBuildingLevelUp(const std::string& buildID, int buildLv) {
  auto* levels = KeldConfig::KXBuildingInfoCfg.Find(buildID);
  auto* level = levels ? levels->Find(ToText(buildLv)) : nullptr;
  if (!level) return false;
  if (buildID == PortBuildingCfg::BuildingCommand)
    return KeldConfig::KXRankCfg[KeldPlayerAchieveData::me->CurAchieve].Int("mainlv") >= buildLv;
  if (buildID == PortBuildingCfg::BuildingShipyard) return KeldForceData::Me->Level >= level->Int("clv");
  return true;
}

Dic<std::string, int> KeldBuildingCalculator::GetBuildMatsCost(const std::string& buildId, int lv) {
  auto& row = KeldConfig::KXBuildingInfoCfg[buildId][ToText(lv)];
  Dic<std::string, int> cost;
  for (auto [column, mat] : {std::pair{"gold", KeldConfig::GoldID},
                             {"wood", KeldConfig::WoodId},
                             {"silver", KeldConfig::SilverId},
                             {"copper", KeldConfig::CopperId},
                             {"iron", KeldConfig::IronId}})
    if (row.Str(column) != "0") cost.Set(mat, -row.Int(column));
  return cost;
}

int KeldBuildingCalculator::GetBuildingLevelMax(const std::string& id) {
  int highest = 1;
  if (auto* levels = KeldConfig::KXBuildingInfoCfg.Find(id))
    for (auto& [level, row] : *levels) highest = std::max(highest, ParseInt(level));
  return highest;
}

float KeldBuildingCalculator::GetGoldProduct(const std::string& rank) {
  return static_cast<float>(KeldConfig::KXMatesOutput["tax"].Int(rank));
}

float KeldBuildingCalculator::GetMineProduct(const std::string& lv, const std::string&) {
  return static_cast<float>(KeldConfig::KXRewardCfg[lv].Int("produce"));
}

}  // namespace KeldSea
