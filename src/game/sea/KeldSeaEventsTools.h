// Look-ups over the sea events: names, opponents, costs, texts, loot.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KXEventData;
class SeaBattleFleetData;

class KeldSeaEventsTools {
 public:
  static std::string GetEventName(const std::string& eid);
  static std::string GetEventNameInfo(const KXEventData& event);
  static Shared<KXEventData> GetEventDataByMapIdx(const std::string& mapIdx);
  static std::string GetEventLandDiff(const KXEventData& event);
  static std::string GetEventLandTeamCount(const KXEventData& event);
  static std::string GetEventSeaBattleDiff(const KXEventData& event);
  static Shared<SeaBattleFleetData> GetKXEventBattleFleet(const KXEventData& event);
  static Dic<std::string, int> GetKXEventCost(const std::string& eid);
  static std::string GetEventWinText(const KXEventData& event);
  static std::string GetEventDropInfo(const KXEventData& event);
  static std::string GetEventWinTalk(const KXEventData& event);
  static std::string GetEventLossTalk(const KXEventData& event);
  static Dic<std::string, std::vector<Shared<KXEventData>>> GetOfficeEventDic();
};

}  // namespace KeldSea
