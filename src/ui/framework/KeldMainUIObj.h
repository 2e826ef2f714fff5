// What always shows in a scene: HUD bars and the like. Any number of a type may exist, and the clock runs
// under them.
#pragma once

#include "ui/framework/UIObjBase.h"

namespace KeldSea {

class KeldMainUIObj : public UIObjBase {
 public:
  virtual void Kill() { KillSelf(); }
};

}  // namespace KeldSea
