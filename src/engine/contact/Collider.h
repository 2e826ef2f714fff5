// Shapes that touch.
//
// Everything is moved by setting places. The beginning of a touch is told to the components on both objects,
// the older first, once until the two have separated; once either is destroyed the rest is silent. Two
// objects count as one pair, however many shapes they have. Shapes follow place, turn, size, mirroring and
// clips of their object. Nothing is pushed, except out of land (layer "Terrain") by the shortest way, after
// the step's updates: the object that carries the solid collider is moved, so a ship's hull belongs on its
// root.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Component.h"

class Collider : public Component {
 public:
  void SetBox(Vector2 size, Vector2 offset = {});
  void SetCircle(float radius, Vector2 offset = {});
  void SetPolygon(std::vector<Vector2> points);  // any simple polygon
  void FitSprite();                              // a box of the object's picture or element
  void SetArea(bool on) {
    area_ = on;
  }  // an area only: OnTriggerEnter; else, between two solid ones, OnCollisionEnter
  bool IsArea() const { return area_; }
  bool Contains(Vector2 world) const;
  void SetSize(Vector2 size);      // any shape, its middle stays: clips
  void SetMiddle(Vector2 offset);  // any shape, its size stays
  void Switch(bool on);            // by a clip: what is switched on is met by one step at least
  // The component on the object that moves as one with this collider: an arrow finds the fighter.
  template <class T>
  T* Owner() const {
    return object()->GetAbove<T>();
  }

 protected:
  Collider();
  ~Collider() override;
  void Init() override;
  void OnDestroyed() override;

 private:
  friend class Object;
  friend class Component;
  friend struct ContactAccess;
  std::unique_ptr<struct Form> form_;
  bool area_ = true;
  bool unmet_ = false, offLater_ = false;  // switched on since the last step, and off again
};

struct RayHit {
  Collider* collider = nullptr;
  float distance = 0;
  Vector2 at;
  explicit operator bool() const { return collider != nullptr; }
};

// Questions about the shapes as they stand now. `layers` names object layers; empty: all.
class Contacts {
 public:
  static Collider* At(Vector2 world, const std::vector<std::string>& layers = {});
  static std::vector<Collider*> AllAt(Vector2 world, const std::vector<std::string>& layers = {});
  static std::vector<Collider*> Of(const Object* who);  // what it touched in the last step
  // The nearest; begun inside a collider it hits at distance 0.
  static RayHit Ray(Vector2 from, Vector2 direction, float length,
                    const std::vector<std::string>& layers = {});
  // Layers that touch nothing at all (computer fleets on the map).
  static void AddSilentLayer(const std::string& layer);
};
