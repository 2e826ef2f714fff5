#include "core/SceneMgr.h"

#include <algorithm>

#include "core/Global.h"
#include "core/Hooks.h"
#include "core/KeldSceneMainBase.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Log.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "engine/service/Sound.h"

const Dic<std::string, std::string> SceneMgr::SceneConfig{
    {"ExploreScene", ExploreScene},
    {"BattleScene", BattleScene},
    {"FleetScene", FleetScene},
    {"PortScene", PortScene},
    {"VillageScene", VillageScene},
    {"LoginScene", LoginScene},
    {"TechTest", TechTestScene},
    {"PreScene", ExploreScene},
    {"LandExploreScene", LandExploreScene},
    {"LandBattleScene", LandBattleScene},
    {"KeldSeaScene", KeldSeaScene},
    {"KeldPortScene", KeldPortScene},
    {"KeldFleetScene", KeldFleetScene},
    {"SeaBattleScene", SeaBattleScene},
    {"KeldOpenScene", KeldOpenScene},
};

const std::vector<std::string> SceneMgr::NormalSceneLs{KeldPortScene, KeldSeaScene};

void SceneMgr::Init() {
  tLog::Log("Scene Manager Init");
  Scenes::OnClose({this, [this] { Hooks::ClosePanels(), KillCurScene(); }});
  mask_ = StagioUtils::CreateObjBinding<LoadingMask>("Prefab/UI/Panel/LoadingMask", object());
  loadingScenePanel_ =
      StagioUtils::CreateObjBinding<LoadingScenePanel>("Prefab/UI/Panel/LoadingScenePanel", object());
}

void SceneMgr::StopCurScene() {
  if (CurScene) CurScene->ExitSecene();
}

void SceneMgr::KillCurScene() {
  KeldSea::KeldSceneMainBase* main = Global::CurSceneMain.Get();
  if (!main) return;
  Loop::Guard([main] { main->Kill(); }, "end of a scene");
  Global::CurSceneMain.Leave(main);
}

void SceneMgr::RecorderLastNormalScene(const std::string& sceneName) {
  if (std::count(NormalSceneLs.begin(), NormalSceneLs.end(), sceneName) == 0) return;
  LastNormalScene = sceneName;
  LastSceneData = CurSceneData;
}

bool SceneMgr::HasScene(const SceneType& type) {
  if (SceneConfig.Has(type.name)) return true;
  LogFault("场景参数不在配置表中：" + type.name);
  return false;
}

bool SceneMgr::Load_(const SceneType& type, SceneLoadCallback cb, bool showProgress) {
  if (!HasScene(type) || Scenes::Loading()) return false;
  RecorderLastNormalScene(CurSceneName);
  CurSceneName = SceneConfig.Get(type.name);
  tLog::Log("Loading " + CurSceneName);
  Sound::Stop();  // a battle's fanfare, when somebody has read its result quickly
  Hooks::OnSceneChange();
  showProgress_ = showProgress;
  return Scenes::Load(CurSceneName, {this, [this, type, cb](Object* first) { OnLoaded_(first, type, cb); }});
}

void SceneMgr::LateUpdate() {
  if (showProgress_) loadingScenePanel_->StartLoading(Scenes::Progress());
}

void SceneMgr::OnLoaded_(Object* first, const SceneType& type, const SceneLoadCallback& cb) {
  showProgress_ = false;
  loadingScenePanel_->EndLoading();
  CurScene = type.add(first);
  Hooks::Flush();
  Loop::Guard([&] { cb(CurScene.Get()); }, "scene begin");
  CurSceneData = Hooks::CurSceneData();
}
