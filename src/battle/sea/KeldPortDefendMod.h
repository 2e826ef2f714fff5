// A war fleet defends one of the player's ports against another nation's. Holding out until the time is up
// wins.
#pragma once

#include "battle/sea/KeldBattleModBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattlePort;
class KeldBattleTeamData;
class SeaBattlePortData;

class KeldPortDefendMod : public KeldBattleModBase {
 public:
  KeldPortDefendMod(Shared<KeldBattleTeamData> teamData, Shared<SeaBattlePortData> portData, Fleet enemyFleet,
                    KeldBattleMain* host);

  Shared<KeldBattlePort> BattlePort;
  Fleet MyBattleFleet, EnemyBattleFleet;
  Shared<SeaBattlePortData> BattlePortData;
  Ships enemySihps, mySihps;
  Shared<KeldBattleTeamData> BattleTeamData;

  void ModStart() override;
  void ModEnd(KeldBattleOverState state) override;
  KeldBattleOverState CheckBattleOver() override;
  void BattleWinOver() override;
  void BattleLossOver() override;
  const KeldBattleTeamData* WarFleet() const override { return BattleTeamData.get(); }

  void InitDefenderBattle();
  void InitBattlePort();
  void InitAttackShip();
  void AttackPortUpdate();
  void RefreshPortStaUI();
  void BattleAccount();
  void OnWinUIClose();
  void OnLossUIClose();
};

}  // namespace KeldSea
