// Those whom the player consults: the college, the fame officer, the adjutant, the envoy. What they refuse
// costs nothing, and what they do costs what the sheet says.
#include <set>

#include "battle/sea/SeaBattleFleetData.h"
#include "fixtures/game_screen.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipData.h"
#include "game/port/KeldTechTools.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldMapDataGenerator.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/trade/TradeTeamData.h"
#include "ui/framework/boxes/KeldHintChoicePanel.h"
#include "ui/framework/talks/KeldDialog.h"
#include "ui/map/charts/KeldMapBase.h"
#include "ui/map/charts/KeldMapManager.h"
#include "ui/map/charts/KeldMapView.h"
#include "ui/map/lists/TradeInfoWidget.h"
#include "ui/map/lists/WarshipInfoWidget.h"
#include "ui/map/office/KeldOfficeMapPanel.h"
#include "ui/map/office/KeldOfficeWorldMapPanel.h"
#include "ui/port/college/CollegeDiscoveryWidget.h"
#include "ui/port/college/KeldCollegeDialog.h"
#include "ui/port/college/KeldTechItemWidget.h"
#include "ui/port/college/KeldTechPanel.h"
#include "ui/port/college/TechLvUpPanel.h"
#include "ui/port/diplomacy/DiplomacyDialog.h"
#include "ui/port/diplomacy/DiplomacyMgrWidget.h"
#include "ui/port/diplomacy/DiplomacyOperateWidget.h"
#include "ui/port/merchants/GetTreasurePanel.h"
#include "ui/port/merchants/NpcTradeWidgets.h"
#include "ui/task/KeldFameTaskPanel.h"
#include "ui/task/fame/ForceTasItemWidget.h"
#include "ui/task/fame/ForceTaskDialog.h"
#include "ui/task/fame/ForceTaskWidget.h"
#include "ui/task/fame/KeldAchieveRankDialog.h"
#include "ui/trade/WarshipRecruitDialog.h"
#include "ui/trade/WarshipRecruitWidget.h"

