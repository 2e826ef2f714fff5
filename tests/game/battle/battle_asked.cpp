// Whom side stories and ranks ask to beat is fought with the fleets that a player can pay for by then
// (tests/play/story-fleets.txt). Nobody else does: the story's journeys pass side stories by, and the steward
// counts sea events as won.
#include <fstream>
#include <sstream>

#include "fixtures/battle_fixture.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldTaskMgr.h"

namespace KeldSea {

class AskedFoes : public BattleTest {
 protected:
  static constexpr int LastChapter = 9;
  static constexpr int MostTries = 3;   // one more than anybody should need, as chance has its part
  static constexpr int LastOutfit = 7;  // for later chapters the steward saves more than a newcomer
  static constexpr const char* Captains[] = {"8001", "8003", "8020", "8040", "8002", "8004", "8005"};

  static void Outfit(int chapter) {
    std::ifstream file("tests/play/story-fleets.txt");
    std::string line, task, ship, pieces;
    int count = 0, level = 0, captains = 0;
    for (int row = 2; row <= chapter && std::getline(file, line);)
      if (line[0] != '#') {
        std::istringstream words(line);
        words >> task >> count >> ship >> level >> captains >> pieces;
        for (std::string piece; words >> piece;) pieces += "+" + piece;
        ++row;
      }
    for (int i = 0; i < count; ++i) Join(ship, level, pieces, Captains[i], captains);
  }
  // No story saves for it: the smallest warships with new captains, as the steward of tools/one-game has them
  // by then, and cheap guns and armour for them.
  static void OutfitWarFleet(int chapter) {
    Game().BattleFleet->BattleTeams = {std::make_shared<KeldBattleTeamData>()};
    const bool isLate = chapter >= 6;
    for (int i = 0; i < (isLate ? 4 : 3); ++i)
      Join("2204", 10, isLate ? "e1002+e3002" : "e1001+e3001", Captains[i]);
  }

  struct Foe {
    std::string id;
    int level = 0, chapter = 0;
    bool isStorm = false;
  };
  void Meet(const std::vector<Foe>& foes) {
    for (auto& foe : foes) {
      Fight fight;
      unsigned tries = 0;
      while (!fight.won && tries < MostTries) {
        foe.isStorm ? OutfitWarFleet(foe.chapter) : Outfit(std::min(foe.chapter, LastOutfit));
        fight = Play(foe.id, foe.level, ++tries);
        KeldBattleMain::Me->Kill();
        Global::Main->LoadLoginScene();
        Frames(4);
        KeldPlayerGameData::New(NewAccount());
      }
      std::printf("  chapter %d, %s at level %d: try %u, lost %d%%\n", foe.chapter, foe.id.c_str(), foe.level,
                  tries, fight.lost);
      EXPECT_TRUE(fight.won) << foe.id;
    }
  }
};

TEST_F(AskedFoes, OfSideStoriesCanBeBeaten) {
  const std::string battle = ToText(static_cast<int>(TaskGiftType::EnterSeaBattle));
  std::vector<Foe> foes;
  for (auto& [id, story] : KeldConfig::KXSideTaskCfg)
    for (auto& gift : Split(story.Str("gift"), '/')) {
      if (Split(gift, ',')[0] != battle) continue;
      const std::string region = KeldConfig::KXMapCfg[Split(story.Str("type"), ',').at(1)].Str("area");
      const int chapter = KeldConfig::KXRegionCfg[region].Int("condition") + 1;
      if (chapter == 1) continue;  // the first boat is enough
      const Row& row = KeldConfig::KXStoryBattleCfg[Split(gift, ',').at(1)];
      const std::string foe = row.Str("enemyfleet");
      foes.push_back({foe, KeldConfig::KXNpcFleetCfg[row.Str("enemyType")][foe].Int("lv"), chapter});
    }
  EXPECT_EQ(foes.size(), 9u);
  Meet(foes);
}

// The easiest that counts, for every rank that opens a chapter.
TEST_F(AskedFoes, OfRanksCanBeBeaten) {
  std::vector<Foe> foes;
  for (auto& [id, deed] : KeldConfig::KXCAchieveCfg) {
    const std::string* event = KeldAchieveTools::EventOfKind.Find(deed.Str("con"));
    if (!event || deed.Int("lv") >= LastChapter) continue;
    std::pair<int, std::string> easiest{1000, ""};
    for (auto& [variant, row] : KeldConfig::KXEventCfgDic[*event])
      if (row.Int("diff") >= deed.Int("pid"))
        easiest = std::min(easiest, std::pair(row.Int("diff"), row.Str("bank")));
    for (auto& [kind, fleets] : KeldConfig::KXNpcFleetCfg)
      for (auto& [foe, row] : fleets)
        if (row.Str("bank", "") == easiest.second) {
          foes.push_back({foe, easiest.first, deed.Int("lv"), kind == KeldConfig::StormFleet});
          break;
        }
  }
  EXPECT_EQ(foes.size(), 7u);
  Meet(foes);
}

}  // namespace KeldSea
