#include "ui/map/charts/ChartPlaces.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <limits>

namespace KeldSea {

static Rect Around(Vector2 middle, Vector2 size) {
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}

static Rect FaceAt(Vector2 pin) {
  constexpr Vector2 Face{62, 62}, OverPin{0, 47};
  return Around(pin + OverPin, Face);
}

// Its house, name and offer.
static std::array<Rect, 3> PartsOf(Vector2 port, const PortLook& look) {
  constexpr Vector2 House{80, 66}, Name{140, 78}, Offer{180, 36};
  return {Around(port, House), Around(port + look.name, Name), Around(port + look.offer, Offer)};
}

static std::vector<Rect> PartsOf(const std::vector<ChartPlaces::Port>& ports,
                                 const ChartPlaces::Port* without = nullptr) {
  std::vector<Rect> parts;
  for (auto& port : ports)
    if (&port != without)
      for (const Rect& part : PartsOf(port.at, port.look)) parts.push_back(part);
  return parts;
}

float ChartPlaces::Covered(const Rect& a, const Rect& b) {
  const float wide = std::min(a.xMax(), b.xMax()) - std::max(a.x, b.x),
              high = std::min(a.yMax(), b.yMax()) - std::max(a.y, b.y);
  return wide > 0 && high > 0 ? wide * high : 0;
}

static float Cost(const Rect& place, const Rect& chart, const std::vector<Rect>& taken) {
  float covered = 2 * (place.width * place.height - ChartPlaces::Covered(place, chart));
  for (auto& other : taken) covered += ChartPlaces::Covered(place, other);
  return covered;
}

// Beyond its offer stand the arrows of a port's profit, which are drawn over faces: that is worst. A rim may
// touch them, so that faces need not lie on the next port instead.
float ChartPlaces::InTheWay(const Rect& place) const {
  constexpr Vector2 Profit{140, 10}, BeyondOffer{0, 33};
  auto taken = PartsOf(ports);
  if (hasProfits)
    for (auto& [port, look] : ports) {
      const Vector2 arrows = port + look.offer + (look.offer.y < 0 ? -BeyondOffer : BeyondOffer);
      taken.insert(taken.end(), 3, Around(arrows, Profit));
    }
  return Cost(place, chart, taken);
}

float ChartPlaces::BehindFace(Vector2 pin) const {
  return InTheWay(FaceAt(pin));
}

// A port's name lies below it and above it what it offers, or elsewhere when neighbours or events are there,
// but not closer to another port. Each chooses again once the others have.
void ChartPlaces::ChooseLooks(const std::vector<Vector2>& events) {
  constexpr int Rounds = 3;
  constexpr float Habit = 100, Astray = 4000;
  constexpr Vector2 EventSize{70, 70};
  constexpr Vector2 Below = PortLook::Below, Above = PortLook::Above, West = PortLook::West,
                    East = PortLook::East;
  constexpr PortLook Looks[] = {
      {Below, {0, 85}},    {Below, {0, -122}},   {Below, {132, 0}},  {Below, {-132, 0}},
      {Below, {162, -70}}, {Below, {-162, -70}}, {Above, {0, 143}},  {Above, {0, -56}},
      {Above, {132, 0}},   {Above, {-132, 0}},   {Above, {162, 82}}, {Above, {-162, 82}},
      {West, {-94, -54}},  {West, {-94, 62}},    {East, {94, -54}},  {East, {94, 62}}};
  for (int round = 0; round < Rounds; ++round)
    for (auto& port : ports) {
      auto taken = PartsOf(ports, &port);
      for (const Port* under = ports.data(); under != &port; ++under)  // what lies on a house takes its taps
        taken.push_back(PartsOf(under->at, under->look)[0]);
      for (Vector2 event : events)
        taken.insert(taken.end(), 3, Around(event, EventSize));  // drawn over them: worst
      float least = std::numeric_limits<float>::max(), habit = 0;
      for (auto& look : Looks) {
        const auto [house, name, offer] = PartsOf(port.at, look);
        float cost = habit + 2 * Cost(name, chart, taken) + Cost(offer, chart, taken);
        for (auto& other : ports) {
          if (&other != &port && Distance(offer.Center(), other.at) < look.offer.Length()) cost += Astray;
          if (&other > &port) cost += Covered(name, PartsOf(other.at, other.look)[0]);  // its house hides it
        }
        habit += Habit;
        if (cost < least) least = cost, port.look = look;
      }
    }
}

// Whoever lies at a port stands beside it and its name.
Vector2 ChartPlaces::BesidePorts(Vector2 pin) const {
  constexpr Vector2 Berth{62, -26}, BesideName{84, 140};
  for (auto& [place, look] : ports) {
    const Vector2 away = pin - place, name = look.name;
    if (away.Length() < Berth.x) {  // on the side where his face covers fewer names
      const Vector2 east = place + Berth, west = place + Vector2{-Berth.x, Berth.y};
      return BehindFace(west) < BehindFace(east) ? west : east;
    }
    if (name.x == 0 && std::abs(away.x) < BesideName.x && away.y * name.y > 0 &&
        std::abs(away.y) < BesideName.y)
      return {place.x + std::copysign(BesideName.x, away.x), pin.y};
  }
  return pin;
}

// What choosing it means stands above an event, or elsewhere when a port or another event is there.
std::vector<Vector2> ChartPlaces::Plates(const std::vector<Vector2>& events) const {
  constexpr Vector2 Picture{70, 70}, Plate{170, 38},
      Places[] = {{0, 57}, {0, -57}, {125, 0}, {-125, 0}, {105, 52}, {-105, 52}, {105, -52}, {-105, -52}};
  auto taken = PartsOf(ports);
  for (Vector2 event : events) taken.push_back(Around(event, Picture));
  std::vector<Vector2> plates;
  for (Vector2 event : events) {
    const auto covered = [&](Vector2 at) { return Cost(Around(event + at, Plate), chart, taken); };
    plates.push_back(*std::ranges::min_element(Places, {}, covered));
    taken.push_back(Around(event + plates.back(), Plate));
  }
  return plates;
}

// The clock of a fleet on its way stands above its face, or elsewhere when a port, another face or clock is
// there.
std::vector<float> ChartPlaces::Clocks(const std::vector<Fleet>& fleets) const {
  constexpr float Scale = 0.6f, Habit = 200, Heights[] = {130, -30, -80, 240};
  constexpr Vector2 Clock{92, 28};
  auto taken = PartsOf(ports);
  std::vector<float> heights;
  for (auto& fleet : fleets) {
    heights.push_back(Heights[0]);
    if (!fleet.hasClock) continue;
    const auto clock = [&](float height) { return Around(fleet.pin + Vector2{0, height * Scale}, Clock); };
    float least = std::numeric_limits<float>::max(), habit = 0;
    for (float height : Heights) {
      float covered = habit + Cost(clock(height), chart, taken);
      for (auto& other : fleets)  // a port's name matters more than a face
        if (&other != &fleet) covered += Covered(clock(height), FaceAt(other.pin)) / 4;
      habit += Habit;
      if (covered < least) least = covered, heights.back() = height;
    }
    taken.push_back(clock(heights.back()));
  }
  return heights;
}

}  // namespace KeldSea
