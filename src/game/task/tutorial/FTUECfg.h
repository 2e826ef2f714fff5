// The people that the lessons are about.
#pragma once

namespace KeldSea {

struct FTUECfg {
  static constexpr const char *FTUECap1 = "8001", *FTUECap2 = "8003";  // of the first landing party
  static constexpr int TradeLesson = 21;                               // as the story's first task knows it
};

}  // namespace KeldSea
