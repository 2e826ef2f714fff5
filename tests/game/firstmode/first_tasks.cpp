// The first mode's tasks: what fires them, how their lists move on, what they give, and their two sheets.
#include "firstmode/cards/CardMain.h"
#include "firstmode/tasks/TaskWidgets.h"
#include "fixtures/first_town.h"
#include "ui/framework/UIManager.h"

namespace {

class FirstTasks : public FirstTown {
 protected:
  using Ids = GameTaskMgr::Ids;

  static GameTaskMgr& Tasks() { return *World().MyGameTask; }
  static bool IsOpen(const std::string& id) { return std::ranges::count(Tasks().OpenGameTasks, id) > 0; }
  static Ids Held() {
    Ids ids;
    for (auto& task : Fleet().SideTasks) ids.push_back(task->Id);
    return ids;
  }
  static void HoldJobs(const Ids& ids) {
    for (auto& id : ids)
      Fleet().AcceptRewardTask(std::make_shared<GameTaskObj>(id, GameTaskObj::RewardTask, 0));
  }
  static void Read() {
    for (int i = 0; i < 200 && QuestDialog::Instance && !BySight::Usable("YesBtn"); ++i)
      QuestDialog::Instance->OnClick(), Loop::Frame(0.1f);
  }
  // Offers an event, reads what is said, and gives that answer to an offer.
  bool Fire(const char* event, const Ids& args, const char* answer = "YesBtn") {
    if (!GameTaskMgr::CheckTasksTrigger(event, [this] { ++ends; }, args)) return false;
    Read();
    BySight::TapAny({answer});
    return true;
  }

  int ends = 0;
};

}  // namespace

TEST_F(FirstTasks, EveryConditionHoldsUpToItsLimitAndNoFurther) {
  NewGame("30041", "2110;2104,2;6702,300;6701,200;6093,400;3401");
  const auto docked = Fleet().ShipFlags[1];
  Fleet().ShipBackOfFormation(docked);
  docked->ShipLvUp(), docked->ShipLvUp();
  docked->CabinsOf(GameConfig::CannonCabin).at(1)->CabinLvUp();
  Fleet().MySailors.Get("8002")->AddExp(1000000);
  for (auto [code, limit] :  // no two of them alike
       {std::pair{1, 300}, {2, 200}, {3, 500}, {4, 400}, {5, 10}, {6, 4}, {7, 3}, {8, 2}, {9, 3401}}) {
    EXPECT_TRUE(GameTaskMgr::CheckStatus_(Format("{0},{1}", code, limit))) << code;
    EXPECT_FALSE(GameTaskMgr::CheckStatus_(Format("{0},{1}", code, limit + 1))) << code;
  }
  EXPECT_TRUE(GameTaskMgr::CheckStatus_("0"));
  EXPECT_FALSE(GameTaskMgr::CheckStatus_("10,0"));
}

TEST_F(FirstTasks, AChainKeepsItsPlaceInTheListUntilItsEnd) {
  Visit("32102");
  EXPECT_FALSE(Fire("2", {"32102", "3"})) << "it asks for reputation";
  EXPECT_FALSE(GameTaskMgr::CheckPortTask("32102"));
  Fleet().AddAdvReputation(2000);
  EXPECT_FALSE(Fire("2", {"32102", "2"}));
  EXPECT_TRUE(Fire("2", {"32102", "3"}, "NoBtn"));
  EXPECT_EQ(Held(), Ids{});
  EXPECT_TRUE(GameTaskMgr::CheckPortTask("32102"));
  EXPECT_TRUE(GameTaskMgr::CheckBuildingTask("32102", "3"));
  EXPECT_EQ(GameTaskMgr::GetTaskInSea(Record()), Ids{"21011"});

  EXPECT_TRUE(Fire("2", {"32102", "3"}));
  EXPECT_FALSE(GameTaskMgr::CheckPortTask("32102"));
  EXPECT_TRUE(Fire("2", {"32106", "1"}));
  EXPECT_TRUE(Fire("2", {"32107", "2"}));
  EXPECT_EQ(Held(), (Ids{"21012", "21021"}));
  EXPECT_TRUE(Fire("2", {"32102", "3"}));
  EXPECT_EQ(Held(), Ids{"21021"});
  EXPECT_EQ(Fleet().Gold, 8000);
  EXPECT_FALSE(Fire("2", {"32102", "3"}));
  EXPECT_EQ(ends, 5);
}

TEST_F(FirstTasks, AVictoryCountsByItsKindAndRank) {
  Visit("32102");
  Tasks().OpenGameTasks = {"21082"};  // pirates of rank B, on any sea
  for (const Ids& victory : {Ids{"30041", "1", "C"}, {"30041", "2", "A"}, {"30041", "1", ""}})
    EXPECT_FALSE(Fire("3", victory)) << Join(victory, ",");
  EXPECT_TRUE(Fire("3", {"30055", "6", "A"}));
  EXPECT_EQ(Tasks().OpenGameTasks, Ids{"21083"});
}

