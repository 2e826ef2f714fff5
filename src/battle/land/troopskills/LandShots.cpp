#include "battle/land/troopskills/LandShots.h"

#include "battle/land/CutObj.h"
#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/views/KeldSfxManager.h"
#include "battle/land/views/LandBullets.h"
#include "core/values/Utils.h"

namespace KeldSea {

// --- At a place

template <class Create>
void LandShot::Launch(Create create, Vector2 aim, const LandDmgData& dmg) {
  Later(LaunchDelay, {this, [=, this] { create(self->GetBulletSpot(), aim, self->Faction, dmg); }});
}

Vector2 LandShot::Scatter(float most) {
  return {Random::Game().Range(-most, most), Random::Game().Range(-most, most)};
}

void ArcherShoot::OnSwing() {
  Launch(&ArcherArrow::CreateMe, self->CurTarget->GetPos() + Scatter(0.25f), RangePacket());
}

void JavelinShoot::OnSwing() {
  myDmg.Faction = self->Faction;  // he got his side after his weapon
  Launch(&JavelinArrow::CreateMe, self->CurTarget->GetPos() + Scatter(0.25f), myDmg);
}

void CrossbowShoot::OnSwing() {
  Launch(&Bolt::CreateBolt, self->CurTarget->GetPos(), RangePacket());
}

void FireArrowShoot::OnSwing() {
  Later(LaunchDelay, {this, &FireArrowShoot::Shoot_, self->CurTarget->GetPos()});
}

void FireArrowShoot::Shoot_(Vector2 targetPos) {
  const Vector2 from = self->GetBulletSpot(), aim = targetPos + Scatter(0.2f);
  const LandBuffData fire{LandBuffName::Fire, FireDuration, 0, ShareOfAtk(DmgRat)};
  if (Chance(FireRat))
    FireArrow::CreateMe(from, aim, self->Faction, WithBuff(RangePacket(), fire));
  else
    ArcherArrow::CreateMe(from, aim, self->Faction, RangePacket());
}

ThrowFireBall::ThrowFireBall(float dmgRat, LandNpcBase* host)
    : LandShot(host, 3, Random::Game().Range(2.0f, 3.0f)), DmgRat(dmgRat) {}

float ThrowFireBall::RandomCD() {
  return Random::Game().Range(5.0f, 6.0f);
}

Vector2 ThrowFireBall::GetTargetPos(const LandNpcBase& fighter) {
  return Utils::GetRandomPosCircle(fighter.GetFeetSpot()->Pos(), 0, 0.25f);
}

void ThrowFireBall::OnSwing() {
  SkillCD = RandomCD();
  Launch(&FireBall::CreateMe, GetTargetPos(*self->CurTarget), RangePacket(DmgRat));
}

// --- At somebody

void LandSpell::OnSwing() {
  Later(SFXDelay, {this, [this] { KeldSfxManager::PlaySFX(glow_, self->GetBulletSpot(), true); }});
  Later(AttackDelay, {this, &LandSpell::CastIfAlive_});
}

void LandSpell::CastAfterGlow() {
  KeldSfxManager::PlaySFX(glow_, self->GetBulletSpot(), true)
      ->SetEndCallback({this, &LandSpell::CastIfAlive_});
}

void LandSpell::CastIfAlive_() {
  if (self->HasLivingTarget()) Cast(self->CurTarget);
}

void MagicAttack::Cast(LandNpcBase* target) {
  MagicBall::CreateMe(self->GetBulletSpot(), target, RangePacket());
}

void CallWindAttack::OnSwing() {
  if (Chance(EffectRat) && WindCount < MostWinds) {
    ++WindCount;
    auto* tornado = KeldSfxManager::PlaySFX("TornadoSmall", self->CurTarget->GetPos(), true);
    tornado->SetEndCallback([] { --WindCount; });
    CutObj::BlendSFX(tornado->object()->Find("cut"), Packet(DmgRat));
  }
  LandSpell::OnSwing();
}

void CallWindAttack::Cast(LandNpcBase* target) {
  WindMagicBall::CreateMe(self->GetBulletSpot(), target, RangePacket());
}

void WaterBallAttack::Cast(LandNpcBase* target) {
  if (!Chance(ThunderRat)) {
    WaterBall::CreateMe(self->GetBulletSpot(), target, RangePacket());
    return;
  }
  auto* lightning = KeldSfxManager::PlaySFX("LightningBlast_1", target->GetFeetSpot(), true);
  lightning->SetScale(Vector2{0.5f, 0.5f});
  CutObj::BlendSFX(lightning->object()->Find("cut"), Packet(DmgRat));
}

void MasterAttack::Cast(LandNpcBase* target) {
  MagicExplodeBall::CreateMe(self->GetBulletSpot(), target, RangePacket(), EffectRat, DmgRat);
}

void MagicExplodeAttack::CreatMagicBall(LandNpcBase* target, const LandDmgData& dmg) {
  if (target->IsAlive) MagicExplodeBall::CreateMe(self->GetBulletSpot(), target, dmg, 0.1f, 0.3f);
}

}  // namespace KeldSea
