// The first mode's largest battle, nine ships against the largest fleet, with krakens and ghosts about: one
// fixed step, and one frame.
#include <benchmark/benchmark.h>

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "engine/base/Random.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/skills/CapSkillBase.h"
#include "firstmode/world/TrialGame.h"
#include "ui/framework/talks/QuestDialog.h"

namespace {

// Nobody sinks, speaks or duels, so that it stays as large as it began.
struct LargestFirstBattle {
  LargestFirstBattle() {
    Loop::OpenForTest("build/assets");
    Scenes::Root()->Add<GameMain>();
    for (int i = 0; i < 3; ++i) Loop::Frame();
    Random::Game().Seed(1);
    TrialGame::Begin(GameConfig::FirstMap, {}, "2116,8;flagship,2");
    Global::Main->LoadBattleScene(BattleMod::FleetBattle, "8745", GameConfig::Royalfleet, {}, {});
    while (!QuestDialog::Instance) Loop::Frame();
    while (QuestDialog::Instance) QuestDialog::Instance->OnClick();

    BattleMain& battle = *Global::battleMain;
    if (battle.BattleTimerSpeed != 1) battle.SwitchTimer();
    battle.HasOneOnOne = battle.CapSkillIsOn = true;
    for (auto& unit : battle.AllBattleNpc()) {
      BattleShipData& data = *unit->myData;
      data.MaxSta = data.CurSta = data.MaxSn = data.CurSn = 10000000;
    }
    Loop::Steps(400);  // until they have met
    for (auto& ship : {battle.myShip, battle.enemyFlagShip})
      for (const char* skill : {"3819", "3820"}) CapSkillMgr::CapSkill(skill, *ship)->StartSkill();
    Loop::Steps(100);
  }
  ~LargestFirstBattle() { Loop::CloseForTest(); }
};

void FirstBattleStep(benchmark::State& state) {
  LargestFirstBattle battle;
  for (auto _ : state) Loop::Frame(Time::Step);
  state.counters["units"] = CountOf(Global::battleMain->AllBattleNpc());
}
BENCHMARK(FirstBattleStep)->Unit(benchmark::kMillisecond)->Iterations(750);

void FirstBattleFrame(benchmark::State& state) {
  LargestFirstBattle battle;
  Painter painter;
  auto paint = [&] { painter.Collect(), painter.Paint(nullptr); };
  paint();
  for (auto _ : state) Loop::Frame(), paint();
  state.counters["calls"] = painter.CallCount();
}
BENCHMARK(FirstBattleFrame)->Unit(benchmark::kMillisecond)->Iterations(900);

}  // namespace
