// Chance. One shared generator decides everything that matters; its whole state is saved with the game, so a
// reload repeats a result, and the order of draws is part of the rules. What only decorates (clouds, waves,
// chatter) draws from a second generator, `Random::Decor()`.
#pragma once

#include <array>
#include <cstdint>

#include "engine/base/Json.h"
#include "engine/base/Number.h"

class Random {
 public:
  static Random& Game();
  static Random& Decor();

  explicit Random(uint32_t seed = 1) { Seed(seed); }

  // Small seeds (1 to 9999) give well-spread first draws.
  void Seed(uint32_t seed);
  // From a up to, not including, b; a when b <= a.
  int Range(int a, int b);
  // From a to b, both included.
  float Range(float a, float b);
  // One draw. Throws ParseError when the list is empty.
  template <class List>
  auto OneOf(const List& list) {
    if (list.empty()) throw ParseError("nothing to choose from");
    return list[static_cast<size_t>(Range(0, CountOf(list)))];
  }

  Json State() const;
  void SetState(const Json& state);  // throws ParseError and changes nothing when it is damaged

 private:
  uint64_t Next();
  std::array<uint64_t, 4> s_{};
};
