#include "engine/scene/Component.h"

#include <cxxabi.h>

#include <cstdlib>

#include "engine/scene/ObjectAccess.h"

Component::~Component() {
  if (life_) {
    life_->alive = life_->readable = false;
    life_->Release();
  }
  if (object_ != StandInObject()) object_->Release();
}

Object* Component::StandInObject() {
  return Object::StandIn();
}

void Component::KeepStandIn(Component* one, void (*forget)()) {
  one->gone_ = true;
  ObjectAccess::KeepStandIn(one, forget);
}

Life* Component::life() {
  if (!life_) life_ = new Life{!gone_};
  return life_;
}

void Component::SetEnabled(bool on) {
  enabled_ = on;
  if (on && !gone_) ObjectAccess::Await(this);
}

Delay Component::DelayDo(SimpleCallback action, float seconds, bool realTime) {
  return object_->DelayDo(std::move(action), seconds, realTime);
}

void Component::StopDelay(const Delay& delay) {
  object_->StopDelay(delay);
}

std::vector<MadeFromBase>& MadeFromBase::All() {
  static std::vector<MadeFromBase> all;
  return all;
}

void MadeFromBase::Add(std::string_view path, const char* type, Component* (*make)(),
                       std::initializer_list<std::string_view> clips) {
  All().push_back({std::string(path), type, make, {clips.begin(), clips.end()}});
}

std::string TypeName(const char* name) {
  char* readable = abi::__cxa_demangle(name, nullptr, nullptr, nullptr);
  std::string text = readable ? readable : name;
  std::free(readable);
  return text;
}
