// What the player meets at sea and reads about afterwards: pirates, sea events, their results, and the pages
// of the HUD.
#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/ui/KeldBattleEndPanel.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/scene/Animator.h"
#include "fixtures/game_screen.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/GachaMgr.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldPolicyData.h"
#include "game/fleet/KeldPubStoreMgr.h"
#include "game/fleet/KeldShipData.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/sea/scene/SeaBattleDialog.h"
#include "game/sea/scene/SeaEventDialog.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldSeason.h"
#include "game/task/KeldGameLogsTools.h"
#include "ui/fleet/SeaBattlePre.h"
#include "ui/framework/talks/KeldDialog.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/framework/talks/KeldTalkChoice_Four.h"
#include "ui/framework/widgets/KeldSimpleFloatingWidget.h"
#include "ui/map/controls/MapEventControlWidget.h"
#include "ui/map/hud/CarrotExchangeHintPanel.h"
#include "ui/map/hud/KeldPolicyBookDetailPanel.h"
#include "ui/map/hud/KeldWalletDetailPanel.h"
#include "ui/map/notices/KeldGameLogsPanel.h"
#include "ui/map/notices/KeldLogDetialPanel.h"
#include "ui/map/notices/KeldSeasonReportPanel.h"
#include "ui/map/notices/SeaEventResultPanel.h"
#include "ui/port/VillageRewardPanels.h"
#include "ui/sailor/KeldGetRoleInfoPanel.h"
#include "ui/sailor/MeetEncounterDialog.h"

using namespace KeldSea;
using UI = KeldUIManager;

namespace {

class SeaDialogs : public GameScreen {
 protected:
  static void SetGold(int amount) {
    KeldGameUtils::UseMat("6601", -KeldGameUtils::GetMatCount("6601"), false);
    KeldGameUtils::GetMat("6601", amount, false);
  }
  static int Gold() { return KeldGameUtils::GetMatCount("6601"); }

  // Meets the weakest pirates, hears them out, and answers.
  Shared<SeaBattleDialog> Meet() {
    pirates = std::make_shared<KeldNpcFleetData>("1", KeldConfig::KXNpcFleetCfg["1"].Keys().front(), "f105",
                                                 Vector2{});
    auto dialog = SeaBattleDialog::CreatMe(pirates, Note("over"));
    Read(dialog->NpcChat);
    return dialog;
  }
  static void Answer(const SeaBattleDialog& dialog, const char* button) {
    Press(dialog.BattlePreInfo->object(), (std::string("root/ChoiceSpot/TalkChoice_4/") + button).c_str());
  }

