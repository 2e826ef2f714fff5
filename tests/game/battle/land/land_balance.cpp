// The enemies' numbers against the party that a player has when he meets them.
#include "fixtures/land_fixture.h"

namespace KeldSea {
namespace {

class LandBalance : public LandTest {
 protected:
  Fight Try(const std::string& id, unsigned seed = 1, std::vector<std::string> captains = {}) {
    Leave();
    KeldPlayerGameData::New(NewAccount());  // captains do not forget their levels
    const LandTrial trial(id);
    trial.Muster(std::move(captains));
    Random::Game().Seed(seed);
    Begin(trial);
    Start();
    return Play();
  }
};

TEST_F(LandBalance, DISABLED_Table) {
  for (auto& id : Split(getenv("LAND"), ' ')) {
    std::printf("%-8s", id.c_str());
    for (unsigned seed = 1; seed <= 2; ++seed) {
      const Fight fight =
          Try(id, seed, getenv("CAPS") ? Split(getenv("CAPS"), ' ') : std::vector<std::string>{});
      std::printf("  %s %3.0fs %3d%%", fight.won ? "won " : "LOST", fight.seconds, fight.lost);
    }
    std::printf("\n");
  }
}

}  // namespace
}  // namespace KeldSea
