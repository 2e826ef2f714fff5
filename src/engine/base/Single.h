// The one instance of a class, such as KeldWorldData::me.
//
// Its constructor sets it, its destructor clears it if it is still the one. Reaching through an empty one stops
// the operation that tried, with an error line that names the class; it never ends the game.
#pragma once

#include <string>
#include <typeinfo>

#include "engine/base/Number.h"

template <class T>
class Single {
 public:
  Single() = default;
  Single(const Single&) = delete;
  Single& operator=(T* one) {
    one_ = one;
    return *this;
  }
  T* operator->() const { return &**this; }
  T& operator*() const {
    if (!one_) throw ParseError(std::string("not there yet: ") + typeid(T).name());
    return *one_;
  }
  T* Get() const { return one_; }
  explicit operator bool() const { return one_ != nullptr; }
  void Leave(const T* one) {
    if (one_ == one) one_ = nullptr;
  }

 private:
  T* one_ = nullptr;
};
