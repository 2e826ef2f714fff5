// Explorations on their real scenes, from the choice of teams to what is brought home. Only the fights are
// decided by the test.
#include "battle/land/LandBattleMain.h"
#include "battle/land/fighters/LandNpcBase.h"
#include "fixtures/by_sight.h"
#include "fixtures/sea_fixture.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/landexplore/LandExploreData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/scene/LandExploreBG.h"
#include "game/landexplore/scene/LandExploreMain.h"
#include "game/landexplore/scene/LandExploreView.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/port/scene/TownNpcs.h"
#include "game/sea/KXEventData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/TheGame.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/task/KeldTaskMgr.h"

namespace KeldSea {
namespace {

using namespace BySight;

enum class Ashore { Village, Ruins, Island };
enum class Ending { Win, Loss, GiveUp };

class ExploreWalk : public SeaTest {
 protected:
  // Nothing else that an exploration gives is of this material.
  static constexpr const char *Loot = "2012", *VillageId = "7016", *PortId = "7014";

  void SetUp() override {
    SeaTest::SetUp();
    Sail();
    Game().PlayerRoleData->Wallet = 10;
    Fleet().SetMaxSailor();
    for (auto& port : {VillageId, PortId}) Port(port).SetVisited();  // or sighting it would bring fame
  }
  void TearDown() override {
    LandExploreMain::CurLandExploreData = nullptr;
    LandExploreMain::CurLandExploreMod = nullptr;
    Global::Main->sceneMgr->KillCurScene();
    SeaTest::TearDown();
  }
  static LandExploreData& Way() { return *LandExploreMain::CurLandExploreData; }
  static LandExploreTeamData& Party() { return *Fleet().LandTeam; }
  static std::string Scene() { return Global::Main->sceneMgr->CurSceneName; }

  // Through the dialog that asks, and the choice of teams.
  void Land(Ashore where) {
    if (where == Ashore::Island) {
      island->SetMapIdx(World().CurSeaId, 0);
      KeldGameEvent::TriggerEvent(island);
    } else {
      KeldGameEvent::EnterPort(World().GetPortData(where == Ashore::Village ? VillageId : PortId), false,
                               false);
    }
    if (where == Ashore::Ruins) {
      Await([] { return Usable("PortUI/Bot") != nullptr; });
      EXPECT_TRUE(KeldPortMain::me->ExploreNpc->object()->Visible());
      KeldPlayerAchieveData::me->CurAchieve = "a0001";  // the guide leads no beginners
      KeldPortMain::me->OnExploreNpcClick();
    }
    Await([] { return TapAny({"TalkChoice_Cost/YesBtn", "background_btn"}), Shows("ExploreTeamBoard"); });
    for (auto* button : {"ExploreLeaderBtn[1]/root/BG", "root/Btn_Ok", "Buttons/Btn_Ok", "root/Btn_Ok"})
      Tap(button);
    ASSERT_TRUE(Await([] { return Usable("OpsArea/MoveBtn") != nullptr; }));
  }

  // A gift of 1, a mishap, a choice between 10 and morale, a fight for 100, and the boss.
  static void LayOutKnownWay() {
    const std::string loot = Loot;
    Way().LandEvents = {};
    auto put = [](int slot, const std::string& kind, const std::string& drop) {
      for (auto& [id, event] : KeldConfig::KXLandEventsCfg[Way().ExploreType])
        if (event.Str("etype") == kind) Way().SetEvent(slot, id).eventDrop = drop;
      Way().LandEvents[slot].eventBattle = KeldConfig::KXLandBattleCfg[Way().ExploreType].Keys().front();
    };
    put(3, "good", loot + ",1");
    put(5, "bad", "0");
    put(7, "choice", "6002,-10;" + loot + ",10");
    put(12, "battle", loot + ",100");
    put(19, "boss", "0");
  }

  // To the next event and through its pages, with the second answer.
  static void Step() {
    Tap("OpsArea/MoveBtn");
    ASSERT_TRUE(Await([] {
      TapAny({"ChoiceGroup/RightBtn", "root/ConfirmBtn"});
      return Usable("OpsArea/MoveBtn") || Usable("root/StartBtn");
    }));
  }

  // A won fight costs two soldiers.
  static void Fight(bool win) {
    Tap("root/StartBtn");
    LandBattleMain& battle = *LandBattleMain::me;
    while (battle.Phase == BattlePhase::Pre) Loop::Frame(0.1f);
    const size_t all = battle.LeftArmy.size();
    for (size_t i = win ? all - 2 : 0; i < all; ++i) battle.LeftArmy[i]->OnDie();
    if (win)
      for (auto* enemy : battle.RightArmy) enemy->OnDie();
    Tap("BlackBG/MaskBtn");
  }
  static void TakeLoot() {
    Tap("LandEventsResult/root/ConfirmBtn");
    Tap("LandEventsResult/root/ConfirmBtn");
  }
  static void WalkToTheBoss() {
    LayOutKnownWay();
    for (int i = 0; i < 4; ++i) Step();
    Fight(true);
    TakeLoot();
  }

