// Soldiers and monsters. A plain one has one attack, walks into its reach and uses it whenever it can; the
// others here add a blow for close quarters, or something they do once a battle. Who is what: LandRoster.h.
#pragma once

#include "battle/land/fighters/LandMoveMods.h"
#include "battle/land/fighters/LandNpcBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

// What each of them is made from.
struct LandTroopSetup {
  Shared<LandNpcData> data;
  Vector2 pos;
  std::string Res;
  bool faceLeft;
  Rect battleRect;
};

class LandTroop : public LandNpcBase {
 public:
  Vector2 BulletOffset;  // when it faces right

  void AutoCastSkill() override;
  Vector2 GetBulletSpot() const override;

 protected:
  explicit LandTroop(const LandTroopSetup& setup);
  template <class Walk = MoveModSailor, class Skill>
  void FightWith(Skill* attack, Vector2 bulletOffset = {}) {
    MoveMod = std::make_unique<Walk>(this, attack->SkillRange);
    mainAttack = attack;
    BulletOffset = bulletOffset;
  }

  LandNpcSkillBase* mainAttack = nullptr;
};

// Shoots, and strikes instead while its target stands next to it.
class LandShooter : public LandTroop {
 public:
  static constexpr float MeleeRange = 0.3f;
  bool isInMelee = false;

  void NpcUpdate(const LandTargets& OpSideList) override;
  void AutoCastSkill() override;

 protected:
  using LandTroop::LandTroop;

  std::string Anim_Shoot = "atk", Anim_Melee = "atk_m";
  LandNpcSkillBase* simpleAttack = nullptr;
};

// Starts a second skill once a battle, when its cue comes.
class LandSpecialist : public LandTroop {
 public:
  void NpcUpdate(const LandTargets& OpSideList) override;

 protected:
  using LandTroop::LandTroop;
  void ChargeWithin(float range, LandNpcSkillBase* skill);  // and pursues afterwards
  void UseWithin(float range, LandNpcSkillBase* skill);
  void UseOnPursuit(LandNpcSkillBase* skill) { special_ = skill; }

 private:
  bool IsCue_() const;
  void OnChargeEnd_();

  LandNpcSkillBase* special_ = nullptr;  // none once it is used
  float cueRange_ = 0;                   // 0: the pursuit is the cue
  bool isCharge_ = false;
};

}  // namespace KeldSea
