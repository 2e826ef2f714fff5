// Scene objects and the thin layer over the engine.
#include "../../engine/scene_fixture.h"
#include "core/views/StagioUtils.h"
#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Clip.h"

namespace {

struct CoreObjects : SceneTest {};

TEST_F(CoreObjects, FlipMirrorsAndBack) {
  auto* o = Object::Make("o")->Add<ViewObjBase>();
  o->SetLocalScale(2, 3);
  EXPECT_TRUE(o->Flip());
  EXPECT_EQ(o->object()->LocalScale(), (Vector2{-2, 3}));
  EXPECT_FALSE(o->Flip());
  EXPECT_EQ(o->object()->LocalScale(), (Vector2{2, 3}));
  o->SetRotation({0, 1});
  EXPECT_NEAR(o->object()->Turn(), 90, 1e-4);
}

TEST_F(CoreObjects, AClipsEndIsCountedByTheFormula) {
  ExpectFault("has no clip \"attack\"");
  Clip clip{.name = "Attack", .length = 2};
  auto* o = Object::Make("o")->Add<ViewObjBase>();
  auto* animator = o->object()->Add<Animator>();
  animator->SetClips({&clip});
  int ended = 0;
  auto count = [&] { ++ended; };
  struct {
    float speed;
    int frames;
  } cases[] = {{1, 120}, {1.5f, 60}, {0.5f, 180}, {3, 1}};
  for (auto [speed, frames] : cases) {
    ended = 0;
    animator->SetSpeed(speed);
    EXPECT_TRUE(o->ActionOnAnimEnd(animator, "Attack", count));
    Frames(frames - 1);
    EXPECT_EQ(ended, 0) << speed;
    Frames(1);
    EXPECT_EQ(ended, 1) << speed;
  }
  EXPECT_FALSE(o->ActionOnAnimEnd(animator, "attack", count));
  EXPECT_FALSE(o->ActionOnAnimEnd(animator, "Attack", {}));
  EXPECT_EQ(LogErrorCount(), 1);
}

TEST_F(CoreObjects, PlacesAndColoursAsText) {
  EXPECT_EQ(StagioUtils::Vector2ToStr({-3.125f, 1.005f}), "-3.12,1");
  EXPECT_EQ(StagioUtils::StrToVector2("-3.12,7"), (Vector2{-3.12f, 7}));
  EXPECT_EQ(StagioUtils::ParseColor("FF8E00"), (Color{1, 142 / 255.0f, 0, 1}));
  StagioUtils::ParseColor("zz");
  EXPECT_EQ(LogErrors().back(), "传入颜色不合法：zz");
}

TEST_F(CoreObjects, Rectangles) {
  EXPECT_EQ(StagioUtils::CheckPosInRect({0, 0, 100, 100}, {-5, 50}, 10), (Vector2{10, 50}));
  EXPECT_EQ(StagioUtils::CheckPosInRect({0, 0, 10, 10}, {5, 5}, 8), (Vector2{8, 8}));
  EXPECT_EQ(StagioUtils::TransformRectPos({0, 0, 100, 50}, {0, 0, 142, 142}, {50, 25}), (Vector2{71, 71}));
}

TEST_F(CoreObjects, LayersReachActiveDescendantsOnly) {
  Object* top = Object::Make("top");
  Object* hidden = Object::Make("hidden", top);
  Object* below = Object::Make("below", hidden);
  Object* shown = Object::Make("shown", top);
  hidden->SetActive(false);
  StagioUtils::SetLayer("UI", top);
  EXPECT_EQ(top->Layer() + shown->Layer() + hidden->Layer() + below->Layer(), "UIUIDefaultDefault");
  Story names;
  StagioUtils::FunctionAllChildren(top, [&](Object* o) { names.push_back(o->Name()); });
  EXPECT_EQ(names, (Story{"top", "hidden", "below", "shown"}));
}

}  // namespace
