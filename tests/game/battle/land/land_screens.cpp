// What the screens of a land battle show and do, over a real battle.
#include "battle/land/ui/LandBattleEditorPanel.h"
#include "battle/land/ui/LandBattleMap.h"
#include "battle/land/ui/LandBattlePanel.h"
#include "battle/land/ui/LandCapSkillBtn.h"
#include "fixtures/by_sight.h"
#include "fixtures/land_fixture.h"
#include "game/fleet/KeldSailorData.h"

namespace KeldSea {
namespace {

using namespace BySight;

class LandScreens : public LandTest {
 protected:
  // One captain for each of the skills; "0" is none.
  void Open(const std::vector<std::string>& skills, int morale = 100) {
    Sail();
    LandTrial trial("v1ab1");
    std::vector<std::string> captains{"8001", "8003", "8002"};
    captains.resize(skills.size());
    trial.Muster(captains);
    for (size_t i = 0; i < skills.size(); ++i)
      Game().GetMySailorData(captains[i])->LandSkillAbi =
          skills[i] == "0" ? nullptr : std::make_shared<LandSkillAbilityAdata>(skills[i]);
    Fleet().MoraleAmount->SetCur(morale);
    Begin(trial);
    ASSERT_TRUE(Await([] { return Usable("root/StartBtn") != nullptr; }));
  }
  static LandBattlePanel& Panel() { return *Battle().battleUI->battlePanel; }
  static std::string Leaders() {
    std::string all;
    for (auto& [slot, team] : Fleet().LandTeam->BattleTeams) all += team ? team->CapId + " " : "- ";
    return all;
  }
};

TEST_F(LandScreens, ASkillButtonSaysWhyNotTakesItsCostAndGoesDarkWithItsCaptain) {
  Open({"ls5", "ls1", "0"});  // by hand, by itself, none
  EXPECT_FALSE(Shows("CaptainSkillBtn"));
  Start();
  ASSERT_EQ(Panel().capSkillBtns.size(), 1u);
  Battle().BattlePow.SetCur(20);
  Tap("CaptainSkillBtn");
  EXPECT_EQ(Reads("SkillTips"), "技能能量不足");
  EXPECT_FALSE(Shows("FireAnim"));

  Battle().BattlePow.SetCur(60);
  Frames(2);
  EXPECT_TRUE(Shows("FireAnim"));
  const int before = Battle().BattlePow.Cur;
  Usable("CaptainSkillBtn")->Get<Button>()->Press();
  EXPECT_EQ(Battle().BattlePow.Cur, before - 35);
  Tap("CaptainSkillBtn");
  EXPECT_EQ(Reads("SkillTips"), "技能还没准备好！");
  EXPECT_GT(Seen::ByPath("SkillCDFill").at(0)->Get<Image>()->Fill(), 0.95f);

  Panel().capSkillBtns[0]->CapObj->OnDie();
  Frames(2);
  EXPECT_TRUE(Shows("SkillButton/Disable"));
  EXPECT_FALSE(Usable("CaptainSkillBtn"));
}

TEST_F(LandScreens, ASkillWithoutATargetCostsNothing) {
  Open({"ls29"});
  Start();
  Battle().BattlePow.SetCur(100);
  Tap("CaptainSkillBtn");
  EXPECT_EQ(Reads("SkillTips"), "目前没有释放目标");
  EXPECT_EQ(Battle().BattlePow.Cur, 100);
}

TEST_F(LandScreens, TheFallenLeaveTheMapButNotTheTotalsAndAreListedAtTheEnd) {
  Open({"0"}, 50);
  EXPECT_EQ(Reads("OurHp/BG/Power1/Attack") + Reads("EnemyHp/BG/Power1/Attack"), "-30%100%");
  const std::string full = Reads("EnemyHp/BG/HP");
  auto& marks = Panel().BattleMap->MapWidgets;
  EXPECT_EQ(marks.front()->icon->GetColor(), (Color{0, 0, 1, 1}));
  EXPECT_NEAR(marks.back()->GetLocalPos().x, 676 * Battle().RightArmy.back()->GetPos().x / 26, 0.01);
  Start();
  const size_t soldiers = Battle().EnemyTeamDic.Values().at(0).size();
  for (auto* enemy : Battle().RightArmy) enemy->OnDie();
  Loop::Steps(5);
  EXPECT_EQ(Reads("EnemyHp/BG/HP"), "0" + full.substr(full.find('/')));
  EXPECT_FALSE(marks.back()->object()->ActiveSelf());

  ASSERT_TRUE(Await([] { return Shows("LandBattleEnd"); }));
  EXPECT_TRUE(Shows("Title/Win") && Shows("TeamA/None") && !Shows("TeamB/None"));
  EXPECT_EQ(Reads("TeamB/List"), std::to_string(soldiers));
  Seen::ByPath("MaskBtn").at(0)->Get<Button>()->Press();
  Loop::Steps(100);
  EXPECT_TRUE(Shows("LandBattleEnd")) << "a tap while it opens does not count";
  Tap("MaskBtn");
  EXPECT_TRUE(Await([] { return !LandBattleMain::me; }));
}

TEST_F(LandScreens, TheSmallMapsFrameLiesOverTheArmyThatOneLooksAt) {
  Open({"0"});
  const Object* frame = Seen::ByPath("Map/CamerRect").at(0);
  EXPECT_NEAR(frame->LocalPos().x, Panel().BattleMap->MapWidgets.front()->GetLocalPos().x, 5);
  Tap("CheckBtn");
  EXPECT_TRUE(Await([&] { return frame->LocalPos().x > 100; }));
}

TEST_F(LandScreens, OnlyTheEnemysLabelsCanBeAskedAboutThemselves) {
  Open({"0"});
  EXPECT_EQ(Seen::ByPath("InfoBtnArea").size(), Battle().RightArmyInfo.size());
  Tap("CheckBtn");
  Tap("InfoBtnArea[1]");
  const LandNpcData& elite = *Battle().RightArmy.front()->Data;
  EXPECT_EQ(Reads("Get/Bot/Name"), KeldConfig::KXLandEliteCfg[Battle().battleJson->Str("elit1")].Str("name"));
  EXPECT_EQ(Reads("grid/HP/Before") + " " + Reads("grid/Attack/Before"),
            Format("{0} {1}", elite.HP.Max, elite.Atk));
  Tap("Button_Ok");
  LandBattleMain::ShowEnemyEliteInfo("le11", "0", 3);
  EXPECT_EQ(Reads("Skill/BG/Name") + Reads("Skill/BG/Des"), "无无");
}

TEST_F(LandScreens, ABattleThatIsOnlyTriedOutListsEveryFighter) {
  Sail();
  Global::Main->LoadLandBattleScene(
      [](GameSceneBase* root) {
        static_cast<LandBattleScene*>(root)->EnterTestLandBattle({{"8001", "0", "s001", 2, 1, true}},
                                                                 {{"0", "0", "lm0001", 4, 1, true}}, 100);
      },
      {});
  AwaitBattle();
  EXPECT_EQ(Seen::ByPath("LeftBG/Viewport/Content/LandBattleDataBox").size(), 3u);
  EXPECT_TRUE(Reads("LeftBG").starts_with("队长:阵营Friend"));
  EXPECT_TRUE(Reads("RightBG").starts_with("小兵:阵营Enemy"));
  EXPECT_NE(Reads("RightBG").find("兵种类型:spear"), std::string::npos);
}

TEST_F(LandScreens, TheFormationChangesOnlyWhenItIsConfirmed) {
  Open({"0", "0"});
  auto rearrange = [] {
    Tap("EditBtn");
    Ref<LandBattleEditorPanel> editor = Battle().battleUI->editorPanel;
    auto first = editor->BattleTeams[1], second = editor->BattleTeams[2];
    editor->OnDragCapEnd(first, editor->CapWidgets[1]->object());
    editor->OnDragCapEnd(second, editor->GridsWidgets[5]->object());
    editor->OnDragCapEnd(second, editor->object());
    editor->OnDragCapEnd(std::make_shared<LandExploreBattleTeam>("8002"), editor->GridsWidgets[1]->object());
  };
  rearrange();
  Tap("Btn_Cancel");
  EXPECT_EQ(Leaders(), "8001 8003 - - - - ");
  rearrange();
  Battle().battleUI->editorPanel->Show();
  EXPECT_EQ(Seen::ByPath("EditTeamBoard/root/BG/Cap/LandTeamInfo").size(), 2u);
  Tap("Btn_Ok");
  EXPECT_EQ(Leaders(), "- 8001 - - - 8003 ");
  EXPECT_TRUE(KeldUIManager::IsUIEmpty());
}

}  // namespace
}  // namespace KeldSea
