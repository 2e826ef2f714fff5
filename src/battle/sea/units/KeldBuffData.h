// The wish for a buff, as a hit carries it.
#pragma once

#include <string>

#include "battle/sea/units/KeldBuffName.h"

namespace KeldSea {

class KeldBuffData {
 public:
  KeldBuffData(KeldBuffName name, float lifeTime, int dmg) : Name(name), LifeTime(lifeTime), Dmg(dmg) {}

  KeldBuffName Name;
  float LifeTime;  // seconds
  int Dmg;         // of each burn
  std::string Element;
};

}  // namespace KeldSea
