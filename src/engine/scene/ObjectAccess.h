// What the engine's own parts may do with objects and components, and the game may not.
#pragma once

#include <vector>

#include "engine/scene/Component.h"

struct ObjectAccess {
  // In order and without a copy; gone ones included until the frame ends.
  static const std::vector<Object*>& Children(const Object* object) { return object->children_; }
  static const std::vector<Component*>& Components(const Object* object) { return object->components_; }
  static std::vector<Object*>& Tops();  // of the current scene

  // Tells every component on `who`, each under the guard, for as long as both live.
  static void TriggerEnter(Object* who, Collider& other);
  static void TriggerExit(Object* who, Collider& other);
  static void CollisionEnter(Object* who, Collider& other, Vector2 at);

  // --- Who gets which pass. Lists may change while they are walked.
  enum Pass { Update, FixedUpdate, LateUpdate };
  static void Await(Component* component);  // its Start, as soon as it can be seen
  static void RunStarts();
  static void RunPass(Pass pass);

  // --- Destruction. Everything destroyed since the last call: its hooks, parents first; then it leaves the
  // tree.
  static void BuryLater(Object* object);
  static void BuryLater(Component* component);
  static void Bury();
  static void DropStandIns();
  static void KeepStandIn(Component* one, void (*forget)());

 private:
  static void Run(Component* component, Pass pass);
  static void Collect(Object* object, std::vector<Object*>& dead);
  static void TellDestroyed(Component* component);
  static void LetGo(Object* object);
  static void Forget(Component* component);
};
