// Captains' skills that fire at the ship's target. They take aim once; what is under way does not follow.
#pragma once

#include "firstmode/battle/skills/CapSkillBase.h"

// One heavy shell that goes through everybody on its way.
class CapSkill_ShockCannon : public CapSkillBase {
 public:
  CapSkill_ShockCannon(const std::string& sid, BattleShip& host);

 private:
  void Begin() override;
};

// The same of ice: whoever it passes is frozen.
class CapSkill_IceHell : public CapSkillBase {
 public:
  CapSkill_IceHell(const std::string& sid, BattleShip& host);

 private:
  void Begin() override;
};

class CapSkill_BallLighting : public CapSkillBase {
 public:
  CapSkill_BallLighting(const std::string& sid, BattleShip& host);

 private:
  void Begin() override;
  void Shoot_(Vector2 TargetDir);
};

// Five fans of three shells.
class CapSkill_PointShots : public HoldingCapSkill {
 public:
  static constexpr int ShootTime = 4;  // after the first
  static constexpr float BulletAngle = 15, ShakeAfter = 0.3f;
  CapSkill_PointShots(const std::string& sid, BattleShip& host);

 private:
  void Begin() override;
  bool WaitsForItsShip_() const override { return false; }
  void Volley_(Vector2 TargetDir, int ShootCount);
};

class CapSkill_SheepBomb : public CapSkillBase {
 public:
  CapSkill_SheepBomb(const std::string& sid, BattleShip& host);

 private:
  void Begin() override;
};

// Gets up on deck, flies in a high arc to where the target was when it jumped, and bursts.
class SheepBomb : public ViewObjBase {
 public:
  static constexpr const char *Respath = "Prefab/SFX/EffectFolvar/ExplosiveSheep",
                              *AnimBorn = "ExplosiveSheep_1", *AnimFLy = "ExplosiveSheep_2";
  static SheepBomb* CreatMe(Object* parent, BattleNpcBase& target, ShipFaction faction, Shared<DmgData> dmg);

 protected:
  void FixedUpdate() override;
  void OnDestroyed() override { sfx_Range->Kill(); }  // also when its ship sinks under it

 private:
  void Shoot();
  void Bomb();

  Child<Animator> animator{this, ""};
  Shared<BattleNpcBase> Target;
  ShipFaction Faction = ShipFaction::MyShip;
  Shared<DmgData> Dmg;
  Vector2 OrignPos, OffsetPos, TargetPos;
  float Timer = 0;
  bool IsMoving = false;
  Ref<SFXObject> sfx_Range;
};
