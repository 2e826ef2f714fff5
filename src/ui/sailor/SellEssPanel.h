// Sells essence for gold, as much as the chest still holds.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class SellEssPanel : public KeldPanelBase {
 public:
  void SelectEss(const std::string& essence);
  int CalMaxEssConverCount(int held) const;
  int GetPrice() const;
  void OnAdd() { OnSliderChange(static_cast<float>(Count_() + 1)); }
  void OnReduce() { OnSliderChange(static_cast<float>(Count_() - 1)); }
  void OnSliderChange(float value);
  void OnCancel() { Kill(); }
  void OnSell();

  int MinCount = 0, MaxCount = 0, RMaxVal = 0;  // RMaxVal: as much as there is room for
  std::string CurEss;

 protected:
  void Init() override;

 private:
  int Count_() const;
  void ShowValue_();
  Child<Object> essences_{this, "root/Essences"};
  Child<Slider> sld_Amount{this, "root/Slider"};
  Child<Text> txt_Gold{this, "root/Gold/num"}, txt_Amount{this, "root/Amount"};
  Child<Button> btn_Add{this, "root/plus"}, btn_Reduce{this, "root/reduce"},
      btn_Cancel{this, "root/CancelBtn"}, btn_Sell{this, "root/SellBtn"};
};

}  // namespace KeldSea
