// Root of the first mode's opening: a dialog plays over the world map, then the new game enters its first
// port.
#pragma once

#include "core/scenes/ExploreScene.h"
#include "engine/base/Shared.h"

class PreDialog;

class PreScene : public GameSceneBase {
 public:
  SimpleCallback EndDialogCb;
  void SetCallback(SimpleCallback cb) { EndDialogCb = std::move(cb); }

 protected:
  void Start() override;
  void OnDestroyed() override;

 private:
  Shared<ExploreMainBase> exploreMain_;
};

class PreDialog : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/Preview/PreviewDialog";
  static PreDialog* CreateMe();
  void SetCallback(SimpleCallback cb);  // when its clip has ended, in real time
};
