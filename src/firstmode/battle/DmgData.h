// One hit of the first mode's sea battle: a shot, a ramming, a skill. Whoever fires makes it, shells carry
// it, and the unit that is hit works out what it loses.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"

class BuffData;

class DmgData {
 public:
  DmgData(float atk, float ksrat, int type, float offset)
      : Atk(atk), KsRat(ksrat), Type(type), Offset(offset) {}

  float Atk = 0;  // durability for types 0 and 1, sailors for type 2
  std::string Effect;
  Shared<BuffData> Buff;          // put on whom it hits
  float KsRat = 0;                // sailors lost for each point of durability
  int Type = 0;                   // 0 cannon fire, 1 ramming, 2 sailors only
  float Speed = 0, LifeTime = 0;  // of a shell: units a step, seconds
  float Offset = 0;               // how far shots scatter
};
