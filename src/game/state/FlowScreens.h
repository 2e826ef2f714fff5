// What the flow of the game asks of screens and scenes that register themselves, beside their class. A screen
// that answers true calls back when it closes. Without one the flow goes on at once, and nothing that it
// grants is lost.
#pragma once

#include <memory>
#include <string>
#include <utility>

#include "core/Hook.h"
#include "core/scenes/LandExploreScene.h"
#include "engine/base/Callback.h"
#include "engine/base/Dic.h"

namespace KeldSea {

class KXEventData;
class KeldBattleTeamData;
class KeldFailReportData;
class TreasureData;

struct FlowScreens {
  using Id = const std::string&;
  using Mats = const Dic<std::string, int>&;
  using Event = const std::shared_ptr<KXEventData>&;
  using WarTeam = const std::shared_ptr<KeldBattleTeamData>&;

  // --- In port
  static inline Hook<bool(const std::shared_ptr<KeldFailReportData>&)>
      ShowFailReport;                        // KeldFailReportDialog
  static inline Hook<void()> IndoorTrigger;  // of the building entered

  // --- War fleets and sea battles
  static inline Hook<bool(Id port, Id preNation, WarTeam)> ShowAttackWin;  // BattleFleetAttackMgr
  static inline Hook<bool(Id port, WarTeam)> ShowAttackLoss;
  static inline Hook<bool(Id port, WarTeam)> ShowDefendWin, ShowDefendLoss;  // BattleFleetDefendMgr
  static inline Hook<void()> PauseBattle;                                    // KeldBattleMain
  static inline Hook<bool(Id nation, const std::shared_ptr<TreasureData>&)> TakeTreasure;  // GetTreasurePanel
  static inline Hook<bool(SimpleCallback quit)> ChooseWarFleet;  // KeldFleetMgrUI, its war fleets only
  static inline Hook<bool(Event)> OfficeWarFleet;                // OfficeBattleFleetMgr

  // --- Ashore
  static inline Hook<bool(Id port)> VillageExplore;  // VillageExploreDialog
  static inline Hook<bool(Id exploreType, Id event, Id drop, SimpleCallback_Int)>
      LandEvent;  // LandEventSimplePanel
  static inline Hook<bool(Id exploreType, Id event, Id drop, SimpleCallback_Int)>
      LandChoice;                                                           // LandEventChoicePanel
  static inline Hook<bool(Mats, SimpleCallback closed)> VillageGift;        // KeldVillageGiftPanel
  static inline Hook<bool(Mats, SimpleCallback closed)> PortRuins;          // KeldVillageRuinsPanel
  static inline Hook<bool(Id discovery, SimpleCallback closed)> Discovery;  // PortDiscoveryPanel
  static inline Hook<std::pair<LandExploreScene::Data, LandExploreScene::Mod>()>
      CurLandExplore;  // LandExploreMain

  static inline Hook<bool(SimpleCallback closed)> TradeFleetComplete;  // TradeFleetCompletePanel
};

}  // namespace KeldSea
