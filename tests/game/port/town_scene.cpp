// Ports and villages as places: ways between all doors, who may enter what, what the harbour master sells,
// and what it takes until a village is a port.
#include "battle/sea/KeldDropManager.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/scenes/KeldPortScene.h"
#include "core/scenes/KeldSeaScene.h"
#include "core/views/NoDragButton.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Window.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/script/Seen.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Touch.h"
#include "fixtures/new_game.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldPortCalculator.h"
#include "game/fleet/KeldShipData.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/PortMapCfg.h"
#include "game/port/indoor/KeldPubIndoor.h"
#include "game/port/indoor/KeldWharfIndoor.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/port/scene/KeldPortView.h"
#include "game/port/scene/KeldVillageMain.h"
#include "game/port/scene/KeldVillageView.h"
#include "game/port/scene/KeldtPortNpcMgr.h"
#include "game/port/scene/PortBuildingView.h"
#include "game/port/scene/PortBuildings.h"
#include "game/port/scene/TownNpcs.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/trade/TreasureData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldDialog.h"
#include "ui/port/ConsumRatioPanel.h"
#include "ui/port/ForceGatherWidget.h"
#include "ui/port/KeldPortInvestDialog.h"
#include "ui/port/KeldPortPanel.h"
#include "ui/port/KeldSailDialog.h"
#include "ui/port/KeldSupplyWidgets.h"
#include "ui/port/KeldTransferpanel.h"
#include "ui/port/KeldTreasureTrade.h"
#include "ui/port/KeldVillageTreasureDialog.h"
#include "ui/port/KeldVillageUI.h"
#include "ui/port/LandVillageBuildDialog.h"
#include "ui/port/PortExploreNpcDialog.h"
#include "ui/port/PortInfoNpcDialog.h"
#include "ui/port/PortMineManageDialog.h"
#include "ui/port/PortTradeLevelDialog.h"
#include "ui/port/PriceInfoDialog.h"
#include "ui/port/TreasureMarketBuyWidget.h"
#include "ui/port/VillageRewardPanels.h"

