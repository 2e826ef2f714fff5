#include "core/views/IslandViewBase.h"

#include <algorithm>
#include <cmath>
#include <initializer_list>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Random.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Graphic.h"

void HarbourViewBase::Place_(Vector2 pos, const std::string& name, bool visible) {
  SetPos(pos);
  object()->Find("Name/Label")->FindBelow<Text>()->SetText(name);
  Show_(visible);
}

void HarbourViewBase::SetSprite(const std::string& icon) {
  object()->Find<Picture>("body")->SetSprite(Icons::Port + icon);
}

void HarbourViewBase::SetShow(bool visible) {
  if (visible && !shown_) object()->Find<Animator>("")->Play("Found");
  Show_(visible);
}

static bool IsWater(Vector2 pos, std::initializer_list<Vector2> parts) {
  return std::ranges::none_of(parts, [pos](Vector2 part) {
    return StagioUtils::IsInCollider(pos + part, {KeldSea::KeldConfig::ObjLayer_Terrain});
  });
}

// Further out before the port when her sails would hide its houses. The dice of the game are left alone.
static Vector2 MakeRoom(Vector2 berth, Vector2 port) {
  constexpr int MaxDraws = 150;
  constexpr float Near = 0.8f, Far = 2, Lane = 0.85f, Side = 0.6f, Masts = 0.8f;
  auto isClear = [](Vector2 pos) {
    return IsWater(pos, {{}, {Side, 0}, {-Side, 0}, {Side, Masts / 2}, {-Side, Masts / 2}, {0, Masts}});
  };
  if (isClear(berth)) return berth;
  Random& chance = Random::Decor();
  for (int i = 0; i < MaxDraws; ++i) {
    const Vector2 pos =
        port + Utils::RotateByAngle({chance.Range(Near, Far), 0}, chance.Range(180.0f, 360.0f), 1);
    if (std::abs(pos.x - port.x) >= Lane && isClear(pos)) return pos;
  }
  return berth;
}

Vector2 HarbourViewBase::BerthAt(Vector2 port, Vector2 approach) {
  constexpr int MaxDraws = 300;
  constexpr float Near = 0.5f, Far = 1.2f, Hull = 0.2f, Lane = 0.6f;
  auto isAfloat = [](Vector2 pos) {
    return IsWater(pos, {{}, {Hull, 0}, {-Hull, 0}, {0, Hull}, {0, -Hull}});
  };
  Vector2 inLane = approach;  // the player's fleet puts to sea straight below the port
  for (int i = 0; i < MaxDraws; ++i) {
    const Vector2 pos = Utils::GetRandomPosCircle(port, Near, Far);
    if (!isAfloat(pos)) continue;
    if (std::abs(pos.x - port.x) >= Lane) return MakeRoom(pos, port);
    inLane = pos;
  }
  if (inLane == approach) return approach;
  const float aside = std::copysign(Lane, inLane.x - port.x);
  for (float x : {port.x + aside, port.x - aside})
    if (Vector2 berth{x, inLane.y - Hull / 2}; isAfloat(berth)) return MakeRoom(berth, port);
  return inLane;
}

void HarbourViewBase::Show_(bool visible) {
  shown_ = visible;
  for (auto* part : {"body", "Name"}) object()->Find(part)->SetActive(visible);
}

// Templates name their pictures in any land's atlas; here they change to those of this sea.
void IslandViewBase::InitLand_(const std::string& landforms) {
  AABB = object()->Find("body/AABB");
  Landforms = landforms;
  const std::string atlas = AtlasPaht + Landforms + "TerAtlas";
  for (auto* picture : object()->Find("body/Land")->GetAllBelow<Picture>())
    if (const Sprite* sprite = picture->GetSprite())
      picture->SetSprite(atlas + sprite->path.substr(sprite->path.rfind('/')));
}

Rect IslandViewBase::GetAABB() const {
  Vector2 middle = AABB->Pos(), size = AABB->WorldScale();
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}
