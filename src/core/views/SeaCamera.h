// The rig that carries a scene's camera: follows a ship inside a rectangle, can look at something else for a
// while, punches in on a blow, shakes.
//
// It sits on the camera's parent, so that a shake moves only the camera. Scene mains move it themselves while
// the player drags a town or a battle glides into view.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Tween.h"

class SeaCamera : public ViewObjBase {
 public:
  Ref<Object> Host, FollowTarget;  // whom it returns to; whom it follows now
  Rect WorldRect;                  // what it may show while it follows
  Ref<Camera> Me;
  float widthHalf = 0, hightHalf = 0;  // between the view's middle and the rectangle's edges
  bool IsFollowing = false, IsXFreeze = false, IsYFreeze = false;

  // Jumps there at once, unclamped. A frozen axis keeps the rig's own value.
  void SetFollowTarget(Object* target, const Rect& worldRect, bool xFreez = false, bool yFreez = false);
  void SetTempFollow(Object* target);
  void ResetFollow();
  void CancelFollowing() { IsFollowing = false; }
  void UpdatePos(Vector2 pos) { SetPos(pos); }

  // Jumps to the target at `dynamics` times the size and glides back to the size before; then it follows
  // again.
  void Zoom(Object* target, float restoreTime, float dynamics, SimpleCallback cb = {});
  void Shake(float duration, int level, SimpleCallback cb = {});  // level 1 to 3
  void Tremble(float duration, int level);                        // light blows are felt now and then only

  void CameraUpdatePos();

 protected:
  void Init() override;
  void LateUpdate() override { CameraUpdatePos(); }

 private:
  void OnShakeCB();
  static constexpr float xOffset = 1, yOffset = 5;
  Tween CameraTween_;
  float restSize_ = 0;  // before the first of several zooms
  bool zoomed_ = false;
  Vector2 beyond_;  // how far outside of where it follows it still looks
  SimpleCallback ShakeCb_;
  double trembled_ = -100;
};
