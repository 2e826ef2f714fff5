// Tells the player that his carrots do not suffice, and leads to the exchange.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class CarrotExchangeHintPanel : public KeldPanelBase {
 public:
  SimpleCallback ConfirmCb;

 protected:
  void Init() override;

 private:
  Child<Button> btn_Cancel{this, "root/LeftBtn"};
  Child<Button> btn_Confirm{this, "root/RightBtn"};
  Child<Text> txt_Info{this, "root/Info"};
};

}  // namespace KeldSea
