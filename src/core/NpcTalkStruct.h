// One line of a first-mode conversation and who says it.
#pragma once

#include <string>

struct NpcTalkStruct {
  std::string message, part, name, icon;
};
