// An island of the first mode's sea map, and the port or village that it carries. Their records learn here
// where they lie.
#pragma once

#include "core/views/IslandViewBase.h"
#include "engine/base/Shared.h"

class AreaMapData;
class IslandData;
class PortData;
class VillageData;

class PortViewObj : public HarbourViewBase {
 public:
  static constexpr const char* Res = "Prefab/Environment/Ports/Port";
  using ViewObjBase::Init;
  void Init(const Shared<PortData>& port);
  static std::string IconOf(const std::string& portId,
                            const std::string& terrainId);  // grander from class A on

  Shared<PortData> data;
};

class VillageViewObj : public HarbourViewBase {
 public:
  static constexpr const char *Res = "Prefab/Environment/Ports/Village", *Name = "村庄";
  using ViewObjBase::Init;
  void Init(const Shared<VillageData>& village);

  Shared<VillageData> data;
};

class IslandViewObj : public IslandViewBase {
 public:
  // One that is said to carry both a port and a village stays bare and has no AABB.
  static IslandViewObj* CreateMe(const IslandData& island, Object* parent, AreaMapData& sea);

  PortViewObj* GetPortObj() const { return PortObj.Get(); }
  VillageViewObj* GetVillageObj() const { return VillageObj.Get(); }

  Ref<PortViewObj> PortObj;
  Ref<VillageViewObj> VillageObj;

 private:
  void InitPort_(const std::string& portId, Vector2 pos, AreaMapData& sea);
  void InitVilliage_(const std::string& villageId, Vector2 pos, AreaMapData& sea);
};
