// What a port battle and a monster battle know of their target. The port's defence is the port's own record:
// what the battle takes from it is gone.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"

class Row;

namespace KeldSea {

class KeldBattleShipData;
class KeldPortDefData;

class SeaBattlePortData {
 public:
  SeaBattlePortData() = default;
  explicit SeaBattlePortData(const std::string& portId);
  static Shared<SeaBattlePortData> CreatMyBattlePort(const std::string& portId);

  std::string PortId;
  Shared<KeldPortDefData> PortDefData;
};

class SeaBattleMonsterData {
 public:
  SeaBattleMonsterData(int lv, const Row& cfg);

  Shared<KeldBattleShipData> Data;
  const Row* Cfg = nullptr;
  std::string MId, Name;
};

}  // namespace KeldSea
