#include "ui/trade/KeldWarshipWidget.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/fleet/KeldFleetMgrUI.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

using Tools = KeldBattleFleetTools;
using Action = BattleTeamAction;
static const char *const WarshipResPath = "Prefab/KeldSeaMod/UI/Warship/WarShipWidget",
                         *const LinePath = "Prefab/KeldSeaMod/UI/Warship/WarshipInfoWidget";
static const MadeFrom<KeldWarshipWidget> madeKeldWarshipWidget{WarshipResPath,
                                                               {"Battle_On", "Battle_Finish", "Battle_Stop"}};
static const MadeFrom<KeldWarshipInfoWidget> madeLine{LinePath};

static bool IsBesieged(const std::string& port) {
  auto data = KeldWorldData::me->GetPortData(port);
  return data && data->WarState == PortWarState::Besieged;
}

static bool IsArrived(const KeldBattleTeamData& team) {
  return team.DispatchData && team.DispatchData->CheckComplete();
}

static bool IsGuarding(const KeldBattleTeamData& team) {
  return team.TeamAction == Action::DispatchProtect && IsArrived(team);
}

static bool IsWarning(const KeldBattleTeamData& team) {
  if (team.TeamAction == Action::Stay) return IsBesieged(team.HomePort);
  return IsGuarding(team) && IsBesieged(team.DispatchData->EPort);
}

static std::string TimeStr(const KeldBattleTeamData& team) {
  if (!IsArrived(team) || team.TeamAction == Action::Back)
    return ToText(team.DispatchData->GetRemainDays()) + KeldStrConfig::Day;
  return team.TeamAction == Action::DispatchBattle ? "<color=#FF4100>等待攻击</color>"
                                                   : "<color=#00DB00>派遣完成</color>";
}

// --- A fleet

KeldWarshipInfoWidget* KeldWarshipInfoWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldWarshipInfoWidget>(LinePath, parent);
}

void KeldWarshipInfoWidget::SetData(const Team& team) {
  BattleTeam = team;
  bool isOrdered = team && team->TeamAction != Action::Stay && team->DispatchData;
  bool isWarning = team && IsWarning(*team),
       isResting = team && team->TeamState == BattleTeamState::Recover && team->RecoverData;
  ShowCap_(team ? team->GetFleetCap() : "", team && !isWarning && (!isOrdered || IsGuarding(*team)));
  go_Warning->SetActive(isWarning);
  go_Recover->SetActive(isResting);
  go_WarEmptyInfo->SetActive(!team);
  go_WarUnusedInfo->SetActive(team && !isOrdered);
  go_WarLineInfo->SetActive(isOrdered);
  go_TeamInfo->SetActive(team != nullptr);
  if (!team) return;

  if (isResting) txt_Recover->SetText(Format("整备{0}天", team->RecoverData->GetRemainDays()));
  PairDataInt hp = Tools::GetStaNum(*team), sailors = Tools::GetSailorNum(*team);
  txt_Hp->SetText(Format("<color=#00DB00>{0}</color>/{1}", hp.Cur, hp.Max));
  txt_Sailor->SetText(KeldGameUtils::GetColorStr(ToText(sailors.Cur), KeldConfig::MarkTextCol) + "/" +
                      ToText(sailors.Max));
  if (isOrdered)
    ShowOrder_(*team);
  else
    ShowStay_(*team);
}

void KeldWarshipInfoWidget::ShowStay_(const KeldBattleTeamData& team) {
  txt_Edit->SetText(IsWarning(team) ? "<color=#FD4545>驻扎港口被围城中</color>"
                                    : Format("<color=#F8B000>点击指派战舰队（{0}）</color>",
                                             team.GetTeamScale().ToString()));
  txt_Port->SetText(KeldGameUtils::GetPortName(team.HomePort));
}

void KeldWarshipInfoWidget::ShowOrder_(const KeldBattleTeamData& team) {
  static const Dic<Action, std::string> orders{{Action::DispatchBattle, "<color=#F80000>攻击</color>"},
                                               {Action::DispatchStaty, "<color=#00DB00>驻扎</color>"},
                                               {Action::DispatchProtect, "<color=#F800DB>保护</color>"},
                                               {Action::Back, "<color=#00DB00>返航</color>"}};
  auto& trip = *team.DispatchData;
  bool isBack = team.TeamAction == Action::Back;
  if (team.TeamAction != Action::DispatchProtect)
    txt_TeamName->SetText(
        Format("{0}（{1}）", Tools::GetBattleTeamName(team), team.GetTeamScale().ToString()));
  else
    txt_TeamName->SetText(IsBesieged(trip.EPort) ? "<color=#FD4545>港口被围城中</color>"
                                                 : "<color=#F8B000>港口暂时无敌情</color>");
  txt_Task->SetText(orders.Get(team.TeamAction));
  txt_SPort->SetText(isBack ? "目的地：" + Tools::GetEndPosName(trip) : Tools::GetStartPosName(trip));
  txt_EPort->SetText(isBack ? "" : Tools::GetEndPosName(trip));
  ts_Arrow->SetActive(!isBack);

  go_Progress->SetActive(!IsGuarding(team));
  if (IsGuarding(team)) return;
  ShowTime_(TimeStr(team), trip.GetProcess());
  img_Progress->SetFill(trip.GetProcess());
  if (!IsArrived(team) || isBack)
    txt_Progress->SetText(Format("行军中  剩余{0}天", trip.GetRemainDays()));
  else if (team.TeamAction == Action::DispatchBattle)
    txt_Progress->SetText("<color=#FF4100>已抵达  点击进行战斗</color>");
  else
    txt_Progress->SetText(TimeStr(team));
}

// --- All of them

KeldWarshipWidget* KeldWarshipWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldWarshipWidget>(WarshipResPath, parent);
}

void KeldWarshipWidget::RefreshSum_() {
  const KeldBattleTeamData* first = nullptr;
  auto teams = KeldPlayerGameData::Me->BattleFleet->AliveBattleTeams();
  for (auto& team : teams) {
    if (IsWarning(*team)) return ShowSum_("<color=#FF4100>战争警告</color>", 0, true);
    if (!team->DispatchData || IsGuarding(*team)) continue;
    if (!first || team->DispatchData->GetRemainDays() < first->DispatchData->GetRemainDays())
      first = team.get();
  }
  Anim->Keep(!first                                                   ? "Battle_Stop"
             : IsArrived(*first) && first->TeamAction != Action::Back ? "Battle_Finish"
                                                                      : "Battle_On");
  if (first)
    ShowSum_(TimeStr(*first), first->DispatchData->GetProcess());
  else
    HideSum_();
}

void KeldWarshipWidget::RefreshLines_() {
  FillLines_(WarshipList, KeldPlayerGameData::Me->BattleFleet->BattleTeams);
  for (auto& line : WarshipList) {
    line->IconCallback = {this, [this] { Unfold_(); }};
    line->DetailCallback = {this, &KeldWarshipWidget::OnDetailClick_};
  }
}

void KeldWarshipWidget::OnDetailClick_() {
  KeldFleetMgrUI::CreatMe(KeldUIManager::GetSceneUIRoot(), {this, &FoldOutList::RefreshInfo})
      ->OnlyOpenBattleFleetpanel();
}

}  // namespace KeldSea
