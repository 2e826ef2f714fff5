// The chart of a sea: marks, the course, what is shown to whom.
#include "core/GameMain.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "engine/script/Seen.h"
#include "engine/ui/Widgets.h"
#include "fixtures/faction_world.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldIslandData.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/task/KeldTaskMgr.h"
#include "game/trade/TradeTeamData.h"
#include "ui/framework/KeldSceneUIBase.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/boxes/KeldHintPanel.h"
#include "ui/map/charts/FleetLineView.h"
#include "ui/map/charts/KeldExploreMap.h"
#include "ui/map/charts/KeldMapLockInfoPanel.h"
#include "ui/map/charts/KeldMapManager.h"
#include "ui/map/charts/KeldMapPortWidget.h"
#include "ui/map/charts/KeldMapUIPanel.h"
#include "ui/map/charts/KeldMapView.h"
#include "ui/map/charts/KeldMapWorldPanel.h"
#include "ui/map/charts/KeldTeamLocationIcon.h"
#include "ui/map/charts/MapMarkers.h"
#include "ui/map/charts/SeaInfoWidget.h"
#include "ui/map/controls/MapMarkControlPanel.h"
#include "ui/map/controls/MapNavControlPanel.h"
#include "ui/map/controls/MapPortControlPanel.h"
#include "ui/map/controls/MapPosControlPanel.h"
#include "ui/map/controls/MapTagPanel.h"
#include "ui/trade/KeldTradeMap.h"

namespace KeldSea {
namespace {

class Chart : public FactionWorld {
 protected:
  void SetUp() override {
    Loop::OpenForTest("build/assets");
    Scenes::Root()->Add<GameMain>();
    Frames(3);
    FactionWorld::SetUp();
    KeldWorldData::me->SetCurSea("8005");
    Game().SetPos({70, 40});
    ui = MakeHeld<KeldSceneUIBase>();
    KeldMapManager::CreateExploreMap(ui->UIRoot.Get(), [this] { ++closed; });
    Frames(2);
    ClearLogErrors();
  }
  void TearDown() override {
    if (KeldMapManager::KeldMap) KeldMapManager::KillKeldMap();
    KeldUIManager::CloseAll();
    ui = nullptr;
    Loop::CloseForTest();
    KeldUIManager::Flush();
    FactionWorld::TearDown();
  }
  static void Frames(int count) {
    while (count-- > 0) Loop::Frame();
  }
  static KeldExploreMap& Map() { return dynamic_cast<KeldExploreMap&>(*KeldMapManager::KeldMap); }
  static KeldMapView& View() { return *Map().MapView; }
  static Shared<KeldMapData> Sea(const char* id = "8005") { return KeldWorldData::me->GetSeaById(id); }
  static void Press(KeldPanelBase* panel, const char* button) {
    ASSERT_TRUE(panel) << button;
    panel->object()->Find<Button>(button)->Press();
    Frames(1);
  }
  // With all that lies in them.
  static std::vector<Shared<KeldMapData>> OpenAllSeas() {
    KeldPlayerAchieveData::me->CurAchieve = KeldConfig::KXRankCfg.Keys().back();
    KeldTaskMgr::me->CompleteMainTaskList = KeldConfig::KXMainTaskCfg.Keys();
    auto seas = KeldWorldData::me->WorldMapDic.Values();
    for (auto& sea : seas) {
      sea->IsOpenInfo = 1;
      for (auto& event : sea->SeaEvents) event->SetVisited();
    }
    return seas;
  }
  // A tap on the water there.
  static void Tap(Vector2 seaPos) {
    Map().OnMapClick(View().TagsFather->WorldPoint(View().ToMap(seaPos)));
    Frames(1);
  }
  static void Mark(Vector2 seaPos) {
    Tap(seaPos);
    Press(KeldUIManager::GetPanel<MapPosControlPanel>(), "root/Buttons/MarkBtn");
    Press(KeldUIManager::GetPanel<MapTagPanel>(), "root/Buttons/OkBtn");
  }