namespace KeldSea {
namespace {

class Offices : public GameScreen {
 protected:
  static constexpr const char *Gold = "6601", *Silver = "6104", *Points = "1012";
  static Object* Root() { return KeldUIManager::GetSceneUIRoot(); }
  static int Held(const char* mat) { return KeldGameUtils::GetMatCount(mat); }
  static void Hold(const char* mat, int count) {
    KeldGameUtils::UseMat(mat, -Held(mat), false);
    KeldGameUtils::GetMat(mat, count, false);
  }
  static void Listen() { KeldNpcChat::Me->ForceTalkEnd(); }
  // Whether the line on screen is one of that talk's; they are told apart by their beginnings.
  static bool Says(const char* talkId) {
    KeldNpcChat::Me->object()->GetBelow<AutoText>()->Flush();
    std::string shown = Shown(KeldNpcChat::Me->object(), "talk/TalkTextObj/TalkText");
    for (auto& line : KeldConfig::KXNpcChatCfg[talkId].Texts("message"))
      if (shown.starts_with(line.substr(0, 6))) return true;
    return false;
  }
  static Button* Answer(const std::string& label) {
    for (Button* button : KeldNpcChat::Me->object()->GetAllBelow<Button>())
      if (button->object()->Visible() && button->Label()->GetText() == label) return button;
    throw std::runtime_error("no answer " + label);
  }
  static void Discover(int count) {
    for (auto& [id, row] : KeldConfig::KXDiscoveryCfg)
      if (count-- > 0) KeldForceData::Me->AddDiscovery(std::make_shared<KeldDiscoveryData>(id));
  }
  static Shared<KeldBattleTeamData> WarFleet() {
    auto team = std::make_shared<KeldBattleTeamData>();
    auto ship = std::make_shared<KeldShipData>("2204");
    KeldBattleFleetTools::TeamSetShip(*team, 1, Game().AddShip(ship));
    ship->SetSailorCount(2);
    return team;
  }
};

TEST_F(Offices, TheCollegeTakesOneDiscoveryAtATime) {
  auto offer = [this] {
    auto* dialog = KeldCollegeDialog::CreatMe(Root(), Note("left"));
    Listen();
    Answer("提供发现物")->Press();
    return dialog;
  };
  offer();
  EXPECT_TRUE(Says("fnchat336"));
  Listen();
  EXPECT_EQ(log, "left ");

  Discover(16);
  auto* dialog = offer();
  Answer("不给看")->Press();
  Listen();
  EXPECT_EQ(dialog->npcChat->GetWidgetSpot()->ChildCount(), 1) << "the answers are made once";
  Answer("提供发现物")->Press();
  Object* pages = dialog->collegeDiscovery->object()->Find("root/Board/Middle/SellList");
  Press(pages, "btn/right");
  EXPECT_FALSE(pages->Find("Grids/grid6")->Child(0)->ActiveSelf());
  pages->Find("Grids/grid5")->GetBelow<Button>()->Press();
  auto chosen = dialog->collegeDiscovery->Discoverys.back();
  Answer("提供")->Press();
  EXPECT_EQ(Game().TechMgr->ReserchLine.DiscoveryId, chosen->Id);
  Listen();

  offer();
  EXPECT_TRUE(Says("fnchat335"));
  EXPECT_EQ(KeldForceData::Me->GetUnusedDiscovery().size(), 15u);
}

TEST_F(Offices, ATechnologyIsLearnedOnlyWhenUnlockedAndPaidAndThenStandsFirst) {
  auto* tree = KeldUIManager::CreatePanel<KeldTechPanel>();
  auto node = tree->TechItems.back()->NodeData;
  auto price = KeldTechTools::GetNodeLvUpMats(*node);
  const struct {
    int level, gold;
    bool learns;
  } cases[] = {{1, price.Get(Gold), false}, {2, price.Get(Gold) - 1, false}, {2, price.Get(Gold), true}};
  for (auto& c : cases) {
    KeldForceData::Me->Level = c.level;
    Hold(Gold, c.gold);
    Hold(Points, price.Get(Points));
    tree->Show();
    EXPECT_EQ(On(tree->TechItems.back()->object(), "Reddot"), c.learns);
    tree->TechItems.back()->OnClick();
    Object* panel = KeldUIManager::GetPanel<TechLvUpPanel>()->object();
    Press(panel, "root/Buttons/StudyBtn");
    EXPECT_EQ(node->Lv, c.learns ? 1 : 0);
    EXPECT_EQ(Held(Gold), c.learns ? 0 : c.gold);
    EXPECT_EQ(Shown(panel, "root/Cost/Condition").empty(), c.level == 2 && !c.learns);
    Press(panel, "root/Buttons/CancelBtn");
  }
  EXPECT_EQ(Held(Points), 0);
  EXPECT_EQ(tree->TechItems.front()->NodeData, node);

  KeldForceData::Me->Level = 10;
  while (node->CanLevelUp()) node->LevelUp();
  tree->Show();
  EXPECT_EQ(Shown(tree->TechItems.front()->object(), "Statue"), "已满级");
  EXPECT_EQ(Shown(tree->TechItems.front()->object(), "Coin"), "--");

  tree->TechItems.front()->OnClick();
  KeldUIManager::CloseAll();  // the dialog tells its tree, which must still be there
  EXPECT_FALSE(KeldUIManager::GetPanel<KeldTechPanel>());
}

TEST_F(Offices, RecruitingBeginsAtWhatCanBePaidAndSurvivesARefusal) {
  auto team = WarFleet();
  Hold(Silver, 3 * 40 + 39);
  Hold(Gold, 1999);
  EXPECT_EQ(WarshipRecruitWidget::CreatMe(Root(), team)->Amount(), 3);
  Hold(Gold, 50000);
  auto* dialog = WarshipRecruitDialog::CreatMe(Root(), team);
  dialog->ExitCb = Note("left");
  Listen();
  Ref<WarshipRecruitWidget> card = dialog->RecruitWidget;
  EXPECT_EQ(card->Amount(), 5);
  card->OnSliderChange(0);
  EXPECT_EQ(card->Amount(), 2);
  Answer("征召")->Press();
  card->OnSliderChange(6);
  Answer("征召")->Press();
  EXPECT_TRUE(Says("fnchat289"));
  Listen();
  EXPECT_EQ(dialog->RecruitWidget, card);
  EXPECT_EQ(Held(Gold), 50000);
  EXPECT_EQ(log, "");

  card->OnReduce();
  Answer("征召")->Press();
  EXPECT_EQ(KeldBattleFleetTools::GetSailorNum(*team).Cur, 5);
  EXPECT_EQ(Held(Gold), 47000);
  EXPECT_EQ(Held(Silver), 39);
  EXPECT_EQ(log, "left ");
  EXPECT_TRUE(KeldUIManager::IsUIEmpty());
}

TEST_F(Offices, TheEnvoyBuysFriendshipOnlyInPeaceAndWithGold) {
  FactionManager::me->DestoryFaction("f104", false);
  auto nation = FactionManager::me->GetFactionObj("f102");
  auto* dialog = DiplomacyDialog::CreatMe(Root());
  Listen();
  EXPECT_FALSE(On(dialog->MgrWidget->object(), "root/List/f104"));
  EXPECT_EQ(dialog->MgrWidget->object()->Find("root/List/f101")->Get<Button>(), nullptr);
  const struct {
    int relation, more, relationAfter, goldAfter;
    const char* talk;
  } cases[] = {{10, 0, 12, 50000, "fnchat346"},
               {10, 1, 10, 250000, "fnchat348"},
               {100, 1, 100, 250000, nullptr},
               {-60, 0, -60, 250000, nullptr}};
  for (auto& c : cases) {
    SCOPED_TRACE(c.relation);
    nation->SetRelationNum(c.relation);
    Hold(Gold, 250000);
    Press(dialog->MgrWidget->object(), "root/List/f102");
    Listen();
    if (c.more) dialog->OperateWidget->OnAdd();
    Answer("捐款")->Press();
    EXPECT_EQ(Held(Gold), 250000) << "he is asked first";
    if (auto* question = KeldUIManager::GetPanel<KeldHintChoicePanel>()) question->OnConfirmClick();
    EXPECT_EQ(nation->RelationNum, c.relationAfter);
    EXPECT_EQ(Held(Gold), c.goldAfter);
    EXPECT_TRUE(!c.talk || Says(c.talk));
    if (dialog->OperateWidget) Answer("离开")->Press();
  }
  Ref<DiplomacyDialog> left = dialog;
  Answer("确认")->Press();
  EXPECT_FALSE(left);
  EXPECT_TRUE(KeldUIManager::IsUIEmpty());
}

TEST_F(Offices, AMerchantOutlivesHisNationAndAFullHoldLosesHisTreasure) {
  auto merchant = KeldMapDataGenerator::CreatNationTFleet("f102");
  FactionManager::me->DestoryFaction("f102", false);
  EXPECT_GT(MerchantFace::PowerOf(*merchant), 0);
  auto beaten = std::make_shared<SeaBattleFleetData>(merchant->Lv, merchant->Cfg());
  beaten->Nation = "f102";
  auto& fleet = *Game().FleetData;
  auto take = [&] {
    KeldGameEvent::NpcTradeRobWinAfter(beaten);
    Press(KeldUIManager::GetPanel<GetTreasurePanel>()->object(), "root/MainBG");
  };
  for (int i = 0; i < 50 && !fleet.CheckTeasureFull(); ++i) take();
  ASSERT_TRUE(fleet.CheckTeasureFull());
  EXPECT_FALSE(KeldDialog::Me) << "nobody is left to be cross";
  size_t stowed = fleet.GetTreasures().size();
  EXPECT_GT(stowed, 0u);
  take();
  EXPECT_TRUE(KeldDialog::Me);
  EXPECT_EQ(fleet.GetTreasures().size(), stowed);
}

TEST_F(Offices, AFameTaskCanBeGivenUpAndOneThatIsDoneAlreadyIsPaidAtOnce) {
  auto& fame = *KeldPlayerAchieveData::me;
  fame.AchieveTaskBag = {"ca013", "ca015", "null"};
  auto open = [] {
    auto* dialog = ForceTaskDialog::CreatMe(Root());
    Listen();
    return dialog;
  };
  auto* dialog = open();
  EXPECT_FALSE(dialog->TaskWidget->ForceTaskItems[2]->object()->Get<Button>()->Interactable());
  dialog->TaskWidget->ForceTaskItems[0]->OnClick();
  Listen();
  EXPECT_EQ(fame.CurArchieveTask, "ca013");

  dialog = open();
  Answer("中止")->Press();
  dialog->OnStopCancel();
  EXPECT_EQ(fame.CurArchieveTask, "ca013");
  dialog->OnStopConfirm();
  EXPECT_FALSE(fame.GetCurAchTask());

  KeldAchieveTools::AchieveCount("floating", 12);
  dialog->TaskWidget->Show();
  EXPECT_EQ(Shown(dialog->TaskWidget->ForceTaskItems[1]->object(), "Info/Progress"),
            KeldGameUtils::GetColorStr("10/10", "00FF00"));
  int gold = Held(Gold);
  dialog->TaskWidget->ForceTaskItems[1]->OnClick();
  EXPECT_EQ(Held(Gold) - gold,
            KeldGameUtils::GetMatsDic(KeldConfig::KXCAchieveCfg["ca015"].Str("normal")).Get(Gold));
  Listen();
  EXPECT_TRUE(On(dialog->TaskWidget->ForceTaskItems[1]->object(), "Empty"));
  EXPECT_EQ(fame.GetAchieveDoneAmount().Cur, 1);
}

TEST_F(Offices, TheAdjutantsReportEndsOnceAlsoAtTheHighestRank) {
  KeldPlayerAchieveData::me->Upgrade("a0010");
  auto* dialog = KeldAchieveRankDialog::CreatMe(Note("left"), Root());
  Listen();
  Object* sheet = dialog->npcChat->GetWidgetSpot()->Child(0);
  EXPECT_TRUE(On(sheet, "root/Board/Details/Fame/Max"));
  EXPECT_FALSE(On(sheet, "root/Board/Details/Fame/UpGradeBG"));
  Answer("势力产出")->Press();
  Answer("离开")->Press();
  EXPECT_EQ(log, "left ");
}

TEST_F(Offices, WhoLacksOnlyFameIsNotSentToTheFameOfficer) {
  for (auto& [id, task] : KeldPlayerAchieveData::me->ChildAchieveDic) task->SetDone();
  auto* page = KeldUIManager::CreatePanel<KeldFameTaskPanel>();
  EXPECT_EQ(Shown(page->object(), "root/Frametask/Empty/Dialog/BG/Text").find("声望官"), std::string::npos);
}

TEST_F(Offices, TheChartSaysWhatBringsCommissionsUntilThereIsOne) {
  for (bool won : {false, true}) {
    if (won) KeldWorldData::me->SetRecordCopy(*KeldWorldData::me->GetAllEvents()[0]);
    KeldMapManager::CreatOfficeMap(Root(), {});
    auto* bars = KeldMapManager::KeldMap->MapView->OfficePanel.Get();
    EXPECT_EQ(On(bars->object(), "Root/None"), !won);
    bars->OnExit();
  }
}

TEST_F(Offices, TheChartCountsAndFiltersWhatIsOnOffer) {
  for (auto& event : KeldWorldData::me->GetAllEvents()) KeldWorldData::me->SetRecordCopy(*event);
  auto monsters = KeldSeaEventsTools::GetOfficeEventDic().Get("e8");
  ASSERT_GE(monsters.size(), 2u);
  monsters[0]->Dnoe();
  KeldWorldData::me->RefreshSeaTimeTag -= 3 * 7200;  // the new offer is overdue
  KeldMapManager::CreatOfficeMap(Root(), Note("left"));
  auto& view = *KeldMapManager::KeldMap->MapView;
  Ref<Object> bars = view.OfficePanel->object(), world = view.OfficeWorldPanel->object();
  EXPECT_EQ(Shown(bars.Get(), "Root/EventBot/MonsterBtn/num"),
            Format("({0}/{1})", CountOf(monsters) - 1, CountOf(monsters)));
  EXPECT_EQ(Shown(bars.Get(), "Root/RefreshTime/Time"), "00:00:00");
  view.OfficePanel->SelectEvent("e8");
  for (auto& [kind, icons] : view.OfficeWorldPanel->MapEventIconDic)
    for (auto& icon : icons) {
      EXPECT_EQ(icon->object()->ActiveSelf(), kind == "e8");
      EXPECT_EQ(On(icon->object(), "root/btn_Main/UseLess"), icon->EventData == monsters[0]);
    }
  std::set<std::string> named, open;
  for (Object* sea : view.OfficeWorldPanel->GetLayer("SeaNames")->Children())
    if (sea->ActiveSelf()) named.insert(sea->Name());
  for (auto& monster : monsters)
    if (monster != monsters[0]) open.insert(monster->GetMapId());
  EXPECT_EQ(named, open);
  view.OfficePanel->OnExit();
  EXPECT_FALSE(bars || world || KeldMapManager::KeldMap);
  EXPECT_EQ(log, "left ");
}

TEST_F(Offices, TheChartOpensOnACommissionAlsoWhenTheyLieInTwoRegions) {
  auto events = KeldWorldData::me->GetAllEvents();
  for (const char* sea : {"8032", "8023"}) {
    auto isThere = [area = KeldConfig::KXMapCfg[sea].Str("area")](auto& event) {
      return event->ID == "e8" && KeldConfig::KXMapCfg[event->GetMapId()].Str("area") == area;
    };
    KeldWorldData::me->SetRecordCopy(**std::find_if(events.begin(), events.end(), isThere));
  }
  KeldMapManager::CreatOfficeMap(Root(), {});
  Object* chart = KeldMapManager::KeldMap->MapView->OfficeWorldPanel->object()->Find("World/WorldMap");
  std::vector<float> places;
  for (auto& icon : KeldMapManager::KeldMap->MapView->OfficeWorldPanel->MapEventIconDic.Get("e8"))
    places.push_back(std::abs(chart->LocalPoint(icon->GetPos()).x));
  ASSERT_GE(places.size(), 2u);
  EXPECT_LT(*std::min_element(places.begin(), places.end()), 1);
  EXPECT_GT(*std::max_element(places.begin(), places.end()), 600);
}

TEST_F(Offices, TheShortListsSayWhatEachFleetDoes) {
  auto* list = WarshipInfoWidget::CreatMe(Root());
  WarshipInfoWidget::Teams teams;
  list->RefreshData(&teams);
  EXPECT_TRUE(On(list->object(), "root/Nofleet"));
  teams.push_back(WarFleet());
  using Action = BattleTeamAction;
  const struct {
    Action action;
    int days;
    const char *state, *time;
    bool arrow;
  } cases[] = {{Action::Stay, 0, "驻扎中", "", false},
               {Action::DispatchStaty, 4, "行军中", "4天", true},
               {Action::DispatchStaty, 0, "<color=#00DB00>已抵达</color>", "", true},
               {Action::DispatchBattle, 0, "<color=#FF0000>攻击就绪</color>", "", true},
               {Action::DispatchProtect, 0, "<color=#F800DB>保护中</color>", "", true},
               {Action::Back, 2, "返航中", "2天", false}};
  Object* row = list->Rows[0]->object();
  for (auto& c : cases) {
    teams[0]->TeamAction = c.action;
    teams[0]->DispatchData = std::make_shared<BattleTeamDispatchData>(
        E_DispatchType::DispatchPort, "7015", "7017", TimeTagTools::GetGameDay(), c.days);
    list->RefreshData(&teams);
    EXPECT_EQ(Shown(row, "Info"), c.state);
    EXPECT_EQ(Shown(row, "Time"), c.time);
    EXPECT_EQ(On(row, "StartPos/Arrow"), c.arrow);
  }
  EXPECT_TRUE(row->ActiveSelf() && !list->Rows[1]->object()->ActiveSelf());
  EXPECT_EQ(row->Find("TeamLocationPoint")->ChildCount(), 1);

  auto* caravans = TradeInfoWidget::CreatMe(Root());
  TradeInfoWidget::Teams one{std::make_shared<TradeTeamData>()};
  one[0]->TeamState = TradeTeamState::Back;
  one[0]->DispatchData = std::make_shared<TradeTeamDispatchData>("7015", "7017", Now, 90);
  caravans->RefreshData(&one);
  row = caravans->Rows[0]->object();
  EXPECT_TRUE(Shown(row, "Name").starts_with("空闲商舰队(0/"));
  EXPECT_EQ(Shown(row, "Time"), "00:01:30");
  PassSeconds(90);
  caravans->Refresh();
  EXPECT_EQ(Shown(row, "Info"), "<color=#00FF00>已完成</color>");
}

}  // namespace
}  // namespace KeldSea
