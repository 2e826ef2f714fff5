#include "engine/scene/Passes.h"

namespace passes {
void Draw() {}
}  // namespace passes
