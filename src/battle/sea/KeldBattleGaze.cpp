#include "battle/sea/KeldBattleGaze.h"

#include <algorithm>

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"

namespace KeldSea {

KeldBattleGaze* KeldBattleGaze::CreateMe(Camera* camera) {
  auto* gaze = Object::Make("Gaze")->Add<KeldBattleGaze>();
  gaze->camera_ = camera;
  return gaze;
}

void KeldBattleGaze::Follow(KeldBattleNpcBase* unit) {
  if (!unit_ && unit) SetPos(unit->GetPos());
  unit_ = unit;
}

Rect KeldBattleGaze::Scene_() const {
  constexpr float Near = 5.5f, Monster = 1.2f;  // half its width
  constexpr Vector2 Town{2.4f, 2.4f};
  Vector2 low = unit_->GetPos(), high = low;
  for (auto& unit : KeldSeaBattleTools::AllBattleNpc()) {
    Vector2 at = unit->GetPos();
    // A port under fire belongs to the scene from afar, and with the town behind its gun.
    const bool besieged =
        unit->NpcType == KeldBattleNpcType::BattleType_PortCannon && &*unit == unit_->myTarget;
    if (!unit->IsAlive || (!besieged && Distance(at, unit_->GetPos()) > Near)) continue;
    if (besieged) high = {std::max(high.x, at.x + Town.x), std::max(high.y, at.y + Town.y)};
    const float size = unit->NpcType == KeldBattleNpcType::BattleType_Monster ? Monster : 0;
    low = {std::min(low.x, at.x - size), std::min(low.y, at.y - size / 2)};
    high = {std::max(high.x, at.x + size), std::max(high.y, at.y + size * 1.5f)};
  }
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}

void KeldBattleGaze::LateUpdate() {
  if (!unit_ || !unit_->IsAlive || !KeldBattleMain::Me) return;
  constexpr float Calm = 1.2f;                      // seconds in which most of the way is made
  constexpr Vector2 Margin{1.2f, 2.4f};             // bars and buttons hide the edges
  constexpr float Above = 0.5f;                     // the upper bar is the higher one
  constexpr float Nearest = 4.2f, Farthest = 6.4f;  // half the visible height
  const Rect scene = Scene_();
  const Vector2 screen = Canvas::ScreenSize();
  const float wide = screen.x / screen.y, part = std::min(Time::Delta() / Calm, 1.0f);
  const float size = std::clamp(std::max((scene.width / 2 + Margin.x) / wide, scene.height / 2 + Margin.y),
                                Nearest, Farthest);
  camera_->SetSize(camera_->Size() + (size - camera_->Size()) * part);

  // The ship itself never leaves the picture, neither for the sake of the others nor by outrunning it.
  const Vector2 ship = unit_->GetPos(), free{size * wide - Margin.x, size - Margin.y};
  const Vector2 middle = scene.Center(), aim{std::clamp(middle.x, ship.x - free.x, ship.x + free.x),
                                             std::clamp(middle.y, ship.y - free.y, ship.y + free.y) + Above};
  const Vector2 glided = GetPos() + (aim - GetPos()) * part;
  const Vector2 reach{camera_->Size() * wide - Margin.x / 2, camera_->Size() - Margin.y / 2};
  SetPos(std::clamp(glided.x, ship.x - reach.x, ship.x + reach.x),
         std::clamp(glided.y, ship.y - reach.y, ship.y + reach.y));
}

}  // namespace KeldSea
