// Who owns, besieges and takes what. The one place where a port is taken by force: at the end of a siege, or
// after the player's won battle. Also answers what the map, trade and the AIs ask about the nations. Look-ups
// that find nothing give an empty id, list or pointer.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"

class Row;

namespace KeldSea {

class AttackNpcWarFleetData;
class KeldPortData;

enum class FactionFriend { Friend = 0, Enemy = 1 };

class KeldFactionTools {
 public:
  using Fleet = Shared<AttackNpcWarFleetData>;
  using Fleets = std::vector<Fleet>;
  using Ids = std::vector<std::string>;
  using Ports = std::vector<Shared<KeldPortData>>;

  // --- Ports for the AIs to choose: the first of a sea that fits and is not in targetPorts
  static std::string SelectOtherFactionPort(const std::string& myFaction, const std::string& mapId,
                                            const Ids& targetPorts, bool checkChaos);
  static std::string SelectFactionPort(const std::string& faction, const std::string& mapId,
                                       const Ids& targetPorts, bool checkChaos);
  static bool CheckPortHasBeenAttacking(const std::string& port);  // by computer or player
  static bool CheckAIAttacking(const std::string& port);

  // --- War fleets of computer nations
  static Fleet GetWarFleetById(const std::string& fleetId);
  static Fleets GetAllNpcFactionFleet();
  static Fleets GetPirateFleetInMap(const std::string& MapId);
  static Fleets GetPirateFleetToMap(const std::string& MapId);  // only those that besiege a port there
  static Fleets GetSiegeFleetOfPort(const std::string& portId);
  static bool CheckBattleTeamOnTheWay(const AttackNpcWarFleetData& fleetData);
  static std::string GetBfleetStartMap(const AttackNpcWarFleetData& fleetData);
  static Vector2 GetBFleetStartPos(const AttackNpcWarFleetData& fleetData);
  static std::string GetBFleetEndMap(const AttackNpcWarFleetData& fleetData);
  static Vector2 GetBFleetEndPos(const AttackNpcWarFleetData& fleetData);
  static std::string GetBFleetLocatePort(const AttackNpcWarFleetData& fleetData);

  // --- Sieges. Both accounts tell whether the port still stands.
  static void WarFleetSiegePort(const std::string& fleetId, const std::string& portId);
  static void WarFleetUnsiegePort(const std::string& fleetId, const std::string& portId);
  static bool PortBesiegedAccount(const std::string& port);
  static bool WarFleetBesiegeAccount(const std::string& port, const AttackNpcWarFleetData& fleet);

  // --- A port changes hands
  static void FactionOccupyPort(const std::string& faction, const std::string& portId);
  static void FactionLossPort(const std::string& faction, const std::string& portId);
  static void PlayerBFleetBackPort(const std::string& portId);
  static void PlayerOccupyPort(const std::string& portnation, const std::string& portId);
  static void AIFactionOccupyPort(const std::string& faction, const std::string& portId);
  static void PlayerLossPort(const std::string& port);
  static void AIFactionLossPort(const std::string& faction, const std::string& portId);

  // --- Relations
  static bool CheckNpcFaction(const std::string& factionId);
  static bool CheckAIFourFaction(const std::string& faction);  // one of the nations that grow
  static FactionFriend GetPlayerFactionFriend(const std::string& faction);
  static bool CheckPlayerEnemyPort(const std::string& portId);
  static bool CheckPlayerEnemyPort(const KeldPortData& portData);

  // --- Value, colour and icon
  static int GetFactionValue(const std::string& faction);
  static int CalculatorFactionValue(const Ports& ports);
  static int CalculatorFactionValue(const Ids& ports);
  static Color GetFationColor(const std::string& factinoId);
  static Ids GetMapFactions(const std::string& mapId);
  static Color GetMapFactionColor(const std::string& mapId);
  static std::string GetFactoinIcon(const std::string& factinoId);

  // --- How strong the world is
  static const Row& GetDevRow(int dlv);  // above the table it is the highest
  static int GetDiffLvByDev(int dlv);
  static void ChangeFationsRoundLitmit(int limit);
  static void ChangeAIFactionDev(int lv, bool forceChange);
};

}  // namespace KeldSea
