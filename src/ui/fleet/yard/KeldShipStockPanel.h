// The dock's ships: those that serve in no fleet. The chosen one can be seen from within, and raised a level
// there.
#pragma once

#include "ui/fleet/yard/ShipSheet.h"
#include "ui/fleet/yard/StockPanel.h"

namespace KeldSea {

class KeldShipStockPanel : public StockPanel<KeldShipData, KeldSelectableShipIcon> {
 public:
  static constexpr const char* SellHint =
      "回收船只只能返还部分金币，材料无法返还，回收后船只将被销毁，确定回收此船只吗";

 protected:
  void Init() override;
  std::vector<Item> List_() override;
  std::string CountText_(size_t count) const override;
  void DressCard_(KeldSelectableShipIcon& card, const KeldShipData&) override {
    card.ShowBarAndCap();
    card.Moor();
  }
  void ShowDetail_(const Item& ship) override { ShipInfoPanel->SetData(ship); }
  std::string Name_(const KeldShipData& ship) const override;
  int RecycleGold_(const KeldShipData& ship) const override;
  void Recycle_(const Item& ship) override;

 private:
  void CheckShip_();
  void CheckShipClose_();

  Ref<ShipSheet> ShipInfoPanel;
  Child<Button> DetailBtn{this, "root/Detail/ViewBtn"};
};

}  // namespace KeldSea
