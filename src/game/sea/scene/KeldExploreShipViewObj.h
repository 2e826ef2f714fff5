// The ship that stands for the player's fleet on the sea map. A touch sets a heading, not a destination.
#pragma once

#include <memory>

#include "core/views/ShipViewObj.h"
#include "engine/base/Callback.h"
#include "engine/base/Shared.h"

class NavigationWidget;

namespace KeldSea {

class KeldPortData;

class KeldExploreShipViewObj : public ShipViewObj {
 public:
  Vector2 NavTarget;
  Ref<NavigationWidget> navigation;
  SimpleCallbackOf<Shared<KeldPortData>> OnEnterPort;
  bool isNavigation = false;
  bool isAuto = false;  // steered by the tutorial; touches do nothing
  Ref<Picture> shipRender;

  void GetShipCommand();  // each frame
  void SetAutoMove(Vector2 target);
  void MovingUpdate() override;  // each step, at the fleet's sailing speed
  void SetNavigation(float x, float y);
  void CancelNavigation();
  Vector2 GetNaviTarget() const { return NavTarget; }
  Object* GetBody() const;  // where floating numbers rise from

 protected:
  void Start() override;
  void ShipTrigger(Collider& collision) override;
};

}  // namespace KeldSea
