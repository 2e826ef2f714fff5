#include <gtest/gtest.h>

#include "engine/draw/TextLayout.h"

namespace {
TextLayout Lay(std::string_view text, float width = 0, float least = 0, float height = 0) {
  TextStyle style;
  style.size = 20, style.width = width, style.least = least, style.height = height;
  return TextLayout(text, style);
}

// The lines as they break, joined by "|".
std::string Lines(std::string_view text, float width) {
  TextLayout layout = Lay(text, width);
  std::string lines;
  float y = 0;
  for (const auto& glyph : layout.glyphs) {
    if (!lines.empty() && glyph.y < y - 1) lines += "|";
    y = glyph.y;
    char32_t c = glyph.letter;
    if (c < 0x80)
      lines += static_cast<char>(c);
    else
      lines += {static_cast<char>(0xE0 | c >> 12), static_cast<char>(0x80 | (c >> 6 & 63)),
                static_cast<char>(0x80 | (c & 63))};
  }
  return lines;
}
}  // namespace

TEST(TextLayout, BreaksLikeAReaderExpects) {
  const struct {
    const char* text;
    float width;
    const char* lines;
  } cases[] = {
      {"一二三四五六", 61, "一二三|四五六"},
      {"一二三，四五六", 61, "一二|三，|四五六"},  // no mark begins a line
      {"一二（三四）", 61, "一二|（三|四）"},      // a bracket stays with what it holds
      {"一二abcd三", 61, "一二|abcd|三"},          // words stay whole
      {"abcdefghijkl", 61, nullptr},               // unless they are longer than the line
      {"一\n二", 0, "一|二"},
      {"一二三四五六七。", 121, "一二三四五|六七。"},  // nothing stands alone at the end
      {"一二三四五六\n七", 121, "一二三四五六|七"},
      {"一二三四，五六七八。", 141, "一二三四，|五六七八。"},  // a break falls where the reader pauses
      {"一二，三四五六七八九十一二三四五。", 281,
       "一二，三四五六七八九十一二三|四五。"},  // unless that leaves a line half empty
      {"一二三四，五六七八九十一。", 141, "一二三四，五六|七八九十一。"},  // or takes one more
      {"说出来了。……腿还在抖。", 141, "说出来了。|……腿还在抖。"},          // dots go with what they lead to
      {"谢。……我到门外吃。", 141, "谢。……|我到门外吃。"},
      {"海图上没有那座岛。", 121, "海图上没有|那座岛。"},  // no word is torn
      {"只认得那个老奶奶的灯。", 141, "只认得那个老|奶奶的灯。"},
      {"去看<color=#00FF00>归灯湾</color>的灯塔。", 81, "去看|归灯湾的|灯塔。"},  // nor a coloured name
  };
  for (const auto& c : cases) {
    if (c.lines)
      EXPECT_EQ(Lines(c.text, c.width), c.lines);
    else
      EXPECT_GT(Lay(c.text, c.width).lines, 1);
  }
  EXPECT_EQ(Lay("一\n\n二").lines, 3);
  EXPECT_EQ(Lay("").lines, 1);
}

TEST(TextLayout, KeepsWideBlanksAtTheStartOfALine) {
  EXPECT_FLOAT_EQ(Lay("\u3000一").glyphs[0].x - Lay("\u3000一").size.x * -0.5f, 20);
}

TEST(TextLayout, TagsNestAndCountForNothing) {
  TextLayout layout = Lay("一<color=#FF0000>二<size=40>三</size></color>四<b>");
  EXPECT_EQ(layout.plain, "一二三四<b>");  // an unknown tag shows as written
  EXPECT_EQ(layout.chars, 7);
  ASSERT_EQ(layout.glyphs.size(), 7u);
  EXPECT_FALSE(layout.glyphs[0].tinted);
  EXPECT_TRUE(layout.glyphs[2].tinted);
  EXPECT_EQ(layout.glyphs[2].color, (Color{1, 0, 0, 1}));
  EXPECT_FLOAT_EQ(layout.glyphs[2].size, 40);
  EXPECT_FALSE(layout.glyphs[3].tinted);
  EXPECT_TRUE(Lay("一<color=white>二三").glyphs[2].tinted);  // never closed: to the end
}

TEST(TextLayout, ShrinksToItsBoxButNotBelowTheLeastSize) {
  EXPECT_FLOAT_EQ(Lay("一二三四五六七八", 80, 10, 25).glyphs[0].size, 10);
  EXPECT_GT(Lay("一二三四五六七八九十一二三四五六", 80, 15, 25).size.y, 25);
  EXPECT_FLOAT_EQ(Lay("一二", 80, 10, 25).glyphs[0].size, 20);
}