  Shared<KeldSceneUIBase> ui;
  int closed = 0;
};

TEST_F(Chart, OneMapAtATimeAndItsExitTellsTheOpener) {
  ClearLogErrors();
  KeldMapManager::CreateExploreMap(ui->UIRoot.Get(), {});
  EXPECT_EQ(LogErrorCount(), 1);
  EXPECT_FALSE(KeldUIManager::IsUIEmpty()) << "the clock stands";
  View().HandleUIMsg("MapUI_Exit");
  EXPECT_EQ(closed, 1);
  EXPECT_FALSE(KeldMapManager::KeldMap);
  EXPECT_TRUE(KeldUIManager::IsUIEmpty());
}

TEST_F(Chart, AMapThatGoesWithItsSceneLeavesRoomForTheNext) {
  View().object()->Destroy();
  Frames(1);
  EXPECT_FALSE(KeldMapManager::KeldMap);
}

TEST_F(Chart, AMarkStandsWhereTheWaterWasTapped) {
  Mark({20, 100});
  ASSERT_EQ(Sea()->MapMarks.size(), 1u);
  EXPECT_NEAR(Sea()->MapMarks[0]->Pos.x, 20, 0.01f);
  EXPECT_NEAR(Sea()->MapMarks[0]->Pos.y, 100, 0.01f);
  EXPECT_EQ(Sea()->MapMarks[0]->Type, "m001");
  EXPECT_EQ(Map().Icons.size(), 1u);

  Map().OnTagClickCall(Map().Icons[0].Get());
  EXPECT_FALSE(Map().OnMapClickCall) << "one thing at a time";
  auto* panel = KeldUIManager::GetPanel<MapMarkControlPanel>();
  panel->OnTagBtnClick("m004");
  EXPECT_EQ(Sea()->MapMarks[0]->Type, "m004");
  Press(panel, "root/Buttons/DeleteBtn");
  EXPECT_TRUE(Sea()->MapMarks.empty());
  EXPECT_TRUE(Map().Icons.empty());
  EXPECT_TRUE(Map().OnMapClickCall);
}

TEST_F(Chart, TheNinthMarkIsRefused) {
  for (int i = 0; i < 8; ++i) Mark({10.0f + 10 * static_cast<float>(i), 20});
  EXPECT_FALSE(KeldUIManager::CheckPanel<KeldHintPanel>());
  Mark({90, 90});
  EXPECT_TRUE(KeldUIManager::CheckPanel<KeldHintPanel>());
  EXPECT_EQ(Sea()->MapMarks.size(), 8u);
  EXPECT_TRUE(Map().OnMapClickCall);
}

TEST_F(Chart, OnlyOneSeaShowsWhereTheFleetIsBound) {
  auto& fleet = *Game().FleetData;
  Tap({30, 30});
  Press(KeldUIManager::GetPanel<MapPosControlPanel>(), "root/Buttons/NaviBtn");
  ASSERT_TRUE(fleet.NavigationData);
  EXPECT_EQ(fleet.NavigationData->MapID, "8005");
  EXPECT_TRUE(Sea()->NavMark);

  View().EnterSeaMap("8004");
  Tap({50, 50});
  Press(KeldUIManager::GetPanel<MapPosControlPanel>(), "root/Buttons/NaviBtn");
  EXPECT_FALSE(Sea()->NavMark);
  EXPECT_TRUE(Sea("8004")->NavMark);

  Map().OnNavMarkClickCall(Map().NavMark.Get());
  Press(KeldUIManager::GetPanel<MapNavControlPanel>(), "root/Buttons/NaviEndBtn");
  EXPECT_FALSE(Sea("8004")->NavMark);
  EXPECT_FALSE(fleet.NavigationData);
}

TEST_F(Chart, ASeaShowsWhatTheFleetHasFoundOrAllWhenItIsKnown) {
  EXPECT_TRUE(View().PlayerWidget);
  Shared<KeldMapData> sea;
  for (auto& [id, map] : KeldWorldData::me->WorldMapDic)
    if (id != "8005" && !map->CheckLocked() && !map->SeaEvents.empty()) sea = map;
  ASSERT_TRUE(sea);
  sea->CheckRefreshData();  // as when the fleet comes: pirates
  auto open = [&] { View().EnterSeaMap(sea->MapId); };
  open();
  EXPECT_FALSE(View().PlayerWidget) << "the fleet is elsewhere";
  EXPECT_EQ(View().PortWidgets.size(), sea->GetVisitedPorts().size());
  EXPECT_TRUE(View().PirateTags.empty());
  EXPECT_TRUE(View().EventTags.empty());

  auto event = sea->SeaEvents[0];
  event->SetVisited();
  sea->IsOpenInfo = 1;
  open();
  EXPECT_EQ(View().PortWidgets.size(), sea->AreaPorts.size());
  EXPECT_FALSE(View().PirateTags.empty());
  EXPECT_EQ(View().EventTags.size(), 1u);
  event->Dnoe();
  open();
  EXPECT_TRUE(View().EventTags.empty());
}

TEST_F(Chart, NeighboursDoNotCoverAPortsName) {
  Sea()->IsOpenInfo = 1;
  auto& ports = Sea()->AreaPorts;
  ASSERT_GE(ports.size(), 2u);
  for (size_t i = 2; i < ports.size(); ++i) ports[i]->Pos = {120, 20 + 30 * static_cast<float>(i)};
  ports[0]->Pos = {60, 70};
  for (Vector2 next : {Vector2{60, 56}, Vector2{60, 84}, Vector2{82, 70}}) {
    ports[1]->Pos = next;
    View().EnterSeaMap("8005");
    const auto middle = [](size_t i, const char* path) {
      return View().PortWidgets[i]->object()->Find(path)->element()->WorldRect().Center();
    };
    constexpr float HalfAPort = 33, HalfALine = 12, HalfAName = 60;
    for (size_t i : {0, 1}) {
      const Vector2 away = middle(i, "Name/Info") - middle(1 - i, "");
      EXPECT_TRUE(std::abs(away.x) > HalfAPort + HalfAName || std::abs(away.y) > HalfAPort + HalfALine)
          << next.x << "," << next.y << ": " << i;
    }
    const Vector2 names = middle(0, "Name/Info") - middle(1, "Name/Info");
    EXPECT_TRUE(std::abs(names.x) > 2 * HalfAName || std::abs(names.y) > 2 * HalfALine);
  }
}

TEST(ChartPlaces, APortsNameDoesNotLieUnderItsNeighboursHouses) {
  ChartPlaces sea{{-315, -380, 630, 760}, {{{-94, -114}, {}}, {{-94, -190}, {}}, {{-31, -266}, {}}}};
  sea.ChooseLooks({{-94, -38}, {-220, -266}});
  EXPECT_EQ(sea.ports[1].look.name, PortLook::East) << "the third port lies below";
}

TEST_F(Chart, WhatAPortOffersLeavesItsNeighboursNamesFree) {
  constexpr float HalfAnOffer = 90, HalfAName = 60, HalfBoth = 30, Rim = 2;  // its words begin further in
  for (auto& sea : OpenAllSeas()) {
    const std::string& id = sea->MapId;
    View().EnterSeaMap(id);
    for (auto& port : View().PortWidgets) port->InitBattleInfo("可攻打");
    const Rect map = View().MapRectTs->element()->WorldRect();
    const auto middle = [](const KeldMapPortWidget& port, const char* path) {
      return port.object()->Find(path)->element()->WorldRect().Center();
    };
    for (auto& port : View().PortWidgets) {
      const Vector2 offer = middle(*port, "CanSelect");
      const float room = std::min(offer.x - map.x, map.xMax() - offer.x) - HalfAnOffer;
      EXPECT_GT(room, -Rim) << id << ": " << port->PortData->Name;
      for (auto& other : View().PortWidgets) {
        const Vector2 away = offer - middle(*other, "Name/Info");
        EXPECT_TRUE(std::abs(away.x) > HalfAnOffer + HalfAName || std::abs(away.y) > HalfBoth)
            << id << ": " << port->PortData->Name << " over " << other->PortData->Name;
      }
    }
  }
}

TEST_F(Chart, AnEventAmongPortsInARowCoversNoName) {
  Sea()->IsOpenInfo = 1;
  auto& ports = Sea()->AreaPorts;
  for (size_t i = 0; i < ports.size(); ++i)
    ports[i]->Pos =
        i < 3 ? Vector2{56 + 13 * static_cast<float>(i), 100} : Vector2{30 * static_cast<float>(i), 20};
  ASSERT_FALSE(Sea()->SeaEvents.empty());
  Sea()->SeaEvents[0]->Pos = {58, 112};
  Sea()->SeaEvents[0]->SetVisited();
  View().EnterSeaMap("8005");
  ASSERT_EQ(View().EventTags.size(), 1u);
  const Rect event = View().EventTags[0]->object()->Find("Icon")->element()->WorldRect();
  for (auto& port : View().PortWidgets) {
    const Rect name = port->object()->Find("Name")->element()->WorldRect();
    EXPECT_LT(ChartPlaces::Covered(event, name), name.width * name.height / 10) << port->PortData->Name;
  }
}

TEST_F(Chart, PortsAndEventsTakeTheTapsOnTheirNamesAndOffers) {
  const auto takes = [](const Object* widget, const char* part) {
    const auto hits = Pointer::AllUnder(widget->Find(part)->element()->WorldRect().Center());
    const auto first = std::ranges::find_if(hits, [](Object* o) { return o->GetAbove<KeldMapView>(); });
    return first != hits.end() && (*first)->GetAbove<Button>()->object() == widget;
  };
  for (auto& sea : OpenAllSeas()) {
    View().EnterSeaMap(sea->MapId);
    for (auto& port : View().PortWidgets) port->InitBattleInfo("可攻打");
    for (auto& event : View().EventTags)  // only storms are attacked
      event->InitBattleInfo(KeldBattleFleetTools::GetEventSelectInfo(*event->eData));
    for (auto& port : View().PortWidgets)
      for (const char* part : {"", "Name/Info", "CanSelect"})
        EXPECT_TRUE(takes(port->object(), part)) << port->PortData->Name << " " << part;
    for (auto& event : View().EventTags)
      for (const char* part : {"", "CanSelect"})
        EXPECT_TRUE(!event->object()->Find(part)->ActiveSelf() || takes(event->object(), part))
            << event->eData->MapIdx << " " << part;
  }
}

TEST_F(Chart, WhoeverLiesAtAPortLeavesTheNamesBesideItFree) {
  Sea()->IsOpenInfo = 1;
  auto& ports = Sea()->AreaPorts;
  for (size_t i = 2; i < ports.size(); ++i) ports[i]->Pos = {120, 20 + 30 * static_cast<float>(i)};
  ports[0]->Pos = {60, 70};
  Game().SetPos(ports[0]->Pos);
  View().EnterSeaMap("8005");
  for (float side : {1.0f, -1.0f}) {
    ports[1]->Pos = View().ToSea(View().ToMap(ports[0]->Pos) + Vector2{120 * side, 90});
    View().EnterSeaMap("8005");
    EXPECT_LT((View().PlayerWidget->GetLocalPos().x - View().PortWidgets[0]->GetLocalPos().x) * side, 0);
  }
}

TEST_F(Chart, TheFleetStandsBesideAPortsNameAlsoWhereThatIsAbove) {
  Sea()->IsOpenInfo = 1;
  auto& ports = Sea()->AreaPorts;
  ASSERT_GE(ports.size(), 2u);
  for (size_t i = 2; i < ports.size(); ++i) ports[i]->Pos = {120, 20 + 30 * static_cast<float>(i)};
  ports[0]->Pos = {60, 70}, ports[1]->Pos = {60, 56};
  View().EnterSeaMap("8005");
  ASSERT_EQ(View().Places.ports[0].look.name, PortLook::Above);
  ASSERT_EQ(View().Places.ports[1].look.name, PortLook::Below);
  for (float y : {87.0f, 39.0f}) {
    Game().SetPos({60, y});
    View().EnterSeaMap("8005");
    EXPECT_GT(View().PlayerWidget->GetLocalPos().x, View().PortWidgets[0]->GetLocalPos().x + 80) << y;
  }
}

TEST_F(Chart, TheFleetsPinStaysNearTheFleet) {
  const auto moved = [] {
    View().EnterSeaMap("8005");
    return Distance(View().PlayerWidget->GetLocalPos(), View().ToMap(Game().CurPos));
  };
  for (auto& port : Sea()->AreaPorts) port->Visited = 0;
  for (auto& port : Sea()->AreaPorts) {
    Game().SetPos(port->Pos);
    EXPECT_EQ(moved(), 0) << "no port is drawn there";
  }
  Sea()->IsOpenInfo = 1;
  for (float x = 5; x < 142; x += 12)
    for (float y = 5; y < 142; y += 12) {
      Game().SetPos({x, y});
      EXPECT_LT(moved(), 130) << x << "," << y << ": at most past one port";
    }
}

TEST_F(Chart, APortIsGreyUntilItIsKnown) {
  auto grey = [](KeldPortData& port) {
    auto* widget =
        KeldMapPortWidget::CreatMe(View().TagsFather.Get(), {}, KeldWorldData::me->GetPortData(port.PortId));
    return widget->object()->Get<Image>()->Gray() > 0;
  };
  auto& port = *At("7017");
  port.Visited = port.DevRat = 0;
  EXPECT_TRUE(grey(port));
  port.SetVisited();
  EXPECT_TRUE(grey(port)) << "a village, not yet explored";
  port.SetExplored();
  EXPECT_FALSE(grey(port));
  port.Visited = 0;
  port.SetBuild();
  EXPECT_TRUE(grey(port)) << "a port, not yet visited";
}

TEST_F(Chart, APortsCardSetsTheCourse) {
  Map().OnPortClick("7015");
  auto* card = KeldUIManager::GetPanel<MapPortControlPanel>();
  ASSERT_TRUE(card);
  card->ForceClickNav();
  EXPECT_EQ(Game().FleetData->NavigationData->ID, "7015");
  EXPECT_EQ(Game().FleetData->NavigationData->NavType, NavigationType::PortTarget);
  EXPECT_FALSE(KeldUIManager::CheckPanel<MapPortControlPanel>());
}

// The office that a port's card leads to wins and frees ports.
TEST_F(Chart, APortThatChangesHandsWhileTheChartIsOpenLooksLikeIt) {
  for (auto& port : Sea()->AreaPorts) Give(port->PortId, Player);
  Map().RecoverMapUI();
  View().Refresh();
  const auto isFlagged = [] {
    return View().GetFtuePortPos("7015")->object()->Find("Faction")->ActiveSelf();
  };
  const auto risk = [] { return View().MapUIPanel->SeaInfo->object()->Find<Text>("Risk/num")->GetText(); };
  const std::string riskBefore = risk();
  EXPECT_TRUE(isFlagged());
  Map().OnPortClick("7015");
  Give("7015", KeldConfig::NationNon);
  Map().RecoverMapUI();
  View().Refresh();
  EXPECT_FALSE(isFlagged());
  EXPECT_NE(risk(), riskBefore);
}

TEST_F(Chart, AFleetShowsItsRouteAndWaitsAtTheEdgeOfOtherSeas) {
  auto pirates = FactionManager::me->WorldNpcFactions.Get("f106");
  ASSERT_TRUE(pirates);
  auto march = [&](const char* from, const char* to) {
    auto fleet = std::make_shared<AttackNpcWarFleetData>("f106", pirates->WarFleetCfg().Keys().at(0), 5);
    fleet->SetDispatchBattle(
        std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, from, to, Today() - 1, 4));
    pirates->SendWarFleet(fleet);
    return fleet;
  };
  auto near = march("7016", "7015");  // both here
  march("7025", "7017");              // from another sea
  View().EnterSeaMap("8005");
  auto& fleets = View().FactionLineViews;
  ASSERT_EQ(fleets.size(), 2u);
  auto place = [&](int which) { return View().MapRectTs->LocalPoint(fleets[which]->LocationIcon->GetPos()); };
  Vector2 from = View().ToMap(At("7016")->Pos), to = View().ToMap(At("7015")->Pos);
  EXPECT_LT(Distance(place(0), from + (to - from) / 4), 1) << "a day of four";
  Vector2 edge = place(1);
  const Rect& map = View().MapRect;
  float gap = std::min({edge.x - map.xMin(), map.xMax() - edge.x, edge.y - map.yMin(), map.yMax() - edge.y});
  EXPECT_NEAR(gap, 0, 0.5f);
  near->DispatchData->StartDay -= 3;
  View().EnterSeaMap("8005");
  EXPECT_TRUE(!Seen::ByText("已抵达").empty() && Seen::ByText("0天").empty());
  Ref<KeldTeamLocationIcon> icon = fleets[0]->LocationIcon;
  View().EnterSeaMap("8004");
  EXPECT_FALSE(icon);
}

TEST_F(Chart, FleetsInOnePortLieSideBySide) {
  std::vector<FleetLineView> fleets(6, {FleetLineStyle::BattleFleet, "8020"});
  for (auto& fleet : fleets) fleet.Stay(View(), At("7015")->Pos);
  for (size_t i = 0; i < fleets.size(); ++i)
    for (size_t j = 0; j < i; ++j)
      EXPECT_GT(Distance(fleets[i].LocationIcon->GetPos(), fleets[j].LocationIcon->GetPos()), 30) << i << j;
}

TEST_F(Chart, FleetsInPortLieBesideItAndOffTheFrame) {
  constexpr float Frame = 8, Sign = 41;  // as much of the one lies on the sea, of the other beside the pin
  std::vector<float> heights;
  At("7138")->Pos.y -= 1;                            // no port lies farther south
  for (const char* id : {"7006", "7138", "7015"}) {  // in the east, the south, and at home
    const std::string sea = KeldConfig::KXPortCfg[id].Str("map");
    for (auto& port : Sea(sea.c_str())->AreaPorts) port->SetVisited();
    View().EnterSeaMap(sea);
    std::vector<FleetLineView> fleets(6, {FleetLineStyle::BattleFleet, "8020"});
    heights.clear();
    for (auto& fleet : fleets) {
      fleet.Stay(View(), At(id)->Pos);
      const Vector2 pin = fleet.LocationIcon->GetLocalPos();
      heights.push_back(pin.y);
      EXPECT_GE(pin.y, View().MapRect.yMin() + Frame) << id;
      EXPECT_LE(pin.x + Sign, View().MapRect.xMax()) << id;
    }
  }
  EXPECT_EQ(heights[0], heights[3]) << "four have room there";
  EXPECT_GT(heights[3], heights[4]);
}

TEST_F(Chart, NoProfitLiesOnTheFaceOfAFleetInPort) {
  for (auto& port : Sea()->AreaPorts) port->SetVisited(), port->DevRat = 1;
  KeldMapManager::KillKeldMap();
  KeldTradeMap::CreatMe(std::make_shared<TradeTeamData>(), {}, {});
  auto& view = *KeldMapManager::KeldMap->MapView;
  view.EnterSeaMap("8005");
  std::vector<FleetLineView> fleets(3, {FleetLineStyle::TradeFleet, "8020"});
  for (auto& fleet : fleets) fleet.Stay(view, At("7015")->Pos);
  for (auto& port : view.PortWidgets) {
    port->InitTradeInfo(false, 1.4f);
    const Object* arrows = port->object()->Find("CanSelect/Trade/Up");
    ASSERT_TRUE(arrows->Visible()) << port->PortData->Name;
    for (auto& fleet : fleets) {
      const Rect face = fleet.LocationIcon->object()->Find("root/CapIcon/Back")->element()->WorldRect();
      EXPECT_EQ(ChartPlaces::Covered(arrows->element()->WorldRect(), face), 0) << port->PortData->Name;
    }
  }
}

TEST_F(Chart, OnTheWorldsMapTheyDoSoToo) {
  auto& world = *View().WorldPanel;
  std::vector<FleetLineView> fleets(6, {FleetLineStyle::BattleFleet, "8020"});
  for (auto& fleet : fleets) fleet.Stay(world, world.GetPortMapPos("7015"));
  for (size_t i = 0; i < fleets.size(); ++i)
    for (size_t j = 0; j < i; ++j)
      EXPECT_GT(Distance(fleets[i].LocationIcon->GetLocalPos(), fleets[j].LocationIcon->GetLocalPos()), 30)
          << i << j;
}

TEST_F(Chart, AWarFleetThatIsNowhereIsLeftOut) {
  auto pirates = FactionManager::me->WorldNpcFactions.Get("f106");
  auto lost = std::make_shared<AttackNpcWarFleetData>("f106", pirates->WarFleetCfg().Keys().at(0), 5);
  pirates->SendWarFleet(lost);
  ASSERT_EQ(lost->State, BattleTeamAction::Stay);
  auto* world = KeldMapWorldPanel::CreateMe<KeldMapWorldPanel>(ui->UIRoot.Get(), &View());
  EXPECT_FALSE(world->FactionBattleLineDic.Get(lost->ID)->LocationIcon);
}

TEST_F(Chart, NoSignOfASiegeTouchesTheNameOrRankOfARegion) {
  auto league = FactionManager::me->WorldNpcFactions.Get("f100");
  for (const char* port : {"7038", "7041", "7044", "7050"}) {  // all in one region
    auto fleet = std::make_shared<AttackNpcWarFleetData>("f100", league->WarFleetCfg().Keys().at(0), 5);
    fleet->SetDispatchBattle(
        std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, "7015", port, Today() - 1, 0));
    league->SendWarFleet(fleet);
    fleet->NpcFleetDataUpdate();
  }
  auto* world = KeldMapWorldPanel::CreateMe<KeldMapWorldPanel>(ui->UIRoot.Get(), &View());
  Frames(1);
  ASSERT_EQ(world->WarTags.size(), 4u);
  int names = 0;
  for (Object* region : world->GetLayer("Orign")->Children()) {
    for (const char* word : {"words/name", "words/con"}) {
      Object* text = region->FindOptional(word);
      if (!text) continue;
      ++names;
      const Rect words = text->element()->WorldRect();
      for (auto& tag : world->WarTags) {
        const Rect sign = tag->object()->Find("Besieged")->element()->WorldRect();
        EXPECT_FALSE(sign.x < words.xMax() && words.x < sign.xMax() && sign.y < words.yMax() &&
                     words.y < sign.yMax());
      }
    }
  }
  EXPECT_EQ(names, 18);
}

