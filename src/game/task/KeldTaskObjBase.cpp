/*
 * Decides whether something that happened in the game completes a task, by comparing it with the
 * trigger text of the task's row. Each event method passes Trigger_ its type and a test of the
 * fields; Trigger_ asks the conditions first, then the type, then the test, and last the counter.
 * Asking is not free of effects: an event that fits raises Counter, so it should be put to a task
 * only once. Counter is saved and loaded along with Id and State, while the row's texts come from
 * the derived class.
 */
#include "game/task/KeldTaskObjBase.h"

#include "core/tLog.h"
#include "engine/base/Number.h"

namespace KeldSea {

// In the sea field of a battle or sea event trigger this fits whichever sea it happened in.
static constexpr const char* AnySea = "9999";

static int Kind(const std::vector<std::string>& fields) {
  return ParseInt(fields[0]);
}

// A row may leave out the last fields.
static const std::string& Field(const std::vector<std::string>& fields, size_t at) {
  // Static, because the function returns a reference that has to outlive the call.
  static const std::string none;
  return at < fields.size() ? fields[at] : none;
}

static bool InSea(const std::vector<std::string>& fields, const std::string& seaId) {
  return Field(fields, 1) == AnySea || Field(fields, 1) == seaId;
}

void KeldTaskObjBase::InitFromJson(const Json& data) {
  Id = data["id"].AsString();
  State = static_cast<TaskState>(data["state"].AsInt());
  // Saved only if the task has a counter; otherwise CounterTask_ makes one at the first event that
  // fits.
  if (data.Has("counter")) Counter = PairDataInt(data["counter"].AsString());
}

Json KeldTaskObjBase::SaveToJson() {
  Json data = Json::Object({{"id", Id}, {"state", static_cast<int>(State)}});
  if (Counter) data["counter"] = Counter->SaveToJson();
  return data;
}

// "7,8015,1#3" starts a count of 0 out of 3; without a "#" the task gets no counter.
void KeldTaskObjBase::StartCounter_() {
  auto parts = Split(GetTriggerInfo(), '#');
  if (parts.size() > 1) Counter = PairDataInt(0, ParseInt(parts[1]));
}

template <class Fits>
bool KeldTaskObjBase::Trigger_(TaskTriggerType type, Fits fits) {
  // Conditions come first, so an event that happens while they do not hold is not counted, not
  // even towards a "#3".
  if (!CheckConditions()) return false;
  auto parts = Split(GetTriggerInfo(), '#');
  Fields fields = Split(parts[0], ',');
  if (Kind(fields) != static_cast<int>(type) || !fits(fields)) return false;
  // Without a count the first fitting event completes the task.
  return parts.size() == 1 || CounterTask_();
}

bool KeldTaskObjBase::CounterTask_() {
  if (!Counter) StartCounter_();  // a save from before the row had a count
  Counter->AddCur(1);
  // With "#3" the first two events give 1 and 2 and return false; the third makes Cur equal to Max
  // and completes the task.
  return Counter->Cur == Counter->Max;
}

bool KeldTaskObjBase::TaskNpcTrigger(Text portId, Text npcPos) {
  return Trigger_(TaskTriggerType::TaskNpc,
                  [&](const Fields& f) { return Field(f, 1) == portId && Field(f, 2) == npcPos; });
}

bool KeldTaskObjBase::EnterPortTrigger(Text portId, int isPort) {
  return Trigger_(TaskTriggerType::EnterPort, [&](const Fields& f) {
    // The third field is optional: "2,b01" accepts either value of isPort, "2,b01,1" only 1.
    return Field(f, 1) == portId && (f.size() <= 2 || f[2] == ToText(isPort));
  });
}

bool KeldTaskObjBase::ExitPortTrigger(Text portId) {
  return Trigger_(TaskTriggerType::ExitPort, [&](const Fields& f) { return Field(f, 1) == portId; });
}

bool KeldTaskObjBase::TouchPortTrigger(Text portId) {
  return Trigger_(TaskTriggerType::TriggerPort, [&](const Fields& f) { return Field(f, 1) == portId; });
}

bool KeldTaskObjBase::EnterBuildingTrigger(Text portId, Text bid, int lv) {
  return Trigger_(TaskTriggerType::EnterBuilding, [&](const Fields& f) {
    if (Field(f, 1) != portId || Field(f, 2) != bid) return false;
    // The level is a minimum: "5,b01,3,2" fits building 3 at level 2 or above, and without the
    // last field any level will do.
    if (f.size() <= 3 || ParseInt(f[3]) <= lv) return true;
    tLog::Log("typeInfo[3].PInt()>lv");
    return false;
  });
}

bool KeldTaskObjBase::EnterSeaTrigger(Text seaId) {
  return Trigger_(TaskTriggerType::EnterSea, [&](const Fields& f) { return Field(f, 1) == seaId; });
}

bool KeldTaskObjBase::SeaBattleTrigger(Text seaId, Text batType, Text portId) {
  return Trigger_(TaskTriggerType::SeaBattleWin, [&](const Fields& f) {
    // The port is compared only if the row names one, so "7,8015,1" accepts the battle at any
    // port.
    return InSea(f, seaId) && Field(f, 2) == batType && (f.size() < 4 || f[3] == portId);
  });
}

bool KeldTaskObjBase::LandBattleTrigger(Text seaId) {
  return Trigger_(TaskTriggerType::LandBattleWin, [&](const Fields& f) { return InSea(f, seaId); });
}

bool KeldTaskObjBase::SeaEventTrigger(Text seaId, Text eventId) {
  return Trigger_(TaskTriggerType::SeaEventWin,
                  [&](const Fields& f) { return InSea(f, seaId) && Field(f, 2) == eventId; });
}

bool KeldTaskObjBase::FTUETrigger(int step) {
  return Trigger_(TaskTriggerType::FTUE, [&](const Fields& f) {
    tLog::Log(step, "FUTEStep检测");
    tLog::Log(GetTriggerInfo(), "触发条件");
    return Field(f, 1) == ToText(step);
  });
}

// Only the profit rate matters here. "11,1,0.2" asks for a rate of at least 0.2; with anything but
// "1" in the second field every completed trade fits.
bool KeldTaskObjBase::TradeCompleteTrigger(Text, Text, int, float profitRat, float) {
  tLog::Log(GetTriggerInfo(), Id);
  return Trigger_(TaskTriggerType::Trade, [&](const Fields& f) {
    return Field(f, 1) != "1" || profitRat >= ParseFloat(Field(f, 2));
  });
}

}  // namespace KeldSea
