// The dock's equipment: the bag, which it leaves sorted for everybody.
#pragma once

#include "ui/fleet/yard/EquipSheet.h"
#include "ui/fleet/yard/StockPanel.h"

namespace KeldSea {

class KeldEquipStockPanel : public StockPanel<KeldEquipData, KeldEquiIcon> {
 public:
  static constexpr const char* DestoryHint =
      "回收装备只能返还部分金币，材料无法返还，回收后装备将被销毁，确定回收此装备吗";

 protected:
  void Init() override;
  std::vector<Item> List_() override;
  std::string CountText_(size_t count) const override { return std::to_string(count); }
  void DressCard_(KeldEquiIcon& card, const KeldEquipData&) override;
  void ShowDetail_(const Item& piece) override { EquipInfoPanel->SetData(piece); }
  std::string Name_(const KeldEquipData& piece) const override { return piece.Cfg->Str("e_name"); }
  int RecycleGold_(const KeldEquipData& piece) const override;
  void Recycle_(const Item& piece) override;

 private:
  Ref<EquipSheet> EquipInfoPanel;
};

}  // namespace KeldSea
