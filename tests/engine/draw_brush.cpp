#include <gtest/gtest.h>

#include "engine/draw/Brush.h"

namespace {
struct BrushTest : testing::Test {
  BrushTest() { brush.Begin({1000, 1000}); }
  void Box(Texture& texture, float x, float y, float size = 50) {
    brush.Quad(&texture, false, Matrix{}, {x, y, size, size}, 0, 0, 1, 1, Color{});
  }
  Texture frame{8, 8}, icon{8, 8};
  Brush brush;
};
}  // namespace

TEST_F(BrushTest, CardsThatDoNotOverlapShareTheirCalls) {
  for (int row = 0; row < 3; ++row)
    for (int column = 0; column < 4; ++column) {
      Box(frame, column * 250.0f, row * 300.0f, 180);
      Box(icon, column * 250.0f + 20, row * 300.0f + 20);
    }
  EXPECT_EQ(brush.CallCount(), 2);
}

TEST_F(BrushTest, WhatIsDrawnLaterStaysOnTop) {
  Box(frame, 100, 100);
  Box(icon, 110, 110);
  Box(frame, 120, 120);  // over the icon: may not join the first
  EXPECT_EQ(brush.CallCount(), 3);
}

TEST_F(BrushTest, ClippingCutsShapesAndCostsNoCall) {
  Box(frame, 0, 0);
  Rect clip{200, 200, 100, 100};
  brush.SetClip(&clip);
  Box(frame, 180, 180);  // partly inside
  Box(icon, 500, 500);   // outside
  brush.SetClip(nullptr);
  Box(frame, 700, 700);
  EXPECT_EQ(brush.CallCount(), 1);
  EXPECT_NEAR(brush.TimesOver() * 1000 * 1000, 50 * 50 + 30 * 30 + 50 * 50, 1);
  Box(icon, 2000, 0);  // beside the screen
  const Color clear{1, 1, 1, 0};
  brush.Quad(&icon, false, Matrix{}, {500, 0, 50, 50}, 0, 0, 1, 1, clear);
  EXPECT_EQ(brush.CallCount(), 1);
}
