// The first mode's shared tools, with a fleet that only writes down what it gets.
#include <gtest/gtest.h>

#include "config/GameConfig.h"
#include "engine/base/Log.h"
#include "firstmode/world/GameUtils.h"

namespace {

class Fleet : public RewardedFleet {
 public:
  int AddAdvReputation(int num) override { return Note("adventure", num); }
  int AddBattleReputation(int num) override { return Note("battle", num); }
  int ChangeSailorNum(int num) override { return Note("sailors", num); }
  void AdjustSailor() override { got += "spread "; }
  int AddGold(int num) override { return Note("gold", num); }
  void SetNationFriend(const std::string& nation, int add) override { Note(nation, add); }
  int AddMate(const std::string& id, int num) override { return Note(id, num); }
  void LoadFoodWaterAverage(int food, int water) override {
    got += Format("food {0} water {1} ", food, water);
  }

  std::string got;

 private:
  int Note(const std::string& what, int num) {
    got += Format("{0} {1} ", what, num);
    return num;
  }
};

Fleet fleet;
std::string shown;

class FirstModeUtils : public testing::Test {
 protected:
  static void SetUpTestSuite() {
    GameUtils::MyFleet.Set([]() -> RewardedFleet* { return &fleet; });
    GameUtils::ShowMats.Set([](const std::string& mats) { shown = mats; });
  }
  static void TearDownTestSuite() {
    GameUtils::MyFleet.Set(nullptr);
    GameUtils::ShowMats.Set(nullptr);
  }
  void SetUp() override { fleet.got = shown = ""; }

  static std::string Get(const std::string& mats) {
    fleet.got.clear();
    GameUtils::GetMaterials(mats, false);
    return fleet.got;
  }
};

TEST_F(FirstModeUtils, EveryRewardGoesWhereItBelongs) {
  ExpectFault("no HeadPanel yet");
  EXPECT_EQ(Get("6701,5;6702,6;6601,7;6093,-8;3001,9"),
            "adventure 5 battle 6 sailors 7 spread gold -8 3001 9 ");
  EXPECT_EQ(Get("6751,1;6752,2;6753,3;6754,4"), "31001 1 31002 2 31003 3 31004 4 ");
  EXPECT_EQ(Get("6091,10;6092,0"), "food 0 water 10 ");
  EXPECT_EQ(Get("6091,10;6093,1;6091,3;6092,2"), "gold 1 food 2 water 3 ") << "the last one counts";
  EXPECT_EQ(Get("6092,0"), "");
  EXPECT_EQ(shown, "");
  GameUtils::GetMaterials({{"6093", 3}, {"3001", 2}}, true);
  EXPECT_EQ(shown, "6093,3;3001,2");
}

TEST_F(FirstModeUtils, ARewardStopsAtWhatIsNoNumber) {
  ExpectFault("no HeadPanel yet");
  EXPECT_THROW(GameUtils::GetMaterials("6093,1;6093,x;6093,2", true), ParseError);
  EXPECT_EQ(fleet.got, "gold 1 ");
  EXPECT_EQ(Get(""), "");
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
