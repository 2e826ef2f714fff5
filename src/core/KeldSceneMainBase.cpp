#include "core/KeldSceneMainBase.h"

#include "core/Global.h"
#include "core/Hooks.h"

namespace KeldSea {

KeldSceneMainBase::KeldSceneMainBase() {
  Global::CurSceneMain = this;
}
KeldSceneMainBase::~KeldSceneMainBase() {
  Global::CurSceneMain.Leave(this);
}

void KeldSceneMainBase::SceneUpdate() {
  if (SceneState == KeldSceneState::Normal)
    NormalUpdate();
  else
    GuideUpdate();
}

void KeldSceneMainBase::SceneFixedUpdate() {
  if (SceneState == KeldSceneState::Normal)
    NormalFixedUpdate();
  else
    GuideFixedUpdate();
}

void KeldSceneMainBase::ChangeSceneState(KeldSceneState state) {
  if (state == SceneState) return;
  if (state == KeldSceneState::Normal)
    ChangeNormalState();
  else
    ChangeGuideState();
}

void KeldSceneMainBase::CheckTimePause() {
  if (Hooks::HasOpenPanels())
    OnTimePause();
  else
    OnTimeContinue();
}

}  // namespace KeldSea
