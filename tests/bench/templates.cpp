// Opening a panel of some 250 objects: the first time, files and theme included, and from then on.
#include <benchmark/benchmark.h>

#include "engine/scene/Loop.h"
#include "engine/scene/Resources.h"
#include "engine/ui/TemplateStore.h"

static int Count(const Object* o) {
  int count = 1;
  for (const Object* child : o->Children()) count += Count(child);
  return count;
}

static void OpenPanel(benchmark::State& state, bool first) {
  const char* path = "Prefab/Gallery/Shipyard";
  Loop::OpenForTest("build/assets");
  TemplateStore::Has(path);
  int objects = 0;
  for (auto _ : state) {
    state.PauseTiming();
    if (first) TemplateStore::Forget(), TemplateStore::Has(path);
    state.ResumeTiming();
    Object* panel = Resources::Create(path);
    state.PauseTiming();
    objects = Count(panel);
    panel->Destroy();
    Loop::Frame();
    state.ResumeTiming();
  }
  state.counters["objects"] = objects;
  Loop::CloseForTest();
}
static void OpenPanelFirst(benchmark::State& state) {
  OpenPanel(state, true);
}
static void OpenPanelAgain(benchmark::State& state) {
  OpenPanel(state, false);
}
BENCHMARK(OpenPanelFirst)->Unit(benchmark::kMillisecond);
BENCHMARK(OpenPanelAgain)->Unit(benchmark::kMillisecond);
