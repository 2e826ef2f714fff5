// A new game with a scene's screens on top, without a window: panels and talks open as the player sees them.
#pragma once

#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Widgets.h"
#include "new_game.h"
#include "quiet_main.h"
#include "ui/framework/KeldSceneUIBase.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

class GameScreen : public NewGame {
 protected:
  void SetUp() override {
    Loop::OpenForTest("assets");
    Scenes::Root()->Add<QuietMain>();
    NewGame::SetUp();
    KeldWorldData::me->SetCurSea(KeldConfig::FirstMap);
    ui = MakeHeld<KeldSceneUIBase>();
  }
  void TearDown() override {
    KeldUIManager::CloseAll();
    ui = nullptr;
    NewGame::TearDown();
    Loop::CloseForTest();
    KeldUIManager::Flush();
  }

  static void Frames(int count) {
    while (count-- > 0) Loop::Frame();
  }
  static void Seconds(float seconds) { Frames(static_cast<int>(std::lround(seconds * 60))); }
  static void Press(const Object* below, const char* path) {
    Frames(1);
    below->Find(path)->Get<Button>()->Press();
  }
  static std::string Shown(const Object* below, const char* path) {
    return below->Find(path)->Get<Text>()->GetText();
  }
  static bool On(const Object* below, const char* path) { return below->Find(path)->ActiveSelf(); }
  // Reads a talk to its end: one touch completes a line, the next turns the page.
  static void Read(Ref<Component> talk, int lines = 1) {
    for (int i = 0; i < 2 * lines; ++i) Press(talk->object(), "background_btn");
  }
  SimpleCallback Note(const std::string& what) {
    return SimpleCallback([this, what] { log += what + " "; });
  }

  std::shared_ptr<KeldSceneUIBase> ui;
  std::string log;
};

}  // namespace KeldSea
