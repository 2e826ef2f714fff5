#include "core/views/OneOf.h"

#include "core/views/StagioUtils.h"
#include "engine/base/Random.h"
#include "engine/contact/Collider.h"
#include "engine/ui/Template.h"

static const Behaviour<OneOf> behavesOneOf{"OneOf", [](OneOf& one, const Values& values) {
                                             one.Around = values.Pair("around");
                                             one.Template = values.Word("template");
                                             one.Chance = values.Number("chance", 1);
                                             one.Settled = values.Flag("settled");
                                             one.Offshore = values.Number("offshore");
                                             one.Apart = values.Number("apart");
                                           }};

void OneOf::Start() {
  Random here(static_cast<uint32_t>((Sea * 211 + RoundToInt(GetPos().x)) * 211 + RoundToInt(GetPos().y)));
  Random& chance = Settled ? here : Random::Decor();
  const bool any = Chance >= 1 || chance.Range(0.0f, 1.0f) < Chance;
  if (any && !Template.empty()) StagioUtils::CreateObj(Template, object());
  const int chosen = any ? chance.Range(0, object()->ChildCount()) : -1;
  for (int i = 0; i < object()->ChildCount(); ++i) object()->Child(i)->SetActive(i == chosen);
  Object* child = object()->Child(chosen);
  if (!child) return;
  child->SetLocalPos(child->LocalPos() +
                     Vector2{chance.Range(-Around.x, Around.x), chance.Range(-Around.y, Around.y)});
  if (Apart > 0)
    for (const Object* elder : object()->Parent()->Children()) {
      if (elder == object()) break;
      for (const Object* other : elder->Children())
        if (other->ActiveSelf() && Distance(other->Pos(), child->Pos()) < Apart) child->SetActive(false);
    }
  if (Offshore <= 0) return;
  for (float x : {-Offshore, 0.0f, Offshore})
    for (float y : {-Offshore, 0.0f, Offshore})
      if (Contacts::At(child->Pos() + Vector2{x, y}, {"Terrain"})) child->SetActive(false);
}
