// War fleets are sent out on the war map and led into battle where they arrive.
#include "battle/sea/ui/BattleTeamInfoItem.h"
#include "battle/sea/ui/PortBattleEndPanel.h"
#include "battle/sea/ui/PortBattleRewardPanel.h"
#include "battle/sea/ui/PortBattleSelectPanel.h"
#include "engine/scene/Passes.h"
#include "engine/script/Seen.h"
#include "fixtures/game_screen.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/FactionAIBase.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldShipData.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "ui/fleet/BattleFleetAttackMgr.h"
#include "ui/fleet/BattleFleetMgrUI.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/fleet/WarshipCommandPanel.h"
#include "ui/framework/talks/KeldDialog.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/map/charts/KeldMapManager.h"
#include "ui/map/charts/KeldWarMap.h"
#include "ui/trade/KeldWarshipWidget.h"

using namespace KeldSea;
using UI = KeldUIManager;

namespace {

class WarScreens : public GameScreen {
 protected:
  using Team = Shared<KeldBattleTeamData>;

  void SetUp() override {
    GameScreen::SetUp();
    team = std::make_shared<KeldBattleTeamData>();
    auto ship = std::make_shared<KeldShipData>("2201");
    Game().AddShip(ship);
    team->AddShip(Game().GetShipKey(ship.get()));
    team->SetFlagShip(1);
    ship->SetCap("8071");
    ship->SetSailorCount(9999);
    ship->SetWorking();
    Game().BattleFleet->SetBattleTeamCount(1);
    Game().BattleFleet->SetBattleTeam(0, team);
    home = team->HomePort;
    for (auto& [id, row] : KeldConfig::KXPortCfg)
      if (id != home && KeldGameUtils::GetPortMapId(id) == KeldGameUtils::GetPortMapId(home)) other = id;
  }
  void TearDown() override {
    if (KeldMapManager::KeldMap) KeldMapManager::KillKeldMap();
    team = nullptr;
    GameScreen::TearDown();
  }
  static void ReadAll() {
    while (KeldDialog::Me) Press(KeldDialog::Me->object(), "background_btn");
  }
  static int Books() { return Game().PlayerRoleData->PolicyBook; }

  void OpenMap() {
    auto tell = [this](const char* what) {
      return WarFleetScreens::TeamCallback([this, what](const Team&) { log += std::string(what) + " "; });
    };
    WarFleetScreens::Map(team, tell("battle"), tell("stay"), tell("attack"), tell("protect"), Note("closed"));
    KeldMapManager::KeldMap->OnClickPort(other);
  }
  // A finger on the middle of the list, which goes that far.
  static void Pull(const Object* panel, const char* list, Vector2 by) {
    const Vector2 from = Seen::Middle(panel->Find(list));
    passes::Input(
        {{RawInput::Down, from, ""}, {RawInput::Move, from + by, ""}, {RawInput::Up, from + by, ""}});
    Frames(1);
  }
  static void Order() { Press(UI::GetPanel<WarshipCommandPanel>()->object(), "root/Button/Button_Right"); }

