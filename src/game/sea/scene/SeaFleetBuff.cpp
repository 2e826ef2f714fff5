#include "game/sea/scene/SeaFleetBuff.h"

#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/sea/scene/KeldSeaFleet.h"

namespace KeldSea {

void SeaFleetBuff_LossSailor::BuffEffect(KeldSeaFleet& fleet) {
  fleet.FleetLossSailor(Value);
}

Shared<SeaFleetBuffBase> SeaFleetBuffMgr::CreatFleetBuff(SeaFleetBuff type, float value) {
  if (type == SeaFleetBuff::LossSailor) return std::make_shared<SeaFleetBuff_LossSailor>(type, value);
  tLog::LogError("没有处理该Buff类型：" + ToText(static_cast<int>(type)));
  return nullptr;
}

}  // namespace KeldSea
