// The flow from scene to scene, with the game's own tables and templates. The sea and its battles are
// stand-ins.
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/scenes/ExploreScene.h"
#include "core/scenes/KeldPortScene.h"
#include "core/scenes/KeldSeaScene.h"
#include "core/scenes/SeaBattleScene.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "engine/script/Seen.h"
#include "engine/ui/Widgets.h"
#include "faults.h"
#include "fixtures/kept.h"
#include "fixtures/new_game.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFailReportData.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldShipData.h"
#include "game/sea/KXEventData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldScene.h"
#include "net/accounts/KeldSaveMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {
namespace {

struct Sea : KeldSceneMainBase {};

// Wins or loses as soon as the test says so.
struct Battle : KeldBattleMainBase {
  Battle(SimpleCallback onSucceed, SimpleCallback onFailed) : win(onSucceed), lose(onFailed) { me = this; }
  ~Battle() override { me.Leave(this); }
  void InitPortBattleMod(BattleTeam, BattlePort, BattleFleet) override {}
  void InitPortDefendMod(BattleTeam, BattlePort, BattleFleet) override {}
  void InitFleetMod(BattleFleet) override {}
  void InitWarFleetMod(BattleTeam, BattleFleet) override {}
  void InitSeaMonsterMod(BattleMonster) override {}
  void SetLeftTeamWin() override {}
  SimpleCallback win, lose;
  static inline Single<Battle> me;
};

class FlowScenes : public testing::Test {
 protected:
  void SetUp() override {
    Loop::OpenForTest("build/assets");
    main_ = Scenes::Root()->Add<GameMain>();
    KeldSeaScene::NewMain.Set([]() -> Shared<KeldSceneMainBase> { return MakeHeld<Sea>(); });
    SeaBattleScene::NewMain.Set(
        [](const std::string&, SimpleCallback win, SimpleCallback lose) -> SeaBattleScene::Main {
          return MakeHeld<Battle>(win, lose);
        });
    Frames(3);
    KeldPlayerGameData::New(NewAccount());
    KeldGameEvent::EnterSeaView();
    Frames(60);
    ClearLogErrors();
  }
  void TearDown() override {
    KeldSeaScene::NewMain = sea_;
    SeaBattleScene::NewMain = battle_;
    Loop::CloseForTest();
    KeldPlayerGameData::Close();
    KeldUIManager::Flush();
    ClearLogErrors();
  }
  static void Frames(int count) {
    while (count-- > 0) Loop::Frame();
  }
  std::string Scene() { return main_->sceneMgr->CurSceneName; }
  static std::string Saved() {
    Json scene = KeldPlayerGameData::Me->SaveToJson()["scene"];
    return scene.Str("name") + " " + scene.Str("portid");
  }
  static KeldGameEvent::Port Port(const std::string& id) { return KeldWorldData::me->GetPortData(id); }

