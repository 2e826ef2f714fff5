// Root of a port of the first mode.
#pragma once

#include "core/GameSceneBase.h"
#include "core/Hook.h"
#include "engine/base/Shared.h"

class PortData;

// What the scene asks of PortMain.
class PortMainBase : public Held {
 public:
  virtual void PortMainUpdate() = 0;  // every frame
  virtual void OnDestroy() = 0;
};

class PortScene : public GameSceneBase {
 public:
  static inline Hook<Shared<PortMainBase>(Shared<PortData>)> NewMain{"PortMain"};

  Shared<PortMainBase> portMain;

  void InitPort(Shared<PortData> pData) {
    Build([&] { portMain = NewMain(std::move(pData)); });
  }

 protected:
  void Update() override {
    if (portMain) portMain->PortMainUpdate();
  }
  void OnDestroyed() override {
    if (portMain) portMain->OnDestroy();
  }
};
