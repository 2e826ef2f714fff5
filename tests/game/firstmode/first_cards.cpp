// The rules of the card duel, with cards made for each case.
#include "firstmode/cards/CardMain.h"
#include "fixtures/first_game.h"

namespace {

class CardRules : public FirstGame {
 protected:
  struct Made {
    int skill, power, atk;
    const char* job = "1";
  };
  // A duel in which each side holds just that card.
  void Play(Made mine, Made theirs, int myHp = 32, int enemyHp = 32) {
    auto row = [](Made card) {
      return Json::Object({{"skill", Format("cskill{0:D3}", card.skill)},
                           {"pow", card.power},
                           {"atk", card.atk},
                           {"job", card.job}});
    };
    GameConfig::CardCfg = Table("card", Json::Object({{"mine", row(mine)}, {"theirs", row(theirs)}}));
    auto side = [](const char* card, int hp) -> Shared<CardBattleNpc> {
      auto npc =
          std::make_shared<CardBattleNpc>(std::make_shared<CardNpcData>(std::vector<std::string>(5, card)));
      npc->NpcData->Hp = hp;
      return npc;
    };
    player = side("mine", myHp);
    enemy = side("theirs", enemyHp);
    enemy->SetAIMod(std::make_shared<CardBattlAIBase>(*enemy));
    rules = MakeHeld<RoundCardBattle>(player, enemy);
    Again();
  }
  void Again() { rules->SettleRound(Shared<CardData>(player->NpcData->WorkCard.front())); }
  static void Speeds(int first) {  // all alike, but for one that is quicker
    Json skills = Json::Object();
    for (int skill = 1; skill <= 15; ++skill)
      skills[Format("cskill{0:D3}", skill)] = Json::Object({{"speed", skill == first ? 1 : 5}});
    GameConfig::CardSkillCfg = Table("cardskill", skills);
  }

  Shared<CardBattleNpc> player, enemy;
  Shared<RoundCardBattle> rules;
};

TEST_F(CardRules, EverySkillDoesItsOwnThing) {
  const struct {
    int skill;
    const char* job;  // of the other card, which has power 7 and attack 5; this one has 6 and 3
    int power, atk, otherPower, myHp, enemyHp;
  } cases[] = {{1, "1", 7, 4, 7, -5, -4},   {1, "2", 6, 3, 7, -5, 0},   {2, "1", 8, 5, 7, 0, -5},
               {3, "2", 8, 3, 7, 0, -3},    {4, "2", 10, 3, 7, 0, -3},  {5, "3", 6, 5, 7, -5, 0},
               {6, "3", 6, 6, 7, -5, 0},    {7, "1", 6, 5, 0, -4, -5},  {8, "1", 6, 7, 0, -4, -7},
               {9, "1", 6, 10, 0, -6, -10}, {10, "1", 6, 3, 7, 0, 0},   {11, "1", 6, 10, 1, -4, -10},
               {12, "1", 6, 7, 1, -2, -7},  {13, "1", 6, 5, 1, -2, -5}, {14, "1", 6, 3, 7, -2, 0},
               {15, "1", 6, 3, 7, -2, 0}};
  for (auto& c : cases) {
    SCOPED_TRACE(c.skill);
    Play({c.skill, 6, 3}, {6, 7, 5, c.job});  // its skill is for another kind
    EXPECT_FALSE(rules->EnemySkillEffected);
    EXPECT_EQ(std::tuple(rules->myRoundCard->Power, rules->myRoundCard->Atk, rules->enemyRoundCard->Power,
                         rules->MyHpChange, rules->EnemyHpChange),
              std::tuple(c.power, c.atk, c.otherPower, c.myHp, c.enemyHp));
  }
}

TEST_F(CardRules, AtEqualSpeedTheEnemysSkillActsFirst) {
  Speeds(0);
  Play({7, 6, 3}, {10, 7, 5});
  EXPECT_EQ(rules->EnemyHpChange, -5) << "the attack that was taken away comes back";
  Speeds(7);
  Play({7, 6, 3}, {10, 7, 5});
  EXPECT_EQ(rules->EnemyHpChange, 0);
}

TEST_F(CardRules, ADuelEndsAtNoHitPointsOrAfterThreeRounds) {
  Play({9, 6, 3}, {6, 7, 5}, 6);
  EXPECT_EQ(rules->EnemyHpChange, -10) << "it still strikes";
  EXPECT_EQ(rules->CheckBattleOver(), CardBattleState::Loss);
  Play({6, 5, 5}, {6, 5, 5}, 5, 5);
  EXPECT_EQ(rules->CheckBattleOver(), CardBattleState::Draw);
  Play({15, 5, 1}, {6, 5, 1});
  Again();
  EXPECT_EQ(rules->CheckBattleOver(), CardBattleState::Continue);
  Again();
  EXPECT_EQ(player->NpcData->Hp, 38);
  EXPECT_EQ(player->NpcData->WorkCard.size(), 2u);
  EXPECT_EQ(rules->CheckBattleOver(), CardBattleState::Win);
}

}  // namespace
