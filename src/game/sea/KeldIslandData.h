// Small things on a sea map: islands with the port they carry, the player's marks, and where the fleet is
// bound.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"

namespace KeldSea {

// "x,y" as saved everywhere on a sea map: each rounded to two decimals.
std::string SeaPosText(Vector2 pos);
Vector2 ReadSeaPos(const std::string& text);
Vector2 ReadSeaPos(const std::string& x, const std::string& y);

class KeldIslandData : public DataSaveBase {
 public:
  KeldIslandData(std::string id, Vector2 pos) : IslandID(std::move(id)), Pos(pos) {}
  explicit KeldIslandData(const Json& data) { InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string IslandID;  // its template under "Prefab/Environment/Island/"
  Vector2 Pos;
  std::string Port;  // empty for rocks

  void SetPortData(const std::string& portId) { Port = portId; }
  // Each model comes in four looks, named "island_b_01_2", and islands of one sea share none as long as there
  // are enough.
  std::string Look(const std::vector<Shared<KeldIslandData>>& sea) const;
};

class MarkData {
 public:
  MarkData() = default;
  MarkData(std::string type, Vector2 pos) : Type(std::move(type)), Pos(pos) {}
  explicit MarkData(const Json& data);
  virtual ~MarkData() = default;
  virtual Json SaveToJson();

  std::string Type;
  Vector2 Pos;

  Shared<MarkData> DeepCopy() const { return std::make_shared<MarkData>(Type, Pos); }
  void SetType(const std::string& type) { Type = type; }
  void SetPos(Vector2 pos) { Pos = pos; }
};

enum class NavigationType { PortTarget = 1, TagTarget = 2, MapTarget = 3 };

class NavigationData {
 public:
  NavigationData(const std::string& mapId, Vector2 pos);
  NavigationData(const std::string& port, const std::string& mapId, Vector2 pos);

  std::string ID, MapID, AreaId;
  Vector2 Pos;
  NavigationType NavType;
};

}  // namespace KeldSea
