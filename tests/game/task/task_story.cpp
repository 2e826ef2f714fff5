// The story: events, conditions, gifts, and what ends a task exactly once.
#include "config/KeldConfig.h"
#include "engine/script/Seen.h"
#include "fixtures/game_screen.h"
#include "fixtures/kept.h"
#include "fixtures/new_game.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldSailorProgressMgr.h"
#include "game/landexplore/LandExploreTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldSideTaskObj.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/sailor/KeldGetRoleInfoPanel.h"

namespace KeldSea {
namespace {

class Story : public NewGame {
 protected:
  void SetUp() override {
    NewGame::SetUp();
    Tasks().UnlockTask();
  }
  static KeldTaskMgr& Tasks() { return *KeldTaskMgr::me; }
  static void GoTo(const std::string& task) { Tasks().MainTask = std::make_shared<KeldMainTaskObj>(task); }
  static std::string Current() { return Tasks().GetCurMainTaskId(); }
  static int Gold() { return KeldGameUtils::GetMatCount(KeldConfig::GoldID); }
};

TEST_F(Story, AnEventCompletesItsTaskAndPaysOnce) {
  GoTo("20014");  // sail to 8010 for 20000 gold
  int gold = Gold(), ended = 0;
  EXPECT_FALSE(Tasks().CheckEnterSeaTrigger("8005"));
  EXPECT_TRUE(Tasks().CheckEnterSeaTrigger("8010", [&] { ++ended; }));
  EXPECT_EQ(Current(), "20015");
  EXPECT_EQ(Gold(), gold + 20000);
  EXPECT_EQ(ended, 1);
  EXPECT_TRUE(Tasks().IsMainTaskComplete("20014"));
  EXPECT_FALSE(Tasks().CheckEnterSeaTrigger("8010"));
}

TEST_F(Story, AVisitAtCourtWinsItsFriendshipOnce) {
  GoTo("20045");  // to the palace of 7071
  const auto& host = *FactionManager::me->GetFactionObj("f102");
  const int before = host.RelationNum;
  EXPECT_TRUE(Tasks().CheckBuildingTrigger("7071", "kxb_012", 1));
  EXPECT_FALSE(Tasks().CheckBuildingTrigger("7071", "kxb_012", 1));
  EXPECT_EQ(host.RelationNum, before + 10);
}

TEST_F(Story, NothingCountsBeforeTheTutorialAllowsIt) {
  Tasks().IsLock = 1;
  GoTo("20014");
  EXPECT_FALSE(Tasks().CheckEnterSeaTrigger("8010"));
  EXPECT_TRUE(Tasks().GetPortSideTask("7014").empty());
}

// A gift may let the same event happen again: its chain then ends twice.
TEST_F(GameScreen, GivenSailorsShowTheirCardsAndAChainThatEndsTwiceCompletesOneTask) {
  auto& tasks = *KeldTaskMgr::me;
  tasks.UnlockTask();
  tasks.MainTask =
      std::make_shared<KeldMainTaskObj>(std::string("20003"));  // two sailors, one card after the other
  EXPECT_TRUE(tasks.CheckExitPortTrigger("7017"));
  EXPECT_TRUE(tasks.CheckExitPortTrigger("7017"));
  EXPECT_EQ(tasks.GetCurMainTaskId(), "20003");
  std::vector<std::string> cards;
  for (int i = 0; i < 200; ++i, Frames(5)) {
    if (auto pages = Seen::ByPath("background_btn"); !pages.empty()) {
      pages[0]->Get<Button>()->Press();
    } else if (auto* card = KeldUIManager::GetPanel<KeldGetRoleInfoPanel>()) {
      cards.push_back(card->RoleID);
      card->OnReturnClick();
    }
  }
  EXPECT_THAT(cards, testing::IsSupersetOf({"8001", "8003"}));
  EXPECT_EQ(tasks.GetCurMainTaskId(), "20004");
}

TEST_F(Story, SailorsAreGivenAlsoWithoutTheirCards) {
  GoTo("20003");
  EXPECT_TRUE(Tasks().CheckExitPortTrigger("7017"));
  for (auto* sailor : {"8001", "8003"}) EXPECT_TRUE(Game().PlayerRoleData->CheckOwnSailor(sailor)) << sailor;
  EXPECT_EQ(Current(), "20004");
}

TEST_F(Story, DeedsThatAreCountedSurviveASaveWithoutACounter) {
  GoTo("20020");  // two won battles
  Json record = Tasks().MainTask->SaveToJson();
  EXPECT_EQ(record["counter"], Json("0,2"));
  record.Remove("counter");
  Tasks().MainTask = std::make_shared<KeldMainTaskObj>(record);
  EXPECT_FALSE(Tasks().CheckSeaBattleTrigger("8015", "1", ""));
  EXPECT_TRUE(Tasks().CheckSeaBattleTrigger("8015", "1", ""));
  EXPECT_EQ(Current(), "20021");
}

TEST_F(Story, ATaskThatNoLongerCountsGoesOnInASaveFromItsMidst) {
  Tasks().MainTask = std::make_shared<KeldMainTaskObj>(
      Json::Object({{"id", "20047"}, {"state", 1}, {"counter", "1,2"}}));  // the first of two trades
  EXPECT_TRUE(Tasks().CheckTradeTrigger("7015", "7014", 2000, 0.2f, 0));
  EXPECT_EQ(Current(), "20048");
}

// Beaten pirates never come back: whoever had cleared the one sea that a task names would wait for ever.
TEST_F(Story, PiratesOfAnySeaCountWhereverSomeAreAskedFor) {
  for (const Table* stories : {&KeldConfig::KXMainTaskCfg, &KeldConfig::KXSideTaskCfg})
    for (auto& [id, task] : *stories) {
      const auto event = Split(Split(task.Str("type"), '#')[0], ',');
      const bool isPirate = event[0] == "7" && event.at(2) == KeldConfig::Piratefleet;
      EXPECT_TRUE(!isPirate || event[1] == "9999") << id;
    }
}

TEST_F(Story, ASaveFromATaskThatIsGoneGoesOnWithTheOneAfterIt) {
  for (auto [gone, next] : {std::pair{"end", "20035"}, {"20099", "20100"}, {"20102", "20103"}}) {
    Tasks().MainTask = std::make_shared<KeldMainTaskObj>(Json::Object({{"id", gone}, {"state", 1}}));
    EXPECT_EQ(Current(), next);
  }
}

// From the tenth level on books alone do not do.
TEST_F(Story, ItsGiftsTrainTheCaptainsThatTheWildCoastAsksFor) {
  const std::string landing = "20028",
                    village = Split(KeldConfig::KXMainTaskCfg[landing].Str("type"), ',').at(1);
  for (std::string id = "20001"; id != landing; id = KeldConfig::KXMainTaskCfg[id].Str("nexttask"))
    for (const std::string& gift : Split(KeldConfig::KXMainTaskCfg[id].Str("reward"), '/'))
      if (gift.starts_with("2,")) KeldGameUtils::GetMats(KeldGameUtils::GetMatsDic(gift.substr(2)), false);
  const auto advice =
      LandExploreTools::GetAdvice(LandExploreTools::GetVillageExploreTeamCount(village),
                                  LandExploreTools::GetMapDiff(KeldConfig::KXPortCfg[village].Str("map")));
  const int teams = ParseInt(advice.at(0)), level = ParseInt(advice.at(2));
  EXPECT_GT(level, KeldConfig::SailorLvStarDic.Get(1));
  for (int team = 0; team < teams; ++team) {
    const auto captain = std::make_shared<KeldSailorData>("8001");
    while (captain->lv < level)
      if (KeldSailorProgressMgr::CheckSialorLvUp(captain)) {
        KeldSailorProgressMgr::SailorLevelUp(captain);
      } else {
        ASSERT_TRUE(KeldSailorProgressMgr::CheckSailorStarUp(captain)) << captain->lv;
        KeldSailorProgressMgr::SailorStarUp(captain);
      }
  }
}

TEST_F(Story, ConditionsHoldATaskBack) {
  GoTo("20089");  // to 7194 with 50000 gold
  KeldGameUtils::UseMat(KeldConfig::GoldID, 49999 - Gold(), false);
  EXPECT_FALSE(Tasks().CheckPortTrigger("7194", 1));
  KeldGameUtils::GetMat(KeldConfig::GoldID, 1, false);
  EXPECT_TRUE(Tasks().CheckPortTrigger("7194", 1));
  EXPECT_EQ(Gold(), 90000) << "it takes them, and then gives this";
  auto& task = *Tasks().MainTask;
  EXPECT_TRUE(task.CheckCondition("2,1"));
  EXPECT_FALSE(task.CheckCondition("2,2"));
  EXPECT_FALSE(task.CheckCondition("7,area_7,1"));
  Port("7017").SetBuild();
  KeldForceTools::ChangeMyNationPort(Port("7017"));
  EXPECT_TRUE(task.CheckCondition("7,area_7,1"));
}

TEST_F(Story, ASideStoryIsFoundAcceptedAndToldToItsEnd) {
  EXPECT_EQ(Tasks().GetPortSideTask("7014"), std::vector<std::string>{"3111"});
  EXPECT_TRUE(Tasks().CheckNpcTrigger("7014", "T1"));
  EXPECT_EQ(Tasks().GetSideTaskCount(), 1);
  EXPECT_TRUE(Tasks().GetPortSideTask("7014").empty());
  Reload();
  EXPECT_EQ(Tasks().GetSideTaskCount(), 1);
  EXPECT_TRUE(Tasks().CheckTouchPortTrigger("7016"));
  int gold = Gold();
  EXPECT_TRUE(Tasks().CheckPortTrigger("7014", 0));
  EXPECT_EQ(Gold(), gold + 8000);
  EXPECT_EQ(Tasks().GetSideTaskCount(), 0);
  EXPECT_FALSE(Tasks().CheckPortTrigger("7014", 0));
}

}  // namespace
}  // namespace KeldSea
