#include <stdlib.h>

#include <thread>

#include "engine/base/Log.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Surface.h"
#include "engine/scene/Loop.h"
#include "engine/scene/ReadAhead.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Time.h"

static int timesRead = 0;
[[maybe_unused]] static const bool areReadAhead =
    ReadAhead([] { throw std::runtime_error("a broken file"); }) && ReadAhead([] { ++timesRead; });

TEST(Start, FilesAreReadWhileAWindowOpensAndABrokenOneStopsNothing) {
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  int readAtStart = -1;
  timesRead = 0;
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
  EXPECT_THAT(LogErrors(), testing::Contains(testing::StartsWith("No window can be opened: ")));
  unsetenv("SDL_VIDEODRIVER");
  unsetenv("SDL_AUDIODRIVER");
}

namespace {
// The sea on a machine that takes 50 ms longer for each picture.
class SlowSea : public Surface {
 protected:
  void Update() override {
    ++frames_, seconds_ += Time::UnscaledDelta();
    if (seconds_ < 1) return;
    EXPECT_NEAR(frames_, 60 * seconds_, 3);
    EXPECT_GE(frames_, 3 * (pictures_ - 1)) << "the clock goes on while one is drawn";
    Loop::Quit(7);
  }
  Corner At(Vector2) const override {
    if (std::exchange(drawn_, Time::FrameCount()) != Time::FrameCount())
      ++pictures_, std::this_thread::sleep_for(std::chrono::milliseconds(50));
    return {};
  }

 private:
  float frames_ = 0, seconds_ = 0;
  mutable float pictures_ = 0;
  mutable long long drawn_ = 0;
};
}  // namespace

TEST(Start, SixtyFramesASecondPassAlsoWhereAPictureTakesLonger) {
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  ExpectFault("reading ahead: a broken file");
  LoopOptions options;
  options.user = testing::TempDir() + "keldsea-pace";
  EXPECT_EQ(
      Loop::Run(options,
                [] {
                  const unsigned char blue[] = {0, 0, 255, 255};
                  Object::Make("Camera")->Add<Camera>()->SetMain(true);
                  Object::Make("Sea")->Add<SlowSea>()->SetSprite(Resources::MakeSprite("blue", 1, 1, blue));
                }),
      7);
  unsetenv("SDL_VIDEODRIVER");
  unsetenv("SDL_AUDIODRIVER");
}