  Team team;
  std::string home, other;
};

TEST_F(WarScreens, ThePortDecidesWhichOrdersFit) {
  struct Case {
    std::string port, nation;
    std::vector<std::string> orders;
  };
  const std::string distant = KeldConfig::KXPortCfg.Keys().back();
  for (const Case& c : {Case{other, KeldForceData::Me->Nation, {"Stay"}},
                        {other, "0", {"Protect"}},
                        {other, "f106", {"Attack"}},
                        {other, "f102", {"Attack", "Protect"}},
                        {distant, "f106", {"Attack"}}}) {
    SCOPED_TRACE(c.port + " " + c.nation);
    Port(c.port).Nation = c.nation;
    auto* panel = UI::CreatePanel<WarshipCommandPanel>();
    panel->InitPortMod(team, KeldWorldData::me->GetPortData(c.port), KeldGameUtils::GetPortMapId(c.port));
    EXPECT_EQ(panel->BtnKeys, c.orders);
    EXPECT_EQ(On(panel->object(), "root/Button/Button_Right1"), c.orders.size() == 2);
    EXPECT_EQ(panel->object()->Find<Button>("root/Button/Button_Right")->Interactable(), c.port != distant);
    panel->Kill();
  }
}

TEST_F(WarScreens, WhoProtectsAPortReadsHowStrongItsBesiegersAre) {
  const auto says = [&](const std::string& text) {
    auto* panel = UI::CreatePanel<WarshipCommandPanel>();
    panel->InitPortMod(team, KeldWorldData::me->GetPortData(other), KeldGameUtils::GetPortMapId(other));
    const std::string tip = Shown(panel->object(), "root/Tips");
    panel->Kill();
    return tip.find(text) != std::string::npos;
  };
  EXPECT_TRUE(says("没人围城"));
  Port(other).Nation = "f106";
  EXPECT_FALSE(says("没人围城")) << "an enemy's port is only attacked";
  Port(other).Nation = "0";

  auto& nation = *FactionManager::me->GetFactionObj("f102");
  const auto fleet = nation.AI->SelectAtkWarFleetData(other);
  fleet->SetDispatchBattle(
      std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, home, other, 0, 0));
  nation.SendWarFleet(fleet);
  EXPECT_TRUE(says("还在路上"));
  fleet->NpcFleetDataUpdate();  // it has arrived
  EXPECT_FALSE(says("没人围城"));
  auto* besieger = BattleTeamInfoItem::CreatMe(ui->UIRoot.Get());
  besieger->ShowNpcFleet(*fleet);
  EXPECT_TRUE(says(Shown(besieger->object(), "NumBG/PowerIcon/PowerNum")));
}

TEST_F(WarScreens, AnOrderClosesTheMapAndIsTold) {
  OpenMap();
  KeldMapManager::KeldMap->OnClickPort(home);
  EXPECT_TRUE(KeldDialog::Me) << "it is there already";
  KeldDialog::Me->Kill();
  Game().PlayerRoleData->PolicyBook = 1;
  Order();
  EXPECT_EQ(team->TeamAction, BattleTeamAction::Stay) << "too few policy books";
  EXPECT_TRUE(KeldMapManager::KeldMap);
  KeldDialog::Me->Kill();
  KeldMapManager::KillKeldMap();
  log.clear();

  Game().PlayerRoleData->PolicyBook = 5;
  OpenMap();
  Order();
  EXPECT_EQ(team->TeamAction, BattleTeamAction::DispatchProtect);
  EXPECT_EQ(Books(), 3);
  EXPECT_EQ(log, "closed protect ");
  EXPECT_FALSE(KeldMapManager::KeldMap);
}

TEST_F(WarScreens, TheBarTellsWhatEachFleetIsAt) {
  auto* bar = KeldWarshipWidget::CreatMe(ui->UIRoot.Get());
  auto line = [&] {
    bar->RefreshInfo();
    return bar->GetShipIno(0)->object();
  };
  auto trip = [&](int days) {
    return std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, home, other, 0, days);
  };
  auto says = [&](const char* path, const char* text) {
    return Shown(line(), path).find(text) != std::string::npos;
  };
  auto above = [&] { return bar->object()->Find<AlphaGroup>("root/Progress")->Alpha(); };
  EXPECT_TRUE(On(line(), "IconInfo/Free"));
  bar->SwitchUIShow(1);
  Port(home).WarState = PortWarState::Besieged;
  EXPECT_TRUE(On(line(), "IconInfo/Warning") && !On(line(), "IconInfo/Free"));
  EXPECT_TRUE(says("Detail/WarshipUnuseedInfo/Edit", "驻扎港口被围城中"));
  EXPECT_EQ(above(), 1) << "the alarm is seen above the fleets, too";

  team->SetDispatchBattle(trip(3));
  EXPECT_TRUE(says("Detail/WarshipLineInfo/Progress/Num", "行军中  剩余3天"));
  EXPECT_EQ(above(), 0) << "the fleet itself tells its time";
  team->DispatchData = trip(0);
  EXPECT_TRUE(says("Detail/WarshipLineInfo/Progress/Num", "已抵达  点击进行战斗"));
  team->TeamAction = BattleTeamAction::DispatchProtect;
  EXPECT_TRUE(says("Detail/WarshipLineInfo/Capname", "港口暂时无敌情"));
  EXPECT_TRUE(On(line(), "IconInfo/Free") && !On(line(), "Detail/WarshipLineInfo/Progress"));
  Port(other).WarState = PortWarState::Besieged;
  EXPECT_TRUE(says("Detail/WarshipLineInfo/Capname", "港口被围城中") && On(line(), "IconInfo/Warning"));
  team->TeamAction = BattleTeamAction::Back;
  EXPECT_TRUE(says("Detail/WarshipLineInfo/TaskInfo/from", "目的地："));
}

