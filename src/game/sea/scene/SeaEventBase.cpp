#include "game/sea/scene/SeaEventBase.h"

#include "config/KeldConfig.h"
#include "engine/contact/Collider.h"
#include "game/sea/KXEventData.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/SeaEvents.h"

namespace KeldSea {

void SeaEventViewBase::OnTriggerEnter(Collider& other) {
  if (other.object()->Tag() == "MyShip") TouchCb();
}

SeaEventBase::SeaEventBase(Shared<KXEventData> data, KeldExploreShipViewObj* target)
    : EventData(std::move(data)), Target(target) {}

void SeaEventBase::Open(Object* parent) {
  CreatEventView(parent);
  EventView->TouchCb = {this, &SeaEventBase::OnCollision};
  UpdateView();
}

void SeaEventBase::CreatEventView(Object* parent) {
  EventView = Object::Make("SeaEvent", parent)->Add<SeaEventViewBase>();
}

void SeaEventBase::UpdateView() {
  SetPos(EventData->Pos);
}
void SeaEventBase::SetPos(Vector2 pos) {
  EventView->SetPos(pos);
}
Vector2 SeaEventBase::GetPos() const {
  return EventView->GetPos();
}

bool SeaEventBase::IsQuiet_() const {
  return EventData->CheckOccupy() || EventData->CheckIsDone();
}
float SeaEventBase::Distance_() const {
  return Distance(Target->GetPos(), GetPos());
}

void SeaEventBase::EventUpdata() {
  if (IsQuiet_()) return;
  float distance = Distance_();
  auto radius = static_cast<float>(ApproachDis);
  if (isStay && distance > radius) {
    isStay = false;
    OnLeave();
    UpdateView();
    LeaveCallback();
  } else if (isStay) {
    OnStay();
  } else if (distance < radius) {
    isStay = true;
    OnApproach();
    UpdateView();
    ApproachCallback();
  }
}

Shared<SeaEventBase> KXEventMgr::CreatSeaEvent(const Shared<KXEventData>& data,
                                               KeldExploreShipViewObj* target, Object* parent) {
  Shared<SeaEventBase> event;
  if (data->ID == KeldConfig::SailEvent_MRock)
    event = MakeHeld<Event_Mermaid>(data, target);
  else if (data->ID == KeldConfig::SailEvent_TRock)
    event = MakeHeld<Event_TurtalIsland>(data, target);
  else if (data->ID == KeldConfig::SailEvent_StormIsland)
    event = MakeHeld<Event_StormIsland>(data, target);
  else if (data->ID == KeldConfig::SailEvent_Pirate)
    event = MakeHeld<Event_Pirate>(data, target);
  else if (data->ID == KeldConfig::SailEvent_Monster)
    event = MakeHeld<Event_SeaMonster>(data, target);
  else
    event = MakeHeld<SeaEventBase>(data, target);
  event->Open(parent);
  return event;
}

}  // namespace KeldSea
