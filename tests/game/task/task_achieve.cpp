#include "fixtures/fleet_tables.h"
#include "fixtures/new_game.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/TheGame.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldGameLogsData.h"
#include "game/task/KeldPlayerAchieveData.h"

namespace KeldSea {
namespace {

class Fame : public FleetTables {
 protected:
  void SetUp() override {
    FleetTables::SetUp();
    KeldConfig::KXRankCfg = Rows("kxrank", R"({
      "a0000": {"lv": "0", "next": "a1"}, "a1": {"lv": "1", "next": "null"}})");
    std::string rows;
    for (int i = 1; i <= 5; ++i)
      rows +=
          (i > 1 ? "," : "") + Format(R"("c{0}": {1})", i, R"({"lv":"1","con":"trade","pid":"0","num":"3"})");
    KeldConfig::KXCAchieveCfg = Rows("childach", ("{" + rows + "}").c_str());
    KeldConfig::KXAchieveLvDic = {{"1", KeldConfig::KXCAchieveCfg.Keys()}};
    KeldConfig::KXAchieveInfoCfg = Rows("ChildAchInfo", R"({"trade": {"info": "跑商{0}次"}})");
    fame = std::make_unique<KeldPlayerAchieveData>();
  }
  void HandIn(const std::string& id) {
    fame->SetCurAchTask(id);
    fame->InvestCurAchTask();
  }
  std::unique_ptr<KeldPlayerAchieveData> fame;
};

TEST_F(Fame, TheBagHoldsThreeOpenTasks) {
  for (int left = 5; left > 0; --left) {
    auto bag = fame->GetBagTasks();
    ASSERT_EQ(bag.size(), left > 2 ? 3u : 2u);
    EXPECT_FALSE(fame->CheckComplete());
    for (auto& task : bag)
      if (!task->CheckDone()) {
        HandIn(task->Id);
        break;
      }
  }
  EXPECT_TRUE(fame->CheckComplete());
  EXPECT_TRUE(fame->GetBagTasks().empty());
  EXPECT_EQ(fame->GetAchieveDoneAmount().ToString(), "5/5");
  EXPECT_EQ(fame->ChildAchieveDic["c1"]->GetInfo(), "跑商3次");
}

TEST_F(Fame, TheBagIsDrawnOnAGridOfThirtyDays) {
  HandIn(fame->GetBagTasks()[0]->Id);
  fame->ForceTaskRefreshTime = 30;
  for (auto [day, drawn] : {std::pair{59, 30}, {95, 90}, {119, 90}, {120, 120}}) {
    fame->RefreshTimeData(day);
    EXPECT_EQ(fame->ForceTaskRefreshTime, drawn) << day;
  }
  EXPECT_FALSE(fame->GetBagTasks()[0]->CheckDone());
}

TEST_F(Fame, DeedsAreCounted) {
  ExpectFault("成就数据中不包含此Key：buildship");
  fame->AchieveCount("businessfleet", 7);
  fame->AchieveCount("businessfleet", 5);
  fame->AchieveCount("trade", 2);
  fame->AchieveCount("buildship", 1);
  EXPECT_EQ(fame->AchieveDic["businessfleet"] * 10 + fame->AchieveDic["trade"], 72);
}

TEST_F(NewGame, TasksOfFameHearOfEachDeed) {
  using Event = KeldGameEvent;
  const std::pair<const char*, std::function<void()>> deeds[] = {
      {"pirate", [] { Event::SeaBattleWinComplete(KeldConfig::Piratefleet, KeldConfig::FirstMap); }},
      {"floating", &Event::OnPickFloating},
      {"buildvillage", &Event::OnBuildPort},
      {"findsea", [] { Event::OnDiscoverNewRegion(*KeldWorldData::me->GetSeaById("8012")); }},
      {"upgrade", [] { Event::GainBuilding(nullptr); }},
      {"explorefleet", [] { KeldShipDataTools::ShipLevelUp(MyFleet().GetFlagShipData()); }}};
  for (auto* mat : {"6601", "6101", "6102", "6103", "6104"}) KeldGameUtils::GetMat(mat, 1'000'000, false);
  for (auto& [kind, done] : deeds) {
    const int before = KeldAchieveTools::GetAchieveCount(kind, "0");
    done();
    EXPECT_EQ(KeldAchieveTools::GetAchieveCount(kind, "0"), before + 1) << kind;
  }
}

TEST_F(NewGame, ABeatenHideoutCountsUpToItsLevel) {
  auto& hideouts = KeldConfig::KXEventCfgDic[KeldConfig::SailEvent_Pirate];
  auto second = hideouts.Keys().at(1);
  KeldWorldData::me->CopyLsDic = {{KeldConfig::SailEvent_Pirate, {second}}};
  const int level = hideouts[second].Int("diff");
  for (int asked : {level - 1, level, level + 1})
    EXPECT_EQ(KeldAchieveTools::GetAchieveCount("rob", ToText(asked)), asked <= level) << asked;
}

TEST_F(Fame, SurvivesATableThatLostATask) {
  HandIn("c2");
  fame->SetCurAchTask("c3");
  Json saved = Json::Parse(fame->SaveToJson().Write());
  EXPECT_EQ(KeldPlayerAchieveData(saved).SaveToJson().Write(), saved.Write());

  saved["cac"]["gone"] = "gone,0";
  saved["bagtask"] = R"(["gone","c1","null"])";
  saved["curtask"] = "gone";
  saved["dic"] = R"({"trade":9,"unknown":1})";
  KeldPlayerAchieveData loaded(saved);
  EXPECT_EQ(loaded.ChildAchieveDic.Count(), 5u);
  EXPECT_EQ(loaded.GetBagTasks().size(), 1u);
  EXPECT_TRUE(loaded.CheckBagHasTask());
  EXPECT_EQ(loaded.GetCurAchTask(), nullptr);
  EXPECT_EQ(loaded.AchieveDic["trade"] * 10 + loaded.AchieveDic["findport"], 92);
}

TEST(Diary, KeepsTheLastFifty) {
  KeldConfig::KXDairyCfg = Rows("kxdairy", R"({
    "d1": {"title": "t", "intro": "{0}到了{1}", "detail": "无事", "notice": "1"}, "d2": {"notice": "0"}})");
  KeldGameLogsData diary;
  auto entry = std::make_shared<KeldLogData>("d1", "300,1,6", "船,港", "");
  for (int i = 0; i < 51; ++i) diary.AddLog(std::make_shared<KeldLogData>("d2", "300,1,6", ToText(i), ""));
  EXPECT_EQ(diary.GameLogs.front()->Intro, "1");
  diary.SetPopLogData(entry);
  diary.SetPopLogData(diary.GameLogs.front());
  EXPECT_EQ(diary.PopTipsData(), entry);
  EXPECT_EQ(diary.PopTipsData(), nullptr);
  EXPECT_EQ(entry->GetIntroInfo() + entry->GetDetailInfo() + entry->GetDateStr(), "船到了港无事300年1月6日");
  Json saved = diary.SaveToJson();
  EXPECT_EQ(KeldGameLogsData(saved).SaveToJson(), saved);
  EXPECT_TRUE(diary.CheckHasUnReadLog());
  diary.ReadAllLogs();
  EXPECT_FALSE(diary.CheckHasUnReadLog());
}

}  // namespace
}  // namespace KeldSea
