// What the tutorial does when things are not as its lessons expect. The lessons themselves are played in
// tests/play/tutorial*.play.
#include "core/GameMain.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "fixtures/new_game.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/FTUEStepData.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "game/task/tutorial/Lesson.h"
#include "game/task/tutorial/WarFleetGift.h"
#include "ui/fleet/TradeFleetInfoEditPanel.h"
#include "ui/framework/talks/KeldDialog.h"
#include "ui/sailor/KeldGetRoleInfoPanel.h"
#include "ui/task/FTUEClickPanel.h"

namespace KeldSea {
namespace {

class Lessons : public NewGame {
 protected:
  void SetUp() override {
    Loop::OpenForTest("build/assets");
    Scenes::Root()->Add<GameMain>();
    for (int i = 0; i < 3; ++i) Loop::Frame();
    NewGame::SetUp();
  }
  void TearDown() override {
    Loop::CloseForTest();
    NewGame::TearDown();
    KeldUIManager::Flush();
    EXPECT_FALSE(NewFTUEMgr::me) << "a lesson holds the game that has ended";
  }
  static NewFTUEMgr& Tutorial() { return *NewFTUEMgr::me; }
  static void BeginAtHome(const char* step) {
    Port("7015").SetBuild();
    Port("7015").SetNation(KeldForceData::Me->Nation);
    KeldGameEvent::EnterPort(KeldGameUtils::GetMainPortData(), false, false);
    for (int i = 0; i < 40; ++i) Loop::Frame();
    Tutorial().DoFtueStep(Tutorial().FtueStepDic.Get(step));
  }
  // Follows the lesson to its end, and closes that panel as soon as it opens.
  template <class Panel>
  static void FollowWithout() {
    for (int i = 0; i < 6000 && !Tutorial().StepEffects.empty(); ++i) {
      Ref<FTUEClickPanel> finger = static_cast<Lesson&>(*Tutorial().StepEffects[0]).fTUEClick;
      if (KeldDialog::Me)
        KeldDialog::Me->OnClick();
      else if (finger)
        finger->OnBtnClick();
      if (KeldUIManager::CheckPanel<Panel>()) KeldUIManager::GetPanel<Panel>()->Kill();
      Loop::Frame();
    }
    EXPECT_TRUE(Tutorial().StepEffects.empty());
    EXPECT_FALSE(KeldPortMain::me->maskPanel);
    EXPECT_TRUE(
        std::ranges::any_of(LogErrors(), [](auto& line) { return line.starts_with("新手引导中断"); }));
  }
  static void GivePost(const std::string& id) {
    if (!Game().AllMySailors.Has(id)) Game().GainCap(id);
    Game().GetMySailorData(id)->SetOccupy(std::make_shared<SailorAllotData>(SailorAllotType::BattleFleet));
  }
};

TEST_F(Lessons, TheFingerAnswersOnceAndComesFromInsideTheScreen) {
  auto* finger = FTUEClickPanel::CreatMe();
  Object* body = finger->object()->Find("body");
  int taps = 0;
  float edge = Canvas::ScreenSize().x - 80;
  for (float x : {edge, edge + 1}) {
    finger->SetClickArea(Vector2{x, 300}, [&taps] { ++taps; });
    EXPECT_NEAR(Canvas::ScreenPoint(body).x, x, 0.01f);
    EXPECT_EQ(body->LocalScale().x, x > edge ? -1 : 1);
    finger->OnBtnClick();
    finger->OnBtnClick();
  }
  EXPECT_EQ(taps, 2);
}

TEST_F(Lessons, AGameMayEndDuringOne) {
  BeginAtHome(NewFTUEMgr::Step009);
  EXPECT_FALSE(Tutorial().StepEffects.empty());
}

TEST_F(Lessons, WithoutItsScreenTheLessonOfTradeStillBeginsTheStory) {
  BeginAtHome(NewFTUEMgr::Step009);
  FollowWithout<TradeFleetInfoEditPanel>();
  EXPECT_FALSE(KeldTaskMgr::me->CheckLock());
  EXPECT_TRUE(KeldDialog::Me) << "the first task speaks";
  EXPECT_TRUE(Tutorial().CheckUIOpenState(UIOpenState::MainTaskOpen));
  EXPECT_EQ(Tutorial().GetFTUEState(NewFTUEMgr::Step016), TaskState::Open);
}

TEST_F(Lessons, WithoutItsScreenTheLessonOfWarGivesTheRestOnce) {
  BeginAtHome(NewFTUEMgr::Step029);
  FollowWithout<KeldGetRoleInfoPanel>();
  auto team = Game().BattleFleet->BattleTeams[0];
  ASSERT_TRUE(team);
  EXPECT_EQ(team->GetCaps(), (std::vector<std::string>{"8020", "8048"}));
  EXPECT_TRUE(KeldBattleFleetTools::CheckFullSailor(*team));
  EXPECT_EQ(KeldGameUtils::GetMatCount("SA8020"), 0);
  EXPECT_TRUE(Port("7025").CheckVisited());
}

TEST_F(Lessons, TheSeaOfTheDenCountsOnceAmongThoseDiscovered) {
  auto found = [] { return KeldPlayerAchieveData::me->AchieveDic.Get("findsea"); };
  const int before = found();
  WarFleetGift::ChartDen();
  WarFleetGift::ChartDen();
  EXPECT_EQ(found(), before + 1);
}

TEST_F(Lessons, ACaptainWithAPostKeepsItAndAShipWithoutOneStaysInTheDock) {
  for (auto& id : Game().AllMySailors.Keys()) GivePost(id);
  GivePost("8020");
  GivePost("8048");
  size_t docked = Game().GetAllBagShips().size();
  EXPECT_FALSE(WarFleetGift().FormFleet());
  EXPECT_FALSE(Game().BattleFleet->BattleTeams[0]);
  EXPECT_EQ(Game().GetAllBagShips().size(), docked + 2);

  Game().GainCap("8001");
  EXPECT_TRUE(WarFleetGift().FormFleet());
  EXPECT_EQ(Game().BattleFleet->BattleTeams[0]->GetCaps(), std::vector<std::string>{"8001"});
  EXPECT_EQ(Game().GetAllBagShips().size(), docked + 3);
}

}  // namespace
}  // namespace KeldSea
