// Root of a village of the first mode.
#pragma once

#include "core/GameSceneBase.h"
#include "core/Hook.h"

class VillageData;

// What the scene asks of VillageMain.
class VillageMainBase : public Held {
 public:
  virtual void VillageMainUpdate() = 0;  // every frame
  virtual void OnDestroy() = 0;
};

class VillageScene : public GameSceneBase {
 public:
  static inline Hook<std::shared_ptr<VillageMainBase>(std::shared_ptr<VillageData>)> NewMain{"VillageMain"};

  std::shared_ptr<VillageMainBase> villageMain;

  void InitVillage(std::shared_ptr<VillageData> vData) { villageMain = NewMain(std::move(vData)); }

 protected:
  void Update() override {
    if (villageMain) villageMain->VillageMainUpdate();
  }
  void OnDestroyed() override {
    if (villageMain) villageMain->OnDestroy();
  }
};
