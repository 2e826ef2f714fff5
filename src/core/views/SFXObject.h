// An effect in the world. It can end by itself after its first clip; whoever made it otherwise kills it.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"

class SFXObject : public ViewObjBase {
 public:
  virtual void Initialize(bool AutoDestroy);
  // After one play of the first clip. False, and nothing will come, when that has no length.
  bool AfterAnimDone(SimpleCallback cb);
  void PlayAnim(const std::string& anim, SimpleCallback cb = {});  // from its start
  void EndWith(const std::string& anim) { PlayAnim(anim, {this, &SFXObject::Kill}); }
  void SetEndCallback(SimpleCallback callback) { Endcallback = std::move(callback); }
  void Kill();  // its end callback first

  void SetScale(Vector2 Scale) { object()->SetLocalScale(Scale); }
  void SetScale(float Scale) { object()->SetLocalScale(object()->LocalScale() * Scale); }
  void SetParent(Object* parent);  // at its origin
  // Left or right; straight up and down count as right.
  static Vector2 GetFaceDir(Vector2 dir);
  Vector2 SetFace(Vector2 dir);  // effects are drawn facing left
  void FlipX(bool flip);

  Ref<Animator> Anim;
  SimpleCallback Endcallback;
};
