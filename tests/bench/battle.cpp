// A sea battle of eight ships against eight, from the first shot on: the average frame, and the longest.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <ctime>

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldPlayerGameData.h"
#include "net/accounts/KeldSaveMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldDialog.h"

using namespace KeldSea;

static void Open() {
  tLog::LogLv = 0;
  Loop::OpenForTest("build/assets");
  Scenes::Root()->Add<GameMain>();
  for (int i = 0; i < 3; ++i) Loop::Frame();
  Json account = Json::Object({{"allrole", Json::Array()}});
  for (auto* wallet : {"carrot", "wallet", "policy", "spriteB", "spriteA", "spriteS", "spriteSS"})
    account[wallet] = 0;
  for (auto& [id, sailor] : KeldConfig::KXSailorCfg)
    account["allrole"].Add(Json::Object({{"cid", id}, {"num", 0}, {"own", 0}}));
  KeldSaveMgr::RefreshPlayerRoleData(account);
  KeldGameEvent::IsTutorialDone = true;
  KeldGameEvent::NewGame();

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

static void BattleFrame(benchmark::State& state) {
  Open();
  auto enemy = std::make_shared<SeaBattleFleetData>(16, KeldConfig::KXNpcFleetCfg["1"]["27941"]);
  Global::Main->LoadSeaBattle_Fleet("1", enemy, {}, {}, true);
  while (!KeldBattleMain::Me || !KeldBattleMain::Me->viewMgr) Loop::Frame();
  for (int i = 0; i < 60; ++i) Loop::Frame();
  while (KeldDialog::Me) KeldDialog::Me->OnClick(), Loop::Frame();
  KeldUIManager::ClearAllPanel();
  KeldBattleMain::Me->OnTimeContinue();
  Painter painter;
  Loop::Frame();
  painter.Collect();
  painter.Paint(nullptr);  // what shows at first is read behind the curtain
  double longest = 0;
  for (auto _ : state) {
    const std::clock_t begin = std::clock();
    Loop::Frame();
    painter.Collect();
    painter.Paint(nullptr);
    longest = std::max(longest, 1000.0 * static_cast<double>(std::clock() - begin) / CLOCKS_PER_SEC);
  }
  state.counters["calls"] = painter.CallCount();
  state.counters["longest ms"] = longest;
  KeldBattleMain::Me->Kill();
  KeldUIManager::CloseAll();
  KeldPlayerGameData::Close();
  Loop::CloseForTest();
}
BENCHMARK(BattleFrame)->Unit(benchmark::kMillisecond)->Iterations(1500);
