// The interior of the largest ship, opened over the home port: the call with its first frame, and every frame
// from then on. Both without the driver's drawing.
#include <benchmark/benchmark.h>

#include "app/dev/simulation/NewAccount.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldPortData.h"
#include "game/state/TheGame.h"
#include "ui/fleet/interior/KeldFleetMain.h"
#include "ui/fleet/interior/KeldFleetMgr.h"

using namespace KeldSea;

namespace {

struct InHomePort {
  InHomePort() {
    Loop::OpenForTest("build/assets");
    Scenes::Root()->Add<GameMain>();
    for (int i = 0; i < 3; ++i) Loop::Frame();
    KeldPlayerGameData::New(NewAccount());
    int first = MyFleet().GetShips()[0], largest = Game().AddShip(std::make_shared<KeldShipData>("2117"));
    MyFleet().SetShipFormation(largest, 2);
    MyFleet().ExchangeShipFormation(first, largest);
    KeldGameUtils::GetMainPortData()->SetBuild();
    KeldGameEvent::EnterPort(KeldGameUtils::GetMainPortData(), false, false);
    for (int i = 0; i < 40; ++i) Loop::Frame();
    KeldUIManager::HideUI();
  }
  ~InHomePort() {
    KeldUIManager::CloseAll();
    Loop::CloseForTest();
    KeldPlayerGameData::Close();
    KeldUIManager::Flush();
  }

  void Frame() {
    Loop::Frame();
    painter.Collect();
    painter.Paint(nullptr);
  }
  void Open() {
    KeldGameEvent::EnterFleetView_Explore(true, {});
    Frame();
  }
  void Close() {
    KeldFleetMain::me->KeldFleetRoot->Get<KeldFleetMgr>()->OnQuit();
    Loop::Frame();
  }

  Painter painter;
};

void OpenInterior(benchmark::State& state) {
  InHomePort game;
  game.Frame();
  if (state.range(0)) game.Open(), game.Close();
  for (auto _ : state) {
    game.Open();
    state.PauseTiming();
    state.counters["cabins"] = static_cast<double>(KeldFleetMain::me->ShipBodyView->CabinList.size());
    game.Close();
    state.ResumeTiming();
  }
}
BENCHMARK(OpenInterior)->Arg(0)->ArgName("again")->Unit(benchmark::kMillisecond)->Iterations(1);
BENCHMARK(OpenInterior)->Arg(1)->ArgName("again")->Unit(benchmark::kMillisecond)->Iterations(20);

void InteriorFrame(benchmark::State& state) {
  InHomePort game;
  game.Open();
  for (auto _ : state) game.Frame();
  state.counters["calls"] = game.painter.CallCount();
}
BENCHMARK(InteriorFrame)->Unit(benchmark::kMillisecond);

}  // namespace
