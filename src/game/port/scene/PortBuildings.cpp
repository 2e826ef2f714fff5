#include "game/port/scene/PortBuildings.h"

#include "config/KeldConfig.h"
#include "core/views/SfxManager.h"
#include "engine/scene/Time.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/ShipBuildLine.h"
#include "game/port/BuildingBuildSFX.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/KeldDiscoveryTools.h"
#include "game/port/KeldTechTools.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/port/scene/KeldPortNPC.h"
#include "game/port/scene/PortBuildingView.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/task/KeldAchieveTools.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/port/PortMineManageDialog.h"

namespace KeldSea {

Shared<KeldPortBuildingBase> KeldPortBuildingMgr::CreatBuilding(Object* parent,
                                                                const KeldPortBuildingBase::Port& port,
                                                                const KeldPortBuildingBase::Record& record) {
  using Cfg = PortBuildingCfg;
  const std::string& id = record->ID;
  Shared<KeldPortBuildingBase> building;
  if (id == Cfg::BuildingCommand)
    building = MakeHeld<PortBuilding_Command>();
  else if (id == Cfg::BuildingCollege)
    building = MakeHeld<PortBuilding_College>();
  else if (id == Cfg::BuildingShipyard)
    building = MakeHeld<PortBuilding_Shipyard>();
  else if (id == Cfg::BuildingPub)
    building = MakeHeld<PortBuilding_Pub>();
  else if (id == Cfg::BuildingGovernment)
    building = MakeHeld<PortBuilding_Gov>();
  else if (id == Cfg::BuildingWharf)
    building = MakeHeld<PortBuilding_Wharf>();
  else if (id == Cfg::BuildingMarket)
    building = MakeHeld<PortBuilding_Market>();
  else if (id == Cfg::BuildingMine)
    building = MakeHeld<PortBuilding_Mine>();
  else if (id == Cfg::BuildingPalace)
    building = MakeHeld<PortBuilding_Palace>();
  else if (id == Cfg::BuildingTransfer)
    building = MakeHeld<PortBuilding_Transfer>();
  else
    building = MakeHeld<KeldPortBuildingBase>();
  building->Open(parent, port, record);
  return building;
}

// Every `pause` seconds of the town's time.
static void Rise(float& timer, float pause, const std::string& effect, Object* place) {
  if (timer >= pause) {
    SfxManager::PlaySFX(effect, place, true);
    timer = 0;
  }
  timer += Time::Delta();
}

// --- Command

void PortBuilding_Command::Update() {
  if (buildingData->IsEnable()) Rise(timer, TaxAnimTimer, "Port_Taxup", buildingView->GetOutPos());
}

void PortBuilding_Command::SetBuildComplete() {
  KeldPortBuildingBase::SetBuildComplete();
  KeldForceData::Me->LevelUp();
  KeldGameUtils::GetMat("6006", KeldConfig::KXFame["1012"].AsInt(), true);
}

bool PortBuilding_Command::CheckRedDotShow() {
  int next = buildingData->Lv + 1;
  return KeldAchieveTools::CheckAchieveUpgrade() ||
         (KeldBuildingCalculator::CheckBuildingLevelUp(buildingData->ID, next) &&
          KeldGameUtils::CheckMats(KeldBuildingCalculator::GetBuildMatsCost(buildingData->ID, next)));
}

// --- Port authority

void PortBuilding_Gov::Update() {
  if (isWorking) Rise(timer, TaxAnimTimer, "Port_Taxup", buildingView->GetOutPos());
}

void PortBuilding_Gov::UpdateView() {
  KeldPortBuildingBase::UpdateView();
  bool isInvesting = portData->CheckPortIsInvesting();
  if (isInvesting || ProgressSFX)
    ShowProgress_(ProgressSFX, isInvesting ? "投资中" : "", isInvesting ? portData->GetInvestDay() : 0,
                  isInvesting ? portData->GetInvestProgress() : 0);
}

// --- College and shipyard

void PortBuilding_College::UpdateView() {
  KeldPortBuildingBase::UpdateView();
  auto& line = KeldPlayerGameData::Me->TechMgr->ReserchLine;
  bool isOn = line.CheckIsResearch();
  if (isOn || ProgressSFX)
    ShowProgress_(ProgressSFX, isOn ? KeldConfig::KXDiscoveryCfg[line.DiscoveryId].Str("name") : "",
                  isOn ? line.GetRemainTime() : 0, isOn ? line.GetRemainRat() : 0);
}

bool PortBuilding_College::CheckRedDotShow() {
  return buildingData->IsEnable() &&
         (KeldDiscoveryTools::CheckReportDiscovery() || KeldTechTools::CheckAllNodeLvUp());
}

static ShipBuildLine* LineOf(const KeldPortBuildingBase::Record& record) {
  auto* shipyard = dynamic_cast<BuildingData_Shipyard*>(record.get());
  return shipyard ? shipyard->BuildLine.get() : nullptr;
}

void PortBuilding_Shipyard::UpdateView() {
  KeldPortBuildingBase::UpdateView();
  auto* line = LineOf(buildingData);
  auto job = line && line->CheckIsBuilding() && !line->CheckCanReceive() ? line->GetLastLineData() : nullptr;
  if (job)
    ShowProgress_(ProgressSFX,
                  job->BuildType == ShipBuildData::BuildType_Ship
                      ? KeldConfig::KXShipCfg[job->ShipId].Str("name")
                      : KeldConfig::EquipCfg[job->EquipId].Str("e_name"),
                  job->GetRestTime(), job->GetBuildProcess());
  else if (ProgressSFX)
    ShowProgress_(ProgressSFX, "", 0, 0);
}

bool PortBuilding_Shipyard::CheckRedDotShow() {
  auto* line = LineOf(buildingData);
  return line && line->CheckCanReceive();
}

// --- Palace

void PortBuilding_Palace::UpdateView() {
  KeldPortBuildingBase::UpdateView();
  buildingView->ShowNation(portData->Nation);
}

// --- Market

int PortBuilding_Market::LookLevel() const {
  return portData->TradeLv;
}

void PortBuilding_Market::InitView() {
  KeldPortBuildingBase::InitView();
  Object* place = buildingView->object()->FindOptional("body/NpcPos");
  if (!place) return;
  TreasureNpc = KeldPortNPC::CreatMe("Auntie", place, {{0, 0}});
  TreasureNpc->SetNpcClickCb({this, [](const std::string& npc) { KeldPortMain::me->PortNpcClick(npc); }});
}

void PortBuilding_Market::SetTreasureEmpty(bool empty) {
  if (empty != treasureEmpty) talkTimer = DefaultTimer;
  treasureEmpty = empty;
  if (TreasureNpc) TreasureNpc->npcView->object()->SetActive(!empty);
}

void PortBuilding_Market::Update() {
  if (treasureEmpty || !TreasureNpc) return;
  if (talkTimer > TalkInterval) {
    TreasureNpc->npcView->ShowTalkBubble();
    talkTimer = 0;
  }
  talkTimer += Time::Delta();
}

bool PortBuilding_Market::CheckRedDotShow() {
  return KeldPlayerGameData::Me->FleetData->CheckHasTreasure();
}

// --- Mine

void PortBuilding_Mine::CreatBuildingView(Object* parent) {
  buildingView = PortMineView::CreatMineView(parent, portData->Mine, Land());
}

void PortBuilding_Mine::UpdateView() {
  auto& view = *buildingView;
  if (buildingData->IsEnable()) {
    view.PlayAnim(PortBuildingView::Anim_Work);
    return view.SetIconNormal();
  }
  view.PlayAnim(PortBuildingView::Anim_Repair);
  if (!KeldBuildingCalculator::CheckBuildingUnlock(portData->PortId, buildingData->ID))
    view.SetIconNoBuild();
  else if (buildingData->CheckIsBuilding())
    buildingData->CheckBuildComplete() ? view.SetIconBuildFin() : view.SetIconBuildOn();
  else if (buildingData->Lv < 1)
    view.SetIconNoBuild();
}

void PortBuilding_Mine::OnBuildingClick() {
  if (!buildingData->IsEnable()) return OnBuildBuilding();
  PortMineManageDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), portData->Mine, portData->MineClass,
                                {this, &PortBuilding_Mine::UpdateView});
}

void PortBuilding_Mine::Update() {
  if (isWorking) Rise(timer, MineAnimTimer, "Mine_" + portData->Mine + "up", buildingView->GetBodyPot());
}

}  // namespace KeldSea
