// The first mode's sea map: one sea with all that is on it. It is built anew from the world's records at
// every arrival, counts the calendar and moves the fleets, and stands still while anybody talks. Reached as
// Global::exploreMain.
#pragma once

#include <vector>

#include "core/scenes/ExploreScene.h"
#include "engine/base/Shared.h"

class AreaMapData;
class ExploreUI;
class ExploreViewMgr;
class MecNpcFleet;
class MyFleet;
class NpcFleetData;
class PirateNpcFleet;
class SeaCamera;
class SeaMonster;

class ExploreMain : public ExploreMainBase {
 public:
  using Shuttles = std::vector<Shared<MecNpcFleet>>;

  ExploreMain();
  ~ExploreMain() override;
  void Open();  // right after the constructor

  void ExploreViewUpdate() override;
  void ExploreMainUpdate() override;
  void SailUpdate();  // five times a second
  void NPCFleetUpdate();
  void HideUI() override;
  void OnDestory() override;

  // Not counted: one TimeIn ends any number of pauses. The ship waits for the next tap.
  void TimeOut();
  void TimeIn();
  // Who meets the fleet asks first: true while somebody speaks or the sea is hidden. The meeting comes later.
  bool PutOff(SimpleCallback meeting);

  void GainReputation(int adventure);  // for something found
  void RemovePirate(const PirateNpcFleet& pirate);

  Ref<SeaCamera> ExploreCamera;
  Shared<AreaMapData> areaData;
  Shared<ExploreViewMgr> viewMgr;
  Shared<ExploreUI> exploreUI;
  Shared<MyFleet> myShip;
  std::vector<Shared<PirateNpcFleet>> PirateFleet;
  Shuttles MecFleets, WarFleets;
  Shared<SeaMonster> Monster;
  bool isPause = false;
  float sailTimer = 0;

 private:
  void InitWind();
  void InitView_();
  void InitNpcFleet();
  void InitMonster();
  void CreatShuttle_(bool isWarFleet, size_t Count);

  std::vector<SimpleCallback> putOff_;
};
