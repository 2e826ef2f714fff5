#include "firstmode/records/GameDataManager.h"

#include "firstmode/records/WorldData.h"

GameDataManager::GameDataManager() : GameWorldData(std::make_shared<WorldData>()) {
  Global::GameWorldData = GameWorldData.get();
}

GameDataManager::GameDataManager(const Json& gameData)
    : GameWorldData(std::make_shared<WorldData>(gameData["world"])) {
  Global::GameWorldData = GameWorldData.get();
}

Json GameDataManager::SaveMini() const {
  return GameWorldData->SaveMini();
}
Json GameDataManager::SaveGameData() const {
  return Json::Object({{"world", GameWorldData->SaveToJson()}});
}
