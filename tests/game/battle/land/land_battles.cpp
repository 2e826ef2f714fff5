// Whole battles: who stands where, energy, the end and what it costs, the modes, and that speed changes
// nothing.
#include "battle/land/LandBattleMods.h"
#include "battle/land/LandBattleView.h"
#include "battle/land/ui/LandBattleEndPanel.h"
#include "battle/land/ui/LandTroopInfo.h"
#include "core/views/SeaCamera.h"
#include "engine/scene/Passes.h"
#include "engine/scene/Time.h"
#include "fixtures/by_sight.h"
#include "fixtures/land_fixture.h"
#include "game/fleet/KeldSailorData.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {
namespace {

class LandBattles : public LandTest {
 protected:
  void Begin(const std::string& id, std::vector<std::string> captains = {}) {
    const LandTrial trial(id);
    trial.Muster(std::move(captains));
    LandTest::Begin(trial);
  }
  static std::string Ground() {
    return Battle().battleView->BGObj->object()->Find("BGGroup")->GetBelow<Picture>()->GetSprite()->path;
  }
  static LandBattleEndPanel* EndPanel() {
    for (Object* top : Scenes::Tops())
      if (auto* panel = top->Get<LandBattleEndPanel>()) return panel;
    return nullptr;
  }
  static void CloseResult() {
    Quiet();
    Run(3);
    ASSERT_TRUE(EndPanel());
    EndPanel()->object()->Find<Button>("BlackBG/MaskBtn")->Press();
    Run(4);
  }
};

TEST_F(LandBattles, BothArmiesStandOnTheirSlotsMirrored) {
  Fleet().MoraleAmount->SetCur(50);
  Begin("tb02", {"8001", "8003"});
  LandBattleView& view = *Battle().battleView;
  const int hammers = KeldConfig::KXLandMonsterCfg["lm0011"].Int("num");
  const Vector2 first = KeldConfig::TroopFormCfg.GetTroopForm(hammers)[0].Pos;
  EXPECT_EQ(Battle().LeftArmy.size(), 2u + static_cast<size_t>(Battle().BegainSailorC));
  EXPECT_EQ(Battle().TeamSoldierDic[2][0]->GetPos(), view.GetAreanLeftPos(2));
  EXPECT_EQ(Battle().RightArmy[0]->NpcClass, LandNpcClass::leader);
  EXPECT_EQ(Battle().EnemyTeamDic["lm0011"].size(), static_cast<size_t>(hammers));
  EXPECT_EQ(Battle().EnemyTeamDic["lm0011"][0]->GetPos(),
            view.GetAreanRightPos(1) + (Vector2{-first.x, first.y}));
  EXPECT_EQ(Battle().RightArmyInfo.size(), 3u);
  for (LandNpcBase* npc : Battle().GetAllArmyList())
    EXPECT_FLOAT_EQ(npc->Data->AtkRat, npc->Faction == Friend ? -0.3f : 0);
  EXPECT_EQ(&KeldGameUtils::GetLandBattleOppositeList(Enemy), &Battle().LeftArmy);
  EXPECT_EQ(&KeldGameUtils::GetLandBattleFactionList(NpcFaction::Neutral), &Battle().RightArmy);
  EXPECT_EQ(view.GetAreanLeftPos(7), Vector2{});
  Leave();
  EXPECT_TRUE(KeldGameUtils::GetLandBattleFactionList(Friend).empty());
  EXPECT_EQ(LogErrors(), (std::vector<std::string>{"获取坐标id错误7", "陆地战未初始化"}));
}

TEST_F(LandBattles, SwappedTeamsTakeTheirFightersLabelsAndLossesAlong) {
  Begin("v2a1", {"8001", "8003"});
  auto slots = Fleet().LandTeam->BattleTeams;
  const auto team = slots[1];
  LandNpcBase* soldier = Battle().TeamSoldierDic[1].back();
  const Vector2 place = soldier->GetPos() - Battle().battleView->GetAreanLeftPos(1);
  slots[6] = std::exchange(slots[1], slots[2]);
  slots[2] = nullptr;
  Battle().RefreshTeamPos(slots);
  EXPECT_EQ(soldier->GetPos(), Battle().battleView->GetAreanLeftPos(6) + place);
  const auto& view = *Battle().battleView;
  EXPECT_EQ(Battle().LeftTroopInfo[6]->GetPos(), view.GetLeftInfoPos(6)->Pos());
  EXPECT_EQ(Battle().LeftCapInfo[6]->GetPos(), view.GetLeftCapInfoPos(6)->Pos());
  EXPECT_EQ(view.GetLeftInfoPos(6)->LocalPos(), view.GetLeftInfoPos(3)->LocalPos());  // nobody is before it
  Start();
  soldier->Die();
  Battle().GetFirstLeader()->Die();  // captains are no loss
  for (LandNpcBase* npc : Battle().RightArmy) npc->Die();
  EXPECT_TRUE(Play().won);
  EXPECT_EQ(team->HeadCount.GetGap(), 1);
  EXPECT_EQ(Fleet().LandTeam->BattleTeams[1]->HeadCount.GetGap(), 0);
  for (auto& [one, lost] : Battle().CountLosses()) EXPECT_EQ(lost, one == team ? 1 : 0);
  EXPECT_EQ(Battle().CountKills()["lm0020"], KeldConfig::KXLandMonsterCfg["lm0020"].Int("num"));
}

TEST_F(LandBattles, EnergyComesEveryTwentySixStepsOnceTheFightIsOn) {
  Begin("v1a1");
  const int start = 30 + KeldLandCalculator::GetStartEnergy();
  Run(5);
  Start();
  EXPECT_EQ(Battle().BattlePow.Cur, start);
  Loop::Steps(26 * 10 - 2);
  EXPECT_EQ(Battle().BattlePow.Cur, start + 9);
  Loop::Steps(2);
  EXPECT_EQ(Battle().BattlePow.Cur, start + 10);
  EXPECT_EQ(Global::SeaCam->GetPos().x, Battle().GetFirstLeader()->GetPos().x);
}

TEST_F(LandBattles, TheFirstDragTakesTheCameraFromTheCaptain) {
  Begin("v1a1");
  Run(4);
  Start();
  auto finger = [](RawInput::Kind kind, float x) {
    passes::Input({{kind, {x, 700}, {}}});
    Loop::Steps(2);
    return Global::SeaCam->GetPos().x;
  };
  finger(RawInput::Down, 600);
  const float left = finger(RawInput::Move, 580);
  EXPECT_NEAR(finger(RawInput::Move, 480), left + 0.8f, 1e-4f);
  Run(1);
  EXPECT_NEAR(Global::SeaCam->GetPos().x, left + 0.8f, 1e-4f);
  finger(RawInput::Up, 480);
  for (int i = 0; i < 2; ++i) {
    finger(RawInput::Down, 10);
    finger(RawInput::Move, 710);
    finger(RawInput::Up, 710);
  }
  EXPECT_EQ(Global::SeaCam->GetPos().x, -6);
  EXPECT_EQ(Camera::Main()->object()->Pos().x, -6) << "what is seen";
}

TEST_F(LandBattles, AFingerThatSlipsOnAButtonLeavesTheCameraWithTheCaptain) {
  Begin("v1a1");
  const auto slip = [](const std::string& button) {
    ASSERT_TRUE(BySight::Await([&] { return BySight::Usable(button); })) << Seen::Summary();
    const Vector2 at = Seen::Middle(BySight::Usable(button));
    passes::Input({{RawInput::Down, at, {}}});
    for (auto kind : {RawInput::Move, RawInput::Up}) {
      Loop::Steps(2);
      passes::Input({{kind, at + Vector2{3, 0}, {}}});
    }
  };
  slip("StartBtn");
  ASSERT_TRUE(BySight::Await([] { return Battle().Phase == BattlePhase::On; }));
  slip("CaptainSkillBtn");
  Run(1);
  EXPECT_FALSE(Battle().isOpenDrag);
  EXPECT_EQ(Global::SeaCam->GetPos().x, Battle().GetFirstLeader()->GetPos().x);
}

TEST_F(LandBattles, ATaskIsToldTheResultAfterTheFleetHasPaid) {
  for (bool isStrong : {true, false}) {
    Leave();
    LandTrial trial("tb02");
    trial.Muster(isStrong ? std::vector<std::string>{"8070", "8001"} : std::vector<std::string>{"8002"});
    const int crew = Fleet().GetSailorAmount().Cur;
    std::string told;
    auto tell = [&](std::string what) {
      return [&, what] { told += what + ToText(crew - Fleet().GetSailorAmount().Cur); };
    };
    Global::Main->LoadLandBattleScene(
        [&](GameSceneBase* root) {
          static_cast<LandBattleScene*>(root)->EnterTaskLandBattle("tb02", tell("won "), tell("lost "));
        },
        {});
    AwaitBattle();
    Run(3);
    EXPECT_TRUE(KeldDialog::Me);
    EXPECT_EQ(Global::SeaCam->GetPos(), Battle().battleView->GetArenaRightCenter())
        << "the opening waits for the talk";
    Quiet();
    Run(4);
    Start();
    EXPECT_EQ(Play().won, isStrong);
    const int fallen = Fleet().LandTeam->GetSoliderLoss();
    EXPECT_GT(fallen, 0);
    Run(0.5f);
    EXPECT_FALSE(KeldDialog::Me) << "the last one still falls";
    Run(1);
    EXPECT_TRUE(KeldDialog::Me);
    EXPECT_EQ(told, "");
    CloseResult();
    EXPECT_EQ(told, (isStrong ? "won " : "lost ") + ToText(fallen));
    Reload();
    EXPECT_EQ(Fleet().GetSailorAmount().Cur, crew - fallen);
  }
}

TEST_F(LandBattles, WhenTheLastOfBothSidesFallTogetherItIsLost) {
  Begin("v1a1");
  Start();
  std::string told;
  Battle().BattleMod_->LossCb = [&] { told = "lost"; };
  for (LandNpcBase* npc : Battle().GetAllArmyList()) npc->Die();
  CloseResult();
  EXPECT_EQ(told, "lost");
}

TEST_F(LandBattles, NobodyFallsAfterTheVictoryEvenWhenHisWardEndsLater) {
  Begin("v1a1");
  Start();
  LandNpcBase& captain = *Battle().GetFirstLeader();
  const int life = captain.Data->HP.Cur;
  captain.SetInvincible(true);
  for (LandNpcBase* foe : Battle().RightArmy) foe->Die();
  Run(0.1f);
  EXPECT_EQ(Battle().Phase, BattlePhase::End);
  captain.SetInvincible(false);
  captain.OnHit({1e6f, NpcAtkType::None, Enemy, AtkEffect::RealDmg}, {});
  EXPECT_EQ(captain.Data->HP.Cur, life);
}

TEST_F(LandBattles, TheTutorialsBattleTakesStrangersAndShowsNoResult) {
  auto party = Fleet().LandTeam;
  party->SetBattleTeam(5, std::make_shared<LandExploreBattleTeam>("8001", "s0083", 1, 10));
  party->SetBattleTeam(2, std::make_shared<LandExploreBattleTeam>("8003", "s0099", 1, 10));
  Global::Main->LoadLandBattleScene(
      [=](GameSceneBase* root) {
        static_cast<LandBattleScene*>(root)->EnterFTUELandBattle(party, "ftue0001", 1);
      },
      {});
  AwaitBattle();
  Battle().ChangeSceneState(KeldSceneState::Guide);
  Start();
  EXPECT_TRUE(Play(false).won);
  Run(2);
  EXPECT_FALSE(EndPanel());
}

TEST_F(LandBattles, ATestBattleLeavesThePlayersCaptainAlone) {
  Global::Main->LoadLandBattleScene(
      [](GameSceneBase* root) {
        static_cast<LandBattleScene*>(root)->EnterTestLandBattle(
            {{"8070", "0", "0", 0, 80, true}, {}, {"", "0", "s001", 5, 1, true}},
            {{}, {"le11", "ls53", "lm0001", 14, 1, true}}, 100);
      },
      {});
  AwaitBattle();
  EXPECT_EQ(Battle().Phase, BattlePhase::On);
  EXPECT_EQ(Battle().GetAllArmyList().size(), 21u);
  EXPECT_GE(Battle().LeftArmy[0]->Data->HP.Max, KeldConfig::KXLandDiffCfg["50"].Int("hp") * 2);
  EXPECT_EQ(Game().GetMySailorData("8070")->lv, 1);
}

TEST_F(LandBattles, OnlyAnExploredPortLendsItsGround) {
  Begin("v1a1");
  const std::string home = Ground();
  for (auto& [id, port] : KeldConfig::KXPortCfg)
    if (port.Str("terrain") == "ICE") KeldWorldData::me->SetExplorePort(id);
  for (auto* elsewhere : {"tb02", "2t11"}) {
    Begin(elsewhere);
    EXPECT_EQ(Ground(), home) << elsewhere;
  }
  Begin("v1a1");
  EXPECT_TRUE(Ground().ends_with("_ice")) << Ground();
}

// Elites cast by themselves; between them these battles have arrows, spells, charges, stuns and falling
// things.
TEST_F(LandBattles, TheSameSeedGivesTheSameBattleAtEverySpeedAndFrameRate) {
  for (auto* id : {"v3db1", "v4gb1", "tb09"}) {
    std::vector<std::string> results;
    for (auto [isFast, frame] : {std::pair{false, 1 / 60.0f}, {true, 1 / 60.0f}, {true, 0.093f}}) {
      if ((LandBattleMain::GetLandSpeed() == 2) != isFast) LandBattleMain::SwitchSpeed();
      Random::Game().Seed(7);
      Begin(id, {"8083", "8040", "8054", "8069", "8022"});
      EXPECT_EQ(Time::Scale(), isFast ? 2 : 1);
      const LandArmy all = Battle().GetAllArmyList();
      Start();
      for (int i = 0; i < 10000 && Battle().Phase == BattlePhase::On; ++i) Loop::Frame(frame);
      std::string& result = results.emplace_back(ToText(Battle().BattlePow.Cur));
      for (LandNpcBase* npc : all)
        result += Format(" {0}@{1}", npc->Data->HP.Cur, npc->IsAlive ? 0 : npc->GetPos().x);
    }
    EXPECT_EQ(results[1], results[0]) << id;
    EXPECT_EQ(results[2], results[0]) << id;
  }
  LandBattleMain::SwitchSpeed();
}

}  // namespace
}  // namespace KeldSea
