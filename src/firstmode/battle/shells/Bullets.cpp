#include "firstmode/battle/shells/Bullets.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/SoundMgr.h"
#include "core/views/ChainLighting.h"
#include "core/views/SfxManager.h"
#include "engine/scene/Time.h"
#include "firstmode/world/GameUtils.h"

namespace {
constexpr float WaveTimeGap = 0.1f;

void PlayHitSound() {
  if (Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::Hit);
}

void Splash(const char* key, Vector2 pos, float scale = 1) {
  SfxManager::PlaySFX(key, pos, true)->SetScale(Vector2{scale, scale});
}

// An explosion that hurts with the shell's own damage.
DmgObj* Explode(Vector2 pos, ShipFaction faction, const Shared<DmgData>& data) {
  SFXObject* explosion = SfxManager::PlaySFX("CarrondExplo", pos, true);
  return DmgObj::BlindSfx(explosion->object()->Find("cut"), faction, data);
}

}  // namespace

// --- To a point ----------------------------------------------------------------------------------

void CannonBullet::OnHit(Object* object) {
  PlayHitSound();
  Splash("CannonExplo", object->Pos(), 0.5f);
  KillSelf();
}
void CannonBullet::OnMiss() {
  Splash("CannonMiss", Target);
  KillSelf();
}

void FireBullet::Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Shared<DmgData> bData) {
  pBulletBase::Init(Pos, TargetPos, faction, std::move(bData));
  SetRotation(Dir);
}
void FireBullet::OnHit(Object* object) {
  PlayHitSound();
  Splash("FireCannonExplo", object->Pos(), 0.2f);
  KillSelf();
}
void FireBullet::OnMiss() {
  Splash("CannonMiss", Target);
  KillSelf();
}

void ChainBullet::OnHit(Object* object) {
  PlayHitSound();
  Splash("WoodChip", object->Pos(), 0.6f);
  KillSelf();
}
void ChainBullet::OnMiss() {
  Splash("ChainCannonMiss", Target);
  KillSelf();
}

void CarronadeBullet::Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Shared<DmgData> bData) {
  pBulletBase::Init(Pos, TargetPos, faction, std::move(bData));
  SetRotation(Dir);
}
void CarronadeBullet::OnHit() {
  PlayHitSound();
}
void CarronadeBullet::OnMiss() {
  Splash("CannonMiss", Target);
  Explode(Target, myFaction, data)->HitCb = {this, [this](Object* object) { OnHit(object); }};
  DropDownCb();
  KillSelf();
}

void FallingStone::Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Shared<DmgData> bData) {
  pBulletBase::Init(Pos, TargetPos, faction, std::move(bData));
  sfx_Range = SfxManager::PlaySFX("StoneRange", Target, false);
  SetRotation(Dir, GameConfig::dirDown);
}
void FallingStone::FixedUpdate() {
  pBulletBase::FixedUpdate();
  if (Gone()) return;
  constexpr float MakeSmokeGap = 0.03f;
  Timer_ += Time::Step;
  if (Timer_ <= MakeSmokeGap) return;
  Timer_ = 0;
  Splash("FallingStoneSmoke", GetPos() - Dir);
}
void FallingStone::OnMiss() {
  Splash("CannonMiss", Target);
  Explode(Target, myFaction, data);
  KillSelf();
  sfx_Range->Kill();
  HitCb();
}

// --- After a unit --------------------------------------------------------------------------------

void HighCannonBullet::Init(Vector2 Pos, Shared<BattleNpcBase> target, ShipFaction faction,
                            Shared<DmgData> bData) {
  gBulletBase::Init(Pos, std::move(target), faction, std::move(bData));
  SetRotation(Dir);
}
void HighCannonBullet::OnHit() {
  gBulletBase::OnHit();
  PlayHitSound();
  if (TargetLives()) Splash("HighCannonExplo", Target->GetPos());
  KillSelf();
}
void HighCannonBullet::OnMiss() {
  if (TargetLives()) Splash("HighCannonMiss", Target->GetPos());
  KillSelf();
}

// --- In a direction ------------------------------------------------------------------------------

void SkillCannonBullet::OnHit(Object* object) {
  PlayHitSound();
  Splash("CannonExplo", object->Pos(), 0.5f);
  KillSelf();
}

void SkillShockBullet::BulletUpdate() {
  DirBulletBase::BulletUpdate();
  if (!Gone() && Time::StepTimer(Timer_, WaveTimeGap)) Splash("Wave", GetPos(), 0.5f);
}
void SkillShockBullet::OnHit(Object*) {
  SfxManager::PlaySFX("BlueExplosion", GetPos() + TargetDir, TargetDir, true)->SetScale(Vector2{0.7f, 0.7f});
  Splash("CannonExplo", GetPos(), 0.7f);
  IsMoving = true;
}

void SkillIceBullet::BulletUpdate() {
  DirBulletBase::BulletUpdate();
  if (!Gone() && Time::StepTimer(Timer_, WaveTimeGap))
    SfxManager::PlaySFX("IceFreeze", GetPos(), TargetDir, true);
}

void BallLighting::Setup() {
  animator_ = object()->GetBelow<Animator>();
}

void BallLighting::BulletUpdate() {
  constexpr float AttackCD = 1;
  DirBulletBase::BulletUpdate();
  AttackTimer_ += Time::Step;
  if (AttackTimer_ <= AttackCD) return;
  AttackTimer_ = 0;
  Attack();
}

void BallLighting::Attack() {
  constexpr int MaxAttackC = 3;
  constexpr float AttackRange = 2;
  int struck = 0;
  for (const auto& unit : GameUtils::GetBattleEnemys(myFaction)) {
    if (struck >= MaxAttackC) return;
    if (!unit->IsAlive || Distance(unit->GetPos(), GetPos()) >= AttackRange) continue;
    AttackTarget(*unit);
    ++struck;
  }
}

void BallLighting::AttackTarget(BattleNpcBase& unit) {
  SFXObject* hit = SfxManager::PlaySFX("LightingHit", unit.GetMainViewObj()->object(), false);
  ChainLighting::CreatMe(object(), hit->object());
  unit.OnHit(*data);
  hit->DelayDo({hit, &SFXObject::Kill}, 1);
}

void BallLighting::Explore() {
  constexpr const char* AnimExplode = "explode";
  IsMoving = false;
  if (!ActionOnAnimEnd(animator_.Get(), AnimExplode, {this, &BallLighting::Kill})) return Kill();
  animator_->Play(AnimExplode);
  Splash("Wave", GetPos(), 0.5f);
}

void BallLighting::Kill() {
  KillSelf();
  std::exchange(EndCb, {})();
}
