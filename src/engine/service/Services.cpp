#include "engine/scene/Passes.h"

namespace passes {
void Services() {}
}  // namespace passes
