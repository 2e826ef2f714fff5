// A look into the player's bag during a walk ashore. It changes nothing.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class LandBackPackPanel : public KeldPanelBase {
 public:
  void Init(SimpleCallback closeCb);

 protected:
  using KeldPanelBase::Init;

 private:
  Child<Object> window_{this, "root/BagPack"};
  Child<Button> btn_Close{this, "root/BagPack/ConfirmBtn"};
};

}  // namespace KeldSea
