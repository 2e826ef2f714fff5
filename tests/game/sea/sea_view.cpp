// The look of the sea: the ring of water, fog, the strips of cloud round a sea, weather that changes,
// islands.
#include "core/views/SeaTerrianManager.h"
#include "core/views/WarFogManager.h"
#include "engine/contact/Collider.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Loop.h"
#include "fixtures/new_game.h"
#include "game/sea/KeldGrid.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldIslandViewObj.h"
#include "game/sea/scene/KeldViewManagerBase.h"
#include "game/sea/scene/KeldWeatherMgr.h"

namespace KeldSea {

class SeaViewTest : public NewGame {
 protected:
  void SetUp() override {
    Loop::OpenForTest("build/assets");
    NewGame::SetUp();
  }
  void TearDown() override {
    NewGame::TearDown();
    Loop::CloseForTest();
  }
  static void Seconds(float seconds) { Loop::Steps(RoundToInt(seconds / 0.02f)); }
};

// --- Water

static std::string Cells(const SeaTerrianManager& ring) {  // which tile lies in which cell, rows from below
  std::vector<std::string> cells(9, "-");
  for (size_t i = 0; i < ring.SeaBGs.size(); ++i) {
    auto& tile = *ring.SeaBGs[i];
    Vector2 place = (tile.GetPos() - Vector2{ring.DisRect.x, ring.DisRect.y}) / SeaTerrian::SeaBGSize;
    EXPECT_EQ(place, (Vector2{static_cast<float>(tile.col) + 0.5f, static_cast<float>(tile.row) + 0.5f}));
    cells[static_cast<size_t>(tile.col + 3 * tile.row)] = tile.object()->Name();
  }
  std::string all;
  for (auto& cell : cells) all += cell;
  return all;
}

TEST_F(SeaViewTest, WaterFollowsTheCamera) {
  SeaTerrianManager ring({50, 50}, nullptr, "fre");
  for (size_t i = 0; i < 9; ++i)
    ring.SeaBGs[i]->object()->SetName(std::string(1, static_cast<char>('a' + i)));
  EXPECT_EQ(Cells(ring), "abcdefghi");
  const struct {
    Vector2 camera;
    const char *cells, *what;
  } cases[] = {
      {{54, 46}, "abcdefghi", "inside the middle tile nothing moves"},
      {{55.2f, 50}, "bcaefdhig", "to the right: the left column comes round"},
      {{45, 60.3f}, "befchiadg", "up and to the left at once"},
  };
  for (auto& c : cases) {
    ring.UpdateSeaBG(c.camera);
    EXPECT_EQ(Cells(ring), c.cells) << c.what;
    EXPECT_TRUE((Rect{ring.DisRect.x + 10.24f, ring.DisRect.y + 10.24f, 10.24f, 10.24f}.Contains(c.camera)))
        << c.what;
  }
  ring.UpdateSeaBG({120, 20});
  EXPECT_EQ(ring.DisRect.Center(), (Vector2{120, 20}));
  EXPECT_EQ(Cells(ring).find('-'), std::string::npos);
}

// --- Fog

TEST_F(SeaViewTest, FogOpensRoundTheShip) {
  const Rect sea = KeldMapData::MapRect;
  auto record = KeldWorldData::me->GetCurSeaData();
  record->FogData.assign(KeldMapData::FogCells, 0);
  WarFogManager fog(sea, record->FogData);
  auto clear = [&] {
    std::string cells;
    for (int row = 0; row < 100; ++row)
      for (int col = 0; col < 100; ++col)
        if (fog.GetFogColorData()[static_cast<size_t>(9999 - 100 * row - col)])
          cells += Format("{0},{1} ", col, row);
    return cells;
  };
  EXPECT_EQ(clear(), "");
  fog.RefreshFogDisplay({0.8f, 0.8f});
  EXPECT_EQ(clear(), "0,0 1,0 2,0 0,1 1,1 2,1 0,2 1,2 2,2 ");
  fog.RefreshFogDisplay({141, 141});
  EXPECT_EQ(clear(), "0,0 1,0 2,0 0,1 1,1 2,1 0,2 1,2 2,2 98,98 99,98 98,99 99,99 ");

  // It fades in, and the next visit begins with it.
  float before = fog.Thickness({2.13f, 2.13f});
  fog.LerpFog();
  float after = fog.Thickness({2.13f, 2.13f});
  EXPECT_GT(before, after);
  EXPECT_GT(after, 0.5f);
  for (int i = 0; i < 300; ++i) fog.LerpFog();
  EXPECT_LT(fog.Thickness({2.13f, 2.13f}), 0.3f);
  EXPECT_EQ(fog.Thickness({70, 70}), 1);
  record->SyncFogData(fog.GetFogColorData());
  EXPECT_LT(WarFogManager(sea, record->FogData).Thickness({2.13f, 2.13f}), 0.3f);
}

// --- The edge of a sea

TEST_F(SeaViewTest, CloudsHideTheEdges) {
  auto view = MakeHeld<KeldViewManagerBase>(Rect{0, 0, 142, 142});
  view->InitRootObjs();
  view->InitCloudMasks();
  std::vector<Vector2> sides[4];  // below, above, left, right
  for (auto& strip : view->CloudBorder) {
    Vector2 at = strip->Pos();
    bool across = strip->Name() == "BorderW";
    sides[across ? at.y > 71 : at.x > 71 ? 3 : 2].push_back(at);
    bool mirrored = across ? strip->LocalScale().y < 0 : strip->LocalScale().x < 0;
    EXPECT_EQ(mirrored, across ? at.y < 71 : at.x > 71);
  }
  EXPECT_EQ(sides[0].size(), 29u);
  EXPECT_EQ(sides[1].size(), 29u);
  EXPECT_EQ(sides[2].size(), 30u);
  EXPECT_EQ(sides[3].size(), 30u);
  EXPECT_EQ(sides[0].front(), (Vector2{2.56f, -2.91f}));
  EXPECT_NEAR(sides[1].back().x, 145.92f, 1e-3f);
  EXPECT_EQ(sides[2].front(), (Vector2{-2.56f, -2.91f}));
  EXPECT_NEAR(sides[3].back().y, 145.57f, 1e-3f);
}

// --- Weather

TEST_F(SeaViewTest, WeatherFadesOutBeforeTheNextComes) {
  const char* codes[] = {"0", "SRAIN", "HRAIN", "TSTORM", "LSTORM", "SNOW", "WIND", "BLIZZ", "DRY"};
  const float out[] = {5, 5, 5, 5, 5, 5, 0, 5, 5}, in[] = {4, 5, 5, 5, 5, 5, 0, 5, 2};
  Object::Make("Camera", Object::Make("Rig"))->Add<Camera>()->SetMain(true);
  Object* sea = Object::Make("Sea");
  KeldWeatherMgr weather(sea);
  for (size_t i = 0; i < std::size(codes); ++i) {
    SCOPED_TRACE(codes[i]);
    bool come = false, gone = false;
    weather.ChangeWeather(codes[i], [&] { come = true; });
    EXPECT_EQ(sea->ChildCount(), 1);
    Seconds(in[i] - 0.3f);
    EXPECT_EQ(come, in[i] == 0);
    Seconds(0.6f);
    EXPECT_TRUE(come);
    weather.WeatherEnd([&] { gone = true; });
    Seconds(out[i] - 0.3f);
    EXPECT_EQ(gone, out[i] == 0);
    Seconds(0.6f);
    EXPECT_TRUE(gone);
  }
  weather.DestroyViwe();
  EXPECT_EQ(sea->ChildCount(), 0);
  Loop::Frame();
  EXPECT_EQ(Camera::Main()->Shimmer(), 0);
  EXPECT_EQ(LogErrors(), std::vector<std::string>{});
}

// --- Islands

TEST_F(SeaViewTest, IslandsOfASeaLookDifferent) {
  for (auto& [id, sea] : KeldWorldData::me->WorldMapDic) {
    std::map<std::string, int> models, looks;
    for (auto& island : sea->AreaIslands) ++models[island->IslandID], ++looks[island->Look(sea->AreaIslands)];
    for (auto& [model, count] : models)
      for (int look = 1; look <= 4; ++look)
        EXPECT_LE(looks[model + "_" + std::to_string(look)], (count + 3) / 4) << id;
  }
}

// Wherever a port lies: its landing can be reached and is left outside its own contact, and trading ships
// wait where the sea is free.
TEST_F(SeaViewTest, EveryIslandHasAHarbour) {
  Object* sea = Object::Make("Sea");
  for (auto* model : {"island_b_01", "island_b_02", "island_b_03"})
    for (int look = 0; look < 4; ++look) {
      auto& port = Port("7015");
      auto island = std::make_shared<KeldIslandData>(model, KeldGridHeap{1 + look, 1}.Center());
      island->SetPortData("7015");
      const std::string name = Format("{0}_{1}", model, look + 1);
      SCOPED_TRACE(name);
      auto* view = KeldIslandViewObj::CreateMe(island, sea, "jpn", name);
      ASSERT_TRUE(view->GetPortObj());
      Loop::Steps(1);
      const Rect box = view->GetAABB();
      auto onLand = [](Vector2 at) { return Contacts::At(at, {"Terrain"}) != nullptr; };
      auto isPort = [&](Vector2 at) {
        auto found = Contacts::AllAt(at);
        return std::any_of(found.begin(), found.end(),
                           [](Collider* c) { return c->object()->Tag() == "Port"; });
      };
      EXPECT_TRUE(onLand(port.Pos));
      EXPECT_FALSE(onLand(port.ExitPos));
      EXPECT_FALSE(isPort(port.ExitPos + Vector2{0, 0.43f}));  // the ship's own radius
      EXPECT_LT(Distance(port.Pos, port.ExitPos), 2.6f);       // where a port is seen
      Vector2 landing = port.Pos;
      while (onLand(landing)) landing.y -= 0.05f;
      EXPECT_TRUE(isPort(landing));
      EXPECT_FALSE(box.Contains(port.DirPos));
      EXPECT_GT(box.y - port.DirPos.y, KeldGrid::CellSize);
      view->GetPortObj()->KillSelf();
      view->KillSelf();
    }
  EXPECT_EQ(LogErrors(), std::vector<std::string>{});
}

}  // namespace KeldSea
