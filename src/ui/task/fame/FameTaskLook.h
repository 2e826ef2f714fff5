// How a task of a rank is shown, wherever that is: its picture, how far it has come, and its rewards.
#pragma once

#include <string>

#include "engine/base/Dic.h"

namespace KeldSea {

class KeldChildAchData;

struct FameTaskLook {
  explicit FameTaskLook(const KeldChildAchData& task);

  std::string Icon;
  std::string Progress;         // never more than is needed: "10/10"
  std::string ColoredProgress;  // green when it is enough
  Dic<std::string, int> Rewards;
};

}  // namespace KeldSea
