// Stands in for what others are still writing; theirs take over as soon as they are there.
#include "engine/scene/Passes.h"
#include "engine/scene/Resources.h"

#define LATER __attribute__((weak))

