// Every scene can make its main.
#include "core/scenes/BattleScene.h"
#include "core/scenes/ExploreScene.h"
#include "core/scenes/FleetScene.h"
#include "core/scenes/KeldPortScene.h"
#include "core/scenes/KeldSeaScene.h"
#include "core/scenes/PortScene.h"
#include "core/scenes/SeaBattleScene.h"
#include "core/scenes/VillageScene.h"

namespace KeldSea {

TEST(SceneMains, NoneIsMissing) {
  std::vector<std::string> missing;
  auto ask = [&](auto&... hook) { ((hook ? void() : missing.push_back(hook.name())), ...); };
  ask(KeldSeaScene::NewMain, KeldPortScene::NewPortMain, KeldPortScene::NewVillageMain,
      SeaBattleScene::NewMain, ExploreScene::NewMain, PortScene::NewMain, VillageScene::NewMain,
      FleetScene::NewMain, BattleScene::NewMain);
  EXPECT_THAT(missing, testing::IsEmpty());
}

}  // namespace KeldSea
