// The sailing scene on the fullest sea of a new world: entering it, one fixed step, one frame, an hour at
// sea.
#include <benchmark/benchmark.h>
#include <malloc.h>

#include <fstream>

#include "app/dev/simulation/NewAccount.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/SceneMgr.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/tutorial/SkippedTutorial.h"
#include "net/accounts/KeldSaveMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldDialog.h"

using namespace KeldSea;

namespace {

size_t Crowd(const KeldMapData& sea) {
  return sea.PirateFleets.size() + sea.Floatings.size() + sea.SeaEvents.size() + sea.AreaIslands.size();
}

// A new game with everything that a sea can hold, and the fleet in the midst of it.
struct AtSea {
  AtSea() {
    Loop::OpenForTest("build/assets");
    Scenes::Root()->Add<GameMain>();
    for (int i = 0; i < 3; ++i) Loop::Frame();
    Random::Game().Seed(1);
    KeldSaveMgr::RefreshPlayerRoleData(NewAccount());
    KeldGameEvent::NewGame();
    SkippedTutorial::Skip();
    Shared<KeldMapData> fullest;
    for (auto& sea : KeldWorldData::me->WorldMapDic.Values()) {
      sea->CheckRefreshData();
      if (!fullest || Crowd(*sea) > Crowd(*fullest)) fullest = sea;
    }
    KeldWorldData::me->SetCurSea(fullest->MapId);
    KeldPlayerGameData::Me->SetPos({71, 71});
  }
  ~AtSea() {
    KeldUIManager::CloseAll();
    Loop::CloseForTest();
    KeldPlayerGameData::Close();
    KeldUIManager::Flush();
  }
  static void Enter() {
    Global::Main->LoadKeldSeaScene({}, {});
    while (!KeldSeaMain::me) Loop::Frame();
    for (int i = 0; i < 40; ++i) Loop::Frame();
    Quiet();
  }
  static void Quiet() {
    for (int i = 0; i < 40 && KeldDialog::Me; ++i) {
      KeldDialog::Me->OnClick();
      Loop::Frame();
    }
    KeldUIManager::ClearAllPanel();
  }
};

double Megabytes() {  // that the process holds now
  std::ifstream file("/proc/self/statm");
  double all = 0, here = 0;
  file >> all >> here;
  return here * 4096 / 1e6;
}

// From the call that loads the scene to its first picture: with everything read from disk, then again.
void EnterSea(benchmark::State& state) {
  AtSea game;
  Renderer::Open();
  Renderer::Take();
  auto enter = [] {
    Global::Main->LoadKeldSeaScene({}, {});
    while (!KeldSeaMain::me) Loop::Frame(0.1f);
    Renderer::Take();
  };
  auto leave = [] {
    for (int i = 0; i < 40; ++i) Loop::Frame();
    AtSea::Quiet();
    Global::Main->sceneMgr->KillCurScene();
  };
  if (state.range(0)) enter(), leave();
  for (auto _ : state) {
    enter();
    state.PauseTiming();
    state.counters["things"] = static_cast<double>(Crowd(*KeldSeaMain::me->areaData));
    leave();
    state.ResumeTiming();
  }
}
BENCHMARK(EnterSea)->Arg(0)->ArgName("again")->Unit(benchmark::kMillisecond)->Iterations(1);
BENCHMARK(EnterSea)->Arg(1)->ArgName("again")->Unit(benchmark::kMillisecond)->Iterations(20);

void SailingStep(benchmark::State& state) {
  AtSea game;
  game.Enter();
  Loop::Steps(4000);  // the merchants have put to sea
  game.Quiet();
  KeldSeaMain::me->myFleet->fleetView->SetMove();
  for (auto _ : state) {
    Loop::Steps(1);
    if (!KeldSeaMain::me->TimerPause) continue;
    state.PauseTiming();
    game.Quiet();
    KeldPlayerGameData::Me->FleetData->SupplyAll();
    state.ResumeTiming();
  }
}
BENCHMARK(SailingStep)->Unit(benchmark::kMillisecond);

void SailingFrame(benchmark::State& state) {
  AtSea game;
  game.Enter();
  Painter painter;
  painter.Collect();
  painter.Paint(nullptr);
  for (auto _ : state) {
    Loop::Frame();
    painter.Collect();
    painter.Paint(nullptr);
  }
  state.counters["calls"] = painter.CallCount();
}
BENCHMARK(SailingFrame)->Unit(benchmark::kMillisecond);

// To and fro for an hour of game time; what it holds after ten minutes and at the end.
void SailingHour(benchmark::State& state) {
  AtSea game;
  game.Enter();
  for (auto _ : state) {
    double early = 0;
    for (int second = 0; second < 3600; ++second) {
      auto& ship = *KeldSeaMain::me->myFleet->fleetView;
      if (second % 7 == 0) ship.SetAutoMove({71, 71}), ship.isAuto = false;
      if (second % 7 == 3)
        ship.SetAutoMove({Random::Decor().Range(5.0f, 137.0f), Random::Decor().Range(5.0f, 137.0f)});
      Loop::Steps(50);
      if (!KeldSeaMain::me) game.Enter();  // whom it met has led it elsewhere
      if (KeldSeaMain::me->TimerPause) game.Quiet();
      KeldPlayerGameData::Me->FleetData->SupplyAll();
      KeldPlayerGameData::Me->FleetData->SetMaxSailor();
      if (second == 600) early = Megabytes();
    }
    malloc_trim(0);
    state.counters["MB"] = Megabytes();
    state.counters["MB more"] = Megabytes() - early;
  }
}
BENCHMARK(SailingHour)->Unit(benchmark::kSecond)->Iterations(1);

}  // namespace
