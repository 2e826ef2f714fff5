// Sounds without a device: nothing is heard, yet the game finds lengths and "is it playing" as with one.
#include <filesystem>
#include <fstream>

#include "engine/service/Sound.h"
#include "scene_fixture.h"

namespace {

class SoundTest : public SceneTest {
 protected:
  void SetUp() override {
    char name[] = "/tmp/keldsea-sound-XXXXXX";
    folder = mkdtemp(name);
    std::ofstream(folder + "/sounds.txt")
        << "Music/Sound/Click sounds/click.ogg 0.5\n"
           "Music/Sound/Two Words sounds/two.ogg 1\n"
           "Music/Music/Sea sounds/sea.ogg 60\nMusic/Music/War sounds/sea.ogg 60\n"
           "Music/Music/Port sounds/port.ogg 60\nnonsense\n";
    ClearLogErrors();
    Loop::OpenForTest(folder);
  }
  void TearDown() override {
    SceneTest::TearDown();
    std::filesystem::remove_all(folder);
  }
  std::string folder;
};

TEST_F(SoundTest, PlaysForItsLength) {
  ExpectFault("no sound Music/Sound/None");
  EXPECT_EQ(LogErrorCount(), 1) << "the last line";
  EXPECT_EQ(Sound::Length("music/sound/CLICK"), 0.5f);
  EXPECT_EQ(Sound::Length("Music/Sound/Two Words"), 1);
  EXPECT_EQ(Sound::Length("Music/Sound/None"), 0);
  Sound::Play("Music/Sound/Click");
  Frames(28);
  EXPECT_TRUE(Sound::Playing("Music/Sound/Click"));
  Frames(4);
  EXPECT_FALSE(Sound::Playing("Music/Sound/Click"));
}

TEST_F(SoundTest, ANewStoppableSoundTakesThePlaceOfTheLast) {
  Sound::Play("Music/Sound/Click", true);
  Sound::Play("Music/Sound/Two Words", true);
  EXPECT_FALSE(Sound::Playing("Music/Sound/Click"));
  Sound::Play("Music/Sound/Two Words", true);
  EXPECT_TRUE(Sound::Playing("Music/Sound/Two Words")) << "too soon to start it again";
  Frames(4);
  Sound::Play("Music/Sound/Click");
  EXPECT_TRUE(Sound::Playing("Music/Sound/Two Words"));
  Sound::Play("Music/Sound/Two Words", true);
  EXPECT_TRUE(Sound::Playing("Music/Sound/Click")) << "this one isn't stoppable";
}

TEST_F(SoundTest, MusicAskedForWhileOffStartsWhenSwitchedOn) {
  Sound::SetMusicOn(false);
  Sound::PlayMusic("Music/Music/Sea");
  EXPECT_FALSE(Sound::Playing("Music/Music/Sea"));
  Sound::SetMusicOn(true);
  EXPECT_TRUE(Sound::Playing("Music/Music/War")) << "the same file";
  Sound::SetMusicOn(false);
  EXPECT_TRUE(Sound::Playing("Music/Music/Sea")) << "silent, not stopped";
  Sound::PlayMusic("Music/Music/Port");
  Sound::SetMusicOn(true);
  EXPECT_TRUE(Sound::Playing("Music/Music/Sea")) << "goes on";
  Sound::PlayMusic("Music/Music/Port");
  EXPECT_TRUE(Sound::Playing("Music/Music/Port"));
}

}  // namespace
