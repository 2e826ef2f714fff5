// An exploration ashore: from the walk into a battle and back, a frame of the walk, and what fifty of them
// leave in memory.
#include <benchmark/benchmark.h>
#include <malloc.h>

#include "app/dev/simulation/NewAccount.h"
#include "battle/land/LandBattleMain.h"
#include "battle/land/LandTrial.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/scenes/LandExploreScene.h"
#include "engine/base/Random.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "game/landexplore/LandExploreData.h"
#include "game/landexplore/scene/LandExploreMain.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/TheGame.h"
#include "game/task/tutorial/SkippedTutorial.h"
#include "net/accounts/KeldSaveMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {
namespace {

// Six full teams, behind the first village.
class Landing {
 public:
  // Ends with a walk already open, so a benchmark can begin with IntoBattle or Draw at once. The
  // teams and the port are set after NewGame, which starts the game they belong to, and before
  // Begin loads the scene.
  Landing() {
    Loop::OpenForTest("build/assets");
    Scenes::Root()->Add<GameMain>();
    Pass(3);
    KeldSaveMgr::RefreshPlayerRoleData(NewAccount());
    KeldGameEvent::NewGame();
    SkippedTutorial::Skip();
    LandTrial("v1a1").Muster({"8070", "8001", "8003", "8073", "8069", "8022"});
    World().SetExplorePort("7016");
    Begin();
  }
  ~Landing() {
    Global::Main->sceneMgr->KillCurScene();
    // A static pointer holds this data, so it would outlive the landing if it were not let go
    // here.
    LandExploreMain::CurLandExploreData = nullptr;
    KeldUIManager::CloseAll();
    KeldPlayerGameData::Close();
    Loop::CloseForTest();
  }

  void Begin() {
    Global::Main->LoadLandExploreScene(
        [](GameSceneBase* root) { static_cast<LandExploreScene*>(root)->InitExplore("0", "1a", {}, {}); },
        {});
    Pass(50);
  }
  // Sets Process one short of EventCount, then runs frames until the battle exists. The closing
  // Draw makes the first picture part of the crossing.
  void IntoBattle() {
    LandExploreMain::me->ExploreData->Process = LandExploreData::EventCount - 1;
    LandExploreMain::me->EnterBattle();
    while (!LandBattleMain::me) Loop::Frame();
    Draw();
  }
  // Needs a battle entered through IntoBattle, reports it as won, and likewise ends with the first
  // picture of the walk.
  void BackToWalk() {
    KeldGameEvent::BackLandExploreScene(LandExploreMain::BattleWon);
    while (!LandExploreMain::me) Loop::Frame();
    Draw();
  }
  void Draw() {
    Loop::Frame();
    painter_.Collect();
    painter_.Paint(nullptr);
  }
  static void Pass(int frames = 20) {  // until the cover is open
    while (frames-- > 0) Loop::Frame();
  }

 private:
  Painter painter_;
};

void TimeCrossing(benchmark::State& state, bool intoBattle) {
  Landing landing;
  // Each round goes there and back, but only one crossing is on the clock. With intoBattle the
  // clock stops right after IntoBattle; without it the clock stops first and runs again just for
  // BackToWalk. The Pass calls wait for the cover off the clock.
  for (auto _ : state) {
    if (intoBattle) landing.IntoBattle();
    state.PauseTiming();
    if (!intoBattle) landing.IntoBattle();
    Landing::Pass();
    if (!intoBattle) state.ResumeTiming();
    landing.BackToWalk();
    if (!intoBattle) state.PauseTiming();
    Landing::Pass();
    // Both cases get here with the clock stopped, and the next round expects it to be running.
    state.ResumeTiming();
  }
}
BENCHMARK_CAPTURE(TimeCrossing, WalkIntoBattle, true)->Unit(benchmark::kMillisecond)->Iterations(5);
BENCHMARK_CAPTURE(TimeCrossing, BattleBackToWalk, false)->Unit(benchmark::kMillisecond)->Iterations(5);

void WalkFrame(benchmark::State& state) {
  // Made ahead of the loop, so that loading the scene is not timed.
  Landing landing;
  for (auto _ : state) landing.Draw();
}
BENCHMARK(WalkFrame)->Unit(benchmark::kMillisecond)->Iterations(600);

// Five ways take turns. The first ten walks read their templates, pictures and glyphs, which are kept.
void FiftyExplorations(benchmark::State& state) {
  Landing landing;
  // Plays the walk that is already open and then begins the next, so it needs an open walk and
  // leaves one behind.
  auto explore = [&](int times) {
    while (times-- > 0) {
      landing.IntoBattle();
      Landing::Pass();
      landing.BackToWalk();
      Landing::Pass();
      LandExploreMain::me->ExitExplore(true);
      // The loop has already lowered times, so ten walks get the seeds 4, 3, 2, 1, 0 twice over.
      // Seeding comes before Begin so that it governs the new walk. Both calls end on a walk begun
      // with seed 0, which keeps the two memory readings comparable.
      Random::Game().Seed(times % 5);
      landing.Begin();
    }
    return static_cast<double>(mallinfo2().uordblks);
  };
  const double before = explore(10);
  // The growth over fifty walks after the first ten: 20480 more bytes show as 20. The counter is
  // assigned and not added to, which fits the single iteration below.
  for (auto _ : state) state.counters["grown KB"] = (explore(50) - before) / 1024;
}
BENCHMARK(FiftyExplorations)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
}  // namespace KeldSea
