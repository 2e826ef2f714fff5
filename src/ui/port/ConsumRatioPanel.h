// How much of the cargo room is for supplies; food takes the rest. A change throws out what is there, so it
// asks first.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class ExploreFleetData;

class ConsumRatioPanel : public KeldPanelBase {
 public:
  // The choice runs from 25% to 75%, so neither food nor supplies can be left without room.
  static constexpr int minProp = 1, maxProp = 3;  // quarters
  using KeldPanelBase::Init;
  void Init(Shared<ExploreFleetData> fleet);

  Shared<ExploreFleetData> FleetData;
  float CurRat = 0;
  // CurProt is the choice in quarters, and after a choice CurRat is CurProt * 0.25. CargoMax is
  // read once in Init and does not follow later changes to the fleet.
  int CurProt = 0, CargoMax = 0;
  SimpleCallback ReturnCallback;
  // Gets the share as a fraction, such as 0.75, not as a percentage or a number of quarters.
  SimpleCallback_Float ConfirmCallback;

  // May ask for a step beyond the end; Choose_ brings it back. At 3 quarters this asks for 4 and
  // stays at 3.
  void OnAdd() { Choose_(CurProt + 1); }
  void OnReduce() { Choose_(CurProt - 1); }
  void OnSliderChange(float value) { Choose_(static_cast<int>(value)); }
  void OnConfirmClick();
  void OnReturnClick();
  void OnTipsConfrim();
  void ShowInfo();

 private:
  void Choose_(int quarters);
  Child<Button> btn_Confirm{this, "root/Popup/Button_Ok"}, btn_Return{this, "root/Popup/Button_Cancel"},
      btn_Add{this, "root/Popup/Slide/add"}, btn_Reduce{this, "root/Popup/Slide/minus"};
  Child<Text> txt_Max{this, "root/Popup/ContentInfo/num"}, txt_Rat{this, "root/Popup/Slide/Title"};
  Child<Slider> sld_Amount{this, "root/Popup/Slide/Slider"};
};

// What would be lost.
class ConsumTipsPanel : public KeldPanelBase {
 public:
  // ConsumRatioPanel sets both right after creating the panel, before the player can answer.
  SimpleCallback ReturnCallback, ConfrimCallback;
  void SetInfo(int cFood, int cSup);
  // The callback is handed to Kill instead of being called here, so that closing and answering
  // stay one step.
  void OnConfirmClick() { Kill(ConfrimCallback); }
  void OnReturnClick() { Kill(ReturnCallback); }

 protected:
  void Init() override;

 private:
  Child<Text> txt_FoodLose{this, "root/Popup/Info/BG/List/Food/num"},
      txt_SupLose{this, "root/Popup/Info/BG/List/Mat/num"};
  Child<Button> btn_Confrim{this, "root/Popup/Button_Ok"}, btn_Return{this, "root/Popup/Button_Cancel"};
};

}  // namespace KeldSea
