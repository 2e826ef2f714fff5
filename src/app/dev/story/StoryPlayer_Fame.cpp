// The player as a newcomer: nobody has earned anything for him. He follows the story, keeps house when he
// comes home, and for his next title does what the fame officer asks for and sees the world.
#include <algorithm>
#include <functional>
#include <utility>

#include "app/dev/story/StoryPlayer.h"
#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "engine/scene/Time.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/sea/scene/KeldFloatingView.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "net/accounts/CentralClock.h"

namespace KeldSea {

static bool IsAtHome() {
  return KeldGameUtils::IsInPort() && KeldGameUtils::GetInPortId() == KeldConfig::MainPort;
}

// The open sea nearest to here that fits, or the nearest of the easiest region; empty when there is none.
template <class Test>
static std::string FindSea(Test test, bool isEasiest = false) {
  auto worth = [=](const KeldMapData& sea) {
    return std::pair(isEasiest ? KeldConfig::KXRegionCfg[sea.AreaId].Int("condition") : 0,
                     KeldGameUtils::GetMapDis(World().CurSeaId, sea.MapId));
  };
  Shared<KeldMapData> best;
  for (auto& [id, sea] : World().WorldMapDic)
    if (!sea->CheckLocked() && test(*sea) && (!best || worth(*sea) < worth(*best))) best = sea;
  return best ? best->MapId : "";
}

// Where a worn fleet is mended.
std::string StoryPlayer::NearestHaven_() {
  auto ports = World().GetVisitedPort();
  std::erase_if(ports, [](auto& port) {
    return !port->CheckBuildComplete() || port->WarState == PortWarState::Besieged ||
           KeldFactionTools::CheckPlayerEnemyPort(*port);
  });
  auto distance = [](auto& port) { return KeldGameUtils::GetMapDis(World().CurSeaId, port->PortMap); };
  return std::ranges::min(ports, {}, distance)->PortId;
}

// At every visit, and after a defeat. He plays for an hour in the evening.
bool StoryPlayer::KeepHouse_() {
  constexpr double Visit = 60, Evening = 3600;
  if (!IsAtHome()) return lostAt_ > wasHome_ && (BeIn_(KeldConfig::MainPort), true);
  if (Time::Real() - std::exchange(wasHome_, Time::Real()) > Visit) {
    const bool isLate = Time::Real() - evening_ > Evening;
    Steward::KeepHouse(isLate);
    if (isLate) {
      evening_ = Time::Real();
      Time::Skip(23 * 3600);
      CentralClock::CheckServerTime();
      Steward::KeepHouse(false);
    }
  }
  return false;
}

// The fame officer gives one task at a time. Of his offers the newcomer takes what he has done already.
bool StoryPlayer::TakeDeed_() {
  auto& fame = *KeldPlayerAchieveData::me;
  if (fame.GetCurAchTask()) return false;
  for (size_t i = 0; i < fame.AchieveTaskBag.size(); ++i)
    if (auto deed = fame.ChildAchieveDic.Get(fame.AchieveTaskBag[i]);
        deed && !deed->CheckDone() && deed->CheckComplete() &&
        Press_("ForceTaskItem[" + std::to_string(i + 1) + "]/Info/Button_Invest"))
      return true;
  return false;
}

// False when the title, or a task for it, waits at home.
bool StoryPlayer::SeekFame_() {
  constexpr double LongestVoyage = 600;
  auto& fame = *KeldPlayerAchieveData::me;
  auto deed = fame.GetCurAchTask();
  const bool isShort = KeldForceData::Me->Fame.Cur < KeldConfig::KXRankCfg[fame.NextAchieve].Int("fame");
  if (fame.CheckComplete() ? !isShort : !deed || deed->CheckComplete()) return false;
  if (!IsAtHome() && Time::Real() - wasHome_ > LongestVoyage) return BeIn_(KeldConfig::MainPort), true;
  if (!deed || !DoDeed_(deed->Type, ParseInt(deed->Pid))) LookRound_();
  return true;
}

// False for what is done at home, or can't be done today.
bool StoryPlayer::DoDeed_(const std::string& kind, int level) {
  if (kind == "findport" || kind == "findsea") return LookRound_(), true;
  if (kind == "landexplore") return ExploreAny_(), true;
  if (kind == "floating") {
    auto sea = FindSea([](auto& s) { return !s.Floatings.empty(); });
    if (sea.empty() || !BeOn_(sea)) return !sea.empty();
    Vector2 at = KeldSeaMain::me->myFleet->GetPos();
    auto distance = [=](auto& one) { return one ? Distance(one->GetPos(), at) : 1000; };
    auto& adrift = KeldSeaMain::me->Floatings;
    if (adrift.empty()) return false;
    doing_ = "fishing";
    return Approach_((*std::ranges::min_element(adrift, {}, distance))->GetPos(), nullptr), true;
  }
  if (kind == "pirate") {
    auto isThere = [](auto& fleet) { return !fleet->CheckDead() && !fleet->CheckForbid(); };
    auto sea = FindSea([&](auto& s) { return std::ranges::any_of(s.PirateFleets, isThere); }, true);
    return !sea.empty() && (Hunt_(sea), true);
  }
  if (kind == "explore" || kind == "discovery") {
    auto ports = World().GetAllPorts();
    std::erase_if(ports, [](auto& port) {
      return !port->CheckVisited() || !port->CheckBuildComplete() || port->CheckPortExplored();
    });
    if (ports.empty() || Game().PlayerRoleData->Wallet < 2) return false;
    auto distance = [](auto& port) { return KeldGameUtils::GetMapDis(World().CurSeaId, port->PortMap); };
    if (BeIn_(std::ranges::min(ports, {}, distance)->PortId) && BeOutdoors_())
      Reach_("PortExploreNpc/Adventure/Canvas/Button");
    return true;
  }
  if (std::string event = KeldAchieveTools::EventOfKind.Get(kind); !event.empty() && kind != "storm")
    return Dare_(event, level);
  return false;
}

// The easiest of its kind that is hard enough.
bool StoryPlayer::Dare_(const std::string& kind, int level) {
  Shared<KXEventData> easiest;
  for (auto& event : World().GetAllEvents())
    if (event->ID == kind && !event->CheckIsDone() && event->GetDiffLv() >= level &&
        !World().GetSeaById(event->GetMapId())->CheckLocked() &&
        (!easiest || event->GetDiffLv() < easiest->GetDiffLv()))
      easiest = event;
  if (!easiest || Game().PlayerRoleData->Wallet < 2) return false;
  wantedEvent_ = kind;
  if (BeOn_(easiest->GetMapId())) doing_ = "daring " + kind, Approach_(easiest->Pos, nullptr);
  return true;
}

// Ports and seas that he has not seen, the nearest first; then whom he dares to fight.
void StoryPlayer::LookRound_() {
  auto isNew = [](auto& port) { return !port->CheckVisited(); };
  auto sea = FindSea([&](auto& s) { return !s.CheckVisited() || std::ranges::any_of(s.AreaPorts, isNew); });
  if (sea.empty())
    return void(DoDeed_("pirate", 0) || Dare_(KeldConfig::SailEvent_TRock, 0) ||
                Dare_(KeldConfig::SailEvent_MRock, 0) || BeIn_(KeldConfig::MainPort));
  if (!BeOn_(sea)) return;
  Vector2 at = KeldSeaMain::me->myFleet->GetPos();
  auto ports = World().GetCurSeaData()->AreaPorts;
  std::erase_if(ports, std::not_fn(isNew));
  doing_ = "looking round";
  if (ports.empty()) return;
  Approach_(std::ranges::min(ports, {}, [=](auto& port) { return Distance(port->Pos, at); })->Pos, nullptr);
}

}  // namespace KeldSea
