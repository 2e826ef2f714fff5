// The bars around a voyage, with the game's own tables and templates: what they show, and what their buttons
// do.
#include "../../engine/talker.h"
#include "core/GameMain.h"
#include "core/scenes/TovrinSplash.h"
#include "core/values/DataProcess.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "engine/service/Sound.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Widgets.h"
#include "fixtures/by_sight.h"
#include "fixtures/faction_world.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldWeatherData.h"
#include "game/task/KeldGameLogsTools.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "net/accounts/KeldMailData.h"
#include "net/accounts/PlayerProfile.h"
#include "net/transport/NetMessager.h"
#include "ui/fleet/KeldFleetMgrUI.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/boxes/KeldHintPanel.h"
#include "ui/framework/widgets/KeldSimpleFloatingWidget.h"
#include "ui/framework/widgets/RedDot.h"
#include "ui/map/charts/KeldMapBase.h"
#include "ui/map/charts/KeldMapManager.h"
#include "ui/map/hud/KeldBotInfo.h"
#include "ui/map/hud/KeldHeadInfo.h"
#include "ui/map/hud/KeldLogTipsWidget.h"
#include "ui/map/hud/KeldSailPanel.h"
#include "ui/map/hud/KeldSeaUI.h"
#include "ui/map/hud/NavInfoWidget.h"
#include "ui/map/hud/SeaWeatherPanel.h"
#include "ui/map/hud/WarTipsWidget.h"
#include "ui/map/notices/KeldGameLogsPanel.h"
#include "ui/map/notices/KeldGuideCenterPanel.h"
#include "ui/map/notices/KeldGuidePanel.h"
#include "ui/map/notices/KeldLogDetialPanel.h"
#include "ui/map/notices/KeldMailInfoPanel.h"
#include "ui/map/notices/KeldMailItemWidget.h"
#include "ui/map/notices/KeldMailPanel.h"
#include "ui/task/KeldMainTaskPanel.h"
#include "ui/task/KeldTaskWidget.h"
#include "ui/trade/KeldTradeWidget.h"
#include "ui/trade/KeldWarshipWidget.h"

namespace KeldSea {
namespace {

class Hud : public FactionWorld {
 protected:
  void SetUp() override {
    Loop::OpenForTest("build/assets");
    Scenes::Root()->Add<GameMain>();
    Frames(3);
    FactionWorld::SetUp();
    for (auto& [part, isOpen] : NewFTUEMgr::me->UIOpenStateDic) isOpen = 1;
    ui = MakeHeld<KeldSeaUI>();
    ui->Open();
    Frames(2);
  }
  void TearDown() override {
    KeldUIManager::CloseAll();
    ui->Kill();
    ui = nullptr;
    Loop::CloseForTest();
    KeldUIManager::Flush();
    FactionWorld::TearDown();
  }
  static void Frames(int count) {
    while (count-- > 0) Loop::Frame();
  }
  static void Seconds(float seconds) { Frames(static_cast<int>(seconds * 60) + 1); }
  static std::string Shown(Component* part, const char* path) {
    return part->object()->Find<Text>(path)->GetText();
  }
  static bool Seen(Component* part, const char* path) { return part->object()->Find(path)->ActiveSelf(); }

