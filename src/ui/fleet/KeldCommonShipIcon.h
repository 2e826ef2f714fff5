// A ship's card that is only looked at: picture on the ground of its rank, name, level and kind.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldShipData;

class KeldCommonShipIcon : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Port/Shipyard/CommonShipIcon";
  static KeldCommonShipIcon* CreatMe(Object* parent);
  void RefreshData(const Shared<KeldShipData>& ship);

  Shared<KeldShipData> ShipData;

 private:
  Child<Image> img_BG{this, "Board"}, img_Icon{this, "Icon"};
  Child<Text> txt_Name{this, "Name"}, txt_Lv{this, "Level/num"}, txt_MaxLv_{this, "Level/most"};
  Child<Object> ts_Type{this, "Type"};
};

}  // namespace KeldSea
