// The root of all second-mode screens: an object with a canvas of its own.
#pragma once

#include "core/views/ViewObjBase.h"
#include "ui/framework/UIOrderLayer.h"

namespace KeldSea {

class UIObjBase : public ViewObjBase {
 public:
  void SetSortingOrder(UIOrderLayer layer) { SetSortingOrder(static_cast<int>(layer)); }
  void SetSortingOrder(int so);
  int GetSortingOrder() const;  // one more than its own: what opens above it takes this

  // From now on it counts as open: the scene's clock stands until it has closed. HUD bars and hints never do
  // this.
  void SetFather();

 protected:
  void LeaveFather();

 private:
  bool hasFather_ = false;
};

}  // namespace KeldSea
