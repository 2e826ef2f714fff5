// An island of the sailing scene, drawn with the landforms of its sea, and the marker of the port it carries.
#pragma once

#include <memory>
#include <string>

#include "config/IconPaths.h"
#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"

class SpriteAtlas;

namespace KeldSea {

class BuildingBuildSFX;
class KeldIslandData;
class KeldPortData;
class PortBesiegedSFX;

// Shows when its port has been found, and what happens there: being built, besieged.
class KeldPortViewObj : public ViewObjBase {
 public:
  static constexpr const char* PortIconPath = Icons::Port;
  using ViewObjBase::Init;
  void Init(const Shared<KeldPortData>& port);

  Shared<KeldPortData> data;
  Ref<BuildingBuildSFX> BuildSFX;
  Ref<PortBesiegedSFX> BesiegedSFX;
  bool isPort = false;

  void UpdateSprite();
  void SetShow(bool visible);  // houses that were hidden spring up
  void UpdateShow();           // each step

 private:
  void Show_(bool visible);
  bool shown_ = false;
};

class KeldIslandViewObj : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/Environment/Island/",
                              *AtlasPaht = "Sprite/Environment/Terrian/";
  // `look`: see KeldIslandData::Look.
  static KeldIslandViewObj* CreateMe(const Shared<KeldIslandData>& island, Object* parent,
                                     const std::string& terrainId, const std::string& look = {});

  Ref<KeldPortViewObj> PortObj;
  Ref<Object> AABB;
  Shared<KeldIslandData> myData;
  std::string TerreinId, Landforms;

  Rect GetAABB() const;
  KeldPortViewObj* GetPortObj() const { return PortObj.Get(); }

 private:
  void InitPort_(Object* parent);
  void InitLand_();
};

}  // namespace KeldSea
