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
  constexpr float Near = 5.5f;
  Vector2 low = unit_->GetPos(), high = low;
  for (auto& unit : KeldSeaBattleTools::AllBattleNpc()) {
    Vector2 at = unit->GetPos();
    if (!unit->IsAlive || Distance(at, unit_->GetPos()) > Near) continue;
    low = {std::min(low.x, at.x), std::min(low.y, at.y)};
    high = {std::max(high.x, at.x), std::max(high.y, at.y)};
  }
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}

void KeldBattleGaze::LateUpdate() {
  if (!unit_ || !unit_->IsAlive || !KeldBattleMain::Me) return;
  constexpr float Calm = 1.1f;                       // seconds in which most of the way is made
  constexpr float MarginX = 1.3f, MarginY = 2.6f;    // bars and buttons hide the edges
  constexpr float Nearest = 4.7f, Farthest = 6.4f;  // half the visible height
  const Rect scene = Scene_();
  const Vector2 screen = Canvas::ScreenSize();
  const float size = std::clamp(std::max((scene.width / 2 + MarginX) * screen.y / screen.x, scene.height / 2 + MarginY),
                                Nearest, Farthest);
  const float part = std::min(Time::UnscaledDelta() / Calm, 1.0f);
  SetPos(GetPos() + (scene.Center() - GetPos()) * part);
  camera_->SetSize(camera_->Size() + (size - camera_->Size()) * part);
}

}  // namespace KeldSea
