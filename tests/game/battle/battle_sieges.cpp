// The ports' walls against the war fleet that a player can have when he reaches them. SIEGES=1 prints the
// figures.
#include <algorithm>
#include <cstdio>
#include <cstdlib>

#include "battle/sea/KeldPortBattleMod.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "engine/draw/Camera.h"
#include "fixtures/battle_fixture.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"

namespace KeldSea {
namespace {

class SiegeBattles : public BattleTest {
 protected:
  // Ships of one kind with captains of level 1, who use no skill. There is no technology.
  struct Squadron {
    int count;
    const char* ship;
    int level;
    std::vector<std::string> gear;  // each goes into every slot that it fits
  };
  struct Siege {
    int damage, walls;
  };

  static Shared<KeldBattleTeamData> Muster(const Squadron& squadron) {
    auto team = std::make_shared<KeldBattleTeamData>();
    team->SetMaxShipCount(8);
    team->SetHomePort(KeldConfig::MainPort);
    Game().BattleFleet->SetBattleTeamCount(1);
    Game().BattleFleet->SetBattleTeam(0, team);
    for (int place = 1; place <= squadron.count; ++place) {
      auto ship = std::make_shared<KeldShipData>(squadron.ship);
      const std::string captain = ToText(8000 + place);
      Game().GainCap(captain);
      ship->SetCap(captain);
      ship->Level = squadron.level;
      for (auto& [type, slots] : ship->SlotDic)
        for (auto& slot : slots)
          for (auto& piece : squadron.gear)
            if (KeldConfig::EquipCfg[piece].Str("e_type") == type)
              ship->SetEquip(slot, std::make_shared<KeldEquipData>(piece));
      ship->BuildData();
      ship->Repair();
      ship->SetSailorCount(ship->SailorAmount.Max);
      KeldBattleFleetTools::TeamSetShip(*team, place, Game().AddShip(ship));
    }
    return team;
  }

  // One whole battle against walls that do not fall, in a new game.
  Siege Besiege(const std::string& place, const Squadron& squadron, bool guarded) {
    constexpr int Endless = 10000000;
    TearDown();
    SetUp();
    Random::Game().Seed(1);
    PairDataInt& walls = Port(place).PortDefence->Sta;
    const int real = walls.Max;
    walls = PairDataInt(Endless, Endless);
    Global::Main->LoadPortBattleScene(Muster(squadron), std::make_shared<SeaBattlePortData>(place),
                                      guarded ? KeldSeaBattleTools::GetEnemyPortFleet(place) : nullptr, {},
                                      {});
    while (!KeldBattleMain::Me || !KeldBattleMain::Me->viewMgr) Loop::Frame();
    Frames(60);
    KeldBattleMain& battle = *KeldBattleMain::Me;
    while (battle.BattleModMgr->CheckBattleOver() == KeldBattleOverState::Continue) {
      Quiet();
      battle.OnTimeContinue();
      Loop::Steps(5);
      Loop::Frame();
    }
    const Siege siege{Endless - walls.Cur, real};
    if (std::getenv("SIEGES"))
      std::printf("%s%s, %d of %s: %d of %d, %.0f s left\n", place.c_str(), guarded ? " guarded" : "",
                  squadron.count, squadron.ship, siege.damage, siege.walls, battle.BattleTimer);
    return siege;
  }
};

TEST_F(SiegeBattles, ALargeFleetDoesNotJamBeforeTheWalls) {
  const int three = Besiege("7006", {3, "2204", 1, {}}, false).damage;
  EXPECT_GT(Besiege("7006", {5, "2204", 1, {}}, false).damage, three * 1.3);
  EXPECT_GT(Besiege("7006", {8, "2204", 1, {}}, false).damage, three * 2);
}

// Walls stay broken for 90 days, so the battles of one season add up.
TEST_F(SiegeBattles, WallsFallToTheFleetOfTheirTimeAndTheLastTakeTwoBattles) {
  const struct {
    const char* port;
    Squadron squadron;
    int battles;
  } steps[] = {{"7025", {2, "2204", 1, {}}, 1},
               {"7139", {6, "2210", 15, {"e1007", "e2013", "e3007"}}, 1},
               {"7208", {7, "2212", 25, {"e1008", "e2003", "e3008"}}, 1},
               {"7226", {8, "2211", 30, {"e1008", "e2003", "e3009"}}, 2}};
  for (auto& [port, squadron, battles] : steps) {
    const Siege siege = Besiege(port, squadron, true);
    EXPECT_GE(siege.damage * battles, siege.walls) << port;
    EXPECT_LT(siege.damage * (battles - 1), siege.walls) << port;
  }
}

TEST_F(SiegeBattles, AfterAGlanceAtTheTownAllShipsAreInThePicture) {
  Global::Main->LoadPortBattleScene(Muster({3, "2204", 1, {}}), std::make_shared<SeaBattlePortData>("7006"),
                                    nullptr, {}, {});
  while (!KeldBattleMain::Me || !KeldBattleMain::Me->viewMgr) Loop::Frame();
  Frames(60);
  constexpr float Step = 0.05f, Bars = 0.1f;  // of the height, above and below
  float unseen = 0;
  for (float time = 0; time < 60; time += Step) {
    Quiet();
    KeldBattleMain::Me->OnTimeContinue();
    Loop::Frame(Step);
    const Camera& camera = *Camera::Main();
    const Vector2 size = camera.Extent(), corner = camera.object()->Pos() - size / 2;
    const Rect picture{corner.x, corner.y + Bars * size.y, size.x, size.y * (1 - 2 * Bars)};
    if (std::ranges::any_of(KeldBattleMain::Me->FriendNpcList,
                            [&](auto& ship) { return ship->IsAlive && !picture.Contains(ship->GetPos()); }))
      unseen += Step;
  }
  EXPECT_LT(unseen, 8);
}

}  // namespace
}  // namespace KeldSea
