// The mark that a ship under way to a chosen place carries.
#pragma once

#include "core/views/ViewObjBase.h"

class NavigationWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/Navigation";
  static NavigationWidget* CreatMe(Object* parent);
};
