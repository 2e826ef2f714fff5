#include "battle/land/views/LandCrowd.h"

#include <algorithm>

#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/views/LandRoleView.h"
#include "core/values/Utils.h"

namespace KeldSea {

namespace {
constexpr Vector2 RoomOfOne{0.36f, 0.34f};  // about what they have when drawn up
constexpr float ForLeader = 1.3f, ForFoe = 1.5f, Farthest = 0.4f, DrawnBack = 0.96f;

struct Stander {
  LandRoleView* view;
  Vector2 place, aside;
  float size;
  NpcFaction side;

  Vector2 Seen() const { return place + aside; }
};

void Part(Stander& a, Stander& b) {
  const Vector2 gap = b.Seen() - a.Seen();
  Vector2 room = RoomOfOne * std::max(a.size, b.size);
  if (a.side != b.side) room.x *= ForFoe;  // one sees where the lines meet
  Vector2 share = Utils::UnScaleVector2(gap, room);
  const float near = share.Length();
  if (near >= 1) return;
  if (near < 0.01f) share = {0, 1};
  const Vector2 way = Utils::ScaleVector2(share.Unit() * ((1 - near) * 0.25f), room);
  a.aside -= way;
  b.aside += way;
}
}  // namespace

void LandCrowd::Spread(const LandArmy& fighters) {
  std::vector<Stander> crowd;
  for (const LandNpcBase* npc : fighters)
    if (npc->IsAlive)
      crowd.push_back({&*npc->RoleObj, npc->GetPos(), npc->RoleObj->SeenAside,
                       npc->NpcClass == LandNpcClass::leader ? ForLeader : 1, npc->Faction});
  std::ranges::stable_sort(crowd, {}, [](const Stander& one) { return one.Seen().x; });

  for (size_t i = 0; i < crowd.size(); ++i)
    for (size_t j = i + 1;
         j < crowd.size() && crowd[j].Seen().x - crowd[i].Seen().x < RoomOfOne.x * ForLeader * ForFoe; ++j)
      Part(crowd[i], crowd[j]);
  for (Stander& one : crowd) {
    one.aside = one.aside * DrawnBack;
    one.view->SeenAside = one.aside * std::min(1.0f, Farthest / std::max(one.aside.Length(), Vector2::Tiny));
  }
}

}  // namespace KeldSea
