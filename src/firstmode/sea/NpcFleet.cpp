#include "firstmode/sea/NpcFleet.h"

#include "config/GameConfig.h"
#include "firstmode/records/AreaMapData.h"

NpcFleet::NpcFleet(Shared<NpcFleetData> data)
    : fleetData(std::move(data)),
      Cfg(GameConfig::NpcFleetCfg[fleetData->Type][fleetData->FleetId]),
      Id(fleetData->FleetId),
      Nation(Cfg.Str("nation", GameConfig::NationNon)),
      Faction(fleetData->Type == GameConfig::Piratefleet ? ShipFaction::Enemy : ShipFaction::Neutral),
      fleetView(ShipViewObj::CreateMe<NpcFleetView>(Cfg.Str("resid"), Cfg.Str("bodysize"),
                                                    AreaMapData::MapRect, Faction)) {}

void NpcFleet::Launch_(Vector2 pos, int speed) {
  SetPos(pos);
  fleetView->object()->SetTag("Untagged");
  fleetView->StopMoving();
  fleetView->ChangeSpeed(static_cast<float>(speed));
  fleetView->ShowWake();
}
