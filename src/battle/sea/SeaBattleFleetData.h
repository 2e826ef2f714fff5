// One side of a sea battle: up to eight ships by their place in the formation. Made outside the battle from a
// row of a fleet table, from the player's fleets, or from a nation's war fleet.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

class Row;

namespace KeldSea {

class PairDataInt;
class AttackNpcWarFleetData;
class ExploreFleetData;
class KeldBattleShipData;
class KeldBattleTeamData;

// A fleet's captain.
class KeldNpcCap {
 public:
  KeldNpcCap() = default;
  explicit KeldNpcCap(std::string capId) : id(std::move(capId)) {}
  KeldNpcCap(const Row& fleet, int level);

  std::string id, icon, name;
  int lv = 0;
  std::string skill;
};

class SeaBattleFleetData {
 public:
  SeaBattleFleetData(int lv, const Row& cfg);
  explicit SeaBattleFleetData(const KeldBattleTeamData& team);
  explicit SeaBattleFleetData(const ExploreFleetData& fleet);
  explicit SeaBattleFleetData(const AttackNpcWarFleetData& warFleet);

  std::string NpcFleetId, Name;
  KeldNpcCap Cap;
  int FlagShipIdx = -1;  // of the player's fleets; others mark the ship itself
  Dic<int, Shared<KeldBattleShipData>> Ships;
  const Row* Cfg = nullptr;  // none for the player's fleets
  std::string Nation;
  int Lv = 0;

  int GetShipCount() const { return static_cast<int>(Ships.Count()); }

 private:
  void InitData_(int lv);
  void TakeShips_(const Dic<int, int>& shipKeys, const PairDataInt& morale);
};

}  // namespace KeldSea
