#include "game/task/tutorial/SkippedTutorial.h"

#include "config/KeldConfig.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/TheGame.h"
#include "game/task/FTUEStepData.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "game/task/tutorial/FTUECfg.h"
#include "game/task/tutorial/WarFleetGift.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

void SkippedTutorial::Skip() {
  auto& tutorial = *NewFTUEMgr::me;
  if (tutorial.GetFTUEState(NewFTUEMgr::Step018) == TaskState::Done) return;
  for (auto& [id, step] : tutorial.FtueStepDic) step->State = TaskState::Done;
  for (auto& [part, isOpen] : tutorial.UIOpenStateDic) isOpen = 1;
  KeldTaskMgr::me->UnlockTask();
  MyFleet().UpdateStartSailorCount();
  auto home = KeldGameUtils::GetMainPortData(), village = World().GetPortData(KeldConfig::FirstVillage);
  if (!home->CheckBuildComplete()) {
    home->SetBuild();
    home->SetNation(KeldForceData::Me->Nation);
    KeldForceData::Me->BuildData();
  }
  if (!village->CheckBuildComplete()) village->OpenBuild();
  KeldGameEvent::BeforEnterSea(
      home->PortMap);  // the lessons lead out of a port: pirates and crates are about
}

bool SkippedTutorial::IsPast_(const std::string& stepId) {
  return NewFTUEMgr::me->GetFTUEState(stepId) == TaskState::Done && NewFTUEMgr::me->StepEffects.empty();
}

void SkippedTutorial::OnLessonDue(const std::string& stepId) {
  if (stepId != NewFTUEMgr::Step029 || !IsPast_(stepId)) return;
  WarFleetGift().GiveRest();
  for (const char* captain : WarFleetGift::Captains)
    KeldUIManager::FloatingHint(KeldConfig::KXSailorCfg[captain].Str("name") + " 带着一艘战舰来报到");
}

void SkippedTutorial::OnCaravanSent(SimpleCallback endCb) {
  if (!IsPast_(NewFTUEMgr::Step009) || !KeldTaskMgr::me->CheckFTUETrigger(FTUECfg::TradeLesson, endCb))
    endCb();
}

}  // namespace KeldSea
