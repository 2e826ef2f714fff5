// Behaviour or looks of an object.
//
// Derive, override what is needed, and add it with object->Add<T>() or CreateObjBinding<T>(template). Nothing
// virtual runs in a constructor. Order of calls: the constructor, the declared children are bound, Init();
// then Start() before its first pass, never inside the creating call; then the passes. Leave out what you do
// not need: a pass that is not overridden costs nothing, and an override does not call the base's.
//
//   class KeldHintPanel : public KeldPanelBase {
//     Child<Text> txt_info{this, "root/Notice"};
//     Child<Button> btn_Confirm{this, "root/ConfirmBtn"};
//   };
#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "engine/scene/Object.h"

class Collider;
class ChildBase;
struct Touch;  // a pointer event (engine/ui/Touch.h)

class Component : public Held {
 public:
  Object* object() const { return object_; }  // never nullptr: a stand-in until it is attached
  bool Gone() const override { return gone_; }

  // Off: its passes stop; the object still shows and its delays go on. One that is off before its Start never
  // gets it until it is on.
  void SetEnabled(bool on);
  bool Enabled() const { return enabled_; }

  // Delays of this component's object.
  Delay DelayDo(SimpleCallback action, float seconds, bool realTime = false);
  void StopDelay(const Delay& delay);

  template <class T>
  static T* StandInOf();
  Life* life();

 protected:
  Component() = default;
  ~Component() override;

  virtual void Init() {}
  virtual void Start() {}
  virtual void Update() { Skip(0); }       // every frame
  virtual void FixedUpdate() { Skip(1); }  // every step of 0.02 s of scaled time
  virtual void LateUpdate() { Skip(2); }   // after all updates: cameras
  virtual void OnShow() {}                 // the object became visible again
  virtual void OnHide() {}
  virtual void OnDestroyed() {}  // at the end of the frame, parents before children

  // Contacts of the colliders on this object. `at` is the first touching point.
  virtual void OnTriggerEnter(Collider& /*other*/) {}
  virtual void OnTriggerExit(Collider& /*other*/) {}
  virtual void OnCollisionEnter(Collider& /*other*/, Vector2 /*at*/) {}

 private:
  friend class Object;
  friend class ChildBase;
  friend struct ObjectAccess;
  friend class TemplateCheck;
  void Skip(int pass) { passes_ &= ~(1u << pass); }
  static Object* StandInObject();
  static void KeepStandIn(Component* one, void (*forget)());  // until the frame ends

  Object* object_ = StandInObject();
  Life* life_ = nullptr;
  ChildBase* children_ = nullptr;  // declared ones, last first
  bool enabled_ = true, gone_ = false, buried_ = false;
  bool awaiting_ = false, started_ = false;  // in line for its Start; had it
  unsigned passes_ = 7;
};

// A class as its source writes it, from its typeid's name: for error lines.
std::string TypeName(const char* name);

// Every Child a class declares, so that the engine can bind them and a tool can check them.
class ChildBase {
 public:
  const char* path() const { return path_; }

 protected:
  ChildBase(Component* owner, const char* path, bool optional)
      : next_(owner->children_), path_(path), optional_(optional) {
    owner->children_ = this;
  }
  ~ChildBase() = default;
  ChildBase(const ChildBase&) = delete;
  ChildBase& operator=(const ChildBase&) = delete;
  virtual const char* Kind() const = 0;  // what is asked for, for the error line
  virtual bool Bind(Object* child) = 0;  // false: it lacks that component

 private:
  friend class Object;
  friend struct ObjectAccess;
  friend class TemplateCheck;
  ChildBase* next_;
  const char* path_;
  bool optional_;
};

// A child of the template, named where the field is declared: a component on it, or the Object itself. An
// empty path is the object itself. A missing one is logged with template and path and behaves like a gone
// object.
template <class T>
class Child : public ChildBase {
 public:
  Child(Component* owner, const char* path) : ChildBase(owner, path, false) {}

