// The root object of a run. It starts the game in its order, owns the loops, timers and managers that outlive
// scenes, and leads from one scene to the next. Reached as Global::Main.
//
// Its sources go by theme: GameMain.cpp (start-up, loops, waits, the device), _Scenes (the order of a switch)
// and _Loaders (one operation for each kind of scene).
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/ControlMgr.h"
#include "core/SceneMgr.h"
#include "core/SoundMgr.h"
#include "core/TimeManager.h"
#include "engine/base/Shared.h"

class GameDataManager;
class GameEventManager;
class MessageMgr;
class PortData;
class VillageData;
enum class BattleMod;

namespace KeldSea {
class KeldBattleTeamData;
class KeldNetMgr;
class KeldPortData;
class KeldShipData;
class SeaBattleFleetData;
class SeaBattleMonsterData;
class SeaBattlePortData;
class TradeTeamData;
}  // namespace KeldSea

class GameMain : public Component {
 public:
  Ref<SceneMgr> sceneMgr;
  TimeManager SeaTimer;                // game time, counted in fixed steps
  Shared<GameDataManager> GameData;    // the first mode's save; empty until it starts
  Shared<GameEventManager> GameEvent;  // the first mode's flow
  Ref<SoundMgr> soundMgr;
  ControlMgr Control;
  bool IsChangeCanvesModel = false;  // a wide screen
  Shared<MessageMgr> netMsger;       // the server, for each mode
  Shared<KeldSea::KeldNetMgr> KeldNet;

  // --- Loops. Changes made by a callback count from the next run on.
  bool RegisterLoop(SimpleCallback cb);  // every frame
  bool UnregisterLoop(const SimpleCallback& cb);
  int RegisterTimeTask(int key, SimpleCallback cb);  // every real second; -1 when refused
  int UnRegisterTimeTask(int key);

  // --- Waits that end with the current scene.
  Delay DelayDo(SimpleCallback action, float delaySeconds, bool RealTime = false);
  void StopDelayDo(const Delay& handle);
  Delay OneSecClockRealtime(SimpleCallback action);  // this one outlives scenes

  // --- The device
  void ShowAndroidLog(const std::string& str);
  void CheckWeiChatInstall();
  void WeChatLogin();
  void WeChatTokenLogin(const std::string& wx_token);
  void FromAndroid(const std::string& prarms);  // name@argument

  // --- Scene switches. One at a time; a second is refused, except the way to the login scene and what the
  // new scene itself asks for: those follow.
  template <class T>
  void LoadScene(SceneLoadCallback cb, bool ShowLoading = false) {
    Switch_({SceneType::Of<T>(), std::move(cb), {}, false, ShowLoading});
  }
  // Behind the white cover: SceneBegin while it is closed, cb once it has opened.
  template <class T>
  void LoadSceneShowWhite(SceneLoadCallback cb, SceneLoadCallback SceneBegin = {}) {
    Switch_({SceneType::Of<T>(), std::move(cb), std::move(SceneBegin), true, false});
  }
  bool IsSwitching() const { return phase_ != Phase::Still; }

