// The computer nations: how they begin, what they think of the player, how they end, and their record.
#include "config/Table.h"
#include "fixtures/faction_world.h"
#include "game/faction/ForceFaction.h"

namespace KeldSea {
namespace {

class Nations : public FactionWorld {};

TEST_F(Nations, BeginAsTheTableSays) {
  for (auto& [id, row] : KeldConfig::KXFactionCfg) {
    bool isThere = row.Str("creat") != "0" && id != Player;
    ASSERT_EQ(FactionManager::me->CheckHasFaction(id), isThere) << id;
    if (!isThere) continue;
    auto faction = Of(id);
    Ids own = faction->OwnPorts, table;
    for (auto& [port, cfg] : KeldConfig::KXPortCfg)
      if (cfg.Str("faction") == id) table.push_back(port);
    std::string type = row.Str("ftype");
    if (type == "4") table.clear();  // holds keep no list
    if (type == "0") table = {row.Str("base")};
    std::sort(own.begin(), own.end());
    std::sort(table.begin(), table.end());
    EXPECT_EQ(own, table) << id;
    EXPECT_EQ(faction->State, type == "0" || type == "3" ? FactionState::Force
                              : type == "4"              ? FactionState::Homeless
                                                         : FactionState::City)
        << id;
    bool builds = faction->State == FactionState::Force;
    for (auto& port : own) EXPECT_TRUE(At(port)->CheckBuildComplete() || !builds) << port;
  }
}

TEST_F(Nations, PiratesComeWithoutAPort) {
  auto band = FactionManager::me->CreateFaction("f105");
  ASSERT_TRUE(band);
  EXPECT_EQ(band->State, FactionState::Homeless);
  EXPECT_TRUE(band->OwnPorts.empty());
  EXPECT_FALSE(FactionManager::me->CreateFaction("f105"));
  EXPECT_EQ(Of("f105"), band);
}

TEST_F(Nations, RelationsTurnIntoWarAndBack) {
  struct {
    const char* faction;
    int set, relation;
    FactionWarState war;
    int cycle;  // 0: unchanged
  } cases[] = {
      {"f102", 150, 100, FactionWarState::Normal, 0}, {"f102", -49, -49, FactionWarState::Normal, 0},
      {"f102", -50, -50, FactionWarState::War, 0},    {"f102", -1, -1, FactionWarState::War, 0},
      {"f102", 0, 0, FactionWarState::Normal, 0},     {"f102", -130, -100, FactionWarState::War, 0},
      {"f100", 0, 0, FactionWarState::Normal, 120},   {"f100", -50, -50, FactionWarState::Normal, 90},
      {"f100", -51, -51, FactionWarState::Normal, 60}};
  for (auto& c : cases) {
    auto faction = Of(c.faction);
    int before = faction->DecisionCycle;
    EXPECT_EQ(faction->SetRelationNum(c.set), c.relation);
    EXPECT_EQ(faction->RelationNum, c.relation);
    EXPECT_EQ(faction->WarState, c.war) << c.set;
    EXPECT_EQ(faction->DecisionCycle, c.cycle ? c.cycle : before) << c.set;
  }
}

TEST_F(Nations, OnlyDiplomatsTalk) {
  auto fishmen = Of("f107"), force = Of("f102");
  ASSERT_FALSE(fishmen->CanDiplomacy());
  int before = fishmen->RelationNum;
  EXPECT_EQ(fishmen->AddRelationNum(-30), before);
  EXPECT_EQ(fishmen->RelationNum, before);

  force->SetRelationNum(10);
  EXPECT_EQ(force->AddRelationNum(-30), -20);
  EXPECT_EQ(KeldFactionTools::GetPlayerFactionFriend("f102"), FactionFriend::Enemy);
  EXPECT_EQ(KeldFactionTools::GetPlayerFactionFriend("0"), FactionFriend::Friend);
  EXPECT_EQ(KeldFactionTools::GetPlayerFactionFriend(Player), FactionFriend::Friend);
  EXPECT_EQ(KeldFactionTools::GetPlayerFactionFriend("f105"), FactionFriend::Friend);  // not there yet
}

TEST_F(Nations, AWarLeftAloneCoolsDown) {
  auto force = Of("f102");
  force->SetRelationNum(-60);
  force->SetAttacked();
  ToDate(2, 1);
  force->FactionUpdate();
  EXPECT_EQ(force->RelationNum, -60);  // attacked last month
  ToDate(3, 1);
  force->FactionUpdate();
  EXPECT_EQ(force->RelationNum, -52);
}

TEST_F(Nations, RobbedMerchantsStayAwayForTwoMonths) {
  auto force = Of("f102");
  ToDate(4, 20);
  force->BeAttackedTrade();
  ToDate(5, 20);
  force->BeAttackedTrade();  // makes it no longer
  force->FactionUpdate();
  EXPECT_TRUE(force->CheckTradeBeAttacked());
  ToDate(6, 1);
  force->FactionUpdate();
  EXPECT_FALSE(force->CheckTradeBeAttacked());
}

TEST_F(Nations, FleetsAreAsStrongAsTheirNation) {
  auto& levels = KeldConfig::KXFactionDevDiffCfg;
  auto force = std::static_pointer_cast<ForceFaction>(Of("f102"));
  std::string home = force->BasePort, far = KeldConfig::MainPort;
  force->ChangeDevLv(2.9f);
  EXPECT_EQ(force->GetAttkDiffLv(far), levels["2"].Int("diff"));
  EXPECT_EQ(force->GetAttkDiffLv(home), levels["5"].Int("diff"));  // never weak at home
  force->ChangeDevLv(99);
  EXPECT_EQ(force->GetDefDiffLv(home), levels[levels.Keys().back()].Int("diff"));

  auto fishmen = std::static_pointer_cast<ForceFaction>(Of("f107"));
  fishmen->ChangeDevLv(1);
  EXPECT_EQ(fishmen->GetDefDiffLv(fishmen->BasePort), levels["1"].Int("diff"));

  auto black = Of("f108");
  black->ChangeDevLv(1);
  EXPECT_EQ(black->GetAttkDiffLv(far), levels["1"].Int("diff") + 2);

  int sea = KeldConfig::KXDiffCfg[At(far)->PortMap].Int("pflv");
  EXPECT_EQ(Of("f100")->GetDefDiffLv(far), sea + 2);
  EXPECT_EQ(Of("f106")->GetDefDiffLv(far), sea);

  KeldFactionTools::ChangeAIFactionDev(3, false);
  EXPECT_EQ(force->DevelopLv, 99);
  KeldFactionTools::ChangeAIFactionDev(3, true);
  EXPECT_EQ(force->DevelopLv, 3);
  KeldFactionTools::ChangeFationsRoundLitmit(4);
  EXPECT_EQ(force->RoundActionLimit, 1);
  KeldFactionTools::ChangeFationsRoundLitmit(3);
  EXPECT_EQ(force->AI->RoundActionLimit, 3);
}

TEST_F(Nations, WhoLosesEverythingIsGoneAndRewardedOnce) {
  auto& all = *FactionManager::me;
  auto band = all.CreateFaction("f105");
  std::string id = Besiege("7125", "f105")->ID;
  band->DestoryFleet(id);
  EXPECT_FALSE(all.CheckHasFaction("f105"));
  EXPECT_EQ(At("7125")->WarState, PortWarState::Normal);
  EXPECT_TRUE(all.CheckLossFactionReward("f105"));
  all.GainFactionReward("f105");
  EXPECT_TRUE(all.CheckLossFaction("f105"));
  EXPECT_FALSE(all.CheckLossFactionReward("f105"));

  band = all.CreateFaction("f105");  // back again, with a home this time
  ASSERT_TRUE(band);
  band->OccupyPort("7125");
  band->OccupyPort("7127");
  EXPECT_EQ(band->State, FactionState::City);
  band->LosePort("7125");
  EXPECT_TRUE(all.CheckHasFaction("f105"));
  band->LosePort("7127");
  EXPECT_FALSE(all.CheckHasFaction("f105"));
  EXPECT_FALSE(all.CheckLossFactionReward("f105"));  // no second reward

  auto fishmen = Of("f107");
  for (auto& port : Ids(fishmen->OwnPorts)) fishmen->LosePort(port);
  EXPECT_TRUE(all.CheckLossFactionReward("f107"));
  auto force = Of("f102");
  for (auto& port : Ids(force->OwnPorts)) force->LosePort(port);
  EXPECT_TRUE(all.CheckHasFaction("f102"));
}

TEST_F(Nations, ComeBackFromTheirRecord) {
  auto force = std::static_pointer_cast<ForceFaction>(Of("f102"));
  force->OpenAction();
  force->AddAccessThreats(2);
  force->AddAccessThreats(2);
  force->SetRelationNum(-77);
  force->ChangeDevLv(2.5f);
  force->ChangeRoundActionLimit(2);
  force->ResetDecCycle(33);
  force->SetAttacked();
  force->BeAttackedTrade();
  FactionManager::me->CreateFaction("f105");
  FactionManager::me->AddLossFaction("f108");
  PassDays(5);
  ASSERT_FALSE(force->LiveWarFleet.Empty());

  Json save = FactionManager::me->SaveToJson();
  FactionManager again(save);
  EXPECT_EQ(again.SaveToJson().WritePretty(), save.WritePretty());
  auto same = std::static_pointer_cast<ForceFaction>(again.GetFactionObj("f102"));
  EXPECT_EQ(same->CanAccessThreatsList, std::vector<int>{2});
  EXPECT_EQ(same->OwnPorts, force->OwnPorts);
  auto mind = [](const ForceFaction& nation) {
    return std::tuple(nation.RelationNum, nation.WarState, nation.CheckAttacked(),
                      nation.CheckTradeBeAttacked(), nation.TradeBeAttackedMonth, nation.DevelopLv,
                      nation.IsOpenAction, nation.DecisionDay, nation.DecisionCycle, nation.RoundActionLimit);
  };
  EXPECT_EQ(mind(*same), mind(*force));
  EXPECT_EQ(same->AI->GetCurTargetPortList(), Targets(force));
  EXPECT_TRUE(again.CheckLossFactionReward("f108"));

  Json old = save["npcfaction"]["f102"];  // of a version that knew less
  for (auto key : {"rlimit", "openaction", "rel", "dcycle", "wfleet", "ports"}) old.Remove(key);
  same->Load(old);
  again.LoadFaction(old);
  auto fresh = again.GetFactionObj("f102");
  EXPECT_EQ(fresh->RoundActionLimit, 1);
  EXPECT_EQ(fresh->IsOpenAction, KeldConfig::KXFactionCfg["f102"].Int("action"));
  EXPECT_EQ(fresh->RelationNum, KeldConfig::KXFactionCfg["f102"].Int("friend"));
  EXPECT_TRUE(fresh->OwnPorts.empty());

  FactionManager none(Json::Object({{"npcfaction", ""}, {"lossfactions", "{}"}}));
  EXPECT_TRUE(none.WorldNpcFactions.Empty());
  EXPECT_EQ(none.SaveToJson()["npcfaction"].AsString(), "");
}

TEST_F(Nations, AreWorthTheirPortsAndColourTheirSeas) {
  std::string home = KeldConfig::MainPort;
  for (auto& port : PortsOf(Player)) Give(port, "0");
  Give(home, Player);
  EXPECT_EQ(KeldFactionTools::GetFactionValue(Player), 0);  // the home port never counts
  std::string other = SeaOf(home)->AreaPorts.back()->PortId;
  ASSERT_NE(other, home);
  Give(other, Player);
  EXPECT_EQ(KeldFactionTools::GetFactionValue(Player),
            KeldConfig::PortForceValueDic.Get(At(other)->PortClass));
  EXPECT_EQ(KeldFactionTools::GetFactionValue("0"), 0);
  EXPECT_GT(KeldFactionTools::GetFactionValue("f108"), 0);

  auto sea = SeaOf(home);
  auto paint = [&](const std::string& nation) {
    for (auto& port : sea->AreaPorts) Give(port->PortId, nation);
  };
  auto color = [&] { return KeldFactionTools::GetMapFactionColor(sea->MapId); };
  paint("0");
  EXPECT_EQ(color(), KeldFactionTools::GetFationColor("0"));
  paint("f106");
  EXPECT_EQ(color(), KeldFactionTools::GetFationColor("0"));
  paint("f102");
  Give(home, Player);
  Color a = KeldFactionTools::GetFationColor(Player), b = KeldFactionTools::GetFationColor("f102");
  EXPECT_NEAR(color().r, (a.r + b.r) / 2, 1e-5);
  EXPECT_NEAR(color().g, (a.g + b.g) / 2, 1e-5);
  EXPECT_EQ(KeldFactionTools::GetFactoinIcon("0"), "0");
}

}  // namespace
}  // namespace KeldSea
