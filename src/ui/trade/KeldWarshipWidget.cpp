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

FoldOutWidget* HudScreens::WarFleets(Object* parent) {
  return KeldWarshipWidget::CreatMe(parent);
}

static bool IsBesieged(const std::string& port) {
  auto data = KeldWorldData::me->GetPortData(port);
  return data && data->WarState == PortWarState::Besieged;
}

static bool IsArrived(const KeldBattleTeamData& team) {
  return team.DispatchData && team.DispatchData->CheckComplete();
}

static bool IsWarning(const KeldBattleTeamData& team) {
  if (team.TeamAction == Action::Stay) return IsBesieged(team.HomePort);
  return team.TeamAction == Action::DispatchProtect && IsArrived(team) &&
         IsBesieged(team.DispatchData->EPort);
}

static std::string TimeStr(const KeldBattleTeamData& team) {
  if (!IsArrived(team) || team.TeamAction == Action::Back)
    return ToText(team.DispatchData->GetRemainDays()) + "天";
  return team.TeamAction == Action::DispatchBattle ? "<color=#FF4100>等待攻击</color>"
                                                   : "<color=#00DB00>派遣完成</color>";
}

// --- A fleet

KeldWarshipInfoWidget* KeldWarshipInfoWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldWarshipInfoWidget>(LinePath, parent);
}

void KeldWarshipInfoWidget::SetData(const Team& team) {
  BattleTeam = team;
  ShowCap_(team ? team->GetFleetCap() : "", team && team->TeamAction == Action::Stay);
  if (!team) {
    txt_State->SetText("空着的队列");
    return txt_Facts->SetText("点这里编一支战舰队");
  }
  std::string ships = "（" + team->GetTeamScale().ToString() + "）";
  std::string facts =
      "耐久 " + Tools::GetStaNum(*team).ToString() + "  水手 " + Tools::GetSailorNum(*team).ToString();
  if (team->TeamState == BattleTeamState::Recover && team->RecoverData)
    facts += Format("  整备{0}天", team->RecoverData->GetRemainDays());
  txt_Facts->SetText(facts);
  if (IsWarning(*team))
    txt_State->SetText("<color=#FD4545>港口被围城中</color>" + ships);
  else if (!team->DispatchData)
    txt_State->SetText(KeldGameUtils::GetPortName(team->HomePort) + "  点击指派战舰队" + ships);
  else
    txt_State->SetText(KeldConfig::StateInfoDic.Get(team->TeamAction) + "  " +
                       Tools::GetStartPosName(*team->DispatchData) + " → " +
                       Tools::GetEndPosName(*team->DispatchData));
  bool isGuard = team->TeamAction == Action::DispatchProtect && IsArrived(*team);
  if (team->DispatchData && !isGuard) ShowTime_(TimeStr(*team), team->DispatchData->GetProcess());
}

// --- All of them

KeldWarshipWidget* KeldWarshipWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldWarshipWidget>(WarshipResPath, parent);
}

void KeldWarshipWidget::RefreshSum_() {
  const KeldBattleTeamData* first = nullptr;
  auto teams = KeldPlayerGameData::Me->BattleFleet->AliveBattleTeams();
  for (auto& team : teams) {
    if (IsWarning(*team)) return ShowSum_("<color=#FF4100>战争警告</color>", 0);
    if (!team->DispatchData || (team->TeamAction == Action::DispatchProtect && IsArrived(*team))) continue;
    if (!first || team->DispatchData->GetRemainDays() < first->DispatchData->GetRemainDays())
      first = team.get();
  }
  Anim->Keep(!first ? "Battle_Stop" : IsArrived(*first) ? "Battle_Finish" : "Battle_On");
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
  SwitchUIShow(1);
  KeldFleetMgrUI::CreatMe(KeldUIManager::GetSceneUIRoot(), {this, &FoldOutList::RefreshInfo})
      ->OnlyOpenBattleFleetpanel();
}

}  // namespace KeldSea
