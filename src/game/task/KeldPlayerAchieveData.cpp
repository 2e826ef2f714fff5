/*
 * Leads the player from rank to rank. Reaching a rank loads the tasks of the next one, and up to
 * three unfinished ones are put in a bag to choose from. Deeds reported from elsewhere raise
 * counters, and a task compares its goal with such a count. Handing in the chosen task marks it
 * done, and once all are done the rank can be raised, which starts the round again. The task
 * dictionary is the source for the bag and the current task, which hold only ids into it.
 */
#include "game/task/KeldPlayerAchieveData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTag.h"
#include "core/values/TimeTagTools.h"
#include "core/values/Utils.h"
#include "engine/base/Log.h"
#include "game/faction/KeldFactionTools.h"
#include "game/task/KeldAchieveTools.h"

namespace KeldSea {

// Stands for no rank, no chosen task and an empty bag slot alike, and is written to saves as such.
static constexpr const char* None = "null";

// --- One task of a rank

KeldChildAchData::KeldChildAchData(const std::string& id) : Id(id) {
  // Kind, target and goal come from the table each time, so a changed table also applies to tasks
  // from a save.
  auto& row = KeldConfig::KXCAchieveCfg[id];
  Type = row.Str("con");
  Pid = row.Str("pid");
  NeedNum = row.Int("num");
}

static std::string Piece(const Json& data, size_t index) {
  auto pieces = Split(data.AsString(), ',');
  // Makes sure that both pieces exist: "c1" without a comma gives "c1" and an empty text.
  pieces.resize(2);
  return pieces[index];
}
// Only the id and the done flag are saved; the constructor above fills in the rest.
KeldChildAchData::KeldChildAchData(const Json& data) : KeldChildAchData(Piece(data, 0)) {
  IsDone = ParseInt(Piece(data, 1));
}

Json KeldChildAchData::SaveToJson() const {
  return Format("{0},{1}", Id, IsDone);
}

// Compares the live count with the goal and leaves IsDone alone. That flag is set when the task is
// handed in.
bool KeldChildAchData::CheckComplete() const {
  return KeldAchieveTools::GetAchieveCount(Type, Pid) >= NeedNum;
}

std::string KeldChildAchData::GetInfo() const {
  // The text names the goal by default. Kinds that aim at one particular thing show its id
  // instead, and ships their name.
  std::string what = ToText(NeedNum);
  for (auto* kind : {"trock", "mermaid", "storm", "rob", "monster"})
    if (Type == kind) what = Pid;
  if (Type == "buildship") what = KeldConfig::KXShipCfg[Pid].Str("name");
  return Format(KeldConfig::KXAchieveInfoCfg[Type].Str("info"), what);
}

// --- New and saved

const Dic<std::string, int> KeldPlayerAchieveData::DefaultAchieveDic = {
    {"findsea", 1},       {"findport", 2},     {"pirate", 0},    {"floating", 0}, {"monster", 0},
    {"trock", 0},         {"mermaid", 0},      {"rob", 0},       {"storm", 0},    {"trade", 0},
    {"landexplore", 2},   {"explore", 0},      {"invest", 0},    {"upgrade", 0},  {"holdsea", 0},
    {"holdarea", 0},      {"buildvillage", 0}, {"discovery", 0}, {"business", 1}, {"explorefleet", 1},
    {"businessfleet", 1}, {"warfleet", 1}};

KeldPlayerAchieveData::KeldPlayerAchieveData() : AchieveDic(DefaultAchieveDic) {
  // Needs CurAchieve, which already has its first rank from the header, and fills both the tasks
  // and the bag.
  GetNextAchieve();
  ForceTaskRefreshTime = TimeTagTools::GetGameDay();
  me = this;
}

KeldPlayerAchieveData::KeldPlayerAchieveData(const Json& data) {
  KeldPlayerAchieveData::InitFromJson(data);
  me = this;
}

void KeldPlayerAchieveData::InitFromJson(const Json& data) {
  CurAchieve = data["cur"].AsString();
  ForceTaskRefreshTime = SavedDays(data["rtime"]);
  // Not saved but derived from the current rank, so it follows the table.
  NextAchieve = KeldConfig::KXRankCfg[CurAchieve].Str("next");
  Json counts = Json::Parse(data["dic"].AsString());
  // Goes through the known kinds, not the saved ones. A kind that the save lacks gets its starting
  // value, and one that is no longer known is dropped.
  for (auto& [kind, start] : DefaultAchieveDic) AchieveDic.Set(kind, counts.Int(kind, start));
  int slot = 0;
  // Ids beyond the size of the bag are ignored.
  for (auto& id : Json::Parse(data["bagtask"].AsString()).Items())
    if (slot < static_cast<int>(AchieveTaskBag.size())) AchieveTaskBag[slot++] = id.AsString();
  CurArchieveTask = data["curtask"].AsString();
  ChildAchieveDic.Clear();
  for (auto& [id, child] : data["cac"].Entries()) {
    // Caught for each task separately, so that one bad entry costs only itself and not the whole
    // save.
    try {
      ChildAchieveDic.Set(id, std::make_shared<KeldChildAchData>(child));
    } catch (const ParseError& error) {
      tLog::LogError(error.what());  // a task that the table has lost
    }
  }
  CurTaskState = static_cast<KeldTaskState>(data["state"].AsInt());
  IsDone = data["done"].AsInt();
}

Json KeldPlayerAchieveData::SaveToJson() {
  Json bag = Json::Array(), counts = Json::Object(), children = Json::Object();
  for (auto& id : AchieveTaskBag) bag.Add(id);
  for (auto& [kind, count] : AchieveDic) counts[kind] = count;
  for (auto& [id, child] : ChildAchieveDic) children[id] = child->SaveToJson();
  // The bag and the counters go in as JSON text inside the JSON, because InitFromJson parses them
  // from strings. The tasks are a real object.
  return Json::Object({{"rtime", ForceTaskRefreshTime},
                       {"cur", CurAchieve},
                       {"curtask", CurArchieveTask},
                       {"bagtask", bag.Write()},
                       {"dic", counts.Write()},
                       {"cac", std::move(children)},
                       {"state", static_cast<int>(CurTaskState)},
                       {"done", IsDone}});
}

// --- The rank

int KeldPlayerAchieveData::GetCurARchieveLv() const {
  return KeldConfig::KXRankCfg[CurAchieve].Int("lv");
}

void KeldPlayerAchieveData::GetNextAchieve() {
  NextAchieve = KeldConfig::KXRankCfg[CurAchieve].Str("next");
  // At the top rank the tasks and the bag stay as they are, and IsDone blocks any further upgrade.
  if (NextAchieve == None) {
    IsDone = 1;
    return;
  }
  ChildAchieveDic.Clear();
  for (auto& id : KeldConfig::KXAchieveLvDic.Get(KeldConfig::KXRankCfg[NextAchieve].Str("lv")))
    ChildAchieveDic.Set(id, std::make_shared<KeldChildAchData>(id));
  RefreshTaskBag();
}

bool KeldPlayerAchieveData::CheckComplete() const {
  if (CheckDone()) return false;
  // Tested separately, since all_of is true for an empty list and would let the rank rise without
  // a single task.
  if (ChildAchieveDic.Empty()) {
    tLog::LogError("下一等级数据为空");
    return false;
  }
  auto children = ChildAchieveDic.Values();
  return std::all_of(children.begin(), children.end(), [](auto& child) { return child->CheckDone(); });
}

void KeldPlayerAchieveData::Upgrade(const std::string& rank) {
  if (CheckDone()) return tLog::LogError("已满级不可再升级");
  // Only the ordinary step needs finished tasks. A named rank is set directly, and the chosen task
  // is dropped because it belongs to the rank being left.
  if (rank.empty() && !CheckComplete()) return tLog::LogError("当前成就不可完成");
  if (!rank.empty()) CurArchieveTask = None;
  CurAchieve = rank.empty() ? NextAchieve : rank;
  AchieveUpgradeEffect(CurAchieve);
  // Must come after CurAchieve has changed, as it reads the new rank's successor from there.
  GetNextAchieve();
}

void KeldPlayerAchieveData::AchieveUpgradeEffect(const std::string& rank) {
  KeldFactionTools::ChangeAIFactionDev(KeldConfig::KXRankCfg[rank].Int("delv"), false);
}

PairDataInt KeldPlayerAchieveData::GetAchieveDoneAmount() const {
  auto children = ChildAchieveDic.Values();
  auto done = std::count_if(children.begin(), children.end(), [](auto& child) { return child->CheckDone(); });
  // Done first, then the total: 2 of 5 tasks gives {2, 5}.
  return {static_cast<int>(done), static_cast<int>(children.size())};
}

// --- Its tasks

void KeldPlayerAchieveData::RefreshTaskBag() {
  // Emptied first, so slots without a task stay "null". With two open tasks the third slot is
  // empty.
  AchieveTaskBag.fill(None);
  std::vector<std::string> open;
  for (auto& [id, child] : ChildAchieveDic)
    if (!child->CheckDone()) open.push_back(id);
  int slots = static_cast<int>(AchieveTaskBag.size()), count = static_cast<int>(open.size());
  if (count > slots) {
    // Positions in the list of open tasks, not ids.
    auto picked = Utils::GetRandomFromList(slots, count);
    for (int i = 0; i < slots; ++i) AchieveTaskBag[i] = open[picked[i]];
  } else {
    std::copy(open.begin(), open.end(), AchieveTaskBag.begin());
  }
}

void KeldPlayerAchieveData::RefreshTimeData(int gameday) {
  int days = gameday - ForceTaskRefreshTime;
  if (days < ForceTaskRefreshDay) return;
  // Keeps the 30-day rhythm even when days were skipped. Last refresh on day 100, now day 165: 65
  // days have passed, 65 % 30 = 5, so the refresh counts as day 160 and the next is due on day
  // 190.
  ForceTaskRefreshTime = gameday - days % ForceTaskRefreshDay;
  RefreshTaskBag();
}

int KeldPlayerAchieveData::ResidueRefreshDay() const {
  // With a refresh on day 160 and today 165, 160 + 30 - 165 leaves 25 days.
  return ForceTaskRefreshTime + ForceTaskRefreshDay - TimeTagTools::GetGameDay();
}

void KeldPlayerAchieveData::SetCurAchTask(const std::string& id) {
  // The id must belong to the rank's tasks; being in the bag is not required.
  if (!ChildAchieveDic.Has(id)) return tLog::LogError("Id错误：" + id);
  CurArchieveTask = id;
}

void KeldPlayerAchieveData::RemoveCurAchTask() {
  CurArchieveTask = None;
}

KeldPlayerAchieveData::Child KeldPlayerAchieveData::GetCurAchTask() const {
  // "null" is no key in the dictionary, so without a chosen task the result is an empty handle,
  // which InvestCurAchTask tests for.
  return ChildAchieveDic.Get(CurArchieveTask);
}

void KeldPlayerAchieveData::InvestCurAchTask() {
  auto task = GetCurAchTask();
  if (!task) return tLog::LogError("当前势力任务为空，不可提交");
  // The count is not compared with the goal here; callers ask the task's CheckComplete beforehand.
  task->SetDone();
  CurArchieveTask = None;
  // The bag is refilled only when nothing in it is left to do. Until then finished tasks keep
  // their slots.
  if (!CheckBagHasTask()) RefreshTaskBag();
}

std::vector<KeldPlayerAchieveData::Child> KeldPlayerAchieveData::GetBagTasks() const {
  std::vector<Child> tasks;
  for (auto& id : AchieveTaskBag)
    if (auto child = ChildAchieveDic.Get(id)) tasks.push_back(child);
  return tasks;
}

bool KeldPlayerAchieveData::CheckBagHasTask() const {
  auto tasks = GetBagTasks();
  return std::any_of(tasks.begin(), tasks.end(), [](auto& task) { return !task->CheckDone(); });
}

void KeldPlayerAchieveData::AchieveCount(const std::string& kind, int value) {
  // Points into the dictionary, so the result is written in place. From 3, a report of 2 makes
  // "trade" 5 but leaves "warfleet" at 3.
  auto* count = AchieveDic.Find(kind);
  if (!count) return LogFault("成就数据中不包含此Key：" + kind);
  // Levels of ships count by the best one.
  bool isBest = kind == "explorefleet" || kind == "businessfleet" || kind == "warfleet";
  *count = isBest ? std::max(*count, value) : *count + value;
}

}  // namespace KeldSea
