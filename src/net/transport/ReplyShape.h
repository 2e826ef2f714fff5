// What the replies of the game server must hold, for each path: a reply without it is no reply, and counts as
// a failure of the network.
#pragma once

#include <string>

#include "engine/base/Json.h"

class ReplyShape {
 public:
  // Only "100" and "602" (too early) come with data.
  static bool Fits(const std::string& mode, const std::string& path, const std::string& code,
                   const Json& data);
};
