#include "battle/land/LandBattleMain.h"

#include <algorithm>

#include "battle/land/LandBattleMods.h"
#include "battle/land/LandBattleView.h"
#include "battle/land/LandSupShip.h"
#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/troopskills/LandShots.h"
#include "battle/land/ui/LandBattleEndPanel.h"
#include "battle/land/ui/LandBattleTestUI.h"
#include "battle/land/ui/LandBattleUI.h"
#include "battle/land/views/LandRoleView.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/MusicKey.h"
#include "core/views/SeaCamera.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/Delays.h"
#include "engine/scene/Time.h"
#include "engine/service/Settings.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/TheGame.h"

namespace KeldSea {

LandBattleMain::LandBattleMain() {
  me = this;
}

LandBattleMain::~LandBattleMain() {
  me.Leave(this);
  if (!me) Delays::CountInSteps(false);
}

LandExploreTeamData& LandBattleMain::Party_() {
  return *MyFleet().LandTeam;
}

// --- Building it

void LandBattleMain::Open(LandBattleMod battleMod, Text exptype, Text battleId, int enemyLv, bool IsBoss) {
  tLog::Log("进入陆地战斗");
  EnemyLv = enemyLv;
  InitData_(battleMod, exptype, battleId);
  if (!battleJson) return;
  InitField_(Party_(), battleMod == LandBattleMod::LandExplore && exptype == KeldConfig::NormalExplore);
  InitFriendArmy_(Party_(), false);
  InitEnemyArmy_();
  InitUI_();
  PreStartBattle_();
  Global::Main->soundMgr->PlayMusic(IsBoss ? MusicKey::LandBattle_Boss : MusicKey::LandBattle_Normal);
}

void LandBattleMain::OpenFTUE(const LandExploreTeamData& leftArm, Text battleId, int enemyLv) {
  tLog::Log("进入新手引导战斗");
  BattleModType = LandBattleMod::FTUE;
  EnemyLv = enemyLv;
  battleJson = &KeldConfig::KXLandTaskBattleCfg[battleId];
  InitField_(leftArm, true);
  InitFriendArmy_(leftArm, true);
  InitEnemyArmy_();
  InitUI_();
  StartFTUEBattleView_();
}

void LandBattleMain::OpenTest(const TestTeams& leftArm, const TestTeams& rightArm, int moarl) {
  tLog::Log("进入新手引导战斗");
  LeftMoral = {moarl, 100};
  BattleModType = LandBattleMod::LandTest;
  BattleMod_ = std::make_shared<LandBattleMod_Test>(BattleModType, this);
  InitField_(Party_(), false);
  InitTestArmy_(leftArm, false);
  InitTestArmy_(rightArm, true);
  InitTestUI_();
  StartFTUEBattleView_();
  Phase = BattlePhase::On;
  Camera::Main()->SetSize(FightingSize);
  Global::Main->soundMgr->PlayMusic(MusicKey::LandBattle_Normal);
}

void LandBattleMain::InitData_(LandBattleMod battleMod, Text exptype, Text battleId) {
  BattleModType = battleMod;
  if (battleMod == LandBattleMod::TaskBattle) {
    BattleMod_ = std::make_shared<LandBattleMod_Task>(battleMod, this, battleId);
    battleJson = &KeldConfig::KXLandTaskBattleCfg[battleId];
  } else if (battleMod == LandBattleMod::LandExplore) {
    BattleMod_ = std::make_shared<LandBattleMod_Expolore>(battleMod, this);
    battleJson = &KeldConfig::KXLandBattleCfg[exptype][battleId];
  } else {
    LogFault("未处理该类型：" + ToText(static_cast<int>(battleMod)));
  }
}

// All but the armies and the screen.
void LandBattleMain::InitField_(const LandExploreTeamData& party, bool isAtPort) {
  BegainSailorC = party.GetSoliderCount();
  BattlePow = {KeldConfig::LandBattleStartEnergy, 100};
  BattlePow.AddCur(KeldLandCalculator::GetStartEnergy());
  CallWindAttack::WindCount = 0;
  Delays::CountInSteps(true);  // so that blows land in the same order at every speed
  InitSpeed();
  gaze_ = LandGaze::Between(*Camera::Main()->object()->Parent()->GetOrAdd<SeaCamera>());
  battleView = MakeHeld<LandBattleView>(Rect{0, 0, 1024, 1024}, isAtPort);
  battleView->Open();
  LeftFleet = {std::make_shared<LandSupShip>(battleView->GetLeftFleetPos(), true)};
  RightFleet = {std::make_shared<LandSupShip>(battleView->GetRightFleetPos(), false)};
  for (auto* fleet : {&LeftFleet, &RightFleet})
    fleet->front()->ShipView->object()->SetParent(battleView->BGObj->Far->object());
}

void LandBattleMain::InitUI_() {
  int enemyPower = 0;
  for (const Lineup& team : EnemyLineups_())
    enemyPower += KeldLandCalculator::GetEnemyTeamPower(team.cap, team.troop, team.lv, team.count);
  const Row* captain = KeldConfig::KXSailorCfg.Find(Party_().GetTeamCap());
  if (!captain) captain = &KeldConfig::KXSailorCfg[KeldConfig::DefaultCap];
  battleUI = MakeHeld<LandBattleUI>();
  battleUI->InitUI(this, captain->Str("name") + "的战队", captain->Str("icon"), battleJson->Str("name"),
                   *Party_().TeamMorale, {100, 100},
                   KeldGameUtils::GetSimpleNumStr(KeldLandCalculator::GetLandTeamsPower(Party_())),
                   KeldGameUtils::GetSimpleNumStr(enemyPower));
  battleUI->SetBtnEnable(false);
  battleUI->RegisterBtnCallback("OnCheck", {this, &LandBattleMain::CheckEnemy_});
  battleUI->RegisterBtnCallback("OnStart", {this, &LandBattleMain::PreMoveBackToLeader_});
  battleUI->EditorEndCb = {this, &LandBattleMain::RefreshTeamPos};
  Crowd.Muster(GetAllArmyList(), fighters_.size());
  RefreshBattleUI_();
}

void LandBattleMain::InitTestUI_() {
  battleUI = MakeHeld<LandBattleUI>();
  battleUI->InitUI(this, "左边队伍", "", "右边队伍", LeftMoral, {100, 100}, "", "");
  battleUI->SetBtnEnable(false);
  battleUI->OnStart();
  BattleTestUI = LandBattleTestUI::CreateMe();
  BattleTestUI->SetTeamData(LeftArmy, RightArmy);
  Crowd.Muster(GetAllArmyList(), fighters_.size());
  RefreshBattleUI_();
}

// --- Each step

void LandBattleMain::NormalFixedUpdate() {
  if (Phase == BattlePhase::On) CameraMoveUpdate_();
  GuideFixedUpdate();
}

void LandBattleMain::GuideFixedUpdate() {
  if (Phase == BattlePhase::On) BattleOnUpdate_();
  if (battleUI) RefreshBattleUI_();
}

// Who falls during this step is still in his army at its end.
static void RunArmy(const LandArmy& army, const LandArmy& foes, LandArmy& dead) {
  const LandTargets targets(foes);
  for (LandNpcBase* npc : army) {
    if (npc->IsAlive)
      npc->NpcUpdate(targets);
    else
      dead.push_back(npc);
  }
}

void LandBattleMain::BattleOnUpdate_() {
  BattlePowUpdate_();
  LandArmy dead;
  RunArmy(LeftArmy, RightArmy, dead);
  RunArmy(RightArmy, LeftArmy, dead);
  for (LandNpcBase* npc : dead) std::erase(npc->Faction == NpcFaction::Friend ? LeftArmy : RightArmy, npc);
  if (LeftArmy.empty() || RightArmy.empty()) BattleEnd_(!LeftArmy.empty());
}

void LandBattleMain::BattlePowUpdate_() {
  if (BattlePowTimeCounter < BattlePowTimeGap - 1e-4f) {  // 25 steps add up to a hair less
    BattlePowTimeCounter += Time::Step;
    return;
  }
  BattlePowTimeCounter = 0;
  BattlePow.AddCur(1);
}

void LandBattleMain::RefreshBattleUI_() {
  if (UI_Refresh_Count == 0) {
    battleUI->RefreshUI(LeftArmy, RightArmy);
    Crowd.Spread(GetAllArmyList(), fighters_.size());
  }
  UI_Refresh_Count = (UI_Refresh_Count + 1) % UI_Refresh_Feq;
}

// --- The end

static int CountSoldiers(const LandArmy& fighters, bool alive) {
  auto counts = [=](auto* npc) { return npc->NpcClass != LandNpcClass::leader && npc->IsAlive == alive; };
  return static_cast<int>(std::ranges::count_if(fighters, counts));
}

LandBattleMain::Losses LandBattleMain::CountLosses() const {
  Losses losses;
  for (auto& [slot, fighters] : TeamSoldierDic)
    if (Team team = Party_().BattleTeams.Get(slot)) losses.push_back({team, CountSoldiers(fighters, false)});
  return losses;
}

LandBattleMain::Kills LandBattleMain::CountKills() const {
  Kills kills;
  for (auto& [troopId, fighters] : EnemyTeamDic) kills.Set(troopId, CountSoldiers(fighters, false));
  return kills;
}

void LandBattleMain::BattleEnd_(bool isWin) {
  constexpr float LastLook = 1;  // at who falls last
  Phase = BattlePhase::End;
  for (LandNpcBase* npc :
       GetAllArmyList()) {  // or they would run on the spot, and fall after they were counted
    npc->Idle();
    npc->IsSafe = true;
    npc->RoleObj->GetShadow()->SetPos(npc->GetFeetSpot()->Pos());  // whoever leapt comes down no more
  }
  for (auto& [slot, fighters] : TeamSoldierDic)
    if (Team team = Party_().BattleTeams.Get(slot)) team->SetTroopNum(CountSoldiers(fighters, true));
  const Losses losses = CountLosses();
  Party_().RefreshData();
  Global::Main->soundMgr->PlayMusic(isWin ? MusicKey::BattleWin : MusicKey::BattleLoss);
  if (SceneState == KeldSceneState::Guide || !BattleMod_) return;
  battleUI->OnBattleEnd();
  RecoverTime();
  const auto showResult = [this, isWin, losses] {
    BattleMod_->BeforBattleEnd(isWin, {});
    LandBattleEndPanel::CreateMe(isWin, losses, CountKills(),
                                 {this, [this, isWin] { BattleMod_->BattleEnd(isWin); }});
  };
  battleUI->UIRoot->DelayDo({this, showResult}, LastLook);
}

void LandBattleMain::Kill() {
  Phase = BattlePhase::End;
  RecoverTime();
  Delays::CountInSteps(false);
  if (auto view = std::exchange(battleView, nullptr)) view->OnDestory();
  if (auto screen = std::exchange(battleUI, nullptr)) screen->Kill();
  preCameraObj->KillSelf();
  BattleTestUI->KillSelf();
  for (auto& npc : fighters_) npc->Kill();
  for (auto* fleet : {&LeftFleet, &RightFleet})
    for (auto& ship : *fleet) ship->Kill();
  CameraaTween.Kill();
  me.Leave(this);
}

// --- For others

LandArmy LandBattleMain::GetAllArmyList() const {
  LandArmy all = LeftArmy;
  all.insert(all.end(), RightArmy.begin(), RightArmy.end());
  return all;
}

LandNpcBase* LandBattleMain::GetFirstLeader() const {
  auto leader = std::ranges::find(LeftArmy, LandNpcClass::leader, &LandNpcBase::NpcClass);
  return leader == LeftArmy.end() ? nullptr : *leader;
}

void LandBattleMain::ShowHint(Text info) {
  if (battleUI) battleUI->ShowHint(info);
}

void LandBattleMain::ShowTestUI(bool on) {
  BattleTestUI->object()->SetActive(on);
}

int LandBattleMain::GetLandSpeed() {
  return Settings::GetInt(LandSpeedKey, 1) == 2 ? 2 : 1;
}

void LandBattleMain::SwitchSpeed() {
  Settings::SetInt(LandSpeedKey, GetLandSpeed() == 1 ? 2 : 1);
  InitSpeed();
}

void LandBattleMain::InitSpeed() {
  Time::SetScale(Time::Player, static_cast<float>(GetLandSpeed()));
}
void LandBattleMain::RecoverTime() {
  Time::SetScale(Time::Player, 1);
}

}  // namespace KeldSea
