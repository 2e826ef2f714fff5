#include "game/sea/KeldNpcFleetData.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/sea/KeldIslandData.h"

namespace KeldSea {

void KeldNpcFleetData::InitFromJson(const Json& data) {
  auto parts = Split(data.AsString(), ';');
  if (parts.size() < 6) throw ParseError("no fleet: " + data.AsString());
  FleetId = parts[0];
  IsDead = ParseInt(parts[1]);
  Pos = ReadSeaPos(parts[2]);
  Type = parts[3];
  IsForbid = ParseInt(parts[4]);
  Nation = parts[5];
}

Json KeldNpcFleetData::SaveToJson() {
  return Format("{0};{1};{2};{3};{4};{5}", FleetId, IsDead, SeaPosText(Pos), Type, IsForbid, Nation);
}

const Row& KeldNpcFleetData::Cfg() const {
  return KeldConfig::KXNpcFleetCfg[Type][FleetId];
}

const Row& NpcTradeFleetData::Cfg() const {
  return FactionBase::TradeFleetCfgOf(Nation)[FleetId];
}

std::string KeldNpcFleetData::GetFlagShip() const {
  for (int i = 1; i <= 8; ++i) {
    auto ship = Split(Cfg().Str("ship" + ToText(i)), ',');
    if (ship[0] != "0" && ship.size() > 1 && ship[1] == "1") return ship[0];
  }
  tLog::LogError("未能找到旗舰");
  return {};
}

}  // namespace KeldSea
