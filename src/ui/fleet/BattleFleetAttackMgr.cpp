#include "ui/fleet/BattleFleetAttackMgr.h"

#include <algorithm>

#include "battle/sea/KeldDropManager.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/ui/PortBattleRewardPanel.h"
#include "battle/sea/ui/PortBattleSelectPanel.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactinOperation.h"
#include "game/faction/KeldFactionTools.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/state/FlowScreens.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/NewFTUEMgr.h"
#include "ui/fleet/BattleFleetMgrUI.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"
#include "ui/framework/talks/KeldTalkChoice_Three.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/map/charts/KeldMapManager.h"
#include "ui/map/charts/KeldWarMap.h"

namespace KeldSea {

static const char* const DefaultTalk = "30056";
static const char* const PortBattleWinTalk = "30032";
static const char* const PortBattleLossTalk = "30033";
static const char* const PortDefendWinTalk = "30093";
static const char* const PortDefendLossTalk = "30091";
static const char* const WFleetShipNoSailor = "46043";
static const char* const PirateBattleWinHint =
    "惨败的对手落荒而逃,除了那句“我一定会回来的”,还落下了这些物品没来得及带走";

using Tools = KeldBattleFleetTools;
using Team = WarBattleMgr::Team;

// --- Who calls

void WarFleetScreens::Attack(const Team& team, SimpleCallback end, SimpleCallback battle) {
  auto& trip = *team->DispatchData;
  if (trip.DispatchType == E_DispatchType::DispatchPort)
    BattleFleetAttackMgr::CreatMe()->InitPortAtkView(trip.EPort, team, end, battle);
  else
    BattleFleetAttackMgr::CreatMe()->InitEventAtkView(trip.EPort, team, end, battle);
}

void WarFleetScreens::Defend(const Team& team, SimpleCallback end, SimpleCallback battle) {
  BattleFleetDefendMgr::CreatMe()->InitPortDefendView(team->HomePort, team, end, battle);
}

void WarFleetScreens::Protect(const Team& team, SimpleCallback end, SimpleCallback battle) {
  BattleFleetDefendMgr::CreatMe()->InitPortProtectView(team->DispatchData->EPort, end, battle);
}

using Id = const std::string&;

bool FlowScreens::ShowAttackWin(Id port, Id preNation, const Team& team) {
  if (KeldUIManager::HasScreen())
    BattleFleetAttackMgr::CreatMe()->InitAttackWinView(port, preNation, team, {});
  return KeldUIManager::HasScreen();
}

bool FlowScreens::ShowAttackLoss(Id port, const Team& team) {
  if (KeldUIManager::HasScreen()) BattleFleetAttackMgr::CreatMe()->InitAttackLossView(port, team, {});
  return KeldUIManager::HasScreen();
}

bool FlowScreens::ShowDefendWin(Id port, const Team& team) {
  if (KeldUIManager::HasScreen()) BattleFleetDefendMgr::CreatMe()->InitAttackWinView(port, team, {});
  return KeldUIManager::HasScreen();
}

bool FlowScreens::ShowDefendLoss(Id port, const Team& team) {
  if (KeldUIManager::HasScreen()) BattleFleetDefendMgr::CreatMe()->InitAttackLossView(port, team, {});
  return KeldUIManager::HasScreen();
}

bool FlowScreens::OfficeWarFleet(const Shared<KXEventData>& event) {
  if (KeldUIManager::HasScreen()) OfficeBattleFleetMgr::CreatMe()->ShowAttackEvent(event);
  return KeldUIManager::HasScreen();
}

// --- Attack and defence

void WarBattleMgr::Begin_(SeaPlaceType placeType, const std::string& placeId, bool isBack,
                          SimpleCallback endCb, SimpleCallback battleCb) {
  TargetPlace = placeId;
  ExitCb = std::move(endCb);
  EnterBattleCb = std::move(battleCb);
  KeldUIManager::HideUI();
  auto map = KeldMapManager::Make<KeldWarPreviewMap>(KeldUIManager::GetSceneUIRoot(), placeType, placeId,
                                                     isBack, SimpleCallback());
  if (map) map->Open();
}

void WarBattleMgr::OpenPanel_() {
  BattleSelectPanel = KeldUIManager::CreatePanel<PortBattleSelectPanel>(object());
}
Team WarBattleMgr::Chosen_() const {
  return BattleSelectPanel->SelectTeam;
}

void WarBattleMgr::Say_(const char* talkId, const Team& team, SimpleCallback then) {
  KeldUIManager::CreatKeldDialog(KeldGameUtils::GetBattleTeamTlakLs(talkId, *team), std::move(then));
}

void WarBattleMgr::StandBy_() {
  Say_(StandbyTalk, Chosen_(), {this, &WarBattleMgr::Quit});
}
// Of the fleets at a port that is protected, only the one that was sent to protect it has a way back.
void WarBattleMgr::GoBack_() {
  Team team = Chosen_();
  auto isProtector = [this](const Team& one) {
    return one->TeamAction == BattleTeamAction::DispatchProtect && one->DispatchData->EPort == TargetPlace;
  };
  if (team->TeamAction != BattleTeamAction::DispatchBattle && !isProtector(team)) {
    auto here = Tools::GetMyBfleetInPort(TargetPlace);
    if (auto found = std::find_if(here.begin(), here.end(), isProtector); found != here.end()) team = *found;
  }
  Say_(GoBackTalk, team, {this, &WarBattleMgr::TurnBack_, team});
}

void WarBattleMgr::TurnBack_(const Team& team) {
  team->GoBack();
  Quit();
}

void WarBattleMgr::OnLoadBattle() {
  EnterBattleCb();
  Kill();
}

void WarBattleMgr::Quit() {
  Kill();
  ExitCb();
}

void WarBattleMgr::Kill() {
  if (BattleSelectPanel) BattleSelectPanel->Kill();
  if (KeldMapManager::KeldMap) KeldMapManager::KillKeldMap();
  KeldUIManager::ShowUI();
  KillSelf();
}

// --- Attack

BattleFleetAttackMgr* BattleFleetAttackMgr::CreatMe() {
  auto* mgr = Object::Make("BattleFleetAttackMgr")->Add<BattleFleetAttackMgr>();
  Me = mgr;
  return mgr;
}

void BattleFleetAttackMgr::InitPortAtkView(const std::string& portId, const Team& teamData,
                                           SimpleCallback endCb, SimpleCallback battleCb) {
  Begin_(SeaPlaceType::Port, portId, false, std::move(endCb), std::move(battleCb));
  KeldUIManager::CreatKeldDialog(DefaultTalk, {this, &BattleFleetAttackMgr::ShowAttackPort_, teamData});
}

void BattleFleetAttackMgr::InitEventAtkView(const std::string& eid, const Team& teamData,
                                            SimpleCallback endCb, SimpleCallback battleCb) {
  Begin_(SeaPlaceType::SeaEvent, eid, false, std::move(endCb), std::move(battleCb));
  KeldUIManager::CreatKeldDialog(DefaultTalk, {this, &BattleFleetAttackMgr::ShowAttackEvent_, teamData});
}

void BattleFleetAttackMgr::ShowAttackPort_(const Team& team) {
  OpenPanel_();
  BattleSelectPanel->InitPortAttack(TargetPlace, KeldSeaBattleTools::GetEnemyPortFleet(TargetPlace),
                                    Tools::GetMyBfleetInPort(TargetPlace));
  BattleSelectPanel->OnSelectTeam(team);
  ShowAnswers_(&BattleFleetAttackMgr::Attack_);
  if (NewFTUEMgr::me->Trigger_PortBattle(TargetPlace)) tLog::Log("触发港口战新手引导");
}

void BattleFleetAttackMgr::ShowAttackEvent_(const Team& team) {
  auto event = KeldSeaEventsTools::GetEventDataByMapIdx(TargetPlace);
  OpenPanel_();
  BattleSelectPanel->InitEventAttack(*event, KeldSeaEventsTools::GetKXEventBattleFleet(*event), {team});
  ShowAnswers_(&BattleFleetAttackMgr::AttackEvent_);
}

void BattleFleetAttackMgr::ShowAnswers_(void (BattleFleetAttackMgr::*attack)()) {
  talkChoice_Three = KeldTalkChoice_Three::CreateMe(BattleSelectPanel->GetBtnSpot(), {this, attack}, "攻打",
                                                    {this, &BattleFleetAttackMgr::StandBy_}, "待命",
                                                    {this, &BattleFleetAttackMgr::GoBack_}, "返航", false);
}

Object* BattleFleetAttackMgr::GetAtkBtn() const {
  return talkChoice_Three->GetRightBtnPos();
}

void BattleFleetAttackMgr::Attack_() {
  Team team = Chosen_();
  if (Tools::CheckBattleTeam_Attack(*team, TargetPlace))
    Say_(AttackTalk, team, {this, &BattleFleetAttackMgr::OnAttackTalkEnd_, team});
}

void BattleFleetAttackMgr::OnAttackTalkEnd_(const Team& team) {
  OnLoadBattle();
  auto port = KeldWorldData::me->GetPortData(TargetPlace);
  std::string id = TargetPlace, nation = port->Nation;
  Team fleet = team;
  KeldGameEvent::EnterPortBattle(
      fleet, port, KeldSeaBattleTools::GetEnemyPortFleet(id),
      [=] { KeldGameEvent::PortBattleWin(id, nation, fleet); },
      [=] { KeldGameEvent::PortBattleLoss(id, fleet); });
}

void BattleFleetAttackMgr::AttackEvent_() {
  Say_(AttackTalk, Chosen_(), {this, &BattleFleetAttackMgr::OnAttackEventTalkEnd_, Chosen_()});
}

void BattleFleetAttackMgr::OnAttackEventTalkEnd_(const Team& team) {
  auto event = KeldSeaEventsTools::GetEventDataByMapIdx(TargetPlace);
  Team fleet = team;
  OnLoadBattle();
  KeldGameEvent::EnterStormBattle(
      fleet, event, [=] { KeldGameEvent::OnStormBattleSuccess(fleet, event); },
      [=] { KeldGameEvent::OnStormBattleLoss(fleet, event); });
}

// --- After an attack

void BattleFleetAttackMgr::InitAttackWinView(const std::string& tPort, const std::string& preNation,
                                             const Team& battleTeam, SimpleCallback endCb) {
  PortPreNation = preNation;
  Begin_(SeaPlaceType::Port, tPort, true, std::move(endCb), {});
  SimpleCallback reward{this, &BattleFleetAttackMgr::ShowWinRewardPanel_};
  if (!KeldGameEvent::CheckBattleTeamAllLoss(battleTeam, reward)) Say_(PortBattleWinTalk, battleTeam, reward);
}

void BattleFleetAttackMgr::ShowWinRewardPanel_() {
  if (Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::KXEventWin);
  tLog::Log(PortPreNation, "PortPreNation");
  SimpleCallback end{this, &BattleFleetAttackMgr::RewardPanelEnd_};
  if (PortPreNation != KeldConfig::NationHold) {
    if (!KeldFactinOperation::CheckFactionLossReward(end)) end();
    return;
  }
  auto loot = KeldDropManager::GetPortBattleDrop(TargetPlace);
  KeldGameUtils::GetMats(loot, true);
  if (auto* panel = KeldUIManager::CreatePanel<PortBattleRewardPanel>(object()))
    panel->Init(PirateBattleWinHint, loot, end);
  else
    end();
}

void BattleFleetAttackMgr::RewardPanelEnd_() {
  Quit();
  KeldGameEvent::AfterPortBattleEnd(true, TargetPlace);
}

void BattleFleetAttackMgr::InitAttackLossView(const std::string& tPort, const Team& battleTeam,
                                              SimpleCallback endCb) {
  Begin_(SeaPlaceType::Port, tPort, true, std::move(endCb), {});
  SimpleCallback end{this, &BattleFleetAttackMgr::LossTalkEnd_};
  if (!KeldGameEvent::CheckBattleTeamAllLoss(battleTeam, end)) Say_(PortBattleLossTalk, battleTeam, end);
}

void BattleFleetAttackMgr::LossTalkEnd_() {
  Quit();
  KeldGameEvent::AfterPortBattleEnd(false, TargetPlace);
}

// --- Defence

BattleFleetDefendMgr* BattleFleetDefendMgr::CreatMe() {
  auto* mgr = Object::Make("BattleFleetDefendMgr")->Add<BattleFleetDefendMgr>();
  Me = mgr;
  return mgr;
}

bool BattleFleetDefendMgr::ShowPanel_() {
  auto sieges = KeldFactionTools::GetSiegeFleetOfPort(TargetPlace);
  OpenPanel_();
  BattleSelectPanel->InitPortDefend(
      TargetPlace, sieges.empty() ? nullptr : std::make_shared<SeaBattleFleetData>(*sieges[0]),
      Tools::GetMyBfleetInPort(TargetPlace));
  return !sieges.empty();
}

void BattleFleetDefendMgr::InitPortDefendView(const std::string& portId, const Team& teamData,
                                              SimpleCallback endCb, SimpleCallback battleCb) {
  Begin_(SeaPlaceType::Port, portId, false, std::move(endCb), std::move(battleCb));
  ShowPanel_();
  BattleSelectPanel->OnSelectTeam(teamData);
  KeldTalkChoice_Two::CreateMe(BattleSelectPanel->GetBtnSpot(), {this, &BattleFleetDefendMgr::StandBy_},
                               {this, &BattleFleetDefendMgr::Defend_}, "再看看", "防御", false);
}

void BattleFleetDefendMgr::InitPortProtectView(const std::string& portId, SimpleCallback endCb,
                                               SimpleCallback battleCb) {
  Begin_(SeaPlaceType::Port, portId, false, std::move(endCb), std::move(battleCb));
  bool besieged = ShowPanel_();
  auto* answers = KeldTalkChoice_Three::CreateMe(
      BattleSelectPanel->GetBtnSpot(), {this, &BattleFleetDefendMgr::Defend_}, "防御",
      {this, &BattleFleetDefendMgr::StandBy_}, "待命", {this, &BattleFleetDefendMgr::GoBack_}, "返航", false);
  answers->SetRightInteractable(besieged);
}

void BattleFleetDefendMgr::Defend_() {
  Team team = Chosen_();
  if (Tools::CheckBattleTeam_Defend(*team, TargetPlace))
    Say_(AttackTalk, team, {this, &BattleFleetDefendMgr::OnAttackTalkEnd_, team});
}

void BattleFleetDefendMgr::OnAttackTalkEnd_(const Team& team) {
  Team fleet = team;
  std::string port = TargetPlace;
  auto sieges = KeldFactionTools::GetSiegeFleetOfPort(port);
  if (sieges.empty()) return Quit();  // they have left meanwhile
  OnLoadBattle();
  KeldGameEvent::EnterPortDefendBattle(
      port, fleet, sieges[0], [=] { KeldGameEvent::PortBattle_Defence_Win(port, fleet); },
      [=] { KeldGameEvent::PortBattle_Defence_Loss(port, fleet); });
}

void BattleFleetDefendMgr::InitAttackWinView(const std::string& tPort, const Team& battleTeam,
                                             SimpleCallback endCb) {
  Begin_(SeaPlaceType::Port, tPort, true, std::move(endCb), {});
  SimpleCallback won{this, &BattleFleetDefendMgr::WinTalkEnd_};
  if (KeldGameEvent::CheckBattleTeamAllLoss(battleTeam, won)) return;
  auto talks = KeldGameUtils::GetBattleTeamTlakLs(PortDefendWinTalk, *battleTeam);
  talks[0] = talks[0].GetMessageFormat({KeldConfig::KXPortCfg[tPort].Str("name")});
  KeldUIManager::CreatKeldDialog(talks, won);
}

void BattleFleetDefendMgr::WinTalkEnd_() {
  if (Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::KXEventWin);
  SimpleCallback end{this, &BattleFleetDefendMgr::End_};
  if (!KeldFactinOperation::CheckFactionLossReward(end)) end();
}

void BattleFleetDefendMgr::InitAttackLossView(const std::string& tPort, const Team& battleTeam,
                                              SimpleCallback endCb) {
  Begin_(SeaPlaceType::Port, tPort, true, std::move(endCb), {});
  SimpleCallback end{this, &BattleFleetDefendMgr::End_};
  if (!KeldGameEvent::CheckBattleTeamAllLoss(battleTeam, end)) Say_(PortDefendLossTalk, battleTeam, end);
}

void BattleFleetDefendMgr::End_() {
  Quit();
  KeldGameEvent::AfterPortDefendBattleEnd({});
}

// --- Sent by the office

OfficeBattleFleetMgr* OfficeBattleFleetMgr::CreatMe() {
  return Object::Make("OfficeBattleFleetMgr")->Add<OfficeBattleFleetMgr>();
}

void OfficeBattleFleetMgr::ShowAttackEvent(const Event& eventData) {
  BattleSelectPanel = KeldUIManager::CreatePanel<PortBattleSelectPanel>(object());
  if (!BattleSelectPanel) return OnCancel(eventData);
  BattleSelectPanel->InitEventAttack(*eventData, KeldSeaEventsTools::GetKXEventBattleFleet(*eventData),
                                     Tools::SelectOfficeBattleTeams());
  KeldTalkChoice_Two::CreateMe(BattleSelectPanel->GetBtnSpot(),
                               {this, &OfficeBattleFleetMgr::OnCancel, eventData},
                               {this, &OfficeBattleFleetMgr::AttackEvent, eventData}, "取消", "攻打", false);
}

void OfficeBattleFleetMgr::OnCancel(const Event& eventData) {
  eventData->SetOccupy(false);
  Kill();
}

void OfficeBattleFleetMgr::AttackEvent(const Event& eventData) {
  Team fleet = BattleSelectPanel->SelectTeam;
  if (!fleet) return KeldUIManager::FloatingHint("没有可以出征的战舰队");
  if (!Tools::ManShips(*fleet)) return KeldUIManager::CreatKeldDialog(WFleetShipNoSailor);
  if (!Tools::CheckOfficeBattleTeam(*fleet)) return;
  KeldGameUtils::UseMats(KeldSeaEventsTools::GetKXEventCost(eventData->ID), true);
  Event event = eventData;
  Kill();
  KeldGameEvent::EnterStormBattle(
      fleet, event, [=] { KeldGameEvent::OnOfficeStormBattleSuccess(fleet, event); },
      [=] { KeldGameEvent::OnOfficeStormBattleLoss(fleet, event); });
}

void OfficeBattleFleetMgr::Kill() {
  if (BattleSelectPanel) BattleSelectPanel->Kill();
  KillSelf();
}

}  // namespace KeldSea
