#include <gtest/gtest.h>

#include <map>

#include "engine/base/Dic.h"
#include "engine/base/Random.h"

using Numbers = Dic<int, int>;

TEST(Dic, KeepsTheOrderOfItsKeys) {
  Numbers dic{{5, 50}, {1, 10}, {3, 30}};
  dic.Set(5, 51);
  dic.Remove(1);
  dic[1] = 11;
  EXPECT_FALSE(dic.Add(3, 0));
  EXPECT_EQ(dic.Keys(), (std::vector<int>{5, 3, 1}));
  EXPECT_EQ(dic.Values(), (std::vector<int>{51, 30, 11}));
  Numbers copy = dic;
  copy.Clear();
  EXPECT_EQ(dic.Count(), 3u);
  EXPECT_TRUE(copy.Empty());
}

TEST(Dic, MayChangeWhileItIsWalked) {
  Numbers dic;
  for (int i = 0; i < 22; ++i) dic[i] = i;
  std::vector<int> seen;
  for (auto& [key, value] : dic) {
    seen.push_back(key);
    dic.Remove(key);
    dic.Remove(key + 1);
    for (int i = 0; i < 5; ++i) dic[1000 + 10 * key + i] = 0;
    EXPECT_EQ(value, key);
    if (key >= 1000) break;  // what is added meanwhile is not met, or this would never end
  }
  EXPECT_EQ(seen, (std::vector<int>{0, 2, 4, 6, 8, 10, 12, 14, 16, 18, 20}));
}

TEST(Dic, AgreesWithAnOrdinaryMap) {
  Random random(3);
  Numbers dic;
  std::map<int, int> map;
  for (int step = 0; step < 20000; ++step) {
    int key = random.Range(0, 300) * 64, action = random.Range(0, step / 4000 % 2 ? 3 : 5);
    if (action < 2) {
      ASSERT_EQ(dic.Remove(key), map.erase(key) > 0);
    } else {
      dic[key] = map[key] = step;
    }
    ASSERT_EQ(dic.Count(), map.size());
    int probe = random.Range(0, 300) * 64;
    ASSERT_EQ(dic.Has(probe), map.count(probe) > 0);
  }
  for (auto& [key, value] : dic) EXPECT_EQ(value, map[key]);
}
