// The first mode's tavern, workshop, college and offices, on the real town: what is paid, and what is
// refused.
#include "engine/draw/Picture.h"
#include "firstmode/frame/NpcChat.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/port/tavern/PubRecruitDialog.h"
#include "firstmode/port/workshop/EquipmentWidget.h"
#include "firstmode/records/Calculators.h"
#include "fixtures/first_town.h"

using BySight::Reads;
using BySight::Shows;
using BySight::Tap;

class FirstOffices : public FirstTown {
 protected:
  // Until an answer is wanted.
  static void Read() {
    for (int i = 0; i < 12; ++i, Loop::Frame())
      if (QuestDialog::Instance)
        QuestDialog::Instance->OnClick();
      else if (NpcChat::Me)
        NpcChat::Me->OnClick();
  }
  static void Ask(const std::string& button) { Tap(button), Read(); }
  static void Back() {
    Seen::ByPath("QuitBtn").back()->Get<Button>()->Press();
    Loop::Frame();
  }
  static void ExpectTownAgain() {
    EXPECT_FALSE(NpcChat::Me);
    Back();
    EXPECT_FALSE(Shows("QuitBtn"));
    EXPECT_FALSE(Global::portMain->Freaze);
  }
};

TEST_F(FirstOffices, ASailorIsGoodAtTheFirstOfHisBestAttributes) {
  const std::pair<std::array<float, 4>, const char*> cases[] = {
      {{5, 5, 3, 1}, "统帅"}, {{4, 5, 5, 1}, "炮术"}, {{1, 2, 3, 3}, "航海术"}, {{1, 2, 3, 4}, "知识"}};
  for (auto& [values, name] : cases) {
    SailorCfg cfg(GameConfig::SailorCfg["1105"]);
    cfg.lp = values[0], cfg.fp = values[1], cfg.sa = values[2], cfg.kl = values[3];
    EXPECT_EQ(PubRecruit::GetGoodAtName(cfg), name);
  }
}

TEST_F(FirstOffices, AGovernorsRoomShowsTheArmsOfThePortsOwnerAndNotOfItsLand) {
  for (auto [port, nation] : {std::pair{"32105", "31004"}, {"32109", "31002"}, {"32002", "0"}}) {
    Visit(port);
    Open("Gov");
    for (const char* side : {"Arms/left", "Arms/right"})
      EXPECT_EQ(Seen::ByPath(side).at(0)->Get<Picture>()->GetSprite()->path,
                Format("Sprite/Port/Arms/{0}", nation));
  }
}

TEST_F(FirstOffices, DrinksDoNotMakeUpForAName) {
  Visit("32108", "6093,899;6701,8999");  // its sailor asks for 9000
  Open("Pub");
  Ask("Npc1/UI/Name");
  for (int i = 0; i < 8; ++i) Ask("DrinkBtn");
  EXPECT_EQ(Fleet().Gold, 99);
  EXPECT_FALSE(BySight::Usable("DrinkBtn"));
  Ask("RecruitBtn");
  EXPECT_FALSE(Fleet().MySailors.Has("1124"));
  Fleet().AddBattleReputation(1);
  Ask("RecruitBtn");
  Tap("GotSeaMan/Button");
  EXPECT_TRUE(Fleet().MySailors.Has("1124"));
  ExpectTownAgain();
}

TEST_F(FirstOffices, TheCardPlayerAsksForCardsAndHisStake) {
  Visit("32102");
  Open("Pub"), Tap("CardBtn");
  EXPECT_TRUE(Hear("25087"));
  const auto cards = GameConfig::CardCfg.Keys();
  for (size_t i = 0; i < 4; ++i) Fleet().AddBagCard(cards[i]);
  Tap("CardBtn");
  EXPECT_TRUE(Hear("25087"));  // one short of a hand
  Fleet().AddBagCard(cards[4]);
  Fleet().Gold = ParseInt(Split(GameConfig::WagerCfg.Get("B").Str("money"), ',')[2]) - 1;
  Tap("CardBtn");
  EXPECT_TRUE(Hear("25089"));
  ++Fleet().Gold;
  Ask("CardBtn");
  EXPECT_TRUE(Shows("GameStartBtn"));
  Tap("CancelBtn");
  ExpectTownAgain();
}

