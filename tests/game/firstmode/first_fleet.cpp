// The first mode's look into the ships, played on the real scene.
#include "firstmode/fleet/FleetMain.h"
#include "firstmode/fleet/FleetUI.h"
#include "fixtures/first_sea.h"

using BySight::Reads;
using BySight::Shows;
using BySight::Tap;

class FirstFleet : public FirstSea {
 protected:
  static void Enter() {
    Global::Main->GameEvent->EnterFleet([] {});
    BySight::Await([] { return Global::fleetMain && Global::fleetMain->fleetUI->OnExitCallback; });
    Loop::Frame(0.5f);
  }
  static void Begin(const std::string& with) { NewGame(GameConfig::FirstMap, with), Enter(); }
  static ShipBodyView& View() { return *Global::fleetMain->FleetView; }
  static Shared<CabinData> Cabin(size_t ship, const char* kind) {
    return Fleet().ShipFlags.at(ship)->CabinsOf(kind).at(0);
  }
  static void OpenCabin(const char* kind) { View().OnCabinClick(Cabin(0, kind)), Loop::Frame(); }
  static std::string Row(int row, const std::string& child) {
    return Format("pos{0}/MarinerWidget/{1}", row, child);
  }
  static void Choose(const std::string& sailor) {
    for (;; Tap("TurnRightBtn"))
      for (int row = 0; row < 5; ++row)
        if (Reads(Row(row, "SailorNameData")) == Fleet().MySailors.Get(sailor)->cfg.name)
          return Tap(Row(row, "MainButton"));
  }
  static std::string Refusal() {
    std::string text = Reads("PromptPanel01/Info");
    return Tap("DetermineButton"), text;
  }
  static void TapQuit() { Tap("QuitBtn"); }
  static void ReadOn() {
    while (QuestDialog::Instance) QuestDialog::Instance->OnClick();
    Loop::Frame();
  }
  static void Confirm() { Seen::ByText("确认").at(0)->GetAbove<Button>()->Press(), Loop::Frame(); }
};

TEST_F(FirstFleet, EveryShipHasItsSpotsAndEveryCabinOpensMannedOrEmpty) {
  Begin("levels,1");
  for (const std::string& id : GameConfig::ShipCfg.Keys()) {
    auto ship = std::make_shared<ShipData>(id);
    View().ChangeShipBody(ship, false, {});
    BySight::Await([] { return !View().isFreeze; });
    size_t cabins = 0;
    for (auto& [kind, list] : ship->CabinDic) cabins += list.size();
    EXPECT_EQ(View().CabinList.size(), cabins) << id;
    for (auto& [kind, slots] : ship->SlotDic)
      for (size_t i = 0; i < slots.size(); ++i) {
        const bool hasUse = kind != "Cannon" || !ship->CabinsOf("CannonCabin").empty();
        EXPECT_EQ(View().ShipBodyObj->FindOptional(Format("body/{0}{1}", kind, i)) != nullptr, hasUse)
            << id << kind;
      }
    for (bool isManned : {false, true})
      for (auto& [kind, list] : ship->CabinDic) {
        if (list.empty()) continue;
        if (isManned) list[0]->SetSailor("8001");
        View().OnCabinClick(list[0]);
        EXPECT_EQ(Reads("root/Title"), GameConfig::CabinCNName.Get(kind));
        TapQuit();
      }
  }
}

TEST_F(FirstFleet, MarksShowWhatIsEmptyAndWhatCanBeRaised) {
  Begin("levels,1;6093,5000;6001,1");
  auto isMarked = [](const std::string& spot) { return Shows("body/" + spot + "/SailorIcon"); };
  EXPECT_TRUE(isMarked("SailorCabin0"));
  EXPECT_FALSE(isMarked("CapCabin0"));
  EXPECT_FALSE(isMarked("CargoCabin0"));
  EXPECT_TRUE(Shows("SailorTips"));
  EXPECT_FALSE(Shows("SeamanTips") || Shows("DurableTips"));
  EXPECT_TRUE(Shows("CargoCabin0/levelup"));
  const int room = Fleet().TotalCargoAmount;
  OpenCabin("CargoCabin");
  Tap("UpgradeBtn");
  EXPECT_TRUE(Hear("80247"));
  TapQuit();
  EXPECT_GT(Fleet().TotalCargoAmount, room);
  EXPECT_FALSE(Shows("CargoCabin0/levelup"));
  EXPECT_TRUE(Shows("CargoCabin1/levelup"));
}

