// Loot.
#include <gtest/gtest.h>

#include "battle/sea/KeldDropManager.h"
#include "engine/base/Random.h"

namespace KeldSea {
namespace {

using Mats = KeldDropManager::Mats;

TEST(Drops, EntriesOfOneMaterialAddUp) {
  EXPECT_EQ(KeldDropManager::GenerateDrop({"6101,100,10000", "6601,7,0", "6101,50,10000"}),
            (Mats{{"6101", 150}}));
  EXPECT_EQ(KeldDropManager::AnalyzeDropMats("6601,10,5000;6601,5,100"), (Mats{{"6601", 15}}));
  EXPECT_TRUE(KeldDropManager::AnalyzeDropMats("0").Empty());
}

TEST(Drops, LuckIsInTenThousandths) {
  int hits = 0;
  for (unsigned i = 0; i < 4000; ++i) {
    Random::Game().Seed(i);
    hits += KeldDropManager::GenerateDrop({"6601,1,2500"}).Get("6601");
  }
  EXPECT_NEAR(hits, 1000, 120);
}

}  // namespace
}  // namespace KeldSea
