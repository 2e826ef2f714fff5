// Attacks that hit at once: a blow lands a moment into the swing, if both still live. The kinds differ in
// what it carries. Chances (EffectRat and the like) are drawn when it lands; DmgRat is a share of the
// fighter's attack.
#pragma once

#include "battle/land/troopskills/LandAttack.h"

namespace KeldSea {

class SimpleAttack : public LandAttack {
 public:
  float AttackDelay = 0.25f;
  explicit SimpleAttack(LandNpcBase* host, float range = 0.3f) : LandAttack(host, range) {}

 protected:
  void OnSwing() override;
  virtual LandDmgData HitEffect() { return Packet(); }
  LandDmgData MaybeWith(float chance, const LandBuffData& buff) const;
  void Burst(const char* sfxKey, const char* cut,
             float dmgRat);  // at the target's feet, on all who stand there
};

// What a shooter does at close quarters.
class SimpleAttack_Range : public SimpleAttack {
 public:
  using SimpleAttack::SimpleAttack;

 protected:
  LandDmgData HitEffect() override { return Packet(0.5f); }
};

// May halve the target's attack.
class ProFootManAttack : public SimpleAttack {
 public:
  float EffectRat, Duration;
  ProFootManAttack(float rat, float dur, LandNpcBase* host)
      : SimpleAttack(host), EffectRat(rat), Duration(dur) {}

 protected:
  LandDmgData HitEffect() override {
    return MaybeWith(EffectRat, {LandBuffName::DownAtk, Duration, 0.5f, 0});
  }
};

// No soldier strikes like this yet.
class WolfStickAttack : public ProFootManAttack {
 public:
  explicit WolfStickAttack(LandNpcBase* host) : ProFootManAttack(0.1f, 2, host) {}

 protected:
  LandDmgData HitEffect() override;
};

class BleedAttack : public SimpleAttack {
 public:
  float EffectRat, DmgRat, Duration;
  BleedAttack(float effectRat, float dmgRat, float dur, LandNpcBase* host)
      : SimpleAttack(host), EffectRat(effectRat), DmgRat(dmgRat), Duration(dur) {}

 protected:
  LandDmgData HitEffect() override {
    return MaybeWith(EffectRat, {LandBuffName::Bleed, Duration, 0, ShareOfAtk(DmgRat)});
  }
};

class DownArmorAttack : public SimpleAttack {
 public:
  float EffectRat, DownRat, Duration;
  DownArmorAttack(float effectRat, float downRat, float dur, LandNpcBase* host)
      : SimpleAttack(host), EffectRat(effectRat), DownRat(downRat), Duration(dur) {}

 protected:
  LandDmgData HitEffect() override {
    return MaybeWith(EffectRat, {LandBuffName::DownArmor, Duration, DownRat, 0});
  }
};

// May go through armour.
class EliteSpearAttack : public SimpleAttack {
 public:
  float EffectRat;
  EliteSpearAttack(float rat, LandNpcBase* host) : SimpleAttack(host), EffectRat(rat) {}

 protected:
  LandDmgData HitEffect() override {
    return Packet(1, Chance(EffectRat) ? AtkEffect::RealDmg : AtkEffect::None);
  }
};

// May shake the ground as well.
class BearKnightAttack : public SimpleAttack {
 public:
  float EffectRat, DmgRat;
  BearKnightAttack(float rat, float dmg, LandNpcBase* host)
      : SimpleAttack(host), EffectRat(rat), DmgRat(dmg) {}

 protected:
  LandDmgData HitEffect() override;
};

// May stun its target and splash those around.
class AnchorAttack : public SimpleAttack {
 public:
  float EffectRat, DmgRat, DizzDuration;
  AnchorAttack(float rat, float dmg, float time, LandNpcBase* host)
      : SimpleAttack(host), EffectRat(rat), DmgRat(dmg), DizzDuration(time) {}

 protected:
  LandDmgData HitEffect() override;
};

class IceAttack : public SimpleAttack {
 public:
  float FreezeRat, FreezeDur;
  IceAttack(float rat, float dur, LandNpcBase* host)
      : SimpleAttack(host, 0.5f), FreezeRat(rat), FreezeDur(dur) {}

 protected:
  LandDmgData HitEffect() override { return MaybeWith(FreezeRat, {LandBuffName::Freeze, FreezeDur, 0, 0}); }
};

// The first blow of the battle is the heavy one.
class HeavyAttack : public SimpleAttack {
 public:
  float DmgRat;
  bool IsFirst = true;
  HeavyAttack(float dmgRat, LandNpcBase* host) : SimpleAttack(host, 0.5f), DmgRat(dmgRat) {}

 protected:
  LandDmgData HitEffect() override;
};

// Every third swing wards off the next hit.
class ImmuneAttack : public SimpleAttack {
 public:
  int AttackCount = 0;
  using SimpleAttack::SimpleAttack;

 protected:
  void OnSwing() override;
};

// A musket: a blow from afar, which may be harder and throw its target back.
class GunAttack : public SimpleAttack {
 public:
  float CritRat, CritDmg;
  GunAttack(float critRat, float critDmg, LandNpcBase* host)
      : SimpleAttack(host, 2), CritRat(critRat), CritDmg(critDmg) {
    AttackDelay = 0.35f;
  }

 protected:
  LandDmgData HitEffect() override;
};

}  // namespace KeldSea
