#include "game/port/KeldTechTools.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/port/KeldDiscoveryTools.h"
#include "game/port/KeldTechCalculator.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldGameLogsTools.h"

namespace KeldSea {

static KeldTechMgr& Techs() {
  return *KeldPlayerGameData::Me->TechMgr;
}

KeldTechMgr::Tree* KeldTechTools::GetTechDic(const std::string& tree) {
  return Techs().GetTree(tree);
}

void KeldTechTools::InitTechData(KeldTechMgr& manager) {
  for (auto* tree : {&manager.SailTechDic, &manager.TradeTechDic, &manager.BattleTechDic}) tree->Clear();
  for (auto& [id, row] : KeldConfig::KXTechCfg) {
    if (row.Str("lastid") != "0") continue;
    if (auto* tree = manager.GetTree(row.Str("type")))
      tree->Set(row.Str("eff"), std::make_shared<KeldTechNodeData>(row));
  }
}

// --- Raising a node

bool KeldTechTools::CheckTechLock(int level) {
  return KeldForceData::Me->Level < level;
}
bool KeldTechTools::CheckTechLock(const KeldTechNodeData& node) {
  return CheckTechLock(node.GetGovLv());
}

const Row& KeldTechTools::GetNextLvCfg(const KeldTechNodeData& node) {
  return KeldConfig::KXTechCfg[node.GetNextTid()];
}

KeldTechTools::Mats KeldTechTools::GetNodeLvUpMats(const KeldTechNodeData& node) {
  auto& next = GetNextLvCfg(node);
  return {{KeldConfig::GoldID, next.Int("coin")}, {KeldConfig::TechDotId, next.Int("research")}};
}

bool KeldTechTools::CheckLvUpResEnough(const KeldTechNodeData& node) {
  return KeldGameUtils::CheckMats(KeldGameUtils::ChangeUseMat(GetNodeLvUpMats(node)));
}

bool KeldTechTools::CheckNodeLvUpCondition(const KeldTechNodeData& node) {
  return node.CanLevelUp() && !CheckTechLock(node) && CheckLvUpResEnough(node);
}

bool KeldTechTools::CheckAllNodeLvUp() {
  auto nodes = Techs().GetAllTechNodes();
  return std::any_of(nodes.begin(), nodes.end(), [](auto& node) { return CheckNodeLvUpCondition(*node); });
}

bool KeldTechTools::CheckTreeLvUp(const std::string& tree) {
  for (auto& [effect, node] : *GetTechDic(tree))
    if (CheckNodeLvUpCondition(*node)) return true;
  return false;
}

void KeldTechTools::LvUpTechNode(KeldTechNodeData& node) {
  if (!node.CanLevelUp()) return node.LevelUp();  // which refuses
  KeldGameUtils::UseMats(KeldGameUtils::ChangeUseMat(GetNodeLvUpMats(node)), true);
  node.LevelUp();
  KeldTechCalculator::DoTechEffect(node);
}

int KeldTechTools::GetNextTechDot(const KeldTechNodeData& node) {
  return GetNextLvCfg(node).Int("science");
}

Dic<int, std::vector<KeldTechTools::Node>> KeldTechTools::GetTechLvDic(const std::string& tree) {
  Dic<int, std::vector<Node>> byLevel;
  if (auto* nodes = GetTechDic(tree))
    for (auto& [effect, node] : *nodes) byLevel[node->GetGovLv()].push_back(node);
  return byLevel;
}

// --- Research

void KeldTechTools::SetDiscoveryReserch(KeldDiscoveryData& discovery) {
  if (discovery.CheckUsed()) return tLog::LogError("不可重复研究：" + discovery.Id);
  auto& line = Techs().ReserchLine;
  if (line.CheckIsResearch()) return tLog::LogError("研究队列已满，不可再研究");
  discovery.Use();
  line.SetResearch(discovery.Id, KeldDiscoveryTools::GetResearchTime(discovery.GetRank()));
  KeldAchieveTools::AchieveCount("discovery", 1);
}

void KeldTechTools::GainResearch(const std::string& discoveryId) {
  std::string rank = KeldConfig::KXDiscoveryCfg[discoveryId].Str("rare");
  int points = KeldDiscoveryTools::GetResearchDot(rank);
  KeldGameLogsTools::AddLog_Research(discoveryId, KeldDiscoveryTools::GetResearchTime(rank), points);
  KeldGameUtils::GetMat(KeldConfig::TechDotId, points, false);
}

}  // namespace KeldSea
