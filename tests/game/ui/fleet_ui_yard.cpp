// The shipyard and its dock, by taps in the real town: what an order costs and gives, and that a refusal
// takes nothing.
#include <algorithm>

#include "fixtures/home_port.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/fleet/ShipBuildLine.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/scene/KeldPortBuildingBase.h"
#include "game/state/KeldForceData.h"
#include "ui/fleet/yard/KeldDockMgrUI.h"
#include "ui/fleet/yard/KeldEquipBuildPanel.h"
#include "ui/fleet/yard/KeldShipStockPanel.h"
#include "ui/fleet/yard/ShipBuildingInfoPanel.h"
#include "ui/fleet/yard/ShipyardPanel.h"
#include "ui/port/ForceGatherWidget.h"

namespace KeldSea {

namespace {

class Shipyard : public HomePort {
 protected:
  void SetUp() override {
    HomePort::SetUp();
    for (int key : Game().GetAllBagShipsKey()) Game().RemoveShip(key);
  }
  static void Enter(int level = 1) {
    auto building = KeldPortMain::me->GetBuilding("kxb_003");
    while (building->buildingData->Lv < level) building->buildingData->LevelUp();
    KeldPortMain::me->EnterBuilding(building.get());
  }
  static ShipBuildLine& Line() { return *ShipBuildLine::me; }
  static void TapSlip(int number) { Tap(Format("BuildLineInfo[{0}]/root/ClickArea", number)); }
  static void Ask(const char* answer) {
    Tap("body/UI/btn_Boss");
    EXPECT_TRUE(Hear("fnchat59"));
    Tap(answer);
  }
  static void Order(const char* what) {
    Ask(what);
    Tap("Detail/BuildBtn");
  }
  static void FillDock(const char* id, int count) {
    while (count-- > 0) Game().AddShip(std::make_shared<KeldShipData>(id));
  }
  static void FillBag(std::initializer_list<const char*> ids) {
    for (const char* id : ids) Game().AddEquipToBag(std::make_shared<KeldEquipData>(id));
  }
};

TEST_F(Shipyard, AShipIsPaidForWaitedForAndCollected) {
  Enter(3);
  EXPECT_EQ(TextAt("FleetInfo/BG/Info/Num"), "0/2");
  EXPECT_EQ(TextAt("BuildLineInfo[3]/root/Locked"), "造船厂5级解锁");
  TapSlip(3);
  EXPECT_FALSE(KeldNpcChat::Me);

  int gold = Gold(), wood = Have(KeldConfig::WoodId);
  TapSlip(2);
  EXPECT_TRUE(Hear("fnchat59"));
  Tap("制作船只");
  Tap("Detail/BuildBtn");
  EXPECT_EQ(gold - Gold(), 500);
  EXPECT_EQ(wood - Have(KeldConfig::WoodId), 100);
  EXPECT_EQ(Line().ShipBuildingLs.Keys(), std::vector{1});
  EXPECT_EQ(TextAt("BuildLineInfo[2]/root/ShipIcon/Slider/Num"), "00:02:00");

  PassSeconds(119);
  EXPECT_EQ(TextAt("BuildLineInfo[2]/root/ShipIcon/Slider/Num"), "00:00:01");
  PassSeconds(1);
  EXPECT_EQ(TextAt("BuildLineInfo[2]/root/ShipIcon/Slider/Finish"), "完成");
  Tap("IndoorBotGroup/LvUpBtn");
  EXPECT_TRUE(Hear("fnchat331"));
  Tap("好的");

  TapSlip(2);
  EXPECT_TRUE(Hear("fnchat264", "椰子壳号"));
  Tap("好的");
  ASSERT_EQ(Game().GetAllBagShips().size(), 1u);
  EXPECT_EQ(Game().GetAllBagShips()[0]->ID, "2106");
  EXPECT_EQ(Line().GetShipBuildCount("2106"), 1);
  EXPECT_EQ(TextAt("FleetInfo/BG/Info/Num"), "0/2");
}

TEST_F(Shipyard, RefusalsTakeNothing) {
  Enter();
  Tap("IndoorBotGroup/Dock");
  EXPECT_TRUE(Hear("fnchat50"));
  Tap("好的");

  KeldForceData::Me->UseMate(KeldConfig::GoldID, Gold() - 499);
  int wood = Have(KeldConfig::WoodId), copper = Have(KeldConfig::CopperId);
  for (auto [what, talk] : {std::pair{"制作船只", "fnchat262"}, {"制作装备", "fnchat263"}}) {
    Order(what);
    EXPECT_TRUE(Hear(talk));
    EXPECT_TRUE(Seen::ByPath("Price/Gold/num")[0]->Get<Text>()->GetText().starts_with("<color=#FF0000>"));
    Tap("root/BackBtn");
  }
  EXPECT_FALSE(Line().CheckIsBuilding());
  EXPECT_EQ(std::tuple(Gold(), Have(KeldConfig::WoodId), Have(KeldConfig::CopperId)),
            std::tuple(499, wood, copper));

  KeldGameUtils::GetMat(KeldConfig::GoldID, 100000, false);
  Order("制作装备");
  Ask("制作船只");
  EXPECT_TRUE(Hear("fnchat266"));
  Tap("制作装备");
  EXPECT_TRUE(Hear("fnchat312"));
  Tap("取消");
  EXPECT_EQ(Gold(), 93499);

  PassSeconds(60);
  FillDock("2106", 32);
  TapSlip(1);
  EXPECT_TRUE(Reads("当前船坞容量达到上限，无法领取"));
  EXPECT_TRUE(Line().CheckCanReceive());
  Game().RemoveShip(Game().GetAllBagShipsKey()[0]);
  TapSlip(1);
  EXPECT_TRUE(Hear("fnchat286", "吵架炮"));
  EXPECT_EQ(Game().EquipBag.size(), 1u);
}

// All ships can be broken up, and all gold spent.
TEST_F(Shipyard, WhoHasNothingLeftBuildsAShipOutOfWhatHomeYields) {
  auto& force = *KeldForceData::Me;
  KeldGameUtils::GetMainPortData()->SetNation(force.Nation);
  force.BuildData();
  for (auto& id : force.MatsDic.Keys()) force.UseMate(id, Have(id));
  PassSeconds(600);
  KeldGameUtils::GetMats(ForceGatherWidget::TakeAll(), false);
  Enter();
  Order("制作船只");
  EXPECT_TRUE(Line().CheckIsBuilding());
}

TEST_F(Shipyard, TheRoomsSignsAreAwayWhileItsNextLevelIsTalkedOf) {
  Enter();
  Tap("IndoorBotGroup/LvUpBtn");
  EXPECT_TRUE(Hear("fnchat54"));
  EXPECT_FALSE(CanTap("IndoorBotGroup/Dock"));
  EXPECT_TRUE(Seen::ByPath("InfoLeft/Level").empty());
  Tap("取消");
  EXPECT_TRUE(CanTap("IndoorBotGroup/LvUpBtn"));
  EXPECT_EQ(Seen::ByPath("InfoLeft/Level").size(), 1u);
}

TEST_F(Shipyard, StoppingReturnsNothingAndComesTooLateForWhatIsFinished) {
  Enter();
  Order("制作船只");
  int gold = Gold();
  TapSlip(1);
  EXPECT_TRUE(Reads("是否要终止【椰子壳号】的建造？建造的花费不会返还"));
  Tap("KeldHintChoicePanel/root/LeftBtn");
  EXPECT_TRUE(Line().CheckIsBuilding());
  TapSlip(1);
  Confirm();
  EXPECT_FALSE(Line().CheckIsBuilding());
  EXPECT_EQ(Gold(), gold);

  Order("制作装备");
  TapSlip(1);
  PassSeconds(60);
  Confirm();
  EXPECT_TRUE(Reads("建造已完成，不可取消建造"));
  Tap("KeldHintPanel/root/ConfirmBtn");
  EXPECT_TRUE(Shows("Button/Button_get"));
}

TEST_F(Shipyard, WhatIsLockedComesLastAndSaysWhy) {
  Enter(5);
  KeldForceData::Me->AddShipFrag("2112", 2);
  KeldForceData::Me->AddShipFrag("2114", 4);
  Ask("制作船只");
  auto& ships = *KeldUIManager::GetPanel<ShipyardPanel>()->SelectPanel;
  std::string order;
  for (auto& ship : ships.Shown) order += ship->ID + " ";
  EXPECT_EQ(order, "2106 2107 2108 2109 2110 2111 2117 2112 2113 2114 2115 2116 ");
  for (auto [index, reason] :
       {std::pair{5, ""}, {7, "图纸数量2/4"}, {8, "造船厂6级解锁"}, {9, "造船厂6级解锁"}}) {
    ships.Select(ships.Shown[index]);
    Frames(14);
    EXPECT_EQ(TextAt("Costs/Unlock"), reason);
    EXPECT_EQ(CanTap("Detail/BuildBtn"), !*reason);
  }
  Tap("Select/btn/right");
  Tap("Tabs/Battle");
  EXPECT_EQ(ships.Cur->ID, "2204");
  Tap("Select/btn/left");  // the page has stayed
  EXPECT_TRUE(Shows("grid0/SelectShipIcon/LightUp"));
  Tap("root/BackBtn");

  Ask("制作装备");
  auto& pieces = KeldUIManager::GetPanel<KeldEquipBuildPanel>()->BuildSelect->Shown;
  EXPECT_EQ(pieces.size(), KeldConfig::EquipCfg.Count() - 1);
  EXPECT_EQ(pieces[0]->Id + pieces[1]->Id + pieces[2]->Id, "e1001e3001e1002");
  EXPECT_TRUE(std::ranges::is_sorted(pieces, {}, [](auto& piece) { return piece->Cfg->Int("e_lv"); }));
}

TEST_F(Shipyard, APieceSaysWhichPlacesItFits) {
  Enter(5);
  Ask("制作装备");
  auto& list = *KeldUIManager::GetPanel<KeldEquipBuildPanel>()->BuildSelect;
  for (auto [id, kind] : {std::pair{"e1002", "火炮"}, {"e2001", "甲板炮"}, {"e3002", "装甲"}}) {
    list.Select(*std::ranges::find(list.Shown, id, [](auto& piece) { return piece->Id; }));
    EXPECT_EQ(TextAt("Sheet/Kind"), kind);
  }
}

TEST_F(Shipyard, TheDockFiltersAndRecyclesShips) {
  FillDock("2201", 16);
  FillDock("2106", 1);  // sorted last: alone on the second page
  Enter();
  Tap("IndoorBotGroup/Dock");
  Tap("Btns/EquipPage");
  EXPECT_TRUE(Reads("现在没有装备"));
  auto& grid = *KeldUIManager::GetPanel<KeldShipStockPanel>()->Grid;
  EXPECT_EQ(TextAt("Grid/Num"), "17/32");

  Tap("Grid/btn/right");
  Tap("grid0/SelectShipIcon/Btn");
  int gold = Gold();
  Tap("Detail/RecycleBtn");
  Tap("KeldHintChoicePanel/root/LeftBtn");
  EXPECT_EQ(Gold(), gold);
  Tap("Detail/RecycleBtn");
  Confirm();
  EXPECT_EQ(Gold() - gold, 350);
  EXPECT_EQ(TextAt("Grid/Num"), "16/32");
  EXPECT_EQ(grid.pageView->curPage, 0);
  EXPECT_EQ(grid.Cur, grid.Shown[0]);

  Tap("KeldFilterWidget/Btn");
  Tap("商船");
  EXPECT_TRUE(grid.Shown.empty());
  EXPECT_EQ(TextAt("RecycleBtn/num"), "14700");
  Tap("FilterBoard/FilterBtn[4]");
  EXPECT_EQ(grid.Shown.size(), 16u);
}

TEST_F(Shipyard, TheLastPieceClosesTheDock) {
  FillBag({"e3001", "e1002"});
  Enter();
  Tap("IndoorBotGroup/Dock");
  EXPECT_EQ(Game().EquipBag[0]->Id, "e1002") << "the bag stays sorted";
  EXPECT_EQ(Seen::ByPath("Btns/EquipPage/Text")[0]->Get<Text>()->GetColor(), KeldDockMgrPanel::SelectCol);
  Tap("Btns/ShipPage");
  EXPECT_TRUE(Reads("现在没有空余的船只"));
  int gold = Gold();
  for (int piece = 0; piece < 2; ++piece) {
    Tap("Detail/RecycleBtn");
    Confirm();
  }
  EXPECT_EQ(Gold() - gold, 23450 + 1400);
  EXPECT_TRUE(Game().EquipBag.empty());
  EXPECT_FALSE(Shows("KeldDockMgrPanel"));
  EXPECT_TRUE(CanTap("IndoorBotGroup/Dock"));
}

TEST_F(Shipyard, ThePopUpOfASlipStopsOnlyAtTheSecondTap) {
  Line().AddShip(0, ShipBuildData::CreatShipBuildData("2106", 30));
  auto* panel = KeldUIManager::CreatePanel<ShipBuildingInfoPanel>();
  panel->Init(0);
  std::string log;
  panel->StopCb = [&](int) { log += "stop "; };
  panel->GetCb = [&](int) { log += "get "; };
  panel->CancelCb = [&] { log += "cancel "; };
  EXPECT_EQ(TextAt("ShipInfo/root/Slider"), "00:30:00");
  for (const char* button : {"Stop", "Cancel", "Stop", "Stop"}) Tap(Format("root/{0}Btn", button));
  PassSeconds(1800);
  PassDays(1);
  EXPECT_EQ(TextAt("ShipInfo/root/Slider"), "建造完成");
  Tap("root/GetBtn");
  Tap("root/CancelBtn");
  EXPECT_EQ(log, "stop get cancel ");
}

}  // namespace

}  // namespace KeldSea
