#include "ui/fleet/FleetEditorPanel.h"

#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataTools.h"
#include "ui/fleet/KeldTeamPosEditPanel.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const char* const SailorStr = "未分配水手数：{0}";
static const char* const DownShipHint = "点击【下阵】或【设置旗舰】进行对应操作";
static const char* const ClearSailorHint = "下阵船舰将会解雇该船舰的所有水手，是否继续操作？";
static const char* const AlloSailorHint = "是否要进行分配水手的操作，会将水手数平均分配到上阵的所有船只内。";
static const char* const HasSailorHint = "当前仍有水手未分配，退出后将自动清零，是否继续退出？";

void FleetEditorPanel::Init() {
  FleetRosterPanel::Init();
  btn_SetFlag->SetClick({this, &FleetEditorPanel::OnSetFlag_});
  btn_SetPos->SetClick({this, &FleetEditorPanel::OnSetPos_});
  btn_Sailor->SetClick({this, &FleetEditorPanel::OnSetSailor_});
  btn_Confirm->SetClick({this, &FleetEditorPanel::OnConfirm_});
  btn_FleetInfo->SetClick({this, &FleetEditorPanel::OnFleetInfo_});
  TeamEditPanel = editLayer_->Add<KeldTeamPosEditPanel>();
  TeamEditPanel->InitPanel();
  TeamEditPanel->ConfirmCb = {this, &FleetEditorPanel::OnSetPosFinish_};
  editLayer_->SetActive(false);
}

const char* FleetEditorPanel::DownShipHint_() const {
  return DownShipHint;
}

const char* FleetEditorPanel::LeaveQuestion_(const Ship& ship) const {
  return ship->SailorAmount.Cur > 0 ? ClearSailorHint : nullptr;
}

void FleetEditorPanel::ShowTeam_() {
  btn_Sailor->SetInteractable(!IsEmpty_());
  btn_SetFlag->SetInteractable(Chosen_() != nullptr);
  txt_StockSailor->SetText(Format(SailorStr, StockSailor_()));
  bubble_->SetActive(!IsCapFull_());
}

// --- Flagship, formation and crews

void FleetEditorPanel::OnSetFlag_() {
  int key = Chosen_() ? KeyOf_(*Chosen_()) : 0;
  if (key != 0) SetFlagShip_(key);
  RefreshTeamSlots_();
}

void FleetEditorPanel::OnSetPos_() {
  editLayer_->SetActive(true);
  TeamEditPanel->RefreshShipPos(FlagShipPos_(), Formation_());
}

void FleetEditorPanel::OnSetPosFinish_(int flagship, const Dic<int, int>& positions) {
  editLayer_->SetActive(false);
  SetFormation_(flagship, positions);
  RefreshTeamSlots_();
}

void FleetEditorPanel::OnSetSailor_() {
  KeldUIManager::MessageBoxChoice(AlloSailorHint, {this, &FleetEditorPanel::AlloSailor_});
}

void FleetEditorPanel::AlloSailor_() {
  SetStockSailor_(KeldShipDataTools::SetShipSailorAve(FleetKeys_(), StockSailor_()));
  InitSelectShips_();
  RefreshTeamSlots_();
}

// --- Ways out

void FleetEditorPanel::OnFleetInfo_() {
  if (IsEmpty_()) return void(KeldUIManager::MessageBox("您还未上阵任何船只，请先上阵船只"));
  KeldUIManager::HideUI();
  EnterView_({this, &FleetEditorPanel::CloseFleetView_});
}

void FleetEditorPanel::CloseFleetView_() {
  KeldUIManager::ShowUI();
  RefreshTeamSlots_();
}

void FleetEditorPanel::OnConfirm_() {
  if (!CanClose_()) return;
  if (StockSailor_() > 0 && AsksOfStock_())
    KeldUIManager::MessageBoxChoice(HasSailorHint, {this, &FleetEditorPanel::ClosePanel_});
  else
    ClosePanel_();
}

void FleetEditorPanel::ClosePanel_() {
  Close_();
  SetStockSailor_(0);
  RefreshShipPos_();
  RefreshTeamSlots_();
  ConfirmCb();
}

}  // namespace KeldSea
