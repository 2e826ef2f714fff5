#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/base/Vector2.h"

TEST(Number, WholeNumbersAreStrict) {
  EXPECT_EQ(ParseInt(" 42 "), 42);
  EXPECT_EQ(ParseInt("+7"), 7);
  EXPECT_EQ(ParseInt("-2147483648"), -2147483647 - 1);
  EXPECT_EQ(ParseLong("9223372036854775807"), 9223372036854775807);
  for (const char* bad : {"", " ", "3.0", "1e3", "abc", "2147483648", "1,000", "+-1", "- 1", "1 2", "0x10"})
    EXPECT_THROW(ParseInt(bad), ParseError) << bad;
  int value = 5;
  EXPECT_FALSE(TryInt("x", value));
  EXPECT_EQ(value, 0);
}

TEST(Number, DecimalsAndTruthValues) {
  EXPECT_EQ(ParseFloat("1,200.5"), 1200.5f);
  EXPECT_EQ(ParseFloat("1E-05"), 0.00001f);
  EXPECT_EQ(ParseFloat(" +3 "), 3);
  EXPECT_EQ(ParseFloat("1e-60"), 0);
  for (const char* bad : {"", ".", "abc", "1e", "NaN", "inf", "1e60", "1e999", "1.2.3", ",5", "1.0,5"})
    EXPECT_THROW(ParseFloat(bad), ParseError) << bad;
  EXPECT_TRUE(ParseBool(" TRUE "));
  EXPECT_FALSE(ParseBool("false"));
  EXPECT_THROW(ParseBool("1"), ParseError);
}

TEST(Number, TextsAreShortestAndPlain) {
  EXPECT_EQ(ToText(25.f), "25");
  EXPECT_EQ(ToText(12.38f), "12.38");
  EXPECT_EQ(ToText(-0.f), "0");
  EXPECT_EQ(ToText(0.00001f), "0.00001");
  EXPECT_EQ(ToText(1e20), "100000000000000000000");
  EXPECT_EQ(ToText(0.1 + 0.2), "0.30000000000000004");
}

TEST(Number, RoundsTheSinglePrecisionValueHalfToEven) {
  EXPECT_EQ(Round(-3.125f, 2), -3.12f);
  EXPECT_EQ(Round(1.005f, 2), 1);
  EXPECT_EQ(Round(0.35f, 1), 0.3f);  // 0.35 is a little less than it looks
  EXPECT_EQ(Round(2.5f, 0), 2);
  EXPECT_EQ(Round(3e30f, 3), 3e30f);
  EXPECT_EQ(RoundToInt(2.5f), 2);
  EXPECT_EQ(RoundToInt(3.5f), 4);
  EXPECT_EQ(RoundToInt(0.f / 0.f), 0);
  EXPECT_EQ(RoundToInt(1e20f), 2147483647);
  EXPECT_EQ(CutToInt(-1.9f), -1);
  EXPECT_EQ(FloorToInt(-1.1f), -2);
  EXPECT_EQ(CeilToInt(1.1f), 2);
}

TEST(Number, FillsPlaceholders) {
  ExpectFault("No value for {3}");
  struct {
    const char* pattern;
    std::vector<std::string> values;
    const char* result;
  } cases[] = {
      {"{0}年{1}月", {"3", "12"}, "3年12月"},
      {"{1}{0}{1}", {"a", "b"}, "bab"},
      {"{0:00}:{1:D2}", {"5", "125"}, "05:125"},
      {"{0:D3}", {"-7"}, "-007"},
      {"{0:0.0}", {"1.25"}, "1.2"},
      {"{0:0.##}", {"1.50"}, "1.5"},
      {"{0:0.0%}", {"0.125"}, "12.5%"},
      {"{0:P0}", {"0.07"}, "7%"},
      {"{0:N0}", {"-1234567"}, "-1,234,567"},
      {"{0:N2}", {"999.5"}, "999.50"},
      {"{0:00}", {"甲"}, "甲"},
      {"{a} {} {", {"x"}, "{a} {} {"},
      {"{0}", {"{1}"}, "{1}"},
  };
  for (auto& c : cases) EXPECT_EQ(Format(c.pattern, c.values), c.result) << c.pattern;
  EXPECT_EQ(Format("{0}/{1}/{2}", 3, 1.5f, "x"), "3/1.5/x");

  ClearLogErrors();
  EXPECT_EQ(Format("{0} {3}", "x"), "x {3}");
  EXPECT_EQ(LogErrorCount(), 1);
  ClearLogErrors();
}

TEST(Text, PiecesAndCharacters) {
  EXPECT_EQ(Split("a,,b,", ','), (std::vector<std::string>{"a", "", "b", ""}));
  EXPECT_EQ(Split("", ','), std::vector<std::string>{""});
  EXPECT_EQ(Join({"a", "b"}, ", "), "a, b");
  EXPECT_EQ(Replace("aaa", "a", "aa"), "aaaaaa");
  EXPECT_TRUE(EqualsNoCase("KXmap", "kxMap"));
  EXPECT_EQ(CharCount("航海A😀"), 4);
  EXPECT_EQ(SubChars("航海A😀", 1, 2), "海A");
  EXPECT_EQ(SubChars("航海", 5), "");
  EXPECT_EQ(CharCount("\xe8\x88"), 2);      // cut in the middle
  EXPECT_EQ(CharCount("\xc0\x80"), 2);      // a zero in disguise
  EXPECT_EQ(CharCount("\xed\xa0\x80"), 3);  // half a surrogate pair
}

TEST(Color, ReadsHexAndNames) {
  Color c;
  ASSERT_TRUE(Color::Parse("#FF8E00", c));
  EXPECT_EQ(c, (Color{1, 142 / 255.f, 0, 1}));
  ASSERT_TRUE(Color::Parse("ff000080", c));
  EXPECT_EQ(c, (Color{1, 0, 0, 128 / 255.f}));
  ASSERT_TRUE(Color::Parse("0f0", c));
  EXPECT_EQ(c, (Color{0, 1, 0, 1}));
  ASSERT_TRUE(Color::Parse("white", c));
  EXPECT_EQ(c, Color());
  for (const char* bad : {"", "#", "#12345", "#GG0000", "whitish", "-1234567"})
    EXPECT_FALSE(Color::Parse(bad, c)) << bad;
  EXPECT_EQ(c, Color());
}