TEST_F(FirstFleet, ACabinThatIsRefusedCostsNothing) {
  Begin("6093,1000");
  OpenCabin("SailorCabin");
  Tap("UpgradeBtn");
  EXPECT_EQ(Refusal(), " 舱室等级不能高于船的等级");
  Fleet().UpgradeShip(*Fleet().ShipFlags[0]);
  Tap("UpgradeBtn");
  EXPECT_EQ(Refusal(), "材料不足");
  Fleet().UseGold(1);
  Tap("UpgradeBtn");
  EXPECT_EQ(Refusal(), "金币不足");
  EXPECT_EQ(Fleet().Gold, 999);
  EXPECT_EQ(Cabin(0, "SailorCabin")->Level, 1);
  TapQuit();
  OpenCabin("SailorCabin");
  EXPECT_FALSE(BySight::Usable("UpgradeBtn"));
}

TEST_F(FirstFleet, ASailorServesInOneCabinOnly) {
  Begin("2103");
  const std::string before = Cabin(0, "EngCabin")->Role->id, other = Cabin(1, "EngCabin")->Role->id;
  OpenCabin("EngCabin");
  Tap("SailorButton");
  Choose(other);
  EXPECT_EQ(Cabin(0, "EngCabin")->Role->id, other);
  EXPECT_FALSE(Cabin(1, "EngCabin")->Role);
  EXPECT_EQ(Fleet().ShipFlags[1]->Speed, 4);
  EXPECT_EQ(Global::fleetMain->SailorShipMap.Get(other, -1), 0);
  EXPECT_FALSE(Global::fleetMain->SailorCabinMap.Has(before));

  Tap("SailorButton");
  Choose(other);  // once more
  Tap("RemoveBtn");
  EXPECT_TRUE(Cabin(0, "EngCabin")->Role);
  Confirm();
  EXPECT_FALSE(Cabin(0, "EngCabin")->Role);
  EXPECT_FALSE(Global::fleetMain->SailorShipMap.Has(other));
  EXPECT_EQ(Reads("Buffer1/Info"), "未放入船员");
}

TEST_F(FirstFleet, NothingTakesATapWhileTheShipsSlide) {
  Begin("2110");
  Tap("NextShipBtn");
  View().OnCabinClick(Cabin(0, "CapCabin"));
  View().OnSlotClick(Fleet().ShipFlags[0]->SlotsOf("Cannon")[0]);
  Loop::Frame(0.1f);
  EXPECT_FALSE(Shows("CabinPanel") || Shows("PromptPanel03"));
  for (const char* button : {"SailorBtn", "GunEquipmentSlotBtn", "PreviousShipBtn", "information"})
    EXPECT_FALSE(BySight::Usable(button)) << button;
  EXPECT_EQ(Global::fleetMain->fleetUI->CurPage, 0);
  Tap("NextShipBtn");  // as soon as it can be; there is no third ship
  EXPECT_FALSE(View().isFreeze);
  EXPECT_EQ(Reads("ShipNameData"), Fleet().ShipFlags[1]->ShipCfg.Str("name"));
  auto mark = [](const char* name) { return Seen::ByPath(name).at(0)->Get<Image>()->GetColor(); };
  EXPECT_EQ(mark("SubBG0"), PageScrollWidget::NormalCol);
  EXPECT_EQ(mark("SubBG1"), PageScrollWidget::SelectedCol);
  EXPECT_EQ(mark("SubBG2"), PageScrollWidget::NonactiveCol);
}

