// The player's fleet on the first mode's sea map: what it finds, where it docks, how it leaves the sea, what
// it eats, and what it does when pirates catch up. It lives as long as the map; what lasts is in FleetData.
//
// MyFleet.cpp has its voyage, MyFleet_Meetings.cpp the other fleets.
#pragma once

#include <string>
#include <vector>

#include "firstmode/sea/ExploreShipViewObj.h"

class FleetData;
class NpcFleet;
class QuestDialog;

class MyFleet : public Held {
 public:
  using Id = const std::string&;
  static constexpr float CanFightDis = 2, ObserveDis = 5, MapGap = 0.3f;

  explicit MyFleet(Vector2 pos);

  Vector2 GetPos() const { return fleetView->GetPos(); }
  void SetPos(Vector2 pos) { fleetView->SetPos(pos); }
  Object* GetSpriteObj() const { return fleetView->object(); }
  void GetCommand() { fleetView->GetShipCommand(); }

  void MovingUpdate();   // each step
  void ExploreUpdate();  // five times a second: is there a port or village that nobody knows?
  void OnDayEnd(int day);

  // --- Docking
  void OnEnterPort(Shared<PortData> port);
  void SailorLevelUp(Shared<PortData> port);
  void OnEnterVillage(Shared<VillageData> village);

  // --- The arrow. FleetData holds the target; the islands must stand.
  void RestoreNavigation();
  void SetPortNavigation(Id portId);
  void SetVillageNavigation(Id villageId);
  void CancelNavigation();

  // --- The edge of the sea
  static bool IsBarred(Id seaId);  // that of 芝麻岛, until the story's last battle; fame does not help
  void LeaveSeaJudge();
  void LeaveCurSea(Vector2 dir);
  void EnterOtherSea(Vector2 dir);

  // --- Other fleets
  std::vector<Shared<NpcFleet>> ObserveFleet() const;  // merchants, then war fleets
  bool CanFight(const NpcFleet& npcFleet) const;
  void Chase();
  void UnChase();
  bool MeetPirate(Id pid);  // false while others are being dealt with
  void CatchTalkEnd();
  void OnEscape();
  void EscapeSucceed();
  void EscapeFailed();
  void Fight();

  static constexpr ShipFaction Faction = ShipFaction::MyShip;
  Ref<ExploreShipViewObj> fleetView;
  Shared<FleetData> fleetData;
  Ref<QuestDialog> questDialog;
  int follower = 0;  // pirates that chase it
  std::string PirateId;
  bool isMeetPirate = false;
  bool CanEnterPort = false, CanLeaveSea = false;  // not in the first moments

 private:
  void Kill();
  void Found_(Id talkId, const std::vector<std::string>& words, int reputation);
  void OnFoundEnd(int reputation);
  void Navigate_(Id name, Id seaId, Vector2 pos);
  void Starve_();

  static constexpr float EnterPortLag = 1, LeaveSeaLag = 2;
  float EnterPortTimer = 0, LeaveSeaTimer = 0;
};
