// Turns of the world's story: how they open, when they act, what they do to the nations.
#include "fixtures/faction_world.h"
#include "game/faction/ForceFaction.h"
#include "game/faction/WorldEventBase.h"
#include "game/faction/WorldEventMgr.h"
#include "game/port/scene/LastEvening.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {
namespace {

class WorldEvents : public FactionWorld {
 protected:
  static constexpr const char* Rows = R"({
    "pirates": {"id": "pirates", "type": "e001", "name": "入侵", "startc": "1;m1", "trigger": "0", "endc": "count-1",
                "tip": "0", "atalk": "70013", "fac": "f105", "mtask": "0"},
    "yearly":  {"id": "yearly", "type": "e002", "name": "年年", "startc": "0", "trigger": "6;15", "endc": "count-2",
                "tip": "0", "atalk": "0", "fac": "DV,6", "mtask": "m2"},
    "sea":     {"id": "sea", "type": "e002", "name": "海", "startc": "2;8001,8005", "trigger": "0", "endc": "count-1",
                "tip": "0", "atalk": "0", "fac": "1,f102,f103,nobody;4,f102,33;0,f102;9,f102", "mtask": "0"},
    "odd":     {"id": "odd", "type": "e009", "name": "?", "startc": "0", "trigger": "0", "endc": "count-1", "tip": "0",
                "atalk": "0", "fac": "0", "mtask": "0"}})";

  void SetUp() override {
    FactionWorld::SetUp();
    before_ = KeldConfig::KXWorldEventCfg;
    KeldConfig::KXWorldEventCfg = Table("worldevent", Json::Parse(Rows));
    events = std::make_shared<WorldEventMgr>();
  }
  void TearDown() override {
    KeldConfig::KXWorldEventCfg = before_;
    FactionWorld::TearDown();
  }
  Shared<WorldEventBase> Event(const std::string& id) { return events->AllEventsDic.Get(id); }
  void TaskDone(const std::string& id) { KeldTaskMgr::me->CompleteMainTaskList.push_back(id); }
  void On(int month, int day) {
    ToDate(month, day);
    events->DailyRefresh();
  }

  Shared<WorldEventMgr> events;

 private:
  Table before_;
};

TEST_F(WorldEvents, PiratesInvadeOnTheThirdAfterTheirTask) {
  EXPECT_EQ(events->AllEventsDic.Keys(), (Ids{"pirates", "yearly", "sea"}));
  On(2, 3);
  EXPECT_TRUE(Event("pirates")->IsUnActive());
  TaskDone("m1");
  events->CheckInvadeSeaOpen("8005");
  EXPECT_EQ(Event("sea")->State, WorldEventBase::Active);
  On(2, 4);
  EXPECT_TRUE(Event("pirates")->IsUnActive());
  On(3, 3);
  EXPECT_TRUE(Event("pirates")->IsClose());
  EXPECT_TRUE(FactionManager::me->CheckHasFaction("f105"));
  EXPECT_EQ(Event("sea")->TriggerCount, 0);  // one event a day
  On(4, 3);
  EXPECT_TRUE(Event("sea")->IsClose());
}

TEST_F(WorldEvents, NationsAreStirredInOrder) {
  auto force = std::static_pointer_cast<ForceFaction>(Of("f102"));
  force->IsOpenAction = 0;
  force->FactionUpdate();
  EXPECT_TRUE(force->LiveWarFleet.Empty());
  events->CheckInvadeSeaOpen("8002");
  EXPECT_TRUE(Event("sea")->IsUnActive());
  events->CheckInvadeSeaOpen("8001");
  On(5, 3);
  EXPECT_EQ(force->CanAccessThreatsList, std::vector<int>{1});
  EXPECT_EQ(force->DecisionCycle, 33);
  force->FactionUpdate();
  EXPECT_FALSE(force->LiveWarFleet.Empty());
  EXPECT_TRUE(events->CheckEventDone("sea"));
  events->OpenWorldEvent("sea");      // over
  events->OpenWorldEvent("pirates");  // come by themselves
  EXPECT_TRUE(Event("sea")->IsClose());
  EXPECT_TRUE(Event("pirates")->IsUnActive());
}

