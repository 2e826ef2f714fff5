// What towns open and others build; each is defined beside the class named here.
#pragma once

#include "engine/scene/Object.h"

namespace KeldSea {

struct TownScreens {
  static void ForceTask(Object* parent);                      // ForceTaskDialog
  static void FameRank(Object* parent, SimpleCallback quit);  // KeldAchieveRankDialog
};

}  // namespace KeldSea
