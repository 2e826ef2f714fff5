// Turns word of one sailor into essence of their rarity, one for one, as much as there is room for.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class SailorFragConvertPanel : public KeldPanelBase {
 public:
  void SetData(const std::string& sailorId);
  void RefreshShow();
  void OnAdd() { Move_(1); }
  void OnReduce() { Move_(-1); }
  void OnSliderChange(float value);
  void OnCancel() { Kill(); }
  void OnConvert();

  std::string SailorId, Rare;
  int MinCount = 1, MaxCount = 0, RMaxVal = 0;  // RMaxVal: as much as there is room for
  SimpleCallback QuitCb;                        // after a conversion

 protected:
  void Init() override;

 private:
  int Count_() const;
  void Move_(int by);
  Child<Slider> sld_Amount{this, "root/Slider"};
  Child<Text> txt_Frag{this, "root/From/num"}, txt_Ess{this, "root/To/num"}, txt_Amount{this, "root/Amount"},
      txt_Held{this, "root/Held"};
  Child<Image> img_Face{this, "root/From/icon"}, img_Ess{this, "root/To/icon"};
  Child<Button> btn_Add{this, "root/plus"}, btn_Reduce{this, "root/reduce"},
      btn_Cancel{this, "root/CancelBtn"}, btn_Convert{this, "root/ConvertBtn"};
};

}  // namespace KeldSea