namespace KeldSea {
namespace {

class Town : public testing::Test {
 protected:
  void SetUp() override {
    Loop::OpenForTest("build/assets");
    Scenes::Root()->Add<GameMain>();
    Frames(3);
    KeldPlayerGameData::New(NewAccount());
    ClearLogErrors();
  }
  void TearDown() override {
    Loop::CloseForTest();
    KeldPlayerGameData::Close();
    KeldUIManager::Flush();
    ClearLogErrors();
  }
  static void Frames(int count) {
    while (count-- > 0) Loop::Frame();
  }
  static Shared<KeldPortData> Enter(const std::string& id, bool isPort = true) {
    auto port = KeldWorldData::me->GetPortData(id);
    if (isPort) port->SetBuild();
    KeldGameEvent::EnterPort(port, false, false);
    Frames(40);
    return port;
  }
  static void Read(Ref<KeldNpcChat> chat) {
    for (int i = 0; i < 2; ++i) chat->OnClick(), Frames(2);
  }
  static void Answer(const std::string& label) {
    Frames(1);
    for (Button* button : KeldNpcChat::Me->object()->GetAllBelow<Button>())
      if (button->object()->Visible() && button->Label()->GetText() == label) return button->Press();
    FAIL() << "nobody offers " << label;
  }
  static bool IsShown(const std::string& text) {
    auto tops = Scenes::Tops();
    tops.push_back(Scenes::Root());
    for (Object* top : tops)
      for (Text* one : top->GetAllBelow<Text>())
        if (one->object()->Visible() && one->GetText() == text) return true;
    return false;
  }
  static ExploreFleetData& Fleet() { return *KeldPlayerGameData::Me->FleetData; }
  static int Gold() { return KeldGameUtils::GetMatCount(KeldConfig::GoldID); }
  static void SetGold(int gold) { KeldForceData::Me->AddMate(KeldConfig::GoldID, gold - Gold()); }
};

// One port of each plan.
TEST_F(Town, PeopleFindAWayFromEveryDoorToEveryOther) {
  std::set<float> origins;
  for (const char* id : {"7015", "7003", "7005", "7006", "7056", "7155", "7230", "7244"}) {
    SCOPED_TRACE(id);
    Enter(id);
    ASSERT_TRUE(KeldPortMain::me);
    auto& view = *KeldPortMain::me->portView;
    EXPECT_TRUE(origins.insert(view.Orign->Pos().y).second) << "has the plan of another";
    auto& grid = *view.PortData->BuildMapCfg;
    ASSERT_GE(view.CollidePots.size(), 8u);
    for (GridPos from : view.CollidePots) {
      EXPECT_TRUE(grid.IsRoad(from)) << from.x << "," << from.y;
      for (GridPos to : view.CollidePots)
        EXPECT_TRUE(from == to || !PortMapFindPath::FindPath(grid, from, to).empty());
    }
    // Whoever is there at once, and more who come out of the doors.
    auto& people = KeldPortMain::me->npcMgr->npcLs;
    Frames(60 * 8);
    EXPECT_GE(people.size(), 4u);
    EXPECT_LE(people.size(), 5u);
  }
}

// With everybody in the streets who can stand there at once, marks over their heads included.
TEST_F(Town, ATapOnASignOpensItsHouseAndEverybodyAnswersForHimself) {
  for (const char* id : {"7015", "7003", "7005", "7006", "7056", "7155", "7230", "7244"}) {
    Enter(id);
    if (KeldDialog::Me) KeldDialog::Me->Kill();  // who is not welcome is told so
    Frames(2);
    auto& town = *KeldPortMain::me;
    Object& view = *town.portView->object();
    view.Find("NpcRoot")->SetActive(false);  // those who only pass by
    for (const std::string spot : {"T1", "T2", "T3"})
      KeldSideTaskNpc::CreatMe(spot, "t_kid", {}, view.Find("body/TaskNpc/" + spot));
    for (auto* one : std::initializer_list<ViewObjBase*>{town.InfoNpc.Get(), town.ForceNpc.Get(),
                                                         town.ExploreNpc.Get(), town.SaveNpc.Get()})
      one->object()->SetActive(true);
    // As near to the middle of the screen as dragging brings it, and below the bars.
    auto answers = [&](const Object& place) -> const Object* {
      const Rect where = place.element()->WorldRect();
      town.portView->BuildPortCamera->SetPos(KeldPortView::Clamp(town.portView->LimitRect, where.Center()));
      Frames(1);
      for (Object* under : Pointer::AllUnder(Camera::Main()->WorldToScreen(where.Center())))
        if (auto* button = under->GetAbove<Widget>()) return button->object();
      return nullptr;
    };
    for (int scale : {1, 2}) {
      for (auto& house : town.Buildings)
        EXPECT_EQ(answers(*house->buildingView->Icon->object()->Find("body/Name/Sign")),
                  house->buildingView->object())
            << id << " " << house->buildingData->ID << ", scale " << scale;
      town.portView->SwitchPortScale();
    }
    int people = 0;
    for (NoDragButton* person : view.GetAllBelow<NoDragButton>())
      if (person->object()->element() && person->object()->Visible()) {
        EXPECT_EQ(answers(*person->object()), person->object()) << id;
        ++people;
      }
    EXPECT_GE(people, 6) << id;  // with the treasure seller
  }
}

// What hangs beyond the edge is found by dragging; half a name reads as another one.
TEST_F(Town, AtFirstSightASignIsSeenWholeOrNotAtAll) {
  for (const char* id : {"7015", "7003", "7005", "7006", "7056", "7155", "7230", "7244"}) {
    Enter(id);
    auto& town = *KeldPortMain::me;
    const Rect zoom = town.PortUI->PortScaleButton->object()->element()->WorldRect();
    int whole = 0;
    for (auto& house : town.Buildings) {
      const Rect sign = house->buildingView->Icon->object()->Find("body/Name/Sign")->element()->WorldRect();
      const Vector2 low = Camera::Main()->WorldToScreen({sign.xMin(), sign.yMin()}),
                    high = Camera::Main()->WorldToScreen({sign.xMax(), sign.yMax()});
      if (high.x <= 0 || low.x >= Canvas::Width || low.y >= Canvas::ScreenSize().y) continue;
      EXPECT_TRUE(low.x >= 0 && high.x <= Canvas::Width) << id << " " << house->buildingData->ID;
      EXPECT_FALSE(low.x < zoom.xMax() && high.x > zoom.xMin() && low.y < zoom.yMax() && high.y > zoom.yMin())
          << id << " " << house->buildingData->ID;
      ++whole;
    }
    EXPECT_GE(whole, 3) << id;
  }
}

TEST_F(Town, ATallPhoneShowsEverybodyWithAMarkAtFirstSight) {
  const Vector2 before = Window::Pixels();
  Window::SetPixels(1080, 2400);
  for (const char* id : {"7015", "7003", "7005", "7006", "7056", "7155", "7230", "7244"}) {
    Enter(id);
    for (const char* who : {"SaveNpc", "InfoNpc", "AdventureNpc", "ForceNpc", "TaskNpc/T1"}) {
      const Vector2 foot = KeldPortMain::me->portView->object()->Find(Format("body/{0}", who))->Pos();
      for (float side : {-0.35f, 0.35f}) {
        const float x = Camera::Main()->WorldToScreen(foot + Vector2{side, 0}).x;
        EXPECT_TRUE(x >= 0 && x <= Canvas::Width) << id << " " << who;
      }
    }
    const Rect sign =
        KeldPortMain::me->SaveNpc->object()->Find("Pot/Board/Canvas/Plate")->element()->WorldRect();
    EXPECT_GE(Camera::Main()->WorldToScreen({sign.xMin(), 0}).x, 0) << id;
    EXPECT_LE(Camera::Main()->WorldToScreen({sign.xMax(), 0}).x, Canvas::Width) << id;
  }
  Window::SetPixels(static_cast<int>(before.x), static_cast<int>(before.y));
}

TEST_F(Town, EveryLandHasAllThatIsNamedAfterIt) {
  const std::string folder = "Prefab/KeldSeaMod/", land = "Sprite/KeldSea/LandExplore/";
  for (auto& [id, port] : KeldConfig::KXPortCfg) {
    const std::string& terrain = port.Str("terrain");
    for (std::string path :
         {KeldPortView::PlanOf(folder + "BuildPort/PortView/BuildSeaport_" + terrain, id),
          folder + "Battle/PortBattle/NewPortBattleBody_" + terrain,
          folder + "BuildPort/BuildPortBuilding/FunctionalBuilding/Block" + terrain + "_2"})
      EXPECT_TRUE(Resources::HasTemplate(path)) << id << " " << path;
    for (std::string path : {land + "BattleLandBG_", land + "LandExploreBG_", land + "LandExploreFar_",
                             land + "LandExploreSky_"})
      EXPECT_TRUE(Resources::HasSprite(path + terrain)) << id << " " << path;
    EXPECT_TRUE(Resources::HasSprite("Sprite/Port/Building/" + terrain + "/office")) << id;
  }
}

TEST_F(Town, TimeStandsStillWhileSomebodyTalks) {
  Enter("7015");
  auto& person = *KeldPortMain::me->npcMgr->npcLs.front()->npcView;
  Vector2 before = person.GetLocalPos();
  Frames(20);
  EXPECT_FALSE(person.GetLocalPos() == before);
  Ref<KeldNpcChat> chat = KeldUIManager::CreatNpcChat("fnchat801");
  before = person.GetLocalPos();
  Frames(20);
  EXPECT_TRUE(person.GetLocalPos() == before);
  chat->Kill();
  Frames(20);
  EXPECT_FALSE(person.GetLocalPos() == before);
}

TEST_F(Town, AMarkOverSomebodyIsLargeEnoughToBeSeen) {
  Enter("7015");
  auto explorer = KeldPortMain::me->ExploreNpc;
  const auto marked = Renderer::Take().rgba;
  explorer->Bubble->object()->Find("ExclamatoryMark")->SetActive(false);
  const auto plain = Renderer::Take().rgba;
  ASSERT_EQ(marked.size(), plain.size());
  size_t changed = 0;
  for (size_t i = 0; i < plain.size(); i += 4) changed += marked[i] != plain[i];
  EXPECT_GT(changed, 200);
}

TEST_F(Town, FromAfarOnlyOfficesAreOpen) {
  struct Case {
    const char *id, *hint;
  };
  KeldGameEvent::EnterPort_Preview(KeldWorldData::me->GetPortData("7015"), {});
  Frames(40);
  auto& town = *KeldPortMain::me;
  for (Case one : {Case{"kxb_004", "酒馆"}, {"kxb_006", "码头"}, {"kxb_009", "市场"}})
    EXPECT_FALSE(town.CheckPreEnterBuilding(town.GetBuilding(one.id).get())) << one.hint;
  EXPECT_TRUE(town.CheckPreEnterBuilding(town.GetBuilding("kxb_001").get()));
  EXPECT_FALSE(town.SaveNpc);
  Vector2 camera = town.portView->BuildPortCamera->GetPos(), place = town.portView->GetPos();
  town.EnterBuilding(town.GetBuilding("kxb_001").get());
  EXPECT_TRUE(town.BuildingIndoor);
  EXPECT_FALSE(town.portView->GetPos() == place);
  town.ExitBuilding();
  EXPECT_FALSE(town.BuildingIndoor);
  EXPECT_TRUE(town.portView->GetPos() == place);
  EXPECT_TRUE(town.portView->BuildPortCamera->GetPos() == camera);
}

TEST_F(Town, ATakenPalaceShowsTheArmsOfItsNewOwner) {
  KeldWorldData::me->GetPortData("7071")->Nation = "f105";
  Enter("7071");
  auto& town = *KeldPortMain::me;
  town.EnterBuilding(town.GetBuilding("kxb_012").get());
  for (const char* side : {"room/Arms/left", "room/Arms/right"})
    EXPECT_EQ(town.BuildingIndoor->object()->Find<Picture>(side)->GetSprite()->path, "Sprite/Port/Arms/f105");
}

TEST_F(Town, APalaceTakenWhileOneIsInsideReceivesItsNewRuler) {
  Enter("7071");
  auto& town = *KeldPortMain::me;
  town.EnterBuilding(town.GetBuilding("kxb_012").get());
  const Object& room = *town.BuildingIndoor->object();
  struct Case {
    std::string taker, arms, ruler;
    float width = 1;  // by the height
  };
  for (Case one : {Case{"f103", "f103", "女王 希格莉", 0.92f},
                   {"f100", "f100", ""},
                   {"f104", "f104", "圣谕官 塞拉芬"},
                   {KeldForceData::Me->Nation, "0", ""}}) {
    KeldFactionTools::FactionOccupyPort(one.taker, "7071");
    Frames(2);
    EXPECT_EQ(room.Find<Picture>("room/Arms/left")->GetSprite()->path, "Sprite/Port/Arms/" + one.arms);
    EXPECT_EQ(room.Find("body/KingPos/figure")->ActiveSelf(), !one.ruler.empty());
    EXPECT_EQ(room.Find("UI/KingBtn")->ActiveSelf(), !one.ruler.empty());
    if (one.ruler.empty()) continue;
    const Vector2 scale = room.Find("body/KingPos/figure")->LocalScale();
    EXPECT_NEAR(scale.x / scale.y, one.width, 0.001f);
    EXPECT_TRUE(IsShown(KeldStrUtils::GetNationName(one.taker) + "总督府"));
    room.Find<Button>("UI/KingBtn")->Press();
    Frames(1);
    EXPECT_TRUE(IsShown(one.ruler));
    Read(KeldNpcChat::Me);
    Answer("好的");
  }
  EXPECT_EQ(LogErrorCount(), 0) << ::Join(LogErrors(), "\n");
}

TEST_F(Town, AnUpgradeIsCollectedAndRaisesTheForce) {
  Enter("7015");
  auto office = KeldPortMain::me->GetBuilding("kxb_001");
  office->buildingData->SetBuild(0);
  office->SetBuild();
  EXPECT_FALSE(office->buildingData->IsEnable());
  office->SetBuildComplete();
  EXPECT_TRUE(office->buildingData->IsEnable());
  EXPECT_EQ(office->buildingData->Lv, 2);
  EXPECT_EQ(KeldForceData::Me->Level, 2);
}

TEST_F(Town, TheOfficeRisesWhenRankAndStoresAllow) {
  Enter("7015");
  auto office = KeldPortMain::me->GetBuilding("kxb_001");
  office->buildingData->LevelUp();
  auto cost = KeldBuildingCalculator::GetBuildMatsCost("kxb_001", 3);
  auto hold = [&](int spare) {
    for (auto& [mat, count] : cost)
      KeldForceData::Me->AddMate(mat, spare - count - KeldGameUtils::GetMatCount(mat));
  };
  struct Case {
    const char* rank;
    int spare;
    bool rises;
  };
  office->OnBuildBuilding();
  Read(KeldNpcChat::Me);
  for (Case one : {Case{"a0000", 0, false}, {"a0001", -1, false}, {"a0001", 0, true}}) {
    SCOPED_TRACE(one.rank + std::to_string(one.spare));
    KeldPlayerAchieveData::me->CurAchieve = one.rank;
    hold(one.spare);
    Answer("确认");
    EXPECT_EQ(office->buildingData->CheckIsBuilding(), one.rises);
    for (auto& [mat, count] : cost)
      EXPECT_EQ(KeldGameUtils::GetMatCount(mat), one.rises ? 0 : one.spare - count) << mat;
    Read(KeldNpcChat::Me);  // after a refusal the sheet comes back
  }
  EXPECT_TRUE(KeldUIManager::IsUIEmpty());
  office->OnBuildBuilding();  // not done yet
  Read(KeldNpcChat::Me);
  EXPECT_TRUE(KeldUIManager::IsUIEmpty());
}

TEST_F(Town, StoresGiveWhatTheBagsCanTakeAndKeepTheRest) {
  KeldGameEvent::EnterPort_Preview(KeldWorldData::me->GetPortData("7015"), {});
  Frames(40);
  auto& force = *KeldForceData::Me;
  auto& gather = *KeldPortMain::me->PortUI->PortPreviewPanel->Gather;
  for (auto* store : {&force.GoldStorage, &force.SliverStorage, &force.IronStorage}) store->ChangeValue(0.9f);
  force.CopperStorage.ChangeValue(7);
  force.WoodStorage.ChangeValue(500.5f);
  int limit = KeldConfig::KXBuildingInfoCfg["kxb_001"]["1"].Int("minebag"), gold = Gold();
  const int copper = KeldGameUtils::GetMatCount(KeldConfig::CopperId);
  force.AddMate(KeldConfig::WoodId, limit - 200 - KeldGameUtils::GetMatCount(KeldConfig::WoodId));
  gather.OnGetAll();
  EXPECT_EQ(KeldGameUtils::GetMatCount(KeldConfig::WoodId), limit);
  EXPECT_FLOAT_EQ(force.WoodStorage.Value, 300.5f);
  EXPECT_FLOAT_EQ(force.GoldStorage.Value, 0.9f);
  EXPECT_EQ(Gold(), gold);
  EXPECT_EQ(KeldGameUtils::GetMatCount(KeldConfig::CopperId), copper + 7);
  EXPECT_FALSE(KeldDialog::Me);
  gather.OnGetAll();  // full bags
  EXPECT_TRUE(KeldDialog::Me);
  EXPECT_FLOAT_EQ(force.WoodStorage.Value, 300.5f);
}

// With little gold there is as much as it pays for, down to a single sailor.
TEST_F(Town, ThePoorestCaptainGetsSomebodyToSteer) {
  auto port = Enter("7015");
  for (auto& ship : Fleet().GetShipDatas()) ship->RemoveAllSailor();
  Fleet().RefreshData();
  Fleet().FoodAmount.SetCur(0);
  SetGold(1500);
  port->RefreshGotSailor();
  Ref<KeldSailDialog> dialog =
      KeldSailDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), KeldPlayerGameData::Me->FleetData, port, {});
  Read(dialog->npcChat);
  dialog->Sail();  // nobody to sail with
  EXPECT_TRUE(dialog->SailWidget);

