// Who may play, and when: real names, ages, the server clock, mails, slots of the first mode.
#include "../../engine/scene_fixture.h"
#include "core/values/TimeTagTools.h"
#include "engine/scene/Scenes.h"
#include "engine/service/Settings.h"
#include "firstmode/records/GameDataManager.h"
#include "firstmode/records/WorldData.h"
#include "fixtures/quiet_main.h"
#include "game/state/KeldSeaDate.h"
#include "net/accounts/CentralClock.h"
#include "net/accounts/DetecAddiction.h"
#include "net/accounts/IDValidation.h"
#include "net/accounts/KeldAccountMgr.h"
#include "net/accounts/PlayerProfile.h"
#include "net/accounts/SaveMgr.h"
#include "net/transport/NetMessager.h"
#include "ui/framework/KeldUIManager.h"

using namespace KeldSea;

namespace {

TEST(IDNumbers, AreCheckedAsTheStandardSays) {
  struct {
    const char* id;
    bool valid;
    const char* birthday;
  } cases[] = {
      {"11010519491231002X", true, "1949-12-31"},
      {"11010519491231002x", true, "1949-12-31"},
      {"440524188001010014", true, "1880-01-01"},
      {"110105194912310020", false, nullptr},  // check character
      {"11010519491331002X", false, nullptr},  // month 13
      {"11010519490230002X", false, nullptr},  // 30 February
      {"99010519491231002X", false, nullptr},  // province
      {"01010519491231002X", false, nullptr},
      {"1101051949123A002X", false, nullptr},
      {"11010519491231002A", false, nullptr},
      {"110105491231002", true, "1949-12-31"},
      {"110105491331002", false, nullptr},
      {"11010549123100X", false, nullptr},
      {"", false, nullptr},
      {"12345", false, nullptr},
  };
  for (auto& c : cases) {
    EXPECT_EQ(IDValidation::CheckIDCard(c.id), c.valid) << c.id;
    if (c.birthday) {
      EXPECT_EQ(IDValidation::GetBirthDay(c.id), c.birthday);
    }
  }
}

// The date of such a run begins on 1 June 2024.
class Accounts : public SceneTest {
 protected:
  void SetUp() override {
    Loop::OpenForTest("build/assets");
    ClearLogErrors();
    PlayerProfile::InitPlayerData(Json::Parse(R"({"uid": 12, "gid": 7, "name": "安", "mail": []})"));
    DetecAddiction::SetCallBack([this] { ++entered; });
  }
  void TearDown() override {
    DetecAddiction::SetCallBack({});
    PlayerProfile::playerData = nullptr;
    SceneTest::TearDown();
  }
  int entered = 0;
};

TEST_F(Accounts, AgesTurnOnTheBirthday) {
  EXPECT_EQ(IDValidation::CheckOutAge("2006-06-01"), 18);
  EXPECT_EQ(IDValidation::CheckOutAge("2006-06-02"), 17);
  EXPECT_EQ(IDValidation::CheckOutAge("2006-05-31"), 18);
  EXPECT_EQ(IDValidation::GetAdultDay("2006-06-02"), "2024-06-02");
}

TEST_F(Accounts, TheGateLetsAdultsInAndAsksAMinorAgainWhenHeIsOne) {
  KeldUIManager::Notes.clear();
  auto gate = [&] {
    KeldUIManager::Notes.clear();
    DetecAddiction::AddictionChecking();
    return KeldUIManager::Notes.empty() ? std::string() : KeldUIManager::Notes[0];
  };
  EXPECT_EQ(gate(), "panel: KeldVerifyPanel");
  DetecAddiction::SetLocalAge(17);
  EXPECT_EQ(gate(), "system message: 您的信息显示您是未成年人，此游戏暂不能对您开放。")
      << "also where no day is stored";
  DetecAddiction::SetLocalAge(17, "2024-06-02");
  EXPECT_EQ(gate(), "system message: 您的信息显示您是未成年人，此游戏暂不能对您开放。");
  DetecAddiction::SetLocalAge(17, "2024-06-01");
  EXPECT_EQ(gate(), "panel: KeldVerifyPanel");
  EXPECT_EQ(entered, 0);
  DetecAddiction::SetLocalAge(18, "2024-06-01");
  EXPECT_EQ(gate(), "");
  EXPECT_EQ(entered, 1);
  EXPECT_EQ(Settings::GetInt("12_Age"), 18);
  PlayerProfile::InitPlayerData(Json::Parse(R"({"uid": "bob", "mail": []})"));
  EXPECT_EQ(gate(), "panel: KeldVerifyPanel") << "another account on the same device";
}

TEST_F(Accounts, DeletionOpensAfterFiveDaysToTheSecond) {
  KeldSeaDate calendar(0);
  calendar.TimeTag = TimeTagTools::GetDate_Second(DateTime(2024, 6, 6, 8));
  int days = -1;
  struct {
    const char* date;
    int days;
  } cases[] = {{"2024-6-1-8-0-0", 0}, {"2024-6-1-8-0-1", 1}, {"2024-6-2-8-0-0", 2}, {"2024-6-4-8-0-1", 4}};
  for (auto& c : cases) {
    KeldAccountMgr::RefreshRegistDate(c.date);
    EXPECT_EQ(KeldAccountMgr::CanDeletAccount(days), c.days == 0) << c.date;
    EXPECT_EQ(days, c.days) << c.date;
  }
}

// In its first port.
static Shared<GameDataManager> FirstModeGame() {
  auto* main = Scenes::Root()->Add<QuietMain>();
  auto& game = main->GameData = std::make_shared<GameDataManager>();
  game->GameWorldData->TownPort = game->GameWorldData->GetPortData("30041", "32102");
  return game;
}

TEST_F(Accounts, ASlotSavesOnlyItsOwnSummary) {
  Json slots = Json::Object();
  for (int i = 0; i < 6; ++i) slots[std::to_string(i)] = Json::Object({{"idx", i}, {"data", Json::Object()}});
  SaveMgr::RefreshMini(slots);
  auto game = FirstModeGame();
  SaveMgr::NetSave(3, {}, {});
  slots["3"]["data"] = game->SaveMini();
  EXPECT_EQ(slots["3"]["data"]["port"], Json("32102"));
  EXPECT_EQ(SaveMgr::UploadMini.Write(), slots.Write());
  EXPECT_NE(SaveMgr::miniJson, SaveMgr::UploadMini) << "until the server has confirmed it";
  ExpectFault("存档档位错误：6");
  SaveMgr::NetSave(6, {}, {});
  ExpectFault("读档档位错误：-1");
  SaveMgr::NetLoad(-1, {}, {});
}

// Without an account nothing is known of the slots at first, and nobody fills them in their order.
TEST_F(Accounts, SavingInOneSlotLeavesTheOthersWhateverIsKnownOfThem) {
  auto game = FirstModeGame();
  SaveMgr::IsOffline = true;
  SaveMgr::RefreshMini({});
  for (int slot : {3, 0, 1}) {
    game->GameWorldData->MyFleetData->Gold = slot;
    SaveMgr::NetSave(slot, {}, {});
  }
  EXPECT_EQ(SaveMgr::miniJson.Count(), 3u);
  for (int slot : {3, 0, 1}) {
    EXPECT_EQ(SaveMgr::miniJson[ToText(slot)].Int("idx", -1), slot);
    SaveMgr::NetLoad(slot, {}, {});
    EXPECT_EQ(SaveMgr::LastSaveJson["world"]["fleetdata"].Int("gold"), slot);
  }
  SaveMgr::IsOffline = false, SaveMgr::RefreshMini({});
}

TEST(ServerClock, ReadsTheServersDates) {
  EXPECT_EQ(CentralClock::StrToDate("2023-7-15-9-5-30"), DateTime(2023, 7, 15, 9, 5, 30));
}

TEST(ServerClock, AsksAgainOnTheTenthTick) {
  NetMessager::GAMEMODE = NetMessager::MOD_KELD;
  CentralClock::Synced = true;
  CentralClock::Counter = 0;
  CentralClock::TheClock = DateTime(2023, 7, 15);
  for (int tick = 1; tick <= 10; ++tick) {
    EXPECT_TRUE(CentralClock::Synced) << tick;
    CentralClock::LocalTickUpdate();
    CentralClock::SyncWithServerTenSec_();
  }
  EXPECT_FALSE(CentralClock::Synced);
  CentralClock::SyncWithServerTenSec_();
  EXPECT_EQ(CentralClock::Counter, 0) << "stands while a request is under way";
  EXPECT_EQ(CentralClock::TheClock, DateTime(2023, 7, 15, 0, 0, 10));
}

}  // namespace
