#include "firstmode/records/SeasonReportMgr.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "firstmode/records/SaveTexts.h"
#include "firstmode/records/WorldData.h"

const Dic<std::string, std::string> SeasonReportMgr::NationRewardMap{
    {"31001", "repay1"}, {"31002", "repay2"}, {"31003", "repay3"}, {"31004", "repay4"}};

static void KeepRarer(std::string& kept, const std::string& id, const Table& table, const char* column) {
  auto rank = [&](const std::string& of) { return GameConfig::RankDic.Get(table[of].Str(column)); };
  if (kept.empty() || rank(id) > rank(kept)) kept = id;
}

void SailEventMgr::CheckSailEvent(int) {
  if (!Global::exploreMain) return;
  for (auto& [id, row] : GameConfig::SailEventCfg)
    if (Global::GameWorldData->WorldDate.CheckDate(row.Str("date"))) return Show_(id);
}

SeasonReportMgr::SeasonReportMgr(const Json& save) : RubMecFleetC(SaveTexts::Int(save, "rubc")) {
  if (auto id = SaveTexts::Str(save, "dic"); !id.empty())
    SeasonDiscovery = SaveTexts::Known(GameConfig::DiscoveryCfg, id);
  if (auto id = SaveTexts::Str(save, "monster"); !id.empty())
    SeasonMonster = SaveTexts::Known(GameConfig::NpcFleetCfg[GameConfig::Monster], id);
}

Json SeasonReportMgr::SaveToJson() const {
  return Json::Object({{"dic", SeasonDiscovery}, {"monster", SeasonMonster}, {"rubc", RubMecFleetC}});
}

void SeasonReportMgr::CheckSeason(int) {
  const SeaDate& date = Global::GameWorldData->WorldDate;
  if (Global::exploreMain && date.Day == TriggerDay && std::ranges::count(TriggerMonth, date.Month)) Show_();
}

void SeasonReportMgr::CheckDiscovery(const std::string& discovery) {
  KeepRarer(SeasonDiscovery, discovery, GameConfig::DiscoveryCfg, "rare");
}

void SeasonReportMgr::CheckMonster(const std::string& monster) {
  KeepRarer(SeasonMonster, monster, GameConfig::NpcFleetCfg[GameConfig::Monster], "rank");
}

SeasonReportMgr::Rewards SeasonReportMgr::GetFleetInvestReward() {
  Rewards rewards;
  for (const std::string& port : MyFleetData().InvestPorts) GetPortInvestReward(rewards, port);
  return rewards;
}

void SeasonReportMgr::GetPortInvestReward(Rewards& RewardDic, const std::string& port) {
  const std::string* column = NationRewardMap.Find(MyFleetData().Nation);
  if (!column) return;
  auto reward = SaveTexts::Fields(GameConfig::PortCfg[port].Str(*column), ',', 2);
  RewardDic[reward[0]] += ParseInt(reward[1]);
}
