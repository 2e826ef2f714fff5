// Living water: the picture of a sea tile swells slowly, and broad light and dark patches keep the eye from
// finding where it repeats. Tiles side by side fit together, as everything follows from the place in the
// world.
#pragma once

#include "engine/draw/Surface.h"

class SeaSurface : public Surface {
 public:
  float Swell = 0.05f;    // how far the water moves, in world units
  float Patches = 0.12f;  // how much darker it becomes in places

 protected:
  void Init() override { SetCell(0.64f); }
  void Update() override;
  Corner At(Vector2 world) const override;

 private:
  float time_ = 0;
};
