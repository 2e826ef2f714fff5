// Card duels on the real screens of a town: what each end pays, the deck editor, and that every way out of a
// duel gives the town back.
#include "firstmode/cards/CardGroupEditor.h"
#include "firstmode/cards/CardMain.h"
#include "firstmode/port/PortUI.h"
#include "fixtures/first_town.h"

using namespace BySight;

namespace {

class CardsInTown : public FirstTown {
 protected:
  using Ids = std::vector<std::string>;
  using End = CardBattleState;
  static constexpr const char *FourCards = "4501;4502;4503;4504",
                              *TenCards = "4501;4502;4503;4504;4505;4506;4507;4508;4509;4510";  // cost 28

  static void Pick(const std::string& area, int place) {
    Tap(Format("{0}/CardPos{1}/ACard/MainButton", area, place));
  }
  // From the preparation to the result. The hit points after the first round are put so that it ends thus.
  static void Duel(End end) {
    Tap("BattlePreparationPanel/GameStartBtn");
    Await([] { return Shows("SelectCardInfoArea"); });
    Pick("PlayerCardArea", 0);
    Tap("PlayerPlayBtn");
    Global::cardMain->Player->NpcData->Hp = end == End::Win;
    Global::cardMain->Enemy->NpcData->Hp = end == End::Loss;
    Tap("ContBtn");
  }
  // All that the open talk says.
  static std::string Told() {
    std::string told;
    for (Ref<QuestDialog> talk = QuestDialog::Instance; talk; talk->OnClick())
      for (auto* text : talk->object()->GetAllBelow<Text>()) told += text->GetText();
    Loop::Frame();
    return told;
  }
  static bool Tells(const std::string& told, const std::string& talkId) {
    return told.find(WordsOf(talkId)) != std::string::npos;
  }
  static bool IsFree(const std::string& button) {
    return !Global::cardMain && !NpcChat::Me && !QuestDialog::Instance &&
           Await([&] { return Usable(button); });
  }
  static CardGroupEditor& Edit() {
    return *CardGroupEditor::CreatMe(Town().portUI->GetUIRootTransform(), {});
  }
  static bool IsOpen(const std::string& step) {
    return std::ranges::count(World().MyGameTask->OpenGameTasks, step) > 0;
  }
  // The cat's duel waits in that event.
  static void AwaitCat(const std::string& event) {
    Json steps = Json::Object();
    steps["21042"] = Json::Object({{"type", event},
                                   {"status", "0"},
                                   {"stype", "0"},
                                   {"leadstory", "21041"},
                                   {"delay", "0"},
                                   {"cardmission", "1"},
                                   {"chatid", "21042"},
                                   {"gift", "6,task_21042"}});
    steps["21043"] = Json::Object({{"type", "2,32003,2"}, {"status", "0"}, {"stype", "2"}});
    GameConfig::SideTaskCfg = Table("sidestory", steps);
    World().MyGameTask->OpenGameTasks = {"21042"};
  }
  void TearDown() override {
    FirstTown::TearDown();
    GameConfig::LoadConfig();
  }
};

TEST_F(CardsInTown, TheTavernPlaysForItsWagerAndOnceForItsCard) {
  const struct {
    End end;
    int raises, gold, cards;
    const char *caption, *amount;
    Ids talks;
  } games[] = {{End::Loss, 1, -500, 0, "您失去了：", "500", {"25082", "25083"}},
               {End::Draw, 0, 0, 0, "您获得了：", "0", {"25082", "25083"}},
               {End::Win, 3, 1000, 1, "您获得了：", "1000", {"25080", "25081"}},
               {End::Win, 0, 200, 0, "您获得了：", "200", {"25079", "25081"}},
               {End::Loss, 0, -200, 0, "您失去了：", "200", {"25082"}}};
  Visit("32101", std::string("6093,5000;") + TenCards);
  ASSERT_EQ(Town().PortRow().Str("class"), "C");
  Open("Pub");
  for (auto& game : games) {
    SCOPED_TRACE(game.gold);
    const int gold = Fleet().Gold, cards = Fleet().CardsCollectCount();
    SpeakTo("CardBtn");
    Tap("DecreaseBtn");
    for (int i = 0; i < game.raises; ++i) Tap("IncreaseBtn");
    Duel(game.end);
    EXPECT_EQ(Reads("GoldCaptionData"), game.caption);
    EXPECT_EQ(Reads("GoldNumData"), game.amount);
    EXPECT_EQ(Shows("RewardArea/CardPos/ACard"), game.cards == 1);
    Tap("BattleResultPanel/OKButton");
    const std::string told = Told();
    for (std::string talk : {"25079", "25080", "25081", "25082", "25083"})
      EXPECT_EQ(Tells(told, talk), std::ranges::count(game.talks, talk) > 0) << talk;
    EXPECT_EQ(std::pair(Fleet().Gold - gold, Fleet().CardsCollectCount() - cards),
              std::pair(game.gold, game.cards));
    ASSERT_TRUE(IsFree("QuitBtn"));
  }
  EXPECT_EQ(Fleet().CardBag, Ids{"4511"});
  SpeakTo("CardBtn");
  EXPECT_EQ(Reads("SessionsNumData"), "5");
  EXPECT_EQ(Reads("WinRateData"), "40.0%");
  Tap("BattlePreparationPanel/CancelBtn");
  EXPECT_TRUE(IsFree("QuitBtn"));
}

TEST_F(CardsInTown, NobodyPlaysAgainstFewerThanFiveCards) {
  Visit("32004", std::string("6093,50000;") + FourCards);
  AwaitCat("2,32004,3");
  Open("Pub");
  EXPECT_FALSE(QuestDialog::Instance);
  EXPECT_TRUE(IsOpen("21042"));
  Tap("CardBtn");
  EXPECT_TRUE(Hear("25087"));
  EXPECT_TRUE(IsFree("QuitBtn"));
}

TEST_F(CardsInTown, AStepThatIsNotWonStaysOpenAndLeavesTheTownFree) {
  for (bool onEntering : {false, true}) {
    Visit("32004", TenCards);
    AwaitCat(onEntering ? "1,32004" : "2,32004,3");
    for (End end : {End::Continue, End::Loss, End::Draw, End::Win}) {  // the first: not played at all
      SCOPED_TRACE(Format("{0} {1}", onEntering + 0, static_cast<int>(end)));
      onEntering ? Global::Main->GameEvent->EnterPortComplete("32004", {}) : Open("Pub");
      Await([] { return static_cast<bool>(QuestDialog::Instance); });
      Told();
      ASSERT_TRUE(NpcChat::Me);
      EXPECT_FALSE(Usable("QuitBtn") || Usable("BossBtn")) << "nobody walks out on the challenge";
      Listen();
      EXPECT_EQ(Town().portUI->UIDeepth > 0, onEntering || Shows("QuitBtn"));
      if (end == End::Continue) {
        Tap("BattlePreparationPanel/CancelBtn");
      } else {
        Duel(end);
        EXPECT_EQ(Reads("GoldNumData"), end == End::Win ? "6000" : "0");
        Tap("BattleResultPanel/OKButton");
        Told();
      }
      Seconds(5);
      EXPECT_EQ(IsOpen("21042"), end != End::Win);
      EXPECT_EQ(Fleet().Gold, end == End::Win ? 6000 : 0);
      EXPECT_EQ(Fleet().CheckCard("4560"), end == End::Win);
      if (!onEntering) {
        ASSERT_TRUE(IsFree("QuitBtn"));
        Tap("QuitBtn");
        Seconds(1);
      }
      EXPECT_EQ(Town().portUI->UIDeepth, 0);
    }
    EXPECT_TRUE(IsOpen("21043"));
    GameConfig::LoadConfig();
  }
}

TEST_F(CardsInTown, TheHandsTakeTouchesOnlyWhileThePlayerChooses) {
  Visit("32101", TenCards);
  Town().EnterCardBattle(CardBattleMod::Pub, "pub_1", {});
  Pick("PlayerCardArea", 0);
  EXPECT_FALSE(Shows("ViewCardsWidget")) << "under the opening banner";
  Await([] { return Shows("SelectCardInfoArea"); });
  Pick("EnemyCardArea", 0);
  EXPECT_TRUE(Shows("EnemyCloseBtn") && !Shows("PlayerPlayBtn"));
  Pick("PlayerCardArea", 2);
  Tap("PlayerPlayBtn");
  Pick("PlayerCardArea", 3);
  EXPECT_FALSE(Shows("ViewCardsWidget")) << "while the round is played back";
  EXPECT_FALSE(Shows("PlayerCardArea/CardPos2/ACard"));

  RoundCardBattle& round = *Global::cardMain->CardBattleMgr;
  round.MyHpChange = 3, round.EnemyHpChange = 0;
  Await([] { return Shows("ContBtn"); });
  EXPECT_EQ(Reads("PlayerInjuryValueName"), "受到治疗：3");
  EXPECT_EQ(Reads("EnemyInjuryValueName"), "受到伤害：0");
  Tap("ContBtn");
  EXPECT_EQ(Reads("RoundsData"), "2/3");
}

TEST_F(CardsInTown, TheDecksLimitGrowsWithTheCollection) {
  Visit("32101");
  const Ids all = GameConfig::CardCfg.Keys();
  for (auto [owned, limit] :
       {std::pair{7, 30}, {12, 30}, {13, 31}, {25, 31}, {26, 32}, {40, 32}, {41, 33}, {56, 33}, {57, 35}}) {
    while (Fleet().CardsCollectCount() < owned) Fleet().AddBagCard(all.at(Fleet().CardsCollectCount()));
    CardGroupEditor& editor = Edit();
    EXPECT_EQ(editor.MaxCardCost, limit) << owned;
    EXPECT_EQ(Shows("TopCardArea/CardPos7/ACard"), owned > 7);
    editor.Kill();
    Loop::Frame();
  }
}

TEST_F(CardsInTown, NoCardComesIntoTheDeckTwiceNorOneThatIsNotOwned) {
  Visit("32101", std::string(TenCards) + ";4511;4514");
  CardGroupEditor& editor = Edit();
  Pick("BottomCardArea", 2);
  EXPECT_FALSE(Shows("PlayerPlayBtn")) << "not owned";
  Pick("BottomCardArea", 0);  // the rarer one
  Tap("PlayerPlayBtn");
  editor.OnBagCardClick(std::make_shared<CardData>("4514"));
  editor.OnGroupCardClick(std::make_shared<CardData>("4503"));
  Loop::Frame();
  EXPECT_FALSE(Shows("ViewCardsWidget"));
  editor.ExchangeCard("4514", "4501");
  Tap("TopInfoArea/CloseBtn");
  EXPECT_EQ(Fleet().CardGroup,
            (Ids{"4501", "4502", "4514", "4504", "4505", "4506", "4507", "4508", "4509", "4510"}));
  EXPECT_EQ(Fleet().CardBag, (Ids{"4511", "4503"}));
}

TEST_F(CardsInTown, WhatCameIntoTheDeckCanBeLookedAtRightAway) {
  Visit("32101", std::string(TenCards) + ";4511");
  Edit();
  Pick("BottomCardArea", 0);
  Tap("PlayerPlayBtn");
  Pick("TopCardArea", 3);
  EXPECT_FALSE(Shows("ViewCardsWidget"));
  Pick("TopCardArea", 3);
  EXPECT_TRUE(Shows("ViewCardsWidget"));
  EXPECT_EQ(Reads("ViewCardsWidget/CardPos/ACard/LargeSizeNameData"),
            GameConfig::CardCfg["4511"].Str("name"));
}

}  // namespace
