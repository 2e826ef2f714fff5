// Expansion, one port after the other: choose a region, in it a sea that touches what the nation holds, in it
// the port that threatens most (pirates: least), and send a fleet from the nearest own port. Nations and
// black pirates share the steps and differ in whom they attack and how much they mind whom.
#pragma once

#include "game/faction/FactionAIBase.h"

namespace KeldSea {

class BlackPirateFaction;
class ForceFaction;
class KeldPortData;

class ExpandingAI : public FactionAIBase {
 public:
  using FactionAIBase::FactionAIBase;

  std::string SelectSeaToAction_(const std::string& RegionId);
  Ids SelectCanActionSea_(const std::string& RegionId);
  bool CheckAccessMap(const std::string& mapId);
  int SeaThreatSort(const std::string& sea0, const std::string& sea1);
  float GetMapThreatOfForce(const std::string& mapId, const std::string& faction);
  std::string SelectPortToAttack_(const std::string& SeaId);
  int PortThreatSort(const KeldPortData& portData0, const KeldPortData& portData1);
  bool CheckAccessPort(const KeldPortData& portData);
  std::string SelectPortToDepart_(const std::string& attackPortId);
  int CaculateFleetSailDay_(const std::string& sport, const std::string& eport);

  virtual float GetPortThreatOfForce(const KeldPortData& portData, const std::string& faction) = 0;
  virtual bool CheckAttackNation(const std::string& nation) = 0;

 protected:
  virtual const std::string& BaseSea_() const = 0;
  virtual float ShareWeight_() const = 0;  // how much more a sea counts that is nearly its own
  virtual bool TakesMildestPort_() const { return false; }
  bool ActIn_(const std::string& region);
};

class ForceFactionAI : public ExpandingAI {
 public:
  static constexpr float EnemyPortThreat = 0.5f, NoNationPortThreat = 0.3f;

  explicit ForceFactionAI(ForceFaction& host);

  ForceFaction& HostForce;

  std::string SelectSettleTradeFleet() override;
  bool MakeAction() override;
  std::string SelectSettleWarFleet(const std::string& port) override;
  float GetPortThreatOfForce(const KeldPortData& portData, const std::string& faction) override;
  bool CheckAttackNation(const std::string& nation) override;

  std::string SelectRegionToAction_();
  Ids GetAccessRegion();
  bool CheckAccessRegion(const std::string& region);
  std::string GetWarFleetBank(const std::string& port);
  std::string GetTradeFleetBank();

 protected:
  const std::string& BaseSea_() const override;
  float ShareWeight_() const override;
};

class FishmanFactionAi : public ForceFactionAI {
 public:
  using ForceFactionAI::ForceFactionAI;
};

class BlackPirateAI : public ExpandingAI {
 public:
  static constexpr float EnemyPortThreat = 1, NoNationPortThreat = 0.9f;

  explicit BlackPirateAI(BlackPirateFaction& host);

  BlackPirateFaction& HostForce;

  bool MakeAction() override;
  float GetPortThreatOfForce(const KeldPortData& portData, const std::string& faction) override;
  bool CheckAttackNation(const std::string& nation) override;

 protected:
  const std::string& BaseSea_() const override;
  float ShareWeight_() const override { return 10000; }
  bool TakesMildestPort_() const override { return true; }
};

}  // namespace KeldSea
