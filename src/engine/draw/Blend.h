// Its object, with all that hangs on it, is laid over what lies there as a shadow is, or as light.
#pragma once

#include "engine/scene/Component.h"

class Blend : public Component {
 public:
  bool Light = false;
};
