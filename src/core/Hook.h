// A question or an order from the core to a floor above it, which registers its answer in its own source:
//
//   static inline Hook<std::shared_ptr<KeldSceneMainBase>()> NewMain{"KeldSeaMain"};            in the
//   scene's root static const bool hooked = KeldSeaScene::NewMain.Set([] { return MakeHeld<KeldSeaMain>();
//   });  beside KeldSeaMain
//
// While nobody has registered it answers its type's zero; with a name also one error line.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Log.h"

template <class Signature>
class Hook;

template <class R, class... A>
class Hook<R(A...)> {
 public:
  constexpr Hook() = default;
  explicit constexpr Hook(const char* name) : name_(name) {}
  bool Set(R (*function)(A...)) {
    function_ = function;
    return true;
  }
  explicit operator bool() const { return function_ != nullptr; }  // somebody answers
  R operator()(A... args) const {
    if (function_) return function_(std::forward<A>(args)...);
    if (name_) LogOnce(std::string("This game has no ") + name_ + " yet");
    return R();
  }

 private:
  const char* name_ = nullptr;
  R (*function_)(A...) = nullptr;
};
