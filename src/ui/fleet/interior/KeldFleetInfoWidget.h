// A ship's figures, each with what captain and equipment add to it. The board folds away to show more of the
// ship.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldShipData;

class KeldFleetInfoWidget : public ViewObjBase {
 public:
  static constexpr const char *Res = "Prefab/KeldSeaMod/UI/Panel/Fleet/FleetDetailInfo", *LvStr = "{0}级";
  static KeldFleetInfoWidget* CreatMe(Object* parent);

  void ShowShipInfo(const KeldShipData& ship);
  void ShowSimpleShipInfo(const KeldShipData& ship);  // of a ship that needs no crew to sail
  void ChangeFold();

  bool IsUnFold = true;

 private:
  void SwitchView();
  void ShowRow_(const char* row, const std::string& value, const std::string& gain);

  Child<Object> ts_InfoBoard{this, "FleetInfo/List"}, rows_{this, "FleetInfo/List/Rows"},
      go_LackSailor{this, "FleetInfo/List/Rows/Speed/Lack"}, img_Arrow{this, "FleetInfo/Zoom/icon"};
  Child<Text> txt_ShipName{this, "FleetInfo/List/Rows/Ship/Name"},
      txt_Level{this, "FleetInfo/List/Rows/Ship/Level"}, txt_Speed{this, "FleetInfo/List/Rows/Speed/num"};
  Child<Button> btn_Zoom{this, "FleetInfo/Zoom"};
};

}  // namespace KeldSea
