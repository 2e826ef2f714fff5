// Loads scenes by the type of their root component, remembers the current one and the last sea or port, and
// owns the two covers. The order of a whole switch is GameMain's (GameMain_Scenes.cpp).
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/GameSceneBase.h"
#include "core/views/LoadingMask.h"
#include "core/views/LoadingScenePanel.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {
class KeldSceneData;
}

// A root component's class: its name without namespace, and how it is added.
struct SceneType {
  std::string name;
  GameSceneBase* (*add)(Object* first);

  template <class T>
  static SceneType Of() {
    std::string name = TypeName(typeid(T).name());
    return {name.substr(name.rfind(':') + 1),
            [](Object* first) -> GameSceneBase* { return first->Add<T>(); }};
  }
};

class SceneMgr : public Component {
 public:
  // The scenes' names, as saves hold them.
  static constexpr const char *ExploreScene = "ExploreScene", *BattleScene = "BattleScene",
                              *FleetScene = "FleetScene", *PortScene = "PortScene",
                              *VillageScene = "VillageScene", *LoginScene = "LoginScene",
                              *LandExploreScene = "LandExploreScene", *LandBattleScene = "LandBattleScene",
                              *SeaBattleScene = "SeaBattleScene", *KeldSeaScene = "KeldSeaScene",
                              *KeldPortScene = "KeldPortScene", *KeldFleetScene = "KeldFleetScene",
                              *KeldOpenScene = "KeldOpenScene", *TechTestScene = "TechTest";

  static const Dic<std::string, std::string> SceneConfig;  // class name of the root -> scene
  static const std::vector<std::string> NormalSceneLs;     // where detours lead back to

  std::string CurSceneName;  // being loaded or shown
  std::string LastNormalScene;
  Shared<KeldSea::KeldSceneData> LastSceneData, CurSceneData;
  Ref<GameSceneBase> CurScene;  // between scenes still the old one, or none

  // Both answer false while another load is under way and, with an error line, when there is no such scene.
  // The second shows the progress panel.
  bool LoadingScene(const SceneType& type, SceneLoadCallback cb) { return Load_(type, std::move(cb), false); }
  bool ShowLoadingScene(const SceneType& type, SceneLoadCallback cb) {
    return Load_(type, std::move(cb), true);
  }
  static bool HasScene(const SceneType& type);

  void StopCurScene();  // its passes; it still shows
  void KillCurScene();
  void RecorderLastNormalScene(const std::string& sceneName);

  void ShowLoadingMask(float time, SimpleCallback cb) { mask_->Show(time, std::move(cb)); }
  void HideLoadingMask(float time, SimpleCallback cb) { mask_->Hide(time, std::move(cb)); }
  void HideMask() { mask_->HideMask(); }

 protected:
  void Init() override;
  void LateUpdate() override;

 private:
  bool Load_(const SceneType& type, SceneLoadCallback cb, bool showProgress);
  void OnLoaded_(Object* first, const SceneType& type, const SceneLoadCallback& cb);
  Ref<LoadingMask> mask_;
  Ref<LoadingScenePanel> loadingScenePanel_;
  bool showProgress_ = false;
};
