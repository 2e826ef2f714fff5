// The player's fleet on the sea map: one ship that a touch turns and the wind carries. It finds ports, enters
// them, asks at the edge whether to sail on, counts who chases it, and takes the losses of weather and
// spells.
//
// Its sources: KeldSeaFleet.cpp (sailing, losses), _Ports, _Edges.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Held.h"
#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"
#include "engine/scene/Ref.h"

namespace KeldSea {

class KeldExploreShipViewObj;
class KeldNpcFleetData;
class KeldPortData;
class SeaFleetBuffBase;

class KeldSeaFleet : public Held {
 public:
  static constexpr const char *BesiegedPortTalk = "30103", *MapLimttTalk = "20001",
                              *NextSeaLockTalk = "30059", *CantEnterPortTalk = "21014",
                              *LeaveSeaHint = "是否要进入下一个海域", *NotFirstVillageTalk = "30017";
  static constexpr float EnterPortLag = 1, LeaveSeaLag = 2, MapGap = 0.3f;

  void Open(Vector2 pos);  // makes the ship; once, right after the constructor

  Ref<KeldExploreShipViewObj> fleetView;
  bool CanEnterPort = false, CanLeaveSea = false;
  float EnterPortTimer = 0, LeaveSeaTimer = 0;
  std::vector<Shared<SeaFleetBuffBase>> FleetBuffs;
  int follower = 0;  // pirates that chase the fleet

  void MovingUpdate();  // each step
  void UpdatePos();     // place and heading into the save
  Vector2 GetPos() const;
  void SetPos(float x, float y);
  void SetNavigation();  // the arrow towards the fleet's target, when it has one
  void CancelNavigation();
  void SetCanEnterPort();
  void OnEnterPort(const Shared<KeldPortData>& port);

  void Chase();
  void UnChase();
  void MeetPairte(const Shared<KeldNpcFleetData>& pirate);

  void FleetLossSta(float rate);  // a share of the most it can have, at least 1
  void FleetLossSailor(float rate);

  void AddFleetBuff(Shared<SeaFleetBuffBase> buff) { FleetBuffs.push_back(std::move(buff)); }
  bool RemoveFleetBuff(const Shared<SeaFleetBuffBase>& buff);
  void BuffEffect();  // at the end of each sailing day

 private:
  void FindPorts_();
  void LeaveSeaJudge_();
  void LeaveCurSea_(Vector2 dir);
  void EnterOtherSea_(const std::string& nextSea, Vector2 dir);
};

}  // namespace KeldSea
