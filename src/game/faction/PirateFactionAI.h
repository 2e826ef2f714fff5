// A pirate band looks for a home first, then raids the sea round it.
#pragma once

#include "game/faction/FactionAIBase.h"

namespace KeldSea {

class PirateFaction;

enum class NpcWarFleetType { Pioneer = 0, Normal = 1 };

class PirateFactionAI : public FactionAIBase {
 public:
  static constexpr int SettleDay = 10, SettleLv = 4;

  explicit PirateFactionAI(PirateFaction& host);

  bool MakeAction() override;
  Fleet SelectDefendWarFleetData(const std::string& portId) override;

  std::string SelectSettleWarSpot(const std::string& tPort);
  std::string SelectBattleFleetId(NpcWarFleetType fleetType);

 private:
  bool SendWarFleetToSettle_();
  bool SendWarFleetToConquer_();

  PirateFaction& Band_;
};

}  // namespace KeldSea
