#include "firstmode/fleet/EquipmentMgrPanel.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "engine/base/Number.h"
#include "firstmode/fleet/FleetUI.h"
#include "firstmode/port/workshop/EquipmentWidget.h"

static const MadeFrom<EquipmentIntroWidget> madeEquipmentIntroWidget{EquipmentIntroWidget::ResPath};
static const MadeFrom<EquipmentMgrPanel> madeEquipmentMgrPanel{
    "Prefab/UI/Panel/FleetManage/EquipmentListPanel"};

void EquipmentIntroWidget::Init() {
  btn_Main->SetClick({this, &EquipmentIntroWidget::OnMainClick});
  btn_Destroy->SetClick({this, &EquipmentIntroWidget::OnDestroyClick});
}

void EquipmentIntroWidget::Refresh(Shared<EquipData> equip) {
  Equip = std::move(equip);
  img_Icon->SetSprite(EquipmentWidget::IconPath + Equip->Cfg.Str("icon"));
  txt_Name->SetText(Equip->Cfg.Str("e_name"));
  txt_UseLevel->SetText(Equip->Cfg.Str("e_level"));
  txt_Quality->SetText(Equip->Cfg.Str("e_rank"));
  EquipInfoRows::Show(*Buffers, *Equip, "Buffer");
}

// Its name is large and red: the next best piece moves up to its place in the list.
void EquipmentIntroWidget::OnDestroyClick() {
  UIManager::MessageBoxChoice(
      Format("<size=42><color=#FF0000>{0}</color></size>\n{1}", Equip->Cfg.Str("e_name"), DestroyEquipHint),
      {this, &EquipmentIntroWidget::OnEquipDestroy, Equip});
}

void EquipmentMgrPanel::Init(std::vector<Shared<EquipData>> equips, EquipAction onEquipClick,
                             EquipAction onEquipDestroy, SimpleCallback onExit) {
  equipDatas = std::move(equips);
  std::ranges::stable_sort(equipDatas, {}, [](const Shared<EquipData>& piece) {
    return std::pair(-GameConfig::RankDic.Get(piece->Cfg.Str("e_rank")), piece->Id);
  });
  OnEquipDestroy = std::move(onEquipDestroy);
  for (auto* row : InitWidgets<EquipmentIntroWidget>(std::move(onExit))) {
    row->OnEquipClick = onEquipClick;
    row->OnDestroyCallback = {this, &EquipmentMgrPanel::EquipDestroy};
  }
  Show();
}

void EquipmentMgrPanel::Show() {
  ShowAgain_(CountOf(equipDatas));
  OnTurned_();
}

// The picture has the place of the last two rows.
void EquipmentMgrPanel::OnTurned_() {
  picture_->SetActive(CountOf(equipDatas) - curPage * PageCap <= PageCap - 2);
}

void EquipmentMgrPanel::ShowCell_(Object& cell, size_t index) {
  cell.FindBelow<EquipmentIntroWidget>()->Refresh(equipDatas[index]);
}

void EquipmentMgrPanel::EquipDestroy(const Shared<EquipData>& equip) {
  OnEquipDestroy(equip);
  std::erase(equipDatas, equip);
  Show();
}

void EquipMgr::InitUI() {
  equipmentPanel = UIManager::CreatePanel<EquipmentMgrPanel>(GetUIRoot());
}

Object* EquipMgr::GetUIRoot() {
  return FleetUI::GetRoot();
}
