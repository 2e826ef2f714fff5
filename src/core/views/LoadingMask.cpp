#include "core/views/LoadingMask.h"

#include <algorithm>

#include "engine/scene/Loop.h"
#include "engine/ui/Canvas.h"

static const MadeFrom<LoadingMask> madeLoadingMask{"Prefab/UI/Panel/LoadingMask"};

static void SetAlpha(Object* object, float alpha) {
  object->GetOrAdd<AlphaGroup>()->SetAlpha(alpha);
}

void LoadingMask::Init() {
  object()->SetActive(false);
}

void LoadingMask::Begin_(float mask, float text) {
  fade_.Kill();
  textFade_.Kill();
  object()->SetActive(true);
  SetAlpha(&*mask_, mask);
  SetAlpha(&*text_, text);
}

// A switch goes on even when the template lacks its mask.
Tween LoadingMask::Fade_(float alpha, float time) {
  return Tween::Alpha(mask_ ? mask_.Get() : object(), alpha, time).RealTime();
}

void LoadingMask::Hide(float time, SimpleCallback cb) {
  Begin_(0, 1);
  least_ = 0;
  fade_ = Fade_(1, time).OnEnd(std::move(cb));
}

// Boxes that close meanwhile had dimmed the game, which must not light up before it is covered.
void LoadingMask::LateUpdate() {
  if (least_ < 0) return;
  least_ = std::max(least_, Canvas::Lifted());
  auto* cover = mask_->GetOrAdd<AlphaGroup>();
  cover->SetAlpha(std::max(least_, cover->Alpha()));
}

void LoadingMask::Show(float time, SimpleCallback cb) {
  Begin_(1, 1);
  least_ = -1;
  textFade_ = Tween::Alpha(text_.Get(), 0, 0.3f * time).RealTime();
  fade_ =
      Fade_(0, time).OnEnd({this, [this, cb] {
                              Loop::Guard(cb, "after the cover");
                              if (!fade_.Running())
                                object()->SetActive(false);  // the callback may have covered the screen again
                            }});
}

void LoadingMask::HideMask() {
  fade_.Kill();
  textFade_.Kill();
  SetAlpha(&*mask_, 0);
  object()->SetActive(false);
}
