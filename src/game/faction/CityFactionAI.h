// City states strike back at an unfriendly player in the seas that both live in; holds do nothing but defend.
#pragma once

#include "game/faction/FactionAIBase.h"

class Row;

namespace KeldSea {

class CityFaction;
class KeldPortData;

class CityFactionAI : public FactionAIBase {
 public:
  static constexpr int AttackRelation = 0;

  using FactionAIBase::FactionAIBase;

  TradeFleet SelectSettleTradeFleetData() override;
  bool MakeAction() override;
  Fleet SelectDefendWarFleetData(const std::string& portId) override;
  Fleet SelectAtkWarFleetData(const std::string& portId) override;

  bool CheckAccessPort(const KeldPortData& portData);
  Fleet GetMapSettleFleet(const std::string& map, int diffLv);
  const Row& GetTradeFleetCfg();

 private:
  void SendWarFleetToConquer_(const std::string& sid);
};

class HoldFactionAI : public FactionAIBase {
 public:
  using FactionAIBase::FactionAIBase;

  void AIDailyUpdate() override {}
  Fleet SelectDefendWarFleetData(const std::string& portId) override;
};

}  // namespace KeldSea
