#include "core/scenes/PreScene.h"

#include "core/views/StagioUtils.h"
#include "engine/scene/Animator.h"

static const MadeFrom<PreDialog> madePreDialog{PreDialog::Res};

void PreScene::Start() {
  Build([this] {
    exploreMain_ = ExploreScene::NewMain();
    exploreMain_->HideUI();
    PreDialog::CreateMe()->SetCallback({this, [this] { EndDialogCb(); }});
  });
}

void PreScene::OnDestroyed() {
  if (exploreMain_) exploreMain_->OnDestory();
}

PreDialog* PreDialog::CreateMe() {
  return StagioUtils::CreateObjBinding<PreDialog>(Res);
}

void PreDialog::SetCallback(SimpleCallback cb) {
  if (!ActionOnAnimEnd(object()->GetBelow<Animator>(), "PreviewScene", cb, true)) DelayDo(cb, 0, true);
}
