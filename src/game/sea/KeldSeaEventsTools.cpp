#include "game/sea/KeldSeaEventsTools.h"

#include "battle/sea/SeaBattleFleetData.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

static const Row& Variant(const KXEventData& event) {
  return KeldConfig::KXEventCfgDic[event.ID][event.Sid];
}
static const Row& Kind(const KXEventData& event) {
  return KeldConfig::KXEventCfg[event.ID];
}

static bool IsLand(const KXEventData& event) {
  return event.ID == KeldConfig::SailEvent_MRock || event.ID == KeldConfig::SailEvent_TRock;
}
static bool IsSea(const KXEventData& event) {
  return event.ID == KeldConfig::SailEvent_StormIsland || event.ID == KeldConfig::SailEvent_Pirate ||
         event.ID == KeldConfig::SailEvent_Monster;
}

static std::string Unserved(const KXEventData& event) {
  tLog::LogError("没有处理该类型：" + event.ID);
  return {};
}

std::string KeldSeaEventsTools::GetEventName(const std::string& eid) {
  return KeldConfig::KXEventCfg[eid].Str("name");
}

std::string KeldSeaEventsTools::GetEventNameInfo(const KXEventData& event) {
  return GetEventName(event.ID) + "（" + KeldConfig::KXMapCfg[event.GetMapId()].Str("name") + "）";
}

Shared<KXEventData> KeldSeaEventsTools::GetEventDataByMapIdx(const std::string& mapIdx) {
  auto parts = Split(mapIdx, '-');
  auto map = parts.size() > 1 ? KeldWorldData::me->GetSeaById(parts[0]) : nullptr;
  if (!map) return nullptr;
  size_t index = static_cast<size_t>(ParseInt(parts[1]));
  return index < map->SeaEvents.size() ? map->SeaEvents[index] : nullptr;
}

std::string KeldSeaEventsTools::GetEventLandDiff(const KXEventData& event) {
  return IsLand(event) ? Variant(event).Str("diff") : Unserved(event);
}

std::string KeldSeaEventsTools::GetEventLandTeamCount(const KXEventData& event) {
  if (!IsLand(event)) return Unserved(event);
  auto& variant = Variant(event);
  Json row = Json::Object();
  for (auto& column : variant.Columns()) row[column] = variant.Str(column);
  tLog::Log(row, "GetEventLandTeamCount", 3);
  return variant.Str("bank").substr(0, 1);
}

std::string KeldSeaEventsTools::GetEventSeaBattleDiff(const KXEventData& event) {
  return IsSea(event) ? Variant(event).Str("diff") : Unserved(event);
}

Shared<SeaBattleFleetData> KeldSeaEventsTools::GetKXEventBattleFleet(const KXEventData& event) {
  if (event.ID != KeldConfig::SailEvent_StormIsland && event.ID != KeldConfig::SailEvent_Pirate) {
    tLog::LogError("未处理该类型");
    return nullptr;
  }
  auto& row = KeldConfig::KXNpcFleetCfg[event.ID == KeldConfig::SailEvent_StormIsland
                                            ? KeldConfig::StormFleet
                                            : KeldConfig::RobFleet][event.ObjId];
  return std::make_shared<SeaBattleFleetData>(ParseInt(GetEventSeaBattleDiff(event)), row);
}

Dic<std::string, int> KeldSeaEventsTools::GetKXEventCost(const std::string& eid) {
  return KeldGameUtils::ChangeUseMat(KeldGameUtils::GetMatsDic(KeldConfig::KXEventCfg[eid].Str("cost")));
}

std::string KeldSeaEventsTools::GetEventWinText(const KXEventData& event) {
  return Kind(event).Str("wininfo");
}
std::string KeldSeaEventsTools::GetEventDropInfo(const KXEventData& event) {
  return Variant(event).Str(IsLand(event) ? "enddrop" : "drop");
}
std::string KeldSeaEventsTools::GetEventWinTalk(const KXEventData& event) {
  return Kind(event).Str("winchat");
}
std::string KeldSeaEventsTools::GetEventLossTalk(const KXEventData& event) {
  return Kind(event).Str("losschat");
}

Dic<std::string, std::vector<Shared<KXEventData>>> KeldSeaEventsTools::GetOfficeEventDic() {
  Dic<std::string, std::vector<Shared<KXEventData>>> events;
  for (auto& event : KeldWorldData::me->GetAllEvents())
    if (event->CheckRecoder()) events[event->ID].push_back(event);
  return events;
}

}  // namespace KeldSea
