#include "engine/scene/Passes.h"

namespace passes {
void Input(const std::vector<RawInput>&) {}
}  // namespace passes
