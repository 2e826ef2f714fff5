// What the mains of all second-mode scenes share: normal play or guidance by the tutorial, a clock that
// stands while panels are open, and the end of the scene. The newest one is Global::CurSceneMain; its
// constructor sees to that.
#pragma once

#include "engine/base/Held.h"

namespace KeldSea {

enum class KeldSceneState { Normal = 0, Guide = 1 };

class KeldSceneMainBase : public Held {
 public:
  KeldSceneState SceneState = KeldSceneState::Normal;

  virtual void SceneUpdate();
  virtual void SceneFixedUpdate();
  virtual void NormalUpdate() {}
  virtual void GuideUpdate() {}
  virtual void NormalFixedUpdate() {}
  virtual void GuideFixedUpdate() {}

  void ChangeSceneState(KeldSceneState state);  // only hands on; who replaces the next two sets SceneState
  virtual void ChangeNormalState() { SceneState = KeldSceneState::Normal; }
  virtual void ChangeGuideState() { SceneState = KeldSceneState::Guide; }

  virtual bool CheckSceneEmpty() { return true; }  // no panel of the scene's own is open
  // May come several times in a row.
  virtual void OnTimePause() {}
  virtual void OnTimeContinue() {}
  virtual void CheckTimePause();  // at every opening and closing of a panel
  virtual void Kill() {}          // the screen is covered and the next scene comes

 protected:
  KeldSceneMainBase();
  ~KeldSceneMainBase() override;
};

}  // namespace KeldSea
