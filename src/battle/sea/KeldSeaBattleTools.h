// Tools of the sea battle. Some the world uses too: a port's defence and the fleet that defends it, the place
// of a ship in its formation, the words before a fight. The others need a battle: who is whose foe, and lists
// of units.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"

class Row;
enum class ShipFaction;

namespace KeldSea {

class KeldBattleCannon;
class KeldBattleNpcBase;
class KeldBattleShip;
class KeldBattleShipData;
class KeldPortCannonData;
class KeldPortDefData;
class SeaBattleFleetData;
enum class KeldBattleNpcType;
struct KeldNpcTalkStruct;

class KeldSeaBattleTools {
 public:
  static constexpr int ShipGap = 2;
  static const Dic<std::string, float> PortDefRankDic;  // a port's defence by its class

  static Vector2 CalculatorShipPos(int first, int place);  // eight places in two rows, from 1
  static std::string GetBattlePowerHint(int my, int enemy);
  static int GetFleetEnergyPow(const SeaBattleFleetData& fleet);

  static Shared<KeldPortDefData> GetPortDefData(const std::string& id, const std::string& deflv,
                                                const std::string& portClass);
  static Shared<KeldPortCannonData> GetPortCannonData(const std::string& id, const std::string& deflv);
  static Shared<KeldBattleShipData> GetBattleCannonData(const Shared<KeldPortCannonData>& cannon);
  static std::string GetPortDefLv(const std::string& portId);
  static std::string GetPortWarFleetLv(const std::string& portId);                 // 12级, or 无
  static Shared<SeaBattleFleetData> GetEnemyPortFleet(const std::string& portId);  // none while it recovers

  // --- In a battle
  using Units = std::vector<Shared<KeldBattleNpcBase>>;
  using Talks = std::vector<KeldNpcTalkStruct>;
  static bool CheckEnemyFactoin(ShipFaction my, ShipFaction other);
  static bool CheckEnemyTag(ShipFaction my, const std::string& tag);  // of an object that may take hits
  static std::vector<KeldBattleShip*> SelectBattleShip(const Units& units);
  static std::vector<KeldBattleCannon*> SelectBattleCannons(const Units& units);
  static Units SelectBattleNpcType(KeldBattleNpcType type, const Units& units);
  static const Units& SelectFrientNpcs(ShipFaction faction);  // the dead too; nobody for neutral ones
  static const Units& SelectEnemyNpcs(ShipFaction faction);
  static KeldBattleNpcBase* SelectClosetNpc(Vector2 pos,
                                            const Units& units);  // the nearest living one, or none
  static Units AllBattleNpc();
  static Talks GetBattleOpenTalk(const Row& enemy);
  static Talks GetBattleWinTalk(const Row& enemy);
};

}  // namespace KeldSea
