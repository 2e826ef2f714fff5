// Pirates of the first mode. They wait at their post, chase a player who comes close and is not too famous,
// and go home when he has led them too far.
#pragma once

#include "firstmode/sea/NpcFleet.h"

class PirateNpcFleet : public NpcFleet {
 public:
  static constexpr float AlertRange = 20, ChaseRange = 5;
  static constexpr int mySpeed = 6, CatchRepu = 100000;
  explicit PirateNpcFleet(Shared<NpcFleetData> data);

  void NpcFleetUpdate() override;
  bool CheckPower() const;  // they dare
  void OnCatch();

  enum { Waiting, Chasing, Returning } State = Waiting;
  Vector2 OriginalPos;
  int FleetLevel = 0, BattleRepu = 0;
  Ref<Object> WaringTag;

 private:
  void CheckState_();
  void StartChase_();
  void Back_();
};
