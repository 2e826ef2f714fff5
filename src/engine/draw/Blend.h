// Its object, with all that hangs on it, is laid over what lies there as a shadow is, or as light. As dusk it
// is a shadow without what hangs on it, and where several lie over one another, it grows hardly darker.
#pragma once

#include "engine/scene/Component.h"

class Blend : public Component {
 public:
  enum class Kind { Shade, Light, Dusk } As = Kind::Shade;
};
