#include "fixtures/battle_fixture.h"

namespace KeldSea {

// A tool (tools/build fights; build/fights).
// For whoever changes ships, guns or fleets: FIGHTS="27111,1,30;27121,1,30" plays thirty of each and tells
// how they went; SHIPS="2108,8,e1002,8001;..." sail with the first boat.
TEST_F(BattleTest, Measured) {
  const char* fights = std::getenv("FIGHTS");
  ASSERT_TRUE(fights) << "FIGHTS names none";
  for (auto& one : Split(fights, ';')) {
    auto words = Split(one, ',');
    const int count = ParseInt(words.at(2));
    float seconds = 0, lost = 0, won = 0;
    for (int i = 0; i < count; ++i) {
      if (const char* ships = std::getenv("SHIPS"))
        for (auto& ship : Split(ships, ';')) {
          auto parts = Split(ship, ',');
          Join(parts.at(0), ParseInt(parts.at(1)), parts.at(2), parts.at(3));
        }
      Fight fight = Play(words[0], ParseInt(words[1]), i + 1);
      won += fight.won, seconds += fight.seconds, lost += static_cast<float>(fight.lost);
      TearDown();
      SetUp();
    }
    const float all = static_cast<float>(count);
    std::fprintf(stderr, "FIGHT %s level %s: won %.0f of %d, %.0f s, lost %.0f%%\n", words[0].c_str(),
                 words[1].c_str(), won, count, seconds / all, lost / all);
  }
}

}  // namespace KeldSea
