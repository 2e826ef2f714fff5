/*
 * Moves a figure of fire along curves round its host ship, lighting tiles as it goes. The end of
 * the birth animation calls Run_, and from then on FixedUpdate follows one arc after another until
 * the timer or the host's death calls Kill.
 */
#include "battle/sea/captainskills/FireManRole.h"

#include "battle/sea/captainskills/KeldFireSkills.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "engine/scene/Time.h"

namespace KeldSea {

static const MadeFrom<FireManRole> madeFireMan{FireManRole::Res,
                                               {FireManRole::AnimBorn, FireManRole::AnimMove}};

FireManRole* FireManRole::CreatMe(float x, float y, Shared<KeldBattleShip> host, Shared<KeldDmgData> fire) {
  auto* man = StagioUtils::CreateObjBinding<FireManRole>(Res);
  man->SetPos(x, y);
  man->host_ = std::move(host);
  man->fire_ = std::move(fire);
  // Counted from creation, so the birth animation uses up part of the time.
  man->DelayDo({man, &FireManRole::Kill}, LifeTime);
  man->Anim->Play(AnimBorn);
  man->ActionOnAnimEnd(man->Anim.Get(), AnimBorn, {man, &FireManRole::Run_});
  return man;
}

void FireManRole::Run_() {
  Anim->Play(AnimMove);
  State = FireManState::Moving;
  PickArc_();
}

void FireManRole::PickArc_() {
  // Taken relative to the ship, so that the arc moves along with it.
  start_ = GetPos() - host_->GetPos();
  end_ = Utils::GetRandomPosCircle({}, 0, Range);
  Vector2 way = end_ - start_;
  float along = Utils::RandomRange(0.3f, 0.6f, 2), aside = Utils::RandomRange(0.4f, 0.8f, 2);
  // Bends the path sideways: from {0, 0} to {4, 0} with both factors 0.5, the control point is {2,
  // 2}.
  control_ = start_ + way * along + Vector2{-way.y, way.x} * aside;
  travel_ = Utils::GetBezierLength(start_, control_, end_) / Speed;
  elapsed_ = 0;
}

void FireManRole::FixedUpdate() {
  if (!host_ || !host_->IsAlive) return Kill();
  if (State != FireManState::Moving) return;
  if ((sinceFire_ += Time::Step) > MakeFireGap) {
    sinceFire_ = 0;
    FireTile::CreatMe(GetPos(), fire_, host_->Faction);
  }
  // The step that ends an arc does not move the figure; the next arc starts where it stands.
  // Returning here also keeps a travel_ of 0 out of the division below.
  if ((elapsed_ += Time::Step) >= travel_) return PickArc_();
  Vector2 next = host_->GetPos() + Utils::GetBezier(start_, control_, end_, elapsed_ / travel_);
  if ((next.x < GetPos().x) != IsFlip) Flip();
  SetPos(next);
}

void FireManRole::Kill() {
  State = FireManState::Dying;
  KillSelf();
  EndCb();
}

}  // namespace KeldSea