TEST_F(FirstFleet, AStarIsPaidAndReachesTheFleetsTotals) {
  NewGame(GameConfig::FirstMap, "8102;6093,3000");
  auto gunner = Cabin(0, "CannonCabin")->Role;
  gunner->AddExp(5000);
  Fleet().RefreshFleetData();
  Enter();
  EXPECT_TRUE(Shows("SailorBtn/StarUp"));
  Tap("SailorBtn");
  EXPECT_EQ(Reads(Row(0, "SailorNameData")), gunner->cfg.name);  // ready comes before idle
  EXPECT_EQ(Reads(Row(1, "LocationData")), "无");
  Tap("SailorSortBtn");
  EXPECT_FALSE(BySight::Usable("Btn (3)"));
  Tap("Btn (7)");
  Choose(gunner->id);
  EXPECT_FALSE(BySight::Usable("FireBtn"));  // the story needs him
  Tap("UpgradeBtn");
  EXPECT_EQ(Refusal(), "材料不足");
  EXPECT_EQ(Fleet().Gold, 3000);

  Fleet().AddMate("6051", 1);
  const std::string promised = Reads("CurrentAttributeData (2)");
  const float bonus = Cabin(0, "CannonCabin")->fAtkRat;
  Fleet().Speed = 0;  // shows whether the totals are built anew
  Tap("UpgradeBtn");
  EXPECT_EQ(gunner->star, 2);
  EXPECT_EQ(ToText(gunner->AttrCannon), promised);
  EXPECT_GT(Cabin(0, "CannonCabin")->fAtkRat, bonus);
  EXPECT_EQ(Fleet().Speed, Fleet().ShipFlags[0]->Speed);
  EXPECT_EQ(Fleet().Gold + Fleet().MatesBag.Get("6051"), 0);
  ReadOn();
  TapQuit();
  EXPECT_FALSE(Shows("MarinerWidget"));  // nobody is ready any more
  TapQuit();
  EXPECT_FALSE(Shows("SailorBtn/StarUp"));
}

TEST_F(FirstFleet, WhoIsDismissedLeavesHisCabin) {
  NewGame(GameConfig::FirstMap, "8102");
  Fleet().SetSailor(*Cabin(0, "SailorCabin"), "8102");
  Enter();
  Tap("SailorBtn");
  Choose("8102");
  Tap("FireBtn");
  Confirm();
  EXPECT_FALSE(Fleet().MySailors.Has("8102"));
  EXPECT_FALSE(Cabin(0, "SailorCabin")->Role);
  EXPECT_TRUE(Shows("SailorCabin0/SailorIcon")) << "while he still says good-bye";
  ReadOn();
  EXPECT_EQ(Global::fleetMain->fleetUI->UIDeepth, 0);
  EXPECT_TRUE(Shows("SailorCabin0/SailorIcon"));
  EXPECT_EQ(Seen::ByPath("QuitBtn").size(), 1u);
}

TEST_F(FirstFleet, GearIsListedByRankAndGoesBetweenBagAndSlot) {
  Begin("e1001,3;e1003;e1004;e1002;e1041");
  auto name = [](int row) { return Reads(Format("pos{0}/EquipWIdget/EquipmentNameData", row)); };
  Tap("GunEquipmentSlotBtn");
  Tap("Button1");
  EXPECT_EQ(name(0) + name(1) + name(2), "精钢炮青铜炮青铜长炮");
  Tap("TurnRightBtn");
  Tap("pos0/EquipWIdget/DestroyBtn");
  EXPECT_EQ(Reads("PromptPanel02/Info"), "加长铁炮\n是否销毁这件装备");
  Confirm();
  EXPECT_EQ(Fleet().EquipBag.size(), 6u);  // one of three alike
  EXPECT_EQ(name(0), "精钢炮");            // the page has gone with it
  EXPECT_FALSE(Shows("TurnRightBtn"));
  Tap("pos3/EquipWIdget/ButtonMain");
  EXPECT_EQ(Fleet().ShipFlags[0]->GetCannonSlotData()->Id, "e1001");

  Tap("GunEquipmentSlotBtn");
  Tap("Button0");
  EXPECT_EQ(Reads("GunNameAndNum"), "无火炮");
  EXPECT_EQ(Fleet().EquipBag.size(), 7u);

  View().OnSlotClick(Fleet().ShipFlags[0]->SlotsOf("SailSlot")[0]);
  Loop::Frame(0.5f);
  EXPECT_FALSE(BySight::Usable("Button0"));
  Tap("Button1");
  EXPECT_TRUE(Hear("80249"));
  EXPECT_FALSE(View().isFreeze);
}

