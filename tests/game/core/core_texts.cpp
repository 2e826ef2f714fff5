#include <gtest/gtest.h>

#include "core/tLog.h"
#include "core/values/LongExtend.h"
#include "core/values/StringExtend.h"
#include "engine/base/Log.h"

TEST(tLog, WritesTheTagFirstAndHonoursTheLevel) {
  std::FILE* file = LogInto(nullptr);
  testing::internal::CaptureStdout();
  tLog::Log("x");
  tLog::Log(12, "T");
  tLog::Log("silent", "T", 4);
  tLog::LogRed("silent");
  EXPECT_EQ(testing::internal::GetCapturedStdout(), "x\n<color=#ff0000ff>::::T::::</color>\n12\n");

  ClearLogErrors();
  testing::internal::CaptureStdout();
  tLog::LogError("bad", "T");
  EXPECT_EQ(testing::internal::GetCapturedStdout(), "<color=#ff000000>::::T::::</color>\n");
  EXPECT_EQ(LogErrors(), std::vector<std::string>{"bad"});
  ClearLogErrors();
  LogInto(file);
}

TEST(LongExtend, Durations) {
  EXPECT_EQ(LongExtend::ToHMS(59), "00:00:59");
  EXPECT_EQ(LongExtend::ToHMS(25 * 3600 + 61), "25:01:01");
  struct {
    long long seconds;
    const char* text;
  } cases[] = {{0, "0分"},         {30, "1分"},         {119, "1分"},          {3600, "1小时"},
               {3660, "1小时1分"}, {7199, "1小时59分"}, {61 * 3600, "61小时"}, {-5, "1分"}};
  for (auto& c : cases) EXPECT_EQ(LongExtend::ToHM_CN(c.seconds), c.text) << c.seconds;
}

TEST(LongExtend, ShortNumbersAreCutNotRounded) {
  struct {
    long long number;
    const char* text;
  } cases[] = {{0, "0"},
               {99999, "99999"},
               {120000, "12万"},
               {123456, "12.3万"},
               {1050000, "1百万"},
               {1234567, "1.2百万"},
               {12345678, "1.2千万"},
               {100000000, "1亿"},
               {1239999999, "12.3亿"},
               {-1500000, "-1.5百万"}};
  for (auto& c : cases) EXPECT_EQ(LongExtend::ToSimple(c.number), c.text);
}
