// Caravans on screen: what the bottom bar shows of them, how one is sent, and that a run is paid once.
#include "config/KeldConfig.h"
#include "fixtures/game_screen.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameUtils.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"
#include "ui/framework/talks/KeldDialog.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/map/lists/TradeInfoWidget.h"
#include "ui/trade/KeldTradeInfoWidget.h"
#include "ui/trade/KeldTradeWidget.h"
#include "ui/trade/TradeSetDialog.h"
#include "ui/trade/TradeSettingWidget.h"

using namespace KeldSea;

namespace {

const std::string Home = KeldConfig::MainPort, Near = "7017", Far = "7028";
using State = TradeTeamState;

class TradeScreens : public GameScreen {
 protected:
  using Team = Shared<TradeTeamData>;

  void SetUp() override {
    GameScreen::SetUp();
    for (auto& port : {Home, Near, Far}) {
      Port(port).SetBuild();
      Port(port).SetVisited();
      Port(port).SetNation(KeldForceData::Me->Nation);
    }
    Game().TradeFleet->SetTradeLineCount(2);
    first = Caravan(0, "8071");
    second = Caravan(1, "8072");
    bar = KeldTradeWidget::CreatMe(ui->UIRoot.Get());
    bar->RefreshInfo();
    ClearLogErrors();
  }
  static Team Caravan(int slot, const char* cap) {
    auto team = std::make_shared<TradeTeamData>();
    Game().TradeFleet->SetTradeTeam(slot, team);
    TradeTools::TeamSetShip(*team, 1, Game().AddShip(std::make_shared<KeldShipData>("2301")));
    TradeTools::TeamSetCap(*team, cap);
    return team;
  }
  static void Trade(TradeTeamData& team, int slot, const std::string& from, const std::string& to,
                    long long seconds) {
    TradeTools::AddTradeLine(team, std::make_shared<TradeTeamDispatchData>(Home, to, Now, seconds),
                             std::make_shared<TradeLineData>(slot, from, to, 16, 20, 800, 1000, 0.f, 0, 200,
                                                             Port(from).Speciality, 50, seconds));
  }
  static int Gold() { return KeldGameUtils::GetMatCount(KeldConfig::GoldID); }
  void Tap(int slot) { bar->OnDetailClick(bar->TradeList[static_cast<size_t>(slot)].Get()); }
  static const Object* Chat() { return KeldNpcChat::Me->object(); }
  static void Answer(const std::string& label) {
    Frames(1);
    for (auto* button : Chat()->GetAllBelow<Button>())
      if (button->Label()->GetText() == label) return button->Press();
    FAIL() << "nobody offers " << label;
  }

