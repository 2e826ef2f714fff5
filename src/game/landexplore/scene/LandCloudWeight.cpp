/*
 * Creates drifting clouds and moves them sideways by a fixed step until they pass the die area.
 * CreateMe leaves master unset, so the creator must assign it before the cloud arrives there, as
 * KillCloud is called through it.
 */
#include "game/landexplore/scene/LandCloudWeight.h"

#include "engine/base/Random.h"
#include "engine/scene/Time.h"
#include "game/landexplore/scene/LandExploreBG.h"

namespace KeldSea {

static const char* const CloudRes[] = {"Prefab/KeldSeaMod/UI/LandExplore/ExploreMain/CloudA",
                                       "Prefab/KeldSeaMod/UI/LandExplore/ExploreMain/CloudB"};
static const MadeFrom<LandCloudWeight> cloudAMade{CloudRes[0]}, cloudBMade{CloudRes[1]};

LandCloudWeight* LandCloudWeight::CreateMe(Object* parent, const Element& bornRect, const Element& dieRect,
                                           float speed) {
  auto* me = CreateObjBinding<LandCloudWeight>(CloudRes[Random::Decor().Range(0, 2)], parent);
  Rect born = bornRect.WorldRect();
  me->SetPos(bornRect.object()->Pos().x, Random::Decor().Range(born.yMin(), born.yMax()));
  me->SetLocalScale(0.5f, 0.5f);
  me->DieArea = dieRect.object();
  me->Direction = {me->GetPos().x > me->DieArea->Pos().x ? -1.0f : 1.0f, 0};
  me->speed = speed;
  return me;
}

// The animation stops together with the drift.
void LandCloudWeight::SetMove(bool isMove) {
  IsMove = isMove;
  Anim->SetSpeed(isMove ? 1 : 0);
}

void LandCloudWeight::FixedUpdate() {
  if (!IsMove) return;
  SetPos(GetPos() + Direction * (speed * speedRat * Time::Step));
  // Multiplying by the direction lets one test serve both ways: moving left, both factors are
  // negative once the cloud is past. The call stays last, since the cloud may not outlive it.
  if (Direction.x * (GetPos().x - DieArea->Pos().x) > 0) master->KillCloud(this);
}

}  // namespace KeldSea