TEST_F(Chart, AFleetThatJustLeavesShowsItsClockBesideThePortsName) {
  auto pirates = FactionManager::me->WorldNpcFactions.Get("f106");
  std::vector<std::string> ports;
  for (auto& port : KeldWorldData::me->GetSeaById("8005")->AreaPorts) ports.push_back(port->PortId);
  for (size_t i = 0; i < ports.size(); ++i) {
    At(ports[i])->SetVisited();
    auto fleet = std::make_shared<AttackNpcWarFleetData>("f106", pirates->WarFleetCfg().Keys().at(0), 5);
    fleet->SetDispatchBattle(std::make_shared<BattleTeamDispatchData>(
        E_DispatchType::DispatchPort, ports[i], ports[(i + 1) % ports.size()], Today(), 4));
    pirates->SendWarFleet(fleet);
  }
  At(ports[0])->Pos = {70, 80}, At(ports[1])->Pos = {70, 66};  // no room below the first
  View().EnterSeaMap("8005");
  ASSERT_NE(View().Places.ports[0].look.name, PortLook::Below);
  ASSERT_EQ(View().FactionLineViews.size(), ports.size());
  for (auto& fleet : View().FactionLineViews) {
    Rect clock = fleet->LocationIcon->object()->Find("root/Time")->element()->WorldRect();
    for (auto& port : View().PortWidgets) {
      Rect name = port->object()->Find("Name")->element()->WorldRect();
      float wide = std::min(clock.xMax(), name.xMax()) - std::max(clock.x, name.x);
      float high = std::min(clock.yMax(), name.yMax()) - std::max(clock.y, name.y);
      EXPECT_FALSE(wide > clock.width / 4 && high > clock.height / 4) << port->PortData->Name;
    }
  }
}

