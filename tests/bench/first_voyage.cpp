// The first mode: entering its fullest sea, one fixed step and one frame there; saving, loading, and a year
// of its records.
#include <benchmark/benchmark.h>

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "engine/base/Random.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "firstmode/records/GameDataManager.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/sea/MyFleet.h"
#include "firstmode/world/TrialGame.h"

namespace {

size_t ThingsOn(const Shared<AreaMapData>& sea) {
  return sea->AreaIslands.size() + sea->AreaFloating.size() + sea->AreaPirate.size() +
         sea->AreaMecFleet.size() + sea->AreaWarFleet.size();
}

// Late in a game: six ships, and every sea seen in stripes, which pack worst.
struct FirstModeGame {
  FirstModeGame() {
    Loop::OpenForTest("build/assets");
    Scenes::Root()->Add<GameMain>();
    for (int i = 0; i < 3; ++i) Loop::Frame();
    Random::Game().Seed(1);
    TrialGame::Begin(GameConfig::FirstMap, {}, {});
    TrialGame::Begin(std::ranges::max(World().WorldMapDic.Values(), {}, ThingsOn)->MapId, {}, "2110,5");
    for (auto& [id, sea] : World().WorldMapDic) {
      sea->SetVisited();  // else its fog is not saved
      for (size_t cell = 0; cell < sea->FogData.size(); ++cell) sea->FogData[cell] = cell % 7 < 3;
    }
  }
  ~FirstModeGame() { Loop::CloseForTest(); }
  static WorldData& World() { return *Global::GameWorldData; }

  // With all merchants at sea, and a calendar that brings no talks.
  static void Enter() {
    Global::Main->LoadExploreScene({}, {});
    while (!Global::exploreMain) Loop::Frame();
    World().WorldDate.StartDayCount(false);
    for (int i = 0; i < 400; ++i) Loop::Frame(0.1f);
  }
};

void FirstEnterSea(benchmark::State& state) {
  FirstModeGame game;
  Renderer::Open();
  Renderer::Take();
  for (auto _ : state) {
    auto main = ExploreScene::NewMain();
    Loop::Frame();
    Renderer::Take();
    state.PauseTiming();
    state.counters["things"] = static_cast<double>(ThingsOn(game.World().GetCurSeaData()));
    main->OnDestory();
    state.ResumeTiming();
  }
}
BENCHMARK(FirstEnterSea)->Unit(benchmark::kMillisecond)->Iterations(1);

// To and fro before the port.
void FirstSailingStep(benchmark::State& state) {
  FirstModeGame game;
  game.Enter();
  auto& ship = *Global::exploreMain->myShip->fleetView;
  ship.SetPos(ship.GetPos() - Vector2{0, 1});
  ship.SetMove();
  game.World().SetWindPow(0);
  int step = 0;
  for (auto _ : state) {
    ship.ChangeDirection(step++ % 100 < 50 ? GameConfig::dirRight : GameConfig::dirLeft);
    Loop::Steps(1);
  }
  if (Global::exploreMain->isPause) state.SkipWithError("the sea stood still");
}
BENCHMARK(FirstSailingStep)->Unit(benchmark::kMillisecond);

void FirstSailingFrame(benchmark::State& state) {
  FirstModeGame game;
  game.Enter();
  Painter painter;
  auto paint = [&] { painter.Collect(), painter.Paint(nullptr); };
  paint();
  for (auto _ : state) Loop::Frame(), paint();
  state.counters["calls"] = painter.CallCount();
}
BENCHMARK(FirstSailingFrame)->Unit(benchmark::kMillisecond);

void FirstSave(benchmark::State& state) {
  FirstModeGame game;
  game.Enter();
  for (auto _ : state)
    state.counters["bytes"] = static_cast<double>(Global::Main->GameData->SaveGameData().Write().size());
}
BENCHMARK(FirstSave)->Unit(benchmark::kMillisecond);

void FirstLoad(benchmark::State& state) {
  FirstModeGame game;
  game.Enter();
  const std::string save = Global::Main->GameData->SaveGameData().Write();
  for (auto _ : state) benchmark::DoNotOptimize(GameDataManager(Json::Parse(save)).GameWorldData->CurSeaId);
}
BENCHMARK(FirstLoad)->Unit(benchmark::kMillisecond);

void FirstYear(benchmark::State& state) {
  FirstModeGame game;
  for (auto _ : state)
    for (int step = 0; step < 365 * SeaDate::DayOfFrame; ++step) game.World().WorldDate.SeaDateUpdate();
}
BENCHMARK(FirstYear)->Unit(benchmark::kMillisecond);

}  // namespace
