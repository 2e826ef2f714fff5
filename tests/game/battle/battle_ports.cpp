// War fleets against a port, and in defence of one.
#include "battle/sea/KeldPortBattleMod.h"
#include "battle/sea/KeldPortDefendMod.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/SeaBattlePortData.h"
#include "battle/sea/ui/BattleTeamInfoItem.h"
#include "battle/sea/ui/KeldBattleHud.h"
#include "battle/sea/ui/KeldBattleUI.h"
#include "battle/sea/ui/PortBattleEndPanel.h"
#include "battle/sea/ui/PortBattleSelectPanel.h"
#include "battle/sea/weapons/KeldBattlePort.h"
#include "fixtures/battle_fixture.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/FactionAIBase.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"

namespace KeldSea {

class BattlePorts : public BattleTest {
 protected:
  static constexpr const char* Place = "7006";  // a pirates' port with cannons

  void SetUp() override {
    BattleTest::SetUp();
    team = std::make_shared<KeldBattleTeamData>();
    team->SetMaxShipCount(8);
    team->SetHomePort(KeldConfig::MainPort);
    team->LocationPort = KeldConfig::MainPort;
    Game().BattleFleet->SetBattleTeamCount(1);
    Game().BattleFleet->SetBattleTeam(0, team);
    auto ship = std::make_shared<KeldShipData>("2204");
    Game().GainCap("8001");
    ship->SetCap("8001");
    ship->BuildData();
    ship->Repair();
    ship->SetSailorCount(ship->SailorAmount.Max);
    KeldBattleFleetTools::TeamSetShip(*team, 1, Game().AddShip(ship));
  }
  KeldBattleMain& Start() {
    while (!KeldBattleMain::Me || !KeldBattleMain::Me->viewMgr) Loop::Frame();
    Frames(60);
    Quiet();
    ClearLogErrors();
    KeldBattleMain::Me->OnTimeContinue();
    return *KeldBattleMain::Me;
  }
  KeldBattleMain& Attack(Shared<SeaBattleFleetData> defenders) {
    Global::Main->LoadPortBattleScene(team, std::make_shared<SeaBattlePortData>(Place), defenders,
                                      Note("won"), Note("lost"));
    return Start();
  }
  static FactionBase& Besiegers() { return *FactionManager::me->GetFactionObj("f102"); }
  KeldBattleMain& Defend() {
    const auto fleet = Besiegers().AI->SelectAtkWarFleetData(Place);
    Besiegers().SendWarFleet(fleet);
    auto enemy = std::make_shared<SeaBattleFleetData>(*fleet);
    Global::Main->LoadPortDefendBattleScene("8", team, std::make_shared<SeaBattlePortData>(Place), enemy,
                                            Note("won"), Note("lost"));
    return Start();
  }
  static void Close() {
    LookOn();
    Quiet_();
    auto* panel = KeldUIManager::GetPanel<PortBattleEndPanel>();
    ASSERT_TRUE(panel);
    panel->OnClickOK();
  }
  static void Quiet_() {
    for (int i = 0; i < 40 && KeldDialog::Me; ++i) {
      KeldDialog::Me->OnClick();
      Loop::Frame();
    }
  }

