/*
 * Keeps the diary as a bounded queue and turns its entries into text. An entry stores an id and
 * comma-joined arguments, and the wording is looked up in the diary table when it is shown. One
 * slot beside the queue holds the entry waiting to be shown as a tip.
 */
#include "game/task/KeldGameLogsData.h"

#include <algorithm>
#include <utility>

#include "config/KeldConfig.h"
#include "core/tLog.h"

namespace KeldSea {

// --- An entry

void KeldLogData::InitFromJson(const Json& data) {
  ID = data["id"].AsString();
  Date = data["date"].AsString();
  HaveRead = data["read"].AsInt();
  Info = data["info"].AsString();
  Intro = data["intro"].AsString();
}

Json KeldLogData::SaveToJson() {
  return Json::Object({{"id", ID}, {"date", Date}, {"read", HaveRead}, {"info", Info}, {"intro", Intro}});
}

// "a,b" fills two placeholders, so an argument must not contain a comma itself. Without arguments
// the pattern is returned unformatted.
static std::string LogText(const std::string& id, const char* column, const std::string& arguments) {
  auto& pattern = KeldConfig::KXDairyCfg[id].Str(column);
  return arguments.empty() ? pattern : Format(pattern, Split(arguments, ','));
}

std::string KeldLogData::GetDateStr() const {
  return Format(KeldStrConfig::YMDTimeStr, Split(Date, ','));
}
std::string KeldLogData::GetTitleInfo() const {
  return KeldConfig::KXDairyCfg[ID].Str("title");
}
std::string KeldLogData::GetIntroInfo() const {
  return LogText(ID, "intro", Intro);
}
std::string KeldLogData::GetDetailInfo() const {
  tLog::Log(Info, "", 3);
  return LogText(ID, "detail", Info);
}
// Uses Find, so an id that the table lacks is simply not a tip.
bool KeldLogData::CheckPop() const {
  auto* row = KeldConfig::KXDairyCfg.Find(ID);
  return row && row->Str("notice") == "1";
}

// --- The diary

void KeldGameLogsData::InitFromJson(const Json& data) {
  GameLogs.clear();
  // Stripes are not saved; AddLog deals them out again from the start.
  IsWhite = false;
  for (auto& saved : data["logs"].Items()) {
    auto entry = std::make_shared<KeldLogData>(saved);
    // A line that cannot be shown is not worth a game.
    if (KeldConfig::KXDairyCfg.Has(entry->ID) && Split(entry->Date, ',').size() == 3) AddLog(entry);
  }
}

Json KeldGameLogsData::SaveToJson() {
  Json logs = Json::Array();
  for (auto& entry : GameLogs) logs.Add(entry->SaveToJson());
  return Json::Object({{"logs", std::move(logs)}});
}

// The stripe follows a flag, not the position, so neighbours still differ after a 51st entry
// pushes out the oldest.
void KeldGameLogsData::AddLog(const Entry& entry) {
  entry->SetIsWhite(IsWhite);
  IsWhite = !IsWhite;
  GameLogs.push_back(entry);
  while (GameLogs.size() > MaxLogCount) GameLogs.pop_front();
}

// A newer tip replaces one still waiting.
void KeldGameLogsData::SetPopLogData(const Entry& entry) {
  if (entry->CheckPop()) PopLogData = entry;
}

KeldGameLogsData::Entry KeldGameLogsData::PopTipsData() {
  // Empties the slot even when the entry turns out to be read already and null is returned.
  auto entry = std::exchange(PopLogData, nullptr);
  return entry && !entry->CheckRead() ? entry : nullptr;
}

void KeldGameLogsData::ReadAllLogs() {
  for (auto& entry : GameLogs) entry->SetRead();
}

bool KeldGameLogsData::CheckHasUnReadLog() const {
  return std::any_of(GameLogs.begin(), GameLogs.end(), [](auto& entry) { return !entry->CheckRead(); });
}

}  // namespace KeldSea
