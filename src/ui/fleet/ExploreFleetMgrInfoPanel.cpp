#include "ui/fleet/ExploreFleetMgrInfoPanel.h"

#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/fleet/DiscardTreasurePanel.h"
#include "ui/fleet/FleetSlotWidget.h"
#include "ui/fleet/TreasureIconWidget.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/PageView.h"
#include "ui/framework/widgets/RedDot.h"

namespace KeldSea {

static const char* const UnlockStr = "总督府{0}级解锁";
static const MadeFrom<ExploreFleetMgrInfoPanel> madeExploreFleetMgrInfoPanel{
    "Prefab/KeldSeaMod/UI/FleetManage/ExploreFleetMgrInfoPanel"};

void ExploreFleetMgrInfoPanel::Init() {
  SetSortingOrder(58);
  FleetData = KeldPlayerGameData::Me->FleetData;
  btn_FleetInfo->SetClick({this, &ExploreFleetMgrInfoPanel::ForceClickFleetInfo});
  btn_Repair->SetClick({this, &ExploreFleetMgrInfoPanel::ForceClickRepair});
  btn_SetTeam->SetClick({this, &ExploreFleetMgrInfoPanel::OnEdit_});
  RepairRedDot = RedDotControl::CreatMe(btn_Repair->object(),
                                        BoolSimpleCallback(&KeldGameUtils::CheckExploreNeedRepair), true);
  pageView = treasureList_->Add<PageView>();
  pageView->InitPageView(PageCapacity, 0, PageViewCreatCb(&TreasureIconWidget::CreatMe),
                         {this, &ExploreFleetMgrInfoPanel::ShowTreasure_});
  Show();
}

void ExploreFleetMgrInfoPanel::Show() {
  ShowFigures_();
  ShowTreasures_();
  ShowShips_();
  bool empty = FleetData->IsEmpty();
  btn_FleetInfo->object()->SetActive(!empty);
  btn_Repair->object()->SetActive(!empty);
  NoFleetHint->SetActive(empty);
  NoCapHint->SetActive(!FleetData->IsCapFull());
  RepairRedDot->RefreshShow();
}

void ExploreFleetMgrInfoPanel::ShowFigures_() {
  txt_ShipC->SetText(Format("{0}/{1}", FleetData->GetShipOnCount(), FleetData->FleetMaxCount));
  txt_Sta->SetText(FleetData->GetEdtAmount().ToString());
  txt_Cargo->SetText(ToText(FleetData->GetCargoAmount().Max));
  txt_FoodRat->SetText(Format("{0}%", RoundToInt(FleetData->FoodSupRat * 100)));
  txt_Speed->SetText(ToText(FleetData->GetFleetSpeed()));
  txt_Morale->SetText(FleetData->MoraleAmount->ToString());
  txt_Sailor->SetText(FleetData->GetSailorAmount().ToString());
  txt_Sup->SetText(FleetData->SupAmount.ToString());
  txt_Food->SetText(FleetData->FoodAmount.ToString());
}

// --- Treasures

void ExploreFleetMgrInfoPanel::ShowTreasures_() {
  PairDataInt count = FleetData->GetTreasureCount();
  txt_Treasure->SetText(count.ToString());
  Treasures = FleetData->GetTreasures();
  pageView->RefreshObjCount((count.Max + PageCapacity - 1) / PageCapacity * PageCapacity);
}

void ExploreFleetMgrInfoPanel::ShowTreasure_(ViewObjBase* view, int index) {
  auto* icon = static_cast<TreasureIconWidget*>(view);
  icon->ClickCb = {this, &ExploreFleetMgrInfoPanel::OnTreasure_};
  if (index < static_cast<int>(Treasures.size()))
    icon->SetTreasureData(Treasures[index]);
  else if (index < FleetData->GetTreasureCount().Max)
    icon->SetEmpty();
  else
    icon->SetNone();
}

void ExploreFleetMgrInfoPanel::OnTreasure_(const Shared<TreasureData>& treasure) {
  auto* panel = KeldUIManager::CreatePanel<DiscardTreasurePanel>(KeldUIManager::GetSceneUIRoot());
  if (!panel) return;
  panel->RefreshData(treasure);
  panel->DiscardCb = {this, &ExploreFleetMgrInfoPanel::OnDiscard_};
}

void ExploreFleetMgrInfoPanel::OnDiscard_(const Shared<TreasureData>& treasure) {
  FleetData->RemoveTreasure(treasure);
  ShowTreasures_();
}

// --- Ships

void ExploreFleetMgrInfoPanel::ShowShips_() {
  for (auto& old : std::exchange(ShipInfos, {})) old->KillSelf();
  auto ships = FleetData->GetShipDatas();
  auto flagship = FleetData->GetFlagShipData();
  for (int i = 0; i < 8; ++i) {
    auto* slot = FleetSlotWidget::CreatMe(ShipsFather->Find("grid" + ToText(i)), i);
    slot->SetBtnActive(false);
    ShipInfos.emplace_back(slot);
    if (i >= FleetData->FleetMaxCount) {
      slot->ShowLock(Format(UnlockStr, KeldFleetCaculator::GetTeamUnlockLv(i + 1)));
    } else if (i < static_cast<int>(ships.size())) {
      slot->ShowShip(ships[i]);
      slot->ShowFlagShipIcon(ships[i] == flagship);
    }
  }
}

}  // namespace KeldSea
