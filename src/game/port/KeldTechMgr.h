// The player's technologies: three trees with a node for each effect, and the research of discoveries that
// earns the points they cost. What raising a node takes is in KeldTechTools, what it is worth in
// KeldTechCalculator.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "game/port/KeldDiscoveryData.h"

class Row;

namespace KeldSea {

class KeldTechNodeData : public DataSaveBase {
 public:
  explicit KeldTechNodeData(const Row& firstRow);
  explicit KeldTechNodeData(const Json& data) { KeldTechNodeData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;  // "row,level"
  Json SaveToJson() override;

  std::string Id;  // its row; the first one at level 0 and 1
  const Row* Cfg = nullptr;
  int Lv = 0;  // 0: not researched

  void InitCfg();  // looks the row up
  bool IsEnable() const { return Lv > 0; }
  std::string GetValue() const;
  std::string GetEffec() const;
  std::string GetName() const;
  std::string GetText() const;
  bool CanLevelUp() const;
  std::string GetNextTid() const;  // the row that the next level costs; empty at the top
  int GetGovLv() const;            // level of the force that the next one needs
  void LevelUp();
};

class KeldTechMgr : public DataSaveBase, public ITimeRefresh {
 public:
  using Node = Shared<KeldTechNodeData>;
  using Tree = Dic<std::string, Node>;  // by effect

  KeldTechMgr();
  explicit KeldTechMgr(const Json& data) { KeldTechMgr::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int) override {}
  void RefreshRealTimeData(long long timeTag) override;

  DiscoveryReserachLine ReserchLine;
  Tree SailTechDic, TradeTechDic, BattleTechDic;

  void SetSailTech(Tree tree) { SailTechDic = std::move(tree); }
  void SetTradeTech(Tree tree) { TradeTechDic = std::move(tree); }
  void SetBattleTechDic(Tree tree) { BattleTechDic = std::move(tree); }
  Tree* GetTree(const std::string& tree);  // nullptr for an unknown one
  std::vector<Node> GetAllTechNodes() const;
};

}  // namespace KeldSea
