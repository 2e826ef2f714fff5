#include "game/port/BuildingDataBase.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "game/fleet/ShipBuildLine.h"
#include "game/port/BuildingDataMgr.h"
#include "game/task/KeldGameLogsTools.h"

namespace KeldSea {

BuildingDataBase::BuildingDataBase(const std::string& id) : ID(id) {
  Lv = Enable = KeldConfig::KXBuildingCfg[id].Str("lock") == "1";
  IsBuilding.SetTimeTag(TimeTagTools::GetTimeTag());
}

BuildingDataBase::BuildingDataBase(const std::string& id, const Json& data) : ID(id) {
  BuildingDataBase::InitFromJson(data);
}

void BuildingDataBase::InitFromJson(const Json& data) {
  Lv = data["lv"].AsInt();
  Enable = data["enable"].AsInt();
  IsBuilding = RealTimeTag_Int(data["isbu"].AsString());
  BuildTime = data["btime"].AsLong();
  IsBuildingOver = data["bover"].AsInt();
}

Json BuildingDataBase::SaveToJson() {
  return Json::Object({{"id", ID},
                       {"lv", ToText(Lv)},
                       {"enable", ToText(Enable)},
                       {"isbu", IsBuilding.SaveToJson()},
                       {"btime", BuildTime},
                       {"bover", IsBuildingOver}});
}

// --- The upgrade

void BuildingDataBase::SetBuild(int minutes) {
  BuildTime = minutes * 60LL;
  IsBuilding.SetTimeTag(TimeTagTools::GetTimeTag());
  IsBuilding.ChangeValue(1);
  IsBuildingOver = Enable = 0;
}

long long BuildingDataBase::GetBuildRemainTimes() const {
  return IsBuilding.TimeTag + BuildTime - TimeTagTools::GetTimeTag();
}

float BuildingDataBase::GetBuildProcess() const {
  if (BuildTime <= 0) return 1;
  return std::clamp(static_cast<float>(BuildTime - GetBuildRemainTimes()) / static_cast<float>(BuildTime),
                    0.0f, 1.0f);
}

void BuildingDataBase::RefreshBuildingOver() {
  if (!CheckIsBuilding() || IsBuildingOver == 1 || !CheckBuildComplete()) return;
  IsBuildingOver = 1;
  KeldGameLogsTools::AddLog_BuildingLvUp(ID, Lv + 1);
}

void BuildingDataBase::BuildComplete() {
  IsBuilding.ChangeValue(0);
  Enable = 1;
  LevelUp();
}

void BuildingDataBase::SetRepaire() {
  if (Lv != 0) tLog::LogError("修复建筑等级不为0：" + ToText(Lv));
  LevelUp();
  Enable = 1;
}

void BuildingDataBase::LevelUp() {
  ++Lv;
  RefreshData();
}

bool BuildingDataBase::CanLevelUp() const {
  return KeldConfig::KXBuildingCfg[ID].Str("lvup") == "1";
}

// --- The command building

void BuildingData_Command::LevelUp() {
  // Read first: a level without a row would make the save unreadable.
  auto& level = KeldConfig::KXBuildingInfoCfg[ID][ToText(Lv + 1)];
  BuildingDataBase::LevelUp();
  BuildingDataMgr::UnlockBuildingFuncs(level);
  BuildingDataMgr::UnlockMainPortBuildings(level);
}

// --- The shipyard

BuildingData_Shipyard::BuildingData_Shipyard(const std::string& id)
    : BuildingDataBase(id), BuildLine(std::make_shared<ShipBuildLine>()) {
  SetLines_();
}

BuildingData_Shipyard::BuildingData_Shipyard(const std::string& id, const Json& data)
    : BuildingDataBase(id, data) {
  BuildingData_Shipyard::InitFromJson(data);
}

void BuildingData_Shipyard::InitFromJson(const Json& data) {
  BuildingDataBase::InitFromJson(data);
  BuildLine = std::make_shared<ShipBuildLine>(data["bline"]);
  SetLines_();
}

Json BuildingData_Shipyard::SaveToJson() {
  Json data = BuildingDataBase::SaveToJson();
  data["bline"] = BuildLine->SaveToJson();
  return data;
}

void BuildingData_Shipyard::SetLines_() {
  // Level 0, a ruin, has no row and no line.
  auto* level = KeldConfig::KXBuildingInfoCfg[ID].Find(ToText(Lv));
  BuildLine->SetBuilidngMaxCount(level ? level->Int("func") : 0);
}

void BuildingData_Shipyard::RefreshTimeData(int gameday) {
  BuildingDataBase::RefreshTimeData(gameday);
  BuildLine->RefreshTimeData(gameday);
}

void BuildingData_Shipyard::RefreshRealTimeData(long long timeTag) {
  BuildingDataBase::RefreshRealTimeData(timeTag);
  BuildLine->RefreshRealTimeData(timeTag);
}

void BuildingData_Shipyard::LevelUp() {
  BuildingDataBase::LevelUp();
  SetLines_();
}

}  // namespace KeldSea