  explicit operator bool() const { return static_cast<bool>(ref_); }
  T* Get() const { return ref_.Get(); }
  T* operator->() const { return ref_.operator->(); }
  T& operator*() const { return *ref_; }
  operator Ref<T>() const { return ref_; }

 protected:
  Child(Component* owner, const char* path, bool optional) : ChildBase(owner, path, optional) {}
  const char* Kind() const override { return typeid(T).name(); }
  bool Bind(Object* child) override {
    if constexpr (std::is_same_v<T, Object>)
      ref_ = child;
    else
      ref_ = child->Get<T>();
    return static_cast<bool>(ref_);
  }
  Ref<T> ref_;
};

// One that only some templates have.
template <class T>
class OptionalChild : public Child<T> {
 public:
  OptionalChild(Component* owner, const char* path) : Child<T>(owner, path, true) {}
};

// Says which template a class is made from, so that the template check binds it. One line in the class's
// source:
//   static const MadeFrom<KeldHintPanel> made{"Prefab/KeldSeaMod/UI/Panel/KeldHintPanel"};
// Behind the path may stand the clips that the class plays: {"Open", "Close"}.
struct MadeFromBase {
  std::string path, type;
  Component* (*make)();
  std::vector<std::string> clips;
  static std::vector<MadeFromBase>& All();
  static void Add(std::string_view path, const char* type, Component* (*make)(),
                  std::initializer_list<std::string_view> clips);
};
template <class T>
struct MadeFrom {
  explicit MadeFrom(std::string_view path, std::initializer_list<std::string_view> clips = {}) {
    MadeFromBase::Add(path, typeid(T).name(), []() -> Component* { return new T; }, clips);
  }
};

// --- Object's templates --------------------------------------------------------------------------

template <class T>
T* Object::Add() {
  static_assert(std::is_base_of_v<Component, T>);
  T* t = new T;
  Attach(t);
  return t;
}
template <class T>
T* Object::Get() const {
  for (Component* c : components_)
    if (gone_ || !c->Gone())  // a gone object still shows what it had
      if (T* t = dynamic_cast<T*>(c)) return t;
  return nullptr;
}
template <class T>
T* Object::Find(std::string_view path) const {
  Object* child = FindOptional(path);
  if (T* t = child ? child->Get<T>() : nullptr) return t;
  Lacks(path, typeid(T).name());
  return Component::StandInOf<T>();
}
template <class T>
T* Object::GetOrAdd() {
  T* t = Get<T>();
  return t ? t : Add<T>();
}
template <class T>
T* Object::GetBelow() const {
  if (T* t = Get<T>()) return t;
  for (Object* child : children_)
    if (!child->Gone())
      if (T* t = child->GetBelow<T>()) return t;
  return nullptr;
}
template <class T>
T* Object::FindBelow() const {
  if (T* t = GetBelow<T>()) return t;
  Lacks("", typeid(T).name());
  return Component::StandInOf<T>();
}
template <class T>
T* Object::GetAbove() const {
  for (const Object* o = this; o; o = o->parent_)
    if (T* t = o->Get<T>()) return t;
  return nullptr;
}
template <class T>
std::vector<T*> Object::GetAllBelow() const {
  std::vector<T*> found;
  auto walk = [&](auto& self, const Object* o) -> void {
    for (Component* c : o->components_)
      if (!c->Gone())
        if (T* t = dynamic_cast<T*>(c)) found.push_back(t);
    for (Object* child : o->Children()) self(self, child);
  };
  walk(walk, this);
  return found;
}

template <class T>
T* Component::StandInOf() {
  static T* one = nullptr;
  if (!one) {
    if constexpr (std::is_default_constructible_v<T>) {
      one = new T;
    } else {
      struct One : T {};  // may use a protected constructor
      one = new One;
    }
    KeepStandIn(one, [] { one = nullptr; });
  }
  return one;
}
