#include "game/simulation/Simulation.h"

#include "config/KeldConfig.h"
#include "core/TimeTagTools.h"
#include "engine/base/Random.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldSeaDate.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

// What the server says of an account that starts over.
static Json NewAccount() {
  Json account = Json::Object();
  for (auto* key : {"carrot", "wallet", "policy", "spriteB", "spriteA", "spriteS", "spriteSS"}) account[key] = 0;
  account["allrole"] = Json::Array();
  for (auto& [id, sailor] : KeldConfig::KXSailorCfg)
    account["allrole"].Add(Json::Object({{"cid", id}, {"num", 0}, {"own", 0}}));
  return account;
}

Simulation::Simulation(unsigned seed) : clock_(TimeTagTools::Clock) {
  KeldConfig::LoadKeldConfigs();
  now_ = TimeTagTools::GetDate_Second(DateTime(2026, 1, 1));
  TimeTagTools::Clock = [] { return TimeTagTools::TimeTagToDateTime(now_); };
  Random::Game().Seed(seed);
  KeldPlayerGameData::New(NewAccount());
}

Simulation::~Simulation() {
  KeldPlayerGameData::Close();
  TimeTagTools::Clock = clock_;
}

void Simulation::Day() {
  auto& date = *KeldSeaDate::Me;
  for (int second = 0; second < KeldSeaDate::DayLong; ++second) {
    ++now_;
    date.UpdateClock();
  }
  date.NextDay();
  KeldUIManager::Notes.clear();
}

}  // namespace KeldSea
