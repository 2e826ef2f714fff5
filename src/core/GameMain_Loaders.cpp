// One operation for each kind of scene: which root, what is set up behind the cover, what follows, which
// music.
#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/Hooks.h"
#include "core/MusicKey.h"
#include "core/scenes/BattleScene.h"
#include "core/scenes/ExploreScene.h"
#include "core/scenes/FleetScene.h"
#include "core/scenes/KeldOpenScene.h"
#include "core/scenes/KeldPortScene.h"
#include "core/scenes/KeldSeaScene.h"
#include "core/scenes/LandBattleScene.h"
#include "core/scenes/LandExploreScene.h"
#include "core/scenes/LoginScene.h"
#include "core/scenes/PortScene.h"
#include "core/scenes/PreScene.h"
#include "core/scenes/SeaBattleScene.h"
#include "core/scenes/VillageScene.h"
#include "firstmode/records/GameDataManager.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameEventManager.h"

using namespace KeldSea;

namespace {

// Hands on the root as what it is.
template <class T, class F>
SceneLoadCallback With(F action) {
  return [action](GameSceneBase* root) { action(static_cast<T&>(*root)); };
}
SceneLoadCallback Then(SimpleCallback action) {
  return [action](GameSceneBase*) { action(); };
}

}  // namespace

// --- Second mode

void GameMain::LoadingKeldOpenScene(SimpleCallback initCb, SimpleCallback afterInit) {
  LoadSceneShowWhite<KeldOpenScene>(Then(afterInit), {this, [=, this](GameSceneBase*) {
                                                        soundMgr->PlayKeldSceneMusic(SceneMgr::KeldOpenScene);
                                                        initCb();
                                                      }});
}

void GameMain::LoadKeldSeaScene(SceneLoadCallback initcb, SceneLoadCallback afterInit) {
  LoadSceneShowWhite<KeldSeaScene>({this,
                                    [=, this](GameSceneBase* root) {
                                      soundMgr->PlayKeldSceneMusic(SceneMgr::KeldSeaScene);
                                      afterInit(root);
                                    }},
                                   initcb);
}

void GameMain::LoadKeldPortScene(Port portData, SimpleCallback initCb, SimpleCallback afterInitCb) {
  LoadSceneShowWhite<KeldPortScene>(Then(afterInitCb), With<KeldPortScene>([=, this](KeldPortScene& root) {
                                      root.InitNormalMod(portData);
                                      initCb();
                                      soundMgr->PlayKeldSceneMusic(SceneMgr::KeldPortScene);
                                    }));
}

void GameMain::LoadKeldPortScene_Preview(Port portData, SimpleCallback quitCb, SimpleCallback initCb,
                                         SimpleCallback afterInitCb) {
  LoadSceneShowWhite<KeldPortScene>(Then(afterInitCb), With<KeldPortScene>([=](KeldPortScene& root) {
                                      root.InitPreviewMod(portData, quitCb);
                                      initCb();
                                    }));
}

void GameMain::LoadLandExploreScene(SceneLoadCallback initCb, SceneLoadCallback afterCb) {
  LoadSceneShowWhite<LandExploreScene>(afterCb, initCb);
}

void GameMain::LoadLandBattleScene(SceneLoadCallback initCb, SceneLoadCallback afterCb) {
  LoadSceneShowWhite<LandBattleScene>(afterCb, initCb);
}

void GameMain::LoadSeaBattle_Fleet(std::string type, Fleet enemyFleet, SimpleCallback onSucceed,
                                   SimpleCallback onFailed, bool isLockLife) {
  LoadSceneShowWhite<SeaBattleScene>({}, With<SeaBattleScene>([=, this](SeaBattleScene& root) {
                                       auto main =
                                           root.InitFleetBattle(type, enemyFleet, onSucceed, onFailed);
                                       if (main && isLockLife) main->SetLeftTeamWin();
                                       soundMgr->PlayMusic(MusicKey::SeaBattle_Fleet);
                                     }));
}

void GameMain::LoadSeaBattle_WFleet(WarTeam teamData, std::string type, Fleet enemyFleet,
                                    SimpleCallback onSucceed, SimpleCallback onFailed) {
  LoadSceneShowWhite<SeaBattleScene>({}, With<SeaBattleScene>([=, this](SeaBattleScene& root) {
                                       root.InitWarFleetBattle(type, teamData, enemyFleet, onSucceed,
                                                               onFailed);
                                       soundMgr->PlayMusic(MusicKey::SeaBattle_Port);
                                     }));
}

void GameMain::LoadSeaBattle_Monster(std::string type, Shared<SeaBattleMonsterData> monsterData,
                                     SimpleCallback onSucceed, SimpleCallback onFailed) {
  LoadSceneShowWhite<SeaBattleScene>({}, With<SeaBattleScene>([=, this](SeaBattleScene& root) {
                                       root.InitMonsterBattle(type, monsterData, onSucceed, onFailed);
                                       soundMgr->PlayMusic(MusicKey::SeaBattle_Monster);
                                     }));
}

// A battle that cannot be fought counts as lost, once the cover has opened: what follows loads the last
// scene.
void GameMain::LoadSeaBattleScene_Task(std::string battleId, SimpleCallback onSucceed,
                                       SimpleCallback onFailed) {
  LoadSceneShowWhite<SeaBattleScene>(With<SeaBattleScene>([=](SeaBattleScene& root) {
                                       if (!root.battleMain) onFailed();
                                     }),
                                     With<SeaBattleScene>([=](SeaBattleScene& root) {
                                       root.InitTaskBattle(battleId, onSucceed, onFailed);
                                     }));
}

