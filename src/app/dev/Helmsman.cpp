#include "app/dev/Helmsman.h"

#include <utility>

#include "core/values/Utils.h"
#include "core/views/ShipViewObj.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Time.h"
#include "engine/script/Seen.h"
#include "engine/ui/Touch.h"
#include "engine/ui/Widgets.h"

// Down in one frame, up in the next, then a pause.
bool Helmsman::Tap_(Vector2 screen, Events& events) {
  if (Time::Real() - tapped_ < 0.25 || !Pointer::Takes(screen)) return false;
  tapped_ = Time::Real();
  finger_ = screen;
  events.push_back({RawInput::Move, screen, {}});
  events.push_back({RawInput::Down, screen, {}});
  return down_ = true;
}

bool Helmsman::Lift_(Events& events) {
  if (!std::exchange(down_, false)) return false;
  events.push_back({RawInput::Up, finger_, {}});
  return true;
}

bool Helmsman::TapAny_(std::initializer_list<const char*> paths, Events& events) {
  for (const char* path : paths)
    for (Object* found : Seen::ByPath(path))
      if (Seen::Usable(found)) return Tap_(Seen::Middle(found), events), true;
  return false;
}

void Helmsman::Steer_(const ShipViewObj& ship, Vector2 to, Events& events) {
  Vector2 heading = Utils::GetAnim8DirTag((to - ship.GetPos()).Unit());
  if (ship.IsMoving && ship.CurDir == heading) return;
  // In screen units: clear of the bars, and shorter where a button lies.
  const Vector2 at = Camera::Main()->WorldToScreen(ship.GetPos());
  float arm = 170;
  auto isButton = [&] {
    auto under = Pointer::AllUnder(at + heading * arm);
    return !under.empty() && under[0]->GetAbove<Button>();
  };
  while (arm > 50 && isButton()) arm -= 30;
  Tap_(at + heading * arm, events);
}
