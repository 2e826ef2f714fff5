// The market's room, with the chairman of the merchants and, where the port has one, the black market's
// vendor.
#pragma once

#include "firstmode/port/IndoorBase.h"

class PortData;

class MarketInDoor : public IndoorBase {
 public:
  static constexpr const char* ResPath = "Prefab/Port/PortIndoor/marketIndoor";
  static MarketInDoor* CreateMe(const Shared<PortData>& port);
  void OnChairClick();
  void OnVenDorTClick();

 private:
  Child<Object> ChairManT{this, "body/NPC_Market2"}, VenDorT{this, "body/NPC_Market1"};
  Child<Button> btnChairManT{this, "body/UI/ChairManButton"}, btnVenDorT{this, "body/UI/VenDorButton"};
};
