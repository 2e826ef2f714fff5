/*
 * Builds the world events from their table, saves them and hands on what may open or move them.
 * The table decides which events exist and of what class, while the save only supplies the state
 * of those it knows. AllEventsDic is filled in the order of the table, and that order is the
 * priority when a day lets one event act.
 */
#include "game/faction/WorldEventMgr.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/faction/WorldEventBase.h"

namespace KeldSea {

static constexpr const char* PirateInvade = "e001";
static constexpr const char* ForceExpend = "e002";

WorldEventMgr::WorldEventMgr() {
  // With an empty save no id is found, so each event starts as in a new game.
  WorldEventMgr::InitFromJson({});
}

// Events that are new in the table begin fresh, those that left it are forgotten.
void WorldEventMgr::InitFromJson(const Json& save) {
  for (auto& [id, row] : KeldConfig::KXWorldEventCfg) {
    auto event = save.Has(id) ? CreateWorldEvent(save[id], row.Str("type")) : CreateWorldEvent(row);
    // An event of an unknown type is left out, so the entries need no null check in the loops
    // below.
    if (event) AllEventsDic.Set(id, event);
  }
}

Json WorldEventMgr::SaveToJson() {
  Json events = Json::Object();
  for (auto& [id, event] : AllEventsDic) events[id] = event->SaveToJson();
  return events;
}

static Shared<WorldEventBase> EventOfType(const std::string& type) {
  if (type == PirateInvade) return std::make_shared<WorldEvent_PirateInvade>();
  if (type == ForceExpend) return std::make_shared<WorldEvent_ForceExpend>();
  tLog::LogError("不支持的世界事件类型：" + type);
  return nullptr;
}

Shared<WorldEventBase> WorldEventMgr::CreateWorldEvent(const Row& cfg) {
  auto event = EventOfType(cfg.Str("type"));
  if (event) event->NewGameInit(cfg);
  return event;
}

// The type comes from the table and not from the save, since it must be known before the object
// that reads the save can exist.
Shared<WorldEventBase> WorldEventMgr::CreateWorldEvent(const Json& save, const std::string& type) {
  auto event = EventOfType(type);
  if (event) event->InitFromJson(save);
  return event;
}

void WorldEventMgr::DailyRefresh() {
  // Tips get a loop of their own because the next one stops at the first event that acts, which
  // would keep later events from showing theirs.
  for (auto& [id, event] : AllEventsDic) event->ShowLateTip();
  for (auto& [id, event] : AllEventsDic)
    if (!event->IsClose() && event->DailyRefresh()) return;
}

void WorldEventMgr::CheckInvadeSeaOpen(const std::string& seaId) {
  for (auto& [id, event] : AllEventsDic) event->CheckInvadeSeaOpen(seaId);
}
void WorldEventMgr::CheckInvadeAreaOpen(const std::string& areaId) {
  for (auto& [id, event] : AllEventsDic) event->CheckInvadeAreaOpen(areaId);
}

void WorldEventMgr::OpenWorldEvent(const std::string& eventId) {
  auto event = AllEventsDic.Get(eventId);
  if (!event) return tLog::LogError("没有该世界事件：" + eventId);
  if (event->EventCfg().Str("type") != ForceExpend)
    return tLog::LogError("不可直接开启该类型世界事件：" + eventId);
  if (!event->IsUnActive()) return tLog::LogError("已开启过该世界事件：" + eventId);
  event->OpenState();
}

// An unknown id is logged and counts as not done.
bool WorldEventMgr::CheckEventDone(const std::string& eid) const {
  auto event = AllEventsDic.Get(eid);
  if (!event) tLog::LogError("不包含该世界事件：" + eid);
  return event && event->IsClose();
}

}  // namespace KeldSea
