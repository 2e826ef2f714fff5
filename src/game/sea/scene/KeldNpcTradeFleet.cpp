#include "game/sea/scene/KeldNpcTradeFleet.h"

#include <algorithm>

#include "core/paths/AStarFindPath.h"
#include "core/tLog.h"
#include "core/views/IslandViewBase.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Time.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/sea/scene/KeldSeaMain.h"

namespace KeldSea {

Shared<KeldNpcTradeFleet> KeldNpcTradeFleet::CreateMe(Vector2 start, Vector2 target, Vector2 startDir,
                                                      Vector2 targetDir, Shared<KeldNpcFleetData> data) {
  static constexpr const char* Layer = "TradeFleet";  // touches nothing
  Contacts::AddSilentLayer(Layer);
  auto merchants = MakeHeld<KeldNpcTradeFleet>(std::move(data));
  merchants->Init();
  auto& ship = *merchants->fleetView;
  ship.object()->SetLayer(Layer);
  ship.ChangeSpeed(MySpeed);
  merchants->SetPos(merchants->OriginalPos = HarbourViewBase::BerthAt(start, startDir));
  merchants->TargetPos = target;
  merchants->FindWay_(start, startDir, targetDir);
  ship.DirectChangeDir(start - merchants->GetPos());
  merchants->StartSleep_();
  return merchants;
}

void KeldNpcTradeFleet::FindWay_(Vector2 start, Vector2 startDir, Vector2 targetDir) {
  Path = AStarFindPath::FindPath(KeldMapData::MapRect, KeldSeaMain::me->areaData->MapObstacle,
                                 KeldGrid::CellSize, startDir, targetDir);
  if (Path.empty()) {
    tLog::Log(StagioUtils::Vector2ToStr(OriginalPos), "找不到路径");
    Path = {TargetPos, OriginalPos};
    return;
  }
  Path.insert(Path.begin(), start);
  Path.push_back(TargetPos);
}

void KeldNpcTradeFleet::NpcFleetUpdate() {
  if (fleetData->CheckDead()) return;
  if (State == Resting) {
    Timer += Time::Step;
    if (SleepTime <= Timer) StartMoving_();
  } else if (State == Moving) {
    Vector2 next = PathStack.back();
    fleetView->DirectChangeDir(next - GetPos());
    HarbourViewBase::ShowInHarbour(*fleetView, Path);
    if (Distance(GetPos(), next) < TriggerRadius) PathStack.pop_back();
    if (PathStack.empty()) {
      tLog::Log("到达终点");
      StartSleep_();
    }
  } else {
    LogOnce("没有处理这种状态" + ToText(State));
  }
  KeldNpcFleet::NpcFleetUpdate();
}

void KeldNpcTradeFleet::StartSleep_() {
  Timer = 0;
  State = Resting;
  SleepTime = Random::Game().Range(3.0f, 15.0f);
  fleetView->StopMoving();
  HarbourViewBase::ShowInHarbour(*fleetView, Path);
}

// The way back is the way there.
void KeldNpcTradeFleet::StartMoving_() {
  State = Moving;
  std::reverse(Path.begin(), Path.end());
  PathStack = Path;
  PathStack.pop_back();  // where it rests
  fleetView->SetMove();
}

}  // namespace KeldSea
