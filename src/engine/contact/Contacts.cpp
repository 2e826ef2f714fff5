#include "engine/scene/Passes.h"

namespace passes {
void Contacts() {}
}  // namespace passes
