/*
 * Moves the party along the slots by jumping from one event to the next. NextStep changes Process,
 * while the other lookups leave it alone.
 */
#include "game/landexplore/LandExploreData.h"

#include <algorithm>

#include "core/tLog.h"

namespace KeldSea {

const LandEventNode& LandExploreData::GetCurEvent() const {
  static const LandEventNode beyond;
  return Process < EventCount ? LandEvents[Process] : beyond;
}

LandEventNode& LandExploreData::SetEvent(int index, const std::string& eventId) {
  LandEventNode& slot = LandEvents.at(index);
  slot.landEvent = eventId;
  return slot;
}

// Advances before testing, so the current slot is never the answer: from 3, with events at 3 and
// 7, it gives 7. The clamp keeps Process at EventCount however often NextStep is called at the
// end.
int LandExploreData::EventAfter_(int index) const {
  do ++index;
  while (index < EventCount && LandEvents[index].IsEmpty());
  return std::min(index, EventCount);
}

int LandExploreData::NextStep() {
  Process = EventAfter_(Process);
  if (Process < EventCount) return Process;
  tLog::LogError("事件已经探索完成");
  return -1;
}

int LandExploreData::GetNextEventIdx() const {
  if (int next = EventAfter_(Process); next < EventCount) return next;
  tLog::LogError("没有下一个事件");
  return -1;
}

std::string LandExploreData::GetNextEvent() const {
  if (int next = GetNextEventIdx(); next >= 0) return LandEvents[next].landEvent;
  tLog::LogError("当前事件为空");
  return LandEventNode::None;
}

}  // namespace KeldSea
