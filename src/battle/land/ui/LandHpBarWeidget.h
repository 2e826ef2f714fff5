// The bar over the head of a captain (green) or an elite (red). Its fighter tells it of every change.
#pragma once

#include "core/values/PairDataInt.h"
#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class LandHpBarWeidget : public ViewObjBase {
 public:
  static LandHpBarWeidget* CreateMe(Object* parent, const PairDataInt& hp, bool isEnemy);
  void SetCurValue(const PairDataInt& val) { HPBar->SetFill(val.GetRat()); }

  Child<Image> HPBar{this, "Bar/HPBar"};
};

}  // namespace KeldSea
