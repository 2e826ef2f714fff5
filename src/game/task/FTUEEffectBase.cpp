/*
 * Brackets a tutorial script between the scene's Guide and Normal states.
 */
#include "game/task/FTUEEffectBase.h"

#include "core/Global.h"
#include "core/KeldSceneMainBase.h"
#include "game/task/NewFTUEMgr.h"

namespace KeldSea {

static void ChangeScene(KeldSceneState state) {
  if (Global::CurSceneMain) Global::CurSceneMain->ChangeSceneState(state);
}

void FTUEEffectBase::Begin_(SimpleCallback cb) {
  EndCb = std::move(cb);
  ChangeScene(KeldSceneState::Guide);
  Start();
}

void FTUEEffectBase::Complete() {
  IsComplete = true;
  ChangeScene(KeldSceneState::Normal);
  // The step leaves the manager before EndCb, so the callback finds it already gone and complete.
  NewFTUEMgr::me->RemoveStepEffect(*this);
  EndCb();
}

}  // namespace KeldSea