  // --- Loaders of the second mode. The first callback runs behind the cover, the other once it has opened.
  using Port = Shared<KeldSea::KeldPortData>;
  using Fleet = Shared<KeldSea::SeaBattleFleetData>;
  using WarTeam = Shared<KeldSea::KeldBattleTeamData>;
  using PortBattle = Shared<KeldSea::SeaBattlePortData>;
  void LoadingKeldOpenScene(SimpleCallback initCb, SimpleCallback afterInit);
  void LoadKeldSeaScene(SceneLoadCallback initcb, SceneLoadCallback afterInit);
  void LoadKeldPortScene(Port portData, SimpleCallback initCb, SimpleCallback afterInitCb);
  void LoadKeldPortScene_Preview(Port portData, SimpleCallback quitCb, SimpleCallback initCb,
                                 SimpleCallback afterInitCb);
  void LoadLandExploreScene(SceneLoadCallback initCb, SceneLoadCallback afterCb);
  void LoadLandBattleScene(SceneLoadCallback initCb, SceneLoadCallback afterCb);
  void LoadSeaBattle_Fleet(std::string type, Fleet enemyFleet, SimpleCallback onSucceed,
                           SimpleCallback onFailed, bool isLockLife);
  void LoadSeaBattle_WFleet(WarTeam teamData, std::string type, Fleet enemyFleet, SimpleCallback onSucceed,
                            SimpleCallback onFailed);
  void LoadSeaBattle_Monster(std::string type, Shared<KeldSea::SeaBattleMonsterData> monsterData,
                             SimpleCallback onSucceed, SimpleCallback onFailed);
  void LoadSeaBattleScene_Task(std::string battleId, SimpleCallback onSucceed, SimpleCallback onFailed);
  void LoadPortBattleScene(WarTeam battleteam, PortBattle portData, Fleet enemyFleet,
                           SimpleCallback onSucceed, SimpleCallback onFailed);
  void LoadPortBattleScene_FTUE(WarTeam battleteam, PortBattle portData, Fleet enemyFleet,
                                SimpleCallback onSucceed, SimpleCallback onFailed);
  void LoadPortDefendBattleScene(std::string enemyType, WarTeam battleteam, PortBattle portData,
                                 Fleet enemyFleet, SimpleCallback onSucceed, SimpleCallback onFailed);
  // The fleet's interior lies over the scene; quitCb comes when the player leaves it.
  void LoadKeldFleet_Explore(bool isInPort, SimpleCallback quitCb);
  void LoadKeldFleet_Trade(Shared<KeldSea::TradeTeamData> teamData, SimpleCallback quitCb);
  void LoadKeldFleet_Battle(WarTeam teamData, SimpleCallback quitCb);
  void LoadKeldFleet_Single(Shared<KeldSea::KeldShipData> shipData, SimpleCallback quitCb);
  void LoadKeldFleet_Dock(Shared<KeldSea::KeldShipData> shipData, SimpleCallback quitCb);

  // --- The first mode
  void StartNewGame();
  void LoadGame(const Json& save);
  void GameOver();
  void LoadLoginScene();
  void LoadFirstScene() { LoadLoginScene(); }
  void LoadPreviewScene(SimpleCallback OnPreviewEnd);
  void LoadPortScene(Shared<PortData> pData, SimpleCallback OnEnterPort = {});
  void LoadVillageScene(Shared<VillageData> vData);
  void LoadFleetScene(SimpleCallback OnEnterFleet);
  void LoadExploreScene(SimpleCallback OnEnterExplore, SimpleCallback SceneBegin);
  void LoadBattleScene(BattleMod mod, std::string battleId, std::string type, SimpleCallback onSucceed,
                       SimpleCallback onFailed);
  void LoadTaskBattle(std::string battleId, SimpleCallback onSucceed, SimpleCallback onFailed);

 protected:
  void Init() override;
  void Start() override { ClockTickOneSec_(); }
  void Update() override;
  void FixedUpdate() override { SeaTimer.TimerUpdate(); }
  void OnDestroyed() override;

 private:
  struct Switch {
    SceneType type;
    SceneLoadCallback cb, begin;
    bool white, showLoading;
  };
  enum class Phase { Still, Leaving, Arriving };

  void InitConfig_();
  void ClockTickOneSec_();
  void OnPause_(bool away);
  void EnterFirePort_();
  void Switch_(Switch to);
  void LoadPlain_(const Switch& to);
  void LoadCovered_(const Switch& to);
  void End_(const Switch& done);

  std::vector<SimpleCallback> MainLoopCallback_;
  Dic<int, SimpleCallback> TimeTaskOneSec_;
  Phase phase_ = Phase::Still;
  std::optional<Switch> next_;
};
