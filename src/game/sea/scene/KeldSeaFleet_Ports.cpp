// Ports found and entered.
#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldIslandViewObj.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/sea/scene/KeldSeaView.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"

namespace KeldSea {

void KeldSeaFleet::FindPorts_() {
  for (auto& island : std::vector(KeldSeaMain::me->viewMgr->IslandObjs)) {
    auto* port = island->GetPortObj();
    if (!port) continue;
    port->UpdateShow();
    if (port->data->CheckVisited() || Distance(GetPos(), port->GetPos()) >= KeldConfig::ExploreDistance)
      continue;
    fleetView->StopMoving();
    KeldGameEvent::OnDiscoverNewPort(*port, true);
  }
}

void KeldSeaFleet::SetCanEnterPort() {
  CanEnterPort = true;
  EnterPortTimer = 0;
}

void KeldSeaFleet::OnEnterPort(const Shared<KeldPortData>& port) {
  if (!CanEnterPort || KeldSeaMain::me->PutOff({this, &KeldSeaFleet::OnEnterPort, port})) return;
  if (NewFTUEMgr::me->GetFTUEState(NewFTUEMgr::Step018) != TaskState::Done) {
    if (port->PortId == KeldConfig::FirstVillage && NewFTUEMgr::me->Trigger_TouchPort(port->PortId)) return;
    if (port->PortId != KeldConfig::FirstVillage && !port->IsMainPort()) {
      fleetView->StopMoving();
      return KeldUIManager::CreatKeldDialog(NotFirstVillageTalk);
    }
  }
  if (KeldTaskMgr::me->CheckTouchPortTrigger(port->PortId)) return;
  if (port->CheckVillageIsBuilding()) {
    auto talk = KeldGameUtils::GetKXTalks(CantEnterPortTalk);
    if (!talk.empty()) talk[0] = talk[0].GetMessageFormat({LongExtend::ToHM_CN(port->GetBuildDay())});
    KeldUIManager::CreatKeldDialog(talk);
    return fleetView->StopMoving();
  }
  if (port->WarState != PortWarState::Besieged) return KeldGameEvent::EnterPort(port, true, true);
  KeldUIManager::CreatKeldDialog(BesiegedPortTalk);
  fleetView->StopMoving();
}

}  // namespace KeldSea
