// What hangs over a ship or monster in battle: as large from afar as from near, and whole as long as she can
// be seen. What shares its foot keeps together.
#pragma once

#include <vector>

#include "engine/draw/Aside.h"

class SeenApart;

class BarPlace : public Aside {
 protected:
  void Start() override;
  void LateUpdate() override;

 private:
  Ref<SeenApart> ship_;
};

// The eyes of a great beast: what would hang before them is seen below them, nearer to its ship.
class FreeEyes : public Component {
 public:
  static float Lower(Vector2 seen, float unit);  // what hangs there; `unit` is one of the screen's
  void SetHalf(Vector2 half) { half_ = half; }   // in the world's units

 protected:
  void Start() override;
  void OnDestroyed() override;

 private:
  Vector2 half_;
  Ref<SeenApart> beast_;
  static inline std::vector<FreeEyes*> all_;
};
