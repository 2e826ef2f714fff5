// Stands in for what others are still writing; theirs take over as soon as they are there.
#include "engine/scene/Passes.h"
#include "engine/scene/Resources.h"

#define LATER __attribute__((weak))

LATER bool Resources::HasTemplate(std::string_view) { return false; }
LATER Object* Resources::Create(std::string_view path, Object* parent) { return Object::Make(path, parent); }
namespace passes {
LATER void ChildrenChanged(Object*) {}
}
LATER Vector2 Object::ElementPos() const { return pos_; }
LATER void Object::SetElementPos(Vector2 local) { pos_ = local, PlaceChanged(); }
LATER bool Object::ElementToWorld(Matrix&) const { return false; }
