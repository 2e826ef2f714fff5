// Finds the script of a tutorial step. Each script's source registers it:
//
//   static const bool made = KeldFTUETools::Add<FTUEEffect_001>("Step001");
#pragma once

#include <string>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "game/task/FTUEEffectBase.h"

namespace KeldSea {

class KeldFTUETools {
 public:
  using Script = Shared<FTUEEffectBase>;

  template <class T>
  static bool Add(const std::string& ftueId) {
    return Scripts_.Add(ftueId, &FTUEEffectBase::Run<T>);
  }
  // Runs its beginning, too. Nothing, with an error line, when the step has no script.
  static Script CreatFtueEffect(const std::string& ftueId, SimpleCallback cb);

 private:
  inline static Dic<std::string, Script (*)(SimpleCallback)> Scripts_;
};

}  // namespace KeldSea
