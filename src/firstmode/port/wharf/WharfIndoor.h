// The wharf's room, the only way back to sea: its keeper supplies and sends off, its guard repairs and keeps
// the dock.
#pragma once

#include "firstmode/port/IndoorBase.h"

class WharfIndoor : public IndoorBase {
 public:
  static constexpr const char *ResPath = "Prefab/Port/PortIndoor/WharfIndoor", *FleetTitleTalk = "25095";
  static WharfIndoor* CreateMe();
  static bool CheckFleetTitle();  // says so when a higher title can be fetched
  void OnSail();
  void OnGuard();

 private:
  Child<Object> GuardT{this, "body/Role1"}, WharfingerT{this, "body/Role2"}, FishmanT{this, "body/Role4"};
  Child<Button> btn_Sail{this, "UI/SailBtn"}, btn_Guard{this, "UI/GuardBtn"};
};
