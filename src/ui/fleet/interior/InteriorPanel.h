// What the panels around a ship that is cut open have in common: its figures, the zoom, repair, level-up and
// the way out. They hold no rules; every button does what it was given.
#pragma once

#include "core/views/cabins/ShipBodyBase.h"
#include "engine/ui/Widgets.h"
#include "ui/fleet/interior/KeldFleetInfoWidget.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class InteriorPanel : public KeldPanelBase {
 public:
  void Attend(ShipBodyBase* body, SimpleCallback closeCb) {
    btn_ScaleAdd->SetClick({body, &ShipBodyBase::BlowShipBody});
    btn_ScaleReduce->SetClick({body, &ShipBodyBase::NarrowShipBody});
    btn_Close->SetClick(std::move(closeCb));
  }
  void SetRepairCallback(SimpleCallback cb) { Offer_(*btn_Repair, std::move(cb)); }
  void SetLevelUpCallback(SimpleCallback cb) { Offer_(*btn_LevelUp, std::move(cb)); }
  void ForceClickRepair() { btn_Repair->RunHandlers(); }
  Object* GetHeadUISpot() const { return headSpot_.Get(); }

  Ref<KeldFleetInfoWidget> ShipInfo;

 protected:
  void Init() override { ShipInfo = KeldFleetInfoWidget::CreatMe(ts_ShipInfoPos.Get()); }

  // A button shows while it has something to do.
  static void Offer_(Button& button, SimpleCallback cb) {
    button.object()->SetActive(static_cast<bool>(cb));
    button.SetClick(std::move(cb));
  }

 private:
  Child<Object> ts_ShipInfoPos{this, "ShipInfoSpot"}, headSpot_{this, "HeadInfoSpot"};
  Child<Button> btn_ScaleAdd{this, "ScaleAdd"}, btn_ScaleReduce{this, "ScaleReduce"},
      btn_Close{this, "Down/Btns/Close"}, btn_Repair{this, "Down/Btns/Ways/Repair"},
      btn_LevelUp{this, "Down/Btns/Ways/LevelUp"};
};

}  // namespace KeldSea
