// A gift to one nation: how things stand with it, and a slider for the points of friendship that are to be
// bought. Paying is up to the envoy's dialog.
#pragma once

#include <string>

#include "ui/framework/widgets/AmountSheet.h"

namespace KeldSea {

class DiplomacyDialog;
class KeldTalkChoice_Two;

class DiplomacyOperateWidget : public AmountSheet {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Port/DonationMoney";
  static DiplomacyOperateWidget* CreatMe(Object* parent);

  std::string FactionId;
  int MaxCount = 0;

  void SetData(const std::string& factionId);
  void SetHandle(DiplomacyDialog* dialog);
  void OnBack();
  void OnBuyNum();

 protected:
  void Init() override;

 private:
  void InitData();
  void Show();
  void ShowSlider() override;

  Ref<DiplomacyDialog> handle_;
  Ref<KeldTalkChoice_Two> choice_;
  Child<Object> choiceSpot_{this, "root/ChoiceSpot"};
  Child<Image> img_Flag{this, "root/Flag"};
  Child<Text> txt_Name{this, "root/Name"}, txt_Relation{this, "root/Facts/Relation/num"},
      txt_Number{this, "root/Facts/Number/num"}, txt_War{this, "root/Facts/War/num"},
      txt_Cycle{this, "root/Facts/Cycle/num"}, txt_Gold{this, "root/Gold/Value"},
      txt_Gain{this, "root/Gain/Value"};
};

}  // namespace KeldSea
