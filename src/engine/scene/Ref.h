// A memory of an object or component that may have been destroyed meanwhile.
//
// Tests false from the moment it is destroyed. Using an empty or gone Ref is harmless: -> then reaches a
// stand-in of that type outside every scene, so a fleet may go on steering a ship that has just sunk.
#pragma once

#include <cstddef>

// Tells Refs whether their object still lives. Shared by all Refs to one object, made with the first.
struct Life {
  bool alive = true;
  int watchers = 0;
};

template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* object) { Set(object); }
  Ref(const Ref& o) { Take(o); }
  template <class U>
    requires std::is_convertible_v<U*, T*>
  Ref(const Ref<U>& o) { Set(o.Get()); }
  Ref& operator=(const Ref& o) {
    if (this != &o) {
      Drop();
      Take(o);
    }
    return *this;
  }
  ~Ref() { Drop(); }

  explicit operator bool() const { return life_ && life_->alive; }
  T* Get() const { return *this ? object_ : nullptr; }
  T* operator->() const { return *this ? object_ : T::template StandInOf<T>(); }
  T& operator*() const { return *operator->(); }
  friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
  friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }

 private:
  void Set(T* object) {
    if (!object) return;
    object_ = object;
    life_ = object->life();
    ++life_->watchers;
  }
  void Take(const Ref& o) {
    object_ = o.object_;
    life_ = o.life_;
    if (life_) ++life_->watchers;
  }
  void Drop() {
    if (life_ && --life_->watchers == 0 && !life_->alive) delete life_;
    life_ = nullptr;
  }
  T* object_ = nullptr;
  Life* life_ = nullptr;
};
