// The snapshot of the scene that the player is in, taken after every scene load, and the way back to the last
// sea or port after a battle or an exploration.
#pragma once

#include <string>

#include "core/values/DataSaveBase.h"
#include "engine/base/Callback.h"

namespace KeldSea {

class KeldSceneData : public DataSaveBase {
 public:
  KeldSceneData() = default;
  KeldSceneData(std::string scenename, std::string cursea, std::string curport)
      : SceneName(std::move(scenename)), CurSea(std::move(cursea)), CurPort(std::move(curport)) {}
  explicit KeldSceneData(const Json& data) { InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string SceneName, CurSea, CurPort;
};

class KeldSceneTools {
 public:
  static KeldSceneData
  GetCurSceneData();  // while another port is only looked at: where the player is himself
  static bool IsPreview();
  static void LoadingLastScene(SimpleCallback sceneLoadCb);  // after the reveal
  static void LoadingLastScene(SimpleCallback initCb,
                               SimpleCallback afterInit);  // at scene begin, after the reveal
};

}  // namespace KeldSea
