// Root of a port of the first mode.
#pragma once

#include "core/GameSceneBase.h"
#include "core/Hook.h"

class PortData;

// What the scene asks of PortMain.
class PortMainBase : public Held {
 public:
  virtual void PortMainUpdate() = 0;  // every frame
  virtual void OnDestroy() = 0;
};

class PortScene : public GameSceneBase {
 public:
  static inline Hook<std::shared_ptr<PortMainBase>(std::shared_ptr<PortData>)> NewMain{"PortMain"};

  std::shared_ptr<PortMainBase> portMain;

  void InitPort(std::shared_ptr<PortData> pData) { portMain = NewMain(std::move(pData)); }

 protected:
  void Update() override {
    if (portMain) portMain->PortMainUpdate();
  }
  void OnDestroyed() override {
    if (portMain) portMain->OnDestroy();
  }
};