  dialog->Supply();
  dialog->SupplyAll();  // too much at once: nothing happens
  EXPECT_EQ(Gold(), 1500);
  EXPECT_EQ(Fleet().GetSailorAmount().Cur, 0);
  dialog->CloseAllSupply();

  auto buy = [&](auto open) {
    (dialog.Get()->*open)();
    Ref<KeldSupplyWidget> widget = dialog->npcChat->GetWidgetSpot()->GetBelow<KeldSupplyWidget>();
    widget->OnConfrim();
    Frames(2);
  };
  buy(&KeldSailDialog::OnGetSailor);
  EXPECT_EQ(Fleet().GetSailorAmount().Cur, 1);
  buy(&KeldSailDialog::OnGetFood);
  EXPECT_EQ(Fleet().FoodAmount.Cur, 5);
  EXPECT_EQ(Gold(), 0);
  EXPECT_EQ(port->GotSailor.GetGap(), 1);
}

TEST_F(Town, WhoeverBuysEverythingAtOnceSailsFullAndPaysForIt) {
  auto port = Enter("7015");
  Fleet().SupplyAll();
  SetGold(100000);
  Ref<KeldSailDialog> dialog =
      KeldSailDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), KeldPlayerGameData::Me->FleetData, port, {});
  Read(dialog->npcChat);
  const auto ask = [&] { return dialog->Supply(), dialog->AllSupplyCost.Get(KeldConfig::GoldID); };
  Fleet().FoodAmount.SetCur(1);
  const int food = ask();
  Fleet().SupAmount.SetCur(1);
  const int stores = ask();
  Fleet().LossSailor(3);
  const int price = ask();
  EXPECT_TRUE(0 < food && food < stores && stores < price) << food << " " << stores << " " << price;
  dialog->SupplyAll();
  EXPECT_EQ(Gold(), 100000 - price);
  EXPECT_EQ(Fleet().FoodAmount.GetGap() + Fleet().SupAmount.GetGap(), 0);
  EXPECT_TRUE(Fleet().CheckSailorFull());
  EXPECT_EQ(port->GotSailor.GetGap(), 3);
}

