/*
 * Leads the report from the opening line to the rank widget and, on request, to the output widget.
 * The widgets answer through callbacks set right after they are made.
 */
#include "ui/task/fame/KeldAchieveRankDialog.h"

#include "ui/task/fame/KeldFameRankWidget.h"
#include "ui/task/fame/KeldForceOutputWidget.h"

namespace KeldSea {

KeldAchieveRankDialog* KeldAchieveRankDialog::CreatMe(SimpleCallback exitCb, Object* parent) {
  auto* dialog = Make_<KeldAchieveRankDialog>("KeldAchieveRankDialog", parent, std::move(exitCb));
  dialog->InitTalk();
  return dialog;
}

void KeldAchieveRankDialog::InitTalk() {
  Say_(ReportTalk, {this, &KeldAchieveRankDialog::ShowRankUpWidget});
  npcChat->object()->SetParent(object(), false);
}

void KeldAchieveRankDialog::ShowRankUpWidget() {
  auto* report = KeldFameRankWidget::CreatMe(Spot_());
  report->CloseCb = {this, &KeldAchieveRankDialog::OnClose};
  report->OutputCb = {this, &KeldAchieveRankDialog::OnOutput};
}

void KeldAchieveRankDialog::OnOutput() {
  // Closing the output ends the whole dialog and does not bring the rank report back.
  KeldForceOutputWidget::CreatMe(Spot_())->CloseCb = {this, &KeldAchieveRankDialog::OnClose};
}

}  // namespace KeldSea
