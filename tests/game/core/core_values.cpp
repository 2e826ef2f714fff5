#include <gtest/gtest.h>

#include <cmath>

#include "core/values/DateTime.h"
#include "core/values/DeepthData.h"
#include "core/values/PairDataInt.h"
#include "core/values/TimeTag.h"
#include "engine/base/Log.h"

using namespace KeldSea;

static void ExpectPair(const PairDataInt& pair, int cur, int max) {
  EXPECT_EQ(pair.Cur, cur);
  EXPECT_EQ(pair.Max, max);
}

TEST(PairDataInt, ChangesStayWithinItsLimits) {
  PairDataInt pair(30, 50);
  EXPECT_EQ(pair.CheckValue(99), 50);
  EXPECT_EQ(pair.AddCur(-40), 0);
  pair.SetCur(80);
  ExpectPair(pair, 50, 50);
  EXPECT_EQ(pair.AddCur(2147483647), 50);
  pair.ChangeMax(20);
  ExpectPair(pair, 20, 20);
  pair.SetCur(-3);
  ExpectPair(pair, 0, 20);
  ExpectPair(PairDataInt(1, 2) + PairDataInt(3, 4), 4, 6);
  ExpectPair(PairDataInt(1, 2) * 3, 3, 6);
}

TEST(PairDataInt, KeepsItsRatio) {
  struct {
    PairDataInt pair;
    int max, cur;
  } cases[] = {{{25, 50}, 80, 40}, {{1, 4}, 10, 2}, {{0, 0}, 10, 0}, {{7, 7}, 0, 0}};
  for (auto& c : cases) {
    c.pair.ChangeMaxKeepRat(c.max);
    ExpectPair(c.pair, c.cur, c.max);
  }
}

TEST(PairDataInt, WrongValuesAreLoggedAndKept) {
  ClearLogErrors();
  PairDataInt pair("60,50");
  ExpectPair(pair, 60, 50);
  pair.ChangeMax(-1);
  ExpectPair(pair, 60, 50);
  EXPECT_EQ(LogErrors(), (std::vector<std::string>{"Pair数据不符合要求！", "不可设最大值为负"}));
  ClearLogErrors();
  EXPECT_THROW(PairDataInt("60"), ParseError);
  EXPECT_THROW(SurpassDataInt("1,2"), ParseError);
}

TEST(PairDataInt, TextsAndRatios) {
  EXPECT_EQ(PairDataInt(30, 500000).ToString(), "30/50万");
  EXPECT_EQ(PairDataInt("30,50").SaveToJson(), "30,50");
  EXPECT_EQ(PairDataInt(2, 3).GetRat(), 0.67f);
  EXPECT_TRUE(std::isnan(PairDataInt().GetRat()));
}

TEST(SurpassDataInt, PassesTheLimitThatThePlayerSees) {
  SurpassDataInt stock("12,10,20");
  EXPECT_TRUE(stock.CheckFull());
  EXPECT_EQ(stock.ToString(), "<color=#FF8E00>12</color>/10");
  EXPECT_EQ(stock.GetRat(), 1.2f);
  EXPECT_EQ(stock.AddCur(100), 20);
  EXPECT_EQ(stock.SaveToJson(), "20,10,20");
  ClearLogErrors();
  stock.SetSurMax(30);
  EXPECT_EQ(stock.SurMax, 30);
  EXPECT_EQ(LogErrorCount(), 1);
  ClearLogErrors();
}

TEST(DeepthData, NeverGoesBelowZero) {
  DeepthData depth;
  depth.ReduceDeepth();
  depth.AddDeepth();
  EXPECT_FALSE(depth.CheckDeepth());
  depth.ReduceDeepth();
  EXPECT_TRUE(depth.CheckDeepth());
}

TEST(TimeTag, SavesItsValueAndTag) {
  EXPECT_EQ(TimeTag_Int(5).SaveToJson(), "5,2147483647");
  RealTimeTag_Float tag(0.125f);
  EXPECT_EQ(tag.SaveToJson(), "0.12,9223372036854775807");
  EXPECT_TRUE(RealTimeTag_Float(tag.SaveToJson()).IsUnset());
  tag.SetTimeTag(1700000000000);
  tag.ChangeValue(3);
  EXPECT_EQ(tag.SaveToJson(), "3,1700000000000");
  EXPECT_EQ(RealTimeTag_Int("7,1700000000000").TimeTag, 1700000000000);
  EXPECT_THROW(TimeTag_Int("5"), ParseError);
}

TEST(DateTime, KnowsItsDate) {
  DateTime date(2023, 7, 15, 9, 5, 30);
  EXPECT_EQ(date.Ticks, 638250087300000000);
  EXPECT_EQ(date.Year() * 10000 + date.Month() * 100 + date.Day(), 20230715);
  EXPECT_EQ(date.Hour() * 10000 + date.Minute() * 100 + date.Second(), 90530);
  EXPECT_EQ(DateTime(1970, 1, 1).Ticks, DateTime::UnixEpoch);
  EXPECT_EQ(DateTime(2024, 2, 28).AddSeconds(86400).Day(), 29);
}
