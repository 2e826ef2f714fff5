/*
 * Runs the choice of landing teams as a chain of sheets: the board, the captains and the troop.
 * teamList holds working teams, with null for a free slot; CurIdx is the slot in hand and
 * tempBattleTeam the team being edited for it. The sheets report back through callbacks, and the
 * troop sheet's result enters the list through SetSlot_, which leads back to the board. OnStart
 * checks the teams and hands them to the fleet's LandTeam.
 */
#include "game/landexplore/team/LandTeamUI.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/team/LandTeamInfoPanel.h"
#include "game/landexplore/team/LandTeamPanel.h"
#include "game/landexplore/team/LandTeamSelectPanel.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

// False means that nothing was opened and neither callback will be called.
bool TaskScreens::ChooseLandTeam(SimpleCallback start, SimpleCallback exit) {
  if (!KeldUIManager::HasScreen()) return false;
  LandTeamUI::CreatMe(nullptr, KeldPlayerGameData::Me->FleetData, std::move(start), std::move(exit));
  return true;
}

// In sailors.
static int SoldierCost(const LandExploreBattleTeam& team) {
  // A troop without a row costs 0, which OpenLandSoldierDeploy takes as no soldiers to be had.
  const Row* troop = KeldConfig::KXLandSoldierCfg.Find(team.SoliderId);
  return troop ? troop->Int("exchange") : 0;
}

// The sheets are opened in turn, so a reference may well be empty when everything is closed.
template <class Panel>
static void CloseSheet(const Ref<Panel>& sheet) {
  if (sheet) sheet->Kill();
}

LandTeamUI* LandTeamUI::CreatMe(Object* parent, Shared<ExploreFleetData> fleetData, SimpleCallback starCb,
                                SimpleCallback exitCb) {
  auto* me = Object::Make("LandTeamUI", parent)->Add<LandTeamUI>();
  me->FleetData = std::move(fleetData);
  me->StartCb = std::move(starCb);
  me->ExitCb = std::move(exitCb);
  // New teams are made from the captains' ids, so editing them leaves the fleet's own team objects
  // alone.
  for (auto& last : me->FleetData->LandTeam->GetTeamLs())
    me->teamList.push_back(std::make_shared<LandExploreBattleTeam>(last->CapId));
  // Resizing fills free slots with null and drops teams beyond the limit. With two earlier teams
  // and three slots the third entry is null.
  me->teamList.resize(std::clamp(me->FleetData->FleetMaxCount, 0, LandExploreTeamData::MaxTeamCount));
  me->CreatTeamPanel();
  return me;
}

void LandTeamUI::Kill() {
  CloseSheet(teamPanel);
  CloseSheet(teamSelect);
  CloseSheet(soldierDeploy);
  tempBattleTeam = nullptr;
  KillSelf();
}

// With four slots of which one is null this gives 3 of 4.
PairDataInt LandTeamUI::GetBattleTeamNum() const {
  int slots = static_cast<int>(teamList.size());
  return {slots - static_cast<int>(std::count(teamList.begin(), teamList.end(), nullptr)), slots};
}

// Head counts are turned into sailors by each troop's price: 5 soldiers at 2 and 3 at 4 take 10 +
// 12 = 22.
PairDataInt LandTeamUI::GetTeamSailorNum() const {
  PairDataInt sum;
  for (auto& team : teamList)
    if (team) sum = sum + team->HeadCount * SoldierCost(*team);
  return sum;
}

void LandTeamUI::ShowHead_(LandTeamSheet& sheet) const {
  int sailors = FleetData->GetSailorAmount().Cur;
  sheet.ShowHeadInfo(*FleetData->MoraleAmount, GetBattleTeamNum(), sailors - GetTeamSailorNum().Cur, sailors);
}

// --- The board

void LandTeamUI::CreatTeamPanel() {
  teamPanel = KeldUIManager::CreatePanel<LandTeamPanel>(object());
  // Without a board there is nothing to choose on, so the whole screen goes before any callback is
  // set.
  if (!teamPanel) return KillSelf();
  teamPanel->TeamInfoCb = {this, &LandTeamUI::OnLandTeamSelect};
  teamPanel->StartCb = {this, &LandTeamUI::OnStart};
  teamPanel->ExitCb = {this, &LandTeamUI::OnExit};
  teamPanel->DeployCb = {this, &LandTeamUI::OnDeployTeam};
  RefreshTeamPanel();
}

