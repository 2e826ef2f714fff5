// What lies still on the first mode's sea map: islands, things adrift, and the fog over what nobody has seen.
#pragma once

#include "core/views/WarFogManager.h"
#include "firstmode/sea/IslandViewObj.h"
#include "firstmode/sea/ViewManagerBase.h"

class FloatingViewObj;

class ExploreViewMgr : public ViewManagerBase {
 public:
  explicit ExploreViewMgr(Shared<AreaMapData> sea);
  ~ExploreViewMgr() override;

  void Open() override;
  void InitRootObjs() override;
  void InitIslands();  // and marks them on the sea's grid
  void InitFloating();
  void ViewUpdate() override;
  const std::vector<bool>& GetFogColorData() const { return warFogMgr->GetFogColorData(); }

  std::unique_ptr<WarFogManager> warFogMgr;
  Ref<Object> IslandRoot, FloatingRoot;
  std::vector<Ref<IslandViewObj>> IslandObjs;
  std::vector<Ref<FloatingViewObj>> FloatingObjs;

 private:
  Shared<AreaMapData> sea_;
};
