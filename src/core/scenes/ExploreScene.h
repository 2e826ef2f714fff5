// Root of the first mode's world map.
#pragma once

#include "core/GameSceneBase.h"
#include "core/Hook.h"
#include "engine/base/Shared.h"

// What the scene asks of ExploreMain.
class ExploreMainBase : public Held {
 public:
  virtual void ExploreViewUpdate() = 0;  // every frame
  virtual void ExploreMainUpdate() = 0;  // every step
  virtual void HideUI() = 0;
  virtual void OnDestory() = 0;
};

class ExploreScene : public GameSceneBase {
 public:
  static inline Hook<Shared<ExploreMainBase>()> NewMain{"ExploreMain"};

  Shared<ExploreMainBase> exploreMain;  // from the first frame on

 protected:
  void Start() override {
    Build([this] { exploreMain = NewMain(); });
  }
  void Update() override {
    if (exploreMain) exploreMain->ExploreViewUpdate();
  }
  void FixedUpdate() override {
    if (exploreMain) exploreMain->ExploreMainUpdate();
  }
  void OnDestroyed() override {
    if (exploreMain) exploreMain->OnDestory();
  }
};
