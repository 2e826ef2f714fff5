// How riders open a battle: a leap over the first rank, or a charge through it. Their fighter starts them,
// once; meanwhile he goes straight ahead and does nothing else.
#pragma once

#include "battle/land/troopskills/LandNpcSkillBase.h"
#include "core/views/ViewObjBase.h"

namespace KeldSea {

// Hurts nobody, and nobody hurts him in the air.
class JumpAttack : public LandNpcSkillBase {
 public:
  static constexpr Vector2 highOffset{0, 1.5f};

  JumpAttack(float range, LandNpcBase* host) : LandNpcSkillBase(host, 0, range) {}
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillUpdate() override;
  void SkillEnd() override;

 private:
  Vector2 startPos, offsetPos, targetPos, feetStartPos, dirPos, jumpDir;
};

// What a charging knight knocks people over with.
class KnightRushSfxObj : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/SFX/RushHolo";
  static KnightRushSfxObj* CreateMe(Object* parent, const LandDmgData& dmg);

 private:
  Child<Object> cut_{this, "body/cut"};
};

// Three seconds at half again his speed, hard to hit.
class KnightRushSkill : public LandNpcSkillBase {
 public:
  float MissRat, DmgRat, RushSp = 0;

  KnightRushSkill(float misRat, float dmgRat, LandNpcBase* host)
      : LandNpcSkillBase(host), MissRat(misRat), DmgRat(dmgRat) {}
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillUpdate() override;
  void SkillEnd() override;

 private:
  Ref<KnightRushSfxObj> Sfx;
};

// Winds up, and shoots forward like a spring.
class LobsterRushSkill : public LandNpcSkillBase {
 public:
  static constexpr float RushSp = 0.2f;
  float DmgRat;
  bool IsOpenMove = false;

  LobsterRushSkill(float dmgRat, LandNpcBase* host) : LandNpcSkillBase(host), DmgRat(dmgRat) {}
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillUpdate() override;
  void SkillEnd() override;

 private:
  void Spring_();
};

}  // namespace KeldSea
