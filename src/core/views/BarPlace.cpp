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

void BarPlace::LateUpdate() {
  if (!ship_) return;
  constexpr Vector2 Half{0.62f, 0.16f};
  constexpr float Haste = 5, Better = 0.25f, Free = 0.05f, Glass = 0.5f;
  const Vector2 above = object()->Pos() + ship_->Apart, below{above.x, ship_->Foot() - Half.y};
  const auto covers = [&](Vector2 at) {
    return ship_->Others({at.x - Half.x, at.y - Half.y, 2 * Half.x, 2 * Half.y});
  };
  const float high = covers(above), low = covers(below);
  low_ = ship_->IsSmall() && (low_ ? high > Free && low < high + Better : low + Better < high);
  const float part = std::min(Haste * Time::Delta(), 1.0f);
  By += ((low_ ? below - above : Vector2{}) - By) * part;
  alpha_ += (1 - Glass * std::min(low_ ? low : high, 1.0f) - alpha_) * part;
  object()->GetOrAdd<AlphaGroup>()->SetAlpha(alpha_);
}
