// The mark that a ship under way to a chosen place carries.
#pragma once

#include "core/views/ViewObjBase.h"

class NavigationWidget : public ViewObjBase {
 public:
  static NavigationWidget* CreatMe(Object* parent);
};
