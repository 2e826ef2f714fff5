// A line of talk of the second mode.
#pragma once

#include "core/values/NpcTalkStruct.h"

namespace KeldSea {

struct KeldNpcTalkStruct : NpcTalkStruct {
  KeldNpcTalkStruct() = default;
  KeldNpcTalkStruct(NpcTalkStruct line) : NpcTalkStruct(std::move(line)) {}
  KeldNpcTalkStruct(std::string message, std::string part, std::string name, std::string icon)
      : NpcTalkStruct{std::move(message), std::move(part), std::move(name), std::move(icon)} {}
};

}  // namespace KeldSea
