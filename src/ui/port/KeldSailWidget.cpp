/*
 * Fills two views of the sail dialog from data handed to them. KeldSailWidget reads the fleet it
 * holds whenever RefreshInfo is called, while AllSupplyWidget shows the amounts and costs that
 * InitInfo receives. Neither changes a stock: clicks go on to callbacks which the dialog sets
 * after creation.
 */
#include "ui/port/KeldSailWidget.h"

#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/framework/widgets/KeldCostItem.h"

namespace KeldSea {

static const MadeFrom<KeldSailWidget> madeKeldSailWidget{KeldSailWidget::Res};
static const MadeFrom<AllSupplyWidget> madeAll{AllSupplyWidget::Res};

KeldSailWidget* KeldSailWidget::CreatMe(Object* parent, Shared<ExploreFleetData> fleet) {
  auto* widget = StagioUtils::CreateObjBinding<KeldSailWidget>(Res, parent);
  // Has to be set before RefreshInfo below, which reads the fleet through it.
  widget->fleetData = std::move(fleet);
  widget->btn_Sailor->SetClick({widget, &KeldSailWidget::OnSailor});
  widget->btn_Consume->SetClick({widget, &KeldSailWidget::OnConsume});
  widget->btn_Food->SetClick({widget, &KeldSailWidget::OnFood});
  widget->RefreshInfo();
  return widget;
}

void KeldSailWidget::RefreshInfo() {
  const ExploreFleetData& fleet = *fleetData;
  txt_ShipNum->SetText(Format("{0}/{1}", fleet.GetShipOnCount(), fleet.FleetMaxCount));
  txt_Edt->SetText(fleet.GetEdtAmount().ToString());
  // Food and consumables share one cargo figure: 30 of 50 and 20 of 40 show as 50 of 90.
  txt_Cargo->SetText(
      PairDataInt(fleet.SupAmount.Cur + fleet.FoodAmount.Cur, fleet.SupAmount.Max + fleet.FoodAmount.Max)
          .ToString());
  txt_Treasure->SetText(fleet.GetTreasureCount().ToString());
  txt_Sailor->SetText(fleet.GetSailorAmount().ToString());
  txt_Consume->SetText(fleet.SupAmount.ToString());
  txt_Food->SetText(fleet.FoodAmount.ToString());
}

AllSupplyWidget* AllSupplyWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<AllSupplyWidget>(Res, parent);
}

void AllSupplyWidget::Init() {
  // The buttons go through OnCancel and OnSupplyAll, which look up the callbacks at the click, so
  // these may be set after the buttons are made.
  KeldTalkChoice_Two::CreateMe(object()->Find("root/ChoicePos"), {this, &AllSupplyWidget::OnCancel},
                               {this, &AllSupplyWidget::OnSupplyAll}, "考虑一下", "全部补满", false);
}

void AllSupplyWidget::InitInfo(bool isPort, int pSailor, int sailorC, int consumeC, int foodC,
                               const Dic<std::string, int>& CostDic) {
  object()
      ->Find<Text>("root/PortTitle")
      ->SetText((isPort ? PortSailorStr : VillageSailorStr) + ToText(pSailor));
  for (auto [row, count] : {std::pair{"Sailor", sailorC}, {"Consume", consumeC}, {"Food", foodC}}) {
    Object* line = object()->Find(std::string("root/List/") + row);
    // Rows with nothing to add are hidden, as the consumables are in a village, where their count
    // is 0.
    line->SetActive(count >= 1);
    line->Find<Text>("num")->SetText("+" + ToText(count));
  }
  // Adds one item per material and removes none, so a second call on the same widget would list
  // the costs twice.
  for (auto& [mat, count] : CostDic)
    KeldCostItem::CreatMe(object()->Find("root/Costs"), mat, count)->ShowEnough();
}

}  // namespace KeldSea
