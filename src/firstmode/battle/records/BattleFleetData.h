// A computer's fleet as it comes into battle, made from its row at a level: its name, its captain, its ships.
#pragma once

#include <string>

#include "engine/base/Dic.h"
#include "firstmode/battle/records/BattleShipData.h"

class FleetData;

struct NpcCap {
  NpcCap() = default;
  NpcCap(const Row& cfg, int Lv);

  std::string id, icon, name, skill;
  int lv = 0, lp = 0, atk = 0, hp = 0;  // lp: leadership
};

class BattleFleetData {
 public:
  // At the level of the current sea or above; the story's fleets and the ports' guards keep their own.
  BattleFleetData(const std::string& fleetId, const std::string& type);
  BattleFleetData(const std::string& fleetId, int fLv, const std::string& type);
  explicit BattleFleetData(const FleetData& myFleetData);  // without ships

  static int SeaLevel();

  std::string Name;
  NpcCap Cap;
  int FlagShipIdx = -1;
  Dic<int, Shared<BattleShipData>> Ships;  // by slot, 1 to 9

 private:
  static int LevelOf_(const std::string& fleetId, const std::string& type);
};
