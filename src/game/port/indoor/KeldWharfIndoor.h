// The wharf: sailing out, repairs, and how the cargo room is shared between food and supplies.
#pragma once

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "game/port/indoor/BuildingIndoorBase.h"

namespace KeldSea {

class ExploreFleetData;
class RedDotControl;

class KeldWharfIndoor : public BuildingIndoorBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/BuildPort/PortIndoor/WharfIndoor";

  Shared<ExploreFleetData> fleetData;
  Ref<RedDotControl> RepairRedDot;

  void Open() override;
  void Kill() override;
  void OnSail();
  void OnGuard();  // repairs
  void RefreshUI();
  void OnTimeRefresh();
  void OnChangeSupRat();
  void ChangeSupRat(float nRat);
  bool CheckNeedRepair_();

 protected:
  void OnDialogExit() override;

 private:
  Child<Button> btn_Sail{this, "UI/SailBtn"}, btn_Guard{this, "UI/GuardBtn"};
};

}  // namespace KeldSea
