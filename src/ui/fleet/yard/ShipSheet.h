// All that is said of one ship in the shipyard: card, description, and its figures at its level without
// captain and equipment. It goes on an object that looks like `ship-sheet`.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldCommonShipIcon;
class KeldShipData;

class ShipSheet : public ViewObjBase {
 public:
  void SetData(const Shared<KeldShipData>& ship);

  Shared<KeldShipData> ShipData;

 protected:
  void Init() override;

 private:
  Ref<KeldCommonShipIcon> ShipIcon;
  Child<Object> iconSpot_{this, "IconSpot"};
  Child<Text> introText{this, "Intro"}, etaText{this, "Facts/Sta/num"}, sailorText{this, "Facts/Sailor/num"},
      cargoText{this, "Facts/Cargo/num"}, cannonText{this, "Facts/Cannon/num"},
      speedText{this, "Facts/Speed/num"}, armorText{this, "Facts/Armor/num"},
      slotText{this, "Facts/DeckSlot/num"}, armorSlotText{this, "Facts/ArmSlot/num"};
};

}  // namespace KeldSea
