/*
 * Runs building jobs against the clock and keeps them in numbered places until they are collected.
 * A job stores its start and its length, and RefreshRealTimeData sets its done flag once the rest
 * has run out. GainShip and RemoveShip read that flag and not the clock, so a refresh has to come
 * before a finished job can be collected. Collecting also raises the counts of what was built,
 * which are saved along with the queue.
 */
#include "game/fleet/ShipBuildLine.h"

#include <algorithm>

#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Number.h"
#include "game/task/KeldGameLogsTools.h"

namespace KeldSea {

// --- A job

Shared<ShipBuildData> ShipBuildData::CreatShipBuildData(const std::string& shipId, int buildingTime) {
  // The constructor is private, so std::make_shared could not call it; the object is made with new
  // in this member instead.
  Shared<ShipBuildData> job(new ShipBuildData(BuildType_Ship, buildingTime));
  job->ShipId = shipId;
  return job;
}

Shared<ShipBuildData> ShipBuildData::CreatEquipBuildData(const std::string& equipId, int buildingTime) {
  Shared<ShipBuildData> job(new ShipBuildData(BuildType_Equip, buildingTime));
  job->EquipId = equipId;
  return job;
}

ShipBuildData::ShipBuildData(const char* type, int minutes) : BuildType(type), BuildingTime(minutes * 60LL) {
  // The clock starts when the job is created, not when AddShip gives it a place.
  IsComplete.SetTimeTag(TimeTagTools::GetTimeTag());
}

void ShipBuildData::InitFromJson(const Json& data) {
  ShipId = data["id"].AsString();
  EquipId = data["eid"].AsString();
  // The key says "day", but the number is in seconds, as BuildingTime is.
  BuildingTime = data["day"].AsLong();
  BuildType = data["type"].AsString();
  IsComplete = RealTimeTag_Int(data["isc"].AsString());
}

Json ShipBuildData::SaveToJson() {
  return Json::Object({{"id", ShipId},
                       {"eid", EquipId},
                       {"day", BuildingTime},
                       {"type", BuildType},
                       {"isc", IsComplete.SaveToJson()}});
}

long long ShipBuildData::Rest_() const {
  // Start plus length minus now: started at 1000 with 120 seconds to go, at 1090 there are 30
  // left. Below zero once the job is overdue.
  return IsComplete.TimeTag + BuildingTime - TimeTagTools::GetTimeTag();
}

void ShipBuildData::RefreshIsComplete() {
  // A rest of exactly 0 counts as done. Leaving early for a finished job keeps its log entry from
  // being written again at each refresh.
  if (CheckComplete() || Rest_() > 0) return;
  IsComplete.ChangeValue(1);
  if (BuildType == BuildType_Ship)
    KeldGameLogsTools::AddLog_BuildShipOver(ShipId);
  else
    KeldGameLogsTools::AddLog_BuildEquipOver(EquipId);
}

long long ShipBuildData::GetRestTime() const {
  if (CheckComplete()) tLog::LogError("获取剩余天数错误");
  return Rest_();
}

float ShipBuildData::GetBuildProcess() const {
  if (BuildingTime <= 0) return 1;
  // With 30 of 120 seconds left this is 90 / 120 = 0.75. The clamp holds an overdue job at 1, and
  // one whose start lies ahead of the clock at 0.
  return std::clamp(static_cast<float>(BuildingTime - Rest_()) / static_cast<float>(BuildingTime), 0.0f,
                    1.0f);
}

// --- The queue

ShipBuildLine::ShipBuildLine(const Json& data) {
  ShipBuildLine::InitFromJson(data);
  // Set last: if reading throws, the destructor doesn't run, and me would be left pointing to a
  // dead queue.
  me = this;
}

// Counts are kept as a text that holds a JSON object.
static Dic<std::string, int> ReadCounts(const Json& text) {
  Dic<std::string, int> counts;
  if (text.IsNull()) return counts;
  for (auto& [id, count] : Json::Parse(text.AsString()).Entries()) counts.Set(id, count.AsInt());
  return counts;
}

static Json WriteCounts(const Dic<std::string, int>& counts) {
  Json json = Json::Object();
  for (auto& [id, count] : counts) json[id] = count;
  return json.Write();
}

void ShipBuildLine::InitFromJson(const Json& data) {
  MaxCount = data["max"].AsInt();
  ShipBuildingLs.Clear();
  for (auto& [pos, job] : data["ships"].Entries())
    ShipBuildingLs.Set(ParseInt(pos), std::make_shared<ShipBuildData>(job));
  ShipBuildCount = ReadCounts(data["shipc"]);
  EquipBuildCount = ReadCounts(data["equipc"]);
}

Json ShipBuildLine::SaveToJson() {
  Json jobs = ShipBuildingLs.Empty() ? Json("null") : Json::Object();
  for (auto& [pos, job] : ShipBuildingLs) jobs[ToText(pos)] = job->SaveToJson();
  return Json::Object({{"max", MaxCount},
                       {"ships", std::move(jobs)},
                       {"shipc", WriteCounts(ShipBuildCount)},
                       {"equipc", WriteCounts(EquipBuildCount)}});
}

void ShipBuildLine::RefreshTimeData(int gameday) {
  for (auto& [pos, job] : ShipBuildingLs) job->RefreshTimeData(gameday);
}

void ShipBuildLine::RefreshRealTimeData(long long timeTag) {
  for (auto& [pos, job] : ShipBuildingLs) job->RefreshRealTimeData(timeTag);
}

bool ShipBuildLine::CheckCanReceive() const {
  auto jobs = ShipBuildingLs.Values();
  return std::any_of(jobs.begin(), jobs.end(), [](auto& job) { return job->CheckComplete(); });
}

int ShipBuildLine::GetEmptyPos() const {
  // The lowest free place wins: with three places and 0 and 2 taken, it is 1.
  for (int pos = 0; pos < MaxCount; ++pos)
    if (!ShipBuildingLs.Has(pos)) return pos;
  return -1;
}

void ShipBuildLine::AddShip(int pos, const Job& job) {
  // A refusal is only logged and the caller gets no sign of it, so take the place from GetEmptyPos
  // beforehand.
  if (!CheckCanbuild()) return tLog::LogError("建造队列已达上限，不可再建造");
  if (pos >= MaxCount) return tLog::LogError("建造位置未解锁，不可建造");
  if (!ShipBuildingLs.Add(pos, job)) tLog::LogError("建造位置已被占用");
}

ShipBuildLine::Job ShipBuildLine::GainShip(int pos) {
  auto job = ShipBuildingLs.Get(pos);
  if (!job || !job->CheckComplete()) {
    tLog::LogError(job ? "该建造数据未完成" : "该建造数据不在队列中");
    return nullptr;
  }
  // The job leaves the queue before its type is looked at, so one of an unknown type is still
  // handed over, but not counted.
  ShipBuildingLs.Remove(pos);
  if (job->BuildType == ShipBuildData::BuildType_Ship)
    ShipBuildAccount(job->ShipId, 1);
  else if (job->BuildType == ShipBuildData::BuildType_Equip)
    EquipBuildAccount(job->EquipId, 1);
  else
    tLog::LogError("未处理该类型：" + job->BuildType);
  return job;
}

// The counterpart of GainShip: it takes only unfinished jobs, and they never enter the counts.
bool ShipBuildLine::RemoveShip(int pos) {
  auto job = ShipBuildingLs.Get(pos);
  if (!job || job->CheckComplete()) {
    tLog::LogError(job ? "该建造数据已完成,不可放弃" : "该建造数据不在队列中");
    return false;
  }
  return ShipBuildingLs.Remove(pos);
}

ShipBuildLine::Job ShipBuildLine::GetLastLineData() const {
  Job next;
  for (int pos = 0; pos < MaxCount; ++pos) {
    auto job = ShipBuildingLs.Get(pos);
    // Compares Rest_, since GetRestTime logs an error for a finished job. Uncollected finished
    // jobs take part too: rests of 50, -20 and 30 pick -20. On a tie the lower place stays.
    if (job && (!next || job->Rest_() < next->Rest_())) next = job;
  }
  return next;
}

}  // namespace KeldSea