TEST_F(Chart, OfTwoFleetsAtOneEdgeBothClocksAreSeen) {
  auto pirates = FactionManager::me->WorldNpcFactions.Get("f106");
  for (const char* to : {"7015", "7017"}) {
    auto fleet = std::make_shared<AttackNpcWarFleetData>("f106", pirates->WarFleetCfg().Keys().at(0), 5);
    fleet->SetDispatchBattle(
        std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, "7025", to, Today() - 1, 4));
    pirates->SendWarFleet(fleet);
  }
  View().EnterSeaMap("8005");
  auto& fleets = View().FactionLineViews;
  ASSERT_EQ(fleets.size(), 2u);
  for (int one : {0, 1}) {
    fleets[one]->LocationIcon->SetPos(View().MapRectTs->WorldPoint({200, one * 24.0f - 250}));
    View().Refresh();
  }
  Rect clock = fleets[0]->LocationIcon->object()->Find("root/Time")->element()->WorldRect();
  Rect face = fleets[1]->LocationIcon->object()->Find("root/CapIcon/Back")->element()->WorldRect();
  EXPECT_FALSE(clock.yMax() > face.y + 8 && clock.y < face.yMax() - 8);
}

TEST_F(Chart, FleetsInAPortAtTheEdgeLieOnTheChart) {
  for (float x : {8.0f, 120.0f}) {
    At("7015")->Pos = {x, 60};
    View().EnterSeaMap("8005");
    const Rect map = View().MapRectTs->element()->WorldRect();
    std::vector<FleetLineView> fleets(4, {FleetLineStyle::BattleFleet, "8020"});
    for (auto& fleet : fleets) {
      fleet.Stay(View(), At("7015")->Pos);
      EXPECT_TRUE(map.Contains(fleet.LocationIcon->GetPos())) << x;
    }
    for (auto& fleet : fleets) fleet.Kill();
  }
}

