// What the HUD bars open. Each screen registers itself beside its class; until then the button that leads to
// it stays hidden, and shows by itself from then on.
#pragma once

#include <string>

#include "core/Hook.h"
#include "core/views/ViewObjBase.h"

namespace KeldSea {

// The fold-out lists of caravans and war fleets on the bottom bar.
class FoldOutWidget : public ViewObjBase {
 public:
  SimpleCallback UnFoldCb;  // it has unfolded to its full depth

  virtual void RefreshInfo() {}
  virtual void SwitchUIShow(int /*depth*/) {}  // 0 is folded
  virtual void SetUIDeepth(int /*depth*/) {}
};

struct HudScreens {
  // Maps. `world`: at once on the overview of all seas.
  static inline Hook<void(Object*parent, bool world, SimpleCallback quit)> ExploreMap, StrategyMap, OfficeMap;
  static inline Hook<void(Object* parent, SimpleCallback quit)> FleetHub;  // KeldFleetMgrUI
  static inline Hook<void(Object* parent, SimpleCallback quit)> Recruit;   // KeldDrawSailorMgr
  static inline Hook<void(SimpleCallback quit)> SailorList;                // KeldSailorGeneralPanel
  static inline Hook<void(Object* parent)> Observe;                        // KeldNpcTradeDialog
  static inline Hook<FoldOutWidget*(Object*parent)> Caravans,
      WarFleets;  // KeldTradeWidget, KeldWarshipWidget
  // From the sea map. Of a port, by its id.
  static inline Hook<void(const std::string& port, SimpleCallback quit)> PortInvest;   // KeldPortInvestDialog
  static inline Hook<void(const std::string& port, SimpleCallback quit)> PortMarket;   // PortTradeLevelDialog
  static inline Hook<void(const std::string& port, SimpleCallback quit)> SiegeFleets;  // NpcAttackFleetsPanel
  static inline Hook<void(Object* parent)> Diplomacy;                                  // DiplomacyDialog
  static inline Hook<bool()> SailorCanRise;  // KeldSailorProgressMgr
};

}  // namespace KeldSea
