#include "ui/task/KeldMainTaskPanel.h"

#include <utility>

#include "config/KeldConfig.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/widgets/KeldRewardItem.h"
#include "ui/map/charts/KeldExploreMap.h"
#include "ui/map/hud/KeldSeaUI.h"

namespace KeldSea {

static const MadeFrom<KeldMainTaskPanel> madeKeldMainTaskPanel{"Prefab/KeldSeaMod/UI/Task/MainStoryPanel",
                                                               {"TaskPop", "TaskClose"}};

void KeldMainTaskPanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Close->OnClick({this, &KeldMainTaskPanel::OnExit});
  RefreshInfo();
  PlayShow();
}

void KeldMainTaskPanel::RefreshInfo() {
  curTaskId = KeldTaskMgr::me->GetCurMainTaskId();
  auto& row = KeldConfig::KXMainTaskCfg[curTaskId];
  txt_Title->SetText(row.Str("title"));
  txt_Discus->SetText(row.Str("discus"));
  txt_Target->SetText(row.Str("target"));
  for (auto& item : RewardLs) item->KillSelf();
  RewardLs.clear();
}

void KeldMainTaskPanel::OnExit() {
  if (std::exchange(isAnim, true)) return;
  SetCourse_();
  ExitCallback();
}

// At sea, whoever sets out for the port that the task names is shown the way, unless he has set a course
// himself.
void KeldMainTaskPanel::SetCourse_() {
  if (!KeldSeaMain::me) return;
  auto& fleet = *KeldPlayerGameData::Me->FleetData;
  std::string goal = KeldTaskMgr::me->MainTask->GoalPort();
  auto port = goal.empty() ? nullptr : KeldWorldData::me->GetPortData(goal);
  if (!port || fleet.NavigationData) return;
  fleet.SetNavigation(std::make_shared<NavigationData>(port->PortId, port->PortMap, port->Pos));
  KeldWorldData::me->GetSeaById(port->PortMap)
      ->SetNavMark(std::make_shared<MarkData>(KeldExploreMap::NavIconType, port->Pos));
  KeldSeaMain::me->seaUI->ShowNavInfo();
}

}  // namespace KeldSea
