// What every scene of the first mode has: its two bars, the talk box, quit buttons, and the player's sheet.
#include "engine/base/Log.h"
#include "engine/ui/Element.h"
#include "firstmode/frame/HeadPanel.h"
#include "firstmode/frame/NpcChat.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/panels/ProtaInfoPanel.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/world/GameUtils.h"
#include "fixtures/first_sea.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/boxes/HintPanel.h"

namespace {

using BySight::Reads, BySight::Shows, BySight::Tap;

class FirstFrame : public FirstSea {
 protected:
  static void Begin(const std::string& with = {}) { NewGame(GameConfig::FirstMap, with), Sail(); }
  static NpcChat::Talks Lines(std::initializer_list<const char*> texts) {
    NpcChat::Talks lines;
    for (const char* text : texts) lines.push_back({text, "1", "陈稳", "8001"});
    return lines;
  }
  static float BarOf(const std::string& info) {
    return TeamInfoPanel::Instance->object()->Find<Element>("body/" + info + "/ProgressBar")->Size().x;
  }
  SimpleCallback Note(const std::string& what) {
    return [this, what] { heard += what + " "; };
  }

  std::string heard;
};

TEST_F(FirstFrame, KillingAClosedPanelLeavesItsSuccessorAlone) {
  Begin();
  HintPanel* old = UIManager::MessageBox("一");
  old->KillCallback = Note("gone");
  old->Kill(Note("first"));
  Ref<HintPanel> next = UIManager::MessageBox("二");
  ASSERT_TRUE(next);
  next->KillCallback = Note("scene");
  old->Kill(Note("again"));
  EXPECT_EQ(heard, "first again ");
  Loop::Frame();
  EXPECT_EQ(heard, "first again gone ");
  ASSERT_TRUE(next);
  EXPECT_EQ(UIManager::GetPanel("HintPanel"), next.Get());
  Sail();
  EXPECT_EQ(heard, "first again gone scene ");
}

TEST_F(FirstFrame, ALongMessageLiesWhollyOnItsPaper) {
  Begin();
  std::string text;
  for (int line = 0; line < 9; ++line) text += "如果要说的话很长，纸也要跟着长。\n";
  Object* box = UIManager::MessageBox(text)->object();
  const Rect paper = box->Find<Element>("root")->WorldRect(), info = box->Find<Element>("Info")->WorldRect(),
             button = box->Find<Element>("DetermineButton")->WorldRect();
  EXPECT_GT(info.height, 300);
  EXPECT_GT(paper.y + paper.height, info.y + info.height);
  EXPECT_GT(info.y, button.y + button.height);
  EXPECT_GT(button.y, paper.y);
}

TEST_F(FirstFrame, TheBarsChangeWithTheSceneWithoutAnError) {
  Begin();
  Ref<HeadPanel> head = HeadPanel::Instance;
  Ref<TeamInfoPanel> team = TeamInfoPanel::Instance;
  const int errors = LogErrorCount();
  Sail();
  EXPECT_EQ(LogErrorCount(), errors);
  EXPECT_FALSE(head || team);
  EXPECT_EQ(UIManager::GetPanel("HeadPanel"), HeadPanel::Instance.Get());
  EXPECT_EQ(UIManager::GetPanel("TeamInfoPanel"), TeamInfoPanel::Instance.Get());
}

TEST_F(FirstFrame, TheBarsFollowTheFleet) {
  Begin();
  World().SetCurFleetPos({8.6f, 2.1f});
  Fleet().WaterAmount = 7;
  GameUtils::GetMaterials(Format("6093,500;6601,{0}", -Fleet().MaxSailorNum / 2), false);
  EXPECT_EQ(Reads("HeadUI/root/location_text"), "12，2");
  EXPECT_EQ(Reads("HeadUI/root/money_text"), "500");
  EXPECT_EQ(Reads("HeadUI/root/date"), "235年11月23日");
  EXPECT_FLOAT_EQ(BarOf("SailorInfo"), 50.5f);
  EXPECT_EQ(Reads("WaterInfo/Data"), "7");

  ShipData& ship = *Fleet().GetFlagShipData();
  auto warnings = [] {
    Fleet().RefreshFleetData();
    GameUtils::RefreshFleetInfo();
    std::string shown;
    for (const char* icon : {"1", "2", "3"}) shown += Shows(std::string("adequate_") + icon) ? icon : "";
    return shown;
  };
  ship.CurSailorNum = FleetCalculator::GetShipNecessarySailorC(ship);
  EXPECT_EQ(warnings(), "2") << "nobody is in the quarters";
  Fleet().HireSailor("8010");
  Fleet().SetSailor(*ship.CabinsOf("SailorCabin").at(0), "8010");
  Fleet().AddShipToBag(std::make_shared<ShipData>(std::string("2101")));
  EXPECT_EQ(warnings(), "") << "holds need nobody, and docked ships do not count";
  ship.ReduceSailor(1);
  ship.ReduceSta(1);
  Fleet().ChangeFoodSupRat(1);
  EXPECT_EQ(warnings(), "13");
  EXPECT_EQ(Reads("GoodsWarehouseInfo/Data"), "100%");
  EXPECT_EQ(BarOf("FoodInfo"), 0);
}

TEST_F(FirstFrame, GainsRiseOneAfterTheOther) {
  Begin();
  auto hints = [] {
    std::string shown;
    for (Object* hint : Seen::ByPath("FallingInfoWidget/ObjNumData")) shown += Seen::TextOf(hint) + " ";
    return shown;
  };
  auto after = [&](int frames) {
    while (frames-- > 0) Loop::Frame(0.02f);
    return hints();
  };
  GameUtils::GetMaterials("6093,5;6001,-3", true);
  EXPECT_EQ(after(37), "+5 ");
  EXPECT_EQ(after(8), "+5 -3 ");
  EXPECT_EQ(after(15), "-3 ");
  EXPECT_EQ(after(45), "");
}

TEST_F(FirstFrame, ATalkIsTypedReadAndThenHandedToItsOwner) {
  Begin();
  NpcChat* chat = NpcChat::CreateMe(Lines({"起锚了。", "往哪儿？"}), Note("end"), Note("action"));
  for (const char* line : {"起锚了。", "往哪儿？"}) {
    EXPECT_NE(Reads("NpcChat/talk/TalkTextObj"), line);
    chat->OnClick();
    EXPECT_EQ(Reads("NpcChat/talk/TalkTextObj"), line);
    EXPECT_EQ(heard, "");
    chat->OnClick();
  }
  chat->OnClick();
  EXPECT_EQ(heard, "action ");
  chat->Reload({}, {});
  EXPECT_FALSE(Shows("TalkChoice_1"));
  chat->KillSelf();
  Loop::Frame();

  NpcChat::CreateMe(Lines({"再会。"}), Note("closed"), {})->Reload({}, Note("never"));
  Tap("TalkChoice_1/YesBtn");
  EXPECT_EQ(heard, "action end closed ");
  EXPECT_FALSE(NpcChat::Me);
}

TEST_F(FirstFrame, ASecondTalkBoxGoesAtOnceAndASuccessorStays) {
  Begin();
  NpcChat* first = NpcChat::CreateMe(Lines({"一"}), Note("first"), {});
  NpcChat::CreateMe({}, Note("second"), Note("action"))->Reload({}, Note("reloaded"));
  Loop::Frame();
  EXPECT_EQ(Seen::ByPath("NpcChat/talk").size(), 1u);
  EXPECT_EQ(NpcChat::Me.Get(), first);
  EXPECT_EQ(heard, "");

  first->KillSelf();
  NpcChat* successor = NpcChat::CreateMe(Lines({"三"}), {}, {});
  Loop::Frame();
  EXPECT_EQ(NpcChat::Me.Get(), successor);
  EXPECT_EQ(heard, "first ");
}

TEST_F(FirstFrame, TheNewestQuitButtonAnswersAlone) {
  Begin();
  for (const char* name : {"lower", "upper"})
    ExitWidget::CreatMe(TeamInfoPanel::Instance->GetExitWidgetSpot(), Note(name));
  Tap("QuitBtn");
  EXPECT_EQ(heard, "upper ");
  Tap("QuitBtn");
  EXPECT_EQ(heard, "upper lower ");
}

TEST_F(FirstFrame, TheLastSceneOfATalkFadesWithoutThoseThatItHasCovered) {
  Begin();
  const Ref<QuestDialog> dialog = QuestDialog::CreateMe(GameUtils::GetTaskTalks("20407"), true, {});
  for (; dialog; dialog->OnClick()) Seconds(2);
  Loop::Frame();
  EXPECT_TRUE(Shows("LastSight/Sights/20407-5")) << "芝麻岛";
  EXPECT_FALSE(Shows("LastSight/Sights/20407-3")) << "the shoal that was there before it";
}

TEST_F(FirstFrame, TheSheetTellsHowLargeTheFleetMayBeAndLetsOneLeaveANation) {
  Begin("31002;6752,40;6701," + GameConfig::FleetSkillCfg["3"].Str("limit"));
  Fleet().SetInvestPort("32102");
  Tap("HeadUI/root/information");
  EXPECT_TRUE(Sea().isPause);
  Tap("FleetSizeSkillBtn");
  EXPECT_EQ(Reads("ShipUpperLimitData"), "6艘");
  EXPECT_EQ(Fleet().GetMaxShipCount(), 6);
  EXPECT_EQ(Reads("SkillUnlockArea/PrestigeLimitData"), GameConfig::FleetSkillCfg["4"].Str("limit"));
  EXPECT_TRUE(Shows("LearnedInfo"));
  Tap("SkillBtn5");
  EXPECT_EQ(Reads("NotlearningInfo/PrestigeLimitData"), GameConfig::FleetSkillCfg["5"].Str("limit"));

  Tap("FleetDataBtn");
  for (auto [answer, nation] : {std::pair{"NoBtn", "东之国"}, {"YesBtn", "无"}}) {
    Tap("PowerSituationArea/Button");
    BySight::Await([] { return QuestDialog::Instance->OnClick(), Shows("TalkChoice_2"); });
    Tap(std::string("TalkChoice_2/") + answer);
    EXPECT_EQ(Reads("AffiliatedForcesData"), nation);
  }
  EXPECT_EQ(Reads("JpData"), "0");
  EXPECT_TRUE(Fleet().InvestPorts.empty());
  Tap("QuitBtn");
  EXPECT_FALSE(ProtaInfoPanel::Instance);
  EXPECT_FALSE(Sea().isPause);
}

}  // namespace
