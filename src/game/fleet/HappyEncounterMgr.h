// Lucky encounters: after a success at sea or ashore the player may meet a sailor who gives fragments, or a
// trader with a gift. Each sea has one for the whole game; this record counts them.
#pragma once

#include <string>

#include "core/values/DataSaveBase.h"
#include "engine/base/Dic.h"

namespace KeldSea {

class HappyEncounterMgr : public DataSaveBase {
 public:
  static constexpr int MaxEncounterCount = 1;

  HappyEncounterMgr() = default;
  explicit HappyEncounterMgr(const Json& data) { HappyEncounterMgr::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  Dic<std::string, int> MapEncounterCountDic;

  bool CheckMapEncounter(const std::string& map) const {
    return MapEncounterCountDic.Get(map) < MaxEncounterCount;
  }
  void MapEncounterAccount(const std::string& map) { ++MapEncounterCountDic[map]; }
};

}  // namespace KeldSea