TEST_F(Town, APortWithFewerSailorsThanNoneSellsNone) {
  auto port = Enter("7015");
  port->GotSailor = {-5, 30};  // of a damaged save
  Fleet().SupplyAll();
  Ref<KeldSailDialog> dialog =
      KeldSailDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), KeldPlayerGameData::Me->FleetData, port, {});
  Read(dialog->npcChat);
  dialog->Supply();
  EXPECT_FALSE(dialog->allSupplyWidget);
}

TEST_F(Town, TheCargoRoomIsSharedInQuartersAndEmptiedFirst) {
  Enter("7015");
  Fleet().ChangeFoodSupRat(0.5f);
  Fleet().FoodAmount.SetCur(12);
  auto* panel = KeldUIManager::CreatePanel<ConsumRatioPanel>();
  panel->Init(KeldPlayerGameData::Me->FleetData);
  float chosen = 0;
  panel->ConfirmCallback = [&](float ratio) { chosen = ratio; };
  panel->OnSliderChange(4);
  EXPECT_FLOAT_EQ(panel->CurRat, 0.75f);
  for (int i = 0; i < 4; ++i) panel->OnReduce();
  EXPECT_FLOAT_EQ(panel->CurRat, 0.25f);
  panel->OnConfirmClick();
  EXPECT_EQ(chosen, 0);  // there is food aboard: it asks
  ASSERT_TRUE(KeldUIManager::GetPanel<ConsumTipsPanel>());
  KeldUIManager::GetPanel<ConsumTipsPanel>()->OnConfirmClick();
  EXPECT_FLOAT_EQ(chosen, 0.25f);
  EXPECT_FALSE(KeldUIManager::CheckPanel<ConsumRatioPanel>());
}

