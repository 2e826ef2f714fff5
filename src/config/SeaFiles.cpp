#include "config/SeaFiles.h"

#include "config/GameConfig.h"
#include "core/values/JsonDataMgr.h"

void SeaFiles::Load() {
  files_.Clear();
  for (auto& [id, row] : GameConfig::MapCfg) files_.Set(id, JsonDataMgr::GetData("Maps/" + id));
}
