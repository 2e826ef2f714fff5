// The player's fleet in a battle, in a new game whose tutorial is over. Everybody stands where the mode puts them and the
// clock runs; tests move steps, or play a whole fight.
#pragma once

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/SeaBattlePortData.h"
#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/units/KeldBattleShipViewObj.h"
#include "game/fleet/KeldEquipData.h"
#include "game/fleet/KeldShipData.h"
#include "sea_fixture.h"

namespace KeldSea {

class BattleTest : public SeaTest {
 protected:
  struct Fight {
    bool won = false;
    float seconds = 0;  // of the battle's clock
    int lost = 0;       // durability in battle, in percent
  };

  void TearDown() override {
    if (KeldBattleMain::Me) KeldBattleMain::Me->Kill();
    SeaTest::TearDown();
  }

  // One more ship for the player's fleet, at that level, with a gun in its cannon room and a captain.
  static void Join(const std::string& shipId, int level, const std::string& gun, const std::string& captain) {
    auto ship = std::make_shared<KeldShipData>(shipId);
    const int key = Game().AddShip(ship);
    Fleet().SetMaxShipCount(8);
    Fleet().SetShipFormation(key, Fleet().GetEmptyShipPos());
    Game().GainCap(captain);
    Fleet().AddCap(ship, captain);
    ship->SetEquip(ship->GetCannonSlotData(), std::make_shared<KeldEquipData>(gun));
    for (; ship->Level < level; ++ship->Level) {}
    ship->BuildData();
    ship->Repair();
    ship->SetSailorCount(ship->SailorAmount.Max);
  }

  // Against a fleet or monster of the tables.
  KeldBattleMain& Begin(const std::string& enemy, int level) {
    for (auto& [kind, enemies] : KeldConfig::KXNpcFleetCfg) {
      const Row* row = enemies.Find(enemy);
      if (!row) continue;
      if (row->Has("mid"))
        Global::Main->LoadSeaBattle_Monster(kind, std::make_shared<SeaBattleMonsterData>(level, *row), Note("won"), Note("lost"));
      else
        Global::Main->LoadSeaBattle_Fleet(kind, std::make_shared<SeaBattleFleetData>(level, *row), Note("won"), Note("lost"), false);
      break;
    }
    while (!KeldBattleMain::Me || !KeldBattleMain::Me->viewMgr) Loop::Frame();
    Frames(30);
    Quiet();
    ClearLogErrors();
    return *KeldBattleMain::Me;
  }

  // To its end; captains use their skills as soon as they can.
  Fight Play(const std::string& fleet, int level, unsigned seed, bool useSkills = true) {
    Random::Game().Seed(seed);
    KeldBattleMain& battle = Begin(fleet, level);
    battle.OnTimeContinue();
    while (!battle.BattlePause) {
      Loop::Frame();
      for (auto& unit : battle.FriendNpcList) {
        auto* ship = static_cast<KeldBattleShip*>(unit.get());
        for (auto& skill : ship->CapSkillList)
          if (useSkills && ship->IsAlive && battle.Pow.Cur >= skill->pow && skill->CanSkillStart()) battle.StarCapSkill(*skill);
      }
    }
    Fight fight;
    fight.seconds = KeldBattleMain::TimeLength - battle.BattleTimer;
    int all = 0, left = 0;
    for (auto& unit : battle.FriendNpcList) all += unit->myData->MaxSta, left += unit->IsAlive ? unit->myData->CurSta : 0;
    auto& foes = battle.EnemyNpcList;  // a monster comes first, its limbs do not count
    fight.won = foes.front()->NpcType == KeldBattleNpcType::BattleType_Monster
                    ? !foes.front()->IsAlive
                    : std::none_of(foes.begin(), foes.end(), [](auto& unit) { return unit->IsAlive; });
    fight.lost = 100 - 100 * left / all;
    return fight;
  }

  // The last ship has gone down, and the result shows.
  static void LookOn() { Frames(130); }

  SimpleCallback Note(const std::string& what) {
    return [this, what] { told += what; };
  }
  std::string told;
};

}  // namespace KeldSea
