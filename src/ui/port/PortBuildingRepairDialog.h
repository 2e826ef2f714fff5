// What it takes until a building that is still closed opens.
#pragma once

#include <memory>
#include <string>

#include "ui/port/TownDialog.h"

namespace KeldSea {

class BuildingDataBase;

class PortBuildingRepairDialog : public TownDialog {
 public:
  static PortBuildingRepairDialog* CreatMe(Object* parent, const std::shared_ptr<BuildingDataBase>& data,
                                           SimpleCallback exitcb);

  std::shared_ptr<BuildingDataBase> BuildingData;
  SimpleCallback CompleteCb;
  void ShowTalk();
  void CompleteRepair();
};

}  // namespace KeldSea
