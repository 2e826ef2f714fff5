// A new game of the second mode with the game's own tables and without a screen. The test moves its clocks.
#pragma once

#include <gtest/gtest.h>

#include "config/KeldConfig.h"
#include "core/TimeTagTools.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldGameLogsData.h"

namespace KeldSea {

// What the server says of an account that starts over.
inline Json NewAccount() {
  Json account = Json::Object();
  for (auto* key : {"carrot", "wallet", "policy", "spriteB", "spriteA", "spriteS", "spriteSS"}) account[key] = 0;
  account["allrole"] = Json::Array();
  for (auto& [id, sailor] : KeldConfig::KXSailorCfg)
    account["allrole"].Add(Json::Object({{"cid", id}, {"num", 0}, {"own", 0}}));
  return account;
}

class NewGame : public testing::Test {
 protected:
  void SetUp() override {
    KeldConfig::LoadKeldConfigs();
    Now = 1'000'000;
    TimeTagTools::Clock = [] { return TimeTagTools::TimeTagToDateTime(Now); };
    Random::Game().Seed(1);
    KeldPlayerGameData::New(NewAccount());
    ClearLogErrors();
  }
  void TearDown() override {
    KeldPlayerGameData::Close();
    TimeTagTools::Clock = nullptr;
    ClearLogErrors();
  }

  static KeldPlayerGameData& Game() { return *KeldPlayerGameData::Me; }
  static KeldPortData& Port(const std::string& id) { return *KeldWorldData::me->GetPortData(id); }

  static void PassSeconds(long long seconds) {  // of the server's clock
    Now += seconds;
    Game().WorldTimer->UpdateClock();
  }
  static void PassDays(int days) {
    for (int i = 0; i < days; ++i) Game().WorldTimer->NextDay();
  }
  // Saved, closed for a while and loaded again.
  static void Reload(long long closedSeconds = 0) {
    Json save = Json::Parse(Game().SaveToLocalData().Write());
    Now += closedSeconds;
    KeldPlayerGameData::Load(save["save"], save["prdata"], save["anti"]);
  }
  // How often the diary tells of something, by its kind.
  static int Diary(const std::string& kind) {
    int count = 0;
    for (auto& entry : Game().GameLogs->SaveToJson()["logs"].Items()) count += entry["id"] == Json(kind);
    return count;
  }

  static inline long long Now = 0;
};

}  // namespace KeldSea
