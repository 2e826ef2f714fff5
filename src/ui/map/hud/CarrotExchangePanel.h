// Turns all gold carrots of the account into carrots, one for one, when the player says so.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class CarrotExchangePanel : public KeldPanelBase {
 public:
  static constexpr const char* TotalStr = "总持有 {0}";
  SimpleCallback ConfirmCb;

 protected:
  void Init() override;

 private:
  Child<Text> txt_Gold{this, "root/Gold/Num"};
  Child<Text> txt_Carrot{this, "root/Carrot/Num"};  // what he will get
  Child<Text> txt_Total{this, "root/Total"};        // what he has
  Child<Button> btn_Cancel{this, "root/LeftBtn"};
  Child<Button> btn_Confirm{this, "root/RightBtn"};
};

}  // namespace KeldSea
