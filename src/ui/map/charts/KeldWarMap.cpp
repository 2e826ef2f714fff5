#include "ui/map/charts/KeldWarMap.h"

#include "config/KeldConfig.h"
#include "config/Table.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/faction/FactionManager.h"
#include "game/faction/ForceFaction.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionCalculator.h"
#include "game/sea/KXEventData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/fleet/BattleFleetMgrUI.h"
#include "ui/fleet/WarshipCommandPanel.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/map/charts/KeldMapManager.h"
#include "ui/map/charts/KeldMapPortWidget.h"
#include "ui/map/charts/KeldMapUIPanel.h"
#include "ui/map/charts/KeldMapView.h"
#include "ui/map/charts/KeldMapWorldPanel.h"
#include "ui/map/charts/MapMarkers.h"

namespace KeldSea {

using Tools = KeldBattleFleetTools;
using TeamCallback = KeldWarMap::TeamCallback;

void WarFleetScreens::Map(const KeldWarMap::Team& team, TeamCallback enterBattle, TeamCallback stay,
                          TeamCallback battle, TeamCallback protect, SimpleCallback exit) {
  auto map = KeldMapManager::Make<KeldWarMap>(KeldUIManager::GetSceneUIRoot(), team, exit);
  if (!map) return;
  map->EnterBattleCb = enterBattle;
  map->DispatchStayOverCb = stay;
  map->DispatchBattleOverCb = battle;
  map->DispatchProtectOverCb = protect;
  map->Open();
  map->MapView->MapUIPanel->ShowTipInfo("选港口驻扎、保护或攻击；太远的先驻附近同盟港");
}

// --- What may be chosen

bool KeldWarMap::CheckEnterRegionMap(const std::string& mapId) {
  if (!KeldMapBase::CheckEnterRegionMap(mapId)) return false;
  for (auto& faction : KeldWorldData::me->FactionMgr->SelectFactionsByType("0")) {
    auto force = std::dynamic_pointer_cast<ForceFaction>(faction);
    if (!force || force->BaseSea != mapId) continue;
    auto talks = KeldGameUtils::GetBattleTeamTlakLs(AIFactionSeaTalk, *BattleTeamData);
    talks[0] = talks[0].GetMessageFormat({faction->FactionCfg().Str("fname")});
    KeldUIManager::CreatKeldDialog(talks);
    return false;
  }
  return true;
}

void KeldWarMap::EnterRegionMap() {
  for (auto& port : MapView->PortWidgets)
    port->InitBattleInfo(Tools::GetPortSelectInfo(port->PortData->PortId, *BattleTeamData));
  for (auto& tag : MapView->EventTags) {
    tag->InitBattleInfo(Tools::GetEventSelectInfo(*tag->eData));
    tag->SetClickable(true);
  }
}

void KeldWarMap::EnterWorldMap() {
  for (auto& sea : KeldGameUtils::GetAdjoinMap(KeldGameUtils::GetPortMapId(BattleTeamData->HomePort), true))
    MapView->WorldPanel->SetGridHighLight(sea);
}

void KeldWarMap::OnClickPort(const std::string& portId) {
  if (portId == BattleTeamData->HomePort)
    return KeldUIManager::CreatKeldDialog(
        KeldGameUtils::GetBattleTeamTlakLs(HomePortClckTalk, *BattleTeamData));
  TargetPort = portId;
  auto* panel = KeldUIManager::CreatePanel<WarshipCommandPanel>(UIRoot.Get());
  if (!panel) return;
  panel->InitPortMod(BattleTeamData, KeldWorldData::me->GetPortData(portId), MapView->CurMapId);
  panel->RegistCallback("Stay", {this, &KeldWarMap::OnDispathStay_});
  panel->RegistCallback("Attack", {this, &KeldWarMap::OnDispatchAttack_});
  panel->RegistCallback("Protect", {this, &KeldWarMap::OnDispathProtect_});
}

void KeldWarMap::OnClickSeaEvent(const Event& eventData) {
  tLog::Log("BattleEventClick");
  if (!Tools::CanKXEventBattle(eventData->MapIdx)) return;
  TargetPort = eventData->MapIdx;
  auto* panel = KeldUIManager::CreatePanel<WarshipCommandPanel>(UIRoot.Get());
  if (!panel) return;
  panel->InitEventMod(BattleTeamData, eventData, MapView->CurMapId);
  panel->RegistCallback("Attack", {this, &KeldWarMap::OnDispatchEventAttack_});
}

// --- Orders. What is refused says so, and the map stays.

void KeldWarMap::Sent_(const TeamCallback& over) {
  TeamCallback tell = over;
  Kill();
  tell(BattleTeamData);
}

void KeldWarMap::OnDispathStay_() {
  Tools::DispatchBattleTeam_Stay(*BattleTeamData, TargetPort);
  Sent_(DispatchStayOverCb);
}

void KeldWarMap::OnDispathProtect_() {
  if (Tools::CheckBattleTeam_Protect(*BattleTeamData, TargetPort) &&
      Tools::DispatchBattleTeam_Protect(*BattleTeamData, TargetPort))
    Sent_(DispatchProtectOverCb);
}

void KeldWarMap::OnDispatchAttack_() {
  if (!Tools::CheckBattleTeam_Attack(*BattleTeamData, TargetPort)) return;
  auto nation =
      KeldWorldData::me->FactionMgr->GetFactionObj(KeldWorldData::me->GetPortData(TargetPort)->Nation);
  if (!nation || !nation->CanDiplomacy()) return DispatchAttackComplete_();
  int after = KeldFactionCalculator::CheckRelationNum(nation->RelationNum - KeldConfig::FactionLossCount);
  auto warning = KeldGameUtils::GetBattleTeamTalk(FactionFriendLossTalk, *BattleTeamData)
                     .GetMessageFormat({KeldStrUtils::GetNationName(nation->FactionId),
                                        ToText(KeldConfig::FactionLossCount),
                                        KeldGameUtils::GetColorNumber(after, false)});
  npcChat = KeldUIManager::CreatNpcChat(warning, {}, {this, &KeldWarMap::OnAtkTalkEnd_});
}

void KeldWarMap::OnAtkTalkEnd_() {
  if (!npcChat) return DispatchAttackComplete_();  // nobody looks
  KeldTalkChoice_Two::CreateMe(npcChat->GetWidgetSpot(), {this, &KeldWarMap::CloseTalk_},
                               {this, &KeldWarMap::DispatchAttackComplete_}, "再看看", "给我打", true);
}

void KeldWarMap::CloseTalk_() {
  if (npcChat) npcChat->Kill();
}

void KeldWarMap::DispatchAttackComplete_() {
  CloseTalk_();
  if (Tools::DispatchBattleTeam_Battle(*BattleTeamData, TargetPort)) Sent_(DispatchBattleOverCb);
}

void KeldWarMap::OnDispatchEventAttack_() {
  if (!Tools::CheckBattleTeam_AttackEvent(*BattleTeamData, TargetPort)) return;
  if (!Tools::DispatchBattleTeam_EventBattle(BattleTeamData, TargetPort)) return;
  EnterBattleCb(BattleTeamData);
  Kill();
}

// --- Only a look

void KeldWarPreviewMap::InitMapView() {
  MapView->InitMap(KeldMapUIState::SeaMap, KeldGameUtils::GetSeaPlaceMap(PlaceId, PlaceType));
  MapView->MapUIPanel->SetBotActive(false);
  MapView->FocusOnMark(KeldGameUtils::GetSeaPlacePos(PlaceId, PlaceType));
}

void KeldWarPreviewMap::EnterRegionMap() {
  if (IsBack) return;
  for (auto& port : MapView->PortWidgets)
    if (PlaceType == SeaPlaceType::Port && port->PortData->PortId == PlaceId)
      port->InitBattleInfo(Tools::AttackTarget);
  for (auto& tag : MapView->EventTags)
    if (PlaceType == SeaPlaceType::SeaEvent && tag->eData->MapIdx == PlaceId)
      tag->InitBattleInfo(Tools::AttackTarget);
}

}  // namespace KeldSea
