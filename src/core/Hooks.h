// What the core asks of floors above it, apart from the mains of the scenes (each scene's root has its own).
#pragma once

#include "core/Hook.h"
#include "engine/base/Callback.h"

class GameMain;
class PortData;
namespace KeldSea {
class KeldBattleTeamData;
class KeldSceneData;
class KeldShipData;
class TradeTeamData;
}  // namespace KeldSea

struct Hooks {
  // Start-up, in this order (GameMain::Init).
  static inline Hook<void(GameMain&)> MakeGameEvent;  // GameEventManager
  static inline Hook<void(Object*)> CheckCanvasMod;   // UIManager: the black frame of wide screens
  static inline Hook<void(GameMain&)> MakeNet;        // NetMessager, MessageMgr, then KeldNetMgr
  static inline Hook<void(Object*)> InitAppleLogin;
  static inline Hook<void()> ShowLogin{"KeldLoginUI"};

  // The second mode's panels (KeldUIManager).
  static inline Hook<bool()> HasOpenPanels;  // HUD bars do not count
  static inline Hook<void()> OnSceneChange;  // before a scene goes
  static inline Hook<void()> Flush;          // the new scene has its root
  static inline Hook<void()> OnSceneShown;   // the switch has ended, and no other follows at once

  static inline Hook<std::shared_ptr<KeldSea::KeldSceneData>()> CurSceneData;  // KeldSceneTools
  static inline Hook<void()> BackToForeground;                                 // the server clock
  static inline Hook<std::string()> SeaLandforms;  // of the current sea's terrain; empty without a sea scene

  // The fleet's interior (KeldFleetMgr). The callback comes when the player leaves it.
  static inline Hook<void(bool isInPort, SimpleCallback)> FleetExplore{"KeldFleetMgr"};
  static inline Hook<void(std::shared_ptr<KeldSea::TradeTeamData>, SimpleCallback)> FleetTrade{
      "KeldFleetMgr"};
  static inline Hook<void(std::shared_ptr<KeldSea::KeldBattleTeamData>, SimpleCallback)> FleetBattle{
      "KeldFleetMgr"};
  static inline Hook<void(std::shared_ptr<KeldSea::KeldShipData>, SimpleCallback)> FleetSingle{
      "KeldFleetMgr"};
  static inline Hook<void(std::shared_ptr<KeldSea::KeldShipData>, SimpleCallback)> FleetDock{"KeldFleetMgr"};

  // What WeChat answers (WeChatManager).
  static inline Hook<void(const std::string& installed)> WeChatInstallResult;
  static inline Hook<void(const std::string& user)> WeChatLoginSuccess;
  static inline Hook<void(const std::string& code, const std::string& text)> WeChatLoginFail;
  static inline Hook<void(const std::string& token)> WeChatRefreshToken;

  // The first mode.
  static inline Hook<void(GameMain&, const Json* save)> MakeGameData{
      "GameDataManager"};  // no save: a new game
  static inline Hook<std::shared_ptr<PortData>(const std::string& sea, const std::string& port)>
      FirstModePort;
  static inline Hook<void(PortData&)> MoveFleetToPort;
  static inline Hook<std::string()> FirstModeSeaArea;     // "area" of the current sea in the map table
  static inline Hook<std::string()> FirstModePortNation;  // of the port that the player is in
  static inline Hook<void(SimpleCallback exit)> ShowGameOver{"GameOverPanel"};
};