void GameMain::LoadPortBattleScene(WarTeam battleteam, PortBattle portData, Fleet enemyFleet,
                                   SimpleCallback onSucceed, SimpleCallback onFailed) {
  LoadSceneShowWhite<SeaBattleScene>({}, With<SeaBattleScene>([=, this](SeaBattleScene& root) {
                                       root.InitPortBattle(battleteam, portData, enemyFleet, onSucceed,
                                                           onFailed);
                                       soundMgr->PlayMusic(MusicKey::SeaBattle_Port);
                                     }));
}

void GameMain::LoadPortBattleScene_FTUE(WarTeam battleteam, PortBattle portData, Fleet enemyFleet,
                                        SimpleCallback onSucceed, SimpleCallback onFailed) {
  LoadSceneShowWhite<SeaBattleScene>({}, With<SeaBattleScene>([=, this](SeaBattleScene& root) {
                                       auto main = root.InitPortBattle(battleteam, portData, enemyFleet,
                                                                       onSucceed, onFailed);
                                       if (main) main->SetLeftTeamWin();
                                       soundMgr->PlayMusic(MusicKey::SeaBattle_Port);
                                     }));
}

void GameMain::LoadPortDefendBattleScene(std::string enemyType, WarTeam battleteam, PortBattle portData,
                                         Fleet enemyFleet, SimpleCallback onSucceed,
                                         SimpleCallback onFailed) {
  LoadSceneShowWhite<SeaBattleScene>({}, With<SeaBattleScene>([=, this](SeaBattleScene& root) {
                                       root.InitPortDefendBattle(enemyType, battleteam, portData, enemyFleet,
                                                                 onSucceed, onFailed);
                                       soundMgr->PlayMusic(MusicKey::SeaBattle_Port);
                                     }));
}

// --- First mode

void GameMain::StartNewGame() {
  GameData = std::make_shared<GameDataManager>();
  GameEvent->AutoSaveCount = 0;  // its first port is saved
  LoadPreviewScene({this, &GameMain::EnterFirePort_});
}

void GameMain::EnterFirePort_() {
  auto port = Global::GameWorldData->GetPortData(GameConfig::FirstMap, GameConfig::FirstPort);
  Global::GameWorldData->SetCurFleetPos(port->Pos);
  LoadPortScene(port);
}

void GameMain::LoadGame(const Json& save) {
  GameData = std::make_shared<GameDataManager>(save);
  const Json& scene = save["world"]["scene"];
  auto port = Global::GameWorldData->GetPortData(scene.Str("seaid"), scene.Str("portid"));
  if (scene.Str("name") == SceneMgr::PortScene && port) return LoadPortScene(port);
  LoadScene<ExploreScene>({});  // also when the save does not say where it was made
}

void GameMain::GameOver() {
  Hooks::ShowGameOver({this, &GameMain::LoadLoginScene});
}

void GameMain::LoadLoginScene() {
  LoadScene<LoginScene>({});
  soundMgr->PlaySceneMusic(SceneMgr::LoginScene);
}

void GameMain::LoadPreviewScene(SimpleCallback OnPreviewEnd) {
  LoadSceneShowWhite<PreScene>({}, With<PreScene>([=, this](PreScene& root) {
                                 root.SetCallback(OnPreviewEnd);
                                 soundMgr->StopMusic();
                               }));
}

void GameMain::LoadPortScene(Shared<PortData> pData, SimpleCallback OnEnterPort) {
  LoadSceneShowWhite<PortScene>(With<PortScene>([=, this](PortScene& root) {
    root.InitPort(pData);
    OnEnterPort();
    soundMgr->PlaySceneMusic(SceneMgr::PortScene);
  }));
}

void GameMain::LoadVillageScene(Shared<VillageData> vData) {
  LoadSceneShowWhite<VillageScene>(With<VillageScene>([=, this](VillageScene& root) {
    root.InitVillage(vData);
    soundMgr->PlaySceneMusic(SceneMgr::VillageScene);
  }));
}

void GameMain::LoadFleetScene(SimpleCallback OnEnterFleet) {
  LoadSceneShowWhite<FleetScene>({this, [=, this](GameSceneBase*) {
                                    OnEnterFleet();
                                    soundMgr->PlaySceneMusic(SceneMgr::FleetScene);
                                  }});
}

void GameMain::LoadExploreScene(SimpleCallback OnEnterExplore, SimpleCallback SceneBegin) {
  LoadSceneShowWhite<ExploreScene>({this,
                                    [=, this](GameSceneBase*) {
                                      OnEnterExplore();
                                      soundMgr->PlaySceneMusic(SceneMgr::ExploreScene);
                                    }},
                                   Then(SceneBegin));
}

void GameMain::LoadBattleScene(BattleMod mod, std::string battleId, std::string type,
                               SimpleCallback onSucceed, SimpleCallback onFailed) {
  LoadScene<BattleScene>(With<BattleScene>([=, this](BattleScene& root) {
    root.InitBattle(mod, battleId, type, onSucceed, onFailed);
    soundMgr->PlaySceneMusic(SceneMgr::BattleScene);
  }));
}

void GameMain::LoadTaskBattle(std::string battleId, SimpleCallback onSucceed, SimpleCallback onFailed) {
  LoadScene<BattleScene>(With<BattleScene>([=, this](BattleScene& root) {
    root.InitTaskBattle(battleId, onSucceed, onFailed);
    soundMgr->PlaySceneMusic(SceneMgr::BattleScene);
  }));
}
