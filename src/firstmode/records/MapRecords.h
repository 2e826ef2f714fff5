// What a sea's file places on it: islands, flotsam, other fleets and a monster. The file says where; a save
// only says what has been taken or beaten.
#pragma once

#include <string>

#include "engine/base/Json.h"
#include "engine/base/Vector2.h"

class IslandData {
 public:
  explicit IslandData(const Json& json);
  IslandData(std::string id, Vector2 pos) : IslandID(std::move(id)), Pos(pos) {}
  void SetPortId(const std::string& portId) { PortId = portId; }
  void SetVillageId(const std::string& villId) { VilliageId = villId; }
  Json ToJsonObj() const;

  std::string IslandID;
  Vector2 Pos;
  std::string PortId = "null", VilliageId = "null";
};

class FloatingData {
 public:
  explicit FloatingData(const Json& json, int looted = 0);
  FloatingData(std::string type, Vector2 pos, std::string fleet)
      : Type(std::move(type)), Pos(pos), FleetId(std::move(fleet)) {}
  void Looted() { IsLooted = 1; }
  void Refresh() { IsLooted = 0; }
  Json ToJsonObj() const;
  Json SaveToJson() const { return Json::Object({{"loot", IsLooted}}); }

  std::string Type;
  Vector2 Pos;
  int IsLooted = 0;
  std::string FleetId;  // that it leads to
};

// Once met, it stays away until the new year.
class BeatableData {
 public:
  void Killed() { IsDead = 1; }
  void Refresh() { IsDead = 0; }
  bool CheckDead() const { return IsDead == 1; }

  Vector2 Pos;
  int IsDead = 0;
};

class NpcFleetData : public BeatableData {
 public:
  explicit NpcFleetData(const Json& json, int isDead = 0);
  NpcFleetData(std::string type, Vector2 pos) : Type(std::move(type)) { Pos = pos; }
  NpcFleetData(std::string type, std::string bornPort, std::string targrtport)
      : Type(std::move(type)), BornPort(std::move(bornPort)), TargetPort(std::move(targrtport)) {}
  Json ToJsonObj() const;
  Json SaveToJson() const;

  std::string Type, FleetId, BornPort, TargetPort;
};

class MapMonsterData : public BeatableData {
 public:
  explicit MapMonsterData(const Json& json, int isDead = 0);
  MapMonsterData(std::string id, Vector2 pos) : Id(std::move(id)) { Pos = pos; }
  Json ToJsonObj() const;
  Json SaveToJson() const;

  std::string Id;
};
