#include "ui/fleet/KeldFleetRepairPanel.h"

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/fleet/KeldShipRepairWidget.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/KeldCostItem.h"

namespace KeldSea {

static const char* const CannotUse = "不可使用";
static const char* const NeedNotRepair = "无需修理";
static const MadeFrom<KeldFleetRepairPanel> madeKeldFleetRepairPanel{
    "Prefab/KeldSeaMod/UI/Panel/Fleet/RepairFleet"};

KeldFleetRepairPanel* KeldFleetRepairPanel::OpenFor(const std::vector<int>& shipKeys, RepairType type,
                                                    const std::string& title, SimpleCallback returnCb) {
  auto* panel = KeldUIManager::CreatePanel<KeldFleetRepairPanel>(KeldUIManager::GetSceneUIRoot());
  if (!panel) return nullptr;
  panel->Init(shipKeys, type);
  if (!title.empty()) panel->ShowTitle(title);
  panel->ReturnCb = std::move(returnCb);
  return panel;
}

void KeldFleetRepairPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  FleetData = KeldPlayerGameData::Me->FleetData;
  btn_Return->SetClick({this, &KeldFleetRepairPanel::OnReturnClick_});
  btn_ConsumeRepair->SetClick({this, &KeldFleetRepairPanel::ConsumeRepairAll_});
  btn_PortRepair->SetClick({this, &KeldFleetRepairPanel::MatsRepairAll_});
}

void KeldFleetRepairPanel::Init(const std::vector<int>& shipKeys, RepairType type) {
  repairType = type;
  shipDatas = KeldShipDataTools::GetShipsFromKey(shipKeys);
  InitState_();
  ShowShips_(shipKeys);
  RefreshMatsInfo_();
  ShowAllRepair_();
}

void KeldFleetRepairPanel::ForceShowRepair() {
  RefreshMatsInfo_();
  ShowAllRepair_();
}

void KeldFleetRepairPanel::InitState_() {
  bool explores = repairType == RepairType::ExploreInPort || repairType == RepairType::Consume;
  ShowAllConsume = explores;
  ShowAllRes = repairType != RepairType::Consume;
  btn_ConsumeRepair->object()->SetActive(explores);
  btn_ConsumeRepair->SetInteractable(ShowAllConsume);
  btn_PortRepair->SetInteractable(ShowAllRes);
  go_Consume->SetActive(explores);
  go_Wood->SetActive(repairType != RepairType::Battle);
  go_Iron->SetActive(repairType == RepairType::Battle);
  go_Silver->SetActive(repairType == RepairType::Battle);
  bool isAtSea = repairType == RepairType::Consume;
  ts_Tips->SetActive(isAtSea);
  picture_->SetSprite(isAtSea ? "Sprite/KeldSea/Sheet/underway" : "Sprite/KeldSea/Sheet/repair");
}

void KeldFleetRepairPanel::ShowShips_(const std::vector<int>& shipKeys) {
  for (auto& old : std::exchange(ShipWidgets, {})) old->KillSelf();
  for (int key : shipKeys) {
    auto* row = KeldShipRepairWidget::CreatMe(ts_ShipRoot.Get(), key, repairType);
    row->SetRepairCallback({this, &KeldFleetRepairPanel::ConsumeRepairShip_},
                           {this, &KeldFleetRepairPanel::MatsRepairShip_});
    ShipWidgets.emplace_back(row);
  }
}

void KeldFleetRepairPanel::RefreshMatsInfo_() {
  auto stock = [](const std::string& mat) {
    return KeldGameUtils::GetSimpleNumStr(KeldForceData::Me->GetMatCount(mat));
  };
  txt_Consume->SetText(ToText(FleetData->SupAmount.Cur));
  txt_Gold->SetText(stock(KeldConfig::GoldID));
  txt_Wood->SetText(stock(KeldConfig::WoodId));
  txt_Iron->SetText(stock(KeldConfig::IronId));
  txt_Silver->SetText(stock(KeldConfig::SilverId));
  for (auto& row : ShipWidgets) row->RefreshInfo();
}

// --- All at once

void KeldFleetRepairPanel::ShowAllRepair_() {
  ShowArea_(consume_, ShowAllConsume, RepairCostType::Consume, ConsumeCosts);
  ShowArea_(res_, ShowAllRes, AllCostType_(), ResCosts);
}

void KeldFleetRepairPanel::ShowArea_(const Area& area, bool usable, RepairCostType costType,
                                     std::vector<Ref<KeldCostItem>>& items) {
  for (auto& old : std::exchange(items, {})) old->KillSelf();
  int missing = KeldShipDataCalculator::CalculatorAllNeedRepairSta(shipDatas);
  area.note->SetText(usable ? NeedNotRepair : CannotUse);
  area.note->object()->SetActive(!usable || missing == 0);
  if (!usable || missing == 0) return;
  for (auto& [mat, amount] : KeldShipDataCalculator::CalRepairShipCost(costType, missing)) {
    items.emplace_back(KeldCostItem::CreatMe(area.costs.Get(), mat, amount));
    items.back()->ShowEnough();
  }
}

static RepairCostType CostType(const KeldShipData& ship) {
  return ship.Type == "2" ? RepairCostType::GoldIron : RepairCostType::GoldWood;
}

// The first ship decides for all.
RepairCostType KeldFleetRepairPanel::AllCostType_() const {
  return shipDatas.empty() ? RepairCostType::GoldWood : CostType(*shipDatas.front());
}

// The hammer is heard when something was mended.
void KeldFleetRepairPanel::Repair_(const std::vector<Shared<KeldShipData>>& ships, RepairCostType costType) {
  int missing = KeldShipDataCalculator::CalculatorAllNeedRepairSta(ships);
  if (ships.size() == 1)
    KeldShipDataTools::RepairShip(ships[0], costType);
  else
    KeldShipDataTools::RepairAllShip(ships, costType);
  if (Global::Main && KeldShipDataCalculator::CalculatorAllNeedRepairSta(ships) < missing)
    Global::Main->soundMgr->PlaySound(SoundKey::KXRepair);
  ForceShowRepair();
}

void KeldFleetRepairPanel::ConsumeRepairShip_(KeldShipRepairWidget* row) {
  Repair_({row->ShipData}, RepairCostType::Consume);
}
void KeldFleetRepairPanel::MatsRepairShip_(KeldShipRepairWidget* row) {
  Repair_({row->ShipData}, CostType(*row->ShipData));
}
void KeldFleetRepairPanel::ConsumeRepairAll_() {
  Repair_(shipDatas, RepairCostType::Consume);
}
void KeldFleetRepairPanel::MatsRepairAll_() {
  if (!shipDatas.empty()) Repair_(shipDatas, AllCostType_());
}

void KeldFleetRepairPanel::OnReturnClick_() {
  ReturnCb();
  Kill();
}

}  // namespace KeldSea
