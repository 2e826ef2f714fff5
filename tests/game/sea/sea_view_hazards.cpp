// What the sea's view does while one sails: storms, ports that are besieged or built, islands in the way.
#include "core/views/Company.h"
#include "core/views/OneOf.h"
#include "core/views/SeaSurface.h"
#include "core/views/SeaTerrianManager.h"
#include "engine/base/Number.h"
#include "engine/contact/Collider.h"
#include "fixtures/sea_fixture.h"
#include "game/port/BuildingBuildSFX.h"
#include "game/port/PortBesiegedSFX.h"
#include "game/sea/KeldWeatherData.h"
#include "game/sea/scene/KeldIslandViewObj.h"
#include "game/sea/scene/KeldSeaView.h"
#include "game/sea/scene/KeldWeatherMgr.h"
#include "game/sea/scene/VoyageHome.h"
#include "game/sea/scene/WeatherHazards.h"
#include "game/sea/scene/WindView.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldTaskMgr.h"

namespace KeldSea {

class SeaHazards : public SeaTest {
 protected:
  static KeldSeaView& SailInto(const std::string& weather) {
    KeldWorldData::me->WeatherData->SeaWeather = weather;
    KeldWorldData::me->WeatherData->WeatherDays = 100;
    return *Sail().viewMgr;
  }
};

TEST_F(SeaHazards, TornadoesCostDurability) {
  KeldSeaView& view = SailInto(KeldSeaWeatherCfg::TStorm);
  auto* storm = dynamic_cast<WeatherTornadoMgr*>(view.weatherViewMgr.get());
  ASSERT_TRUE(storm);
  size_t most = 0;
  Ship().SetPos(0.5f, 0.5f);  // they stay in the sea
  for (int i = 0; i < 400; ++i) {
    size_t before = storm->TornadoLs.size();
    Loop::Steps(1);
    EXPECT_LE(storm->TornadoLs.size(), before + 1);
    most = std::max(most, storm->TornadoLs.size());
    for (auto& one : storm->TornadoLs) {
      EXPECT_GE(std::min(one->GetPos().x, one->GetPos().y), 0);
      EXPECT_LE(one->lifeTimer, WeatherView_Tornado::LifeTime + 0.03f);
    }
  }
  EXPECT_GE(most, 2u);
  EXPECT_LE(most, 3u);

  auto whole = Fleet().GetEdtAmount();
  while (storm->TornadoLs.empty() || storm->TornadoLs.back()->IsDead) Loop::Steps(1);
  Ref<WeatherView_Tornado> met = storm->TornadoLs.back();
  int before = Fleet().GetEdtAmount().Cur;
  Ship().SetPos(met->GetPos().x, met->GetPos().y);
  Loop::Steps(2);
  EXPECT_TRUE(met->IsDead);
  EXPECT_LE(Fleet().GetEdtAmount().Cur, before - RoundToInt(static_cast<float>(whole.Max) * 0.05f));

  // The storm ends with its weather.
  auto left = storm->TornadoLs;
  view.WeatherEnd({});
  EXPECT_FALSE(view.weatherViewMgr);
  for (auto& one : left) EXPECT_TRUE(!one || one->IsDead);
}

TEST_F(SeaHazards, LightningStrikesNearTheFleet) {
  KeldSeaView& view = SailInto(KeldSeaWeatherCfg::LStorm);
  auto* storm = dynamic_cast<WeatherLightingMgr*>(view.weatherViewMgr.get());
  ASSERT_TRUE(storm);
  const int before = Fleet().GetSailorAmount().Cur;
  int strikes = 0;
  for (int i = 0; i < 3000; ++i) {  // a minute: 15 to 30 strikes
    float timer = storm->Timer;
    Loop::Steps(1);
    strikes += storm->Timer > timer;
    for (auto* bolt : view.weatherViewRoot->GetAllBelow<WeatherView_Lighting>())
      Ship().SetPos(bolt->GetPos().x, bolt->GetPos().y);
  }
  EXPECT_GE(strikes, 14);
  EXPECT_LE(strikes, 31);
  EXPECT_LT(Fleet().GetSailorAmount().Cur, before);
  EXPECT_LE(view.weatherViewRoot->ChildCount(), 1);
}

TEST_F(SeaHazards, AStrongWindShows) {
  const std::pair<const char*, bool> cases[] = {
      {"WIND", true}, {"0", false}, {"SRAIN", false}, {"BLIZZ", true}, {"DRY", false}};
  KeldSeaView& view = SailInto("0");
  for (auto [weather, blows] : cases) {
    view.ChangeWeather(weather);
    Loop::Steps(60);
    EXPECT_EQ(view.windView->WType, blows ? WindType::Normal : WindType::Null) << weather;
    if (!blows) continue;
    EXPECT_NEAR(view.windView->particle->Get().velocity.Length(), 14, 0.01f);
    EXPECT_TRUE(view.windView->particle->Alive());
  }
}

TEST_F(SeaHazards, PortsTellWhatHappensThere) {
  KeldSeaView& view = *Sail().viewMgr;
  KeldPortViewObj* marker = view.GetPortView("7015");
  ASSERT_TRUE(marker);
  auto bars = [&] {
    Loop::Steps(1);
    return std::pair{marker->BuildSFX && marker->BuildSFX->object()->Visible(),
                     marker->BesiegedSFX && marker->BesiegedSFX->object()->Visible()};
  };
  KeldPortData& port = *marker->data;
  EXPECT_EQ(bars(), std::pair(false, false));
  port.SetBuildDay();
  EXPECT_EQ(bars(), std::pair(true, false));
  port.Besieged("a fleet");
  EXPECT_EQ(bars(), std::pair(false, true));
  port.WarState = PortWarState::Normal;
  port.BuildDay.Value = 0;
  EXPECT_EQ(bars(), std::pair(false, false));

  EXPECT_FALSE(view.GetPortView("1"));
  EXPECT_EQ(LogErrors(), std::vector<std::string>{"未找到对应港口：1"});
}

TEST_F(SeaHazards, TheLastVoyageGoesThroughOneNight) {
  auto& tasks = *KeldTaskMgr::me;
  auto lanterns = [] {  // by their distance from the ship
    std::vector<float> all;
    for (auto& tile : KeldSeaMain::me->viewMgr->SeaTerrianMgr->SeaBGs)
      for (int i = 0; Object* thing = tile->object()->Child(i); ++i)
        if (thing->Name() == "Lantern") all.push_back(Distance(thing->Pos(), Ship().GetPos()));
    std::sort(all.begin(), all.end());
    return all;
  };
  tasks.MainTask = std::make_shared<KeldMainTaskObj>(std::string("20108"));
  Sail();
  EXPECT_TRUE(lanterns().empty());
  tasks.MainTaskComplete();
  Loop::Frame();
  ASSERT_FALSE(lanterns().empty()) << "daylight flashes up after the talk";
  Loop::Steps(200);
  EXPECT_GT(lanterns()[0], 1.2f) << "they let the ship pass";
  tasks.MainTaskComplete();
  Sail();
  EXPECT_TRUE(lanterns().empty());
}

// What stands far below, by its place.
static std::vector<std::pair<int, int>> Depths(const SeaTerrianManager& ring) {
  Loop::Frame();
  std::vector<std::pair<int, int>> all;
  for (auto* one : ring.RootObj->GetAllBelow<SeaSurface>())
    if (one->object()->Visible() && one->object()->Name() != "body")
      all.emplace_back(RoundToInt(one->object()->Pos().x * 10), RoundToInt(one->object()->Pos().y * 10));
  std::sort(all.begin(), all.end());
  return all;
}

TEST_F(SeaHazards, DepthsStayWhereTheyAreAndKeepTheStorysSecret) {
  Sail();
  SeaTerrianManager home({50, 50}, nullptr, "fre");
  const auto first = Depths(home);
  for (float x : {56.0f, 66.0f, 76.0f}) home.UpdateSeaBG({x, 50});
  EXPECT_NE(Depths(home), first);
  for (float x : {66.0f, 56.0f, 50.0f}) home.UpdateSeaBG({x, 50});
  EXPECT_EQ(Depths(home), first);
  EXPECT_EQ(Depths(SeaTerrianManager({52, 47}, nullptr, "fre")), first) << "whoever returns from a battle";
  ++OneOf::Sea;
  EXPECT_NE(Depths(SeaTerrianManager({52, 47}, nullptr, "fre")), first) << "the next sea";
  home.Tint(VoyageHome::Dark);
  EXPECT_TRUE(Depths(home).empty());

  for (auto& island : KeldSeaMain::me->viewMgr->IslandObjs)
    for (auto [x, y] : Depths(SeaTerrianManager(island->GetPos(), nullptr, "fre")))
      EXPECT_FALSE(Contacts::At(Vector2{x * 0.1f, y * 0.1f}, {"Terrain"}))
          << "below " << island->object()->Name();

  EXPECT_TRUE(Depths(SeaTerrianManager({50, 50}, nullptr, "coral")).empty());
  KeldTaskMgr::me->CompleteMainTaskList.push_back("20073");
  EXPECT_FALSE(Depths(SeaTerrianManager({50, 50}, nullptr, "coral")).empty());
}

TEST_F(SeaHazards, SomebodyKeepsTheShipCompanyNowAndThen) {
  constexpr float Step = 0.02f;
  Sail();
  auto* company = KeldSeaMain::me->viewMgr->SeaTerrianMgr->RootObj->GetBelow<Company>();
  bool here = false;
  auto sail = [&](float seconds, float speed) {  // in a circle; tells when somebody came
    std::vector<float> came;
    for (int i = 0; i < RoundToInt(seconds / Step); ++i) {
      const float turn = static_cast<float>(i) * speed;
      Ship().SetPos(Open.x + std::sin(turn), Open.y + std::cos(turn));
      Loop::Steps(1);
      const bool before = here;
      here = false;
      for (int k = 0; Object* who = company->object()->Child(k); ++k) here |= who->Visible();
      if (here && !before) came.push_back(static_cast<float>(i) * Step);
    }
    return came;
  };
  const std::vector<float> came = sail(800, 0.05f);
  ASSERT_GE(came.size(), 4u);
  for (size_t i = 1; i < came.size(); ++i) EXPECT_GT(came[i] - came[i - 1], 110) << i;
  EXPECT_TRUE(sail(400, 0.01f).empty()) << "nobody waits for a ship that only trembles at a coast";
}

// Whoever sails against a coast slides along it and never ends on land.
TEST_F(SeaHazards, IslandsStopTheShip) {
  KeldSeaView& view = *Sail().viewMgr;
  Ship().CanEnterPort = false;
  ASSERT_FALSE(view.IslandObjs.empty());
  for (auto& island : view.IslandObjs) {
    const Rect box = island->GetAABB();
    bool isHeldUp = false;
    for (Vector2 from : {Vector2{-1, 0}, {1, 0}, {0, 1}, {0.7f, 0.7f}}) {
      Vector2 at = box.Center() + Vector2{from.x * (box.width / 2 + 1), from.y * (box.height / 2 + 1)}, last;
      Ship().SetPos(at.x, at.y);
      for (int step = 0; step < 150; ++step) {
        Ship().EnterPortTimer = 0;
        Ship().CanEnterPort = false;
        last = Ship().GetPos();
        const Vector2 wanted = last - from * 0.1f;
        Ship().SetPos(wanted.x, wanted.y);
        Loop::Steps(1);
        isHeldUp |= Distance(wanted, Ship().GetPos()) > 0.01f;
        ASSERT_FALSE(Contacts::At(Ship().GetPos(), {"Terrain"})) << island->object()->Name();
        ASSERT_LT(Distance(last, Ship().GetPos()), 0.45f) << island->object()->Name();  // no jumps
      }
    }
    EXPECT_TRUE(isHeldUp) << island->object()->Name();
  }
}

}  // namespace KeldSea
