// All tables of both modes: how long they load, and the memory they hold.
#include <benchmark/benchmark.h>
#include <malloc.h>

#include "config/GameConfig.h"
#include "config/KeldConfig.h"
#include "engine/scene/Resources.h"

static void TablesOfBothModes(benchmark::State& state) {
  Resources::Open("build/assets");
  static const double held = [] {  // by the first load; each later one takes the place of the one before
    auto before = static_cast<double>(mallinfo2().uordblks);
    GameConfig::LoadConfig();
    KeldSea::KeldConfig::LoadKeldConfigs();
    return (static_cast<double>(mallinfo2().uordblks) - before) / 1e6;
  }();
  state.counters["MB"] = held;
  for (auto _ : state) {
    GameConfig::LoadConfig();
    KeldSea::KeldConfig::LoadKeldConfigs();
  }
}
BENCHMARK(TablesOfBothModes)->Unit(benchmark::kMillisecond);
