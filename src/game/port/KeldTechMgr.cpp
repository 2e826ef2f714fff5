#include "game/port/KeldTechMgr.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/port/KeldTechCalculator.h"
#include "game/port/KeldTechTools.h"

namespace KeldSea {

// --- A node

KeldTechNodeData::KeldTechNodeData(const Row& firstRow) : Id(firstRow.Id()), Cfg(&firstRow) {}

void KeldTechNodeData::InitFromJson(const Json& data) {
  auto pieces = Split(data.AsString(), ',');
  pieces.resize(2);
  Id = pieces[0];
  Lv = ParseInt(pieces[1]);
  InitCfg();
}

void KeldTechNodeData::InitCfg() {
  Cfg = &KeldConfig::KXTechCfg[Id];
}

Json KeldTechNodeData::SaveToJson() {
  return Format("{0},{1}", Id, Lv);
}

std::string KeldTechNodeData::GetValue() const {
  return Cfg->Str("value");
}
std::string KeldTechNodeData::GetEffec() const {
  return Cfg->Str("eff");
}
std::string KeldTechNodeData::GetName() const {
  return Cfg->Str("name");
}
std::string KeldTechNodeData::GetText() const {
  return Cfg->Str("text");
}

bool KeldTechNodeData::CanLevelUp() const {
  return Lv == 0 || Cfg->Str("nextid") != "0";
}

std::string KeldTechNodeData::GetNextTid() const {
  if (Lv == 0) return Id;
  if (CanLevelUp()) return Cfg->Str("nextid");
  tLog::LogError("已达满级，不可获取下一级");
  return {};
}

int KeldTechNodeData::GetGovLv() const {
  return (CanLevelUp() ? KeldConfig::KXTechCfg[GetNextTid()] : *Cfg).Int("lock");
}

void KeldTechNodeData::LevelUp() {
  if (!CanLevelUp()) return tLog::LogError("已达满级，不可升级:" + Id);
  Id = GetNextTid();
  InitCfg();
  ++Lv;
}

// --- The trees

KeldTechMgr::KeldTechMgr() {
  KeldTechTools::InitTechData(*this);
}

static void Load(KeldTechMgr::Tree& tree, const Json& data) {
  if (!data.IsObject()) throw ParseError("a technology tree is missing");
  tree.Clear();
  for (auto& [effect, node] : data.Entries()) tree.Set(effect, std::make_shared<KeldTechNodeData>(node));
}

static Json Save(const KeldTechMgr::Tree& tree) {
  Json data = Json::Object();
  for (auto& [effect, node] : tree) data[effect] = node->SaveToJson();
  return data;
}

void KeldTechMgr::InitFromJson(const Json& data) {
  ReserchLine = DiscoveryReserachLine(data["rline"]);
  Load(SailTechDic, data["sailt"]);
  Load(TradeTechDic, data["tradet"]);
  Load(BattleTechDic, data["battlet"]);
}

Json KeldTechMgr::SaveToJson() {
  return Json::Object({{"rline", ReserchLine.SaveToJson()},
                       {"sailt", Save(SailTechDic)},
                       {"tradet", Save(TradeTechDic)},
                       {"battlet", Save(BattleTechDic)}});
}

void KeldTechMgr::RefreshRealTimeData(long long) {
  if (ReserchLine.CheckIsResearch() && ReserchLine.GetRemainTime() == 0)
    KeldTechTools::GainResearch(ReserchLine.GainResearch());
}

KeldTechMgr::Tree* KeldTechMgr::GetTree(const std::string& tree) {
  if (tree == KeldTechCfg::SailTech) return &SailTechDic;
  if (tree == KeldTechCfg::TradeTech) return &TradeTechDic;
  if (tree == KeldTechCfg::BattleTech) return &BattleTechDic;
  tLog::LogError("未处理该类型：" + tree);
  return nullptr;
}

std::vector<KeldTechMgr::Node> KeldTechMgr::GetAllTechNodes() const {
  std::vector<Node> nodes;
  for (auto* tree : {&SailTechDic, &TradeTechDic, &BattleTechDic})
    for (auto& [effect, node] : *tree) nodes.push_back(node);
  return nodes;
}

}  // namespace KeldSea
