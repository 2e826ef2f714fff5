#include "game/port/BuildingDataMgr.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/trade/TradeFleetData.h"

namespace KeldSea {

template <class... Data>
static BuildingDataMgr::Building Make(const std::string& bid, const Data&... data) {
  if (bid == PortBuildingCfg::BuildingShipyard) return std::make_shared<BuildingData_Shipyard>(bid, data...);
  if (bid == PortBuildingCfg::BuildingCommand) return std::make_shared<BuildingData_Command>(bid, data...);
  return std::make_shared<BuildingDataBase>(bid, data...);
}

BuildingDataMgr::Building BuildingDataMgr::CreatBuilding(const std::string& bid) {
  return Make(bid);
}
BuildingDataMgr::Building BuildingDataMgr::CreatBuilding(const std::string& bid, const Json& bData) {
  return Make(bid, bData);
}
BuildingDataMgr::Building BuildingDataMgr::CreatBuilding(const Json& bData) {
  return Make(bData["id"].AsString(), bData);
}

void BuildingDataMgr::UnlockBuildingFuncs(const Row& lvdata) {
  for (auto* key : {"tfleet", "efleet", "wfleet"}) UnlockBuildingFunc(key, lvdata.Str(key));
}

void BuildingDataMgr::UnlockBuildingFunc(const std::string& key, const std::string& info) {
  auto& game = *KeldPlayerGameData::Me;
  int n = ParseInt(info);
  if (key == "tfleet") {
    game.TradeFleet->SetTradeLineCount(n);
  } else if (key == "efleet") {
    game.FleetData->SetMaxShipCount(n);
    game.TradeFleet->SetTeamMaxShipCount(n);
    game.BattleFleet->SetMaxShipCount(n);
  } else if (key == "wfleet") {
    game.BattleFleet->SetBattleTeamCount(n);
  } else {
    tLog::LogError("未处理该状态:" + key);
  }
}

void BuildingDataMgr::UnlockMainPortBuildings(const Row& data) {
  auto& unlock = data.Str("unlock");
  if (unlock == "0" || unlock == "null") return;
  auto port = KeldGameUtils::GetMainPortData();
  for (auto& bid : Split(unlock, ',')) {
    auto building = port ? port->GetBuilding(bid) : nullptr;
    if (!building) {
      tLog::LogError("主港不包含：" + bid);
      continue;
    }
    tLog::Log("解锁建筑：" + bid, "", 3);
    building->SetRepaire();
  }
}

}  // namespace KeldSea
