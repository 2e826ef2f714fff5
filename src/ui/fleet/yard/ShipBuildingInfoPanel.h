// One ship on the slip: how far it is, and the buttons to stop it, which takes two taps, or to collect it.
// Its owner does what is asked and closes it.
#pragma once

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class ShipBuildData;

class ShipBuildingInfoPanel : public KeldPanelBase {
 public:
  enum class State { Building = 0, StopPending = 1, Complete = 2 };

  void Init(int pos);  // an occupied place of the shipyard's queue

  int Pos = 0;
  Shared<ShipBuildData> BuildData;
  State PanelState = State::Building;
  SimpleCallback CancelCb;
  SimpleCallback_Int GetCb, StopCb;

 protected:
  using KeldPanelBase::Init;
  void OnDestroyed() override;

 private:
  void ShowShip_();
  void Refresh_();
  void Enter_(State state);
  void OnStop_();
  void OnCancel_();

  Child<Object> iconSpot_{this, "root/Title/IconSpot"}, StopHint{this, "root/StopHint"};
  Child<Text> txt_ShipRank{this, "root/Rank"}, txt_ShipName{this, "root/Name"},
      txt_Sta{this, "root/Facts/Sta/num"}, txt_Speed{this, "root/Facts/Speed/num"},
      txt_Cargo{this, "root/Facts/Cargo/num"}, txt_Cannon{this, "root/Facts/Cannon/num"},
      txt_BuildProcess{this, "root/Slider/Text"};
  Child<Slider> sld_BuildTime{this, "root/Slider"};
  Child<Button> btn_Cancel{this, "root/CancelBtn"}, btn_Stop{this, "root/StopBtn"},
      btn_Get{this, "root/GetBtn"};
};

}  // namespace KeldSea
