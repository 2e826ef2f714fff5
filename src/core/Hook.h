// How the root of a scene makes its main, which lives on a floor above and registers itself in its own
// source. Tests put mains of their own there. Nothing else is a hook: all other questions are calls, which do
// not link until somebody answers them.
//
//   static inline Hook<Shared<KeldSceneMainBase>()> NewMain{"KeldSeaMain"};
//   static const bool buildsSea = KeldSeaScene::NewMain.Set([] { return MakeHeld<KeldSeaMain>(); });
#pragma once

#include <string>

#include "engine/base/Number.h"

template <class Signature>
class Hook;

template <class R, class... A>
class Hook<R(A...)> {
 public:
  explicit constexpr Hook(const char* name) : name_(name) {}
  bool Set(R (*function)(A...)) {
    function_ = function;
    return true;
  }
  explicit operator bool() const { return function_ != nullptr; }  // somebody answers
  const char* name() const { return name_; }
  R operator()(A... args) const {
    if (!function_) throw ParseError(std::string("This game has no ") + name_);
    return function_(std::forward<A>(args)...);
  }

 private:
  const char* name_;
  R (*function_)(A...) = nullptr;
};
