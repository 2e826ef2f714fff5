#include "game/port/scene/KeldPortMain.h"

#include "config/KeldConfig.h"
#include "core/ControlMgr.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/indoor/BuildingIndoorBase.h"
#include "game/port/scene/KeldPortView.h"
#include "game/port/scene/KeldtPortNpcMgr.h"
#include "game/port/scene/PortBuildingView.h"
#include "game/port/scene/PortBuildings.h"
#include "game/port/scene/TownNpcs.h"
#include "game/state/FlowScreens.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldScene.h"
#include "game/state/KeldSeaDate.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/boxes/MaskPanel.h"
#include "ui/map/hud/KeldBotInfo.h"
#include "ui/map/hud/KeldHeadInfo.h"
#include "ui/port/KeldPortUI.h"
#include "ui/port/KeldTransferpanel.h"

namespace KeldSea {

[[maybe_unused]] static const bool buildsKeldPortScenePort = KeldPortScene::NewPortMain.Set(
    [](KeldPortScene::Port port) -> Shared<KeldPortMainBase> { return MakeHeld<KeldPortMain>(port); });

void FlowScreens::IndoorTrigger() {
  if (KeldPortMain::me && KeldPortMain::me->BuildingIndoor)
    KeldPortMain::me->BuildingIndoor->OnIndoorTrigger();
}

KeldPortMain::KeldPortMain(Shared<KeldPortData> port) : portData(std::move(port)) {
  me = this;
  tLog::Log("港口ID为：" + portData->PortId, "", 3);
}
KeldPortMain::~KeldPortMain() {
  me.Leave(this);
}

// --- Building the scene

void KeldPortMain::InitNormalMod() {
  SceneMod = KeldPortSceneMod::NormalMod;
  portView = KeldPortView::CreatMe(portData);
  PortUI = MakeHeld<KeldPortUI>();
  PortUI->InitNormalMod();
  Open_();
  InitSpecialNpcs_();
  if (PortUI->BotInfo) PortUI->BotInfo->OpenFleetState();
}

void KeldPortMain::InitPreviewMod(SimpleCallback quitCb) {
  SceneMod = KeldPortSceneMod::PreviewMod;
  portView = KeldPortView::CreatMe(portData);
  PortUI = MakeHeld<KeldPortUI>();
  PortUI->InitPreviewMod(std::move(quitCb));
  Open_();
}

void KeldPortMain::Open_() {
  ShowFleet_();
  InitBuildings_();
  npcMgr = MakeHeld<KeldtPortNpcMgr>(portView.Get());
  npcMgr->NpcClickCb = {this, &KeldPortMain::PortNpcClick};
  npcMgr->InitNpcs();
  KeldSeaDate::Me->RegisterRefreshCb({this, &KeldPortMain::OnDayEnd});
}

// Whoever looks at a port from afar does not lie there.
void KeldPortMain::ShowFleet_() {
  if (KeldSceneTools::GetCurSceneData().CurPort == portData->PortId)
    KeldPortView::ShowFleet(portView->object());
}

// What stands where a port has no such building, in the manner of its land; empty: nothing.
static std::string BlockName(const std::string& slot, const KeldPortData& port) {
  int variant = -1;
  if (slot == "kxb_008") variant = (port.PortId.at(1) + port.PortId.at(2) + port.PortId.at(3)) % 2;
  if (slot == "kxb_010") variant = ParseInt(port.PortId) % 2;
  if (slot == "kxb_013") variant = 2;
  return variant < 0 ? ""
                     : Format("Block{0}_{1}", KeldConfig::KXPortCfg[port.PortId].Str("terrain"), variant);
}

void KeldPortMain::InitBuildings_() {
  BuildingsRoot = portView->object()->Find("body/Buildings");
  for (Object* slot : BuildingsRoot->Children()) {
    if (slot->Name() == PortBuildingCfg::BuildingMine && portData->Mine == "null") continue;
    if (auto record = portData->GetBuilding(slot->Name())) {
      auto building = KeldPortBuildingMgr::CreatBuilding(slot, portData, record);
      building->SetBuildingCb(
          {this, &KeldPortMain::ExitBuilding}, {this, &KeldPortMain::OnBuildingChangeState},
          {this, &KeldPortMain::EnterBuilding}, {this, &KeldPortMain::CheckPreEnterBuilding});
      Buildings.push_back(building);
    } else if (std::string block = BlockName(slot->Name(), *portData); !block.empty()) {
      PortBuildingView::CreatMe(slot, block);
    }
  }
  UpdateBuildingWorking();
}

Shared<KeldPortBuildingBase> KeldPortMain::GetBuilding(const std::string& bId) const {
  for (auto& building : Buildings)
    if (building->buildingData->ID == bId) return building;
  return nullptr;
}

Vector2 KeldPortMain::GetBuildingViewPos(const std::string& bid) const {
  auto building = GetBuilding(bid);
  return building ? building->buildingView->GetSFXPot()->Pos() : Vector2{};
}

// --- Each frame, and the clock

void KeldPortMain::NormalUpdate() {
  if (isFreze || !portView) return;
  KeldSeaDate::Me->GameDayUpdate();
  portView->DragPort();
  npcMgr->NpcMgrUpdate();
  for (size_t i = 0; i < Buildings.size(); ++i) Buildings[i]->Update();
}

void KeldPortMain::OnTimePause() {
  tLog::Log("港口时间停止", "green", 3);
  isFreze = true;
}

void KeldPortMain::OnTimeContinue() {
  tLog::Log("港口时间继续", "green", 3);
  FrezeView(false);
  if (IsPreview() || !PortUI) return;
  PortUI->RefreshBotInfo();
  RefreshSpecialNpcs_();
  PortUI->RefreshInfo();
  ShowFleet_();
}

// What the finger did meanwhile must not move the town.
void KeldPortMain::FrezeView(bool freze) {
  isFreze = freze;
  if (!freze) Global::Control->GetDeltaPos();
}

void KeldPortMain::ChangeGuideState() {
  SceneState = KeldSceneState::Guide;
  maskPanel = KeldUIManager::CreaMaskPanel(PortUI->UIRoot.Get());
}

void KeldPortMain::ChangeNormalState() {
  SceneState = KeldSceneState::Normal;
  if (maskPanel) maskPanel->Kill();
}

bool KeldPortMain::CheckSceneEmpty() {
  return PortUI->CheckDeepthEmpty();
}

// --- In and out of buildings

bool KeldPortMain::CheckPreEnterBuilding(KeldPortBuildingBase* building) {
  using Cfg = PortBuildingCfg;
  const std::string& id = building->buildingData->ID;
  if (IsPreview()) {
    const char* name = id == Cfg::BuildingPub        ? "酒馆"
                       : id == Cfg::BuildingWharf    ? "码头"
                       : id == Cfg::BuildingMarket   ? "市场"
                       : id == Cfg::BuildingTransfer ? "传送点"
                                                     : nullptr;
    if (name) return KeldUIManager::FloatingHint(Format("【{0}】不接受远程指令", name)), false;
  } else if (id == Cfg::BuildingTransfer && KeldPlayerGameData::Me->FleetData->IsEmpty()) {
    return KeldUIManager::CreatNpcChat(ExploreFleetEmptyTalk), false;
  }
  return true;
}

void KeldPortMain::EnterBuilding(KeldPortBuildingBase* building) {
  auto record = building->buildingData;
  if (IsInBuilding) return;
  if (record->ID == PortBuildingCfg::BuildingTransfer)
    return void(KeldUIManager::CreatePanel<KeldTransferpanel>());
  IsInBuilding = true;
  BuildingIndoor = KleddBuildingIndoorMgr::CreatBuildingIndoor(
      record, {building, &KeldPortBuildingBase::OnBuildBuilding}, {this, &KeldPortMain::ExitBuilding});
  lasCmaeraPos = portView->BuildPortCamera->GetPos();
  portView->BuildPortCamera->UpdatePos({0, 0});
  Camera::Main()->SetSize(6.4f);
  PortUI->EnterBuilding();
  portView->HidePortView();
  if (PortUI->HeadInfo) PortUI->HeadInfo->SetHelpType(KeldGameUtils::GetHelpType(record->ID));
  if (!IsPreview() && SceneState == KeldSceneState::Normal) KeldGameEvent::EnterBuilding(portData, record);
}

void KeldPortMain::ExitBuilding() {
  if (!IsInBuilding) return;
  if (BuildingIndoor) BuildingIndoor->Kill();
  BuildingIndoor = nullptr;
  IsInBuilding = false;
  portView->BuildPortCamera->UpdatePos(lasCmaeraPos);
  portView->ShowPortView();
  PortUI->ExitBuilding();
  for (auto& building : Buildings) building->UpdateView();
  UpdateBuildingWorking();
  if (!IsPreview()) KeldGameEvent::ExitBuilding(portData);
}

void KeldPortMain::OnBuildingChangeState() {
  if (SceneState == KeldSceneState::Guide) return;
  for (auto& building : Buildings) building->UpdateView();
}

void KeldPortMain::UpdateBuildingWorking() {
  bool isMine = portData->Nation == KeldForceData::Me->Nation;
  for (auto& building : Buildings) {
    if (auto* mine = dynamic_cast<PortBuilding_Mine*>(building.get())) mine->SetWorking(isMine);
    if (auto* office = dynamic_cast<PortBuilding_Gov*>(building.get())) office->SetWorking(isMine);
    if (auto* market = dynamic_cast<PortBuilding_Market*>(building.get()))
      market->SetTreasureEmpty(portData->TreasureEmpty());
  }
}

void KeldPortMain::OnDayEnd() {
  UpdateBuildingWorking();
  for (auto& building : Buildings) building->OnDayEnd();
}

// --- The end

void KeldPortMain::Kill() {
  if (maskPanel) maskPanel->Kill();
  if (BuildingIndoor) BuildingIndoor->Kill();
  if (npcMgr) npcMgr->Kill();
  if (PortUI) PortUI->Kill();
  for (auto& building : Buildings) building->Kill();
  Buildings.clear();
  KeldSeaDate::Me->UnRegisterRefreshCb({this, &KeldPortMain::OnDayEnd});
  me.Leave(this);
}

}  // namespace KeldSea
