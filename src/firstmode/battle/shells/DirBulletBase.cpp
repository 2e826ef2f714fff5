#include "firstmode/battle/shells/DirBulletBase.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Time.h"
#include "firstmode/battle/units/BattleNpcBase.h"

void DirBulletBase::Init(Vector2 Pos, Vector2 Dir, ShipFaction faction, Shared<DmgData> bData, Vector2 rota) {
  data = std::move(bData);
  TargetDir = Dir.Unit();
  SetPos(Pos);
  myFaction = faction;
  if (!(rota == Vector2{})) SetRotation(rota, GameConfig::dirRight);
  Setup();
}

void DirBulletBase::BulletUpdate() {
  if (!IsMoving) return;
  if (LifeCount >= data->LifeTime) {
    IsMoving = false;
    return OnMiss();
  }
  LifeCount += Time::Step;
  SetPos(GetPos() + TargetDir * data->Speed);
}

void DirBulletBase::OnClash(Collider& collision) {
  Object* other = collision.object();
  if (!BulletManager::CanHit(myFaction, other)) return;
  IsMoving = false;
  OnHit(other);
  if (other->Get<BattleViewObj>()) tLog::Log("击中海怪");
  BulletManager::HandOver(other, *data);
}
