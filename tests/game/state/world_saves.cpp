// A world that has lived for years is saved, loaded and saved again: nothing may be lost or change.
#include <gtest/gtest.h>

#include "app/dev/simulation/Simulation.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "fixtures/kept_save.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {
namespace {

class WorldSaves : public testing::Test {
 protected:
  void SetUp() override { std::swap(tLog::LogLv, level_); }
  void TearDown() override {
    std::swap(tLog::LogLv, level_);
    ClearLogErrors();
  }
  static void Days(Simulation& world, int days) {
    while (days-- > 0) world.Day();
  }
  static Json Saved() { return KeldPlayerGameData::Me->SaveToLocalData(); }
  static void Load(const Json& save) { KeldPlayerGameData::Load(save["save"], save["prdata"], save["anti"]); }

  static std::string Difference(const Json& a, const Json& b) {
    return a == b ? "" : "They differ. " + Lost(a, b) + Lost(b, a);
  }

 private:
  int level_ = 0;
};

TEST_F(WorldSaves, SavedLoadedAndSavedAgainIsTheSameText) {
  for (int days : {0, 40, 700, 2500}) {
    Simulation world(3);
    Days(world, days);
    std::string text = Saved().Write();
    Load(Json::Parse(text));
    std::string again = Saved().Write();
    EXPECT_EQ(Difference(Json::Parse(text), Json::Parse(again)), "") << "after " << days << " days";
    EXPECT_EQ(text, again);
  }
}

TEST_F(WorldSaves, TheSameSeedAndOrdersGiveTheSameWorld) {
  auto live = [](unsigned seed) {
    Simulation world(seed);
    Days(world, 400);
    return Saved();
  };
  Json first = live(5);
  EXPECT_EQ(Difference(first, live(5)), "");
  EXPECT_NE(Difference(first, live(6)), "");
}

TEST_F(WorldSaves, AGameThatWasClosedGoesOnAsIfItHadNotBeen) {
  auto live = [](bool isClosed) {
    Simulation world(8);
    for (int day = 0; day < 1800; ++day) {
      world.Day();
      if (isClosed && day % 97 == 96) Load(Json::Parse(Saved().Write()));
    }
    return Saved();
  };
  EXPECT_EQ(Difference(live(false), live(true)), "");
}

TEST_F(WorldSaves, AGameOfTheFirstEditionGoesOn) {
  const Json kept = KeptSave("second-mode"), &old = kept["save"];
  Simulation world(kept);
  const Json saved = Saved(), &now = saved["save"];
  for (auto* record : {"anti", "prdata"}) EXPECT_EQ(Lost(kept[record], saved[record]), "") << record;
  for (auto* record : {"timer", "tech", "sailors", "ebag", "force", "tfleet", "bfleet"})
    EXPECT_EQ(Lost(old[record], now[record]), "") << record;
  for (auto* record : {"curseaid", "mapdata"})  // with the ports, and what home is building
    EXPECT_EQ(Lost(old["wdata"][record], now["wdata"][record]), "") << record;
  for (auto* task : {"mtask", "sidetaskdic"}) EXPECT_EQ(Lost(old["task"][task], now["task"][task]), "");
  for (auto& [key, ship] : old["allships"].Entries())
    for (auto* part : {"id", "lv", "cap", "slotdic", "treas"})  // the rest is up to the tables
      EXPECT_EQ(Lost(ship[part], now["allships"][key][part]), "") << "ship " << key;
  Days(world, 40);
  EXPECT_NO_THROW(Load(Json::Parse(Saved().Write())));
}

}  // namespace
}  // namespace KeldSea
