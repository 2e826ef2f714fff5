// The hub's pages of caravans and war fleets: who gets a card, what an editor accepts, and what a card tells
// of a trip.
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/values/TimeTag.h"
#include "fixtures/game_screen.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipData.h"
#include "game/task/NewFTUEMgr.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"
#include "ui/fleet/BattleFleetEditorPanel.h"
#include "ui/fleet/BattleFleetInfoWidget.h"
#include "ui/fleet/BattleFleetMgrUI.h"
#include "ui/fleet/FleetSlotWidget.h"
#include "ui/fleet/KeldFleetMgrPanel.h"
#include "ui/fleet/KeldFleetMgrUI.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/fleet/TradeFleetInfoEditPanel.h"
#include "ui/fleet/TradeFleetMgrUI.h"
#include "ui/fleet/TradeFleetTeamWidget.h"
#include "ui/framework/boxes/KeldHintChoicePanel.h"
#include "ui/framework/boxes/KeldHintPanel.h"
#include "ui/framework/talks/KeldDialog.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/sailor/KeldAtlasSailorWidget.h"
#include "ui/sailor/KeldSailorDetailPanel.h"
#include "ui/sailor/OfficerSelectPanel.h"

using namespace KeldSea;
using UI = KeldUIManager;

namespace {

class OtherFleets : public GameScreen {
 protected:
  using Ship = Shared<KeldShipData>;

