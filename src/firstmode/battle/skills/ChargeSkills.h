// Captains' skills that go for the enemy in person: the ship itself charges, or a warrior leaps from deck to
// deck.
#pragma once

#include "firstmode/battle/skills/CapSkillBase.h"

// Put on a ship's view for one charge: drives it straight on, and hurts whatever it runs into.
class RushShip : public ViewObjBase {
 public:
  static constexpr float WaveTimeGap = 0.1f, EndTime = 0.5f;  // it brakes for the second
  static RushShip* CreatMe(BattleShip& battleShip, Vector2 dir, Shared<DmgData> dmgData);
  void Kill();

  SimpleCallback OnKill;

 protected:
  void FixedUpdate() override;
  void OnCollisionEnter(Collider& other, Vector2) override { HitEnemy(other); }
  void OnTriggerEnter(Collider& other) override { HitEnemy(other); }

 private:
  void HitEnemy(Collider& other);

  Shared<DmgData> dmg;
  ShipFaction Faction = ShipFaction::MyShip;
  Vector2 Dir;
  float Timer = 0, Life = 0, Speed = 0;
  Ref<SFXObject> rushFire;
};

class CapSkill_FearlessRush : public HoldingCapSkill {
 public:
  CapSkill_FearlessRush(const std::string& sid, BattleShip& host);
  void SkillEnd() override;

 private:
  void Begin() override;

  Ref<RushShip> rush_;
};

// The warrior. His skill steps him, so he stands still while the battle does.
class BerserkerRole : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/Battle/FireSprite";
  static constexpr float Speed = 0.1f;
  static BerserkerRole* CreateMe(Vector2 pos, Shared<DmgData> dmg, bool isOnStage);

  void Rush(BattleNpcBase& target, SimpleCallback cb);  // called half a second after the blow
  void MoveUpdate();
  void EndPose(SimpleCallback cb);

  BattleNpcBase* Target = nullptr;

 private:
  void Attack();
  void SetFace(Vector2 way);
  void DrawCamera_();

  Child<Animator> Anim{this, ""};
  Shared<DmgData> Dmg;
  SimpleCallback AtkCb;
  float lastDis_ = 0;
  bool IsMoving = false, isOnStage_ = false;
};

// Strikes each enemy near the ship once, five at the most; it ends early when a blow sinks its victim.
class CapSkill_Berserker : public HoldingCapSkill {
 public:
  static constexpr int MaxTargetsNum = 5;
  CapSkill_Berserker(const std::string& sid, BattleShip& host);
  void SkillUpdate() override;
  void SkillEnd() override;

 private:
  void Begin() override;
  bool HasAim_() const override { return true; }  // he finds his own
  void StartRush();
  void SelectTargets();
  void EndPose();

  Ref<BerserkerRole> Role;
  bool RoleFollow = false;  // he stays on deck
  std::vector<const BattleNpcBase*> VisitedList;
};
