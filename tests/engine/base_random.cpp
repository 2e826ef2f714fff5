#include <gtest/gtest.h>

#include "engine/base/Number.h"
#include "engine/base/Random.h"

TEST(Random, StaysInItsBounds) {
  Random random(1);
  int low = 0, high = 0;
  for (int i = 0; i < 10000; ++i) {
    int n = random.Range(-2, 3);
    ASSERT_TRUE(n >= -2 && n < 3);
    low += n == -2, high += n == 2;
    float f = random.Range(0.5f, 0.75f);
    ASSERT_TRUE(f >= 0.5f && f <= 0.75f);
  }
  EXPECT_NEAR(low, 2000, 200);
  EXPECT_NEAR(high, 2000, 200);
  EXPECT_EQ(random.Range(1, 0), 1);
  EXPECT_EQ(random.Range(4, 4), 4);
  int wide = random.Range(-2147483647 - 1, 2147483647);
  EXPECT_LT(wide, 2147483647);
}

// Captains, rewards and skills are decided by the first draw after seeding with a number from 1 to 9999.
TEST(Random, SmallSeedsSpreadTheFirstDraw) {
  int rare = 0, common = 0;
  for (uint32_t seed = 1; seed < 10000; ++seed) {
    rare += Random(seed).Range(1.f, 10000.f) <= 500;
    common += Random(seed).Range(0, 100) < 30;
  }
  EXPECT_NEAR(rare, 500, 70);
  EXPECT_NEAR(common, 3000, 150);
}

TEST(Random, ItsStateRepeatsTheDraws) {
  Random random(77);
  random.Range(0, 9);
  Json state = Json::Parse(random.State().Write());
  std::vector<int> first, second;
  for (int i = 0; i < 5; ++i) first.push_back(random.Range(0, 1000000));
  random.SetState(state);
  for (int i = 0; i < 5; ++i) second.push_back(random.Range(0, 1000000));
  EXPECT_EQ(first, second);

  Json before = random.State();
  for (const char* bad : {"null", "[1,2,3]", "[1,2,3,\"x\"]", "[0,0,0,0]"})
    EXPECT_THROW(random.SetState(Json::Parse(bad)), ParseError) << bad;
  EXPECT_EQ(random.State(), before);
}
