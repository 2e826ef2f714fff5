#include "engine/scene/Passes.h"

namespace passes {
void OpenWindow(const LoopOptions&) {}
void PollWindow(std::vector<RawInput>&) {}
void CloseWindow() {}
}  // namespace passes
