// Whom one meets at sea: pirates that chase and give up, merchants between two ports, things adrift.
#include "engine/contact/Collider.h"
#include "fixtures/sea_fixture.h"
#include "game/sea/KeldFloatingData.h"
#include "game/sea/KeldMapDataGenerator.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/sea/scene/KeldFloatingView.h"
#include "game/sea/scene/KeldNpcTradeFleet.h"
#include "game/sea/scene/KeldPirateFleet.h"
#include "game/sea/scene/SeaBattleDialog.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

class SeaOthers : public SeaTest {
 protected:
  static Shared<KeldNpcFleetData> Pirates(Vector2 at) {
    auto record = std::make_shared<KeldNpcFleetData>("1", "27111", "", at);
    Record().AddPirateFleet(record);
    return record;
  }
};

TEST_F(SeaOthers, PiratesChaseWhoComesCloseAndGiveUpFarFromHome) {
  Game().SetPos({71, 30});
  Pirates({71, 36});
  Pirates({76.01f, 30});
  Pirates({71, 32})->SetForbid();  // they have been paid
  auto& sea = Sail();
  ASSERT_EQ(sea.PirateFleets.size(), 2u);
  auto &one = *sea.PirateFleets[0], &two = *sea.PirateFleets[1];
  Loop::Steps(1);
  EXPECT_EQ(one.State, KeldPirateFleet::Waiting);
  EXPECT_EQ(two.State, KeldPirateFleet::Waiting);
  EXPECT_EQ(Ship().follower, 0);

  Ship().SetPos(71, 31);
  Loop::Steps(1);
  EXPECT_EQ(one.State, KeldPirateFleet::Chasing);
  EXPECT_TRUE(one.WaringTag->ActiveSelf());
  EXPECT_EQ(Ship().follower, 1);
  Vector2 before = one.GetPos();
  Loop::Steps(50);
  EXPECT_NEAR(Distance(before, one.GetPos()), 50 * 0.036f, 0.01f);

  Ship().SetPos(71, 16.1f);  // 19.9 from its home
  Loop::Steps(1);
  EXPECT_EQ(one.State, KeldPirateFleet::Chasing);
  Ship().SetPos(71, 15.9f);
  Loop::Steps(1);
  EXPECT_EQ(one.State, KeldPirateFleet::Returning);
  EXPECT_FALSE(one.WaringTag->ActiveSelf());
  Loop::Steps(100);
  EXPECT_EQ(one.State, KeldPirateFleet::Waiting);
  EXPECT_LE(Distance(one.GetPos(), one.OriginalPos), 0.2f);
}

TEST_F(SeaOthers, PiratesThatCatchTheFleetTalkAndNoLongerCount) {
  Game().SetPos({71, 30});
  auto record = Pirates({71, 33});
  auto& sea = Sail();
  Loop::Steps(1);
  EXPECT_EQ(Ship().follower, 1);
  Loop::Steps(100);
  EXPECT_TRUE(sea.PirateFleets.empty());
  EXPECT_EQ(Ship().follower, 0);
  ASSERT_TRUE(SeaBattleDialog::me);
  EXPECT_EQ(SeaBattleDialog::me->NpcFleetData, record);

  // One that had given up was no pursuer any more.
  SeaBattleDialog::me->Kill();
  Quiet();
  sea.PirateFleets.push_back(KeldPirateFleet::CreateMe({71, 30.5f}, record));
  sea.PirateFleets[0]->State = KeldPirateFleet::Returning;
  Loop::Steps(2);
  EXPECT_TRUE(sea.PirateFleets.empty());
  EXPECT_EQ(Ship().follower, 0);
}

TEST_F(SeaOthers, NewPiratesBeginWithoutPursuers) {
  Game().SetPos({71, 30});
  Pirates({71, 33});
  auto& sea = Sail();
  Loop::Steps(1);
  ASSERT_EQ(Ship().follower, 1);
  auto before = Ref<KeldNpcFleetView>(sea.PirateFleets[0]->fleetView);
  const auto record = sea.areaData->PirateFleets[0];
  Ship().SetPos(1, 1);  // away from wherever they come
  sea.RefreshPirateFleet();
  EXPECT_FALSE(before);
  EXPECT_NE(sea.areaData->PirateFleets[0], record) << "they come in place of the old ones";
  EXPECT_EQ(Ship().follower, 0);
  EXPECT_EQ(sea.PirateFleets.size(), sea.areaData->PirateFleets.size());
  EXPECT_GT(sea.PirateFleets.size(), 1u);
}

