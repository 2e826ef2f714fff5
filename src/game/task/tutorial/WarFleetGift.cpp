#include "game/task/tutorial/WarFleetGift.h"

#include <algorithm>
#include <utility>

#include "config/KeldConfig.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldPortData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldAchieveTools.h"

namespace KeldSea {

// The overview opens only when two seas are known, and only a known port can be chosen.
void WarFleetGift::ChartDen() {
  World().GetPortData(KeldConfig::FirstPiratePort)->SetVisited();
  auto sea = World().GetSeaById(KeldConfig::SouthSeaId);
  if (sea->CheckVisited()) return;
  sea->Visited();
  KeldAchieveTools::AchieveCount("findsea",
                                 1);  // it cannot be discovered again, and the last rank asks for all
}

const char* WarFleetGift::GiveNextCaptain() {
  if (captainsGiven_ == Captains.size()) return nullptr;
  Game().GainCap(Captains[captainsGiven_]);
  return Captains[captainsGiven_++];
}

static Shared<KeldSailorData> CommanderInPlaceOf(const std::string& captain) {
  if (auto meant = Game().GetMySailorData(captain); meant && !meant->CheckOccupy()) return meant;
  for (auto& [id, sailor] : Game().AllMySailors)
    if (!sailor->CheckOccupy() && std::ranges::count(WarFleetGift::Captains, id) == 0) return sailor;
  return nullptr;
}

bool WarFleetGift::FormFleet() {
  isFormed_ = true;
  auto& fleets = *Game().BattleFleet;
  // Only a player who has skipped the lessons can have formed one himself.
  auto team = fleets.BattleTeams.at(0) ? fleets.BattleTeams[0] : std::make_shared<KeldBattleTeamData>();
  if (team->CheckEmpty()) fleets.SetBattleTeam(0, team), team->SetHomePort(KeldConfig::MainPort);
  for (const char* captain : Captains) {
    auto ship = std::make_shared<KeldShipData>(Ship);
    int key = Game().AddShip(ship);
    auto commander = CommanderInPlaceOf(captain);
    if (key == 0 || !commander || team->GetShipCount() >= team->MaxShipCount) continue;
    ship->SetCap(commander->id);
    commander->SetOccupy(std::make_shared<SailorAllotData>(SailorAllotType::BattleFleet));
    ship->BuildData();
    ship->Repair();
    KeldBattleFleetTools::TeamSetShip(*team, team->GetEmptyShipPos(), key);
  }
  team->CheckFlagShip();
  if (team->CheckEmpty()) fleets.BattleTeams[0] = nullptr;
  return !team->CheckEmpty();
}

void WarFleetGift::GiveRest() {
  ChartDen();
  while (GiveNextCaptain()) continue;
  if (!isFormed_) FormFleet();
  if (auto team = Game().BattleFleet->BattleTeams.at(0)) team->SetMaxSailor();
}

}  // namespace KeldSea
