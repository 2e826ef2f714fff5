// Memory that stays as long as somebody holds it.
//
// Everything that hands out callbacks derives from Held: objects and components, and plain classes such as
// scene mains, encounters and skills. A callback keeps the memory of what it is bound to, so it may run long
// after its dialog has closed. Held counts those holders. Plain classes are made with MakeHeld and owned by
// a Shared; a constructor may already hand out callbacks to `this`.
#pragma once

#include <memory>
#include <utility>

#include "engine/base/Shared.h"

class Held {
 public:
  Held(const Held&) = delete;
  Held& operator=(const Held&) = delete;

  void Hold() const { ++holders_; }
  void Release() const {
    if (--holders_ == 0) delete this;
  }

  // True once this has left the game (a destroyed object or component). What the engine runs on its own,
  // such as timers, delays and pointer events, stops then; a callback that was handed over still runs.
  virtual bool Gone() const { return false; }

 protected:
  Held() = default;
  virtual ~Held() = default;

 private:
  mutable int holders_ = 1;  // the maker's
};

// Makes a plain class that hands out callbacks.
template <class T, class... Args>
Shared<T> MakeHeld(Args&&... args) {
  return Shared<T>(new T(std::forward<Args>(args)...), [](T* t) { static_cast<const Held*>(t)->Release(); });
}
