// One frame of a full screen: everything but the driver's own drawing.
#include <benchmark/benchmark.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Passes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"

static void Fill(int sprites, int texts) {
  auto* camera = Object::Make("Camera")->Add<Camera>();
  camera->SetMain(true);
  const char* names[] = {"Sprite/UI/theme/circle", "Sprite/UI/theme/arrow", "Sprite/UI/theme/check"};
  for (int i = 0; i < sprites; ++i) {
    auto* picture = Object::Make("Ship")->Add<Picture>();
    picture->SetSprite(names[i % 3]);
    picture->object()->SetPos(
        {static_cast<float>(i % 40) * 0.17f - 3.4f, static_cast<float>(i / 40) * 0.24f - 6});
  }
  Object* screen = Object::Make("Screen");
  screen->Add<Canvas>();
  for (int i = 0; i < texts; ++i) {
    Object* object = Object::Make("Text", screen);
    auto* element = object->GetOrAdd<Element>();
    element->SetSize({110, 30});
    element->SetAt({static_cast<float>(i % 6) * 115 - 290, static_cast<float>(i / 6) * 25 - 600});
    object->Add<Text>()->SetText("航海家 " + std::to_string(i));
  }
}

static void Frame(benchmark::State& state) {
  Loop::OpenForTest("build/assets");
  Fill(static_cast<int>(state.range(0)), static_cast<int>(state.range(1)));
  Painter painter;
  for (auto _ : state) {
    Loop::Frame();
    painter.Collect();
    painter.Paint(nullptr);
  }
  state.counters["calls"] = painter.CallCount();
  Loop::CloseForTest();
}
BENCHMARK(Frame)->Args({2000, 300})->ArgNames({"sprites", "texts"})->Unit(benchmark::kMillisecond);
