// Root of a village of the first mode.
#pragma once

#include "core/GameSceneBase.h"
#include "core/Hook.h"
#include "engine/base/Shared.h"

class VillageData;

// What the scene asks of VillageMain.
class VillageMainBase : public Held {
 public:
  virtual void VillageMainUpdate() = 0;  // every frame
  virtual void OnDestroy() = 0;
};

class VillageScene : public GameSceneBase {
 public:
  static inline Hook<Shared<VillageMainBase>(Shared<VillageData>)> NewMain{"VillageMain"};

  Shared<VillageMainBase> villageMain;

  void InitVillage(Shared<VillageData> vData) {
    Build([&] { villageMain = NewMain(std::move(vData)); });
  }

 protected:
  void Update() override {
    if (villageMain) villageMain->VillageMainUpdate();
  }
  void OnDestroyed() override {
    if (villageMain) villageMain->OnDestroy();
  }
};
