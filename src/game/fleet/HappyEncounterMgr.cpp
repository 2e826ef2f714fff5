#include "game/fleet/HappyEncounterMgr.h"

namespace KeldSea {

// The counts are saved as a text that holds a JSON object.
void HappyEncounterMgr::InitFromJson(const Json& data) {
  MapEncounterCountDic.Clear();
  for (auto& [map, count] : Json::Parse(data["dic"].AsString()).Entries())
    MapEncounterCountDic.Set(map, count.AsInt());
}

Json HappyEncounterMgr::SaveToJson() {
  Json counts = Json::Object();
  for (auto& [map, count] : MapEncounterCountDic) counts[map] = count;
  return Json::Object({{"dic", counts.Write()}});
}

}  // namespace KeldSea