TEST_F(SeaOthers, MerchantsFindAPlaceWhereLandIsAllAround) {
  Sail();
  const Vector2 port{71, 71}, approach{71, 60};
  Object* land = Object::Make("Land");
  land->SetLayer("Terrain");
  land->SetPos(port);
  land->Add<Collider>()->SetBox({6, 6});
  auto record = std::make_shared<NpcTradeFleetData>(*KeldMapDataGenerator::CreatNationTFleet("f100"));
  auto fleet = KeldNpcTradeFleet::CreateMe(port, {20, 20}, approach, {21, 21}, record);
  EXPECT_EQ(fleet->GetPos(), approach);
}

TEST_F(SeaOthers, MerchantsSailBetweenTwoPortsRoundTheIslands) {
  auto& sea = Sail();
  Ship().SetPos(2, 2);
  std::vector<Shared<KeldPortData>> ports = Record().AreaPorts;
  ASSERT_GE(ports.size(), 2u);
  auto record = std::make_shared<NpcTradeFleetData>(*KeldMapDataGenerator::CreatNationTFleet("f100"));
  auto fleet =
      KeldNpcTradeFleet::CreateMe(ports[0]->Pos, ports[1]->Pos, ports[0]->DirPos, ports[1]->DirPos, record);
  sea.TradeFleets.push_back(fleet);
  EXPECT_LE(Distance(fleet->GetPos(), ports[0]->Pos), 1.21f);
  EXPECT_GT(fleet->Path.size(), 2u);
  auto sailTo = [&](Vector2 port) {
    fleet->Timer = 15;
    Loop::Steps(1);
    EXPECT_EQ(fleet->State, KeldNpcTradeFleet::Moving);
    for (int i = 0; i < 12000 && fleet->State == KeldNpcTradeFleet::Moving; ++i) {
      Loop::Steps(1);
      ASSERT_FALSE(Contacts::At(fleet->GetPos(), {"Terrain"}));
      Quiet();
      Fleet().SupplyAll();
    }
    EXPECT_LT(Distance(fleet->GetPos(), port), 1.3f);
  };
  sailTo(ports[1]->Pos);
  sailTo(ports[0]->Pos);

  Ship().SetPos(fleet->GetPos().x + 3.5f, fleet->GetPos().y);
  EXPECT_EQ(sea.GetRobTradeFleetLs().size(), 1u);
  Ship().SetPos(fleet->GetPos().x + 3.52f, fleet->GetPos().y);
  EXPECT_EQ(sea.GetRobTradeFleetLs().size(), 0u);
}

TEST_F(SeaOthers, WhatDriftsIsTakenByTheFirstTouch) {
  const struct {
    const char *kind, *info, *material;
    int count;
  } cases[] = {
      {"0", "100", "6601", 100}, {"1", "7", "6101", 7}, {"6", "3", nullptr, 3}, {"7", "2", nullptr, 2}};
  Game().SetPos({71, 30});
  std::vector<Shared<KeldFloatingData>> records;
  for (auto& c : cases) {
    records.push_back(std::make_shared<KeldFloatingData>(
        c.kind, Vector2{71, 34.0f + 3 * static_cast<float>(records.size())}, c.info));
    Record().AddFloatingData(records.back());
  }
  auto& sea = Sail();
  ASSERT_EQ(sea.Floatings.size(), 4u);
  Fleet().FoodAmount.SetCur(1);
  Fleet().LossSailor(3);
  for (size_t i = 0; i < records.size(); ++i) {
    SCOPED_TRACE(cases[i].kind);
    auto held = [&] {
      if (i == 3) return Fleet().GetSailorAmount().Cur;
      return cases[i].material ? KeldGameUtils::GetMatCount(cases[i].material) : Fleet().FoodAmount.Cur;
    };
    int before = held();
    Ship().SetPos(records[i]->Pos.x, records[i]->Pos.y);
    Loop::Steps(1);
    EXPECT_EQ(held(), before + cases[i].count);
    EXPECT_TRUE(records[i]->CheckLooted());
    EXPECT_FALSE(sea.Floatings[i]);
  }
}

TEST_F(SeaOthers, AnAmbushWaitsBehindAChest) {
  auto& sea = Sail();
  KeldFloating::CreatMe({"5", {1, 1}, "27111"});
  ASSERT_TRUE(SeaBattleDialog::me);
  EXPECT_EQ(SeaBattleDialog::me->NpcFleetData->FleetId, "27111");
  auto* first = SeaBattleDialog::me.Get();
  KeldFloating::CreatMe({"5", {1, 1}, "27112"});
  EXPECT_EQ(SeaBattleDialog::me.Get(), first) << "one at a time";
  EXPECT_TRUE(sea.areaData->PirateFleets.empty());
}

}  // namespace KeldSea
