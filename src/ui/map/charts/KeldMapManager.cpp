#include "ui/map/charts/KeldMapManager.h"

#include "core/tLog.h"
#include "ui/map/charts/KeldExploreMap.h"

namespace KeldSea {

bool KeldMapManager::CheckFree() {
  if (KeldMap) tLog::LogError("地图实例没有清空的情况下，再次创建地图。");
  return !KeldMap;
}

void KeldMapManager::CreateExploreMap(Object* parent, SimpleCallback exitCb) {
  if (!CheckFree()) return;
  auto map = MakeHeld<KeldExploreMap>(parent, std::move(exitCb));
  KeldMap = map;
  map->Open();
}

void KeldMapManager::KillKeldMap() {
  if (auto map = KeldMap)
    map->Kill();
  else
    tLog::LogError("MapManager为空");
}

void KeldMapManager::KillKeldMap(KeldMapBase* map) {
  if (KeldMap.get() == map)
    KeldMap = nullptr;
  else
    tLog::LogError("创建了多个MapManager");
}

}  // namespace KeldSea
