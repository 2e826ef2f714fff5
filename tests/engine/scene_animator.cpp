// Clips: poses, states that follow each other, colliders that no step misses.
#include "engine/contact/Collider.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Clip.h"
#include "scene_fixture.h"

namespace {

using Kind = Track::Kind;

struct Clips : SceneTest {
  Clip pop{.name = "Pop",
           .next = "Loop",
           .length = 0.2f,
           .tracks = {{Kind::Scale, "", {{0, {0, 0}}, {0.2f, {2, 2}}}}}};
  Clip loop{
      .name = "Loop", .length = 1, .loop = true, .tracks = {{Kind::Turn, "body", {{0, {0}}, {1, {100}}}}}};
  Clip shot{.name = "Shot", .length = 0.5f, .tracks = {{Kind::At, "body", {{0, {0, 0}}, {0.5f, {5, 0}}}}}};
  Object *o = nullptr, *body = nullptr;
  Animator* animator = nullptr;

  void SetUp() override {
    SceneTest::SetUp();
    o = Object::Make("o");
    body = Object::Make("body", o);
    animator = o->Add<Animator>();
    animator->SetClips({&pop, &loop, &shot});
  }
};

TEST_F(Clips, StatesStartByThemselvesFollowEachOtherAndLoop) {
  EXPECT_EQ(animator->StateName(), "Pop");
  EXPECT_EQ(o->LocalScale().x, 0);  // already in the first picture
  Frames(6);
  EXPECT_NEAR(o->LocalScale().x, 1, 1e-3);
  Frames(6);
  EXPECT_EQ(animator->StateName(), "Loop");
  EXPECT_EQ(o->LocalScale().x, 2);
  Frames(90);
  EXPECT_TRUE(animator->Keep("Loop"));
  EXPECT_NEAR(animator->StateTime(), 1.5f, 1e-3);
  EXPECT_NEAR(body->LocalTurn(), 50, 0.1);
  EXPECT_TRUE(animator->Play("Loop"));
  EXPECT_EQ(animator->StateTime(), 0);
}

TEST_F(Clips, NeighboursThatStartAnywhereAreNotInStep) {
  Clip calm = loop;
  calm.anywhere = true;
  animator->SetClips({&calm});
  const float one = animator->StateTime();
  animator->SetClips({&calm});
  EXPECT_NE(animator->StateTime(), one);
}

TEST_F(Clips, AOneShotLeavesItsLastPoseAndMissingStatesChangeNothing) {
  ExpectFault("has no clip \"shot\"");
  animator->Play("Shot");
  animator->SetSpeed(0);
  Frames(10);
  EXPECT_EQ(body->LocalPos().x, 0);
  animator->SetSpeed(2);
  Frames(15);
  EXPECT_EQ(body->LocalPos().x, 5);
  body->SetLocalPos({7, 7});
  Frames(1);
  EXPECT_EQ(body->LocalPos().x, 7);
  EXPECT_FALSE(animator->Play("shot"));
  EXPECT_EQ(animator->StateName(), "Shot");
  EXPECT_EQ(animator->ClipLength("shot"), 0);
  EXPECT_EQ(animator->ClipLength("Shot"), 0.5f);
  EXPECT_EQ(animator->FirstClipLength(), 0.2f);
  EXPECT_EQ(LogErrorCount(), 1);
}

TEST_F(Clips, AHiddenObjectsClipStandsAndGoesOn) {
  animator->Play("Shot");
  Frames(15);
  o->SetActive(false);
  Frames(15);
  o->SetActive(true);
  EXPECT_NEAR(body->LocalPos().x, 2.5f, 1e-3);
  Frames(15);
  EXPECT_EQ(body->LocalPos().x, 5);
}

TEST_F(Clips, ALoopGoesOnAfterDays) {
  animator->Play("Loop");
  animator->SetSpeed(4e7f);  // a week in a frame
  Frames(1);
  animator->SetSpeed(1);
  Frames(1);
  float before = body->LocalTurn();
  Frames(30);
  EXPECT_NEAR(std::fmod(body->LocalTurn() - before + 100, 100), 50, 1);
  EXPECT_GT(animator->StateTime(), 1000) << "who counts its rounds doesn't begin anew";
}

struct Watcher : Component {
  Ref<Object> cut;
  int steps = 0;
  void FixedUpdate() override { steps += cut->ActiveSelf(); }
};

TEST_F(Clips, EveryColliderThatIsSwitchedOnIsMetByAStep) {
  Object* cut = Object::Make("cut", o);
  cut->Add<Collider>();
  Clip hit{
      .name = "Hit", .length = 0.3f, .tracks = {{Kind::On, "cut", {{0, {0}}, {0.111f, {1}}, {0.119f, {0}}}}}};
  auto* watcher = Object::Make("watcher")->Add<Watcher>();
  watcher->cut = cut;
  animator->SetClips({&hit});
  EXPECT_FALSE(cut->ActiveSelf());
  for (int i = 0; i < 5; ++i) Loop::Frame(0.1f);
  EXPECT_EQ(watcher->steps, 1);
  animator->SetClips({});
}

TEST_F(Clips, GrowAndMoveColliders) {
  auto* box = body->Add<Collider>();
  box->SetPolygon({{0, 0}, {2, 0}, {2, 4}, {0, 4}});
  Clip beam{.name = "Beam",
            .length = 0.1f,
            .tracks = {{Kind::Collider, "body", {{0, {0, 0}}, {0.02f, {4, 2}}}},
                       {Kind::ColliderOffset, "body", {{0, {10, 0}}}}}};
  o->SetLocalScale(1);
  animator->SetClips({&beam});
  EXPECT_FALSE(box->Enabled());
  Frames(10);
  EXPECT_TRUE(box->Enabled());
  EXPECT_TRUE(box->Contains({8.1f, 0.9f}));
  EXPECT_FALSE(box->Contains({7.9f, 0}));
  EXPECT_FALSE(box->Contains({10, 1.1f}));
  animator->SetClips({});
}

}  // namespace
