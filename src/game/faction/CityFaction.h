// Those who want no more than they have. City states trade, and strike at the player's ports in their own
// seas when he has become their enemy; the less they like him, the more often. Holds only defend themselves.
#pragma once

#include "game/faction/FactionBase.h"

namespace KeldSea {

class CityFaction : public FactionBase {
 public:
  static constexpr int LongDecCycle = 120, MidDecCycle = 90, ShortDecCycle = 60, DiffAdd = 2;

  explicit CityFaction(const std::string& factionId);
  void Open() override;
  void InitFromJson(const Json& save) override;

  void SetAIMod() override;
  int GetAttkDiffLv(const std::string& port) override;
  int GetDefDiffLv(const std::string& port) override;
  int SetRelationNum(int num) override;
  int GetMapDiff(const std::string& mapId) const;
};

class HoldFaction : public FactionBase {
 public:
  using FactionBase::FactionBase;

  void SetAIMod() override;
  int GetDefDiffLv(const std::string& port) override;
};

}  // namespace KeldSea