  Shared<KeldSeaUI> ui;
};

// --- The head bar

TEST_F(Hud, ThePagesGoRoundAndAPressDuringAFadeIsLost) {
  auto& head = *ui->HeadInfo;
  auto* change = head.object()->Find("PageChangeBtn")->Get<Button>();
  std::string seen = head.GetCurPage();
  for (int i = 0; i < 3; ++i) {
    change->Press();
    change->Press();
    Seconds(1);
    seen += " " + head.GetCurPage();
    for (const char* page : {"Sail", "Port", "Research"})
      EXPECT_EQ(head.object()->Find("Pages")->Find(page)->ActiveSelf(), head.GetCurPage() == page);
  }
  EXPECT_EQ(seen, "Sail Port Research Sail");
  head.ReInit("Research");
  head.ReInit("Port");
  EXPECT_EQ(head.PageArray, (std::vector<std::string>{"Port", "Sail", "Research"}));
}

TEST_F(Hud, TheHeadBarFollowsTheGame) {
  auto& head = *ui->HeadInfo;
  auto& fleet = *Game().FleetData;
  fleet.FoodAmount = PairDataInt(30, 120);
  KeldForceData::Me->Fame.SetCur(50);
  Seconds(0.4f);
  EXPECT_EQ(Shown(&head, "Pages/Sail/Food/text"), "30/120");
  EXPECT_FLOAT_EQ(head.object()->Find<Image>("Pages/Sail/Food/bar")->Fill(), 0.25f);
  EXPECT_EQ(Shown(&head, "Fame/Num"), "50/400");
  EXPECT_EQ(Shown(&head, "Date/Text"), "300年1月6日");
  PassDays(1);
  EXPECT_EQ(Shown(&head, "Date/Text"), "300年1月7日");

  // At the top of the ladder fame is measured against the rank that has been reached.
  auto& ranks = *KeldPlayerAchieveData::me;
  ranks.CurAchieve = KeldConfig::KXRankCfg.Keys().back();
  ranks.NextAchieve = "null";
  head.Show();
  EXPECT_EQ(Shown(&head, "Fame/Num"),
            "50/" + KeldGameUtils::GetSimpleNumStr(KeldConfig::KXRankCfg[ranks.CurAchieve].Int("fame")));
}

TEST_F(Hud, HintsKeepToTheRightBelowTheHeadBarAndAboveAnyWindow) {
  for (Object* top : Scenes::Tops())  // it would lie before the bar
    if (auto* splash = top->GetBelow<TovrinSplash>()) splash->object()->Destroy();
  Frames(1);
  const Vector2 screen = Canvas::ScreenSize();
  auto expectLane = [&](float top) {  // room for two lines, no wider than what a title leaves
    KeldUIManager::FloatingHint("消耗 木材        -400");
    KeldUIManager::FloatingHint("船坞内船只数已达上限，不可下阵船只");
    int seen = 0;
    for (int i = 0; i < 120; ++i) {
      Frames(1);
      for (Object* hint : Scenes::Tops()) {
        if (!hint->Get<KeldSimpleFloatingWidget>()) continue;
        const Rect plate = hint->Find("root/InforArea")->element()->WorldRect();
        ASSERT_TRUE(plate.x >= screen.x - 245 && plate.xMax() <= screen.x) << plate.x;
        ASSERT_TRUE(plate.yMax() <= screen.y - top && plate.y >= screen.y - top - 120) << plate.y;
        ++seen;
      }
    }
    EXPECT_GT(seen, 60);
  };
  expectLane(212);
  KeldUIManager::MessageBox("修好了");
  Frames(2);
  expectLane(0);
}

TEST_F(Hud, AHintLeavesARefusalOfTwoLinesReadable) {
  KeldUIManager::FloatingHint("船坞内船只数已达上限，不可下阵船只");
  KeldUIManager::FloatingHint("消耗 木材        -400");
  Frames(42);
  std::vector<Rect> plates;
  for (Object* hint : Scenes::Tops())
    if (hint->Get<KeldSimpleFloatingWidget>())
      plates.push_back(hint->Find("root/InforArea")->element()->WorldRect());
  ASSERT_EQ(plates.size(), 2u);
  EXPECT_GE(plates[0].y, plates[1].yMax());
}

TEST_F(Hud, MailWaitsUntilAPortGivesItAButton) {
  auto* mail = ui->HeadInfo->object()->Find("Bottom/MailBtn")->Get<Button>();
  int opened = 0;
  mail->Press();
  EXPECT_FALSE(mail->Interactable());
  ui->HeadInfo->SetMail(true, [&] { ++opened; });
  mail->Press();
  EXPECT_EQ(opened, 1);
}

TEST_F(Hud, ALetterStaysInTheListUntilItsRewardCanBeTaken) {
  PlayerProfile::Mails = {std::make_shared<KeldMailData>("1", "行囊", "给你", R"({"6007": 5})")};
  Game().PlayerRoleData->Wallet = KeldConfig::WalletMax;
  NetMessager::SER_URL = "http://127.0.0.1:1/";
  auto* panel = KeldUIManager::CreatePanel<KeldMailPanel>();
  panel->MailInfos[0]->ClickCb(PlayerProfile::Mails[0]);
  panel->MailInfoPanel->ClickCb(PlayerProfile::Mails[0]);
  EXPECT_EQ(panel->MailInfos.size(), 1u);
  EXPECT_FALSE(BySight::Shows("Loading/Info")) << "the server is not even asked";
  NetMessager::SER_URL.clear();
  PlayerProfile::Mails.clear();
}

TEST_F(Hud, ALetterThatTheServerDoesNotHandOutStaysInTheList) {
  PlayerProfile::InitPlayerData(Json::Parse(R"({"uid": 12, "gid": 7, "name": "安", "mail": []})"));
  PlayerProfile::Mails = {std::make_shared<KeldMailData>("1", "金币", "给你", R"({"6601": 5})")};
  const int gold = KeldGameUtils::GetMatCount(KeldConfig::GoldID);
  auto* panel = KeldUIManager::CreatePanel<KeldMailPanel>();
  auto read = [&](const std::string& reply) {
    Talker server({reply});
    NetMessager::SER_URL = server.address;
    panel->MailInfos.at(0)->ClickCb(PlayerProfile::Mails[0]);
    panel->MailInfoPanel->ClickCb(PlayerProfile::Mails[0]);
    EXPECT_TRUE(BySight::Shows("Loading/Info"));  // touches wait for the answer
    Frames(2);
    EXPECT_EQ(server.heard.size(), 1u);
    EXPECT_EQ(panel->MailInfos.size(), 1u);
    EXPECT_EQ(KeldGameUtils::GetMatCount(KeldConfig::GoldID), gold);
  };
  read(Talker::Ok(R"({"code": {"code": "600"}, "data": 0})"));
  auto* box = KeldUIManager::GetPanel<KeldHintPanel>();
  ASSERT_TRUE(box);
  EXPECT_EQ(Shown(box, "root/Notice"), "邮件阅读失败！");
  EXPECT_FALSE(BySight::Shows("Loading/Info"));
  box->Kill();
  read("");  // it hangs up
  NetMessager::SER_URL.clear();
  PlayerProfile::playerData = nullptr;
  PlayerProfile::Mails.clear();
}

TEST_F(Hud, ALetterThatTheServerHandsOutPaysAndTheGameIsSavedAtOnce) {
  PlayerProfile::InitPlayerData(Json::Parse(R"({"uid": 12, "gid": 7, "name": "安", "mail": []})"));
  PlayerProfile::Mails = {std::make_shared<KeldMailData>("1", "金币", "给你", R"({"6601": 5})")};
  const std::string read =
      R"({"mail": [], "read": {"_id": "1", "title": "金币", "text": "给你", "item": "{\"6601\": 5}", "read": true}})";
  Talker server({Talker::Ok(Json::Object({{"code", Json::Object({{"code", "100"}})},
                                          {"data", DataProcess::NetEncryptData(read)}})
                                .Write()),
                 Talker::Ok(R"({"code": {"code": "600"}, "data": 0})")});
  NetMessager::SER_URL = server.address;
  const int gold = KeldGameUtils::GetMatCount(KeldConfig::GoldID);
  auto* panel = KeldUIManager::CreatePanel<KeldMailPanel>();
  panel->MailInfos.at(0)->ClickCb(PlayerProfile::Mails[0]);
  panel->MailInfoPanel->ClickCb(PlayerProfile::Mails[0]);
  Frames(4);
  EXPECT_EQ(KeldGameUtils::GetMatCount(KeldConfig::GoldID), gold + 5);
  EXPECT_TRUE(panel->MailInfos.empty());
  ASSERT_EQ(server.heard.size(), 2u);
  EXPECT_TRUE(server.heard[1].starts_with("POST /login/save ")) << server.heard[1];
  NetMessager::SER_URL.clear();
  PlayerProfile::playerData = nullptr;
}

