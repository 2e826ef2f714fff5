// Makes objects from templates. A template is turned once into a plan: steps that already hold their values,
// so that the second object of a kind takes a fraction of the first.
#include <algorithm>
#include <functional>
#include <memory>
#include <unordered_map>

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Resources.h"
#include "engine/ui/Plan.h"
#include "engine/ui/TemplateStore.h"
#include "engine/ui/UiAccess.h"

namespace {

std::unordered_map<std::string, std::unique_ptr<Plan>> plans;  // by path in small letters
unsigned generation = 0;

Plan* PlanOf(std::string_view path) {
  if (generation != TemplateStore::Generation()) {
    generation = TemplateStore::Generation();
    // Objects made from the old ones may still ask them for their clips and names.
    static std::vector<std::unique_ptr<Plan>> old;
    for (auto& [key, plan] : plans) old.push_back(std::move(plan));
    plans.clear();
  }
  std::string key = Lower(path);
  if (auto it = plans.find(key); it != plans.end()) return it->second.get();
  const Part* part = TemplateStore::Find(path);
  if (!part) return nullptr;
  auto plan = std::make_unique<Plan>(*part);
  plan->path = path;
  return (plans[key] = std::move(plan)).get();
}

// What hangs on a canvas is an element, unless it says that it belongs to the world.
bool IsElement(const Plan& plan, const Object* parent) {
  return plan.onCanvas || (!plan.inWorld && parent && parent->element());
}

const std::string& LayerFor(const Plan& plan, const Object* parent, bool inTemplate) {
  static const std::string screen = "UI", rest = "Default";
  if (!plan.layer.empty()) return plan.layer;
  if (plan.screen) return screen;
  return parent && (inTemplate || parent->element()) ? parent->Layer() : rest;
}

Object* Build(const Plan& plan, Object* parent, bool inTemplate) {
  Object* object = Object::Make(plan.name, parent);
  if (!inTemplate) UiAccess::SetTemplate(*object, plan.path);
  object->SetLayer(LayerFor(plan, parent, inTemplate));
  if (!plan.tag.empty()) object->SetTag(plan.tag);
  if (plan.off) object->SetActive(false);
  if (plan.turn != 0) object->SetLocalTurn(plan.turn);
  if (plan.scaled) object->SetLocalScale(plan.scale);
  if (IsElement(plan, parent))
    plan.place.Apply(*object->Add<Element>());
  else if (plan.place.at.x != 0 || plan.place.at.y != 0)
    object->SetLocalPos(plan.place.at);

  for (const Plan::Step& step : plan.before) step(*object);
  for (const Plan& child : plan.children) Build(child, object, true);
  for (const Plan::Step& step : plan.after) step(*object);
  return object;
}

Object* StandInFor(std::string_view path, Object* parent) {
  LogOnce("Template " + std::string(path) + " is missing");
  Object* object = Object::Make(path.substr(path.rfind('/') + 1), parent);
  if (parent && parent->element()) {
    object->Add<Element>();
    object->Add<Image>()->SetSprite(Resources::Missing());
  } else {
    object->Add<Picture>()->SetSprite(Resources::Missing());
  }
  return object;
}

}  // namespace

void UiAccess::SetTemplate(Object& object, const std::string& path) {
  object.template_ = &path;
}

bool Resources::HasTemplate(std::string_view path) {
  return TemplateStore::Has(path);
}

Object* Resources::Create(std::string_view path, Object* parent) {
  const Plan* plan = PlanOf(path);
  return plan ? Build(*plan, parent, false) : StandInFor(path, parent);
}

Vector2 Resources::ChildPlace(std::string_view path, std::string_view child) {
  const Part* part = TemplateStore::Find(path);
  part = part ? part->Find(child) : nullptr;
  if (!part) LogOnce("Template " + std::string(path) + " has no \"" + std::string(child) + "\"");
  const Yaml* at = part ? part->values.Find("at") : nullptr;
  Vector2 place;
  if (at) ReadPair(*at, place);
  return place;
}
