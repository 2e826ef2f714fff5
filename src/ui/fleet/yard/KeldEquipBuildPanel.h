// Orders a piece of equipment. All pieces are listed; those that need a better shipyard come last.
#pragma once

#include "ui/fleet/yard/BuildPanelBase.h"
#include "ui/fleet/yard/CardList.h"
#include "ui/fleet/yard/EquipSheet.h"

namespace KeldSea {

class KeldEquipBuildPanel : public BuildPanelBase {
 public:
  using Equip = Shared<KeldEquipData>;
  static constexpr const char *DefaultTalk = "fnchat261", *LackMatTalk = "fnchat263";

  void InitData(const Shared<BuildingData_Shipyard>& shipyard);

  Ref<EquipCards> BuildSelect;
  Ref<EquipSheet> EquipInfo;
  SimpleCallbackOf<const Equip&> EquipBuildCb;

 protected:
  void Init() override;
  void Order_() override { EquipBuildCb(EquipInfo->EquipData); }

 private:
  bool IsUnlocked_(const KeldEquipData& piece) const;
  int SortValue_(const KeldEquipData& piece) const;
  void DressCard_(KeldEquiIcon& card, const KeldEquipData& piece);
  void OnSelect_(const Equip& piece);
};

}  // namespace KeldSea
