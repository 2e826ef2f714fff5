// The root component of a scene. The scene manager adds it to the scene's first object; it makes the scene's
// main, hands it the passes that this kind of scene gets, and ends with the scene.
#pragma once

#include "core/views/ViewObjBase.h"

class GameSceneBase : public ViewObjBase {
 public:
  // Its passes stop, also the first-frame step if that has not come yet; its waits go on until the scene
  // ends.
  virtual void ExitSecene() { SetEnabled(false); }
};

using SceneLoadCallback = SimpleCallbackOf<GameSceneBase*>;
