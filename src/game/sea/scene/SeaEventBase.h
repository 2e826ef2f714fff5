// A sea event brought to life on the sailing map: it watches how far the fleet is and reacts when the fleet
// comes near, stays, leaves or touches it. The kinds are in SeaEvents.h, their views in SeaEventViews.h.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Held.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KXEventData;
class KeldExploreShipViewObj;

class SeaEventViewBase : public ViewObjBase {
 public:
  SimpleCallback TouchCb;  // the player's ship has run into it
  virtual void Kill() { KillSelf(); }

 protected:
  void OnTriggerEnter(Collider& other) override;
};

class SeaEventBase : public Held {
 public:
  SeaEventBase(Shared<KXEventData> data, KeldExploreShipViewObj* target);
  void Open(Object* parent);  // makes its view; right after the constructor

  int ApproachDis = 6;
  Shared<KXEventData> EventData;
  Ref<SeaEventViewBase> EventView;
  Ref<KeldExploreShipViewObj> Target;
  SimpleCallback ShowCallback, DisappearCallback, ApproachCallback, CollideCallback, LeaveCallback;
  bool isStay = false;  // the fleet is inside the radius

  virtual void CreatEventView(Object* parent);
  virtual void EventUpdata();  // each step
  virtual void UpdateView();
  virtual void Kill() {}
  virtual void OnApproach() {}
  virtual void OnStay() {}
  virtual void OnLeave() {}
  virtual void OnDisappear() {}  // won while the fleet is at sea
  virtual void OnCollision() {}
  virtual void OnShow() {}
  void SetPos(Vector2 pos);
  Vector2 GetPos() const;
  bool CheckData(const Shared<KXEventData>& data) const { return data == EventData; }

 protected:
  bool IsQuiet_() const;  // done, or the player is dealing with it
  float Distance_() const;
};

class KXEventMgr {
 public:
  static Shared<SeaEventBase> CreatSeaEvent(const Shared<KXEventData>& data, KeldExploreShipViewObj* target,
                                            Object* parent);
};

}  // namespace KeldSea
