// What the core asks of floors above it. Each is defined by the floor that answers, beside the class named
// here. (The mains of the scenes are made through the hooks of their roots.)
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Shared.h"

class GameMain;
namespace KeldSea {
class KeldSceneData;
}  // namespace KeldSea

struct Hooks {
  // Start-up, in this order (GameMain::Init).
  static void MakeGameEvent(GameMain&);  // GameEventManager
  static void CheckCanvasMod(Object*);   // UIManager: the black frame
  static void MakeNet(GameMain&);        // NetMessager, MessageMgr, then KeldNetMgr
  static void ShowLogin();

  // The second mode's panels (KeldUIManager).
  static bool HasOpenPanels();  // HUD bars do not count
  static void OnSceneChange();  // before a scene goes
  static void Flush();          // the new scene has its root
  static void ClosePanels();    // before the last scene ends
  static void OnSceneShown();   // the switch has ended, and no other follows at once
  static void OnSceneBroken();  // its main could not be built

  static Shared<KeldSea::KeldSceneData> CurSceneData();  // KeldSceneTools
  static void BackToForeground();                        // the server clock
  static void AskToLeave();                              // the window closes (LeavePanel)
  static std::string SeaLandforms();  // of the current sea's terrain; empty without a sea scene

  // What WeChat answers (WeChatManager).
  static void WeChatInstallResult(const std::string& installed);
  static void WeChatLoginSuccess(const std::string& user);
  static void WeChatLoginFail(const std::string& code, const std::string& text);
  static void WeChatRefreshToken(const std::string& token);

  // The first mode.
  static void ShowGameOver(SimpleCallback exit);
};
