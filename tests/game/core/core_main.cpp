// The root object: its loops and timers, and the order in which scenes follow each other.
#include "../../engine/scene_fixture.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/KeldSceneMainBase.h"
#include "core/scenes/KeldSeaScene.h"
#include "core/scenes/LandBattleScene.h"
#include "core/scenes/LandExploreScene.h"
#include "core/scenes/LoginScene.h"
#include "engine/service/Settings.h"
#include "engine/ui/Element.h"
#include "engine/ui/Widgets.h"
#include "fixtures/kept.h"
#include "net/channels/WeChatManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/boxes/HintChoicePanel.h"
#include "ui/framework/boxes/HintPanel.h"

using namespace KeldSea;

namespace {

Story story;

struct SeaMain : KeldSceneMainBase {
  void NormalUpdate() override { ++frames; }
  void NormalFixedUpdate() override { ++steps; }
  void Kill() override { story.push_back("killed"); }
  int frames = 0, steps = 0;
};

struct CoreMain : SceneTest {
  GameMain* main = nullptr;

  void SetUp() override {
    ClearLogErrors();
    Loop::OpenForTest("build/assets");
    KeldSeaScene::NewMain.Set([]() -> Shared<KeldSceneMainBase> { return MakeHeld<SeaMain>(); });
    main = Scenes::Root()->Add<GameMain>();
    Frames(3);  // the login scene
    ClearLogErrors();
    story.clear();
  }
  void TearDown() override { SceneTest::TearDown(); }
  static SceneLoadCallback Say(std::string what) {
    return [what](GameSceneBase* root) {
      story.push_back(what + (root && root->Enabled() ? "" : " without a root"));
    };
  }
  Kept<decltype(KeldSeaScene::NewMain)> sea_{KeldSeaScene::NewMain};
  Object* Mask() { return Scenes::Root()->Find("LoadingMask"); }
};

TEST_F(CoreMain, ASwitchBehindTheCoverKeepsItsOrder) {
  main->LoadSceneShowWhite<KeldSeaScene>(Say("after"), Say("begin"));
  main->DelayDo([] { story.push_back("a delay of the old scene"); }, 1);
  EXPECT_TRUE(Mask()->ActiveSelf());
  Frames(17);
  EXPECT_TRUE(story.empty());
  Frames(3);
  EXPECT_EQ(story, Story{"begin"});
  EXPECT_EQ(main->sceneMgr->CurSceneName, "KeldSeaScene");
  Frames(14);
  EXPECT_EQ(story, (Story{"begin", "after"}));
  EXPECT_FALSE(Mask()->ActiveSelf());

  auto* sea = static_cast<SeaMain*>(Global::CurSceneMain.Get());
  ASSERT_NE(sea, nullptr);
  EXPECT_GT(sea->frames, 0);
  EXPECT_GT(sea->steps, 0);
  main->LoadScene<LandBattleScene>(Say("plain"));
  Frames(2);
  EXPECT_EQ(story, (Story{"begin", "after", "killed", "plain"}));
  EXPECT_FALSE(Global::CurSceneMain);
  EXPECT_EQ(main->sceneMgr->LastNormalScene, "KeldSeaScene");
  Frames(60);
  EXPECT_EQ(story.size(), 4u);
}

TEST_F(CoreMain, TheGameDoesNotLightUpBetweenABoxAndTheCover) {
  auto* question =
      UIManager::MessageBoxChoice("靠岸吗", [this] { main->LoadSceneShowWhite<KeldSeaScene>({}); });
  Frames(20);
  question->object()->Find<Button>("DetermineButton")->Press();
  for (int i = 0; i < 18; ++i) {
    Frames(1);
    EXPECT_GT(Mask()->Find("Mask")->GetOrAdd<AlphaGroup>()->Alpha(), 0.5f) << i;
  }
}

TEST_F(CoreMain, ASecondSwitchIsRefusedUnlessItFollows) {
  main->LoadSceneShowWhite<KeldSeaScene>(Say("sea"), [this](GameSceneBase*) {
    main->LoadSceneShowWhite<LandBattleScene>(Say("battle"));  // a task that opens with a battle
  });
  main->LoadSceneShowWhite<LandExploreScene>(Say("refused"));
  EXPECT_EQ(LogErrorCount(), 1);
  Frames(80);
  EXPECT_EQ(story, (Story{"sea", "killed", "battle"}));

  main->LoadSceneShowWhite<KeldSeaScene>(Say("sea"));
  main->LoadLoginScene();
  Frames(60);
  EXPECT_EQ(main->sceneMgr->CurSceneName, "LoginScene");
}

TEST_F(CoreMain, CoversOpenAtTimeScaleZeroAndAfterAFailedSetUp) {
  ExpectFault("not a whole number");
  Time::SetScale(Time::Hold, 0);
  main->LoadSceneShowWhite<KeldSeaScene>(Say("after"), [](GameSceneBase*) { ParseInt("x"); });
  Frames(40);
  EXPECT_EQ(story, Story{"after"});
  EXPECT_FALSE(Mask()->ActiveSelf());
}

TEST_F(CoreMain, ASeaLeftAtOnceNeverBuildsItsMain) {
  main->LoadScene<KeldSeaScene>([this](GameSceneBase*) { main->LoadScene<LandBattleScene>({}); });
  Frames(4);
  EXPECT_EQ(main->sceneMgr->CurSceneName, "LandBattleScene");
  EXPECT_TRUE(story.empty());
}

TEST_F(CoreMain, ABattleThatCannotBeFoughtIsLostOnceTheCoverHasOpened) {
  ExpectFault("KeldPlayerGameData");
  KeldConfig::KXStoryBattleCfg = Table("battles", Json::Parse(R"({
      "odd": {"playtype": "1", "enemyType": "9", "playfleet": "", "enemyfleet": ""},
      "bare": {"playtype": "2", "enemyType": "4", "playfleet": "0,7001", "enemyfleet": "1"}})"));
  for (const char* battle : {"odd", "bare"}) {  // an unknown enemy; a port without a war fleet
    story.clear();
    ClearLogErrors();
    main->LoadSeaBattleScene_Task(
        battle, [] { story.push_back("won"); },
        [this] {
          story.push_back(Mask()->Find("Mask")->GetOrAdd<AlphaGroup>()->Alpha() > 0 ? "covered" : "lost");
          main->LoadKeldSeaScene({}, {});
        });
    Frames(80);
    EXPECT_EQ(story.back(), "lost") << battle;
    EXPECT_GT(LogErrorCount(), 0) << battle;
    EXPECT_EQ(main->sceneMgr->CurSceneName, "KeldSeaScene");
  }
}

TEST_F(CoreMain, LoopsRefuseDoublesAndEndWithTheirObject) {
  struct Counter : Component {
    int count = 0;
    void Count() { ++count; }
  };
  for (const char* fault : {"重复注册主循环函数", "没有注册这个主循环回调", "不能注册小于等于0的Key",
                            "重复注册了全局事件函数", "移除不存在的全局事件函数"})
    ExpectFault(fault);
  auto* counter = Object::Make("counter")->Add<Counter>();
  SimpleCallback count(counter, &Counter::Count);
  EXPECT_TRUE(main->RegisterLoop(count));
  EXPECT_FALSE(main->RegisterLoop(SimpleCallback(counter, &Counter::Count)));
  Frames(3);
  EXPECT_EQ(counter->count, 3);
  EXPECT_TRUE(main->UnregisterLoop(count));
  EXPECT_FALSE(main->UnregisterLoop(count));
  EXPECT_TRUE(main->RegisterLoop(count));
  EXPECT_EQ(main->RegisterTimeTask(2, count), 2);
  counter->object()->Destroy();

  int seconds = 0;
  EXPECT_EQ(main->RegisterTimeTask(0, {}), -1);
  EXPECT_EQ(main->RegisterTimeTask(1, [&] { ++seconds; }), 1);
  EXPECT_EQ(main->RegisterTimeTask(1, {}), -1);
  Time::SetScale(Time::Hold, 0);
  Frames(180);
  EXPECT_EQ(seconds, 3);
  EXPECT_EQ(counter->count, 3) << "gone since";
  EXPECT_EQ(main->UnRegisterTimeTask(1), 1);
  EXPECT_EQ(main->UnRegisterTimeTask(1), -1);
}

TEST_F(CoreMain, BridgeMessagesAreSplitOnceAndKeepTheirSecrets) {
  std::FILE* file = LogInto(nullptr);
  testing::internal::CaptureStdout();
  main->FromAndroid("WxRefreshToken@a@b");
  EXPECT_EQ(testing::internal::GetCapturedStdout().find("a@b"), std::string::npos);
  LogInto(file);
  EXPECT_EQ(Settings::GetString(WeChatManager::WX_TOKEN_KEY, ""), "a@b");
  for (auto [message, shown] : {std::pair{"WxLoginFail@-2&取消", "登陆失败,取消。错误码：-2"},
                                {"WxLoginFail@-4", "登陆失败,请重新授权。错误码：-4"}}) {
    main->FromAndroid(message);
    auto* box = UIManager::GetPanel("HintPanel");
    ASSERT_TRUE(box);
    EXPECT_THAT(box->object()->GetAllBelow<Text>(),
                testing::Contains(testing::Property(&Text::GetText, shown)));
    box->Kill();
  }
  main->FromAndroid("Nonsense@1");
  EXPECT_EQ(LogErrors(), Story{"没有处理这个Android API：Nonsense"});
}

TEST(Timers, RunOnTheirSteps) {
  ExpectFault("重复注册Timer:key");
  TimeManager timers;
  struct {
    float interval;
    int steps, runs;
  } cases[] = {{0, 5, 5}, {0.05f, 9, 3}, {5, 250, 1}, {5, 249, 0}, {18, 900, 1}};
  for (auto [interval, steps, runs] : cases) {
    int count = 0;
    EXPECT_TRUE(timers.RegisterBattleTimer("key", [&] { ++count; }, interval));
    EXPECT_FALSE(timers.RegisterBattleTimer("key", {}, 0));
    for (int i = 0; i < steps; ++i) timers.TimerUpdate();
    EXPECT_EQ(count, runs) << interval;
    EXPECT_TRUE(timers.UnRegisterBattleTimer("key"));
    EXPECT_FALSE(timers.UnRegisterBattleTimer("key"));
  }
}

TEST(Timers, MayChangeTheListAndRunOnceInOrder) {
  TimeManager timers;
  Story order;
  timers.RunOnceTimer(
      [&] {
        order.push_back("a");
        timers.RunOnceTimer([&] { order.push_back("next step"); }, 0);
      },
      0);
  timers.RunOnceTimer([&] { order.push_back("b"); }, 0);
  timers.RegisterBattleTimer(
      "once",
      [&] {
        order.push_back("keyed");
        timers.UnRegisterBattleTimer("once");
      },
      0);
  timers.SetPause(true);
  timers.TimerUpdate();
  timers.SetPause(false);
  timers.TimerUpdate();
  EXPECT_EQ(order, (Story{"keyed", "a", "b"}));
  timers.TimerUpdate();
  timers.TimerUpdate();
  EXPECT_EQ(order, (Story{"keyed", "a", "b", "next step"}));
}

TEST_F(CoreMain, WithoutPanelsTheClockGoesOnAndAGuideIsToldOfOnce) {
  struct Main : KeldSceneMainBase {
    void OnTimePause() override { story.push_back("pause"); }
    void OnTimeContinue() override { story.push_back("on"); }
    void ChangeGuideState() override {
      KeldSceneMainBase::ChangeGuideState();
      story.push_back("guide");
    }
  };
  auto scene = MakeHeld<Main>();
  EXPECT_EQ(Global::CurSceneMain.Get(), scene.get());
  scene->CheckTimePause();
  scene->ChangeSceneState(KeldSceneState::Guide);
  scene->ChangeSceneState(KeldSceneState::Guide);
  EXPECT_EQ(story, (Story{"on", "guide"}));
  scene.reset();
  EXPECT_FALSE(Global::CurSceneMain);
}

}  // namespace
