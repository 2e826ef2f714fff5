#include <gtest/gtest.h>

#include "engine/base/Number.h"
#include "engine/script/Script.h"

TEST(Script, ReadsItsCommands) {
  auto commands = Script::Read(
      "# begin\ntap Panel/Btn\ntap \"开 始\"\ntap 10 20.5\nwait 'Area (1)/Text' 3\n\n"
      "expect A/B 你好 世界\r\ndrag 1 2 3 4\nquit\n",
      "t.play");
  ASSERT_EQ(commands.size(), 7u);
  EXPECT_EQ(commands[0].words, std::vector<std::string>{"Panel/Btn"});
  EXPECT_TRUE(commands[1].quoted[0]);
  EXPECT_EQ(commands[1].words[0], "开 始");
  EXPECT_EQ(commands[2].words.size(), 2u);
  EXPECT_EQ(commands[3].words[0], "Area (1)/Text");
  EXPECT_EQ(commands[3].number, 3);
  EXPECT_EQ(commands[4].words[1], "你好 世界");
  EXPECT_EQ(commands[6].line, 9);
}

TEST(Script, SaysWhatIsWrongAndWhere) {
  for (const char* line :
       {"fly away", "tap", "wait A soon", "drag 1 2 3", "run fast", "quit now", "type A"}) {
    try {
      Script::Read(std::string("run 1\n") + line, "t.play");
      ADD_FAILURE() << line;
    } catch (const ParseError& error) {
      EXPECT_NE(std::string(error.what()).find("t.play:2: "), std::string::npos) << error.what();
      EXPECT_NE(std::string(error.what()).find("expected"), std::string::npos) << error.what();
    }
  }
}
