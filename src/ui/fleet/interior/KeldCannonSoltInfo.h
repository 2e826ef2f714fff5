// The button with a ship's main cannon.
#pragma once

#include "config/IconPaths.h"
#include "config/Table.h"
#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"
#include "game/fleet/KeldShipSlotData.h"

namespace KeldSea {

class KeldCannonSoltInfo : public ViewObjBase {
 public:
  using Slot = Shared<KeldShipSlotData>;

  void SetData(const Slot& slot) {
    ShipSlotData = slot;
    img_Cannon->object()->SetActive(!slot->IsEmpty());
    go_Empty->SetActive(slot->IsEmpty());
    if (slot->Equip) img_Cannon->SetSprite(Icons::Equip + slot->Equip->Cfg->Str("icon"));
  }

  Slot ShipSlotData;
  SimpleCallbackOf<const Slot&> ClickCb;

 protected:
  void Init() override {
    btn_Main->SetClick({this, [this] { ClickCb(ShipSlotData); }});
  }

 private:
  Child<Button> btn_Main{this, ""};
  Child<Image> img_Cannon{this, "Icon"};
  Child<Object> go_Empty{this, "Empty"};
};

}  // namespace KeldSea
