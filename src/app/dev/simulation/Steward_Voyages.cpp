// The player's own fleet: it finds seas and ports, beats pirates and monsters, lands, and follows the story.
#include <algorithm>
#include <tuple>

#include "app/dev/simulation/Steward.h"
#include "battle/sea/KeldDropManager.h"
#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldPortCalculator.h"
#include "game/fleet/KeldShipDataCalculator.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldDiscoveryTools.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/task/KeldTaskMgr.h"

namespace KeldSea {

// The nearest port that fits.
template <class Test>
static Shared<KeldPortData> Nearest(Test test) {
  Shared<KeldPortData> nearest;
  int best = 0;
  std::string home = KeldGameUtils::GetPortMapId(KeldConfig::MainPort);
  for (auto& port : World().GetAllPorts()) {
    if (!test(*port)) continue;
    int distance = KeldGameUtils::GetMapDis(home, port->PortMap);
    if (!nearest || distance < best) nearest = port, best = distance;
  }
  return nearest;
}

void Steward::Discover_() {
  auto port = Nearest([](auto& p) { return !p.CheckVisited() && IsOpen_(p.PortMap); });
  if (port) Visit_(*port);
  KeldGameEvent::OnPickFloating();
}

void Steward::Visit_(KeldPortData& port) {
  auto sea = World().GetSeaById(port.PortMap);
  if (!sea->CheckVisited()) KeldGameEvent::OnDiscoverNewRegion(*sea);
  World().SetCurSea(port.PortMap);
  if (port.CheckVisited()) return;
  port.SetVisited();
  Fame_("1004");
  KeldAchieveTools::AchieveCount("findport", 1);
}

// Pirates on the way: some planks, some loot.
void Steward::Fight_() {
  auto& fleet = *KeldPlayerGameData::Me->FleetData;
  KeldGameUtils::GetMats(KeldDropManager::GetFleetDrop("1", 1), false);
  KeldGameEvent::SeaBattleWinComplete("1", World().CurSeaId);
  fleet.LossSta(fleet.GetEdtAmount().Max / 50);
  if (fleet.GetEdtAmount().GetRealRat() < 0.7f) Repair_(fleet.GetShipDatas(), RepairCostType::GoldWood);
}

static bool IsAsked(const KXEventData& event) {
  return std::ranges::any_of(KeldPlayerAchieveData::me->ChildAchieveDic.Values(), [&](auto& deed) {
    return !deed->CheckComplete() && KeldAchieveTools::EventOfKind.Get(deed->Type) == event.ID &&
           event.GetDiffLv() >= ParseInt(deed->Pid);
  });
}

// What his next rank asks for, or else a kind that he doesn't know yet: the hardest that he dares.
void Steward::SeaEvent_(const std::string& kind) {
  Shared<KXEventData> chosen;
  auto worth = [](auto& event) {
    return std::tuple(IsAsked(event), !event.CheckRecoder(), event.GetDiffLv());
  };
  int dares = 6 + 5 * KeldPlayerAchieveData::me->GetCurARchieveLv();
  for (auto& event : World().GetAllEvents()) {
    if (event->CheckIsDone() || event->GetDiffLv() > dares || !IsOpen_(event->GetMapId())) continue;
    if (!kind.empty() && event->ID != kind) continue;
    if (!chosen || worth(*event) > worth(*chosen)) chosen = event;
  }
  if (!chosen || !Pay_(KeldSeaEventsTools::GetKXEventCost(chosen->ID))) return;
  chosen->Dnoe();
  if (chosen->ID == KeldConfig::SailEvent_MRock) KeldGameEvent::OnMRockDone(chosen);
  if (chosen->ID == KeldConfig::SailEvent_TRock) KeldGameEvent::OnTRockDone(chosen);
  if (chosen->ID == KeldConfig::SailEvent_StormIsland) KeldGameEvent::OnEventStormDone(chosen);
  if (chosen->ID == KeldConfig::SailEvent_Pirate) KeldGameEvent::OnEventPirateDone(chosen);
  if (chosen->ID == KeldConfig::SailEvent_Monster) KeldGameEvent::OnDefeatMonster(chosen);
  KeldGameUtils::GetMats(
      KeldDropManager::GenerateDrop(Split(KeldSeaEventsTools::GetEventDropInfo(*chosen), ';')), false);
}

// Only the ruins of ports bring fame and discoveries. Villages wait until his next rank asks for them.
void Steward::Land_() {
  auto village = Nearest(
      [](auto& p) { return p.CheckVisited() && !p.CheckBuildComplete() && !p.CheckExploreComplete(); });
  auto ruins =
      Nearest([](auto& p) { return p.CheckVisited() && p.CheckBuildComplete() && !p.CheckPortExplored(); });
  const bool wantsVillages =
      (IsAsked_("landexplore") || IsAsked_("buildvillage")) && !IsAsked_("explore") && !IsAsked_("discovery");
  if (village && (wantsVillages || !ruins)) {
    if (!Pay_({{KeldConfig::WalletId, -1}})) return;
    village->SetExplored();
    KeldAchieveTools::AchieveCount("landexplore", 1);
    KeldGameUtils::GetMats(KeldDropManager::GetKXLandDrop(village->PortId), false);
  } else if (ruins) {
    if (!Pay_({{KeldConfig::WalletId, -2}})) return;
    ruins->SetPortExploreComplete();
    Fame_("1006");
    KeldAchieveTools::AchieveCount("explore", 1);
    KeldGameUtils::GetMats(KeldDropManager::GetKXPortDrop(ruins->PortId), false);
    if (!ruins->DiscoverObj.empty()) KeldDiscoveryTools::TakePortDiscovery(ruins->PortId);
  }
}

// Villages become ports, and ports without a master are asked to join.
void Steward::Ports_() {
  const bool asksForVillages = IsAsked_("buildvillage");
  bool hasRoom = KeldForceTools::CheckAddNation();
  if (!hasRoom && !asksForVillages) return;
  auto isFree = [](auto& p) {
    return p.CheckVisited() && p.Nation == KeldConfig::NationNon && p.WarState == PortWarState::Normal;
  };
  auto invested =
      Nearest([&](auto& p) { return isFree(p) && p.CheckBuildComplete() && p.CheckPortHasInvesed(); });
  if (invested && hasRoom) KeldForceTools::ChangeMyNationPort(*invested);

  auto all = World().GetAllPorts();
  if (std::any_of(all.begin(), all.end(),
                  [](auto& p) { return p->CheckVillageIsBuilding() || p->CheckPortIsInvesting(); }))
    return;
  const std::string scarce = ScarceMine_();
  auto isOpen = [&](auto& p) {
    return isFree(p) && (p.CheckBuildComplete() ? !asksForVillages : p.CheckExploreComplete());
  };
  auto port = Nearest([&](auto& p) { return isOpen(p) && p.Mine == scarce; });
  if (!port) port = Nearest(isOpen);
  if (!port || !Pay_(KeldGameUtils::ChangeUseMat(
                   KeldGameUtils::GetMatsDic(KeldPortCalculator::GetPortInvestNeed(*port)))))
    return;
  if (port->CheckBuildComplete()) return port->SetInvestDay();
  port->SetBuildDay();
  KeldGameEvent::OnBuildPort();
}

// --- The story

// The sea where the current task leads; empty when it can be done anywhere.
static std::string SeaOfTask(const std::vector<std::string>& trigger) {
  if (trigger.size() < 2 || trigger[1] == "9999") return {};
  switch (static_cast<TaskTriggerType>(ParseInt(trigger[0]))) {
    case TaskTriggerType::EnterPort:
    case TaskTriggerType::ExitPort:
    case TaskTriggerType::TriggerPort:
    case TaskTriggerType::EnterBuilding:
      return KeldGameUtils::GetPortMapId(trigger[1]);
    case TaskTriggerType::EnterSea:
    case TaskTriggerType::SeaBattleWin:
    case TaskTriggerType::LandBattleWin:
    case TaskTriggerType::SeaEventWin:
      return trigger[1];
    default:
      return {};
  }
}

void Steward::Story_() {
  auto& story = *KeldTaskMgr::me;
  auto task = story.MainTask;
  auto trigger = Split(Split(task->GetTriggerInfo(), '#')[0], ',');
  std::string sea = SeaOfTask(trigger);
  if (task->NextTask == task->Id || !task->CheckConditions() || (!sea.empty() && !IsOpen_(sea))) return;
  if (!sea.empty() && sea != trigger[1]) Visit_(*World().GetPortData(trigger[1]));
  if (trigger.size() > 3 && trigger[0] == ToText(static_cast<int>(TaskTriggerType::EnterBuilding))) {
    auto building = World().GetPortData(trigger[1])->GetBuilding(trigger[2]);
    if (!building || building->Lv < ParseInt(trigger[3])) return;
  }
  // What the story gives, without its battles.
  std::string gifts;
  for (auto& gift : Split(task->GetGiftsInfo(), '/')) {
    auto type = static_cast<TaskGiftType>(ParseInt(Split(gift, ',')[0]));
    if (type != TaskGiftType::EnterSeaBattle && type != TaskGiftType::EnterLandBattle)
      gifts += (gifts.empty() ? "" : "/") + gift;
  }
  story.OnMainTaskTalkEnd(task, gifts.empty() ? "0" : gifts, {});
}

}  // namespace KeldSea
