/*
 * Puts the achievement rules over KeldPlayerAchieveData, which holds the counts and the child
 * achievements. Deeds come in through AchieveCount, which also finishes the current task when they
 * complete it. GetAchieveCount answers the other way, reading some kinds live from other game data
 * and the rest from the stored counts.
 */
#include "game/task/KeldAchieveTools.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/fleet/ShipBuildLine.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/trade/TradeFleetData.h"

namespace KeldSea {

static KeldPlayerAchieveData& Mine() {
  return *KeldPlayerAchieveData::me;
}

// Completion is compared before and after the count, so a task that was already complete is not
// finished a second time.
void KeldAchieveTools::AchieveCount(const std::string& kind, int value) {
  auto task = Mine().GetCurAchTask();
  bool wasComplete = task && task->CheckComplete();
  Mine().AchieveCount(kind, value);
  if (task && task->CheckComplete() != wasComplete) Mine().ChangeCurTaskState(KeldTaskState::Finish);
}

const Dic<std::string, std::string> KeldAchieveTools::EventOfKind = {
    {"monster", KeldConfig::SailEvent_Monster},
    {"mermaid", KeldConfig::SailEvent_MRock},
    {"trock", KeldConfig::SailEvent_TRock},
    {"rob", KeldConfig::SailEvent_Pirate},
    {"storm", KeldConfig::SailEvent_StormIsland}};

// The meaning of pid depends on the kind: it is passed on for "buildship", parsed as a difficulty
// for sea events, and ignored otherwise.
int KeldAchieveTools::GetAchieveCount(const std::string& kind, const std::string& pid) {
  if (kind == "business") return static_cast<int>(TradeFleetData::me->GetTeamShipKeys().size());
  if (kind == "invest") return KeldForceTools::GetMyNationPort();
  if (kind == "buildship") return ShipBuildLine::me->GetShipBuildCount(pid);
  if (EventOfKind.Has(kind)) return GetCopyLvConunt(kind, ParseInt(pid));
  return Mine().AchieveDic.Get(kind);
}

// Answers 1 or 0, not a number of events. With recorded variants of diff 1 and 3, lv 2 gives 1 and
// lv 4 gives 0; a serial that the table lacks is passed over.
int KeldAchieveTools::GetCopyLvConunt(const std::string& kind, int lv) {
  std::string event = EventOfKind.Get(kind);
  auto* records = KeldWorldData::me->CopyLsDic.Find(event);
  if (!records) return 0;
  auto& variants = KeldConfig::KXEventCfgDic[event];
  return std::any_of(records->begin(), records->end(), [&](auto& sid) {
    auto* row = variants.Find(sid);
    return row && row->Int("diff") >= lv;
  });
}

bool KeldAchieveTools::CheckAchieveComplete() {
  return Mine().CheckComplete();
}
bool KeldAchieveTools::CheckAchieveDone() {
  return Mine().CheckDone();
}

// Done is asked first, so the row of NextAchieve is read only while a rank is left.
bool KeldAchieveTools::CheckAchieveUpgrade() {
  if (CheckAchieveDone()) return false;
  return KeldForceData::Me->Fame.Cur >= KeldConfig::KXRankCfg[Mine().NextAchieve].Int("fame") &&
         CheckAchieveComplete();
}

void KeldAchieveTools::SetAchieveDone() {
  Mine().Upgrade();
}

void KeldAchieveTools::GetChildAchReward(KeldChildAchData& child) {
  if (child.CheckDone()) return tLog::LogError("已完成成就，无法重复获取");
  KeldGameUtils::GetMats(KeldGameUtils::GetMatsDic(KeldConfig::KXCAchieveCfg[child.Id].Str("normal")), true);
}

void KeldAchieveTools::GetAchieveReward() {
  if (CheckAchieveDone()) return tLog::LogError("称号已满级，无法继续领取");
  if (!CheckAchieveComplete()) return tLog::LogError("有未完成任务，无法领取");
  KeldGameUtils::GetMats(KeldGameUtils::GetMatsDic(KeldConfig::KXRankCfg[Mine().NextAchieve].Str("reward")),
                         true);
}

std::vector<KeldAchieveTools::Child> KeldAchieveTools::GetSortedAchieveData() {
  auto children = Mine().ChildAchieveDic.Values();
  // Claimable children come first (0), then unfinished (1), then done (2). The stable sort keeps
  // the dictionary's order within a group.
  auto group = [](const Child& child) { return child->CheckDone() ? 2 : child->CheckComplete() ? 0 : 1; };
  std::stable_sort(children.begin(), children.end(), [&](auto& a, auto& b) { return group(a) < group(b); });
  return children;
}

}  // namespace KeldSea
