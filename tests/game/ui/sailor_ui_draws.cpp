// Looking for sailors: what it costs, who comes, and what becomes of those who are there already.
#include "engine/base/Number.h"
#include "fixtures/game_screen.h"
#include "game/fleet/GachaMgr.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldPolicyData.h"
#include "game/state/KeldGameUtils.h"
#include "net/accounts/KeldSaveMgr.h"
#include "ui/sailor/GoldDrawSailorPanel.h"
#include "ui/sailor/KeldConvertSelectWidget.h"
#include "ui/sailor/KeldDrawItemInfoPanel.h"
#include "ui/sailor/KeldDrawResultPanel.h"
#include "ui/sailor/KeldDrawRewardBtn.h"
#include "ui/sailor/KeldDrawSailorMgr.h"
#include "ui/sailor/KeldDrawSailorPanel.h"
#include "ui/sailor/KeldGetRoleInfoPanel.h"

namespace KeldSea {
namespace {

class SailorDraws : public GameScreen {
 protected:
  void SetUp() override {
    GameScreen::SetUp();
    KeldSaveMgr::IsOffline = true;
    Game().PolicyData->SetConverStr("");
    host = KeldDrawSailorMgr::CreatMe(ui->UIRoot.Get());
    host->SetQuitCb(Note("quit"));
  }
  void TearDown() override {
    Game().PolicyData->SetConverStr("");
    KeldSaveMgr::IsOffline = false;
    GameScreen::TearDown();
  }
  static int Carrots() { return KeldGameUtils::GetMatCount(KeldConfig::CarrotId); }
  // Greets everybody who is worth it, until the table is full.
  static int GreetAll(KeldDrawResultPanel* table) {
    int greeted = 0;
    for (int i = 0; i < 400 && !On(table->object(), "root/BottomArea"); ++i) {
      if (auto* card = KeldUIManager::GetPanel<KeldGetRoleInfoPanel>()) {
        card->OnReturnClick();
        ++greeted;
      }
      Frames(1);
    }
    return greeted;
  }
  Ref<KeldDrawSailorMgr> host;
};

TEST_F(SailorDraws, TheFirstIsFreeThenCarrotsCount) {
  auto* panel = host->DrawSailorPanel.Get();
  size_t crew = Game().GetAllSailors().size();
  EXPECT_EQ(Shown(panel->object(), "root/OneBtn/cost/num"), "免费");
  panel->DrawOne();
  EXPECT_EQ(Game().GetAllSailors().size(), crew + 1);
  EXPECT_FALSE(panel->object()->ActiveSelf());
  panel->OneDrawPanel->OnRedrawClick();  // costs carrots
  EXPECT_EQ(Game().GetAllSailors().size(), crew + 1);
  panel->OneDrawPanel->OnReturnClick();
  EXPECT_EQ(Shown(panel->object(), "root/OneBtn/cost/num"), "<color=#FF0000>120</color>");

  KeldGameUtils::GetMat(KeldConfig::CarrotId, 1319, false);
  panel->DrawOne();
  panel->OneDrawPanel->OnReturnClick();
  panel->DrawTen();
  EXPECT_EQ(Carrots(), 1199);
  EXPECT_FALSE(panel->TenDrawPanel);
}

TEST_F(SailorDraws, TenComeOneAfterTheOther) {
  KeldGameUtils::GetMat(KeldConfig::CarrotId, 1200, false);
  auto* panel = host->DrawSailorPanel.Get();
  panel->DrawTen();
  auto* table = panel->TenDrawPanel.Get();
  EXPECT_EQ(table->RewardBtns.size(), 1u);
  int greeted = GreetAll(table), rare = 0;
  for (auto& result : table->PoolRewards) {
    EXPECT_TRUE(KeldPlayerRoleData::me->CheckOwnSailor(result.ID));
    rare += KeldGameUtils::CheckDrawSailorShowFlash(result);
  }
  EXPECT_EQ(table->RewardBtns.size(), 10u);
  EXPECT_EQ(greeted, rare);
  EXPECT_GE(rare, 1);
  table->ClosePanel();
  EXPECT_TRUE(panel->object()->ActiveSelf());
}

// Only fragments that this draw brought are converted, never those the player had before.
TEST_F(SailorDraws, SparesBecomeEssenceWhenThePlayerWantsIt) {
  auto* panel = host->DrawSailorPanel.Get();
  panel->OnConvertClick();
  auto* board = host->object()->GetAllBelow<KeldConvertSelectWidget>().at(0);
  board->OnButtonClick("B");
  board->OnButtonClick("A");
  board->OnButtonClick("A");
  board->Kill();
  EXPECT_TRUE(On(panel->object(), "root/ConvertBtn/Text/ON"));
  EXPECT_TRUE(GoldDrawSailorPanel::GetTimeInfo().ends_with("自动转化：开")) << "for those who cost gold, too";

  auto* card = KeldDrawRewardBtn::CreatMe(ui->UIRoot.Get(),
                                          GachaSailorData("8001", "B", "t1", GachaType::NormalGacha));
  KeldGameUtils::GetMats({{"SA8001", 70}}, false);
  KeldGameUtils::CompoundSailor("8001");
  GachaSailorData result = card->RewardData;
  result.SetUltraMax();
  KeldDrawItemInfoPanel::ConvertSpare(*card, result);  // came in person
  EXPECT_EQ(KeldPlayerRoleData::me->SailorMatCount("8001"), 40);
  result.Spare = 30;
  KeldDrawItemInfoPanel::ConvertSpare(*card, result);
  EXPECT_EQ(KeldPlayerRoleData::me->SailorMatCount("8001"), 10);
  EXPECT_EQ(KeldGameUtils::GetEssenceCount("B"), 30);
  Game().PolicyData->SetConverStr("A");
  KeldDrawItemInfoPanel::ConvertSpare(*card, result);
  EXPECT_EQ(KeldPlayerRoleData::me->SailorMatCount("8001"), 10) << "those of other ranks stay";
}

TEST_F(SailorDraws, GoldBuysFiveADay) {
  host->OpenGoldDrawPanel();
  EXPECT_FALSE(host->DrawSailorPanel->object()->ActiveSelf());
  auto* panel = host->GoldDrawPanel.Get();
  int gold = KeldGameUtils::GetMatCount(KeldConfig::GoldID);
  panel->GoldDraw();
  EXPECT_FALSE(panel->OneDrawPanel) << "a new game has too little";
  KeldGameUtils::GetMat(KeldConfig::GoldID, 6 * KeldConfig::GoldDrawCost - gold, false);
  panel->GoldDraw();
  for (int i = 0; i < 5; ++i) {
    if (auto* greeting = KeldUIManager::GetPanel<KeldGetRoleInfoPanel>()) greeting->OnReturnClick();
    panel->OneDrawPanel->OnRedrawClick();
  }
  EXPECT_EQ(KeldGameUtils::GetMatCount(KeldConfig::GoldID),
            KeldConfig::GoldDrawCost);  // the sixth was refused
  EXPECT_FALSE(Game().Gacha->CheckHaskGoldDraw());
  panel->OneDrawPanel->OnReturnClick();
  host->Kill();
  EXPECT_EQ(log, "quit ");
  EXPECT_FALSE(KeldUIManager::CheckPanel<KeldDrawSailorPanel>());
}

}  // namespace
}  // namespace KeldSea
