#include <gtest/gtest.h>

#include <cmath>
#include <numbers>
#include <set>

#include "config/GameConfig.h"
#include "core/values/Utils.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"

TEST(Utils, WeightedKeysOwnTheirShareInOrder) {
  Utils::Counts weights{{"a", 3}, {"b", 0}, {"c", 2}};
  for (uint32_t seed = 1; seed < 200; ++seed) {
    Random::Game().Seed(seed);
    int draw = Utils::RandomRange(0, 5);
    Random::Game().Seed(seed);
    EXPECT_EQ(Utils::RandomKey(weights), draw < 3 ? "a" : "c");
  }
  ClearLogErrors();
  EXPECT_EQ(Utils::RandomKey({{"a", 0}}), "");
  EXPECT_EQ(LogErrors(), std::vector<std::string>{"计算错误"});
  ClearLogErrors();
}

// Also in a long row of rolls, as a battle makes them.
TEST(Utils, ChancesComeTrueAsOftenAsTheySay) {
  constexpr int Rolls = 20000;
  auto expect = [](int times, double chance, const char* what) {
    EXPECT_NEAR(times, Rolls * chance, 4 * std::sqrt(Rolls * chance * (1 - chance)))
        << what << " of " << chance;
  };
  Random::Game().Seed(5);
  for (float chance : {0.0f, 0.01f, 0.1f, 0.5f, 0.9f, 1.0f}) {
    int real = 0, plain = 0;
    for (int i = 0; i < Rolls; ++i) real += Utils::RandomRealBool(chance), plain += Utils::RandomBool(chance);
    expect(real, chance, "a real chance");
    expect(plain, chance, "a chance");
  }
  std::vector<int> places(10);
  for (int i = 0; i < Rolls; ++i) ++places[Utils::GetRandomFromList(1, 10)[0]];
  for (int times : places) expect(times, 0.1, "a place");
}

TEST(Utils, DifferentPlacesAndShuffles) {
  auto picked = Utils::GetRandomFromList(3, 5);
  EXPECT_EQ(std::set<int>(picked.begin(), picked.end()).size(), 3u);
  ClearLogErrors();
  EXPECT_TRUE(Utils::GetRandomFromList(3, 2).empty());
  EXPECT_EQ(LogErrorCount(), 1);
  ClearLogErrors();

  std::vector<int> list{1, 2, 3, 4, 5};
  Random::Game().Seed(1);
  Utils::RandomOrderLs(list);
  EXPECT_NE(list, (std::vector<int>{1, 2, 3, 4, 5}));
  EXPECT_EQ(std::set<int>(list.begin(), list.end()).size(), 5u);
}

TEST(Utils, RandomPointsKeepTheirDistance) {
  ExpectFault("给与的最大距离小于最小距离");
  Rect rect{0, 0, 10, 10};
  for (Vector2 pos : {Vector2{5, 5}, Vector2{0.5f, 9}, Vector2{10, 0}})
    for (int i = 0; i < 200; ++i) {
      Vector2 p = Utils::GetRandomPosInRect(rect, pos, 6, 1);
      ASSERT_TRUE(Utils::CheckRect(rect, p)) << p.x << "," << p.y;
      Vector2 d = p - pos;
      ASSERT_LE(std::max(std::abs(d.x), std::abs(d.y)), 3.0001f);
      ASSERT_GE(std::max(std::abs(d.x), std::abs(d.y)), 0.9999f);
      ASSERT_NEAR(Distance(Utils::GetRandomPosCircle(pos, 2, 2), pos), 2, 1e-4f);
    }
  ClearLogErrors();
  EXPECT_EQ(Utils::GetRandomPosInRect(rect, {5, 5}, 1, 1), Vector2());
  EXPECT_EQ(Utils::GetRandomPosInRect(rect, {5, 5}, 6, 5.5f), Vector2());  // nothing lies that far out
  EXPECT_EQ(LogErrorCount(), 2);
  ClearLogErrors();
}

