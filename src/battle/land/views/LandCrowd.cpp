#include "battle/land/views/LandCrowd.h"

#include <algorithm>

#include "battle/land/LandBattleMain.h"
#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/views/LandRoleView.h"
#include "core/values/Utils.h"

namespace KeldSea {

namespace {
constexpr float Depth = 0.38f, Farthest = 1.3f, Homesick = 0.006f;
constexpr Vector2 LeaderRoom{0.66f, 0.72f}, LeaderMiddle{0, 0.32f};  // with the bar over his head
constexpr float LeaderHeight = 0.9f;
constexpr float NoMansLand = 0.39f, Abreast = 0.48f;  // between two who fight, and how far up and down
// Above lies the small chart, below the skills: nobody is seen to leave the field between them.
constexpr float Highest = 3.1f, Lowest = -2.15f, LeaderHead = 0.72f, SoldierHead = 0.42f;
constexpr float ArmsReach = 0.6f, OutOfReach = 1.1f;  // of their places: there the lines part, beyond not

struct Stander {
  LandRoleView* view;
  float large;
  Vector2 place, aside;
  bool isLeader, isEnemy, facesLeft;

  Vector2 Seen() const { return place + aside; }
  Vector2 Middle() const { return isLeader ? Seen() + LeaderMiddle * large : Seen(); }
};

// Soldiers make way for leaders.
void Push(Stander& a, Stander& b, Vector2 way) {
  const float ofA = a.isLeader == b.isLeader ? 0.5f : a.isLeader ? 0.3f : 0.7f;
  a.aside -= way * ofA;
  b.aside += way * (1 - ofA);
}

// Friends leave each other room on all sides.
void Shoulder(Stander& a, Stander& b) {
  const Vector2 gap = b.Middle() - a.Middle();
  Vector2 room{(a.view->Breadth + b.view->Breadth) * 0.5f, Depth};
  if (a.isLeader || b.isLeader) room = LeaderRoom * (a.isLeader == b.isLeader ? 1.4f : 1);
  room = room * a.large;
  Vector2 share = Utils::UnScaleVector2(gap, room);
  const float near = share.Length();
  if (near >= 1) return;
  if (near < 0.01f) share = {0, 1};
  Push(a, b, Utils::ScaleVector2(share.Unit() * ((1 - near) * 0.5f), room));
}

// Enemies keep to their side of the line: each in front of the other's face.
void Face(Stander& a, Stander& b) {
  const float apart = Distance(a.place, b.place);
  const float rows =
      std::abs(b.Seen().y - a.Seen().y) / ((a.isLeader || b.isLeader ? LeaderHeight : Abreast) * a.large);
  if (apart > OutOfReach || rows >= 1) return;
  const bool isLeft = a.facesLeft != b.facesLeft ? b.facesLeft : a.place.x < b.place.x;
  Stander &left = isLeft ? a : b, &right = isLeft ? b : a;
  const float room = a.large * (NoMansLand + (a.view->Breadth + b.view->Breadth) * 0.5f) *
                     std::min(1.0f, (OutOfReach - apart) / (OutOfReach - ArmsReach));
  const float lack = room - (right.Seen().x - left.Seen().x);
  if (lack <= 0) return;
  Push(left, right, {std::min(lack, 0.6f) * 0.8f * std::min(1.0f, 2 * (1 - rows)), 0});
}
}  // namespace

void LandCrowd::Spread(const LandArmy& fighters, size_t came) {
  const float large = std::clamp(1.57f - 0.005f * static_cast<float>(came), 1.05f, 1.45f);
  std::vector<Stander> crowd;
  for (const LandNpcBase* npc : fighters)
    if (npc->IsAlive)
      crowd.push_back({&*npc->RoleObj, large, npc->GetPos(), npc->RoleObj->SeenAside,
                       npc->NpcClass == LandNpcClass::leader, npc->Faction == NpcFaction::Enemy,
                       npc->RoleObj->FaceLeft});
  std::ranges::stable_sort(crowd, {}, [](const Stander& one) { return one.place.x; });

  for (size_t i = 0; i < crowd.size(); ++i)
    for (size_t j = i + 1; j < crowd.size() && crowd[j].place.x - crowd[i].place.x < 2 * Farthest; ++j)
      (crowd[i].isEnemy == crowd[j].isEnemy ? Shoulder : Face)(crowd[i], crowd[j]);
  for (Stander& one : crowd) {
    one.view->SeeLarger(large);
    const float head = (one.isLeader ? LeaderHead : SoldierHead) * large;
    one.aside.y += std::clamp(one.Seen().y, Lowest, Highest - head) - one.Seen().y;
    const float far = std::max(one.aside.Length(), Vector2::Tiny);
    one.view->SeenAside = one.aside * (std::clamp(far - Homesick, 0.0f, Farthest) / far);
  }
}

Vector2 LandCrowd::AsideAt(Vector2 spot) {
  if (!LandBattleMain::me) return {};
  for (const LandNpcBase* npc : LandBattleMain::me->GetAllArmyList())
    if (npc->RoleObj &&
        (spot == npc->GetPos() || spot == npc->GetFeetSpot()->Pos() || spot == npc->GetBulletSpot()))
      return npc->RoleObj->SeenAside;
  return {};
}

Vector2 LandCrowd::AsideOfFoe(Vector2 place, NpcFaction side) {
  constexpr float Near = 0.5f;
  if (!LandBattleMain::me) return {};
  const LandTargets foes(LandBattleMain::me->GetArmyList(side == NpcFaction::Enemy));
  const TargetStruct soldier = foes.NearestSoldier(place), leader = foes.NearestLeader(place);
  const TargetStruct& next = soldier.dis < leader.dis ? soldier : leader;
  return next.dis < Near ? next.npc->RoleObj->SeenAside : Vector2{};
}

}  // namespace KeldSea