TEST_F(Town, TheWharfTellsOfANewShareOnlyWhenItWasTaken) {
  Enter("7015");
  KeldPortMain::me->EnterBuilding(KeldPortMain::me->GetBuilding("kxb_006").get());
  auto* wharf = dynamic_cast<KeldWharfIndoor*>(KeldPortMain::me->BuildingIndoor.Get());
  ASSERT_TRUE(wharf);
  wharf->ChangeSupRat(0.9f);
  Frames(5);
  EXPECT_FALSE(IsShown("更改辎重成功"));
  wharf->ChangeSupRat(0.25f);
  Frames(5);
  EXPECT_TRUE(IsShown("更改辎重成功"));
}

TEST_F(Town, ARoomKeepsItsViewRightAfterAZoom) {
  Enter("7015");
  KeldPortMain::me->portView->SwitchPortScale();
  EXPECT_EQ(Camera::Main()->Size(), 12);
  KeldPortMain::me->EnterBuilding(KeldPortMain::me->GetBuilding("kxb_001").get());
  Frames(30);
  EXPECT_FLOAT_EQ(Camera::Main()->Size(), 6.4f);
}

TEST_F(Town, TheViewFromAfarEndsWithTheTownAndLeadsBackToTheSamePlace) {
  for (const char* id : {"7015", "7003"}) {
    Enter(id);
    auto& view = *KeldPortMain::me->portView;
    const Rect town = view.LimitRect;
    for (Vector2 corner : {Vector2{town.xMin(), town.yMin()}, {town.xMax(), town.yMax()}}) {
      view.BuildPortCamera->SetPos(corner);
      view.SwitchPortScale();
      const Vector2 afar = view.BuildPortCamera->GetPos();
      EXPECT_EQ(view.LimitMove_(afar), afar) << id << ": the next drag would throw the view back";
      view.SwitchPortScale();
      EXPECT_LT(Distance(view.BuildPortCamera->GetPos(), corner), 0.01f) << id;
    }
  }
}

TEST_F(Town, APortWithoutAMineHasNothingOfOne) {
  KeldWorldData::me->GetPortData("7014")->SetMine("null");
  auto port = Enter("7014");
  EXPECT_FALSE(KeldPortMain::me->GetBuilding("kxb_011"));
  EXPECT_TRUE(KeldDropManager::GetVillageBuildDrop("7014").Empty());
  auto* sheet = KeldPortInvestWidget::CreatMe(KeldUIManager::GetSceneUIRoot(), port);
  EXPECT_FALSE(sheet->object()->Find("root/Facts/Mine/icon")->ActiveSelf());
  Ref mine = PortMineManageWidget::CreatMe(KeldUIManager::GetSceneUIRoot(), "null", port->MineClass);
  EXPECT_TRUE(IsShown("无"));
  mine->OnCancel();
  EXPECT_FALSE(mine);
  EXPECT_EQ(LogErrorCount(), 0) << ::Join(LogErrors(), "\n");
}