  // Through all that is said and shown afterwards.
  static void ComeHome() {
    ASSERT_TRUE(Await([] { return Scene() != "LandExploreScene"; }));
    for (int quiet = 0; quiet < 15; Loop::Frame(0.1f))
      quiet =
          TapAny({"background_btn", "root/ConfirmBtn", "root/Mask", "FindTrove/Background"}) ? 0 : quiet + 1;
  }

  Shared<KXEventData> island = std::make_shared<KXEventData>("e2", "11");
};

class ExploreEnds : public ExploreWalk, public testing::WithParamInterface<std::tuple<Ashore, Ending>> {};

TEST_P(ExploreEnds, ThePlayerPaysAndGainsWhatTheEndSays) {
  auto [where, ending] = GetParam();
  const bool won = ending == Ending::Win;
  Port(PortId).SetDiscovery(KeldConfig::KXDiscoveryCfg.Keys().front());
  const int sailors = Fleet().GetSailorAmount().Cur, gold = KeldGameUtils::GetMatCount("6601");
  const int loot = KeldGameUtils::GetMatCount(Loot), fame = KeldForceData::Me->Fame.Cur;
  const auto deeds = KeldPlayerAchieveData::me->AchieveDic;
  Land(where);
  EXPECT_EQ(Game().PlayerRoleData->Wallet, where == Ashore::Ruins ? 8 : 9);
  const int party = Party().TotalSailorCount.Cur, cost = party / Party().GetSoliderCount();
  Fleet().FoodAmount.SetCur(5);
  WalkToTheBoss();
  EXPECT_EQ(Party().Mats.Get(Loot), 111);
  EXPECT_EQ(KeldGameUtils::GetMatCount(Loot), loot) << "not before the end";

  const int lost =
      KeldLandCalculator::GetLandSoliderLoos(ending == Ending::Loss ? party : (won ? 4 : 2) * cost);
  if (ending == Ending::GiveUp) {
    Tap("GiveUpBtn");
    Tap("KeldHintChoicePanel/root/RightBtn");
  } else {
    Step();
    Fight(won);
    if (won) TakeLoot();
    Await([] { return Shows("ExploreResult"); });
    EXPECT_EQ(Reads("Solider/text"), "-" + ToText(lost));
    EXPECT_EQ(Reads("Food/Food/text"), won ? "(not there)" : "+" + ToText(3 * lost));
    EXPECT_EQ(Reads("RewardItems"), "111");
    Tap(won ? "ExploreResult/MaskBtn" : "ExploreResult/ExitBtn");
  }
  ComeHome();

  EXPECT_GT(lost, 0);
  EXPECT_EQ(Scene(),
            where == Ashore::Ruins || (where == Ashore::Village && won) ? "KeldPortScene" : "KeldSeaScene");
  EXPECT_EQ(Fleet().GetSailorAmount().Cur, sailors - lost);
  EXPECT_EQ(Fleet().FoodAmount.Cur, won ? 5 : 5 + 3 * lost);
  EXPECT_EQ(KeldGameUtils::GetMatCount(Loot) - loot, won ? 111 : 0);
  EXPECT_EQ(KeldGameUtils::GetMatCount("6601") > gold, won) << "the gift, the ruins or the island's reward";
  EXPECT_EQ(Port(VillageId).CheckExploreComplete(), won && where == Ashore::Village);
  EXPECT_EQ(Port(PortId).CheckPortExplored(), won && where == Ashore::Ruins);
  EXPECT_EQ(Port(PortId).DiscoverObj.empty(), won && where == Ashore::Ruins);
  EXPECT_EQ(island->CheckIsDone(), won && where == Ashore::Island);
  if (where != Ashore::Island) {
    EXPECT_EQ(KeldForceData::Me->Fame.Cur > fame, won && where == Ashore::Ruins);
  }
  for (auto [deed, place] : {std::pair{"landexplore", Ashore::Village}, {"explore", Ashore::Ruins}})
    EXPECT_EQ(KeldPlayerAchieveData::me->AchieveDic.Get(deed) - deeds.Get(deed), won && where == place)
        << deed;
  EXPECT_FALSE(island->CheckOccupy());
  EXPECT_EQ(World().ExplorePortId, "");
  EXPECT_EQ(Party().GetSoliderCount(), 0);
  EXPECT_EQ(Party().GetTeamOnCount(), 1) << "the captain is remembered";
  EXPECT_FALSE(LandExploreMain::CurLandExploreData);
  EXPECT_EQ(LogErrors(), std::vector<std::string>());
}

INSTANTIATE_TEST_SUITE_P(Every, ExploreEnds,
                         testing::Combine(testing::Values(Ashore::Village, Ashore::Ruins, Ashore::Island),
                                          testing::Values(Ending::Win, Ending::Loss, Ending::GiveUp)));

TEST_F(ExploreWalk, AVillagesGiftsMoveAStoryOnThatWaitsForThem) {
  auto& tasks = *KeldTaskMgr::me;
  tasks.UnlockTask();
  for (const std::string task : {"20008", "20028"}) {  // a victory ashore, and this village
    tasks.MainTask = std::make_shared<KeldMainTaskObj>(task);
    World().SetExplorePort("7096");
    KeldGameEvent::ExitLandExplore(true);
    Frames(60);
    ComeHome();
    EXPECT_NE(tasks.GetCurMainTaskId(), task);
  }
}

TEST_F(ExploreWalk, AStepTakesASecondASlotAndTheLandStandsForEventsAndTheBag) {
  Land(Ashore::Island);
  LayOutKnownWay();
  LandExploreView& view = *LandExploreMain::me->ExploreView;
  auto pace = [&] {
    Ref<Object> slab = view.landExploreBG->BgMoveQueue.back();
    const float before = slab->Pos().x;
    Loop::Steps(25);
    return 2 * (before - slab->Pos().x);
  };
  EXPECT_EQ(std::ssize(view.LandRoles), 1 + Party().GetSoliderCount() / 4);
  EXPECT_NEAR(pace(), 2, 0.01);
  Tap("BagPackBtn");
  EXPECT_EQ(pace(), 0);
  Tap("BagPack/ConfirmBtn");
  EXPECT_NEAR(pace(), 2, 0.01);

  Tap("MoveBtn");
  EXPECT_FALSE(Usable("MoveBtn") || Usable("GiveUpBtn") || Usable("BagPackBtn"));
  EXPECT_NEAR(pace(), 5, 0.01);
  Loop::Steps(120);
  EXPECT_FALSE(Shows("EventIcon"));
  Loop::Steps(10);
  EXPECT_TRUE(Shows("EventIcon"));
  Await([] { return Shows("LandEventSfx"); });
  EXPECT_EQ(Reads("LandEventSfx"), "遭遇事件");
  EXPECT_EQ(pace(), 0);
  EXPECT_EQ(Way().Process, 0);
  Await([] { return Shows("LandEventsSimple"); });
  EXPECT_EQ(Way().Process, 3);
}

TEST_F(ExploreWalk, NobodyWalksOnBeforeTheLootOfAFightIsTaken) {
  Land(Ashore::Island);
  LayOutKnownWay();
  Way().Process = 7;
  Step();
  Fight(true);
  Await([] { return Usable("LandEventsResult/root/ConfirmBtn") != nullptr; });
  Seen::ByPath("MoveBtn").at(0)->Get<Button>()->Press();
  Loop::Steps(700);
  EXPECT_EQ(Way().Process, 12);
  EXPECT_NEAR(Seen::ByPath("ExplorePanel/Progress").at(0)->Get<Slider>()->Value(), 12 * 0.04731 + 0.04, 1e-5);
  TakeLoot();
  EXPECT_EQ(Party().Mats.Get(Loot), 100);
  EXPECT_TRUE(Usable("MoveBtn"));
}

TEST_F(ExploreWalk, AnotherTryMeetsTheSameWithFullTeamsAndEmptyHands) {
  Land(Ashore::Village);
  const int soldiers = Party().GetSoliderCount(), sailors = Fleet().GetSailorAmount().Cur;
  WalkToTheBoss();
  Tap("GiveUpBtn");
  Tap("KeldHintChoicePanel/root/LeftBtn");
  Step();
  Fight(false);
  Tap("AgainBtn");
  ASSERT_TRUE(Await([] { return Usable("MoveBtn") != nullptr; }));
  EXPECT_EQ(Way().Process, 0);
  EXPECT_EQ(Party().GetSoliderCount(), soldiers);
  EXPECT_EQ(Fleet().GetSailorAmount().Cur, sailors);
  EXPECT_EQ(Game().PlayerRoleData->Wallet, 9);
  EXPECT_TRUE(Party().Mats.Empty());
  Step();
  EXPECT_EQ(Party().Mats.Get(Loot), 1);
}

}  // namespace
}  // namespace KeldSea
