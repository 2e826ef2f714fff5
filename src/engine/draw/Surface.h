// A picture repeated over a net of square cells, as far as the main camera sees: water that swells, fog that
// opens.
//
// Derive and say where each corner of the net lies and which colour it has there; the net lies still in the
// world, or drifts. With a size it ends there, and its middle is the object's place.
#pragma once

#include <algorithm>

#include "engine/draw/Picture.h"

// For what a corner's colour depends on, a soft step: 0 up to `from`, 1 from `to` on.
inline float Eased(float from, float to, float x) {
  const float t = std::clamp((x - from) / (to - from), 0.0f, 1.0f);
  return t * t * (3 - 2 * t);
}

class Surface : public Drawn {
 public:
  void SetSprite(std::string_view path);  // a missing one shows a stand-in
  void SetSprite(const Sprite* sprite) { sprite_ = sprite; }
  const Sprite* GetSprite() const { return sprite_; }
  void SetCell(float side) { cell_ = side; }        // a whole number of cells should make up the picture
  void SetScale(float scale) { scale_ = scale; }    // of the picture: 2 shows it twice as large
  void SetSize(Vector2 size) { size_ = size; }      // (0, 0): no end
  void SetDrift(Vector2 drift) { drift_ = drift; }  // how far the endless net has moved

 protected:
  struct Corner {
    Vector2 shift;  // from its place in the net
    Color color;
  };
  virtual Corner At(Vector2 /*world*/) const { return {}; }

 private:
  friend struct DrawAccess;
  const Sprite* sprite_ = nullptr;
  float cell_ = 0.64f, scale_ = 1;
  Vector2 size_, drift_;
};
