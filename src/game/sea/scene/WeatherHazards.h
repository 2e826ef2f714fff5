// The dangers of a storm on the sailing map: tornadoes that cost durability, lightning that costs sailors.
#pragma once

#include <memory>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/base/Held.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldSeaFleet;

class WeatherViewObjBase : public ViewObjBase {
 public:
  SimpleCallbackOf<WeatherViewObjBase*> KillCb, TriggerCb;
  bool IsDead = false;

  virtual void ViewUpdate() {}
  virtual void OnTriggerFleet() { TriggerCb(this); }
  virtual void Born() {}
  virtual void Kill();

 protected:
  void OnTriggerEnter(Collider& collision) override;
};

class WeatherView_Tornado : public WeatherViewObjBase {
 public:
  static constexpr float LifeTime = 5;
  static WeatherView_Tornado* CreatMe(Object* parent, Vector2 pos);
  float lifeTimer = 0;
  void ViewUpdate() override;
  void Kill() override;
};

class WeatherView_Lighting : public WeatherViewObjBase {
 public:
  static WeatherView_Lighting* CreatMe(Object* parent, Vector2 pos);
};

class WeatherViewMgrbase : public Held {
 public:
  WeatherViewMgrbase(const Rect& range, Shared<KeldSeaFleet> fleet, Object* parent);
  virtual void ViewUpdate() {}  // each step
  virtual void Kill() {}

  Rect RangeRect;
  Shared<KeldSeaFleet> Fleet;
  Ref<Object> Parent;

 protected:
  Vector2 PlaceNearFleet_(float nearest, float farthest) const;  // inside the sea
  void Splinter_() const;                                        // chips fly off the fleet
};

class WeatherTornadoMgr : public WeatherViewMgrbase {
 public:
  using WeatherViewMgrbase::WeatherViewMgrbase;
  int TCount = 1;
  std::vector<Ref<WeatherView_Tornado>> TornadoLs;
  void ViewUpdate() override;
  void Kill() override;

 private:
  void OnTornadoTrigger_(WeatherViewObjBase* view);
  void OnTornadoKill_(WeatherViewObjBase* view);
};

class WeatherLightingMgr : public WeatherViewMgrbase {
 public:
  using WeatherViewMgrbase::WeatherViewMgrbase;
  float Timer = 0;
  void ViewUpdate() override;

 private:
  void Strike_();
  void OnTornadoTrigger_(WeatherViewObjBase* view);
};

}  // namespace KeldSea
