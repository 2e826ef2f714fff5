#include "battle/land/troopskills/LandStrikes.h"

#include "battle/land/CutObj.h"
#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/views/KeldSfxManager.h"
#include "core/tLog.h"

namespace KeldSea {

void SimpleAttack::OnSwing() {
  Later(AttackDelay, {this, [this] {
                        if (self->HasLivingTarget()) self->CurTarget->OnHit(HitEffect(), self->GetPos());
                      }});
}

LandDmgData SimpleAttack::MaybeWith(float chance, const LandBuffData& buff) const {
  return Chance(chance) ? WithBuff(Packet(), buff) : Packet();
}

void SimpleAttack::Burst(const char* sfxKey, const char* cut, float dmgRat) {
  auto* burst = KeldSfxManager::PlaySFX(sfxKey, self->CurTarget->GetFeetSpot()->Pos(), true);
  CutObj::BlendSFX(burst->object()->Find(cut), Packet(dmgRat));
}

LandDmgData WolfStickAttack::HitEffect() {
  LandDmgData dmg = ProFootManAttack::HitEffect();
  if (dmg.Buff) tLog::Log("造成目标攻击力下降");
  return dmg;
}

LandDmgData BearKnightAttack::HitEffect() {
  if (Chance(EffectRat)) Burst("Explosionbear", "cut", DmgRat);
  return Packet();
}

LandDmgData AnchorAttack::HitEffect() {
  LandDmgData dmg = MaybeWith(EffectRat, {LandBuffName::Dizz, DizzDuration, 0, 0});
  if (dmg.Buff) Burst("WaterFlower", "body/cut", DmgRat);
  return dmg;
}

LandDmgData HeavyAttack::HitEffect() {
  if (!std::exchange(IsFirst, false)) return Packet();
  KeldSfxManager::PlaySFX("AddAtk", self->GetFeetSpot()->Pos(), true);
  return Packet(DmgRat);
}

void ImmuneAttack::OnSwing() {
  SimpleAttack::OnSwing();
  AttackCount = (AttackCount + 1) % 3;
  if (AttackCount == 0) self->AddBuff({LandBuffName::ImmuneOne, 0, 0, 0});
}

LandDmgData GunAttack::HitEffect() {
  KeldSfxManager::PlaySFX("GunSmoke", self->GetBulletSpot(), true)->SetFace(self->GetFaceDir());
  KeldSfxManager::PlaySFX("GunHit", self->CurTarget->GetRoleObj(), true);
  return Chance(CritRat) ? RangePacket(CritDmg, AtkEffect::Knockback) : RangePacket();
}

}  // namespace KeldSea
