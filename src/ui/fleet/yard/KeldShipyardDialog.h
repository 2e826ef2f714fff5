// The shipwright asks what is to be made. While all slips are taken he says so, and his question stands.
#pragma once

#include "game/fleet/ShipBuildLine.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class KeldShipyardDialog : public TownDialog {
 public:
  static constexpr const char *DefaultTalk = "fnchat59", *ShipMaxTalk = "fnchat266",
                              *EquipMaxTalk = "fnchat312";

  // `pos`: the slip that the order is for; -1 when none is free.
  static KeldShipyardDialog* CreatMe(Object* parent, const Shared<ShipBuildLine>& line, int pos,
                                     SimpleCallback exitCb);

  int Pos = -1;
  SimpleCallback_Int BuildShipCb, BuildEquipCb;  // after the dialog has quit

 private:
  void ShowChoice_();
  void OnBuild_(bool ship);

  Shared<ShipBuildLine> line_;
};

}  // namespace KeldSea
