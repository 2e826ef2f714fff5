// A memory of an object or component that may have been destroyed meanwhile.
//
// Tests false from the moment it is destroyed. Using an empty or gone Ref is harmless: until the frame ends
// -> still reaches the old fields (destroyed hooks read them), afterwards a stand-in of that type outside
// every scene, so a fleet may go on steering a ship that has sunk.
#pragma once

#include <cstddef>

// Tells Refs whether their object still lives. Shared by the object and all Refs to it, made with the first.
struct Life {
  bool alive = true;     // in the game
  bool readable = true;  // until the end of the frame in which it was destroyed
  int holders = 1;

  void Release() {
    if (--holders == 0) delete this;
  }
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
  Ref(const Ref<U>& o) {
    Set(o.Get());
  }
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
  T* operator->() const { return life_ && life_->readable ? object_ : T::template StandInOf<T>(); }
  T& operator*() const { return *operator->(); }
  friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
  friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }

 private:
  void Set(T* object) {
    if (!object) return;
    object_ = object;
    life_ = object->life();
    ++life_->holders;
  }
  void Take(const Ref& o) {
    object_ = o.object_;
    life_ = o.life_;
    if (life_) ++life_->holders;
  }
  void Drop() {
    if (life_) life_->Release();
    life_ = nullptr;
  }
  T* object_ = nullptr;
  Life* life_ = nullptr;
};
