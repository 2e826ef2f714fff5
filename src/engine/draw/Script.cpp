#include "engine/scene/Passes.h"

namespace passes {
void PollScript(std::vector<RawInput>&) {}
}  // namespace passes
