// A sea battle of eight ships against eight, from the first shot on: the average frame, and the longest.
// A land battle of the largest armies: entering it, a fixed step, a frame.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <ctime>

#include "app/dev/simulation/NewAccount.h"
#include "battle/land/LandBattleMain.h"
#include "battle/land/LandTrial.h"
#include "battle/land/ui/LandBattleUI.h"
#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/SceneMgr.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/task/tutorial/SkippedTutorial.h"
#include "net/accounts/KeldSaveMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldDialog.h"

using namespace KeldSea;

static void Open() {
  Loop::OpenForTest("build/assets");
  Scenes::Root()->Add<GameMain>();
  for (int i = 0; i < 3; ++i) Loop::Frame();
  KeldSaveMgr::RefreshPlayerRoleData(NewAccount());
  KeldGameEvent::NewGame();
  SkippedTutorial::Skip();

  KeldPlayerGameData& game = *KeldPlayerGameData::Me;
  game.FleetData->SetMaxShipCount(8);
  for (auto* captain : {"8001", "8003", "8020", "8048", "8072", "8073", "8074"}) {
    auto ship = std::make_shared<KeldShipData>("2206");
    game.FleetData->SetShipFormation(game.AddShip(ship), game.FleetData->GetEmptyShipPos());
    game.GainCap(captain);
    game.FleetData->AddCap(ship, captain);
    ship->BuildData();
    ship->Repair();
    ship->SetSailorCount(ship->SailorAmount.Max);
  }
}

static void Close() {
  Global::Main->sceneMgr->KillCurScene();
  KeldUIManager::CloseAll();
  KeldPlayerGameData::Close();
  Loop::CloseForTest();
}

static void Draw(Painter& painter) {
  Loop::Frame();
  painter.Collect();
  painter.Paint(nullptr);
}

static void MeasureFrames(benchmark::State& state) {
  Painter painter;
  Draw(painter);  // what shows at first is read behind the curtain
  double longest = 0;
  for (auto _ : state) {
    const std::clock_t begin = std::clock();
    Draw(painter);
    longest = std::max(longest, 1000.0 * static_cast<double>(std::clock() - begin) / CLOCKS_PER_SEC);
  }
  state.counters["calls"] = painter.CallCount();
  state.counters["longest ms"] = longest;
}

static void BattleFrame(benchmark::State& state) {
  Open();
  auto enemy = std::make_shared<SeaBattleFleetData>(16, KeldConfig::KXNpcFleetCfg["1"]["27941"]);
  Global::Main->LoadSeaBattle_Fleet("1", enemy, {}, {}, true);
  while (!KeldBattleMain::Me || !KeldBattleMain::Me->viewMgr) Loop::Frame();
  for (int i = 0; i < 60; ++i) Loop::Frame();
  while (KeldDialog::Me) KeldDialog::Me->OnClick(), Loop::Frame();
  KeldUIManager::ClearAllPanel();
  KeldBattleMain::Me->OnTimeContinue();
  MeasureFrames(state);
  Close();
}
BENCHMARK(BattleFrame)->Unit(benchmark::kMillisecond)->Iterations(1500);

// --- Ashore

// Six teams of thirteen against the most that a row of the tables brings.
static LandTrial LargestLandBattle() {
  std::pair<int, std::string> largest;
  for (auto& [type, bank] : KeldConfig::KXLandBattleCfg)
    for (auto& [id, row] : bank) {
      int heads = 0;
      for (const std::string slot : {"1", "2", "3", "4", "5", "6"}) {
        if (auto* troop = KeldConfig::KXLandMonsterCfg.Find(row.Str("army" + slot)))
          heads += troop->Int("num");
        heads += row.Str("elit" + slot) != "0";
      }
      largest = std::max(largest, {heads, id});
    }
  LandTrial trial(largest.second);
  trial.Level = KeldConfig::SailorMaxLv;
  trial.Muster({"8003", "8020", "8048", "8072", "8073", "8074"});
  return trial;
}

static void EnterLand(const LandTrial& trial) {
  trial.Enter();
  while (!LandBattleMain::me) Loop::Frame();
}

// Up to the moment when the armies meet.
static void MarchLand(benchmark::State& state) {
  Open();
  EnterLand(LargestLandBattle());
  state.counters["fighters"] = static_cast<double>(LandBattleMain::me->GetAllArmyList().size());
  Loop::Steps(200);
  LandBattleMain::me->battleUI->OnStart();
  Loop::Steps(200);
}

// With its first picture, for the first time in this run.
static void LandEnter(benchmark::State& state) {
  Open();
  const LandTrial trial = LargestLandBattle();
  Painter painter;
  for (auto _ : state) {
    EnterLand(trial);
    Draw(painter);
  }
  Close();
}
BENCHMARK(LandEnter)->Unit(benchmark::kMillisecond)->Iterations(1);

// Five steps a frame, so a fifth of what a frame does besides is counted in.
static void LandStep(benchmark::State& state) {
  MarchLand(state);
  while (state.KeepRunningBatch(5)) Loop::Frame(0.1f);
  Close();
}
BENCHMARK(LandStep)->Unit(benchmark::kMillisecond)->Iterations(600);

static void LandFrame(benchmark::State& state) {
  MarchLand(state);
  MeasureFrames(state);
  Close();
}
BENCHMARK(LandFrame)->Unit(benchmark::kMillisecond)->Iterations(720);
