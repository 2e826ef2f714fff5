// Tweens: ends, kills, replacement, sequences.
#include "engine/scene/Tween.h"
#include "scene_fixture.h"

namespace {

struct Tweens : SceneTest {
  Story story;
  Object* o = nullptr;
  void SetUp() override {
    SceneTest::SetUp();
    o = Object::Make("o");
  }
  SimpleCallback Say(std::string what) {
    return [this, what] { story.push_back(what); };
  }
};

TEST_F(Tweens, EndExactlyOnTheLastValueThenCall) {
  Tween::LocalMove(o, {1, 0}, 0.5f).OnEnd([&] {
    EXPECT_EQ(o->LocalPos().x, 1);
    story.push_back("end");
  });
  EXPECT_EQ(o->LocalPos().x, 0);
  Frames(15);
  EXPECT_NEAR(o->LocalPos().x, 0.75f, 1e-4);  // half the time of 1 - (1 - t)^2
  Frames(14);
  EXPECT_TRUE(story.empty());
  Frames(1);
  EXPECT_EQ(story, Story{"end"});

  Tween::Scale(o, 0.1f, 0).OnEnd(Say("at once"));
  EXPECT_EQ(o->LocalScale().x, 1);
  Frames(1);
  EXPECT_EQ(o->LocalScale().x, 0.1f);
  EXPECT_EQ(story.size(), 2u);
}

TEST_F(Tweens, StopWhereTheyAreWhenKilledReplacedOrAlone) {
  Tween killed = Tween::LocalMove(o, {1, 0}, 1).SetEase(Ease::Linear).OnEnd(Say("killed"));
  Frames(30);
  killed.Kill();
  killed.Kill();
  Tween().Kill();
  Frames(40);
  EXPECT_NEAR(o->LocalPos().x, 0.5f, 1e-4);

  Tween older = Tween::LocalMove(o, {0, 0}, 1).OnEnd(Say("older"));
  Tween growth = Tween::Scale(o, 2, 1).OnEnd(Say("other property"));
  Frames(10);
  Tween::LocalMoveX(o, 5, 1).OnEnd(Say("newer"));
  Frames(1);
  EXPECT_FALSE(older.Running());
  EXPECT_TRUE(growth.Running());
  Frames(70);
  EXPECT_EQ(o->LocalPos().x, 5);
  EXPECT_EQ(story, (Story{"other property", "newer"}));

  Tween::LocalMoveX(o, 6, 0.1f).OnEnd(Say("replaced in its last frame"));
  Frames(5);
  Tween::LocalMoveX(o, 7, 0.1f);
  Frames(10);
  EXPECT_EQ(o->LocalPos().x, 7);
  EXPECT_EQ(story.size(), 2u);

  Tween::Move(o, {9, 9}, 0.1f).OnEnd(Say("gone"));
  o->SetActive(false);
  Frames(3);
  EXPECT_GT(o->Pos().y, 0);  // a hidden object's tweens go on
  o->Destroy();
  Frames(20);
  EXPECT_EQ(story.size(), 2u);
}

struct Follower : Component {
  float Goal = 0, Seconds = 0;
  SimpleCallback OnArrived;
  void Update() override { Tween::LocalMoveX(object(), Goal, Seconds).OnEnd(OnArrived); }
};

TEST_F(Tweens, BegunAnewInEveryFrameTheyArrive) {
  for (const float seconds : {0.0f, 0.01f, 0.1f}) {
    auto* follower = o->Add<Follower>();
    follower->Seconds = seconds, follower->OnArrived = Say("there");
    for (const float goal : {1.0f, -3.0f}) {
      follower->Goal = goal;
      Frames(40);
      EXPECT_NEAR(o->LocalPos().x, goal, 1e-3) << seconds;
    }
    const bool ends = seconds < 0.016f;  // before the next begins
    EXPECT_EQ(story.empty(), !ends) << seconds;
    follower->SetEnabled(false);
    Frames(8);
    EXPECT_EQ(o->LocalPos().x, -3);
    EXPECT_TRUE(ends || story == Story{"there"}) << seconds;
    story.clear();
  }
}

// A button that is pressed again while it still springs back.
struct Spring : Component {
  bool IsPressed = false;
  void Update() override {
    if (!std::exchange(IsPressed, false)) return;
    object()->SetLocalScale(2);
    Tween::Scale(object(), 1, 0.5f);
  }
};

TEST_F(Tweens, ANewOneBeginsWhereItsObjectWasPut) {
  auto* spring = o->Add<Spring>();
  for (int press = 0; press < 2; ++press) {
    spring->IsPressed = true;
    Frames(1);
    EXPECT_GT(o->LocalScale().x, 1.9f) << press;
    Frames(15);
  }
}

TEST_F(Tweens, ASequenceIsOneThing) {
  Tween all = Tween::Sequence(o)
                  .Wait(0.1f)
                  .Then(Tween::MoveBy(o, {0, 10}, 0.1f))
                  .Call(Say("risen"))
                  .Then(Tween::MoveBy(o, {0, 10}, 0.1f))
                  .OnEnd(Say("end"));
  Frames(6);
  EXPECT_EQ(o->LocalPos().y, 0);
  Frames(6);
  EXPECT_EQ(o->LocalPos().y, 10);
  EXPECT_EQ(story, Story{"risen"});
  Tween::LocalMoveY(o, 0, 0.02f);  // takes over that part only
  Frames(7);
  EXPECT_EQ(o->LocalPos().y, 0);
  EXPECT_EQ(story, (Story{"risen", "end"}));

  Tween stopped = Tween::Sequence(o).Wait(0.1f).Call(Say("never"));
  Frames(2);
  stopped.Kill();
  Frames(20);
  EXPECT_EQ(story.size(), 2u);
}

TEST_F(Tweens, ChooseTheirClock) {
  int steps = 0;
  Tween::Value(o, 0, 1, 0.2f, [&](float) { ++steps; }).PerStep();
  Frames(30);
  EXPECT_EQ(steps, 10);
  Time::SetScale(Time::Hold, 0);
  Tween::LocalMoveX(o, 10, 0.1f);
  Tween::Scale(o, 2, 0.1f).RealTime();
  Frames(10);
  EXPECT_EQ(o->LocalPos().x, 0);
  EXPECT_EQ(o->LocalScale().x, 2);
}

TEST_F(Tweens, SlowMotionTakesThreeSecondsForThePlayer) {
  Tween::SlowMotion(0.01f, 1, 1);
  int frames = 0;
  for (Loop::Frame(); Time::Scale() < 1 && frames < 1000; ++frames) Loop::Frame();
  EXPECT_NEAR(frames / 60.0, 3, 0.3);
}

TEST_F(Tweens, FollowPathsEvenlyAndShakesEndAtRest) {
  Tween::Path(o, {{2, 0}, {2, 6}}, 0.8f, false).SetEase(Ease::Linear);
  Frames(36);
  EXPECT_NEAR(o->LocalPos().x, 2, 1e-3);
  EXPECT_NEAR(o->LocalPos().y, 4, 1e-3);
  Tween::Shake(o, 0.1f, 0.05f, 60, 15);
  Frames(3);
  EXPECT_NEAR(o->LocalPos().Length(), 0.05f, 1e-4);
  Frames(10);
  EXPECT_EQ(o->LocalPos(), Vector2{});
}

struct Holder : Component {
  Tween tween;
  void Init() override {
    tween = Tween::Value(object(), 0, 1, 5, {}).OnEnd({this, [this] { tween = {}; }});
  }
};

TEST_F(Tweens, AnEndCallDoesNotKeepItsHolderForever) {  // the leak check would tell
  o->Add<Holder>();
  Frames(2);
}

}  // namespace
