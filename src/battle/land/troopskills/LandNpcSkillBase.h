// Whatever a fighter on land does besides walking: a blow, a shot, a charge, a captain's skill. It cools
// down, is ready, runs, and cools down again. Its fighter ticks it every step, starts it, and ends it when he
// dies.
#pragma once

#include "battle/land/LandDmgData.h"
#include "battle/sea/weapons/KeldSkillBase.h"

namespace KeldSea {

class LandNpcBase;

enum class LandSkillType { normal = 0, capSkill = 1 };  // the latter waits for the player's button

class LandNpcSkillBase : public Held {
 public:
  float SkillCD = 0, SkillRange = 0, CDTimer = 0;
  bool NoCoolDown = false;  // never becomes ready: its fighter starts it
  int Pow = 0;              // energy, of a captain's skill
  SimpleCallback callback;
  LandNpcBase* self;
  LandSkillType SkillType = LandSkillType::normal;
  SkillState State = SkillState::NotReady;

  explicit LandNpcSkillBase(LandNpcBase* host, float cd = 0, float range = 0)
      : SkillCD(cd), SkillRange(range), self(host) {}

  virtual void SkillUpdate();
  virtual void AutoSkill() {}
  virtual void StartSkill(SimpleCallback cb = {});  // from any state
  virtual void SkillEnd();
  virtual bool CanSkillStart() { return isSkillReady(); }

  void CoolDownUpdate();
  void Reset();
  bool isSkillReady() const { return State == SkillState::Ready; }
  bool IsOn() const { return State == SkillState::On; }
  void SetSkillState(SkillState state) { State = state; }

 protected:
  // So many times the fighter's attack as it is now, of his kind and side.
  LandDmgData Packet(float rat = 1, AtkEffect effect = AtkEffect::None) const;
  bool IsTargetWithin(float range) const;            // and both live
  void Later(float seconds, SimpleCallback action);  // unless his figure is gone by then
};

}  // namespace KeldSea
