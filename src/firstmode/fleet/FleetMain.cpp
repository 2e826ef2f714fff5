#include "firstmode/fleet/FleetMain.h"

#include "core/Global.h"
#include "engine/draw/Camera.h"
#include "firstmode/fleet/FleetUI.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameEventManager.h"

[[maybe_unused]] static const bool buildsFleetScene = FleetScene::NewMain.Set([]() -> Shared<FleetMainBase> {
  auto main = MakeHeld<FleetMain>();
  main->Open();
  return main;
});

void GameEventManager::SetFleetExit_(SimpleCallback OnFleetExit) {
  Global::fleetMain->fleetUI->OnExitCallback = std::move(OnFleetExit);
}

FleetMain::FleetMain() {
  Global::fleetMain = this;
}

FleetMain::~FleetMain() {
  Global::fleetMain.Leave(this);
}

void FleetMain::OnDestroy() {
  Global::fleetMain.Leave(this);
}

void FleetMain::Open() {
  ShipBodyBase::AimCamera(*Camera::Main());
  FleetView = MakeHeld<ShipBodyView>(MyFleetData().ShipFlags.at(0));
  FleetView->Open();
  fleetUI = MakeHeld<FleetUI>();
  InitData();
}

void FleetMain::InitData() {
  SailorCabinMap = {};
  SailorShipMap = {};
  const FleetData& fleet = MyFleetData();
  for (auto& ship : fleet.ShipFlags)
    for (auto& [kind, cabins] : ship->CabinDic)
      for (auto& cabin : cabins) {
        if (!cabin->Role) continue;
        SailorCabinMap.Set(cabin->Role->id, cabin);
        SailorShipMap.Set(cabin->Role->id, fleet.GetShipFlag(ship));
      }
}

void FleetMain::PutSailor(const std::string& sailor, const Shared<CabinData>& cabin,
                          const Shared<ShipData>& ship) {
  if (auto left = SailorCabinMap.Get(sailor)) left->RemoveSailor();
  if (cabin->Role) Forget_(cabin->Role->id);
  MyFleetData().SetSailor(*cabin, sailor);
  SailorCabinMap.Set(sailor, cabin);
  SailorShipMap.Set(sailor, std::max(0, MyFleetData().GetShipFlag(ship)));
}

void FleetMain::TakeOutSailor(std::string sailor) {
  if (auto cabin = SailorCabinMap.Get(sailor)) MyFleetData().RemoveSailor(*cabin);
  Forget_(sailor);
}

void FleetMain::Forget_(const std::string& sailor) {
  SailorCabinMap.Remove(sailor);
  SailorShipMap.Remove(sailor);
}
