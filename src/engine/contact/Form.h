// A collider's shape as it stands in the world; brought up to date when somebody asks.
#pragma once

#include <utility>
#include <vector>

#include "engine/contact/Collider.h"
#include "engine/contact/Shape.h"

struct Form {
  std::vector<Vector2> outline;  // in the object's own units
  float radius = 0;              // of a circle, whose outline is its centre
  std::vector<Piece> own;

  std::vector<Piece> pieces;  // in the world
  Bounds bounds;

  void Follow(const Matrix& place);
  std::vector<Vector2> WorldOutline() const;  // of a circle: enough corners

  void Changed() { stale_ = true; }

 private:
  void Place();
  Matrix place_;
  bool stale_ = true;
};

struct ContactAccess {
  static Form& FormOf(const Collider& collider) { return *collider.form_; }
  // Up to date; colliders that are off or hidden take part in nothing.
  static Form& FormNow(const Collider& collider);
  static void MetByStep(Collider& collider) {
    collider.unmet_ = false;
    if (std::exchange(collider.offLater_, false)) collider.SetEnabled(false);
  }
  static bool On(const Collider& collider) {
    return !collider.Gone() && collider.Enabled() && collider.object()->Visible();
  }
};

// Every collider of the game, in the order in which they were added.
std::vector<Collider*>& AllColliders();
void ForgetCollider(Collider* collider);

// Moves solid colliders that stand on land out of it.
void PushOutOfLand(const std::vector<Collider*>& solid, const std::vector<Collider*>& land);
