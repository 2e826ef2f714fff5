// Root of the sailing scene: its main gets every frame and every step.
#pragma once

#include "core/GameSceneBase.h"
#include "core/Hook.h"
#include "core/KeldSceneMainBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldSeaScene : public GameSceneBase {
 public:
  static inline Hook<Shared<KeldSceneMainBase>()> NewMain{"KeldSeaMain"};

  Shared<KeldSceneMainBase> ExploreMain;  // from the first frame on

 protected:
  void Start() override {
    Build([this] { ExploreMain = NewMain(); });
  }
  void Update() override {
    if (ExploreMain) ExploreMain->SceneUpdate();
  }
  void FixedUpdate() override {
    if (ExploreMain) ExploreMain->SceneFixedUpdate();
  }
};

}  // namespace KeldSea
