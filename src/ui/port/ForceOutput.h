// One thing that the player's ports yield, in the words with which screens tell it.
#pragma once

#include <array>
#include <string>

namespace KeldSea {

struct ForceOutput {
  static std::array<ForceOutput, 5> All();  // gold, wood, silver, copper, iron

  std::string Yield, Sources, Stored;
  float Fill = 0;  // of its store
};

}  // namespace KeldSea