  Shared<KXEventData> Event(const std::string& kind) {
    auto event = std::make_shared<KXEventData>(kind, KeldConfig::KXEventCfgDic[kind].Keys().front());
    event->SetMapIdx(KeldConfig::FirstMap, 0);
    event->SetOccupy(true);
    return event;
  }
  Shared<KeldNpcFleetData> pirates;
};

TEST_F(GameScreen, ABattlesResultIsConfirmedOnce) {
  auto* panel = KeldUIManager::CreatePanel<KeldBattleEndPanel>();
  panel->OkCb = Note("ok");
  panel->OnOk();
  panel->OnOk();
  EXPECT_EQ(log, "ok ");
}

TEST_F(GameScreen, AGiftPanelWithoutItsClipCanStillBeClosed) {
  Object* still = StagioUtils::CreateObj("Prefab/KeldSeaMod/UI/Village/VillageGiftBack");
  still->Remove(still->Get<Animator>());
  auto* panel = still->Add<KeldVillageBuildGiftPanel>();
  EXPECT_FALSE(panel->isAnim);
}

TEST_F(SeaDialogs, PiratesThatArePaidLeaveTheFleetAlone) {
  auto dialog = Meet();
  int toll = dialog->cost;
  EXPECT_EQ(toll, 3000 * KeldBattleCalculator::CalculatorShipLv(KeldConfig::FirstMap));
  SetGold(toll);
  Answer(*dialog, "MidBtn2");
  EXPECT_EQ(Gold(), 0);
  EXPECT_TRUE(pirates->CheckForbid() && !pirates->CheckDead());
  EXPECT_TRUE(SeaBattleDialog::me) << "they still talk";
  Read(KeldDialog::Me, 2);
  EXPECT_FALSE(SeaBattleDialog::me);
  EXPECT_EQ(log, "over ");
  EXPECT_TRUE(UI::IsUIEmpty());
}

TEST_F(SeaDialogs, AMeetingEndsWithItsScene) {
  Meet();
  UI::CloseAll();
  Frames(2);
  EXPECT_FALSE(SeaBattleDialog::me) << "or nobody would ever be met again";
}

TEST_F(SeaDialogs, BothFleetsStandFaceToFace) {
  auto ship = Game().FleetData->GetShipDatas().front();
  ship->SetSta(static_cast<int>(static_cast<float>(ship->EdtAmount.Max) * 0.29f));
  auto dialog = Meet();
  const Object* sheet = dialog->BattlePreInfo->object();
  EXPECT_EQ(Shown(sheet, "root/FriendTeam/TeamInfoArea/Power/num"), ToText(dialog->myPower));
  EXPECT_EQ(Shown(sheet, "root/EnemyTeam/TeamInfoArea/Power/num"), ToText(dialog->enemyPower));
  EXPECT_TRUE(On(sheet, "root/FriendTeam/Ships/Content/SelectShipIcon/ShipDan"));
  bool feared = dialog->myPower > 2 * dialog->enemyPower;
  EXPECT_EQ(Shown(sheet, "root/ChoiceSpot/TalkChoice_4/MidBtn1/ExtraInfo"),
            feared ? "<color=#00FF00>(名扬澜屿)</color>" : "<color=#FF0000>(无名之辈)</color>");
}

TEST_F(SeaDialogs, FrightenedPiratesLeaveTheirLoot) {
  auto dialog = Meet();
  dialog->myPower = 1000, dialog->enemyPower = 499;
  SetGold(0);
  Answer(*dialog, "MidBtn1");
  EXPECT_TRUE(pirates->CheckDead());
  EXPECT_FALSE(SeaBattleDialog::me);
  Read(KeldDialog::Me, 3);
  auto* loot = UI::GetPanel<SeaEventResultPanel>();
  ASSERT_TRUE(loot);
  EXPECT_EQ(Shown(loot->object(), "root/TitleBG/text"), "喝退海盗");
  int gold = loot->RewardInfo.Get("6601");
  Press(loot->object(), "root/ConfirmBtn");
  EXPECT_EQ(Gold(), gold);
}

TEST_F(SeaDialogs, BravePiratesFight) {
  auto dialog = Meet();
  dialog->myPower = 1000, dialog->enemyPower = 500;
  Answer(*dialog, "MidBtn1");
  EXPECT_FALSE(pirates->CheckDead());
  Read(KeldDialog::Me, 2);
  EXPECT_TRUE(Global::Main->IsSwitching()) << "to the battle";
  EXPECT_FALSE(SeaBattleDialog::me);
  EXPECT_EQ(log, "over ");
}

// --- Sea events

TEST_F(SeaDialogs, AnEventCostsAWalletAndMayBeLeft) {
  auto event = Event("e1");
  auto* dialog = SeaEventDialog::CreatMe(ui->UIRoot.Get(), event, Note("left"));
  Read(dialog->NpcChat);
  const Object* card = dialog->MapEventControl->object();
  EXPECT_EQ(Shown(card, "root/Row0/num"), "3级");
  EXPECT_FALSE(On(card, "root/RefreshTime"));
  EXPECT_EQ(Shown(card, "root/ChoiceSpot/TalkChoice_Cost/YesBtn/cost/num"), "-1");
  Press(card, "root/ChoiceSpot/TalkChoice_Cost/NoBtn");
  EXPECT_FALSE(event->CheckOccupy());
  EXPECT_EQ(std::exchange(log, {}), "left ");

  KeldPlayerRoleData::me->Wallet = 0;
  event->SetOccupy(true);
  dialog = SeaEventDialog::CreatMe(ui->UIRoot.Get(), event, Note("left"));
  Read(dialog->NpcChat);
  Press(dialog->MapEventControl->object(), "root/ChoiceSpot/TalkChoice_Cost/YesBtn");
  EXPECT_EQ(log, "") << "says that the wallet is empty";
  Read(dialog->NpcChat);
  EXPECT_EQ(log, "left ");
  EXPECT_FALSE(event->CheckOccupy());
  EXPECT_TRUE(UI::IsUIEmpty());

  KeldPlayerRoleData::me->Wallet = 1;
  KeldGameEvent::EnterEventLandBattle(event);
  EXPECT_EQ(KeldPlayerRoleData::me->Wallet, 0);
}

TEST_F(SeaDialogs, AnEventThatIsDoneCountsDownToTheNext) {
  auto event = Event("e1");
  event->Dnoe();
  auto* dialog = SeaEventDialog::CreatMe(ui->UIRoot.Get(), event);
  Read(dialog->NpcChat);
  const Object* card = dialog->MapEventControl->object();
  EXPECT_TRUE(On(card, "root/RefreshTime"));
  std::string before = Shown(card, "root/RefreshTime/Text");
  PassSeconds(5);
  EXPECT_NE(Shown(card, "root/RefreshTime/Text"), before);
  EXPECT_FALSE(card->Find<Button>("root/ChoiceSpot/TalkChoice_Cost/YesBtn")->Interactable());
}

TEST_F(SeaDialogs, AResultIsToldInThreeSteps) {
  auto* panel = UI::CreatePanel<SeaEventResultPanel>();
  panel->Init("e1", true, {{"6601", 120000}, {"6101", 3}}, Note("settled"));
  const Object* o = panel->object();
  EXPECT_FALSE(On(o, "root/Area2") || On(o, "root/Area3"));
  Press(o, "root/ConfirmBtn");
  EXPECT_TRUE(On(o, "root/Area2") && !On(o, "root/Area3"));
  Press(o, "root/ConfirmBtn");
  EXPECT_TRUE(On(o, "root/Area3/Victory") && !On(o, "root/Area3/Lose"));
  EXPECT_EQ(Shown(o, "root/Area3/Victory/MaterialList/Mat1/Text"), "12万");
  EXPECT_FALSE(On(o, "root/Area3/Victory/MaterialList/Mat3"));
  EXPECT_EQ(log, "");
  Press(o, "root/ConfirmBtn");
  EXPECT_EQ(log, "settled ");

  panel = UI::CreatePanel<SeaEventResultPanel>();
  panel->Init("e1", false, {}, {});
  for (int i = 0; i < 2; ++i) Press(panel->object(), "root/ConfirmBtn");
  EXPECT_EQ(Shown(panel->object(), "root/Area3/Lose/MaterialList/Sailor/text"), "0");
  EXPECT_FALSE(On(panel->object(), "root/Area3/Lose/MaterialList/Food"));
}

TEST_F(SeaDialogs, AStrangerGivesWordOfASailorOrGoods) {
  auto take = [](const MeetEncounterDialog& stranger) {
    Read(stranger.NpcChat);
    Press(stranger.NpcChat->GetWidgetSpot(), "GetEncounter/Root/WidgetSpot/TalkChoice_1/YesBtn");
    EXPECT_TRUE(UI::IsUIEmpty());
  };
  GachaSailorData word = Game().Gacha->EncounterDrawCard();
  auto* stranger = MeetEncounterDialog::CreatMe(nullptr);
  stranger->InitMeetSailor(word);
  take(*stranger);
  EXPECT_EQ(KeldPlayerRoleData::me->SailorMatCount(word.ID), word.GetCount());

  word.SetUltraMax();
  stranger = MeetEncounterDialog::CreatMe(nullptr);
  stranger->InitMeetSailor(word);
  Read(stranger->NpcChat);
  EXPECT_FALSE(stranger->NpcChat->object()->ActiveSelf()) << "a whole sailor steps out of the talk";
  UI::GetPanel<KeldGetRoleInfoPanel>()->OnReturnClick();
  take(*stranger);
  EXPECT_TRUE(KeldPlayerRoleData::me->CheckOwnSailor(word.ID));

  auto good = Game().StoreMgr->EncountRandomGood(KeldPubStoreMgr::ResMats);
  int before = KeldGameUtils::GetMatCount(good->Mid);
  stranger = MeetEncounterDialog::CreatMe(nullptr);
  stranger->InitMeetGoods(good);
  take(*stranger);
  EXPECT_EQ(KeldGameUtils::GetMatCount(good->Mid), before + good->Count);
}

// --- Pages of the HUD

TEST_F(SeaDialogs, WalletsAreBoughtWhileThereIsRoom) {
  KeldPlayerRoleData& role = *KeldPlayerRoleData::me;
  auto buy = [&](int wallets, int carrots) {
    role.Wallet = wallets;
    KeldGameUtils::UseMat("1014", -KeldGameUtils::GetMatCount("1014"), false);
    KeldGameUtils::GetMat("1014", carrots, false);
    auto* panel = UI::CreatePanel<KeldWalletDetailPanel>();
    Press(panel->object(), "root/YesBtn");
    if (UI::CheckPanel<KeldWalletDetailPanel>()) Press(panel->object(), "root/LeftBtn");
    return std::pair{role.Wallet, KeldGameUtils::GetMatCount("1014")};
  };
  EXPECT_EQ(buy(29, 100), std::pair(34, 40));
  EXPECT_EQ(KeldPolicyData::me->WalletBuyCount.GetGap(), 1);
  EXPECT_EQ(buy(30, 100), std::pair(30, 100)) << "full";
  KeldPolicyData::me->WalletBuyCount.SetCur(0);
  EXPECT_EQ(buy(3, 100), std::pair(3, 100)) << "no more today";
  KeldPolicyData::me->WalletBuyCount.SetCurMax();
  EXPECT_EQ(buy(3, 59), std::pair(3, 59));
  auto* lack = UI::GetPanel<CarrotExchangeHintPanel>();
  ASSERT_TRUE(lack) << "asks for more carrots instead";
  EXPECT_FALSE(lack->object()->Find<Button>("root/RightBtn")->Interactable()) << "no golden ones either";
}

TEST_F(SeaDialogs, WhoBuysTooMuchReadsWhatIsFull) {
  auto refusal = [](auto* panel) {
    Press(panel->object(), "root/YesBtn");
    Press(panel->object(), "root/LeftBtn");
    std::string text;
    for (Object* top : Scenes::Tops())
      if (top->Get<KeldSimpleFloatingWidget>()) text = Shown(top, "root/InforArea/text");
    Seconds(2);
    return text;
  };
  KeldPlayerRoleData::me->Wallet = KeldPlayerRoleData::me->PolicyBook = 30;
  EXPECT_THAT(refusal(UI::CreatePanel<KeldWalletDetailPanel>()), testing::HasSubstr("行囊"));
  EXPECT_THAT(refusal(UI::CreatePanel<KeldPolicyBookDetailPanel>()), testing::HasSubstr("命令书"));
}

TEST_F(SeaDialogs, TheSeasonReportRanksNationsAndShowsGains) {
  auto now = std::make_shared<KeldSeasonData>(), last = std::make_shared<KeldSeasonData>();
  now->NPCForceDic = {{"f101", 300}, {"f104", 100}, {"f103", 500}, {"f102", 200}};
  now->ForceValue = 300, now->ForcePort = 2, now->TradeCount = 7, now->Date = "300,4,5", now->Stage = 2;
  last->ForceValue = 250, last->ForcePort = 4, last->TradeCount = 7;
  auto* panel = UI::CreatePanel<KeldSeasonReportPanel>();
  panel->SetData(now, last);
  const Object* o = panel->object();
  EXPECT_EQ(panel->NationRankLs, (std::vector<std::string>{"f103", "f101", "f102", "f104"}));
  EXPECT_EQ(Shown(o, "root/ForceInfo/Rank0/ForceNum"), "500");
  EXPECT_EQ(Shown(o, "root/Force/change"), "<color=#00FF00>+50</color>");
  EXPECT_EQ(Shown(o, "root/Port/change"), "<color=#FF0000>-2</color>");
  EXPECT_EQ(Shown(o, "root/Trade/change"), "--");
  EXPECT_EQ(Shown(o, "root/Date"), "300年4月5日");
  panel->SetData(now, nullptr);
  EXPECT_EQ(Shown(o, "root/Force/change"), "--");
}

TEST_F(SeaDialogs, TheDiaryBeginsWithTheNewest) {
  KeldGameLogsTools::ClearAllGameLog();
  KeldGameLogsTools::AddLog_BuildShipOver("2101");
  KeldSeasonTools::OpenSeaReport = false;
  KeldSeasonTools::SeasonAccount();
  KeldSeasonTools::OpenSeaReport = true;
  auto* diary = UI::CreatePanel<KeldGameLogsPanel>();
  EXPECT_FALSE(diary->LogItems[47]->object()->ActiveSelf());
  EXPECT_EQ(diary->LogItems[48]->LogData->ID, KeldConfig::GameLogID_SeasonReport);
  Press(diary->LogItems[49]->object(), "");
  EXPECT_FALSE(On(diary->LogItems[49]->object(), "New"));
  Press(UI::GetPanel<KeldLogDetialPanel>()->object(), "root/Detail/Button_Ok");
  Press(diary->LogItems[48]->object(), "");
  EXPECT_FALSE(diary->object()->ActiveSelf()) << "the season's report lies in its place";
  Press(UI::GetPanel<KeldSeasonReportPanel>()->object(), "root/QuitBtn");
  EXPECT_TRUE(diary->object()->ActiveSelf());
}

}  // namespace
