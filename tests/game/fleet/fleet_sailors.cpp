#include "fixtures/fleet_tables.h"
#include "game/fleet/KeldAbilityCalculator.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldSailorTools.h"

namespace KeldSea {
namespace {

using Sailors = FleetTables;
using Mats = KeldSailorTools::Mats;

void Raise(KeldSailorData& sailor, int level) {
  while (sailor.lv < level) sailor.LevelUp();
}

TEST_F(Sailors, BeginWithTheirFirstAbilities) {
  KeldSailorData sailor("8070");
  EXPECT_EQ(sailor.SailorAbillityDic.Keys(), (std::vector<int>{1, 3}));
  EXPECT_EQ(sailor.SeaBattleSkill(), "s1");
  EXPECT_EQ(sailor.LandBattleSkill(), "0");
  EXPECT_EQ(sailor.SaveToJson().Write(),
            R"({"infos":"8070;1;0;1;0;0","abi":{"1":"es1,1","3":"sta1,1"},"ssa":"s1,1","lta":"t1,1"})");
  EXPECT_TRUE(sailor.CheckReset());
}

TEST_F(Sailors, RiseWithinTheirLimits) {
  KeldSailorData sailor("8070");
  auto ability = sailor.SailorAbillityDic[1];
  sailor.LvUpAbility(ability);  // not at level 1
  EXPECT_EQ(LogErrors(), std::vector<std::string>{"该能力不可升级：es1"});
  Raise(sailor, 5);
  sailor.LvUpAbility(ability);
  sailor.LvUpSkillAbility(sailor.SeaSkillAbi);
  EXPECT_EQ(ability->Id + ability->SaveToJson().AsString(), "es1es1,2");
  EXPECT_EQ(sailor.SeaBattleSkill(), "s2");
  EXPECT_FALSE(sailor.CheckReset());

  EXPECT_TRUE(sailor.CanStarUp());
  sailor.StarUp();
  EXPECT_EQ(sailor.GetMaxLevel(), 30);
  ClearLogErrors();
  sailor.StarUp();  // needs level 10
  EXPECT_EQ(sailor.star, 2);
  Raise(sailor, 30);
  sailor.LevelUp();
  EXPECT_EQ(sailor.lv, 31);
  EXPECT_EQ(LogErrors(), (std::vector<std::string>{"当前不可升星", "当前不可升级"}));

  sailor.Reset();
  EXPECT_TRUE(sailor.CheckReset());
  EXPECT_EQ(sailor.SeaBattleSkill(), "s1");
}

TEST_F(Sailors, ComeBackFromASaveWithTheirLimits) {
  KeldSailorData sailor("8070");
  Raise(sailor, 5);
  sailor.StarUp();
  sailor.LvUpAbility(sailor.SailorAbillityDic[3]);
  sailor.SetOccupy(std::make_shared<SailorAllotData>(SailorAllotType::ExploreFleet));
  KeldSailorData loaded(Json::Parse(sailor.SaveToJson().Write()));
  EXPECT_EQ(loaded.SaveToJson(), sailor.SaveToJson());
  EXPECT_EQ(loaded.GetMaxLevel(), 30);
  EXPECT_EQ(loaded.SailorAbillityDic[1]->MaxLv, 3);
  EXPECT_EQ(loaded.allotData->AllotType, SailorAllotType::ExploreFleet);
  for (const char* damaged : {R"({"infos":"8070;x","abi":{}})", R"({"infos":"8070;1;0;1;0;0"})"})
    EXPECT_THROW(KeldSailorData(Json::Parse(damaged)), ParseError) << damaged;
}

TEST_F(Sailors, AbilitiesAddUp) {
  KeldSailorData sailor("8070"), trader("8071");
  sailor.SailorAbillityDic[1]->Lv = 3;
  sailor.lv = 20;
  EXPECT_FLOAT_EQ(KeldAbilityCalculator::GetSailSpeedRat(sailor), 0.14f);
  EXPECT_FLOAT_EQ(KeldAbilityCalculator::GetStaRat(sailor), 0.2f);
  EXPECT_EQ(KeldAbilityCalculator::GetFAtkRat(sailor), 0);
  EXPECT_EQ(KeldAbilityCalculator::GetMoralAddDay(trader), 2);  // 2.5 of the first alone
  EXPECT_EQ(KeldAbilityCalculator::GetMoralAddDay(sailor), 0);
  EXPECT_EQ(KeldAbilityCalculator::GetTradeCapAbils(trader).size(), 1u);
  EXPECT_EQ(KeldAbilityCalculator::GetAbilityValueStr(0.125f, "es1"), "12.5%");
  EXPECT_EQ(KeldAbilityCalculator::GetAbilityValueStr(3, "esr1"), "3天");
}

TEST_F(Sailors, WhatWasInvestedComesBack) {
  KeldSailorData sailor("8070");
  EXPECT_EQ(KeldSailorTools::GetSailorCulMats(sailor), (Mats{{"SA8070", 30}}));
  EXPECT_TRUE(KeldSailorTools::GetSailorRestMats(sailor).Empty());

  sailor.lv = 4;
  sailor.star = 3;
  sailor.SailorAbillityDic[1]->Lv = 3, sailor.SailorAbillityDic[3]->Lv = 2;
  sailor.SeaSkillAbi->Lv = sailor.LandTroopAbi->Lv = 2;
  Mats all{{"1011", 6}, {"1013", 4}, {"SA8070", 8 + 7 + 7}, {"2013", 9}, {"2012", 5 + 5}, {"2011", 6}};
  EXPECT_EQ(KeldSailorTools::GetMainRoleCulMats(sailor), all);
  EXPECT_EQ(KeldSailorTools::GetSailorRestMats(sailor),
            (Mats{{"SA8070", 22}, {"2013", 9}, {"2012", 10}, {"2011", 6}}));
  EXPECT_EQ(KeldSailorTools::GetSailorCulMats(sailor).Get("SA8070"), 52);
  EXPECT_EQ(KeldSailorTools::GetSailorConvertCost(sailor), (Mats{{"6601", 80000}}));
}

}  // namespace
}  // namespace KeldSea
