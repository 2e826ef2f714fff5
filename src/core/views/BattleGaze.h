// What the camera follows in the sea battles of both modes: it shows a ship and those around it from as near
// as they allow.
#pragma once

#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/draw/Camera.h"

class BattleGaze : public ViewObjBase {
 protected:
  struct Seen {
    float distance;  // the nearest come in first, and those at 0 in any case
    Vector2 low, high;
  };
  static constexpr Vector2 Margin{1.2f, 2.4f};  // bars and buttons hide the edges
  static float Wide_();                         // the screen, by its height
  static float Tall_();                         // by the height of 1280: it shows as much from side to side

  // The sizes are half the visible height; the camera's middle stays in `reached`. `calm` are the seconds in
  // which most of the way is made.
  void Frame_(Vector2 ship, std::vector<Seen> others, float nearest, float farthest, const Rect& reached,
              float calm = Calm);
  void Glide_(Vector2 to) { SetPos(GetPos() + (to - GetPos()) * Part_(Calm)); }
  void Zoom_(float size);

  Ref<Camera> camera_;

 private:
  static constexpr float Calm = 1.2f;
  static float Part_(float calm);  // of the way, in this frame
};
