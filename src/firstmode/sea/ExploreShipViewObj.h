// The ships of the first mode's sea map. The player's takes its heading from a tap and is driven by the wind
// as well; the others only tell their fleet what they touch.
#pragma once

#include "core/views/ShipViewObj.h"
#include "engine/base/Shared.h"

class NavigationWidget;
class PortData;
class VillageData;

class MapShipView : public ShipViewObj {
 public:
  void ShowWake();  // once it is in its place
};

class ExploreShipViewObj : public MapShipView {
 public:
  void GetShipCommand();  // each frame
  void MovingUpdate() override;
  void SetNavigation(Vector2 target);
  void CancelNavigation();
  void NavigationUpdate();

  Vector2 NavTarget;
  Ref<NavigationWidget> navigation;  // the arrow, while the fleet is bound somewhere
  SimpleCallbackOf<Shared<PortData>> OnEnterPort;
  SimpleCallbackOf<Shared<VillageData>> OnEnterVillage;
  SimpleCallback KillCb;

 protected:
  void Start() override;
  void ShipTrigger(Collider& collision) override;
  void OnDestroyed() override { KillCb(); }
};

class NpcFleetView : public MapShipView {
 public:
  SimpleCallback OnMeetMyShip;

 protected:
  void ShipCollision(Collider& collision) override;
};