// --- The sail panel

TEST_F(Hud, FoodTurnsYellowThenRedAndPlacesAreCutToCells) {
  auto& panel = *ui->sailingPanel;
  const struct {
    int days;
    const char* text;
  } food[] = {{11, "11航海时"},
              {10, "<color=#FFFF00>10航海时</color>"},
              {6, "<color=#FFFF00>6航海时</color>"},
              {5, "<color=#FF0000>5航海时</color>"},
              {0, "<color=#FF0000>0航海时</color>"}};
  for (auto& [days, text] : food) {
    panel.SetSailInfo(days, {1, 1.4f});
    EXPECT_EQ(Shown(&panel, "Top/TopOther/Info/Days"), text);
  }
  EXPECT_EQ(Shown(&panel, "Top/TopOther/Info/Pos"), "1,1");
  panel.SetSailInfo(20, {-0.5f, 1.5f});
  EXPECT_EQ(Shown(&panel, "Top/TopOther/Info/Pos"), "0,2");
}

TEST_F(Hud, TheNeedlePointsWhereTheWindBlows) {
  auto& panel = *ui->sailingPanel;
  auto* needle = panel.object()->Find("Top/TopOther/Weather/WindDir");
  const struct {
    Vector2 dir;
    float turn;
  } winds[] = {{{0, 1}, 0}, {{1, 0}, -90}, {{-1, 0}, 90}, {{0.7f, 0.7f}, -45}};
  for (auto& [dir, turn] : winds) {
    panel.SetWindInfo(3, dir);
    EXPECT_NEAR(needle->LocalTurn(), turn, 0.01f);
  }
  panel.SetWindInfo(0, {1, 0});
  EXPECT_EQ(needle->LocalTurn(), 0) << "calm";
  EXPECT_EQ(Shown(&panel, "Top/TopOther/Weather/Wind"), "0");
}

