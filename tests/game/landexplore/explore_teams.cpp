// Forming the teams of a landing party, on its real panels.
#include "battle/land/LandTrial.h"
#include "fixtures/by_sight.h"
#include "fixtures/game_screen.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/team/LandTeamSelectBtn.h"
#include "game/landexplore/team/LandTeamUI.h"
#include "game/state/TheGame.h"
#include "ui/fleet/KeldFleetMgrUI.h"

namespace KeldSea {
namespace {

using namespace BySight;

class ExploreTeams : public GameScreen {
 protected:
  // Three captains aboard, nobody in the party.
  void SetUp() override {
    GameScreen::SetUp();
    LandTrial("v1a1").Muster({"8001", "8002"});
    MyFleet().SetMaxShipCount(3);
    Party().ClearAll();
  }
  static LandExploreTeamData& Party() { return *MyFleet().LandTeam; }
  void Open(int sailors) {
    for (auto& ship : MyFleet().GetShipDatas()) {
      ship->SetSailorCount(std::min(sailors, ship->SailorAmount.Max));
      sailors -= ship->SailorAmount.Cur;
    }
    ASSERT_EQ(sailors, 0);
    screen = LandTeamUI::CreatMe(nullptr, Game().FleetData, Note("start"), Note("exit"));
  }
  static void Card(int number) {
    const std::string path = Format("TeamArea/ExploreLeaderBtn[{0}]/root/BG", number);
    Seen::ScrollTo(Seen::ByPath(path).at(0));
    Tap(path);
  }
  static void AddTeam(int slot, int card) {
    Card(slot);
    Card(card);
    Tap("root/Btn_Ok");
    Tap("Buttons/Btn_Ok");
  }
  static void Slide(float to) { Seen::ByPath("TroopNum/Slider").at(0)->Get<Slider>()->SetValue(to); }
  static bool Refused(const std::string& words) {
    bool said = !Seen::ByText(words).empty();
    Tap("KeldHintPanel/root/ConfirmBtn");
    return said;
  }
  static std::string Free() { return Reads("FleetInfo/Sailor/text"); }

