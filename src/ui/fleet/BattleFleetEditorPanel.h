// The editor of one war fleet. Confirming puts the fleet into its slot, or empties the slot when no ship is
// left; ships that have left it must refit.
#pragma once

#include "engine/base/Shared.h"
#include "ui/fleet/FleetEditorPanel.h"

namespace KeldSea {

class KeldBattleTeamData;

class BattleFleetEditorPanel : public FleetEditorPanel {
 public:
  using Team = Shared<KeldBattleTeamData>;
  void SetData(int slot, const Team& battleTeam);  // none: a new fleet

  Team BattleTeamData;
  int Slot = -1;
  Ships StartShips;

 protected:
  void Init() override;
  const char* ShipType_() const override { return "2"; }
  Ships FleetShips_() const override;
  std::vector<int> FleetKeys_() const override;
  bool IsEmpty_() const override;  // wrecks do not count as ships
  int MaxShips_() const override;
  Ship FlagShip_() const override;
  void SetFlagShip_(int shipKey) override;
  Dic<int, int> Formation_() const override;
  int FlagShipPos_() const override;
  void SetFormation_(int flagship, const Dic<int, int>& positions) override;
  int StockSailor_() const override;
  void SetStockSailor_(int count) override;
  bool IsCapFull_() const override;
  void Join_(int shipKey) override;
  void Leave_(int shipKey) override;
  void EnterView_(SimpleCallback quit) override;
  bool CanClose_() override;
  bool AsksOfStock_() const override;
  void Close_() override;
};

}  // namespace KeldSea
