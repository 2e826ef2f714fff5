#include "engine/base/Random.h"

#include <algorithm>
#include <bit>

#include "engine/base/Number.h"

// The generator is xoshiro256**, its seed spread over the state by splitmix64.

Random& Random::Game() {
  static Random game;
  return game;
}
Random& Random::Decor() {
  static Random decor(2);
  return decor;
}

void Random::Seed(uint32_t seed) {
  uint64_t x = seed;
  for (auto& s : s_) {
    uint64_t z = x += 0x9E3779B97F4A7C15;
    z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
    z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
    s = z ^ (z >> 31);
  }
}

uint64_t Random::Next() {
  uint64_t result = std::rotl(s_[1] * 5, 7) * 9, t = s_[1] << 17;
  s_[2] ^= s_[0];
  s_[3] ^= s_[1];
  s_[1] ^= s_[2];
  s_[0] ^= s_[3];
  s_[2] ^= t;
  s_[3] = std::rotl(s_[3], 45);
  return result;
}

// Every call takes exactly one draw, so the stream does not depend on the bounds.
int Random::Range(int a, int b) {
  uint64_t draw = Next() >> 32;
  if (b <= a) return a;
  uint64_t span = static_cast<int64_t>(b) - a;
  return static_cast<int>(a + static_cast<int64_t>(draw * span >> 32));
}

float Random::Range(float a, float b) {
  double share = static_cast<double>(Next() >> 32) / 0xFFFFFFFF;
  auto value = static_cast<float>(a + (static_cast<double>(b) - a) * share);
  return a <= b ? std::clamp(value, a, b) : value;
}

Json Random::State() const {
  Json state = Json::Array();
  for (uint64_t s : s_) state.Add(static_cast<long long>(s));
  return state;
}

void Random::SetState(const Json& state) {
  std::array<uint64_t, 4> s{};
  if (state.Count() != s.size()) throw ParseError("no state of chance: " + state.AsString());
  for (size_t i = 0; i < s.size(); ++i) s[i] = static_cast<uint64_t>(state[static_cast<int>(i)].AsLong());
  if (s == decltype(s){})
    throw ParseError("no state of chance: " + state.AsString());  // would draw 0 for ever
  s_ = s;
}
