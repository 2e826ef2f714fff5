#include <stdlib.h>

#include "engine/base/Log.h"
#include "engine/scene/Loop.h"
#include "engine/scene/ReadAhead.h"

static int timesRead = 0;
[[maybe_unused]] static const bool areReadAhead =
    ReadAhead([] { throw std::runtime_error("a broken file"); }) && ReadAhead([] { ++timesRead; });

TEST(Start, FilesAreReadWhileAWindowOpensAndABrokenOneStopsNothing) {
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  int readAtStart = -1;
  auto start = [&] {
    readAtStart = timesRead;
    Loop::Quit(7);
  };
  LoopOptions options;
  options.user = testing::TempDir() + "keldsea-start";
  options.window = false;
  EXPECT_EQ(Loop::Run(options, start), 7);
  EXPECT_EQ(readAtStart, 0);

  ExpectFault("reading ahead: a broken file");
  options.window = true;
  EXPECT_EQ(Loop::Run(options, start), 7);
  EXPECT_EQ(readAtStart, 1);
  unsetenv("SDL_VIDEODRIVER");
  unsetenv("SDL_AUDIODRIVER");
}

TEST(Start, WithoutAScreenTheGameEndsAtOnceAndSaysSo) {
  setenv("SDL_VIDEODRIVER", "none such", 1);
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  ClearLogErrors();
  ExpectFault("reading ahead: a broken file");
  EXPECT_EQ(Loop::Run({}, [] { Loop::Quit(7); }), 1);
  EXPECT_THAT(LogErrors(), testing::Contains(testing::StartsWith("No screen: ")));
  unsetenv("SDL_VIDEODRIVER");
  unsetenv("SDL_AUDIODRIVER");
}
