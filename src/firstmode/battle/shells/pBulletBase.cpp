#include "firstmode/battle/shells/pBulletBase.h"

#include "engine/contact/Collider.h"

void pBulletBase::Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Shared<DmgData> bData) {
  data = std::move(bData);
  Target = TargetPos;
  SetPos(Pos);
  myFaction = faction;
  Dir = (Target - Pos).Unit();
}

void pBulletBase::FixedUpdate() {
  float dis = Distance(GetPos(), Target);
  if (lastDis_ != 0 && dis >= lastDis_)
    OnMiss();
  else
    lastDis_ = dis;
  UpdatePos();
}

void pBulletBase::OnTriggerEnter(Collider& collision) {
  Object* other = collision.object();
  if (!BulletManager::CanHit(myFaction, other)) return;
  OnHit(other);
  if (BulletManager::IsMySide(myFaction)) tLog::Log("击中敌人 dmg 计算");
  BulletManager::HandOver(other, *data);
}
