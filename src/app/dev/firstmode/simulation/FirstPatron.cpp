#include "app/dev/firstmode/simulation/FirstPatron.h"

#include <algorithm>
#include <cstdio>

#include "config/GameConfig.h"
#include "firstmode/records/WorldData.h"

void FirstPatron::Refit() {
  FleetData& fleet = MyFleetData();
  Staff_();
  fleet.ChangeSailorNum(fleet.MaxSailorNum - fleet.CurSailorNum);
  fleet.AdjustSailor();
  fleet.RefreshFleetData();
  fleet.RepairFleet();
  fleet.LoadFoodWater(fleet.GetEmptyFoodCount(), 0);
  fleet.AdjustFood();
}

// Captain, engineer and gunners on every ship: first those who have joined, then people from the taverns.
void FirstPatron::Staff_() {
  FleetData& fleet = MyFleetData();
  auto idle = fleet.MySailors.Keys();
  for (auto& [id, row] : GameConfig::SailorCfg)
    if (id.starts_with("81") && !fleet.MySailors.Has(id)) idle.push_back(id);
  for (auto& ship : fleet.ShipFlags)
    for (auto& [kind, cabins] : ship->CabinDic)
      for (auto& cabin : cabins)
        if (cabin->Role) std::erase(idle, cabin->Role->id);
  auto next = idle.begin();
  for (auto& ship : fleet.ShipFlags)
    for (const char* kind : {GameConfig::CapCabin, GameConfig::EngCabin, GameConfig::CannonCabin})
      for (auto& cabin : ship->CabinsOf(kind)) {
        if (cabin->Role || next == idle.end()) continue;
        if (!fleet.MySailors.Has(*next)) fleet.HireSailor(*next);
        fleet.SetSailor(*cabin, *next++);
      }
}

void FirstPatron::Provide(const std::string& status) {
  if (GameTaskMgr::CheckStatus_(status)) return;
  FleetData& fleet = MyFleetData();
  const auto fields = Split(status, ',');
  const std::string& kind = fields[0];
  const int wanted = ParseInt(fields.at(1));
  auto tell = [&](const char* what, int has) {
    std::printf("  given: %s from %d to %d\n", what, has, wanted);
  };
  if (kind == "3") {
    tell("reputation", fleet.AllReputation());
    fleet.AddAdvReputation(wanted - fleet.AllReputation());
  } else if (kind == "4") {
    tell("gold", fleet.Gold);
    fleet.AddGold(wanted - fleet.Gold);
  } else if (kind == "5") {
    SailorData& sailor = *fleet.MySailors.Get(fleet.MySailors.Keys().at(0));
    tell("a sailor's level", sailor.lv);
    for (; sailor.lv < wanted; sailor.AddExp(10))
      if (sailor.CanStarUp()) sailor.StarUp();
  } else if (kind == "8") {
    ShipData& ship = *fleet.GetFlagShipData();
    CabinData& cabin = *ship.CabinsOf(GameConfig::CapCabin).at(0);
    tell("a cabin's level", cabin.Level);
    while (ship.Level < wanted && ship.CanShipLvUp()) fleet.UpgradeShip(ship);
    while (cabin.Level < wanted && ship.CanCabinLvUp(cabin)) fleet.UpgradeCabin(cabin);
  }
}
