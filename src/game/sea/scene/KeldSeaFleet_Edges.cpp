// The edges of a sea, and the way into the next.
#include <cmath>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"

namespace KeldSea {

void KeldSeaFleet::LeaveSeaJudge_() {
  const Vector2 at = GetPos();
  const Rect& sea = fleetView->MoveRect;
  auto near = [](float a, float b) { return std::abs(a - b) < MapGap; };
  Vector2 dir;
  if (near(at.y, sea.yMax()))
    dir = {0, 1};
  else if (near(at.y, sea.yMin()))
    dir = {0, -1};
  else if (near(at.x, sea.xMin()))
    dir = {-1, 0};
  else if (near(at.x, sea.xMax()))
    dir = {1, 0};
  else
    return;
  fleetView->StopMoving();
  LeaveCurSea_(dir);
}

void KeldSeaFleet::LeaveCurSea_(Vector2 dir) {
  CanLeaveSea = false;
  std::string next = KeldGameUtils::GetDirAdjoinMap(KeldWorldData::me->CurSeaId,
                                                    {static_cast<int>(dir.x), static_cast<int>(dir.y)});
  if (next.empty()) return KeldUIManager::CreatKeldDialog(MapLimttTalk);
  KeldUIManager::MessageBoxChoice(LeaveSeaHint, {this, [this, next, dir] { EnterOtherSea_(next, dir); }},
                                  {this, [this] { fleetView->StopMoving(); }});
}

void KeldSeaFleet::EnterOtherSea_(const std::string& nextSea, Vector2 dir) {
  auto sea = KeldWorldData::me->GetSeaById(nextSea);
  if (!sea) return;
  if (sea->CheckLocked()) {
    auto talk = KeldGameUtils::GetKXTalks(NextSeaLockTalk);
    const Row &rank = KeldConfig::KXRankCfg[KeldMapData::GetUnlockRank(sea->AreaId)],
              &task = KeldConfig::KXMainTaskCfg[KeldMapData::GetUnlockTask(sea->AreaId)];
    if (!talk.empty()) talk[0] = talk[0].GetMessageFormat({rank.Str("title"), task.Str("title")});
    KeldUIManager::CreatKeldDialog(talk);
    return tLog::Log("目标海域处于被锁状态");
  }
  const Rect& edge = fleetView->MoveRect;
  Vector2 pos = GetPos();
  if (dir.y > 0) pos.y = edge.yMin() + MapGap;
  if (dir.y < 0) pos.y = edge.yMax() - MapGap;
  if (dir.x < 0) pos.x = edge.xMax() - MapGap;
  if (dir.x > 0) pos.x = edge.xMin() + MapGap;
  KeldGameEvent::AcrossSea(nextSea, pos);
}

}  // namespace KeldSea