TEST_F(WorldEvents, AnExpansionThatTheStoryOpensIsAnnounced) {
  Json rows = Json::Parse(Rows);
  rows["sea"]["mtask"] = "m2";
  rows["sea"]["tip"] = KeldConfig::KXEventTipCfg.Keys().front();
  KeldConfig::KXWorldEventCfg = Table("worldevent", rows);
  events = std::make_shared<WorldEventMgr>();
  TaskDone("m2");
  On(2, 10);
  KeldUIManager::Notes.clear();
  events = std::make_shared<WorldEventMgr>(events->SaveToJson());
  On(2, 11);
  EXPECT_FALSE(KeldUIManager::Notes.empty()) << "also after the game was closed in between";
  KeldUIManager::Notes.clear();
  events = std::make_shared<WorldEventMgr>(events->SaveToJson());
  On(2, 12);
  EXPECT_TRUE(KeldUIManager::Notes.empty()) << "once";
}

TEST_F(WorldEvents, AYearlyDateComesOnceAYear) {
  On(6, 15);
  EXPECT_EQ(Event("yearly")->TriggerCount, 0);
  TaskDone("m2");
  for (int count : {1, 2}) {
    Of("f103")->DevelopLv = 2;
    do {
      Day(Today() + 1);
      events->DailyRefresh();
    } while (KeldSeaDate::Me->HMD.Month != 6 || KeldSeaDate::Me->HMD.Day != 15);
    EXPECT_EQ(Event("yearly")->TriggerCount, count);
    EXPECT_EQ(Of("f103")->DevelopLv, 6);
  }
  EXPECT_TRUE(Event("yearly")->IsClose());
}

TEST_F(FactionWorld, BlackSailsSetOutNoMoreOnceTheStoryHasEnded) {
  KeldTaskMgr::me->MainTask = std::make_shared<KeldMainTaskObj>(std::string(KeldConfig::LastMainTask));
  KeldTaskMgr::me->UpdateCompleteMainTaskList();
  auto black = Of(KeldConfig::NationBlack);
  black->OpenAction();
  WorldEventMgr events;
  for (int month = 2; month <= 12; ++month) {  // one event a month
    ToDate(month, 3);
    events.DailyRefresh();
  }
  black->UpdateDecDay();
  Day(Today() + 10 * 365);
  EXPECT_FALSE(black->CanMakeDecision());
}

TEST_F(FactionWorld, TheLastEveningWaitsForTheSupper) {
  auto evening = [](int days) {
    for (; days > 0; --days) {
      Day(Today() + 1);
      KeldWorldData::me->WorldEventManager->DailyRefresh();
    }
    return LastEvening::IsTonight(*At("7015"));
  };
  auto reach = [](const char* task) {
    KeldTaskMgr::me->MainTask = std::make_shared<KeldMainTaskObj>(std::string(task));
    KeldTaskMgr::me->UpdateCompleteMainTaskList();
  };
  EXPECT_FALSE(evening(1));
  for (auto* task : {"20110", "20111"}) {
    reach(task);
    EXPECT_TRUE(evening(40)) << task;
  }
  EXPECT_FALSE(LastEvening::IsTonight(*At("7022")));
  reach("20109");
  EXPECT_FALSE(evening(1));
}

TEST_F(WorldEvents, ASaveMayLackNewEvents) {
  events->OpenWorldEvent("yearly");
  Json save = events->SaveToJson();
  save.Remove("sea");
  save["gone"] = Json::Object({{"id", "gone"}, {"count", 1}, {"state", 1}});
  WorldEventMgr again(save);
  EXPECT_EQ(again.AllEventsDic.Keys(), events->AllEventsDic.Keys());
  EXPECT_EQ(again.SaveToJson(), events->SaveToJson());
}

}  // namespace
}  // namespace KeldSea
