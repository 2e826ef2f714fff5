// The card of a caravan that has lost ships, with the one thing that it can do now. Its host takes it away.
// No run loses ships yet.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class TradeTeamData;

class TradeSinkWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Trade/TradeResultFailPanel";
  static TradeSinkWidget* CreatMe(Object* parent, Shared<TradeTeamData> tradeTeam);
  void OnStay() { StayCb(); }
  void OnBack() { BackCb(); }
  void OnFaild() { FailedCb(); }
  void OnSetFleet() { SetFleetCb(); }

  Shared<TradeTeamData> TradeTeam;
  SimpleCallback SetFleetCb, StayCb, BackCb, FailedCb;

 private:
  void Show_();
  void CreatBtns_();

  Child<Text> txt_Title{this, "root/Normal/FleetInfor/Title"},
      txt_Ships{this, "root/Normal/FleetInfor/Title/FleetNum"},
      txt_Cargo{this, "root/Normal/FleetInfor/CargoNum"};
  Child<Object> ShipsFather{this, "root/FleetDetail/Detail/ShipLayout"}, answerSpot_{this, "root/ChatSpot"};
};

}  // namespace KeldSea
