#include "ui/fleet/BattleFleetMgrUI.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldSeaDate.h"
#include "ui/fleet/BattleFleetEditorPanel.h"
#include "ui/fleet/BattleFleetInfoWidget.h"
#include "ui/fleet/KeldFleetMgrUI.h"
#include "ui/fleet/KeldFleetRepairPanel.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/trade/WarshipRecruitDialog.h"

namespace KeldSea {

static const char* const DispatchStayOverTalk = "fnchat290";
static const char* const DispatchBattleOverTalk = "fnchat291";
static const char* const DispatchProtectOverTalk = "fnchat337";
static const char* const CancelTalk = "fnchat321";
static const char* const RecruitFinTalk = "30049";
static const char* const RecruitLackTalk = "30050";
static const char* const DispatchFinTalk = "30051";
static const char* const LackSailorHint =
    "当前舰队水手未能达到必要行军数，需要进行征召才可派遣，是否需要进行征召？";
static const MadeFrom<BattleFleetMgrPanel> madeBattleFleetMgrPanel{
    "Prefab/KeldSeaMod/UI/FleetManage/WarFleetMgrPanel"};

using Tools = KeldBattleFleetTools;
static Shared<KeldBattleTeamData> TeamAt(int idx) {
  return KeldPlayerGameData::Me->BattleFleet->BattleTeams.at(idx);
}

// --- The list

void BattleFleetMgrPanel::Init(BattleFleetMgrUI* father) {
  SetSortingOrder(58);
  BattleFleetData = KeldPlayerGameData::Me->BattleFleet;
  for (int i = 0; i < KeldConfig::MaxBattleTeamCount; ++i) {
    auto* card = BattleFleetInfoWidget::CreatMe(FleetInfosFather.Get());
    card->RegisterCb(father);
    battleFleetInfos.emplace_back(card);
  }
  RefreshShow();
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &BattleFleetMgrPanel::RefreshShow});
  KeldSeaDate::Me->RegisterRefreshCb({this, &BattleFleetMgrPanel::RefreshShow});
}

void BattleFleetMgrPanel::RefreshShow() {
  for (int i = 0; i < static_cast<int>(battleFleetInfos.size()); ++i)
    battleFleetInfos[i]->SetData(
        i, i < BattleFleetData->MaxBattleCount ? BattleFleetData->BattleTeams[i] : nullptr);
}

BattleFleetInfoWidget* BattleFleetMgrPanel::GetBFleetInfo(int idx) const {
  return battleFleetInfos.at(idx).Get();
}

void BattleFleetMgrPanel::OnDestroyed() {
  KeldPanelBase::OnDestroyed();
  if (!KeldSeaDate::Me) return;
  KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &BattleFleetMgrPanel::RefreshShow});
  KeldSeaDate::Me->UnRegisterRefreshCb({this, &BattleFleetMgrPanel::RefreshShow});
}

// --- The page

BattleFleetMgrUI* BattleFleetMgrUI::CreatMe(Object* parent) {
  return Object::Make("BattleFleetMgrUI", parent)->Add<BattleFleetMgrUI>();
}

void BattleFleetMgrUI::InitFleetMgrMod() {
  if ((BFleetMgrPanel = KeldUIManager::CreatePanel<BattleFleetMgrPanel>(object())))
    BFleetMgrPanel->Init(this);
  if (!(FleetEditorPanel = KeldUIManager::CreatePanel<BattleFleetEditorPanel>(object()))) return;
  FleetEditorPanel->ConfirmCb = {this, &BattleFleetMgrUI::OnEditorEnd_};
  FleetEditorPanel->object()->SetActive(false);
}

void BattleFleetMgrUI::Kill() {
  if (BFleetMgrPanel) BFleetMgrPanel->Kill();
  if (FleetEditorPanel) FleetEditorPanel->Kill();
  KillSelf();
  QuitCb();
}

void BattleFleetMgrUI::SetFather(KeldFleetMgrUI* hub) {
  Father = hub;
}

void BattleFleetMgrUI::Refresh_() {
  BFleetMgrPanel->RefreshShow();
}
void BattleFleetMgrUI::Changed_() {
  Refresh_();
  RefreshCb();
}
void BattleFleetMgrUI::BattleBegins_() {
  if (Father) Father->Leave();
}

void BattleFleetMgrUI::OnEditorFleet(int idx) {
  FleetEditorPanel->object()->SetActive(true);
  BFleetMgrPanel->object()->SetActive(false);
  FleetEditorPanel->SetData(idx, TeamAt(idx));
}

void BattleFleetMgrUI::OnEditorEnd_() {
  FleetEditorPanel->object()->SetActive(false);
  BFleetMgrPanel->object()->SetActive(true);
  Changed_();
}

void BattleFleetMgrUI::OnFleetInfo(int idx) {
  KeldUIManager::HideUI();
  KeldGameEvent::EnterFleetView_Battle(TeamAt(idx), {this, &BattleFleetMgrUI::OnFleetInfoExit});
}

void BattleFleetMgrUI::OnFleetInfoExit() {
  KeldUIManager::ShowUI();
  Changed_();
}

void BattleFleetMgrUI::OnRepairFleet(int idx) {
  tLog::Log("修理舰队");
  KeldFleetRepairPanel::OpenFor(TeamAt(idx)->GetShips(), RepairType::Battle, {},
                                {this, &BattleFleetMgrUI::Changed_});
}

// --- Crews

void BattleFleetMgrUI::OnRecruit(int idx) {
  WarshipRecruitDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), TeamAt(idx))->ExitCb = {
      this, &BattleFleetMgrUI::Refresh_};
}

