// Living water: the picture of a sea tile swells slowly, and deeps, the shadows of clouds and the sun's light
// keep the eye from finding where it repeats. Tiles side by side fit together, as everything follows from the
// place in the world.
#pragma once

#include "engine/draw/Surface.h"

struct BattleLight;

class SeaSurface : public Surface {
 public:
  float Swell = 0.05f;    // how far the water moves, in world units
  float Patches = 0.12f;  // how much darker it becomes in places; 0: no light and shade at all
  float Sun = 1;          // how bright the sun's way is; it glides there when the weather changes
  static constexpr float SunSlant = 0.42f;  // how far it leads aside on each unit upwards
  const BattleLight* Light = nullptr;       // takes the place of light and shade
  Vector2 Open{-1e6f, 1e6f};  // outside these heights of the world land or sky lies over it: not painted

 protected:
  void Init() override { SetCell(0.64f); }
  void Update() override;
  Corner At(Vector2 world) const override;

 private:
  float time_ = 0, sun_ = -1;
  Vector2 eye_;
};
