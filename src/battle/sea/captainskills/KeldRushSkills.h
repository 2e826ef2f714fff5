// Skills that go to the enemy themselves: a fire sprite that calls on one after the other, a ship that rams,
// and one that nobody can catch.
#pragma once

#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "core/views/SFXObject.h"
#include "core/views/ShipViewObj.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleNpcBase;

// The sprite: rides on its ship, rushes to a target, strikes, and asks for the next.
class KeldBerserkerRole : public ViewObjBase {
 public:
  static constexpr const char *Res = "Prefab/Battle/FireSprite", *Rushing = "rush", *Closing = "end";
  static constexpr float Speed = 0.1f, StrikeTime = 0.5f;
  static KeldBerserkerRole* CreatMe(Vector2 pos, Shared<KeldDmgData> dmg);

  SimpleCallback AtkCb;
  Shared<KeldDmgData> Dmg;
  KeldBattleNpcBase* Target = nullptr;
  bool IsMoving = false;

  void Rush(KeldBattleNpcBase* target, SimpleCallback afterAtk);
  void MovingUpdate();
  void PlayEnd();

 private:
  void Attack_();
  Ref<Animator> animator_;
  float lastDis_ = 0;
};

class KeldCapSkill_Berserker : public KeldCapSkillBase {
 public:
  static constexpr int MaxTargetsNum = 5;
  KeldCapSkill_Berserker(const std::string& sid, float atkRat, KeldBattleShip* host);
  Ref<KeldBerserkerRole> Role;
  bool RoleFollow = false;  // it rides on the ship
  std::vector<KeldBattleNpcBase*> VisitedList;
  void SkillUpdate() override;
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;
  bool CanSkillStart() override;

 private:
  void Next_();
  void Close_();
};

// A charging ship; it hurts and stuns whom it touches.
class RushShip : public ViewObjBase {
 public:
  static constexpr float WaveTimeGap = 0.1f, EndTime = 0.5f, BlindTime = 0.1f;
  static RushShip* Begin(KeldBattleShip* host, Vector2 dir, Shared<KeldDmgData> dmg);

  Shared<KeldDmgData> dmg;
  KeldBattleShip* Host = nullptr;
  Vector2 Dir;
  float Life = 0, Speed = 0, Timer = 0;
  Ref<SFXObject> rushFire;
  SimpleCallback OnKill;

  void Kill();  // the ship stays

 protected:
  void FixedUpdate() override;
  void OnCollisionEnter(Collider& other, Vector2 at) override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void Ram_(Object* other);
};

class KeldCapSkill_FearlessRush : public KeldCapSkillBase {
 public:
  KeldCapSkill_FearlessRush(const std::string& sid, float atkRat, KeldBattleShip* host);
  Vector2 TargetDir;
  Ref<RushShip> Charge;
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;
  bool CanSkillStart() override;
};

// Twice as fast, and nothing hurts. No captain knows it yet.
class KeldCapSkill_Rush : public KeldCapSkillBase {
 public:
  KeldCapSkill_Rush(const std::string& sid, float value, KeldBattleShip* host);
  static constexpr float SkillTime = 8;
  float DmgRat;
  Ref<SFXObject> sfx_Shield;
  Ref<ViewObjBase> Tail;
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;
};

}  // namespace KeldSea
