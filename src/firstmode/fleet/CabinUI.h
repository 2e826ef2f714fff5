// From the tap on a cabin to the quit button: opens the cabin's panel, raises the cabin, and lets the player
// choose who works in it. The buttons that lead here keep it alive.
#pragma once

#include "firstmode/fleet/CabinPanels.h"

class ExitWidget;
class MarinerManagePanel;

class CabinUI : public Held {
 public:
  static constexpr const char *UpgraderSuccseeTalk = "80247", *CabinLvLimitHint = " 舱室等级不能高于船的等级",
                              *RemoveSailorHint = "是否撤下该船员？";

  CabinUI(Shared<CabinData> cabin, Shared<ShipData> ship, SimpleCallback onExit)
      : cabinData(std::move(cabin)), shipData(std::move(ship)), OnExit(std::move(onExit)) {}
  void Init();  // a hold has a panel of its own

  void SailorClick();
  void ExchangeSailor(const std::string& sailor);
  void RemoveSailorClick();
  void RemoveSailor();
  void Upgrade();
  void Exit();

 private:
  void OpenCabinPanel();
  void OpenCargoCabinPanel();
  void Opened_(CabinPanelBase* panel);
  void Kill();

  Shared<CabinData> cabinData;
  Shared<ShipData> shipData;
  SimpleCallback OnExit;
  Ref<CabinPanelBase> Cabin;
  Ref<ExitWidget> exitWidget;
  Ref<MarinerManagePanel> marinerMgr;
};
