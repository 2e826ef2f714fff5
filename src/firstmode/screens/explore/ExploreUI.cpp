#include "firstmode/screens/explore/ExploreUI.h"

#include "config/GameConfig.h"
#include "config/WorldMapConfig.h"
#include "core/GameMain.h"
#include "core/values/Utils.h"
#include "firstmode/battle/records/DropManager.h"
#include "firstmode/frame/HeadPanel.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/panels/ProtaInfoPanel.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/screens/explore/MarinerLvUpPanel.h"
#include "firstmode/screens/explore/NpcFleetInfoPanel.h"
#include "firstmode/screens/explore/ObservePanel.h"
#include "firstmode/screens/explore/SailEventPanel.h"
#include "firstmode/screens/explore/SeasonReportPanel.h"
#include "firstmode/screens/maps/MapManager.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/sea/MyFleet.h"
#include "firstmode/sea/NpcFleet.h"
#include "firstmode/world/GameEventManager.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/talks/QuestDialog.h"

static constexpr const char *StopMoveTalkID = "80243", *ObserveTalkID = "25020", *OpenReportTalk = "25066";

void SailEventMgr::Show_(const std::string& eventId) {
  Global::exploreMain->exploreUI->StartSailEvent(eventId);
}

void SeasonReportMgr::Show_() {
  Global::exploreMain->exploreUI->OpenSeaonReportTalk();
}

// --- The bars

ExploreUI::ExploreUI() {
  UIRoot = Object::Make("ExploreUI");
  HeadUI = UIManager::CreatePanel<HeadPanel>();
  HeadUI->Init(GetUIRoot());
  HeadUI->OnProtaClick = {this, &ExploreUI::OpenProtaPanel};
  shippingInfo = ShippingInfo::CreatMe(HeadUI->GetLeftWidgetSpot());
  shippingInfo->ShowSeaArea(GameConfig::MapCfg[Global::GameWorldData->CurSeaId].Str("randomtypename"));
  reputationInfo = ReputationInfo::CreatMe(HeadUI->GetRightWidgetSpot());
  ShowReputation();
  InitTeamInfo_();
  RefreshTripInfo();
}

ExploreUI::~ExploreUI() = default;

void ExploreUI::InitTeamInfo_() {
  TeamInfoUI = UIManager::CreatePanel<TeamInfoPanel>();
  TeamInfoPanel& team = *TeamInfoUI;
  team.Init(GetUIRoot());
  team.OnMapCallback = {this, &ExploreUI::OpenMapPanel};
  team.OnStopCallback = {this, &ExploreUI::Anchorage};
  team.OnFleetMgrCallback = {this, &ExploreUI::OnFleetMgr};
  team.OnObserveCallback = {this, &ExploreUI::Observe};
  team.OnMainTaskCallback = team.OnBranchCallback = {this, &SeaSceneUIBase::AddDeepth};
  team.OnMainTaskClose = team.OnBranchClose = {this, &SeaSceneUIBase::ReduceDeepth};
}

void ExploreUI::SailUIUPdate() {
  WorldData& world = *Global::GameWorldData;
  HeadUI->ShowDate(world.WorldDate.ToString());
  world.UpdateCurFleetPos();
  HeadUI->ShowPos(world.GetCurMapGridIdx());
  RefreshShipSpeed();
}

void ExploreUI::RefreshShipSpeed() {
  const WorldData& world = *Global::GameWorldData;
  const Vector2 wind =
      WorldMapConfig::WindDir(world.CurWindDir).Unit() * static_cast<float>(world.CurWindPow);
  const float share = Dot(Global::exploreMain->myShip->fleetView->CurDir.Unit(), wind);
  TeamInfoUI->ShowShipSpeed(MyFleetData().Speed + RoundToInt(share));
}

void ExploreUI::RefreshTripInfo() {
  constexpr int EnoughDays = 6;
  const WorldData& world = *Global::GameWorldData;
  const int days = FleetCalculator::CalculateMaxShippingDay();
  HeadUI->ShowDate(world.WorldDate.ToString());  // the new day may stop the clock at once
  TeamInfoUI->SetLackFoodsHint(days < EnoughDays);
  shippingInfo->ShowTripDay(days);
  shippingInfo->ShowWind(world.CurWindPow, WorldMapConfig::WindDir(world.CurWindDir));
  TeamInfoUI->Show();
}

void ExploreUI::ShowReputation() {
  reputationInfo->Show(MyFleetData().AdventureReputation, MyFleetData().BattleReputation);
}

void ExploreUI::ExitHomePage() {
  HeadUI->SetPlayInteractable(false);
  Global::exploreMain->TimeOut();
}

void ExploreUI::ReturnHomePage() {
  ShowButtons_(true);
  HeadUI->SetPlayInteractable(true);
  Global::exploreMain->TimeIn();
}

void ExploreUI::ShowButtons_(bool isShown) {
  TeamInfoUI->SetNavationActive(isShown);
  TeamInfoUI->SetMissionBtnActive(isShown);
  TeamInfoUI->SetNoticesActive(isShown);
  HeadUI->SetWidgetActive(isShown);
}

// --- What the buttons open

void ExploreUI::OpenProtaPanel() {
  if (ProtaInfoPanel::Instance) return;
  AddDeepth();
  ShowButtons_(false);
  UIManager::CreatePanel<ProtaInfoPanel>()->Init({this, &SeaSceneUIBase::ReduceDeepth});
}

