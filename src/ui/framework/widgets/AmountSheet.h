// A sheet on which a whole number is chosen, with a slider or one by one. Its heirs say what the number means
// and show what it costs; their templates take over the look `amount-sheet`.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class AmountSheet : public ViewObjBase {
 public:
  void OnAdd() { OnSliderChange(sld_Amount->Value() + 1); }
  void OnReduce() { OnSliderChange(sld_Amount->Value() - 1); }
  void OnSliderChange(float count);
  int Amount() const { return static_cast<int>(sld_Amount->Value()); }

 protected:
  void Init() override;
  void SetAmounts_(int least, int most, int start);  // the slider's way begins at 0 all the same
  virtual void ShowSlider() {}

  Child<Text> txt_Amount{this, "root/Slider/Num"};

 private:
  Child<Slider> sld_Amount{this, "root/Slider"};
  Child<Button> btn_Add{this, "root/Add"}, btn_Reduce{this, "root/Reduce"};
  int least_ = 0;
};

}  // namespace KeldSea
