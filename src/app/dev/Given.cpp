// The script command `given`: lets a journey begin with what would take hours of play to come about.
#include "app/dev/Given.h"

#include <stdexcept>

#include "config/KeldConfig.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Number.h"
#include "engine/script/Script.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/FactionAIBase.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/KeldDiscoveryData.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldMapDataGenerator.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/sea/KeldWeatherData.h"
#include "game/sea/scene/KeldNpcTradeFleet.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/sea/scene/KeldSeaView.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/task/KeldTaskMgr.h"

namespace KeldSea::Given {

Shared<KeldShipData> Commanded(const std::string& shipId, const std::string& captain, SailorAllotType post) {
  auto ship = std::make_shared<KeldShipData>(shipId);
  Game().GainCap(captain);
  Game().GetMySailorData(captain)->SetOccupy(std::make_shared<SailorAllotData>(post));
  ship->SetCap(captain);
  ship->BuildData();
  ship->Repair();
  return ship;
}

void Siege(const std::string& nationId, const std::string& port) {
  auto nation = FactionManager::me->GetFactionObj(nationId);
  World().GetPortData(port)->SetVisited();
  auto fleet = nation->AI->SelectAtkWarFleetData(port);
  fleet->SetDispatchBattle(std::make_shared<BattleTeamDispatchData>(
      E_DispatchType::DispatchPort, nation->OwnPorts.at(0), port, TimeTagTools::GetGameDay(), 0));
  nation->SendWarFleet(fleet);
  fleet->NpcFleetDataUpdate();
}

void RaiseOffice() {
  KeldGameUtils::GetMainPortData()->GetBuilding(PortBuildingCfg::BuildingCommand)->LevelUp();
  KeldForceData::Me->LevelUp();
}

namespace {

using Words = const std::vector<std::string>&;

void Discoveries(Words ids) {
  for (auto& id : ids)
    KeldForceData::Me->AddDiscovery(std::make_shared<KeldDiscoveryData>(KeldConfig::KXDiscoveryCfg[id].Id()));
}

// The governor's office at that level.
void Office(Words words) {
  while (KeldForceData::Me->Level < ParseInt(words.at(0))) RaiseOffice();
}

// More ships for the exploring fleet, with their captains and full crews.
void Ships(Words words) {
  MyFleet().SetMaxShipCount(KeldConfig::MaxFleetShipNum);
  for (size_t i = 0; i + 1 < words.size(); i += 2) {
    auto ship = Commanded(words[i], words[i + 1], SailorAllotType::ExploreFleet);
    ship->SetSailorCount(ship->SailorAmount.Max);
    MyFleet().SetShipFormation(Game().AddShip(ship), MyFleet().GetEmptyShipPos());
  }
}

template <class Value>
void Check(const Dic<std::string, Value>& known, const std::string& word) {
  if (!known.Has(word)) throw std::invalid_argument("nothing is known as " + word);
}

void Deeds(Words words) {
  Check(KeldPlayerAchieveData::me->AchieveDic, words.at(0));
  KeldAchieveTools::AchieveCount(words.at(0), ParseInt(words.at(1)));
}

void LastFameTask(Words words) {
  auto& tasks = KeldPlayerAchieveData::me->ChildAchieveDic;
  Check(tasks, words.at(0));
  for (auto& [id, task] : tasks)
    if (id != words.at(0)) task->SetDone();
  KeldPlayerAchieveData::me->RefreshTaskBag();
}

// The player holds that rank of fame.
void Rank(Words words) {
  KeldPlayerAchieveData::me->CurAchieve = words.at(0);
  KeldPlayerAchieveData::me->GetNextAchieve();
}

// The story has come as far as that main task.
void Task(Words words) {
  KeldTaskMgr::me->MainTask = std::make_shared<KeldMainTaskObj>(words.at(0));
  KeldTaskMgr::me->UpdateCompleteMainTaskList();
}

void Relation(Words words) {
  FactionManager::me->GetFactionObj(words.at(0))->SetRelationNum(ParseInt(words.at(1)));
}

// Of those that are still there.
Shared<KXEventData> EasiestEvent(const std::string& kind) {
  Shared<KXEventData> easiest;
  for (auto& event : World().GetAllEvents())
    if (event->ID == kind && !event->CheckIsDone() && (!easiest || event->GetDiffLv() < easiest->GetDiffLv()))
      easiest = event;
  return easiest;
}

// The easiest event of each kind has been won once.
void Events(Words kinds) {
  for (auto& kind : kinds) World().SetRecordCopy(*EasiestEvent(kind));
}

// Likewise, and it is gone from the sea.
void Beaten(Words kinds) {
  for (auto& kind : kinds) {
    auto event = EasiestEvent(kind);
    event->Dnoe();
    World().SetRecordCopy(*event);
  }
}

// The fleet touches the easiest event of that kind, wherever it lies.
void Meeting(Words words) {
  KeldGameEvent::TriggerEvent(EasiestEvent(words.at(0)));
}

void SiegeOf(Words words) {
  Siege(words.at(0), words.at(1));
}

// Beside the player's fleet.
void Merchants(Words nations) {
  for (auto& nation : nations) {
    Vector2 here = KeldSeaMain::me->myFleet->GetPos(), there = here + Vector2{0, 2};
    auto record = KeldMapDataGenerator::CreatNationTFleet(nation);
    record->Lv = 1;
    KeldSeaMain::me->TradeFleets.push_back(KeldNpcTradeFleet::CreateMe(here, there, here, there, record));
  }
}

// The weather of that code comes up over the sea that the fleet is on.
void Weather(Words words) {
  const std::string& code = KeldConfig::KXWeatherCfg[words.at(0)].Id();
  KeldSeaMain::me->weatherData->SetWeather(code);
  KeldSeaMain::me->viewMgr->ChangeWeather(code);
}

// One ship with that captain and nobody else aboard.
void WarFleet(Words words) {
  auto team = std::make_shared<KeldBattleTeamData>();
  Game().BattleFleet->SetBattleTeam(0, team);
  auto ship = Commanded(words.at(0), words.at(1), SailorAllotType::BattleFleet);
  KeldBattleFleetTools::TeamSetShip(*team, 1, Game().AddShip(ship));
  ship->SetSailorCount(0);
}

bool Run(const Script::Command& command, std::vector<RawInput>&, std::string& why) {
  static const Dic<std::string, void (*)(Words)> kinds{{"discoveries", Discoveries},
                                                       {"office", Office},
                                                       {"ships", Ships},
                                                       {"deeds", Deeds},
                                                       {"last-fame-task", LastFameTask},
                                                       {"relation", Relation},
                                                       {"events", Events},
                                                       {"beaten", Beaten},
                                                       {"siege", SiegeOf},
                                                       {"merchants", Merchants},
                                                       {"weather", Weather},
                                                       {"war-fleet", WarFleet},
                                                       {"rank", Rank},
                                                       {"task", Task},
                                                       {"meeting", Meeting}};
  auto* bringAbout = kinds.Find(command.words[0]);
  if (!bringAbout) return why = "nothing is known as " + command.words[0], false;
  (*bringAbout)(Split(command.words[1], ' '));
  return true;
}

[[maybe_unused]] const bool added = Script::Add("given", "wt", "given WHAT WORDS", Run);

}  // namespace
}  // namespace KeldSea::Given