  Team first, second;
  Ref<KeldTradeWidget> bar;
};

TEST_F(TradeScreens, TheBarTellsOfTheTripThatEndsFirst) {
  EXPECT_FALSE(On(bar->object(), "root/Progress"));
  Trade(*first, 0, Near, Far, 120);
  Trade(*second, 1, Far, Near, 45);
  for (int round = 0; round < 2; ++round) {
    bar->RefreshInfo();
    EXPECT_EQ(Shown(bar->object(), "root/Progress/Num"), "00:00:45");
    std::swap(first->DispatchData, second->DispatchData);
  }
  PassSeconds(50);
  bar->RefreshInfo();
  EXPECT_EQ(Shown(bar->object(), "root/Progress/Num"), "已完成") << "although the other still sails";
}

TEST_F(TradeScreens, ATapWhileTheListFoldsUnfoldsItAgain) {
  for (int frames = 1; frames <= 20; ++frames) {
    bar->SwitchUIShow(1);
    bar->SetUIDeepth(0);  // as the lesson of trade does
    Frames(frames);
    bar->ForceClickIcon();
    Seconds(1);
    EXPECT_EQ(bar->UIDeepth, 1) << frames;
    EXPECT_TRUE(bar->GetTradeLinePos()->Visible()) << frames;
  }
  bar->ForceClickIcon();
  Seconds(1);
  EXPECT_EQ(bar->UIDeepth, 0);
}

TEST_F(TradeScreens, ATapOnACardLeavesTheListAsItIs) {
  bar->SwitchUIShow(2);
  Tap(0);
  EXPECT_TRUE(KeldNpcChat::Me);
  EXPECT_EQ(bar->UIDeepth, 2);
}

TEST_F(TradeScreens, AFinishedRunIsPaidOnce) {
  Trade(*first, 0, Near, Far, 100);
  PassSeconds(100);
  int before = Gold();
  Tap(0);
  EXPECT_EQ(Gold(), before + 1000);
  Tap(0);  // its talk was lost on the way, with a change of scene
  EXPECT_EQ(Gold(), before + 1000);
  Read(KeldNpcChat::Me.Get());
  Answer("停靠");
  EXPECT_EQ(first->TeamState, State::Stay);
  EXPECT_EQ(first->HomePort, Far);
  EXPECT_EQ(first->TradeLine, nullptr);
}

TEST_F(TradeScreens, TheSameRouteAgain) {
  Trade(*first, 0, Near, Far, 100);
  PassSeconds(100);
  Tap(0);
  Read(KeldNpcChat::Me.Get());
  Answer("停靠");
  Port(Near).GoodsPriceOffset = 0.5f;
  Port(Far).GoodsPriceOffset = 1.5f;
  int gold = Gold(), books = Game().PlayerRoleData->PolicyBook = 2;
  Read(KeldNpcChat::Me.Get());
  Answer("再来一趟");
  Read(KeldNpcChat::Me.Get());
  auto card = TradeSetDialog::Me->TradeSetting;
  ASSERT_TRUE(card);
  int unit = KeldTradeCalculator::GetBuyUnitPrice(Port(Near), first.get());
  card->ForceChangeHalf();
  int count = card->CurVal;
  EXPECT_EQ(count, card->StartVal / 2);
  Answer("确认贸易");
  Frames(2);
  ASSERT_TRUE(TradeSetDialog::Me) << "closed, but a lesson may still ask to be told";
  bool told = false;
  TradeSetDialog::Me->SetTradeCompleteCb = [&told] { told = true; };
  Seconds(5);  // the caravan is seen off
  while (KeldDialog::Me) Read(KeldDialog::Me.Get());
  EXPECT_TRUE(told);
  EXPECT_FALSE(TradeSetDialog::Me);
  ASSERT_TRUE(first->TradeLine);
  EXPECT_EQ(first->TradeLine->Count, count);
  EXPECT_EQ(Gold(), gold - unit * count);
  EXPECT_EQ(Game().PlayerRoleData->PolicyBook, books - KeldConfig::TradePolicyCost);
  EXPECT_EQ(first->TeamState, State::DispatchTrade);
}

TEST_F(TradeScreens, ATripThatEndsUnderTheTalkIsNotThrownAway) {
  Trade(*first, 0, Near, Far, 100);
  second->SetDispatchStay(std::make_shared<TradeTeamDispatchData>(second->HomePort, Near, Now, 250));
  for (auto [slot, stop] : {std::pair{0, "终止跑商"}, {1, "终止派遣"}}) {
    Tap(slot);
    Read(KeldNpcChat::Me.Get());
    Answer(stop);
    Read(KeldNpcChat::Me.Get());
    PassSeconds(150);
    Answer("确认终止");
    Frames(1);
  }
  EXPECT_TRUE(first->TradeLine);
  EXPECT_EQ(first->TeamState, State::DispatchTrade);
  EXPECT_EQ(second->TeamState, State::DispatchStaty);
}

TEST_F(TradeScreens, TheShortListFollowsARunAndAMove) {
  Trade(*first, 0, Near, Far, 120);
  second->SetDispatchStay(std::make_shared<TradeTeamDispatchData>(Home, Near, Now, 60));
  auto* list = TradeInfoWidget::CreatMe(ui->UIRoot.Get());
  const TradeInfoWidget::Teams teams{first, second};
  list->RefreshData(&teams);
  auto* line = TradeLineInfoWidget::CreatMe(ui->UIRoot.Get(), first->TradeLine);
  auto row = [&](size_t which) {
    std::vector<std::string> texts;
    for (auto* path : {"StartPos", "StartPos/Arrow/EndPos", "Info", "Time"})
      texts.push_back(Shown(list->Rows[which]->object(), path));
    return Join(texts, "|");
  };
  auto name = KeldGameUtils::GetPortName;
  const std::string done = "<color=#00FF00>已完成</color>", move = name(Home) + "|" + name(Near) + "|",
                    run = name(Near) + "|" + name(Far) + "|" +
                          KeldConfig::KXGoodsCfg[Port(Near).Speciality].Str("good") + "|";
  EXPECT_EQ(row(0), run + "00:02:00");
  EXPECT_EQ(row(1), move + "远洋派遣中|00:01:00");
  EXPECT_EQ(Shown(line->object(), "FleetName"), "金不换商船队");
  EXPECT_EQ(Shown(line->object(), "FleetName/Time"), "2分");

  PassSeconds(120);
  list->Refresh();
  line->Show();
  EXPECT_EQ(row(0), run + done);
  EXPECT_EQ(row(1), move + done + "|");
  EXPECT_EQ(Shown(line->object(), "FleetName/Time"), "已完成");
}

TEST_F(TradeScreens, ACardNamesItsCaptainAndARoundRisk) {
  Trade(*first, 0, Near, Far, 100);
  const Object* card = bar->TradeList[0]->object();
  for (auto [risk, text] : {std::pair{0.5f + 0.1f, "60%"}, {0.1f + 0.5f + 0.1f, "70%"}, {0.125f, "12.5%"}}) {
    first->TradeLine->Risk = risk;
    bar->RefreshInfo();
    EXPECT_EQ(Shown(card, "Detail/TradeLineInfo/Tradeline/risk"), text);
  }
  EXPECT_EQ(Shown(card, "Detail/TradeLineInfo/Tradeline/Capname"), "金不换");
}

TEST_F(TradeScreens, TheSliderStopsAtThePortsStock) {
  int hold = KeldTradeCalculator::CalculatorTeamCapacity(*first);
  Port(Near).Support.Cur = hold / 2;
  KeldGameUtils::GetMat(KeldConfig::GoldID, 1'000'000, false);
  Ref<TradeSettingWidget> card = TradeSettingWidget::CreatMe(ui->UIRoot.Get());
  int chosen = 0;
  card->Init(Near, Far, first);
  card->OkCb = [&chosen](int count) { chosen = count; };
  EXPECT_EQ(card->MaxVal, hold);
  EXPECT_EQ(card->CurVal, hold / 2);
  card->object()->Find<Slider>("root/Choose/Slider")->SetValue(static_cast<float>(hold));
  EXPECT_EQ(card->CurVal, hold / 2);
  Press(card->object(), "root/Choose/add");
  EXPECT_EQ(card->CurVal, hold / 2);
  Press(card->object(), "root/Choose/minus");
  EXPECT_EQ(card->CurVal, hold / 2 - 1);

  KeldGameUtils::UseMat(KeldConfig::GoldID, -Gold(), false);
  Press(card->object(), "root/Choose/add");
  EXPECT_TRUE(card->IsLackGolds);
  card->ForceClickConfirm();
  EXPECT_EQ(chosen, 0) << "nobody sails on credit";
}

TEST_F(TradeScreens, WhatIsMissingIsSaidAndNothingIsSpent) {
  struct Case {
    const char* talk;
    int books, stock, gold;
    bool staysOpen;
  };
  for (auto& now : {Case{TradeSetDialog::LackPolicyTalk, 1, 50, 9000, false},
                    Case{TradeSetDialog::LackGoodsTalk, 2, 0, 9000, true},
                    Case{TradeSetDialog::LackGoldTalk, 2, 50, 0, true}}) {
    SCOPED_TRACE(now.talk);
    Trade(*first, 0, Near, Far, 10);
    first->SetLastTradeLine(*first->TradeLine);
    PassSeconds(10);
    TradeTools::TradeStay(*first);
    Game().PlayerRoleData->PolicyBook = now.books;
    Port(Near).Support.Cur = now.stock;
    KeldGameUtils::UseMat(KeldConfig::GoldID, now.gold - Gold(), false);
    Tap(0);
    Ref<TradeSetDialog> talk = TradeSetDialog::Me;
    Read(KeldNpcChat::Me.Get());
    Answer("再来一趟");
    Press(Chat(), "background_btn");
    EXPECT_EQ(Shown(Chat(), "talk/TalkTextObj/TalkText"),
              Replace(Format(KeldGameUtils::GetKXNpcTalk(now.talk).message, Port(Near).Name), "@", "\n"));
    Press(Chat(), "background_btn");
    Frames(1);
    EXPECT_EQ(static_cast<bool>(talk), now.staysOpen);
    if (talk) Answer("暂时歇息");
    EXPECT_EQ(first->TeamState, State::Stay);
    EXPECT_EQ(Gold(), now.gold);
  }
}

TEST_F(TradeScreens, ANewHomeMayHaveChangedItsMind) {
  for (bool isMine : {true, false}) {
    first->SetDispatchStay(
        std::make_shared<TradeTeamDispatchData>(first->HomePort, isMine ? Near : Far, Now, 100));
    PassSeconds(100);
    if (!isMine) Port(Far).SetNation("f106");
    Tap(0);
    Read(KeldNpcChat::Me.Get());
    Answer("好的");
    EXPECT_EQ(first->TeamState, isMine ? State::Stay : State::Back);
    EXPECT_EQ(first->HomePort, Near);
    if (!isMine) break;
    Read(KeldNpcChat::Me.Get());
    Answer("暂时歇息");
  }
}

}  // namespace
