// The ships' interior, by taps in the real town: what each kind of fleet may do there, the ship under the
// finger, and the crew at work.
#include <algorithm>

#include "core/views/StagioUtils.h"
#include "core/views/cabins/Cabins.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Time.h"
#include "fixtures/home_port.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/port/indoor/KeldInDoorNpc.h"
#include "game/trade/TradeTeamData.h"
#include "ui/fleet/BattleFleetEditorPanel.h"
#include "ui/fleet/FleetSlotWidget.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/fleet/interior/KeldEquipChangePanel.h"
#include "ui/fleet/interior/KeldFleetMain.h"
#include "ui/framework/boxes/KeldHintPanel.h"

namespace KeldSea {

namespace {

class Interior : public HomePort {
 protected:
  static ExploreFleetData& Fleet() { return *Game().FleetData; }
  static KeldFleetShipBody& Body() { return *KeldFleetMain::me->ShipBodyView; }
  static KeldShipData& Shown() { return *KeldFleetMain::me->curShip; }
  static int NewShip(const char* id) { return Game().AddShip(std::make_shared<KeldShipData>(id)); }
  static void Join(const char* id) { Fleet().SetShipFormation(NewShip(id), Fleet().GetEmptyShipPos()); }
  static void Bag(const char* id) { Game().AddEquipToBag(std::make_shared<KeldEquipData>(id)); }
  static std::string InBag() {
    std::string ids;
    for (auto& piece : Game().EquipBag) ids += piece->Id;
    return ids;
  }

  // As every opener does it.
  static SimpleCallback Hide() {
    KeldUIManager::HideUI();
    return &KeldUIManager::ShowUI;
  }
  static void Explore(bool inPort = true) { KeldGameEvent::EnterFleetView_Explore(inPort, Hide()); }
  static Shared<KeldBattleTeamData> WarFleet() {
    auto team = std::make_shared<KeldBattleTeamData>();
    team->SetMaxShipCount(2);
    team->AddShip(NewShip("2211"));
    team->SetFlagShip(1);
    return team;
  }
  static void Leave() {
    Tap("Down/Btns/Close");
    EXPECT_FALSE(KeldFleetMain::me);
    EXPECT_TRUE(KeldUIManager::IsUIEmpty());
    EXPECT_TRUE(Camera::Main()->Picks());
  }

  // Captain, a slot on the ship, the cannon button, repair, level-up: the talk that refuses, the panel that
  // opens, or
  // "-" for nothing.
  static void ExpectAnswers(const std::vector<std::string>& answers) {
    const char* const buttons[] = {"KeldFleetPanel/Captain", "body/Cannon0", "KeldFleetPanel/Fire",
                                   "Ways/Repair", "Ways/LevelUp"};
    EXPECT_FALSE(Camera::Main()->Picks());
    for (size_t i = 0; i < answers.size(); ++i) {
      SCOPED_TRACE(buttons[i]);
      int open = KeldUIManager::ShowUIDeepth();
      if (answers[i] != "-" || Shows(buttons[i])) Tap(buttons[i]);
      if (answers[i].starts_with("300"))
        EXPECT_TRUE(HearStory(answers[i]));
      else if (answers[i] != "-")
        KeldUIManager::DestoryPanel(answers[i]);  // an error when it is not open
      EXPECT_EQ(KeldUIManager::ShowUIDeepth(), open);
      EXPECT_TRUE(LogErrors().empty());
    }
    Leave();
  }
  const std::string Pick = "OfficerSelectPanel", Change = "KeldEquipChangePanel",
                    Mend = "KeldFleetRepairPanel", Raise = "KeldShipUpPanel";
};

TEST_F(Interior, EachKindOfFleetHasItsOwnWays) {
  ClearLogErrors();
  Explore();
  ExpectAnswers({Pick, Change, Change, Mend, Raise});
  Explore(false);
  EXPECT_FALSE(Shows("Captain/RemoveCap") || Shows("Ways/Sailor"));
  ExpectAnswers({"30041", "30040", "30040", Mend});

  auto team = WarFleet();
  KeldGameEvent::EnterFleetView_Battle(team, Hide());
  ExpectAnswers({Pick, Change, Change, Mend, Raise});
  team->TeamAction = BattleTeamAction::DispatchBattle;
  team->DispatchData = std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, "7015", "7014",
                                                                Game().WorldTimer->GameLastDays, 1);
  KeldGameEvent::EnterFleetView_Battle(team, Hide());
  ExpectAnswers({"30064", "30065", "30065", "30061", "30062"});
  team->DispatchData->StartDay -= 1;
  KeldGameEvent::EnterFleetView_Battle(team, Hide());
  ExpectAnswers({"30064", "30065", "30065", "30069", "30070"});

