#include "core/views/FadeIn.h"

#include <algorithm>

#include "engine/scene/Tween.h"
#include "engine/ui/Element.h"
#include "engine/ui/Template.h"

static const Behaviour<FadeIn> behavesFadeIn{"FadeIn"};

void FadeIn::Init() {
  object()->GetOrAdd<AlphaGroup>()->SetAlpha(0);
}

// By now also the box that asked for this one has closed.
void FadeIn::Start() {
  const bool follows = std::ranges::any_of(open_, [](const FadeIn* other) { return other->Gone(); });
  open_.push_back(this);
  if (follows) return object()->Get<AlphaGroup>()->SetAlpha(1);
  Tween::Alpha(object(), 1, 0.15f).RealTime();
}

void FadeIn::OnDestroyed() {
  std::erase(open_, this);
}
