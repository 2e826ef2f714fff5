// Who taps twice, or on and on, in the real town: he gets what he tapped first and nothing besides.
#include "engine/draw/Camera.h"
#include "engine/ui/Canvas.h"
#include "fixtures/home_port.h"
#include "fixtures/kept.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldPubStoreTools.h"
#include "game/fleet/KeldSailorData.h"
#include "game/port/KeldTechTools.h"
#include "game/port/scene/KeldPortView.h"
#include "game/state/KeldForceData.h"
#include "game/trade/TreasureData.h"
#include "net/accounts/KeldSaveMgr.h"
#include "ui/map/hud/KeldWalletDetailPanel.h"
#include "ui/port/KeldTreasureTrade.h"
#include "ui/port/college/TechLvUpPanel.h"
#include "ui/sailor/KeldDrawItemInfoPanel.h"
#include "ui/sailor/KeldDrawResultPanel.h"
#include "ui/sailor/KeldDrawSailorMgr.h"
#include "ui/sailor/KeldFragStorePanel.h"
#include "ui/sailor/KeldSailorSkillUpPanel.h"
#include "ui/task/KeldAchRewardPanel.h"

namespace KeldSea {

namespace {

class QuickFingers : public HomePort {
 protected:
  // An ordinary double tap.
  static void TapTwice(const std::string& path) {
    Frames(14);
    const auto found = Seen::ByPath(path);
    ASSERT_FALSE(found.empty()) << path;
    const Vector2 at = Seen::Middle(found[0]);
    Tap(path);
    Frames(7);
    Touch(at);
    Frames(60);
  }
  static void Touch(Vector2 at) {
    Put(RawInput::Down, at);
    Put(RawInput::Up, at);
  }
  static void Enter(const char* building) {
    KeldPortMain::me->EnterBuilding(KeldPortMain::me->GetBuilding(building).get());
  }
};

TEST_F(QuickFingers, InTheTavernPayForOneSailor) {
  KeldGameUtils::GetMat(KeldConfig::GoldID, 10 * KeldConfig::GoldDrawCost, false);
  KeldUIManager::HideUI();
  KeldDrawSailorMgr::CreatMe(KeldUIManager::GetSceneUIRoot());
  Tap("Tabs/GoldDrawBtn");
  const int gold = Gold();
  TapTwice("CoinDrawPanel/root/DrawBtn");
  EXPECT_EQ(gold - Gold(), KeldConfig::GoldDrawCost);
  TapTwice("ItemInfoPanel/root/DrawBtn");
  EXPECT_EQ(gold - Gold(), 2 * KeldConfig::GoldDrawCost);
  TapTwice("ItemInfoPanel/root/CancelBtn");
  EXPECT_EQ(gold - Gold(), 2 * KeldConfig::GoldDrawCost);
  EXPECT_FALSE(Shows("ItemInfoPanel"));
}

TEST_F(QuickFingers, SellOneTreasureAndSeeTheNext) {
  auto& fleet = *Game().FleetData;
  for (const char* id : {"tr101", "tr102", "tr103"})
    fleet.AddTreasure(std::make_shared<TreasureData>(id, 0, ""));
  const int price = TreasureCalculator::CalculatorTreasureSellPrice(*fleet.GetTreasures()[0],
                                                                    KeldGameUtils::GetMainPortData()->PortId);
  KeldTreasureTrade::CreatMe(KeldUIManager::GetSceneUIRoot(), {});
  const auto listen = [] { KeldNpcChat::Me->OnClick(), KeldNpcChat::Me->OnClick(); };
  listen();
  Tap("出售");
  listen();
  const int gold = Gold();
  TapTwice("TreasureVillageSell/root/ChoiceSpot/TalkChoice_2/YesBtn");
  EXPECT_EQ(Gold() - gold, price);
  EXPECT_EQ(fleet.GetTreasures().size(), 2u);
}

TEST_F(QuickFingers, PayOnceWhereTheButtonStays) {
  auto hero = Game().GetMySailorData("8070");
  while (hero->lv < 22) hero->LevelUp();
  KeldForceData::Me->Level = 10;
  auto feast = KeldTechTools::GetTechLvDic("0")[2].front();
  feast->LevelUp();
  KeldPlayerRoleData::me->Wallet = 0;
  const auto points = KeldConfig::TechDotId, carrots = KeldConfig::CarrotId, word = "SA8070";
  for (auto* mat : {KeldConfig::GoldID, points, carrots, word}) KeldGameUtils::GetMat(mat, 500000, false);
  const struct {
    std::function<void()> open;
    const char *button, *mat;
    int price;
  } cases[] = {
      {[] { KeldUIManager::CreatePanel<KeldFragStorePanel>(); }, "FragStorePanel/root/Refresh/Btn", carrots,
       KeldConfig::RefreshStoreCost},
      {[] { KeldUIManager::CreatePanel<KeldWalletDetailPanel>(); }, "BagDetailPanel/root/YesBtn", carrots,
       KeldConfig::BuyWalletCost},
      {[&] { KeldUIManager::CreatePanel<TechLvUpPanel>()->SetData(feast); },
       "StudyUPGrade/root/Buttons/StudyBtn", points, 70},
      {[&] { KeldUIManager::CreatePanel<KeldSailorSkillUpPanel>()->Init(hero, hero->SeaSkillAbi, {}); },
       "SailorSkillUPGrade/root/Popup/BG/Layout/Button_Ok", word, 6},
  };
  for (auto& c : cases) {
    c.open();
    const int held = Have(c.mat);
    TapTwice(c.button);
    EXPECT_EQ(held - Have(c.mat), c.price) << c.button;
    KeldUIManager::CloseAll();
  }
}

TEST_F(QuickFingers, ReadWhichTitleIsTheirs) {
  int closed = 0;
  KeldUIManager::CreatKeldDialog(
      "30011", [&] { KeldUIManager::CreatePanel<KeldAchRewardPanel>()->ReturnCallback = [&] { ++closed; }; });
  const Vector2 middle = Canvas::ScreenSize() / 2;
  while (!Shows("AchieveReward")) Touch(middle), Frames(2);  // ten in a second
  Frames(7);
  Touch(middle);
  EXPECT_EQ(closed, 0);
  Frames(20);
  Touch(middle);
  Frames(30);
  EXPECT_EQ(closed, 1);
  EXPECT_FALSE(Shows("AchieveReward"));
}

// At leisure, and at the edge of the button, where what comes after it reaches furthest.
TEST_F(QuickFingers, WelcomeTheirGuestsAndInviteNoOther) {
  int invited = 0;
  const SimpleCallback invite = [&] { ++invited; };
  GachaSailorData guest("8070", "S", "", GachaType::NormalGacha);
  guest.SetUltraMax();
  const struct {
    std::function<void()> arrive;
    const char* again;
  } cases[] = {{[&] {
                  auto* table = KeldUIManager::CreatePanel<KeldDrawResultPanel>();
                  table->SetCallback({}, invite);
                  table->Init({guest, guest, guest});
                },
                "BottomArea/DrawBtn"},
               {[&] {
                  auto* one = KeldUIManager::CreatePanel<KeldDrawItemInfoPanel>();
                  one->SetCallback({}, invite);
                  one->Init(guest, KeldConfig::CarrotId, KeldConfig::DrawOneCost);
                },
                "ItemInfoPanel/root/DrawBtn"}};
  for (auto& c : cases) {
    c.arrive();
    Frames(60);
    const Vector2 welcome = Seen::Middle(Seen::ByPath("RoleInfoPanel/root/CancelButton").at(0));
    for (int taps = 0; taps < 10; ++taps) Touch(welcome + Vector2{0, 42}), Frames(50);
    EXPECT_TRUE(CanTap(c.again));
    EXPECT_EQ(invited, 0) << c.again;
    KeldUIManager::CloseAll();
  }
}

TEST_F(QuickFingers, LeaveASheetOfTheTavernTwiceAndPayForNothing) {
  const Kept online(KeldSaveMgr::IsOffline);
  KeldSaveMgr::IsOffline = true;
  const Kept account(KeldSaveMgr::MData);
  KeldSaveMgr::MData["gcarrot"] = "5";
  const auto carrots = KeldConfig::CarrotId;
  KeldGameUtils::GetMat(KeldConfig::GoldID, 10 * KeldConfig::GoldDrawCost, false);
  KeldGameUtils::GetMat(carrots, 10 * KeldConfig::DrawTenCost, false);
  KeldUIManager::HideUI();
  KeldDrawSailorMgr::CreatMe(KeldUIManager::GetSceneUIRoot());
  const struct {
    const char *tab, *open, *leave;
    Vector2 edge;  // from the button's middle to where it comes nearest to a dear one
  } cases[] = {
      {"Tabs/DrawBtn", "PickDrawPanel/root/OneBtn", "ItemInfoPanel/root/CancelBtn", {0, 48}},
      {"Tabs/DrawBtn", "PickDrawPanel/root/TenBtn", "BottomArea/CancelBtn", {0, 48}},
      {"Tabs/DrawBtn",
       "PickDrawPanel/root/ChanceBG",
       "PickDrawPanel/root/PoolInfoWidget/board/Confirm",
       {80, -38}},
      {"Tabs/GoldDrawBtn", "CoinDrawPanel/root/DrawBtn", "ItemInfoPanel/root/CancelBtn", {0, 48}},
      {"Tabs/GoldDrawBtn",
       "CoinDrawPanel/root/ChanceBG",
       "CoinDrawPanel/root/PoolInfoWidget/board/Confirm",
       {0, -38}},
      {"Tabs/StoreBtn", "FragStorePanel/root/SellBtn", "EssenceSellPanel/root/SellBtn", {0, -40}},
  };
  const auto leaveTwice = [&](const std::string& leave, Vector2 nearest) {
    const Vector2 edge = Seen::Middle(Seen::ByPath(leave).at(0)) + nearest;
    const int held = Have(carrots), gold = Gold();
    for (int taps = 0; taps < 2; ++taps) Touch(edge), Frames(60);
    EXPECT_FALSE(Shows(leave));
    EXPECT_EQ(Have(carrots), held);
    EXPECT_EQ(Gold(), gold);
  };
  for (auto& c : cases) {
    SCOPED_TRACE(c.open);
    Tap(c.tab);
    Tap(c.open);
    Frames(60);
    for (int guests = 0; guests < 10 && !CanTap(c.leave); ++guests)
      Tap("RoleInfoPanel/root/CancelButton"), Frames(90);
    leaveTwice(c.leave, c.edge);
  }
  Tap("Tabs/DrawBtn");
  KeldPubStoreTools::ShowExchangeCarrortPanel();
  Frames(60);
  leaveTwice("ExchangeCarrot/root/LeftBtn", {0, -40});
}

TEST_F(QuickFingers, EnterTheWharfAndPressNoButtonInThere) {
  const Vector2 door{230, 236};  // the room has a button there, too
  auto& town = *KeldPortMain::me;
  const Vector2 house = town.portView->object()->Find("body/Buildings/kxb_006")->Pos();
  Camera& camera = *Camera::Main();
  const Vector2 away = house - camera.ScreenToWorld(door) + Vector2{0, 0.5f};
  town.portView->BuildPortCamera->SetPos(camera.object()->Pos() + away);
  Frames(60);
  Touch(door);
  Frames(7);
  Touch(door);
  Frames(60);
  EXPECT_TRUE(CanTap("WharfIndoor/UI/GuardBtn"));
  Touch(door);
  Frames(60);
  EXPECT_FALSE(CanTap("WharfIndoor/UI/GuardBtn"));
}

TEST_F(QuickFingers, AtTheWharfThrowNothingOverboard) {
  Enter("kxb_006");
  const int food = Game().FleetData->FoodAmount.Cur;
  Tap("InfoDock/BG/Ratio/Button");
  Tap("ConsumRatio/root/Popup/Slide/add");
  TapTwice("ConsumRatio/root/Popup/Button_Ok");
  EXPECT_TRUE(Shows("Conmention"));
  EXPECT_EQ(Game().FleetData->FoodAmount.Cur, food);
}

TEST_F(QuickFingers, ReadTwoTalksInARowAndGiveNoAnswerUnread) {
  constexpr const char* Talk = "30011";
  int told = 0, answers = 0;
  const SimpleCallback answer = [&] { ++answers; };
  const auto ask = [&] {
    KeldDialog::CreateChoice(KeldGameUtils::GetKXTalks(Talk), "左", "右", answer, answer);
  };
  ask();
  while (!Shows("YesBtn")) KeldDialog::Me->OnClick();
  const Vector2 place = Seen::Middle(Seen::ByPath("YesBtn")[0]);
  KeldDialog::Me->Kill();
  Frames(20);

  const auto tap = [&] { Touch(place), Frames(2); };  // ten in a second
  KeldUIManager::CreatKeldDialog(Talk, [&] { ++told; });
  KeldUIManager::CreatKeldDialog(Talk, [&] { ++told, ask(); });
  for (int taps = 0; taps < 60 && !Shows("YesBtn"); ++taps) tap();
  EXPECT_EQ(told, 2);
  for (int taps = 0; taps < 10; ++taps) tap();
  EXPECT_EQ(answers, 0);
  Frames(20);
  tap();
  EXPECT_EQ(answers, 1);

  // Nor who reads on leisurely, until he rests.
  Frames(60);
  ask();
  for (int taps = 0; taps < 30; ++taps) Touch(place), Frames(20);
  EXPECT_TRUE(Shows("YesBtn"));
  EXPECT_EQ(answers, 1);
  Frames(30);
  Touch(place);
  EXPECT_EQ(answers, 2);
}

}  // namespace

}  // namespace KeldSea
