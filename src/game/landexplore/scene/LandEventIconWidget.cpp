/*
 * Slides an event's icon sideways to its end point, then reports arrival and lets the icon fade
 * out. The movement runs in fixed steps, and one flag guards the switch from moving to vanishing.
 */
#include "game/landexplore/scene/LandEventIconWidget.h"

#include "config/Table.h"
#include "engine/scene/Time.h"
#include "game/landexplore/LandExploreTools.h"
#include "game/landexplore/LandSprites.h"

namespace KeldSea {

static const char* const EventIconRes = "Prefab/KeldSeaMod/UI/LandExplore/ExploreMain/EventIcon";
static const char* const EventIconEndAnim = "disappear";
static const MadeFrom<LandEventIconWidget> eventIconMade{EventIconRes, {EventIconEndAnim}};

LandEventIconWidget* LandEventIconWidget::CreateMe(Object* parent, Vector2 start, Vector2 end,
                                                   const std::string& type, const std::string& eventId,
                                                   float speed, SimpleCallback endCb) {
  auto* me = CreateObjBinding<LandEventIconWidget>(EventIconRes, parent);
  me->Icon->SetSprite(LandSprites::Event + LandExploreTools::GetEvent(type, eventId).Str("icon"));
  me->SetPos(start);
  me->EndPos = end;
  // Only x decides the direction and the arrival; the height of end plays no part.
  me->Direction = {start.x > end.x ? -1.0f : 1.0f, 0};
  me->Speed = speed;
  me->EndCb = std::move(endCb);
  return me;
}

void LandEventIconWidget::FixedUpdate() {
  if (!IsMove) return;
  SetPos(GetPos() + Direction * (Speed * Time::Step));
  if ((GetPos().x - EndPos.x) * Direction.x <= 0) return;
  // Cleared first, so later steps return early and the callback runs once.
  IsMove = false;
  Anim->Play(EventIconEndAnim);
  ActionOnAnimEnd(Anim.Get(), EventIconEndAnim, {this, &ViewObjBase::KillSelf});
  // Called on arrival, without waiting for the animation; the icon removes itself when that ends.
  EndCb();
}

}  // namespace KeldSea
