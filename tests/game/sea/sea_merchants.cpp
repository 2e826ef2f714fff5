// The look-out's talk about merchants, on the real sea.
#include "fixtures/sea_fixture.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/sea/KeldMapDataGenerator.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/sea/scene/KeldNpcTradeFleet.h"
#include "game/state/KeldGameUtils.h"
#include "ui/port/merchants/KeldNpcTradeDialog.h"

namespace KeldSea {

TEST_F(SeaTest, ARobberyNeedsAWalletAndMayBeginAWar) {
  KeldSeaMain& sea = Sail();
  const Vector2 here = Ship().GetPos(), there = here + Vector2{0, 2};
  sea.TradeFleets.push_back(
      KeldNpcTradeFleet::CreateMe(here, there, here, there, KeldMapDataGenerator::CreatNationTFleet("f102")));
  auto nation = FactionManager::me->GetFactionObj("f102");
  nation->SetRelationNum(-20);
  auto answer = [](const std::string& label) {
    Frames(1);
    for (Button* button : KeldNpcChat::Me->object()->GetAllBelow<Button>())
      for (Text* text : button->object()->GetAllBelow<Text>())
        if (text->GetText() == label) return button;
    throw std::runtime_error("no answer " + label);
  };
  auto approach = [&](int wallets) {
    Game().PlayerRoleData->Wallet = wallets;
    KeldNpcTradeDialog::CreatMe(KeldUIManager::GetSceneUIRoot())->npcChat->ForceTalkEnd();
    answer("就是你了")->Press();
  };

  approach(0);
  EXPECT_FALSE(answer("一声吼")->Interactable());
  answer("没事")->Press();
  EXPECT_EQ(nation->RelationNum, -20);

  approach(1);
  answer("一声吼")->Press();
  EXPECT_EQ(KeldGameUtils::GetMatCount(KeldConfig::WalletId), 0);
  EXPECT_EQ(nation->RelationNum, -50);
  EXPECT_EQ(nation->WarState, FactionWarState::War);
}

TEST_F(SeaTest, MerchantsLieSmallBeforeThePortsHousesAndGrowAtSea) {
  Sail();
  const Vector2 here = Ship().GetPos(), there = here + Vector2{0, 12};
  auto merchants =
      KeldNpcTradeFleet::CreateMe(here, there, here, there, KeldMapDataGenerator::CreatNationTFleet("f102"));
  const auto size = [&] { return merchants->fleetView->object()->LocalScale().x; };
  EXPECT_LT(size(), 0.6f);
  float largest = 0;
  for (int step = 0; step < 1500; ++step) {
    merchants->NpcFleetUpdate();
    largest = std::max(largest, size());
  }
  EXPECT_FLOAT_EQ(largest, merchants->fleetView->UsualSize);
}

}  // namespace KeldSea
