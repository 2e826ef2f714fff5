#include "app/dev/story/Legacy.h"

#include <cstdio>
#include <fstream>
#include <optional>
#include <sstream>
#include <utility>

#include "app/Options.h"
#include "app/dev/simulation/Simulation.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Time.h"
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
constexpr int LongestSaving = 300;     // an hour and a quarter of play

Json legacy;

// The first task of each chapter, and the fleet for it.
Dic<std::string, Outfit> ReadOutfits(const std::string& file) {
  std::ifstream in(file);
  if (!in) throw ParseError("--fleets: " + file + " cannot be read");
  Dic<std::string, Outfit> outfits;
  for (std::string line; std::getline(in, line);) {
    if (line.empty() || line[0] == '#') continue;
    std::istringstream words(line);
    std::string task;
    Outfit outfit;
    if (!(words >> task >> outfit.Count >> outfit.Ship >> outfit.Level >> outfit.CaptainLevel))
      throw ParseError(file + ": expected a task, how many ships, which, and two levels: " + line);
    for (std::string piece; words >> piece;) outfit.Equipment.push_back(piece);
    outfits.Set(task, outfit);
  }
  return outfits;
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
  if (!KeldShipDataTools::CheckShipUnlock(outfit.Ship, yard->Lv)) return "a yard for the ship";
  for (auto& piece : outfit.Equipment)
    if (!KeldEquipTools::CheckEquipUnlock(piece, *yard)) return "a yard for " + piece;
  return {};
}

// False when he does not get there, or has to save for too long.
bool PlayUpTo(Simulation& world, const std::string& task, const Outfit& outfit) {
  auto minutes = [](int days) { return days * KeldSeaDate::DayLong / 60; };
  const int& day = KeldSeaDate::Me->GameLastDays;
  Restraint restraint{task, RankAskedBy(task)};
  std::string missing;
  Dic<std::string, int> waited;  // days at the gate, by what was missing
  while (!(missing = StillToDo(restraint, outfit)).empty() && day < LongestGame) {
    if (KeldTaskMgr::me->GetCurMainTaskId() == task) ++waited[missing];
    world.Day(restraint);
  }
  const int ready = day;
  restraint.Saves = true;
  if (missing.empty())
    while (!(missing = Steward::Buy(outfit)).empty() && day < ready + LongestSaving) world.Day(restraint);
  MyFleet().Repair();
  MyFleet().SetMaxSailor();
  std::printf("Before %s: %d minutes played, %d more saved up; power %d\n", task.c_str(), minutes(ready),
              minutes(day - ready), KeldFleetCaculator::CalculateFleetPower(MyFleet()));
  for (auto& [what, days] : waited)
    std::printf("  at the gate for %d minutes: %s\n", minutes(days), what.c_str());
  if (missing.empty()) return true;
  std::printf("The steward still lacks %s. He holds", missing.c_str());
  for (const char* mat : {"6601", "6101", "6102", "6103", "6104", "1011", "1013", "2011", "2012", "2013"})
    std::printf(" %s,%d", mat, KeldGameUtils::GetMatCount(mat));
  return std::printf("\n"), false;
}

// In the home port, ready to sail.
Json HandOver() {
  MyFleet().SupplyAll();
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
    KeldNetMgr::NetSave(legacy["mini"], legacy["save"], legacy["anti"], legacy["prdata"],
                        [](const std::string& code, const Json&) { isStored = code == KeldNetMgr::SUCCESS; },
                        {});
  why = "the server has not taken the game";
  return isStored;
}

// For a steward who goes on from here, so that chapters can be played in a row.
bool HandOn(const Script::Command& command, std::vector<RawInput>&, std::string& why) {
  Json game = HandOver();
  game["date"] = Time::UnixSeconds();
  why = command.words[0] + " cannot be written";
  return static_cast<bool>(std::ofstream(command.words[0]) << game.Write());
}

Json Read(const std::string& file) {
  std::ifstream in(file);
  if (!in) throw ParseError("--onward: " + file + " cannot be read");
  std::ostringstream text;
  text << in.rdbuf();
  return Json::Parse(text.str(), file);
}

[[maybe_unused]] const bool inherits =
    Script::Add("inherit", "", "inherit", Inherit) && Script::Add("hand-on", "w", "hand-on FILE", HandOn);

}  // namespace

bool Legacy::Prepare(Options& options) {
  const auto logLevel = std::exchange(tLog::LogLv, 0);
  Resources::Open(options.loop.assets);
  const bool goesOn = !options.onward.empty();
  std::optional<Simulation> world;
  goesOn ? world.emplace(Read(options.onward)) : world.emplace(options.loop.seed ? options.loop.seed : 1);
  for (auto& [task, outfit] : ReadOutfits(options.fleets)) {
    if (goesOn && task != options.chapter) continue;
    if (!PlayUpTo(*world, task, outfit)) return false;
    if (task != options.chapter) continue;
    legacy = HandOver();
    options.loop.date = Simulation::Now();
    tLog::LogLv = logLevel;
    return true;
  }
  throw ParseError("No chapter of " + options.fleets + " begins with " + options.chapter);
}

}  // namespace KeldSea
