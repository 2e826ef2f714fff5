// The battles on open sea: the exploring fleet against a fleet or a monster, a war fleet against a fleet.
#pragma once

#include "battle/sea/KeldBattleModBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleTeamData;
class SeaBattleMonsterData;

class KeldFleetBattleMod : public KeldBattleModBase {
 public:
  KeldFleetBattleMod(KeldBattleMain* host, Fleet enemyFleet);

  Fleet MyBattleFleet, EnemyBattleFleet;

  void ModStart() override;
  KeldBattleOverState CheckBattleOver() override;
  void BattleWinOver() override;
  void BattleLossOver() override;
};

class KeldWarFleetBattleMod : public KeldBattleModBase {
 public:
  using Team = Shared<KeldBattleTeamData>;
  KeldWarFleetBattleMod(KeldBattleMain* host, Team teamData, Fleet enemyFleet);

  Fleet MyBattleFleet, EnemyBattleFleet;
  Team BattleTeamData;

  void ModStart() override;
  void ModEnd(KeldBattleOverState state) override;
  KeldBattleOverState CheckBattleOver() override;
  void BattleWinOver() override;
  void BattleLossOver() override;
  const KeldBattleTeamData* WarFleet() const override { return BattleTeamData.get(); }
  void BattleAccount();  // the fleet has to recover
};

class SeaMonsterBattleMod : public KeldBattleModBase {
 public:
  SeaMonsterBattleMod(KeldBattleMain* host, Shared<SeaBattleMonsterData> monsterData);

  Fleet MyBattleFleet;
  Shared<KeldBattleNpcBase> Monster;
  Shared<SeaBattleMonsterData> MonsterData;

  void ModStart() override;
  KeldBattleOverState CheckBattleOver() override;
  void BattleWinOver() override;
  void BattleLossOver() override;
  void InitMonster();
};

}  // namespace KeldSea
