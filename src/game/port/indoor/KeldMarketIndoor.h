// The market hall: the chairman trades in treasures, and a vendor looks for somebody who pays for a larger
// market.
#pragma once

#include "engine/ui/Widgets.h"
#include "game/port/indoor/BuildingIndoorBase.h"

namespace KeldSea {

class RedDotControl;

class KeldMarketIndoor : public BuildingIndoorBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/BuildPort/PortIndoor/MarketIndoor";
  Ref<RedDotControl> ChairmanRedDot;
  void Open() override;
  void OnChairmanClick();
  void OnTradeLvClick();
  void NpcRefresh();
  Object* GetChairmanPos() const { return btn_ChairMan->object(); }

 protected:
  void OnDialogExit() override;

 private:
  bool HasTreasure_();
  Child<Button> btn_ChairMan{this, "body/UI/ChairManButton"}, btn_VenDor{this, "body/UI/VenDorButton"};
};

}  // namespace KeldSea
