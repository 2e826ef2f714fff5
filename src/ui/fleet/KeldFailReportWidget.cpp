#include "ui/fleet/KeldFailReportWidget.h"

#include <algorithm>

#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFailReportData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"

namespace KeldSea {

static const char* const RepairBtnStr = "修理船只";
static const char* const SinkStr = "{0}艘";
static const MadeFrom<KeldFailReportWidget> madeKeldFailReportWidget{KeldFailReportWidget::Res};

KeldFailReportWidget* KeldFailReportWidget::CreatMe(Object* parent, const Report& reportData) {
  auto* card = StagioUtils::CreateObjBinding<KeldFailReportWidget>(Res, parent);
  card->ReportData = reportData;
  card->RefreshInfo_();
  card->Choice =
      KeldTalkChoice_Two::CreateMe(card->spot_.Get(), {card, &KeldFailReportWidget::OnExit_},
                                   {card, &KeldFailReportWidget::OnRepair_}, "离开", RepairBtnStr, false);
  return card;
}

void KeldFailReportWidget::RefreshInfo_() {
  const KeldFailReportData& report = *ReportData;
  txt_SailorLoss->SetText(ToText(report.SailorLoss));
  txt_FoodLoss->SetText(ToText(report.FoodLoss));
  txt_ConsumeLoss->SetText(ToText(report.ConsumeLoss));
  txt_TreasureLoss->SetText(KeldGameUtils::GetSimpleNumStr(report.TreasureLoss));
  txt_Reason->SetText(KeldStrUtils::GetFailReasonStr(report.FailSea, report.Type));

  int sunk = 0;
  for (auto& [pos, ship] : report.ShipDic) {
    if (!ship) continue;
    Object* grid = ts_ShipGrid->Find("grid" + ToText(pos));
    grid->SetActive(true);
    auto* icon = KeldSelectableShipIcon::CreatMe(grid);
    ShipIcons.emplace_back(icon);
    icon->SetClickable(false);
    icon->SetShipData(ship);
    icon->ShowBarAndCap();
    icon->SetFlagShip(pos == report.FlagShip);
    if (ship->EdtAmount.Cur > 0) continue;
    ++sunk;
    icon->ShowSink();
  }
  constexpr float cell = 162, view = 636;  // more than three scroll
  ts_ShipGrid->Find<Element>("")->SetWidth(std::max(view, cell * static_cast<float>(ShipIcons.size()) + 6));
  txt_ShipCount->SetText(
      Format("{0}/{1}", ShipIcons.size(), KeldPlayerGameData::Me->FleetData->FleetMaxCount));
  txt_SinkCount->SetText(Format(SinkStr, sunk));
}

}  // namespace KeldSea
