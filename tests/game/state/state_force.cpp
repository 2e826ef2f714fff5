// What the player owns: materials and their limits, storages that fill by the clock, and what saves keep of
// them.
#include <gmock/gmock.h>

#include "fixtures/new_game.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldSeason.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {
namespace {

class Force : public NewGame {
 protected:
  void SetUp() override {
    NewGame::SetUp();
    KeldUIManager::Notes.clear();
  }
  static KeldForceData& Mine() { return *KeldForceData::Me; }
  static int Gold() { return KeldGameUtils::GetMatCount(KeldConfig::GoldID); }
};

TEST_F(Force, EveryMaterialFindsItsPlace) {
  std::string ship = KeldConfig::ShipMatTag + std::string("2112"),
              sailor = KeldConfig::SailorMatTag + std::string("8001");
  for (auto& id : {KeldConfig::GoldID, KeldConfig::WoodId, KeldConfig::CarrotId, KeldConfig::SpriteSId,
                   sailor.c_str()}) {
    int before = KeldGameUtils::GetMatCount(id);
    KeldGameUtils::GetMat(id, 7, false);
    EXPECT_EQ(KeldGameUtils::GetMatCount(id), before + 7) << id;
  }
  KeldGameUtils::GetMat(ship, 2, false);
  EXPECT_EQ(Mine().GetShipFragCount("2112"), 2);
  KeldGameUtils::UseMat(KeldConfig::GoldID, -7, false);
  EXPECT_EQ(Gold(), KeldConfig::StartGold);
  EXPECT_FALSE(KeldGameUtils::CheckMat(KeldConfig::GoldID, -KeldConfig::StartGold - 1));
  EXPECT_TRUE(LogErrors().empty());
}

TEST_F(Force, APriceWithTheWrongSignIsAFaultAndMovesNothing) {
  const int wallets = KeldPlayerRoleData::me->Wallet;
  ExpectFault("使用值不可为正值：6601");
  KeldGameUtils::UseMat(KeldConfig::GoldID, 7, false);
  ExpectFault("使用值不可为负值：6601");
  Mine().UseMate(KeldConfig::GoldID, -7);
  ExpectFault("使用值不可为负值：行囊");
  KeldPlayerRoleData::me->UseWallet(-2);
  KeldGameUtils::UseMat(KeldConfig::GoldID, 0, false);  // a line in the log, and no fault
  EXPECT_EQ(Gold(), KeldConfig::StartGold);
  EXPECT_EQ(KeldPlayerRoleData::me->Wallet, wallets);
}

TEST_F(Force, AFullPurseSaysSoInPlaceOfAGain) {
  auto& role = *KeldPlayerRoleData::me;
  for (auto [id, stock, refusal] : {std::tuple{KeldConfig::WalletId, &role.Wallet, "行囊已满，不可再增加"},
                                    {KeldConfig::PolicyBookId, &role.PolicyBook, "策书已满，不可再增加"}}) {
    KeldUIManager::Notes.clear();
    KeldGameUtils::GetMat(id, 2, false);  // what a lesson slips in isn't announced, nor refused aloud
    KeldGameUtils::GetMat(id, 5, true);
    EXPECT_EQ(*stock, 30);
    EXPECT_THAT(KeldUIManager::Notes, testing::ElementsAre(testing::HasSubstr(refusal)));
    *stock = 29;
    KeldGameUtils::GetMat(id, 5, true);
    EXPECT_EQ(*stock, 34);
    EXPECT_THAT(KeldUIManager::Notes.back(), testing::HasSubstr("获得"));
  }
}

TEST_F(Force, StoragesFillByTheClockUpToTheirLimit) {
  Port("7015").SetBuild();
  Port("7015").SetNation(Mine().Nation);
  Mine().BuildData();
  Mine().GainGold();
  int daily = Mine().GetGoldDaily();
  ASSERT_GT(daily, 0);
  PassSeconds(300);
  EXPECT_EQ(Mine().GainGold(), daily);
  PassSeconds(200);
  EXPECT_EQ(Mine().GainGold(), 0);  // and the day that has begun isn't lost
  PassSeconds(100);
  EXPECT_EQ(Mine().GainGold(), daily);
  PassSeconds(300 * 1000);  // the game was closed
  EXPECT_EQ(Mine().GainGold(), Mine().GoldMax);

  auto mines = [] {
    return std::vector{Mine().GainWood(), Mine().GainSliver(), Mine().GainCopper(), Mine().GainIron()};
  };
  mines();
  Mine().DailyWood = 1, Mine().DailySliver = 2, Mine().DailyCopper = 3, Mine().DailyIron = 4;
  PassSeconds(300);
  EXPECT_EQ(mines(), (std::vector{1, 2, 3, 4}));
}

TEST_F(Force, TaxThatFindsNoRoomStaysInStore) {
  auto& gold = *Mine().MatsDic.Get(KeldConfig::GoldID);
  gold.SetCur(gold.Max - 200);
  Mine().GoldStorage.Value = 500;
  EXPECT_EQ(Mine().GainGold(), 200);
  EXPECT_EQ(Mine().GoldStorage.Value, 300);
}

TEST_F(Force, APortThatIsLostYieldsNothingMore) {
  Port("7015").SetBuild();
  Port("7015").SetNation(Mine().Nation);
  Mine().BuildData();
  int home = Mine().GetGoldDaily();
  Port("7017").SetBuildDay();
  PassSeconds(Port("7017").GetBuildDayNeed());
  EXPECT_GT(Mine().GetGoldDaily(), home);
  KeldFactionTools::FactionOccupyPort("f102", "7017");
  EXPECT_EQ(Port("7017").Nation, "f102");
  EXPECT_EQ(Mine().GetGoldDaily(), home);
}

TEST_F(Force, AMaterialThatCameLaterIsThereInOldSaves) {
  Json old = Mine().GetAnti();
  old["mats"].Remove(KeldConfig::WoodId);
  Mine().LoadAnti(old);
  EXPECT_EQ(KeldGameUtils::GetMatCount(KeldConfig::WoodId), 0);
  KeldGameUtils::GetMat(KeldConfig::WoodId, 40, false);
  EXPECT_EQ(KeldGameUtils::GetMatCount(KeldConfig::WoodId), 40);
  EXPECT_EQ(Gold(), KeldConfig::StartGold);
  EXPECT_TRUE(LogErrors().empty());
}

TEST_F(Force, TheClockMayGoOnAfter2038) {
  Now = 2'200'000'000;
  Game().WorldTimer->UpdateClock();
  Reload();
  EXPECT_EQ(KeldWorldData::me->RefreshSeaTimeTag % KeldConfig::TwoHour, 1'000'000 % KeldConfig::TwoHour);
  EXPECT_GT(KeldWorldData::me->RefreshSeaTimeTag, 2'199'990'000);
}

TEST_F(Force, SeasonsAreClosedOnTheirDay) {
  auto& seasons = *Game().SeasonMgr;
  KeldSeasonTools::AddForceTradeCount(1200);
  while (KeldSeaDate::Me->HMD.Month < 4 || KeldSeaDate::Me->HMD.Day < 5) {
    EXPECT_EQ(seasons.CurStage, 1);
    PassDays(1);
  }
  EXPECT_EQ(seasons.CurStage, 2);
  EXPECT_EQ(seasons.CurSeasonData->TradeCount, 1200);
  EXPECT_EQ(seasons.CurSeasonData->Date, "300,4,5");
  EXPECT_EQ(seasons.MyTradeCount, 0);
  EXPECT_EQ(Diary("d1009"), 1);
  PassDays(360);
  EXPECT_EQ(seasons.CurStage, 5);
  EXPECT_EQ(seasons.LastSeasonData->Stage, 3);
}

TEST_F(Force, PricesGoodsTreasuresAndCrewsComeAnew) {
  auto offers = [] {
    std::pair<std::vector<float>, std::vector<std::string>> all;
    for (auto& port : KeldWorldData::me->GetAllPorts())
      all.first.push_back(port->GoodsPriceOffset), all.second.push_back(port->Treasure);
    return all;
  };
  const auto before = offers();
  Port("7015").SetBuild();
  Port("7015").SetGotSailor(1);
  Port("7015").Support.SetCur(0);
  PassDays(80);
  EXPECT_EQ(offers(), before);
  PassDays(120);  // over the 1st of July
  EXPECT_NE(offers().first, before.first);
  EXPECT_NE(offers().second, before.second);
  EXPECT_EQ(Port("7015").Support.GetGap(), 0);
  EXPECT_EQ(Diary("d1006"), 1);
  EXPECT_EQ(Port("7015").GotSailor.GetGap(), 1);
  PassSeconds(2 * 3600);
  EXPECT_EQ(Port("7015").GotSailor.GetGap(), 0);
}

}  // namespace
}  // namespace KeldSea
