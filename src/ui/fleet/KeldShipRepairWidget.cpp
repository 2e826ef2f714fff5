#include "ui/fleet/KeldShipRepairWidget.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/scene/Tween.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataCalculator.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/framework/KeldStrUtils.h"

namespace KeldSea {

static const MadeFrom<KeldShipRepairWidget> madeKeldShipRepairWidget{KeldShipRepairWidget::Res};

KeldShipRepairWidget* KeldShipRepairWidget::CreatMe(Object* parent, int key, RepairType type) {
  auto* row = StagioUtils::CreateObjBinding<KeldShipRepairWidget>(Res, parent);
  row->ShipKey = key;
  row->repairType = type;
  row->ShipData = KeldPlayerGameData::Me->GetShip(key);
  row->ShipIcon = KeldSelectableShipIcon::CreatMe(row->iconSpot_.Get());
  row->ShipIcon->SetClickable(false);
  row->btn_ConsumeRepair->SetClick({row, &KeldShipRepairWidget::OnConsume_});
  row->btn_PortRepair->SetClick({row, &KeldShipRepairWidget::OnMats_});
  row->InitState_();
  row->sld_Sta->SetFill(row->ShipData->EdtAmount.GetRat());
  row->RefreshInfo();
  return row;
}

void KeldShipRepairWidget::InitState_() {
  txt_Name->SetText(ShipData->ShipCfg->Str("name"));
  txt_Local->SetText(KeldStrUtils::GetShipLocalStr(ShipKey));
  bool explores = repairType == RepairType::ExploreInPort || repairType == RepairType::Consume;
  bool isWar = !explores && ShipData->Type == "2";
  btn_ConsumeRepair->object()->SetActive(explores);
  btn_PortRepair->SetInteractable(repairType != RepairType::Consume);
  go_Consume->SetActive(explores);
  go_Wood->SetActive(!isWar);
  go_Iron->SetActive(isWar);
  go_Silver->SetActive(isWar);
}

static void ShowNeed(Text& text, const std::string& mat, int amount, const std::string& number) {
  bool enough = KeldGameUtils::CheckMat(mat, -amount);
  text.SetText(enough ? number : KeldGameUtils::GetColorStr(number, KeldConfig::NegativeCol));
}

void KeldShipRepairWidget::RefreshInfo() {
  using Calculator = KeldShipDataCalculator;
  ShipIcon->SetShipData(ShipData);
  ShipIcon->ShowBarAndCap();
  NeedRepairSta = Calculator::CalculatorNeedRepairSta(*ShipData);
  txt_Sta->SetText(ToText(ShipData->EdtAmount.Cur) + "/" + ToText(ShipData->EdtAmount.Max));
  Tween::Fill(sld_Sta->object(), ShipData->EdtAmount.GetRat(), 0.4f);
  auto show = [](const Dic<std::string, int>& costs, const std::string& mat, const Child<Text>& text) {
    ShowNeed(*text, mat, costs.Get(mat), KeldGameUtils::GetSimpleNumStr(costs.Get(mat)));
  };
  if (ShipData->Type == "2") {
    auto costs = Calculator::CalRepairShipCost(RepairCostType::GoldIron, NeedRepairSta);
    show(costs, KeldConfig::GoldID, txt_Gold);
    show(costs, KeldConfig::IronId, txt_Iron);
    show(costs, KeldConfig::SilverId, txt_Silver);
    return;
  }
  auto costs = Calculator::CalRepairShipCost(RepairCostType::GoldWood, NeedRepairSta);
  show(costs, KeldConfig::GoldID, txt_Gold);
  show(costs, KeldConfig::WoodId, txt_Wood);
  int supplies =
      Calculator::CalRepairShipCost(RepairCostType::Consume, NeedRepairSta).Get(KeldConfig::ConsumeID);
  ShowNeed(*txt_Consume, KeldConfig::ConsumeID, supplies, ToText(supplies));
}

}  // namespace KeldSea
