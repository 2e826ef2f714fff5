// The game's root object with its tables and sounds, that leads to no login screen.
#pragma once

#include "config/GameConfig.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"

class QuietMain : public GameMain {
 protected:
  void Init() override {
    Global::Main = this;
    GameConfig::LoadConfig();
    KeldSea::KeldConfig::LoadKeldConfigs();
    sceneMgr = object()->Add<SceneMgr>();
    soundMgr = object()->Add<SoundMgr>();
  }
};
