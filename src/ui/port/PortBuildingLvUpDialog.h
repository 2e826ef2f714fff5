// Raising the governor's office or the shipyard: what the next level brings and costs, and collecting it when
// it is done.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class BuildingDataBase;

// Level, values, costs and time of the next level, side by side with those of now.
class BuildingUpWidget : public ViewObjBase {
 public:
  static constexpr const char *CommandRes = "Prefab/KeldSeaMod/UI/Port/ComdBuildingUp",
                              *ShipyardRes = "Prefab/KeldSeaMod/UI/Port/ShipyardBuildingUp";
  static BuildingUpWidget* CreatMe(Object* parent, const Shared<BuildingDataBase>& data);

  SimpleCallback ConfrimCb, CancelCb;
  void OnCheckoutClick() { ConfrimCb(); }
  void OnCancelClick();
  void ForceClickLvUp() { OnCheckoutClick(); }
  Object* GetConfirmBtnPos() const;

 private:
  void ShowRow_(const char* name, const std::string& now, const std::string& next);
  void ShowCommand_(int lv);
  void ShowShipyard_(int lv);
  void ShowCosts_(const std::string& id, int lv);

  Ref<KeldTalkChoice_Two> choice_;
};

class PortBuildingLvUpDialog : public TownDialog {
 public:
  static PortBuildingLvUpDialog* CreatMe(Object* parent, const Shared<BuildingDataBase>& data,
                                         SimpleCallback exitcb);

  Shared<BuildingDataBase> BuildingData;
  SimpleCallback BuildCb, CompleteCb;
  Ref<BuildingUpWidget> LvUpWidget;

  void ShowTalk();
  void ShowLevelUpWidget();
  void BuildBuilding();
  void SetLevelUp();
  void BuildUpCallback();
  void CompleteLevelUp();

 private:
  void Refuse_(const char* talk);
};

}  // namespace KeldSea
