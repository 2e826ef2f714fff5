#include "game/port/scene/Dressed.h"

#include <utility>

#include "config/IconPaths.h"
#include "core/values/Utils.h"
#include "core/views/RoleBase.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"
#include "engine/draw/Picture.h"
#include "engine/ui/Template.h"

namespace KeldSea {

static const Behaviour<Dressed> behavesDressed{
    "Dressed", [](Dressed& figure, const Values& values) { figure.Wear(values.Word("look")); }};

struct Build {
  Vector2 figure, head;  // children have large heads, and whoever is fat isn't so in the face alone
};
static Build BuildOf(const std::string& body) {
  if (body == "short") return {{0.8f, 0.8f}, {1.14f, 1.14f}};
  if (body == "fat") return {{1.2f, 1}, {0.88f, 1}};
  if (body == "girl") return {{0.92f, 1}, {1.06f, 1}};
  return {{1, 1}, {1, 1}};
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
  const Build build = BuildOf(parts[0]);
  // In rooms people stand near.
  const std::string drawn = look + (object()->LocalScale().y > 1 ? "/large" : "");
  auto wear = [&](const std::string& child, const std::string& part, const std::string& usual) {
    Object* place = body->FindOptional(child);
    if (!place) return;
    auto* picture = place->Find<Picture>("");
    picture->SetSprite(Icons::Figure + usual);
    picture->SetSize({0, 0});
    const bool isHead = child == "head" || child == "back" || child == "head/lids";
    picture->SetSize(Utils::ScaleVector2(picture->Size(), isHead ? build.head : Vector2{1, 1}));
    picture->SetSprite(RoleBase::SpriteOf(drawn, part, usual));
  };
  auto usual = [](const std::string& part, const std::vector<std::string>& what) {
    return what[0] + "/" + part + "/" + what[0] + "_" + part + "_" + what[1];
  };
  for (auto& [part, child] : RoleBase::AvatartDic)
    wear(child, part, usual(part, part == "head" ? head : clothes));
  wear("back", "back", usual("back", head));
  wear("head/lids", "lids", "lids");
  if (Object* lids = body->FindOptional("head/lids"))  // which fish have not
    lids->Find<Picture>("")->SetColor({1, 1, 1, head[0] == "fish" ? 0.0f : 1.0f});
  const Vector2 scale = object()->LocalScale(), before = std::exchange(build_, build.figure);
  object()->SetLocalScale({scale.x / before.x * build_.x, scale.y / before.y * build_.y});
}

}  // namespace KeldSea
