#include "ui/map/charts/KeldMapManager.h"

#include "core/tLog.h"
#include "ui/map/charts/KeldExploreMap.h"
#include "ui/map/office/KeldOfficeMap.h"
#include "ui/map/office/KeldStrategyMap.h"

namespace KeldSea {

bool KeldMapManager::CheckFree_() {
  if (KeldMap) tLog::LogError("地图实例没有清空的情况下，再次创建地图。");
  return !KeldMap;
}

template <class Mode>
static void OpenMode(Object* parent, SimpleCallback exitCb) {
  if (auto map = KeldMapManager::Make<Mode>(parent, std::move(exitCb))) map->Open();
}

void KeldMapManager::CreateExploreMap(Object* parent, SimpleCallback exitCb) {
  OpenMode<KeldExploreMap>(parent, std::move(exitCb));
}

void KeldMapManager::CreateStrategyMap(Object* parent, SimpleCallback exitCb) {
  OpenMode<KeldStrategyMap>(parent, std::move(exitCb));
}

void KeldMapManager::CreatOfficeMap(Object* parent, SimpleCallback exitCb) {
  OpenMode<KeldOfficeMap>(parent, std::move(exitCb));
}

void KeldMapManager::EnterWorldMap() {
  if (KeldMap) KeldMap->MapView->EnterWorldMap();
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
