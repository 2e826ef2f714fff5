// Buildings of the home port: upgrades in real time, what the command building opens, what a save keeps.
#include "fixtures/new_game.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/ShipBuildLine.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/BuildingDataMgr.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeTeamData.h"

namespace KeldSea {
namespace {

using Cfg = PortBuildingCfg;

class Buildings : public NewGame {
 protected:
  static BuildingDataBase& Building(const std::string& id) {
    return *Port(KeldConfig::MainPort).GetBuilding(id);
  }
  static void Upgrade(const std::string& id) {
    Building(id).SetBuild(1);
    PassSeconds(60);
    Building(id).BuildComplete();
  }
};

TEST_F(Buildings, RisesOnlyWhenThePlayerCollects) {
  auto& yard = Building(Cfg::BuildingShipyard);
  yard.SetBuild(30);
  EXPECT_EQ(yard.BuildTime, 1800);
  EXPECT_FALSE(yard.IsEnable());
  struct {
    long long pass;
    float done;
    long long left;
    int told;
  } cases[] = {
      {0, 0, 1800, 0}, {900, 0.5f, 900, 0}, {899, 1799 / 1800.f, 1, 0}, {1, 1, 0, 1}, {100, 1, -100, 1}};
  for (auto& c : cases) {
    PassSeconds(c.pass);
    EXPECT_FLOAT_EQ(yard.GetBuildProcess(), c.done);
    EXPECT_EQ(yard.GetBuildRemainTimes(), c.left);
    EXPECT_EQ(yard.CheckBuildComplete(), c.left <= 0);
    EXPECT_EQ(Diary("d1003"), c.told);
    EXPECT_EQ(yard.Lv, 1);
  }
  yard.BuildComplete();
  EXPECT_EQ(yard.Lv, 2);
  EXPECT_TRUE(yard.IsEnable());
  EXPECT_FALSE(yard.CheckIsBuilding());
  EXPECT_EQ(yard.IsBuildingOver, 1);
  yard.SetBuild(5);
  EXPECT_EQ(yard.IsBuildingOver, 0);
}

TEST_F(Buildings, GoesOnWhileTheGameIsClosed) {
  Upgrade(Cfg::BuildingShipyard);
  Building(Cfg::BuildingCommand).SetBuild(10);
  Building(Cfg::BuildingWharf).SetBuild(10);
  Reload(300);
  EXPECT_EQ(Building(Cfg::BuildingCommand).GetBuildRemainTimes(), 300);
  EXPECT_EQ(Building(Cfg::BuildingShipyard).Lv, 2);
  EXPECT_FALSE(Building(Cfg::BuildingWharf).CheckIsBuilding());  // begins anew
  EXPECT_EQ(Diary("d1003"), 1);
  Reload(300);
  EXPECT_EQ(Building(Cfg::BuildingCommand).IsBuildingOver, 1);
  EXPECT_EQ(Building(Cfg::BuildingCommand).Lv, 1);
  EXPECT_EQ(Diary("d1003"), 2);
  for (auto& id : KeldPortData::SaveBuildings) {
    Json record = Building(id).SaveToJson();
    EXPECT_EQ(BuildingDataMgr::CreatBuilding(Json::Parse(record.Write()))->SaveToJson().Write(),
              record.Write());
  }
}

TEST_F(Buildings, TheCommandBuildingOpensMore) {
  Game().TradeFleet->SetTradeTeam(0, std::make_shared<TradeTeamData>());
  auto& levels = KeldConfig::KXBuildingInfoCfg[Cfg::BuildingCommand];
  int highest = KeldBuildingCalculator::GetBuildingLevelMax(Cfg::BuildingCommand);
  std::string collegeLv = KeldBuildingCalculator::CommandUnlcokBuildingLv(Cfg::BuildingCollege);
  EXPECT_FALSE(Building(Cfg::BuildingCollege).IsEnable());
  for (int lv = 2; lv <= highest; ++lv) {
    Upgrade(Cfg::BuildingCommand);
    auto& row = levels[ToText(lv)];
    EXPECT_EQ(Game().TradeFleet->TradeTeams.size(), static_cast<size_t>(row.Int("tfleet")));
    EXPECT_EQ(Game().TradeFleet->GetTradeTeam(0)->MaxShipCount, row.Int("efleet"));
    EXPECT_EQ(Game().FleetData->FleetMaxCount, row.Int("efleet"));
    EXPECT_EQ(Game().BattleFleet->MaxBattleCount, row.Int("wfleet"));
    EXPECT_EQ(Building(Cfg::BuildingCollege).Lv, lv >= ParseInt(collegeLv));
    EXPECT_EQ(Building(Cfg::BuildingCollege).IsEnable(), lv >= ParseInt(collegeLv));
  }
  // No level without a row gets into the save.
  EXPECT_THROW(Building(Cfg::BuildingCommand).CheatLevelUp(), ParseError);
  EXPECT_EQ(Building(Cfg::BuildingCommand).Lv, highest);
  EXPECT_EQ(LogErrors(), std::vector<std::string>{});
}

TEST_F(Buildings, UnlocksWhatThePortHas) {
  Table rows(
      "kxbcommand",
      Json::Parse(R"({"1": {"unlock": "0"}, "2": {"unlock": "null"}, "3": {"unlock": "kxb_012,kxb_002"}})"));
  for (auto* none : {"1", "2"}) BuildingDataMgr::UnlockMainPortBuildings(rows[none]);
  EXPECT_EQ(LogErrorCount(), 0);
  BuildingDataMgr::UnlockMainPortBuildings(rows["3"]);
  EXPECT_EQ(Building(Cfg::BuildingCollege).Lv, 1);
  Building(Cfg::BuildingCollege).SetRepaire();
  EXPECT_EQ(Building(Cfg::BuildingCollege).Lv, 2);
  BuildingDataMgr::UnlockBuildingFunc("sfleet", "1");
  EXPECT_EQ(LogErrors(),
            (std::vector<std::string>{"主港不包含：kxb_012", "修复建筑等级不为0：1", "未处理该状态:sfleet"}));
}

TEST_F(Buildings, TheShipyardGetsItsLines) {
  auto& yard = dynamic_cast<BuildingData_Shipyard&>(Building(Cfg::BuildingShipyard));
  for (int lv = 1; lv <= KeldBuildingCalculator::GetBuildingLevelMax(Cfg::BuildingShipyard); ++lv) {
    if (lv > 1) Upgrade(Cfg::BuildingShipyard);
    EXPECT_EQ(yard.BuildLine->MaxCount, KeldConfig::KXBuildingInfoCfg[yard.ID][ToText(lv)].Int("func"));
  }
  yard.BuildLine->AddShip(0, ShipBuildData::CreatShipBuildData("2101", 10));
  Reload(599);
  auto& loaded = dynamic_cast<BuildingData_Shipyard&>(Building(Cfg::BuildingShipyard));
  EXPECT_FALSE(loaded.BuildLine->CheckCanReceive());
  PassSeconds(1);
  EXPECT_TRUE(loaded.BuildLine->CheckCanReceive());
}

TEST_F(Buildings, CostsAndConditions) {
  KeldConfig::KXBuildingInfoCfg = {
      {Cfg::BuildingCommand,
       Table("kxbcommand", Json::Parse(R"({"1": {}, "2": {"gold": "0", "wood": "200", "silver": "0",
          "copper": "7", "iron": "0"}, "3": {}, "4": {}, "5": {}})"))},
      {Cfg::BuildingShipyard,
       Table("kxbshipyard", Json::Parse(R"({"1": {"clv": "1"}, "2": {"clv": "3"}})"))}};
  EXPECT_EQ(KeldBuildingCalculator::GetBuildMatsCost(Cfg::BuildingCommand, 2),
            (Dic<std::string, int>{{"6101", -200}, {"6102", -7}}));
  EXPECT_EQ(KeldBuildingCalculator::GetBuildingLevelMax(Cfg::BuildingCommand), 5);
  EXPECT_EQ(KeldBuildingCalculator::GetBuildingLevelMax(Cfg::BuildingPub), 1);

  int allowed = KeldConfig::KXRankCfg[KeldPlayerAchieveData::me->CurAchieve].Int("mainlv");
  for (int lv = 2; lv <= 6; ++lv)
    EXPECT_EQ(KeldBuildingCalculator::CheckBuildingLevelUp(Cfg::BuildingCommand, lv),
              lv <= std::min(allowed, 5))
        << lv;
  for (int force : {1, 2, 3, 4}) {
    KeldForceData::Me->Level = force;
    EXPECT_EQ(KeldBuildingCalculator::CheckBuildingLevelUp(Cfg::BuildingShipyard, 2), force >= 3);
  }
  EXPECT_FALSE(KeldBuildingCalculator::CheckBuildingLevelUp(Cfg::BuildingPub, 2));

  std::string closed;
  for (auto& [id, row] : KeldConfig::KXBuildingCfg)
    if (!KeldBuildingCalculator::CheckBuildingUnlock(KeldConfig::MainPort, id)) closed += id + " ";
  EXPECT_EQ(closed, "kxb_012 kxb_013 ");
}

}  // namespace
}  // namespace KeldSea
