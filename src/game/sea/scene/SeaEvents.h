// The kinds of sea events. All wait to be touched; the mermaid sings to who comes near and the monster
// darkens the sky.
#pragma once

#include "engine/base/Shared.h"
#include "game/sea/scene/SeaEventBase.h"

namespace KeldSea {

class MermaidMusicSFX;
class SeaFleetBuffBase;

// Touched, it begins; won, its view goes.
class SeaEventToMeet : public SeaEventBase {
 public:
  using SeaEventBase::SeaEventBase;
  void OnCollision() override;
  void OnDisappear() override { EventView->Kill(); }
};

class Event_TurtalIsland : public SeaEventToMeet {
 public:
  using SeaEventToMeet::SeaEventToMeet;
  void CreatEventView(Object* parent) override;
};

class Event_StormIsland : public SeaEventToMeet {
 public:
  using SeaEventToMeet::SeaEventToMeet;
  void CreatEventView(Object* parent) override;
};

class Event_Pirate : public SeaEventToMeet {
 public:
  using SeaEventToMeet::SeaEventToMeet;
  void CreatEventView(Object* parent) override;
};

// Whoever hears her loses sailors every day, until he has sailed away.
class Event_Mermaid : public SeaEventToMeet {
 public:
  static constexpr const char *ApproachTalk = "30011", *LeaveTalk = "30012";
  static constexpr float NearDis = 10, SailorLoss = 0.05f;

  Event_Mermaid(Shared<KXEventData> data, KeldExploreShipViewObj* target);

  Ref<MermaidMusicSFX> MusicEffect;
  Shared<SeaFleetBuffBase> MermaidDebuff;
  bool isNear = false;
  bool isTrigger;  // has greeted, and owes a farewell

  void CreatEventView(Object* parent) override;
  void EventUpdata() override;
  void OnApproach() override;
  void OnLeave() override;
  void OnCollision() override;
  void OnDisappear() override;

 private:
  void AddSong_();
  void RemoveSong_();
};

class Event_SeaMonster : public SeaEventToMeet {
 public:
  static constexpr const char *ApproachTalk = "31001", *LeaveTalk = "31003";

  Event_SeaMonster(Shared<KXEventData> data, KeldExploreShipViewObj* target);
  void CreatEventView(Object* parent) override;
  void OnApproach() override;
  void OnLeave() override;
};

}  // namespace KeldSea
