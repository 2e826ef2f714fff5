// The screen of the first mode's sea map: its bars, what their buttons open, and the talks, events and
// reports that the voyage brings, one after the other. The sea stands still while anything covers it.
#pragma once

#include <string>
#include <vector>

#include "firstmode/screens/explore/ShippingInfo.h"
#include "ui/framework/SeaSceneUIBase.h"

class HeadPanel;
class MapManager;
class NpcFleet;
class SailorData;
class TeamInfoPanel;

class ExploreUI : public SeaSceneUIBase {
 public:
  using Id = const std::string&;
  ExploreUI();
  ~ExploreUI() override;

  Object* GetUIRoot() const { return UIRoot.Get(); }
  void SailUIUPdate();  // date, place and speed
  void RefreshTripInfo();
  void ShowReputation();

  // --- These wait for each other.
  void ShowTalk(Id talkId) { AddUIEvent({this, &ExploreUI::AddShowTalkEvent, talkId}); }
  void StartSailEvent(Id eventId) { AddUIEvent({this, &ExploreUI::HistoryEvent, eventId}); }
  void OpenSeaonReportTalk() { AddUIEvent({this, &ExploreUI::SeasonEvent}); }

  void OpenSailorLvUpPanel(std::vector<Shared<SailorData>> sailorLevelUpList, SimpleCallback enterPortCb);

  // --- Buttons
  void OpenProtaPanel();
  void OpenMapPanel();
  void Anchorage();
  void Observe();
  void OnFleetMgr();
  void LoadBattle(Shared<NpcFleet> fleet);

  void ExitHomePage() override;
  void ReturnHomePage() override;

  Ref<HeadPanel> HeadUI;
  Ref<TeamInfoPanel> TeamInfoUI;
  Ref<ShippingInfo> shippingInfo;
  Ref<ReputationInfo> reputationInfo;

 private:
  void InitTeamInfo_();
  void ShowButtons_(bool isShown);
  void RefreshShipSpeed();
  void OpenObservePanel_();
  void OpenFleetInfo_(Shared<NpcFleet> fleet);

  void AddShowTalkEvent(Id talkId, SimpleCallback end);
  void HistoryEvent(Id eventId, SimpleCallback end);
  void SeasonEvent(SimpleCallback end);
  void OpenSeasonReport_(SimpleCallback onExit);
  static void PaySeason_();
  SimpleCallback Ending_(SimpleCallback end);
};