TEST_F(FirstOffices, OnlyTheNeededCrewComesFree) {
  Visit("32102", "");
  const int needed = FleetCalculator::GetNecessarySailorCount();
  Fleet().ChangeSailorNum(needed - 12 - Fleet().CurSailorNum);
  Fleet().Gold = 1199;
  Open("Pub");
  for (auto [button, talk, crew] : {std::tuple{"FullButton", "80227", needed - 12},
                                    {"HalfButton", "80227", needed - 12},
                                    {"NecessarySailorButton", "25093", needed}}) {
    Ask("BossBtn"), Ask(button), Tap("YesBtn");
    EXPECT_TRUE(Hear(talk));
    EXPECT_EQ(Fleet().CurSailorNum, crew);
    EXPECT_EQ(Fleet().Gold, 1199);
  }
  Fleet().ChangeSailorNum(-12);
  Fleet().Gold = 1200;
  Ask("BossBtn"), Ask("NecessarySailorButton"), Ask("YesBtn");
  EXPECT_EQ(Fleet().Gold, 0);
  EXPECT_EQ(Fleet().ShipFlags[0]->CurSailorNum, needed);
  ExpectTownAgain();
}

TEST_F(FirstOffices, AFullDockTakesNoShipAndItsLastPageCanBeSoldEmpty) {
  Visit("32102", "6093,7000;6001,5;6002,3;6003,2");
  for (int i = 0; i < 16; ++i) Fleet().AddShipToBag(std::make_shared<ShipData>(i < 8 ? "2101" : "2102"));
  Open("Workshop");
  Ask("btn_Boss"), Tap("ProductionButton"), Tap("AutomaticReportButton");
  EXPECT_EQ(Reads("PromptPanel01/Info"), "船坞空间不足！");
  Tap("DetermineButton"), Back();

  Fleet().ShipsBag.resize(9);
  Tap("SaleButton"), Tap("RightPageButton");
  EXPECT_FALSE(Shows("pos1"));
  Tap("AutomaticReportButton"), Ask("DetermineButton");
  EXPECT_EQ(Fleet().Gold, 21000);
  EXPECT_EQ(Reads("ShipName"), "椰壳快艇");
  EXPECT_TRUE(Shows("pos7"));
  EXPECT_FALSE(Shows("LeftPageButton") || Shows("RightPageButton"));
  Back(), Tap("CancelButton");
  ExpectTownAgain();
}

TEST_F(FirstOffices, OfTwoShipsOfOneNameTheChosenOneIsAskedForAndSold) {
  Visit("32103");
  for (int i = 0; i < 2; ++i) Fleet().AddShipToBag(std::make_shared<ShipData>("2101"));
  const auto first = Fleet().ShipsBag[0], raised = Fleet().ShipsBag[1];
  raised->ShipLvUp();
  Open("Workshop"), Ask("btn_Boss"), Tap("SaleButton"), Tap("pos1/ShipWidget"), Tap("AutomaticReportButton");
  EXPECT_EQ(Reads("PromptPanel02/Info"), "确定要出售椰壳快艇（lv2）吗?");
  EXPECT_EQ(Reads("IconFrameBtn/lv"), "lv2") << "the list still shows her";
  Ask("CancelButton");
  EXPECT_EQ(Reads("IconFrameBtn/lv"), "lv1") << "the page's first ship";
  Tap("pos1/ShipWidget"), Tap("AutomaticReportButton"), Ask("DetermineButton");
  EXPECT_EQ(Fleet().ShipsBag, FleetData::Ships{first});
}

TEST_F(FirstOffices, TheSawyersTakeTurnsAndThenLetOthersSpeak) {
  Visit("32102", "");
  Open("Workshop");
  std::vector<std::pair<std::string, float>> heard;  // and where
  for (int i = 0; i < 400; ++i, Seconds(0.5f))
    if (std::pair line(Reads("NpcOneDialog"), Seen::ByPath("NpcOneDialog").at(0)->Pos().x);
        heard.empty() || heard.back() != line)
      heard.push_back(line);
  int conversations = 0;
  for (const char* key : {"nchat103", "nchat104", "nchat105"}) {
    const auto lines = GameConfig::NpcChatCfg.Get(key);
    for (size_t at = 0; at + lines.size() < heard.size(); ++at) {
      if (heard[at].first != lines[0]) continue;
      ++conversations;
      for (size_t i = 1; i < lines.size(); ++i) {
        EXPECT_EQ(heard[at + i].first, lines[i]);
        EXPECT_NE(heard[at + i].second, heard[at + i - 1].second);
      }
      for (size_t sawyer : {0, 1}) EXPECT_NE(heard[at + lines.size()].second, heard[at + sawyer].second);
    }
  }
  EXPECT_GT(conversations, 1);
}

TEST_F(FirstOffices, EveryPieceOfEquipmentTellsWhatItDoes) {
  for (auto& [id, row] : GameConfig::EquipCfg) {
    const EquipData piece(id);
    const auto rows = EquipInfoRows::Of(piece);
    EXPECT_FALSE(rows.empty()) << id;
    if (!GameConfig::EquipEffecCfg.Has(id)) continue;
    EXPECT_EQ(CountOf(rows), (piece.fAmr > 0) + (piece.mAmr > 0) + (piece.StaRat > 0) + (piece.rspRat > 0) +
                                 (piece.mAtkRat > 0) + (piece.fAtkRat > 0) + (piece.rste > 0))
        << id;
    for (auto& [label, value] : rows) EXPECT_NE(value[0], '0') << id << label;
  }
  EquipData gun("e1001");
  gun.cannonData->CannonRange = 3.5f;
  EXPECT_EQ(EquipInfoRows::Of(gun).at(1), (std::pair<std::string, std::string>("射程", "3.5")));
}

