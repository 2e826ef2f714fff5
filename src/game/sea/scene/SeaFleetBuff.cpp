#include "game/sea/scene/SeaFleetBuff.h"

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/sea/scene/KeldSeaFleet.h"

namespace KeldSea {

void SeaFleetBuff_LossSailor::BuffEffect(KeldSeaFleet& fleet) {
  fleet.FleetLossSailor(Value);
}

Shared<SeaFleetBuffBase> SeaFleetBuffMgr::CreatFleetBuff(SeaFleetBuff type, float value) {
  if (type == SeaFleetBuff::LossSailor) return std::make_shared<SeaFleetBuff_LossSailor>(type, value);
  LogFault("没有处理该Buff类型：" + ToText(static_cast<int>(type)));
  return nullptr;
}

}  // namespace KeldSea
