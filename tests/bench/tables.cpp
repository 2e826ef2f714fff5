// All tables of both modes: how long they load, and the memory they hold.
#include <benchmark/benchmark.h>
#include <malloc.h>

#include "config/GameConfig.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/scene/Resources.h"

static void TablesOfBothModes(benchmark::State& state) {
  tLog::LogLv = 0;
  Resources::Open("build/assets");
  size_t before = mallinfo2().uordblks;
  GameConfig::LoadConfig();
  KeldSea::KeldConfig::LoadKeldConfigs();
  state.counters["MB"] = static_cast<double>(mallinfo2().uordblks - before) / 1e6;
  for (auto _ : state) {
    GameConfig::LoadConfig();
    KeldSea::KeldConfig::LoadKeldConfigs();
  }
}
BENCHMARK(TablesOfBothModes)->Unit(benchmark::kMillisecond);