TEST_F(FirstOffices, ATechnologyNeedsTheOneBeforeIt) {
  Visit("32104", "6093,8000");
  Open("College");
  Ask("PresidentButton"), Tap("StudyButton"), Tap("PromptPanel02/DetermineButton");
  EXPECT_EQ(Reads("PromptPanel01/Info"), "前置科技未学习，无法学习该科技！");
  EXPECT_EQ(Fleet().Gold, 8000);
  Tap("DetermineButton");
  Fleet().StudyTechnology("4401");
  Tap("StudyButton"), Ask("DetermineButton");
  EXPECT_TRUE(Fleet().TechnologyTree.Get("4417"));
  EXPECT_EQ(Fleet().Gold, 0);
  ExpectTownAgain();
}

TEST_F(FirstOffices, ATransferEndsInTheOtherTown) {
  Visit("32009", "");
  World().GetPortData("30023", "32187")->Visited();
  const int price = static_cast<int>(GameConfig::Delivery["32009"].Float("32187") * 40000);
  Fleet().Gold = price - 1;
  Open("Transfer");
  Tap("TransferPoint2/Button");
  EXPECT_TRUE(Hear("25064"));
  const std::string entry =
      Reads("TransferPoint0/PortData") == "望月京" ? "TransferPoint0/Button" : "TransferPoint1/Button";
  Tap(entry);
  EXPECT_FALSE(BySight::Usable("OKButton"));
  Tap("CancelButton");
  ++Fleet().Gold;
  Fleet().SetPortNavigation("32187");
  Tap(entry), Tap("OKButton");
  ASSERT_TRUE(BySight::Await([] { return static_cast<bool>(QuestDialog::Instance); }));
  EXPECT_EQ(Global::portMain->PortData->PortID, "32187");
  EXPECT_EQ(Fleet().TargetPort, "") << "reached";
  EXPECT_EQ(World().CurSeaId, "30023");
  EXPECT_EQ(Fleet().Gold, 0);
  EXPECT_TRUE(Global::portMain->Freaze);
  Read();
  EXPECT_FALSE(Global::portMain->Freaze);

  // Where the story waits, nobody talks into it.
  World().MyGameTask->OpenMainTask = "20410";
  Fleet().Gold = 40000;
  Fleet().SetPortNavigation("32101");
  Open("Transfer");
  Tap("TransferPoint0/Button"), Tap("OKButton");
  ASSERT_TRUE(BySight::Await([] { return static_cast<bool>(QuestDialog::Instance); }));
  EXPECT_EQ(Global::portMain->PortData->PortID, "32102");
  EXPECT_EQ(Fleet().TargetPort, "32101") << "still ahead";
  for (int i = 0; i < 60; ++i) Loop::Frame();
  EXPECT_EQ(Seen::ByPath("QuestDialog").size(), 1u);
  Read();
  EXPECT_FALSE(Global::portMain->Freaze);
}

// The voyage would end with the first hit.
TEST_F(FirstOffices, NoPortIsAttackedWithAFlagshipThatCannotFight) {
  Visit("32101", "31002;2102");
  Open("Gov"), Read();
  const auto flagship = Fleet().GetFlagShipData();
  const int crew = std::exchange(flagship->CurSailorNum, 0), hull = flagship->CurSta;
  const auto attack = [] { SpeakTo("GovernorButton"), Tap("OccupyButton"); };
  attack();
  EXPECT_TRUE(Hear("25106"));
  flagship->CurSailorNum = crew, flagship->CurSta = 0;
  attack();
  EXPECT_TRUE(Hear("25107"));
  flagship->CurSta = hull;
  for (auto& ship : Fleet().ShipFlags)
    if (ship != flagship) ship->CurSailorNum = ship->CurSta = 0;  // she just stays out of it
  attack(), Read();
  EXPECT_TRUE(Shows("YesBtn"));
  Tap("NoBtn");
  ExpectTownAgain();
}

TEST_F(FirstOffices, AGrudgeIsNotForgivenOnCredit) {
  Visit("32009", "6093,49;6754,-1");
  Open("Gov");
  Read(), Tap("YesBtn");
  EXPECT_EQ(Reads("PromptPanel01/Info"), "金币不足");
  Tap("DetermineButton");
  EXPECT_EQ(Fleet().NationFriend.Get("31004"), -1);
  ExpectTownAgain();
  ++Fleet().Gold;
  Open("Gov");
  Read(), Ask("YesBtn");
  EXPECT_EQ(Fleet().NationFriend.Get("31004"), 0);
  EXPECT_EQ(Fleet().Gold, 0);
  ExpectTownAgain();
}

