// What the flow of the game asks of screens and scenes; each is defined beside the class named here. A screen
// that answers true calls back when it closes. In a game without a screen the flow goes on at once.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Callback.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KXEventData;
class KeldBattleTeamData;
class KeldFailReportData;
class TreasureData;

struct FlowScreens {
  using Id = const std::string&;
  using Mats = const Dic<std::string, int>&;
  using Event = const Shared<KXEventData>&;
  using WarTeam = const Shared<KeldBattleTeamData>&;

  // --- In port
  static bool ShowFailReport(const Shared<KeldFailReportData>&);  // KeldFailReportDialog
  static void IndoorTrigger();                                    // of the building entered

  // --- War fleets and sea battles
  static bool ShowAttackWin(Id port, Id preNation, WarTeam);  // BattleFleetAttackMgr
  static bool ShowAttackLoss(Id port, WarTeam);
  static bool ShowDefendWin(Id port, WarTeam);
  static bool ShowDefendLoss(Id port, WarTeam);     // BattleFleetDefendMgr
  static void PauseBattle();                        // KeldBattleMain
  static bool ChooseWarFleet(SimpleCallback quit);  // KeldFleetMgrUI, its war fleets only
  static bool OfficeWarFleet(Event);                // OfficeBattleFleetMgr

  // --- Ashore
  static bool VillageExplore(Id port);                         // VillageExploreDialog
  static bool VillageGift(Mats, SimpleCallback closed);        // KeldVillageGiftPanel
  static bool PortRuins(Mats, SimpleCallback closed);          // KeldVillageRuinsPanel
  static bool Discovery(Id discovery, SimpleCallback closed);  // PortDiscoveryPanel

  static bool TradeFleetComplete(SimpleCallback closed);  // TradeFleetCompletePanel
};

}  // namespace KeldSea
