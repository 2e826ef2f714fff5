#include "game/landexplore/scene/LandExploreModBase.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/landexplore/LandExploreTools.h"
#include "game/sea/KXEventData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

int LandExploreModBase::GetLandBattleLv() const {
  return ParseInt(LandExploreTools::GetMapDiff(KeldWorldData::me->CurSeaId));
}

void LandExploreMod_Normal::ExploreEnd(bool isWin) {
  KeldGameEvent::ExitLandExplore(isWin);
}

int LandExploreMod_Port::GetLandBattleLv() const {
  return ParseInt(LandExploreTools::GetPortDiff(KeldWorldData::me->CurSeaId));
}

void LandExploreMod_Port::ExploreEnd(bool isWin) {
  KeldGameEvent::ExitPortExplore(isWin);
}

int LandExploreMod_Event::GetLandBattleLv() const {
  if (KeldConfig::SeaEventExploreDic.Has(EventData->ID))
    return KeldConfig::KXEventCfgDic[EventData->ID][EventData->Sid].Int("diff");
  tLog::LogError("未处理该类型：" + EventData->ID);
  return 0;
}

}  // namespace KeldSea
