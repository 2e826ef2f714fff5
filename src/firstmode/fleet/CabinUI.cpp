#include "firstmode/fleet/CabinUI.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/fleet/FleetMain.h"
#include "firstmode/fleet/FleetUI.h"
#include "firstmode/fleet/MarinerManagePanel.h"
#include "firstmode/fleet/RaiseCost.h"
#include "firstmode/frame/HeadPanel.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/records/WorldData.h"
#include "ui/framework/talks/QuestDialog.h"

void CabinUI::Init() {
  if (cabinData->Type == GameConfig::CargoCabin) return OpenCargoCabinPanel();
  OpenCabinPanel();
}

void CabinUI::OpenCabinPanel() {
  auto* panel = FleetUI::OpenPanel<CabinPanel>();
  panel->Init(shipData, cabinData);
  panel->OnSailor = {this, &CabinUI::SailorClick};
  panel->OnRemoveSailor = {this, &CabinUI::RemoveSailorClick};
  Opened_(panel);
}

void CabinUI::OpenCargoCabinPanel() {
  tLog::Log("创建了CargoCabinPanel");
  auto* panel = FleetUI::OpenPanel<CargoCabinPanel>();
  panel->Init(cabinData);
  Opened_(panel);
}

void CabinUI::Opened_(CabinPanelBase* panel) {
  Cabin = panel;
  Cabin->OnUpgrade = {this, &CabinUI::Upgrade};
  exitWidget = FleetUI::AddExit({this, &CabinUI::Exit});
}

void CabinUI::Kill() {
  if (Cabin) Cabin->Kill();
  exitWidget->KillSelf();
}

void CabinUI::Exit() {
  Kill();
  OnExit();
}

void CabinUI::Upgrade() {
  if (!shipData->CanCabinLvUp(*cabinData)) return void(UIManager::MessageBox(CabinLvLimitHint));
  if (!RaiseCost::Of(*cabinData).Pay()) return;
  MyFleetData().UpgradeCabin(*cabinData);
  Cabin->Show();
  HeadPanel::Instance->ShowGolds(MyFleetData().Gold);
  TeamInfoPanel::Instance->Show();
  QuestDialog::CreateMe(UpgraderSuccseeTalk, true, {});
}

// --- Who works here

void CabinUI::SailorClick() {
  Kill();
  marinerMgr = FleetUI::OpenPanel<MarinerManagePanel>();
  marinerMgr->Init("替换海员", MyFleetData().MySailors.Keys(), {this, &CabinUI::ExchangeSailor},
                   {this, &CabinUI::OpenCabinPanel});
}

void CabinUI::ExchangeSailor(const std::string& sailor) {
  tLog::Log("更换了" + sailor);
  Global::fleetMain->PutSailor(sailor, cabinData, shipData);
  TeamInfoPanel::Instance->Show();
  marinerMgr->Kill();
  OpenCabinPanel();
}

void CabinUI::RemoveSailorClick() {
  UIManager::MessageBoxChoice(RemoveSailorHint, {this, &CabinUI::RemoveSailor});
}

void CabinUI::RemoveSailor() {
  if (!cabinData->Role) return;
  Global::fleetMain->TakeOutSailor(cabinData->Role->id);
  Cabin->Show();
  TeamInfoPanel::Instance->Show();
}
