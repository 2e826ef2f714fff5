#include "ui/fleet/KeldFailReportDialog.h"

#include "game/fleet/ExploreFleetData.h"
#include "game/state/FlowScreens.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/fleet/KeldFailReportWidget.h"
#include "ui/fleet/KeldFleetRepairPanel.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcChat.h"

namespace KeldSea {

bool FlowScreens::ShowFailReport(const Shared<KeldFailReportData>& report) {
  if (!KeldUIManager::HasScreen()) return false;
  KeldFailReportDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), report);
  return true;
}

KeldFailReportDialog* KeldFailReportDialog::CreatMe(Object* parent, const Report& reportData) {
  auto* dialog = Object::Make("KeldFailReportDialog", parent)->Add<KeldFailReportDialog>();
  dialog->ReportData = reportData;
  dialog->chatObj = KeldUIManager::CreatNpcChat(ReturnMainPortTalk, {},
                                                {dialog, &KeldFailReportDialog::ShowFailReportWidget_});
  if (dialog->chatObj) dialog->chatObj->object()->SetParent(dialog->object(), false);
  return dialog;
}

void KeldFailReportDialog::ShowFailReportWidget_() {
  ReportWidget = KeldFailReportWidget::CreatMe(chatObj->GetWidgetSpot(), ReportData);
  ReportWidget->ExitCb = {this, &KeldFailReportDialog::OnClose};
  ReportWidget->RepairCb = {this, &KeldFailReportDialog::OnRepair};
}

void KeldFailReportDialog::OnClose() {
  if (ReportWidget) ReportWidget->KillSelf();
  if (chatObj) chatObj->Kill();
  KillSelf();
}

void KeldFailReportDialog::OnRepair() {
  OnClose();
  KeldFleetRepairPanel::OpenFor(KeldPlayerGameData::Me->FleetData->GetShips(), RepairType::ExploreInPort,
                                "探险舰队修理");
}

}  // namespace KeldSea
