// An island of the sailing scene, drawn with the landforms of its sea, and the marker of the port it carries.
#pragma once

#include <memory>
#include <string>

#include "core/views/IslandViewBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class BuildingBuildSFX;
class KeldIslandData;
class KeldPortData;
class PortBesiegedSFX;

// Shows when its port has been found, and what happens there: being built, besieged.
class KeldPortViewObj : public HarbourViewBase {
 public:
  using ViewObjBase::Init;
  void Init(const Shared<KeldPortData>& port);

  Shared<KeldPortData> data;
  Ref<BuildingBuildSFX> BuildSFX;
  Ref<PortBesiegedSFX> BesiegedSFX;
  bool isPort = false;

  void UpdateSprite();
  void UpdateShow();  // each step
};

class KeldIslandViewObj : public IslandViewBase {
 public:
  // `look`: see KeldIslandData::Look.
  static KeldIslandViewObj* CreateMe(const Shared<KeldIslandData>& island, Object* parent,
                                     const std::string& terrainId, const std::string& look = {});

  Ref<KeldPortViewObj> PortObj;
  Shared<KeldIslandData> myData;

  KeldPortViewObj* GetPortObj() const { return PortObj.Get(); }

 private:
  void InitPort_(Object* parent);
};

}  // namespace KeldSea
