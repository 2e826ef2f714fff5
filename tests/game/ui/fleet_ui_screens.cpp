// The screens of the player's own fleet: its editor and formation, the carpenter, the next level, the hub
// that leads to them, and what is told of a fleet that was lost.
#include <gmock/gmock.h>

#include "core/GameMain.h"
#include "core/Global.h"
#include "engine/base/Number.h"
#include "engine/draw/Window.h"
#include "fixtures/game_screen.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldEquipData.h"
#include "game/fleet/KeldFailReportData.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataCalculator.h"
#include "game/state/KeldGameUtils.h"
#include "game/trade/TreasureData.h"
#include "ui/fleet/ExploreFleetMgrInfoPanel.h"
#include "ui/fleet/ExploreFleetMgrPanel.h"
#include "ui/fleet/ExploreFleetMgrUI.h"
#include "ui/fleet/FleetSlotWidget.h"
#include "ui/fleet/KeldEquiIcon.h"
#include "ui/fleet/KeldFailReportDialog.h"
#include "ui/fleet/KeldFailReportWidget.h"
#include "ui/fleet/KeldFleetMgrPanel.h"
#include "ui/fleet/KeldFleetMgrUI.h"
#include "ui/fleet/KeldFleetRepairPanel.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/fleet/KeldShipRepairWidget.h"
#include "ui/fleet/KeldShipUpPanel.h"
#include "ui/fleet/KeldShipWidget.h"
#include "ui/fleet/KeldTeamPosEditPanel.h"
#include "ui/fleet/TradeFleetMgrUI.h"
#include "ui/framework/boxes/KeldHintChoicePanel.h"
#include "ui/framework/talks/KeldDialog.h"
#include "ui/framework/talks/KeldNpcChat.h"

using namespace KeldSea;
using testing::ElementsAre;
using UI = KeldUIManager;

namespace {

class FleetScreens : public GameScreen {
 protected:
  using Ship = Shared<KeldShipData>;

  void SetUp() override {
    GameScreen::SetUp();
    Global::Main->sceneMgr->CurSceneName = "KeldPortScene";
  }
  static ExploreFleetData& Fleet() { return *Game().FleetData; }

  static Ship Dock(const char* id = "2108") {
    auto ship = std::make_shared<KeldShipData>(id);
    Game().AddShip(ship);
    return ship;
  }
  static Ship Sail(int place, const char* id = "2108") {
    Ship ship = Dock(id);
    Fleet().SetShipFormation(Game().GetShipKey(ship.get()), place);
    return ship;
  }
  static void SetStock(const std::string& mat, int amount) {
    KeldGameUtils::UseMat(mat, -KeldGameUtils::GetMatCount(mat), false);
    KeldGameUtils::GetMat(mat, amount, false);
  }

  // The editor as the hub opens it.
  ExploreFleetMgrPanel* Edit() {
    hub = KeldFleetMgrUI::CreatMe(ui->UIRoot.Get(), Note("left"));
    Press(hub->ExploreMgrPanel->ExploreFleetInfoPanel->object(), "root/Btns/EditBtn");
    return hub->ExploreMgrPanel->ExploreMgrPanel.Get();
  }
  static void Answer(const char* button) { Press(UI::GetPanel<KeldHintChoicePanel>()->object(), button); }
  static void Tap(const Ref<FleetSlotWidget>& slot) {
    Frames(1);
    slot->object()->Get<Button>()->Press();
  }

