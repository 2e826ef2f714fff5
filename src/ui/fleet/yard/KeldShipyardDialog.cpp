#include "ui/fleet/yard/KeldShipyardDialog.h"

#include "ui/framework/talks/KeldTalkChoice_Three.h"

namespace KeldSea {

KeldShipyardDialog* KeldShipyardDialog::CreatMe(Object* parent, const Shared<ShipBuildLine>& line, int pos,
                                                SimpleCallback exitCb) {
  auto* dialog = Make_<KeldShipyardDialog>("KeldShipyardDialog", parent, std::move(exitCb));
  dialog->line_ = line;
  dialog->Pos = pos;
  dialog->Say_(DefaultTalk, {dialog, &KeldShipyardDialog::ShowChoice_});
  return dialog;
}

void KeldShipyardDialog::ShowChoice_() {
  KeldTalkChoice_Three::CreateMe(Spot_(), {this, &KeldShipyardDialog::OnBuild_, true}, "制作船只",
                                 {this, &KeldShipyardDialog::OnBuild_, false}, "制作装备",
                                 {this, &TownDialog::Quit}, "取消", false);
}

void KeldShipyardDialog::OnBuild_(bool ship) {
  if (!line_->CheckCanbuild()) return Say_(ship ? ShipMaxTalk : EquipMaxTalk, {});
  Quit();
  (ship ? BuildShipCb : BuildEquipCb)(Pos);
}

}  // namespace KeldSea