TEST_F(FirstTasks, TheSixthTaskIsNotOfferedAndThePlayerIsToldSo) {
  Visit("32102");
  HoldJobs({"24001", "24002", "24003", "24004"});
  EXPECT_TRUE(Fire("2", {"32106", "1"}));
  EXPECT_FALSE(Fire("2", {"32105", "3"}));
  EXPECT_FALSE(GameTaskMgr::OpenSideTaskFullTalk("32105", "2"));
  EXPECT_TRUE(GameTaskMgr::OpenSideTaskFullTalk("32105", "3"));
  EXPECT_TRUE(Hear("25090"));
  EXPECT_TRUE(Fire("2", {"32108", "1"})) << "what is held goes on";
}

TEST_F(FirstTasks, ALetterIsDeliveredOnceAndTheStoryFollowsIt) {
  Visit("32102", "20010");
  EXPECT_FALSE(Fire("1", {"32103"})) << "not held";
  HoldJobs({"24003"});
  EXPECT_TRUE(Fire("1", {"32105"}));
  EXPECT_EQ(Fleet().Gold, 3800);
  EXPECT_TRUE(Fleet().RewardTasks.empty());
  EXPECT_FALSE(Tasks().CheckRewardTask("24003"));
  EXPECT_EQ(Tasks().OpenMainTask, "20047");

  EXPECT_TRUE(Fire("1", {"32104"}));
  EXPECT_EQ(Tasks().OpenMainTask, "20101");
  EXPECT_EQ(ends, 1) << "the rating is asked for first";
  BySight::Tap("PromptPanel02/CancelButton");
  EXPECT_EQ(ends, 2);
}

TEST_F(FirstTasks, ABattleIsAskedForAndWhatFollowsItWaitsForTheVictory) {
  Visit("32104", "2104;20009");
  UIManager::MessageBoxChoice("another question", {}, {});
  EXPECT_FALSE(Fire("4", {"32104"}));
  BySight::Tap("PromptPanel02/CancelButton");
  EXPECT_EQ(ends, 0);

  EXPECT_TRUE(Fire("4", {"32104"}));
  BySight::Tap("PromptPanel02/CancelButton");
  EXPECT_EQ(ends, 1);
  EXPECT_EQ(Tasks().OpenMainTask, "20010");

  EXPECT_TRUE(Fire("4", {"32104"}));
  BySight::Tap("PromptPanel02/DetermineButton");
  Read();
  EXPECT_TRUE(BySight::Await([] { return static_cast<bool>(Global::battleMain); }));
  EXPECT_EQ(ends, 2);
  EXPECT_EQ(Fleet().Gold, 0);
}

TEST_F(FirstTasks, SailorsJoinAtOnceAndAreShownInTurnAndCardsOverflowIntoTheBag) {
  Visit("32102");
  GameTaskMgr::GetGifts_(
      "1,8009;8010/2,6093,70;6001,2/1,8011/7,x/5,4501;4502;4503;4504;4505;4506/"
      "5,4507;4508;4509;4510;4511",
      [this] { ++ends; });
  for (const char* id : {"8009", "8010", "8011"}) EXPECT_TRUE(Fleet().MySailors.Has(id));
  for (const char* id : {"8009", "8010", "8011"}) {
    BySight::Await([] { return BySight::Usable("GotSeaMan/Button") != nullptr; });
    EXPECT_FALSE(Seen::ByText(GameConfig::SailorCfg[id].Str("name")).empty()) << id;
    EXPECT_EQ(ends, 0) << "time goes on while a card is open";
    BySight::Tap("GotSeaMan/Button");
  }
  EXPECT_FALSE(BySight::Shows("GotSeaMan"));
  EXPECT_EQ(ends, 1);
  EXPECT_EQ(Fleet().Gold, 70);
  EXPECT_EQ(Fleet().MatesBag.Get("6001"), 2);
  EXPECT_EQ(Fleet().CardBag, Ids{"4511"});
}

TEST_F(FirstTasks, TheWharfTellsWhereTheStoryWaitsAndSomeStepsKeepTheFleetInPort) {
  Visit("32102", "story");
  EXPECT_TRUE(GameTaskMgr::CheckCanExitPort());
  EXPECT_FALSE(GameTaskMgr::CheckMainTaskPort("32103"));
  GameTaskMgr::JumpMainTask("20003");
  EXPECT_FALSE(GameTaskMgr::CheckMainTaskPort("32102"));
  EXPECT_FALSE(GameTaskMgr::CheckMainTaskPort("32101"));
  EXPECT_TRUE(GameTaskMgr::CheckMainTaskPort("32103"));
  QuestDialog::Instance->OnClick();
  EXPECT_FALSE(Seen::ByText("石磨湾").empty());
  Read();
  GameTaskMgr::JumpMainTask("20005");
  EXPECT_FALSE(GameTaskMgr::CheckMainTaskPort("32103")) << "the discovery comes first";
  GameTaskMgr::JumpMainTask("20407");
  EXPECT_FALSE(GameTaskMgr::CheckCanExitPort());
  EXPECT_TRUE(Hear("25050"));
}