  Ref<KeldFleetMgrUI> hub;
};

// --- The editor

TEST_F(FleetScreens, PlacesShowShipsThenRoomThenWhatOpensThem) {
  Fleet().SetMaxShipCount(3);
  Sail(5);
  auto* editor = Edit();
  EXPECT_TRUE(editor->TeamShips[1]->shipData);
  EXPECT_EQ(editor->CurPos, 2) << "the first empty place waits for a ship";
  EXPECT_TRUE(On(editor->TeamShips[2]->object(), "Empty"));
  EXPECT_TRUE(On(editor->TeamShips[3]->object(), "Lock"));
  Tap(editor->TeamShips[3]);
  EXPECT_EQ(editor->CurPos, 2) << "a locked place takes no tap";
}

TEST_F(FleetScreens, AShipTakenOffForAMomentCostsNoStores) {
  Fleet().SupplyAll();
  const int key = Fleet().GetShips().at(0);
  const int food = Fleet().FoodAmount.Cur, supplies = Fleet().SupAmount.Cur;
  const Ship ship = Game().GetShip(key);
  auto offAndOn = [&] {
    const std::string captain = ship->Cap;
    Fleet().ShipBackOfFormation(key);
    Fleet().SetShipFormation(key, 1);
    Fleet().AddCap(ship, captain);
  };
  Edit();
  offAndOn();
  EXPECT_EQ(Fleet().FoodAmount.Cur, food);
  EXPECT_EQ(Fleet().SupAmount.Cur, supplies);
  hub->Leave();
  offAndOn();
  EXPECT_LT(Fleet().FoodAmount.Cur, food) << "where nobody manages fleets the cut stays";
}

TEST_F(FleetScreens, OneIsAskedBeforeSuppliesStayBehind) {
  const Ship second = Sail(5);
  Fleet().SupplyAll();
  Edit();
  Fleet().ShipBackOfFormation(Game().GetShipKey(second.get()));
  hub->Kill();
  ASSERT_TRUE(hub) << "there is no room left for them";
  Answer("root/RightBtn");
  EXPECT_FALSE(hub);
}

TEST_F(FleetScreens, TheDockIsShownInWholeRows) {
  auto* editor = Edit();
  int docked = 0;
  for (auto [ships, cells] : {std::pair{5, 20}, {23, 24}, {24, 24}}) {
    for (; docked < ships; ++docked) Dock();
    editor->ShowFilterSailor_("All");
    EXPECT_EQ(editor->ShipInfos.size(), static_cast<size_t>(ships));
    EXPECT_EQ(editor->object()->Find("root/Ships/Content")->ChildCount(), cells);
  }
}

TEST_F(FleetScreens, AShipJoinsAnEmptyPlaceOnly) {
  Fleet().SetMaxShipCount(3);
  Ship first = Dock(), second = Dock("2103");
  auto* editor = Edit();
  editor->ShipInfos[0]->ForceClick();
  EXPECT_EQ(Fleet().GetShipOnCount(), 2);
  editor->ShipInfos[0]->ForceClick();
  EXPECT_EQ(Fleet().GetShipOnCount(), 2) << "the chosen place is taken";
  Tap(editor->TeamShips[2]);
  editor->ShipInfos[0]->ForceClick();
  EXPECT_EQ(Fleet().GetShipOnCount(), 3);
  EXPECT_TRUE(first->CheckWorking() && second->CheckWorking());
}

TEST_F(FleetScreens, AShipLeavesWithItsCrewsConsentAndTheFlagPassesOn) {
  Fleet().SetMaxShipCount(3);
  Ship second = Sail(4);
  auto* editor = Edit();
  int crew = Fleet().GetSailorAmount().Cur;
  Tap(editor->TeamShips[0]);
  Press(editor->object(), "root/Btns/DownBtn");
  EXPECT_EQ(Fleet().GetShipOnCount(), 2) << "not before the answer";
  Answer("root/RightBtn");
  EXPECT_EQ(Fleet().StockSailor, crew);
  EXPECT_EQ(Fleet().GetFlagShipData(), second);
  Tap(editor->TeamShips[1]);
  Press(editor->object(), "root/Btns/DownBtn");
  EXPECT_EQ(Fleet().FlagShipIdx, -1) << "an empty ship leaves at once, and nobody carries the flag";

  Press(editor->object(), "ConfirmBtn");
  EXPECT_EQ(Fleet().StockSailor, crew) << "sailors without a ship are asked about";
  Answer("root/RightBtn");
  EXPECT_EQ(Fleet().StockSailor, 0);
  EXPECT_FALSE(editor->object()->Visible());
}

TEST_F(FleetScreens, AShipWithTreasuresStays) {
  Fleet().AddTreasure(std::make_shared<TreasureData>("tr101", 100, ""));
  auto* editor = Edit();
  Tap(editor->TeamShips[0]);
  Press(editor->object(), "root/Btns/DownBtn");
  EXPECT_EQ(Fleet().GetShipOnCount(), 1);
  EXPECT_TRUE(KeldDialog::Me);
}

TEST_F(FleetScreens, TheFlagFollowsItsShipThroughTheFormation) {
  Fleet().SetMaxShipCount(3);
  Ship flagship = Fleet().GetFlagShipData(), other = Sail(2);
  auto* editor = Edit();
  Press(editor->object(), "root/Btns/PosBtn");
  auto& formation = *editor->TeamEditPanel;
  auto key = [](const Ship& ship) { return Game().GetShipKey(ship.get()); };
  formation.OnDragShipEnd(key(flagship), formation.ShipPosLs[6]->object());
  formation.OnDragShipEnd(key(other), formation.TeamShips[1]->object());
  EXPECT_EQ(formation.TeamShipPos.Get(2), key(flagship)) << "they changed places";
  EXPECT_EQ(formation.TeamShipPos.Get(7), key(other));
  EXPECT_EQ(formation.FlagShipIdx, 2);
  EXPECT_EQ(Fleet().GetShipFormationPos(key(flagship)), 1) << "only a copy so far";
  formation.OnDragShipEnd(key(other), editor->object());
  EXPECT_EQ(formation.TeamShipPos.Get(7), key(other)) << "dropped beside the places";
  formation.OnConfirm();
  EXPECT_EQ(Fleet().GetFlagShipData(), flagship);
  EXPECT_EQ(Fleet().GetShipFormationPos(key(other)), 7);
}

// --- The hub

TEST_F(FleetScreens, TheHubHoldsWhoeverForgetsACaptain) {
  hub = KeldFleetMgrUI::CreatMe(ui->UIRoot.Get(), Note("left"));
  Fleet().RemoveCap(Fleet().GetFlagShipData());
  hub->Kill();
  EXPECT_TRUE(hub);
  EXPECT_EQ(log, "");
  Fleet().AddCap(Fleet().GetFlagShipData(), "8071");
  hub->Kill();
  EXPECT_FALSE(hub);
  EXPECT_EQ(log, "left ");
  KeldDialog::Me->Kill();
  EXPECT_TRUE(UI::IsUIEmpty());
}

TEST_F(FleetScreens, TheHubHoldsNobodyWhereNoCaptainCanBeGiven) {
  Fleet().RemoveCap(Fleet().GetFlagShipData());
  const auto lets = [&](bool onlyWar) {
    hub = KeldFleetMgrUI::CreatMe(ui->UIRoot.Get(), {});
    if (onlyWar) hub->OnlyOpenBattleFleetpanel();
    Press(hub->FleetMgrPanel->object(), "root/QuitBtn");
    const bool gone = !hub;
    if (hub) hub->Leave();
    return gone;
  };
  EXPECT_FALSE(lets(false));
  EXPECT_TRUE(lets(true)) << "the exploring fleet is on another page";
  Global::Main->sceneMgr->CurSceneName = "KeldSeaScene";
  EXPECT_TRUE(lets(false));
  Global::Main->sceneMgr->CurSceneName = "KeldPortScene";
  for (auto& officer : Game().GetEnableSailors()) officer->IsOccupy = 1;
  EXPECT_TRUE(lets(false)) << "everybody is busy";
}

TEST_F(FleetScreens, AtSeaTheFleetStaysAsItIs) {
  Global::Main->sceneMgr->CurSceneName = "KeldSeaScene";
  auto* editor = Edit();
  EXPECT_FALSE(editor->object()->Visible());
  EXPECT_TRUE(KeldDialog::Me);
}

TEST_F(FleetScreens, ThePagesShowTheirLowerPictureWhileTheWindowHasRoomForIt) {
  const Vector2 before = Window::Pixels();
  const auto resize = [](const Object* page) {
    for (const int height : {900, 1000, 900}) {
      Window::SetPixels(500, height);
      Frames(1);
      EXPECT_EQ(On(page, "root/view"), height == 1000) << page->Name() << " " << height;
    }
  };
  hub = KeldFleetMgrUI::CreatMe(ui->UIRoot.Get(), Note("left"));
  resize(hub->ExploreMgrPanel->ExploreFleetInfoPanel->object());
  hub->OpenTradeFleetpanel();
  resize(hub->TradeMgrPanel->TradeMgrPanel->object());
  Window::SetPixels(static_cast<int>(before.x), static_cast<int>(before.y));
}

// --- The carpenter

TEST_F(FleetScreens, WhatPaysDependsOnThePlace) {
  struct Case {
    RepairType type;
    const char* ship;
    std::string supplies, materials;  // notes of the two areas, on whole ships
    bool supplyBtn, iron;
  };
  for (const Case& c : {Case{RepairType::ExploreInPort, "2101", "无需修理", "无需修理", true, false},
                        Case{RepairType::Consume, "2101", "无需修理", "不可使用", true, false},
                        Case{RepairType::Trade, "2102", "不可使用", "无需修理", false, false},
                        Case{RepairType::Battle, "2201", "不可使用", "无需修理", false, true}}) {
    SCOPED_TRACE(static_cast<int>(c.type));
    Ship ship = Dock(c.ship);
    auto* panel = KeldFleetRepairPanel::OpenFor({Game().GetShipKey(ship.get())}, c.type);
    EXPECT_EQ(Shown(panel->object(), "root/All/Consume/Note"), c.supplies);
    EXPECT_EQ(Shown(panel->object(), "root/All/Res/Note"), c.materials);
    EXPECT_EQ(On(panel->object(), "root/All/Consume/Btn"), c.supplyBtn);
    EXPECT_EQ(On(panel->object(), "root/Stock/Iron"), c.iron);
    const Object* row = panel->ShipWidgets[0]->object();
    EXPECT_EQ(On(row, "Btns/ConsumeBtn"), c.supplyBtn);
    EXPECT_EQ(On(row, "Btns/PortBtn/Needs/Iron"), c.iron);
    EXPECT_EQ(row->Find<Button>("Btns/PortBtn")->Interactable(), c.type != RepairType::Consume);
    panel->Kill();
  }
}

TEST_F(FleetScreens, SuppliesMendAsFarAsTheyReach) {
  Ship ship = Fleet().GetFlagShipData();
  ship->ReduceSta(35);
  Fleet().SupAmount.SetCur(2);
  auto* panel = KeldFleetRepairPanel::OpenFor(Fleet().GetShips(), RepairType::Consume);
  Press(panel->ShipWidgets[0]->object(), "Btns/ConsumeBtn");
  EXPECT_EQ(ship->EdtAmount.GetGap(), 15);
  EXPECT_EQ(Fleet().SupAmount.Cur, 0);
  EXPECT_EQ(Shown(panel->object(), "root/Stock/Consume/num"), "0");
  EXPECT_EQ(Shown(panel->ShipWidgets[0]->object(), "Sta/Text"),
            ToText(ship->EdtAmount.Cur) + "/" + ToText(ship->EdtAmount.Max));
}

TEST_F(FleetScreens, AllAtOnceGoesByTheListAndAWarshipAheadPricesIt) {
  Ship first = Dock(), second = Dock(), third = Dock();
  first->ReduceSta(10);
  third->ReduceSta(5);
  auto keys = [](const std::vector<Ship>& ships) {
    std::vector<int> keys;
    for (auto& ship : ships) keys.push_back(Game().GetShipKey(ship.get()));
    return keys;
  };
  SetStock("6101", KeldShipDataCalculator::CalRepairShipCost(RepairCostType::GoldWood, 12).Get("6101"));
  auto* panel = KeldFleetRepairPanel::OpenFor(keys({first, second, third}), RepairType::ExploreInPort);
  Press(panel->object(), "root/All/Res/Btn");
  EXPECT_EQ(first->EdtAmount.GetGap(), 0);
  EXPECT_EQ(third->EdtAmount.GetGap(), 3);
  panel->Kill();

  panel = KeldFleetRepairPanel::OpenFor(keys({Dock("2201"), third}), RepairType::Battle);
  EXPECT_EQ(panel->ResCosts.size(), 3u) << "gold, iron and silver";
}

// --- Levels and cards

TEST_F(FleetScreens, TheLastLevelIsTheLast) {
  Ship ship = Dock("2101");
  while (ship->Level < 19) ship->LevelUp();
  SetStock("6601", 0);
  auto* panel = UI::CreatePanel<KeldShipUpPanel>();
  panel->Init(ship);
  EXPECT_EQ(Shown(panel->object(), "root/Rows/Sta/add"), "+" + ship->ShipCfg->Str("stalv"));
  EXPECT_EQ(Shown(panel->object(), "root/Rows/Cannon/add"),
            Format("+{0}%", RoundToInt(ship->ShipCfg->Float("atklv") * 100)));
  panel->OnLevelUpClick();
  EXPECT_EQ(ship->Level, 19) << "not without gold";
  EXPECT_EQ(Shown(panel->object(), "root/IconSpot/CommonShipIcon/Level/most"), "/20");
  for (auto* mat : {"6601", "6101", "6102", "6103", "6104"}) SetStock(mat, 1'000'000);
  panel->OnLevelUpClick();
  EXPECT_EQ(ship->Level, 20);
  EXPECT_TRUE(On(panel->object(), "root/mats/MaxText"));
  EXPECT_FALSE(On(panel->object(), "root/LevelUpBtn"));
  EXPECT_EQ(Shown(panel->object(), "root/Rows/Sta/add"), "");
  EXPECT_TRUE(panel->CostLs.empty());
}

TEST_F(FleetScreens, EquipmentSaysWhatItDoesInUpToFourLines) {
  Object* rows = Object::Make("Rows", ui->UIRoot.Get());
  for (int i = 1; i <= 4; ++i)
    Object::Make("Text", Object::Make("List" + ToText(i), rows))->Add<Text>(),
        rows->Child(i - 1)->Add<Text>();
  auto shown = [&](const std::string& type) {
    for (auto& [id, row] : KeldConfig::EquipCfg)
      if (row.Str("e_type") == type) {
        KeldEquiIcon::ShowInfos(rows, KeldEquipData(id));
        break;
      }
    int count = 0;
    for (Object* row : rows->Children()) count += row->ActiveSelf();
    return count;
  };
  EXPECT_EQ(shown("Cannon"), 4);
  EXPECT_EQ(Shown(rows, "List1"), "攻击力");
  EXPECT_EQ(shown("ArmSlot"), 1);
}

// --- A lost fleet

TEST_F(FleetScreens, TheReportNamesEveryShipAndLeadsToTheCarpenter) {
  Fleet().SetMaxShipCount(4);
  Sail(2);
  Ship sunk = Sail(5);
  auto report = std::make_shared<KeldFailReportData>("8005", ExploreFailedType::BattleFailed);
  Fleet().UpdateStartSailorCount();
  Fleet().DissolveFleet(*report);
  sunk->SetSta(0);
  for (const char* answer : {"TalkChoice_2/NoBtn", "TalkChoice_2/YesBtn"}) {
    Ref<KeldFailReportDialog> dialog = KeldFailReportDialog::CreatMe(ui->UIRoot.Get(), report);
    Read(dialog->chatObj);
    const Object* card = dialog->ReportWidget->object();
    EXPECT_EQ(Shown(card, "root/sheet/Loss/Ships/num"), "3/4");
    EXPECT_EQ(Shown(card, "root/sheet/Loss/Sunk/num"), "1艘");
    EXPECT_EQ(Shown(card, "root/sheet/Loss/Treasure/num"), "0");
    EXPECT_TRUE(On(card, "root/sheet/Ships/Content/grid5"));
    EXPECT_FALSE(On(card, "root/sheet/Ships/Content/grid3"));
    Press(card, (std::string("root/BotInfoSpot/") + answer).c_str());
    EXPECT_FALSE(dialog);
    EXPECT_EQ(UI::CheckPanel<KeldFleetRepairPanel>(), answer == std::string("TalkChoice_2/YesBtn"));
  }
  EXPECT_EQ(Shown(UI::GetPanel<KeldFleetRepairPanel>()->object(), "root/Title/Text"), "探险舰队修理");
}

}  // namespace