  GameMain* main_ = nullptr;
  decltype(KeldSeaScene::NewMain) sea_ = KeldSeaScene::NewMain;
  decltype(SeaBattleScene::NewMain) battle_ = SeaBattleScene::NewMain;
};

// It would run on half built. The sea's and the first mode's mains are made in the first frame, a port's
// behind the cover, and a battle's may fail when it is there already.
TEST_F(FlowScenes, ASceneThatCannotBeBuiltLeadsToTheLoginWithAMessage) {
  ExpectFault("half built");
  struct NoBattle : Battle {
    using Battle::Battle;
    void InitFleetMod(BattleFleet) override { throw ParseError("half built"); }
  };
  Kept port(KeldPortScene::NewPortMain);
  Kept firstSea(ExploreScene::NewMain);
  KeldPortScene::NewPortMain.Set(
      [](KeldPortScene::Port) -> Shared<KeldPortMainBase> { throw ParseError("half built"); });
  KeldSeaScene::NewMain.Set([]() -> Shared<KeldSceneMainBase> { throw ParseError("half built"); });
  ExploreScene::NewMain.Set([]() -> Shared<ExploreMainBase> { throw ParseError("half built"); });
  SeaBattleScene::NewMain.Set(
      [](const std::string&, SimpleCallback win, SimpleCallback lose) -> SeaBattleScene::Main {
        return MakeHeld<NoBattle>(win, lose);
      });
  int wentOn = 0;
  const SimpleCallback goOn = [&] { ++wentOn; };
  const std::function<void()> ways[] = {
      [&] { main_->LoadKeldSeaScene({}, [&](GameSceneBase*) { ++wentOn; }); },
      [&] { main_->LoadKeldPortScene(Port("7015"), goOn, goOn); },
      [&] { main_->LoadSeaBattle_Fleet("9", nullptr, goOn, goOn, true); },
      [&] { main_->LoadScene<ExploreScene>({}); },
      [&] { main_->LoadExploreScene(goOn, {}); },
  };
  Port("7015")->SetBuild();
  for (auto& way : ways) {
    way();
    Frames(120);
    EXPECT_EQ(Scene(), "LoginScene") << &way - ways;
    EXPECT_FALSE(Seen::ByText("无法进入这里").empty()) << &way - ways;
    KeldUIManager::CloseAll();
  }
  EXPECT_EQ(wentOn, 0);
}

TEST_F(FlowScenes, APortIsEnteredAndLeftAndTheSaveKnowsWhere) {
  EXPECT_EQ(Scene(), "KeldSeaScene");
  EXPECT_EQ(Saved(), "KeldSeaScene ");
  auto home = Port("7015");
  home->SetBuild();
  auto& fleet = *KeldPlayerGameData::Me->FleetData;
  fleet.AddMorale(-30);
  std::string story;
  KeldGameEvent::EnterPort(home, true, false, [&] { story += Saved(); });
  Frames(60);
  EXPECT_EQ(story, "KeldPortScene 7015");
  EXPECT_EQ(Scene(), "KeldPortScene");
  EXPECT_EQ(KeldPlayerGameData::Me->CurPos, home->ExitPos);
  EXPECT_EQ(fleet.MoraleAmount->Cur, fleet.MoraleAmount->Max);

  auto village = Port("7017");
  village->OpenBuild();
  KeldGameEvent::ExitPort(village, [&] { story += ", sea"; });
  EXPECT_TRUE(village->CheckVillageIsBuilding());
  Frames(60);
  EXPECT_EQ(story, "KeldPortScene 7015, sea");
  EXPECT_EQ(Scene(), "KeldSeaScene");
  EXPECT_EQ(Saved(), "KeldSeaScene ");
}

TEST_F(FlowScenes, AfterABattleThePlayerIsBackWhereHeWas) {
  KeldGameEvent::EnterPort(Port("7015"), false, false);
  Frames(60);
  std::string story;
  auto note = [&](const char* what) { return SimpleCallback([&story, what] { story += what; }); };
  for (auto end : {&Battle::win, &Battle::lose}) {
    KeldGameEvent::EnterFleetBattle("9", nullptr, false, note("won "), note("lost "), note("after "),
                                    note("lost after "));
    Frames(60);
    ASSERT_EQ(Scene(), "SeaBattleScene");
    EXPECT_EQ(Saved(), "KeldPortScene 7015");
    (*Battle::me.*end)();
    Frames(60);
    EXPECT_EQ(Scene(), "KeldPortScene");
    EXPECT_EQ(KeldGameUtils::GetInPortId(), "7015");
  }
  EXPECT_EQ(story, "won after lost lost after ");
}

TEST_F(FlowScenes, FromAPortABattleCanEndAtSea) {
  std::string story;
  auto note = [&](const char* what) { return SimpleCallback([&story, what] { story += what; }); };
  const std::function<void()> ends[] = {
      [&] { KeldGameEvent::BattleWinExit("9", note("won ")); },
      [&] { KeldGameEvent::BattleLoseExit(note("lost ")); },
  };
  for (auto& end : ends) {
    KeldGameEvent::EnterPort(Port("7015"), false, false);
    Frames(60);
    KeldGameEvent::EnterFleetBattle("9", nullptr, false);
    Frames(60);
    end();
    Frames(60);
    EXPECT_EQ(Scene(), "KeldSeaScene");
  }
  EXPECT_EQ(story, "won lost ");
}

TEST_F(FlowScenes, TheSeaIsBuiltAnewForThoseWhoSailIt) {
  static int built;
  built = 0;
  KeldSeaScene::NewMain.Set([]() -> Shared<KeldSceneMainBase> {
    ++built;
    return MakeHeld<Sea>();
  });
  KeldGameEvent::RefreshSeaObjs();
  Frames(400);
  EXPECT_EQ(built, 1);
  EXPECT_TRUE(Seen::ByText(KeldGameEvent::RefreshSeaHint).empty());
  KeldGameEvent::EnterPort(Port("7015"), false, false);
  Frames(60);
  KeldGameEvent::RefreshSeaObjs();
  Frames(400);
  EXPECT_EQ(built, 1);
  EXPECT_EQ(Scene(), "KeldPortScene");
}

TEST_F(FlowScenes, WhoOnlyLooksAtAPortIsStillAtSea) {
  KeldGameEvent::EnterPort_Preview(Port("7017"), {});
  Frames(60);
  ASSERT_EQ(Scene(), "KeldPortScene");
  EXPECT_EQ(Saved(), "KeldSeaScene ");
  KeldSceneTools::LoadingLastScene(SimpleCallback());
  Frames(60);
  EXPECT_EQ(Scene(), "KeldSeaScene");
}

TEST_F(FlowScenes, AWonHideoutOrMonsterIsPaidOnceDoneAndFamous) {
  for (auto [kind, deed] : {std::pair{"e7", "1010"}, {"e8", "1009"}}) {
    SCOPED_TRACE(kind);
    Shared<KXEventData> foe;
    for (auto& event : KeldWorldData::me->GetAllEvents())
      if (event->ID == kind) foe = event;
    ASSERT_TRUE(foe);
    auto& game = *KeldPlayerGameData::Me;
    int wallets = game.PlayerRoleData->Wallet, fame = KeldForceData::Me->Fame.Cur;
    for (bool isWon : {false, true}) {
      foe->SetOccupy(true);
      KeldGameEvent::EnterSeaEvent(foe);
      Frames(60);
      ASSERT_EQ(Scene(), "SeaBattleScene");
      (isWon ? Battle::me->win : Battle::me->lose)();
      Frames(60);
      EXPECT_EQ(Scene(), "KeldSeaScene");
      EXPECT_EQ(foe->CheckIsDone(), isWon);
      EXPECT_FALSE(foe->CheckOccupy());
      KeldUIManager::CloseAll();
    }
    EXPECT_EQ(game.PlayerRoleData->Wallet, wallets - 2);
    EXPECT_EQ(KeldForceData::Me->Fame.Cur - fame, KeldConfig::KXFame[deed].AsInt());
    EXPECT_TRUE(foe->CheckRecoder());
  }
}

TEST_F(FlowScenes, ASaveWithoutASceneGoesOnAtSea) {
  Json save = KeldPlayerGameData::Me->SaveToLocalData();
  KeldSaveMgr::AntiJson = save["anti"];
  KeldSaveMgr::PlayerRoleData = save["prdata"];
  for (const char* scene : {"{}", R"({"name": "LandBattleScene", "seaid": "", "portid": ""})",
                            R"({"name": "KeldPortScene", "seaid": "8005", "portid": "nowhere"})"}) {
    save["save"]["scene"] = Json::Parse(scene);
    KeldSaveMgr::LastSaveJson = save["save"];
    main_->LoadLoginScene();
    Frames(10);
    KeldGameEvent::Load();
    Frames(60);
    EXPECT_EQ(Scene(), "KeldSeaScene") << scene;
  }
}

TEST_F(FlowScenes, ADamagedSaveLeavesTheLoginScreenAndTheOldGame) {
  auto* game = KeldPlayerGameData::Me.Get();
  Json save = game->SaveToLocalData();
  KeldSaveMgr::AntiJson = save["anti"];
  KeldSaveMgr::PlayerRoleData = save["prdata"];
  save["save"]["fleet"] = "x,y;z";
  KeldSaveMgr::LastSaveJson = save["save"];
  KeldGameEvent::Load();
  EXPECT_EQ(KeldPlayerGameData::Me.Get(), game);
  Frames(60);
  EXPECT_EQ(Scene(), "KeldSeaScene");
  EXPECT_FALSE(Seen::ByText("save, \"fleet\"").empty()) << "the player reads first what is wrong";
}

TEST_F(FlowScenes, ALostFleetIsFreeOfEventsAndDissolvedAtHome) {
  auto& game = *KeldPlayerGameData::Me;
  auto event = KeldWorldData::me->GetAllEvents().at(0);
  event->SetOccupy(true);
  game.FleetData->OnExitPort();
  int sailors = game.FleetData->GetSailorAmount().Cur;
  KeldGameEvent::ExploreFailed(KeldWorldData::me->CurSeaId, ExploreFailedType::ExploreFailed);
  EXPECT_FALSE(event->CheckOccupy());
  KeldUIManager::CloseAll();  // the talk and the curtain are not played here
  KeldWorldData::me->SetCurSea("8012");
  KeldGameEvent::ReturnMainPort(
      std::make_shared<KeldFailReportData>("8005", ExploreFailedType::ExploreFailed));
  Frames(60);
  EXPECT_EQ(Scene(), "KeldPortScene");
  EXPECT_EQ(KeldGameUtils::GetInPortId(), "7015");
  EXPECT_EQ(KeldWorldData::me->CurSeaId, "8005") << "wherever it was lost";
  EXPECT_EQ(game.FleetData->FoodAmount.Cur, 0);
  EXPECT_LT(game.FleetData->GetSailorAmount().Cur, sailors);
}

}  // namespace
}  // namespace KeldSea
