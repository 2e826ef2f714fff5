// What the flow of the game takes, gives and leaves behind, without a screen.
#include <gmock/gmock.h>

#include "config/KeldConfig.h"
#include "fixtures/new_game.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldShipData.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "game/task/tutorial/SkippedTutorial.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "net/accounts/KeldSaveMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {
namespace {

class Flow : public NewGame {
 protected:
  void SetUp() override {
    NewGame::SetUp();
    KeldUIManager::Notes.clear();
  }
  static int Fame() { return KeldForceData::Me->Fame.Cur; }
  static int FameOf(const char* deed) { return KeldConfig::KXFame[deed].AsInt(); }
};

TEST_F(Flow, ANewGameBeginsWhereItsOwnWorldSays) {
  Game().SetPos({1, 1});
  KeldConfig::PlayerStartPos = {-5, -5};  // of an earlier game
  KeldSaveMgr::PlayerRoleData = NewAccount();
  KeldGameEvent::NewGame();
  EXPECT_EQ(Game().CurPos, KeldConfig::PlayerStartPos);
  EXPECT_NE(Game().CurPos, (Vector2{-5, -5}));
  EXPECT_FALSE(Port("7015").CheckBuildComplete());
  EXPECT_TRUE(KeldTaskMgr::me->CheckLock());
}

TEST_F(Flow, AGameAfterTheTutorialHasItsPortAndAllButtons) {
  KeldSaveMgr::PlayerRoleData = NewAccount();
  KeldGameEvent::NewGame();
  SkippedTutorial::Skip();
  EXPECT_TRUE(Port("7015").CheckBuildComplete());
  EXPECT_TRUE(KeldGameUtils::IsMyForcePort("7015"));
  EXPECT_GT(KeldForceData::Me->GetGoldDaily(), 0);
  EXPECT_FALSE(KeldTaskMgr::me->CheckLock());
  EXPECT_EQ(KeldTaskMgr::me->GetCurMainTaskId(), KeldConfig::StartMainTask);
  EXPECT_EQ(NewFTUEMgr::me->GetFTUEState(NewFTUEMgr::Step018), TaskState::Done);
  EXPECT_TRUE(NewFTUEMgr::me->CheckUIOpenState(UIOpenState::WarshipOpen));
  EXPECT_FALSE(NewFTUEMgr::me->Trigger_NewGame());
}

TEST_F(Flow, OnlyPiratesGiveFameForAWonBattle) {
  KeldGameEvent::SeaBattleWinComplete("9", "8005");
  EXPECT_EQ(Fame(), 0);
  int ended = 0;
  KeldGameEvent::SeaBattleWinComplete("1", "8005", [&] { ++ended; });
  EXPECT_EQ(Fame(), FameOf("1001"));
  EXPECT_EQ(ended, 1);
  KeldGameEvent::OnPickFloating();
  KeldGameEvent::OnBuildPort();
  EXPECT_EQ(Fame(), FameOf("1001") + FameOf("1002") + FameOf("1003"));
}

TEST_F(Flow, ANewSeaIsRemarkedOnUnlessABattleOfTheStoryCutsItShort) {
  auto& tasks = *KeldTaskMgr::me;
  auto remarks = [](const char* sea) {
    KeldUIManager::Notes.clear();
    KeldGameEvent::OnDiscoverNewRegion(*KeldWorldData::me->GetSeaById(sea));
    return std::ranges::count_if(KeldUIManager::Notes, [](auto& note) { return note.starts_with("talk: "); });
  };
  EXPECT_EQ(remarks("8012"), 1);
  tasks.AcceptSideTask("3212");
  EXPECT_EQ(remarks("8012"), 0);
  EXPECT_EQ(remarks("8013"), 1);
  tasks.MainTask = std::make_shared<KeldMainTaskObj>(std::string("20018"));
  EXPECT_EQ(remarks("8016"), 0);
}

TEST_F(Flow, ATradeLineWithoutGoldCostsNothing) {
  auto team = std::make_shared<TradeTeamData>();
  TradeFleetData::me->SetTradeLineCount(1);
  TradeFleetData::me->SetTradeTeam(0, team);
  auto &start = *KeldWorldData::me->GetPortData("7015"), &end = *KeldWorldData::me->GetPortData("7017");
  int price = KeldTradeCalculator::GetBuyUnitPrice(start, team.get()) * 10;
  auto set = [&] {
    return KeldGameEvent::SetTradeLine(KeldWorldData::me->GetPortData("7015"),
                                       KeldWorldData::me->GetPortData("7017"), 10, team);
  };
  auto& role = *Game().PlayerRoleData;
  int books = role.PolicyBook;
  auto& force = *KeldForceData::Me;
  force.UseMate(KeldConfig::GoldID, force.GetMatCount(KeldConfig::GoldID) - (price - 1));
  EXPECT_FALSE(set());
  EXPECT_EQ(force.GetMatCount(KeldConfig::GoldID), price - 1);
  EXPECT_EQ(role.PolicyBook, books);
  const float offset = std::exchange(start.GoodsPriceOffset, -1.0f);  // of a damaged save
  EXPECT_FALSE(set());
  start.GoodsPriceOffset = offset;

  force.AddMate(KeldConfig::GoldID, 1);
  auto line = set();
  ASSERT_TRUE(line);
  EXPECT_EQ(force.GetMatCount(KeldConfig::GoldID), 0);
  EXPECT_EQ(role.PolicyBook, books - 2);
  EXPECT_EQ(line->BuyPrice, price);
  EXPECT_EQ(line->Count, 10);
  EXPECT_EQ(line->SellPort, end.PortId);
  EXPECT_EQ(team->TradeLine, line);
}

TEST_F(Flow, OfficersSendNobodyFromSeaAndNoShipWithoutSailors) {
  KXEventData pirates("e7", "1"), monster("e8", "1"), turtles("e2", "1");
  EXPECT_TRUE(KeldGameEvent::CheckEnterOfficeEvent(std::make_shared<KXEventData>(pirates)));
  Game().FleetData->SetShipFormation(Game().AddShip(std::make_shared<KeldShipData>("2101")), 2);
  EXPECT_FALSE(KeldGameEvent::CheckEnterOfficeEvent(std::make_shared<KXEventData>(pirates)));
  EXPECT_FALSE(KeldGameEvent::CheckEnterOfficeEvent(std::make_shared<KXEventData>(monster)));
  EXPECT_TRUE(KeldGameEvent::CheckEnterOfficeEvent(std::make_shared<KXEventData>(turtles)));
  KeldGameEvent::OfficeEventTrigger(std::make_shared<KXEventData>(turtles));
  EXPECT_THAT(KeldUIManager::Notes.back(), testing::HasSubstr(KeldGameEvent::OfficeNotInPortTalk));
}

}  // namespace
}  // namespace KeldSea
