// The one instance of a class, such as KeldWorldData::me.
//
// Its constructor sets it, its destructor leaves it; then the one before it counts again, so a save that
// cannot be loaded gives way to the game that was running. Reaching through an empty one stops the operation
// that tried, with an error line that names the class; it never ends the game.
#pragma once

#include <string>
#include <typeinfo>
#include <vector>

#include "engine/base/Number.h"

template <class T>
class Single {
 public:
  Single() = default;
  Single(const Single&) = delete;
  Single& operator=(T* one) {
    Leave(one);
    ones_.push_back(one);
    return *this;
  }
  T* operator->() const { return &**this; }
  T& operator*() const {
    if (ones_.empty()) throw ParseError(std::string("not there yet: ") + typeid(T).name());
    return *ones_.back();
  }
  T* Get() const { return ones_.empty() ? nullptr : ones_.back(); }
  explicit operator bool() const { return !ones_.empty(); }
  void Leave(const T* one) { std::erase(ones_, one); }

  // For one that others reach while it is still being built: its first field. The place is left also when the
  // constructor fails.
  class Seat {
   public:
    Seat(Single& single, T* one) : single_(single), one_(one) { single_ = one_; }
    ~Seat() { single_.Leave(one_); }
    Seat(const Seat&) = delete;
    Seat& operator=(const Seat&) = delete;

   private:
    Single& single_;
    T* one_;
  };

 private:
  std::vector<T*> ones_;
};
