// Plays the player's part in a simulated world: sensibly, not cleverly. He pays every price and waits for
// every rank, level and day like a player. Only what needs a scene is decided here: a fight goes to the
// stronger side, a landing succeeds, the story's talks are heard out.
//
// He remembers nothing; what he does next follows from the game's own records. Steward.cpp has the home port,
// _Ships the shipyard and the fleets' ships, _Voyages what the player's own fleet does, _Orders caravans and
// war fleets, _Own what he does for a player who sails himself.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleTeamData;
class KeldPortData;
class KeldShipData;
class TradeTeamData;
enum class RepairCostType;

// An exploring fleet to save up for: so many ships of this kind or a better grade.
struct Outfit {
  std::string Ship;
  int Count = 0, Level = 1, CaptainLevel = 1;
  std::vector<std::string> Equipment;  // each piece for every slot that it fits
};

struct TradeRoute {
  Shared<KeldPortData> From, To;  // empty when there is none
  int Count = 0;
};

// What a steward leaves to the player who comes after him.
struct Restraint {
  std::string Task;    // he does not do this one
  int Rank = 0;        // and hands in no task of this rank; 0: of none
  bool Saves = false;  // he earns, and builds nothing
};

class Steward {
 public:
  static void Day(int day, const Restraint& restraint = {});
  static std::string Buy(const Outfit& outfit);  // as much of it as he can pay; what is missing, if anything
  static TradeRoute BestRoute(const TradeTeamData& team,
                              const std::function<bool(const TradeRoute&)>& fits = {});
  static void Expand();  // collects, and wins ports for the alliance

  // --- For a player who sails himself
  using Mats = Dic<std::string, int>;  // costs are below 0
  static void KeepHouse(bool isLate);  // late: he goes to bed
  static void Refit();                 // before he leaves a port
  static Mats AskedBuilding();         // the price of what the story wants to be built; empty when nothing

 private:
  // --- At home
  static void Collect_();
  static void Buildings_(bool needsOffice = false);
  static void Shipyard_(bool isOwn = false);
  static std::string AskedShip_();
  static std::string NextShip_(bool isOwn);
  static void ManShips_();
  static void Captains_();
  static void SetCaptain_(const Shared<KeldShipData>& ship);
  static void ShipLevels_();
  static void Guns_();
  static bool Train_(const std::string& captain, int level);
  static bool Equip_(const Shared<KeldShipData>& ship, const std::string& piece);
  static void Learning_();
  static void Tavern_(bool isSaving);
  static void Rank_();

  // --- The player's own fleet
  static void Discover_();
  static void Visit_(KeldPortData& port);
  static void Fight_();
  static void SeaEvent_(const std::string& kind = {});
  static void Land_();
  static void Ports_();
  static void Story_();

  // --- Of a player who sails himself
  static bool IsCheap_(Mats cost);
  static void TrainCaptains_();
  static void FitOut_();

  // --- Caravans and war fleets
  static void Caravan_(const Shared<TradeTeamData>& team);
  static void WarFleet_(const Shared<KeldBattleTeamData>& team);
  static bool Defend_(KeldBattleTeamData& team);
  static bool Attack_(KeldBattleTeamData& team);
  static void Battle_(const Shared<KeldBattleTeamData>& team);

  static bool Pay_(const Mats& cost);    // false when it is not there
  static bool Spare_(const Mats& cost);  // false also when the next building could not be paid then
  static Mats NextBuilding_();
  static bool CanRaise_(const std::string& buildingId);
  static void Repair_(const std::vector<Shared<KeldShipData>>& ships, RepairCostType cost);
  static bool IsAsked_(const std::string& deedType, const std::string& shipId = {});  // by his next rank
  static std::string ScarceMine_();  // for what he has least of
  static void Fame_(const char* deed);
  static bool IsOpen_(const std::string& seaId);            // the player may sail there
  static std::string FreeCaptain_(bool isTrained = false);  // or the least trained
};

}  // namespace KeldSea
