// A computer fleet of a sea map: pirates, and the merchants of nations. Beaten ones stay away for good, those
// that made a truce until the player leaves the sea.
#pragma once

#include <string>

#include "config/KeldConfig.h"
#include "core/values/DataSaveBase.h"
#include "engine/base/Vector2.h"

class Row;

namespace KeldSea {

class KeldNpcFleetData : public DataSaveBase {
 public:
  KeldNpcFleetData(std::string type, std::string fleetId, std::string nation, Vector2 pos)
      : Type(std::move(type)), Pos(pos), FleetId(std::move(fleetId)), Nation(std::move(nation)) {}
  explicit KeldNpcFleetData(const Json& data) { KeldNpcFleetData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string Type;  // selects the fleet table
  Vector2 Pos;       // where pirates wait and return to
  int IsDead = 0;
  std::string FleetId;
  int IsForbid = 0;
  std::string Nation;

  // The fleet's row in its table.
  virtual const Row& Cfg() const;

  void Refresh() { IsDead = IsForbid = 0; }
  void Killed() { IsDead = 1; }
  void SetForbid() { IsForbid = 1; }
  void CancelForbid() { IsForbid = 0; }
  bool CheckDead() const { return IsDead == 1; }
  bool CheckForbid() const { return IsForbid == 1; }
  std::string GetFlagShip() const;  // the id of the flagship; empty when the row has none
};

// A merchant fleet, made anew each time its sea is entered.
class NpcTradeFleetData : public KeldNpcFleetData {
 public:
  NpcTradeFleetData(const std::string& fleetId, const std::string& nation, int lv)
      : KeldNpcFleetData(KeldConfig::AITradeFleet, fleetId, nation, {}), Lv(lv) {}

  int Lv = 0;
  std::string SPort, EPort;

  void SetPortInfo(const std::string& start, const std::string& end) { SPort = start, EPort = end; }
  const Row& Cfg() const override;
};

}  // namespace KeldSea
