#include "game/port/indoor/BuildingIndoorBase.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/DressRoom.h"
#include "engine/base/Number.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/port/scene/LastEvening.h"
#include "game/state/KeldPortData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/port/BuildingIndoorPanel.h"
#include "ui/port/KeldPortUI.h"

namespace KeldSea {

Dic<std::string, KleddBuildingIndoorMgr::Maker>& KleddBuildingIndoorMgr::Kinds_() {
  static Dic<std::string, Maker> kinds;
  return kinds;
}
Dic<std::string, std::string>& KleddBuildingIndoorMgr::Paths_() {
  static Dic<std::string, std::string> paths;
  return paths;
}

bool KleddBuildingIndoorMgr::Has(const std::string& id) {
  return Kinds_().Has(id);
}

BuildingIndoorBase* KleddBuildingIndoorMgr::CreatBuildingIndoor(const Record& bdata,
                                                                SimpleCallback OnBuildBuilding,
                                                                SimpleCallback OnQuitBuilding) {
  if (!Has(bdata->ID)) return tLog::LogError("未处理该类型"), nullptr;
  auto* indoor = Kinds_().Get(bdata->ID)(StagioUtils::CreateObj(Paths_().Get(bdata->ID)));
  auto& port = *KeldPortMain::me->portData;
  DressRoom(
      *indoor->object()->Find<Picture>("room"),
      LastEvening::IsTonight(port) ? "night" : Lower(KeldConfig::KXPortCfg[port.PortId].Str("terrain")));
  indoor->BuildingData = bdata;
  indoor->LvUpCb = std::move(OnBuildBuilding);
  indoor->ExitCb = std::move(OnQuitBuilding);
  indoor->Open();
  return indoor;
}

void BuildingIndoorBase::Open() {
  indoorPanel = KeldUIManager::CreatePanel<BuildingIndoorPanel>(KeldPortMain::me->PortUI->UIRoot.Get());
  if (!indoorPanel) return;
  indoorPanel->Init(BuildingData);
  indoorPanel->QuitCb = {this, &BuildingIndoorBase::Exit};
  indoorPanel->LeveUpCb = {this, &BuildingIndoorBase::LevelUp};
}

void BuildingIndoorBase::Kill() {
  if (indoorPanel) indoorPanel->Kill();
  KillSelf();
}

void BuildingIndoorBase::LevelUp() {
  HidePanel_();
  LvUpCb();
}

void BuildingIndoorBase::LateUpdate() {
  if (indoorPanel) LeaveRoomTo(!indoorPanel->IsPanelActive(), *object());
}

void BuildingIndoorBase::HidePanel_() {
  if (indoorPanel) indoorPanel->SetPanelActive(false);
}
void BuildingIndoorBase::ShowPanel_() {
  if (indoorPanel) indoorPanel->SetPanelActive(true);
}

void BuildingIndoorBase::OnDialogExit() {
  ShowPanel_();
  if (indoorPanel) indoorPanel->RefreshShow();
}

}  // namespace KeldSea
