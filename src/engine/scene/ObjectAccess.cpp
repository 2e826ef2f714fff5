#include "engine/scene/ObjectAccess.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Loop.h"
#include "engine/ui/Element.h"

namespace {

std::vector<Object*> tops;
std::vector<Component*> awaiting;   // their Start
std::vector<Component*> byPass[3];  // in the order they started
std::vector<Object*> graveyard;
std::vector<Component*> removed;  // taken off, or added to what was gone

struct StandIn {
  Component* one;
  void (*forget)();
};
std::vector<StandIn> standIns;

constexpr const char* Names[] = {"every frame", "every step", "after the updates"};

}  // namespace

std::vector<Object*>& ObjectAccess::Tops() {
  return tops;
}

// --- Contacts

template <class F>
static void Tell(const std::vector<Component*>& components, const Object* who, const Component& other,
                 F call) {
  for (size_t i = 0; i < components.size() && !who->Gone() && !other.Gone(); ++i)
    if (Component* c = components[i]; !c->Gone()) Loop::Guard([&] { call(c); }, "contact");
}

void ObjectAccess::TriggerEnter(Object* who, Collider& other) {
  Tell(who->components_, who, other, [&](Component* c) { c->OnTriggerEnter(other); });
}
void ObjectAccess::TriggerExit(Object* who, Collider& other) {
  Tell(who->components_, who, other, [&](Component* c) { c->OnTriggerExit(other); });
}
void ObjectAccess::CollisionEnter(Object* who, Collider& other, Vector2 at) {
  Tell(who->components_, who, other, [&](Component* c) { c->OnCollisionEnter(other, at); });
}

// --- Passes

void ObjectAccess::Await(Component* c) {
  if (c->started_ || c->awaiting_ || c->gone_ || !c->enabled_ || !c->object_->visible_) return;
  c->awaiting_ = true;
  awaiting.push_back(c);
}

void ObjectAccess::RunStarts() {
  for (size_t i = 0; i < awaiting.size(); ++i) {  // also those that a Start makes
    Component* c = awaiting[i];
    c->awaiting_ = false;
    if (c->gone_ || !c->enabled_ || !c->object_->visible_) continue;  // comes back when it is shown
    c->started_ = true;
    Loop::Guard([c] { c->Start(); }, "first frame");
    for (auto& pass : byPass) pass.push_back(c);
  }
  awaiting.clear();
}

void ObjectAccess::Run(Component* c, Pass pass) {
  switch (pass) {
    case Update:
      return c->Update();
    case FixedUpdate:
      return c->FixedUpdate();
    case LateUpdate:
      return c->LateUpdate();
  }
}

void ObjectAccess::RunPass(Pass pass) {
  auto& list = byPass[pass];
  bool skipped = false;
  for (size_t i = 0, count = list.size(); i < count; ++i) {
    Component* c = list[i];
    if (c->gone_ || !c->enabled_ || !c->object_->visible_) continue;
    try {
      Run(c, pass);
    } catch (const std::exception& error) {
      LogOnce(c->object_->Path() + ", " + Names[pass] + ": " + error.what());
    }
    skipped |= !(c->passes_ & 1u << pass);
  }
  if (skipped) std::erase_if(list, [pass](Component* c) { return !(c->passes_ & 1u << pass); });
}

// --- Destruction

void ObjectAccess::BuryLater(Object* object) {
  graveyard.push_back(object);
}

void ObjectAccess::BuryLater(Component* component) {
  component->gone_ = true;
  if (component->life_) component->life_->alive = false;
  component->Hold();
  removed.push_back(component);
}

void ObjectAccess::Collect(Object* object, std::vector<Object*>& dead) {
  if (object->buried_) return;
  object->buried_ = true;
  dead.push_back(object);
  for (Object* child : object->children_) Collect(child, dead);
}

void ObjectAccess::TellDestroyed(Component* c) {
  if (c->buried_) return;
  c->buried_ = true;
  Loop::Guard([c] { c->OnDestroyed(); }, "destroyed");
}

void ObjectAccess::Forget(Component* c) {
  if (c == c->object_->element_) c->object_->element_ = nullptr;
  if (c->life_) c->life_->readable = false;
  c->Release();
}

void ObjectAccess::LetGo(Object* object) {
  if (object->life_) object->life_->readable = false;
  auto components = std::move(object->components_);
  object->components_.clear();
  for (Component* c : components) Forget(c);
  object->Release();
}

void ObjectAccess::Bury() {
  while (!graveyard.empty() || !removed.empty()) {  // hooks may destroy more
    std::vector<Object*> dead;
    for (Object* object : std::exchange(graveyard, {})) Collect(object, dead);
    auto loose = std::exchange(removed, {});

    for (size_t i = 0; i < dead.size(); ++i)
      for (size_t c = 0; c < dead[i]->components_.size(); ++c) TellDestroyed(dead[i]->components_[c]);
    for (Component* c : loose) TellDestroyed(c);

    auto gone = [](auto* one) { return one->gone_; };
    std::erase_if(awaiting, gone);
    for (auto& pass : byPass) std::erase_if(pass, gone);

    Object* tidied = nullptr;
    for (Object* object : dead) {
      object->ToWorld();  // whoever still holds it can ask where it was
      if (object->parent_ && (object->parent_->buried_ || object->parent_ == tidied)) continue;
      tidied = object->parent_;
      std::erase_if(object->Siblings(), [](Object* o) { return o->buried_; });
    }
    for (Component* c : loose) {
      if (std::erase(c->object_->components_, c)) Forget(c);
      c->Release();
    }
    for (Object* object : dead) object->children_.clear();
    for (Object* object : dead) LetGo(object);
  }
  DropStandIns();
}

void ObjectAccess::KeepStandIn(Component* one, void (*forget)()) {
  standIns.push_back({one, forget});
}

void ObjectAccess::DropStandIns() {
  for (auto& standIn : std::exchange(standIns, {})) {
    standIn.forget();
    standIn.one->Release();
  }
}