void LandTeamUI::RefreshTeamPanel() {
  // OnLandTeamSelect hides the board while another sheet is open, so each way back has to show it
  // again.
  teamPanel->object()->SetActive(true);
  teamPanel->ShowTeamInfos(*FleetData, teamList);
  ShowHead_(*teamPanel);
  teamPanel->SetDeployBtnActive(CheckDeploy());
}

// A filled slot leads to its troop, a free one to the captains. The edit works on a new team with
// the same captain and head count, so leaving without confirming keeps the slot as it was. The
// board is hidden only if the next sheet did open; otherwise the player would face nothing.
void LandTeamUI::OnLandTeamSelect(int idx) {
  CurIdx = idx;
  const Team& team = teamList.at(idx);
  tempBattleTeam = team ? std::make_shared<LandExploreBattleTeam>(team->CapId) : nullptr;
  if (team) tempBattleTeam->SetTroopNum(team->HeadCount.Cur);
  if (team ? OpenLandSoldierDeploy(false) : OpenTeamSelectPanel(true)) teamPanel->object()->SetActive(false);
}

void LandTeamUI::OnDeployTeam() {
  if (KeldLandCalculator::DeployLandTeamSailor(FleetData->GetSailorAmount().Cur, teamList))
    return RefreshTeamPanel();
  KeldUIManager::MessageBox("没有剩余的水手可以安排了,还是去码头多招募点水手吧！");
}

void LandTeamUI::OnStart() {
  // Free slots are passed over here; only a team that has a captain but no soldiers stops the
  // start.
  if (std::ranges::any_of(teamList, [](const Team& team) { return team && team->HeadCount.Cur < 1; })) {
    KeldUIManager::MessageBox("海员发起了抗议：不给他配水手要怎么指挥战斗，分配水手后再试试吧。");
    return;
  }
  // The teams must be handed over before the check below, because TotalSailorCount is read from
  // the fleet's LandTeam. They are therefore already written when the player is asked about free
  // places.
  FleetData->LandTeam->InitBattleTeams(teamList);
  int captains = static_cast<int>(FleetData->GetCapsData().size());
  if (FleetData->LandTeam->TotalSailorCount.Cur < 1)
    KeldUIManager::MessageBox("一个人都不带吗？这样没办法进行探险哦，上阵海员再试试吧。");
  else if (GetBattleTeamNum().Cur < std::min(captains, LandExploreTeamData::MaxTeamCount))
    KeldUIManager::MessageBoxChoice(
        "我们还有空位可以分配陆上探险的海员，真的要在人手不够的情况下进行探险吗？ ",
        {this, &LandTeamUI::StartLandExplore});
  else
    StartLandExplore();
}

void LandTeamUI::StartLandExplore() {
  Kill();
  StartCb();
}

void LandTeamUI::OnExit() {
  ExitCb();
  Kill();
}

// --- The captains

bool LandTeamUI::OpenTeamSelectPanel(bool isNewTeam) {
  // This list is a local copy, so captains who already lead a team can be struck from it without
  // touching the fleet. That includes the captain of the slot in hand.
  auto captains = FleetData->GetCapsData();
  for (auto& team : teamList)
    if (team) std::erase_if(captains, [&](auto& captain) { return captain->id == team->CapId; });
  if (captains.empty()) {
    KeldUIManager::MessageBox("当前没有可替换的海员,上阵更多探险船后可携带更多海员出海。");
    return false;
  }
  teamSelect = KeldUIManager::CreatePanel<LandTeamSelectPanel>(object());
  if (!teamSelect) return false;
  ShowHead_(*teamSelect);
  teamSelect->InitSailors(captains);
  teamSelect->ExitCb = {this, &LandTeamUI::SelectTeamReturn};
  teamSelect->SelectCb = {this, &LandTeamUI::OnSailorClick};
  // Kept on the sheet because it decides later where cancelling leads and whether the troop sheet
  // offers an exchange.
  teamSelect->isNewTeam = isNewTeam;
  return true;
}

