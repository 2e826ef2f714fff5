// The rules round the player's war fleets: what must hold before one is sent and the talk that says what is
// missing, the orders with their costs, crews, ships in and out, distances and days, strength, and the words
// of the war map. KeldBattleFleetTools.cpp has the checks and orders, _Trips the ways and days, _Queries the
// rest.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/PairDataInt.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"

namespace KeldSea {

class BattleTeamDispatchData;
class KXEventData;
class KeldBattleTeamData;
class SeaBattleFleetData;

class KeldBattleFleetTools {
 public:
  using Team = Shared<KeldBattleTeamData>;
  using Teams = std::vector<Team>;
  using Mats = Dic<std::string, int>;  // material to amount; costs are negative

  static constexpr int MinDispatchDay = 3;
  static constexpr const char* TeamRecoverTalk = "30097";
  static constexpr const char* PortChaosTalk = "30098";
  static constexpr const char* AIAtkPortTalk = "30117";
  static constexpr const char* AttactProtectingPortTalk = "30109";
  static constexpr const char* ProtectAttactingPortTalk = "30111";
  static constexpr const char* CannotProtectTalk = "30096";
  static constexpr const char* CannotFightStormTalk = "30106";
  static constexpr const char* NoNessarySailorTalk = "30108";
  static constexpr const char* LackPolicyBookTalk = "30081";
  static constexpr const char* LackWalletTalk = "46044";
  static constexpr const char* AttackTarget = "<color=#F80000>攻打目标</color>";

  // --- Before an order. All but the first are true when the fleet may go, and say why it may not.
  static bool CheckBattleTeam_Recover(const KeldBattleTeamData& team);  // true while it refits
  static bool CheckBattleTeam_Sailor(const KeldBattleTeamData& team);
  static bool CheckBattleTeam_Attack(const KeldBattleTeamData& team, const std::string& port);
  static bool CheckBattleTeam_Protect(const KeldBattleTeamData& team, const std::string& port);
  static bool CheckBattleTeam_Defend(const KeldBattleTeamData& team, const std::string& port);
  static bool CheckBattleTeam_AttackEvent(const KeldBattleTeamData& team, const std::string& eventKey);

  // --- Orders, for fleets that stay. False when they cannot be paid.
  static void DispatchBattleTeam_Stay(KeldBattleTeamData& team, const std::string& port);
  static bool DispatchBattleTeam_Battle(KeldBattleTeamData& team, const std::string& port);
  static bool DispatchBattleTeam_Protect(KeldBattleTeamData& team, const std::string& port);
  static bool DispatchBattleTeam_EventBattle(const Team& team, const std::string& eventKey);
  static void ReturnMainPort(KeldBattleTeamData& team);
  static void BattleTeamLoss(KeldBattleTeamData& team) { ReturnMainPort(team); }
  static void RefreshAllTeamDispatch();

  // --- Crews
  static int GetNecessarySailor(const KeldBattleTeamData& team);
  static bool CheckShipNoSailor(const KeldBattleTeamData& team);
  static bool CheckNecessarySailor(const KeldBattleTeamData& team);
  static bool ManShips(const KeldBattleTeamData& team);  // before an order: whether the hands suffice
  static bool CheckFullSailor(const KeldBattleTeamData& team);
  static Mats GetRecruitSailorNeed(int count);
  static void RecruitSailor(KeldBattleTeamData& team, int count);

  // --- Ships in a fleet
  static void TeamSetShip(KeldBattleTeamData& team, int pos, int shipKey);
  static void TeamRemoveShip(KeldBattleTeamData& team, int pos);
  static void BattleShipBackOff(int shipKey);

