// Sieges, and how a port changes hands.
#include "battle/sea/SeaBattleFleetData.h"
#include "fixtures/faction_world.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeTeamData.h"

namespace KeldSea {
namespace {

class Sieges : public FactionWorld {
 protected:
  void SetUp() override {
    FactionWorld::SetUp();
    Day(50);
    for (auto& port : SeaOf(KeldConfig::MainPort)->AreaPorts)
      if (port->PortId != KeldConfig::MainPort) place = port->PortId;
    Give(place, Player);
    Give(KeldConfig::MainPort, Player);
  }
  // What a fleet takes from a port's defence at the end of a siege period.
  int Loss(const Shared<AttackNpcWarFleetData>& fleet) {
    int fire = KeldBattleFleetTools::GetBattleTeamFire(SeaBattleFleetData(*fleet));
    return fire * KeldConfig::KXPortDefLvCfg[At(place)->GetPortDefLv()].Int("npcrd") * 20;
  }
  void Defence(int sta) { At(place)->PortDefence->Sta = PairDataInt(sta, sta); }

  std::string place;
};

TEST_F(Sieges, TheFleetThatBreaksThePortTakesIt) {
  auto first = Besiege(place, "f102"), second = Besiege(place, "f103"), third = Besiege(place, "f104");
  ASSERT_GT(Loss(first), 0);
  Defence(Loss(first) + Loss(second));  // exactly nothing is left
  EXPECT_EQ(KeldFactionTools::GetSiegeFleetOfPort(place).size(), 3u);
  EXPECT_EQ(KeldFactionTools::GetPirateFleetToMap(At(place)->PortMap).size(), 3u);
  EXPECT_FALSE(KeldFactionTools::PortBesiegedAccount(place));

  EXPECT_EQ(At(place)->Nation, "f103");
  EXPECT_EQ(Of("f103")->OwnPorts.back(), place);
  EXPECT_EQ(At(place)->WarState, PortWarState::Chaos);
  EXPECT_EQ(At(place)->PortDefence->Sta.GetGap(), 0);
  EXPECT_FALSE(At(place)->BesiegeData);
  for (auto id : {"f102", "f103", "f104"}) EXPECT_TRUE(Of(id)->LiveWarFleet.Empty()) << id;
}

TEST_F(Sieges, APortThatHoldsOutIsBesiegedOn) {
  auto fleet = Besiege(place, "f102");
  Defence(Loss(fleet) * 2);
  PassDays(9);
  EXPECT_EQ(At(place)->PortDefence->Sta.GetGap(), 0);
  PassDays(1);
  EXPECT_EQ(At(place)->PortDefence->Sta.Cur, Loss(fleet));
  EXPECT_EQ(At(place)->BesiegeData->StartDay, 60);
  EXPECT_EQ(fleet->State, BattleTeamAction::Siege);
  Of("f102")->DestoryFleet(fleet->ID);
  EXPECT_EQ(At(place)->WarState, PortWarState::Normal);
  EXPECT_TRUE(KeldFactionTools::PortBesiegedAccount(place));  // nobody is there
  PassDays(KeldConfig::PortDefRecoverDay);
  EXPECT_EQ(At(place)->PortDefence->Sta.GetGap(), 0);
}

TEST_F(Sieges, AFleetArrivesOnItsDay) {
  auto force = Of("f102");
  auto fleet = std::make_shared<AttackNpcWarFleetData>("f102", force->WarFleetCfg().Keys().at(0), 5);
  fleet->SetDispatchBattle(
      std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, "0", place, 50, 13));
  force->SendWarFleet(fleet);
  Day(62);
  force->FactionUpdate();
  EXPECT_EQ(fleet->State, BattleTeamAction::DispatchBattle);
  AttackNpcWarFleetData saved(fleet->SaveToJson());
  EXPECT_EQ(saved.SaveToJson(), fleet->SaveToJson());
  Day(63);
  force->FactionUpdate();
  EXPECT_EQ(fleet->State, BattleTeamAction::Siege);
  EXPECT_EQ(fleet->SiegePort, place);
  EXPECT_FALSE(fleet->SaveToJson().Has("dispatch"));
  EXPECT_EQ(At(place)->BesiegeData->BesiegeFleets, Ids{fleet->ID});
}

TEST_F(Sieges, NoTwoFleetsShareAnId) {
  std::string first;
  for (auto nation : {"f102", "f103"}) {
    Random::Game().Seed(7);  // as after every chance that seeds anew
    auto fleet = Of(nation)->AI->SelectDefendWarFleetData(place);
    EXPECT_NE(fleet->ID, std::exchange(first, fleet->ID));
    Of(nation)->SendWarFleet(fleet);
  }
}

TEST_F(Sieges, ALostPortSendsThePlayersFleetsHome) {
  auto team = Team();
  team->HomePort = team->LocationPort = place;
  auto caravan = std::make_shared<TradeTeamData>();
  caravan->SetHomePort(place);
  caravan->LocationPort = place;
  KeldPlayerGameData::Me->TradeFleet->SetTradeTeam(0, caravan);
  KeldForceData::Me->BuildData();
  int taxed = KeldForceData::Me->TaxBuilding;
  At(place)->IsBuild = 1;
  KeldForceData::Me->BuildData();
  ASSERT_EQ(KeldForceData::Me->TaxBuilding, taxed + (taxed ? 0 : 1));
  taxed = KeldForceData::Me->TaxBuilding;

  KeldFactionTools::FactionOccupyPort("f102", place);
  EXPECT_EQ(team->TeamAction, BattleTeamAction::Back);
  EXPECT_EQ(team->HomePort, KeldConfig::MainPort);
  EXPECT_EQ(team->DispatchData->SPort, place);
  EXPECT_EQ(team->LocationPort, "");
  EXPECT_EQ(caravan->TeamState, TradeTeamState::Back);
  EXPECT_EQ(caravan->HomePort, KeldConfig::MainPort);
  EXPECT_EQ(KeldForceData::Me->TaxBuilding, taxed - 1);  // it yields nothing any more
  PassDays(team->DispatchData->DispatchDays);
  EXPECT_EQ(team->TeamAction, BattleTeamAction::Stay);
  EXPECT_EQ(team->LocationPort, KeldConfig::MainPort);
}

TEST_F(Sieges, ThePlayersHomeNeverFalls) {
  place = KeldConfig::MainPort;
  auto team = Team();
  auto fleet = Besiege(place, "f102");
  EXPECT_EQ(At(place)->WarState, PortWarState::Besieged);
  Defence(1);
  EXPECT_FALSE(KeldFactionTools::PortBesiegedAccount(place));
  EXPECT_EQ(At(place)->Nation, Player);
  EXPECT_EQ(At(place)->WarState, PortWarState::Normal);
  EXPECT_EQ(At(place)->PortDefence->Sta.Cur, 1);
  EXPECT_TRUE(Of("f102")->LiveWarFleet.Empty());
  EXPECT_EQ(team->TeamAction, BattleTeamAction::Stay);
}

TEST_F(Sieges, AWonBattleLeavesThePortToNobody) {
  auto force = Of("f102");
  Give(place, "f102");
  force->SetRelationNum(10);
  size_t fishing = Of("f107")->OwnPorts.size();
  At(place)->LossDef(5);
  KeldFactionTools::FactionOccupyPort(Player, place);
  EXPECT_EQ(At(place)->Nation, "0");
  EXPECT_EQ(At(place)->GetChaosRemainDay(), 30);
  EXPECT_EQ(At(place)->PortDefence->Sta.GetGap(), 0);
  EXPECT_EQ(force->RelationNum, -30);
  EXPECT_EQ(std::count(force->OwnPorts.begin(), force->OwnPorts.end(), place), 0);
  EXPECT_EQ(Of("f107")->OwnPorts.size(), fishing);
}

TEST_F(Sieges, WhoPaidForAPortHearsThatItIsTakenAndNotThatItIsReady) {
  struct Case {
    const char* port;
    void (*pay)(KeldPortData&);
    int told;
  };
  for (const Case& c : {Case{"7013", [](KeldPortData& port) { port.SetBuildDay(); }, 1},
                        {"7014", [](KeldPortData& port) { port.SetInvestDay(); }, 1},
                        {"7016", [](KeldPortData& port) { port.InvestComplete(); }, 1},
                        {"7017", [](KeldPortData&) {}, 0}}) {
    SCOPED_TRACE(c.port);
    Game().GameLogs->ClearAllLog();
    Give(c.port, "0");
    c.pay(*At(c.port));
    KeldFactionTools::FactionOccupyPort("f105", c.port);  // pirates, who finish no village
    EXPECT_EQ(Diary("d1044"), c.told);
    EXPECT_FALSE(At(c.port)->CheckVillageIsBuilding() || At(c.port)->CheckPortIsInvesting());
    PassSeconds(At(c.port)->GetBuildDayNeed());
    EXPECT_EQ(Diary("d1001") + Diary("d1002"), 0);
  }
}

TEST_F(Sieges, AnInvestmentGoesOnInAPortWonBackInTime) {
  Give(place, "0");
  At(place)->SetInvestDay();
  KeldFactionTools::FactionOccupyPort("f102", place);
  KeldFactionTools::FactionOccupyPort(Player, place);
  EXPECT_TRUE(At(place)->CheckPortIsInvesting());
  PassSeconds(At(place)->GetInvestTimeNeed());
  EXPECT_TRUE(At(place)->CheckPortHasInvesed());
  EXPECT_EQ(Diary("d1002"), 1);
}

TEST_F(Sieges, AVillageThatANationHasFinishedIsNoBuildingSiteWhenWonBack) {
  auto village = At("7013");
  Give("7013", "0");
  village->SetBuildDay();
  village->OpenBuild();
  KeldFactionTools::FactionOccupyPort("f102", "7013");
  KeldFactionTools::FactionOccupyPort(Player, "7013");
  EXPECT_TRUE(village->CheckBuildComplete());
  EXPECT_FALSE(village->CheckVillageIsBuilding());
  EXPECT_FALSE(village->CheckOpenBuild());
}

}  // namespace
}  // namespace KeldSea
