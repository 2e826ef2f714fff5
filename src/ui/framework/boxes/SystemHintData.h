// A message that waits for its turn to block the screen.
#pragma once

#include <string>

#include "engine/base/Callback.h"

namespace KeldSea {

struct SystemHintData {
  std::string Info, BtnInfo;
  SimpleCallback Cb;  // after the player has confirmed
};

}  // namespace KeldSea
