// Pirates. A band comes from beyond the sea without a port, settles one and raids its home sea; it is gone
// when it has neither port nor fleet. The black pirates hold ports from the beginning and take more, up to a
// limit.
#pragma once

#include "game/faction/FactionBase.h"

namespace KeldSea {

class PirateFaction : public FactionBase {
 public:
  explicit PirateFaction(const std::string& factionId);

  std::string FactionMap;  // its home sea

  void SetAIMod() override;
  void DestoryFleet(const std::string& fleetId) override;
  void OccupyPort(const std::string& portid) override;
  void LosePort(const std::string& portid) override;
  void CheckFactionLoss();
};

class BlackPirateFaction : public FactionBase {
 public:
  static constexpr int AtkDiffLvAdd = 2;

  explicit BlackPirateFaction(const std::string& factionId);
  void Open() override;

  std::string BaseRegion, BasePort, BaseSea;
  int MaxPortCount = 0;

  void SetAIMod() override;
  int GetAttkDiffLv(const std::string& port) override;
  void OpenAction() override;
  void LosePort(const std::string& portid) override;
  void CheckFactionLoss() { LoseFactionWithoutPort_(); }

 private:
  void LoadCfg_();
};

}  // namespace KeldSea
