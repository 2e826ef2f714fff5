#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Window.h"
#include "engine/scene/Loop.h"

namespace {
struct CameraTest : testing::Test {
  CameraTest() { Loop::OpenForTest(); }
  ~CameraTest() override {
    Loop::CloseForTest();
    Window::SetPixels(720, 1280);
  }
};
}  // namespace

TEST_F(CameraTest, ScreenUnitsFollowTheWindow) {
  const struct {
    int width, height;
    Vector2 units;
  } cases[] = {{720, 1280, {720, 1280}},
               {540, 960, {720, 1280}},
               {1080, 2400, {720, 1600}},
               {1080, 2640, {720, 1600}},
               {1000, 1000, {1280, 1280}}};
  for (const auto& c : cases) {
    Window::SetPixels(c.width, c.height);
    EXPECT_EQ(Window::Units(), c.units) << c.width << "x" << c.height;
  }
}

TEST_F(CameraTest, MapsBetweenWorldAndScreen) {
  auto* camera = Object::Make("Camera")->Add<Camera>();
  camera->SetMain(true);
  camera->SetSize(6.4f);
  camera->object()->SetPos({10, -5});
  EXPECT_EQ(Camera::Main(), camera);
  EXPECT_EQ(camera->Extent(), (Vector2{7.2f, 12.8f}));
  EXPECT_EQ(camera->WorldToScreen({10, -5}), (Vector2{360, 640}));
  EXPECT_EQ(camera->WorldToScreen({11, -4}), (Vector2{460, 740}));
  EXPECT_EQ(camera->ScreenToWorld({0, 1280}), (Vector2{6.4f, 1.4f}));
  Window::SetPixels(1000, 1000);
  EXPECT_EQ(camera->Extent(), (Vector2{7.2f, 12.8f}));  // beside it lies the frame
  camera->object()->Destroy();
  EXPECT_NE(Camera::Main(), camera);  // a stand-in, never nullptr
  EXPECT_NE(Camera::Main(), nullptr);
}
