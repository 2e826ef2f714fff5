// What towns open and others build. Until such a screen registers itself, whoever leads to it is not to be
// seen.
#pragma once

#include "core/Hook.h"
#include "engine/scene/Object.h"

namespace KeldSea {

struct TownScreens {
  static inline Hook<void(Object* parent)> ForceTask;                      // ForceTaskDialog
  static inline Hook<void(Object* parent, SimpleCallback quit)> FameRank;  // KeldAchieveRankDialog
};

}  // namespace KeldSea
