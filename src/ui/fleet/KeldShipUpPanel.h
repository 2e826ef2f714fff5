// Raises a ship by one level: its figures, what each of them gains, and the price.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldCommonShipIcon;
class KeldCostItem;
class KeldShipData;

class KeldShipUpPanel : public KeldPanelBase {
 public:
  // Taking a ship hides the inherited Init by name. The using line below brings it back as
  // protected, so code holding this type can call only this overload.
  void Init(const Shared<KeldShipData>& ship);
  void OnLevelUpClick();

  Shared<KeldShipData> ShipData;
  Ref<KeldCommonShipIcon> ShipIcon;
  std::vector<Ref<KeldCostItem>> CostLs;
  SimpleCallback ExitCb;

 protected:
  using KeldPanelBase::Init;

 private:
  void ShowInfo_();
  void ShowCostInfo_();
  // Leaving gain out passes an empty string, so a figure can be given with its value alone.
  void ShowRow_(const char* row, const std::string& value, const std::string& gain = {});
  void OnCancelClick_() { Kill(ExitCb); }
  // A Child is bound by its path, so renaming a node in the prefab means changing the string here.
  Child<Object> iconSpot_{this, "root/IconSpot"}, rows_{this, "root/Rows"}, ts_Cost{this, "root/mats/Root"},
      gold_{this, "root/mats/Gold"}, maxText_{this, "root/mats/MaxText"};
  Child<Text> txt_Info{this, "root/Info"}, txt_Gold{this, "root/mats/Gold/num"};
  Child<Button> btn_Cancel{this, "root/CancelBtn"}, btn_LevelUp{this, "root/LevelUpBtn"};
};

}  // namespace KeldSea
