// Ways round islands, over a grid and among colliders.
#include "../../engine/scene_fixture.h"
#include "core/paths/AStarFindPath.h"
#include "core/paths/PriorityQueue.h"
#include "core/paths/RayCastFindPath.h"
#include "engine/contact/Collider.h"

namespace {

// Rows from below; "#" is blocked.
AStarFindPath::Grid GridOf(const std::vector<std::string>& rows) {
  AStarFindPath::Grid grid;
  for (auto row = rows.rbegin(); row != rows.rend(); ++row) {
    grid.emplace_back();
    for (char c : *row) grid.back().push_back(c == '#');
  }
  return grid;
}

std::vector<Vector2> Way(const std::vector<std::string>& rows, Vector2 from, Vector2 to) {
  return AStarFindPath::FindPath({0, 0, 0, 0}, GridOf(rows), 1, from, to);
}
using Points = std::vector<Vector2>;

TEST(AStar, KeepsOnlyTheTurns) {
  EXPECT_EQ(Way({".........."}, {0.2f, 0.2f}, {9.9f, 0.9f}), (Points{{0.5f, 0.5f}, {9.5f, 0.5f}}));
  EXPECT_EQ(Way({"####.", "####.", "....."}, {0, 0}, {4, 2}),
            (Points{{0.5f, 0.5f}, {3.5f, 0.5f}, {4.5f, 1.5f}, {4.5f, 2.5f}}));
  EXPECT_EQ(Way({".."}, {0.1f, 0}, {0.9f, 0}), (Points{{0.5f, 0.5f}}));
  EXPECT_EQ(Way({"#.", ".#"}, {0, 0}, {1, 1}), (Points{{0.5f, 0.5f}, {1.5f, 1.5f}})) << "between two corners";
}

TEST(AStar, StartsAndEndsOnTheNearestFreeCell) {
  EXPECT_EQ(Way({"....", "##..", "##.."}, {0.5f, 0.5f}, {3.5f, 0.5f}), (Points{{2.5f, 0.5f}, {3.5f, 0.5f}}));
  EXPECT_EQ(Way({".."}, {-5, 0}, {1, 0}), (Points{{0.5f, 0.5f}, {1.5f, 0.5f}})) << "outside: the first cell";
  EXPECT_EQ(Way({"##", "##"}, {1, 1}, {0, 1}), (Points{{0.5f, 0.5f}}));
}

TEST(AStar, NoWayIsEmptyAndLogged) {
  ClearLogErrors();
  EXPECT_TRUE(Way({".#.", ".#."}, {0, 0}, {2.5f, 0}).empty());
  EXPECT_EQ(LogErrors(), Story{"未找到路径"});
}

TEST(Heap, HandsOutTheHighestAndKeepsEqualsInItsOwnOrder) {
  PriorityQueue<int> numbers(1);
  for (int n : {3, 9, 1, 7, 7, 2, 8}) numbers.Push(n);
  std::vector<int> out;
  while (numbers.Count > 0) out.push_back(numbers.Pop());
  EXPECT_EQ(out, (std::vector<int>{9, 8, 7, 7, 3, 2, 1}));
  EXPECT_THROW(numbers.Pop(), std::logic_error);

  PriorityQueue<char> equals([](char, char) { return 0; });
  for (char c : {'a', 'b', 'c', 'd'}) equals.Push(c);
  std::string order;
  while (equals.Count > 0) order += equals.Pop();
  EXPECT_EQ(order, "adcb") << "the last goes to the top";
}

class RayPath : public SceneTest {
 protected:
  static void Rock(Vector2 at, Vector2 size) {
    Object* rock = Object::Make("rock");
    rock->SetPos(at);
    rock->SetLayer("Terrain");
    rock->Add<Collider>()->SetBox(size);
  }
};

TEST_F(RayPath, GoesRoundARock) {
  RayCastFindPath finder({18, 5}, {0, 0, 20, 10}, {"Terrain"});
  EXPECT_EQ(finder.GetPath({2, 5}), (Points{{18, 5}, {2, 5}}));
  Rock({10, 5}, {1, 5});
  Points way = finder.GetPath({2, 5});
  ASSERT_GE(way.size(), 3u);
  EXPECT_EQ(way.front(), (Vector2{18, 5}));
  EXPECT_EQ(way.back(), (Vector2{2, 5}));
  for (size_t i = 1; i < way.size(); ++i)
    EXPECT_FALSE(
        Contacts::Ray(way[i], (way[i - 1] - way[i]).Unit(), Distance(way[i - 1], way[i]), {"Terrain"}));
  EXPECT_TRUE(finder.GetPath({10, 5}).empty()) << "begun on the rock";
}

TEST_F(RayPath, GivesUp) {
  RayCastFindPath finder({50, 50}, {0, 0, 100, 100}, {"Terrain"});
  for (float side : {-1.0f, 1.0f}) {
    Rock({50 + side * 10, 50}, {1, 22});
    Rock({50, 50 + side * 10}, {22, 1});
  }
  EXPECT_TRUE(finder.GetPath({5, 5}).empty());
}

}  // namespace
