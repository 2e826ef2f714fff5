// The player's war fleets: ships and crews, trips day by day, orders and their costs.
#include "app/dev/simulation/Steward.h"
#include "fixtures/faction_world.h"
#include "game/faction/KeldBattleFleetTools.h"

namespace KeldSea {
namespace {

using Action = BattleTeamAction;
using Tools = KeldBattleFleetTools;

class WarFleets : public FactionWorld {
 protected:
  void SetUp() override {
    FactionWorld::SetUp();
    Day(100);
    Give(home, Player);
    for (auto& port : SeaOf(home)->AreaPorts)
      if (port->PortId != home) place = port->PortId;  // 8 days away
    Give(place, "f102");
  }
  KeldBattleFleetData& All() { return *KeldPlayerGameData::Me->BattleFleet; }
  int& Books() { return KeldPlayerRoleData::me->PolicyBook; }

  std::string home = KeldConfig::MainPort, place;
};

TEST_F(WarFleets, DistanceIsDays) {
  struct {
    float dis;
    int days;
  } cases[] = {{0, 8},
               {1, 13},
               {std::sqrt(2.0f), 15},
               {2, 18},
               {std::sqrt(5.0f), 19},
               {std::sqrt(8.0f), 22},
               {std::sqrt(10.0f), 24},
               {5, 33},
               {std::sqrt(162.0f), 72}};
  for (auto& c : cases) EXPECT_EQ(Tools::GetDispatchDaysByDis(c.dis), c.days) << c.dis;
  EXPECT_EQ(Tools::GetAIDispatchDays(home, place), 8);
  EXPECT_EQ(Tools::GetBattleDis(KeldConfig::FirstMap, KeldConfig::FirstMap), 0);
}

TEST_F(WarFleets, ATripCountsItsDays) {
  BattleTeamDispatchData trip(E_DispatchType::DispatchPort, home, place, 100, 8);
  struct {
    int day, left;
    float process;
    int back;
  } cases[] = {{100, 8, 0, 1},      {103, 5, 0.375f, 1}, {104, 4, 0.5f, 2},
               {107, 1, 0.875f, 3}, {108, 0, 1, 4},      {120, 0, 1, 4}};
  for (auto& c : cases) {
    Day(c.day);
    EXPECT_EQ(trip.GetRemainDays(), c.left);
    EXPECT_EQ(trip.CheckComplete(), c.left == 0);
    EXPECT_FLOAT_EQ(trip.GetProcess(), c.process);
    auto back = Tools::GetBackData(trip);
    EXPECT_EQ(back->DispatchDays, c.back) << c.day;
    EXPECT_EQ(back->SPort + back->EPort, place + home);
  }
  Day(104);
  EXPECT_EQ(trip.GetTimeStr(), "4天");
  BattleTeamDispatchData texts(
      Json::Parse(R"({"sport": "7015", "eport": "8005-0", "sday": "100", "days": "8", "dtype": "2"})"));
  EXPECT_EQ(texts.GetEndDay(), 108);
  EXPECT_EQ(texts.DispatchType, E_DispatchType::DispatchSeaEvent);
  BattleTeamDispatchData fromAfar(E_DispatchType::DispatchPort, "0", place, 100, 8);
  EXPECT_EQ(Tools::GetStartPosMapId(fromAfar) + Tools::GetStartPosName(fromAfar), "");
  EXPECT_EQ(Tools::GetEndPosName(fromAfar), At(place)->Name);
}

TEST_F(WarFleets, ShipsChangePlacesAndTheFlagGoesAlong) {
  auto team = Team({{1, 1}, {1, 1}, {1, 1}});
  int a = team->ShipDataDic.Get(1), b = team->ShipDataDic.Get(2);
  EXPECT_EQ(team->FlagShipIdx, 1);
  EXPECT_EQ(team->SetShipPos(2, a), 0);
  EXPECT_EQ(team->FlagShipIdx, 2);
  EXPECT_EQ(team->ShipDataDic.Get(1), b);
  EXPECT_EQ(team->SetShipPos(6, b), 0);
  EXPECT_EQ(team->GetShipPos(b), 6);
  EXPECT_EQ(team->GetEmptyShipPos(), 1);
  team->SetFlagShip(5);
  EXPECT_EQ(team->FlagShipIdx, 2);

  team->MaxShipCount = 3;
  auto bag = std::make_shared<KeldShipData>(WarShip());
  int newcomer = KeldPlayerGameData::Me->AddShip(bag);
  EXPECT_EQ(team->SetShipPos(2, newcomer), a);
  EXPECT_FALSE(team->AddShip(0));
  team->RemoveShip(2);
  team->CheckFlagShip();
  EXPECT_EQ(team->FlagShipIdx, 3);
}

TEST_F(WarFleets, AShipThatHadToLeaveIsFreeAgain) {
  auto team = Team({{1, 1}, {1, 1}});
  auto sunk = KeldPlayerGameData::Me->GetShip(team->ShipDataDic.Get(2));
  sunk->SetWorking();
  sunk->SetSta(0);
  team->MaxShipCount = 1;  // the fleet is full, the wreck doesn't count
  int newcomer = KeldPlayerGameData::Me->AddShip(std::make_shared<KeldShipData>(WarShip()));
  Tools::TeamSetShip(*team, 2, newcomer);
  EXPECT_TRUE(KeldPlayerGameData::Me->GetShip(newcomer)->CheckWorking());
  EXPECT_FALSE(sunk->CheckWorking());
}

TEST_F(WarFleets, SailorsAreDealtEvenly) {
  auto team = Team({{0, 5}, {0, 5}, {0, 5}});
  auto ships = team->GetShipDatas();
  auto crews = [&] {
    return std::vector<int>{ships[0]->SailorAmount.Cur, ships[1]->SailorAmount.Cur,
                            ships[2]->SailorAmount.Cur};
  };
  team->AddSailors(10);
  EXPECT_EQ(crews(), (std::vector<int>{4, 3, 3}));
  team->AddSailors(Tools::GetSailorNum(*team).GetGap());
  EXPECT_TRUE(Tools::CheckFullSailor(*team));
  int crew = ships[0]->SailorAmount.Cur;
  Tools::TeamRemoveShip(*team, 1);
  EXPECT_EQ(team->StockSailor, crew) << "they wait for another ship";
}

TEST_F(WarFleets, EveryShipNeedsACrew) {
  struct {
    std::vector<PairDataInt> crews;
    int needed;
    bool enough;
  } cases[] = {
      {{{27, 45}}, 27, true}, {{{26, 45}}, 27, false}, {{{3, 5}}, 3, true}, {{{40, 40}, {0, 5}}, 27, false}};
  for (auto& c : cases) {
    auto team = Team(c.crews);
    EXPECT_EQ(Tools::GetNecessarySailor(*team), c.needed);
    EXPECT_EQ(Tools::CheckNecessarySailor(*team), c.enough) << c.needed;
  }
  EXPECT_EQ(Tools::GetRecruitSailorNeed(3), (Tools::Mats{{"6601", -3000}, {"6104", -120}}));
}

TEST_F(WarFleets, AnEmptyShipGetsHandsFromTheOthersBeforeAnOrder) {
  auto team = Team({{0, 0}, {0, 0}, {0, 0}});
  team->RefreshData();  // the room that they have
  auto ships = team->GetShipDatas();
  ships[0]->SailorAmount.SetCurMax(), ships[1]->SailorAmount.SetCurMax();
  const int crew = Tools::GetSailorNum(*team).Cur;
  EXPECT_TRUE(Tools::CheckBattleTeam_Defend(*team, home));
  EXPECT_FALSE(Tools::CheckShipNoSailor(*team));
  EXPECT_EQ(Tools::GetSailorNum(*team).Cur, crew);
  ships[0]->RemoveAllSailor();
  EXPECT_FALSE(Tools::CheckBattleTeam_Defend(*team, home)) << "two thirds of them are too few";
  EXPECT_EQ(ships[0]->SailorAmount.Cur, 0) << "nobody changes ships for an order that is refused";
}

TEST_F(WarFleets, AnAttackGoesThereWaitsAndComesHome) {
  auto team = Team();
  team->Morale = {20, 100};
  Books() = 2;
  ASSERT_TRUE(Tools::DispatchBattleTeam_Battle(*team, place));
  EXPECT_EQ(Books(), 0);
  EXPECT_EQ(team->DispatchData->DispatchDays, 8);
  EXPECT_TRUE(Tools::PortHasAttackingFleet(place));
  Day(105);
  team->RefreshTimeData(105);
  EXPECT_EQ(team->Morale.Cur, 15);
  Day(112);
  team->RefreshTimeData(112);
  EXPECT_EQ(team->Morale.Cur, 12);  // waiting costs nothing
  EXPECT_EQ(team->IsDispatchReady, 1);
  EXPECT_EQ(team->LocationPort, place);
  KeldBattleTeamData again(team->SaveToJson());
  EXPECT_EQ(again.SaveToJson().Write(), team->SaveToJson().Write());
  EXPECT_EQ(again.LocationPort, place);

  KeldFactionTools::FactionOccupyPort("f103", place);  // somebody was faster
  EXPECT_EQ(team->TeamAction, Action::Back);
  Day(116);
  team->RefreshTimeData(116);
  EXPECT_EQ(team->TeamAction, Action::Stay);
  EXPECT_EQ(team->LocationPort, home);
  EXPECT_EQ(team->Morale.Cur, 100);
}

TEST_F(WarFleets, TheStewardsFleetTakesAllDaysOfItsWayHome) {
  constexpr int OnlyOrders = 11;  // a day on which he does nothing else
  auto team = Team();
  Tools::DispatchBattleTeam_Battle(*team, place);
  Day(108);
  team->RefreshTimeData(108);
  team->GoBack();
  for (int day = 109; day <= 112; ++day) {
    EXPECT_EQ(team->TeamAction, Action::Back) << day;
    Steward::Day(OnlyOrders);
    Day(day);
    team->RefreshTimeData(day);
  }
  EXPECT_EQ(team->TeamAction, Action::Stay);
}

TEST_F(WarFleets, ATripWithoutAGoalTurnsBack) {
  auto team = Team();
  Tools::DispatchBattleTeam_Stay(*team, place);  // no port of the player
  Day(108);
  team->RefreshTimeData(108);
  EXPECT_EQ(team->TeamAction, Action::Back);
  Day(112);
  team->RefreshTimeData(112);
  EXPECT_EQ(team->TeamAction, Action::Stay);

  Tools::DispatchBattleTeam_Protect(*team, place);
  Of("f102")->SetRelationNum(-10);  // no friend any more
  Day(120);
  team->RefreshTimeData(120);
  EXPECT_EQ(team->TeamAction, Action::Back);
  Day(124);
  team->RefreshTimeData(124);

  Tools::DispatchBattleTeam_Battle(*team, place);
  Give(place, Player);
  Day(132);
  team->RefreshTimeData(132);
  EXPECT_EQ(team->TeamAction, Action::Back);
  Day(136);
  team->RefreshTimeData(136);

  Tools::DispatchBattleTeam_Stay(*team, place);
  Day(144);
  team->RefreshTimeData(144);
  EXPECT_EQ(team->HomePort, place);
  EXPECT_EQ(Tools::GetMyBfleetInPort(place).size(), 1u);

  Tools::DispatchBattleTeam_Stay(*team, home);
  Give(place, "f102");  // its home is lost while it sails
  team->CancelDispatchStay();
  EXPECT_EQ(team->HomePort, home);
  EXPECT_EQ(team->TeamAction, Action::Back);
  EXPECT_EQ(team->DispatchData->SPort, place);
}

TEST_F(WarFleets, APortThatJoinsMeanwhileIsStillProtected) {
  Give(place, "0");
  auto team = Team();
  Tools::DispatchBattleTeam_Protect(*team, place);
  Give(place, Player);
  PassDays(8);
  EXPECT_EQ(team->LocationPort, place);
  KeldFactionTools::FactionOccupyPort("f102", place);
  EXPECT_EQ(team->TeamAction, Action::Back);
}

TEST_F(WarFleets, ShowOnTheSeasTheyTouch) {
  auto team = Team();
  std::string homeSea = At(home)->PortMap, farSea = At("7028")->PortMap;
  Tools::DispatchBattleTeam_Stay(*team, "7028");
  for (auto [order, isOut] : {std::pair{Action::DispatchStaty, true},
                              {Action::DispatchBattle, true},
                              {Action::DispatchProtect, true},
                              {Action::Back, false}}) {
    team->TeamAction = order;
    EXPECT_EQ(Tools::GetBattleTeamInMap(homeSea).size(), 1u);
    EXPECT_EQ(Tools::GetBattleTeamInMap(farSea).size(), isOut) << static_cast<int>(order);
    EXPECT_EQ(Tools::GetBattleTeamInWorld().size(), isOut);
  }
}

TEST_F(WarFleets, OrdersAreRefusedInTurn) {
  auto team = Team({{1, 10}});
  auto other = std::make_shared<KeldBattleTeamData>(*Team());
  All().SetBattleTeam(0, team);
  All().BattleTeams.resize(2);
  All().SetBattleTeam(1, other);

  EXPECT_FALSE(Tools::CheckBattleTeam_Attack(*team, place));  // sailors
  EXPECT_TRUE(Tools::CheckBattleTeam_AttackEvent(*team, "8005-0"));
  EXPECT_TRUE(Tools::CheckBattleTeam_Attack(*other, place));
  EXPECT_TRUE(Tools::CheckBattleTeam_Defend(*other, home));
  other->SetRecover();
  EXPECT_FALSE(Tools::CheckBattleTeam_Attack(*other, place));
  EXPECT_FALSE(Tools::CheckBattleTeam_Protect(*other, place));
  EXPECT_FALSE(Tools::CheckBattleTeam_Defend(*other, home));
  EXPECT_FALSE(Tools::CheckBattleTeam_AttackEvent(*other, "8005-0"));
  PassDays(12);
  EXPECT_EQ(other->TeamState, BattleTeamState::Normal);
  At(place)->SetChaos();
  EXPECT_FALSE(Tools::CheckBattleTeam_Attack(*other, place));
  At(place)->WarState = PortWarState::Normal;

  team->GetShipDatas()[0]->SailorAmount.SetCurMax();
  Books() = 3;
  EXPECT_TRUE(Tools::DispatchBattleTeam_Protect(*other, place));
  EXPECT_FALSE(Tools::CheckBattleTeam_Attack(*team, place));  // one of ours protects it
  for (auto order : {Action::DispatchBattle, Action::DispatchProtect}) {
    other->TeamAction = order;
    EXPECT_FALSE(Tools::CheckBattleTeam_Protect(*team, place)) << "one of ours attacks it, or is enough";
  }
  EXPECT_FALSE(Tools::DispatchBattleTeam_Battle(*team, place));
  EXPECT_EQ(Books(), 1);
  EXPECT_EQ(team->TeamAction, Action::Stay);
  other->GetShipDatas()[0]->Cap = "";
  EXPECT_TRUE(Tools::CheckBattleTeam_Attack(*team, place));  // nobody sails without a captain
  auto raid = Besiege(place, "f103");
  EXPECT_FALSE(Tools::CheckBattleTeam_Attack(*team, place));
}

TEST_F(WarFleets, LoseAFleetWithoutShips) {
  auto team = Team({{1, 1}, {1, 1}});
  auto ships = team->GetShipDatas();
  ships[0]->SetSta(0);
  team->FleetAccount();
  EXPECT_EQ(All().AliveBattleTeams().size(), 1u);
  EXPECT_EQ(team->GetShipCount(), 1);
  ships[1]->SetSta(0);
  team->FleetAccount();
  EXPECT_TRUE(All().AliveBattleTeams().empty());
}

TEST_F(WarFleets, KeepTheirSlots) {
  auto team = Team();
  int slots = All().MaxBattleCount;
  All().SetBattleTeamCount(slots + 2);
  All().SetBattleTeamCount(slots);  // never fewer
  EXPECT_EQ(All().GetFleetScale().Max, slots + 2);
  All().SetBattleTeam(0, nullptr);
  All().SetBattleTeam(slots + 1, team);
  Json save = All().SaveToJson();
  EXPECT_EQ(save["teams"][0].AsString(), "null");
  KeldBattleFleetData again(Json::Object({{"teams", Json::Array({"null", team->SaveToJson()})}}));
  EXPECT_EQ(again.MaxBattleCount, slots);  // what the command building has opened
  EXPECT_TRUE(again.BattleTeams[0]);
}

TEST_F(WarFleets, SlotsOpenWithTheCommandBuilding) {
  auto& levels = KeldConfig::KXBuildingInfoCfg["kxb_001"];
  for (int n = 1; n <= KeldConfig::MaxBattleTeamCount; ++n) {
    int lv = Tools::GetBattleTeamUnlockLv(n);
    EXPECT_GE(levels[std::to_string(lv)].Int("wfleet"), n);
    int before = lv > 1 ? levels[std::to_string(lv - 1)].Int("wfleet") : 0;
    EXPECT_LT(before, n);
  }
  ExpectFault("超出最大战舰队数量");
  EXPECT_EQ(Tools::GetBattleTeamUnlockLv(KeldConfig::MaxBattleTeamCount + 1), -1);
}

TEST_F(WarFleets, TheWarMapNamesPorts) {
  auto team = Team();
  Of("f102")->SetRelationNum(10);
  EXPECT_NE(Tools::GetPortSelectInfo(place, *team).find("友好港"), std::string::npos);
  Of("f102")->SetRelationNum(-10);
  EXPECT_NE(Tools::GetPortSelectInfo(place, *team).find("敌对港"), std::string::npos);
  EXPECT_FALSE(Tools::CanPortProtect(place));
  EXPECT_NE(Tools::GetPortSelectInfo(home, *team).find("起始港"), std::string::npos);
  Give(place, Player);
  EXPECT_NE(Tools::GetPortSelectInfo(place, *team).find("同盟港"), std::string::npos);
  Give(place, "0");
  EXPECT_EQ(Tools::GetPortSelectInfo(place, *team), "");
  EXPECT_TRUE(Tools::CanPortProtect(place));
  EXPECT_FALSE(Tools::CanPortBattle(place));
}

}  // namespace
}  // namespace KeldSea
