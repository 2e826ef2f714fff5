// The calendar and what counts by it.
#include <gtest/gtest.h>

#include "config/KeldConfig.h"
#include "core/values/TimeTag.h"
#include "core/values/TimeTagTools.h"
#include "game/state/KeldSeaDate.h"

namespace KeldSea {
namespace {

long long second = 1000;

class Calendar : public testing::Test {
 protected:
  void SetUp() override {
    TimeTagTools::Clock = [] { return TimeTagTools::TimeTagToDateTime(second); };
    date = MakeHeld<KeldSeaDate>(0);
  }
  void TearDown() override { TimeTagTools::Clock = nullptr; }
  Shared<KeldSeaDate> date;
};

TEST_F(Calendar, EveryYearHas365Days) {
  struct {
    int day;
    const char* text;
  } cases[] = {{0, "300年1月6日"},   {25, "300年1月31日"}, {26, "300年2月1日"},  {359, "300年12月31日"},
               {360, "301年1月1日"}, {365, "301年1月6日"}, {400, "301年2月10日"}};
  for (auto& c : cases) {
    date->JumpToDay(c.day);
    EXPECT_EQ(date->ToString(), c.text);
  }
  date->JumpToDay(0);
  for (int day = 1; day < 800; ++day) {
    date->NextDay();
    HMDDate same;
    KeldSeaDate::GetHMD(day, same);
    ASSERT_EQ(date->ToString(), same.ToString());
  }
}

TEST_F(Calendar, CountsTheDaysThatAreLeft) {
  auto on = [&](int month, int day) { date->HMD = {day, month, 300}; };
  on(1, 6);
  EXPECT_EQ(date->GetMonthRemainDays(), 26);
  on(2, 10);
  EXPECT_EQ(date->GetSeasonRemainDays(), 50);
  on(3, 31);
  EXPECT_EQ(date->GetSeasonRemainDays(), 1);
  on(4, 1);
  EXPECT_EQ(date->GetSeasonRemainDays(), 91);
  on(5, 1);
  EXPECT_EQ(date->GetHalfYearRemainDays(), 61);
  on(7, 1);
  EXPECT_EQ(date->GetHalfYearRemainDays(), 184);
  on(2, 1);
  EXPECT_EQ(TimeTagTools::GetSeasonOfYear(), 4);
  on(12, 1);
  EXPECT_EQ(TimeTagTools::GetSeasonOfYear(), 4);
}

TEST_F(Calendar, A_DayTakes750Steps) {
  for (int i = 0; i < 749; ++i) ASSERT_FALSE(date->GameDayUpdate());
  // Single steps add up to a hair below or above 15 s.
  EXPECT_TRUE(date->GameDayUpdate() || date->GameDayUpdate());
  EXPECT_EQ(date->GameLastDays, 1);
}

TEST_F(Calendar, TellsEachListenerOnceAndOnlyOfNewSeconds) {
  ExpectFault("重复注册");
  ExpectFault("没有注册过这个回调");
  int days = 0, seconds = 0;
  SimpleCallback_Int onDay = [&](int) { ++days; };
  SimpleCallback_Long onSecond = [&](long long) { ++seconds; };
  EXPECT_TRUE(date->RegisterRefreshDataCb(onDay));
  EXPECT_FALSE(date->RegisterRefreshDataCb(onDay));
  date->RegisterRefreshDataCb_Real(onSecond);
  date->JumpDays(9);
  date->UpdateClock();
  ++second;
  date->UpdateClock();
  EXPECT_EQ(days, 1);
  EXPECT_EQ(seconds, 1);
  EXPECT_TRUE(date->UnRegisterRefreshDataCb(onDay));
  EXPECT_FALSE(date->UnRegisterRefreshDataCb(onDay));
}

TEST_F(Calendar, PeriodsKeepTheirRest) {
  long long tag = 1000;
  date->TimeTag = 1299;
  EXPECT_EQ(TimeTagTools::GetTimeTagCount(300, tag), 0);
  date->TimeTag = 1650;
  EXPECT_EQ(TimeTagTools::GetTimeTagCount(300, tag), 2);
  EXPECT_EQ(tag, 1600);
  tag = 86399;
  date->TimeTag = 86400;
  EXPECT_EQ(TimeTagTools::GetIntTimeTagCount(86400, tag), 1);
  date->TimeTag = 172799;
  EXPECT_EQ(TimeTagTools::GetIntTimeTagCount(86400, tag), 0);
  EXPECT_EQ(TimeTagTools::GetIntPointTimeRemain(86400), 1);
  tag = RealTimeTag_Int::Unset;
  EXPECT_EQ(TimeTagTools::GetTimeTagCount(300, tag), 0);  // never set
}

TEST_F(Calendar, ProcessesEndOnTheirDay) {
  DayProcessData siege(10, 3);
  date->JumpToDay(12);
  EXPECT_FALSE(siege.CheckComplete());
  EXPECT_EQ(siege.GetRemainDays(), 1);
  date->JumpToDay(13);
  EXPECT_TRUE(siege.CheckComplete());
  EXPECT_EQ(siege.GetProcess(), 1);
}

}  // namespace
}  // namespace KeldSea
