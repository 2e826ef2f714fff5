#include "core/scenes/LandExploreScene.h"

#include "core/tLog.h"
#include "game/sea/KXEventData.h"

namespace KeldSea {

void LandExploreScene::InitExplore(Text exploreType, Text exploreDiff, SimpleCallback winCb,
                                   SimpleCallback lossCb) {
  bool port = exploreType == "3";
  if (exploreType != "0" && !port) return tLog::LogError("未处理该类型：" + exploreType);
  Mod mod = NewMod(port ? ModKind::Port : ModKind::Normal, exploreMain, nullptr, winCb, lossCb);
  EnterLandExplore(BuildExploreData("0", exploreDiff), mod, 0);
}

void LandExploreScene::InitKXEventExplore(Text exploreType, const Event& eventData, SimpleCallback winCb,
                                          SimpleCallback lossCb) {
  Mod mod = NewMod(ModKind::Event, exploreMain, eventData, winCb, lossCb);
  EnterLandExplore(BuildEventData(exploreType, eventData->ID, eventData->Sid), mod, 0);
}

void LandExploreScene::EnterLandExplore(Data LandData, Mod exploreMod, int tag) {
  exploreMain = NewMain(std::move(LandData), std::move(exploreMod), tag);
}

}  // namespace KeldSea
