// A war fleet attacks a port: first the ships that defend it, then its walls.
#pragma once

#include "battle/sea/KeldBattleModBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattlePort;
class KeldBattleTeamData;
class SeaBattlePortData;

enum class PortBattleState { AttackFleet = 0, AttackPort = 1 };

class KeldPortBattleMod : public KeldBattleModBase {
 public:
  static constexpr const char* EnterAtkPortTalk = "30088";
  // Without a defending fleet the attack goes straight to the port.
  KeldPortBattleMod(Shared<KeldBattleTeamData> teamData, Shared<SeaBattlePortData> portData, Fleet enemyFleet,
                    KeldBattleMain* host);

  PortBattleState BattleState = PortBattleState::AttackFleet;
  Shared<KeldBattlePort> BattlePort;
  Fleet MyBattleFleet, EnemyBattleFleet;
  Shared<SeaBattlePortData> BattlePortData;
  Shared<KeldBattleTeamData> BattleTeamData;
  Ships enemySihps, mySihps;
  bool IsTimeOutLoss = false;

  void ModStart() override;
  void ModEnd(KeldBattleOverState state) override;
  void ModUpdate() override;
  KeldBattleOverState CheckBattleOver() override;
  void BattleWinOver() override;
  void BattleLossOver() override;
  const KeldBattleTeamData* WarFleet() const override { return BattleTeamData.get(); }

  void InitOffenseBattle();
  void InitBattlePort();
  void InitAttackShip();
  void AttackFleetUpdate();
  void AttackPortUpdate();
  void EnterAttackPort();
  void EnterAtkPortTalkEnd();
  void RefreshPortStaUI();
  void BattleAccount();
  void OnWinUIClose();
  void OnLossUIClose();
};

}  // namespace KeldSea
