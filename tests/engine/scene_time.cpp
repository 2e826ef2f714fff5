// Clocks, steps, delays and the switch of scenes.
#include "engine/scene/Passes.h"
#include "engine/service/Platform.h"
#include "scene_fixture.h"

namespace {

struct Timing : SceneTest {
  Story story;
  SimpleCallback Say(std::string what) {
    return [this, what] { story.push_back(what); };
  }
};

TEST_F(Timing, DelaysEndInTheOrderTheyWereStarted) {
  Object* o = Object::Make("o");
  o->DelayDo(Say("0.5"), 0.5f);
  o->DelayDo(Say("0.49"), 0.49f);  // in the same frame
  o->DelayDo(Say("0"), 0);
  o->DelayDo([&] { o->DelayDo(Say("nested"), 0); }, 0);
  Delay stopped = o->DelayDo(Say("stopped"), 0.1f);
  o->DelayDo(Say("real"), 0.1f, true);
  o->StopDelay(stopped);
  o->StopDelay(stopped);
  o->StopDelay({});
  EXPECT_TRUE(story.empty());
  Frames(1);
  EXPECT_EQ(story, Story{"0"});
  Frames(1);
  EXPECT_EQ(story, (Story{"0", "nested"}));
  Time::SetScale(Time::Hold, 0);
  Frames(60);
  EXPECT_EQ(story, (Story{"0", "nested", "real"}));
  Time::SetScale(Time::Hold, 1);
  Frames(27);
  EXPECT_EQ(story.size(), 3u);
  Frames(1);
  EXPECT_EQ(story, (Story{"0", "nested", "real", "0.5", "0.49"}));
}

TEST_F(Timing, DelaysEndWithTheirObjectAndWhenItIsHidden) {
  ExpectFault("is hidden and cannot wait");
  Object *gone = Object::Make("gone"), *hidden = Object::Make("hidden"),
         *child = Object::Make("child", hidden);
  gone->DelayDo(Say("gone"), 0);
  child->DelayDo(Say("hidden"), 0);
  gone->Destroy();
  hidden->SetActive(false);
  EXPECT_FALSE(child->DelayDo(Say("refused"), 0));
  EXPECT_EQ(LogErrorCount(), 1);
  hidden->SetActive(true);
  Frames(2);
  EXPECT_TRUE(story.empty());
}

struct Counter : Component {
  int frames = 0, steps = 0;
  void Update() override { ++frames; }
  void FixedUpdate() override {
    ++steps;
    EXPECT_EQ(Time::Delta(), Time::Step);
  }
};

TEST_F(Timing, StepsFollowScaledTimeAndLongFramesCountLittle) {
  auto* counter = Object::Make("o")->Add<Counter>();
  Frames(60);
  EXPECT_EQ(counter->steps, 50);
  Time::SetScale(Time::Player, 2.5f);
  Frames(60);
  EXPECT_EQ(counter->steps, 175);
  Time::SetScale(Time::SlowMotion, 0);
  Frames(60);
  EXPECT_EQ(counter->steps, 175);
  Time::SetScale(Time::SlowMotion, 1);
  Time::SetScale(Time::Player, 1);
  Loop::Frame(30);
  EXPECT_EQ(counter->steps, 180);
  EXPECT_EQ(counter->frames, 181);
  long long before = Time::UnixSeconds();
  Frames(60);
  EXPECT_EQ(Time::UnixSeconds(), before + 1);
}

TEST_F(Timing, InTheBackgroundTheGameStandsStillAndRequestsAreAnswered) {
  auto* counter = Object::Make("o")->Add<Counter>();
  counter->DelayDo(Say("half a second later"), 0.5f);
  Frames(20);
  passes::Input({{RawInput::Pause, {}, {}}});
  Platform::PlatformLogin([this](int, const std::string&) { story.push_back("answered"); });
  Frames(60);
  EXPECT_EQ(story, Story{"answered"});
  EXPECT_EQ(counter->frames, 20);
  passes::Input({{RawInput::Resume, {}, {}}});
  Frames(8);
  EXPECT_EQ(story.size(), 1u);
  Frames(4);
  EXPECT_EQ(story.back(), "half a second later");
}

struct Farewell : Component {
  bool* isGone = nullptr;
  void OnDestroyed() override {
    *isGone = true;
    Object::Make("made too late");
  }
};

TEST_F(Timing, ASceneIsSilentFromTheSwitchOnAndGoesWithAllItMade) {
  ExpectFault("There is no scene Sea");
  Object* old = Object::Make("old");
  bool isGone = false;
  old->Add<Farewell>()->isGone = &isGone;
  old->DelayDo(Say("old delay"), 0);
  Object* keeper = Scenes::Root();
  Object* first = nullptr;
  EXPECT_TRUE(Scenes::Load("Sea", [&](Object* o) {
    first = o;
    EXPECT_TRUE(isGone) << "the old scene ends before the new one begins";
    EXPECT_FALSE(Scenes::Loading());
  }));
  EXPECT_TRUE(old->Gone()) << "also for the rest of this frame";
  EXPECT_FALSE(Scenes::Load("Port", {}));
  Object::Make("late");
  EXPECT_EQ(first, nullptr);
  EXPECT_EQ(Scenes::Progress(), 0);
  Frames(2);
  ASSERT_NE(first, nullptr);
  EXPECT_EQ(Scenes::First(), first);
  EXPECT_EQ(Scenes::Tops().size(), 1u);
  EXPECT_EQ(Scenes::Name(), "Sea");
  EXPECT_EQ(Scenes::Root(), keeper);
  EXPECT_TRUE(story.empty());
}

}  // namespace
