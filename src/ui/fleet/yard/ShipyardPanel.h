// Orders a ship. Each of the three kinds has its list, with what this shipyard cannot build yet at the end;
// the chosen ship can be seen from within before a plank is cut.
#pragma once

#include "ui/fleet/yard/BuildPanelBase.h"
#include "ui/fleet/yard/CardList.h"
#include "ui/fleet/yard/ShipSheet.h"

namespace KeldSea {

class ShipyardPanel : public BuildPanelBase {
 public:
  using Ship = Shared<KeldShipData>;
  static constexpr const char *DefaultTalk = "fnchat260", *LackMatTalk = "fnchat262",
                              *ShipFragStr = "图纸数量{0}";

  void InitData(const Shared<BuildingData_Shipyard>& shipyard);
  void ShowType(const std::string& type);  // "0" exploring, "1" trade, "2" war

  std::string CurType;
  Ref<ShipCards> SelectPanel;
  Ref<ShipSheet> DetailPanel;
  SimpleCallbackOf<const Ship&> ShipBuildCb;

 protected:
  void Init() override;
  void Order_() override { ShipBuildCb(DetailPanel->ShipData); }

 private:
  bool IsUnlocked_(const KeldShipData& ship) const;
  std::string LockReason_(const KeldShipData& ship) const;
  void OnSelect_(const Ship& ship);
  void OnView_();

  Child<Button> tabs_[3]{
      {this, "root/Tabs/Explore"}, {this, "root/Tabs/Trade"}, {this, "root/Tabs/Battle"}};  // by type
  Child<Button> DetailBtn{this, "root/Detail/ViewBtn"};
};

}  // namespace KeldSea
