#include "game/sea/scene/SeaEvents.h"

#include "core/tLog.h"
#include "game/sea/KXEventData.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/sea/scene/SeaEventViews.h"
#include "game/sea/scene/SeaFleetBuff.h"
#include "game/state/KeldGameEvent.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/map/hud/KeldSeaUI.h"

namespace KeldSea {

void SeaEventToMeet::OnCollision() {
  if (IsQuiet_() || KeldSeaMain::me->PutOff({this, &SeaEventToMeet::OnCollision})) return;
  KeldGameEvent::TriggerEvent(EventData);
}

void Event_TurtalIsland::CreatEventView(Object* parent) {
  EventView = TurtalIslandView::CreatMe(parent);
}
void Event_StormIsland::CreatEventView(Object* parent) {
  EventView = StormIslandView::CreatMe(parent);
}
void Event_Pirate::CreatEventView(Object* parent) {
  EventView = EventPirateView::CreatMe(parent);
}

// --- The mermaid

Event_Mermaid::Event_Mermaid(Shared<KXEventData> data, KeldExploreShipViewObj* target)
    : SeaEventToMeet(std::move(data), target), isTrigger(EventData->CheckOccupy()) {}

void Event_Mermaid::CreatEventView(Object* parent) {
  EventView = MermaidView::CreatMe(parent);
}

void Event_Mermaid::EventUpdata() {
  if (IsQuiet_()) return;
  bool isHeard = Distance_() <= NearDis;
  if (isHeard == isNear) return;
  isNear = isHeard;
  if (isNear)
    OnApproach();
  else
    OnLeave();
}

void Event_Mermaid::OnApproach() {
  AddSong_();
  if (!std::exchange(isTrigger, true)) KeldUIManager::CreatKeldDialog(ApproachTalk);
}

void Event_Mermaid::OnLeave() {
  RemoveSong_();
  if (std::exchange(isTrigger, false)) KeldUIManager::CreatKeldDialog(LeaveTalk);
}

void Event_Mermaid::OnCollision() {
  tLog::Log("触碰到了美人鱼");
  SeaEventToMeet::OnCollision();
}

void Event_Mermaid::OnDisappear() {
  SeaEventToMeet::OnDisappear();
  RemoveSong_();
}

void Event_Mermaid::AddSong_() {
  if (!MusicEffect) MusicEffect = MermaidMusicSFX::CreatMe(nullptr);
  MusicEffect->FadeIn();
  if (MermaidDebuff) return;
  MermaidDebuff = SeaFleetBuffMgr::CreatFleetBuff(SeaFleetBuff::LossSailor, SailorLoss);
  KeldSeaMain::me->myFleet->AddFleetBuff(MermaidDebuff);
}

void Event_Mermaid::RemoveSong_() {
  if (MusicEffect) MusicEffect->FadeOut({MusicEffect.Get(), &MermaidMusicSFX::KillSelf});
  MusicEffect = nullptr;
  if (MermaidDebuff) KeldSeaMain::me->myFleet->RemoveFleetBuff(MermaidDebuff);
  MermaidDebuff = nullptr;
}

// --- The monster

Event_SeaMonster::Event_SeaMonster(Shared<KXEventData> data, KeldExploreShipViewObj* target)
    : SeaEventToMeet(std::move(data), target) {
  ApproachDis = 8;
}

void Event_SeaMonster::CreatEventView(Object* parent) {
  EventView = EventSeaMonsterView::CreatMe(parent, EventData->ObjId);
}

void Event_SeaMonster::OnApproach() {
  KeldUIManager::CreatKeldDialog(ApproachTalk, [] {
    if (KeldSeaMain::me) KeldSeaMain::me->seaUI->PlaySeaWeather();
  });
}

void Event_SeaMonster::OnLeave() {
  KeldUIManager::CreatKeldDialog(LeaveTalk, [] {
    if (KeldSeaMain::me) KeldSeaMain::me->seaUI->FadeOutSeaWeather();
  });
}

}  // namespace KeldSea
