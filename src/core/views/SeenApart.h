// Ships and monsters do not push each other, so several may lie on one spot. With this on it, each is drawn a
// little beside its place, until its neighbours leave it room, and before those further up the screen. No
// rule of the battle knows.
#pragma once

#include <vector>

#include "core/views/SmoothMove.h"

class SeenApart : public SmoothLook {
 public:
  static Vector2 Of(const Object& unit);  // how far beside its place it is seen
  // Half its width, and how far below its place it touches the water.
  void SetRoom(float room, float foot) { room_ = room, foot_ = foot; }
  bool IsSmall() const { return room_ < 1; }
  float Foot() const { return Seen_().y - foot_; }
  float Others(const Rect& place) const;  // how much of it their hulls cover

 protected:
  void Start() override;
  void LateUpdate() override;
  void OnDestroyed() override;

 private:
  Vector2 Seen_() const { return object()->Pos() + Apart; }
  Vector2 Push_(const SeenApart& other) const;
  float room_ = 0.5f, foot_ = 0.4f;
  int born_ = 0;
  static inline std::vector<SeenApart*> all_;
};
