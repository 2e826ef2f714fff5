// Raising sailors: what it takes, what it costs, and what the screens say when something is missing.
#include "fixtures/game_screen.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldSailorProgressMgr.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/widgets/KeldCostItem.h"
#include "ui/framework/widgets/KeldFilterWidget.h"
#include "ui/sailor/KeldAtlasSailorWidget.h"
#include "ui/sailor/KeldFragSingleConvertWidget.h"
#include "ui/sailor/KeldSailorAbilityUpPanel.h"
#include "ui/sailor/KeldSailorDetailPanel.h"
#include "ui/sailor/KeldSailorGeneralPanel.h"
#include "ui/sailor/KeldSailorRecordPanel.h"
#include "ui/sailor/KeldSailorSkillInfoPanel.h"
#include "ui/sailor/KeldSailorStarUpPanel.h"

namespace KeldSea {
namespace {

using Mgr = KeldSailorProgressMgr;

class SailorScreens : public GameScreen {
 protected:
  void SetUp() override {
    GameScreen::SetUp();
    KeldGameUtils::UseMat(KeldConfig::GoldID, -KeldGameUtils::GetMatCount(KeldConfig::GoldID), false);
    hero = Game().GetMySailorData("8070");
  }
  static void Give(const char* mats) { KeldGameUtils::GetMats(KeldGameUtils::GetMatsDic(mats), false); }
  static int Held(const char* mat) { return KeldGameUtils::GetMatCount(mat); }
  void RaiseTo(int level) {
    while (hero->lv < level) hero->LevelUp();
  }
  std::string Names(KeldSailorGeneralPanel* list) {
    std::string names;
    for (auto& card : list->WidgetList)
      if (card->object()->ActiveSelf()) names += card->SailorId + " ";
    return names;
  }
  Shared<KeldSailorData> hero;
};

TEST_F(SailorScreens, LevelsCostGoldAndBooksUntilAStarIsDue) {
  Give("1011,100");
  EXPECT_FALSE(Mgr::CheckSialorLvUp(hero));  // books alone do not do
  Give("6601,500");
  ASSERT_TRUE(Mgr::CheckAllSailorLvlUp());
  Mgr::SailorLevelUp(hero);
  EXPECT_EQ(hero->lv, 2);
  EXPECT_EQ(Held("6601"), 0);
  EXPECT_EQ(Held("1011"), 98);

  RaiseTo(10);
  Give("6601,15000");
  EXPECT_FALSE(Mgr::CheckSialorLvUp(hero));
  EXPECT_FALSE(Mgr::CheckSailorStarUp(hero));
  Give("2011,8");
  ASSERT_TRUE(Mgr::CheckSailorStarUp(hero));
  Mgr::SailorStarUp(hero);
  EXPECT_EQ(hero->star, 2);
  EXPECT_EQ(Held("6601") + Held("2011"), 0);
  EXPECT_TRUE(hero->CanLevelUp());
}

TEST_F(SailorScreens, AStarTakesWhatTheSheetNames) {
  auto* sheet = KeldUIManager::CreatePanel<KeldSailorStarUpPanel>(ui->UIRoot.Get());
  sheet->Init(hero, {});
  for (int star : {2, 3}) {
    RaiseTo(KeldConfig::SailorLvStarDic.Get(star - 1));
    Frames(1);
    for (auto* item : sheet->object()->GetAllBelow<KeldCostItem>())
      KeldGameUtils::GetMat(item->ID, item->Num, false);
    sheet->OnStarUpClick();
    EXPECT_EQ(hero->star, star);
    EXPECT_EQ(Held("6601") + Held("2011"), 0);
  }
}

TEST_F(SailorScreens, SkillsAreLearntFromWhatIsToldOfTheSailor) {
  RaiseTo(8);
  Give("6601,25000;SA8070,5;SA8069,30");
  EXPECT_FALSE(Mgr::CheckSailorSkillUp(hero, hero->SeaSkillAbi));
  Give("SA8070,2");
  ASSERT_TRUE(Mgr::CheckSailorSkillUp(hero, hero->SeaSkillAbi));
  std::string before = hero->SeaBattleSkill();
  Mgr::SailorSkillUp(hero, hero->SeaSkillAbi);
  EXPECT_EQ(hero->SeaSkillAbi->Lv, 2);
  EXPECT_NE(hero->SeaBattleSkill(), before);
  EXPECT_EQ(KeldPlayerRoleData::me->SailorMatCount("8070"), 1);
  EXPECT_EQ(KeldPlayerRoleData::me->SailorMatCount("8069"), 30);
}

TEST_F(SailorScreens, ConversionsGiveBackWhatWasInvested) {
  Give("SA8001,30");
  KeldGameUtils::CompoundSailor("8001");
  auto guard = Game().GetMySailorData("8001");
  guard->LevelUp();
  guard->LevelUp();
  Mgr::ConvertSailor(guard);  // no gold
  EXPECT_TRUE(KeldPlayerRoleData::me->CheckOwnSailor("8001"));
  int books = Held("1011");
  Give("6601,60000");
  Mgr::ConvertSailor(guard);
  EXPECT_FALSE(KeldPlayerRoleData::me->CheckOwnSailor("8001"));
  EXPECT_EQ(KeldPlayerRoleData::me->SailorMatCount("8001"), 30);
  EXPECT_EQ(Held("1011"), books + 4);
  EXPECT_EQ(Held("6601"), 0);

  Give("6601,200000");
  Mgr::ConvertSailor(hero);  // serves in the fleet
  EXPECT_EQ(Held("6601"), 200000);
  auto friendOfHers = Game().GetMySailorData("8069");
  while (friendOfHers->lv < 3) friendOfHers->LevelUp();
  Mgr::ConvertMainRoler(friendOfHers);
  EXPECT_EQ(friendOfHers->lv, 1);
  EXPECT_EQ(Held("1011"), books + 8);
  EXPECT_EQ(KeldPlayerRoleData::me->SailorMatCount("8069"), 0);
  EXPECT_TRUE(KeldPlayerRoleData::me->CheckOwnSailor("8069"));
}

TEST_F(SailorScreens, TheListShowsWhoIsThereAndWhoCouldCome) {
  Give("SA8001,30;SA8003,12");
  auto* list = KeldUIManager::CreatePanel<KeldSailorGeneralPanel>();
  list->Init(Note("closed"));
  EXPECT_EQ(Shown(list->object(), "root/Count/num"), "3/5");
  std::string all = Names(list);
  EXPECT_EQ(all.substr(0, 5), "8070 ");     // serves already
  EXPECT_EQ(all.substr(15), "8001 8003 ");  // who can join comes first
  list->ShowFilterSailor("Free");
  EXPECT_EQ(Names(list), all.substr(5));
  list->ShowFilterSailor("A");
  EXPECT_EQ(Names(list), "8003 ");
  list->ShowFilterSailor("All");

  list->WidgetList[3]->ForceClick();
  auto* sheet = list->DetailPanel.Get();
  EXPECT_FALSE(list->object()->ActiveSelf());
  EXPECT_EQ(sheet->MidBtnKey, KeldSailorDetailPanel::MidButtonKey_Merge);
  sheet->ForceClickMid();
  Frames(2);
  EXPECT_TRUE(KeldPlayerRoleData::me->CheckOwnSailor("8001"));
  EXPECT_EQ(Shown(list->object(), "root/Count/num"), "4/5");
  EXPECT_TRUE(list->object()->ActiveSelf());

  list->WidgetList.back()->ForceClick();
  KeldGameUtils::ConvertSailorFrag("8003", 12);  // nothing is told of them any more
  list->DetailPanel->OnExit();
  EXPECT_EQ(Shown(list->object(), "root/Count/num"), "4/4");
  list->OnRetrunClick();
  EXPECT_EQ(log, "closed ");
}

TEST_F(SailorScreens, OnlyWhoCanComeIsTicked) {
  Give("SA8001,30");
  auto* list = KeldUIManager::CreatePanel<KeldSailorGeneralPanel>();
  list->Init({});
  auto& card = *list->WidgetList.back();
  EXPECT_TRUE(On(card.object(), "Frag/ArrowUp"));
  card.ForceClick();
  KeldGameUtils::ConvertSailorFrag("8001", 1);
  list->DetailPanel->OnExit();
  EXPECT_FALSE(On(card.object(), "Frag/ArrowUp"));
}

TEST_F(SailorScreens, OnlyAnotherFilterBringsTheListBackToItsTop) {
  auto* book = KeldUIManager::CreatePanel<KeldSailorRecordPanel>();
  auto* list = book->object()->GetBelow<ScrollArea>();
  list->SetPlace(1);
  book->FilterWidget->ShowCur();  // as after a look at somebody
  EXPECT_EQ(list->Place(), 1);
  book->FilterWidget->OnBtnSelect(book->FilterWidget->BtnList[1].Get());
  EXPECT_EQ(list->Place(), 0);
}

TEST_F(SailorScreens, WhoIsNotMetYetStaysASketchAfterALookAtSomebody) {
  auto* book = KeldUIManager::CreatePanel<KeldSailorRecordPanel>();
  auto& card = *book->WidgetList.back();
  const auto ground = [&card] { return card.object()->Find<Image>("BG")->GetSprite()->path; };
  EXPECT_EQ(ground(), "Sprite/UI/theme/paper");
  card.ForceClick();
  book->DetailPanel->OnExit();
  EXPECT_EQ(ground(), "Sprite/UI/theme/paper");
}

TEST_F(SailorScreens, AnAbilityRisesWhenLevelAndMaterialsAllow) {
  auto* panel = KeldUIManager::CreatePanel<KeldSailorAbilityUpPanel>(ui->UIRoot.Get());
  panel->Init(hero, 1, Note("closed"));
  auto& ability = hero->SailorAbillityDic[1];
  Give("2011,4;6601,12000");
  RaiseTo(4);
  panel->OnSkillUpClick();  // one level too early
  EXPECT_EQ(Held("6601"), 12000);
  RaiseTo(5);
  KeldGameUtils::UseMat(KeldConfig::GoldID, -1, false);
  panel->OnSkillUpClick();  // a coin is missing
  EXPECT_EQ(ability->Lv, 1);
  EXPECT_EQ(Held("2011"), 4);
  Give("6601,1");
  panel->OnSkillUpClick();
  EXPECT_EQ(ability->Lv, 2);
  EXPECT_EQ(Held("2011") + Held("6601"), 0);
  EXPECT_EQ(Shown(panel->object(), "root/Popup/BG/Levels/Cur"), "2阶");
  ability->UpdateMaxLv(50);
  while (ability->CanLevelUp()) ability->LvUp();
  panel->RefreshInfo();
  EXPECT_TRUE(On(panel->object(), "root/Popup/BG/Cost/Max"));
  EXPECT_FALSE(On(panel->object(), "root/Popup/BG/Levels/arrow"));
}

TEST_F(SailorScreens, SkillsCanBeReadBesideTheirNextLevel) {
  auto* panel = KeldUIManager::CreatePanel<KeldSailorSkillInfoPanel>();
  panel->InitSeaSkill(hero->SeaSkillAbi);
  EXPECT_EQ(Shown(panel->object(), "root/Popup/Skill/Next/Level"), "<color=#37EC41>2</color>");
  EXPECT_FALSE(On(panel->object(), "root/Popup/LandSkill"));
}

TEST_F(SailorScreens, WordOfSomebodyBecomesAsMuchEssenceAsChosen) {
  Give("SA8003,17");
  auto* widget = KeldFragSingleConvertWidget::CreatMe(ui->UIRoot.Get(), "8003");
  widget->ConvertCallback = Note("done");
  for (int i = 0; i < 10; ++i) widget->OnSubCount();
  widget->OnAddCount();
  EXPECT_EQ(Shown(widget->object(), "root/BG/InputArea/NumInfor"), "8/17");
  widget->OnCheckoutClick();
  EXPECT_EQ(KeldPlayerRoleData::me->SailorMatCount("8003"), 9);
  EXPECT_EQ(Held("2012"), 8);
  EXPECT_EQ(log, "done ");
}

}  // namespace
}  // namespace KeldSea
