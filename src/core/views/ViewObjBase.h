// What nearly everything visible derives from: ships, people, effects, shells, panels and scene roots.
//
// Places are two coordinates, faces turn by mirroring, set-up is done in Init, and waits belong to the object
// and end with it. Made from a template with StagioUtils::CreateObjBinding, destroyed with KillSelf.
#pragma once

#include <string_view>

#include "engine/scene/Component.h"

class Animator;

class ViewObjBase : public Component {
 public:
  bool IsFlip = false;  // faces the other way
  virtual bool Flip();  // answers the new IsFlip

  void SetPos(float x, float y) { object()->SetPos({x, y}); }
  void SetPos(Vector2 pos) { object()->SetPos(pos); }
  Vector2 GetPos() const { return object()->Pos(); }
  void SetLocalPos(float x, float y) { object()->SetLocalPos({x, y}); }
  void SetLocalPos(Vector2 pos) { object()->SetLocalPos(pos); }
  Vector2 GetLocalPos() const { return object()->LocalPos(); }
  void SetLocalScale(float x, float y) { object()->SetLocalScale({x, y}); }
  // What points along fromdir at rest then points along dir.
  void SetRotation(Vector2 dir, Vector2 fromdir = {}) { object()->Face(dir, fromdir); }

  // DelayDo(action, seconds, RealTime) comes with every component.
  void StopDelayDo(const Delay& handle) { StopDelay(handle); }
  // Runs the action when the clip would end if it began now; the caller plays it. False when there is no such
  // clip or no action: then nothing will come.
  bool ActionOnAnimEnd(const Animator* Anim, std::string_view clipName, SimpleCallback action,
                       bool RealTime = false);

  void KillSelf() { object()->Destroy(); }
};
