// Between sea and port, into buildings and other seas, and the way home after the fleet is lost.
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "game/faction/KeldFactionTools.h"
#include "game/faction/WorldEventMgr.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFailReportData.h"
#include "game/port/BuildingDataBase.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/FlowScreens.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldScene.h"
#include "game/state/KeldWorldData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/boxes/BlackPlotPanel.h"

namespace KeldSea {

// --- In and out of ports

// Who saves does so before the fleet rests, and after `cb`: a lost fleet is dissolved by then.
void KeldGameEvent::EnterPort(const Port& portData, bool isOpenTrigger, bool autoSave, SimpleCallback cb) {
  if (KeldSeaMain::me) KeldSeaMain::me->OnExitSea();
  KeldPlayerGameData::Me->SetPos(portData->ExitPos);
  Global::Main->LoadKeldPortScene(
      portData,
      [=] {
        cb();
        // Who never saves by hand must hear of a full disk, whatever lesson or talk begins here.
        if (autoSave)
          Save([] { tLog::Log("存档成功"); }, [] { KeldUIManager::SystemMessageBox(SaveFailedHint); });
        MyFleet().OnEnterPort(portData->CheckBuildComplete());
        tLog::Log(MyFleet().MoraleAmount->Cur, "士气");
        SimpleCallback arrived = [=] { EnterPortTalkEnd(portData->PortId, isOpenTrigger); };
        if (portData->CheckBuildComplete() && KeldFactionTools::CheckPlayerEnemyPort(*portData))
          KeldUIManager::CreatKeldDialog(EnemyPortTalk, arrived);
        else
          arrived();
      },
      {});
}

void KeldGameEvent::EnterPortTalkEnd(const std::string& portId, bool isOpenTrigger) {
  auto port = KeldWorldData::me->GetPortData(portId);
  if (!isOpenTrigger || !port || !(port->CheckExploreComplete() || port->CheckBuildComplete())) return;
  if (!NewFTUEMgr::me->Trigger_EnterPort(portId, port->CheckBuildComplete()))
    KeldTaskMgr::me->CheckPortTrigger(portId, port->CheckBuildComplete());
}

void KeldGameEvent::EnterPort_Preview(const Port& portData, SimpleCallback quitCb, SimpleCallback initCb,
                                      SimpleCallback afterInifCb) {
  Global::Main->LoadKeldPortScene_Preview(portData, quitCb, initCb, afterInifCb);
}

void KeldGameEvent::TransferPort(const std::string& portId) {
  KeldWorldData::me->SetCurSea(KeldGameUtils::GetPortMapId(portId));
  EnterPort(KeldWorldData::me->GetPortData(portId), true, true);
}

void KeldGameEvent::PortNationChange(const std::string& port, const std::string& nation) {
  auto portData = KeldWorldData::me->GetPortData(port);
  if (!portData) return;
  KeldForceTools::MapForceChange(portData->PortMap);
  if (nation != KeldForceData::Me->Nation) return;
  auto& events = *KeldWorldData::me->WorldEventManager;
  events.CheckInvadeSeaOpen(portData->PortMap);
  events.CheckInvadeAreaOpen(portData->PortRegion);
}

// A village's construction that was ordered counts from here.
void KeldGameEvent::ExitPort(const Port& portData, SimpleCallback cb) {
  KeldPlayerGameData::Me->SetPos(portData->ExitPos);
  MyFleet().SetShipDir((portData->ExitPos - portData->Pos).Unit());  // the bow to the open sea
  MyFleet().OnExitPort();
  BeforEnterSea(portData->PortMap);
  if (portData->CheckOpenBuild()) portData->SetBuildDay();
  Global::Main->LoadKeldSeaScene({}, [=](GameSceneBase*) {
    cb();
    KeldTaskMgr::me->CheckExitPortTrigger(portData->PortId);
  });
}

void KeldGameEvent::BeforEnterSea(const std::string& mapId) {
  if (auto sea = KeldWorldData::me->GetSeaById(mapId)) sea->CheckRefreshData();
}

// --- Buildings

void KeldGameEvent::EnterBuilding(const Port& portData, const Shared<BuildingDataBase>& bdata) {
  if (!KeldTaskMgr::me->CheckBuildingTrigger(portData->PortId, bdata->ID, bdata->Lv))
    FlowScreens::IndoorTrigger();
}

void KeldGameEvent::ExitBuilding(const Port& portData) {
  KeldTaskMgr::me->CheckPortTrigger(portData->PortId, portData->CheckBuildComplete());
}

void KeldGameEvent::GainBuilding(const Shared<BuildingDataBase>&) {
  KeldAchieveTools::AchieveCount("upgrade", 1);
  auto port = KeldWorldData::me->GetPortData(KeldGameUtils::GetInPortId());
  if (!port || KeldSceneTools::IsPreview()) return;
  if (KeldTaskMgr::me->CheckPortTrigger(port->PortId, port->CheckBuildComplete()))
    tLog::Log("进入港口触发任务");
}

// --- Below deck

void KeldGameEvent::EnterFleetView_Explore(bool isInPort, SimpleCallback quitCb) {
  Global::Main->LoadKeldFleet_Explore(isInPort, quitCb);
}
void KeldGameEvent::EnterFleetView_Trade(const TradeTeam& teamData, SimpleCallback quitCb) {
  Global::Main->LoadKeldFleet_Trade(teamData, quitCb);
}
void KeldGameEvent::EnterFleetView_Battle(const WarTeam& teamData, SimpleCallback quitCb) {
  Global::Main->LoadKeldFleet_Battle(teamData, quitCb);
}
void KeldGameEvent::EnterFleetView_Single(const Shared<KeldShipData>& shipData, SimpleCallback quitCb) {
  Global::Main->LoadKeldFleet_Single(shipData, quitCb);
}
void KeldGameEvent::EnterFleetView_Dock(const Shared<KeldShipData>& shipData, SimpleCallback quitCb) {
  Global::Main->LoadKeldFleet_Dock(shipData, quitCb);
}

// --- Other seas

void KeldGameEvent::EnterSeaView(SimpleCallback cb) {
  Global::Main->LoadKeldSeaScene({}, [=](GameSceneBase*) { cb(); });
}

void KeldGameEvent::AcrossSea(const std::string& nextSea, Vector2 pos) {
  tLog::Log("进入海域：" + nextSea);
  if (KeldSeaMain::me) KeldSeaMain::me->OnExitSea();
  BeforEnterSea(nextSea);
  std::string sea = nextSea;
  Global::Main->LoadKeldSeaScene([=](GameSceneBase*) { SetNextSea(sea, pos); }, {});
}

// Before the scene builds its main.
void KeldGameEvent::SetNextSea(const std::string& nextSea, Vector2 pos) {
  KeldPlayerGameData::Me->SetPos(pos);
  KeldWorldData::me->SetCurSea(nextSea);
  KeldTaskMgr::me->CheckEnterSeaTrigger(nextSea);
}

void KeldGameEvent::RefreshSeaObjs() {
  if (Global::Main->sceneMgr->CurSceneName != SceneMgr::KeldSeaScene) return;
  if (auto* curtain = KeldUIManager::CreatePanel<BlackPlotPanel>())
    curtain->PlayFadeIn(RefreshSeaHint, [] { EnterSeaView(); });
}

// --- The fleet is lost. What it was dealing with at sea is free for the next one.

void KeldGameEvent::ExploreFailed(const std::string& seaId, ExploreFailedType failedType) {
  for (auto& event : KeldWorldData::me->GetAllEvents()) event->SetOccupy(false);
  auto report = std::make_shared<KeldFailReportData>(seaId, failedType);
  KeldUIManager::CreatKeldDialog(ExploreFaiedTalk,
                                 [=] { ShowBlackPlot("", [=] { ReturnMainPort(report); }); });
}

void KeldGameEvent::ShowBlackPlot(const std::string& info, SimpleCallback endCb) {
  Sound_(SoundKey::KXFailed);
  if (auto* curtain = KeldUIManager::CreatePanel<BlackPlotPanel>())
    curtain->PlayFadeIn(info, endCb);
  else
    endCb();
}

void KeldGameEvent::ReturnMainPort(const Shared<KeldFailReportData>& reportData) {
  auto home = KeldGameUtils::GetMainPortData();
  KeldWorldData::me->SetCurSea(home->PortMap);
  auto report = reportData;
  EnterPort(home, false, true, [=] { ReturnMainPortEnd(report); });
}

void KeldGameEvent::ReturnMainPortEnd(const Shared<KeldFailReportData>& reportData) {
  MyFleet().DissolveFleet(*reportData);
  if (!FlowScreens::ShowFailReport(reportData))
    KeldUIManager::MessageBox(Format("渔船把你捎回了{0}。失去水手{1}人，水粮{2}。",
                                     KeldGameUtils::GetMainPortData()->Name, reportData->SailorLoss,
                                     reportData->FoodLoss));
}

}  // namespace KeldSea
