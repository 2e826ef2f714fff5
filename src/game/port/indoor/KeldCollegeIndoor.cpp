#include "game/port/indoor/KeldCollegeIndoor.h"

#include "core/tLog.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/KeldDiscoveryTools.h"
#include "game/port/KeldTechTools.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/RedDot.h"
#include "ui/port/BuildingIndoorPanel.h"
#include "ui/port/college/KeldCollegeDialog.h"
#include "ui/port/college/ResearchLineWidget.h"

namespace KeldSea {

static const MadeFrom<KeldCollegeIndoor> madeCollege{KeldCollegeIndoor::Res};
[[maybe_unused]] static const bool hasCollege =
    KleddBuildingIndoorMgr::Add<KeldCollegeIndoor>(PortBuildingCfg::BuildingCollege);

void KeldCollegeIndoor::Open() {
  BuildingIndoorBase::Open();
  if (indoorPanel) ResearchLine = ResearchLineWidget::CreatMe(indoorPanel->GetBuildingInfoPos());
  btn_Dean->SetClick({this, &KeldCollegeIndoor::OnDeanClick});
  PresidentRedDot = RedDotControl::CreatMe(dotSpot_.Get(), {this, &KeldCollegeIndoor::CheckShowDot}, false);
}

bool KeldCollegeIndoor::CheckShowDot() {
  return KeldDiscoveryTools::CheckReportDiscovery() || KeldTechTools::CheckAllNodeLvUp();
}

void KeldCollegeIndoor::OnDeanClick() {
  tLog::Log("点击院长");
  KeldCollegeDialog::CreatMe(KeldUIManager::GetSceneUIRoot(),
                             {this, &KeldCollegeIndoor::OnCollegeDialogExit});
  HidePanel_();
}

void KeldCollegeIndoor::OnCollegeDialogExit() {
  ShowPanel_();
  if (ResearchLine) ResearchLine->Show();
  PresidentRedDot->RefreshShow();
}

}  // namespace KeldSea