TEST_F(Chart, RoutesBendUpwards) {
  auto bow = MapLineView::Bow({0, 0}, {100, 0}, 0.4f);
  EXPECT_GT(bow[bow.size() / 2].y, 10);
  EXPECT_GT(MapLineView::Bow({100, 0}, {0, 0}, 0.4f)[5].y, 0);
  EXPECT_EQ(MapLineView::Bow({5, 5}, {5, 5}, 0.4f).size(), 10u);
}

TEST_F(Chart, AClosedRegionSaysWhatOpensIt) {
  View().HandleUIMsg("MapUI_WorldMap");
  EXPECT_TRUE(View().WorldPanel->object()->ActiveSelf());
  auto locked = KeldConfig::MapAreaCfg["area_2"].Values().at(0);
  View().WorldPanel->GetMapGrid(locked)->ForceClick();
  EXPECT_FALSE(Seen::ByText("声望达到").empty());
  EXPECT_EQ(View().CurMapId, "8005");
  KeldUIManager::GetPanel<KeldMapLockInfoPanel>()->Confirm();
  View().WorldPanel->GetMapGrid("8004")->ForceClick();
  EXPECT_EQ(View().CurMapId, "8004");
  EXPECT_FALSE(View().WorldPanel->object()->ActiveSelf());
}

