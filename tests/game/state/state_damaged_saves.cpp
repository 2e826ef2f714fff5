// Whatever is wrong with a save, the game that runs goes on.
#include <algorithm>

#include "engine/base/Number.h"
#include "fixtures/new_game.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/trade/TradeTeamData.h"

namespace KeldSea {
namespace {

class DamagedSaves : public NewGame {
 protected:
  // Everything that the rules reach as the one that is there.
  static std::vector<const void*> Running() {
    return {KeldPlayerGameData::Me.Get(), KeldWorldData::me.Get(), KeldForceData::Me.Get(),
            KeldSeaDate::Me.Get()};
  }
};

TEST_F(DamagedSaves, LeaveTheGameThatRuns) {
  Json save = Json::Parse(Game().SaveToLocalData().Write());
  int refused = 0;
  for (auto& [group, records] : save["save"].Entries())
    for (auto& key : records.Keys()) {
      Json damaged = save["save"];
      damaged[group][key] = "x,y;z";
      auto before = Running();
      try {
        KeldPlayerGameData::Load(damaged, save["prdata"], save["anti"]);
      } catch (const ParseError& error) {
        ++refused;
        EXPECT_NE(std::string(error.what()).find('"' + group + '"'), std::string::npos) << error.what();
        EXPECT_EQ(Running(), before) << group << "." << key;
        PassDays(1);
        PassSeconds(1);
      }
    }
  EXPECT_GT(refused, 30);
}

TEST_F(DamagedSaves, OnlyWhatOlderGamesDidNotHaveMayBeMissing) {
  Json save = Json::Parse(Game().SaveToLocalData().Write());
  std::string optional;
  for (auto& [missing, record] : save["save"].Entries()) {
    Json rest = Json::Object();
    for (auto& [key, value] : save["save"].Entries())
      if (key != missing) rest[key] = value;
    try {
      KeldPlayerGameData::Load(rest, save["prdata"], save["anti"]);
      optional += missing + " ";
      EXPECT_TRUE(Game().SaveToJson().Has(missing));
    } catch (const ParseError& error) {
      EXPECT_EQ(std::string(error.what()), "save, \"" + missing + "\": is missing");
    }
  }
  EXPECT_EQ(optional, "scene tech ebag season sverson random gacha pubstore ");
  for (auto& key : save["prdata"].Keys()) {
    Json rest = save["prdata"];
    rest.Remove(key);
    EXPECT_THROW(KeldPlayerGameData::Load(save["save"], rest, save["anti"]), ParseError) << key;
  }
}

// Each of these was once accepted, and failed a screen or the calendar afterwards.
TEST_F(DamagedSaves, AnIdThatItsTableLacksIsRefusedAtOnce) {
  const Json save = Json::Parse(Game().SaveToLocalData().Write());
  const struct {
    const char* place;
    Json value;
  } cases[] = {{"tech/rline/id", "9"},
               {"wdata/curseaid", ""},
               {"wdata/curseaid", "9"},
               {"force/nation", "f9"},
               {"wdata/weather/weather", ""},
               {"wdata/worldevent/we01/id", "9"},
               {"allships", "x"},
               {"wdata/mapdata", Json::Object({{"8005", save["save"]["wdata"]["mapdata"]["8005"]}})}};
  for (auto& c : cases) {
    Json damaged = save["save"], *place = &damaged;
    for (auto& key : Split(c.place, '/')) place = &(*place)[key];
    *place = c.value;
    EXPECT_THROW(KeldPlayerGameData::Load(damaged, save["prdata"], save["anti"]), ParseError) << c.place;
  }
  Json roles = save["prdata"];
  roles["allrole"][0]["cid"] = "";
  EXPECT_THROW(KeldPlayerGameData::Load(save["save"], roles, save["anti"]), ParseError);
  auto with = [](Json record, const char* key) { return record[key] = 9999, record; };
  Json novice = save["save"];
  novice["sailors"][0]["infos"] = "8070;-1;0;1;0;1";
  EXPECT_THROW(KeldPlayerGameData::Load(novice, save["prdata"], save["anti"]), ParseError);
  const std::string troop = Split(save["save"]["sailors"][0].Str("lta"), ',').at(0);
  ASSERT_NE(troop, "");
  for (const std::string& skill : {std::string("0,1"), troop + ",-1"}) {
    Json unarmed = save["save"];
    unarmed["sailors"][0]["lta"] = skill;
    EXPECT_THROW(KeldPlayerGameData::Load(unarmed, save["prdata"], save["anti"]), ParseError) << skill;
  }
  Json clever = save["save"]["sailors"][0], alone = clever;
  for (auto& slot : clever["abi"].Keys())
    clever["abi"][slot] = Split(clever["abi"].Str(slot), ',')[0] + ",99";
  EXPECT_THROW(KeldSailorData{clever}, ParseError);
  alone.Remove("lta"), alone.Remove("ssa");
  EXPECT_EQ(KeldSailorData(alone).LandTroop(), troop);
  EXPECT_TRUE(KeldSailorData(alone).SeaSkillAbi) << "the table gave it later";
  Json homeless = KeldBattleTeamData().SaveToJson();
  homeless["port"] = nullptr;
  EXPECT_THROW(KeldBattleTeamData{homeless}, ParseError);
  Json manned = KeldBattleTeamData().SaveToJson();
  manned["ships"]["1"] = 99;
  EXPECT_THROW(KeldBattleTeamData{manned}, ParseError) << "nobody has that ship";
  EXPECT_THROW(KeldBattleTeamData{with(KeldBattleTeamData().SaveToJson(), "port")}, ParseError);
  Json caravan = TradeTeamData().SaveToJson();
  for (const char* key : {"home", "cap"}) EXPECT_THROW(TradeTeamData{with(caravan, key)}, ParseError);
  caravan["last"] = "7015,7017,44,95,9999,115,0.2,180,0,5865";
  EXPECT_FALSE(TradeTeamData(caravan).LastTradeLine) << "only a note of what has been";
  ClearLogErrors();
  caravan["home"] = nullptr;
  EXPECT_THROW(TradeTeamData{caravan}, ParseError);
  for (const char* key : {"fac", "flv"})
    EXPECT_THROW(AttackNpcWarFleetData{with(AttackNpcWarFleetData("f102", "1", 1).SaveToJson(), key)},
                 ParseError);
}

TEST_F(DamagedSaves, ALineOfTheDiaryThatCannotBeShownIsLeftOut) {
  Json save = Json::Parse(Game().SaveToLocalData().Write());
  const std::string id = KeldConfig::KXDairyCfg.begin()->first;
  Json logs = Json::Array();
  for (auto [kind, date] : {std::pair{id, "300,1,6"}, {id, "1e30"}, {std::string("9999"), "300,1,6"}})
    logs.Add(Json::Object({{"id", kind}, {"date", date}, {"read", 0}, {"info", ""}, {"intro", ""}}));
  save["save"]["gamelogs"]["logs"] = logs;
  KeldPlayerGameData::Load(save["save"], save["prdata"], save["anti"]);
  EXPECT_EQ(Game().GameLogs->SaveToJson()["logs"].Count(), 1u);
}

// A row that a later version drops costs the player no game.
TEST_F(DamagedSaves, OneOfManyThatItsTableLacksIsLeftOut) {
  Json save = Json::Parse(Game().SaveToLocalData().Write());
  save["save"]["force"]["discoverys"] = Json::Object({{"1001", "1001,0"}, {"9", "9,0"}});
  Json& seas = save["save"]["wdata"]["mapdata"];
  auto ids = seas.Keys();
  const std::string id =
      *std::ranges::find_if(ids, [&](auto& sea) { return seas[sea]["events"].Count() > 0; });
  Json& sea = seas[id];
  const std::string pirates = KeldConfig::KXNpcFleetCfg["1"].begin()->first + ";0;10,20;1;0;";
  sea["pfleet"] = Json::Array({"9999;0;10,20;1;0;", pirates});
  sea["float"] = Json::Array({"5;10;20;9999;0", "9;10;20;1;0", "0;10;20;x;0", "0;10;20;300;0"});
  auto event = Split(sea["events"][0].AsString(), ';');
  event[4] = "9999";
  sea["events"][0] = Join(event, ";");
  const Json before = sea;
  ClearLogErrors();

  KeldPlayerGameData::Load(save["save"], save["prdata"], save["anti"]);
  EXPECT_EQ(LogErrorCount(), 6);
  const Json now = Game().SaveToJson(), after = now["wdata"]["mapdata"][id];
  EXPECT_EQ(now["force"]["discoverys"].Keys(), std::vector<std::string>{"1001"});
  EXPECT_EQ(after["pfleet"].Write(), Json::Array({pirates}).Write());
  EXPECT_EQ(after["float"].Write(), R"(["0;10;20;300;0"])");
  EXPECT_EQ(after["events"].Count(), before["events"].Count() - 1);
  EXPECT_EQ(after["epos"].Count(), before["epos"].Count() + 1) << "another event may take its place";
}

// Each of these once failed a nation's decisions, day after day.
TEST_F(DamagedSaves, ANationKeepsWhatIsItsOwn) {
  AttackNpcWarFleetData own("f102", "w154", 1), other("f103", "w157", 1);
  other.State = BattleTeamAction::Siege;
  Port("7017").Besieged(other.ID);
  Json save = Json::Parse(Game().SaveToLocalData().Write());
  Json& nation = save["save"]["wdata"]["faction"]["npcfaction"]["f102"];
  const std::string ports = nation.Str("ports");
  nation["wfleet"] = Json::Array({own.SaveToJson(), other.SaveToJson()});
  nation["ports"] = "9999," + ports;
  nation["devlv"] = 99;
  nation["openaction"] = 1;
  KeldPlayerGameData::Load(save["save"], save["prdata"], save["anti"]);
  auto loaded = FactionManager::me->GetFactionObj("f102");
  EXPECT_EQ(loaded->LiveWarFleet.Keys(), std::vector<std::string>{own.ID});
  EXPECT_EQ(Join(loaded->OwnPorts, ","), ports);
  EXPECT_EQ(Port("7017").WarState, PortWarState::Besieged);
  PassDays(40);
  EXPECT_EQ(Port("7017").WarState, PortWarState::Normal) << "nobody is there to besiege it";
}

TEST_F(DamagedSaves, WhatNoGameReachesIsRefused) {
  const Json save = Json::Parse(Game().SaveToLocalData().Write());
  const std::string sailor = save["save"]["sailors"][0].Str("infos");
  const struct {
    const char* place;
    Json value;
  } cases[] = {{"timer/day", 2147483647},
               {"curpos", "1e30,5"},
               {"curpos", "5,nan"},
               {"allships/1/lv", 2147483647},
               {"allships/1/recoverday", -2147483647},
               {"task/achieve/rtime", -2147483647},
               {"tech/rline/research", 1}};
  for (auto& c : cases) {
    Json damaged = save["save"], *place = &damaged;
    for (auto& key : Split(c.place, '/')) place = &(*place)[key];
    *place = c.value;
    EXPECT_THROW(KeldPlayerGameData::Load(damaged, save["prdata"], save["anti"]), ParseError) << c.place;
  }
  for (const char* rank : {"0", "9"}) {
    Json damaged = save["save"];
    auto infos = Split(sailor, ';');
    infos[3] = rank;
    damaged["sailors"][0]["infos"] = Join(infos, ";");
    EXPECT_THROW(KeldPlayerGameData::Load(damaged, save["prdata"], save["anti"]), ParseError) << rank;
  }
}

TEST_F(DamagedSaves, AFlagOnNoShipGoesToTheFirst) {
  Json save = Json::Parse(Game().SaveToLocalData().Write());
  save["save"]["fleet"]["flag"] = 7;
  KeldPlayerGameData::Load(save["save"], save["prdata"], save["anti"]);
  EXPECT_TRUE(Game().FleetData->GetFlagShipData());
}

// Going back to an older save meets the sailors of today.
TEST_F(DamagedSaves, ACaptainWhoHasLeftSinceIsMissedButNotFollowed) {
  Json save = Json::Parse(Game().SaveToLocalData().Write());
  const std::string captain = Game().FleetData->GetFleetCap();
  for (int i = 0; i < static_cast<int>(save["prdata"]["allrole"].Count()); ++i)
    if (Json& role = save["prdata"]["allrole"][i]; role.Str("cid") == captain) role["own"] = 0;
  KeldPlayerGameData::Load(save["save"], save["prdata"], save["anti"]);
  EXPECT_EQ(Game().FleetData->GetFleetCap(), "");
  for (auto& sailor : Game().FleetData->GetCapsData()) EXPECT_TRUE(sailor);
}

TEST_F(DamagedSaves, AFleetWithoutShipsIsNotAtSea) {
  Json save = Json::Parse(Game().SaveToLocalData().Write());
  save["save"]["fleet"].Remove("ships");
  EXPECT_NO_THROW(KeldPlayerGameData::Load(save["save"], save["prdata"], save["anti"]));
  save["save"]["scene"]["name"] = "KeldSeaScene";
  EXPECT_THROW(KeldPlayerGameData::Load(save["save"], save["prdata"], save["anti"]), ParseError);
}

// They would end the game days later, when the trip or the siege is over.
TEST_F(DamagedSaves, WhoTravelsHasATripAndWhoIsBesiegedASiege) {
  Json war = KeldBattleTeamData().SaveToJson(), trade = TradeTeamData().SaveToJson(),
       port = Port("7017").SaveToJson();
  Json enemy = AttackNpcWarFleetData("f102", "1", 1).SaveToJson();
  EXPECT_NO_THROW(KeldBattleTeamData{war});
  EXPECT_NO_THROW(TradeTeamData{trade});
  EXPECT_NO_THROW(AttackNpcWarFleetData{enemy});
  EXPECT_NO_THROW(KeldPortData{port});
  war["state"] = trade["state"] = 2;
  enemy["state"] = 3;
  auto infos = Split(port["infos"].AsString(), ';');
  infos[17] = "1";
  port["infos"] = Join(infos, ";");
  EXPECT_THROW(KeldBattleTeamData{war}, ParseError);
  EXPECT_THROW(TradeTeamData{trade}, ParseError);
  trade["ships"]["1"] = Game().FleetData->GetShips().at(0);
  trade["state"] = 1;
  trade["dispatch"] = TradeTeamDispatchData("7015", "7017", 0, 9).SaveToJson();
  EXPECT_NO_THROW(TradeTeamData{trade});
  trade["dispatch"].Remove("eport");
  EXPECT_THROW(TradeTeamData{trade}, ParseError);
  EXPECT_THROW(AttackNpcWarFleetData{enemy}, ParseError);
  EXPECT_THROW(KeldPortData{port}, ParseError);
}

}  // namespace
}  // namespace KeldSea
