// Root of the first mode's look into the ships.
#pragma once

#include "core/GameSceneBase.h"
#include "core/Hook.h"
#include "engine/base/Shared.h"

// What the scene asks of FleetMain.
class FleetMainBase : public Held {
 public:
  virtual void MainUpdate() = 0;  // every frame
  virtual void OnDestroy() = 0;
};

class FleetScene : public GameSceneBase {
 public:
  static inline Hook<Shared<FleetMainBase>()> NewMain{"FleetMain"};

  Shared<FleetMainBase> fleetMain;  // from the first frame on

 protected:
  void Start() override {
    Build([this] { fleetMain = NewMain(); });
  }
  void Update() override {
    if (fleetMain) fleetMain->MainUpdate();
  }
  void OnDestroyed() override {
    if (fleetMain) fleetMain->OnDestroy();
  }
};
