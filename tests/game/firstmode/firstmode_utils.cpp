// The first mode's shared tools.
#include <gtest/gtest.h>

#include "config/GameConfig.h"
#include "firstmode/world/GameUtils.h"
#include "fixtures/first_game.h"

namespace {

using FirstModeUtils = FirstGame;

TEST_F(FirstModeUtils, EveryRewardGoesWhereItBelongs) {
  const std::string wood = Fleet().MatesBag.Keys().at(0);
  GameUtils::GetMaterials("6701,5;6702,6;6601,7;6093,-8;6751,1;6752,2;6753,3;6754,4;" + wood + ",9", false);
  EXPECT_EQ(Fleet().AdventureReputation, 5);
  EXPECT_EQ(Fleet().BattleReputation, 6);
  EXPECT_EQ(Fleet().GetFlagShipData()->CurSailorNum, 7);
  EXPECT_EQ(Fleet().Gold, -8);
  EXPECT_EQ(Fleet().NationFriend.Values(), (std::vector{1, 2, 3, 4}));
  EXPECT_EQ(Fleet().MatesBag[wood], 9);
  GameUtils::GetMaterials("6091,10;6093,1;6091,3;6092,2", false);
  EXPECT_EQ(std::pair(Fleet().FoodAmount, Fleet().WaterAmount), std::pair(2, 3)) << "the last one counts";
}

TEST_F(FirstModeUtils, ARewardStopsAtWhatIsNoNumber) {
  EXPECT_THROW(GameUtils::GetMaterials("6093,1;6093,x;6093,2", true), ParseError);
  GameUtils::GetMaterials("", false);
  EXPECT_EQ(Fleet().Gold, 1);
}

TEST_F(FirstModeUtils, TextsAndTitles) {
  EXPECT_EQ(GameUtils::GetColorNumber(5), "<color=#00FF00>5</color>");
  EXPECT_EQ(GameUtils::GetColorNumber(-5), "<color=#FF0000>-5</color>");
  EXPECT_EQ(GameUtils::GetColorNumber(0), "0");
  EXPECT_EQ(GameUtils::GetMulMats("6101,3;6091,20", 2), "6101,6;6091,40");

  Table titles("prestige", Json::Parse(R"({"1": {"requirement": 100}, "2": {"requirement": 300}})"));
  GameConfig::PrestCfg = {{1, titles["1"]}, {2, titles["2"]}};
  GameConfig::MaxTitleLevel = 2;
  EXPECT_EQ(GameUtils::GetTitleByRepu(99), 0);
  EXPECT_EQ(GameUtils::GetTitleByRepu(100), 1);
  EXPECT_EQ(GameUtils::GetTitleByRepu(5000), 2);

  GameConfig::NPCTalkCfg = Table("npctalk", Json::Parse(R"({"7": {"message": ["早", "晚"], "part": ["1", "0"],
                                                            "name": ["甲", "乙"], "icon": ["a", "b"]}})"));
  auto lines = GameUtils::GetTalks("7");
  ASSERT_EQ(lines.size(), 2u);
  EXPECT_EQ(lines[1].message + lines[1].part + lines[1].name + lines[1].icon, "晚0乙b");
}

}  // namespace
