// A nation that grows region by region from its base port. How far it may reach is told by the threat levels
// that world events add. The fishmen are one too, with more ports to begin with and an end when they have
// none.
#pragma once

#include "game/faction/FactionBase.h"

namespace KeldSea {

class RegionThreat {
 public:
  explicit RegionThreat(int threatLv) : ThreatLv(threatLv) {}

  int ThreatLv = 0;
  float ThreatPoint = 0;
};

class ForceFaction : public FactionBase {
 public:
  static constexpr int BaseRegionMinDev = 5, WarStateRelation = -50, NormalStateRelation = 0,
                       WarStateRelAdd = 8;

  explicit ForceFaction(const std::string& factionId);
  void Open() override;
  void InitFromJson(const Json& save) override;
  Json SaveToJson() override;

  std::vector<int> CanAccessThreatsList;  // region threat levels open to it besides its base region
  Dic<std::string, RegionThreat> RegionThreatMap;
  std::string BaseRegion, BasePort, BaseSea;

  void SetAIMod() override;
  int GetAttkDiffLv(const std::string& port) override;
  int GetDefDiffLv(const std::string& port) override;
  int SetRelationNum(int num) override;
  void OnMonthStart() override;
  void OccupyPort(const std::string& portid) override;

  std::vector<int> AddAccessThreats(int lv);
  std::vector<int> RemoveAccessThreats(int lv);
  bool CanRegionAccess(const std::string& rid) const;
  int GetDevByPort(const std::string& portId);

 private:
  void LoadCfg_();
  void InitRegionThreat_();
  void InitBasePort_() { OccupyPort(BasePort); }
};

class FishmanFaction : public ForceFaction {
 public:
  static constexpr int FishRoundLimt = 2;

  using ForceFaction::ForceFaction;
  void Open() override;
  void SetAIMod() override;
  void LosePort(const std::string& portid) override;
  void CheckFactionLoss() { LoseFactionWithoutPort_(); }
};

}  // namespace KeldSea