  static Ship Dock(const char* id) {
    auto ship = std::make_shared<KeldShipData>(id);
    Game().AddShip(ship);
    return ship;
  }
  // What the player is told, and closes.
  static bool Told() {
    if (!KeldDialog::Me) return false;
    KeldDialog::Me->Kill();
    return true;
  }
  KeldFleetMgrUI* Hub() { return KeldFleetMgrUI::CreatMe(ui->UIRoot.Get(), {}); }
  BattleFleetMgrUI& WarPage() {
    NewFTUEMgr::me->OpenUIState(UIOpenState::WarshipOpen);
    auto* hub = Hub();
    hub->OpenBattleFleetpanel();
    return *hub->battleFleetMgr;
  }
};

// --- Caravans

TEST_F(OtherFleets, EveryCaravanSlotHasItsCard) {
  Game().TradeFleet->SetTradeLineCount(3);
  auto team = std::make_shared<TradeTeamData>();
  TradeTools::TeamSetCap(*team, "8071");
  Game().TradeFleet->SetTradeTeam(2, team);
  auto* hub = Hub();
  hub->OpenTradeFleetpanel();
  auto& cards = hub->TradeMgrPanel->TradeMgrPanel->TeamList;
  ASSERT_EQ(cards.size(), static_cast<size_t>(KeldConfig::MaxTradeTeamCount));
  EXPECT_TRUE(On(cards[1]->object(), "ToBeEdit"));
  EXPECT_EQ(Shown(cards[2]->object(), "Normal/Facts/Ships/num"),
            "(0/" + std::to_string(team->MaxShipCount) + ")");
  EXPECT_TRUE(On(cards[3]->object(), "Lock"));
  EXPECT_FALSE(On(cards[3]->object(), "EditBtn"));
}

TEST_F(OtherFleets, ACaravanNeedsShipsAndACaptain) {
  Ship old = Dock("2301");
  old->SetRecover();
  auto* hub = Hub();
  hub->OpenTradeFleetpanel();
  hub->TradeMgrPanel->OnEditTeam(0);
  auto& editor = *hub->TradeMgrPanel->TradeInfoMgrPanel;
  editor.ShipInfos.back()->ForceClick();
  EXPECT_TRUE(UI::CheckPanel<KeldHintPanel>()) << "a ship that refits comes last and stays";
  UI::GetPanel<KeldHintPanel>()->Kill();

  Ship ship = editor.ShipInfos.front()->ShipData;
  editor.ShipInfos.front()->ForceClick();
  EXPECT_TRUE(ship->CheckWorking());
  editor.ForceClickConfirm();
  EXPECT_TRUE(Told());
  EXPECT_FALSE(Game().TradeFleet->GetTradeTeam(0));
  TradeTools::TeamSetCap(*editor.TradeTeam, "8071");
  editor.ForceClickConfirm();
  ASSERT_TRUE(Game().TradeFleet->GetTradeTeam(0));
  EXPECT_FALSE(editor.object()->Visible());

  hub->TradeMgrPanel->OnEditTeam(0);
  editor.TeamShips[0]->object()->Get<Button>()->Press();
  Press(editor.object(), "root/Btns/DownBtn");
  editor.ForceClickConfirm();
  EXPECT_TRUE(Told()) << "a captain alone";
  Press(editor.object(), "root/Team/DownCapBtn");
  editor.ForceClickConfirm();
  EXPECT_FALSE(Game().TradeFleet->GetTradeTeam(0));
  EXPECT_TRUE(ship->CheckRecover());
}

// --- War fleets

TEST_F(OtherFleets, ACaptainIsChosenOnHisOwnPage) {
  auto* list = UI::CreatePanel<OfficerSelectPanel>();
  list->Init({Game().GetMySailorData("8071")}, "");
  list->ReturnCb = [this](const std::string& id) { log += "chose " + id; };
  list->GetFirstSailorBtn()->ForceClick();
  EXPECT_FALSE(list->object()->ActiveSelf());
  UI::GetPanel<KeldSailorDetailPanel>()->OnExit();
  EXPECT_TRUE(list->object()->ActiveSelf());
  EXPECT_EQ(log, "");
  list->GetFirstSailorBtn()->ForceClick();
  UI::GetPanel<KeldSailorDetailPanel>()->ForceClickMid();
  EXPECT_EQ(log, "chose 8071");
  EXPECT_TRUE(UI::IsUIEmpty());
}

TEST_F(OtherFleets, TheSheetOfCaptainsIsAsHighAsItsCards) {
  const auto height = [](size_t captains) {
    auto* list = UI::CreatePanel<OfficerSelectPanel>();
    list->Init(std::vector(captains, Game().GetMySailorData("8071")), "");
    Frames(2);
    const float high = list->object()->Find<Element>("root")->Size().y;
    list->OnReturn();
    Frames(1);
    return high;
  };
  EXPECT_EQ(height(0), 380) << "room for what it says instead";
  EXPECT_GT(height(4), height(3));
  EXPECT_EQ(height(30), height(40)) << "the rest is scrolled to";
}

TEST_F(OtherFleets, TheWarTabWaitsForItsDay) {
  NewFTUEMgr::me->UIOpenStateDic[static_cast<int>(UIOpenState::WarshipOpen)] = 0;
  auto* hub = Hub();
  hub->FleetMgrPanel->OnWar();
  EXPECT_TRUE(Told());
  EXPECT_FALSE(hub->battleFleetMgr);
  EXPECT_TRUE(hub->object()->Find("ExploreFleetMgrUI")->ActiveSelf());
}

TEST_F(OtherFleets, AWarFleetIsKeptOnceEveryShipHasACaptain) {
  Game().BattleFleet->SetBattleTeamCount(1);
  Ship ship = Dock("2201");
  auto& page = WarPage();
  page.OnEditorFleet(0);
  auto& editor = *page.FleetEditorPanel;
  editor.ShipInfos[0]->ForceClick();
  EXPECT_EQ(editor.BattleTeamData->GetFlagShipData(), ship);
  Ship second = Dock("2201");
  editor.BattleTeamData->AddShip(Game().GetShipKey(second.get()));
  for (const Ship& next : {ship, second}) {
    Press(editor.object(), "ConfirmBtn");
    EXPECT_TRUE(Told());
    next->SetCap(next == ship ? "8071" : "8072");
  }
  Press(editor.object(), "ConfirmBtn");
  EXPECT_EQ(Game().BattleFleet->BattleTeams[0], editor.BattleTeamData);

  page.OnEditorFleet(0);
  for (int place : {0, 1}) {
    editor.TeamShips[place]->object()->Get<Button>()->Press();
    Press(editor.object(), "root/Btns/DownBtn");
  }
  Press(editor.object(), "ConfirmBtn");
  EXPECT_FALSE(Game().BattleFleet->BattleTeams[0]) << "without ships there is no fleet";
  EXPECT_TRUE(ship->CheckRecover());
}

TEST_F(OtherFleets, AnEmptyDockSendsToTheShipyardWhileAPlaceIsFree) {
  Game().BattleFleet->SetBattleTeamCount(1);
  auto& page = WarPage();
  page.OnEditorFleet(0);
  auto& editor = *page.FleetEditorPanel;
  EXPECT_TRUE(On(editor.object(), "root/Ships/NoShip"));
  EXPECT_EQ(Shown(editor.object(), "root/Ships/NoShip/Text"), "去造船厂造一艘战舰");
  Dock("2201");
  page.OnEditorFleet(0);
  EXPECT_FALSE(On(editor.object(), "root/Ships/NoShip"));
  editor.ShipInfos[0]->ForceClick();
  EXPECT_FALSE(On(editor.object(), "root/Ships/NoShip")) << "the chosen place is taken";
}

TEST_F(OtherFleets, AFleetOfWrecksGivesItsShipsAndCaptainsBack) {
  Game().BattleFleet->SetBattleTeamCount(1);
  const Ship ships[] = {Dock("2201"), Dock("2201")};
  auto& page = WarPage();
  page.OnEditorFleet(0);
  auto& editor = *page.FleetEditorPanel;
  for (int place : {0, 1}) {
    editor.TeamShips[place]->object()->Get<Button>()->Press();
    editor.ShipInfos[0]->ForceClick();
  }
  for (auto& ship : ships) ship->SetCap(ship == ships[0] ? "8071" : "8072"), ship->EdtAmount.SetCur(0);
  editor.BattleTeamData->SetStockSailor(5);
  Press(editor.object(), "ConfirmBtn");
  EXPECT_FALSE(editor.object()->ActiveSelf()) << "nobody asks about the sailors of a fleet that is no more";
  EXPECT_FALSE(Game().BattleFleet->BattleTeams[0]);
  for (auto& ship : ships) EXPECT_TRUE(!ship->CheckWorking() && ship->Cap.empty());
}

TEST_F(OtherFleets, ABattleClosesTheHubWhateverIsMissing) {
  Global::Main->sceneMgr->CurSceneName = "KeldPortScene";
  Game().FleetData->GetFlagShipData()->Cap = "";
  Ref<KeldFleetMgrUI> hub = KeldFleetMgrUI::CreatMe(ui->UIRoot.Get(), Note("closed"));
  hub->Kill();
  EXPECT_TRUE(Told() && hub);
  hub->Leave();
  EXPECT_FALSE(hub);
  EXPECT_EQ(log, "closed ");
}

TEST_F(OtherFleets, AListThatGoesWithItsSceneIsRefreshedNoMore) {
  std::weak_ptr<KeldBattleFleetData> fleets = Game().BattleFleet;
  long holders = fleets.use_count();
  WarPage().object()->Destroy();
  UI::CloseAll();
  Frames(2);
  EXPECT_EQ(fleets.use_count(), holders) << "the calendar would keep the list, and the list the fleets";
}

TEST_F(OtherFleets, ACardTellsWhereItsFleetIs) {
  Game().BattleFleet->SetBattleTeamCount(1);
  auto team = std::make_shared<KeldBattleTeamData>();
  Ship ship = Dock("2201");
  team->AddShip(Game().GetShipKey(ship.get()));
  Game().BattleFleet->SetBattleTeam(0, team);
  auto& page = WarPage();
  auto* card = page.BFleetMgrPanel->GetBFleetInfo(0);
  auto trip = [](int days) {
    return std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, "7015", "7016",
                                                    KeldSeaDate::Me->GameLastDays, days);
  };
  EXPECT_TRUE(On(card->object(), "Normal/Idle"));
  EXPECT_TRUE(On(card->object(), "Normal/Idle/RecruitBtn")) << "nobody is aboard";

