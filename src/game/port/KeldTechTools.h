// The rules of technologies and of research: when a node can be raised and what that costs, and what a
// researched discovery brings.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/port/KeldTechMgr.h"

namespace KeldSea {

class KeldTechTools {
 public:
  using Node = KeldTechMgr::Node;
  using Mats = Dic<std::string, int>;

  static KeldTechMgr::Tree* GetTechDic(const std::string& tree);
  static void InitTechData(KeldTechMgr& manager);

  static bool CheckNodeLvUpCondition(const KeldTechNodeData& node);
  static bool CheckAllNodeLvUp();
  static bool CheckTreeLvUp(const std::string& tree);  // any of that branch
  static bool CheckTechLock(const KeldTechNodeData& node);
  static bool CheckTechLock(int level);
  static const Row& GetNextLvCfg(const KeldTechNodeData& node);
  static Mats GetNodeLvUpMats(const KeldTechNodeData& node);
  static bool CheckLvUpResEnough(const KeldTechNodeData& node);
  static void LvUpTechNode(KeldTechNodeData& node);
  static int GetNextTechDot(const KeldTechNodeData& node);
  static Dic<int, std::vector<Node>> GetTechLvDic(const std::string& tree);  // by the level they need

  static void SetDiscoveryReserch(KeldDiscoveryData& discovery);
  static void GainResearch(const std::string& discoveryId);
};

}  // namespace KeldSea