TEST_F(Hud, WeatherBringsItsSignsAndTakesThemAway) {
  auto& panel = *ui->sailingPanel;
  auto* signs = panel.object()->Find("Top/TopOther/Weather/Buffs");
  panel.SetWeatherInfo("BLIZZ");
  EXPECT_EQ(signs->ChildCount(), 2);
  panel.SetWeatherInfo("HRAIN");
  EXPECT_EQ(signs->ChildCount(), 1);
  panel.SetWeatherInfo("0");
  EXPECT_EQ(signs->ChildCount(), 0);
}

TEST_F(Hud, TheTargetNamesItsPortAndRoundsItsPlace) {
  auto& target = *ui->NavInfo;
  EXPECT_FALSE(target.object()->ActiveSelf());
  Game().FleetData->SetNavigation(std::make_shared<NavigationData>("7015", "8005", Vector2{1, 1.4f}));
  ui->ShowNavInfo();
  EXPECT_TRUE(target.object()->ActiveSelf());
  EXPECT_EQ(Shown(&target, "Pos"), "(1,2)");
  EXPECT_EQ(Shown(&target, "Port"), "归灯湾");
  target.Show(NavigationData("8005", {0, 0}));
  EXPECT_FALSE(Seen(&target, "Port"));
  Game().FleetData->CancelNavigation();
  ui->ShowNavInfo();
  EXPECT_FALSE(target.object()->ActiveSelf());
}

TEST_F(Hud, TheSailPanelLooksAtTheGameEveryThirtySteps) {
  KeldWorldData::me->WeatherData->WindPow = 9;
  for (int i = 0; i < 29; ++i) ui->SeaUI_Update();
  ui->RefreshInfo();
  EXPECT_NE(Shown(ui->sailingPanel.Get(), "Top/TopOther/Weather/Wind"), "9");
  ui->SeaUI_Update();
  EXPECT_EQ(Shown(ui->sailingPanel.Get(), "Top/TopOther/Weather/Wind"), "9");
}

// --- The bottom bar

TEST_F(Hud, OnlyWhatIsOpenShows) {
  auto& bar = *ui->BotInfo;
  bar.RefreshInfo();
  EXPECT_TRUE(bar.btn_Fleet->object()->ActiveSelf());
  for (auto& [part, isOpen] : NewFTUEMgr::me->UIOpenStateDic) isOpen = 0;
  bar.RefreshInfo();
  for (const char* button :
       {"PortBtn", "FleetBtn", "MapBtn", "StrategyBtn", "LogBtn", "SailorBtn", "Recruit", "Event"})
    EXPECT_FALSE(Seen(&bar, button)) << button;
  bar.OpenFleetState();
  EXPECT_TRUE(bar.btn_Fleet->object()->ActiveSelf());
  bar.ForceClickFleet();
  auto* hub = ui->UIRoot->GetBelow<KeldFleetMgrUI>();
  ASSERT_TRUE(hub);
  hub->Kill();
  EXPECT_TRUE(Seen(ui->sailingPanel.Get(), "Top"));
}

