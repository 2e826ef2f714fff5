// The places and people that the lessons are about.
#pragma once

namespace KeldSea {

struct FTUECfg {
  static constexpr const char *HomePort = "7015", *FirstVillage = "7017", *PirateDen = "7025",
                              *PirateSea = "8008";
  static constexpr const char *FTUECap1 = "8001", *FTUECap2 = "8003";  // of the first landing party
  static constexpr const char* TradeCap = "8071";
  static constexpr int TradeLesson = 21;  // as the story's first task knows it
};

}  // namespace KeldSea
