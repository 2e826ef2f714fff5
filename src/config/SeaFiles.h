// What lies on each sea of the first mode (Data/Maps). The files are larger than a save and the same for
// every game, so they are read once with the other tables, and not with each load.
#pragma once

#include <string>

#include "engine/base/Dic.h"
#include "engine/base/Json.h"

class SeaFiles {
 public:
  static void Load();  // one for each row of the table "map"
  static Json Of(const std::string& seaId) { return files_.Get(seaId); }

 private:
  static inline Dic<std::string, Json> files_;
};
