#include "core/views/BarPlace.h"

#include <algorithm>

#include "core/views/SeenApart.h"
#include "engine/scene/Time.h"
#include "engine/ui/Element.h"
#include "engine/ui/Template.h"

static const Behaviour<BarPlace> behavesBarPlace{"BarPlace", [](BarPlace&, const Values&) {}};

void BarPlace::Start() {
  for (Object* one = object()->Parent(); one && !ship_; one = one->Parent()) ship_ = one->Get<SeenApart>();
}

// It fades, is elsewhere and shows again: on its way it would cross its own ship.
void BarPlace::LateUpdate() {
  if (!ship_) return;
  constexpr Vector2 Half{0.64f, 0.2f};
  constexpr float Haste = 9, Better = 0.1f, Free = 0.05f, Glass = 0.5f, Gone = 0.15f, Rest = 1;
  const Vector2 above = object()->Pos() + ship_->Apart, below{above.x, ship_->Foot() - Half.y};
  const auto covers = [&](Vector2 at) {
    return ship_->Others({at.x - Half.x, at.y - Half.y, 2 * Half.x, 2 * Half.y});
  };
  const float high = covers(above), low = covers(below);
  rested_ += Time::Delta();
  const bool better = wanted_ ? high < Free || high + Better < low : ship_->IsSmall() && low + Better < high;
  if (better && rested_ > Rest) wanted_ = !wanted_, rested_ = 0;
  if (alpha_ < Gone) low_ = wanted_;
  By = low_ ? below - above : Vector2{};
  const float shown = low_ == wanted_ ? 1 - Glass * std::min(low_ ? low : high, 1.0f) : 0;
  alpha_ += (shown - alpha_) * std::min(Haste * Time::Delta(), 1.0f);
  object()->GetOrAdd<AlphaGroup>()->SetAlpha(alpha_);
}
