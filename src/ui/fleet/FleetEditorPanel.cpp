#include "ui/fleet/FleetEditorPanel.h"

#include <algorithm>

#include "core/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/fleet/FleetSlotWidget.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/fleet/KeldTeamPosEditPanel.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const char* const ShipGridRes = "Prefab/KeldSeaMod/UI/FleetManage/ShipGrid";
static const char* const UnlockStr = "总督府{0}级解锁";
static const char* const SailorStr = "未分配水手数：{0}";
static const char* const DownShipHint = "点击【下阵】或【设置旗舰】进行对应操作";
static const char* const SetShipHint = "点击下方区域船只进行上阵操作";
static const char* const ClearSailorHint = "下阵船舰将会解雇该船舰的所有水手，是否继续操作？";
static const char* const AlloSailorHint = "是否要进行分配水手的操作，会将水手数平均分配到上阵的所有船只内。";
static const char* const HasSailorHint = "当前仍有水手未分配，退出后将自动清零，是否继续退出？";

const Dic<std::string, std::string> FleetEditorPanel::FilterDic = {{"All", "全部"}, {"SS", "SS"}, {"S", "S"},
                                                                   {"A", "A"},      {"B", "B"},   {"C", "C"}};

static int KeyOf(const KeldShipData& ship) { return KeldPlayerGameData::Me->GetShipKey(&ship); }

void FleetEditorPanel::Init() {
  SetSortingOrder(61);
  btn_SetFlag->SetClick({this, &FleetEditorPanel::OnSetFlag_});
  btn_SetPos->SetClick({this, &FleetEditorPanel::OnSetPos_});
  btn_DownShip->SetClick({this, &FleetEditorPanel::OnDownShip_});
  btn_Sailor->SetClick({this, &FleetEditorPanel::OnSetSailor_});
  btn_Confirm->SetClick({this, &FleetEditorPanel::OnConfirm_});
  btn_FleetInfo->SetClick({this, &FleetEditorPanel::OnFleetInfo_});
  TeamEditPanel = editLayer_->Add<KeldTeamPosEditPanel>();
  TeamEditPanel->InitPanel();
  TeamEditPanel->ConfirmCb = {this, &FleetEditorPanel::OnSetPosFinish_};
  editLayer_->SetActive(false);
}

// --- What is shown

void FleetEditorPanel::InitTeamSlots_() {
  for (auto& old : std::exchange(TeamShips, {})) old->KillSelf();
  Ships ships = FleetShips_();
  int count = static_cast<int>(ships.size());
  for (int i = 0; i < 8; ++i) {
    auto* slot = FleetSlotWidget::CreatMe(ts_ShipSlot->Find("grid" + ToText(i)), i);
    slot->ClickCb = {this, &FleetEditorPanel::OnSelectSlot_};
    if (i >= MaxShips_()) slot->ShowLock(Format(UnlockStr, KeldFleetCaculator::GetTeamUnlockLv(i + 1)));
    else if (i < count) slot->ShowShip(ships[i]);
    slot->SetBtnActive(i < MaxShips_());
    TeamShips.emplace_back(slot);
  }
}

FleetEditorPanel::Ships FleetEditorPanel::Candidates_() const {
  Ships ships = KeldPlayerGameData::Me->GetAllBagShips_Type(ShipType_());
  if (FilterKey != "All") std::erase_if(ships, [&](const Ship& ship) { return ship->Rank != FilterKey; });
  KeldShipDataTools::SortShips(ships, RecoverCounts_());
  return ships;
}

void FleetEditorPanel::InitSelectShips_() {
  ShipInfos.clear();
  for (Object* old : ts_AllShips->Children()) old->Destroy();
  for (const Ship& ship : Candidates_()) {
    auto* icon = KeldSelectableShipIcon::CreatMe(ts_AllShips.Get());
    icon->SetShipData(ship);
    icon->SetSelect(false);
    icon->ShowBarAndCap();
    if (RecoverCounts_()) icon->ShowRecover();
    icon->SelectCb = {this, &FleetEditorPanel::OnSelectShip_};
    ShipInfos.emplace_back(icon);
  }
  int count = static_cast<int>(ShipInfos.size());
  int empty = count < GridNum ? GridNum - count : (RowGridNum - count % RowGridNum) % RowGridNum;
  while (empty-- > 0) StagioUtils::CreateObj(ShipGridRes, ts_AllShips.Get());
}

