// A tool for whoever changes ships, guns, fleets or armies: tools/build fights; build/fights
// --gtest_filter=*NAME
#include <fstream>
#include <set>
#include <sstream>

#include "fixtures/battle_fixture.h"
#include "fixtures/land_balance.h"
#include "game/fleet/KeldFleetCaculator.h"

namespace KeldSea {

// At sea: FIGHTS="27111,1,30;27121,1,30" plays thirty of each and tells
// how they went; SHIPS="2108,8,e1002+e3001,8001,20;..." sail with the first boat, the last number being
// their captain's level. GAME=FILE plays with the fleet of a game that a script has left there (hand-on), and
// FIT="e1002+e2001" with nothing but those pieces on its ships, to try what somebody advises.
// With IDLE=1 nobody has a hand on the skills.
TEST_F(BattleTest, Measured) {
  const char* fights = std::getenv("FIGHTS");
  ASSERT_TRUE(fights) << "FIGHTS names none";
  for (auto& one : Split(fights, ';')) {
    auto words = Split(one, ',');
    const int count = ParseInt(words.at(2));
    float seconds = 0, lost = 0, spare = 0, won = 0;
    int power = 0;
    for (int i = 0; i < count; ++i) {
      if (const char* file = std::getenv("GAME")) {
        std::stringstream text;
        text << std::ifstream(file).rdbuf();
        const Json game = Json::Parse(text.str(), file);
        KeldPlayerGameData::Load(game["save"], game["prdata"], game["anti"]);
        auto ships = Fleet().GetShipDatas();
        if (WarFleet())
          for (auto& ship : WarFleet()->GetShipDatas()) ships.push_back(ship);
        for (auto& ship : ships) {
          if (const char* pieces = std::getenv("FIT")) {
            for (auto& [type, slots] : ship->SlotDic)
              for (auto& slot : slots) ship->RemoveEquip(slot);
            Fit(*ship, pieces);
          }
          ship->Repair();
        }
        Fleet().SetMaxSailor();
        if (WarFleet()) WarFleet()->SetMaxSailor();
      }
      if (const char* ships = std::getenv("SHIPS"))
        for (auto& ship : Split(ships, ';')) {
          auto parts = Split(ship, ',');
          Join(parts.at(0), ParseInt(parts.at(1)), parts.at(2), parts.at(3),
               parts.size() > 4 ? ParseInt(parts[4]) : 1);
        }
      power = KeldFleetCaculator::CalculateFleetPower(Fleet());
      Fight fight = Play(words[0], ParseInt(words[1]), i + 1, !std::getenv("IDLE"));
      won += fight.won, seconds += fight.seconds, lost += static_cast<float>(fight.lost);
      spare += static_cast<float>(fight.spare);
      TearDown();
      SetUp();
    }
    const float all = static_cast<float>(count);
    std::fprintf(stderr, "FIGHT %s level %s: power %d won %.0f of %d, %.0f s, lost %.0f%%, spared %.0f%%\n",
                 words[0].c_str(), words[1].c_str(), power, won, count, seconds / all, lost / all,
                 spare / all);
  }
}

// What each region's pirates are worth by class, from its mildest sea to its wildest, and the story's foes.
TEST_F(BattleTest, Powers) {
  auto power = [](const std::string& id, int level) {
    for (auto& [kind, fleets] : KeldConfig::KXNpcFleetCfg)
      if (const Row* row = fleets.Find(id))
        return row->Has("mid") ? CutToInt(KeldBattleCalculator::GetMonsterAllPower(kind, id, level))
                               : KeldBattleCalculator::GetBattleFleetPow(SeaBattleFleetData(level, *row));
    return 0;
  };
  for (auto& [region, row] : KeldConfig::KXRegionCfg) {
    std::printf("%s\n", row.Str("name").c_str());
    for (const char* grade : {"b_class", "a_class", "s_class", "ss_class"}) {
      std::set<std::pair<int, int>> powers;
      for (auto& [sea, spawn] : KeldConfig::KXPirateSpawnCfg)
        if (auto words = Split(spawn.Str(grade), ';');
            KeldConfig::KXMapCfg[sea].Str("area") == region && words.size() > 1)
          for (auto& id : Split(words[1], ',')) {
            const int level = KeldBattleCalculator::CalculatorShipLv(sea);
            powers.emplace(power(id, level), level);
          }
      if (!powers.empty())
        std::printf("  %-8s %6d to %6d\n", grade, powers.begin()->first, powers.rbegin()->first);
    }
  }
  for (auto* event :
       {KeldConfig::SailEvent_Pirate, KeldConfig::SailEvent_Monster, KeldConfig::SailEvent_StormIsland})
    for (auto& [step, row] : KeldConfig::KXEventCfgDic[event]) {
      std::set<int> powers;
      for (auto& [kind, fleets] : KeldConfig::KXNpcFleetCfg)
        for (auto& [id, foe] : fleets)
          if (foe.Str("bank", "") == row.Str("bank")) powers.insert(power(id, row.Int("diff")));
      std::printf("%s step %s, difficulty %d: %d to %d\n", event, step.c_str(), row.Int("diff"),
                  *powers.begin(), *powers.rbegin());
    }
  for (auto& [kind, fleets] : KeldConfig::KXNpcFleetCfg)
    for (auto& [id, row] : fleets)
      if (row.Has("tasktype"))
        std::printf("%s %s level %d: %d\n", id.c_str(), row.Str("name").c_str(), row.Int("lv"),
                    power(id, row.Int("lv")));
}

// Ashore: plays every row, or those named in LAND, TIMES over; in LAND='v5ib1 5t9b1,4' the second party is
// four levels behind. With IDLE=1 nobody has a hand on the skills.
TEST_F(LandBalance, Table) {
  std::vector<std::string> ids = KeldConfig::KXLandTaskBattleCfg.Keys();
  for (auto& [type, bank] : KeldConfig::KXLandBattleCfg)
    for (auto& [id, battle] : bank) ids.push_back(id);
  if (const char* chosen = std::getenv("LAND")) ids = Split(chosen, ' ');
  const char* times = std::getenv("TIMES");
  const int count = times ? ParseInt(times) : 1;
  for (auto& id : ids) {
    const auto words = Split(id, ',');
    const int behind = words.size() > 1 ? ParseInt(words[1]) : 0;
    int won = 0, lost = 0;
    float seconds = 0;
    for (int i = 0; i < count; ++i) {
      const Fight fight = Try(words[0], behind, static_cast<uint32_t>(i + 1), !std::getenv("IDLE"));
      won += fight.won, lost += fight.lost, seconds += fight.seconds;
    }
    std::printf("%-8s won %2d of %d, %3.0f s, lost %3d %%\n", id.c_str(), won, count,
                seconds / static_cast<float>(count), lost / count);
  }
}

// Whole ways, by the party that is advised: LAND='2t1,4,2,b1 v3c,17,1,4,b2', each a bank, a level and its
// battles.
TEST_F(LandBalance, Ways) {
  const char* chosen = std::getenv("LAND");
  for (auto& way : Split(chosen ? chosen : "2t1,4,2,b1", ' ')) {
    const auto words = Split(way, ',');
    const Fight fight = Walk(words.at(0), ParseInt(words.at(1)), {words.begin() + 2, words.end()});
    std::printf("%-20s %s %3.0f s %3d %%\n", way.c_str(), fight.won ? "won " : "LOST", fight.seconds,
                fight.lost);
  }
}

}  // namespace KeldSea
