#include "core/scenes/TovrinSplash.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/views/StagioUtils.h"
#include "engine/scene/Animator.h"

static const MadeFrom<TovrinSplash> madeTovrinSplash{TovrinSplash::Res};

TovrinSplash* TovrinSplash::CreateMe(SimpleCallback callback) {
  auto* splash = StagioUtils::CreateObjBinding<TovrinSplash>(Res);
  splash->cb_ = std::move(callback);
  return splash;
}

void TovrinSplash::Init() {
  Global::Main->soundMgr->StopAll();
  SimpleCallback end(this, &TovrinSplash::OnAnimEnd_);
  if (!ActionOnAnimEnd(object()->GetBelow<Animator>(), "TovrinSplash", end)) DelayDo(end, 0);
}

void TovrinSplash::OnAnimEnd_() {
  cb_();
  KillSelf();
}
