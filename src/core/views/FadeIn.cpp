#include "core/views/FadeIn.h"

#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Template.h"

static const Behaviour<FadeIn> behavesFadeIn{"FadeIn"};

void FadeIn::Init() {
  object()->GetOrAdd<AlphaGroup>()->SetAlpha(0);
}

// By now also the box that asked for this one has closed.
void FadeIn::Start() {
  if (Canvas::Lifted() > 0) return object()->Get<AlphaGroup>()->SetAlpha(1);
  Tween::Alpha(object(), 1, 0.15f).RealTime();
}
