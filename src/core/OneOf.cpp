#include "core/OneOf.h"

#include "engine/base/Random.h"
#include "engine/ui/Template.h"

static const Behaviour<OneOf> made{"OneOf", [](OneOf& one, const Values& values) { one.Around = values.Pair("around"); }};

void OneOf::Start() {
  Random& chance = Random::Decor();
  const int chosen = chance.Range(0, object()->ChildCount());
  for (int i = 0; i < object()->ChildCount(); ++i) object()->Child(i)->SetActive(i == chosen);
  if (Object* child = object()->Child(chosen))
    child->SetLocalPos(child->LocalPos() + Vector2{chance.Range(-Around.x, Around.x), chance.Range(-Around.y, Around.y)});
}
