#include "game/state/KeldSeason.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Number.h"
#include "game/faction/KeldFactionTools.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/task/KeldGameLogsTools.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"
#include "ui/map/notices/KeldSeasonReportPanel.h"

namespace KeldSea {

const std::vector<std::string> KeldSeasonMgr::SeasonReportDate = {"4,5", "7,5", "10,5", "1,5"};
const std::vector<std::string> KeldSeasonTools::ForCountryNations = {
    KeldConfig::NationFre, KeldConfig::NationGod, KeldConfig::NationIce, KeldConfig::NationJpn};

void KeldSeasonData::InitFromJson(const Json& data) {
  for (auto& [nation, value] : Json::Parse(data["npcforce"].AsString(), "npcforce").Entries())
    NPCForceDic.Set(nation, value.AsInt());
  ForceValue = data["force"].AsInt();
  ForcePort = data["fport"].AsInt();
  TradeCount = data["tradec"].AsInt();
  CommentId = data["comment"].AsString();
  Date = data["date"].AsString();
  if (!Date.empty() && Split(Date, ',').size() != 3) throw ParseError("a season's date: " + Date);
  Stage = data["stage"].AsInt();
}

Json KeldSeasonData::SaveToJson() {
  Json forces = Json::Object();
  for (auto& [nation, value] : NPCForceDic) forces[nation] = value;
  return Json::Object({{"npcforce", forces.Write()},
                       {"force", ForceValue},
                       {"fport", ForcePort},
                       {"tradec", TradeCount},
                       {"comment", CommentId},
                       {"date", Date},
                       {"stage", Stage}});
}

void KeldSeasonMgr::InitFromJson(const Json& data) {
  auto read = [&](const char* key) {
    return data[key].IsObject() ? std::make_shared<KeldSeasonData>(data[key]) : nullptr;
  };
  MyTradeCount = data["tradec"].AsInt();
  LastSeasonData = read("lastseason");
  CurSeasonData = read("curseason");
  CurStage = data["stage"].AsInt();
}

Json KeldSeasonMgr::SaveToJson() {
  auto write = [](auto& season) { return season ? season->SaveToJson() : Json("null"); };
  return Json::Object({{"tradec", MyTradeCount},
                       {"lastseason", write(LastSeasonData)},
                       {"curseason", write(CurSeasonData)},
                       {"stage", CurStage}});
}

void KeldSeasonMgr::RefreshSeason() {
  std::string today = TimeTagTools::GetMDTime();
  if (std::find(SeasonReportDate.begin(), SeasonReportDate.end(), today) != SeasonReportDate.end())
    KeldSeasonTools::SeasonAccount();
}

Shared<KeldSeasonData> KeldSeasonTools::GetCurSeasonData() {
  auto& season = *KeldPlayerGameData::Me->SeasonMgr;
  auto data = std::make_shared<KeldSeasonData>();
  for (auto& nation : ForCountryNations)
    data->NPCForceDic.Set(nation, KeldFactionTools::GetFactionValue(nation));
  data->ForceValue = data->NPCForceDic.Get(KeldForceData::Me->Nation);
  data->ForcePort = KeldForceTools::GetMyNationPort();
  data->TradeCount = season.MyTradeCount;
  data->Date = TimeTagTools::GetYMDTime();
  data->Stage = season.CurStage;
  return data;
}

void KeldSeasonTools::SeasonAccount() {
  auto& season = *KeldPlayerGameData::Me->SeasonMgr;
  auto snapshot = GetCurSeasonData();
  season.LastSeasonData = season.CurSeasonData;
  season.CurSeasonData = snapshot;
  ++season.CurStage;
  season.MyTradeCount = 0;
  KeldGameLogsTools::AddLog_SeasonReport(snapshot->Stage);
  if (OpenSeaReport) KeldUIManager::CreatKeldDialog(ShowSeasonReportTalk, [] { ShowSeasonReport(true); });
}

void KeldSeasonTools::ShowSeasonReport(bool playSound, SimpleCallback cb) {
  const KeldSeasonMgr& season = *KeldPlayerGameData::Me->SeasonMgr;
  auto* panel = season.CurSeasonData ? KeldUIManager::CreatePanel<KeldSeasonReportPanel>() : nullptr;
  if (!panel) return cb();
  if (playSound && Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::KXSeasonReport);
  panel->SetData(season.CurSeasonData, season.LastSeasonData);
  panel->QuitCb = std::move(cb);
}

void KeldSeasonTools::AddForceTradeCount(int count) {
  KeldPlayerGameData::Me->SeasonMgr->MyTradeCount += count;
}

}  // namespace KeldSea