  struct Case {
    BattleTeamAction action;
    int days;
    const char* order;
    bool shown, idle;
  };
  for (const Case& c : {Case{BattleTeamAction::DispatchStaty, 4, "终止任务", true, false},
                        Case{BattleTeamAction::DispatchStaty, 0, "确认驻扎", true, false},
                        Case{BattleTeamAction::DispatchBattle, 0, "指挥", true, false},
                        Case{BattleTeamAction::DispatchProtect, 4, "终止任务", true, false},
                        Case{BattleTeamAction::DispatchProtect, 0, "指挥", true, true},
                        Case{BattleTeamAction::Back, 4, "", false, false}}) {
    SCOPED_TRACE(NameOf(c.action) + " " + std::to_string(c.days));
    team->TeamAction = c.action;
    team->DispatchData = trip(c.days);
    page.BFleetMgrPanel->RefreshShow();
    EXPECT_EQ(On(card->object(), "Normal/Btns/LeftBtn"), c.shown);
    if (c.shown) {
      EXPECT_EQ(Shown(card->object(), "Normal/Btns/LeftBtn/Text"), c.order);
    }
    EXPECT_EQ(On(card->object(), "Normal/Idle"), c.idle);
    EXPECT_FALSE(card->object()->Find<Button>("Normal/Btns/EditBtn")->Interactable());
  }
  EXPECT_EQ(Shown(card->object(), "Normal/Way/EPort").find("目的地："), 0u);
  EXPECT_TRUE(On(card->object(), "Normal/Trip"));
  team->DispatchData = trip(0);
  page.BFleetMgrPanel->RefreshShow();
  EXPECT_FALSE(On(card->object(), "Normal/Trip")) << "it is home, only the day has not ended yet";

  // Turning round is asked about.
  team->TeamAction = BattleTeamAction::DispatchStaty;
  for (const char* answer : {"NoBtn", "YesBtn"}) {
    page.OnStopTask(0);
    Ref<KeldNpcChat> chat = KeldNpcChat::Me;
    Read(chat);
    Press(chat->GetWidgetSpot(), (std::string("TalkChoice_2/") + answer).c_str());
    EXPECT_FALSE(chat);
    EXPECT_EQ(team->TeamAction == BattleTeamAction::Back, answer == std::string("YesBtn"));
  }
}

}  // namespace