TEST(Utils, Geometry) {
  EXPECT_EQ(Utils::GetAnim8DirTag({1, 0.3f}), GameConfig::dirRight);
  EXPECT_EQ(Utils::GetAnim8DirTag({1, 0.5f}), GameConfig::dirRightUp);
  EXPECT_EQ(Utils::GetAnim8DirTag({}), GameConfig::dirLeft);
  EXPECT_EQ(Utils::RotateByAngle({1, 0}, 90, 1), (Vector2{0, 1}));
  EXPECT_EQ(Utils::VerticalPoint({3, 4}, {0, 0}, {10, 0}), (Vector2{3, 0}));
  EXPECT_EQ(Utils::GetIntersection({0, 0}, {1, 1}, {0, 4}, {4, 0}), (Vector2{2, 2}));
  EXPECT_EQ(Utils::GetIntersection({3, 0}, {3, 1}, {0, 0}, {1, 1}), (Vector2{3, 3}));
  Rect rect{0, 0, 10, 10};
  EXPECT_EQ(Utils::GetRectIntersection({5, 5}, {1, 1}, rect), (Vector2{10, 10}));
  EXPECT_EQ(Utils::GetRectIntersection({5, 5}, {1, 0}, rect), (Vector2{10, 5}));
  EXPECT_EQ(Utils::GetRectIntersection({5, 5}, {-1, -4}, rect), (Vector2{3.75f, 0}));
  EXPECT_EQ(Utils::SetPosInRect({-1, 12}, rect), (Vector2{0, 10}));
  EXPECT_EQ(Utils::ScaleVector3({1, 2, 3}, {4, 5, 6}), (Utils::Vector3{4, 10, 18}));
  EXPECT_EQ(Utils::UnScaleVector3({4, 10, 18}, {4, 5, 6}), (Utils::Vector3{1, 2, 3}));
  EXPECT_EQ(Utils::GetSwitchGridsIn9(0, 0).size(), 5u);
  EXPECT_TRUE(Utils::IsCollineation(0, 0, 1, 2, 2, 4));
}

TEST(Utils, CurvesHaveALength) {
  EXPECT_EQ(Utils::GetBezier({0, 0}, {1, 2}, {2, 0}, 0.5f), (Vector2{1, 1}));
  EXPECT_EQ(Utils::GetBezierPoints({0, 0}, {1, 2}, {2, 0}, 5).back(), (Vector2{2, 0}));
  float length = 0;
  auto points = Utils::GetBezierPoints({0, 0}, {1, 2}, {3, 0}, 200);
  for (size_t i = 1; i < points.size(); ++i) length += Distance(points[i - 1], points[i]);
  EXPECT_NEAR(Utils::GetBezierLength({0, 0}, {1, 2}, {3, 0}), length, 1e-3f);
  EXPECT_NEAR(Utils::GetBezierLength({0, 0}, {1, 0}, {2, 0}), 2, 1e-4f);  // straight
  EXPECT_EQ(Utils::GetBezierLength({1, 1}, {1, 1}, {1, 1}), 0);
}

TEST(Utils, Texts) {
  EXPECT_EQ(Utils::GetTimeStr(125.7f), "2:05");
  EXPECT_EQ(Utils::GetTimeStr(59.9f), "0:59");
  EXPECT_EQ(Utils::GetTimeStr(3600), "60:00");
  EXPECT_EQ(Utils::GetPercentStr(0.07f, 0), "7%");
  EXPECT_EQ(Utils::GetPercentStr(0.5f, 1), "50%");
  EXPECT_EQ(Utils::GetVectorString({1.9f, -2.9f}), "(1,-2)");
  EXPECT_EQ(Utils::CompareVerson("1.10.0", "1.9.5"), 1);
  EXPECT_EQ(Utils::CompareVerson("1.2", "1.2.3"), 0);
  EXPECT_EQ(Utils::CompareVerson("1.2.1", "1.2"), 1);
  EXPECT_EQ(Utils::GenerateUnRepeatNumStr(12).size(), 12u);
  EXPECT_NE(Utils::GenerateUnRepeatNumStr(18), Utils::GenerateUnRepeatNumStr(18));
}

TEST(Utils, JsonAndCounts) {
  Json data = Json::Parse(R"({"a":"12","b":12,"c":"x"})");
  EXPECT_EQ(
      Utils::TryJsonInt(data, "a", 1) + Utils::TryJsonInt(data, "b", 1) + Utils::TryJsonInt(data, "z", 1),
      25);
  EXPECT_THROW(Utils::TryJsonInt(data, "c", 1), ParseError);
  EXPECT_EQ(Utils::JoinJson(data, Json::Parse(R"({"d":1,"a":2})")).Write(),
            R"({"a":2,"b":12,"c":"x","d":1})");
  Utils::Counts one{{"a", 1}};
  EXPECT_EQ(Utils::MergeDic(one, {{"a", 2}, {"b", 3}}), (Utils::Counts{{"a", 3}, {"b", 3}}));
  EXPECT_EQ(one.Get("a"), 1);
}
