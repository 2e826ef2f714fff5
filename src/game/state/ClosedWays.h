// Where the voyage cannot lead yet. A scene that nobody has made answers no call, so the flow asks here
// before it takes anything from the player: instead of an empty screen he hears why his people turn back, and
// sails on. A way opens by itself as soon as its scene registers.
#pragma once

#include "engine/base/Callback.h"

namespace KeldSea {

class ClosedWays {
 public:
  // True: there is no such scene. `after` runs when the player has read it.
  static bool LandExplore(SimpleCallback after = {});
};

}  // namespace KeldSea
