#include "game/port/scene/Dressed.h"

#include <utility>

#include "config/IconPaths.h"
#include "core/views/RoleBase.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"
#include "engine/draw/Picture.h"
#include "engine/ui/Template.h"

namespace KeldSea {

static const Behaviour<Dressed> behavesDressed{
    "Dressed", [](Dressed& figure, const Values& values) { figure.Wear(values.Word("look")); }};

static Vector2 BuildOf(const std::string& body) {
  if (body == "short") return {0.8f, 0.8f};
  if (body == "soldier") return {1, 1};
  return {body == "fat" ? 1.2f : 0.92f, 1};
}

void Dressed::Wear(const std::string& looks) {
  auto all = Split(looks, ' ');
  WearOne_(Random::Decor().OneOf(all));
}

void Dressed::WearOne_(const std::string& look) {
  auto parts = Split(look, '_');
  if (parts.size() != 3) throw ParseError("A look is written body_hair-colour_clothes-colour; not " + look);
  auto head = Split(parts[1], '-'), clothes = Split(parts[2], '-');
  if (head.size() != 2 || clothes.size() != 2)
    throw ParseError("A look is written body_hair-colour_clothes-colour; not " + look);
  Object* body = object()->Find("body/body1");
  auto wear = [&](const std::string& child, const std::string& part, const std::vector<std::string>& what) {
    if (Object* place = body->FindOptional(child))
      place->Find<Picture>("")->SetSprite(Icons::Figure + what[0] + "/" + part + "/" + what[0] + "_" + part +
                                          "_" + what[1]);
  };
  for (auto& [part, child] : RoleBase::AvatartDic) wear(child, part, part == "head" ? head : clothes);
  wear("back", "back", head);
  if (Object* lids = body->FindOptional("head/lids"))  // which fish have not
    lids->Find<Picture>("")->SetColor({1, 1, 1, head[0] == "fish" ? 0.0f : 1.0f});
  const Vector2 scale = object()->LocalScale(), before = std::exchange(build_, BuildOf(parts[0]));
  object()->SetLocalScale({scale.x / before.x * build_.x, scale.y / before.y * build_.y});
}

}  // namespace KeldSea
