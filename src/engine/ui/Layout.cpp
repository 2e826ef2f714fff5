#include "engine/scene/Passes.h"

namespace passes {
void Layout() {}
}  // namespace passes