TEST_F(FirstOffices, TwoTitlesAtOnceBringBothGiftsOnce) {
  Visit("32102", "6701,15000");
  const auto isTold = [] {
    Tap("HeadUI/root/information"), Tap("FleetDataBtn");
    const bool told = Shows("PrestigeInfoArea/NewTitle");
    return Tap("QuitBtn"), told;
  };
  for (int visit = 0; visit < 2; ++visit) {
    EXPECT_EQ(isTold(), visit == 0);
    Open("Gov");
    Read();
    EXPECT_EQ(Fleet().FleetTitle, 3);
    EXPECT_EQ(Fleet().Gold, 4300 + 7200);
    EXPECT_EQ(Fleet().MatesBag.Get("6001"), 9 + 10);
    ExpectTownAgain();
  }
}

TEST_F(FirstOffices, ChangingNationsCostsFriendshipAndInvestments) {
  Visit("32048", "31004;6754,900;6701,199999");
  Fleet().SetInvestPort("32009");
  Open("Palace");
  Ask("RolePos0/UI/Name"), Ask("PortInvestmentButton");
  EXPECT_FALSE(Shows("YesBtn") || NpcChat::Me);
  Fleet().AddAdvReputation(1);
  Ask("RolePos0/UI/Name"), Ask("PortInvestmentButton"), Ask("YesBtn"), Ask("NoBtn");
  EXPECT_EQ(Fleet().Nation, "31004");
  Ask("RolePos0/UI/Name"), Ask("PortInvestmentButton"), Ask("YesBtn"), Ask("YesBtn");
  EXPECT_EQ(Fleet().Nation, "31003");
  EXPECT_EQ(Fleet().NationFriend.Get("31004"), 0);
  EXPECT_TRUE(Fleet().InvestPorts.empty());
  ExpectTownAgain();
}

TEST_F(FirstOffices, ElevenDiscoveriesMakeTwoPagesAndANeutralPortGivesNoFriendship) {
  Visit("32102", "31001;3401;3402;3403;3404;3405;3406;3407;3408;3409;3410;3411");
  const auto friendships = Fleet().NationFriend;
  Open("Gov");
  Read(), Ask("GuardButton "), Tap("ViewReportButton"), Tap("RightPageTurnButton");
  EXPECT_EQ(Reads("PageNum"), "2/2");
  const int gold = Fleet().Gold;
  Tap("Discovery0");
  EXPECT_EQ(Reads("Contribution"), "0") << "what is not paid is not promised";
  Tap("DiscoveryButton");
  EXPECT_TRUE(Fleet().Discovers.Get("3411"));
  EXPECT_EQ(Fleet().Gold, gold + 27500);
  for (auto& [nation, before] : friendships) EXPECT_EQ(Fleet().NationFriend.Get(nation), before);
  EXPECT_EQ(Reads("PageNum"), "1/1");
  Tap("AllReportButton"), Tap("RightPageTurnButton"), Tap("Discovery0");
  EXPECT_FALSE(BySight::Usable("DiscoveryButton"));
  Tap("cancelButton"), Back();
  ExpectTownAgain();
}

TEST_F(FirstOffices, EveryPortHasAGuardAndEveryTransferAPrice) {
  for (auto& [id, port] : GameConfig::PortCfg)
    for (const char* nation : {"0", "31001", "31002", "31003", "31004"}) {
      int guards = 0;
      for (auto& [fleetId, fleet] : GameConfig::NpcFleetCfg[GameConfig::Royalfleet])
        guards += fleet.Str("rank") == port.Str("class") && fleet.Str("nation") == nation;
      EXPECT_TRUE(guards > 0 || (nation == std::string("0") && port.Str("nation") != "0"))
          << id << " of " << nation;
    }
  for (auto& [from, prices] : GameConfig::Delivery)
    for (auto& to : GameConfig::Delivery.Keys()) EXPECT_EQ(prices.Has(to), to != from);
}

TEST_F(FirstOffices, EveryPortHasAPlainSailorOfItsOwn) {
  for (const char* port : {"32102", "32101"}) {
    Visit(port, "6093,800");
    Open("Pub");
    Ask("Npc0/UI/Name");
    for (int i = 0; i < 8; ++i) Ask("DrinkBtn");
    Ask("RecruitBtn"), Tap("GotSeaMan/Button");
    EXPECT_TRUE(Fleet().MySailors.Has(port));
    EXPECT_FALSE(Fleet().MySailors.Has(SailorData::PortSailorCfg) || Shows("Npc0/UI/Name"));
    ExpectTownAgain();
  }
}
