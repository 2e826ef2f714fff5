#include "battle/land/views/LandCrowd.h"

#include <algorithm>
#include <cmath>

#include "battle/land/LandBattleMain.h"
#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/views/LandRoleView.h"
#include "core/values/Utils.h"
#include "core/views/SeaCamera.h"
#include "engine/scene/Time.h"

namespace KeldSea {

namespace {
constexpr float Depth = 0.42f, Farthest = 1.3f, Homesick = 0.006f;
constexpr Vector2 LeaderRoom{0.66f, 0.72f}, LeaderMiddle{0, 0.32f};  // with the bar over his head
constexpr float NoMansLand = 0.75f;                                  // between the armies when they fight
constexpr float Closed = 0.14f;                                      // the ranks, while the armies are apart
constexpr float Flat = 0.78f, Perspective = 0.07f;                   // of what lies a unit farther up
// Above lies the small chart, below the skills: nobody is seen to leave the field between them.
constexpr float Highest = 2.95f, Lowest = -2.4f, LeaderHead = 0.72f, SoldierHead = 0.42f;

struct Stander {
  LandRoleView* view;
  Vector2 place, home, aside;
  float large, side;  // 1 for those who come from the left
  bool isLeader;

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
  Vector2 room{(a.view->Breadth + b.view->Breadth) * 0.58f, Depth};
  if (a.isLeader || b.isLeader) room = LeaderRoom * (a.isLeader == b.isLeader ? 1.4f : 1);
  room = room * a.large;
  Vector2 share = Utils::UnScaleVector2(gap, room);
  const float near = share.Length();
  if (near >= 1) return;
  if (near < 0.01f) share = {0, 1};
  Push(a, b, Utils::ScaleVector2(share.Unit() * ((1 - near) * 0.5f), room));
}

// Each army keeps to its side of a line that waves a little.
void KeepOff(Stander& one, float line) {
  const float bent = line + 0.16f * std::sin(2.3f * one.Seen().y);
  const float over = (one.Seen().x - bent) * one.side + (NoMansLand + one.view->Breadth * one.large) / 2;
  if (over > 0) one.aside.x -= one.side * std::min(over, 0.6f) * 0.5f;
}
}  // namespace

void LandCrowd::Look_(const LandArmy& fighters, float many) {
  constexpr float Apart = 1.4f, Share = 0.42f, Most = 1.9f, Ranks = 0.6f;
  struct Side {
    Vector2 sum;
    float count = 0;
  } sides[2];
  for (const LandNpcBase* npc : fighters) {
    if (!npc->IsAlive) continue;
    Side& side = sides[npc->Faction == NpcFaction::Enemy];
    side.sum += npc->GetPos(), ++side.count;
  }
  if (!sides[0].count || !sides[1].count) return;
  const Vector2 ours = sides[0].sum / sides[0].count, theirs = sides[1].sum / sides[1].count;
  Middle += ((ours + theirs) / 2 - Middle) * 0.1f;
  front_[0] = ours.x + Ranks, front_[1] = Ranks - theirs.x;
  const float open = -front_[1] - front_[0] - Apart;
  widest_ = std::max(widest_, open);
  const float least = std::clamp((10 - many) * 0.015f, -0.6f, 0.0f);  // many need more room when they fight
  float nearer = std::max(open * Share, least);
  // They set out at a walk, and run when they meet.
  if (open > 0) {
    const float most = Most + 0.006f * many, left = open / widest_;
    nearer = left * (2 * most - widest_ / 2 + (widest_ / 2 - most) * left);
  }
  Nearer += (nearer - Nearer) * 0.5f;
}

void LandCrowd::Spread(const LandArmy& fighters, size_t came) {
  const float many = static_cast<float>(came);
  const float large = std::clamp(1.57f - 0.005f * many, 1.05f, 1.45f);
  const float farthest = Farthest + std::clamp((many - 12) * 0.03f, 0.0f, 1.2f);
  Look_(fighters, many);
  std::vector<Stander> crowd;
  for (const LandNpcBase* npc : fighters) {
    if (!npc->IsAlive) continue;
    const Vector2 place = npc->GetPos();
    const float side = npc->Faction == NpcFaction::Enemy ? -1.0f : 1.0f;
    const float behind = front_[side < 0] - place.x * side;
    Stander one{&*npc->RoleObj,
                place,
                {side * Nearer * (1 + Closed * behind), (Flat - 1) * place.y},
                {},
                1,
                side,
                npc->NpcClass == LandNpcClass::leader};
    one.aside = one.home + npc->RoleObj->SeenApart;
    one.large = large * (1 - Perspective * one.Seen().y);
    crowd.push_back(one);
  }
  std::ranges::stable_sort(crowd, {}, [](const Stander& one) { return one.place.x; });

  for (int round = 0; round < 3; ++round) {
    for (Stander& one : crowd) KeepOff(one, Middle.x);
    for (size_t i = 0; i < crowd.size(); ++i)
      for (size_t j = i + 1; j < crowd.size() && crowd[j].place.x - crowd[i].place.x < 2 * Farthest; ++j)
        if (crowd[i].side == crowd[j].side) Shoulder(crowd[i], crowd[j]);
  }
  for (Stander& one : crowd) {
    one.view->SeeLarger(one.large);
    one.view->SeeTurned(one.view->FaceLeft == (one.side > 0));
    const float head = (one.isLeader ? LeaderHead : SoldierHead) * one.large;
    one.aside.y += std::clamp(one.Seen().y, Middle.y + Lowest, Middle.y + Highest - head) - one.Seen().y;
    const Vector2 off = one.aside - one.home;
    const float far = std::max(off.Length(), Vector2::Tiny);
    one.view->SeenApart = off * (std::clamp(far - Homesick, 0.0f, farthest) / far);
    one.view->SeenAside = one.view->IsAmongFoes()
                              ? AsideOfFoe(one.place, one.side > 0 ? NpcFaction::Friend : NpcFaction::Enemy)
                              : one.home + one.view->SeenApart;
  }
}

void LandCrowd::Muster(const LandArmy& fighters, size_t came) {
  for (int i = 0; i < 200; ++i) Spread(fighters, came);
  for (const LandNpcBase* npc : fighters) npc->RoleObj->SeeAt(npc->GetPos() + npc->RoleObj->SeenAside);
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

// --- The camera

LandGaze* LandGaze::Between(SeaCamera& rig) {
  auto* gaze = Object::Make("Gaze")->Add<LandGaze>();
  gaze->object()->SetParent(rig.object(), false);
  rig.Me->object()->SetParent(gaze->object(), false);
  gaze->rig_ = &rig;
  return gaze;
}

void LandGaze::LateUpdate() {
  constexpr float Above = 0.35f, Low = -0.2f, Calm = 5;  // whichever row the rig follows
  if (!LandBattleMain::me) return;
  const LandCrowd& crowd = LandBattleMain::me->Crowd;
  const Camera& camera = *rig_->Me;
  const float rig = rig_->GetPos().x, followed = rig - crowd.Nearer * std::clamp(rig / 2, -1.0f, 1.0f);
  const bool isBefore = LandBattleMain::me->Phase == BattlePhase::Pre;
  const float reach = camera.Extent().x * (isBefore && rig > 0 ? 0.05f : 0.4f);  // he wants to see the enemy
  const float high = isBefore ? 0.75f : 1.6f;  // no name lies under a button
  const Vector2 to{std::clamp(crowd.Middle.x, followed - reach, followed + reach),
                   std::clamp(crowd.Middle.y + Above, Low, high)};
  eye_ += (to - eye_) * (std::exchange(looked_, true) ? std::min(Time::Delta() * Calm, 1.0f) : 1);
  SetPos(eye_);
}

void LandGaze::LetGo() {
  SetEnabled(false);
  rig_->SetPos(GetPos());
  SetLocalPos(0, 0);
}

}  // namespace KeldSea
