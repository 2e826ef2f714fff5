// The inside of a port's building, in the manner of the port's land where that has a picture of its own.
#pragma once

#include <algorithm>
#include <string>

#include "engine/draw/Picture.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Time.h"
#include "engine/ui/Element.h"

inline void DressRoom(Picture& room, const std::string& land) {
  if (!room.GetSprite()) return;
  if (std::string own = room.GetSprite()->path + "_" + land; Resources::HasSprite(own)) room.SetSprite(own);
}

// While somebody stands large in a talk with sheets, his room's people are away, he himself among them:
// halves of them would look out behind the paper. To be called each frame.
inline void LeaveRoomTo(bool talk, const Object& indoor) {
  constexpr float Seconds = 0.15f;
  const float step = Time::UnscaledDelta() / Seconds;
  for (Animator* one : indoor.GetAllBelow<Animator>()) {
    auto* group = one->object()->GetOrAdd<AlphaGroup>();
    group->SetAlpha(std::clamp(group->Alpha() + (talk ? -step : step), 0.0f, 1.0f));
  }
}

// The arms of whoever owns the port, on the wall of such a room.
inline void HangArms(const Object& indoor, const std::string& nation) {
  for (Picture* arms : indoor.Find("room/Arms")->GetAllBelow<Picture>())
    arms->SetSprite("Sprite/Port/Arms/" + nation);
}
