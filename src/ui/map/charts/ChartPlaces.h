// Finds room on the map of one sea: for ports' names, events' plates, fleets' clocks and the player's face,
// each where it covers the fewest others. It knows places and sizes only; the map's view draws.
#pragma once

#include <vector>

#include "engine/base/Vector2.h"

namespace KeldSea {

struct PortLook {  // where its name lies, and that it may be chosen, from the port
  static constexpr Vector2 Below{0, -70}, Above{0, 82}, West{-114, 4}, East{114, 4};
  Vector2 name = Below, offer;
};

struct ChartPlaces {
  struct Port {
    Vector2 at;
    PortLook look;
  };
  struct Fleet {
    Vector2 pin;
    bool hasClock;
  };

  Rect chart;
  std::vector<Port> ports;
  bool hasProfits = false;  // as on trade charts

  static float Covered(const Rect& a, const Rect& b);  // the area that both take
  // How much of it is a port with its name, offer and profit, or beyond the chart, which is twice as bad.
  float InTheWay(const Rect& place) const;
  float BehindFace(Vector2 pin) const;  // the same of a fleet that stands there

  void ChooseLooks(const std::vector<Vector2>& events);                   // of all ports
  Vector2 BesidePorts(Vector2 pin) const;                                 // for the player's fleet
  std::vector<Vector2> Plates(const std::vector<Vector2>& events) const;  // from each event
  std::vector<float> Clocks(const std::vector<Fleet>& fleets) const;      // their heights above the pins
};

}  // namespace KeldSea