TEST_F(WarScreens, BeforeThePortTheFleetMayWaitOrTurnBack) {
  Port(other).Nation = "f106";
  team->SetDispatchBattle(
      std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, home, other, 0, 0));
  team->LocationPort = other;
  for (const char* answer : {"MidBtn", "LeftBtn"}) {
    log.clear();
    WarFleetScreens::Attack(team, Note("end"), Note("battle"));
    ReadAll();
    auto* mgr = BattleFleetAttackMgr::Me.Get();
    ASSERT_TRUE(mgr && mgr->BattleSelectPanel);
    EXPECT_EQ(mgr->BattleSelectPanel->SelectTeam, team);
    Press(mgr->BattleSelectPanel->GetBtnSpot(), (std::string("TalkChoice_3/") + answer).c_str());
    ReadAll();
    EXPECT_EQ(log, "end ");
    EXPECT_FALSE(BattleFleetAttackMgr::Me);
    EXPECT_FALSE(KeldMapManager::KeldMap);
    EXPECT_EQ(team->TeamAction,
              answer == std::string("LeftBtn") ? BattleTeamAction::Back : BattleTeamAction::DispatchBattle);
  }
}

TEST_F(WarScreens, TheLastOfSixFleetsCanBeChosenAndTheLastOfSixShipsSeen) {
  std::vector<Team> teams;
  for (int i = 0; i < 6; ++i) {
    auto ship = std::make_shared<KeldShipData>("2201");
    team->AddShip(Game().AddShip(ship));
    teams.push_back(std::make_shared<KeldBattleTeamData>(*team));
  }
  auto* choice = UI::CreatePanel<PortBattleSelectPanel>();
  choice->InitPortDefend(home, nullptr, teams);
  Seconds(1);
  const Object* last = choice->object()->GetAllBelow<BattleTeamInfoItem>().back()->object();
  EXPECT_FALSE(Seen::Usable(last));
  Pull(choice->object(), "root/Board/FriendTeamArea/FriendTeamList", {0, 900});
  EXPECT_TRUE(Seen::Usable(last));
  choice->OnSelectTeam(teams.front());
  EXPECT_FALSE(Seen::Usable(last)) << "the list follows the choice";
  choice->Kill();

  auto* end = UI::CreatePanel<PortBattleEndPanel>();
  end->ShowAtkLoss(team, "", home);
  Seconds(1);
  last = end->object()->GetAllBelow<KeldSelectableShipIcon>().back()->object();
  EXPECT_FALSE(Seen::Uncovered(last));
  Pull(end->object(), "root/BG/Fleet/IntelArea/TeamArea", {-900, 0});
  EXPECT_TRUE(Seen::Uncovered(last));
}

TEST_F(WarScreens, AVictorInvestsInThePortOnlyWhereHeMayHoldAnother) {
  const auto next = [&] {
    auto* end = UI::CreatePanel<PortBattleEndPanel>();
    end->ShowAtkWin(team, "", other, "f106", false);
    const std::string text = Shown(end->object(), "root/BG/Next");
    end->Kill();
    return text;
  };
  EXPECT_NE(next().find("投资"), std::string::npos);
  for (auto& port : KeldConfig::KXPortCfg.Keys())
    if (port != other && KeldForceTools::CheckAddNation()) Port(port).Nation = KeldForceData::Me->Nation;
  EXPECT_EQ(next().find("投资"), std::string::npos);
  EXPECT_NE(next().find("已满"), std::string::npos);
}

