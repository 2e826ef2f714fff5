// How records and other plain classes are held: a std::shared_ptr that cannot be followed into nothing.
//
// "None" is an empty one, and whoever asks tests it. Reaching through an empty one stops the operation that
// tried, with a fault that names the class; it never ends the game.
#pragma once

#include <memory>
#include <typeinfo>

[[noreturn]] void NotThere(const std::type_info& type);  // throws ParseError

template <class T>
struct Shared : std::shared_ptr<T> {
  using std::shared_ptr<T>::shared_ptr;
  Shared(std::shared_ptr<T> p) : std::shared_ptr<T>(std::move(p)) {}

  T* operator->() const {
    if (!this->get()) NotThere(typeid(T*));
    return this->get();
  }
  T& operator*() const { return *operator->(); }
};