TEST_F(Hud, OneListUnfoldsAndTheOtherFolds) {
  auto& caravans = ui->BotInfo->TradeWidget;
  auto& fleets = ui->BotInfo->WarshipWidget;
  caravans->SwitchUIShow(2);
  Seconds(1);
  EXPECT_EQ(fleets->UIDeepth, 0);
  fleets->SwitchUIShow(2);
  Seconds(1);
  EXPECT_EQ(caravans->UIDeepth, 0);
  EXPECT_EQ(fleets->UIDeepth, 2);
  caravans->SwitchUIShow(2);
  Seconds(1);
  EXPECT_EQ(fleets->UIDeepth, 0);
}

TEST_F(Hud, ButtonsSound) {
  EXPECT_FALSE(Sound::Playing("Music/Sound/button"));
  ui->BotInfo->btn_Log->Press();
  EXPECT_TRUE(Sound::Playing("Music/Sound/button"));
}

TEST_F(Hud, AFullStorageMarksThePortButton) {
  auto& bar = *ui->BotInfo;
  auto& force = *KeldForceData::Me;
  force.GoldMax = force.WoodMax = force.SliverMax = force.CopperMax = force.IronMax = 100;
  for (auto* storage : {&force.GoldStorage, &force.WoodStorage, &force.SliverStorage, &force.CopperStorage,
                        &force.IronStorage})
    for (int stored : {100, 99}) {
      storage->Value = static_cast<float>(stored);
      bar.RefreshInfo();
      EXPECT_EQ(Seen(&bar, "PortBtn/PortMark"), stored == 100);
    }
}

TEST_F(Hud, AThreatToOnesOwnPortComesBeforeNews) {
  auto& bar = *ui->BotInfo;
  Give("7017", Player);
  Give("7014", Player);
  Day(100);
  Game().GameLogs->ClearAllLog();
  KeldGameLogsTools::PopTipsData();
  KeldGameLogsTools::AddLog_PortBuildOver("8005", "7017");
  std::string enemy = FactionManager::me->WorldNpcFactions.Keys().at(0);
  for (const char* port : {"7014", "7017"}) Besiege(port, enemy);
  At("7017")->BesiegeData->StartDay += 1;
  bar.CheckShowTips();
  EXPECT_TRUE(bar.warTipsWidget->object()->ActiveSelf());
  EXPECT_FALSE(bar.LogTipsWidget->object()->ActiveSelf());
  EXPECT_EQ(Shown(bar.warTipsWidget.Get(), "root/BlackBG/Text"), "最短围城仅剩");
  EXPECT_EQ(Shown(bar.warTipsWidget.Get(), "root/BlackBG/Text/Num"),
            ToText(At("7014")->BesiegeData->GetRemainDays()));

  // A march on somebody else's port is not our trouble, however near its end.
  for (const char* port : {"7014", "7017"}) Give(port, "0");
  bar.CheckShowTips();
  EXPECT_FALSE(bar.warTipsWidget->object()->ActiveSelf());
  EXPECT_TRUE(bar.LogTipsWidget->object()->ActiveSelf());
  Seconds(15);
  EXPECT_TRUE(bar.LogTipsWidget->object()->ActiveSelf()) << "until it is tapped";
  EXPECT_TRUE(Game().GameLogs->CheckHasUnReadLog()) << "the diary still has it";
}

// --- What the buttons open at sea