TEST_F(WarScreens, AtAProtectedPortItIsTheProtectorWhoTurnsBack) {
  auto protector = std::make_shared<KeldBattleTeamData>();
  auto ship = std::make_shared<KeldShipData>("2201");
  protector->AddShip(Game().AddShip(ship));
  protector->SetFlagShip(1);
  ship->SetCap("8069");
  Game().BattleFleet->SetBattleTeamCount(2);
  Game().BattleFleet->SetBattleTeam(1, protector);
  protector->SetDispatchProtect(
      std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, home, other, -2, 2));
  team->HomePort = team->LocationPort = protector->LocationPort = other;
  WarFleetScreens::Protect(protector, Note("end"), Note("battle"));
  Press(UI::GetPanel<PortBattleSelectPanel>()->GetBtnSpot(), "TalkChoice_3/LeftBtn");
  ReadAll();
  EXPECT_EQ(team->TeamAction, BattleTeamAction::Stay);
  EXPECT_NE(protector->TeamAction, BattleTeamAction::DispatchProtect);
}

TEST_F(WarScreens, WhatPiratesHadInTheirPortIsTheVictors) {
  const auto held = [] {
    int all = 0;
    for (auto& mat : KeldForceData::Me->MatsDic.Keys()) all += KeldGameUtils::GetMatCount(mat);
    return all;
  };
  const int before = held();
  BattleFleetAttackMgr::CreatMe()->InitAttackWinView(other, KeldConfig::NationHold, team, {});
  ReadAll();
  EXPECT_GT(held(), before);
}

TEST_F(WarScreens, ANationThatLosesItsLastPortLeavesItsTreasureOnce) {
  ExpectFault("该场景不可以加载");  // no scene waits behind these screens
  const std::string nation = KeldConfig::NationFish;
  const int treasure =
      KeldGameUtils::GetMatsDic(KeldConfig::KXFactionCfg[nation].Str("drop")).Get(KeldConfig::GoldID);
  const auto gain = [&](const std::string& port) {
    const int before = KeldGameUtils::GetMatCount(KeldConfig::GoldID);
    BattleFleetAttackMgr::CreatMe()->InitAttackWinView(port, nation, team, {});
    ReadAll();
    if (auto* reward = UI::GetPanel<PortBattleRewardPanel>()) reward->OnClose();
    return KeldGameUtils::GetMatCount(KeldConfig::GoldID) - before;
  };
  const auto ports = FactionManager::me->GetFactionObj(nation)->OwnPorts;
  ASSERT_GT(ports.size(), 1u);
  for (auto& port : ports) {
    KeldFactionTools::FactionOccupyPort(KeldForceData::Me->Nation, port);
    EXPECT_EQ(gain(port), port == ports.back() ? treasure : 0) << port;
  }
  EXPECT_GT(treasure, 0);
  EXPECT_EQ(gain(ports.back()), 0);
}

TEST_F(WarScreens, AStormThatTheOfficeLeavesIsFreeAndItsAttackIsPaidFor) {
  auto storm = std::make_shared<KXEventData>("e3", KeldConfig::KXEventCfgDic["e3"].Keys().front());
  storm->SetMapIdx(KeldConfig::FirstMap, 0);
  storm->SetObjId(KeldConfig::KXNpcFleetCfg["7"].Keys().front());
  storm->SetOccupy(true);
  auto* mgr = OfficeBattleFleetMgr::CreatMe();
  mgr->ShowAttackEvent(storm);
  Press(mgr->BattleSelectPanel->GetBtnSpot(), "TalkChoice_2/NoBtn");
  EXPECT_FALSE(storm->CheckOccupy());
  EXPECT_TRUE(UI::IsUIEmpty());

  const int books = Books(), cost = -KeldSeaEventsTools::GetKXEventCost("e3").Get(KeldConfig::PolicyBookId);
  EXPECT_GT(cost, 0);
  mgr = OfficeBattleFleetMgr::CreatMe();
  mgr->ShowAttackEvent(storm);
  Press(mgr->BattleSelectPanel->GetBtnSpot(), "TalkChoice_2/YesBtn");
  EXPECT_EQ(Books(), books - cost);
}

}  // namespace
