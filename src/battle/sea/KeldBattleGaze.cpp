#include "battle/sea/KeldBattleGaze.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"

namespace KeldSea {

static constexpr float WayBack = 2.2f;                               // seconds, from a far place to the ship
static constexpr float Nearest = 4.2f, Far = 6.4f, SiegeFar = 7.6f;  // half the visible height
static constexpr Vector2 Margin{1.2f, 2.4f};                         // bars and buttons hide the edges
static constexpr float UpperBar = 150, LowerBar = 216;               // screen units
static constexpr Vector2 Hull{0.6f, 0.5f};                           // half of it

KeldBattleGaze* KeldBattleGaze::CreateMe(Camera* camera) {
  auto* gaze = Object::Make("Gaze")->Add<KeldBattleGaze>();
  gaze->camera_ = camera;
  return gaze;
}

void KeldBattleGaze::Follow(KeldBattleNpcBase* unit) {
  if (!unit_ && unit) SetPos(unit->GetPos());
  glancing_ = 0;
  unit_ = unit;
}

void KeldBattleGaze::Glance(Vector2 place, float seconds) {
  glance_ = place, glancing_ = seconds;
}

static bool IsBesieged(const KeldBattleNpcBase& unit, const KeldBattleNpcBase& ship) {
  return unit.NpcType == KeldBattleNpcType::BattleType_PortCannon && &unit == ship.myTarget;
}

Rect KeldBattleGaze::Scene_(Vector2 most) const {
  constexpr float Near = 5.5f, Monster = 1.5f;  // half its width
  constexpr Vector2 Town{2.4f, 2.4f};
  struct Seen {
    float distance;
    Vector2 low, high;
  };
  std::vector<Seen> others;
  for (auto& unit : KeldSeaBattleTools::AllBattleNpc()) {
    const Vector2 at = unit->GetPos();
    const float distance = Distance(at, unit_->GetPos());
    // A port under fire belongs to the scene from afar, and with the town behind its gun.
    const bool besieged = IsBesieged(*unit, *unit_);
    if (!unit->IsAlive || (!besieged && distance > Near)) continue;
    const float size = unit->NpcType == KeldBattleNpcType::BattleType_Monster ? Monster : 0;
    const bool first = besieged || &*unit == unit_->myTarget;
    others.push_back({first ? 0 : distance, at - Vector2{size, size / 2},
                      at + (besieged ? Town : Vector2{size, size * 1.5f})});
  }
  std::ranges::stable_sort(others, {}, &Seen::distance);
  Vector2 low = unit_->GetPos(), high = low;
  for (const Seen& one : others) {
    const Vector2 lower{std::min(low.x, one.low.x), std::min(low.y, one.low.y)};
    const Vector2 higher{std::max(high.x, one.high.x), std::max(high.y, one.high.y)};
    if (one.distance > 0 && (higher.x - lower.x > most.x || higher.y - lower.y > most.y)) continue;
    low = lower, high = higher;
  }
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}

void KeldBattleGaze::LateUpdate() {
  if (!unit_ || !unit_->IsAlive || !KeldBattleMain::Me) return;
  constexpr float Calm = 1.2f;   // seconds in which most of the way is made
  constexpr float Masts = 1.2f;  // and the bars over them
  const float wide = Canvas::Width / Canvas::ScreenSize().y, part = std::min(Time::Delta() / Calm, 1.0f);
  const float tall = Canvas::ScreenSize().y / 1280;  // such a screen shows as much from side to side
  const float siegeFar = SiegeFar * tall;
  const auto zoom = [&](float size) { camera_->SetSize(camera_->Size() + (size - camera_->Size()) * part); };
  if (glancing_ > WayBack) {
    const Vector2 away = unit_->GetPos() - glance_;
    const bool arrives = unit_->myTarget && IsBesieged(*unit_->myTarget, *unit_) &&
                         std::abs(away.x) < siegeFar * wide - Margin.x / 2 &&
                         std::abs(away.y) < siegeFar - Margin.y / 2;
    if (arrives) glancing_ = 0;
  }
  if (glancing_ > 0) {
    const bool back = (glancing_ -= Time::Delta()) < WayBack;
    if (!back) zoom(siegeFar);
    return SetPos(GetPos() + ((back ? unit_->GetPos() : glance_) - GetPos()) * part);
  }
  const bool besieges = unit_->myTarget && IsBesieged(*unit_->myTarget, *unit_);
  const float farthest = besieges ? siegeFar : Far * tall;
  const Rect scene = Scene_(Vector2{farthest * wide - Margin.x, farthest - Margin.y} * 2);
  // The camera keeps off the sea's edge, so what happens there is seen from farther away.
  const Rect reached = KeldBattleMain::Me->CameraRect();
  const float beyond = std::max(scene.yMax() + Masts - reached.yMax(), reached.yMin() - scene.yMin());
  const float size = std::clamp(
      std::max({(scene.width / 2 + Margin.x) / wide, scene.height / 2 + Margin.y, beyond + Margin.y}),
      Nearest * tall, farthest);
  zoom(size);

  // The ship itself never leaves the picture, neither for the sake of the others nor by outrunning it.
  constexpr float ClearOfMap = 0.45f;  // of the way to the side
  const Vector2 ship = unit_->GetPos(), free{size * wide * ClearOfMap, size - Margin.y};
  const float unit = 2 * camera_->Size() / Canvas::ScreenSize().y;
  const float above = UpperBar * unit + Hull.y + Masts, below = LowerBar * unit + Hull.y;
  const Vector2 middle = scene.Center(), aim{std::clamp(middle.x, ship.x - free.x, ship.x + free.x),
                                             std::clamp(middle.y, ship.y - free.y, ship.y + free.y) +
                                                 (UpperBar - LowerBar) / 2 * unit};
  const float behind = std::max(0.0f, std::abs(ship.x - GetPos().x) - free.x);
  const Vector2 glided = GetPos() + (aim - GetPos()) * std::min(part * (1 + 3 * behind), 1.0f);
  const float reach = camera_->Size() * wide - Hull.x;
  SetPos(std::clamp(glided.x, ship.x - reach, ship.x + reach),
         std::clamp(glided.y, ship.y + above - camera_->Size(), ship.y + camera_->Size() - below));
}

}  // namespace KeldSea
