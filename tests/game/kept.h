// Puts a hook or another global back at the end of a test or its fixture.
#pragma once

#include <utility>

template <class T>
class Kept {
 public:
  explicit Kept(T& global) : global_(global), before_(global) {}
  ~Kept() { global_ = std::move(before_); }
  Kept(const Kept&) = delete;
  Kept& operator=(const Kept&) = delete;

 private:
  T& global_;
  T before_;
};
