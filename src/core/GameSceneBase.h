// The root component of a scene. The scene manager adds it to the scene's first object; it makes the scene's
// main, hands it the passes that this kind of scene gets, and ends with the scene.
#pragma once

#include <functional>

#include "core/views/ViewObjBase.h"

class GameSceneBase : public ViewObjBase {
 public:
  // Its passes stop, also the first-frame step if that has not come yet; its waits go on until the scene
  // ends.
  virtual void ExitSecene() { SetEnabled(false); }

 protected:
  // Makes the scene's main. One that fails half-way must not run: the player is back at the login, with a
  // message, and the failure goes on to the caller.
  void Build(const std::function<void()>& make);
};

using SceneLoadCallback = SimpleCallbackOf<GameSceneBase*>;