  // --- Ways and days
  static float GetBattleDis(const std::string& sea0, const std::string& sea1);
  static int GetDispatchDaysByDis(float dis);
  static int GetAIDispatchDays(const std::string& sport, const std::string& eport);
  static int GetDispatchDays(const KeldBattleTeamData& team, const std::string& sport,
                             const std::string& eport);
  static int GetEventDispatchDays(const KeldBattleTeamData& team, const std::string& sport,
                                  const std::string& eventKey);
  static int GetBattleTeamTimeReduce(
      const KeldBattleTeamData& team);  // days that its captains save on a trip
  static int GetBattleTeamHostReduce(const KeldBattleTeamData& team);  // and on a refit
  static Shared<BattleTeamDispatchData> GetBackData(const BattleTeamDispatchData& trip);
  static std::string GetStartPosMapId(const BattleTeamDispatchData& trip);
  static std::string GetEndPosMapId(const BattleTeamDispatchData& trip);
  static std::string GetStartPosName(const BattleTeamDispatchData& trip);
  static std::string GetEndPosName(const BattleTeamDispatchData& trip);
  static Vector2 GetStartPosMapPos(const BattleTeamDispatchData& trip);
  static Vector2 GetEndPosMapPos(const BattleTeamDispatchData& trip);

  // --- On arrival
  static bool CanBattleTeamGoHome(const KeldBattleTeamData& team);
  static bool CanPortStay(const std::string& port);
  static bool CanPortBattle(const std::string& port);
  static bool CanPortProtect(const std::string& port);
  static bool CanKXEventBattle(const std::string& eventKey);

  // --- The player's fleets. A workable one has ships, each with a captain.
  static Teams GetWorkeableFleets();
  static bool CheckBattleTeamWorkable(const KeldBattleTeamData& team);
  static bool CheckFullCap(const KeldBattleTeamData& team);
  static bool PortHasProtectFleet(const std::string& port);
  static bool PortHasAttackingFleet(const std::string& port);
  static bool CheckKXEventHasBFleet(const std::string& eventKey);
  static Teams GetMyBfleetInPort(const std::string& port);
  static bool CheckPortHasBFleet(const std::string& port) { return !GetMyBfleetInPort(port).empty(); }
  static bool CheckPortHaskWorkableBFleet(const std::string& port);
  static bool CheckHasFreeBFleet();
  static bool CheckBFleetFree(const Team& team);
  static Teams SelectOfficeBattleTeams();
  static bool CheckOfficeBattleTeam(const KeldBattleTeamData& team);
  static bool CanBattleTeamEditor(const KeldBattleTeamData& team);
  static bool CanBattleTeamRepair(const KeldBattleTeamData& team) { return CanBattleTeamEditor(team); }
  static bool CheckBattleTeamOnTheWay(const KeldBattleTeamData& team);
  static bool CheckBattleTeamAtkMap(const KeldBattleTeamData& team, const std::string& seaId);
  static Teams GetBattleTeamInMap(const std::string& seaId);
  static Teams GetBattleTeamInWorld();

  // --- Strength
  static PairDataInt GetStaNum(const KeldBattleTeamData& team);
  static PairDataInt GetSailorNum(const KeldBattleTeamData& team);
  static PairDataInt GetStaNum(const SeaBattleFleetData& fleet);
  static PairDataInt GetSailorNum(const SeaBattleFleetData& fleet);
  static int GetBattleTeamPower(const KeldBattleTeamData& team);
  static int GetBattleTeamFire(const SeaBattleFleetData& fleet);

  // --- Words
  static std::string GetBattleTeamName(const KeldBattleTeamData& team);
  static std::string GeteBattleTeamCapName(const KeldBattleTeamData& team);
  static std::string GetPortSelectInfo(const std::string& port, const KeldBattleTeamData& team);
  static std::string GetEventSelectInfo(const KXEventData& event);
  static int GetBattleTeamUnlockLv(int count);

 private:
  static bool Refuse_(const char* talkId, const KeldBattleTeamData& team);  // says why not
  static bool PayPolicyBooks_(const KeldBattleTeamData& team);
  static int TeamDays_(const KeldBattleTeamData& team, const std::string& sport, const std::string& sea);
  static Shared<BattleTeamDispatchData> PortTrip_(const KeldBattleTeamData& team, const std::string& port);
};

}  // namespace KeldSea
