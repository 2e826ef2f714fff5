// Everybody who fights on land: values, a figure, a way of moving, skills and buffs. Once a step it chooses a
// target, lets its class start what is ready, and walks; damage comes through OnHit and OnBuffHit.
//
// A class's constructor adds its skills and sets its MoveMod; the battle then gives it its side and rank.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "battle/land/LandNpcData.h"
#include "battle/land/fighters/LandTargets.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/scene/Object.h"
#include "engine/scene/Tween.h"

class Collider;

namespace KeldSea {

class LandBuffBase;
class LandBuffIcon;
class LandElementBuff;
class LandNpcSkillBase;
class LandRoleView;
class NpcMoveModBase;
enum class LandRoleType;

enum class NpcState {
  NONE = 0,
  MOVE = 1,
  ATTACK = 2,
  OCCUPY = 3,
  DIE = 4
};  // OCCUPY: casting, stunned, thrown
enum class LandNpcClass { leader = 0, nobody = 1 };

class LandNpcBase : public Held {
 public:
  static constexpr float TargetRange = 2, KnockUpYSpeed = 1;
  static inline bool IsDmgTextShow = false;
  static void SetDmgTextShow(bool on) { IsDmgTextShow = on; }

  std::string Anim_Idle = "idle", Anim_Run = "run", Anim_Atk = "atk", Anim_Die = "die";
  Shared<LandNpcData> Data;
  LandNpcClass NpcClass = LandNpcClass::nobody;
  Ref<LandRoleView> RoleObj;  // gone when its last clip has played
  NpcState State = NpcState::NONE;
  NpcFaction Faction = NpcFaction::Friend;
  std::unique_ptr<NpcMoveModBase> MoveMod;
  LandNpcBase* CurTarget = nullptr;
  std::vector<Shared<LandNpcSkillBase>> SkillList;
  Shared<LandElementBuff> ElementBuff;
  Dic<LandBuffName, Shared<LandBuffBase>> BuffDic;
  Dic<LandBuffName, Ref<LandBuffIcon>> BuffIcons;
  std::vector<LandBuffName> DeadBuffs;  // leave BuffDic after the next pass
  bool IsAlive = true, IsInvincible = false, IsImmuneOne = false, IsImmuneRang = false, IsKnockUp = false;
  bool IsSafe = false;  // the battle is over; no skill that ends later takes this away
  SimpleCallback ImmuneCb;
  Rect BattleRect;
  Tween KnockBackTween;

  // --- Each step
  virtual void NpcUpdate(const LandTargets& OpSideList);
  virtual void ChooseTarget(const LandTargets& OpSideList);
  LandNpcBase* ChooseClosetEnemy(const LandTargets& OpSideList) const;
  void SetTarget(LandNpcBase* target);
  virtual bool CanAutoCastSkill() const { return State != NpcState::OCCUPY && State != NpcState::DIE; }
  virtual void AutoCastSkill() {}

  // --- The figure
  Object* GetRoleObj() const;  // none once it is dead
  bool IsDeleted() const;
  Vector2 GetPos() const;    // where it fell, once the figure is gone
  void SetPos(Vector2 pos);  // stays on the field
  Vector2 GetFaceDir() const;
  void SetFace(bool isLeft);
  virtual Vector2 GetBulletSpot() const { return GetPos(); }
  Object* GetFeetSpot() const;
  void PlayAnim(const std::string& clip, SimpleCallback EndCb = {});

  // --- The target
  bool HasLivingTarget() const { return IsAlive && CurTarget && CurTarget->IsAlive; }  // and lives itself
  float GetTargetDistance() const;                                                     // 9999 without one
  Vector2 GetTargetDir() const;                                                        // the whole way to it

  // --- States
  bool ChangeState(NpcState state);  // whether it did change
  void Attack() { ChangeState(NpcState::ATTACK); }
  void Attacking(SimpleCallback cb);  // turns to the target and swings; cb when the swing is over
  void Move() { ChangeState(NpcState::MOVE); }
  void Idle() { ChangeState(NpcState::NONE); }
  void Die() { ChangeState(NpcState::DIE); }
  void Kill();  // takes the figure away
  virtual void OnNone();
  virtual void OnMove();
  virtual void OnDie();

  // --- Being hit
  virtual void OnHit(const LandDmgData& dmg, Vector2 dPos);  // dPos: where it comes from
  virtual void OnBuffHit(const LandDmgData& dmg);
  virtual void OnMiss() {}
  virtual void OnCollision(Collider& other);  // told by the figure when a touch begins
  void OnHitEffects(const LandDmgData& dmg, Vector2 dPos);
  void AddHp(int hpAdd);
  void SetInvincible(bool on) { IsInvincible = on; }
  void SetImmuneOne(SimpleCallback cb);  // the next hit is ignored, and then cb runs
  void ResetImmuneOne();
  void SetImmuneRange() { IsImmuneRang = true; }
  void ResetImmuneRange() { IsImmuneRang = false; }

  // --- Buffs
  void AddBuff(const LandBuffData& buff);
  void RemoveBuff(LandBuffName name);
  void ShowBuffIcon(LandBuffName name);
  void RemoveBuffIcon(LandBuffName name);
  void RefreshIconPos();
  void AddElementBuff(const std::string& element);
  void RemoveElemnetBuff() { ElementBuff = nullptr; }

 protected:
  // Res: a troop's template, or the id of a captain or an elite.
  LandNpcBase(Shared<LandNpcData> data, LandRoleType roleType, const std::string& Res, Vector2 pos,
              bool faceLeft, const Rect& battleRect);
  ~LandNpcBase() override;

  template <class Skill, class... Args>
  Skill* AddSkill(Args... args) {
    auto skill = MakeHeld<Skill>(args..., this);
    SkillList.push_back(skill);
    return skill.get();
  }
  virtual void OnHpChanged() {}

 private:
  void CheckStatus_();
  void UpdateBuffs_();
  bool WardOff_(const LandDmgData& dmg);  // spends a ward that holds for one hit
  void ShowDmgText_(int lost);
  void KnockBack_(Vector2 backDir);
  void KnockUp_(Vector2 dir);
  Tween Fly_(Vector2 dir, float ySpeed);

  Vector2 lastPos_;
};

}  // namespace KeldSea
