// The cloud save's summary in words: game date, port, sea and main task. Empty without a save.
#pragma once

#include <string>

#include "engine/base/Json.h"

namespace KeldSea {

struct KeldSaveInfo {
  std::string Date, Port, Sea, Task;
  static KeldSaveInfo Of(const Json& mini);
};

}  // namespace KeldSea
