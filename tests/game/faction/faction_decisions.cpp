// What the nations' AIs decide: whom they attack, from where, and when they hold back.
#include <set>

#include "fixtures/faction_world.h"
#include "game/faction/ForceFaction.h"
#include "game/faction/PirateFaction.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {
namespace {

class Decisions : public FactionWorld {
 protected:
  void SetUp() override {
    FactionWorld::SetUp();
    Day(100);
    force = std::static_pointer_cast<ForceFaction>(Of("f102"));
  }
  Shared<ForceFaction> force;
};

TEST_F(Decisions, SpendTheirDayWhateverComesOfIt) {
  GiveAll(force->BaseRegion, "f102");  // nowhere to go
  force->AI->AIDailyUpdate();
  EXPECT_TRUE(force->LiveWarFleet.Empty());
  EXPECT_EQ(force->DecisionDay, 100);
  Day(100 + force->DecisionCycle - 1);
  EXPECT_FALSE(force->CanMakeDecision());
  Day(100 + force->DecisionCycle);
  EXPECT_TRUE(force->CanMakeDecision());
}

TEST_F(Decisions, TwoFleetsAtMostAndNeverToOnePort) {
  force->ChangeRoundActionLimit(3);
  force->AI->AIDailyUpdate();
  auto targets = Targets(force);
  ASSERT_EQ(targets.size(), 2u);
  EXPECT_NE(targets[0], targets[1]);
  for (auto& port : targets) {
    EXPECT_TRUE(KeldFactionTools::CheckPortHasBeenAttacking(port));
    EXPECT_EQ(At(port)->PortRegion, force->BaseRegion);
  }
  for (auto& [id, fleet] : force->LiveWarFleet) {
    EXPECT_EQ(fleet->DispatchData->SPort, force->BasePort);
    EXPECT_TRUE(fleet->GetCfg());
  }
}

TEST_F(Decisions, NationsLeaveHomeWhenTheyMayAndMust) {
  GiveAll(force->BaseRegion, "f102");
  EXPECT_FALSE(force->AI->MakeAction());
  for (int threat : {1, 2, 3}) force->AddAccessThreats(threat);
  ASSERT_TRUE(force->AI->MakeAction());
  auto around = KeldGameUtils::GetAroundRegion(force->BaseRegion);
  std::string region = At(Targets(force)[0])->PortRegion;
  EXPECT_NE(region, force->BaseRegion);
  EXPECT_NE(std::find(around.begin(), around.end(), region), around.end());
  Give(SeaOf(force->BasePort)->AreaPorts.back()->PortId, "0");
  ASSERT_TRUE(force->AI->MakeAction());
  EXPECT_EQ(At(Targets(force)[1])->PortRegion, force->BaseRegion) << "home comes first";
}

// Beyond its own sea it goes where it holds most already.
TEST_F(Decisions, NationsFinishWhatTheyHaveBegun) {
  std::vector<Shared<KeldMapData>> seas;
  for (auto& sea : KeldWorldData::me->AreaMapsDic.Get(force->BaseRegion))
    if (sea != SeaOf(force->BasePort) && sea->AreaPorts.size() > 2) seas.push_back(sea);
  ASSERT_GE(seas.size(), 2u);
  for (auto [most, least] : {std::pair{seas[0], seas[1]}, {seas[1], seas[0]}}) {
    GiveAll(force->BaseRegion, "f104");
    for (auto& port : SeaOf(force->BasePort)->AreaPorts) Give(port->PortId, "f102");
    for (size_t i = 0; i < 2; ++i) Give(most->AreaPorts[i]->PortId, "f102");
    Give(least->AreaPorts[0]->PortId, "f102");
    for (auto& sea : {most, least}) Give(sea->AreaPorts.back()->PortId, "0");
    ASSERT_TRUE(force->AI->MakeAction());
    EXPECT_EQ(Targets(force), Ids{most->AreaPorts.back()->PortId});
    for (auto& id : force->LiveWarFleet.Keys()) force->DestoryFleet(id);
  }
}

TEST_F(Decisions, NationsAttackThePlayerOnlyAsAnEnemy) {
  GiveAll(force->BaseRegion, Player);
  Give(force->BasePort, "f102");
  force->SetRelationNum(0);
  EXPECT_FALSE(force->AI->MakeAction());
  force->SetRelationNum(-1);
  EXPECT_TRUE(force->AI->MakeAction());
}

TEST_F(Decisions, PortsInChaosAndFriendsAreLeftAlone) {
  GiveAll(force->BaseRegion, "f104");
  Give(force->BasePort, "f102");
  EXPECT_FALSE(force->AI->MakeAction());
  std::string port = SeaOf(force->BasePort)->AreaPorts.back()->PortId;
  if (port == force->BasePort) port = SeaOf(force->BasePort)->AreaPorts.front()->PortId;
  Give(port, "f106");
  At(port)->SetChaos();
  EXPECT_FALSE(force->AI->MakeAction());
  At(port)->WarState = PortWarState::Normal;
  EXPECT_TRUE(force->AI->MakeAction());
  EXPECT_EQ(Targets(force), Ids{port});
}

TEST_F(Decisions, BlackPiratesTakeTheWeakFirstAndStopAtTheirLimit) {
  auto black = std::static_pointer_cast<BlackPirateFaction>(Of("f108"));
  auto sea = KeldWorldData::me->GetSeaById(black->BaseSea);
  for (auto& port : sea->AreaPorts)
    if (port->Nation != "f108") Give(port->PortId, Player);
  std::string weak;
  for (auto& port : sea->AreaPorts)
    if (port->Nation == Player) weak = port->PortId;
  ASSERT_FALSE(weak.empty()) << "the sea is all theirs";
  Give(weak, "f100");
  black->OpenAction();  // they strike at once
  EXPECT_EQ(Targets(black), Ids{weak});
  EXPECT_EQ(black->DecisionDay, 100);
  black->MaxPortCount = static_cast<int>(black->OwnPorts.size());
  EXPECT_FALSE(black->AI->MakeAction());
}

TEST_F(Decisions, APirateBandSettlesFirst) {
  auto band = std::static_pointer_cast<PirateFaction>(FactionManager::me->CreateFaction("f105"));
  std::string home = band->FactionCfg().Str("sport");
  band->AI->AIDailyUpdate();
  ASSERT_EQ(Targets(band), Ids{home});
  auto fleet = band->LiveWarFleet.Values()[0];
  EXPECT_EQ(fleet->NPCFleetLv, 4);
  EXPECT_EQ(fleet->DispatchData->SPort, "0");
  EXPECT_EQ(fleet->DispatchData->DispatchDays, 10);
  EXPECT_FALSE(band->AI->MakeAction());                                           // one is enough
  EXPECT_TRUE(KeldFactionTools::GetPirateFleetInMap(At(home)->PortMap).empty());  // from beyond the sea

  Day(110);
  fleet->NpcFleetDataUpdate();
  EXPECT_EQ(At(home)->WarState, PortWarState::Besieged);
  EXPECT_FALSE(band->AI->MakeAction());
  KeldFactionTools::FactionOccupyPort("f105", home);
  EXPECT_EQ(band->State, FactionState::City);
  ASSERT_TRUE(band->AI->MakeAction());
  auto raid = band->LiveWarFleet.Values()[0];
  EXPECT_EQ(raid->DispatchData->SPort, home);
  EXPECT_EQ(At(raid->DispatchData->EPort)->PortMap, band->FactionMap);
}

TEST_F(Decisions, CityStatesStrikeBackInTheirOwnSeas) {
  auto city = Of("f100");
  std::string home;  // in a sea with somebody else to be attacked
  for (auto& port : city->OwnPorts)
    if (SeaOf(port)->GetAreaFactions().size() > 1) home = port;
  ASSERT_FALSE(home.empty());
  Ids others;
  for (auto& port : SeaOf(home)->AreaPorts)
    if (port->Nation != "f100") others.push_back(port->PortId);
  city->SetRelationNum(-1);
  Give(KeldConfig::MainPort, Player);
  EXPECT_FALSE(city->AI->MakeAction());  // no port of the player near
  Give(others[0], Player);
  city->SetRelationNum(0);
  EXPECT_FALSE(city->AI->MakeAction());
  city->SetRelationNum(-1);
  EXPECT_TRUE(city->AI->MakeAction());
  EXPECT_EQ(Targets(city), Ids{others[0]});
  city->AI->MakeAction();
  EXPECT_EQ(Targets(city).size(), 1u);  // already on its way there
}

TEST_F(Decisions, EveryPortCanBeDefended) {
  for (auto& port : KeldWorldData::me->GetAllPorts()) {
    auto faction = FactionManager::me->WorldNpcFactions.Get(port->Nation);
    if (!faction) continue;
    auto fleet = faction->AI->SelectDefendWarFleetData(port->PortId);
    EXPECT_TRUE(fleet->GetCfg()) << port->PortId << " of " << port->Nation;
    EXPECT_GT(fleet->NPCFleetLv, 0);
    EXPECT_FALSE(faction->LiveWarFleet.Has(fleet->ID));
  }
}

// A growing world: every nation gets something, nobody gets everything, and all books agree.
TEST_F(Decisions, AWorldInBalance) {
  for (auto id : {"f102", "f103", "f104"}) Of(id)->OpenAction();
  Dic<std::string, size_t> start;
  for (auto& [id, faction] : FactionManager::me->WorldNpcFactions) start.Set(id, faction->OwnPorts.size());
  size_t all = KeldWorldData::me->GetAllPorts().size();
  for (int year = 1; year <= 3; ++year) {
    PassDays(365);
    for (auto id : {"f102", "f103", "f104"}) {
      size_t own = Of(id)->OwnPorts.size();
      EXPECT_GT(own, start.Get(id)) << id << " sleeps";
      EXPECT_LT(own, all * static_cast<size_t>(year) / 10) << id << " eats the world";
    }
    for (auto& [id, faction] : FactionManager::me->WorldNpcFactions) {
      if (id == "f106") continue;  // holds keep no list
      Ids listed = faction->OwnPorts, real = PortsOf(id);
      EXPECT_EQ(std::set<std::string>(listed.begin(), listed.end()),
                std::set<std::string>(real.begin(), real.end()))
          << id;
    }
    for (auto& port : KeldWorldData::me->GetAllPorts()) {
      EXPECT_EQ(port->WarState == PortWarState::Besieged, port->BesiegeData != nullptr);
      size_t listed = port->BesiegeData ? port->BesiegeData->BesiegeFleets.size() : 0;
      EXPECT_EQ(KeldFactionTools::GetSiegeFleetOfPort(port->PortId).size(), listed);
    }
    EXPECT_NE(At(KeldConfig::MainPort)->WarState, PortWarState::Chaos);
  }
}

}  // namespace
}  // namespace KeldSea
