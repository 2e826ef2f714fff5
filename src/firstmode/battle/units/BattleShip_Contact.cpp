// What comes of it when one of the player's ships touches an enemy.
#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/records/BattleCalculator.h"
#include "firstmode/battle/units/BattleShip.h"

static constexpr float MeleeRoundTime = 1;

// Looks at this ship's own cooldown and CanClash, not the other's. Both must be alive, and a
// paused battle starts nothing.
bool BattleShip::MayClash_(const BattleNpcBase& other) const {
  return ClashCount == 0 && CanClash && IsAlive && other.IsAlive && !Global::battleMain->BattlePause();
}

void BattleShip::OnShipClashShip(BattleShipViewObj& bsvObj, Vector2 cPos) {
  BattleShip& other = *bsvObj.Me;
  // Melee and duel get their chance first; the ramming follows only when OnSailorFight returns
  // false, so one touch never brings both.
  if (MayClash_(other) && !OnSailorFight(other)) Clash_(other, cPos);
}

void BattleShip::OnShipClashMonster(BattleViewObj& bvObj, Vector2 cpos) {
  if (MayClash_(*bvObj.Host)) Clash_(*bvObj.Host, cpos);
}

void BattleShip::Clash_(BattleNpcBase& other, Vector2 at) {
  SfxManager::PlaySFX("ShipCollision", at, true);
  // Both damages are worked out before either is dealt, so the first hit cannot change the second.
  DmgData dealt = BattleCalculator::GetClashDmg(*myData),
          taken = BattleCalculator::GetClashDmg(*other.myData);
  ClashCount = ClashCD;
  OnHit(taken);
  other.OnHit(dealt);
}

bool BattleShip::OnSailorFight(BattleShip& other) {
  if (State == BattleNPCState::Occupy || other.State == BattleNPCState::Occupy ||
      !Utils::RandomRealBool(myData->MeleeRat + GameConfig::SailorFightBaseRat))
    return false;
  // The duel is tried only after the roll for a melee has come up, so it needs both rolls to
  // succeed.
  if (OnOneOnOneFight(other)) return true;
  tLog::Log("发动肉搏!");
  ChangeState(BattleNPCState::Occupy);
  other.ChangeState(BattleNPCState::Occupy);
  Ref<SFXObject> meleeSfx = SfxManager::PlaySFX("ShipMelee", GetPos(), false);
  Global::Main->DelayDo({this, &BattleShip::SailorFight_, &other, meleeSfx, 1}, MeleeRoundTime);
  return true;
}

// One round. The crews wait while the battle does.
void BattleShip::SailorFight_(BattleShip* meleeShip, Ref<SFXObject> meleeSfx, int MeleeCount) {
  if (!Global::battleMain->BattlePause()) {
    // The count starts at 1, so with a maximum of 3 the crews lose sailors on the first two
    // rounds, and the third call frees both ships and ends the effect.
    if (!IsAlive || !meleeShip->IsAlive || MeleeCount == MaxMeleeCount) {
      ChangeState(BattleNPCState::Move);
      meleeShip->ChangeState(BattleNPCState::Move);
      return meleeSfx->Kill();
    }
    LossSailor(BattleCalculator::GetMeleeSailorLoss(*meleeShip->myData));
    meleeShip->LossSailor(BattleCalculator::GetMeleeSailorLoss(*myData));
    ++MeleeCount;
  }
  // A pause comes straight here with the count unchanged and looks again a second later.
  Global::Main->DelayDo({this, &BattleShip::SailorFight_, meleeShip, meleeSfx, MeleeCount}, MeleeRoundTime);
}

bool BattleShip::OnOneOnOneFight(BattleShip& DuelShip) {
  BattleMain& battle = *Global::battleMain;
  auto captain = GetCapData();
  // Only the enemy flagship can be challenged, by a ship with a captain and while HasOneOnOne is
  // unset.
  if (battle.HasOneOnOne || &DuelShip != battle.enemyFlagShip.get() || !captain ||
      !Utils::RandomRealBool(myData->OneOnOneRat + GameConfig::OneOnOneBaseRat))
    return false;
  battle.StartOneOnOne(*this, captain);
  return true;
}
