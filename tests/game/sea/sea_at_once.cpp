// What comes in the same step of a voyage: one speaks after the other, and none of them is lost.
#include "fixtures/by_sight.h"
#include "fixtures/sea_fixture.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldFloatingData.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/sea/scene/KeldFloatingView.h"
#include "game/sea/scene/SeaBattleDialog.h"
#include "game/state/KeldScene.h"
#include "game/state/KeldSeason.h"
#include "ui/framework/boxes/KeldHintChoicePanel.h"
#include "ui/map/notices/KeldSeasonReportPanel.h"
#include "ui/map/notices/SeaEventResultPanel.h"

namespace KeldSea {
namespace {

class SeaAtOnce : public SeaTest {
 protected:
  static constexpr Vector2 Island{71, 30};
  static constexpr const char* Leave = "TalkChoice_Cost/NoBtn";

  static void PutPirates() {
    Record().AddPirateFleet(std::make_shared<KeldNpcFleetData>("1", "27111", "", Island));
  }
  static Shared<KXEventData> PutIsland() {
    auto island = std::make_shared<KXEventData>("e2", KeldConfig::KXEventCfgDic["e2"].Keys().at(0));
    island->SetPos(Island);
    Record().AddKXEvent(island);
    return island;
  }
  static std::string Scene() { return Global::Main->sceneMgr->CurSceneName; }

  static void PutIn() {
    const Vector2 port = KeldWorldData::me->GetPortData("7015")->Pos;
    Ship().SetPos(port.x, port.y - 1.7f);
    Loop::Steps(1);
    Frames(60);
  }
  static void ReadTheReport() {
    ASSERT_TRUE(Says(KeldSeasonTools::ShowSeasonReportTalk));
    while (KeldDialog::Me) KeldDialog::Me->OnClick(), Loop::Frame();
    ASSERT_TRUE(KeldUIManager::CheckPanel<KeldSeasonReportPanel>());
    BySight::Tap("SeasonReport/root/QuitBtn");
  }
};

TEST_F(SeaAtOnce, AnIslandAndPiratesSpeakOneAfterTheOther) {
  PutPirates();
  auto island = PutIsland();
  Sail();
  Ship().SetPos(Island.x, Island.y);
  Loop::Steps(2);
  EXPECT_TRUE(island->CheckOccupy());
  EXPECT_FALSE(SeaBattleDialog::me);
  while (!BySight::Usable(Leave)) BySight::Tap("NpcChat/background_btn");
  BySight::Tap(Leave);
  Loop::Steps(1);
  EXPECT_FALSE(island->CheckOccupy());
  ASSERT_TRUE(SeaBattleDialog::me);
}

TEST_F(SeaAtOnce, AnIslandWaitsForTheEndOfAFightWithPirates) {
  auto island = PutIsland();
  Sail();
  Ship().SetPos(Island.x, Island.y);
  Ship().UpdatePos();
  KeldFloating::CreatMe({"5", Island, "27111"});
  Loop::Steps(1);
  EXPECT_FALSE(island->CheckOccupy());
  SeaBattleDialog::me->OnFight();
  Frames(60);
  ASSERT_EQ(Scene(), "SeaBattleScene");
  EXPECT_FALSE(island->CheckOccupy());
  KeldSceneTools::LoadingLastScene(SimpleCallback());
  Frames(60);
  EXPECT_TRUE(island->CheckOccupy()) << "it asks now";
}

TEST_F(SeaAtOnce, AnIslandPaysBeforePiratesWhoLiveThereSpeak) {
  PutPirates(), PutPirates();
  auto island = PutIsland();
  Game().SetPos(Island);
  Sail();
  KeldGameEvent::EnterEventLandBattle(island);
  Frames(60);
  ASSERT_EQ(Scene(), "LandExploreScene");
  KeldGameEvent::EventLandBattleWin(island);
  Frames(60);
  ASSERT_TRUE(KeldUIManager::CheckPanel<SeaEventResultPanel>());
  EXPECT_FALSE(SeaBattleDialog::me);
  EXPECT_EQ(KeldSeaMain::me->PirateFleets.size(), 2u);
  for (int i = 0; i < 3; ++i) BySight::Tap("SeaEvents/root/ConfirmBtn");
  Quiet();
  Loop::Steps(2);
  EXPECT_TRUE(SeaBattleDialog::me);
  EXPECT_TRUE(KeldSeaMain::me->PirateFleets.empty()) << "one speaks for both";
}

TEST_F(SeaAtOnce, AnIslandThatBeatTheFleetDoesNotAskAgainAtOnce) {
  auto island = PutIsland();
  Game().SetPos(Island);
  Sail();
  ASSERT_TRUE(island->CheckOccupy());
  KeldGameEvent::EnterEventLandBattle(island);
  Frames(60);
  KeldGameEvent::EventLandBattleLoss(island);
  Frames(60);
  for (int i = 0; i < 3; ++i) BySight::Tap("SeaEvents/root/ConfirmBtn");
  Loop::Steps(2);
  EXPECT_FALSE(island->CheckOccupy());
}

TEST_F(SeaAtOnce, ASeasonIsReportedBeforeTheFleetPutsIn) {
  Sail();
  Ship().SetCanEnterPort();
  KeldSeasonTools::SeasonAccount();
  PutIn();
  ASSERT_EQ(Scene(), "KeldSeaScene");
  ReadTheReport();
  Frames(60);
  EXPECT_EQ(Scene(), "KeldPortScene");
}

TEST_F(SeaAtOnce, ASeasonIsReportedBeforeTheFleetLeavesTheSea) {
  Sail();
  Ship().CanLeaveSea = true;
  Ship().SetPos(57.2f, Ship().fleetView->MoveRect.yMax() - 0.2f);
  KeldSeasonTools::SeasonAccount();
  Ship().MovingUpdate();  // the calendar comes first in a step
  EXPECT_FALSE(KeldUIManager::CheckPanel<KeldHintChoicePanel>());
  ReadTheReport();
  Loop::Steps(1);
  EXPECT_TRUE(KeldUIManager::CheckPanel<KeldHintChoicePanel>());
}

TEST_F(SeaAtOnce, ASeasonIsReportedBeforeAnAmbush) {
  Sail();
  KeldSeasonTools::SeasonAccount();
  KeldFloating::CreatMe({"5", Island, "27111"});
  EXPECT_FALSE(SeaBattleDialog::me);
  ReadTheReport();
  Loop::Steps(1);
  EXPECT_TRUE(SeaBattleDialog::me);
}

TEST_F(SeaAtOnce, ALostFleetPutsInNowhere) {
  Sail();
  Ship().SetCanEnterPort();
  Fleet().LossSailor(Fleet().GetSailorAmount().Cur);
  PutIn();
  EXPECT_EQ(Scene(), "KeldSeaScene");
  EXPECT_TRUE(Says("20005"));
}

}  // namespace
}  // namespace KeldSea
