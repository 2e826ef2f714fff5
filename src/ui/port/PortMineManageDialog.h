// The foreman tells what his mine yields.
#pragma once

#include <string>

#include "ui/port/TownDialog.h"

namespace KeldSea {

class PortMineManageDialog : public TownDialog {
 public:
  static PortMineManageDialog* CreatMe(Object* parent, const std::string& mineType,
                                       const std::string& mineClass, SimpleCallback exitcb);
};

// The same on a sheet, without the foreman. No screen shows it yet.
class PortMineManageWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Port/MinePanel";
  static PortMineManageWidget* CreatMe(Object* parent, const std::string& mineType,
                                       const std::string& mineClass);
  void RegisterCallback(SimpleCallback cb) { CancelCallback = std::move(cb); }
  void OnCancel();

  SimpleCallback CancelCallback;
};

}  // namespace KeldSea
