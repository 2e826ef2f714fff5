#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "game/port/PortMapCfg.h"

namespace KeldSea {
namespace {

using Path = std::vector<GridPos>;

PortMapCfg Town(std::vector<std::string> rows) {
  PortMapCfg map("none");
  map.Width = static_cast<int>(rows[0].size());
  map.Height = static_cast<int>(rows.size());
  for (auto& row : rows)
    for (char c : row) map.GridData.push_back(c == '#' ? PortMapCfg::Road : 0);
  return map;
}

TEST(PortMap, PathsNameTheirTurns) {
  PortMapCfg town = Town({"######", "...#..", "...#..", "...#.#", "...#.."});
  EXPECT_EQ(PortMapFindPath::FindPath(town, {0, 0}, {5, 0}), (Path{{0, 0}, {5, 0}}));
  EXPECT_EQ(PortMapFindPath::FindPath(town, {0, 0}, {3, 4}), (Path{{0, 0}, {3, 0}, {3, 4}}));
  EXPECT_EQ(PortMapFindPath::FindPath(town, {2, 0}, {2, 0}), (Path{{2, 0}}));
  ClearLogErrors();
  EXPECT_TRUE(PortMapFindPath::FindPath(town, {0, 0}, {5, 3}).empty());   // no way
  EXPECT_TRUE(PortMapFindPath::FindPath(town, {0, 0}, {0, 1}).empty());   // off the road
  EXPECT_TRUE(PortMapFindPath::FindPath(town, {-1, 0}, {0, 0}).empty());  // outside
  EXPECT_EQ(LogErrorCount(), 3);
  ClearLogErrors();
}

// The first way found counts: up before down, left before right, whatever its length.
TEST(PortMap, PeopleStroll) {
  PortMapCfg town = Town({"#####", "#...#", "#.###", "#.#..", "###.."});
  EXPECT_EQ(PortMapFindPath::FindPath(town, {0, 2}, {2, 2}), (Path{{0, 2}, {0, 0}, {4, 0}, {4, 2}, {2, 2}}));
  EXPECT_EQ(PortMapFindPath::FindPath(town, {2, 2}, {0, 2}), (Path{{2, 2}, {2, 4}, {0, 4}, {0, 2}}));
}

TEST(PortMap, TheTownIsReadOnceAndSaysWhatItHolds) {
  auto town = PortMapCfg::Get("1000");
  EXPECT_EQ(PortMapCfg::Get("1000"), town);
  EXPECT_GT(std::count(town->GridData.begin(), town->GridData.end(), PortMapCfg::Road), 0);
  Json saved = BuildMapData(town->ID, town->Width, town->Height, town->GridData).SaveToJson();
  EXPECT_EQ(BuildMapData(saved).GridData, town->GridData);

  ClearLogErrors();
  saved["w"] = town->Width + 1;  // then nothing is a road
  BuildMapData broken(saved);
  EXPECT_EQ(broken.GridData, std::vector<int>(static_cast<size_t>(broken.Width) * broken.Height));
  EXPECT_EQ(LogErrors(), std::vector<std::string>{"地图数据错误"});
  ClearLogErrors();
}

TEST(PortMap, CellsAndPlaces) {
  PortMapCfg town = Town({"##", "##", "##"});
  for (int y = 0; y < 3; ++y)
    for (int x = 0; x < 2; ++x) EXPECT_EQ(town.GetPos(town.GetIdx(x, y)), (GridPos{x, y}));
  Vector2 origin{3, -2};
  auto at = [&](float a, float b) {
    return PortMapTools::GetPos(origin, origin + PortMapCfg::offsetx * a + PortMapCfg::offsety * b);
  };
  EXPECT_EQ(at(2.5f, 1.2f), (GridPos{2, 1}));
  EXPECT_EQ(at(-1.5f, 0), (GridPos{1, 0}));
  ClearLogErrors();
  EXPECT_EQ(town.GetIdx(2, 0), -1);
  EXPECT_EQ(LogErrorCount(), 1);
  ClearLogErrors();
}

}  // namespace
}  // namespace KeldSea
