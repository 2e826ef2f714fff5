// Rolls a lucky encounter after a success at sea or ashore, and opens it. All chance comes from a stream of
// its own.
#pragma once

#include <string>

#include "engine/base/Dic.h"

namespace KeldSea {

class HappyEncounterTools {
 public:
  static constexpr float EncounterRat = 0.08f;
  static constexpr float EncounterSailorRat = 0.3f;
  static const Dic<std::string, int> PubMatsRatDic;  // kinds of gifts, by weight

  static bool CheckEncounter();  // true when one has begun
  static void EnterEncounter();
  static void EnterSailorEncounter();
  static void EnterGoodsEncounter();
};

}  // namespace KeldSea
