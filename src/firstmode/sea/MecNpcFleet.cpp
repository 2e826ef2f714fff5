#include "firstmode/sea/MecNpcFleet.h"

#include <algorithm>

#include "config/WorldMapConfig.h"
#include "core/views/IslandViewBase.h"
#include "engine/base/Random.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Time.h"
#include "firstmode/records/AreaMapData.h"

MecNpcFleet::MecNpcFleet(Shared<NpcFleetData> data, const PortData& home, const PortData& target,
                         const AStarFindPath::Grid& land)
    : NpcFleet(std::move(data)), OriginalPos(HarbourViewBase::BerthAt(home.Pos, home.DirPos)) {
  constexpr const char* Untouched = "TradeFleet";
  Contacts::AddSilentLayer(Untouched);
  fleetView->object()->SetLayer(Untouched);
  Launch_(OriginalPos, Cfg.Int("sp"));
  Path = AStarFindPath::FindPath(AreaMapData::MapRect, land, WorldMapConfig::GridPixSize, home.DirPos,
                                 target.DirPos);
  if (Path.empty()) tLog::Log(StagioUtils::Vector2ToStr(OriginalPos), "找不到路径");
  Path.insert(Path.begin(), Path.empty() ? OriginalPos : home.Pos);
  Path.push_back(target.Pos);
  CheckTargetDir_(home.Pos);
  StartSleep_();
}

void MecNpcFleet::NpcFleetUpdate() {
  if (fleetData->CheckDead()) return;
  if (State == Sailing)
    Moving_();
  else if (SleepTime <= (Timer += Time::Step))
    StartMoving_();
  fleetView->MovingUpdate();
}

void MecNpcFleet::StartSleep_() {
  State = Resting;
  Timer = 0;
  SleepTime = Random::Game().Range(3.0f, 15.0f);
  fleetView->StopMoving();
  HarbourViewBase::ShowInHarbour(*fleetView, Path);
}

// The way back is the way there.
void MecNpcFleet::StartMoving_() {
  State = Sailing;
  std::ranges::reverse(Path);
  PathStack.assign(Path.begin(), Path.end() - 1);  // without the end where it has rested
  fleetView->SetMove();
}

void MecNpcFleet::Moving_() {
  CheckTargetDir_(PathStack.back());
  HarbourViewBase::ShowInHarbour(*fleetView, Path);
  if (Distance(GetPos(), PathStack.back()) < TriggerRadius) PathStack.pop_back();
  if (!PathStack.empty()) return;
  tLog::Log("到达终点");
  StartSleep_();
}
