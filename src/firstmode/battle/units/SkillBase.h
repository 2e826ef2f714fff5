// Whatever a unit does every so often: a cannon, a captain's skill, a monster's volley. It cools down, is
// ready, runs, and cools down again; its unit steps it.
#pragma once

#include "engine/base/Held.h"
#include "engine/scene/Time.h"

enum class SkillState { NotReady = 0, Ready = 1, On = 2, Stop = 3 };

class SkillBase : public Held {
 public:
  explicit SkillBase(float cd) : SkillCD(cd) {}

  virtual void SkillUpdate() {
    CoolDownUpdate();
    AutoSkill();
  }
  virtual bool CanSkillStart() const { return State == SkillState::Ready; }
  virtual void StartSkill() { State = SkillState::On; }
  virtual void SkillEnd() { State = SkillState::NotReady; }
  void Reset() { State = SkillState::NotReady, CDTimer = 0; }  // a whole cool-down from now

  float SkillCD, CDTimer = 0;
  SkillState State = SkillState::NotReady;

 protected:
  virtual void AutoSkill() {  // most start by themselves
    if (CanSkillStart()) StartSkill();
  }

 private:
  void CoolDownUpdate() {
    if (State == SkillState::NotReady && Time::StepTimer(CDTimer, SkillCD)) State = SkillState::Ready;
  }
};
