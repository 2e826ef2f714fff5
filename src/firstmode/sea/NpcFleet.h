// A computer fleet of the first mode, brought to life on the sea map from its record. What it does there is
// told in PirateNpcFleet and MecNpcFleet.
#pragma once

#include <string>

#include "config/Table.h"
#include "firstmode/records/MapRecords.h"
#include "firstmode/sea/ExploreShipViewObj.h"

class NpcFleet : public Held {
 public:
  virtual void NpcFleetUpdate() = 0;  // each step

  Vector2 GetPos() const { return fleetView->GetPos(); }
  void SetPos(Vector2 pos) { fleetView->SetPos(pos); }

  const Shared<NpcFleetData> fleetData;
  const Row& Cfg;
  const std::string Id, Nation;
  const ShipFaction Faction;
  Ref<NpcFleetView> fleetView;

 protected:
  explicit NpcFleet(Shared<NpcFleetData> data);
  void Launch_(Vector2 pos, int speed);  // it lies still there
  void CheckTargetDir_(Vector2 point) { fleetView->DirectChangeDir(point - GetPos()); }
};
