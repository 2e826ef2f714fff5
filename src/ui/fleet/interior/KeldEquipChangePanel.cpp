#include "ui/fleet/interior/KeldEquipChangePanel.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldEquipTools.h"
#include "game/fleet/KeldShipSlotData.h"
#include "ui/framework/widgets/KeldFilterWidget.h"

namespace KeldSea {

static const MadeFrom<KeldEquipInfoWidget> madeKeldEquipInfoWidget{KeldEquipInfoWidget::ResPath};
static const MadeFrom<KeldEquipChangePanel> madeKeldEquipChangePanel{
    "Prefab/KeldSeaMod/UI/Panel/Fleet/EquipChange"};

KeldEquipInfoWidget* KeldEquipInfoWidget::CreatMe(Object* parent) {
  auto* row = StagioUtils::CreateObjBinding<KeldEquipInfoWidget>(ResPath, parent);
  row->btn_Main->SetClick({row, [row] { row->ClickCb(row); }});
  return row;
}

void KeldEquipChangePanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Exit->SetClick({this, [this] { ExitCb(); }});
  btn_Discharge->SetClick({this, [this] { DischargeCb(SlotData); }});
  btn_Exchange->SetClick({this, [this] { ExchangeCb(SlotData, SelectEquipInfo->EquipData); }});
  KeldFilterWidget::CreatMe(filterSpot_.Get(),
                            {{"All", "全部"}, {"SS", "SS"}, {"S", "S"}, {"A", "A"}, {"B", "B"}, {"C", "C"}},
                            {this, &KeldEquipChangePanel::OnFilter})
      ->SetBoardPos(true);
}

void KeldEquipChangePanel::InitData(const Slot& slot, std::vector<Equip> offered) {
  SlotData = slot;
  txt_Title->SetText(Format(TitleInfo, KeldConfig::SlotName.Get(slot->Type)));
  txt_EquipNum->SetText(Format(EquipNumHint, offered.size()));

  current_->SetActive(!slot->IsEmpty());
  go_NoEquip->SetActive(slot->IsEmpty());
  if (slot->Equip) {
    auto* fitted = current_->GetOrAdd<KeldEquipInfoWidget>();
    fitted->SetData(slot->Equip);
    fitted->SetBtnInteractable(false);
  }
  btn_Discharge->SetInteractable(slot->Equip && slot->Equip->Id != KeldConfig::DefaultCannon);

  go_NoEquipChange->SetActive(offered.empty());
  std::ranges::stable_sort(offered, KeldEquipTools::EquipSort);
  for (const Equip& piece : offered) {
    auto* row = KeldEquipInfoWidget::CreatMe(EquipInfosFather.Get());
    row->SetData(piece);
    row->ClickCb = {this, &KeldEquipChangePanel::OnEquipClick};
    equipInfoWidgets.emplace_back(row);
  }
  SeletFirst();
}

void KeldEquipChangePanel::OnFilter(const std::string& key) {
  for (auto& row : equipInfoWidgets)
    row->object()->SetActive(key == "All" || key == row->EquipData->Cfg->Str("e_rank"));
  SeletFirst();
}

void KeldEquipChangePanel::SeletFirst() {
  auto first = std::ranges::find_if(equipInfoWidgets, [](auto& row) { return row->object()->ActiveSelf(); });
  OnEquipClick(first == equipInfoWidgets.end() ? nullptr : first->Get());
}

void KeldEquipChangePanel::OnEquipClick(KeldEquipInfoWidget* row) {
  SelectEquipInfo = row;
  for (auto& one : equipInfoWidgets) one->SetSelect(one == row);
  btn_Exchange->SetInteractable(row != nullptr);
}

}  // namespace KeldSea
