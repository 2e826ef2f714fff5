// What it takes until a building that is still closed opens.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class BuildingDataBase;

class PortBuildingRepairDialog : public TownDialog {
 public:
  static PortBuildingRepairDialog* CreatMe(Object* parent, const Shared<BuildingDataBase>& data,
                                           SimpleCallback exitcb);

  Shared<BuildingDataBase> BuildingData;
  SimpleCallback CompleteCb;
  void ShowTalk();
  void CompleteRepair();
};

}  // namespace KeldSea
