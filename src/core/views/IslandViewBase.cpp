#include "core/views/IslandViewBase.h"

#include <algorithm>
#include <cmath>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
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

Vector2 HarbourViewBase::BerthAt(Vector2 port, Vector2 approach) {
  constexpr int MaxDraws = 300;
  constexpr float Near = 0.5f, Far = 1.2f, Hull = 0.2f, Lane = 0.6f;
  auto isAfloat = [](Vector2 pos) {
    for (Vector2 side : {Vector2{}, {Hull, 0}, {-Hull, 0}, {0, Hull}, {0, -Hull}})
      if (StagioUtils::IsInCollider(pos + side, {KeldSea::KeldConfig::ObjLayer_Terrain})) return false;
    return true;
  };
  Vector2 inLane = approach;  // the player's fleet puts to sea straight below the port
  for (int i = 0; i < MaxDraws; ++i) {
    const Vector2 pos = Utils::GetRandomPosCircle(port, Near, Far);
    if (!isAfloat(pos)) continue;
    if (std::abs(pos.x - port.x) >= Lane) return pos;
    inLane = pos;
  }
  if (inLane == approach) return approach;
  const float aside = std::copysign(Lane, inLane.x - port.x);
  const float lowest = port.y - std::sqrt(Far * Far - Lane * Lane);
  for (float x : {port.x + aside, port.x - aside})
    if (Vector2 berth{x, std::max(lowest, inLane.y - Hull / 2)}; isAfloat(berth)) return berth;
  return inLane;
}

void HarbourViewBase::ShowInHarbour(ShipViewObj& ship, const std::vector<Vector2>& way) {
  constexpr float Small = 0.52f, Harbour = 1.25f, Offing = 3;
  const float off = std::min(Distance(ship.GetPos(), way.front()), Distance(ship.GetPos(), way.back()));
  const float t = std::clamp((off - Harbour) / (Offing - Harbour), 0.0f, 1.0f);
  ship.object()->SetLocalScale(Small + (ship.UsualSize - Small) * t);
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
