// The inside of a port's building, in the manner of the port's land where that has a picture of its own.
#pragma once

#include <string>

#include "engine/draw/Picture.h"
#include "engine/scene/Resources.h"

inline void DressRoom(Picture& room, const std::string& land) {
  if (!room.GetSprite()) return;
  if (std::string own = room.GetSprite()->path + "_" + land; Resources::HasSprite(own)) room.SetSprite(own);
}

// The arms of whoever owns the port, on the wall of such a room.
inline void HangArms(const Object& indoor, const std::string& nation) {
  for (Picture* arms : indoor.Find("room/Arms")->GetAllBelow<Picture>())
    arms->SetSprite("Sprite/Port/Arms/" + nation);
}
