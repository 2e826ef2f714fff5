#include "battle/sea/weapons/KeldBullets.h"

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/units/KeldBattleNpcBase.h"
#include "battle/sea/weapons/KeldChainLighting.h"
#include "battle/sea/weapons/KeldDmgObj.h"
#include "config/GameConfig.h"
#include "core/SoundMgr.h"
#include "core/views/SfxManager.h"
#include "engine/scene/Time.h"

namespace KeldSea {

static void HitSound() {
  KeldBattleMain::PlaySound(SoundKey::KXHit);
}

static void Splash(const char* key, Vector2 pos, float scale = 1) {
  SfxManager::PlaySFX(key, pos, true)->SetScale(Vector2{scale, scale});
}

static void Miss(bool isOnTerrain, const char* inWater, Vector2 pos) {
  Splash(isOnTerrain ? "CannonTerrainMiss" : inWater, pos);
}

// An explosion that hurts with the shell's own damage.
static KeldDmgObj* Explode(Vector2 pos, float scale, ShipFaction faction, const Shared<KeldDmgData>& data) {
  SFXObject* explosion = SfxManager::PlaySFX("CarrondExplo", pos, true);
  explosion->SetScale(Vector2{scale, scale});
  return KeldDmgObj::BlindSfx(explosion->object()->Find("cut"), faction, data);
}

// --- To a point

void KeldCannonBullet::OnHit(Object* object) {
  HitSound();
  Splash("CannonExplo", object->Pos(), 0.5f);
  KillSelf();
}
void KeldCannonBullet::OnMiss(bool isOnTerrain) {
  Miss(isOnTerrain, "CannonMiss", Target);
  KillSelf();
}

void KeldCarronadeBullet::Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Data bData) {
  KeldpBulletBase::Init(Pos, TargetPos, faction, std::move(bData));
  SetRotation(Dir);
}
void KeldCarronadeBullet::OnMiss(bool isOnTerrain) {
  if (!isOnTerrain) Splash("CannonMiss", Target);
  Explode(Target, 1, myFaction, data)->HitCb = {this, [this](Object* object) { OnHit(object); }};
  DropDownCb();
  KillSelf();
}

void KeldChainBullet::OnHit(Object* object) {
  HitSound();
  Splash("WoodChip", object->Pos(), 0.6f);
  KillSelf();
}
void KeldChainBullet::OnMiss(bool isOnTerrain) {
  Miss(isOnTerrain, "ChainCannonMiss", Target);
  KillSelf();
}

void KeldFireBullet::Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Data bData) {
  KeldpBulletBase::Init(Pos, TargetPos, faction, std::move(bData));
  SetRotation(Dir);
}
void KeldFireBullet::OnHit(Object* object) {
  HitSound();
  Splash("FireCannonExplo", object->Pos(), 0.2f);
  KillSelf();
}
void KeldFireBullet::OnMiss(bool isOnTerrain) {
  Miss(isOnTerrain, "CannonMiss", Target);
  KillSelf();
}

void KeldFallingStone::Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Data bData) {
  KeldpBulletBase::Init(Pos, TargetPos, faction, std::move(bData));
  sfx_Range = SfxManager::PlaySFX("StoneRange", Target, false);
  SetRotation(Dir, GameConfig::dirDown);
}
void KeldFallingStone::FixedUpdate() {
  KeldpBulletBase::FixedUpdate();
  if (!Gone() && Time::StepTimer(Timer_, MakeSmokeGap)) Splash("FallingStoneSmoke", GetPos() - Dir);
}
void KeldFallingStone::OnMiss(bool isOnTerrain) {
  if (!isOnTerrain) Splash("CannonMiss", Target);
  Explode(Target, 1, myFaction, data);
  KillSelf();
  sfx_Range->Kill();
  HitCb();
}

// --- After a unit

