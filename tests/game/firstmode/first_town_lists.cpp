// The paged lists of the first mode's wharf and workshop, at the edges of their pages.
#include "firstmode/screens/maps/MapWidgets.h"
#include "fixtures/first_town.h"

using BySight::Reads;
using BySight::Shows;
using BySight::Tap;

class FirstTownLists : public FirstTown {};

TEST_F(FirstTownLists, TheDocksLastPageAlwaysHasAnEmptyPlace) {
  Visit("32102");
  for (int i = 0; i < 10; ++i) Fleet().AddShipToBag(std::make_shared<ShipData>("2101"));
  Open("Wharf"), SpeakTo("GuardBtn");
  EXPECT_FALSE(IsPressable("ShipRepairButton"));  // nothing is broken
  Tap("DockButton");
  auto laidUp = [] { return Seen::ByPath("BagShipSlot/ShipPos/WgarfShipWidget").size(); };
  EXPECT_EQ(Reads("SpaceNum"), "10/16");
  EXPECT_FALSE(Shows("LeftPageButton"));
  Tap("RightPageButton");
  EXPECT_EQ(laidUp(), 5u);
  Tap("pos0/BagShipSlot/ShipPos/WgarfShipWidget");
  EXPECT_EQ(Reads("ShipName"), "椰壳快艇 C级");
  EXPECT_TRUE(Shows("slot0/ShipSlot/Highlight"));  // a laid-up ship takes no choice away
  Tap("RightPageButton");
  EXPECT_EQ(laidUp(), 0u);
  EXPECT_FALSE(Shows("RightPageButton"));
}

TEST_F(FirstTownLists, TheFlagshipsMarkIsOnItsOwnPageAndATurnChoosesThePagesFirstShip) {
  Visit("32103", "2101;2101;2101;2101;2101;2101;2101;2105;flagship,9;6093,100000");
  ASSERT_EQ(Fleet().GetShipFlag(Fleet().GetFlagShipData()), 8);
  Open("Workshop"), SpeakTo("btn_Engineer"), Tap("LvUpButton");
  auto isMarked = [] { return Seen::ByPath("Grids").at(0)->GetBelow<MarkWidget>()->object()->Visible(); };
  EXPECT_FALSE(isMarked());
  Tap("RightPageButton");
  EXPECT_TRUE(isMarked());
  EXPECT_EQ(Reads("ShipName"), "信风帆船");
  EXPECT_FALSE(Shows("pos1"));
  Tap("LeftPageButton");
  EXPECT_FALSE(isMarked());
  EXPECT_EQ(Reads("ShipName"), "勘误号");
}

// A missing picture is a fault, and so fails the test.
TEST_F(FirstTownLists, EveryShipAndPieceCanBeChosenAndThePriceDecidesToTheCoin) {
  Visit("32103");
  Port().buildShips = GameConfig::ShipCfg.Keys();
  Port().buildEquips = {};
  for (auto& [id, row] : GameConfig::EquipCfg)
    if (row.Int("e_price") > 0) Port().buildEquips.push_back(id);
  for (auto& [id, row] : GameConfig::TechnologyCfg) Fleet().TechnologyTree.Set(id, true);
  auto chooseAll = [](const std::string& widget) {
    size_t seen = 0;
    do {
      for (int i = 0; Shows(Format("pos{0}/{1}", i, widget)); ++i, ++seen) {
        const std::string cell = Format("pos{0}/{1}", i, widget);
        Tap(cell);
        const int price = ParseInt(Reads("CostData"));
        for (int gold : {price - 1, price}) {
          Fleet().Gold = gold, Tap(cell);
          EXPECT_EQ(IsPressable("AutomaticReportButton"), gold == price) << widget << seen;
        }
      }
    } while (BySight::TapAny({"RightPageButton"}));
    Seen::ByPath("QuitBtn").back()->Get<Button>()->Press(), Tap("CancelButton");
    return seen;
  };
  Open("Workshop"), SpeakTo("btn_Boss"), Tap("ProductionButton");
  EXPECT_EQ(Reads("QualityData"), "SS");
  EXPECT_EQ(chooseAll("ShipWidget"), Port().buildShips.size());
  SpeakTo("btn_Engineer"), Tap("BuildButton");
  EXPECT_EQ(chooseAll("EquipWidget"), Port().buildEquips.size());
}