  Shared<KeldBattleTeamData> team;
};

TEST_F(BattlePorts, ShipsFirstThenTheWallsAndThePortIsTaken) {
  auto& battle = Attack(std::make_shared<SeaBattleFleetData>(1, KeldConfig::KXNpcFleetCfg["1"]["27111"]));
  auto& mod = static_cast<KeldPortBattleMod&>(*battle.BattleModMgr);
  auto& port = Port(Place);
  const std::string before = port.Nation;
  mod.enemySihps.front()->SetPos({0, 0});
  battle.myShip->SetPos({25, 25});  // its cannons are nearer
  Loop::Steps(2);
  EXPECT_EQ(mod.BattleState, PortBattleState::AttackFleet);
  EXPECT_EQ(battle.myShip->myTarget, mod.enemySihps.front().get());
  battle.myShip->SetPos(KeldBattleMain::myFleetPos);
  mod.enemySihps.front()->OnDead();
  Loop::Steps(1);
  EXPECT_EQ(mod.BattleState, PortBattleState::AttackPort);
  Quiet_();
  EXPECT_TRUE(battle.battleUI->portStaBar);

  // The camera shows the town, until the player wants to see his ship.
  const auto fromShip = [&] { return Distance(battle.BattleCamera->GetPos(), battle.myShip->GetPos()); };
  Loop::Steps(50);
  const float away = fromShip();
  battle.SetCameraFollow(battle.myShip);
  Loop::Steps(1);
  EXPECT_GT(fromShip(), away - 1) << "it jumps";
  Loop::Steps(100);
  EXPECT_LT(fromShip(), away / 2);

  // Whoever hits a cannon hits the port.
  auto* cannon = KeldSeaBattleTools::SelectBattleCannons(battle.EnemyNpcList).at(0);
  const int sta = port.PortDefence->Sta.Cur;
  cannon->OnHit({30, 1, 0, 0.3f});
  EXPECT_EQ(port.PortDefence->Sta.Cur, sta - 30);
  EXPECT_TRUE(cannon->IsAlive);
  EXPECT_TRUE(port.CheckDefRecover());
  cannon->OnHit({static_cast<float>(sta), 0, 0, 0.3f});
  battle.CheckBattleOver();
  auto texts = battle.battleUI->portStaBar->object()->GetAllBelow<Text>();
  EXPECT_TRUE(std::ranges::any_of(texts, [](Text* text) { return text->GetText().starts_with("0/"); }));
  Loop::Steps(1);
  Close();
  EXPECT_EQ(told, "won");
  EXPECT_NE(port.Nation, before);
  EXPECT_EQ(team->TeamState, BattleTeamState::Recover);
}

TEST_F(BattlePorts, AnAttackFailsWithTheShipsOrWithTheTime) {
  for (bool isTimeUp : {true, false}) {
    auto& battle = Attack(nullptr);
    const std::string before = Port(Place).Nation;
    Loop::Steps(2);
    Quiet_();
    if (isTimeUp)
      battle.BattleTimer = 0;
    else
      battle.myShip->OnDead();
    battle.OnTimeContinue();
    Loop::Steps(1);
    Close();
    EXPECT_EQ(std::exchange(told, ""), "lost") << isTimeUp;
    EXPECT_EQ(Port(Place).Nation, before);
    EXPECT_TRUE(Port(Place).CheckDefRecover());
    TearDown();
    SetUp();
  }
}

TEST_F(BattlePorts, AFleetIsChosenBeforeTheBattle) {
  Sail();
  auto refitting = std::make_shared<KeldBattleTeamData>();
  refitting->SetRecover();
  auto* panel = KeldUIManager::CreatePanel<PortBattleSelectPanel>();
  panel->InitPortAttack(Place, nullptr, {team, refitting});
  EXPECT_EQ(panel->SelectTeam, team);
  auto rows = panel->object()->GetAllBelow<BattleTeamInfoItem>();
  ASSERT_EQ(rows.size(), 2u);
  EXPECT_TRUE(rows[1]->object()->Find("NotReady")->ActiveSelf());
  rows[1]->object()->Get<Button>()->Press();
  EXPECT_EQ(panel->SelectTeam, refitting);
  EXPECT_FALSE(rows[0]->object()->Find("Choiced")->ActiveSelf());
  EXPECT_EQ(LogErrorCount(), 0);
}

TEST_F(BattlePorts, HoldingOutDefendsAPort) {
  const struct {
    const char* end;
    void (*come)(KeldBattleMain& battle);
  } cases[] = {{"won", [](auto& battle) { battle.BattleTimer = 0; }},
               {"lost", [](auto&) { Port(Place).PortDefence->Sta.Cur = 0; }},
               {"lost", [](auto& battle) { battle.myShip->OnDead(); }}};  // the cannons alone do not hold it
  for (auto& [end, come] : cases) {
    auto& battle = Defend();
    Loop::Steps(1);
    ASSERT_FALSE(battle.BattlePause);
    come(battle);
    Loop::Steps(1);
    Close();
    EXPECT_EQ(told, end);
    EXPECT_EQ(Besiegers().LiveWarFleet.Empty(), std::exchange(told, "") == "won");
    TearDown();
    SetUp();
  }
}

}  // namespace KeldSea
