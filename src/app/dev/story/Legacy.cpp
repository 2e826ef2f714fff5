#include "app/dev/story/Legacy.h"

#include <algorithm>
#include <cstdio>

#include "app/Options.h"
#include "app/dev/simulation/Simulation.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "engine/scene/Resources.h"
#include "engine/script/Script.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldEquipTools.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/TheGame.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldTaskMgr.h"
#include "net/accounts/KeldSaveMgr.h"
#include "net/transport/KeldNetMgr.h"

namespace KeldSea {
namespace {

constexpr int LongestGame = 20 * 365;  // in days, as the next
constexpr int LongestSaving = 365;     // an hour and a half of play

Json legacy;

// "2108,3,8,12,e1002,e3002"
Outfit ReadOutfit(const std::string& text) {
  if (text.empty()) return {};
  auto words = Split(text, ',');
  if (words.size() < 4) throw ParseError("--fleet needs a ship, how many, their level and their captains'");
  return {words[0], ParseInt(words[1]), ParseInt(words[2]), ParseInt(words[3]), {words.begin() + 4, words.end()}};
}

// Of the region into which the task leads; 0 for any other task.
int RankAskedBy(const std::string& task) {
  auto trigger = Split(KeldConfig::KXMainTaskCfg[task].Str("type"), ',');
  if (ParseInt(trigger[0]) != static_cast<int>(TaskTriggerType::EnterSea)) return 0;
  return KeldConfig::KXRegionCfg[World().GetSeaById(trigger.at(1))->AreaId].Int("condition");
}

// What the steward has still to bring about before he begins to save; empty when nothing.
std::string StillToDo(const Restraint& restraint, const Outfit& outfit) {
  auto& fame = *KeldPlayerAchieveData::me;
  if (std::string task = KeldTaskMgr::me->GetCurMainTaskId(); task != restraint.Task) return "task " + task;
  if (fame.GetCurARchieveLv() < restraint.Rank) {
    for (auto& [id, deed] : fame.ChildAchieveDic)
      if (!deed->CheckComplete()) return "fame task " + id;
    if (fame.GetCurARchieveLv() + 1 < restraint.Rank) return "rank " + fame.NextAchieve;
    if (KeldForceData::Me->Fame.Cur < KeldConfig::KXRankCfg[fame.NextAchieve].Int("fame")) return "fame";
  }
  auto home = KeldGameUtils::GetMainPortData();
  auto yard = home->GetBuilding(PortBuildingCfg::BuildingShipyard);
  if (MyFleet().GetMaxShipCount() < outfit.Count) return "an office for so many ships";
  if (outfit.Count > 0 && !KeldShipDataTools::CheckShipUnlock(outfit.Ship, yard->Lv)) return "a yard for the ship";
  for (auto& piece : outfit.Equipment)
    if (!KeldEquipTools::CheckEquipUnlock(piece, *yard)) return "a yard for " + piece;
  return {};
}

// In the home port, ready to sail.
Json HandOver() {
  MyFleet().Repair();
  MyFleet().SetMaxSailor();
  World().SetCurSea(KeldGameUtils::GetPortMapId(KeldConfig::MainPort));
  Json save = Game().SaveToJson();
  save["scene"] = Json::Object({{"name", "KeldPortScene"}, {"portid", KeldConfig::MainPort}});
  return Json::Object({{"mini", Game().SaveMini()},
                       {"save", save},
                       {"anti", Json::Parse(KeldSaveMgr::GetSaveData()["anti"].AsString())},
                       {"prdata", Game().GetPlayerRoletData()}});
}

bool Inherit(const Script::Command&, std::vector<RawInput>&, std::string& why) {
  static bool isSent = false, isStored = false;
  if (!legacy.IsObject()) return why = "no --chapter was given", false;
  if (!std::exchange(isSent, true))
    KeldNetMgr::NetSave(
        legacy["mini"], legacy["save"], legacy["anti"], legacy["prdata"],
        [](const std::string& code, const Json&) { isStored = code == KeldNetMgr::SUCCESS; }, {});
  why = "the server has not taken the game";
  return isStored;
}

[[maybe_unused]] const bool inherits = Script::Add("inherit", "", "inherit", Inherit);

}  // namespace

bool Legacy::Prepare(Options& options) {
  const auto logLevel = std::exchange(tLog::LogLv, 0);
  Resources::Open(options.loop.assets);
  Simulation world(options.loop.seed ? options.loop.seed : 1);
  const Outfit outfit = ReadOutfit(options.fleet);
  Restraint restraint{options.chapter, RankAskedBy(options.chapter)};
  const int& day = KeldSeaDate::Me->GameLastDays;
  std::string missing;
  while (!(missing = StillToDo(restraint, outfit)).empty() && day < LongestGame) world.Day(restraint);

  const int ready = day;
  restraint.Saves = true;
  if (missing.empty())
    while (!(missing = Steward::Buy(outfit)).empty() && day < ready + LongestSaving) world.Day(restraint);
  if (missing.empty()) missing = StillToDo(restraint, outfit);
  std::printf("Before %s: the steward has played for %d minutes, then saved for %d; the fleet's power is %d.\n",
              options.chapter.c_str(), ready * KeldSeaDate::DayLong / 60,
              (day - ready) * KeldSeaDate::DayLong / 60, KeldFleetCaculator::CalculateFleetPower(MyFleet()));
  std::printf("He holds");
  for (const char* mat : {"6601", "6101", "6102", "6103", "6104", "1011", "1013", "2011", "2012", "2013", "1014"})
    std::printf(" %s,%d", mat, KeldGameUtils::GetMatCount(mat));
  std::printf("\n");
  if (!missing.empty()) return std::printf("He still lacks %s.\n", missing.c_str()), false;
  legacy = HandOver();
  options.loop.date = Simulation::Now();
  tLog::LogLv = logLevel;
  return true;
}

}  // namespace KeldSea
