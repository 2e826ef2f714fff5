// The first mode's fullest town, a capital: entering it, and one frame there.
#include <benchmark/benchmark.h>

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/TrialGame.h"

namespace {

struct BeforeACapital {
  static constexpr const char* Capital = "32009";
  BeforeACapital() {
    Loop::OpenForTest("build/assets");
    Scenes::Root()->Add<GameMain>();
    for (int i = 0; i < 3; ++i) Loop::Frame();
    TrialGame::Begin(GameConfig::PortMapCfg.Get(Capital), Capital, {});
  }
  ~BeforeACapital() { Loop::CloseForTest(); }

  static void Enter() {
    Global::Main->LoadPortScene(Global::GameWorldData->GetCurSeaData()->AreaPorts.Get(Capital));
    while (!Global::portMain) Loop::Frame(0.1f);
  }
};

// With its first picture, for which the ground is unpacked.
void FirstEnterTown(benchmark::State& state) {
  BeforeACapital game;
  Renderer::Open();
  Renderer::Take();
  for (auto _ : state) game.Enter(), Renderer::Take();
}
BENCHMARK(FirstEnterTown)->Unit(benchmark::kMillisecond)->Iterations(1);

void FirstTownFrame(benchmark::State& state) {
  BeforeACapital game;
  game.Enter();
  Painter painter;
  auto paint = [&] { painter.Collect(), painter.Paint(nullptr); };
  paint();
  for (auto _ : state) Loop::Frame(), paint();
  state.counters["calls"] = painter.CallCount();
}
BENCHMARK(FirstTownFrame)->Unit(benchmark::kMillisecond);

}  // namespace
