// The script commands, and what each kind of task asks of the player.
#include "app/dev/story/StoryPlayer.h"

#include <cstdio>
#include <utility>

#include "app/dev/story/Glance.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "engine/scene/Time.h"
#include "engine/script/Seen.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/TheGame.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldTaskMgr.h"
#include "net/accounts/CentralClock.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

bool StoryPlayer::Play(const std::string& task, Events& events, std::string& why) {
  bool isFree = IsFree_(events);
  why = "the story stands at " + task_ + " (" + doing_ + ")";
  if (isFree && task_ == task) return true;
  if (!isFree) return false;
  std::string before = doing_;
  Pursue_();
  if (doing_ != before) tLog::Log("The player is " + doing_);
  return false;
}

bool StoryPlayer::Save(Events& events, std::string& why) {
  why = "the game has not been saved";
  if (!IsFree_(events)) return false;
  if (std::exchange(isSaved_, false)) return true;
  if (BeIn_(KeldGameUtils::IsInPort() ? KeldGameUtils::GetInPortId() : KeldConfig::MainPort) && BeOutdoors_())
    Reach_("SaveNpc/SaveNpc/Pot/Canvas/Button");
  return false;
}

bool StoryPlayer::IsFree_(Events& events) {
  events_ = &events;
  if (!drag_.empty()) return events.push_back(drag_.front()), drag_.pop_front(), false;
  if (Lift_(events) || !KeldTaskMgr::me || Time::Real() - lookedAt_ < Pace) return false;
  lookedAt_ = Time::Real();
  Notice_();
  bool isAbout = KeldGameUtils::IsInPort() ||
                 (KeldSeaMain::me && !KeldSeaMain::me->TimerPause && KeldUIManager::IsUIEmpty());
  if (Answer_(Glance()) || !isAbout) busyAt_ = Time::Real();
  return Time::Real() - busyAt_ > Calm;
}

// Another scene, or another task. Each task that is done gets a line.
void StoryPlayer::Notice_() {
  const std::string& shown = Global::Main->sceneMgr->CurSceneName;
  if (std::string scene = shown + World().CurSeaId; scene != scene_) {
    scene_ = scene;
    battles_ += shown.find("Battle") != std::string::npos;
    if ((IsNewcomer ? lost_ : battles_) > MostBattles)
      Script::Me().Fail("task " + task_ + " takes battle after battle");
    isPlaced_ = isCrossing_ = false;
    supplies_.Clear(), repairs_ = 0;
    planned_ = -100, busyAt_ = Time::Real();
  }
  const bool isLost = !Seen::ByPath("Title/Lose").empty() || !Seen::ByPath("root/LossTitleBG").empty();
  if (!std::exchange(isLost_, isLost) && isLost) ++lost_, lostAt_ = Time::Real();
  std::string task = KeldTaskMgr::me->GetCurMainTaskId();
  if (task == task_) return;
  if (!task_.empty())
    std::printf("Task %s: %.0f s, %d battles, %d lost; power %d, hulls %.0f%%, gold %d\n", task_.c_str(),
                Time::Real() - taskAt_, battles_, lost_, KeldFleetCaculator::CalculateFleetPower(MyFleet()),
                100 * MyFleet().GetEdtAmount().GetRealRat(), KeldGameUtils::GetMatCount(KeldConfig::GoldID));
  task_ = task, taskAt_ = busyAt_ = Time::Real(), battles_ = lost_ = 0;
  isPlaced_ = false, planned_ = -100;
  wantedEvent_.clear();
}

void StoryPlayer::Pursue_() {
  auto& task = *KeldTaskMgr::me->MainTask;
  Words trigger = Split(Split(task.GetTriggerInfo(), '#')[0], ',');
  trigger.resize(4);
  const std::string& place = trigger[1];
  hunting_ = false;
  if (IsNewcomer && KeepHouse_()) return;
  if (KeldGameUtils::IsInPort()) haven_.clear();
  if (!CutsShort && !KeldGameUtils::IsInPort() && IsWorn_()) {
    if (haven_.empty()) haven_ = IsNewcomer ? NearestHaven_() : KeldConfig::MainPort;
    return SailTo_(haven_);
  }
  if (CutsShort && Game().PlayerRoleData->Wallet < 2) return doing_ = "waiting for wallets", Wait_(3600);
  if (CutsShort && !task.CheckConditions()) {
    doing_ = "waiting until " + task.GetConditions() + " holds";
    return Steward::Expand(), Wait_(3600);
  }
  if (IsNewcomer && !task.CheckConditions()) return EarnRank_();
  switch (static_cast<TaskTriggerType>(ParseInt(trigger[0]))) {
    case TaskTriggerType::EnterPort:  // whoever is there already comes out of a building, or comes again
      if (BeIn_(place) && BeOutdoors_()) Leave_();
      return;
    case TaskTriggerType::ExitPort:
      if (BeIn_(place)) Leave_();
      return;
    case TaskTriggerType::TriggerPort:
      return SailTo_(place);
    case TaskTriggerType::EnterBuilding:  // one that is too small, and dear, has to wait
      if (IsNewcomer && !KeldGameUtils::CheckMats(Steward::AskedBuilding())) return EarnRank_();
      return Visit_(place, trigger[2], trigger[3].empty() ? 1 : ParseInt(trigger[3]));
    case TaskTriggerType::EnterSea:
      return CrossInto_(place);
    case TaskTriggerType::SeaBattleWin:
      if (trigger[2] != "1") break;
      if (IsNewcomer && place == "9999") return DoDeed_("pirate", 0) ? void() : LookRound_();
      return Hunt_(place == "9999" ? World().CurSeaId : place);
    case TaskTriggerType::LandBattleWin:
      if (place == "9999") return ExploreAny_();
      break;
    case TaskTriggerType::SeaEventWin:
      return Meet_(place, trigger[2]);
    case TaskTriggerType::Trade:
      return Trade_(trigger[2].empty() ? 0 : ParseFloat(trigger[2]));
    default:
      break;
  }
  doing_ = "nobody has taught the player " + task.GetTriggerInfo();
}

// Low spirits weaken him ashore, and any port lifts them.
bool StoryPlayer::IsWorn_() const {
  return MyFleet().GetEdtAmount().GetRealRat() < 0.8f || MyFleet().GetSailorAmount().GetRealRat() < 0.6f ||
         MyFleet().MoraleAmount->GetRealRat() < 0.7f ||
         KeldFleetCaculator::CalculateMaxShippingDay(MyFleet()) < 15;
}

void StoryPlayer::Wait_(long long seconds) {
  if (!CutsShort) return;
  Time::Skip(seconds);
  CentralClock::CheckServerTime();
  busyAt_ = Time::Real();
}

namespace {

StoryPlayer storyPlayer;

[[maybe_unused]] const bool playsTheStory =
    Script::Add("story", "ws", "story TASK [seconds]",
                [](auto& command, auto& events, auto& why) {
                  return storyPlayer.Play(command.words[0], events, why);
                }) &&
    Script::Add("save", "s", "save [seconds]",
                [](auto&, auto& events, auto& why) { return storyPlayer.Save(events, why); }) &&
    Script::Add("shortcuts", "", "shortcuts",
                [](auto&, auto&, auto&) { return storyPlayer.CutsShort = true; }) &&
    Script::Add("newcomer", "", "newcomer",
                [](auto&, auto&, auto&) { return storyPlayer.IsNewcomer = true; });

}  // namespace
}  // namespace KeldSea