  auto caravan = std::make_shared<TradeTeamData>();
  caravan->SetMaxShipCount(2);
  caravan->SetShip(1, NewShip("2311"));
  KeldGameEvent::EnterFleetView_Trade(caravan, Hide());
  ExpectAnswers({"-", "-", "-", Mend, Raise});
  caravan->TeamState = TradeTeamState::Back;
  KeldGameEvent::EnterFleetView_Trade(caravan, Hide());
  ExpectAnswers({"-", "-", "-", "30072", "30073"});

  auto ship = Game().GetShip(NewShip("2110"));
  KeldGameEvent::EnterFleetView_Single(ship, Hide());
  ExpectAnswers({"-", "-", "-", "-", "-"});
  KeldGameEvent::EnterFleetView_Dock(ship, Hide());
  ExpectAnswers({"-", "-", "-", "-", Raise});
}

TEST_F(Interior, TheWarFleetsEditorKeepsTheChosenPlaceAndTakesWrecksForNoFleet) {
  auto team = WarFleet();
  NewShip("2211");
  auto* editor = KeldUIManager::CreatePanel<BattleFleetEditorPanel>();
  editor->SetData(0, team);
  editor->TeamShips[0]->object()->Get<Button>()->Press();
  Tap("ExploreFleetMgrPanel/FleetBtn");
  Tap("Down/Btns/Close");
  EXPECT_EQ(editor->CurPos, 0);
  editor->ShipInfos[0]->ForceClick();
  EXPECT_EQ(team->GetShips().size(), 1u) << "the chosen place holds a ship already";

  team->GetFlagShipData()->SetSta(0);
  Tap("ExploreFleetMgrPanel/FleetBtn");
  EXPECT_FALSE(KeldFleetMain::me);
  EXPECT_TRUE(KeldUIManager::CheckPanel<KeldHintPanel>());
}

TEST_F(Interior, EveryShipHasAPlaceForEachOfItsSlotsAndNoOther) {
  for (auto& [id, row] : KeldConfig::KXShipCfg) {
    SCOPED_TRACE(id);
    KeldGameEvent::EnterFleetView_Single(std::make_shared<KeldShipData>(id), Hide());
    for (auto& [type, slots] : Shown().SlotDic)
      for (size_t i = 0; i <= slots.size(); ++i)
        EXPECT_EQ(CanTap(Format("body/{0}{1}", type, i)), i < slots.size()) << type << i;
    EXPECT_EQ(static_cast<int>(Body().CabinList.size()),
              Body().ShipBodyObj->Find("body/Cabins")->ChildCount());
    Seen::ByPath("Down/Btns/Close")[0]->Get<Button>()->Press();
    Frames(1);
  }
}

TEST_F(Interior, EquipmentGoesBetweenBagAndShipAndIsNeverLost) {
  for (const char* id : {"e1001", "e3002", "e1004"}) Bag(id);
  int power = KeldFleetCaculator::CalculateFleetPower(Fleet());
  Explore();
  Tap("KeldFleetPanel/Fire");
  Frames(14);
  auto* panel = KeldUIManager::GetPanel<KeldEquipChangePanel>();
  EXPECT_EQ(TextAt("EquipChange/root/Num"), "持有:2");
  EXPECT_FALSE(CanTap("root/DischargeBtn")) << "the default cannon stays";
  panel->OnFilter("SS");
  EXPECT_FALSE(CanTap("root/ExchangeBtn"));
  panel->OnFilter("All");
  EXPECT_EQ(panel->SelectEquipInfo->EquipData->Id, "e1004");
  Tap("Content/EquipChoose[2]");
  Tap("root/ExchangeBtn");
  Tap("KeldHintChoicePanel/root/LeftBtn");
  Tap("root/ExchangeBtn");
  Confirm();
  EXPECT_EQ(InBag(), "e3002e1004");
  EXPECT_EQ(TextAt("Rows/Cannon/add"), "+2");
  EXPECT_GT(KeldFleetCaculator::CalculateFleetPower(Fleet()), power);

  Tap("body/Cannon0");
  Tap("root/ExchangeBtn");
  Confirm();
  EXPECT_EQ(InBag(), "e3002e1001");
  Tap("body/Cannon0");
  Tap("root/DischargeBtn");
  Confirm();
  EXPECT_EQ(InBag(), "e3002e1001e1004");
  EXPECT_EQ(Shown().GetCannonSlotData()->Equip->Id, KeldConfig::DefaultCannon);
  EXPECT_EQ(KeldFleetCaculator::CalculateFleetPower(Fleet()), power);
  Leave();

  KeldGameEvent::EnterFleetView_Battle(WarFleet(), Hide());
  Tap("body/DeckSlot3");
  EXPECT_TRUE(Shows("root/NoEquip") && Shows("root/NoChange"));
  Tap("root/ExitBtn");
  Tap("body/ArmSlot2");
  Tap("root/ExchangeBtn");
  Confirm();
  EXPECT_EQ(Shown().SlotDic["ArmSlot"][2]->Equip->Id, "e3002");
  EXPECT_TRUE(Shows("ArmSlot2/Equipment"));
  EXPECT_EQ(InBag(), "e1001e1004");
}

TEST_F(Interior, TheFleetIsNamedAfterWhoeverHasTheFlagshipNow) {
  auto captain = Game().GetMySailorData(Fleet().GetFleetCap());
  auto isFree = [&] { return std::ranges::count(Game().GetEnableSailors(), captain) == 1; };
  Explore();
  EXPECT_EQ(TextAt("TeamName"), captain->cfg.name + "的舰队");
  EXPECT_FALSE(Body().CabinList[0]->Role->avatar.empty());
  Tap("Captain/RemoveCap");
  EXPECT_EQ(TextAt("TeamName"), "无指挥官的舰队");
  EXPECT_FALSE(Body().CabinList[0]->Role);
  EXPECT_TRUE(isFree());
  Leave();

  KeldGameEvent::EnterFleetView_Battle(WarFleet(), Hide());
  Tap("KeldFleetPanel/Captain");
  Tap(captain->cfg.name);
  Tap("SailorDetailPanel/root/MidBtn");
  EXPECT_EQ(TextAt("TeamName"), captain->cfg.name + "的舰队");
  EXPECT_FALSE(isFree());
  Tap("Captain/RemoveCap");
  EXPECT_TRUE(isFree());
}

TEST_F(Interior, ACaptainTakenOffForAMomentCostsNoHands) {
  Game().GainCap("8068");  // who finds room for more
  const auto appoint = [](const char* id) {
    Tap("KeldFleetPanel/Captain");
    Tap(Game().GetMySailorData(id)->cfg.name);
    Tap("SailorDetailPanel/root/MidBtn");
    return Shown().SailorAmount.Cur;
  };
  Tap("SailBotInfo/FleetBtn");
  for (auto& war : {Shared<KeldBattleTeamData>(), WarFleet()}) {
    const auto enter = [&] { war ? KeldGameEvent::EnterFleetView_Battle(war, Hide()) : Explore(); };
    enter();
    EXPECT_EQ(appoint("8068"), war ? 0 : 24) << "nobody changes from one fleet to the other";
    Shown().SetSailorCount(Shown().SailorAmount.Max);
    const int crew = Shown().SailorAmount.Cur;
    EXPECT_LT(appoint("8069"), crew);
    Tap("Captain/RemoveCap");
    Tap("Down/Btns/Close");
    enter();
    EXPECT_EQ(appoint("8068"), crew);
    Tap("Captain/RemoveCap");
    Tap("Down/Btns/Close");
  }
}

TEST_F(Interior, TheCrewIsSharedOutWhenThereIsRoomOnAnotherShip) {
  Explore();
  Tap("Ways/Sailor");
  EXPECT_TRUE(Hear("fnchat311"));
  Leave();

  Join("2106");
  Explore();
  for (auto [answer, moved] : {std::pair{"取消", 0}, {"确定", 12}}) {
    Tap("Ways/Sailor");
    EXPECT_TRUE(Hear("fnchat305"));
    Tap(answer);
    EXPECT_EQ(Fleet().GetShipDatas()[1]->SailorAmount.Cur, moved);
  }
  EXPECT_EQ(TextAt("Rows/Sailor/num"), "12/24");
  EXPECT_TRUE(Shows("Speed/Lack"));
  Leave();
}

TEST_F(Interior, ShipsSlidePastEachOtherWhileNothingElseCanBeDone) {
  Fleet().SetMaxShipCount(5);
  Join("2110");
  Join("2116");
  Explore();
  EXPECT_EQ(TextAt("ShipCount"), "3/5");
  Tap("grid0/FleetShipSlot");
  Tap("grid3/FleetShipSlot");
  EXPECT_FALSE(Body().isFreeze) << "the shown ship and an empty place";

  for (auto [slot, side] : {std::pair{2, 1.0f}, {1, -1.0f}}) {
    Ref<Object> before = Body().ShipBodyObj;
    Tap(Format("grid{0}/FleetShipSlot", slot));
    Frames(45);
    Body().BlowShipBody();
    EXPECT_GT(Body().ShipBodyObj->LocalPos().x * side, 0);
    EXPECT_LT(before->LocalPos().x * side, -5);
    EXPECT_FALSE(CanTap("grid0/FleetShipSlot") || CanTap("Down/Btns/Close"));
    Frames(18);
    EXPECT_FALSE(before);
    EXPECT_EQ(Body().ShipBodyObj->LocalScale().x, 0.6f);
    EXPECT_EQ(TextAt("Rows/Ship/Name"), Fleet().GetShipDatas()[slot]->ShipCfg->Str("name"));
  }

  Tap("DepositVesselArea/btn/right");
  EXPECT_TRUE(Shows("grid0/FleetShipSlot/Empty"));
  EXPECT_EQ(TextAt("grid1/FleetShipSlot/Lock"),
            Format("总督府{0}级解锁", KeldFleetCaculator::GetTeamUnlockLv(6)));
}

TEST_F(Interior, ZoomAndDragKeepTheirLimits) {
  Explore();
  for (auto [button, size] : {std::pair{"Add", 0.75f},
                              {"Add", 0.9f},
                              {"Add", 1.0f},
                              {"Reduce", 0.85f},
                              {"Reduce", 0.7f},
                              {"Reduce", 0.55f},
                              {"Reduce", 0.5f}}) {
    Tap(std::string("Scale") + button);
    EXPECT_NEAR(Body().ShipBodyObj->LocalScale().x, size, 1e-5);
  }
  auto drag = [](Vector2 from, Vector2 to, int times) {
    while (times-- > 0) Put(RawInput::Down, from), Put(RawInput::Move, to), Put(RawInput::Up, to);
    return Vector2{Body().ShipBodyObj->LocalPos().x, Body().Root->LocalPos().y};
  };
  EXPECT_EQ(drag({200, 1100}, {700, 1000}, 1), (Vector2{1, -2}));
  EXPECT_EQ(drag({200, 1100}, {700, 1000}, 4), (Vector2{4, -2.5f}));
  EXPECT_EQ(drag({700, 900}, {200, 1100}, 9), (Vector2{-4, -1.8f}));
}

// --- The cabins by themselves

TEST_F(Interior, WalkersKeepToTheirCabinsAndDoTheirWork) {
  struct Case {
    const char *id, *work;
    float reach;
    int order;
    Ref<CabinBase> cabin = {};
    float left = 0, right = 0;
    bool worked = false;
  };
  Case cases[] = {{"CapCabin", "Idle_Special", 0.7f, 110},
                  {"CannonCabin", "Training", 0.8f, 110},
                  {"CargoCabin", "Idle_Special", 0.8f, 100},
                  {"KitchenCabin", "Kitchen", 0.3f, 110}};
  Random::Decor().Seed(1);
  for (Case& c : cases) c.cabin = CabinBase::CreateCabin(c.id, CabinCrew::OfSecondMode("sailor"), nullptr);
  KeldPortMain::me->isFreze = true;
  for (int step = 0; step < 50 * 50; ++step) {
    Loop::Frame(Time::Step);
    for (Case& c : cases) {
      c.cabin->CabinUpdate();
      c.left = std::min(c.left, c.cabin->Role->GetLocalPos().x);
      c.right = std::max(c.right, c.cabin->Role->GetLocalPos().x);
      c.worked |= c.cabin->Role->Anim->StateName() == c.work;
    }
  }
  for (Case& c : cases) {
    SCOPED_TRACE(c.id);
    EXPECT_NEAR(c.left, -c.reach, 0.006);
    EXPECT_NEAR(c.right, c.reach, 0.006);
    EXPECT_TRUE(c.worked);
    EXPECT_EQ(c.cabin->Role->object()->Find<Picture>("body/arm_r1")->Order(), c.order);
  }
}

TEST_F(Interior, EveryCabinCanBeMannedOrEmptyInBothModes) {
  for (auto& [id, res] : CabinBase::CabinResPathDic) {
    SCOPED_TRACE(id);
    for (auto& crew : {CabinCrew::OfFirstMode("8001"), CabinCrew::OfSecondMode("8071")})
      EXPECT_TRUE(CabinBase::CreateCabin(id, crew, nullptr)->Role);
    CabinBase* empty = CabinBase::CreateCabin(id, CabinCrew::OfFirstMode(""), nullptr);
    empty->CabinUpdate();
    EXPECT_EQ(static_cast<bool>(empty->Role), id == "CargoCabin");
    for (auto [part, shown] :
         {std::pair{"Seaman", false}, {"gorilla_a", false}, {"NoSailor", true}, {"body2", false}}) {
      Object* found = empty->object()->Find("body")->FindOptional(part);
      EXPECT_TRUE(!found || found->ActiveSelf() == shown) << part;
    }
  }
  EXPECT_FALSE(CabinBase::CreateCabin("Ballroom", {}, nullptr));

  auto* gym = StagioUtils::CreateObjBinding<TrainingCabin>("Prefab/FleetView/Cabins/CapCabin");
  gym->Init("TrainingCabin", CabinCrew::OfFirstMode("8001"), nullptr);
  EXPECT_EQ(gym->Role->GetLocalPos(), (Vector2{0.5f, -0.5f}));
  EXPECT_EQ(gym->Role->Anim->StateName(), "Training");

  auto* npc =
      KeldInDoorNpc::CreatMe({}, KeldConfig::KXIndoorNPCCfg.Keys()[0], CabinState::Normal, nullptr, 100);
  bool tapped = false;
  npc->OnClickCallback = [&] { tapped = true; };
  npc->RoleBtn->Press();
  EXPECT_TRUE(tapped);
}

}  // namespace

}  // namespace KeldSea
