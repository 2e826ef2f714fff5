// The monster of a first-mode sea. It lies in one place; who touches it has to fight it, and whatever comes
// of that it is gone until the new year.
#pragma once

#include "core/views/ViewObjBase.h"
#include "firstmode/records/MapRecords.h"

class SeaMonsterView : public ViewObjBase {
 public:
  static SeaMonsterView* CreateMe(const MapMonsterData& data);
  SimpleCallback OnMeetMyShip;

 protected:
  void OnTriggerEnter(Collider& other) override;
};

class SeaMonster : public Held {
 public:
  explicit SeaMonster(Shared<MapMonsterData> data);
  void OnCollision();
  void OnSucceed() { Data->Killed(); }

  const Shared<MapMonsterData> Data;
  Ref<SeaMonsterView> myView;
};