TEST_F(FirstTasks, TheListsSurviveASaveAlsoWhenEmpty) {
  NewGame();
  Tasks().OpenGameTasks = {"21082", "21011"};
  Tasks().OpenRewardTasks.clear();
  const GameTaskMgr loaded(Json::Parse(Tasks().SaveToJson().Write()));
  EXPECT_EQ(loaded.OpenMainTask, "20999");
  EXPECT_EQ(loaded.OpenGameTasks, Tasks().OpenGameTasks);
  EXPECT_EQ(loaded.OpenRewardTasks, Ids{});
  const GameTaskMgr old(Json::Parse(R"({"maintask":"20003","sidetask":""})"));
  EXPECT_EQ(old.OpenGameTasks, Ids{});
  EXPECT_EQ(old.OpenRewardTasks, GameConfig::RewardTaskCfg.Keys());
}

TEST_F(FirstTasks, TheSheetsShowWhatIsHeldAndGivingUpAsksFirst) {
  using namespace BySight;
  Visit("32102", "20005");
  Tap("MainStoryBtn");
  EXPECT_EQ(Reads("Task/Title"), "十一年的信");
  EXPECT_EQ(Reads("Task/StoryTipsData"), GameConfig::MainTaskCfg["20005"].Str("target"));
  EXPECT_TRUE(Fleet().MainTask->CheckShow());
  Tap("CloseButton");

  Fire("2", {"32106", "1"});
  HoldJobs({"24002", "24001"});
  Tap("SideStoryBtn");
  auto title = [](int row) { return Reads(Format("Task{0}/SideTaskItem/TaskInfo/StoryNameData", row)); };
  EXPECT_EQ(title(0), "港口买卖");
  EXPECT_EQ(title(1), "海上信鸽");
  EXPECT_EQ(title(2), GameConfig::SideTaskCfg["21021"].Str("title"));
  EXPECT_EQ(Seen::ByPath("EmptyTask").size(), 2u);
  EXPECT_EQ(Reads("NPCTalkData"), GameConfig::SideTaskCfg["21031"].Str("message"));

  Tap("GiveupBtn[3]");
  EXPECT_TRUE(Reads("PromptPanel02/Info").starts_with(title(2)));
  Tap("PromptPanel02/CancelButton");
  EXPECT_TRUE(IsOpen("21022"));
  Tap("GiveupBtn[3]"), Tap("PromptPanel02/DetermineButton");
  EXPECT_EQ(Held(), Ids{});
  EXPECT_FALSE(IsOpen("21021") || IsOpen("21022"));
  Tap("GiveupBtn[1]"), Tap("PromptPanel02/DetermineButton");
  EXPECT_EQ(title(0), "海上信鸽");
  EXPECT_EQ(Seen::ByPath("EmptyTask").size(), 4u);
  EXPECT_TRUE(Tasks().CheckRewardTask("24002")) << "it is offered again";
  Tap("CloseButton");
  EXPECT_FALSE(Town().Freaze);
}

// With cards that the story has given by then and the cheap ones of the taverns, always playing the dearest.
TEST_F(FirstTasks, EveryDuelOfASideStoryCanBeWon) {
  constexpr int Duels = 300;
  NewGame();
  const char* first = "4501,4502,4503,4504,4505,4506,4507,4508,4509,4510";
  const char* built = "4552,4521,4510,4520,4553,4554,4558,4515,4518,4519";
  for (auto [foe, deck] : {std::pair{"task_21042", first},
                           {"task_21072", first},
                           {"task_21112", built},
                           {"task_21113", built}}) {
    int cost = 0, wins = 0;
    for (auto& card : Split(deck, ',')) cost += GameConfig::CardCfg[card].Int("cost");
    EXPECT_LE(cost, 30);
    for (int duel = 0; duel < Duels; ++duel) {
      auto me = std::make_shared<CardBattleNpc>(std::make_shared<CardNpcData>(Split(deck, ',')));
      auto enemy = std::make_shared<CardBattleNpc>(std::make_shared<CardNpcData>(std::string(foe)));
      enemy->SetAIMod(std::make_shared<CardBattlAIBase>(*enemy));
      auto rules = MakeHeld<RoundCardBattle>(me, enemy);
      while (rules->CheckBattleOver() == CardBattleState::Continue)
        rules->SettleRound(Shared<CardData>(
            std::ranges::max(me->NpcData->WorkCard, {}, [](auto& card) { return card->cfg.Int("cost"); })));
      wins += rules->CheckBattleOver() == CardBattleState::Win;
    }
    std::printf("%s: %d%%\n", foe, 100 * wins / Duels);
    EXPECT_GT(wins, Duels / 10) << foe;
  }
}
