// Ships and monsters do not push each other, so several may lie on one spot. With this on it, each is drawn a
// little beside its place, until its neighbours leave it room, and before those further up the screen. Ships
// are also drawn larger when the camera is far. No rule of the battle knows.
#pragma once

#include <vector>

#include "core/views/SmoothMove.h"

class ShipViewObj;

class SeenApart : public SmoothLook {
 public:
  static Vector2 Place(const Object& unit);  // where it is seen
  static Vector2 ShiftNear(Vector2 place);   // how far beside it one sees what happens there
  Vector2 Shift(Vector2 place) const;        // the same of a place aboard
  // Half its length, and how far below its place it touches the water.
  void SetRoom(float room, float foot) { room_ = room, foot_ = foot, hasRoom_ = true; }

 protected:
  void Start() override;
  void LateUpdate() override;
  void OnDestroyed() override;

 private:
  Vector2 Seen_() const { return object()->Pos() + Apart; }
  Vector2 Half_() const;
  Vector2 Push_(const SeenApart& other) const;
  float room_ = 0.5f, foot_ = 0.4f;
  bool hasRoom_ = false;  // one that is known is seen larger from afar
  int born_ = 0;
  Ref<ShipViewObj> ship_;  // else it is a monster
  static inline std::vector<SeenApart*> all_;
};

// A shell: it leaves a ship and strikes another where one sees them.
class SeenBetween : public SmoothLook {
 protected:
  void LateUpdate() override;
};

// What happens at a place, unless it is put aboard.
class SeenThere : public Aside {
 protected:
  void Start() override;
};

// A mark that is set to a unit's place.
class SeenWith : public SmoothLook {
 public:
  static void Mark(Object& mark, Vector2 place, const Object& unit);

 protected:
  void LateUpdate() override;

 private:
  Ref<SeenApart> unit_;
};
