// Captains' skills that fire at their ship's target: one shell, a volley, or a sheep. The ship takes aim
// once, at the start; some shells, and the sheep, follow their target.
#pragma once

#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "battle/sea/captainskills/KeldSheepBomb.h"

namespace KeldSea {

class KeldShotSkillBase : public KeldCapSkillBase {
 public:
  Vector2 TargetDir;  // from the ship to its target when it started

  void StartSkill(SimpleCallback cb = {}) override;
  bool CanSkillStart() override;
  bool CanSkillActive() override { return HasCannons_(); }

 protected:
  using KeldCapSkillBase::KeldCapSkillBase;
  // For constructors. False, and nothing is set, on a ship without cannons.
  bool Load_(float atkRat, float range, float speed, float lifeTime = 0);
  void Flash_(const char* effect, float scale = 1) const;  // at the ship, along TargetDir
  virtual void ShootBullets() = 0;
};

// Flies on through everybody.
class KeldCapSkill_ShockCannon : public KeldShotSkillBase {
 public:
  KeldCapSkill_ShockCannon(const std::string& sid, float atkRat, KeldBattleShip* host);

 protected:
  void ShootBullets() override;
};

// Likewise, and freezes. It needs no cannon.
class KeldCapSkill_IceHell : public KeldShotSkillBase {
 public:
  KeldCapSkill_IceHell(const std::string& sid, float atkRat, KeldBattleShip* host);
  bool CanSkillActive() override { return true; }

 protected:
  void ShootBullets() override;
};

class KeldCapSkill_BigCannon : public KeldShotSkillBase {
 public:
  KeldCapSkill_BigCannon(const std::string& sid, float atkRat, KeldBattleShip* host);

 protected:
  void ShootBullets() override;
};

class KeldCapSkill_SuperCannon : public KeldShotSkillBase {
 public:
  KeldCapSkill_SuperCannon(const std::string& sid, float atkRat, KeldBattleShip* host);

 protected:
  void ShootBullets() override;
};

// Stuns.
class KeldCapSkill_EggCannon : public KeldShotSkillBase {
 public:
  KeldCapSkill_EggCannon(const std::string& sid, float atkRat, KeldBattleShip* host);

 protected:
  void ShootBullets() override;
};

// Hurts all round its target.
class KeldCapSkill_ExploreCannon : public KeldShotSkillBase {
 public:
  KeldCapSkill_ExploreCannon(const std::string& sid, float atkRat, KeldBattleShip* host);

 protected:
  void ShootBullets() override;
};

// Twice as strong by luck.
class KeldCapSkill_RandomCannon : public KeldShotSkillBase {
 public:
  static constexpr float DoubleRat = 0.3f;
  KeldCapSkill_RandomCannon(const std::string& sid, float atkRat, KeldBattleShip* host);
  float OneShotDmg = 0;

 protected:
  void ShootBullets() override;
};

// Five volleys of three while the ship lies still.
class KeldCapSkill_PointShots : public KeldShotSkillBase {
 public:
  static constexpr int ShootTime = 4;
  static constexpr float BulletAngle = 15, VolleyGap = 0.2f, ShakeAfter = 0.3f;
  KeldCapSkill_PointShots(const std::string& sid, float atkRat, KeldBattleShip* host);
  int ShootCount = 0;
  void SkillEnd() override;

 protected:
  void ShootBullets() override;

 private:
  void Volley_();
};

class KeldCapSkill_SheepBomb : public KeldShotSkillBase {
 public:
  KeldCapSkill_SheepBomb(const std::string& sid, float atkRat, KeldBattleShip* host);
  Ref<KeldSheepBomb> sheepBomb;

 protected:
  void ShootBullets() override;
};

}  // namespace KeldSea
