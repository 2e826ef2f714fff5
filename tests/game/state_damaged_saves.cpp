// Whatever is wrong with a save, the game that runs goes on.
#include "new_game.h"

namespace KeldSea {
namespace {

class DamagedSaves : public NewGame {
 protected:
  // Everything that the rules reach as the one that is there.
  static std::vector<const void*> Running() {
    return {KeldPlayerGameData::Me.Get(), KeldWorldData::me.Get(), KeldForceData::Me.Get(),
            KeldSeaDate::Me.Get()};
  }
};

TEST_F(DamagedSaves, LeaveTheGameThatRuns) {
  Json save = Json::Parse(Game().SaveToLocalData().Write());
  int refused = 0;
  for (auto& [group, records] : save["save"].Entries())
    for (auto& key : records.Keys()) {
      Json damaged = save["save"];
      damaged[group][key] = "x,y;z";
      auto before = Running();
      try {
        KeldPlayerGameData::Load(damaged, save["prdata"], save["anti"]);
      } catch (const ParseError& error) {
        ++refused;
        EXPECT_NE(std::string(error.what()).find('"' + group + '"'), std::string::npos) << error.what();
        EXPECT_EQ(Running(), before) << group << "." << key;
        PassDays(1);
        PassSeconds(1);
      }
    }
  EXPECT_GT(refused, 30);
}

}  // namespace
}  // namespace KeldSea
