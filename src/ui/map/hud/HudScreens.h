// What the HUD bars open; each is defined beside the class named here.
#pragma once

#include <string>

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
  static void ExploreMap(Object* parent, bool world, SimpleCallback quit);
  static void StrategyMap(Object* parent, bool world, SimpleCallback quit);
  static void OfficeMap(Object* parent, bool world, SimpleCallback quit);
  static void FleetHub(Object* parent, SimpleCallback quit);  // KeldFleetMgrUI
  static void Recruit(Object* parent, SimpleCallback quit);   // KeldDrawSailorMgr
  static void SailorList(SimpleCallback quit);                // KeldSailorGeneralPanel
  static FoldOutWidget* Caravans(Object* parent);
  static FoldOutWidget* WarFleets(Object* parent);  // KeldTradeWidget, KeldWarshipWidget
  // From the sea map. Of a port, by its id.
  static void PortInvest(const std::string& port, SimpleCallback quit);  // KeldPortInvestDialog
  static void PortMarket(const std::string& port, SimpleCallback quit);  // PortTradeLevelDialog
  static bool SailorCanRise();                                           // KeldSailorProgressMgr
};

}  // namespace KeldSea
