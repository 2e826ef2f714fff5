// Where the fleet is bound, with a button to forget it.
#pragma once

#include "core/ViewObjBase.h"

namespace KeldSea {

class NavigationData;

class NavInfoWidget : public ViewObjBase {
 public:
  static NavInfoWidget* CreatMe(Object* parent);
  SimpleCallback CancelCb;
  void Show(const NavigationData& data);
};

}  // namespace KeldSea
