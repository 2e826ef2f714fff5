// A voyage: sailing days and what they cost, ports that are found and entered, the edges of the sea.
#include "core/SceneMgr.h"
#include "core/views/SeaCamera.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Passes.h"
#include "fixtures/sea_fixture.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldWeatherData.h"
#include "game/sea/scene/KeldIslandViewObj.h"
#include "game/sea/scene/KeldSeaView.h"
#include "game/sea/scene/SeaFleetBuff.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "ui/framework/boxes/KeldHintChoicePanel.h"
#include "ui/map/hud/KeldSeaUI.h"
#include "ui/task/TempleIndi.h"

namespace KeldSea {

TEST_F(SeaTest, ADayAtSeaTakes240StepsAndEndsWithItsCosts) {
  auto& sea = Sail();
  Fleet().ResetSailDayCount();
  int food = Fleet().FoodAmount.Cur;
  Loop::Steps(239);
  EXPECT_EQ(Fleet().FoodAmount.Cur, food);
  Loop::Steps(1);
  EXPECT_LT(Fleet().FoodAmount.Cur, food);
  EXPECT_EQ(Fleet().SailDayCount, 0);

  // A panel stops everything, and the last one to close lets it go on.
  Fleet().ResetSailDayCount();
  int days = KeldSeaDate::Me->GameLastDays;
  KeldUIManager::MessageBox("停一停");
  EXPECT_TRUE(sea.TimerPause);
  Loop::Steps(2000);
  EXPECT_EQ(Fleet().SailDayCount, 0);
  EXPECT_EQ(KeldSeaDate::Me->GameLastDays, days);
  Quiet();
  EXPECT_FALSE(sea.TimerPause);
}

TEST_F(SeaTest, FoodThatRunsLowIsToldOnce) {
  Sail();
  Fleet().LossSailor(Fleet().GetSailorAmount().Cur - 4);
  int perDay = KeldFleetCaculator::CalculateDayFoodLoss(4, 0);
  ASSERT_EQ(perDay, 1);
  const struct {
    int food;  // in the morning
    bool starving;
    const char* talk;
  } cases[] = {{12, false, nullptr}, {11, false, "20002"}, {10, false, nullptr}, {6, false, "20003"},
               {5, false, nullptr},  {1, false, "20004"},  {0, true, nullptr}};
  for (auto& c : cases) {
    SCOPED_TRACE(c.food);
    Fleet().FoodAmount.SetCur(c.food);
    Fleet().SailDayCount = 239;
    Fleet().SetMaxSailor();
    Fleet().LossSailor(Fleet().GetSailorAmount().Cur - 4);
    Loop::Steps(1);
    EXPECT_EQ(Talks(), c.talk != nullptr);
    EXPECT_TRUE(!c.talk || Says(c.talk));
    EXPECT_EQ(Fleet().IsFamine, c.starving);
    Quiet();
  }
}

TEST_F(SeaTest, ALostFleetGoesHomeOnce) {
  auto& sea = Sail();
  Fleet().SailDayCount = 239;
  Fleet().LossSailor(Fleet().GetSailorAmount().Cur);
  Loop::Steps(1);
  EXPECT_TRUE(Says("20005"));
  EXPECT_EQ(Fleet().SailDayCount, 240) << "no day ends";
  while (KeldDialog::Me) KeldDialog::Me->OnClick(), Loop::Frame();
  EXPECT_TRUE(sea.TimerPause) << "it does not sail on while the way home begins";
  Frames(300);
  EXPECT_EQ(Global::Main->sceneMgr->CurSceneName, "KeldPortScene");
}

TEST_F(SeaTest, AFleetThatIsLostAtTheEdgeIsNotAskedWhereItSails) {
  Sail();
  Ship().SetPos(57.2f, Ship().fleetView->MoveRect.yMax() - 0.2f);
  Ship().fleetView->SetMove();
  Ship().CanLeaveSea = true;
  Fleet().LossSailor(Fleet().GetSailorAmount().Cur);
  Loop::Steps(1);
  EXPECT_TRUE(Says("20005"));
  EXPECT_FALSE(KeldUIManager::CheckPanel<KeldHintChoicePanel>());
}

// --- Steering

TEST_F(SeaTest, ATouchSetsTheHeadingAtOnce) {
  Sail();
  KeldWorldData::me->WeatherData->WindPow = 0;
  KeldWorldData::me->WeatherData->SeaWeather = "0";
  auto& ship = *Ship().fleetView;
  Vector2 from = ship.GetPos();
  EXPECT_FALSE(ship.IsMoving);
  auto touch = [&](Vector2 world) {
    Vector2 at = Camera::Main()->WorldToScreen(world);
    passes::Input({{RawInput::Down, at, ""}});
    KeldSeaMain::me->SceneUpdate();
    passes::Input({{RawInput::Up, at, ""}});
    KeldSeaMain::me->SceneUpdate();
  };
  touch(ship.GetPos() + Vector2{2, 0.2f});
  EXPECT_TRUE(ship.IsMoving);
  EXPECT_EQ(ship.CurDir, (Vector2{1, 0}));
  Loop::Steps(50);
  EXPECT_GT(ship.GetPos().x, from.x + 1);
  EXPECT_EQ(Game().CurPos, ship.GetPos()) << "the save knows where it is";
  touch(ship.GetPos() + Vector2{-1.5f, 1.6f});
  EXPECT_NEAR(ship.CurDir.x, -0.7071f, 0.001f);

  // Only a new touch steers, not a finger that stays down.
  auto finger = [&](RawInput::Kind what, Vector2 way) {
    passes::Input({{what, Camera::Main()->WorldToScreen(ship.GetPos() + way), ""}});
    KeldSeaMain::me->SceneUpdate();
  };
  finger(RawInput::Down, {2, 0});
  finger(RawInput::Move, {0, 2});
  EXPECT_EQ(ship.CurDir, (Vector2{1, 0}));
  finger(RawInput::Up, {0, 2});
}

TEST_F(SeaTest, TheCameraKeepsUpWithTheShipInUnevenFrames) {
  Sail();
  Ship().fleetView->SetMove();
  for (float seconds : {0.02f, 0.1f, 0.02f}) {
    const Vector2 from = Ship().GetPos();
    Loop::Frame(seconds);
    EXPECT_FALSE(Ship().GetPos() == from);
    EXPECT_EQ(Global::SeaCam->GetPos(), Global::SeaCam->FollowTarget->Pos());
  }
}

// --- Ports

TEST_F(SeaTest, PortsAreFoundNearbyAndTheArrowPointsAtOneAtATime) {
  auto& sea = Sail();
  auto* arrow = sea.seaUI->TraceArrow.Get();
  std::vector<KeldPortViewObj*> ports;
  for (auto& island : sea.viewMgr->IslandObjs)
    if (auto* port = island->GetPortObj()) {
      port->data->SetVisited();
      ports.push_back(port);
    }
  ASSERT_GE(ports.size(), 2u);
  Loop::Steps(1);
  EXPECT_FALSE(arrow->TraceTran);

  auto& port = *ports[0];
  port.data->Visited = 0;
  Ship().SetPos(port.GetPos().x, port.GetPos().y - 2.7f);
  Loop::Steps(1);
  EXPECT_EQ(arrow->TraceTran, port.object());
  EXPECT_FALSE(port.data->CheckVisited());
  ports[1]->data->Visited = 0;
  Loop::Steps(1);
  EXPECT_EQ(arrow->TraceTran, port.object()) << "keeps the one it has";
  Ship().SetPos(1, 1);
  Loop::Steps(1);
  EXPECT_NE(arrow->TraceTran, port.object()) << "left behind";

  const int& found = KeldPlayerAchieveData::me->AchieveDic["findport"];
  const int before = found;
  Ship().SetPos(port.GetPos().x, port.GetPos().y - 2.5f);
  Loop::Steps(1);
  EXPECT_TRUE(port.data->CheckVisited());
  EXPECT_EQ(found, before + 1);
  EXPECT_TRUE(Says("30043"));
}

TEST_F(SeaTest, WhatHappensWhenAPortIsTouched) {
  Sail();
  auto port = KeldWorldData::me->GetPortData("7015");
  auto touch = [&] {
    Quiet();
    Ship().fleetView->SetMove();
    Ship().OnEnterPort(port);
  };
  Ship().CanEnterPort = false;
  touch();
  EXPECT_TRUE(Ship().fleetView->IsMoving) << "just put to sea";
  Ship().SetCanEnterPort();

  port->SetBuildDay();
  touch();
  EXPECT_TRUE(Says("21014"));
  EXPECT_FALSE(Ship().fleetView->IsMoving);
  port->Nation = "f102";  // whose people finished it

  port->WarState = PortWarState::Besieged;
  touch();
  EXPECT_TRUE(Says("30103"));
  EXPECT_FALSE(Ship().fleetView->IsMoving);
  port->WarState = PortWarState::Normal;

  NewFTUEMgr::me->FtueStepDic.Get(NewFTUEMgr::Step018)->State = TaskState::Open;
  auto other = KeldWorldData::me->GetPortData("7016");
  ASSERT_TRUE(other);
  Quiet();
  Ship().OnEnterPort(other);
  EXPECT_TRUE(Says("30017"));
  EXPECT_EQ(Global::Main->sceneMgr->CurSceneName, "KeldSeaScene");

  Quiet();
  Ship().OnEnterPort(port);
  Frames(90);
  EXPECT_EQ(Global::Main->sceneMgr->CurSceneName, "KeldPortScene");
  EXPECT_FALSE(KeldSeaMain::me);
}

TEST_F(SeaTest, WhoLiesAtAPortIsLetInWhenHeTapsIt) {
  Sail();
  const Vector2 port = KeldWorldData::me->GetPortData("7015")->Pos;
  Ship().CanEnterPort = false;
  Ship().SetPos(port.x, port.y - 1.7f);
  Frames(90);
  ASSERT_TRUE(KeldSeaMain::me) << "touched too early";
  passes::Input({{RawInput::Down, Camera::Main()->WorldToScreen(port), ""}});
  KeldSeaMain::me->SceneUpdate();
  passes::Input({{RawInput::Up, {}, ""}});
  Frames(90);
  EXPECT_EQ(Global::Main->sceneMgr->CurSceneName, "KeldPortScene");
}

// --- Edges

TEST_F(SeaTest, AtTheEdgeOneIsAskedAndSailsIntoTheNextSea) {
  Sail();
  const Rect edge = Ship().fleetView->MoveRect;
  auto at = [&](Vector2 pos) {
    Ship().SetPos(pos.x, pos.y);
    Ship().fleetView->SetMove();
    Ship().CanLeaveSea = true;
    Loop::Steps(1);
  };
  Ship().SetPos(57.2f, edge.yMax() - 0.31f);
  Ship().CanLeaveSea = true;
  Loop::Steps(1);
  EXPECT_FALSE(KeldUIManager::CheckPanel<KeldHintChoicePanel>());
  at({edge.xMin(), edge.yMax() - 0.2f});
  auto* ask = KeldUIManager::GetPanel<KeldHintChoicePanel>();
  ASSERT_TRUE(ask) << "a corner counts as the upper edge";
  EXPECT_FALSE(Ship().fleetView->IsMoving);
  EXPECT_FALSE(Ship().CanLeaveSea);
  ask->object()->Find<Button>("root/LeftBtn")->Press();
  Frames(30);
  Loop::Steps(100);
  EXPECT_TRUE(KeldUIManager::CheckPanel<KeldHintChoicePanel>())
      << "still there after two seconds: asked again";
  Quiet();

  for (GridPos way : {GridPos{0, 1}, {1, 0}, {0, -1}, {-1, 0}}) {  // round in a circle
    const std::string next = KeldGameUtils::GetDirAdjoinMap(KeldWorldData::me->CurSeaId, way);
    const Vector2 out{static_cast<float>(way.x), static_cast<float>(way.y)};
    at(edge.Center() + out * (edge.width / 2 - 0.2f));
    ask = KeldUIManager::GetPanel<KeldHintChoicePanel>();
    ASSERT_TRUE(ask) << next;
    ask->object()->Find<Button>("root/RightBtn")->Press();
    Frames(120);
    EXPECT_EQ(KeldWorldData::me->CurSeaId, next);
    ASSERT_TRUE(KeldSeaMain::me);
    EXPECT_LT(Distance(Ship().GetPos(), edge.Center() - out * (edge.width / 2 - 0.3f)), 0.1f) << next;
    Quiet();
    Loop::Steps(150);
    EXPECT_FALSE(KeldUIManager::CheckPanel<KeldHintChoicePanel>()) << "arriving is not leaving";
  }
}

TEST_F(SeaTest, ALockedSeaIsNotEntered) {
  // From the first region into the next, whose rank the player has not reached.
  std::string from, to;
  for (auto& [id, sea] : KeldWorldData::me->WorldMapDic)
    if (std::string next = KeldGameUtils::GetDirAdjoinMap(id, {0, 1});
        !sea->CheckLocked() && !next.empty() && KeldWorldData::me->GetSeaById(next)->CheckLocked())
      from = id, to = next;
  ASSERT_FALSE(to.empty());
  KeldWorldData::me->SetCurSea(from);
  Game().SetPos({71, 141.5f});
  Sail();
  Ship().CanLeaveSea = true;
  Loop::Steps(1);
  auto* ask = KeldUIManager::GetPanel<KeldHintChoicePanel>();
  ASSERT_TRUE(ask);
  ask->object()->Find<Button>("root/RightBtn")->Press();
  Frames(60);
  EXPECT_TRUE(Says("30059"));
  EXPECT_EQ(KeldWorldData::me->CurSeaId, from);
  EXPECT_EQ(Global::Main->sceneMgr->CurSceneName, "KeldSeaScene");
}

// --- Spells and weather

TEST_F(SeaTest, SpellsAndWeatherTakeTheirShareAtTheEndOfTheDay) {
  auto& sea = Sail();
  Fleet().SetMaxSailor();
  auto share = [](const PairDataInt& all, float rate) {
    return std::max(1, RoundToInt(static_cast<float>(all.Max) * rate));
  };
  auto lost = [&] {
    int before = Fleet().GetSailorAmount().Cur;
    Fleet().SailDayCount = 239;
    Loop::Steps(1);
    return before - Fleet().GetSailorAmount().Cur;
  };
  EXPECT_EQ(lost(), 0);
  auto spell = SeaFleetBuffMgr::CreatFleetBuff(SeaFleetBuff::LossSailor, 0.25f);
  Ship().AddFleetBuff(spell);
  for (int day = 0; day < 2; ++day)  // of the whole crew, however many are left
    EXPECT_EQ(lost(), share(Fleet().GetSailorAmount(), 0.25f));
  EXPECT_TRUE(Ship().RemoveFleetBuff(spell));
  EXPECT_FALSE(Ship().RemoveFleetBuff(spell));
  EXPECT_EQ(lost(), 0);

  Fleet().LossSta(Fleet().GetEdtAmount().Max / 2);
  for (auto [weather, isStorm] : {std::pair{"TSTORM", true}, {"LSTORM", true}, {"BLIZZ", false}}) {
    SCOPED_TRACE(weather);
    sea.weatherData->SeaWeather = weather;
    int hull = Fleet().GetEdtAmount().Cur;
    EXPECT_EQ(lost(), isStorm ? 0 : share(Fleet().GetSailorAmount(), 0.01f));
    EXPECT_EQ(hull - Fleet().GetEdtAmount().Cur, isStorm ? share(Fleet().GetEdtAmount(), 0.01f) : 0);
    EXPECT_EQ(sea.CurWeather, weather);
    EXPECT_TRUE(Says(KeldConfig::KXWeatherCfg[weather].Str("chat")));
    Quiet();
  }
}

}  // namespace KeldSea