TEST_F(FirstFleet, TheHighestCabinAndTheHighestStarOfferNothingMore) {
  NewGame(GameConfig::FirstMap, "2116;6093,900000");
  auto sailor = Cabin(0, "CapCabin")->Role;
  for (sailor->AddExp(5000); sailor->CanStarUp(); sailor->AddExp(5000)) sailor->StarUp();
  ASSERT_EQ(sailor->star, 6);
  for (int level = 1; level < 8; ++level) {
    Fleet().UpgradeShip(*Fleet().ShipFlags[1]);
    for (const char* kind : {"CargoCabin", "EngCabin"}) Fleet().UpgradeCabin(*Cabin(1, kind));
  }
  Enter();
  Tap("SailorBtn");
  Choose(sailor->id);
  EXPECT_EQ(Reads("LevelLimitData"), "50");
  EXPECT_EQ(Reads("CurrentAttributeData (1)"), "");
  EXPECT_TRUE(Shows("MaxLevelHint"));
  EXPECT_FALSE(Shows("UpgradeMaterial0") || BySight::Usable("UpgradeBtn"));
  TapQuit(), TapQuit(), Tap("NextShipBtn");
  BySight::Await([] { return !View().isFreeze; });
  for (const char* kind : {"CargoCabin", "EngCabin"}) {
    View().OnCabinClick(Cabin(1, kind)), Loop::Frame();
    EXPECT_EQ(Reads("BottomArea/MessageData"), GameConfig::CabinCfg[kind]["8"].Str("upmessage"));
    EXPECT_FALSE(Shows("UpgradeBtn") || Shows("UpgradeMaterial0")) << kind;
    EXPECT_EQ(Reads("BottomArea/head"), "最高级");
    TapQuit();
  }
}

// A missing portrait, figure, clip or skill is a fault, and so fails the test.
TEST_F(FirstFleet, EverySailorOfTheWorldCanBeShownAtWork) {
  Begin("");
  const char* const kinds[] = {"CapCabin", "SailorCabin", "CannonCabin", "EngCabin"};
  size_t turn = 0;
  for (auto& [id, sailor] : World().AllSailorDic) {
    if (!Fleet().MySailors.Has(id)) Fleet().HireSailor(id);
    const char* kind = kinds[turn++ % std::size(kinds)];
    Global::fleetMain->PutSailor(id, Cabin(0, kind), Fleet().ShipFlags[0]);
    OpenCabin(kind);
    EXPECT_EQ(Reads("SailorName"), sailor->cfg.name) << id;
    TapQuit();
  }
}

TEST_F(FirstFleet, TheHoldListsTheCargoAndZoomStopsAtItsLimits) {
  Begin("5006,20;5001,7");
  OpenCabin("CargoCabin");
  EXPECT_EQ(Reads("Goods0/GoodsNum") + " " + Reads("Goods1/GoodsNum"), "20 7");
  auto picture = [](const char* path) { return Seen::ByPath(path).at(0)->Get<Image>()->GetSprite(); };
  EXPECT_NE(picture("Goods0/icon"), picture("Goods1/icon"));
  EXPECT_FALSE(Shows("Goods2"));
  TapQuit();
  for (int i = 0; i < 4; ++i) Tap("ZoomInBtn");
  EXPECT_FLOAT_EQ(View().ShipBodyObj->LocalScale().x, 1);
  for (int i = 0; i < 4; ++i) Tap("ZoomOutBtn");
  EXPECT_FLOAT_EQ(View().ShipBodyObj->LocalScale().x, 0.5f);
}
