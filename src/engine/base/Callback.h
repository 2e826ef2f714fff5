// What is called when something has ended, was pressed or has changed.
//
//   SimpleCallback(this, &KeldHintPanel::OnConfirmClick)      a method; the same pair compares equal
//   SimpleCallback(this, &ShipList::OnCard, index)            with leading arguments of its own
//   SimpleCallback(this, [this] { ... })                      a lambda that uses `this`
//   SimpleCallback([] { ... })                                one that needs nobody
//
// The object is kept in memory until the last copy of the callback is gone, so never capture `this` without
// naming it in front. An empty callback tests false; calling it does nothing and answers the type's zero.
//
// A SimpleCallback that fails logs a fault and returns, so that whoever called it still closes or goes on.
#pragma once

#include <cstddef>
#include <functional>
#include <memory>
#include <string>
#include <tuple>
#include <type_traits>
#include <utility>

#include "engine/base/Guard.h"
#include "engine/base/Held.h"

class Json;
class Object;

template <class Signature>
class Callback;

template <class R, class... A>
class Callback<R(A...)> {
 public:
  Callback() = default;
  Callback(std::nullptr_t) {}

  template <class T, class C, class... F, class... Bound,
            class = std::enable_if_t<std::is_base_of_v<C, T> && std::is_base_of_v<Held, T>>>
  Callback(T* object, R (C::*method)(F...), Bound... bound)
      : call_(Kept(new Method<T, R (C::*)(F...), Bound...>(object, method, std::move(bound)...))) {}

  template <class T, class F,
            class = std::enable_if_t<std::is_base_of_v<Held, T> && std::is_invocable_r_v<R, F, A...>>>
  Callback(T* object, F function) : call_(Kept(new Function<F>(object, std::move(function)))) {}

  template <class F, class = std::enable_if_t<!std::is_same_v<std::decay_t<F>, Callback> &&
                                              std::is_invocable_r_v<R, F, A...>>>
  Callback(F function) : call_(Kept(new Function<F>(nullptr, std::move(function)))) {}

  R operator()(A... args) const {
    if (!call_) return R();
    auto keep = call_;  // the callback may replace itself while it runs
    if constexpr (std::is_void_v<R> && sizeof...(A) == 0)
      RunGuarded([&keep] { keep->Run(); }, "callback");
    else
      return keep->Run(std::forward<A>(args)...);
  }

  explicit operator bool() const { return call_ != nullptr; }
  // Bound to an object that has left the game.
  bool Gone() const { return call_ && call_->holder && call_->holder->Gone(); }

  friend bool operator==(const Callback& a, const Callback& b) {
    return a.call_ == b.call_ || (a.call_ && b.call_ && a.call_->Same(*b.call_));
  }

 private:
  struct Call {
    explicit Call(const Held* h) : holder(h) {
      if (holder) holder->Hold();
    }
    virtual ~Call() {
      if (holder) holder->Release();
    }
    Call(const Call&) = delete;
    Call& operator=(const Call&) = delete;
    virtual R Run(A... args) = 0;
    virtual bool Same(const Call&) const { return false; }
    const Held* holder;
  };

  template <class T, class M, class... Bound>
  struct Method final : Call {
    Method(T* o, M m, Bound... b) : Call(o), object(o), method(m), bound(std::move(b)...) {}
    R Run(A... args) override {
      return std::apply([&](auto&... b) -> R { return (object->*method)(b..., std::forward<A>(args)...); },
                        bound);
    }
    bool Same(const Call& other) const override {
      auto* o = dynamic_cast<const Method*>(&other);
      if (!o || o->object != object || o->method != method) return false;
      if constexpr ((std::equality_comparable_with<Bound, Bound> && ...)) return o->bound == bound;
      return false;
    }
    T* object;
    M method;
    std::tuple<Bound...> bound;
  };

  template <class F>
  struct Function final : Call {
    Function(const Held* h, F f) : Call(h), function(std::move(f)) {}
    R Run(A... args) override { return function(std::forward<A>(args)...); }
    F function;
  };

  // The compiler takes a sixth of its time for a make_shared of each method and lambda.
  static std::shared_ptr<Call> Kept(Call* call) { return std::shared_ptr<Call>(call); }

  std::shared_ptr<Call> call_;
};

using SimpleCallback = Callback<void()>;
template <class... A>
using SimpleCallbackOf = Callback<void(A...)>;
using SimpleCallback_Bool = SimpleCallbackOf<bool>;
using SimpleCallback_Int = SimpleCallbackOf<int>;
using SimpleCallback_Long = SimpleCallbackOf<long long>;
using SimpleCallback_Float = SimpleCallbackOf<float>;
using SimpleCallback_String = SimpleCallbackOf<const std::string&>;
using SimpleCallback_Go = SimpleCallbackOf<Object*>;
using UIEventCallBack = SimpleCallbackOf<SimpleCallback>;
using BoolSimpleCallback = Callback<bool()>;
using FloatSimpleCallback = Callback<float()>;
using StringSimpleCallback = Callback<std::string()>;
using HttpCallback = SimpleCallbackOf<const std::string&, const Json&>;  // result code, data