void ExploreUI::OpenMapPanel() {
  AddDeepth();
  MakeHeld<MapManager>(GetUIRoot(), SimpleCallback(this, &SeaSceneUIBase::ReduceDeepth))->isExploreScene =
      true;
  ShowButtons_(false);
}

void ExploreUI::OnFleetMgr() {
  Global::Main->GameEvent->EnterFleet([] { Global::Main->LoadExploreScene({}, {}); });
}

void ExploreUI::Anchorage() {
  Global::exploreMain->TimeOut();
  QuestDialog::CreateMe(StopMoveTalkID, true, {Global::exploreMain.Get(), &ExploreMain::TimeIn});
}

void ExploreUI::Observe() {
  tLog::Log("观察");
  Global::exploreMain->TimeOut();
  QuestDialog::CreateMe(ObserveTalkID, true, {this, &ExploreUI::OpenObservePanel_});
}

void ExploreUI::OpenObservePanel_() {
  ExploreMain& sea = *Global::exploreMain;
  if (auto* panel = UIManager::CreatePanel<ObservePanel>(GetUIRoot()))
    panel->Init(sea.myShip->ObserveFleet(), {this, &ExploreUI::OpenFleetInfo_}, {&sea, &ExploreMain::TimeIn});
}

void ExploreUI::OpenFleetInfo_(Shared<NpcFleet> fleet) {
  if (auto* panel = UIManager::CreatePanel<NpcFleetInfoPanel>(GetUIRoot()))
    panel->Init_(std::move(fleet), {this, &ExploreUI::LoadBattle});
}

// The grander the victim, the likelier it is that the guardians of the seas come in its place.
void ExploreUI::LoadBattle(Shared<NpcFleet> fleet) {
  static const Dic<std::string, float> RankTriggerRat{
      {"SS", 0.3f}, {"S", 0.25f}, {"A", 0.2f}, {"B", 0.15f}, {"C", 0.1f}};
  fleet->fleetData->Killed();
  const bool isAvenged = Utils::RandomRealBool(RankTriggerRat.Get(fleet->Cfg.Str("rank")));
  const std::string id = isAvenged ? GameConfig::JusticeFleetId : fleet->Id,
                    type = isAvenged ? GameConfig::Merchantfleet : fleet->fleetData->Type;
  Global::Main->GameEvent->EnterFleetBattle(
      id, type, [id, type] { GameUtils::GetMaterials(DropManager::GetFriendDrop(id, type), true); }, {});
}

// The sea is not uncovered again: the port follows.
void ExploreUI::OpenSailorLvUpPanel(std::vector<Shared<SailorData>> sailorLevelUpList,
                                    SimpleCallback enterPortCb) {
  AddDeepth();
  TeamInfoUI->SetNavationActive(false);
  TeamInfoUI->SetMissionBtnActive(false);
  if (auto* panel = UIManager::CreatePanel<MarinerLvUpPanel>(GetUIRoot()))
    panel->Init(std::move(sailorLevelUpList), std::move(enterPortCb));
}

// --- What waits in the queue

// The next one begins first, so that the sea does not stir between two talks.
void ExploreUI::AddShowTalkEvent(Id talkId, SimpleCallback end) {
  AddDeepth();
  QuestDialog::CreateMe(talkId, true, {this, [this, end] { end(), ReduceDeepth(); }});
}

SimpleCallback ExploreUI::Ending_(SimpleCallback end) {
  return {this, [this, end] { ReduceDeepth(), end(); }};
}

void ExploreUI::HistoryEvent(Id eventId, SimpleCallback end) {
  const Row& event = GameConfig::SailEventCfg[eventId];
  AddDeepth();
  SimpleCallback afterword = [talkId = event.Str("chat2id"), last = Ending_(end)] {
    QuestDialog::CreateMe(talkId, true, last);
  };
  QuestDialog::CreateMe(event.Str("chat1id"), true,
                        {this, [this, eventId, afterword] {
                           if (auto* panel = UIManager::CreatePanel<SailEventPanel>(GetUIRoot()))
                             panel->Init_(eventId, afterword);
                         }});
}

void ExploreUI::SeasonEvent(SimpleCallback end) {
  AddDeepth();
  QuestDialog::CreateMe(OpenReportTalk, true, {this, &ExploreUI::OpenSeasonReport_, Ending_(end)});
}

void ExploreUI::OpenSeasonReport_(SimpleCallback onExit) {
  auto showReturns = [] {
    if (auto* sheet = UIManager::CreatePanel<SeasonRewardPanel>())
      sheet->Init_(SeasonReportMgr::GetFleetInvestReward());
  };
  if (auto* report = UIManager::CreatePanel<SeasonReportPanel>(GetUIRoot()))
    report->Init_(showReturns, [onExit] { PaySeason_(), onExit(); });
}

void ExploreUI::PaySeason_() {
  auto pay = SeasonReportMgr::GetFleetInvestReward();
  pay[GameConfig::GoldId] += GameConfig::PrestCfg.Get(MyFleetData().FleetTitle).Int("salary");
  GameUtils::GetMaterials(pay, true);
  Global::GameWorldData->SeasonMgr->RefreshData();
}