TEST_F(Town, ADialogMayQuitAsItsTalkCloses) {
  auto port = Enter("7015");
  int quits = 0;
  auto meet = [&] {
    return Ref(PortMineManageDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), port->Mine, port->MineClass,
                                             [&] { ++quits; }));
  };
  Ref foreman = meet();
  Read(foreman->npcChat);
  Answer("好的");
  Frames(1);
  EXPECT_EQ(quits, 1);
  EXPECT_FALSE(foreman || KeldNpcChat::Me);
  meet()->Quit();  // its talk, which closes with it, would quit once more
  EXPECT_EQ(quits, 2);
}

TEST_F(Town, APalaceWithoutARulerShowsOnlyItsName) {
  KeldWorldData::me->GetPortData("7071")->Nation = KeldConfig::NationNon;
  Enter("7071");
  KeldPortMain::me->EnterBuilding(KeldPortMain::me->GetBuilding("kxb_012").get());
  Frames(5);
  EXPECT_TRUE(IsShown(KeldConfig::KXBuildingCfg["kxb_012"].Str("name")));
  EXPECT_FALSE(IsShown("势力值"));
  EXPECT_TRUE(Seen::ByPath("PalaceInfoLeft/Board").empty());
  KeldPortInvestWidget::CreatMe(KeldUIManager::GetSceneUIRoot(), KeldWorldData::me->GetPortData("7071"));
  EXPECT_EQ(LogErrorCount(), 0) << ::Join(LogErrors(), "\n");
}

TEST_F(Town, WhoeverIsRefusedAnswersBeforeTheTalkCloses) {
  auto port = Enter("7015");
  port->SetTreasure(KeldConfig::KXTreasureCfg.begin()->first);
  auto* seller = KeldVillageTreasureDialog::CreatMe(nullptr, port, {});
  seller->OpenBuyWidget();
  seller->OnClose();
  for (Ref<TownDialog> talk : {Ref<TownDialog>(seller), Ref<TownDialog>()}) {
    if (!talk) talk = PortExploreNpcDialog::CreatMe(nullptr, "7015", {});  // no rank yet
    Read(KeldNpcChat::Me);
    EXPECT_TRUE(talk);
    Answer("好的");
    EXPECT_FALSE(talk || KeldNpcChat::Me);
  }
}

TEST_F(Town, ThePubIsHeardAfterFiveSeconds) {
  Enter("7015");
  KeldPortMain::me->EnterBuilding(KeldPortMain::me->GetBuilding("kxb_004").get());
  KeldPubIndoor* pub = nullptr;
  for (Object* top : Scenes::Tops())
    if (auto* found = top->GetBelow<KeldPubIndoor>()) pub = found;
  ASSERT_TRUE(pub);
  Loop::Steps(240);
  EXPECT_FALSE(pub->OneTalk);
  Loop::Steps(20);
  EXPECT_TRUE(pub->OneTalk);
}

TEST_F(Town, ShipsLieAtThePiersOfThePlaceWhereTheFleetIsAsItIsNow) {
  const auto moored = [](const ViewObjBase& place) {
    std::vector<std::string> ships;
    for (Object* berth : place.object()->Find("body/Ships")->Children())
      for (Object* ship : berth->Children())
        if (ship->Visible()) ships.push_back(ship->Find<Picture>("ship")->GetSprite()->path);
    return ships;
  };
  const auto talk = [] { KeldUIManager::CreatNpcChat("fnchat801")->Kill(), Frames(2); };
  const int flagship = Fleet().FlagShipIdx, place = Fleet().GetEmptyShipPos();
  const int another = KeldPlayerGameData::Me->AddShip(std::make_shared<KeldShipData>("2301"));
  for (bool isPort : {true, false}) {
    Enter(isPort ? "7015" : "7017", isPort);
    const ViewObjBase& view =
        isPort ? static_cast<ViewObjBase&>(*KeldPortMain::me->portView) : *KeldVillageMain::Me->villageView;
    const auto alone = moored(view);
    ASSERT_EQ(alone.size(), 1u);
    Fleet().SetShipFormation(another, place);
    talk();
    const auto both = moored(view);
    ASSERT_EQ(both.size(), 2u);
    EXPECT_EQ(both[0], alone[0]);
    Fleet().SetFlagShip(place);
    talk();
    EXPECT_NE(moored(view)[0], alone[0]) << "the flagship has the first berth";
    Fleet().SetFlagShip(flagship);
    Fleet().ShipBackOfFormation(another);
    talk();
    EXPECT_EQ(moored(view), alone);
  }
  KeldGameEvent::EnterPort_Preview(KeldWorldData::me->GetPortData("7015"), {});
  Frames(40);
  EXPECT_TRUE(moored(*KeldPortMain::me->portView).empty()) << "they are in the village";
}

TEST_F(Town, AVillageHasNoSheetToRefresh) {
  Enter("7017", false);
  auto& panel = *KeldVillageMain::Me->VillageUI->PortPanel;
  panel.RefreshShow();
  panel.SecondRefreshShow();
  EXPECT_EQ(LogErrorCount(), 0);
}

TEST_F(Town, ASaveMadeFromAfarNamesThePortWhereTheFleetIs) {
  Enter("7014");
  KeldGameEvent::EnterPort_Preview(KeldWorldData::me->GetPortData("7015"), {});
  Frames(40);
  EXPECT_EQ(KeldPlayerGameData::Me->SaveMini()["port"], Json("7014"));
}

