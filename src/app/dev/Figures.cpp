#include "app/dev/Figures.h"

#include <cstdlib>

#include "core/Global.h"
#include "engine/base/Dic.h"
#include "engine/script/Script.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldTaskMgr.h"

namespace {

Dic<std::string, Figures::Count>& NamedFigures() {
  static Dic<std::string, Figures::Count> all;
  return all;
}

long long FigureOf(const std::string& word) {
  auto parts = Split(word, ':');
  parts.resize(2);
  if (auto* count = NamedFigures().Find(parts[0])) return (*count)(parts[1]);
  return KeldSea::KeldGameUtils::GetMatCount(word);
}

// Notes are kept in the environment, which a restart hands on to the new process.
std::string NoteKey(const std::string& word) {
  return "KELDSEA_NOTE_" + word;
}

// "12", ">12" or "<12".
bool FigureIs(long long figure, const std::string& wanted) {
  if (wanted[0] == '>') return figure > ParseLong(wanted.substr(1));
  if (wanted[0] == '<') return figure < ParseLong(wanted.substr(1));
  return figure == ParseLong(wanted);
}

bool IsGameOn(std::string& why) {
  why = "no game has begun";
  return KeldSea::KeldPlayerGameData::Me || Global::GameWorldData;
}

bool NoteFigure(const Script::Command& command, std::vector<RawInput>&, std::string& why) {
  if (!IsGameOn(why)) return false;
  return setenv(NoteKey(command.words[0]).c_str(), ToText(FigureOf(command.words[0])).c_str(), 1) == 0;
}

bool CheckFigure(const Script::Command& command, std::vector<RawInput>&, std::string& why) {
  if (!IsGameOn(why)) return false;
  long long figure = FigureOf(command.words[0]);
  if (command.name == "gained") {
    const char* noted = std::getenv(NoteKey(command.words[0]).c_str());
    if (!noted) return why = "it was never noted", false;
    figure -= ParseLong(noted);
  }
  why = "it is " + ToText(figure);
  return FigureIs(figure, command.words[1]);
}

KeldSea::KeldPortData& PortNamed(const std::string& id) {
  return *KeldSea::World().GetPortData(id);
}

[[maybe_unused]] const bool countsFigures =
    Script::Add("note", "w", "note FIGURE", NoteFigure) &&
    Script::Add("gained", "ww", "gained FIGURE N, >N or <N", CheckFigure) &&
    Script::Add("has", "ww", "has FIGURE N, >N or <N", CheckFigure) &&
    Figures::Add("durability", [](auto&) { return KeldSea::MyFleet().GetFlagShipData()->EdtAmount.Cur; }) &&
    Figures::Add(
        "power",
        [](auto&) { return KeldSea::KeldFleetCaculator::CalculateFleetPower(KeldSea::MyFleet()); }) &&
    Figures::Add("sailors", [](auto&) { return KeldSea::MyFleet().GetSailorAmount().Cur; }) &&
    Figures::Add("wallets", [](auto&) { return KeldSea::Game().PlayerRoleData->Wallet; }) &&
    Figures::Add("ships", [](auto&) { return KeldSea::Game().AllMyShips.Count(); }) &&
    Figures::Add(
        "hostile",
        [](auto& port) { return KeldSea::KeldFactionTools::CheckPlayerEnemyPort(PortNamed(port)); }) &&
    Figures::Add("building", [](auto& port) { return PortNamed(port).CheckVillageIsBuilding(); }) &&
    Figures::Add("task", [](auto&) { return ParseLong(KeldSea::KeldTaskMgr::me->GetCurMainTaskId()); });

}  // namespace

bool Figures::Add(const char* name, Count count) {
  NamedFigures().Set(name, std::move(count));
  return true;
}