TEST_F(Chart, NoClockCoversAFaceOnTheWorldsChart) {
  auto pirates = FactionManager::me->WorldNpcFactions.Get("f106");
  auto fleet = std::make_shared<AttackNpcWarFleetData>("f106", pirates->WarFleetCfg().Keys().at(0), 5);
  fleet->SetDispatchBattle(
      std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, "7015", "7017", Today(), 4));
  pirates->SendWarFleet(fleet);
  for (float north = 0; north < 120; north += 10) {
    Game().SetPos(At("7015")->Pos + Vector2{0, north});
    auto* world = KeldMapWorldPanel::CreateMe<KeldMapWorldPanel>(ui->UIRoot.Get(), &View());
    const Rect clock = world->FactionBattleLineDic.Values().at(0)->LocationIcon->ClockRect();
    for (auto* icon : world->object()->GetAllBelow<KeldTeamLocationIcon>()) {
      const Rect face = icon->FaceRect();
      EXPECT_LE(ChartPlaces::Covered(clock, face), face.width * face.height / 10) << north;
    }
    world->Kill();
  }
}

TEST_F(Chart, TheWorldComesCloserOnceHoweverOftenItIsAsked) {
  View().HandleUIMsg("MapUI_WorldMap");
  auto& world = *View().WorldPanel;
  At("7015")->SetVisited();
  for (int i = 0; i < 2; ++i) View().HandleUIMsg("WorldUI_Region");
  EXPECT_TRUE(world.IsWorldMod);
  Frames(90);
  EXPECT_FALSE(world.IsWorldMod);
  ASSERT_FALSE(world.PortIcons.empty());
  EXPECT_TRUE(world.PortIcons[0]->object()->ActiveSelf());
  View().HandleUIMsg("WorldUI_Region");
  Frames(90);
  EXPECT_TRUE(world.IsWorldMod);
  EXPECT_FALSE(world.PortIcons[0]->object()->ActiveSelf());
}

}  // namespace
}  // namespace KeldSea
