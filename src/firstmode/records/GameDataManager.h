// The root of the first mode's save. GameMain owns one for each new or loaded game; a load that fails throws
// ParseError and leaves the running game as it is.
#pragma once

#include "engine/base/Json.h"
#include "engine/base/Shared.h"

class WorldData;

class GameDataManager {
 public:
  GameDataManager();
  explicit GameDataManager(const Json& gameData);

  Json SaveMini() const;
  Json SaveGameData() const;
  void LoadGameData() {}

  Shared<WorldData> GameWorldData;
};
