// The world without a screen: a game year with its days and its 5,475 real seconds, and the save of a game
// that has lasted for ten years.
#include <benchmark/benchmark.h>

#include "app/dev/simulation/Simulation.h"
#include "engine/scene/Resources.h"
#include "game/state/KeldPlayerGameData.h"

using namespace KeldSea;

static void Years(Simulation& world, int years) {
  for (int day = 0; day < 365 * years; ++day) world.Day();
}

// One world for all: it goes on living from one measurement to the next.
static Simulation& TenYears() {
  Resources::Open("build/assets");
  static Simulation* world = [] {
    auto* made = new Simulation(1);
    Years(*made, 10);
    return made;
  }();
  return *world;
}

static void WorldYear(benchmark::State& state) {
  auto& world = TenYears();
  for (auto _ : state) Years(world, 1);
}
BENCHMARK(WorldYear)->Unit(benchmark::kMillisecond);

static void WorldSave(benchmark::State& state) {
  TenYears();
  size_t size = 0;
  for (auto _ : state) size = KeldPlayerGameData::Me->SaveToLocalData().Write().size();
  state.SetLabel(std::to_string(size / 1000) + " kB");
}
BENCHMARK(WorldSave)->Unit(benchmark::kMillisecond);

static void WorldLoad(benchmark::State& state) {
  TenYears();
  std::string text = KeldPlayerGameData::Me->SaveToLocalData().Write();
  for (auto _ : state) {
    Json save = Json::Parse(text);
    KeldPlayerGameData::Load(save["save"], save["prdata"], save["anti"]);
  }
}
BENCHMARK(WorldLoad)->Unit(benchmark::kMillisecond);
