// Whole fights, many times over.
#include <cstdlib>

#include "battle_fixture.h"

namespace KeldSea {

TEST_F(BattleTest, Measure) {
  const char* what = std::getenv("FIGHTS");  // fleet,level,count
  if (!what) return;
  auto words = Split(what, ';');
  for (auto& one : words) {
    auto w = Split(one, ',');
    float seconds = 0, lost = 0;
    int won = 0, n = ParseInt(w[2]);
    for (int i = 0; i < n; ++i) {
      Fight f = Play(w[0], ParseInt(w[1]), i + 1);
      won += f.won, seconds += f.seconds, lost += f.lost;
      TearDown();
      SetUp();
    }
    std::fprintf(stderr, "FIGHT %s lv%s: won %d/%d, %.0f s, lost %.0f%%\n", w[0].c_str(), w[1].c_str(), won, n, seconds / n, lost / n);
  }
}

}  // namespace KeldSea
