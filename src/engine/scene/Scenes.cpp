#include "engine/scene/Scenes.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/scene/Loop.h"
#include "engine/scene/ObjectAccess.h"
#include "engine/scene/Resources.h"

namespace {

std::string name_, next;
SimpleCallback_Go whenLoaded;
SimpleCallback whenClosed;
bool loading = false;
Object* root = nullptr;

void DestroyAll() {
  for (Object* top : Scenes::Tops()) top->Destroy();
}

}  // namespace

bool Scenes::Load(const std::string& name, SimpleCallback_Go onLoaded) {
  if (loading) {
    LogError("Scene " + name + " was asked for while " + next + " is loading");
    return false;
  }
  loading = true;
  next = name;
  whenLoaded = std::move(onLoaded);
  DestroyAll();
  return true;
}

void Scenes::Advance() {
  if (!loading) return;
  do {  // what the old scene still makes goes with it
    DestroyAll();
    ObjectAccess::Bury();
  } while (!Tops().empty());
  name_ = next;
  std::string path = "Scene/" + name_;
  Object* first = nullptr;
  Loop::Guard([&] { first = Resources::HasTemplate(path) ? Resources::Create(path) : nullptr; }, "scene");
  if (!first) {
    LogFault("There is no scene " + name_);
    first = Object::Make(name_);
  }
  loading = false;  // the callback may already ask for the next
  Loop::Guard([&] { std::exchange(whenLoaded, {})(first); }, "scene loaded");
}

bool Scenes::Loading() {
  return loading;
}
float Scenes::Progress() {
  return loading ? 0 : 1;
}
const std::string& Scenes::Name() {
  return name_;
}

Object* Scenes::First() {
  for (Object* top : ObjectAccess::Tops())
    if (!top->Gone()) return top;
  return nullptr;
}

std::vector<Object*> Scenes::Tops() {
  std::vector<Object*> living;
  for (Object* top : ObjectAccess::Tops())
    if (!top->Gone()) living.push_back(top);
  return living;
}

Object* Scenes::Root() {
  if (!root) {
    root = Object::Make("Root");
    std::erase(ObjectAccess::Tops(), root);
  }
  return root;
}

void Scenes::OnClose(SimpleCallback callback) {
  whenClosed = std::move(callback);
}

void Scenes::Close() {
  Loop::Guard([] { std::exchange(whenClosed, {})(); }, "end of the last scene");
  loading = false;
  whenLoaded = {};
  name_.clear();
  DestroyAll();
  if (root) std::exchange(root, nullptr)->Destroy();
  ObjectAccess::Bury();
}
