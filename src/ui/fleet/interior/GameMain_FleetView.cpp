#include "core/GameMain.h"
#include "ui/fleet/interior/KeldFleetMgr.h"

using KeldSea::KeldFleetMgr;

void GameMain::LoadKeldFleet_Explore(bool isInPort, SimpleCallback quitCb) {
  KeldFleetMgr::CreatMe(std::move(quitCb))->FleetMain->InitExploreMod(isInPort);
}

void GameMain::LoadKeldFleet_Trade(Shared<KeldSea::TradeTeamData> teamData, SimpleCallback quitCb) {
  KeldFleetMgr::CreatMe(std::move(quitCb))->FleetMain->InitTradeMod(teamData);
}

void GameMain::LoadKeldFleet_Battle(WarTeam teamData, SimpleCallback quitCb) {
  KeldFleetMgr::CreatMe(std::move(quitCb))->FleetMain->InitBattleMod(teamData);
}

void GameMain::LoadKeldFleet_Single(Shared<KeldSea::KeldShipData> shipData, SimpleCallback quitCb) {
  KeldFleetMgr::CreatMe(std::move(quitCb))->FleetMain->InitSingleMod(shipData);
}

void GameMain::LoadKeldFleet_Dock(Shared<KeldSea::KeldShipData> shipData, SimpleCallback quitCb) {
  KeldFleetMgr::CreatMe(std::move(quitCb))->FleetMain->InitDockMod(shipData);
}
