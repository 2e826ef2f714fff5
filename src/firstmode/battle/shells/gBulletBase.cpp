#include "firstmode/battle/shells/gBulletBase.h"

void gBulletBase::Init(Vector2 Pos, Shared<BattleNpcBase> target, ShipFaction faction,
                       Shared<DmgData> bData) {
  data = std::move(bData);
  Target = std::move(target);
  SetPos(Pos);
  myFaction = faction;
  if (Target) Dir = (Target->GetPos() - Pos).Unit();
}

void gBulletBase::FixedUpdate() {
  if (!TargetLives())
    OnMiss();
  else if (CheckPos())
    CatchTarget();
  else
    Moving();
}

void gBulletBase::CatchTarget() {
  bool mine = BulletManager::IsMySide(myFaction);
  if (mine ? Target->Faction == ShipFaction::Enemy : BulletManager::IsMySide(Target->Faction)) OnHit();
  if (mine) tLog::Log("击中敌人 dmg 计算");
}

void gBulletBase::Moving() {
  Dir = (Target->GetPos() - GetPos()).Unit();
  SetPos(GetPos() + Dir * Speed);
}
