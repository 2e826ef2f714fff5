#include "firstmode/records/MapRecords.h"

#include "engine/base/Number.h"
#include "firstmode/records/SaveTexts.h"

static Vector2 PlaceIn(const Json& entry) {
  return {SaveTexts::Needed(entry, "x").AsFloat(), SaveTexts::Needed(entry, "y").AsFloat()};
}

IslandData::IslandData(const Json& json)
    : IslandID(SaveTexts::Str(json, "id")),
      Pos(PlaceIn(json)),
      PortId(SaveTexts::Str(json, "port")),
      VilliageId(SaveTexts::Str(json, "village")) {}

Json IslandData::ToJsonObj() const {
  return Json::Object({{"id", IslandID},
                       {"x", Round(Pos.x, 2)},
                       {"y", Round(Pos.y, 2)},
                       {"port", PortId},
                       {"village", VilliageId}});
}

FloatingData::FloatingData(const Json& json, int looted)
    : Type(SaveTexts::Str(json, "type")),
      Pos(PlaceIn(json)),
      IsLooted(looted),
      FleetId(SaveTexts::Str(json, "fleet")) {}

Json FloatingData::ToJsonObj() const {
  return Json::Object({{"type", Type}, {"x", Round(Pos.x, 2)}, {"y", Round(Pos.y, 2)}, {"fleet", FleetId}});
}

NpcFleetData::NpcFleetData(const Json& json, int isDead)
    : BeatableData{PlaceIn(json), isDead},
      Type(SaveTexts::Str(json, "type")),
      FleetId(SaveTexts::Str(json, "id")),
      BornPort(SaveTexts::Str(json, "bornport")),
      TargetPort(SaveTexts::Str(json, "targetport")) {}

Json NpcFleetData::ToJsonObj() const {
  return Json::Object({{"type", Type},
                       {"id", FleetId},
                       {"x", Round(Pos.x, 2)},
                       {"y", Round(Pos.y, 2)},
                       {"bornport", BornPort},
                       {"targetport", TargetPort}});
}

Json NpcFleetData::SaveToJson() const {
  return Json::Object({{"id", FleetId},
                       {"dead", IsDead},
                       {"pos", SaveTexts::WritePos(Pos)},
                       {"bron", BornPort},
                       {"target", TargetPort}});
}

MapMonsterData::MapMonsterData(const Json& json, int isDead)
    : BeatableData{PlaceIn(json), isDead}, Id(SaveTexts::Str(json, "id")) {}

Json MapMonsterData::ToJsonObj() const {
  return Json::Object({{"id", Id}, {"x", Round(Pos.x, 2)}, {"y", Round(Pos.y, 2)}});
}

Json MapMonsterData::SaveToJson() const {
  return Json::Object({{"id", Id}, {"dead", IsDead}, {"pos", SaveTexts::WritePos(Pos)}});
}
