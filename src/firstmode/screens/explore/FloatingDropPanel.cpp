/*
 * Fills a panel piece by piece: Init_ hides the two story areas and the material area, and
 * ShowInfo0, ShowInfo1 and ShowMats each reveal their own. ShowMats also decides through
 * ShowPlunder whether the left button can be pressed. SetLeftButton sets the same state, so of the
 * two the later call wins.
 */
#include "firstmode/screens/explore/FloatingDropPanel.h"

#include "firstmode/records/WorldData.h"
#include "firstmode/screens/explore/MaterialSlots.h"

static const MadeFrom<FloatingDropPanel> madeFloatingDropPanel{"Prefab/UI/Panel/OnSea/FloatingObjectsPanel"};

static void OfferChoice(Button& button, const std::string& label, SimpleCallback onClick, bool interactable) {
  button.SetLabel(label);
  button.SetClick(std::move(onClick));
  button.SetInteractable(interactable);
}

void FloatingDropPanel::Init_() {
  SetSortingOrder(61);
  for (auto* area : {&ts_Info0, &ts_Info1, &ts_Mats}) (*area)->SetActive(false);
}

void FloatingDropPanel::ShowThing(const std::string& type) {
  // A type that matches no child's name leaves every picture hidden.
  for (Object* thing : things_->Children()) thing->SetActive(thing->Name() == type);
}

void FloatingDropPanel::ShowInfo0(const std::string& Info0) {
  ts_Info0->SetActive(true);
  txt_Info0->SetText(Info0);
}

void FloatingDropPanel::ShowInfo1(const std::string& Info1) {
  sea_->Play("Narrow");
  ts_Info1->SetActive(true);
  txt_Info1->SetText(Info1);
}

void FloatingDropPanel::ShowMats(const std::string& MatInfos) {
  // The text "a,3;b,1" becomes the pairs (a, 3) and (b, 1). Each entry needs its comma, because
  // at(1) reads the amount.
  MaterialSlots::Mats mats;
  if (!MatInfos.empty())
    for (auto& entry : Split(MatInfos, ';'))
      mats.emplace_back(Split(entry, ',').at(0), ParseInt(Split(entry, ',').at(1)));
  ts_Mats->SetActive(true);
  nothing_->SetActive(mats.empty());
  MaterialSlots::Show(*MatsFather, maxMatCap, mats);
  ShowPlunder(!mats.empty());
}

// Three times nothing is not worth the half year's chance.
void FloatingDropPanel::ShowPlunder(bool isAnything) {
  const bool hasChance = MyFleetData().CheckPlunder();
  // The button needs both the chance and a find, while the hint below follows the chance alone.
  btn_left->SetInteractable(hasChance && isAnything);
  onceInHalfAYear_->SetActive(hasChance);
  txt_PlunderHint->SetText(hasChance ? "获得三倍奖励" : "等待1月或者7月刷新");
}

void FloatingDropPanel::SetLeftButton(const std::string& Name, SimpleCallback onClick, bool interactable) {
  OfferChoice(*btn_left, Name, std::move(onClick), interactable);
}

void FloatingDropPanel::SetRightButton(const std::string& Name, SimpleCallback onClick, bool interactable) {
  OfferChoice(*btn_right, Name, std::move(onClick), interactable);
}
