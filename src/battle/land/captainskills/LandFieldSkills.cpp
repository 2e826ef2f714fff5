#include "battle/land/captainskills/LandFieldSkills.h"

#include <cmath>

#include "battle/land/captainskills/LandFieldEffects.h"
#include "config/KeldConfig.h"
#include "core/values/Utils.h"

namespace KeldSea {

// --- Balls, bombs and shells

void LandCapSkill_ThunderBall::StartCast() {
  Cast("cast2");
  targetPos = self->CurTarget->GetPos();
  GenerateThunderBall(0);
}

void LandCapSkill_ThunderBall::GenerateThunderBall(int count) {
  struct Ball {  // of a captain who faces right
    Vector2 fromHim, fromTarget;
    float angle, speed;
  };
  static constexpr Ball balls[] = {{{-0.45f, 0.7f}, {-0.15f, 0.15f}, 70, 2},
                                   {{-0.55f, 0.3f}, {0.25f, 0}, 20, 2.5f},
                                   {{-0.35f, -0.2f}, {0, -0.25f}, -40, 3}};
  constexpr float shootInterval = 0.3f;
  if (count >= std::ssize(balls) || !self->IsAlive) return;
  const Ball& ball = balls[count];
  const Vector2 facing{self->GetFaceDir().x, 1};
  auto* made = ThunderBallSFX::CreateMe(
      ball.angle, ball.speed, self->GetPos() + Utils::ScaleVector2(ball.fromHim, facing),
      targetPos + Utils::ScaleVector2(ball.fromTarget, facing), Damage(KeldConfig::Element_Thunder));
  made->DelayDo({made, &ThunderBallSFX::Shoot}, 1 - shootInterval * static_cast<float>(count));
  Later(shootInterval, {this, &LandCapSkill_ThunderBall::GenerateThunderBall, count + 1});
}

void LandCapSkill_Bomb::StartCast() {
  Cast("cast1");
  Later(0.8f, {this, &LandCapSkill_Bomb::GenerateBomb, self->CurTarget->GetPos()});
}

void LandCapSkill_Bomb::GenerateBomb(Vector2 targetPos) {
  if (self->IsAlive)
    FallingBomb::CreateMe(targetPos, Damage(KeldConfig::Element_Fire))->SetEndCallback(Ending());
}

void LandCapSkill_Bombardment::StartCast() {
  Cast("cast1");
  Later(GapTime, {this, &LandCapSkill_Bombardment::GenerateBullet, 0, self->CurTarget->GetFeetSpot()->Pos(),
                  Damage(KeldConfig::Element_Thunder)});
}

void LandCapSkill_Bombardment::GenerateBullet(int count, Vector2 TargetPos, const LandDmgData& myDmg) {
  if (!self->IsAlive || count == MaxBulletCount) return SkillEnd();
  BombardmentBullet::CreatMe(Utils::GetRandomPosCircle(TargetPos, 0, BomRang), myDmg);
  Later(GapTime, {this, &LandCapSkill_Bombardment::GenerateBullet, count + 1, TargetPos, myDmg});
}

void LandCapSkill_ThrowBomb::StartCast() {
  Cast("cast_dropbomb");
  Later(0.4f, {this, &LandCapSkill_ThrowBomb::GenerateBomb, self->GetPos() + self->GetFaceDir() * 0.1f,
               self->CurTarget->GetFeetSpot()->Pos()});
}

void LandCapSkill_ThrowBomb::GenerateBomb(Vector2 StartPos, Vector2 EndPos) {
  if (self->IsAlive) ThrowBombSFX::CreateMe(StartPos, EndPos, Damage())->SetEndCallback(Ending());
}

// --- Meteors

void LandCapSkill_Meteor::StartCast() {
  Cast("cast1");
  DirX = self->GetFaceDir().x;
  hitPos = {self->CurTarget->GetPos().x, self->BattleRect.Center().y};
  Later(0.8f, {this, &LandCapSkill_Meteor::GenerateStone, 0});
}

void LandCapSkill_Meteor::GenerateStone(int count) {
  if (!self->IsAlive) return;
  if (count == meteorCount) return SkillEnd();
  const Vector2 p = Utils::GetRandomPosCircle({}, 0, meteorRange.x);
  const Vector2 landing = hitPos + Vector2{p.x, p.y * meteorRange.y / meteorRange.x};
  auto burning = [this](const LandDmgData& dmg, float share) {
    return Bringing(dmg, LandBuffName::Fire, buffTime,
                    static_cast<int>(std::nearbyint(self->Data->GetAtk() * share)));
  };
  LandDmgData embers = Damage(KeldConfig::Element_Fire);
  embers.Atk = 0;
  FallingStronSFX::CreatMe(landing + Vector2{posOffset.x * DirX, posOffset.y}, landing, dmgRange,
                           burning(Damage(KeldConfig::Element_Fire), fireDmgMod), burning(embers, buffDmgRat))
      ->SetScale(dmgRange.x * 0.25f);
  Later(meteorIntervalI, {this, &LandCapSkill_Meteor::GenerateStone, count + 1});
}

// --- Out of the ground

void LandCapSkill_SharkAttack::StartCast() {
  Cast("cast2");
  Later(1, {this, &LandCapSkill_SharkAttack::GenerateShark});
}

void LandCapSkill_SharkAttack::GenerateShark() {
  SharkAttackSFX::CreatMe(Feet(), self->GetFaceDir(),
                          Bringing(Damage(KeldConfig::Element_Water), LandBuffName::Freeze, FrezzBuffTime))
      ->SetEndCallback(Ending());
}

void LandCapSkill_SpikeWeed::StartCast() {
  Cast("cast1");
  const bool toLeft = self->CurTarget->GetFeetSpot()->Pos().x < self->GetPos().x;
  Later(0.8f, {this, &LandCapSkill_SpikeWeed::CreatSpikeWeeds, toLeft, Damage()});
}

void LandCapSkill_SpikeWeed::CreatSpikeWeeds(bool toLeft, const LandDmgData& myDmg) {
  const Vector2 step{toLeft ? -0.2f : 0.2f, 0}, first = Feet() + step;
  KeldSfxManager::PlayHarmful("SpikeArea", first, myDmg)->FlipX(toLeft);
  for (float i = 0; i < 10; ++i)
    Later(i * 0.05f, [middle = first + step * i, aside = Vector2{0, (1 - 0.4f * i) * 0.2f}] {
      KeldSfxManager::PlaySFX("SpikeWeed", middle + aside, true);
      KeldSfxManager::PlaySFX("SpikeWeed", middle - aside, true);
    });
}

// --- Winds

void LandCapSkill_WindBreath::StartCast() {
  Cast("cast_lasting");
  if (self->IsAlive)
    WindBreathStromSFX::CreateMe(Feet(), Damage(KeldConfig::Element_Wind, AtkEffect::Knockback), 3)
        ->SetEndCallback(Ending());
}

void LandCapSkill_WindHowled::StartCast() {
  Cast("cast1");
  Later(0.8f, {this, &LandCapSkill_WindHowled::GenerateTornado});
}

void LandCapSkill_WindHowled::GenerateTornado() {
  if (self->IsAlive)
    TornadoSFX::CreateMe(self->GetPos() + self->GetFaceDir() * 0.6f, Damage())->SetEndCallback(Ending());
}

}  // namespace KeldSea
