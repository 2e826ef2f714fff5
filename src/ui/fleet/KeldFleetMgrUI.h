// Where the player manages fleets: a tab bar and a page for each kind, made when it is first asked for. It
// cannot be left while a ship of the exploring fleet lacks a captain and can be given one here.
#pragma once

#include "core/views/ViewObjBase.h"

namespace KeldSea {

class BattleFleetMgrUI;
class ExploreFleetMgrUI;
class KeldFleetMgrPanel;
class TradeFleetMgrUI;

class KeldFleetMgrUI : public ViewObjBase {
 public:
  static constexpr const char* NoCapTalk = "30020";
  static constexpr const char* NoWarshipTalk = "30052";

  static KeldFleetMgrUI* CreatMe(Object* parent, SimpleCallback quitCb);
  void OpenExplorePanel();
  void OpenTradeFleetpanel();
  void OpenBattleFleetpanel();
  void OnlyOpenBattleFleetpanel();  // without the tabs
  bool CheckExploreFleet();
  void Kill();
  void Leave();  // never refuses, as when a battle is already loading

  SimpleCallback QuitCb;
  Ref<KeldFleetMgrPanel> FleetMgrPanel;
  Ref<ExploreFleetMgrUI> ExploreMgrPanel;
  Ref<TradeFleetMgrUI> TradeMgrPanel;
  Ref<BattleFleetMgrUI> battleFleetMgr;

 private:
  void CreatMgrPanel_();
  void ShowOnly_(const Object* page);
};

}  // namespace KeldSea
