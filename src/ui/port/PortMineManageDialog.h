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

}  // namespace KeldSea
