// Caravans from the first ship to the last coin: their states, trips, runs and what a save keeps of them.
#include "fixtures/new_game.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/port/KeldTechCalculator.h"
#include "game/port/KeldTechMgr.h"
#include "game/port/KeldTechTools.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"

namespace KeldSea {
namespace {

using State = TradeTeamState;
using Errors = std::vector<std::string>;

const std::string Home = KeldConfig::MainPort, Near = "7017", Far = "7028", Merchant = "8071";

class Caravans : public NewGame {
 protected:
  void SetUp() override {
    NewGame::SetUp();
    for (auto& port : {Home, Near, Far}) {
      Port(port).SetBuild();
      Port(port).SetVisited();
      Port(port).SetNation(Mine());
    }
    ship = Game().AddShip(std::make_shared<KeldShipData>("2301"));
    Game().TradeFleet->SetTradeTeam(0, std::make_shared<TradeTeamData>());
    TradeTools::TeamSetShip(Team(), 1, ship);
    TradeTools::TeamSetCap(Team(), Merchant);
    ClearLogErrors();
  }

  static const std::string& Mine() { return KeldForceData::Me->Nation; }
  static TradeFleetData& Fleet() { return *Game().TradeFleet; }
  static TradeTeamData& Team() { return *Fleet().GetTradeTeam(0); }
  static Shared<TradeTeamDispatchData> Trip(const std::string& from, const std::string& to,
                                            long long seconds) {
    return std::make_shared<TradeTeamDispatchData>(from, to, Now, seconds);
  }
  // 50 units bought at Near for 800, expected to bring 1000 at Far.
  static Shared<TradeLineData> Line(float risk = 0) {
    return std::make_shared<TradeLineData>(0, Near, Far, 16, 20, 800, 1000, risk, 7, 200,
                                           Port(Near).Speciality, 50, 1000);
  }
  static void MerchantGains(const char* effect) { JoinWith(Merchant, "3", effect, "0.2"); }
  static void Trade(float risk = 0) { TradeTools::AddTradeLine(Team(), Trip(Home, Far, 1000), Line(risk)); }

