#include "battle/sea/ui/KeldBattleUI.h"

#include <algorithm>

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/ui/KeldBattleEndPanel.h"
#include "battle/sea/ui/KeldBattleHelpPanel.h"
#include "battle/sea/ui/KeldBattleHud.h"
#include "battle/sea/ui/KeldBattleMap.h"
#include "battle/sea/ui/KeldBattleOpening.h"
#include "battle/sea/ui/PressButton.h"
#include "battle/sea/ui/ShipCapBtn.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/units/KeldBattleShipViewObj.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/SoundMgr.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"

namespace KeldSea {

static KeldBattleMain& Battle() {
  return *KeldBattleMain::Me;
}

KeldBattleUI::KeldBattleUI(const std::string& enemyType, const Row* enemyCfg)
    : EnemyType_(enemyType), EnemyFleetCfg_(enemyCfg) {}

void KeldBattleUI::InitUI() {
  Object* root = UIRoot.Get();
  battleMap = KeldUIManager::CreateMainUIObj<KeldBattleMap>(root);
  battleMap->Init(KeldBattleMain::BattleRect, KeldSeaBattleTools::AllBattleNpc());

  BattleHead = KeldUIManager::CreateMainUIObj<KeldBattleHead>(root);
  BattleHead->SetSortingOrder(UIOrderLayer::WindowFrame);
  BattleHead->ShowNames(Battle().UsName, Battle().EnemyName);
  BattleHead->HelpBtn->OnClick({this, &KeldBattleUI::ShowHelpPanel_});
  countDown = KeldCountDown::CreatMe(KeldBattleMain::TimeLength, BattleHead->CountDownPos.Get());

  BattleDown = KeldUIManager::CreateMainUIObj<KeldBattleDown>(root);
  BattleDown->BattleTimeScaleBtn->OnClick({this, &KeldBattleUI::OnBattleTimeScale_});
  BattleDown->BattleTimeScaleBtn->SetLabel(KeldBattleMain::GetSpeedName());
  BattleDown->ModSwitchBtn->OnClick({this, &KeldBattleUI::OnSwitchAIMod_});
  for (auto* side : {&BattleDown->TurnLeftBtn, &BattleDown->TurnRightBtn}) {
    auto* turn = (*side)->Add<PressButton>();
    turn->PressDownCallback = {this, &KeldBattleUI::TurnBy_, side == &BattleDown->TurnLeftBtn ? -1.0f : 1.0f};
    turn->PressUpCallback = {this, &KeldBattleUI::Steer_, 0.0f};
  }

  leftTotal_ = Total_(Battle().FriendNpcList);
  rightTotal_ = Total_(Battle().EnemyNpcList);
  RefreshData();
  if (Battle().myShip) SteerLimit = std::clamp(Battle().myShip->myData->ste, 1.0f, 50.0f);
  Steer_(0);
  InitSkillIcon_();
  SfxManager::ShowBattleWidgets = {this, &KeldBattleUI::SetBattleWidgetsVisible};

  battleOpening = KeldUIManager::CreatePanel<KeldBattleOpening>();
  if (!battleOpening) return;
  battleOpening->Init(EnemyType_, {this, &KeldBattleUI::InitOpenTalk_});
  if (!EnemyFleetCfg_) return;
  if (EnemyFleetCfg_->Has("mid"))
    battleOpening->ShowMonster(EnemyFleetCfg_->Str("mid"));
  else if (EnemyFleetCfg_->Has("captain"))
    battleOpening->ShowCaptain(EnemyFleetCfg_->Str("captain"));
}

void KeldBattleUI::InitSkillIcon_() {
  static constexpr size_t LeftCount = 4;
  for (auto* ship : KeldSeaBattleTools::SelectBattleShip(Battle().FriendNpcList)) {
    if (ship->GetCapSkills().empty()) continue;
    bool isLeft = ShipCapIconList.size() < LeftCount;
    Object* spot = isLeft ? BattleDown->SkillLeftSpot.Get() : BattleDown->SkillRightSpot.Get();
    ShipCapIconList.push_back(
        ShipCapBtn::CreateMe(isLeft, &Battle(), ship, spot, BattleDown->HintSpot.Get()));
  }
}

void KeldBattleUI::Kill() {
  SfxManager::ShowBattleWidgets = {};
  if (endingUI) endingUI->Kill();
  if (battleOpening) battleOpening->Kill();
  KeldSceneUIBase::Kill();
}

// --- While it runs

KeldBattleUI::Sums KeldBattleUI::Total_(const Units& units) {
  Sums sums;
  for (auto& unit : units) sums.sailor += unit->myData->MaxSn, sums.edc += unit->myData->MaxSta;
  return sums;
}

KeldBattleUI::Sums KeldBattleUI::Current_(const Units& units) {
  Sums sums;
  for (auto& unit : units)
    if (unit->IsAlive) sums.sailor += unit->myData->CurSn, sums.edc += unit->myData->CurSta;
  return sums;
}

void KeldBattleUI::RefreshData() {
  Sums mine = Current_(Battle().FriendNpcList), theirs = Current_(Battle().EnemyNpcList);
  BattleHead->ShowMine(mine.sailor, leftTotal_.sailor, mine.edc, leftTotal_.edc, Battle().MyMoral);
  BattleHead->ShowEnemy(theirs.sailor, rightTotal_.sailor, theirs.edc, rightTotal_.edc, Battle().EnemyMoral);
  BattleDown->ShowPow(Battle().Pow);
}

void KeldBattleUI::Update() {
  static constexpr int RefreshSteps = 10;
  battleMap->UpdateMap();
  countDown->ShowTime(Battle().BattleTimer);
  if (++RefreshTimeCount_ <= RefreshSteps) return;
  RefreshData();
  RefreshTimeCount_ = 0;
}

void KeldBattleUI::SetBattleWidgetsVisible(bool show) {
  BattleDown->object()->SetActive(show);
  battleMap->object()->SetActive(show);
  countDown->object()->SetActive(show);
  BattleHead->HelpBtn->object()->SetActive(show);
}

void KeldBattleUI::ShowPortStaBar() {
  portStaBar = PortStaBar::CreatMe(BattleHead->PortStaBarPos.Get());
}

void KeldBattleUI::ShowHelpPanel_() {
  tLog::Log("点击帮助按钮", "", 3);
  if (auto* help = KeldUIManager::CreatePanel<KeldBattleHelpPanel>()) help->Init({});
}

void KeldBattleUI::OnBattleTimeScale_() {
  Battle().SwitchTimer();
  BattleDown->BattleTimeScaleBtn->SetLabel(KeldBattleMain::GetSpeedName());
}

// --- The helm

void KeldBattleUI::SetPortBattleMod() {
  BattleDown->OpArea->SetActive(false);
  BattleDown->ModSwitchBtn->object()->SetActive(false);  // there is nothing to switch to
}

void KeldBattleUI::TurnBy_(float degrees) {
  Steer_(std::clamp(SailDegree + degrees, -SteerLimit, SteerLimit));
}

void KeldBattleUI::Steer_(float degrees) {
  SailDegree = degrees;
  if (Battle().myShip) BattleDown->ShowDegree(degrees, Utils::GetAnim8DirTag(Battle().myShip->SailDir));
}

// --- What is said

void KeldBattleUI::InitOpenTalk_() {
  if (EnemyFleetCfg_) KeldUIManager::CreatKeldDialog(KeldSeaBattleTools::GetBattleOpenTalk(*EnemyFleetCfg_));
}

void KeldBattleUI::InitWinTalk() {
  if (EnemyFleetCfg_) KeldUIManager::CreatKeldDialog(KeldSeaBattleTools::GetBattleWinTalk(*EnemyFleetCfg_));
}

void KeldBattleUI::InitLossTalk() {
  KeldUIManager::CreatKeldDialog(KeldGameUtils::GetKXTalks(LossTalk));
}

void KeldBattleUI::InitBattleWinTalk(const KeldBattleTeamData& battleTeam) {
  if (EnemyFleetCfg_)
    KeldUIManager::CreatKeldDialog(
        KeldGameUtils::GetBattleTeamTlakLs(EnemyFleetCfg_->Str("winmes"), battleTeam));
}

void KeldBattleUI::InitPortLossTalk(const KeldBattleTeamData& battleTeamData) {
  KeldUIManager::CreatKeldDialog(KeldGameUtils::GetBattleTeamTlakLs(PortLossTalk, battleTeamData));
}

// --- The end

void KeldBattleUI::BattleWinEnd_() {
  BattleHead->object()->SetActive(false);
  RefreshData();
}

void KeldBattleUI::BattleLossEnd_() {
  Global::Main->soundMgr->StopMusic();
  Global::Main->soundMgr->PlaySound(SoundKey::BattleLoss, true);
  BattleWinEnd_();
}

KeldBattleEndPanel* KeldBattleUI::NewEndPanel_(SimpleCallback ok) {
  endingUI = KeldUIManager::CreatePanel<KeldBattleEndPanel>();
  endingUI->OkCb = std::move(ok);
  return endingUI.operator->();
}

void KeldBattleUI::ShowBattleWin(const Ships& shipDatas, const Drops& drops, SimpleCallback onSucceed) {
  BattleWinEnd_();
  auto* panel = NewEndPanel_(std::move(onSucceed));
  panel->Init(shipDatas);
  panel->ShowWin(drops);
  if (EnemyFleetCfg_ && EnemyFleetCfg_->Has("mid")) panel->ShowMonster(EnemyFleetCfg_->Str("mid"));
  InitWinTalk();
}

void KeldBattleUI::ShowBattleWin_BattleTeam(const Ships& shipDatas, const Drops& drops, const Team& teamData,
                                            SimpleCallback onSucceed) {
  BattleWinEnd_();
  auto* panel = NewEndPanel_(std::move(onSucceed));
  panel->InitBattleTeamMod(shipDatas, teamData);
  panel->ShowWin(drops);
}

void KeldBattleUI::ShowBattleLoss(const Ships& shipDatas, int StaLoss, int SailorLoss,
                                  SimpleCallback onFailed) {
  BattleLossEnd_();
  auto* panel = NewEndPanel_(std::move(onFailed));
  panel->Init(shipDatas);
  panel->ShowLoss(StaLoss, SailorLoss);
}

void KeldBattleUI::ShowBattleLoss_BattleTeam(const Ships& shipDatas, int StaLoss, int SailorLoss,
                                             const Team& teamData, SimpleCallback onFailed) {
  BattleLossEnd_();
  auto* panel = NewEndPanel_(std::move(onFailed));
  panel->InitBattleTeamMod(shipDatas, teamData);
  panel->ShowLoss(StaLoss, SailorLoss);
}

}  // namespace KeldSea
