#include "game/state/KeldScene.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/Hooks.h"
#include "core/SceneMgr.h"
#include "core/scenes/KeldPortScene.h"
#include "engine/base/Log.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

void KeldSceneData::InitFromJson(const Json& data) {
  SceneName = data["name"].AsString();
  CurSea = data["sea"].AsString();
  CurPort = data["port"].AsString();
}

Json KeldSceneData::SaveToJson() {
  return Json::Object({{"name", SceneName}, {"sea", CurSea}, {"port", CurPort}});
}

bool KeldSceneTools::IsPreview() {
  auto* scene = Global::Main ? dynamic_cast<KeldPortScene*>(Global::Main->sceneMgr->CurScene.Get()) : nullptr;
  return scene && scene->IsPreview;
}

KeldSceneData KeldSceneTools::GetCurSceneData() {
  if (!Global::Main) return {};
  if (IsPreview() && Global::Main->sceneMgr->LastSceneData) return *Global::Main->sceneMgr->LastSceneData;
  std::string name = Global::Main->sceneMgr->CurSceneName;
  if (!KeldWorldData::me) return {name, "", ""};
  if (name == SceneMgr::KeldPortScene)
    return {name, KeldWorldData::me->CurSeaId, KeldGameUtils::GetInPortId()};
  if (name == SceneMgr::KeldSeaScene) return {name, KeldWorldData::me->CurSeaId, ""};
  return {name, "", ""};
}

void KeldSceneTools::LoadingLastScene(SimpleCallback sceneLoadCb) {
  LoadingLastScene({}, std::move(sceneLoadCb));
}

void KeldSceneTools::LoadingLastScene(SimpleCallback initCb, SimpleCallback afterInit) {
  const KeldSceneData last =
      Global::Main->sceneMgr->LastSceneData ? *Global::Main->sceneMgr->LastSceneData : KeldSceneData();
  if (last.SceneName == SceneMgr::KeldSeaScene)
    Global::Main->LoadKeldSeaScene([initCb](auto) { initCb(); }, [afterInit](auto) { afterInit(); });
  else if (last.SceneName == SceneMgr::KeldPortScene)
    Global::Main->LoadKeldPortScene(KeldWorldData::me->GetPortData(last.CurPort), std::move(initCb),
                                    std::move(afterInit));
  else
    LogFault("该场景不可以加载：" + last.SceneName);
}

}  // namespace KeldSea

Shared<KeldSea::KeldSceneData> Hooks::CurSceneData() {
  using namespace KeldSea;
  return std::make_shared<KeldSceneData>(KeldSceneTools::GetCurSceneData());
}
