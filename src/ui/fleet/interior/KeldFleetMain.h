// Runs the ships' interior: builds the ship and the screen around it for one kind of fleet, and changes from
// ship to ship. It keeps nothing of its own; what the player does goes straight into the fleet's records.
#pragma once

#include <vector>

#include "engine/base/Single.h"
#include "ui/fleet/interior/KeldFleetShipBody.h"
#include "ui/fleet/interior/KeldFleetUI.h"

namespace KeldSea {

class KeldBattleTeamData;
class TradeTeamData;

class KeldFleetMain : public Held {
 public:
  using Ship = Shared<KeldShipData>;
  static constexpr const char* CamerPath = "Prefab/KeldSeaMod/FleetView/FleetViewCamera";
  inline static Single<KeldFleetMain> me;

  KeldFleetMain(Object* root, SimpleCallback quitCb);

  // One of these, once.
  void InitExploreMod(bool isInPort);
  void InitTradeMod(const Shared<TradeTeamData>& teamData);
  void InitBattleMod(const Shared<KeldBattleTeamData>& teamData);
  void InitSingleMod(const Ship& ship);
  void InitDockMod(const Ship& ship);

  void FleetMainUpdate();
  void ChangeShip(const Ship& ship);
  void SetFreeze(bool freeze) { ShipBodyView->isFreeze = freeze; }
  std::string GetFleetCap() const { return fleetCap_(); }  // after whom the fleet is named; may be empty
  void Kill();

  Ref<Object> KeldFleetRoot;
  Ref<Camera> FleetMainCamera;
  bool IsInPort = false;
  std::vector<Ship> ShipLs;  // of the fleet; none for a single ship
  Ship curShip;
  Shared<KeldFleetShipBody> ShipBodyView;
  Shared<KeldFleetUI> FleetUI;

 private:
  bool ShowFleet_(KeldFleetSceneMod mode, std::vector<Ship> ships, StringSimpleCallback fleetCap);
  void Show_(KeldFleetSceneMod mode, const Ship& ship);
  void OnChangeComplete();

  SimpleCallback quitCb_;
  StringSimpleCallback fleetCap_;
};

}  // namespace KeldSea