TEST_F(Hud, WhatNeedsATownIsRefusedWithATalk) {
  for (const char* message : {"BotBtn_Port", "BotBtn_Recruit"}) {
    ui->HandleUIMsg(message);
    Frames(2);
    EXPECT_FALSE(KeldUIManager::IsUIEmpty()) << message;
    KeldUIManager::CloseAll();
    Frames(2);
  }
  ExpectFault("BotBtn_Nothing");
  ui->HandleUIMsg("BotBtn_Nothing");
  EXPECT_TRUE(KeldUIManager::IsUIEmpty());
}

TEST_F(Hud, TheGloomComesBackFromAMapOnlyWhileItHangs) {
  auto visit = [&] {
    ui->HandleUIMsg("BotBtn_Map");
    EXPECT_FALSE(ui->sailingPanel->object()->ActiveSelf());
    EXPECT_FALSE(ui->monsterWeather->object()->ActiveSelf());
    KeldMapManager::KeldMap->Kill();
    EXPECT_TRUE(ui->sailingPanel->object()->ActiveSelf());
  };
  ui->PlaySeaWeather();
  visit();
  EXPECT_TRUE(ui->monsterWeather->object()->ActiveSelf());
  ui->FadeOutSeaWeather();
  visit();
  EXPECT_FALSE(ui->monsterWeather->object()->ActiveSelf());
}

TEST_F(Hud, ATipOpensTheDiaryAtItsLine) {
  KeldGameLogsTools::AddLog_PortBuildOver("8005", "7017");
  auto log = Game().GameLogs->GameLogs.back();
  ui->BotInfo->ShowLogTips(log);
  ui->BotInfo->LogTipsWidget->object()->Get<Button>()->Press();
  EXPECT_TRUE(KeldUIManager::CheckPanel<KeldGameLogsPanel>());
  EXPECT_TRUE(KeldUIManager::CheckPanel<KeldLogDetialPanel>());
  EXPECT_TRUE(log->CheckRead());
  EXPECT_FALSE(Seen(ui->sailingPanel.Get(), "Bot"));
  KeldUIManager::GetPanel<KeldLogDetialPanel>()->Kill();
  ui->GameLogsPanel->OnExit();
  EXPECT_TRUE(Seen(ui->sailingPanel.Get(), "Bot"));
  EXPECT_FALSE(ui->BotInfo->LogTipsWidget->object()->ActiveSelf());
}

// --- Tasks and help

TEST_F(Hud, TheTaskButtonGlowsUntilTheTaskHasBeenRead) {
  auto& button = *ui->BotInfo->MainTaskBtn;
  EXPECT_TRUE(Seen(&button, "Fx_SuperPassive"));
  button.object()->Find<Button>("BtnArea")->Press();
  auto* sheet = KeldUIManager::GetPanel<KeldMainTaskPanel>();
  ASSERT_TRUE(sheet);
  EXPECT_EQ(Shown(sheet, "root/TitleBG/Title"), "第一笔买卖");
  sheet->OnExit();
  sheet->OnExit();
  Seconds(1);
  EXPECT_FALSE(KeldUIManager::CheckPanel<KeldMainTaskPanel>());
  EXPECT_FALSE(Seen(&button, "Fx_SuperPassive"));
}

TEST_F(Hud, HelpLeadsFromTopicsToPagesAndBack) {
  ui->HeadInfo->object()->Find<Button>("Bottom/HelpBtn")->Press();
  auto* topics = KeldUIManager::GetPanel<KeldGuideCenterPanel>();
  ASSERT_TRUE(topics);
  const struct {
    const char* topic;
    int pages;
  } all[] = {{"Village", 7}, {"Wharf", 4}, {"Shipyard", 3}, {"Market", 6}};
  for (auto& [topic, count] : all) {
    KeldUIManager::GetPanel<KeldGuideCenterPanel>()->OnGuidBtnClick(topic);
    auto* pages = KeldUIManager::GetPanel<KeldGuidePanel>();
    ASSERT_TRUE(pages);
    EXPECT_EQ(pages->Length, count);
    EXPECT_FALSE(Seen(pages, "root/Arrow/Left"));
    for (int i = 0; i < count; ++i) pages->OnRightClick();
    EXPECT_EQ(pages->curIndex, count - 1);
    EXPECT_FALSE(Seen(pages, "root/Arrow/Right"));
    pages->OnReturnClick();
  }
}

}  // namespace
}  // namespace KeldSea