  Ref<LandTeamUI> screen;
};

TEST_F(ExploreTeams, SoldiersArePaidWithFreeSailorsAndWrittenOnlyAtTheStart) {
  Game().GetMySailorData("8001")->LandTroopAbi =
      std::make_shared<LandTroopAbilityAdata>(std::string("s0075"));  // two sailors for each
  Open(14);
  Card(1);
  EXPECT_EQ(Seen::ByPath("TeamArea/ExploreLeaderBtn").size(), 3u);
  Card(3);
  Tap("root/Btn_Ok");
  EXPECT_FALSE(Shows("Btn_Down") || Shows("Btn_Change"));
  EXPECT_EQ(Reads("TroopNum/num"), "10/10");
  Slide(6.5f);
  EXPECT_EQ(Reads("TroopNum/num"), "6/10");
  Tap("Buttons/Btn_Ok");
  EXPECT_EQ(Free(), "8/14");
  Card(2);
  EXPECT_EQ(Seen::ByPath("TeamArea/ExploreLeaderBtn").size(), 2u) << "she leads a team already";
  Card(2);
  Tap("root/Btn_Ok");
  EXPECT_EQ(Reads("TroopNum/num"), "4/4");
  Tap("Buttons/Btn_Ok");
  Card(3);
  Tap("root/Btn_Ok");
  EXPECT_TRUE(Refused("水手数量不足！"));
  Tap("root/Btn_Return");
  Card(1);
  EXPECT_EQ(Reads("TroopNum/num"), "6/6") << "its own soldiers count as free";
  Slide(1);
  Tap("root/Btn_Return");
  EXPECT_EQ(Free(), "0/14");

  EXPECT_EQ(Party().GetTeamOnCount(), 0);
  Tap("root/Btn_Ok");
  EXPECT_EQ(log, "") << "a third captain stays aboard";
  Tap("KeldHintChoicePanel/root/RightBtn");
  EXPECT_EQ(log, "start ");
  EXPECT_EQ(Party().BattleTeams[1]->CapId + Party().BattleTeams[2]->CapId, "80028001");
  EXPECT_EQ(Party().TotalSailorCount.ToString(), "14/14");
  EXPECT_FALSE(screen);
  EXPECT_TRUE(KeldUIManager::IsUIEmpty());
}

TEST_F(ExploreTeams, TheLastCaptainsComeBackWithoutSoldiersAndShareThemOutPastAFreeSlot) {
  Party().SetBattleTeam(2, std::make_shared<LandExploreBattleTeam>("8001"));
  Party().SetBattleTeam(5, std::make_shared<LandExploreBattleTeam>("8002"));
  Open(9);
  Tap("root/Btn_Ok");
  EXPECT_TRUE(Refused("海员发起了抗议"));
  Tap("root/Btn_Deploy");
  Tap("root/Btn_Ok");
  Tap("KeldHintChoicePanel/root/RightBtn");
  EXPECT_EQ(Party().BattleTeams[2]->HeadCount.ToString(), "5/5");
  EXPECT_EQ(Party().BattleTeams[5]->HeadCount.ToString(), "4/4") << "she keeps her place in the formation";
}

TEST_F(ExploreTeams, WhoHasLeftTheFleetLeadsNobodyAshore) {
  const SimpleCallback ways[] = {
      [&] { KeldFleetMgrUI::CreatMe(ui->UIRoot.Get(), {})->Leave(); },  // for a battle of the war fleet
      [] { Reload(); },                                                 // saved by an earlier edition
  };
  for (auto& way : ways) {
    Party().SetBattleTeam(1, std::make_shared<LandExploreBattleTeam>("8001"));
    Party().SetBattleTeam(2, std::make_shared<LandExploreBattleTeam>("8002"));
    for (auto& ship : MyFleet().GetShipDatas())
      if (ship->Cap == "8001") MyFleet().RemoveCap(ship);
    way();
    Open(20);
    EXPECT_EQ(screen->teamList[0]->CapId, "8002");
    EXPECT_FALSE(screen->teamList[1]);
    screen->Kill();
  }
}

TEST_F(ExploreTeams, ATeamChangesItsCaptainOrIsTakenOffAndLeavingWritesNothing) {
  Open(20);
  EXPECT_FALSE(Seen::ByPath("root/Btn_Deploy").at(0)->Get<Button>()->Interactable());
  EXPECT_TRUE(Reads("ExploreLeaderBtn[4]/root/Lock").starts_with("总督府"));
  Tap("root/Btn_Ok");
  EXPECT_TRUE(Refused("一个人都不带吗"));
  AddTeam(1, 2);
  Card(1);
  Tap("Btn_Change");
  Tap("root/Btn_Return");
  Tap("Btn_Change");
  Card(2);
  Tap("root/Btn_Ok");
  Tap("Buttons/Btn_Ok");
  EXPECT_EQ(screen->teamList[0]->CapId, "8002");
  Card(1);
  Tap("Btn_Down");
  EXPECT_EQ(Free(), "20/20");
  AddTeam(2, 1);
  Tap("root/Btn_Cancel");
  EXPECT_EQ(log, "exit ");
  EXPECT_EQ(Party().GetTeamOnCount(), 0);
  EXPECT_TRUE(KeldUIManager::IsUIEmpty());
}

TEST_F(ExploreTeams, ACardThatAddsATeamHearsNoTapWhileItIsLocked) {
  auto* card = AddLandTeamWidget::CreatMe(ui->UIRoot.Get(), Note("add"));
  EXPECT_FALSE(On(card->object(), "Lock"));
  Press(card->object(), "Button");
  card->Show(true);
  EXPECT_TRUE(On(card->object(), "Lock"));
  Press(card->object(), "Button");
  EXPECT_EQ(log, "add ");
}

}  // namespace
}  // namespace KeldSea