void LandTeamUI::OnSailorClick(const Shared<KeldSailorData>& sailorData) {
  if (!sailorData) {
    KeldUIManager::MessageBox("未选择队长！");
    return;
  }
  tempBattleTeam = std::make_shared<LandExploreBattleTeam>(sailorData->id);
  // The captains stay open if the troop sheet can't be shown, so another one can be picked.
  if (OpenLandSoldierDeploy(teamSelect->isNewTeam)) CloseSheet(teamSelect);
}

// Cancelling a change of captain goes back to the troop of the team that SailorExchange put in
// tempBattleTeam. A new team, or a troop sheet that doesn't open, leads to the board.
void LandTeamUI::SelectTeamReturn() {
  if (!teamSelect->isNewTeam && OpenLandSoldierDeploy(false)) return CloseSheet(teamSelect);
  ReturnTeamPanel_();
}

// The common way back to the board: both sheets close, and the edit and its slot are forgotten.
void LandTeamUI::ReturnTeamPanel_() {
  CloseSheet(teamSelect);
  CloseSheet(soldierDeploy);
  tempBattleTeam = nullptr;
  CurIdx = -1;
  RefreshTeamPanel();
}

// --- The troop

// It opens with as many soldiers as can be paid for; a team's own count as free.
bool LandTeamUI::OpenLandSoldierDeploy(bool isNewTeam) {
  if (!tempBattleTeam) return false;
  int cost = SoldierCost(*tempBattleTeam);
  // GetTeamSailorNum counts the stored teams, so this team's own share is added back. With 30
  // sailors, 22 taken in all and 5 soldiers here at 2 each, 30 + 10 - 22 = 18 are free, which pays
  // for 9.
  int free = FleetData->GetSailorAmount().Cur + cost * tempBattleTeam->HeadCount.Cur - GetTeamSailorNum().Cur;
  int soldiers = cost == 0 ? 0 : free / cost;
  if (soldiers == 0) {
    KeldUIManager::MessageBox("水手数量不足！");
    tempBattleTeam = nullptr;
    return false;
  }
  // The troop's own limit still holds: 9 affordable soldiers with a limit of 6 make 6.
  tempBattleTeam->InitTroopNum(
      std::min(soldiers, KeldLandCalculator::GetSoldierMaxCount(tempBattleTeam->SoliderId)));
  soldierDeploy = KeldUIManager::CreatePanel<LandTeamInfoPanel>(object());
  if (!soldierDeploy) return false;
  soldierDeploy->Show(tempBattleTeam);
  ShowHead_(*soldierDeploy);
  soldierDeploy->DownCb = {this, [this] { SetSlot_(nullptr); }};
  // tempBattleTeam is read when the button is pressed, so the slot gets the team as edited by
  // then.
  soldierDeploy->OKCb = {this, [this] { SetSlot_(tempBattleTeam); }};
  soldierDeploy->ChangeCb = {this, &LandTeamUI::SailorExchange};
  soldierDeploy->ReturnCb = {this, &LandTeamUI::SoldierDeployReturn};
  soldierDeploy->SetExchange(!isNewTeam);
  return true;
}

// The team comes by value, since ReturnTeamPanel_ clears tempBattleTeam. A CurIdx of -1 makes at()
// throw instead of writing outside the list.
void LandTeamUI::SetSlot_(Team team) {
  teamList.at(CurIdx) = std::move(team);
  ReturnTeamPanel_();
}

void LandTeamUI::SailorExchange() {
  if (!OpenTeamSelectPanel(soldierDeploy->SetNewTeam)) return;
  // The slot's stored team replaces the edited one, so that cancelling the captains has a team to
  // go back to. If no captain is available, the early return leaves the troop sheet and its edit
  // in place.
  tempBattleTeam = teamList.at(CurIdx);
  CloseSheet(soldierDeploy);
}

// For a new team, back means choosing another captain, so the team just made is dropped; for an
// existing one it means the board.
void LandTeamUI::SoldierDeployReturn() {
  if (!soldierDeploy->SetNewTeam) return ReturnTeamPanel_();
  OpenTeamSelectPanel(true);
  tempBattleTeam = nullptr;
  CloseSheet(soldierDeploy);
}

}  // namespace KeldSea
