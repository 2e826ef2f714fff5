#include "ui/framework/widgets/AmountSheet.h"

#include <algorithm>

namespace KeldSea {

void AmountSheet::Init() {
  btn_Add->SetClick({this, &AmountSheet::OnAdd});
  btn_Reduce->SetClick({this, &AmountSheet::OnReduce});
  sld_Amount->OnChange({this, &AmountSheet::OnSliderChange});
}

void AmountSheet::SetAmounts_(int least, int most, int start) {
  least_ = least;
  sld_Amount->SetRange(0, static_cast<float>(most), true);
  OnSliderChange(static_cast<float>(start));
}

void AmountSheet::OnSliderChange(float count) {
  sld_Amount->SetValue(std::max(count, static_cast<float>(least_)), false);
  ShowSlider();
}

}  // namespace KeldSea
