#include "game/faction/WorldEventBase.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Number.h"
#include "game/faction/FactionManager.h"
#include "game/faction/ForceFaction.h"
#include "game/faction/KeldFactionTools.h"
#include "game/state/SavedId.h"
#include "game/task/KeldHistoryMgr.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/map/notices/KeldInvadeWarningPanel.h"

namespace KeldSea {

// How an event opens: "1;main task", "2;sea,sea", "3;region,region".
static constexpr const char *ByTask = "1", *BySea = "2", *ByArea = "3";

void WorldEventBase::NewGameInit(const Row& cfg) {
  id = cfg.Str("id");
  TriggerCount = 0;
  State = UnActive;
}

void WorldEventBase::InitFromJson(const Json& data) {
  id = SavedId(data["id"], KeldConfig::KXWorldEventCfg);
  TriggerCount = data["count"].AsInt();
  State = data["state"].AsInt();
  TipWaits_ = data.Int("tip") == 1;
}

Json WorldEventBase::SaveToJson() {
  Json data = Json::Object({{"id", id}, {"count", TriggerCount}, {"state", State}});
  if (TipWaits_) data["tip"] = 1;
  return data;
}

const Row& WorldEventBase::EventCfg() const {
  return KeldConfig::KXWorldEventCfg[id];
}

// --- Opening

void WorldEventBase::OpenState() {
  if (!IsUnActive()) return tLog::LogError("已触发，不可再次触发");
  State = Active;
  tLog::Log("世界事件:" + id + "开启", "", 3);
}

bool WorldEventBase::CheckAutoStart() {
  std::string condition = EventCfg().Str("startc");
  if (!CheckAutoStartDate() || condition == "0") return false;
  auto parts = Split(condition, ';');
  if (parts[0] == BySea || parts[0] == ByArea) return false;  // the player's ports open these
  if (parts[0] != ByTask || parts.size() < 2) {
    tLog::LogError("错误的事件开启条件：" + condition);
    return false;
  }
  if (!IsUnActive() || !KeldTaskMgr::me->IsMainTaskComplete(parts[1])) return false;
  State = Active;
  tLog::Log("开启了世界事件：" + EventCfg().Str("name"), "", 3);
  return true;
}

bool WorldEventBase::CheckAutoStartDate() {
  return TimeTagTools::GetDTime() == AutoDay;
}

bool WorldEventBase::CheckInvadeSeaOpen(const std::string& seaId) {
  return OpenByPlace_(BySea, seaId);
}
bool WorldEventBase::CheckInvadeAreaOpen(const std::string& areaId) {
  return OpenByPlace_(ByArea, areaId);
}

bool WorldEventBase::OpenByPlace_(const char* kind, const std::string& place) {
  if (!IsUnActive()) return false;
  auto parts = Split(EventCfg().Str("startc"), ';');
  if (parts[0] != kind || parts.size() < 2) return false;
  auto places = Split(parts[1], ',');
  if (std::find(places.begin(), places.end(), place) == places.end()) return false;
  OpenState();
  TipWaits_ = true;
  return true;
}

// A port battle may be ending while an event opens, and its scene change would
// drop the talk.
void WorldEventBase::ShowLateTip() {
  if (TipWaits_) ShowOpenStateUI();
  TipWaits_ = false;
}

void WorldEventBase::ShowOpenStateUI() {
  std::string tip = EventCfg().Str("tip");
  if (tip != "0") KeldHistoryTools::ShowHistoryEventUI(KeldHistoryData(KeldConfig::KXEventTipCfg[tip]));
}

// --- Acting and ending

bool WorldEventBase::CanTrigger() {
  if (State != Active) return false;
  std::string trigger = EventCfg().Str("trigger");
  if (trigger == "0") return CheckAutoStartDate();
  auto date = Split(TimeTagTools::GetMDTime(), ','), wanted = Split(trigger, ';');
  if (wanted.size() < 2 || ParseInt(wanted[0]) != ParseInt(date[0]) ||
      ParseInt(wanted[1]) != ParseInt(date[1]))
    return false;
  tLog::Log(EventCfg().Str("name") + date[0] + "月" + date[1] + "日触发了", "世界事件触发", 3);
  return true;
}

void WorldEventBase::CheckAutoEnd() {
  if (State != Active) return;
  auto end = Split(EventCfg().Str("endc"), '-');
  if (end[0] != "count" || end.size() < 2) return tLog::LogError("没有处理的世界事件结束条件：" + end[0]);
  if (TriggerCount < ParseInt(end[1])) return;
  State = Closed;
  tLog::Log("世界事件满足结束条件:" + EventCfg().Str("name"), "", 3);
}

bool WorldEventBase::DailyRefresh() {
  bool started = CheckAutoStart();
  if (started) ShowOpenStateUI();
  if (!CanTrigger()) return started;
  EventActive();
  CheckAutoEnd();
  return true;
}

// --- Pirates

void WorldEvent_PirateInvade::EventActive() {
  WorldEventBase::EventActive();
  KeldUIManager::CreatMainRoleDialog(EventCfg().Str("atalk"), [] { ShowWarningPanel(); });
  AddPirateFaction();
}

void WorldEvent_PirateInvade::ShowWarningPanel() {
  KeldUIManager::CreatePanel<KeldInvadeWarningPanel>();
}

void WorldEvent_PirateInvade::AddPirateFaction() {
  FactionManager::me->CreateFaction(EventCfg().Str("fac"));
}

// --- Nations

bool WorldEvent_ForceExpend::DailyRefresh() {
  if (IsUnActive() && CheckMainTaskOpen()) {
    OpenState();
    TipWaits_ = true;
  }
  return State == Active && WorldEventBase::DailyRefresh();
}

bool WorldEvent_ForceExpend::CheckMainTaskOpen() {
  std::string task = EventCfg().Str("mtask");
  return task != "0" && KeldTaskMgr::me->IsMainTaskComplete(task);
}

void WorldEvent_ForceExpend::EventActive() {
  WorldEventBase::EventActive();
  for (auto& para : Split(EventCfg().Str("fac"), ';')) EventActivePara_(para);
}

// "0,who..." lets them act; "1,who..." to "3,who..." opens regions of that
// threat; "4,who,days" sets how often they decide; "DV,level" lifts all nations
// to that level.
void WorldEvent_ForceExpend::EventActivePara_(const std::string& para) {
  auto parts = Split(para, ',');
  std::string what = parts[0];
  parts.erase(parts.begin());
  if (what == "0") {
    for (auto& faction : parts) OpenAction_(faction);
  } else if (what == "1" || what == "2" || what == "3") {
    for (auto& faction : parts) AddFactionThreats_(faction, ParseInt(what));
  } else if (what == "4" && parts.size() > 1) {
    SetFactionDecyle_(parts[0], ParseInt(parts[1]));
  } else if (what == "DV" && !parts.empty()) {
    KeldFactionTools::ChangeAIFactionDev(ParseInt(parts[0]), false);
  }
}

void WorldEvent_ForceExpend::OpenAction_(const std::string& factionId) {
  tLog::Log("世界事件开启行动：" + factionId, "", 3);
  FactionManager::me->OpenFactionAction(factionId);
}

void WorldEvent_ForceExpend::AddFactionThreats_(const std::string& factionId, int threat) {
  tLog::Log(Format("世界事件开启势力行动区域：{0} _ {1}", factionId, threat), "", 3);
  auto faction = std::dynamic_pointer_cast<ForceFaction>(FactionManager::me->WorldNpcFactions.Get(factionId));
  if (faction) faction->AddAccessThreats(threat);
}

void WorldEvent_ForceExpend::SetFactionDecyle_(const std::string& factionId, int dcycle) {
  if (auto faction = FactionManager::me->WorldNpcFactions.Get(factionId)) faction->ResetDecCycle(dcycle);
}

}  // namespace KeldSea