  int ship = 0;
};

TEST_F(Caravans, OnlyFromHomeCanOneSetOut) {
  const State all[] = {State::Stay, State::DispatchStaty, State::DispatchTrade, State::Back};
  for (State from : all)
    for (State to : all) {
      Team().TeamState = from;
      bool isOut = to == State::DispatchStaty || to == State::DispatchTrade;
      bool mayGo = !isOut || from == State::Stay;
      EXPECT_EQ(Team().ChangeState(to), mayGo) << ToText(from) << " -> " << ToText(to);
      EXPECT_EQ(Team().TeamState, mayGo ? to : from);
    }
  ClearLogErrors();
  ExpectFault("未处理该状态：9");
  Team().TeamState = State::Back;
  EXPECT_FALSE(Team().ChangeState(State::DispatchTrade));
  EXPECT_FALSE(Team().ChangeState(static_cast<State>(9)));
  EXPECT_EQ(LogErrors(), (Errors{"该状态不可派遣：Back", "未处理该状态：9"}));
}

TEST_F(Caravans, A_BusyCaravanKeepsItsTripAndTheGoodsStay) {
  Team().SetDispatchStay(Trip(Home, Near, 1000));
  int stock = Port(Near).Support.Cur;
  Trade();
  EXPECT_EQ(Team().DispatchData->EPort, Near);
  EXPECT_EQ(Team().TradeLine, nullptr);
  EXPECT_EQ(Port(Near).Support.Cur, stock);
}

TEST_F(Caravans, MovesToAnotherPort) {
  Team().SetDispatchStay(TradeTools::GetDispatchPortData(Team(), Far));
  long long length = Team().DispatchData->DispatchTime;
  EXPECT_GE(length, KeldTradeCalculator::MinTradeDispatchTime);
  EXPECT_EQ(Team().LocationPort, "");
  EXPECT_TRUE(TradeTools::CheckTeamOnTheWay(Team()));

  PassSeconds(length - 10);
  EXPECT_EQ(Team().LocationPort, "");
  TradeTools::DispatchOver(Team());
  EXPECT_EQ(LogErrors(), Errors{"派遣未完成"});
  EXPECT_EQ(Team().DispatchData->GetTimeStr(), "00:00:10");

  PassSeconds(10);
  EXPECT_EQ(Team().LocationPort, Far);  // waits there for the player
  EXPECT_EQ(Team().TeamState, State::DispatchStaty);
  EXPECT_EQ(Team().DispatchData->GetProcess(), 1);
  TradeTools::DispatchOver(Team());
  EXPECT_EQ(Team().TeamState, State::Stay);
  EXPECT_EQ(Team().HomePort, Far);
  EXPECT_EQ(Team().DispatchData, nullptr);
}

TEST_F(Caravans, TheWayBackTakesHalfOfTheWayThere) {
  struct {
    long long sailed, back;
  } cases[] = {{0, 60}, {100, 60}, {600, 300}, {1000, 500}, {5000, 500}};
  for (auto& c : cases) {
    Team().SetDispatchStay(Trip(Home, Far, 1000));
    PassSeconds(c.sailed);
    TradeTools::CancelDiaspatch(Team());
    EXPECT_EQ(Team().TeamState, State::Back);
    EXPECT_EQ(Team().DispatchData->DispatchTime, c.back) << c.sailed;
    EXPECT_EQ(Team().DispatchData->EPort, Home);
    PassSeconds(c.back - 1);
    EXPECT_EQ(Team().TeamState, State::Back);
    PassSeconds(1);
    EXPECT_EQ(Team().TeamState, State::Stay);
    EXPECT_EQ(Team().LocationPort, Home);
  }
  EXPECT_EQ(Diary("d1015"), 5);
  EXPECT_EQ(Diary("d1016"), 5);
}

TEST_F(Caravans, RefusesWhatDoesNotFitItsState) {
  TradeTools::DispatchOver(Team());
  TradeTools::CancelDiaspatch(Team());
  Team().LocationPort = Far;
  Team().GoHome();
  EXPECT_EQ(Team().LocationPort, Home);
  EXPECT_EQ(TradeTools::GetTeamStartPort(Team()), "");
  EXPECT_EQ(TradeTools::GetTeamEndPort(Team()), "");
  EXPECT_EQ(LogErrors(), (Errors{"非派遣状态", "该状态下不可取消派遣：Stay", "该状态不可回家：Stay",
                                 "当前未非派遣状态", "当前为非派遣状态"}));
}

// Whoever loses his home while he is away sails to the main port.
TEST_F(Caravans, FindsANewHome) {
  Team().HomePort = Near;
  for (auto [isBesieged, isEarly] : {std::pair{false, false}, {false, true}, {true, false}, {true, true}}) {
    Team().SetDispatchStay(Trip(Near, Far, 1000));
    if (!isEarly) TradeTools::CancelDiaspatch(Team());
    if (isBesieged)
      Port(Near).WarState = PortWarState::Besieged;
    else
      Port(Near).Nation = "f103";
    if (isEarly)
      TradeTools::CancelDiaspatch(Team());
    else
      PassSeconds(60);
    EXPECT_EQ(Team().TeamState, State::Back);
    EXPECT_EQ(Team().HomePort, Home);
    EXPECT_EQ(Team().DispatchData->EPort, Home);
    EXPECT_GE(Team().DispatchData->DispatchTime, 180);
    PassSeconds(Team().DispatchData->DispatchTime);
    EXPECT_EQ(Team().TeamState, State::Stay);
    EXPECT_EQ(Team().LocationPort, Home);
    Port(Near).Nation = Mine();
    Port(Near).WarState = PortWarState::Normal;
    Team().HomePort = Near;
  }
}

TEST_F(Caravans, ComesHomeWhileTheGameIsClosed) {
  Team().SetDispatchStay(Trip(Home, Far, 1000));
  PassSeconds(600);
  TradeTools::CancelDiaspatch(Team());
  Reload(100);
  EXPECT_EQ(Team().TeamState, State::Back);
  EXPECT_EQ(Team().DispatchData->GetRemainTime(), 200);
  Reload(200);
  EXPECT_EQ(Team().TeamState, State::Stay);
  EXPECT_EQ(Team().LocationPort, Home);
  EXPECT_EQ(Diary("d1016"), 1);
}

// --- Runs

TEST_F(Caravans, A_RunIsPaidOnce) {
  int stock = Port(Near).Support.Cur, gold = KeldForceData::Me->GetMatCount(KeldConfig::GoldID);
  EXPECT_TRUE(TradeTools::CheckPortSetTrade(Near));
  Trade();
  EXPECT_EQ(Port(Near).Support.Cur, std::max(0, stock - 50));
  EXPECT_FALSE(TradeTools::CheckPortSetTrade(Near));  // one run a port
  EXPECT_TRUE(TradeTools::CheckPortSetTrade(Far));
  PassSeconds(1000);
  EXPECT_EQ(Team().LocationPort, Far);

  int answers = 0;
  SimpleCallback done = [&] { ++answers; };
  Port(Far).Support.Cur = 1;
  TradeTools::CompleteTradeTeam(Near, done);
  EXPECT_EQ(Port(Far).Support.Cur, 1) << "what it takes in is not for sale";
  Reload();  // the dialog was never answered
  TradeTools::CompleteTradeTeam(Near, done);
  EXPECT_EQ(answers, 2);
  EXPECT_EQ(KeldForceData::Me->GetMatCount(KeldConfig::GoldID), gold + 1000);
  EXPECT_EQ(KeldPlayerAchieveData::me->AchieveDic.Get("trade"), 1);
  EXPECT_EQ(Team().LastTradeLine->Profit, 200);
  EXPECT_EQ(Diary("d1010"), 1);

  TradeTools::TradeStay(Team());
  EXPECT_EQ(Team().HomePort, Far);
  EXPECT_EQ(Team().TradeLine, nullptr);
  ClearLogErrors();
  TradeTools::CompleteTradeTeam(Near, done);
  EXPECT_EQ(answers, 2);
  EXPECT_EQ(LogErrors(), Errors{"该港口不存在商队"});
}

TEST_F(Caravans, A_SettledRunRemembersItsLoss) {
  auto line = Line(0.5f);
  line->IsSettled = 1;
  line->LineLoss = {TradeLineRiskType::MidRisk, 150, 7};
  TradeLineData loaded(line->SaveToJson());
  EXPECT_EQ(loaded.LineLoss.RiskType, TradeLineRiskType::MidRisk);
  EXPECT_EQ(loaded.LineLoss.Loss, 150);
  EXPECT_EQ(loaded.LineLoss.GoodsLossCount, 7);
}

TEST_F(Caravans, A_CancelledRunLosesItsGoods) {
  int gold = KeldForceData::Me->GetMatCount(KeldConfig::GoldID);
  Trade();
  PassSeconds(600);
  const int stock = Port(Near).Support.Cur;
  TradeTools::RemoveTradeLine(Team());
  EXPECT_EQ(Port(Near).Support.Cur, stock);
  EXPECT_EQ(Team().TradeLine, nullptr);
  EXPECT_EQ(Team().DispatchData->DispatchTime, 300);
  EXPECT_EQ(KeldForceData::Me->GetMatCount(KeldConfig::GoldID), gold);
}

TEST_F(Caravans, RiskTakesItsShare) {
  using Risk = TradeLineRiskType;
  struct {
    float risk;
    Risk band;
    float least, most;
  } cases[] = {{0, Risk::LowRisk, 0.05f, 0.08f},       {0.1f + 0.1f, Risk::LowRisk, 0.05f, 0.08f},
               {0.21f, Risk::MidRisk, 0.1f, 0.25f},    {0.5f, Risk::MidRisk, 0.1f, 0.25f},
               {0.6f, Risk::MidHighRisk, 0.25f, 0.4f}, {0.7f, Risk::MidHighRisk, 0.25f, 0.4f},
               {0.75f, Risk::HighRisk, 0.4f, 0.6f},    {0.1f + 0.5f + 0.1f, Risk::HighRisk, 0.4f, 0.6f}};
  for (auto& c : cases) {
    int losses = 0;
    for (int run = 0; run < 400; ++run) {
      Random::Game().Seed(static_cast<uint32_t>(run));
      auto line = Line(c.risk);
      TradeTools::TradeRiskAccount(*line);
      ASSERT_EQ(line->LineLoss.RiskType, c.band) << c.risk;
      int loss = line->LineLoss.Loss;
      if (loss == 0) continue;
      ++losses;
      ASSERT_GE(loss, RoundToInt(1000 * c.least));
      ASSERT_LE(loss, RoundToInt(1000 * c.most));
    }
    EXPECT_NEAR(losses, 400 * c.risk, 45) << c.risk;
  }
}

TEST_F(Caravans, A_LuckyCaptainLosesLess) {
  struct {
    int count;
    float ratio;
    int gold, goods;
  } cases[] = {{50, 0.5f, 500, 25}, {25, 0.5f, 500, 12}, {27, 0.5f, 500, 14}};
  for (auto& c : cases) {
    auto line = Line();
    line->Count = c.count;
    TradeTools::SetTradeLossGold(*line, c.ratio);
    EXPECT_EQ(line->LineLoss.Loss, c.gold);
    EXPECT_EQ(line->LineLoss.GoodsLossCount, c.goods);
  }
  MerchantGains("tl");
  auto line = Line();
  TradeTools::SetTradeLossGold(*line, 0.5f);
  EXPECT_EQ(line->LineLoss.Loss, 400);
  EXPECT_EQ(line->LineLoss.GoodsLossCount, 20);
}

TEST_F(Caravans, AbilitiesAndTechniquesImproveTheirOwnTermOnly) {
  using Calc = KeldTradeCalculator;
  auto terms = [] {  // what a unit costs and brings, and how many fit
    return std::vector{Calc::GetBuyUnitPrice(Port(Near), &Team()),
                       Calc::GetSellUnitPrice(Port(Near), Port(Far), &Team()),
                       Calc::CalculatorTeamCapacity(Team())};
  };
  MerchantGains("tl");  // nothing of this
  const auto plain = terms();
  for (auto [effect, factors] :
       {std::pair{"tbp", std::array{0.8f, 1.0f, 1.0f}}, {"tsp", {1, 1.2f, 1}}, {"tc", {1, 1, 1.2f}}}) {
    MerchantGains(effect);
    for (size_t i = 0; i < plain.size(); ++i)
      EXPECT_NEAR(terms()[i], static_cast<float>(plain[i]) * factors[i], 1) << effect;
  }
  MerchantGains("tl");
  KeldTechTools::LvUpTechNode(*Game().TechMgr->GetTree(KeldTechCfg::TradeTech)->Get(KeldTechCfg::TechEff_Gb));
  EXPECT_LT(terms()[0], plain[0]);
}

TEST_F(Caravans, A_LossAboveTheSalePaysNothing) {
  int gold = KeldForceData::Me->GetMatCount(KeldConfig::GoldID);
  Trade(1);  // something is certain to be lost
  Team().TradeLine->BuyPrice = 100, Team().TradeLine->Profit = 0;
  TradeTools::CompleteTradeTeam(Near, {});
  EXPECT_EQ(KeldForceData::Me->GetMatCount(KeldConfig::GoldID), gold);
  EXPECT_EQ(KeldPlayerAchieveData::me->AchieveDic.Get("trade"), 1);
}

// --- Ports

TEST_F(Caravans, TradesWhereItIsWelcome) {
  auto& port = Port(Near);
  EXPECT_TRUE(TradeTools::CheckPortTradeConditon(Near));
  port.WarState = PortWarState::Besieged;
  EXPECT_FALSE(TradeTools::CheckTradePortSafe(Near));
  EXPECT_FALSE(TradeTools::CanTradeTeamStayPort(Near));
  port.WarState = PortWarState::Chaos;
  EXPECT_TRUE(TradeTools::CheckPortTradeConditon(Near));
  EXPECT_TRUE(TradeTools::CanTradeTeamStayPort(Near));
  port.Visited = 0;
  EXPECT_FALSE(TradeTools::CheckPortTradeConditon(Near));
  port.Visited = 1;
  port.IsBuild = 0;  // a village trades once it is explored
  port.DevRat = 0;
  EXPECT_FALSE(TradeTools::CheckPortTradeConditon(Near));
  port.DevRat = 1;
  EXPECT_TRUE(TradeTools::CheckPortTradeConditon(Near));
  port.SetNation("f103");
  FactionManager::me->GetFactionObj("f103")->SetRelationNum(-20);
  EXPECT_FALSE(TradeTools::CheckPortTradeConditon(Near));

  EXPECT_FALSE(TradeTools::CheckPortDispatch(Home, Team()));  // it is there
  EXPECT_TRUE(TradeTools::CheckPortDispatch(Far, Team()));
  Port(Far).Nation = "0";
  EXPECT_FALSE(TradeTools::CheckPortDispatch(Far, Team()));
}

TEST_F(Caravans, ShowsOnTheSeasItTouches) {
  std::string homeSea = Port(Home).PortMap, farSea = Port(Far).PortMap;
  auto shown = [&] {
    return std::vector<size_t>{
        TradeTools::GetTradeTeamInMap(homeSea).size(), TradeTools::GetTradeTeamInMap(farSea).size(),
        TradeTools::GetTradeTeamInWorld().size(), TradeTools::GetTradeTeamInPort(Home).size()};
  };
  using Shown = std::vector<size_t>;
  EXPECT_EQ(shown(), (Shown{1, 0, 0, 1}));
  Trade();
  EXPECT_EQ(shown(), (Shown{1, 1, 1, 0}));
  TradeTools::RemoveTradeLine(Team());
  EXPECT_EQ(shown(), (Shown{1, 0, 0, 0}));
  Team().GoHome(), Team().SetDispatchStay(Trip(Home, Near, 1000));
  EXPECT_EQ(shown(), (Shown{1, 0, 0, 0})) << "not between two seas";
  TradeTools::TeamRemoveShip(Team(), 1);
  EXPECT_EQ(shown(), (Shown{0, 0, 0, 0}));
}

// --- Ships, captains, slots

TEST_F(Caravans, ShipsChangePlaces) {
  int other = Game().AddShip(std::make_shared<KeldShipData>("2302"));
  int third = Game().AddShip(std::make_shared<KeldShipData>("2303"));
  TradeTools::TeamSetShip(Team(), 5, other);
  TradeTools::TeamSetShip(Team(), 5, ship);  // both stay
  EXPECT_EQ(Team().GetShipPos(other), 1);
  EXPECT_EQ(Team().GetShipPos(ship), 5);
  TradeTools::TeamSetShip(Team(), 5, third);  // `ship` must leave
  EXPECT_EQ(Team().GetShipKeys(), (std::vector<int>{other, third}));
  EXPECT_FALSE(Game().GetShip(ship)->CheckWorking());
  EXPECT_TRUE(Game().GetShip(other)->CheckWorking() && Game().GetShip(third)->CheckWorking());
  EXPECT_EQ(Team().GetCapacity(),
            Game().GetShip(other)->CargoAmmount.Max + Game().GetShip(third)->CargoAmmount.Max);
  ExpectFault("位置不正确：9");
  EXPECT_EQ(Team().SetShip(9, ship), 0);
}

TEST_F(Caravans, A_DissolvedOneFreesItsPeopleAndShips) {
  EXPECT_TRUE(Game().GetMySailorData(Merchant)->CheckOccupy());
  const int other = Game().AddShip(std::make_shared<KeldShipData>("2302"));
  TradeTools::TeamSetShip(Team(), 2, other);
  TradeTools::TradeTeamDisslove(Team());
  EXPECT_FALSE(Game().GetMySailorData(Merchant)->CheckOccupy());
  EXPECT_FALSE(Game().GetShip(ship)->CheckWorking() || Game().GetShip(other)->CheckWorking());
  EXPECT_EQ(Fleet().GetTradeTeam(0), nullptr);
}

TEST_F(Caravans, SlotsOnlyGrow) {
  auto first = Fleet().GetTradeTeam(0);
  Fleet().SetTradeLineCount(3);
  Fleet().SetTradeLineCount(2);
  EXPECT_EQ(Fleet().GetFleetScale().ToString(), "1/3");
  EXPECT_EQ(Fleet().GetTradeTeam(0), first);
  EXPECT_EQ(Fleet().GetTradeTeam(3), nullptr);
  ExpectFault("位置不正确:3");
  EXPECT_FALSE(Fleet().SetTradeTeam(3, first));
  EXPECT_EQ(LogErrors(), (Errors{"不可减少数量", "获取商队位置错误：3", "位置不正确:3"}));
}

TEST_F(Caravans, TheCommandBuildingOpensSlots) {
  auto& levels = KeldConfig::KXBuildingInfoCfg["kxb_001"];
  int most = KeldConfig::MaxTradeTeamCount;
  for (int n = 1; n <= most; ++n) {
    int level = TradeTools::GetTradeTeamUnlockLv(n);
    EXPECT_GE(levels[ToText(level)].Int("tfleet"), n);
    if (level > 1) {
      EXPECT_LT(levels[ToText(level - 1)].Int("tfleet"), n);
    }
  }
  ExpectFault("超出最大商船队数量");
  EXPECT_EQ(TradeTools::GetTradeTeamUnlockLv(most + 1), -1);
}

// --- Saves

TEST_F(Caravans, SavesLoadBackEqual) {
  Fleet().SetTradeLineCount(3);
  auto same = [&](const char* what) {
    std::string before = Fleet().SaveToJson().Write();
    EXPECT_EQ(TradeFleetData(Json::Parse(before)).SaveToJson().Write(), before) << what;
  };
  same("at home");
  Trade(0.125f);
  EXPECT_EQ(Team().TradeLine->SaveToJson()["risk"].Write(), R"("0.12")");
  Team().SetLastTradeLine(*Team().TradeLine);
  same("trading");
  TradeTools::CompleteTradeTeam(Near, {});
  same("settled");
  TradeTools::TradeBack(Team());
  same("on the way back");

  Json save = Fleet().SaveToJson();
  EXPECT_EQ(save["tradeteams"][1], Json("null"));
  Json old = save["tradeteams"][0];
  old.Remove("lport");
  EXPECT_EQ(TradeTeamData(old).LocationPort, Home);
}

}  // namespace
}  // namespace KeldSea