TEST_F(Town, TheSeaWaitsForATalkThatBeganBeforeIt) {
  KeldWorldData::me->GetCurSeaData()->Visited();
  Global::Main->LoadKeldSeaScene([](GameSceneBase*) { KeldUIManager::CreatTaskTalk("20004", {}); }, {});
  Frames(90);
  ASSERT_TRUE(KeldSeaMain::me && !KeldUIManager::IsUIEmpty());
  Frames(60 * 20);
  EXPECT_EQ(KeldSeaDate::Me->GameLastDays, 0);
}

TEST_F(Town, AVillageIsPaidOnceAndBuiltWhenTheFleetHasLeft) {
  auto village = Enter("7017", false);
  ASSERT_TRUE(KeldVillageMain::Me);
  auto need = KeldGameUtils::GetMatsDic(KeldPortCalculator::GetVillageBuildNeed(*village));
  auto open = [&] {
    KeldVillageMain::Me->OnBuildPortClick();
    Ref<LandVillageBuildDialog> dialog = KeldVillageMain::Me->BuildDialog;
    Read(dialog->npcChat);
    dialog->OnBuildVillage();
    Read(dialog->npcChat);
    return dialog;
  };
  KeldWorldData::me->GetPortData("7014")->Nation = KeldForceData::Me->Nation;  // one place is left
  int gold = Gold();
  auto dialog = open();
  dialog->BuildVillage();
  dialog->npcChat->OnClick();
  EXPECT_EQ(Seen::TextOf(dialog->npcChat->object()->Find("talk/TalkTextObj")).find("投资"), std::string::npos)
      << "the head says that it would be one port too many";
  EXPECT_TRUE(village->CheckOpenBuild());
  EXPECT_EQ(Gold(), gold - need[KeldConfig::GoldID]);
  EXPECT_FALSE(village->CheckVillageIsBuilding());
  Read(dialog->npcChat);
  Frames(60);
  auto* gift = KeldUIManager::GetPanel<KeldVillageBuildGiftPanel>();
  ASSERT_TRUE(gift);
  const auto [mat, count] = *KeldDropManager::GetVillageBuildDrop("7017").begin();
  const int held = KeldGameUtils::GetMatCount(mat);
  gift->OnClick_();
  EXPECT_EQ(KeldGameUtils::GetMatCount(mat), held + count);
  gold = Gold();

  EXPECT_FALSE(open());  // the head only says that it is on its way
  EXPECT_EQ(Gold(), gold);
  KeldGameEvent::ExitPort(village);
  EXPECT_TRUE(village->CheckVillageIsBuilding());
  Frames(40);
}

TEST_F(Town, WhoMayHoldNoMorePortsReadsSoBeforeHePaysForOne) {
  Enter("7017", false);
  const auto isTold = [] {
    auto* costs = PortBuildWidget::CreatMe(KeldUIManager::GetSceneUIRoot(), 60, "6601,1")->object();
    const bool isFull = costs->Find("root/Full")->ActiveSelf();
    EXPECT_NE(costs->Find("root/Risk")->ActiveSelf(), isFull) << "both lie in one place";
    return isFull;
  };
  const auto port = [](const char* id) { return KeldWorldData::me->GetPortData(id); };
  port("7014")->Nation = KeldForceData::Me->Nation;
  EXPECT_FALSE(isTold());
  port("7016")->SetBuildDay();
  EXPECT_TRUE(isTold()) << "a village that is being built will want a place, too";
  port("7016")->SetBuild();
  EXPECT_FALSE(isTold());
  port("7003")->InvestComplete();
  EXPECT_TRUE(isTold()) << "and so will a port that was paid for";
  const auto isFullAt = [&](const char* id) {
    auto* sheet = KeldPortInvestWidget::CreatMe(KeldUIManager::GetSceneUIRoot(), port(id));
    return sheet->object()->Find("root/Full")->ActiveSelf();
  };
  EXPECT_TRUE(isFullAt("7005"));
  EXPECT_FALSE(isFullAt("7003")) << "the last place is its own";
  port("7005")->InvestComplete();
  EXPECT_TRUE(isFullAt("7003")) << "whichever is invited first takes it from the other";
  port("7003")->Nation = KeldForceData::Me->Nation;
  EXPECT_TRUE(isTold());
}

