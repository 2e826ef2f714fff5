/*
 * Lets the player choose the share of the cargo room in quarters and confirm it. The two buttons
 * and the slider all end in Choose_, which keeps the choice in range and redraws. Confirming a
 * changed share asks through ConsumTipsPanel if there is stock to lose, and OnTipsConfrim then
 * hands the share to ConfirmCallback.
 */
#include "ui/port/ConsumRatioPanel.h"

#include <algorithm>

#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const MadeFrom<ConsumRatioPanel> madeConsumRatioPanel{"Prefab/KeldSeaMod/UI/Port/ConsumRatio"};
static const MadeFrom<ConsumTipsPanel> madeTips{"Prefab/KeldSeaMod/UI/Port/Conmention"};

void ConsumRatioPanel::Init(Shared<ExploreFleetData> fleet) {
  FleetData = std::move(fleet);
  CurRat = FleetData->FoodSupRat;
  // Turns the share into quarters: 0.5 * 4 = 2. The cast cuts, so a share between two quarters
  // starts at the lower one.
  CurProt = static_cast<int>(CurRat * 4);
  CargoMax = FleetData->GetCargoAmount().Max;
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Add->SetClick({this, &ConsumRatioPanel::OnAdd});
  btn_Reduce->SetClick({this, &ConsumRatioPanel::OnReduce});
  btn_Confirm->SetClick({this, &ConsumRatioPanel::OnConfirmClick});
  btn_Return->SetClick({this, &ConsumRatioPanel::OnReturnClick});
  ShowInfo();
  // Hooked up after ShowInfo has placed the slider, so that its first setting cannot come back as
  // a choice of the player's.
  sld_Amount->OnChange({this, &ConsumRatioPanel::OnSliderChange});
}

void ConsumRatioPanel::Choose_(int quarters) {
  CurProt = std::clamp(quarters, minProp, maxProp);
  CurRat = static_cast<float>(CurProt) * 0.25f;
  ShowInfo();
}

void ConsumRatioPanel::ShowInfo() {
  txt_Rat->SetText(Format("{0}%", CurRat * 100));
  // The share in whole units of cargo: 0.25 of 41 is 10.25 and shows as 10.
  txt_Max->SetText(ToText(static_cast<int>(Round(CurRat * static_cast<float>(CargoMax), 0))));
  sld_Amount->SetValue(static_cast<float>(CurProt), false);
}

void ConsumRatioPanel::OnConfirmClick() {
  // Comparing floats exactly works here because quarters have an exact binary form: 2 * 0.25f
  // equals a stored 0.5f. An unchanged share counts as going back.
  if (CurRat == FleetData->FoodSupRat) return OnReturnClick();
  // With neither food nor supplies aboard there is nothing to lose, so the question is skipped.
  if (FleetData->FoodAmount.Cur <= 0 && FleetData->SupAmount.Cur <= 0) return OnTipsConfrim();
  // Hidden and not killed, because both callbacks of the question lead back into this panel.
  object()->SetActive(false);
  auto* tips = KeldUIManager::CreatePanel<ConsumTipsPanel>();
  if (!tips) return;
  tips->SetInfo(FleetData->FoodAmount.Cur, FleetData->SupAmount.Cur);
  tips->ReturnCallback = {this, &ConsumRatioPanel::OnReturnClick};
  tips->ConfrimCallback = {this, &ConsumRatioPanel::OnTipsConfrim};
}

void ConsumRatioPanel::OnTipsConfrim() {
  ConfirmCallback(CurRat);
  Kill();
}

void ConsumRatioPanel::OnReturnClick() {
  Kill(ReturnCallback);
}

void ConsumTipsPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Confrim->SetClick({this, &ConsumTipsPanel::OnConfirmClick});
  btn_Return->SetClick({this, &ConsumTipsPanel::OnReturnClick});
}

void ConsumTipsPanel::SetInfo(int cFood, int cSup) {
  txt_FoodLose->SetText(Format("-{0}", cFood));
  txt_SupLose->SetText(Format("-{0}", cSup));
  // A kind with nothing to lose is left out: with 3 food and 0 supplies the list has one row,
  // "-3".
  object()->Find("root/Popup/Info/BG/List/Food")->SetActive(cFood != 0);
  object()->Find("root/Popup/Info/BG/List/Mat")->SetActive(cSup != 0);
}

}  // namespace KeldSea
