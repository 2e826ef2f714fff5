#include "core/scenes/LandExploreScene.h"

#include "config/KeldConfig.h"
#include "engine/base/Log.h"
#include "game/landexplore/LandExlpreDataBuild.h"
#include "game/landexplore/scene/LandExploreMain.h"
#include "game/landexplore/scene/LandExploreModBase.h"
#include "game/sea/KXEventData.h"

namespace KeldSea {

static LandExploreScene::Mod WithEnds(LandExploreScene::Mod mod, SimpleCallback winCb,
                                      SimpleCallback lossCb) {
  mod->WinCb = std::move(winCb);
  mod->LossCb = std::move(lossCb);
  return mod;
}

void LandExploreScene::InitExplore(Text exploreType, Text exploreDiff, SimpleCallback winCb,
                                   SimpleCallback lossCb) {
  Mod mod;
  if (exploreType == KeldConfig::NormalExplore)
    mod = std::make_shared<LandExploreMod_Normal>();
  else if (exploreType == KeldConfig::PortExplore)
    mod = std::make_shared<LandExploreMod_Port>();
  else
    return LogFault("未处理该类型：" + exploreType);
  Build([&] {
    EnterLandExplore(LandExlpreDataBuild::BuildExploreData(KeldConfig::NormalExplore, exploreDiff),
                     WithEnds(mod, winCb, lossCb), LandExploreMain::Start);
  });
}

void LandExploreScene::InitKXEventExplore(Text exploreType, const Event& eventData, SimpleCallback winCb,
                                          SimpleCallback lossCb) {
  Build([&] {
    EnterLandExplore(LandExlpreDataBuild::BuildExploreData(exploreType, eventData->ID, eventData->Sid),
                     WithEnds(std::make_shared<LandExploreMod_Event>(eventData), winCb, lossCb),
                     LandExploreMain::Start);
  });
}

void LandExploreScene::EnterLandExplore(Data LandData, Mod exploreMod, int tag) {
  auto main = MakeHeld<LandExploreMain>(std::move(LandData), std::move(exploreMod));
  exploreMain = main;
  Build([&] { main->Open(tag); });
}

}  // namespace KeldSea