TEST_F(Town, TheMarketIsPaidForWhatItGivesAndForNothingElse) {
  auto port = Enter("7015");
  Object* root = KeldUIManager::GetSceneUIRoot();
  port->Treasure = KeldConfig::KXTreasureCfg.Keys().front();
  int price = TreasureCalculator::GetTreasureBuyPrice(port->Treasure, "7015");
  Ref<TownDialog> talk = KeldTreasureTrade::CreatMe(root, {});
  Read(talk->npcChat);
  Answer("购买");
  Read(talk->npcChat);
  SetGold(price - 1);
  Answer("购买");
  EXPECT_EQ(Gold(), price - 1);
  EXPECT_FALSE(port->TreasureEmpty());
  SetGold(price);
  Answer("购买");
  EXPECT_EQ(Gold(), 0);
  EXPECT_TRUE(port->TreasureEmpty());
  Read(talk->npcChat);
  EXPECT_FALSE(talk);
  ASSERT_EQ(Fleet().GetTreasures().size(), 1u);

  talk = KeldTreasureTrade::CreatMe(root, {});
  Read(talk->npcChat);
  Answer("出售");
  Read(talk->npcChat);
  Answer("卖出");
  EXPECT_EQ(Gold(), RoundToInt(static_cast<float>(price) * 0.5f));  // back where it was bought
  EXPECT_TRUE(Fleet().GetTreasures().empty());
  Read(talk->npcChat);
  EXPECT_FALSE(talk);

  for (int purse : {KeldConfig::MapPrceInfoCost - 1, KeldConfig::MapPrceInfoCost}) {
    SetGold(purse);
    bool isPaid = purse == KeldConfig::MapPrceInfoCost;
    talk = PriceInfoDialog::CreatMe(root, port, {});
    Read(talk->npcChat);
    Answer("购买情报");
    EXPECT_EQ(Gold(), isPaid ? 0 : purse);
    Read(talk->npcChat);
    EXPECT_EQ(static_cast<bool>(talk), isPaid);
  }
  Answer("离开");
  EXPECT_FALSE(talk);

  int level = port->TradeLv, goods = port->Support.Max;
  KeldForceData::Me->Level = KeldPortCalculator::GetTradeUpgradeCmdNeed(level + 1);
  auto cost = KeldPortCalculator::GetTradeUpgradeNeed(level + 1);
  for (bool isPaid : {false, true}) {
    for (auto& [mat, count] : cost)
      KeldForceData::Me->AddMate(mat, -count - KeldGameUtils::GetMatCount(mat) - (isPaid ? 0 : 1));
    talk = PortTradeLevelDialog::CreatMe(root, port, {});
    Read(talk->npcChat);
    Answer("投资赞助");
    EXPECT_EQ(port->TradeLv, level + isPaid);
    Read(talk->npcChat);
    EXPECT_FALSE(talk);
  }
  for (auto& [mat, count] : cost) EXPECT_EQ(KeldGameUtils::GetMatCount(mat), 0) << mat;
  EXPECT_GT(port->Support.Max, goods);
}

TEST_F(Town, TheInformantTellsAllAboutTheSeaForHisPrice) {
  auto port = Enter("7015");
  for (bool isPaid : {false, true}) {
    SetGold(PortInfoNpcDialog::InfoCostt - !isPaid);
    Ref<TownDialog> talk = PortInfoNpcDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), {});
    Read(talk->npcChat);
    Answer("购买");
    EXPECT_EQ(Gold(), isPaid ? 0 : PortInfoNpcDialog::InfoCostt - 1);
    EXPECT_EQ(KeldWorldData::me->GetSeaById(port->PortMap)->CheckOpenInfo(), isPaid);
    Read(talk->npcChat);
    EXPECT_FALSE(talk);
  }
}

TEST_F(Town, ASheetOfTreasuresSellsTheChosenOne) {
  auto port = Enter("7015");
  port->Treasure = "";
  int bought = -1;
  auto* sheet = TreasureMarketBuyWidget::CreatMe(KeldUIManager::GetSceneUIRoot(), port);
  sheet->BuyCb = [&](int place) { bought = place; };
  sheet->OnBuyClick();
  EXPECT_EQ(bought, -1) << "all is sold";
  auto ids = KeldConfig::KXTreasureCfg.Keys();
  sheet->RefreshInfo({"", ids[0], ids[1]});
  sheet->OnBuyClick();
  EXPECT_EQ(bought, 1);
  sheet->TreasureWidgets[2]->object()->Find<Button>("BG")->Press();
  sheet->OnBuyClick();
  EXPECT_EQ(bought, 2);
  EXPECT_FALSE(sheet->TreasureWidgets[1]->object()->Find("BG/Choiced")->ActiveSelf());
}

TEST_F(Town, TheTransferStationLeadsWhereOneHasBeenForItsPrice) {
  Enter("7015");
  auto wallets = [] { return KeldGameUtils::GetMatCount(KeldConfig::WalletId); };
  KeldGameUtils::UseMat(KeldConfig::WalletId, 5 - wallets(), false);
  ASSERT_EQ(wallets(), 5);
  Ref<KeldTransferpanel> panel = KeldUIManager::CreatePanel<KeldTransferpanel>();
  for (const char* closed : {"7015", "7071"}) {  // here already; never seen
    panel->OnPortClick(closed);
    EXPECT_FALSE(panel->npcChat) << closed;
  }
  KeldWorldData::me->GetPortData("7071")->SetVisited();
  KeldGameUtils::UseMat(KeldConfig::WalletId, -3, false);  // who cannot pay hears why, and what helps
  panel->OnPortClick("7071");
  Read(panel->npcChat);
  EXPECT_NE(Seen::TextOf(panel->npcChat->object()->Find("talk/TalkTextObj")).find("点上头的行囊"),
            std::string::npos);
  panel->CancelTransfer();
  KeldGameUtils::GetMat(KeldConfig::WalletId, 3, false);
  panel->OnPortClick("7071");
  Read(panel->npcChat);
  panel->TransferConfirm();
  EXPECT_EQ(wallets(), 5 - KeldConfig::TransferWalletCost);
  Read(panel->npcChat);
  Frames(60 * 8);
  ASSERT_TRUE(KeldPortMain::me);
  EXPECT_EQ(KeldPortMain::me->portData->PortId, "7071");
  EXPECT_EQ(KeldWorldData::me->CurSeaId, KeldGameUtils::GetPortMapId("7071"));
  EXPECT_FALSE(KeldUIManager::CheckPanel<KeldTransferpanel>());
}

}  // namespace
}  // namespace KeldSea
