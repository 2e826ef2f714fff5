#include "battle/sea/weapons/KeldBulletBases.h"

#include <algorithm>

#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/units/KeldBattleNpcBase.h"
#include "core/values/Utils.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Time.h"

namespace KeldSea {

// --- In a direction

void KeldDirBulletBase::Init(Vector2 Pos, Vector2 Dir, ShipFaction faction, Data bData, Vector2 rota) {
  data = std::move(bData);
  TargetDir = Dir.Unit();
  SetPos(Pos);
  myFaction = faction;
  if (!(rota == Vector2{})) SetRotation(rota);
  Setup();
}

void KeldDirBulletBase::BulletUpdate() {
  if (!IsMoving) return;
  if (LifeCount >= data->LifeTime) {
    IsMoving = false;
    return OnMiss(KeldBulletManager::IsOnTerrain(GetPos()));
  }
  LifeCount += Time::Step;
  SetPos(GetPos() + TargetDir * data->Speed);
}

void KeldDirBulletBase::OnClash(Collider& contact) {
  Object* other = contact.object();
  if (!KeldSeaBattleTools::CheckEnemyTag(myFaction, other->Tag())) return;
  OnHit(other);
  KeldBulletManager::HandOver(other, *data);
}

// --- To a point

void KeldpBulletBase::Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Data bData) {
  data = std::move(bData);
  Target = TargetPos;
  SetPos(Pos);
  myFaction = faction;
  Dir = (Target - Pos).Unit();
}

void KeldpBulletBase::FixedUpdate() {
  float dis = Distance(GetPos(), Target);
  if (lastDis_ != 0 && dis >= lastDis_)
    OnMiss(KeldBulletManager::IsOnTerrain(GetPos()));
  else
    lastDis_ = dis;
  UpdatePos();
}

void KeldpBulletBase::OnTriggerEnter(Collider& contact) {
  Object* other = contact.object();
  if (!KeldSeaBattleTools::CheckEnemyTag(myFaction, other->Tag())) return;
  OnHit(other);
  KeldBulletManager::HandOver(other, *data);
}

// --- After a unit

void KeldgBulletBase::Init(Vector2 Pos, KeldBattleNpcBase* target, ShipFaction faction, Data bData) {
  data = std::move(bData);
  Target = target;
  SetPos(Pos);
  myFaction = faction;
  if (Target) Dir = (Target->GetPos() - Pos).Unit();
}

bool KeldgBulletBase::TargetLives() const {
  return Target && Target->IsAlive;
}

void KeldgBulletBase::CheckPos() {
  if (!TargetLives()) return OnMiss(KeldBulletManager::IsOnTerrain(GetPos()));
  if (Distance(GetPos(), Target->GetPos()) >= 0.1f) return Moving();
  if (KeldSeaBattleTools::CheckEnemyFactoin(myFaction, Target->Faction)) OnHit();
}

// The last step ends on the target, so that a fast shell does not jump to and fro across it.
void KeldgBulletBase::Moving() {
  Vector2 way = Target->GetPos() - GetPos();
  Dir = way.Unit();
  SetPos(GetPos() + Dir * std::min(Speed, way.Length()));
}

void KeldgBulletBase::OnHit() {
  Target->OnHit(*data);
}

// --- Turning towards a unit

void KeldgTraceBulletBase::Init(Vector2 Pos, Vector2 sDir, KeldBattleNpcBase* target, ShipFaction faction,
                                Data bData) {
  data = std::move(bData);
  Target = target;
  SetPos(Pos);
  myFaction = faction;
  Dir = sDir;
  Speed = data->Speed;
  RotateBullet(sDir);
}

bool KeldgTraceBulletBase::TargetLives() const {
  return Target && Target->IsAlive;
}

void KeldgTraceBulletBase::CheckPos() {
  if (!IsAlive) return;
  Timer += Time::Step;
  if (!TargetLives()) return OnMiss(KeldBulletManager::IsOnTerrain(GetPos()));
  if (Timer > data->LifeTime) return OnMiss(false);
  if (Distance(GetPos(), Target->GetPos()) >= minDis) return Moving();
  if (KeldSeaBattleTools::CheckEnemyFactoin(myFaction, Target->Faction)) OnHit();
}

void KeldgTraceBulletBase::Moving() {
  Vector2 way = Target->GetPos() - GetPos();
  float cross = Dir.x * way.y - Dir.y * way.x;
  float angle = std::fabs(std::atan2(cross, Dot(Dir, way))) * 57.29578f;
  Dir = Utils::RotateByAngle(Dir, std::min(RotateSpeed, angle), cross >= 0 ? 1 : -1);
  RotateBullet(Dir);
  SetPos(GetPos() + Dir.Unit() * Speed);
}

void KeldgTraceBulletBase::OnHit() {
  Target->OnHit(*data);
  Kill();
}

void KeldgTraceBulletBase::Kill() {
  KillSelf();
  IsAlive = false;
}

}  // namespace KeldSea
