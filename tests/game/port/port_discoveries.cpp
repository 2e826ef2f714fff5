// Lists of discoveries, as the captain's file shows them.
#include "fixtures/game_screen.h"
#include "game/port/KeldDiscoveryData.h"
#include "ui/port/KeldDiscoveryBag.h"
#include "ui/port/KeldDiscoveryIcon.h"
#include "ui/port/KeldDiscoveryInfoPanel.h"

namespace KeldSea {
namespace {

class Discoveries : public GameScreen {
 protected:
  static KeldDiscoveryBag::Discoveries First(int count) {
    KeldDiscoveryBag::Discoveries found;
    for (auto& id : KeldConfig::KXDiscoveryCfg.Keys())
      if (static_cast<int>(found.size()) < count) found.push_back(std::make_shared<KeldDiscoveryData>(id));
    return found;
  }
};

TEST_F(Discoveries, FillWholeRows) {
  auto* bag = KeldDiscoveryBag::CreatMe(ui->UIRoot.Get());
  for (auto [count, places] : {std::pair{0, 16}, {16, 16}, {17, 20}}) {
    bag->SetData(First(count));
    EXPECT_EQ(bag->Icons.size(), static_cast<size_t>(places)) << count;
  }
  EXPECT_EQ(Shown(bag->object(), "Count"), "持有数：17");
  Press(bag->Icons[19]->object(), "");
  EXPECT_FALSE(KeldUIManager::CheckPanel<KeldDiscoveryInfoPanel>()) << "an empty place";
  Press(bag->Icons[0]->object(), "");
  EXPECT_TRUE(KeldUIManager::CheckPanel<KeldDiscoveryInfoPanel>());
}

TEST_F(Discoveries, WhatMayBeResearchedComesFirst) {
  auto found = First(30);
  for (size_t i = 0; i < found.size(); i += 2) found[i]->Use();
  auto* bag = KeldDiscoveryBag::CreatMe(ui->UIRoot.Get());
  bag->SetData(found);
  auto rank = [](auto& discovery) {
    return KeldConfig::RankDic.Get(discovery->GetRank()) - (discovery->CheckUsed() ? 10 : 0);
  };
  for (size_t i = 1; i < found.size(); ++i)
    EXPECT_GE(rank(bag->DiscoveryList[i - 1]), rank(bag->DiscoveryList[i]));
}

}  // namespace
}  // namespace KeldSea