void BattleFleetMgrUI::OnRecruitOver(int idx) {
  Refresh_();
  auto team = TeamAt(idx);
  if (Tools::CheckNecessarySailor(*team)) return KeldUIManager::CreatKeldDialog(RecruitFinTalk);
  auto talks = KeldGameUtils::GetKXTalks(RecruitLackTalk);
  talks[0] =
      talks[0].GetMessageFormat({ToText(Tools::GetNecessarySailor(*team) - Tools::GetSailorNum(*team).Cur)});
  KeldUIManager::CreatKeldDialog(talks);
}

// --- Trips

void BattleFleetMgrUI::OnDispatch(int idx) {
  tLog::Log("点击派遣");
  auto team = TeamAt(idx);
  if (!Tools::ManShips(*team))
    return void(KeldUIManager::MessageBoxChoice(LackSailorHint, {this, &BattleFleetMgrUI::OnRecruit, idx}));
  KeldUIManager::HideUI();
  auto tell = [this](const char* talk) {
    return WarFleetScreens::TeamCallback(this, &BattleFleetMgrUI::TellTrip_, talk);
  };
  WarFleetScreens::Map(team, {this, [this](const Team&) { BattleBegins_(); }}, tell(DispatchStayOverTalk),
                       tell(DispatchBattleOverTalk), tell(DispatchProtectOverTalk),
                       {this, &BattleFleetMgrUI::OnMapClose_});
}

void BattleFleetMgrUI::OnMapClose_() {
  KeldUIManager::ShowUI();
}

void BattleFleetMgrUI::TellTrip_(const char* talkId, const Team& team) {
  Refresh_();
  auto& trip = *team->DispatchData;
  auto talk = KeldGameUtils::GetBattleTeamTalk(talkId, *team);
  KeldUIManager::CreatNpcChat(talk.GetMessageFormat({Tools::GetEndPosName(trip), ToText(trip.DispatchDays)}));
}

void BattleFleetMgrUI::OnStopTask(int idx) {
  tLog::Log("中止任务");
  auto team = TeamAt(idx);
  BFleetDispatchCancelDialog::CreatMe(team, {this, &BattleFleetMgrUI::OnStopTaskConfirm_, team}, {});
}

void BattleFleetMgrUI::OnStopTaskConfirm_(const Team& team) {
  switch (team->TeamAction) {
    case BattleTeamAction::DispatchProtect:
      team->CancelDispatchProtect();
      break;
    case BattleTeamAction::DispatchBattle:
      team->CancelDispatchBattle();
      break;
    case BattleTeamAction::DispatchStaty:
      team->CancelDispatchStay();
      break;
    default:
      tLog::LogError("未处理该状态:" + NameOf(team->TeamAction));
  }
  Changed_();
}

void BattleFleetMgrUI::OnStay(int idx) {
  KeldUIManager::CreatKeldDialog(DispatchFinTalk, {this, &BattleFleetMgrUI::OnStayTalkEnd_, TeamAt(idx)});
}

void BattleFleetMgrUI::OnStayTalkEnd_(const Team& team) {
  team->OnDispatchStayComplete();
  Refresh_();
}

// --- Battles

void BattleFleetMgrUI::OnAttack(int idx) {
  WarFleetScreens::Attack(TeamAt(idx), {this, &BattleFleetMgrUI::Refresh_},
                          {this, &BattleFleetMgrUI::BattleBegins_});
}
void BattleFleetMgrUI::OnDefend(int idx) {
  tLog::Log("点击防御");
  WarFleetScreens::Defend(TeamAt(idx), {this, &BattleFleetMgrUI::Refresh_},
                          {this, &BattleFleetMgrUI::BattleBegins_});
}
void BattleFleetMgrUI::OnProtect(int idx) {
  tLog::Log("点击防御");
  WarFleetScreens::Protect(TeamAt(idx), {this, &BattleFleetMgrUI::Refresh_},
                           {this, &BattleFleetMgrUI::BattleBegins_});
}

// --- Shall it turn round?

BFleetDispatchCancelDialog* BFleetDispatchCancelDialog::CreatMe(const Team& team,
                                                                SimpleCallback cancelDispatchCb,
                                                                SimpleCallback quitCb) {
  auto* dialog = Object::Make("BFleetDispatchCancelDialog", KeldUIManager::GetSceneUIRoot())
                     ->Add<BFleetDispatchCancelDialog>();
  dialog->BattleTeam = team;
  dialog->CancelDispatchCb = std::move(cancelDispatchCb);
  dialog->QuitCb = std::move(quitCb);
  auto back = Tools::GetBackData(*team->DispatchData);
  auto talk = KeldGameUtils::GetBattleTeamTalk(CancelTalk, *team);
  dialog->npcChat =
      KeldUIManager::CreatNpcChat(talk.GetMessageFormat({Tools::GetEndPosName(*back),
                                                         ToText(back->GetRemainDays()) + KeldStrConfig::Day}),
                                  {}, {dialog, &BFleetDispatchCancelDialog::ShowChoice_});
  if (dialog->npcChat) dialog->npcChat->object()->SetParent(dialog->object(), false);
  return dialog;
}

void BFleetDispatchCancelDialog::ShowChoice_() {
  KeldTalkChoice_Two::CreateMe(npcChat->GetWidgetSpot(), {this, &BFleetDispatchCancelDialog::Kill},
                               {this, &BFleetDispatchCancelDialog::CancelDispatch_}, "考虑一下", "终止任务",
                               true);
}

void BFleetDispatchCancelDialog::CancelDispatch_() {
  CancelDispatchCb();
  Kill();
}

void BFleetDispatchCancelDialog::Kill() {
  if (npcChat) npcChat->Kill();
  KillSelf();
  std::exchange(QuitCb, {})();
}

}  // namespace KeldSea