void FleetEditorPanel::ShowFilterSailor_(const std::string& key) {
  FilterKey = key;
  InitSelectShips_();
}

void FleetEditorPanel::RefreshShipPos_() {
  auto places = TeamShips.begin() + std::min(MaxShips_(), 8);
  auto empty = std::find_if(TeamShips.begin(), places, [](auto& slot) { return !slot->shipData; });
  CurPos = empty == places ? 0 : static_cast<int>(empty - TeamShips.begin());
}

const FleetEditorPanel::Ship& FleetEditorPanel::Chosen_() const { return TeamShips[CurPos]->shipData; }

void FleetEditorPanel::RefreshTeamSlots_() {
  Ship flagship = FlagShip_();
  for (auto& slot : TeamShips) {
    if (slot->shipData) slot->ShowFlagShipIcon(slot->shipData == flagship);
    slot->SetSelect(slot->SlotPos == CurPos);
    slot->RefreshShow();
  }
  bool chosen = Chosen_() != nullptr;
  btn_Sailor->SetInteractable(!FleetKeys_().empty());
  btn_DownShip->SetInteractable(chosen);
  btn_SetFlag->SetInteractable(chosen);
  txt_Hint->SetText(chosen ? DownShipHint : SetShipHint);
  txt_StockSailor->SetText(Format(SailorStr, StockSailor_()));
  bubble_->SetActive(!IsCapFull_());
}

// --- Ships join and leave

void FleetEditorPanel::OnSelectSlot_(int pos, const Ship&) {
  CurPos = pos;
  RefreshTeamSlots_();
}

void FleetEditorPanel::OnSelectShip_(const Ship& ship) {
  if (Chosen_()) return KeldUIManager::FloatingHint("请先点选上方的空位");
  if (RecoverCounts_() && ship->CheckRecover()) return void(KeldUIManager::MessageBox("整备中的船只不可上阵！"));
  Ship joining = ship;  // its card goes with the list
  Join_(KeyOf(*joining));
  TeamShips[CurPos]->ShowShip(joining);
  InitSelectShips_();
  RefreshTeamSlots_();
}

void FleetEditorPanel::OnDownShip_() {
  Ship ship = Chosen_();
  if (!ship || KeldShipDataTools::CheckDownShipDockFull() || !CanLeave_(ship)) return;
  if (ship->SailorAmount.Cur > 0) KeldUIManager::MessageBoxChoice(ClearSailorHint, {this, &FleetEditorPanel::DownShip_});
  else DownShip_();
}

void FleetEditorPanel::DownShip_() {
  Leave_(KeyOf(*Chosen_()));
  TeamShips[CurPos]->ShowUnlock();
  InitSelectShips_();
  RefreshTeamSlots_();
}

// --- Flagship, formation and crews

void FleetEditorPanel::OnSetFlag_() {
  int key = Chosen_() ? KeyOf(*Chosen_()) : 0;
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
  if (FleetKeys_().empty()) return void(KeldUIManager::MessageBox("您还未上阵任何船只，请先上阵船只"));
  KeldUIManager::HideUI();
  EnterView_({this, &FleetEditorPanel::CloseFleetView_});
}

void FleetEditorPanel::CloseFleetView_() {
  KeldUIManager::ShowUI();
  RefreshShipPos_();
  RefreshTeamSlots_();
}

void FleetEditorPanel::OnConfirm_() {
  if (!CanClose_()) return;
  if (StockSailor_() > 0) KeldUIManager::MessageBoxChoice(HasSailorHint, {this, &FleetEditorPanel::ClosePanel_});
  else ClosePanel_();
}

void FleetEditorPanel::ClosePanel_() {
  Close_();
  SetStockSailor_(0);
  RefreshShipPos_();
  RefreshTeamSlots_();
  ConfirmCb();
}

}  // namespace KeldSea
