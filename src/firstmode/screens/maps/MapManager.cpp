/*
 * Moves between three map views, of which one is open at a time, and turns a click on a port or
 * village into a course. Each view gets callbacks that lead back here, and Switch_ replaces the
 * old view with the next. A click first asks; the confirmation sets the course and leaves through
 * OnExit, as the exit button does.
 */
#include "firstmode/screens/maps/MapManager.h"

#include "config/GameConfig.h"
#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/screens/maps/SeaAreaMapPanel.h"
#include "firstmode/screens/maps/SeaMapPanel.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/sea/MyFleet.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/boxes/HintChoicePanel.h"

MapManager::MapManager(Object* parent, SimpleCallback onExitCallback)
    : Parent(parent), OnExitCallback(std::move(onExitCallback)) {
  // TeamInfoPanel must already exist, because its instance provides the spot for the exit button.
  exitWidget = ExitWidget::CreatMe(TeamInfoPanel::Instance->GetExitWidgetSpot(), {this, &MapManager::OnExit});
  OpenCurSea_();
}

MapManager::~MapManager() = default;

// --- The three views

template <class Panel>
Panel* MapManager::Switch_() {
  // The old view goes before the new one is made. If none can be made, view_ becomes null and so
  // does the result, which is why the callers test it before Init.
  if (view_) view_->Kill();
  auto* panel = UIManager::CreatePanel<Panel>(Parent.Get());
  view_ = panel;
  if (panel) panel->SetSortingOrder(49);  // over a room's title and panels, under the bars
  return panel;
}

void MapManager::OpenCurSea_() {
  // Reads the fleet's present sea at each call. The world map returns through here, so it leads to
  // that sea and not to the one viewed before.
  OpenSeaAreaPanel(Global::GameWorldData->CurSeaId);
}

void MapManager::OpenSeaAreaPanel(const std::string& seaID) {
  if (auto* panel = Switch_<SeaAreaMapPanel>())
    panel->Init(seaID, {this, &MapManager::OpenWorldMapPanel}, {this, &MapManager::OpenSeaMapPanel},
                {this, &MapManager::OnPortClick}, {this, &MapManager::OnVillageClick});
}

void MapManager::OpenSeaMapPanel() {
  if (auto* panel = Switch_<SeaMapPanel>()) panel->Init({this, &MapManager::OpenSeaAreaPanel});
}

void MapManager::OpenWorldMapPanel() {
  if (auto* panel = Switch_<WorldMapPanel>()) panel->Init({this, &MapManager::OpenCurSea_});
}

void MapManager::OnExit() {
  // The map and its exit button are gone before the owner hears of it.
  Kill();
  OnExitCallback();
}

void MapManager::Kill() {
  if (view_) view_->Kill();
  if (exitWidget) exitWidget->KillSelf();
}

// --- Choosing a target

void MapManager::Ask_(const std::string& question, SimpleCallback onConfirm) {
  // Declining has no callback, so the map simply stays open.
  if (auto* box = UIManager::CreatePanel<HintChoicePanel>(Parent.Get()))
    box->Init(question, std::move(onConfirm), {});
}

void MapManager::OnPortClick(Shared<PortData> port) {
  // The port travels inside the callback, so the confirmation needs no stored choice.
  Ask_(Format("是否要导航至【{0}】港口？", GameConfig::PortCfg[port->PortID].Str("name")),
       {this, &MapManager::PortNavigationConfirm, port});
}

void MapManager::OnVillageClick(Shared<VillageData> village) {
  Ask_("是否要导航至该村庄？", {this, &MapManager::VillageNavigationConfirm, village});
}

void MapManager::PortNavigationConfirm(Shared<PortData> port) {
  // The course is written to the fleet's data in any case. The ship on the sea is told as well
  // only if exploreMain exists, so the map also works away from the sea.
  MyFleetData().SetPortNavigation(port->PortID);
  if (Global::exploreMain) Global::exploreMain->myShip->SetPortNavigation(port->PortID);
  OnExit();
}

void MapManager::VillageNavigationConfirm(Shared<VillageData> village) {
  MyFleetData().SetVillageNavigation(village->vid);
  if (Global::exploreMain) Global::exploreMain->myShip->SetVillageNavigation(village->vid);
  OnExit();
}
