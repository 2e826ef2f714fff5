// Holds the world events in the order of their table and lets at most one act a day.
#pragma once

#include <memory>
#include <string>

#include "core/values/DataSaveBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

class Row;

namespace KeldSea {

class WorldEventBase;

class WorldEventMgr : public DataSaveBase {
 public:
  WorldEventMgr();
  explicit WorldEventMgr(const Json& save) { WorldEventMgr::InitFromJson(save); }
  void InitFromJson(const Json& save) override;
  Json SaveToJson() override;

  Dic<std::string, Shared<WorldEventBase>> AllEventsDic;

  void DailyRefresh();
  void CheckInvadeSeaOpen(const std::string& seaId);
  void CheckInvadeAreaOpen(const std::string& areaId);
  void OpenWorldEvent(const std::string& eventId);
  bool CheckEventDone(const std::string& eid) const;

  // None for a type that is not known.
  static Shared<WorldEventBase> CreateWorldEvent(const Row& cfg);
  static Shared<WorldEventBase> CreateWorldEvent(const Json& save, const std::string& type);
};

}  // namespace KeldSea
