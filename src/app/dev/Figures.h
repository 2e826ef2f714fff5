// What journeys can count, with `note`, `gained` and `has` (docs/playing.md): every material of the second
// mode by its id, and the figures that are given a name here.
#pragma once

#include <functional>
#include <string>

class Figures {
 public:
  // It is handed what follows a colon in the script: `note hostile:7025`.
  using Count = std::function<long long(const std::string& of)>;
  static bool Add(const char* name, Count count);
};
