// Tools of the sea battle that the world uses too: a port's defence and the fleet that defends it, the place
// of a ship in its formation, and the words before a fight.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Dic.h"
#include "engine/base/Vector2.h"

namespace KeldSea {

class KeldBattleShipData;
class KeldPortCannonData;
class KeldPortDefData;
class SeaBattleFleetData;

class KeldSeaBattleTools {
 public:
  static constexpr int ShipGap = 2;
  static const Dic<std::string, float> PortDefRankDic;  // a port's defence by its class

  static Vector2 CalculatorShipPos(int first, int place);  // eight places in two rows, from 1
  static std::string GetBattlePowerHint(int my, int enemy);
  static int GetFleetEnergyPow(const SeaBattleFleetData& fleet);

  static std::shared_ptr<KeldPortDefData> GetPortDefData(const std::string& id, const std::string& deflv,
                                                         const std::string& portClass);
  static std::shared_ptr<KeldPortCannonData> GetPortCannonData(const std::string& id,
                                                               const std::string& deflv);
  static std::shared_ptr<KeldBattleShipData> GetBattleCannonData(
      const std::shared_ptr<KeldPortCannonData>& cannon);
  static std::string GetPortDefLv(const std::string& portId);
  static std::string GetPortWarFleetLv(const std::string& portId);  // 12级, or 无
  static std::shared_ptr<SeaBattleFleetData> GetEnemyPortFleet(
      const std::string& portId);  // none while it recovers
};

}  // namespace KeldSea
