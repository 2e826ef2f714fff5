// An engine without a window for one test; everything is destroyed afterwards.
#pragma once

#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Object.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"

class SceneTest : public testing::Test {
 protected:
  void SetUp() override {
    ClearLogErrors();
    Loop::OpenForTest();
  }
  void TearDown() override {
    for (auto factor : {Time::Player, Time::SlowMotion, Time::Hold}) Time::SetScale(factor, 1);
    Loop::CloseForTest();
  }
  static void Frames(int count) {
    while (count-- > 0) Loop::Frame();
  }
};

using Story = std::vector<std::string>;
