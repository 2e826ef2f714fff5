#include "ui/port/college/KeldCollegeDialog.h"

#include "core/values/LongExtend.h"
#include "game/port/KeldDiscoveryTools.h"
#include "game/port/KeldTechTools.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldTalkChoice_Three.h"
#include "ui/framework/widgets/RedDot.h"
#include "ui/port/college/CollegeDiscoveryWidget.h"
#include "ui/port/college/KeldTechPanel.h"

namespace KeldSea {

KeldCollegeDialog* KeldCollegeDialog::CreatMe(Object* parent, SimpleCallback exitCb) {
  auto* dialog = Make_<KeldCollegeDialog>("KeldCollegeDialog", parent, std::move(exitCb));
  dialog->Say_(OpenTalk, {dialog, &KeldCollegeDialog::ShowChoice});
  return dialog;
}

void KeldCollegeDialog::ShowChoice() {
  choice_Three = KeldTalkChoice_Three::CreateMe(Spot_(), {this, &KeldCollegeDialog::TechResearch}, "科技研究",
                                                {this, &KeldCollegeDialog::SupportDis}, "提供发现物",
                                                {this, &KeldCollegeDialog::Quit}, "不想", false);
  DiscoveryDot =
      RedDotControl::CreatMe(choice_Three->MidRedDotSpot(), &KeldDiscoveryTools::CheckReportDiscovery, true);
  TechDot = RedDotControl::CreatMe(choice_Three->RightRedDotSpot(), &KeldTechTools::CheckAllNodeLvUp, true);
}

void KeldCollegeDialog::RefreshRedDot() {
  DiscoveryDot->RefreshShow();
  TechDot->RefreshShow();
}

// --- Discoveries

bool KeldCollegeDialog::CheckSupport() {
  if (KeldPlayerGameData::Me->TechMgr->ReserchLine.CheckIsResearch())
    return SayAndQuit_(HasResearchTalk), false;
  if (KeldForceData::Me->GetUnusedDiscovery().empty()) return SayAndQuit_(NoDiscoveryTalk), false;
  return true;
}

void KeldCollegeDialog::SupportDis() {
  choice_Three->object()->SetActive(false);
  if (!CheckSupport()) return;
  Say_(DiscoveryTalk, {});
  collegeDiscovery = CollegeDiscoveryWidget::CreatMe(Spot_());
  collegeDiscovery->CloseCb = {this, &KeldCollegeDialog::SupportExit};
  collegeDiscovery->SupportCb = {this, &KeldCollegeDialog::DiscoveryResearch};
}

void KeldCollegeDialog::SupportExit() {
  collegeDiscovery->KillSelf();
  choice_Three->object()->SetActive(true);
  RefreshRedDot();
  Say_(OpenTalk, {});
}

void KeldCollegeDialog::DiscoveryResearch() {
  KeldDiscoveryData& discovery = *collegeDiscovery->CurDis;
  std::string time = LongExtend::ToHM_CN(KeldDiscoveryTools::GetResearchTime(discovery.GetRank()));
  KeldNpcTalkStruct thanks = KeldGameUtils::GetKXNpcTalk(DiscoveryResearchTalk).GetMessageFormat({time});
  KeldTechTools::SetDiscoveryReserch(discovery);
  SayAndQuit_(thanks);
  collegeDiscovery->KillSelf();
}

// --- Technologies

void KeldCollegeDialog::TechResearch() {
  TechPanel = KeldUIManager::CreatePanel<KeldTechPanel>();
  if (!TechPanel) return;
  npcChat->object()->SetActive(false);
  TechPanel->ExitCb = {this, &KeldCollegeDialog::OnTechExit};
}

void KeldCollegeDialog::OnTechExit() {
  npcChat->object()->SetActive(true);
  RefreshRedDot();
}

}  // namespace KeldSea
