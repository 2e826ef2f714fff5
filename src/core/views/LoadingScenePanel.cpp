#include "core/views/LoadingScenePanel.h"

#include "engine/base/Number.h"

static const MadeFrom<LoadingScenePanel> madeLoadingScenePanel{"Prefab/UI/Panel/LoadingScenePanel"};

void LoadingScenePanel::Init() {
  object()->SetActive(false);
}

void LoadingScenePanel::ShowProgress_(float progress) {
  slider_->SetFill(progress);
  progress_->SetText(Format("{0:0.0}%", progress * 100));
}

void LoadingScenePanel::StartLoading(float progress) {
  object()->SetActive(true);
  ShowProgress_(progress);
}

void LoadingScenePanel::StartLoading(float time, SimpleCallback cb) {
  object()->SetActive(true);
  auto show = [this](float progress) { ShowProgress_(progress); };
  tween_ =
      Tween::Value(object(), 0, 1, time, {this, show}).SetEase(Ease::Linear).RealTime().OnEnd(std::move(cb));
}

void LoadingScenePanel::EndLoading() {
  tween_.Kill();
  slider_->SetFill(0);
  object()->SetActive(false);
}