void KeldHighCannonBullet::Init(Vector2 Pos, KeldBattleNpcBase* target, ShipFaction faction, Data bData) {
  KeldgBulletBase::Init(Pos, target, faction, std::move(bData));
  SetRotation(Dir);
}
void KeldHighCannonBullet::OnHit() {
  KeldgBulletBase::OnHit();
  HitSound();
  if (TargetLives()) Splash("HighCannonExplo", Target->GetPos());
  KillSelf();
}
void KeldHighCannonBullet::OnMiss(bool isOnTerrain) {
  if (TargetLives()) Miss(isOnTerrain, "HighCannonMiss", Target->GetPos());
  KillSelf();
}

void KeldBigCannonBullet::Init(Vector2 Pos, KeldBattleNpcBase* target, ShipFaction faction, Data bData) {
  KeldHighCannonBullet::Init(Pos, target, faction, std::move(bData));
  Speed = data->Speed;
}

void KeldEggCannonBullet::Moving() {
  KeldBigCannonBullet::Moving();
  object()->SetTurn(object()->Turn() + 6);
}

void KeldExploreCannonBullet::OnHit() {
  HitSound();
  if (TargetLives()) Explode(Target->GetPos(), 2, myFaction, data);
  KillSelf();
}

void KeldRandomCannonBullet::OnHit() {
  if (TargetLives()) Splash("CarrondExplo", Target->GetPos());
  Target->OnHit(*data);
  HitSound();
  KillSelf();
}

void KeldDoubleCannonBullet::OnHit() {
  if (TargetLives()) Splash("BlueExplore", Target->GetPos());
  Target->OnHit(*data);
  HitSound();
  KillSelf();
}

// --- In a direction

void KeldSkillCannonBullet::OnHit(Object* object) {
  HitSound();
  Splash("CannonExplo", object->Pos(), 0.5f);
  KillSelf();
}

void KeldSkillIceBullet::BulletUpdate() {
  KeldDirBulletBase::BulletUpdate();
  if (!Gone() && Time::StepTimer(Timer_, WaveTimeGap))
    SfxManager::PlaySFX("IceFreeze", GetPos(), TargetDir, true);
}

void KeldSkillShockBullet::BulletUpdate() {
  KeldDirBulletBase::BulletUpdate();
  if (!Gone() && Time::StepTimer(Timer_, WaveTimeGap)) Splash("Wave", GetPos(), 0.5f);
}
void KeldSkillShockBullet::OnHit(Object*) {
  SfxManager::PlaySFX("BlueExplosion", GetPos() + TargetDir, TargetDir, true)->SetScale(Vector2{0.7f, 0.7f});
  Splash("CannonExplo", GetPos(), 0.7f);
}

void KeldBallLighting::BulletUpdate() {
  KeldDirBulletBase::BulletUpdate();
  if (Gone() || !IsMoving) return;
  AttackTimer_ += Time::Step;
  if (AttackTimer_ <= AttackCD) return;
  AttackTimer_ = 0;
  Attack();
}

void KeldBallLighting::Attack() {
  int struck = 0;
  for (const auto& unit : KeldBattleNpcs(KeldSeaBattleTools::SelectEnemyNpcs(myFaction))) {
    if (struck >= MaxAttackC) return;
    if (!unit->IsAlive || Distance(unit->GetPos(), GetPos()) >= AttackRange) continue;
    Strike_(*unit);
    ++struck;
  }
}

void KeldBallLighting::Strike_(KeldBattleNpcBase& unit) {
  SFXObject* hit = SfxManager::PlaySFX("LightingHit", unit.GetMainViewObj()->object(), false);
  KeldChainLighting::CreatMe(object(), hit->object());
  unit.OnHit(*data);
  hit->DelayDo({hit, &SFXObject::Kill}, 1);
}

void KeldBallLighting::OnMiss(bool isOnTerrain) {
  if (!isOnTerrain) Splash("Wave", GetPos(), 0.5f);
  SimpleCallback end{this, [this] {
                       KillSelf();
                       std::exchange(EndCb, {})();
                     }};
  auto* animator = object()->GetBelow<Animator>();
  if (!animator || !ActionOnAnimEnd(animator, AnimExplode, end)) return end();
  animator->Play(AnimExplode);
}

}  // namespace KeldSea
